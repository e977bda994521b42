/*
 * Turns the three hand shortcuts into calls of one overridable method, so a subclass decides about
 * hands in a single place; the base bodies do nothing.
 */
namespace Qorvel;

/// <summary>Base of whatever places a character's limbs after the animation.</summary>
public class OnAnimatorIKComponent : Behaviour
{
    public bool updateIKEnabled = true;

    public virtual void updateOnAnimatorIKState() { }
    public virtual void setActiveState(bool state) { }
    /// <summary>
    /// The third argument alone tells this call from enableOnlyLeftHand, so an override has to look
    /// at it before isRightHand.
    /// </summary>
    public virtual void enableBothHands() => enableOrDisableRightOrLeftHand(true, false, true);
    public virtual void enableOnlyLeftHand() => enableOrDisableRightOrLeftHand(true, false, false);
    public virtual void enableOnlyRightHand() => enableOrDisableRightOrLeftHand(true, true, false);
    public virtual void enableOrDisableRightOrLeftHand(bool state, bool isRightHand, bool setStateOnBothHands) { }
    public void setUpdateIKEnabledState(bool state) => updateIKEnabled = state;
}
