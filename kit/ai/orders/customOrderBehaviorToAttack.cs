namespace Qorvel;

/// <summary>Sets a follower on an enemy.</summary>
public class customOrderBehaviorToAttack : customOrderBehaviorAtTarget;
