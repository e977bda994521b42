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

    public void stopCrouchSliding() { }
    public void setCrouchSlidingEnabledState(bool state) => crouchSlidingEnabled = state;
    public void setSlidindOnThirdPersonActiveState(bool state) => slidindOnThirdPersonActive = state;

    /// <summary>The share of <see cref="noAnimatorSpeed"/> for a crouched run, or for the slide that began it.</summary>
    float SlideSpeed() => noAnimatorRunCrouchMovementSpeed;
}
