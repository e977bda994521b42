namespace Qorvel;

/// <summary>A vehicle as others see it: its health, its driver and its parts. It runs the controls and the seats.</summary>
public partial class vehicleHUDManager : healthManagement
{
    public string vehicleName = "";
    /// <summary>Metres that others keep away, and above the vehicle at which a player reappears.</summary>
    public float vehicleRadius;
    public bool usedByAI;
    /// <summary>What counts as ground around it.</summary>
    public int layer;
    public List<playerStatesManager.audioSourceInfo> audioSourceList = [];
    /// <summary>What bullets leave on it.</summary>
    public bool useImpactSurface;
    public int impactDecalIndex;

    // the vehicle's other parts
    public IKDrivingSystem IKDrivingManager;
    public vehicleController mainVehicleController;
    public vehicleCameraController vehicleCameraManager;
    public vehicleGravityControl vehicleGravitymanager;
    public vehicleWeaponSystem weaponsManager;
    public vehicleAINavMesh mainVehicleAINavMesh;
    public Body mainRigidbody;
    public mapObjectInformation mapInformationManager;
    public damageInScreen damageInScreenManager;

    [RunTime] public bool isBeingDriven;
    [RunTime] public bool destroyed;
    /// <summary>A moving platform carries it.</summary>
    [RunTime] public bool vehicleSetAsChildOfParent;
    /// <summary>The saved game was left with a wreck in its place, or with nothing.</summary>
    [RunTime] public bool wasWrecked;

    /// <summary>A saved game knows no wrecks: they drive again, and whoever has flesh and blood is on his feet again.</summary>
    [Kept] bool IsDown { get => destroyed; set => wasWrecked = value; }

    protected override void OnStart()
    {
        if (wasWrecked) healthAmount = maxHealthAmount;
        PrepareDestruction();
        PrepareAmounts();
        PrepareFire();
        if (usedByAI && !isBeingDriven) activaAIVehicle();
    }

    protected override void OnFrame()
    {
        if (!destroyed && mainVehicleController is { callVehicleUpdateEachFrame: true } controls) controls.vehicleUpdate();
        if (isBeingDriven)
        {
            Regenerate();
            IKDrivingManager?.updateSeatsStates();
        }
        // he still sits in it while it comes to rest
        else if (currentSpeed != null) getSpeed(getCurrentSpeed(), mainVehicleController?.vehicleControllerSettings.maxForwardSpeed ?? 0);
        ForgetProjectiles();
        if (destroyed && !vehicleDisabled) Decay();
    }

    protected override void OnDisable()
    {
        SetPassing(false);
        StopSelfDestruction();
    }

    public string getVehicleName() => vehicleName;
    public float getVehicleRadius() => vehicleRadius;
    public bool isVehicleBeingDriven() => isBeingDriven;
    public bool vehicleIsDestroyed() => destroyed;
    public vehicleCameraController getVehicleCameraController() => vehicleCameraManager;
    public IKDrivingSystem getIKDrivingSystem() => IKDrivingManager;
    public vehicleGravityControl getVehicleGravityControl() => vehicleGravitymanager;
    public vehicleAINavMesh getAIVehicleNavmesh() => mainVehicleAINavMesh;
    public bool isUseImpactSurfaceActive() => useImpactSurface;
    public int getDecalImpactIndex() => impactDecalIndex;
    public SoundSource getAudioSourceElement(string name) => audioSourceList.Find(source => source.audioSourceName == name)?.audioSource;

    public void setVehicleAndCameraParent(Transform newParent)
    {
        if (vehicleCameraManager != null) vehicleCameraManager.setVehicleAndCameraParent(newParent);
        else Transform.SetParent(newParent);
        vehicleSetAsChildOfParent = newParent != null;
    }

    public bool isVehicletAsChildOfParent() => vehicleSetAsChildOfParent;
    public void setVehicletAsChildOfParentState(bool state) => vehicleSetAsChildOfParent = state;

    public Vector3 currentVehicleVelocity() => mainRigidbody == null ? default : mainRigidbody.Velocity;
    public void setReducedVehicleSpeed(float reducedVehicleSpeedMultiplier)
    {
        if (mainRigidbody != null) mainRigidbody.Velocity *= reducedVehicleSpeedMultiplier;
    }

    public void setNewVehicleGravityForce(float value) => vehicleGravitymanager?.setNewGravityForce(value);
    public void setOriginalGravityForce() => vehicleGravitymanager?.setOriginalGravityForce();
}
