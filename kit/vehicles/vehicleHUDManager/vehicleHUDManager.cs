namespace Qorvel;

/// <summary>A vehicle as others see it: its health, its driver and its parts.</summary>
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

    /// <summary>Solid, and the ones that can be hurt.</summary>
    public List<Collider> colliderParts = [];
    public List<vehicleDamageReceiver> vehicleDamageReceiverList = [];

    [RunTime] public bool isBeingDriven;
    [RunTime] public bool destroyed;
    /// <summary>A moving platform carries it.</summary>
    [RunTime] public bool vehicleSetAsChildOfParent;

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

    /// <summary>The first one through which the vehicle can be hurt.</summary>
    public Collider getVehicleCollider() => colliderParts.Find(part => part != null && part.Get<vehicleDamageReceiver>() is not null);
    public bool checkIfDetectSurfaceBelongToVehicle(Collider surfaceFound) => colliderParts.Contains(surfaceFound);
    public SoundSource getAudioSourceElement(string name) => audioSourceList.Find(source => source.audioSourceName == name)?.audioSource;

    /// <summary>Has the solid parts let something through, or not any more.</summary>
    public void ignoreCollisionWithSolidVehicleColliderList(Collider newCollider, bool state) { }
    public void setVehicleAndCameraParent(Transform newParent) { }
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
