/*
 * Takes him to targetToReach by steering legs, a component that MakeLegs builds and SwitchLegs
 * turns on and off. Each pass of Walk hands legs the ground state, distance, speed and any new
 * goal, and takes back the direction. Once he is near enough or at the end of the path, Arrive
 * offers or uses what is there, or goes on to the next waypoint. removeTarget undoes a goal in one
 * place, for arrival, aiming and refused clicks alike.
 */
namespace Qorvel;

/// <summary>How he gets to what was clicked.</summary>
public partial class playerNavMeshSystem
{
    /// <summary>Metres from which on he has arrived.</summary>
    public float minDistanceToFriend = 1.6f, minDistanceToEnemy = 1.3f, minDistanceToObjects = 1.1f, minDistanceToSurface = .3f;
    /// <summary>A goal that moves farther than this needs a new path at once; else he looks for one after so many seconds.</summary>
    public float maxDistanceToRecalculatePath = 1, updateNavMeshPositionRate = .5f, calculatePathRate = .5f;
    /// <summary>Friends are approached more slowly the nearer they are.</summary>
    public bool smoothSpeedWhenCloseToTarget = true;
    /// <summary>Off, he only shows the way.</summary>
    public bool debugMoveEnabled = true;

    /// <summary>
    /// Handed to legs on each pass of Walk, so a change counts at once.
    /// </summary>
    public bool useDynamicObstacleDetection;
    public int dynamicObstacleLayer;
    public float dynamicAvoidSpeed = 4;
    public float dynamicRaycastDistanceForward = 3, dynamicRaycastDistanceDiagonal = .5f, dynamicRaycastDistanceSides = 1, dynamicRaycastDistanceAround = 4;

    /// <summary>
    /// MakeLegs copies the jump settings into legs once; to change one later, the copy in legs has
    /// to change too.
    /// </summary>
    public bool checkOffMeshLinkJumpsEnabled = true;
    public bool checkDistanceOnOffMeshLink, checkHorizontalDistanceOnOffMeshLink, checkVerticalDistanceOnOffMeshLink;
    public float minDistanceOnOffMeshLink, minHorizontalDistanceOnOffMeshLink, minVerticalDistanceOnOffMeshLink;
    public bool adjustJumpPowerToDistance = true;
    public float regularJumpPower = 6, maxJumpPower = 15, jumpMultiplierPercentage = .5f;

    public NavAgent agent;
    /// <summary>Shows the way: as it is while all of it can be gone, else yellow or red.</summary>
    public bool showPathRenderer = true;
    public LineRenderer lineRenderer;

    /// <summary>
    /// The distance that Walk chose last, kept after the goal is gone.
    /// </summary>
    [RunTime] public float currentMinDistance;
    [RunTime] public bool navMeshPaused;

    /// <summary>Metres that the line lies above the ground.</summary>
    const float AboveGround = .06f;

    bool originalUseDynamicObstacleDetection;
    /// <summary>
    /// Null means that nothing is overridden, which 0 couldn't say, as it is a distance and a speed
    /// too.
    /// </summary>
    float? customNavMeshSpeed, customMinDistance, elementMinDistance;

    void MakeLegs()
    {
        // An agent that was set from outside is kept with its own speed; only a new one gets 1.
        agent ??= new() { Speed = 1 };
        // With debugMoveEnabled off, legs get no controller and so have nobody to move, while path
        // and line still work. They begin disabled until SwitchLegs turns them on.
        legs = new()
        {
            agent = agent, AITransform = playerTransform, playerControllerManager = debugMoveEnabled ? playerControllerManager : null, Enabled = false,
            smoothSpeedWhenCloseToTarget = smoothSpeedWhenCloseToTarget, maxDistanceToRecalculatePath = maxDistanceToRecalculatePath,
            updateNavMeshPositionRate = updateNavMeshPositionRate, calculatePathRate = calculatePathRate, dynamicObstacleLayer = dynamicObstacleLayer,
            dynamicAvoidSpeed = dynamicAvoidSpeed, dynamicRaycastDistanceForward = dynamicRaycastDistanceForward,
            dynamicRaycastDistanceDiagonal = dynamicRaycastDistanceDiagonal, dynamicRaycastDistanceSides = dynamicRaycastDistanceSides,
            dynamicRaycastDistanceAround = dynamicRaycastDistanceAround, checkOffMeshLinkJumpsEnabled = checkOffMeshLinkJumpsEnabled,
            checkDistanceOnOffMeshLink = checkDistanceOnOffMeshLink, minDistanceOnOffMeshLink = minDistanceOnOffMeshLink,
            checkHorizontalDistanceOnOffMeshLink = checkHorizontalDistanceOnOffMeshLink,
            minHorizontalDistanceOnOffMeshLink = minHorizontalDistanceOnOffMeshLink,
            checkVerticalDistanceOnOffMeshLink = checkVerticalDistanceOnOffMeshLink, minVerticalDistanceOnOffMeshLink = minVerticalDistanceOnOffMeshLink,
            adjustJumpPowerToDistance = adjustJumpPowerToDistance, regularJumpPower = regularJumpPower, maxJumpPower = maxJumpPower,
            jumpMultiplierPercentage = jumpMultiplierPercentage,
        };
        SceneObject way = new("Way of the clicks") { legs };
        // An agent that already sits on an object stays there; only one without a place joins the
        // legs.
        if (agent.SceneObject == null) way.Add(agent);
        playerControllerManager.SceneObject.Add(way);
    }

    void SwitchLegs(bool state)
    {
        // Before MakeLegs there is nothing to switch.
        if (legs is null) return;

        legs.Enabled = agent.Enabled = state;
        // Turning on also lifts a stop left on the agent; turning off gives back the jump power,
        // which legs may have changed for a jump.
        if (state) agent.IsStopped = false;
        else legs.setOriginalJumpPower();
    }

    void Walk()
    {
        var who = playerControllerManager;
        legs.onGround = who.playerOnGround;
        legs.useDynamicObstacleDetection = useDynamicObstacleDetection;
        // whoever aims stays where he is
        if (targetToReach == null || who.isPlayerAiming())
        {
            // Only while a goal is still held, so that standing idle doesn't reset legs on each
            // pass.
            if (targetToReach is not null) removeTarget();
            Show(false);
            return;
        }

        // The marker keeps up with a friend or an enemy who moves.
        if (targetToReach != transformToFollow) transformToFollow.Position = targetToReach.Position;
        float distance = Vector3.Distance(playerTransform.Position, targetToReach.Position);
        // A distance set by other code goes first, then that of the element, then that of the
        // kind. With 2 set from outside, .5 for the element and 1.1 for things, he stops at 2.
        currentMinDistance = customMinDistance ?? elementMinDistance
            ?? (targetIsObject ? minDistanceToObjects : targetIsSurface ? minDistanceToSurface : targetIsFriendly ? minDistanceToFriend : minDistanceToEnemy);
        legs.enableCustomMinDistance(currentMinDistance);
        if (customNavMeshSpeed is { } speed) legs.enableCustomNavMeshSpeed(speed);
        else legs.disableCustomNavMeshSpeed();
        // On the pass that hands over a new goal only the distance is judged, as legs have had no
        // turn yet to find the way and their end of path says nothing about it. If he is near
        // enough already, he arrives in this same pass.
        if (legs.currentTarget != targetToReach)
        {
            legs.setTarget(targetToReach);
            legs.setTargetType(targetIsFriendly, targetIsObject || targetIsSurface);
            followingTarget = distance > currentMinDistance;
            if (followingTarget) return;
        }
        currentMovementDirection = legs.currentMovementDirection;
        // The end of the path counts as arrival too. Else he would wait forever before a goal that
        // lies off the mesh, farther from its edge than the distance allows.
        followingTarget = distance > currentMinDistance && !legs.IsAtEndOfPath;
        Show(followingTarget);
        if (!followingTarget) Arrive();
    }

    void Arrive()
    {
        // Has to come before removeTarget, which clears the kind of target that OfferDevice reads.
        OfferDevice();
        if (waypointListActive)
        {
            // Sets the next goal or ends the route itself, so the target isn't removed here.
            TargetNextWaypoint();
            return;
        }
        // Friends and enemies are used on arrival, while things wait for their button. The kind
        // must be read before it is cleared, or a thing would pass for an enemy.
        if (currentPointAndClickElement is { } met && !targetIsObject && !targetIsSurface) met.usePointAndClickElement();
        removeTarget();
    }

    public void removeTarget()
    {
        targetToReach = null;
        followingTarget = targetIsFriendly = targetIsObject = targetIsSurface = false;
        (currentMovementDirection, elementMinDistance) = (default, null);
        // The fields above are reset even when there are no legs yet.
        if (legs is null) return;

        legs.removeTarget();
        // Passes on a zero direction, so that he doesn't keep running the way he last went.
        if (playerNavMeshEnabled && debugMoveEnabled) legs.moveNavMesh(default, false, false);
        Show(false);
        if (transformToFollow != null) transformToFollow.SceneObject.Active = false;
    }

    void Show(bool state)
    {
        if (lineRenderer == null) return;

        // A pause hides the line even when he has a goal.
        lineRenderer.Enabled = state && showPathRenderer && !navMeshPaused;
        if (!lineRenderer.Enabled) return;

        // White leaves the line's own look unchanged; yellow is a path that ends short of the
        // goal, and red stands for any other state.
        lineRenderer.StartColor = lineRenderer.EndColor = agent.Path.Status switch
        {
            NavStatus.Complete => Color.White, NavStatus.Partial => new(1, .92156863f, .015686275f), _ => new(1, 0, 0),
        };
        var points = agent.Path.Corners.ToArray();
        // The path begins where he was when it was found, so its first corner is moved to where he
        // is now. This is done on a copy, and the path itself stays as it is.
        if (points.Length > 0) points[0] = playerTransform.Position;
        lineRenderer.Points = Array.ConvertAll(points, static corner => corner + new Vector3(0, AboveGround, 0));
    }

    public void pauseAI(bool state)
    {
        // Kept here as well as in legs, since Show asks for it.
        navMeshPaused = state;
        legs?.pauseAI(state);
    }

    public void recalculatePath() => legs?.recalculatePath();

    /// <summary>
    /// Only stored here and handed to legs by the next pass of Walk, so it can be called before
    /// there are legs and holds for later goals until it is disabled.
    /// </summary>
    public void enableCustomNavMeshSpeed(float newValue) => customNavMeshSpeed = newValue;
    public void disableCustomNavMeshSpeed() => customNavMeshSpeed = null;
    /// <summary>
    /// Goes before the distance of the element and of the kind, for each goal until it is disabled;
    /// 0 is a value too and doesn't switch it off.
    /// </summary>
    public void enableCustomMinDistance(float newDistance) => customMinDistance = newDistance;
    public void disableCustomMinDistance() => customMinDistance = null;
    public void setUseDynamicObstacleDetectionState(bool state) => useDynamicObstacleDetection = state;
    public void setOriginalUseDynamicObstacleDetection() => useDynamicObstacleDetection = originalUseDynamicObstacleDetection;
}
