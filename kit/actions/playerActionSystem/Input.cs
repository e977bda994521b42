/*
 * Reads the movement keys and passes them to the animator, so that an action's animation can
 * follow them. getInputValuesForActionSystem fills the fields and then calls
 * updateAnimatorParemeters, which writes them under the hashed names. TakeUp calls ForgetInput
 * before a new action is set up, so that it doesn't start with the keys of the one before.
 */
namespace Qorvel;

/// <summary>The movement keys as an action's animation sees them.</summary>
public partial class playerActionSystem
{
    /// <summary>Seconds over which the animator follows the keys.</summary>
    public float inputLerpSpeed = .1f;

    [RunTime] public bool readInputValuesForActionSystemActiveState;
    [RunTime] public bool actionMovementInputActive;
    [RunTime] public float horizontalInput, verticalInput;
    [RunTime] public int rawHorizontalInput, rawVerticalInput;
    /// <summary>-1 or 1; where it last went.</summary>
    [RunTime] public int lastHorizontalDirection, lastVerticalDirection;

    /// <summary>
    /// Hashed once and shared by all instances. The texts must match the parameter names in the
    /// animator.
    /// </summary>
    static readonly int
        actionActiveAnimatorID = Animator.Hash("Action Active"), actionActiveUpperBodyAnimatorID = Animator.Hash("Action Active Upper Body"),
        actionIDAnimatorID = Animator.Hash("Action ID"), disableHasExitTimeAnimatorID = Animator.Hash("Disable Has Exit Time State"),
        horizontalAnimatorID = Animator.Hash("Horizontal Action"), verticalAnimatorID = Animator.Hash("Vertical Action"),
        rawHorizontalAnimatorID = Animator.Hash("Raw Horizontal Action"), rawVerticalAnimatorID = Animator.Hash("Raw Vertical Action"),
        lastHorizontalDirectionAnimatorID = Animator.Hash("Last Horizontal Direction"),
        lastVerticalDirectionAnimatorID = Animator.Hash("Last Vertical Direction");

    public void getInputValuesForActionSystem()
    {
        // Without an input manager both pairs are zero, so the character counts as standing still.
        var (axis, raw) = mainPlayerInputManager is { } input ? (input.getPlayerMovementAxis(), input.getPlayerRawMovementAxis()) : default;
        horizontalInput = axis.X;
        verticalInput = axis.Y;
        (rawHorizontalInput, rawVerticalInput) = ((int)raw.X, (int)raw.Y);
        // The raw value decides whether there is a direction at all, the axis which one. A raw -1
        // with an axis of -.4 gives -1; once the key is let go the raw value is 0 and the -1
        // remains.
        if (rawHorizontalInput != 0) lastHorizontalDirection = horizontalInput < -.01f ? -1 : 1;
        if (rawVerticalInput != 0) lastVerticalDirection = verticalInput < -.01f ? -1 : 1;
        updateAnimatorParemeters();
    }

    public void updateAnimatorParemeters()
    {
        // While a custom action category is set, its animation doesn't get these values, nor the
        // last directions.
        if (currentCustomActionCategoryID != 0 || mainAnimator is not { } animator) return;

        // The two floats are damped and move part of the way with each call, so they need repeated
        // calls to arrive; the integers below change at once.
        animator.SetFloat(horizontalAnimatorID, horizontalInput, inputLerpSpeed, Time.FrameTime);
        animator.SetFloat(verticalAnimatorID, verticalInput, inputLerpSpeed, Time.FrameTime);
        animator.SetInteger(rawHorizontalAnimatorID, rawHorizontalInput);
        animator.SetInteger(rawVerticalAnimatorID, rawVerticalInput);
        updateLastDirectionValues();
    }

    /// <summary>
    /// Called directly, this writes the directions even while a custom category is set, unlike
    /// updateAnimatorParemeters.
    /// </summary>
    public void updateLastDirectionValues()
    {
        mainAnimator?.SetInteger(lastHorizontalDirectionAnimatorID, lastHorizontalDirection);
        mainAnimator?.SetInteger(lastVerticalDirectionAnimatorID, lastVerticalDirection);
    }

    public void setLastHorizontalDirectionValue(int newValue) => lastHorizontalDirection = newValue;
    public void setLastVerticalDirectionValue(int newValue) => lastVerticalDirection = newValue;
    public void setReadInputValuesForActionSystemActiveState(bool state) => readInputValuesForActionSystemActiveState = state;
    public void setActionMovementInputActiveState(bool state) => actionMovementInputActive = state;
    /// <summary>
    /// The number stays in the animator until another is written; RestAnimator sets it to 0 at the
    /// end of an action.
    /// </summary>
    public void setNewActionIDExternally(int newID) => mainAnimator?.SetInteger(actionIDAnimatorID, newID);

    /// <summary>
    /// The last directions are kept, so an animation can still tell where the character was
    /// heading.
    /// </summary>
    void ForgetInput()
    {
        horizontalInput = verticalInput = rawHorizontalInput = rawVerticalInput = 0;
        updateAnimatorParemeters();
    }
}
