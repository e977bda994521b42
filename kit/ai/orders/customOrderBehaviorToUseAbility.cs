namespace Qorvel;

/// <summary>Has a follower use an ability on an enemy.</summary>
public class customOrderBehaviorToUseAbility : customOrderBehaviorAtTarget;
