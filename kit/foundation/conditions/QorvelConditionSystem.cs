/*
 * Links a character back to a condition: QorvelConditionInfo.Enter stores itself here and may ask
 * at once through checkIfConditionComplete, and later callers can repeat the question or only
 * refresh the answer.
 */
namespace Qorvel;

/// <summary>Remembers the condition that a character met last, so that others can ask it again.</summary>
public class QorvelConditionSystem : Behaviour
{
    public bool conditionSystemEnabled = true;

    [RunTime] public QorvelConditionInfo currentQorvelConditionInfo;

    public void setCurrentQorvelConditionInfo(QorvelConditionInfo newQorvelConditionInfo)
    {
        // While the system is off, the stored condition is kept but neither replaced nor asked.
        if (conditionSystemEnabled) currentQorvelConditionInfo = newQorvelConditionInfo;
    }

    public void checkIfConditionComplete()
    {
        if (conditionSystemEnabled && currentQorvelConditionInfo != null) currentQorvelConditionInfo.checkIfConditionComplete();
    }

    public void refreshConditionSystemCheckStatus()
    {
        if (conditionSystemEnabled && currentQorvelConditionInfo != null) currentQorvelConditionInfo.refreshConditionResult();
    }
}
