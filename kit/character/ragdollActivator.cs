namespace Qorvel;

/// <summary>Lets a character fall limp, and get up again.</summary>
public class ragdollActivator : Behaviour
{
    public bool activateQuickGetUpInsteadOfRegularGetUp;

    [RunTime] public bool forceQuickGetUpOnCharacter;

    public void disabledCheckGetUpPaused() { }
    public void setCharacterBodyParentOut() { }
    public void setModelAndSkeletonParentInsideCharacter() { }
    public void setCharacterBodyActiveState(bool state) { }
    public void checkIfDisableRagdollActivatorComponent() { }
}
