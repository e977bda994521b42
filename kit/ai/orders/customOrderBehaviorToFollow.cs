namespace Qorvel;

/// <summary>Has a follower come along again, or go after somebody else.</summary>
public class customOrderBehaviorToFollow : customOrderBehaviorAtTarget
{
    /// <summary>Whoever has nobody in view to go after comes along, even if there are enemies elsewhere.</summary>
    public bool ignoreToGetClosestEnemy;

    public customOrderBehaviorToFollow() => sendPlayerAsTarget = true;

    protected override Transform Otherwise(Transform orderOwner) =>
        (ignoreToGetClosestEnemy ? null : base.Otherwise(orderOwner)) ?? orderOwner;
}
