namespace Qorvel;

/// <summary>Which way is up for the character, and how that changes.</summary>
public partial class gravitySystem
{
    /// <summary>What the character's rays can meet.</summary>
    public int layer;
    public Vector3 regularGravity = Vector3.UnitY;
    public float rotateToSurfaceSpeed = 2;
    public float rotateToRegularGravitySpeed = 2;

    public bool startWithNewGravity;
    public Vector3 newGravityToStart;
    /// <summary>Starts with what is above the character's head as its ground.</summary>
    public bool usePlayerRotation;
    public bool adjustRotationToSurfaceFound;

    [RunTime] public Vector3 currentNormal = Vector3.UnitY;
    /// <summary>Another gravity than the regular one holds the character, or its power is at work.</summary>
    [RunTime] public bool gravityPowerActive;
    [RunTime] public bool ignoreRecalculateSurface;

    Vector3 currentRotatingNormal = Vector3.UnitY;
    setGravity currentSetGravityManager;
    Transform externalNormal;
    float normalGravityMultiplier;

    public Vector3 getRegularGravity() => regularGravity;
    /// <summary>Tells nobody of the change.</summary>
    public void setCurrentNormal(Vector3 newValue) => currentNormal = newValue;
    public Vector3 getCurrentRotatingNormal() => currentRotatingNormal;
    public void updateCurrentRotatingNormal(Vector3 newValue) => currentRotatingNormal = newValue;
    public bool isGravityPowerActive() => gravityPowerActive;
    /// <summary>The zone that gave the character its gravity.</summary>
    public setGravity getCurrentSetGravityManager() => currentSetGravityManager;
    public void setCurrentSetGravityManager(setGravity newManager) => currentSetGravityManager = newManager;
    public void setIgnoreRecalculateSurfaceState(bool state) => ignoreRecalculateSurface = state;

    /// <summary>Stands the character on another ground at once. Its middle stays where it is.</summary>
    public void setNormal(Vector3 normal)
    {
        if (gravityCenter is null) return;

        var middle = gravityCenter.Position;
        Transform.Rotation = Standing(Transform, normal);
        Transform.Position += middle - gravityCenter.Position;
        CameraRig.Rotation = Standing(CameraRig, normal);
        Settle(normal);
        gravityPowerActive |= !isUsingRegularGravity();
        changeColor(!isUsingRegularGravity());
        currentSetGravityManager = null;
    }

    /// <summary>Turns the character to another up; ignored while it turns already.</summary>
    public void changeGravityDirectionDirectly(Vector3 newNormal, bool preserveVelocity)
    {
        if (rotating || mainRigidbody is null) return;

        if (preserveVelocity) PreserveVelocity(2);
        EndFlight();
        mainRigidbody.Velocity = Vector3.Zero;
        playerCameraManager?.changeCameraFov(false);

        if (!newNormal.Same(currentNormal)) checkRotateToSurface(newNormal, rotateToSurfaceSpeed);
        changeColor(!newNormal.Same(regularGravity));
    }

    /// <summary>Changes it to the direction in which things are to fall.</summary>
    public void changeGravityDirectionDirectlyInvertedValue(Vector3 gravityDirection, bool preserveVelocity) =>
        changeGravityDirectionDirectly(-gravityDirection, preserveVelocity);

    /// <summary>Has the character's up follow that of another object.</summary>
    public void setUpdateCurrentNormalByExternalTransformState(bool state, Transform newTransform, bool ignoreRecalculateSurfaceValue)
    {
        externalNormal = state ? newTransform : null;
        ignoreRecalculateSurface = state && ignoreRecalculateSurfaceValue;
        if (state || newTransform == null) return;

        Settle(Vector3.Angle(newTransform.Up, regularGravity) < 1 ? regularGravity : newTransform.Up);
        if (!Transform.Up.Same(currentNormal)) checkRotateToSurface(currentNormal, rotateToSurfaceSpeed);
    }

    internal bool IsLedBy(Transform other) => externalNormal != null && externalNormal == other;

    void StartGravity()
    {
        currentRotatingNormal = currentNormal;
        if (!startWithNewGravity) return;

        if (!usePlayerRotation) setNormal(newGravityToStart);
        else if (!Transform.Up.Same(currentNormal))
            setNormal(adjustRotationToSurfaceFound && Physics.Ray(Transform.Position, -Transform.Up, out var ground, layers: layer)
                ? ground.Normal : -Transform.Up);
    }

    void FollowExternalNormal()
    {
        if (externalNormal is null || rotating) return;
        if (externalNormal == null)
        {
            // what it followed is gone
            (externalNormal, ignoreRecalculateSurface) = (null, false);
            checkRotateToSurface(regularGravity, rotateToRegularGravitySpeed);
            return;
        }

        Settle(externalNormal.Up);
        StandUp(Maths.Approach(circumnavigateRotationSpeed, Time.FrameTime));
    }

    void Settle(Vector3 normal) => playerControllerManager?.currentNormal = currentNormal = currentRotatingNormal = normal;

    /// <summary>How something stands upright on another ground, by the shortest turn; whoever is turned over nods, and doesn't roll.</summary>
    internal static Quaternion Standing(Transform who, Vector3 normal)
    {
        var forward = Vector3.Cross(who.Right, normal);
        bool turnsOver = Vector3.Dot(who.Up, normal) < -.5f && forward.Length() > .001f;
        return turnsOver ? Quaternion.Look(forward, normal) : Quaternion.Normalize(Quaternion.Between(who.Up, normal) * who.Rotation);
    }
}
