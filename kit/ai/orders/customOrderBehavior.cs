namespace Qorvel;

/// <summary>What an order does beyond reaching the follower, and whom it is aimed at.</summary>
public class customOrderBehavior : Behaviour
{
    public bool orderEnabled = true;
    public bool showDebugPrint;
    [RunTime] public Transform currentTarget;
    public bool useEventToSendTarget;
    public EventList<Transform> eventToSendTarget = new();

    public virtual void activateOrder(Transform character) { }
    public virtual void activateOrder(Transform character, Transform orderOwner) { }

    /// <returns>Null when there is nobody to aim the order at.</returns>
    public virtual Transform getCustomTarget(Transform character, Transform orderOwner) => null;

    public virtual void setCustomTarget(Transform newTarget)
    {
        currentTarget = newTarget;
        if (useEventToSendTarget && newTarget != null) eventToSendTarget.Call(newTarget);
    }

    public virtual bool checkConditionToShowOrderButton(Transform character) => false;
}
