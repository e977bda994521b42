/*
 * Carries the character from take-off to touchdown. A lift from the ground goes through Lift,
 * StayInAir and Choose; FlyTo then sets a direction, Fly probes for a surface with Steer driving
 * the velocity, and Land ends the flight and turns the character to what it met. CheckFall is a
 * second way in: a fast fall under another gravity sets searchingSurface and
 * searchingNewSurfaceBelow together, so that Fly probes downward without steering. Both ways share
 * these flags, and EndFlight clears them before Land sets a new up.
 */
namespace Qorvel;

/// <summary>In the air: rising, flying to a surface, falling onto one, and landing.</summary>
public partial class gravitySystem
{
    /// <summary>
    /// A full lift is .75 s at 4 m/s, so about 3 metres unless something is overhead.
    /// </summary>
    const float SecondsOfLift = .75f, LiftSpeed = 4, Headroom = .5f, HeadRadius = .4f;

    /// <summary>A share of the character's weight, as metres a second.</summary>
    public float searchSurfaceSpeed = 5;
    /// <summary>Metres a second that are added to it.</summary>
    public float accelerateSpeed = 20, airControlSpeed = 5;

    /// <summary>Whoever falls fast under another gravity looks for ground below, and takes it as his own.</summary>
    public bool searchNewSurfaceOnHighFallSpeed = true;
    /// <summary>
    /// Measured along the character's own down, and it has to be exceeded: at exactly 15 no search
    /// starts.
    /// </summary>
    public float minSpeedToSearchNewSurface = 15;
    public bool pauseSearchNewSurfaceOnHighFallSpeedOnReverseGravityInput = true;
    public bool shakeCameraOnHighFallSpeed = true;
    public float minSpeedToShakeCamera = 15;

    /// <summary>Flying or falling towards one.</summary>
    [RunTime] public bool searchingSurface, searchingNewSurfaceBelow;
    /// <summary>The first thing that it bumps into may still change the way.</summary>
    [RunTime] public bool searchAround;
    /// <summary>
    /// Raised by inputToggleReverseGravity and cleared by deactivateGravityPower, so a deliberate
    /// turnover doesn't at once look for ground below.
    /// </summary>
    [RunTime] public bool searchNewSurfaceOnHighFallSpeedPaused;
    [RunTime] public bool onGround;

    Vector3 gravityDirection, rightAxis;
    /// <summary>
    /// Seconds left of the present lift. Lift and EndFlight both refill it, so that an interrupted
    /// lift doesn't shorten the next.
    /// </summary>
    float liftLeft = SecondsOfLift;

    /// <summary>
    /// Leaving the ground is only noted and passed to the camera; the rest is the tidying up after
    /// a landing.
    /// </summary>
    public override void onGroundOrOnAir(bool state)
    {
        onGround = state;
        playerCameraManager?.onGroundOrOnAir(state);
        if (!state || playerControllerManager is null) return;

        disableCameraShake();
        // whoever lands running still sees as wide
        playerCameraManager?.changeCameraFov(playerControllerManager is { running: true, changeCameraFovOnSprint: true });
        turning = accelerating = false;
        recalculatingSurface = (circumnavigableSurfaceFound || fatherDetected != null) && FollowsGround;
        // Undoes the higher multiplier that changeMovementVelocity may have set in the air.
        playerControllerManager.gravityMultiplier = normalGravityMultiplier;
        checkRotateCharacter(Vector3.Zero);
        // Can only raise the flag. Land and deactivateGravityPower are among those that lower it.
        gravityPowerActive |= !isUsingRegularGravity();
    }

    /// <summary>
    /// Without a controller this reports the character as in the air.
    /// </summary>
    public void checkOnGroundOrAirState() => onGroundOrOnAir(playerControllerManager is { playerOnGround: true });

    /// <summary>
    /// Lets one bump redirect a flight, and only while the character tumbles, isn't running and
    /// touches something solid without a body.
    /// </summary>
    protected override void OnContactEnter(Contact contact)
    {
        if (!searchingSurface || !searchAround || !turning || playerControllerManager.running || contact.Body != null
            || contact.Other is not { IsTrigger: false, SceneObject.Tag: not "Player" }) return;

        searchAround = false;
        // From the pivot to the point touched, so that Fly's next ray, which starts at the same
        // pivot, goes towards the obstacle.
        gravityDirection = (contact.Point - Pivot).Normalized;
    }

    /// <summary>The point about which the camera turns.</summary>
    Vector3 Pivot => playerCameraManager?.getPivotCameraTransform() is { } pivot ? pivot.Position : gravityCenter.Position;

    void Lift()
    {
        var up = Transform.Up;
        liftLeft -= Time.FrameTime;
        // The cast starts 1.5 metres above the feet and goes .5 further with a radius of .4, so it
        // notices ceilings up to about 2.4 metres.
        if (liftLeft > 0 && !Physics.SphereCast(Transform.Position + up * 1.5f, HeadRadius, up, Headroom, layer, triggers: false))
        {
            Transform.Position += up * (LiftSpeed * Time.FrameTime);
            return;
        }

        lifting = false;
        liftLeft = SecondsOfLift;
        // choosingDirection, set together with lifting by activateGravityPower, stays on, so the
        // character now waits for a direction.
        StayInAir();
    }

    void StayInAir()
    {
        searchingSurface = searchAround = false;
        hovering = true;
        if (canRotatePlayer()) rotateMeshPlayer();
    }

    void Choose()
    {
        // Takes off a share of the speed each frame, so the character drifts to a halt instead of
        // stopping dead.
        if (choosingDirection) mainRigidbody.Velocity *= 1 - Maths.Approach(2, Time.FrameTime);
        ShowCursor(choosingDirection && !usedByAI);
    }

    void FlyTo(Vector3 direction, Vector3 right)
    {
        (gravityDirection, rightAxis) = (direction, right);
        lifting = choosingDirection = hovering = false;
        searchingSurface = searchAround = true;
        enableCameraShake();
        if (!canRotatePlayer()) return;

        // feet first
        rotateMeshPlayer();
        checkRotateCharacter(-direction);
    }

    void Fly()
    {
        bool found;
        Hit surface;
        if (searchingNewSurfaceBelow) found = Physics.Ray(Transform.Position, -Transform.Up, out surface, .6f, layer, triggers: false);
        else
        {
            Steer();
            var from = Pivot;
            // With regular gravity the ray reaches half a metre past the feet: a pivot 1.6 metres
            // above them gives 2.1.
            float reach = isUsingRegularGravity() ? Vector3.Distance(from, Transform.Position) + .5f : 2;
            found = Physics.Ray(from, gravityDirection, out surface, reach, layer, triggers: false);
        }
        // A loose body in the way is no ground, and the flight goes on.
        if (found && IsFirm(surface)) Land(surface);
        else if (!turning && canRotatePlayer()) rotateMeshPlayer();
    }

    void Steer()
    {
        // With a gravityForce of -10, a mass of 1 and a searchSurfaceSpeed of 5 this is 50 m/s;
        // the sign of the force doesn't matter.
        var speed = gravityDirection * (MathF.Abs(playerControllerManager.gravityForce) * mainRigidbody.Mass * searchSurfaceSpeed);
        // The cross product gives the second steering axis. Clamping keeps diagonals from being
        // faster: input (1, 1) has length 1.41 and is cut to 1, so 5 m/s.
        if (!playerControllerManager.running)
            speed += (Vector3.Cross(gravityDirection, rightAxis) * playerControllerManager.verticalInput + rightAxis * playerControllerManager.horizontalInput)
                .ClampLength(1) * airControlSpeed;
        if (accelerating) speed += gravityDirection * accelerateSpeed;
        mainRigidbody.Velocity = Vector3.Lerp(mainRigidbody.Velocity, speed, Maths.Approach(2, Time.FrameTime));
    }

    void Land(Hit surface)
    {
        EndFlight();
        mainRigidbody.Velocity = Vector3.Zero;
        circumnavigableSurfaceFound |= IsFollowed(surface.Transform);
        if (surface.SceneObject.Tag == tagForMovingObjects) addParent(surface.SceneObject);
        playerCameraManager?.changeCameraFov(false);

        bool isRegular = surface.Normal.Same(regularGravity);
        if (isRegular) changeColor(false);
        // A wall starts a turn. A floor that already matches the current up needs none, so the
        // power's flag is lowered here.
        if (!surface.Normal.Same(currentNormal)) checkRotateToSurface(surface.Normal, rotateToSurfaceSpeed);
        else if (isRegular) gravityPowerActive = false;
    }

    /// <summary>What doesn't give way can be the ground; what moves by itself can, too.</summary>
    static bool IsFirm(Hit surface) => surface.Body is null or { IsKinematic: true };

    void CheckFall()
    {
        var who = playerControllerManager;
        if (freeFloatingModeOn || zeroGravityModeOn || onGround || searchingNewSurfaceBelow || choosingDirection || powerActivated || rotating
            || who.flyModeActive || who.swimModeActive || who.pauseCameraShakeFromGravityActive) return;

        // Only speed along the character's own down counts: velocity (0, -20, 0) gives 20 with up
        // (0, 1, 0), but 0 with up (1, 0, 0).
        float fall = -Vector3.Dot(mainRigidbody.Velocity, Transform.Up);
        if (shakeCameraOnHighFallSpeed && fall > minSpeedToShakeCamera && !who.slowFallExternallyActive)
        {
            enableCameraShake();
            if (weaponsManager is not { carryingWeaponInThirdPerson: true }) rotateMeshPlayer();
        }
        if (!searchNewSurfaceOnHighFallSpeed || searchNewSurfaceOnHighFallSpeedPaused || fall <= minSpeedToSearchNewSurface || isUsingRegularGravity()) return;

        // Forgets the ground that was followed, so that Land decides afresh from the new surface.
        circumnavigableSurfaceFound = recalculatingSurface = false;
        // searchAround stays as it is, and the first flag also keeps CheckFall from starting over
        // on the next call.
        searchingNewSurfaceBelow = searchingSurface = true;
    }
}
