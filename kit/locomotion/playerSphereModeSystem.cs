namespace Qorvel;

/// <summary>Lets the character become a ball, or another thing that one drives, and himself again.</summary>
/// <remarks>He sits in it, unseen. Whatever takes him out of it, such as death or another vehicle, gives him back his own shape.</remarks>
public class playerSphereModeSystem : Behaviour
{
    /// <summary>Where a new vehicle gets ready, unseen.</summary>
    static readonly Vector3 farAway = new(1000);

    /// <summary>Metres that somebody needs above him, and around him, to stand up.</summary>
    const float Tall = 1.75f, Slim = .22f;

    const float Moment = .00001f;

    public bool sphereModeEnabled;
    public string defaultVehicleStateName = "Sphere";
    public List<vehicleInfo> vehicleInfoList = [];
    public bool showDebugPrint;
    /// <summary>He wants to be himself where he can't stand up.</summary>
    public EventList eventOnNoRoom = new();

    public playerController playerManager;
    public gravitySystem gravityManager;
    public usingDevicesSystem usingDevicesManager;
    public Collider playerCollider;
    public overrideElementControlSystem mainOverrideElementControlSystem;

    [RunTime] public bool usingSphereMode, initialized;
    [RunTime] public vehicleInfo currentVehicleInfo;
    /// <summary>What he is now, or was last.</summary>
    [RunTime] public SceneObject currentObjectToControl;
    [RunTime] public Transform currentObjectToControlTransform;
    [RunTime] public bool isExternalVehicleController;
    [RunTime] public mainRiderSystem currentRiderSystem;
    [RunTime] public Transform currentRiderSystemTransform;
    [RunTime] public Collider mainVehicleCollider;
    [RunTime] public SceneObject vehicleCamera;
    [RunTime] public vehicleGravityControl vehicleGravityManager;
    [RunTime] public vehicleHUDManager currenVehicleHUDManager;
    [RunTime] public bool currenVehicleHUDManagerLocated;

    readonly List<Hit> above = [];
    readonly List<Renderer> hidden = [];
    bool wanted, isSwitching, watches;

    bool IsWreck => currenVehicleHUDManagerLocated && (currenVehicleHUDManager == null || currenVehicleHUDManager.destroyed);
    bool IsInside => playerManager is { driving: true } && playerManager.currentVehicle == currentObjectToControl;

    protected override void OnStart() => playerCollider ??= playerManager?.mainCollider;
    protected override void OnPhysicsStep() => updateSystem();

    protected override void OnDisable()
    {
        // nobody goes on with what was begun
        if (isSwitching) usingSphereMode = false;
        isSwitching = false;
    }

    /// <summary>Whoever hasn't finished yet goes on to what was asked for last.</summary>
    public void setSphereModeActiveState(bool state)
    {
        if (!sphereModeEnabled || playerManager is not { canUseSphereMode: true } || !ActiveAndEnabled) return;

        wanted = state;
        if (!isSwitching) StartRoutine(setVehicleState());
    }

    /// <summary>Whoever has no room to stand stays as he is.</summary>
    public void toggleSphereModeActiveState()
    {
        if (!usingSphereMode || HasRoom()) setSphereModeActiveState(!usingSphereMode);
        else eventOnNoRoom.Call();
    }

    public void checkCurrentVehicleInfo()
    {
        if (currentVehicleInfo is not null && initialized) return;

        initialized = true;
        setCurrentVehicleInfo(defaultVehicleStateName);
    }

    /// <summary>What he becomes next. As another thing he becomes himself first.</summary>
    public void setCurrentVehicleInfo(string newVehicleInfoName)
    {
        if (vehicleInfoList.Find(info => info.Name == newVehicleInfoName) is not { } chosen || chosen == currentVehicleInfo) return;

        if (usingSphereMode) TurnBack();
        currentVehicleInfo?.isCurrentVehicle = false;
        currentVehicleInfo = chosen;
        if (chosen.useEventOnVehicleInfoState) chosen.eventOnVehicleInfoState.Call();
    }

    public void stopUpdateCoroutine() => watches = false;

    /// <summary>Looks in each physics step whether he still is what he has become.</summary>
    public void updateSystem()
    {
        if (!watches || !usingSphereMode) return;

        if (IsWreck)
        {
            stopUpdateCoroutine();
            if (currentVehicleInfo.useEventOnVehicleDestroyed) currentVehicleInfo.eventOnVehicleDestroyed.Call();
            if (usingSphereMode) TurnBack();
        }
        else if (!currentVehicleInfo.controlWithOverrideSystem && !IsInside) TurnBack();
    }

    /// <summary>Finds what belongs to the present vehicle.</summary>
    public void getCurrentVehicleComponents()
    {
        if (currentVehicleInfo?.currentVehicleObject is null) return;

        var (info, vehicle) = (currentVehicleInfo, currentVehicleInfo.currentVehicleObject);
        currentObjectToControl = vehicle;
        (currentRiderSystem, currentRiderSystemTransform) = (null, null);
        (vehicleCamera, vehicleGravityManager) = (null, null);
        isExternalVehicleController = false;
        if (!info.controlWithOverrideSystem && mainRiderSystem.Of(vehicle) is { } seats)
        {
            currentRiderSystem = seats;
            (isExternalVehicleController, vehicleGravityManager) = (seats.isExternalVehicleController, seats.getVehicleGravityControl());
            if (isExternalVehicleController)
            {
                currentRiderSystemTransform = seats.Transform;
                seats.GetBelow<electronicDevice>()?.setPlayerManually(playerManager.SceneObject);
            }
            seats.setPlayerVisibleInVehicleState(info.playerVisibleInVehicle);
            seats.setEjectPlayerWhenDestroyedState(info.ejectPlayerWhenDestroyed);
            seats.setResetCameraRotationWhenGetOnState(info.resetCameraRotationWhenGetOn);
            (currentObjectToControl, vehicleCamera) = (seats.getVehicleGameObject() ?? vehicle, seats.getVehicleCameraGameObject());
        }
        currentObjectToControlTransform = currentRiderSystem?.getCustomVehicleTransform() ?? currentObjectToControl.Transform;
        mainVehicleCollider = currentObjectToControl.Get<Collider>();
        LocateHub();
    }

    IEnumerator<Wait> setVehicleState()
    {
        isSwitching = true;
        while (wanted != usingSphereMode)
        {
            if (!wanted)
            {
                TurnBack();
                continue;
            }
            checkCurrentVehicleInfo();
            if (currentVehicleInfo is null || playerManager is not { IsOnHisFeet: true, canRagdollMove: true }
                || !playerManager.Claims.IsFree(Claim.Shape)) break;

            Log.If(showDebugPrint, "setVehicleState True");
            usingSphereMode = true;
            ForgetLost();
            var info = currentVehicleInfo;
            if (info.currentVehicleObject == null && info.vehiclePrefab != null)
            {
                Make();
                yield return Wait.Seconds(Moment);
                if (ChoseAnother(info)) continue;

                getCurrentVehicleComponents();
                vehicleGravityManager?.pauseDownForce(true);
                currentObjectToControl.Active = false;
                mainVehicleCollider?.Enabled = false;
                yield return Wait.Seconds(Moment);
                vehicleGravityManager?.pauseDownForce(false);
                yield return Wait.Frame;
                if (ChoseAnother(info)) continue;
            }
            else if (info.currentVehicleObject != null) getCurrentVehicleComponents();
            if (currentObjectToControl is { Active: false })
            {
                PutHere();
                yield return Wait.Frame;
                if (ChoseAnother(info)) continue;
            }
            // he may have died or changed his mind meanwhile
            if (!wanted || !GetIn()) TurnBack();
            if (!usingSphereMode) wanted = false;
        }
        isSwitching = false;
    }

    /// <summary>What was getting ready for him waits for another time.</summary>
    bool ChoseAnother(vehicleInfo made)
    {
        if (made == currentVehicleInfo) return false;

        made.currentVehicleObject?.Active = false;
        return true;
    }

    void ForgetLost()
    {
        var info = currentVehicleInfo;
        if (info.controlWithOverrideSystem && info.currentVehicleObject != null
            && mainOverrideElementControlSystem?.checkIfTemporalObjectOnList(info.currentVehicleObject) != true) info.currentVehicleObject = null;
        if (info.currentVehicleObject == null || info.currentVehicleObject.GetBelow<vehicleHUDManager>(true) is not { destroyed: true }) return;

        Log.If(showDebugPrint, "current vehicle is destroying, removing to instantiate a new one");
        info.currentVehicleObject = currentObjectToControl = null;
        currentRiderSystem = null;
        currenVehicleHUDManager = null;
    }

    void Make()
    {
        var info = currentVehicleInfo;
        var who = playerManager.Transform;
        info.currentVehicleObject = info.vehiclePrefab.Clone(info.adjustVehicleParentToPlayerPosition ? who.Position + who.Up : farAway, Quaternion.Identity);
        info.currentVehicleObject.Active = true;
    }

    /// <summary>The vehicle appears where he is.</summary>
    void PutHere()
    {
        var (who, vehicle) = (playerManager.Transform, currentObjectToControl);
        // whoever is just turning over would stay aslant in it, and find no room to stand up
        if (gravityManager is { } gravity && !who.Up.Same(gravity.getCurrentNormal())) gravity.stopGravityPower();
        vehicleGravityManager?.setCustomNormal(gravityManager?.getCurrentNormal() ?? playerManager.getCurrentNormal());
        // its middle where his is, wherever it has its own place
        var place = who.Position + who.Up * (1 - (vehicle.Get<Body>()?.CenterOfMass.Y ?? 0));
        vehicle.Transform.SetPose(place, currentVehicleInfo.setVehicleRotationWheGetOn ? who.Rotation : vehicle.Transform.Rotation);
        vehicleCamera?.Transform.Position = place;
        if (isExternalVehicleController && currentRiderSystemTransform != vehicle.Transform)
        {
            Log.Info($"{currentRiderSystemTransform.SceneObject.Name} {vehicle.Name}");
            currentRiderSystemTransform.SetParent(vehicle.Transform);
            currentRiderSystemTransform.SetLocalPose(default, Quaternion.Identity);
        }
        vehicle.Active = true;
        currentRiderSystem?.setTriggerToDetect(playerCollider);
    }

    /// <returns>Whether he is in it.</returns>
    bool GetIn()
    {
        var vehicle = currentObjectToControl;
        if (vehicle == null || !playerManager.IsOnHisFeet) return false;

        if (currentVehicleInfo.controlWithOverrideSystem)
        {
            if (mainOverrideElementControlSystem?.overrideElementControl(vehicle) != true) return false;

            mainOverrideElementControlSystem.addNewTemporalObject(vehicle);
        }
        else
        {
            playerManager.LetGo();
            usingDevicesManager.clearDeviceList();
            usingDevicesManager.addDeviceToList(vehicle);
            usingDevicesManager.setCurrentVehicle(vehicle);
            // what he reads in it depends on that
            playerManager.enableOrDisableSphereMode(true);
            usingDevicesManager.useCurrentDevice(vehicle);
            if (!IsInside)
            {
                playerManager.enableOrDisableSphereMode(false);
                return false;
            }
            if (!currentVehicleInfo.playerVisibleInVehicle) Hide();
            usingDevicesManager.setUseDeviceButtonEnabledState(false, this);
            usingDevicesManager.pauseVehicleGetOffInput = true;
        }
        currentVehicleInfo.isCurrentVehicle = watches = true;
        playerManager.enableOrDisableSphereMode(true);
        playerManager.Claims.Take(this, Claim.Footing);
        playerManager.playerOnGround = false;
        playerManager.setOnGroundAnimatorIDValue(false);
        LocateHub();
        return true;
    }

    /// <summary>He is himself again, at once and wherever he is.</summary>
    internal void TurnBack()
    {
        Log.If(showDebugPrint, "setVehicleState False");
        stopUpdateCoroutine();
        usingSphereMode = wanted = false;
        var (info, vehicle) = (currentVehicleInfo, currentObjectToControl);
        if (vehicle != null) LeaveIt(info, vehicle);
        foreach (var shown in hidden)
            if (shown != null) shown.Enabled = true;
        hidden.Clear();
        if (!info.isCurrentVehicle) return;

        info.isCurrentVehicle = false;
        playerManager.enableOrDisableSphereMode(false);
        playerManager.Claims.GiveBack(this);
        playerManager.pauseResetAnimatorStateFOrGroundAnimator = true;
        if (playerManager.currentSurfaceBelowPlayer != null)
        {
            playerManager.playerOnGround = true;
            playerManager.setOnGroundAnimatorIDValue(true);
        }
        if (info.destroyVehicleOnStopUse && info.currentVehicleObject is { } used) StartRoutine(Remove(used));
        if (info.destroyVehicleOnStopUse || IsWreck) info.currentVehicleObject = currentObjectToControl = null;
    }

    /// <summary>Whatever he wears, too: a quiver, a belt.</summary>
    void Hide()
    {
        playerManager.SceneObject.GetAllBelow(hidden, true);
        hidden.RemoveAll(static shown => !shown.Enabled);
        foreach (var shown in hidden) shown.Enabled = false;
    }

    void LeaveIt(vehicleInfo info, SceneObject vehicle)
    {
        if (info.controlWithOverrideSystem)
        {
            mainOverrideElementControlSystem?.inputStopOverrideControl();
            if (mainOverrideElementControlSystem?.checkIfTemporalObjectOnList(vehicle) == true) vehicle.Active = false;
            return;
        }

        if (vehicle.Active && vehicleCamera != null && info.setVehicleRotationWheGetOn) vehicle.Transform.Rotation = vehicleCamera.Transform.Rotation;
        var speed = currenVehicleHUDManager?.currentVehicleVelocity() ?? default;
        bool wasInside = IsInside;
        if (wasInside) usingDevicesManager.useCurrentDevice(vehicle);
        // who can't use anything now gets out all the same
        if (IsInside) currentRiderSystem?.letGo(playerManager.SceneObject);
        if (wasInside && !playerManager.isDead) playerManager.externalForce(speed);
        usingDevicesManager.checkTriggerInfo(mainVehicleCollider, false);
        usingDevicesManager.removeCurrentVehicle(vehicle);
        if (isExternalVehicleController) currentRiderSystemTransform?.SetParent(null);
        // a wreck stays where it is
        if (!IsWreck) vehicle.Active = false;
        usingDevicesManager.setUseDeviceButtonEnabledState(true, this);
        usingDevicesManager.pauseVehicleGetOffInput = false;
    }

    static IEnumerator<Wait> Remove(SceneObject vehicle)
    {
        yield return Wait.Seconds(Moment);
        if (vehicle == null) yield break;
        if (vehicle.GetBelow<vehicleHUDManager>(true) is { } hub) hub.destroyVehicleAtOnce();
        if (vehicle != null) vehicle.Destroy();
    }

    void LocateHub()
    {
        currenVehicleHUDManager = currentObjectToControl?.Get<vehicleHUDManager>();
        currenVehicleHUDManagerLocated = currenVehicleHUDManager != null;
    }

    bool HasRoom()
    {
        if (!IsInside) return true;

        var (up, at) = (playerManager.Transform.Up, currentObjectToControl.Transform.Position);
        above.Clear();
        Physics.SphereCastAll(at + up * (Slim + .1f), Slim, up, above, Tall - 2 * Slim, playerManager.layer, triggers: false);
        return above.TrueForAll(hit => hit.Transform.IsBelow(currentObjectToControl.Transform));
    }

    /// <summary>What he can become.</summary>
    public class vehicleInfo
    {
        public string Name = "";
        public bool playerVisibleInVehicle;
        /// <summary>A new one is made where he stands, instead of far away.</summary>
        public bool adjustVehicleParentToPlayerPosition;
        public bool ejectPlayerWhenDestroyed = true;
        /// <summary>He controls it from within his own body.</summary>
        public bool controlWithOverrideSystem;
        public bool setVehicleRotationWheGetOn = true;
        public bool resetCameraRotationWhenGetOn, destroyVehicleOnStopUse;
        public SceneObject vehiclePrefab;
        public bool useEventOnVehicleInfoState;
        public EventList eventOnVehicleInfoState = new();
        public bool useEventOnVehicleDestroyed;
        public EventList eventOnVehicleDestroyed = new();

        [RunTime] public bool isCurrentVehicle;
        [RunTime] public SceneObject currentVehicleObject;
    }
}
