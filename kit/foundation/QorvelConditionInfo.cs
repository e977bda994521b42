namespace Qorvel;

/// <summary>Base of what has to hold before something may happen.</summary>
public class QorvelConditionInfo : Behaviour
{
    public virtual bool checkIfConditionCompleteAndReturnResult() => false;
}
