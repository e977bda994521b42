namespace Qorvel;

/// <summary>When the behaviour of the present way to fight may strike: by distance, sight and angle.</summary>
public partial class findObjectivesSystem
{
    /// <summary>Nearer than this along its path, the character faces a target that it sees.</summary>
    public float minDistanceToLookAtTarget = 6;

    // Whoever fights from afar shoots from where it stands where the way round is much longer than the straight one.
    public bool attackAlwaysOnPlace;
    public float maxRaycastDistanceToAlwaysAttackOnPlace = 200;
    public float minDistanceToAttackOnPlace = 3;
    public float maxDistanceToAttackOnPlace = 8;
    public float maxRaycastDistanceToAttackOnPlace = 7;

    public bool useMinAngleToTargetToAttack = true;
    /// <summary>Degrees, from one side of the sector in front to the other.</summary>
    public float minAngleToTargetToAttack = 60;

    [RunTime] public float currentDistanceToTarget, currentPathDistanceToTarget;
    [RunTime] public float currentAngleWithTarget;
    [RunTime] public bool targetIsVisible;
    [RunTime] public bool attackTargetDirectly;
    [RunTime] public bool canUseAttackActive;
    [RunTime] public bool insideMinDistanceToAttack;
    [RunTime] public bool lookingAtTargetPosition;

    public void setAttackAlwaysOnPlace(bool state) => attackAlwaysOnPlace = state;
    public void toggleAttackAlwaysOnPlace() => attackAlwaysOnPlace = !attackAlwaysOnPlace;
    public bool isAttackAlwaysOnPlace() => attackAlwaysOnPlace;
    public bool isAttackTargetDirectlyActive() => attackTargetDirectly;
    public void setLookingAtTargetPositionState(bool state) => lookingAtTargetPosition = state;
    public bool isLookingAtTargetPosition() => lookingAtTargetPosition;
    public bool checkIfMinimumAngleToAttack() => false;

    /// <summary>-1 while no target is spotted.</summary>
    public float getDistanceToTarget() => -1;
    public float getRemainingPathDistanceToTarget() => -1;
    public float getCurrentDistanceToTarget() => -1;
    public void updateCurrentPathDistanceToTargetValue() { }
    public Vector3 getCurrentEnemyPosition() => default;
    public float getVerticalDistanceToCurrentEnemyPosition() => 0;
    public bool getCanReachCurrentTargetValue() => false;
}
