/*
 * Sets animator triggers for jumps when activateGroundJumpAnimation or activateDoubleJumpAnimation
 * is called. At the start it also tells the player controller whether to delay the ground jump and
 * for how long. Both calls do nothing without a controller or while a custom character controller
 * is active; the double jump has further conditions, among them that no weapons are in use.
 */
namespace Qorvel;

/// <summary>Movements of their own for jumps from the ground and in the air. Bind them to the character's jumps.</summary>
public class doubleJumpAnimationTrigger : Behaviour
{
    const float Moving = .2f;

    public bool groundJumpAnimationEnabled;
    /// <summary>Seconds in which he crouches for it.</summary>
    public float delayToEnterOnAirStateOnGroundJump = .3f;
    public string groundJumpInPlaceAnimationTriggerName = "Ground Jump In Place", groundJumpMovingAnimationTriggerName = "Ground Jump Moving";

    public bool doubleJumpAnimationEnabled = true;
    public string doubleJumpAnimationTriggerName = "Double Jump";
    public float headTrackCanLookPauseDuration = .5f;
    /// <summary>Seconds between two of them.</summary>
    public bool useMinWaitToUseAnimationAfterDoubleJump;
    public float minWaitToUseAnimationAfterDoubleJump = .5f;

    public playerController mainPlayerController;
    public headTrack mainHeadTrack;

    [RunTime] public bool ignoreGroundJumpAnimationActive;

    /// <summary>
    /// Minus infinity lets the first double jump through, however soon after the start it comes.
    /// </summary>
    float lastTimeDoubleJump = float.NegativeInfinity;

    /// <summary>
    /// Called with the flag off as well, which tells the controller to use no delay.
    /// </summary>
    protected override void OnStart() =>
        mainPlayerController?.enableOrDisableUseDelayOnGroundJumpState(groundJumpAnimationEnabled, delayToEnterOnAirStateOnGroundJump);

    public void activateGroundJumpAnimation()
    {
        if (!ignoreGroundJumpAnimationActive && groundJumpAnimationEnabled
            && mainPlayerController is { customCharacterControllerActive: false, lastJumpActivatedExternally: false } who)
            who.setAnimatorTrigger(who.isPlayerMoving(Moving) ? groundJumpMovingAnimationTriggerName : groundJumpInPlaceAnimationTriggerName);
    }

    public void activateDoubleJumpAnimation()
    {
        // The wait counts only if its switch is on. With a wait of .5 and the last one at 10, a
        // jump at 10.4 is refused and one at 10.5 passes.
        if (!doubleJumpAnimationEnabled || useMinWaitToUseAnimationAfterDoubleJump && Time.Now < lastTimeDoubleJump + minWaitToUseAnimationAfterDoubleJump
            || mainPlayerController is not { canMove: true, customCharacterControllerActive: false, adjustingToSurfaceToGrabInProcess: false,
                fullBodyAwarenessActive: false } who || who.isPlayerUsingWeapons()) return;

        // Noted only after the checks, so a refused jump doesn't lengthen the wait.
        lastTimeDoubleJump = Time.Now;
        mainHeadTrack?.setPauseCanLookStateWithDuration(headTrackCanLookPauseDuration);
        who.setAnimatorTrigger(doubleJumpAnimationTriggerName);
    }

    public void setIgnoreGroundJumpAnimationActiveState(bool state) => ignoreGroundJumpAnimationActive = state;
    public void setGroundJumpAnimationEnabledState(bool state) => groundJumpAnimationEnabled = state;
    public void setDoubleJumpAnimationEnabledState(bool state) => doubleJumpAnimationEnabled = state;
}
