namespace Qorvel;

/// <summary>Base of the ways to move that take over from the character controller: climbing, swimming, flying and others.</summary>
/// <remarks>
/// A character has one at a time. Who begins one calls <see cref="Begin"/> and moves him in <see cref="updateControllerBehavior"/>;
/// <see cref="End"/> gives him back, and is called by itself whenever something comes between.
/// </remarks>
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
    public bool showDebugPrint;

    public playerController mainPlayerController;
    public playerCamera mainPlayerCamera;

    /// <summary>It moves him; one that only looks for something to hold on to is his current one, but not active.</summary>
    [RunTime] public bool behaviorCurrentlyActive;

    protected Transform playerTransform => mainPlayerController?.playerTransform;
    protected Body mainRigidbody => mainPlayerController?.mainRigidbody;
    protected Animator mainAnimator => mainPlayerController?.animator;
    protected Transform playerCameraTransform => mainPlayerController?.playerCameraTransform;

    /// <summary>Out of the scene or switched off, it holds nobody. Whoever has this step too calls it.</summary>
    protected override void OnDisable()
    {
        if (mainPlayerController != null) disableExternalControllerState();
    }

    /// <summary>It is his current way, but has found nothing to hold on to yet.</summary>
    protected virtual bool OnlySearches => false;

    /// <summary>Others can be paused: who falls into water swims.</summary>
    protected virtual bool CanBePaused => true;

    /// <summary>Moves the character for one physics step.</summary>
    public virtual void updateControllerBehavior() { }
    public virtual bool isCharacterOnGround() => false;
    public virtual bool isBehaviorActive() => false;

    /// <summary>Gives the movement back to the controller.</summary>
    public virtual void disableExternalControllerState() => End();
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
    public void setBehaviorCurrentlyActiveState(bool state) => behaviorCurrentlyActive = state;

    public void setCurrentPlayerActionSystemCustomActionCategoryID()
    {
        int category = behaviorCurrentlyActive ? customActionCategoryID : regularActionCategoryID;
        if (category >= 0) mainPlayerController.setCurrentCustomActionCategoryID(category);
    }

    /// <summary>Whether it may take over from the one with this name.</summary>
    public bool checkIfCanEnableBehavior(string currentBehaviorName) =>
        string.IsNullOrEmpty(currentBehaviorName) || disableAllOthersBehaviorsOnActive || listOfBehaviorToDisableOnActive.Contains(currentBehaviorName);

    /// <summary>Carries the character from now on, unless he can't be had. Whatever has to give way for it has then ended.</summary>
    protected bool Begin(Grasp hold)
    {
        if (behaviorCurrentlyActive || mainPlayerController is not { CanBeHeld: true } || !Search()) return false;
        // what isn't a way to move has hold of him, such as an edge; only who replaces all others replaces that too
        if (mainPlayerController.IsHeldFast && !disableAllOthersBehaviorsOnActive) return false;

        SetActive(true);
        mainPlayerController.BeHeld(this, hold with { Leap = hold.Leap ?? setJumpActiveForExternalForce }, disableExternalControllerState);
        return true;
    }

    /// <summary>Is his current way from now on, but leaves him alone until there is something to hold on to.</summary>
    protected bool Search()
    {
        if (!MayBegin()) return false;
        if (mainPlayerController.currentExternalControllerBehavior != this) SetCurrent(true);
        return true;
    }

    /// <summary>Gives him back, whatever it has of him.</summary>
    /// <param name="searches">It is still his current way, and looks for the next thing to hold on to.</param>
    protected void End(bool searches = false)
    {
        var who = mainPlayerController;
        if (who is null) return;

        if (behaviorCurrentlyActive)
        {
            SetActive(false);
            who.BeFree(this);
        }
        if (!searches && who.currentExternalControllerBehavior is { } current && current == this) SetCurrent(false);
    }

    /// <summary>Throws him off with this force.</summary>
    /// <param name="mostChange">Metres a second by which his speed changes at most; 0 for as much as it is.</param>
    protected void Fling(Vector3 force, float mostChange)
    {
        if (mainPlayerController is not { } who) return;

        who.externalForce(mostChange > 0 ? (force - who.mainRigidbody.Velocity).ClampLength(mostChange) : force);
    }

    /// <summary>There is ground right below who is carried through the air and doesn't rise.</summary>
    protected bool HasLanded()
    {
        var who = mainPlayerController;
        return who.getVerticalSpeed() < .5f
            && Physics.Ray(playerTransform.Position + playerTransform.Up * .3f, -playerTransform.Up, .42f, who.layer, triggers: false);
    }

    /// <summary>Tells the animator to which side he leans in the air, and how far ahead, as he sees it himself.</summary>
    protected void Lean(Vector3 wish, float seconds)
    {
        if (mainAnimator == null) return;

        var local = playerTransform.ToLocalDirection(wish);
        mainAnimator.SetFloat("Horizontal Action", Math.Clamp(local.X, -1, 1), .22f, seconds);
        mainAnimator.SetFloat("Vertical Action", Math.Clamp(local.Z, -1, 1), .22f, seconds);
    }

    /// <summary>Whether the character may begin to move in this way now. Whatever has to give way for it has then ended.</summary>
    protected bool MayBegin()
    {
        var who = mainPlayerController;
        if (who is null || CanBePaused && who.useExternalControllerBehaviorPaused || !who.IsOnHisFeet || !ActiveAndEnabled) return false;

        var current = who.currentExternalControllerBehavior;
        if (current == this) return true;
        if (who.avoidListOfExternalControllerStatesActive && who.checkIfInsideExternalControllerToAvoidList(behaviorName))
        {
            Log.If(showDebugPrint, $"external controller {behaviorName} is on the current list of traversal movements to ignore, cancelling");
            return false;
        }
        if (current == null) return true;
        // who only looks for something to hold on to gives way to everybody
        if (current.OnlySearches)
        {
            current.disableExternalControllerState();
            return true;
        }
        if (!canBeActivatedIfOthersBehaviorsActive || !checkIfCanEnableBehavior(current.behaviorName)) return false;

        current.disableExternalControllerState();
        return true;
    }

    /// <summary>
    /// Puts away what he has in his hands. It is for a way that isn't his current one, or is so while he still walks about;
    /// else the rules of its name do that.
    /// </summary>
    protected void FreeHands()
    {
        StopRoutine(ref fillsHands);
        if (mainPlayerController.weaponsManager is { } guns && guns.isPlayerCarringWeapon())
        {
            hadGun = true;
            guns.checkIfDisableCurrentWeapon();
        }
        hadBlade |= playerTransform.Get<grabObjects>() is { } hands && hands.isCarryingMeleeWeapon();
        if (hadBlade) Qorvel_Utils.keepMeleeWeaponGrabbed(playerTransform.SceneObject);
    }

    /// <summary>Draws it again once he stands, or has been in the air for a while.</summary>
    protected void FillHands()
    {
        if ((hadGun || hadBlade) && SceneObject.ActiveInScene) StartRoutine(ref fillsHands, Fill());
    }

    IEnumerator<Wait> Fill()
    {
        var who = mainPlayerController;
        for (float free = 0; free < 1 && !who.playerOnGround; free = who.IsHeld ? 0 : free + Time.FrameTime) yield return Wait.Frame;
        if (who is { isDead: false, canMove: true, driving: false })
        {
            if (hadGun) who.weaponsManager?.checkIfDrawSingleOrDualWeapon();
            if (hadBlade) Qorvel_Utils.drawMeleeWeaponGrabbed(playerTransform.SceneObject);
        }
        hadGun = hadBlade = false;
    }

    Routine fillsHands;
    bool hadGun, hadBlade;

    void SetActive(bool state)
    {
        setBehaviorCurrentlyActiveState(state);
        setCurrentPlayerActionSystemCustomActionCategoryID();
    }

    /// <summary>One that has been replaced already doesn't end the one that followed.</summary>
    void SetCurrent(bool state) => mainPlayerController.setExternalControllerBehavior(state ? this : null);
}
