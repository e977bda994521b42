/*
 * Takes a character down, dead through die or alive through damageToFall. Both go through GoDown,
 * which takes his movement away and keeps his place and speed, and then hand the limbs to physics
 * with enableOrDisableRagdoll; a death can instead lock the controls and play an animation.
 * deadMenuTimer is shared with getting up, so both ways down set it anew. WaitForDeathMenu and
 * DropAfterAnimatedDeath do one frame's work after a death, the first leading to eventOnDeath, the
 * second to limp limbs.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>How a character dies, or is thrown down alive.</summary>
public partial class ragdollActivator
{
    public deathType typeOfDeath;
    public bool activateRagdollAfterDeath;
    public float delayToActivateRagdollAfterDeath;

    /// <summary>Seconds that a dead player lies before <see cref="eventOnDeath"/>; 0 for never.</summary>
    public float timeToShowMenu;
    public EventList eventOnDeath = new();
    public bool checkPlayerOnGroundToGetUp = true;
    public bool ignoreIfRagdollOnGroundToShowDeathMenu;

    public bool useDeathSound = true;
    public Sound deathSound;
    public SoundSource mainAudioSource;
    public AudioElement deathSoundAudioElement = new();

    public string deathAnimatorName = "Dead";
    public int deathAnimationID = 1534;
    public string actionIDAnimatorName = "Action ID";
    public bool enableAnimatorLayerOnDeath;
    public string animatorLayerToEnableName = "";

    [RunTime] public bool ignoreIfRagdollOnGroundToShowDeathMenuOnNextDeath;

    string originalTag;
    float deadMenuTimer, lastTimeDeadActive;

    bool IsInFirstPerson => cameraManager != null && cameraManager.isFirstPersonActive();

    public void die(Vector3 damagePosition)
    {
        statesManager?.disableVehicleDrivenRemotely();
        playerState = healthState.dead;
        // Kept for checkDrawWeaponsWhenResurrect, and read before the weapons hear of the death.
        carryinWeaponsPreviously = weaponsManager?.isPlayerCarringWeapon() ?? false;
        weaponsManager?.setDeadState(true);
        GoDown(damagePosition);

        // Without limbs for physics the setting itself changes, and stays so for later deaths too.
        if (!ragdollAdded) typeOfDeath = deathType.kadrel;
        // In the air the body goes limp whatever typeOfDeath says, even in first person; on the
        // ground only for the ragdoll type seen from outside.
        if (ragdollAdded && (typeOfDeath == deathType.ragdoll && !IsInFirstPerson || IsInAir)) enableOrDisableRagdoll(true);
        else
        {
            LoseControl();
            if (playerControllerManager != null) playerControllerManager.applyRootMotionAlwaysActive = true;
            if (!IsInFirstPerson) ShowDeathAnimation(true);
        }
        if (enableAnimatorLayerOnDeath) playerControllerManager?.enableAnimatorLayerWeight(animatorLayerToEnableName);

        if (usedByAI) SceneObject.Tag = "Untagged";
        deadMenuTimer = timeToShowMenu;
        if (useDeathSound) AudioPlayer.PlayOneShot(deathSoundAudioElement, SceneObject);
        stopSedateStateCoroutine();
        lastTimeDeadActive = Time.Now;
    }

    /// <summary>A living character falls limp.</summary>
    public void damageToFall()
    {
        if (playerState != healthState.alive || IsInFirstPerson || !ragdollAdded) return;

        carryinWeaponsPreviously = weaponsManager?.isUsingWeapons() ?? false;
        // Set before the limbs are let go, since setKinematic reads it: a fallen body isn't
        // tagged, and it tumbles if no force is to be applied.
        playerState = healthManager is { dead: true } ? healthState.dead : healthState.fallen;
        GoDown(currentRootMotion.Position);
        enableOrDisableRagdoll(true);
        deadMenuTimer = timeToGetUp;
    }

    /// <summary>
    /// The ray starts a metre up and is 2 long, so ground at most a metre below him counts: with .8
    /// he stands, with 1.2 he is in the air.
    /// </summary>
    bool IsInAir => !Physics.Ray(Transform.Position + Vector3.Up, Vector3.Down, 2, layer, triggers: false);

    void GoDown(Vector3 hitAt)
    {
        playerControllerManager?.leaveVehicle();
        RideOnGround();
        canMove = false;
        playerControllerManager?.setRagdollCurrentlyActiveState(true);
        eventOnEnterRagdoll.Call();
        statesManager?.checkPlayerStates();
        damagePos = hitAt;
        unrest = 0;
        // A limp body takes the Transform along, so a second blow must not overwrite the place
        // that Recover goes back to.
        if (currentState != ragdollState.ragdolled) lastStand = Transform.Position;
        // Read while the main body still moves by itself; setTransitionToRagdoll makes it
        // kinematic, and FallsWith needs the speed.
        if (currentState != ragdollState.ragdolled) playerVelocity = mainRigidbody?.Velocity ?? Vector3.Zero;
        combatManager?.enableOrDisableTriggers(false);
        stepsManager?.enableOrDisableFootSteps(false);
        if (!usedByAI) playerControllerManager?.Claims.Take(this, Claim.Keys);
        if (playerControllerManager != null) playerControllerManager.canRagdollMove = false;
    }

    /// <summary>Out of a car he falls onto what carries that, which notices only those who stand.</summary>
    void RideOnGround()
    {
        // From a metre up and 3 long: a deck up to 2 metres below him still takes him along.
        if (playerControllerManager is { playerSetAsChildOfParent: false } who
            && Physics.Ray(Transform.Position + Vector3.Up, Vector3.Down, out var ground, 3, layer, triggers: false)
            && ground.Collider.SceneObject.GetAbove<Carrier>() is { } carrier) who.RideOn(carrier.Deck);
    }

    void LoseControl()
    {
        if (playerControllerManager is { } controller)
        {
            controller.Claims.EndWithLife();
            controller.changeScriptState(false, this);
            controller.headTrackCanBeUsed = false;
            controller.setPlayerDeadState(true);
        }
        if (playerInput != null) playerInput.ignorePlayerIsDeadOnCameraAxis = false;
        gravityManager?.death(true);
        // currentState is ragdolled already when setTransitionToRagdoll calls this, so a limp fall
        // counts whatever the type.
        cameraManager?.death(true, typeOfDeath == deathType.ragdoll || currentState == ragdollState.ragdolled);
        powersManager?.death(true);
    }

    void ShowDeathAnimation(bool state)
    {
        mainAnimator?.SetBool(deathAnimatorName, state);
        mainAnimator?.SetInteger(actionIDAnimatorName, state ? deathAnimationID : 0);
    }

    void WaitForDeathMenu()
    {
        // Zero means never, and also that the event has been called, so it comes once for each
        // time the timer is set.
        if (usedByAI || deadMenuTimer <= 0) return;

        onGround = IsResting || ignoreIfRagdollOnGroundToShowDeathMenu || ignoreIfRagdollOnGroundToShowDeathMenuOnNextDeath
            || Checkpoints is { } checkpoints && checkpoints.isDeathLoadCheckpointRespawnActivee();
        // The timer stands still while the body moves, but isn't set back: with 2 seconds to wait
        // and 1 of rolling, the event comes after 3.
        if (!onGround && checkPlayerOnGroundToGetUp) return;

        deadMenuTimer -= Time.FrameTime;
        if (deadMenuTimer <= 0) eventOnDeath.Call();
    }

    void DropAfterAnimatedDeath()
    {
        if (activateRagdollAfterDeath && ragdollAdded && currentState != ragdollState.ragdolled
            && Time.Now > lastTimeDeadActive + delayToActivateRagdollAfterDeath)
            pushCharacterWithoutForceAfterDeath();
    }

    public void InitializeAudioElements()
    {
        if (mainAudioSource != null) deathSoundAudioElement.audioSource = mainAudioSource;
        if (deathSound != null) deathSoundAudioElement.clip = deathSound;
    }

    public void deathDirection(Vector3 direction) => damageDirection = direction;
    public void setUseDeathSoundState(bool state) => useDeathSound = state;
    public void setDeathWithRagdollActiveState(bool state) => typeOfDeath = state ? deathType.ragdoll : deathType.kadrel;
    public void setDeathAnimationID(int newValue) => deathAnimationID = newValue;
    public void setIgnoreIfRagdollOnGroundToShowDeathMenuState(bool state) => ignoreIfRagdollOnGroundToShowDeathMenu = state;

    public void setIgnoreIfRagdollOnGroundToShowDeathMenuOnNextDeathState(bool state)
    {
        // Refused once he is dead, so it must be set before; ReturnToLife clears it again.
        if (playerState != healthState.dead) ignoreIfRagdollOnGroundToShowDeathMenuOnNextDeath = state;
    }
}
