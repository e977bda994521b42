/*
 * Brings a character back to rest and switches its components off and on. checkPlayerStates runs
 * the chosen resets in a fixed order, ending with the control mode; each looks for itself whether
 * its part exists and, mostly, whether there is anything to end. setAllControllerComponentsState
 * works apart from these: it looks up parts that were not assigned, sets each one's enabled state
 * and calls an event at the end.
 */
namespace Qorvel;

/// <summary>Ends whatever the character is doing, and switches its parts off and on.</summary>
public partial class playerStatesManager
{
    /// <summary>
    /// This and the next four may be left unassigned; FindMissingParts looks for them when the
    /// components are switched.
    /// </summary>
    public ragdollActivator mainRagdollActivator;
    public footStepManager mainFootStepManager;
    public upperBodyRotationSystem mainUpperBodyRotationSystem;
    public findObjectivesSystem mainFindObjectivesSystem;
    public AINavMesh mainAINavMesh;
    public EventList eventToEnableComponents = new();
    public EventList eventToDisableComponents = new();

    public void checkPlayerStates() => checkPlayerStates(true, true, true, true, true, true, true, true);

    public void checkPlayerStates(bool disableWeaponsValue, bool disableAimModeValue, bool disableGrabModeValue, bool disableScannerModeValue,
        bool resetAnimatorStateValue, bool disableGravityPowerValue, bool disablePowersValue, bool disablePlayerModesValue)
    {
        if (disableWeaponsValue) disableWeapons();
        if (disableAimModeValue) disableAimMode();
        if (disableGrabModeValue) disableGrabMode();
        if (disableScannerModeValue) disableScannerMode();
        if (resetAnimatorStateValue) resetAnimatorState();
        if (disableGravityPowerValue) disableGravityPower();
        if (disablePowersValue) disablePowers();
        if (disablePlayerModesValue) disablePlayerModes();
    }

    public void disableWeapons()
    {
        if (weaponsManager == null) return;

        weaponsManager.checkIfDisableCurrentWeapon();
        weaponsManager.resetWeaponFiringAndAimingIfPlayerDisabled();
        weaponsManager.cancelReloadIfActive();
    }

    public void disableAimMode()
    {
        if (powersManager is { aimingInThirdPerson: true }) powersManager.deactivateAimMode();
    }

    public void disableGrabMode()
    {
        // With nothing grabbed, grabObjectsInputPaused is left as it is, too.
        if (grabManager == null || !grabManager.isGrabbedObject()) return;

        grabManager.checkToDropObjectIfNotPhysicalWeaponElseKeepWeapon();
        grabManager.grabObjectsInputPaused = false;
    }

    public void disableScannerMode()
    {
        if (scannerManager is { scannerModeIsActivated: true }) scannerManager.disableScanner();
    }

    public void resetAnimatorState()
    {
        if (playerManager is null) return;

        playerManager.LetGo();
        playerManager.resetAnimatorState();
        // Asked after the two calls above, so a behavior that they have already ended is not ended
        // a second time.
        if (playerManager.externalControllBehaviorActive) playerManager.currentExternalControllerBehavior?.disableExternalControllerState();
    }

    public void disableGravityPower()
    {
        if (gravityManager is { gravityPowerActive: true }) gravityManager.stopGravityPower();
    }

    public void disablePowers()
    {
        if (playerManager is { running: true }) playerManager.stopRun();
        mainPlayerAbilitiesSystem?.deactivateAllAbilites();
    }

    /// <summary>
    /// Not one of the steps of checkPlayerStates, so whoever needs remote control to end has to
    /// call this as well.
    /// </summary>
    public void disableVehicleDrivenRemotely()
    {
        if (playerManager is { drivingRemotely: true }) usingDevicesManager?.useDevice();
        if (playerManager is { overridingElement: true }) overrideElementManager?.stopOverride();
    }

    /// <summary>Wakes the character or leaves only its body, for cutscenes and other minds.</summary>
    public void setAllControllerComponentsState(bool state)
    {
        // Must come first: a part still missing below is passed over without a word and would keep
        // its old state. The event is called last, so its listeners find the parts already
        // switched.
        FindMissingParts();

        playerManager?.mainCollider?.Enabled = state;
        // nothing would stop a runner any more
        if (!state) playerManager?.mainRigidbody?.Velocity = Vector3.Zero;
        foreach (Behaviour part in (Behaviour[])[playerManager, playerCameraManager, gravityManager, powersManager]) SetEnabled(part, state);
        Get<playerComponentsManager>()?.mainHealth?.checkIfEnabledStateCanChange(state);
        SetEnabled(usingDevicesManager, state);
        SetEnabled(combatManager, state);

        // Waking enables the ragdoll part directly, but for sleep the part is asked, and its own
        // method decides whether it goes off.
        if (state) SetEnabled(mainRagdollActivator, true);
        else mainRagdollActivator?.checkIfDisableRagdollActivatorComponent();
        SetEnabled(mainFootStepManager, state);

        // Done in both directions and before the component itself is switched, so that no movement
        // or IK state is carried over into sleep or out of it.
        IKSystemManager?.stopAllMovementCoroutines();
        IKSystemManager?.disableAllIKStates();
        foreach (Behaviour part in (Behaviour[])[IKSystemManager, weaponsManager, mainUpperBodyRotationSystem, mainFindObjectivesSystem, mainAINavMesh])
            SetEnabled(part, state);

        (state ? eventToEnableComponents : eventToDisableComponents).Call();
    }

    /// <summary>
    /// Fills only what is null, so parts assigned by hand are kept. Without a hub the first two
    /// stay null, and a part not found is looked for again at the next call.
    /// </summary>
    void FindMissingParts()
    {
        var hub = Get<playerComponentsManager>();
        mainRagdollActivator ??= hub?.mainRagdollActivator;
        mainFootStepManager ??= hub?.mainFootStepManager;
        mainUpperBodyRotationSystem ??= Get<upperBodyRotationSystem>();
        mainFindObjectivesSystem ??= Get<findObjectivesSystem>();
        mainAINavMesh ??= Get<AINavMesh>();
    }

    /// <summary>
    /// Characters need not have every part, so a missing one is simply skipped.
    /// </summary>
    static void SetEnabled(Behaviour part, bool state)
    {
        if (part != null) part.Enabled = state;
    }
}
