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

    public override Vector3 getCurrentNormal() => currentNormal;
    public override bool isUsingRegularGravity() => currentNormal == regularGravity;
    public Vector3 getRegularGravity() => regularGravity;
    public void updateCurrentNormalExternally(Vector3 newNormal) => currentNormal = newNormal;
    public void getCurrentCameraPivot(Transform newPivot) => pivot = newPivot;
    public bool changeDriverGravityWhenGetsOffActive() => changeDriverGravityWhenGetsOff;
    public bool isSetVehicleRegularGravityOnDriverGetOffActive() => setVehicleRegularGravityOnDriverGetOff;

    public void pauseDownForce(bool state) => useGravity = !state;
    public void setGravityForcePausedState(bool state) => gravityForcePaused = state;
    public float getGravityForce() => gravityForce;
    public void setNewGravityForce(float newValue) => gravityForce = newValue;
    public void setOriginalGravityForce() { }
    public void setCustomNormal(Vector3 newNormal) { }
    public void setCollisionDetected(Contact currentCollision) { }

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
