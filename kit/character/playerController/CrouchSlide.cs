/*
 * Decides how fast a body without an animator slides in a crouch, on the ground and in the air,
 * and when that slide is over. Both kinds share slidesSince, which StartSlide sets and the speed
 * methods measure against. SlideSpeed and SpeedInAir do more than answer: once the time is up they
 * end the slide through stopCrouchSliding, so asking for the speed can change the state.
 */
namespace Qorvel;

/// <summary>Sliding out of a run into a crouch.</summary>
public partial class playerController
{
    public bool crouchSlidingEnabled;
    public float noAnimatorCrouchSlidingSpeed;
    public float noAnimatorCrouchSlidingDuration;
    public float noAnimatorCrouchSlidingLerpSpeed;
    public float noAnimatorCrouchSlidingLerpDelay;
    public bool getUpAfterCrouchSlidingEnd;
    public bool keepCrouchSlidingOnInclinatedSurface;
    public float minInclinitaonSurfaceAngleToCrouchcSliding;
    public bool crouchSlidingOnAirEnabled;
    public float noAnimatorCrouchSlidingOnAirSpeed;
    public bool useNoAnimatorCrouchSlidingDurationOnAir;
    public float noAnimatorCrouchSlidingDurationOnAir;
    public EventList eventOnCrouchSlidingStart = new();
    public EventList eventOnCrouchSlidingEnd = new();
    public bool useCrouchSlidingOnThirdPersonEnabled;
    public EventList eventOnCrouchSlidingThirdPersonStart = new();
    public EventList eventOnCrouchSlidingThirdPersonEnd = new();

    [RunTime] public bool slidindOnThirdPersonActive;

    /// <summary>Sliding without an animator, on the ground or in the air.</summary>
    bool crouchSlidingActive;
    /// <summary>Has crouched, and slides, since it left the ground.</summary>
    bool crouchingOnAir;
    /// <summary>
    /// slideSpeed lasts from call to call, so that SlideSpeed can ease it down from its last value.
    /// </summary>
    float slidesSince, slideSpeed;

    public void stopCrouchSliding()
    {
        if (!crouchSlidingActive && !crouchingOnAir) return;

        eventOnCrouchSlidingEnd.Call();
        crouchSlidingActive = false;
        // CrouchInAir changes the components without setting crouching, so that is undone here if
        // there is room to get up; who is crouching by now stays down. This reads crouchingOnAir,
        // which is therefore cleared only afterwards.
        if (crouchingOnAir && !crouching && playerCanGetUpFromCrouch()) setCrouchComponentsState(false);
        crouchingOnAir = false;
    }

    public void setCrouchSlidingEnabledState(bool state) => crouchSlidingEnabled = state;
    public void setSlidindOnThirdPersonActiveState(bool state) => slidindOnThirdPersonActive = state;

    void StartSlide()
    {
        (crouchSlidingActive, slidesSince) = (true, Time.Now);
        eventOnCrouchSlidingStart.Call();
    }

    void CrouchInAir()
    {
        if (!firstPersonActive || !running || !crouchSlidingEnabled || !crouchSlidingOnAirEnabled) return;

        // A second crouch in the same flight ends the slide.
        if (crouchingOnAir) stopCrouchSliding();
        else
        {
            crouchingOnAir = true;
            setCrouchComponentsState(true);
            StartSlide();
        }
    }

    /// <summary>The share of <see cref="noAnimatorSpeed"/> for a crouched run, or for the slide that began it.</summary>
    float SlideSpeed()
    {
        if (!crouchSlidingActive) return noAnimatorRunCrouchMovementSpeed;
        // A slope starts the time anew, so that neither the delay nor the duration runs out while
        // it goes on.
        if (SlidesDownhill()) slidesSince = Time.Now;

        // With a slide of 2, a crouched run of 1, a step of .02 and a lerp speed of 5, each call
        // after the delay closes a tenth of the gap: 1.9, then 1.81.
        slideSpeed = Time.Now > slidesSince + noAnimatorCrouchSlidingLerpDelay
            ? Maths.Lerp(slideSpeed, noAnimatorRunCrouchMovementSpeed, Time.PhysicsStep * noAnimatorCrouchSlidingLerpSpeed)
            : noAnimatorCrouchSlidingSpeed;
        if (Time.Now > slidesSince + noAnimatorCrouchSlidingDuration)
        {
            stopCrouchSliding();
            if (getUpAfterCrouchSlidingEnd && crouching) crouch();
        }
        return slideSpeed;
    }

    /// <summary>
    /// The ray goes down from half a metre ahead of the feet. Ground .3 below them there gives a
    /// local height of -.3, which is enough; .05 is taken for level.
    /// </summary>
    bool SlidesDownhill() =>
        keepCrouchSlidingOnInclinatedSurface && hitAngle > minInclinitaonSurfaceAngleToCrouchcSliding &&
        Physics.Ray(playerTransform.Position + playerTransformForward / 2, -playerTransformUp, out var ahead, 1, layer) &&
        MathF.Abs(playerTransform.ToLocalPoint(ahead.Point).Y) > .1f;

    /// <summary>How fast a body without an animator flies.</summary>
    float SpeedInAir()
    {
        if (!crouchingOnAir) return noAnimatorAirSpeed;

        // The call that ends the slide still returns its speed; the next one returns
        // noAnimatorAirSpeed.
        if (useNoAnimatorCrouchSlidingDurationOnAir && Time.Now > slidesSince + noAnimatorCrouchSlidingDurationOnAir) stopCrouchSliding();
        return noAnimatorCrouchSlidingOnAirSpeed;
    }
}
