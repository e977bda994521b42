namespace Qorvel;

/// <summary>The slide itself: how fast it goes, and where to.</summary>
public partial class slideSystem
{
    // metres a second; the others are added by who steers aside, ahead or back
    public float slideSpeed, slideSprintSpeed, slideHorizontalSpeed, slideVerticalSpeed, slideSlowDownSped;
    /// <summary>The share in which he turns to where he slides in a second.</summary>
    public float slideRotationSpeed = 8;
    /// <summary>By how much steering aside leads him there.</summary>
    public float horizontalInputAmount = 1;
    /// <summary>Each degree above an angle makes him faster.</summary>
    public bool changeSpeedBasedOnSurfaceAngle;
    public float minAngleToIncreaseSpeed, speedOnSurfaceAngleMultiplier;
    /// <summary>On ground that is flatter than an angle he comes to rest.</summary>
    public bool stopSlideIfSurfaceAngleTooLow;
    public float minAngleToStopSlide;

    /// <summary>Metres a second, and where to along the surface.</summary>
    [RunTime] public float speed;
    [RunTime] public Vector3 heading;

    /// <summary>Metres a second by which he gets faster in a second, and slower; and at which a slide is over.</summary>
    const float SpeedsUp = 7, Slows = 4.5f, Slowest = 1.2f;
    /// <summary>Metres a second by which somebody gets slower in a second who has thrown himself on flat ground.</summary>
    const float Drags = 6.5f;

    /// <summary>The slope leads him, or else his eyes; round a loop he goes straight on.</summary>
    Vector3 Downwards => adhereToSurfacesActive ? heading : slideActivatedBySlideZone && currentSlideTransform != null ? currentSlideTransform.Forward
        : mainPlayerController.currentMoveInput is var wish && wish.Length() > .3f ? wish : heading;

    void BeginToSlide()
    {
        var came = mainRigidbody.Velocity;
        heading = playerTransform.Forward;
        heading = Downwards.OnPlane(slideHit.Normal).Normalized;
        speed = MathF.Max(came.Length() * MathF.Max(.6f, Vector3.Dot(came.Normalized, heading)), Slowest + .5f);
        startedAt = mainPlayerController.currentNormal;
    }

    void GoOn()
    {
        var who = mainPlayerController;
        var up = adhereToSurfacesActive ? holdsTo : startedAt;
        // somebody else has turned him to another ground
        if (!adhereToSurfacesActive && (who.characterRotatingToSurface || !who.currentNormal.Same(startedAt)))
        {
            disableExternalControllerState();
            return;
        }
        RunsOn(who.running && !canUseRunPaused);
        Vector3 before = heading, normal = slideHit.Normal, aside = Vector3.Cross(normal, heading);
        float steers = who.isPlayerMovingOn3dWorld() ? Vector3.Dot(who.currentMoveInput, aside) : 0, ahead = Vector3.Dot(who.currentMoveInput, heading);
        Steer(normal, steers);
        Hurry(steers, ahead, Vector3.Angle(normal, up));
        if (speed < Slowest && speed < wanted + .01f)
        {
            Rest();
            return;
        }

        Vector3 here = playerTransform.Position, next = here + heading * (speed * Time.FrameTime);
        if (!Physics.Ray(next + up * 2, -up, out var hit, slideActiveRaycastDistance, raycastLayermask, triggers: false))
        {
            stopSlide();
            return;
        }
        slideHit = hit;
        who.currentVelocity = ((hit.Point - here) / Time.FrameTime).ClampLength(speed * 1.5f + 1);
        if (adhereToSurfacesActive) updateGravityValues();
        Face(before, up);
        Show(steers, ahead);
        if (manualSlideActive) EndsBySomething(up);
    }

    void Steer(Vector3 normal, float steers)
    {
        var way = Downwards.OnPlane(normal).Normalized;
        if (way == default) way = heading;
        if (slideActivatedBySlideZone) way = (way + Vector3.Cross(normal, way) * (steers * horizontalInputAmount)).Normalized;
        heading = Vector3.Lerp(heading.OnPlane(normal), way, MathF.Min(1, 5 * Time.FrameTime)).OnPlane(normal).Normalized;
    }

    float wanted;

    void Hurry(float steers, float ahead, float steep)
    {
        wanted = runningActive ? slideSprintSpeed : slideSpeed;
        wanted += MathF.Abs(steers) * slideHorizontalSpeed + MathF.Max(0, ahead) * slideVerticalSpeed;
        if (!runningActive) wanted += MathF.Min(0, ahead) * slideSlowDownSped;
        wanted *= slideSpeedMultiplier;
        if (!adhereToSurfacesActive)
        {
            if (changeSpeedBasedOnSurfaceAngle && steep > minAngleToIncreaseSpeed) wanted += (steep - minAngleToIncreaseSpeed) * speedOnSurfaceAngleMultiplier;
            if (stopSlideIfSurfaceAngleTooLow && steep < minAngleToStopSlide || Vector3.Dot(heading, startedAt) > .1f) wanted = 0;
        }
        wanted = MathF.Max(0, wanted);
        speed = Maths.MoveTowards(speed, wanted, (wanted > speed ? SpeedsUp : manualSlideActive && sits ? Drags : Slows) * Time.FrameTime);
    }

    /// <summary>Stands up where it has carried him.</summary>
    void Rest()
    {
        if (!slideActivatedBySlideZone)
        {
            setCheckIfDetectSlideActiveState(false, false);
            return;
        }
        setSlideActiveState(false);
        StandUp();
    }

    /// <summary>His feet first, along the surface; out of his own eyes he looks where he wants.</summary>
    void Face(Vector3 before, Vector3 up)
    {
        if (ByEyes)
        {
            playerCameraTransform.Turn(up, Vector3.SignedAngle(before.OnPlane(up), heading.OnPlane(up), up));
            return;
        }
        if (mainPlayerController.isPlayerAiming()) return;

        playerTransform.Rotation = Quaternion.Blend(playerTransform.Rotation, Quaternion.Look(heading, slideHit.Normal),
            MathF.Min(1, slideRotationSpeed * Time.FrameTime));
    }

    void Show(float steers, float ahead)
    {
        mainAnimator.SetFloat("Horizontal Action", Math.Clamp(steers, -1, 1), inputLerpSpeed, Time.FrameTime);
        mainAnimator.SetFloat("Vertical Action", runningActive ? 1 : Math.Clamp(ahead, -1, .3f), inputLerpSpeed, Time.FrameTime);
    }

    void RunsOn(bool state)
    {
        if (state == runningActive) return;

        runningActive = state;
        checkEventsOnRunOnSlideStateChange(state);
    }

    void EndsBySomething(Vector3 up)
    {
        bool isInTheWay = stopSlideIfObstacleDetected
            && Physics.Ray(playerTransform.Position + up, heading, out var hit, slideActiveRaycastDistance, obstacleLayermask, triggers: false)
            && hit.SceneObject.Get<Body>() == null;
        if (!isInTheWay) obstacleSince = 0;
        else if (obstacleSince == 0) obstacleSince = Time.Now;

        bool isOver = stopManualSlideAfterTimeDelay && Time.Now > changedAt + timeDelayToStopManualSlide;
        if (isOver || obstacleSince > 0 && Time.Now > obstacleSince + Waits) setCheckIfDetectSlideActiveState(false, false);
    }
}
