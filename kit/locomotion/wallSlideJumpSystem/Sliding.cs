namespace Qorvel;

/// <summary>Down the wall, by his weight or because he wants to.</summary>
public partial class wallSlideJumpSystem
{
    /// <summary>By itself, after a while on the wall and after each time that he was led towards it.</summary>
    public bool slideDownOnWall;
    public float slideDownOnWallSpeed, waitTimeToStartToSlideDown;
    public bool stopSlideDownAfterTime;
    public float timeToStopSlideDown;
    public bool disableSlideOnWallAfterTime;
    public float timeToDisableSlideDown;
    /// <summary>He rests as long as he is led towards the wall.</summary>
    public bool slideDownIfInputNotPressed;
    /// <summary>Led away from the wall he lets go of it, and doesn't take another one.</summary>
    public bool disableSlideIfInputPressedDown, disableSlideIfInputPressedDown2_5d;
    /// <summary>He clings only where he is led.</summary>
    public bool useInputPressUpToAdhereToSurface;
    /// <summary>Led away from the wall, or down where the camera looks from the side, he slides.</summary>
    public bool slideDownIfInputPressed, slideDownIfInputPressed2_5d = true;
    /// <summary>He lets go when he is led away twice in half a second.</summary>
    public bool useDoubleTapDownToStopSlide;

    // what a zone changes
    [RunTime] public float slideDownSpeedMultiplier = 1;
    [RunTime] public bool forceSlowDownOnSurfaceActive;
    [RunTime] public bool slideDownInProcess;

    /// <summary>Metres a second squared by which he slides faster, and seconds between two taps.</summary>
    const float Gathers = 6, Taps = .5f;

    /// <summary>When he was last led towards the wall, and when away from it.</summary>
    float leadsAt, tappedAt;
    float sinks;
    bool isLedAway;
    /// <summary>He was led off the last wall, and takes the next one only if he is led there.</summary>
    bool insists;

    public void setSlideDownSpeedMultiplier(float newValue) => slideDownSpeedMultiplier = newValue;
    public void setForceSlowDownOnSurfaceActiveState(bool state) => forceSlowDownOnSurfaceActive = state;

    void Slide()
    {
        mainPlayerController.currentVelocity = Vector3.Zero;
        if (approach is { } way)
        {
            var turned = playerTransform.Rotation;
            bool goesOn = way.GoOn(Time.FrameTime);
            // he may still have been turning to it in the air
            if (FromWithin) mainPlayerController.TurnViewFrom(turned);
            if (goesOn)
            {
                // they go up with him
                if (!leaves) limbs?.speed = Up * adhereToWallSpeed;
                else if (way.Share > .62f) limbs?.LetGo();
                return;
            }
            approach = null;
            if (leaves)
            {
                setSlideActiveState(false);
                return;
            }
        }
        if (edge is { } above)
        {
            StepOver(above);
            return;
        }

        var wish = Wish();
        float reach = slideActiveRaycastDistance + (FromWithin ? FeelsFarther : 0), hung = Time.Now - lastTimeSlideActive;
        bool found = Physics.Ray(Feels, playerTransform.Forward, out var wall, reach, raycastLayermask, triggers: false);
        if (!found && hung > HoldsOn || disableSlideOnWallAfterTime && hung > timeToDisableSlideDown)
        {
            setCheckIfDetectSlideActiveState(false);
            return;
        }
        if (LetsGo(wish))
        {
            setSlideActiveState(false);
            insists = true;
            return;
        }

        slideDownInProcess = Sinks(wish, hung);
        sinks = Maths.MoveTowards(sinks, slideDownInProcess ? slideDownOnWallSpeed * slideDownSpeedMultiplier : 0, Gathers * Time.FrameTime);
        if (limbs != null) (limbs.speed, limbs.drag) = (-Up * sinks, sinks > .1f);
        mainAnimator?.SetFloat("Horizontal Action", slideDownInProcess ? 1 : 0, inputLerpSpeed, Time.FrameTime);
        if (!found) return;

        if (sinks > 0 && ReachesEnd(reach))
        {
            setSlideActiveState(false);
            hasSlidDown = true;
            return;
        }
        var (place, facing) = At(wall);
        var before = playerTransform.Rotation;
        float turns = FromWithin ? slideRotationSpeedFirstPerson : slideRotationSpeedThirdPerson;
        playerTransform.SetPose(Vector3.MoveTowards(playerTransform.Position, place, adhereToWallSpeed * Time.FrameTime) - Up * (sinks * Time.FrameTime),
            Quaternion.Blend(before, facing, MathF.Min(1, turns * Time.FrameTime)));
        if (FromWithin) mainPlayerController.TurnViewFrom(before);
    }

    /// <summary>The wall ends below his feet, or there is a floor to stand on.</summary>
    bool ReachesEnd(float reach) =>
        !Physics.Ray(playerTransform.Position, playerTransform.Forward, reach, raycastLayermask, triggers: false)
        || Physics.Ray(playerTransform.Position + Up * .1f, -Up, slideActiveRaycastDistance, raycastLayermask, triggers: false);

    bool Sinks(Vector3 wish, float hung)
    {
        if (forceSlowDownOnSurfaceActive) return true;
        if (InSpace ? slideDownIfInputPressed && MathF.Abs(wish.Y) < .01f && wish.Z < 0
            : slideDownIfInputPressed2_5d && MathF.Abs(wish.Z) < .01f && wish.Y < 0) return true;
        if (!slideDownOnWall && !slideDownIfInputNotPressed || stopSlideDownAfterTime && hung > timeToStopSlideDown) return false;
        if (slideDownIfInputNotPressed && wish.Z > 0)
        {
            leadsAt = Time.Now;
            return false;
        }
        return hung > waitTimeToStartToSlideDown && Time.Now > leadsAt + waitTimeToStartToSlideDown;
    }

    bool LetsGo(Vector3 wish)
    {
        if ((InSpace ? disableSlideIfInputPressedDown : disableSlideIfInputPressedDown2_5d) && wish.Z < 0) return true;
        if (!useDoubleTapDownToStopSlide) return false;

        bool was = isLedAway;
        isLedAway = (InSpace ? wish.Z : mainPlayerController.rawAxisValues.Y) < 0;
        if (!isLedAway || was) return false;

        bool isSecond = Time.Now < tappedAt + Taps;
        tappedAt = Time.Now;
        return isSecond;
    }

    /// <summary>Where he is led, as he sees it: Z towards the wall, Y up it.</summary>
    Vector3 Wish()
    {
        var who = mainPlayerController;
        var view = who.lockedCameraActive && mainPlayerCamera?.getLockedCameraTransform() is { } locked ? locked : playerCameraTransform;
        if (view == null) return default;

        var ahead = InSpace ? view.Forward.OnPlane(Up).Normalized : view.Up;
        return playerTransform.ToLocalDirection((ahead * who.rawAxisValues.Y + view.Right * who.rawAxisValues.X).ClampLength(1));
    }
}
