namespace Qorvel;

/// <summary>Clings to any surface before the character and moves over it: round its corners, up its overhangs and over its upper edge.</summary>
/// <remarks>
/// It looks for a surface once somebody asks for it, such as a <see cref="freeClimbZoneSystem"/>, and then takes hold by the key, or of what
/// he walks or jumps at. All lengths are metres, all angles degrees.
/// </remarks>
public partial class freeClimbSystem : externalControllerBehavior
{
    public bool climbEnabled = true;
    public bool climbCheckCanBeUsed = true;
    /// <summary>Climbs over whatever this sees.</summary>
    public int raycastLayermask;
    /// <summary>From his middle to the surface.</summary>
    public float surfaceOffset = .05f;
    /// <summary>Beyond that the surface is lost.</summary>
    public float raycastDistance = .6f;
    /// <summary>Hands and feet.</summary>
    public freeClimbSystemIK limbs;

    // metres a second
    public float climbVelocityThirdPerson = 5, climbVelocityFirstPerson = 5;
    /// <summary>Make another speed of a speed: of that by which he comes to the surface, and of that along it. Null leaves it as it is.</summary>
    public Curve mainMovementCurve, mainVelocityCurve;
    public bool useMovementCurve = true, useVelocityCurve = true;
    public float slideDownSpeedThirdPerson = 10, SlideDownSpeedFirstPerson = 10;
    public bool slideDownEnabled = true;
    /// <summary>How many times as fast he climbs in a hurry.</summary>
    public float climbTurboSpeed = 2;
    /// <summary>Shares of the way, for each second, by which he comes to the surface and turns to it.</summary>
    public float climbMovementSpeedThirdPerson = 5, climbMovementSpeedFirstPerson = 5, climbRotationSpeedThirdPerson = 200, climbRotationSpeedFirstPerson = 100;
    /// <summary>The view turns with him round corners. In first person it always does.</summary>
    public bool rotateCameraToPlayerRotationOnClimbActiveEnabled = true;
    public bool setNewCameraStateOnThirdPerson;
    public string newCameraStateOnThirdPerson = "";

    /// <summary>From outside, the view is moved by so much meanwhile, in his own directions; by this share in each frame of a sixtieth of a second.</summary>
    public bool useCameraOffsetOnClimbActiveEnabled;
    public Vector3 cameraOffsetOnClimbActive;
    public float cameraOffsetOnClimbActiveLerpSpeed;

    // "Action ID"
    public int actionID = 5654231;
    public bool checkIfClimbHangOnAirForAction = true, checkIfClimbHangOnGroundForAction = true;
    public int freeClimbHangFromAirActionID = 5654232, freeClimbHangFromGroundActionID = 5654233;
    /// <summary>On the way over an edge, and from hold to hold in a leap.</summary>
    public int topActionID = 5654234, leapActionID = 5654235;

    /// <summary>An action that leads him over an upper edge in place of his own movement: it is put there and switched on, and the event begins it.</summary>
    public Transform climbSurfaceActionSystemTransform;
    /// <summary>Out of his own eyes he is moved to where the action begins.</summary>
    public float climbSurfaceTopSpeed = 2;
    public EventList<SceneObject> eventToActivateClimbSurfaceActionSystem = new();

    public EventList eventOnClimbStateActive = new(), eventOnStopClimbStateActive = new();
    public EventList eventOnCheckForClimbStateActive = new(), eventOnStopCheckForClimbStateActive = new(), eventBeforeCheckingForClimbStateActive = new();
    public EventList eventOnRegularClimbSpeed = new();
    public bool useEventOnTurbo;
    public EventList eventOnStartTurbo = new(), eventOnEndTurbo = new();

    public bool useEventsOnFirstPerson, useEventsOnThirdPerson;
    public EventList eventOnStartFirstPerson = new(), eventOnEndFirstPerson = new(), eventOnStartThirdPerson = new(), eventOnEndThirdPerson = new();

    /// <summary>It looks for a surface; and has found one.</summary>
    [RunTime] public bool checkIfDetectClimbActive, climbActive;
    [RunTime] public bool moving, turboActive, increaseClimbSpeedActive, slidingDownActive;
    /// <summary>By his hands alone.</summary>
    [RunTime] public bool hangsFreely;

    bool originalClimbEnabled;
    /// <summary>Onto the surface, or over its edge.</summary>
    Approach approach;
    bool leaves;
    /// <summary>Metres a second, to his right and up.</summary>
    Vector2 velocity;
    float pullsUpUntil;

    /// <summary>From his feet to the middle, from which the surface is felt.</summary>
    float Middle => verticalRaycastOffset * Size;
    float Size => mainPlayerController.Size;
    /// <summary>Metres a second, by which his speed grows and shrinks in a second.</summary>
    const float Gathers = 7;

    bool FromWithin => mainPlayerController.fullBodyAwarenessActive || mainPlayerController.firstPersonActive;
    /// <summary>Whoever looks out of his own eyes has the rock before them.</summary>
    float Away => surfaceOffset * Size + (FromWithin ? .09f : 0);
    float Speed => FromWithin ? climbVelocityFirstPerson : climbVelocityThirdPerson;
    float Along(float speed) => useVelocityCurve && mainVelocityCurve != null ? mainVelocityCurve.At(speed) : speed;
    float ToSurface
    {
        get
        {
            float speed = FromWithin ? climbMovementSpeedFirstPerson : climbMovementSpeedThirdPerson;
            return useMovementCurve && mainMovementCurve != null ? mainMovementCurve.At(speed) : speed;
        }
    }
    bool TurnsView => FromWithin || rotateCameraToPlayerRotationOnClimbActiveEnabled;
    Vector3 GravityUp => mainPlayerController.currentNormal;

    protected override void OnStart() => originalClimbEnabled = climbEnabled;

    protected override void OnFrame()
    {
        if (climbActive) return;

        if (activateClimbStateOnNextSurfaceDetectedActive) CatchNextSurface();
        else if (checkIfDetectClimbActive && grabsWhatHeMovesAt && MovesAtSurface()) activateGrabSurface();
    }

    public override void updateControllerBehavior()
    {
        if (!climbActive) return;

        mainPlayerController.currentVelocity = Vector3.Zero;
        if (approach is { } way)
        {
            var before = playerTransform.Rotation;
            bool goesOn = way.GoOn(Time.FrameTime);
            // above he looks straight on again, whichever way the rock has turned him
            if (leaves && TurnsView) mainPlayerController.TurnViewFrom(before);
            if (goesOn)
            {
                if (leaves && way.Share > .62f) limbs?.LetGo();
                return;
            }
            approach = null;
            if (leaves)
            {
                stopClimbAndDetectState();
                return;
            }
            mainPlayerController.ChangeMovement(actionID);
        }
        if (leaps > 0) GoOnLeaping();
        else Climb();
    }

    void Climb()
    {
        float seconds = Time.FrameTime;
        var wish = Wish();
        SetHurry(wish);
        if (slidingDownActive) wish = new(wish.X / 2, -1);
        if (wish.Y > 0 && StepsOver()) return;
        if (wish.Y < 0 && ReachesGround())
        {
            stopClimbAndDetectState();
            return;
        }
        wish = Allowed(wish);
        if (!climbActive) return;

        moving = wish != default;

        if (FollowsProbe)
        {
            if (Follow(wish, Time.FrameTime)) Show(wish);
            return;
        }
        float fastest = Along(!slidingDownActive ? Speed : FromWithin ? SlideDownSpeedFirstPerson : slideDownSpeedThirdPerson);
        if (turboActive) fastest *= climbTurboSpeed;
        // one hand alone can't pull
        float pull = limbs == null || slidingDownActive ? 1 : limbs.IsReaching ? .6f : 1.35f;
        velocity = Vector2.MoveTowards(velocity, wish * (fastest * pull * (hangsFreely ? .6f : 1)), Gathers * seconds);
        if (!Move(velocity, seconds)) return;

        Show(wish);
        bool hangs = hangsFreely || !lowerBodySurfaceDetected;
        if (limbs != null && limbs.Tire(hangs ? 1 : surfaceAngle > 18 ? .6f : -2, seconds)) stopClimbAndDetectState();
    }

    /// <summary>Up and to the right on the surface, as he sees it.</summary>
    Vector2 Wish()
    {
        var who = mainPlayerController;
        if (movementInputDisabledOnSurface) return default;

        Vector2 wish = new(who.rawAxisValues.X, who.rawAxisValues.Y);
        if (wish.Y != 0) pullsUpUntil = 0;
        else if (Time.Now < pullsUpUntil) wish.Y = 1;
        // whoever looks at him from the other side, or away from the wall out of his own eyes, sees left and right changed
        if (playerCameraTransform is { } view && Vector3.Dot(view.Right, playerTransform.Right) < -.3f) wish.X = -wish.X;
        return wish.ClampLength(1);
    }

    void SetHurry(Vector2 wish)
    {
        bool hurries = (mainPlayerController.running || increaseClimbSpeedActive) && wish.Length() > .7f, slides = hurries && wish.Y < -.7f && slideDownEnabled;
        slidingDownActive = slides || slidesByKey || activateAutoSlideDownOnSurface;
        if (limbs != null) limbs.drag = slidingDownActive;
        if (hurries && !slides == turboActive) return;

        turboActive = hurries && !slides;
        if (useEventOnTurbo) (turboActive ? eventOnStartTurbo : eventOnEndTurbo).Call();
        if (!turboActive) eventOnRegularClimbSpeed.Call();
    }

    /// <summary>Chooses his movement.</summary>
    void Show(Vector2 wish)
    {
        if (limbs != null)
        {
            limbs.speed = playerTransform.Right * velocity.X + playerTransform.Up * velocity.Y;
            limbs.feetAreLoose = hangsFreely || !lowerBodySurfaceDetected;
            limbs.HandsHigh = limbs.feetAreLoose ? 1.92f : 0;
        }
        float seconds = Time.FrameTime;
        mainAnimator.SetFloat("Vertical Action", limbs?.Lean ?? 0, .05f, seconds);
        mainAnimator.SetFloat("Horizontal Action", wish.X, .12f, seconds);
        mainAnimator.SetFloat("Raw Vertical Action", wish.Y, .12f, seconds);
        mainAnimator.SetFloat("Raw Horizontal Action", hangsFreely || !lowerBodySurfaceDetected ? 1 : 0, .15f, seconds);
    }
}
