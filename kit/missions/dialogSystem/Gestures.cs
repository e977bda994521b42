/*
 * Moves the bodies of the speaker and the player along with the lines. Move starts a gesture for a
 * line that names an animation, and StopMoving ends it, at once or after the line's delay.
 * ownerMoves and playerMoves carry between the two whose animator was switched on.
 */
namespace Qorvel;

/// <remarks>What bodies do while they talk.</remarks>
public partial class dialogSystem
{
    public string dialogueActiveAnimatorName = "Dialogue Active";

    Routine gesture, rests;
    bool ownerMoves, playerMoves;

    void Move(dialogInfo line)
    {
        if (currentDialogContentSystem.useAnimations && line.animationName != "") StartRoutine(ref gesture, Gesture(line, currentDialogContentSystem));
    }

    IEnumerator<Wait> Gesture(dialogInfo line, dialogContentSystem content)
    {
        bool isPlayers = line.animationUsedOnPlayer;
        // Leaves before playerMoves is set, so StopMoving has nothing to undo for him.
        if (isPlayers && !content.playerAnimationsOnDialogEnabled) yield break;

        // The animator's state is set before the delay; only the animation itself waits for it.
        if (isPlayers) setDialogAnimatorState(playerMoves = true);
        else content.setDialogAnimatorState(ownerMoves = true);
        if (line.delayToPlayAnimation > 0) yield return Wait.Seconds(line.delayToPlayAnimation);

        var who = isPlayers ? mainPlayerController : content.mainPlayerController;
        if (line.enableAnimatorLayer) who?.enableAnimatorLayerWeight(line.animatorLayerToEnableName);
        who?.playerCrossFadeInFixedTime(line.animationName);
    }

    void StopMoving(dialogInfo last)
    {
        // A gesture still in its delay would otherwise begin after the line is over.
        StopRoutine(ref gesture);
        float delay = last is { useDelayToDisableAnimation: true } ? last.delayToDisableAnimation : 0;
        // The speaker counts the delay himself, with his own routine.
        if (ownerMoves && currentDialogContentSystem != null) currentDialogContentSystem.disableDialogCharacterAnimatorState(delay);
        if (playerMoves) disableDialogCharacterAnimatorState(delay);
        ownerMoves = playerMoves = false;
    }

    public void setDialogAnimatorState(bool state)
    {
        StopRoutine(ref rests);
        mainAnimator?.SetBool(dialogueActiveAnimatorName, state);
        if (mainPlayerController != null) mainPlayerController.applyRootMotionAlwaysActive = state;
    }

    public void disableDialogCharacterAnimatorState(float delayAmount)
    {
        // When this component is not active, the state ends at once and the delay is skipped.
        if (ActiveAndEnabled) StartRoutine(ref rests, Rest());
        else setDialogAnimatorState(false);

        IEnumerator<Wait> Rest()
        {
            yield return Wait.Seconds(delayAmount);
            // Forgotten before the state is set, so that the routine does not stop itself.
            rests = null;
            setDialogAnimatorState(false);
        }
    }
}
