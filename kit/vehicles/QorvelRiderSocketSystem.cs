namespace Qorvel;

/// <summary>Stands for a seat on another object.</summary>
public class QorvelRiderSocketSystem : Behaviour
{
    public mainRiderSystem riderSystem;

    public mainRiderSystem getMainRiderSystem() => riderSystem;
}
