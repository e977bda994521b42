namespace Qorvel;

/// <summary>Whom or what the character goes to, and why.</summary>
public partial class AINavMesh
{
    /// <summary>Goes to the initial target from its first frame on.</summary>
    public bool setInitialTarget;
    public Transform initialTargetTransform;
    public bool setMainPlayerAsTarget;

    [RunTime] public Transform currentTarget;
    /// <summary>What the target is decides how near the character comes, and how fast; an enemy unless one of them holds.</summary>
    [RunTime] public bool targetIsFriendly, targetIsObject;
    [RunTime] public bool attacking, following, waiting, hiding;
    [RunTime] public bool patrolling, patrollingPaused;
    [RunTime] public float patrolSpeed;

    public void setTarget(Transform newTarget) { }
    public virtual void removeTarget() => setTarget(null);
    public Transform getCurrentTarget() => currentTarget;
    public bool anyTargetToReach() => currentTarget != null;
    public void setTargetType(bool isFriendly, bool isObject) { }
    public void resetInitialTargetCheckedOnCharacterSpawn() { }

    public void attack(Transform newTarget) { }
    public void follow(Transform newTarget) { }
    public void wait(Transform newTarget) { }
    public void hide(Transform newTarget) { }
    public void setCharacterStates(bool attackValue, bool followValue, bool waitValue, bool hideValue) =>
        (attacking, following, waiting, hiding) = (attackValue, followValue, waitValue, hideValue);
    public bool isCharacterAttacking() => attacking;
    public bool isCharacterFollowing() => following;
    public bool isCharacterWaiting() => waiting;
    public bool isCharacterHiding() => hiding;

    public virtual void setPatrolTarget(Transform newTarget) { }
    public void setPatrolState(bool state) => patrolling = state;
    public void setPatrolPauseState(bool state) => patrollingPaused = state;
    public void setPatrolSpeed(float newValue) => patrolSpeed = newValue;
    public bool isPatrolling() => patrolling;
    public bool isPatrolPaused() => patrollingPaused;
}
