namespace Qorvel;

/// <summary>How an AI character fights from afar, with guns or powers: takes aim at whom it sees, fires in bursts and spares its friends.</summary>
public abstract class AIRangedCombatBrain : AICombatBrain
{
    /// <summary>Metres beyond the distance to aim from which on it lowers what it aims with.</summary>
    const float TooFar = 1.5f;

    public AINavMesh mainAINavmeshManager;

    public bool attackEnabled;
    public float minWaitTimeAfterRollActive = 1.3f;
    /// <summary>Where it jumps at its target, it doesn't fire before it is down again.</summary>
    public bool avoidAttackOnAir = true;

    /// <summary>Seconds for which it only aims before the first shot, so that one sees it coming; from the first number to the second.</summary>
    public Vector2 timeToTakeAim;
    /// <summary>Seconds for which it goes on aiming at where its target has disappeared.</summary>
    public float timeToAimAtHiddenTarget;
    /// <summary>Layers of those whom it doesn't fire through, unless they are enemies; without any it fires through everybody.</summary>
    public int layerOfFriends;

    public bool useEventsOnCombatActive;
    public EventList eventOnCombatActive = new(), eventOnCombatDeactivate = new();
    public EventList<string> eventToChangeAttackMode = new();

    [RunTime] public bool turnBasedCombatActionActive;
    /// <summary>Somebody whom it spares is in the way.</summary>
    [RunTime] public bool friendInLine;

    protected bool AIPaused => mainFindObjectivesSystem is not { AIPaused: false };
    /// <summary>Nothing is raised in this look at the fight.</summary>
    protected bool cancelCheckAttackState;
    protected float lastTimeDecision;

    float burstFrom, burstLength, pauseFrom, pauseLength;
    bool pausesBetweenBursts;
    float firesFrom, seenAt;

    protected override Vector2 RestAfterRoll => new(.1f, .5f);

    /// <summary>Whether it fires in bursts, and from how long to how long they and the pauses between them last.</summary>
    protected abstract (bool Are, Vector2 Length, Vector2 Pause) Bursts { get; }

    protected override void OnStart()
    {
        base.OnStart();
        mainAINavmeshManager ??= mainFindObjectivesSystem?.AINavMeshManager;
    }

    /// <summary>Whether a burst goes on, or the next one begins.</summary>
    public bool getCanShootResult()
    {
        var (inBursts, length, pause) = Bursts;
        if (!inBursts) return true;
        if (pausesBetweenBursts)
        {
            if (Time.Now <= pauseFrom + pauseLength) return false;

            pausesBetweenBursts = false;
            return true;
        }
        if (burstLength == 0) (burstLength, burstFrom) = (Within(length), Time.Now);
        else if (Time.Now > burstFrom + burstLength)
        {
            pausesBetweenBursts = true;
            (pauseFrom, pauseLength) = (Time.Now, Within(pause));
            burstLength = 0;
        }
        return true;
    }

    protected void ForgetBurst()
    {
        pausesBetweenBursts = false;
        burstLength = burstFrom = 0;
    }

    protected void BeginToAim() => firesFrom = Time.Now + Within(timeToTakeAim);

    protected bool TakesAim => Time.Now < firesFrom;

    /// <summary>The target stands ahead, it has had time to aim, and nobody else would be hit.</summary>
    protected bool HasClearShot()
    {
        if (TakesAim || mainFindObjectivesSystem is not { } mind || !mind.checkIfMinimumAngleToAttack()) return false;

        friendInLine = IsFriendInLine(mind);
        return !friendInLine;
    }

    bool IsFriendInLine(findObjectivesSystem mind)
    {
        const float breadth = .25f;
        if (layerOfFriends == 0 || mind.placeToShoot == null) return false;

        var eyes = mind.rayCastPosition.Position;
        var way = mind.placeToShoot.Position - eyes;
        float distance = way.Length();
        var from = eyes + way / distance * .5f;
        if (distance < 1 || !Physics.SphereCast(from, breadth, way, out var hit, distance - 1, layerOfFriends, triggers: false)) return false;

        return applyDamage.getCharacterOrVehicle(hit.SceneObject) is { } who && who != mind.AIGameObject && who != mind.targetToAttack
            && !applyDamage.checkIfDead(who) && !mind.checkCharacterFaction(who, false);
    }

    /// <summary>What comes before an attack: steps aside and rolls.</summary>
    /// <returns>False while it has no time for one.</returns>
    protected bool MovesOn(bool firesOnTheWay)
    {
        ForceLateAttack();
        if (friendInLine && randomWalkEnabled && !walkActive)
        {
            friendInLine = false;
            WalkAtOnce();
        }
        else checkWalkState();
        if (walkActive) return firesOnTheWay;

        checkRollState();
        return !rollEnabled || !IsSoonAfter(lastTimeRollActive, minWaitTimeAfterRollActive);
    }

    /// <summary>Turns the eyes to whom it is about to fire at.</summary>
    /// <returns>Whether the target is near enough to aim at; null a little beyond that, where all remains as it is.</returns>
    protected bool? FaceTarget()
    {
        cancelCheckAttackState = false;
        var mind = mainFindObjectivesSystem;
        bool isHidden = mainAINavmeshManager is { useHalfMinDistance: true };
        if (!isHidden) seenAt = Time.Now;

        bool? near = mind.attackTargetDirectly ? true
            : isHidden && Time.Now >= seenAt + timeToAimAtHiddenTarget ? false
            : mind.currentPathDistanceToTarget <= mind.minDistanceToAim ? true
            : mind.currentPathDistanceToTarget >= mind.minDistanceToAim + TooFar ? false : null;
        if (near == false)
        {
            mind.setLookingAtTargetPositionState(false);
            cancelCheckAttackState = true;
        }
        else if (near == true || mind.isLookingAtTargetPosition())
        {
            mind.setLookingAtTargetPositionState(true);
            mind.lookAtCurrentPlaceToShoot();
        }
        return near;
    }

    protected void BeginCombat(bool state)
    {
        if (useEventsOnCombatActive) (state ? eventOnCombatActive : eventOnCombatDeactivate).Call();
        lastTimeAttack = 0;
        ForgetWaiting();
    }

    public void setTurnBasedCombatActionActiveState(bool state) => turnBasedCombatActionActive = state;
}
