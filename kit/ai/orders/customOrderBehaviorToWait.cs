namespace Qorvel;

/// <summary>Has a follower stay where he is.</summary>
public class customOrderBehaviorToWait : customOrderBehavior
{
    public override Transform getCustomTarget(Transform character, Transform orderOwner) => orderOwner;
}
