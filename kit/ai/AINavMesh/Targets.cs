/*
 * Keeps the target the character goes to, together with flags that say why it goes. The methods
 * attack, follow and hide hand their target to setTarget and then name one state through
 * setCharacterStates, which writes all four state flags at once, so that the former state ends
 * with the same call. Waiting goes without a target. Patrol has flags of its own, which those
 * calls leave as they are. TakeInitialTarget picks a first target one time, until the check is
 * reset for a new spawn.
 */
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

    bool initialTargetChecked;

    public void setTarget(Transform newTarget)
    {
        currentTarget = newTarget;
        // Whatever was true of the former target says nothing of the new one; setting the same
        // target again starts afresh as well.
        rangeToTargetReached = false;
        Log.If(showDebugPrint, $"SETTING NEW TARGET ON AI NAVMESH {(newTarget == null ? "target NULL" : newTarget.Name)}");
    }

    public virtual void removeTarget() => setTarget(null);
    public Transform getCurrentTarget() => currentTarget;
    public bool anyTargetToReach() => currentTarget != null;

    public void setTargetType(bool isFriendly, bool isObject)
    {
        (targetIsFriendly, targetIsObject) = (isFriendly, isObject);
        // A friendly target wipes all four states, so a state that is to hold has to be set after
        // this call.
        if (isFriendly) setCharacterStates(false, false, false, false);
    }

    public void resetInitialTargetCheckedOnCharacterSpawn() => initialTargetChecked = false;

    public void attack(Transform newTarget)
    {
        setTarget(newTarget);
        setCharacterStates(true, false, false, false);
    }

    public void follow(Transform newTarget)
    {
        // CheckIfStuck returns at once while this is false.
        followingTarget = true;
        setTarget(newTarget);
        setCharacterStates(false, true, false, false);
    }

    public void wait(Transform newTarget)
    {
        removeTarget();
        setCharacterStates(false, false, true, false);
    }

    public void hide(Transform newTarget)
    {
        setTarget(newTarget);
        setCharacterStates(false, false, false, true);
    }

    public void setCharacterStates(bool attackValue, bool followValue, bool waitValue, bool hideValue)
    {
        attacking = attackValue;
        following = followValue;
        waiting = waitValue;
        hiding = hideValue;
    }

    public bool isCharacterAttacking() => attacking;
    public bool isCharacterFollowing() => following;
    public bool isCharacterWaiting() => waiting;
    public bool isCharacterHiding() => hiding;

    public virtual void setPatrolTarget(Transform newTarget)
    {
        // A point that comes during the pause is dropped, not kept: it has to be handed over again
        // afterwards.
        if (!patrollingPaused) setTarget(newTarget);
    }

    public void setPatrolState(bool state) => patrolling = state;
    public void setPatrolPauseState(bool state) => patrollingPaused = state;
    public void setPatrolSpeed(float newValue) => patrolSpeed = newValue;
    public bool isPatrolling() => patrolling;
    public bool isPatrolPaused() => patrollingPaused;

    void TakeInitialTarget()
    {
        if (initialTargetChecked) return;

        // Marked before setInitialTarget is looked at, so switching that on later has no effect
        // until resetInitialTargetCheckedOnCharacterSpawn is called.
        initialTargetChecked = true;
        if (!setInitialTarget) return;

        var target = setMainPlayerAsTarget ? Qorvel_Utils.findMainPlayerTransformOnScene() : initialTargetTransform;
        if (target != null) setTarget(target);
    }
}
