/*
 * Offers empty hooks for movement, animation, jumps, ground contact, ragdoll and input, of which a
 * subclass overrides those its body needs. The three update flags are only held here: none of the
 * base methods reads them, so setting one does nothing by itself.
 */
namespace Qorvel;

/// <summary>Base of the bodies that move unlike humans.</summary>
public class customCharacterControllerBase : Behaviour
{
    public bool updateForwardAmountInputValueFromPlayerController;
    public bool updateTurnAmountInputValueFromPlayerController;
    public bool updateUsingInputValueFromPlayerController;

    public virtual void updateCharacterControllerState() { }
    public virtual void updateCharacterControllerAnimator() { }
    public virtual void activateJumpAnimatorState() { }
    public virtual void updateCanMoveState(bool state) { }
    public virtual void updateOnGroundValue(bool state) { }
    public virtual void setRagdollCurrentlyActiveState(bool state) { }
    public virtual void updatePlayerUsingInputValue(bool state) { }
    public virtual void updateForwardAmountInputValue(float value) { }
    public virtual void updateTurnAmountInputValue(float value) { }
}
