namespace Qorvel;

/// <summary>Rolls, jumps and rams with a plain thing that a player controls, which it carries as its own shape.</summary>
public class overrideController : Behaviour
{
    public Body mainRigidbody;
    public overrideInputManager overrideInput;
    /// <summary>The thing's camera: its directions are those of the movement.</summary>
    public Transform overrideCameraTransform;
    /// <summary>Where an impulse leads without any movement.</summary>
    public Transform overrideCameraParentTransform;
    /// <summary>What the carried thing hangs on; by default this object.</summary>
    public Transform controllerMeshParent;

    /// <summary>Metres a second that each physics step adds on the ground, and newtons in the air.</summary>
    public float moveSpeedMultiplier, airControlAmount;
    public bool canRun;
    /// <summary>A runner's factor.</summary>
    public float runSpeed;
    /// <summary>The share of the speed that a brake takes in a second.</summary>
    public float brakeForce = 5;

    public bool canJump;
    /// <summary>Newtons for each kilogram, for one physics step.</summary>
    public float jumpPower;
    /// <summary>Seconds after the last touch of the ground.</summary>
    public float timeToJumpOnCollidingExit = .4f;
    public bool canImpulse;
    public float impulseForce;
    /// <summary>Seconds.</summary>
    public float impulseCoolDown = .5f;

    /// <summary>From where it looks down for ground; by default its own place, whichever way it has rolled.</summary>
    public Transform raycastPosition;
    public float raycastDistance;
    public int layerMask;

    /// <summary>It spins towards where it shall go; else the ground alone turns it.</summary>
    public bool useAngularVelocity;
    public float angularVelocityRotationSpeed = 100, angularVelocityRotationLerpSpeed = 5;
    public bool applyForceOnAngularVelocity;
    public float forceMultiplierOnAngularVelocity;

    public bool damageObjectsEnabled;
    /// <summary>For each metre a second above the limit and below.</summary>
    public float damageObjectsMultiplier;
    public float collisionForceLimit;
    public bool ignoreShield, canActivateReactionSystemTemporally;
    public bool damageCanBeBlocked = true;
    public int damageReactionID = -1, damageTypeID = -1;

    [RunTime] public bool controllerEnabled, onGround, runActive, braking;
    [RunTime] public float currentSpeed;
    [RunTime] public Vector2 axisValues;
    [RunTime] public Vector3 moveInput;
    [RunTime] public SceneObject controllerMesh;

    readonly List<Hit> below = [];
    Vector3? pendingPush;
    float lastTimeOnGround = float.NegativeInfinity, lastTimeImpulse = float.NegativeInfinity;
    Transform[] ownParts = [];
    // the thing as a part of something else, which it was before
    bool wasPart;
    SceneObject wholeBefore;

    protected override void OnCreate()
    {
        if (mainRigidbody == null) mainRigidbody = Get<Body>();
        ownParts = [.. Transform.Children];
    }

    protected override void OnPhysicsStep()
    {
        if (!controllerEnabled || overrideInput is null || overrideCameraTransform is null) return;

        var from = raycastPosition == null ? Transform.Position : raycastPosition.Position;
        onGround = TouchesGround(from, raycastPosition == null ? -overrideCameraTransform.Up : -raycastPosition.Up);
        if (onGround) lastTimeOnGround = Time.Now;

        axisValues = overrideInput.getCustomMovementAxis();
        moveInput = axisValues.Y * overrideCameraTransform.Forward + axisValues.X * overrideCameraTransform.Right;
        Push();
        if (braking) Brake();
    }

    bool TouchesGround(Vector3 from, Vector3 down)
    {
        below.Clear();
        Physics.RayAll(from, down, below, raycastDistance, layerMask, triggers: false, sorted: false);
        foreach (var hit in below)
            if (hit.Body != mainRigidbody) return true;
        return false;
    }

    void Push()
    {
        var force = moveInput * (onGround ? moveSpeedMultiplier : airControlAmount);
        if (pendingPush is { } push)
        {
            mainRigidbody.AddForce(push + force);
            pendingPush = null;
            onGround = false;
        }
        else if (!onGround) mainRigidbody.AddForce(force);
        else
        {
            currentSpeed = mainRigidbody.Velocity.Length();
            if (runActive) force *= runSpeed;
            if (!useAngularVelocity) mainRigidbody.AddForce(force, ForceMode.VelocityChange);
            else if (force != Vector3.Zero) Spin(force);
        }
    }

    void Spin(Vector3 force)
    {
        var axle = Vector3.Cross(force, overrideCameraTransform.Up);
        if (axle != Vector3.Zero)
            mainRigidbody.Rotation = Quaternion.Slerp(mainRigidbody.Rotation, Quaternion.Look(axle, Transform.Up),
                Math.Min(Time.FrameTime * angularVelocityRotationLerpSpeed, 1));
        mainRigidbody.AngularVelocity = Vector3.Transform(new(0, 0, -angularVelocityRotationSpeed), mainRigidbody.Rotation);
        if (applyForceOnAngularVelocity) mainRigidbody.AddForce(force * forceMultiplierOnAngularVelocity, ForceMode.VelocityChange);
    }

    /// <summary>It still falls.</summary>
    void Brake()
    {
        var up = overrideCameraTransform.Up;
        mainRigidbody.Velocity = Vector3.Lerp(mainRigidbody.Velocity, up * Vector3.Dot(mainRigidbody.Velocity, up), Math.Min(Time.FrameTime * brakeForce, 1));
    }

    protected override void OnContactEnter(Contact contact)
    {
        float speed = contact.RelativeVelocity.Length();
        if (!damageObjectsEnabled || !controllerEnabled || speed <= collisionForceLimit) return;

        applyDamage.Hurt(contact.Other.SceneObject, new(speed * damageObjectsMultiplier, contact.Normal, contact.Point, SceneObject, SceneObject)
        {
            IgnoresShield = ignoreShield, CanBeBlocked = damageCanBeBlocked, ReactsTemporally = canActivateReactionSystemTemporally,
            Reaction = damageReactionID, Type = damageTypeID,
        });
    }

    public void changeControllerState(bool state)
    {
        controllerEnabled = state;
        braking = runActive = false;
        axisValues = default;
        moveInput = default;
        pendingPush = null;
        if (mainRigidbody != null) mainRigidbody.IsKinematic = !state;
    }

    public void inputJump()
    {
        if (canJump && onGround && Time.Now < lastTimeOnGround + timeToJumpOnCollidingExit)
            pendingPush = overrideCameraTransform.Up * mainRigidbody.Mass * jumpPower;
    }

    public void inputImpulse()
    {
        if (!canImpulse || Time.Now <= lastTimeImpulse + impulseCoolDown) return;

        lastTimeImpulse = Time.Now;
        var way = moveInput.Length() < .1f ? overrideCameraParentTransform.Forward : moveInput.Normalized;
        pendingPush = way * impulseForce * mainRigidbody.Mass;
    }

    public void inputRunState(bool state)
    {
        if (canRun) runActive = state;
    }

    public void inputSetBrakeState(bool state)
    {
        if (!state || onGround) braking = state;
    }

    public SceneObject getControllerMesh() => controllerMesh;

    /// <summary>Takes up a thing, which others then find to be a part of this one.</summary>
    public void setControllerMesh(SceneObject newControllerMesh)
    {
        if (newControllerMesh is null) return;

        controllerMesh = newControllerMesh;
        controllerMesh.Transform.SetParent(controllerMeshParent == null ? Transform : controllerMeshParent);
        var part = controllerMesh.Get<parentAssignedSystem>();
        (wasPart, wholeBefore) = (part != null, part?.parentGameObject);
        (part ?? controllerMesh.Add<parentAssignedSystem>()).assignParent(SceneObject);
    }

    public void removeControllerMesh()
    {
        var thing = controllerMesh;
        controllerMesh = null;
        if (thing != null) thing.Transform.SetParent(null);
        // what has stuck in it meanwhile goes along
        foreach (var added in Transform.Children.Except(ownParts).ToArray())
        {
            if (thing != null) added.SetParent(thing.Transform);
            else added.SceneObject.Destroy();
        }
        if (thing?.Get<parentAssignedSystem>() is not { } part) return;

        if (wasPart) part.assignParent(wholeBefore);
        else part.DestroyNow();
    }
}
