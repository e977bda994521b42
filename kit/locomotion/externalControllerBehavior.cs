namespace Qorvel;

/// <summary>Base of the ways to move that take over from the character controller: climbing, swimming, flying and others.</summary>
/// <remarks>A character has one at a time. Who begins one asks <see cref="MayBegin"/>, and tells
/// <see cref="SetActive"/> and <see cref="SetCurrent"/>.</remarks>
public class externalControllerBehavior : Behaviour
{
    public string behaviorName = "";
    /// <summary>While it moves the character, it takes the jumps too.</summary>
    public bool externalControllerJumpEnabled;
    public bool canBeActivatedIfOthersBehaviorsActive;
    public bool disableAllOthersBehaviorsOnActive;
    public List<string> listOfBehaviorToDisableOnActive = [];
    /// <summary>Which actions the character has meanwhile and afterwards; below 0 they stay as they are.</summary>
    public int customActionCategoryID = -1, regularActionCategoryID = -1;

    [RunTime] public bool behaviorCurrentlyActive;

    /// <summary>Moves the character for one physics step.</summary>
    public virtual void updateControllerBehavior() { }
    public virtual bool isCharacterOnGround() => false;
    public virtual bool isBehaviorActive() => false;

    /// <summary>Gives the movement back to the controller.</summary>
    public virtual void disableExternalControllerState() { }
    /// <summary>For one that had been at work before another took over, which has ended now.</summary>
    public virtual void checkIfResumeExternalControllerState() { }
    public virtual void setJumpActiveForExternalForce() { }
    public virtual void setExtraImpulseForce(Vector3 forceAmount, bool useCameraDirection) { }
    public virtual void checkIfActivateExternalForce() { }
    public virtual void setExternalForceActiveState(bool state) { }
    public virtual void setExternalForceEnabledState(bool state) { }
    public virtual void updateExternalForceActiveState(Vector3 forceDirection, float forceAmount) { }
    public virtual void checkPauseStateDuringExternalForceOrBehavior() { }
    public virtual void checkResumeStateAfterExternalForceOrBehavior() { }
    public virtual void checkChangeCameraViewStateOnExternalControllerBehavior() { }

    public bool isBehaviorCurrentlyActive() => behaviorCurrentlyActive;

    /// <summary>Whether it may take over from the one with this name.</summary>
    public bool checkIfCanEnableBehavior(string currentBehaviorName) =>
        string.IsNullOrEmpty(currentBehaviorName) || disableAllOthersBehaviorsOnActive || listOfBehaviorToDisableOnActive.Contains(currentBehaviorName);

    /// <summary>Whether the character may begin to move in this way now. Whatever has to give way for it has then ended.</summary>
    protected bool MayBegin(playerController character)
    {
        if (character.useExternalControllerBehaviorPaused) return false;

        var current = character.currentExternalControllerBehavior;
        if (current == null || current == this) return true;
        if (!canBeActivatedIfOthersBehaviorsActive || !checkIfCanEnableBehavior(current.behaviorName)) return false;

        current.disableExternalControllerState();
        return true;
    }

    /// <summary>It moves the character now, or no longer.</summary>
    protected void SetActive(playerController character, bool state)
    {
        behaviorCurrentlyActive = state;
        int category = state ? customActionCategoryID : regularActionCategoryID;
        if (category >= 0) character.setCurrentCustomActionCategoryID(category);
    }

    /// <summary>Makes it the character's way to move, or ends that unless another has followed already.</summary>
    protected void SetCurrent(playerController character, bool state)
    {
        if (state) character.setExternalControllerBehavior(this);
        else if (character.currentExternalControllerBehavior is var current && (current == null || current == this))
            character.setExternalControllerBehavior(null);
    }
}
