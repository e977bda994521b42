/*
 * Flies the vehicle under its own gravity until it meets new ground. Input reaches
 * activateGravityPower, which sets the direction and the flags; Fly then moves the body and probes
 * ahead, and a contact may redirect it once. Land ends the flight and Turn sets the vehicle
 * upright on what it found. WatchFall starts a second kind of search, straight down, when a fall
 * off regular gravity gets too fast. deactivateGravityPower leads back to regularGravity from
 * either.
 */
namespace Qorvel;

/// <summary>Leaves the ground and lands on another.</summary>
public partial class vehicleGravityControl
{
    public const string Flying = "Regular Gravity Control", FlyingFast = "Quick Gravity Control";

    /// <summary>Metres a second, up or down in its own measure.</summary>
    const float FastestClimb = 40;

    public bool searchNewSurfaceOnHighFallSpeed = true, shakeCameraOnHighFallSpeed = true;
    public float minSpeedToShakeCamera = 10;

    [RunTime] public bool gravityControlEnabled;
    /// <summary>Another gravity than the regular one holds it, or it is on its way there.</summary>
    [RunTime] public bool gravityPowerActive;
    /// <summary>It flies, and nothing pulls it.</summary>
    [RunTime] public bool powerActivated;
    /// <summary>Flying, or falling, towards new ground.</summary>
    [RunTime] public bool searchingSurface, searchingNewSurfaceBelow, searchAround;
    [RunTime] public bool accelerating;
    [RunTime] public bool checkDownSpeedActive = true;

    Vector3 forwardAxisCamera, rightAxisCamera, forwardAxisMovement;
    bool shakes;

    /// <summary>
    /// A missing hub or controller doesn't forbid flight; a wreck or the side view does.
    /// </summary>
    bool DriverMayFly => HUDManager is not { destroyed: true } && mainVehicleController is not { playerMovingOn3dWorld: false } && gravityControlEnabled
        && settings.canUseGravityControl;

    public bool isGravityPowerActive() => gravityPowerActive;
    public bool isGravityControlEnabled() => gravityControlEnabled;
    public void setCheckDownSpeedActiveState(bool state) => checkDownSpeedActive = state;

    public void inputEnableOrDisableGravityControl(bool state)
    {
        if (!DriverMayFly) return;

        if (!state) deactivateGravityPower();
        else if (pivot != null) activateGravityPower(Over(pivot.Forward), pivot.Right);
    }

    /// <summary>From behind one looks down at the ground that it stands on, and doesn't mean that.</summary>
    Vector3 Over(Vector3 look)
    {
        const float rises = .15f;
        // In the air the look is taken as it is. On the ground a look that rises less than .15 is
        // laid flat and lifted: one pointing down at -.3 ends up rising about .148, so the flight
        // leads off the ground.
        return !OnGround || Vector3.Dot(look, currentNormal) >= rises ? look : (look.OnPlane(currentNormal).Normalized + currentNormal * rises).Normalized;
    }

    public void inputIncreasOrDecreaseGravitySpeed(bool state)
    {
        if (!DriverMayFly || !searchingSurface && !gravityPowerActive) return;

        accelerating = state;
        Shake(state ? FlyingFast : Flying);
    }

    public void changeGravityControlState(bool state)
    {
        gravityControlEnabled = state;
        // On the ground the vehicle keeps the gravity it has; only in the air does switching off
        // end the flight.
        if (state || OnGround) return;

        deactivateGravityPower();
        accelerating = false;
    }

    /// <summary>Flies that way until there is something to land on.</summary>
    public void activateGravityPower(Vector3 direction, Vector3 rightAxis)
    {
        StartRoutine(TouchAround());
        // Must let go first, or the object it rode on would go on carrying it in flight.
        removeParent();
        searchingNewSurfaceBelow = circumnavigableSurfaceFound = false;
        searchingSurface = searchAround = gravityPowerActive = powerActivated = true;
        (forwardAxisMovement, rightAxisCamera) = (direction, rightAxis);
        Shake(Flying);
        mainVehicleController?.changeGravityControlUse(true);

        IEnumerator<Wait> TouchAround()
        {
            // The collider waits .2 s, and stays off if the flight has ended by then.
            yield return Wait.Seconds(.2f);
            if (gravityCenterCollider != null && searchingSurface) gravityCenterCollider.Enabled = true;
        }
    }

    /// <summary>Back to regular gravity.</summary>
    public void deactivateGravityPower()
    {
        if (!searchingSurface && isUsingRegularGravity()) return;

        removeParent();
        EndFlight();
        // Landing leaves gravityPowerActive set, so that the new surface is still followed; here
        // it is cleared as well.
        accelerating = circumnavigableSurfaceFound = recalculatingSurface = gravityPowerActive = false;
        // Tells Turn to give back the velocity it started with. If no turn is needed the flag is
        // taken back, so that it can't leak into a later one.
        conservateSpeed = true;
        if (!isUsingRegularGravity()) StartRoutine(ref turning, Turn(regularGravity, lands: false));
        else conservateSpeed = false;
        SetNormal(regularGravity);
    }

    /// <summary>What it touches in flight draws it.</summary>
    public void setCollisionDetected(Contact currentCollision)
    {
        // Listens only in powered flight, and ignores triggers, the player and contacts with a
        // body.
        if (!searchingSurface || !searchAround || currentCollision.Other is not { IsTrigger: false } other || other.SceneObject.Tag == "Player"
            || currentCollision.Body != null) return;

        forwardAxisMovement = (currentCollision.Point - Middle).Normalized;
        // The first contact decides; later ones can't pull the vehicle elsewhere.
        searchAround = false;
    }

    void Fly()
    {
        if (!searchingSurface) return;

        // The stick's forward means the camera's up here, since the flight itself already supplies
        // the way ahead.
        if (pivot != null) (forwardAxisCamera, rightAxisCamera) = (pivot.Up, pivot.Right);
        // A fall in search of ground only looks down and isn't driven; MoveInAir is for powered
        // flight.
        var way = -currentNormal;
        if (!searchingNewSurfaceBelow)
        {
            way = forwardAxisMovement;
            float weight = mainRigidbody.Mass / settings.massDivider;
            MoveInAir(way * (settings.speed * gravityForce * weight), settings.speed, weight, way);
        }
        if (!Physics.Ray(Middle, way, out var ground, settings.vehicleRadius, settings.layer, triggers: false) || ground.Body != null) return;

        Land(ground);
        if (!ground.Normal.Same(currentNormal)) StartRoutine(ref turning, Turn(ground.Normal, lands: false));
    }

    void Land(in Hit ground)
    {
        EndFlight();
        // Wipes the speed, so a caller that needs it has to read it before, as
        // rotateVehicleToRaycastDirection does.
        mainRigidbody.Velocity = Vector3.Zero;
        string tag = ground.Collider.SceneObject.Tag;
        if (tag == settings.tagForCircumnavigate) circumnavigableSurfaceFound = true;
        if (tag == settings.tagForMovingObjects) addParent(ground.Collider.SceneObject);
    }

    void EndFlight()
    {
        searchingSurface = searchingNewSurfaceBelow = searchAround = powerActivated = false;
        if (gravityCenterCollider != null) gravityCenterCollider.Enabled = false;
        mainVehicleController?.changeGravityControlUse(false);
        StopShaking();
    }

    /// <summary>Towards a velocity, and to where the driver steers.</summary>
    void MoveInAir(Vector3 velocity, float steerSpeed, float boost, Vector3 way)
    {
        var axis = actionManager == null ? default : actionManager.getPlayerMovementAxis();
        // The clamp keeps a diagonal stick from steering harder than a straight one.
        velocity +=
            (forwardAxisCamera * axis.Y + rightAxisCamera * axis.X).ClampLength(1) * (settings.speed * mainRigidbody.Mass / settings.massDivider * steerSpeed);
        if (accelerating) velocity += forwardAxisMovement * (settings.accelerateSpeed * boost);
        // Measured along the vehicle's own up: at 55, the 15 above the limit are taken off along
        // the way of flight.
        float climb = MathF.Abs(Transform.ToLocalDirection(velocity).Y);
        if (climb > FastestClimb) velocity -= way * (climb - FastestClimb);
        // Closes in by a share: at .02 s a frame, 4 percent of the difference.
        mainRigidbody.Velocity = Vector3.Blend(mainRigidbody.Velocity, velocity, 2 * Time.FrameTime);
    }

    void WatchFall()
    {
        if (OnGround || powerActivated) return;

        float climb = Vector3.Dot(mainRigidbody.Velocity, Transform.Up);
        // checkDownSpeedActive silences just the shaking; the search below goes on without it.
        if (checkDownSpeedActive && shakeCameraOnHighFallSpeed && climb < -minSpeedToShakeCamera) Shake(Flying);
        if (!searchNewSurfaceOnHighFallSpeed || climb >= -settings.velocityToSearch || searchingSurface || isUsingRegularGravity()) return;

        if (gravityCenterCollider != null) gravityCenterCollider.Enabled = true;
        // searchAround stays off, so contacts don't redirect this search.
        searchingNewSurfaceBelow = searchingSurface = true;
        recalculatingSurface = circumnavigableSurfaceFound = false;
        mainVehicleController?.changeGravityControlUse(true);
    }

    void Shake(string name)
    {
        shakes = true;
        vehicleCameraManager?.usingBoost(true, name, true, true);
    }

    /// <summary>A driver's own boost goes on.</summary>
    void StopShaking()
    {
        // Stops only what Shake began.
        if (shakes) vehicleCameraManager?.usingBoost(false, "stopShake", true, true);
        shakes = false;
    }
}
