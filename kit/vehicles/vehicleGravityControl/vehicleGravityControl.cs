namespace Qorvel;

/// <summary>A vehicle's own gravity: it holds on to curved ground, and can fly until it meets a new one.</summary>
public partial class vehicleGravityControl : gravityObjectManager
{
    public bool useGravity = true;
    public float gravityForce = 9.8f;
    public Vector3 regularGravity = Vector3.UnitY;
    public Vector3 currentNormal = Vector3.UnitY;
    public otherSettings settings = new();

    public bool startWithNewGravity, useVehicleRotation, adjustRotationToSurfaceFound;
    public Vector3 newGravityToStart;
    public bool changeDriverGravityWhenGetsOff = true, setVehicleRegularGravityOnDriverGetOff;

    // the vehicle's other parts
    public vehicleController mainVehicleController;
    public vehicleHUDManager HUDManager;
    public vehicleCameraController vehicleCameraManager;
    public inputActionManager actionManager;
    public Body mainRigidbody;
    public Collider gravityCenterCollider;

    /// <summary>The pivot of the vehicle's camera.</summary>
    [RunTime] public Transform pivot;
    [RunTime] public bool OnGround;
    [RunTime] public bool gravityForcePaused;

    /// <summary>Whoever saves his game on another ground goes on there.</summary>
    [Kept] bool StandsElsewhere { get => !isUsingRegularGravity(); set => goesOnElsewhere = value; }

    float originalGravityForce;
    bool goesOnElsewhere;

    Transform Rig => vehicleCameraManager == null ? null : vehicleCameraManager.Transform;
    Vector3 Middle => settings.centerOfMass is { } mark ? mark.Position : mainRigidbody?.WorldCenterOfMass ?? Transform.Position;

    protected override void OnStart()
    {
        mainVehicleController ??= Get<vehicleController>();
        mainRigidbody ??= Get<Body>();
        originalGravityForce = gravityForce;
        if (goesOnElsewhere)
        {
            setCustomNormal(Transform.Up);
            surfaceNormal = previousNormalDetected = currentNormal;
            gravityPowerActive = true;
        }
        mainVehicleController?.setNormal(currentNormal);
        if (!startWithNewGravity || goesOnElsewhere) return;

        if (!useVehicleRotation) setCustomNormal(newGravityToStart);
        else if (!Transform.Up.Same(currentNormal))
            setCustomNormal(adjustRotationToSurfaceFound && Physics.Ray(Transform.Position, -Transform.Up, out var ground, layers: settings.layer)
                ? ground.Normal : -Transform.Up);
    }

    protected override void OnPhysicsStep()
    {
        if (mainRigidbody == null) return;

        Pull();
        if (powerActivated || gravityForcePaused)
        {
            OnGround = false;
            return;
        }
        if (searchingNewSurfaceBelow) MoveInAir(mainRigidbody.Velocity, 1, 1, -currentNormal);
        FeelGround();
    }

    protected override void OnFrame()
    {
        if (mainRigidbody == null) return;

        Fly();
        WatchFall();
        FollowSurface();
        if (rotating) mainRigidbody.Velocity = Vector3.Zero;
        RideAlong();
    }

    protected override void OnDisable()
    {
        // the world's gravity is back, and what was going on doesn't end by itself any more
        if (mainRigidbody != null) mainRigidbody.UseGravity = true;
        StopRoutine(ref turning);
        OnGround = rotating = conservateSpeed = false;
    }

    public override Vector3 getCurrentNormal() => currentNormal;
    public override bool isUsingRegularGravity() => currentNormal.Same(regularGravity);
    public Vector3 getRegularGravity() => regularGravity;
    public void updateCurrentNormalExternally(Vector3 newNormal) => currentNormal = newNormal;
    public void getCurrentCameraPivot(Transform newPivot) => pivot = newPivot;
    public bool changeDriverGravityWhenGetsOffActive() => changeDriverGravityWhenGetsOff;
    public bool isSetVehicleRegularGravityOnDriverGetOffActive() => setVehicleRegularGravityOnDriverGetOff;

    public void pauseDownForce(bool state) => useGravity = !state;
    public void setGravityForcePausedState(bool state) => gravityForcePaused = state;
    public float getGravityForce() => gravityForce;
    public void setNewGravityForce(float newValue) => gravityForce = newValue;
    public void setOriginalGravityForce() => gravityForce = originalGravityForce;

    /// <summary>Ordinary gravity is left to the world, so that a parked vehicle can come to rest.</summary>
    void Pull()
    {
        bool pulls = useGravity && !powerActivated && !gravityForcePaused && mainVehicleController is not { CarriesOwnWeight: true };
        var force = currentNormal * (-gravityForce * settings.gravityMultiplier);
        bool isOrdinary = Vector3.Distance(force, Physics.Gravity) < .05f;
        mainRigidbody.UseGravity = pulls && isOrdinary;
        if (pulls && !isOrdinary) mainRigidbody.AddForce(force, ForceMode.Acceleration);
    }

    public class otherSettings
    {
        public int layer;
        public float speed = 10, accelerateSpeed = 20;
        /// <summary>Metres a second of falling from which on it looks for new ground.</summary>
        public float velocityToSearch = 10;
        public float gravityMultiplier = 1;
        /// <summary>Metres below it in which there is ground, and ahead of it while it flies.</summary>
        public float rayDistance, vehicleRadius;
        public Transform centerOfMass;
        public bool canUseGravityControl;
        public float massDivider = 1000;
        public string tagForCircumnavigate = "sphere", tagForMovingObjects = "moving";
    }
}
