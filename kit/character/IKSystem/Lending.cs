/*
 * Keeps one slot for a borrowed component, which OnIkPass asks after all the others, so that what
 * it sets for a limb replaces what they set.
 */
namespace Qorvel;

/// <summary>One more component that places limbs, for as long as somebody lends it.</summary>
public partial class IKSystem
{
    [RunTime] public OnAnimatorIKComponent temporalOnAnimatorIKComponent;

    public void setTemporalOnAnimatorIKComponent(OnAnimatorIKComponent newComponent, bool state)
    {
        newComponent?.setActiveState(state);
        // With state false the slot is emptied whoever is in it;
        // removeThisTemporalOnAnimatorIKComponentIfIsCurrent compares first and so leaves
        // another's loan alone.
        temporalOnAnimatorIKComponent = state ? newComponent : null;
    }

    public void setTemporalOnAnimatorIKComponentActive(OnAnimatorIKComponent newComponent) => setTemporalOnAnimatorIKComponent(newComponent, true);
    public void setTemporalOnAnimatorIKComponentDeactivate(OnAnimatorIKComponent newComponent) => setTemporalOnAnimatorIKComponent(newComponent, false);

    public void setTemporalOnAnimatorIKComponentActiveIfNotInUse(OnAnimatorIKComponent newComponent)
    {
        // Lending the current one again is allowed, and merely tells it once more to be active.
        if (temporalOnAnimatorIKComponent == null || checkIfTemporalOnAnimatorIKComponentIfIsCurrent(newComponent))
            setTemporalOnAnimatorIKComponentActive(newComponent);
    }

    public void removeThisTemporalOnAnimatorIKComponentIfIsCurrent(OnAnimatorIKComponent newComponent)
    {
        if (checkIfTemporalOnAnimatorIKComponentIfIsCurrent(newComponent)) setTemporalOnAnimatorIKComponentDeactivate(newComponent);
    }

    public bool checkIfTemporalOnAnimatorIKComponentIfIsCurrent(OnAnimatorIKComponent newComponent) => newComponent == temporalOnAnimatorIKComponent;
}
