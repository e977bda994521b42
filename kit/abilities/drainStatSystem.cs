/*
 * Looks along the camera for characters, then moves stats from them to the drainer at a steady
 * beat, and can pull their bodies closer. checkTargetToDrain fills playerStatsSystemList and
 * begins; two routines then share that list, Drain for the stats and Move for the bodies.
 * drainActive marks the time between beginning and end, and stopDrain clears it, stops both
 * routines and tells the end. mainCameraTransform has to be set before a search.
 */
namespace Qorvel;

/// <summary>Draws stats out of others, as long as one likes or until nothing is left, and gives their drainer some of his own.</summary>
public class drainStatSystem : Behaviour
{
    public bool drainEnabled;
    public int layerToCheck;
    /// <summary>Takes everybody along the way, and not only whom the look meets.</summary>
    public bool useSphereCastAll;
    public float sphereCastAllRadius;
    /// <summary>
    /// Counts twice with the sweep: 20 metres for the look, then up to 20 more from the point it
    /// met.
    /// </summary>
    public float maxDrainDistance = 20;
    /// <summary>Otherwise it only holds them.</summary>
    public bool drainStatsEnabled = true;
    /// <summary>Otherwise the scene says when it begins to draw.</summary>
    public bool activateDrainCoroutineDirectly;
    /// <summary>Seconds until it begins, and from one time to the next.</summary>
    public float startDrainDelay, drainStatRate = 0.3f;
    public List<statsInfo> statsInfoList = [];

    /// <summary>Pulls them nearer, and has them face him.</summary>
    public bool moveObjectCloserToPlayer;
    public float moveObjectSpeed = 5, lookObjectSpeed = 5;
    public float minDistanceToMove = 3;

    public bool useRemoteEventOnObjectsFound;
    public List<string> remoteEventNameListOnStart = [], remoteEventNameListOnEnd = [];
    public EventList eventOnStartDrain = new(), envetOnEndDrain = new();
    /// <summary>The key was pressed again.</summary>
    public EventList eventToStopDrainManually = new();
    /// <summary>The end is told by whatever ends it. Otherwise whoever calls <see cref="stopDrain"/> tells it himself, once his movement is over.</summary>
    public bool stopDrainDirectly = true;
    public bool showDebugPrint;

    public Transform mainCameraTransform, playerTransform;
    public playerStatsSystem mainPlayerStatsSystem;

    /// <summary>
    /// drainActionPaused makes checkTargetToDrain deaf, for beginning and for stopping alike; a
    /// drain under way goes on, and its end clears the pause.
    /// </summary>
    [RunTime] public bool drainActive, drainActionPaused, moveObjectActive;
    /// <summary>
    /// Filled by the search and thinned by DropGone. It outlives a drain, because the remote events
    /// of the end go to whoever is still in it.
    /// </summary>
    [RunTime] public List<playerStatsSystem> playerStatsSystemList = [];

    readonly List<Hit> hits = [];
    readonly List<Collider> near = [];
    Routine drains, moves;

    protected override void OnDisable() => stopDrainIfActive();

    public void checkTargetToDrain()
    {
        if (!drainEnabled || drainActionPaused) return;

        if (drainActive) stopDrainManually();
        else if (FindTargets()) Begin();
    }

    bool FindTargets()
    {
        playerStatsSystemList.Clear();
        var (from, way) = (mainCameraTransform.Position, mainCameraTransform.Forward);
        // The look has to meet something on these layers even when the sweep is wanted, since the
        // sweep starts from that point and not from the camera.
        if (!Physics.Ray(from, way, out var hit, maxDrainDistance, layerToCheck)) return false;

        Take(hit.SceneObject);
        if (useSphereCastAll)
        {
            // a sweep doesn't meet those among whom it begins
            Physics.OverlapSphere(hit.Point, sphereCastAllRadius, near, layerToCheck);
            foreach (var one in near) Take(one.SceneObject);
            Physics.SphereCastAll(hit.Point, sphereCastAllRadius, way, hits, maxDrainDistance, layerToCheck);
            foreach (var one in hits) Take(one.SceneObject);
        }
        return playerStatsSystemList.Count > 0;

        void Take(SceneObject found)
        {
            // limbs belong to somebody
            var stats = (applyDamage.getCharacter(found) ?? found).Get<playerComponentsManager>()?.mainPlayerStatsSystem;
            // One body can be met through several colliders and by each of the searches; a second
            // entry would be drained twice at each beat.
            if (stats != null && stats != mainPlayerStatsSystem && !playerStatsSystemList.Contains(stats)) playerStatsSystemList.Add(stats);
        }
    }

    void Begin()
    {
        Log.If(showDebugPrint, "start drain");
        drainActive = true;
        eventOnStartDrain.Call();
        checkRemoteEventOnStart();
        if (moveObjectCloserToPlayer) setMoveObjectActiveState(true);
        if (activateDrainCoroutineDirectly) startDrainCoroutine();
    }

    public void startDrainCoroutine() => StartRoutine(ref drains, Drain());
    public void stopActivateDrainStatCoroutine() => StopRoutine(ref drains);

    IEnumerator<Wait> Drain()
    {
        // The first draw comes after both waits: with a delay of 1 and a rate of 0.3 it falls at
        // 1.3 seconds.
        yield return Wait.Seconds(startDrainDelay);
        while (drainStatsEnabled && DropGone())
        {
            yield return Wait.Seconds(drainStatRate);
            // Targets may die during the wait. Without this second look the drainer would gain
            // once more from nobody.
            if (!DropGone() || Draw()) break;
        }
        yield return Wait.Frame;
        stopDrainIfActive();
    }

    /// <returns>Whether anybody is left.</returns>
    bool DropGone()
    {
        playerStatsSystemList.RemoveAll(static stats => stats == null || applyDamage.checkIfDead(stats.SceneObject));
        return playerStatsSystemList.Count > 0;
    }

    /// <returns>Whether nothing is left of anything.</returns>
    bool Draw()
    {
        // One stat above 0 in one target is enough to go on. With drainStatAmount at -5 and two
        // targets at 3 and 8, the first beat leaves 3 in the second; the next finds both at or
        // below 0 and ends it. An empty statsInfoList ends it at the first beat.
        bool empty = true;
        foreach (var info in statsInfoList)
        {
            // Once for each entry and beat, however many are drained: two stats of three targets
            // are six takings, but one gain.
            mainPlayerStatsSystem?.addOrRemovePlayerStatAmount(info.statToIncrease, info.increaseStatAmount);
            foreach (string name in info.statToDrainList)
                foreach (var stats in playerStatsSystemList)
                {
                    stats.addOrRemovePlayerStatAmount(name, info.drainStatAmount);
                    empty &= stats.getStatValue(name) <= 0;
                }
        }
        return empty;
    }

    public void stopDrain()
    {
        if (!drainActive) return;

        Log.If(showDebugPrint, "stop drain");
        // Cleared before the end is told, so that a listener who calls stopDrain again is turned
        // away above.
        drainActive = drainActionPaused = false;
        stopActivateDrainStatCoroutine();
        setMoveObjectActiveState(false);
        checkRemoteEventOnEnd();
        if (stopDrainDirectly) envetOnEndDrain.Call();
    }

    /// <summary>
    /// The whole end, for Drain and OnDisable: envetOnEndDrain is called whichever way
    /// stopDrainDirectly is set, by stopDrain if true and here if not.
    /// </summary>
    public void stopDrainIfActive()
    {
        if (!drainActive) return;

        stopDrain();
        if (!stopDrainDirectly) envetOnEndDrain.Call();
    }

    public void stopDrainManually()
    {
        // Only tells: drainActive stays true until something calls stopDrain.
        if (drainActive) eventToStopDrainManually.Call();
    }

    public void checkRemoteEventOnStart() => Tell(remoteEventNameListOnStart);
    public void checkRemoteEventOnEnd() => Tell(remoteEventNameListOnEnd);

    void Tell(List<string> names)
    {
        if (!useRemoteEventOnObjectsFound) return;

        foreach (var stats in playerStatsSystemList)
            if (stats != null && stats.Get<remoteEventSystem>() is { } told)
                foreach (string name in names) told.callRemoteEvent(name);
    }

    public void setMoveObjectActiveState(bool state)
    {
        moveObjectActive = state;
        if (state) startMoveObjectCoroutine();
        else stopMoveObjectCoroutine();
    }

    public void startMoveObjectCoroutine() => StartRoutine(ref moves, Move());
    public void stopMoveObjectCoroutine() => StopRoutine(ref moves);
    public void setDrainActionPausedState(bool state) => drainActionPaused = state;

    IEnumerator<Wait> Move()
    {
        while (drainActive)
        {
            if (moveObjectCloserToPlayer && moveObjectActive)
                foreach (var stats in playerStatsSystemList)
                    if (stats != null) moveObject(stats.Transform);
            yield return Wait.Frame;
        }
    }

    public void moveObject(Transform objectToMove)
    {
        if (playerTransform is null || objectToMove is null) return;

        var way = playerTransform.Position - objectToMove.Position;
        // A share of what is left, so it slows as it nears: at 10 metres, speed 5 and a frame of
        // 0.02 seconds it moves 1 metre, then 0.9. The limit of 1 keeps a long frame from throwing
        // it past the player.
        if (way.Length() > minDistanceToMove) objectToMove.Position += way * Math.Clamp(Time.FrameTime * moveObjectSpeed, 0, 1);
        // on his feet
        var facing = way.OnPlane(objectToMove.Up);
        // With the player straight above or below, nothing is left of the way in this plane, and
        // there is no direction to look in.
        if (!facing.Same(Vector3.Zero))
            objectToMove.Rotation = Quaternion.Slerp(objectToMove.Rotation, Quaternion.Look(facing, objectToMove.Up), Time.FrameTime * lookObjectSpeed);
    }

    public class statsInfo
    {
        public string statToIncrease = "";
        public float increaseStatAmount = 5;
        /// <summary>Added to each of theirs: it drains below 0.</summary>
        public float drainStatAmount = 5;
        public List<string> statToDrainList = [];
    }
}
