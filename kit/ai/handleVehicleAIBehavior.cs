/*
 * Calls updateSystem once a frame from a routine that activateAIBehavior starts and
 * stopUpdateCoroutine ends. By characterOnVehicle and searchingVehicle, a call looks for a
 * vehicle, drops one that is no longer free, gets in when near enough or, once inside, watches for
 * the end of the journey. GoTo begins a search and takes the character away from wandering, and
 * EndSearch has to undo that however the search ends. GetIn then asks the mind whether the
 * character really sits in the vehicle.
 */
namespace Qorvel;

/// <summary>Sends an AI character to the nearest vehicle that is free, and has it take the wheel.</summary>
/// <remarks>Where the vehicle goes is the affair of its own <see cref="vehicleAINavMesh"/>.</remarks>
public class handleVehicleAIBehavior : AIBehaviorInfo
{
    /// <summary>Metres beyond a vehicle's edge from which somebody gets in.</summary>
    const float AtArmsLength = 1.2f;

    public bool searchVehicleEnabled = true;
    public bool startGameSearchingForVehicle;
    public bool useMaxDistanceToGetVehicle;
    public float maxDistanceToGetVehicle;
    public float minDistanceToGetOnCurrentVehicle = 3.5f;
    public bool ignoreCheckVehicleIfTargetToAttackFound;
    public bool stopBehaviorUpdateOnGetOffFromVehicle = true, stopBehaviorUpdateOnVehicleReached = true;
    public bool showDebugPrint;

    [RunTime] public bool characterOnVehicle, searchingVehicle, currentVehicleAINavmeshLocated;
    [RunTime] public Transform currentVehicleToGet;
    [RunTime] public vehicleAINavMesh currentVehicleAINavMesh;

    public bool useEventOnNoVehicleToPickFromScene;
    public EventList eventOnNoVehicleToPickFromScene = new();

    public Transform AITransform;
    public findObjectivesSystem mainFindObjectivesSystem;
    public AINavMesh mainAINavmeshManager;

    Routine updating;
    /// <summary>
    /// Set once the vehicle has been seen following a target. Without it the character would get
    /// out at once if the vehicle had not been given its target yet.
    /// </summary>
    bool followingTargetPreviously;
    /// <summary>From its middle, for the present vehicle.</summary>
    float reach;

    protected override void OnStart()
    {
        mainAINavmeshManager ??= mainFindObjectivesSystem?.AINavMeshManager;
        AITransform ??= mainAINavmeshManager?.AITransform ?? Transform;
        if (searchVehicleEnabled && startGameSearchingForVehicle) StartRoutine(Begin());

        IEnumerator<Wait> Begin()
        {
            yield return Wait.Seconds(.3f);
            activateAIBehavior();
        }
    }

    public override void activateAIBehavior()
    {
        if (!searchVehicleEnabled || mainFindObjectivesSystem is not { } mind || mainAINavmeshManager == null) return;

        // Taken from the mind, so that a character already seated goes on with LeaveAtJourneysEnd
        // instead of looking for a vehicle.
        characterOnVehicle = mind.characterOnVehicle;
        StartRoutine(ref updating, Update());

        IEnumerator<Wait> Update()
        {
            while (true)
            {
                yield return Wait.Frame;
                updateSystem();
            }
        }
    }

    public override void deactivateAIBehavior()
    {
        if (!searchVehicleEnabled) return;

        stopUpdateCoroutine();
        // EndSearch needs the mind and the navigation. Searches begin in the routine, which
        // activateAIBehavior starts only when both are there.
        if (searchingVehicle) EndSearch();
    }

    public void stopUpdateCoroutine() => StopRoutine(ref updating);
    public void getOffFromVehicle() => mainFindObjectivesSystem?.getOffFromVehicle();

    // it doesn't fight
    public override void updateAI() { }
    public override void updateAIAttackState(bool canUseAttack) { }
    public override void updateAIBehaviorState() { }
    public override void setSystemActiveState(bool state) { }
    public override void setWaitToActivateAttackActiveState(bool state) { }

    void updateSystem()
    {
        // After a vehicle is lost, EndSearch clears searchingVehicle but leaves the routine
        // running, so the next frame looks for another one.
        if (characterOnVehicle) LeaveAtJourneysEnd();
        else if (!searchingVehicle) checkToFindVehicle();
        // it may be gone, or somebody else may have been quicker
        else if (currentVehicleToGet == null || !IsFree(currentVehicleToGet)) EndSearch();
        else if (Vector3.Distance(currentVehicleToGet.Position, mainAINavmeshManager.AITransform.Position) < reach) GetIn();
    }

    void GetIn()
    {
        // Kept here because EndSearch clears currentVehicleToGet.
        var vehicle = currentVehicleToGet;
        Log.If(showDebugPrint, $"picking vehicle {vehicle.Name}");
        EndSearch();
        if (SeatsOf(vehicle) is { } seats)
        {
            seats.setDriverExternally(mainFindObjectivesSystem.AIGameObject);
            Log.If(showDebugPrint, "sending character to vehicle");
        }
        // Read back from the mind rather than assumed: if the vehicle has no seats or didn't take
        // the driver, this is false and the character gives up.
        characterOnVehicle = mainFindObjectivesSystem.characterOnVehicle;
        if (!characterOnVehicle)
        {
            GiveUp();
            return;
        }

        Log.If(showDebugPrint, "vehicle picked, resuming state on AI");
        // LeaveAtJourneysEnd runs from this routine. With the flag set, nobody is taken out at the
        // end of the journey unless activateAIBehavior starts the routine again.
        if (stopBehaviorUpdateOnVehicleReached) stopUpdateCoroutine();
    }

    /// <summary>
    /// Leaves currentVehicleAINavMesh and currentVehicleAINavmeshLocated as they are, since
    /// LeaveAtJourneysEnd needs them after GetIn.
    /// </summary>
    void EndSearch()
    {
        var mind = mainFindObjectivesSystem;
        mainAINavmeshManager.removeTarget();
        mind.setSearchingObjectState(false);
        (searchingVehicle, currentVehicleToGet) = (false, null);
        // This call and the one with false belong together, so that the state holds just for
        // resetAITargets.
        mind.setIgnoreVisionRangeActiveState(true);
        mind.resetAITargets();
        mind.setIgnoreVisionRangeActiveState(false);
        // Gives back the value remembered at the start, not the one from just before the search.
        mind.setOriginalWanderEnabled();
    }

    void LeaveAtJourneysEnd()
    {
        // A vehicle without a navigation of its own has no journey to watch, so this class leaves
        // the character seated.
        if (!currentVehicleAINavmeshLocated || currentVehicleAINavMesh == null) return;

        if (currentVehicleAINavMesh.isFollowingTarget()) followingTargetPreviously = true;
        else if (followingTargetPreviously)
        {
            getOffFromVehicle();
            if (stopBehaviorUpdateOnGetOffFromVehicle) stopUpdateCoroutine();
            characterOnVehicle = followingTargetPreviously = false;
        }
    }

    void checkToFindVehicle()
    {
        var mind = mainFindObjectivesSystem;
        characterOnVehicle = mind.characterOnVehicle;
        // The routine goes on in both cases. A seated character is left to LeaveAtJourneysEnd from
        // the next frame, and one with an enemy in sight asks again each frame.
        if (characterOnVehicle || ignoreCheckVehicleIfTargetToAttackFound && mind.onSpotted) return;

        var found = Candidates();
        Log.If(showDebugPrint, found.Count == 0 ? "no vehicles detected" : $"vehicles found on scene {found.Count}");
        foreach (var vehicle in found)
        {
            Log.If(showDebugPrint, $"checking if vehicle with name {vehicle.Name} can be used");
            // Set before LeadsTo, which measures the end of the path by it. With the default
            // minimum a radius of 2 gives 3.2, so 3.5 holds, while a radius of 3 gives 4.2. The
            // loop ends with the chosen vehicle, so its reach remains for updateSystem.
            reach = MathF.Max(minDistanceToGetOnCurrentVehicle, Radius(vehicle) + AtArmsLength);
            if (!LeadsTo(vehicle)) continue;

            GoTo(vehicle);
            return;
        }
        if (found.Count == 0) Log.If(showDebugPrint, "no vehicles found");
        Log.If(showDebugPrint, "vehicles found can't be reached, cancelling search");
        GiveUp();
    }

    void GiveUp()
    {
        // No vehicle is looked for after this until activateAIBehavior starts the routine again.
        stopUpdateCoroutine();
        if (useEventOnNoVehicleToPickFromScene) eventOnNoVehicleToPickFromScene.Call();
    }

    List<Transform> Candidates()
    {
        // A vehicle can have a hub and also be named by a rider system. Distinct below then leaves
        // one entry for it.
        var all = Scenes.FindAll<vehicleHUDManager>().Select(static hub => hub.Transform)
            .Concat(Scenes.FindAll<QorvelSimpleRiderSystem>().Where(static rider => rider.vehicleGameObject != null)
                .Select(static rider => rider.vehicleGameObject.Transform));
        float Distance(Transform vehicle) => Vector3.Distance(vehicle.Position, AITransform.Position);
        // Sorted by straight distance, not by length of path, and checkToFindVehicle takes the
        // first that can be reached. A vehicle exactly at the maximum distance still counts.
        return [.. all.Distinct().Where(vehicle => IsFree(vehicle) && (!useMaxDistanceToGetVehicle || Distance(vehicle) <= maxDistanceToGetVehicle))
            .OrderBy(Distance)];
    }

    /// <summary>
    /// Where there is a hub, it alone decides. Without one the seats must be a
    /// QorvelSimpleRiderSystem; other seats, or none, make the vehicle count as not free.
    /// </summary>
    static bool IsFree(Transform vehicle) => vehicle.Get<vehicleHUDManager>() is { } hub
        ? !hub.destroyed && !hub.isBeingDriven && hub.getCurrentDriver() == null
        : SeatsOf(vehicle) is QorvelSimpleRiderSystem { isBeingDriven: false };

    static riderSeats SeatsOf(Transform vehicle) => mainRiderSystem.Of(vehicle.SceneObject) as riderSeats;

    /// <summary>
    /// Zero where neither component is found, so reach then falls to the larger of the minimum
    /// distance and the arm's length.
    /// </summary>
    static float Radius(Transform vehicle) =>
        vehicle.Get<vehicleHUDManager>()?.vehicleRadius ?? (SeatsOf(vehicle) as QorvelSimpleRiderSystem)?.vehicleRadius ?? 0;

    /// <summary>A way that ends short of it is none.</summary>
    bool LeadsTo(Transform vehicle) => mainAINavmeshManager.updateCurrentNavMeshPath(vehicle.Position)
        && mainAINavmeshManager.pathCorners is [.., var end] && Vector3.Distance(end, vehicle.Position) < reach;

    void GoTo(Transform vehicle)
    {
        var mind = mainFindObjectivesSystem;
        mind.setDrawOrHolsterWeaponState(false);
        mind.setSearchingObjectState(true);
        // Wandering steers the character as well: a rest that runs out during the search would
        // send it to a random place instead of the vehicle.
        mind.setWanderEnabledState(false);
        currentVehicleToGet = vehicle;
        currentVehicleAINavMesh = vehicle.Get<vehicleHUDManager>()?.mainVehicleAINavMesh;
        currentVehicleAINavmeshLocated = currentVehicleAINavMesh != null;
        mainAINavmeshManager.setTarget(vehicle);
        mainAINavmeshManager.setTargetType(false, true);
        followingTargetPreviously = false;
        mainAINavmeshManager.lookAtTaget(false);
        Log.If(showDebugPrint, "vehicle to use located, setting searching vehicle state on AI");
        searchingVehicle = true;
    }
}
