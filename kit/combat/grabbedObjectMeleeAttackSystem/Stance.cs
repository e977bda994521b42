/*
 * Sets how the character strafes, idles, crouches, moves and sprints with a weapon, and swaps the
 * weapon's list of attacks. checkGrabbedWeaponInfoStateAtStart finds the settings by name and
 * applies them through TakeStance; checkGrabbedWeaponInfoStateAtEnd puts the character back when
 * the weapon goes. In between, setAttackInfoTemplateByIndex can lay the stance of a list of
 * attacks over that of the weapon, and notes it in stanceOfAttacks so that the end knows to reset
 * those values as well. While the view is locked on, strafing follows strafesWhenLockedOn, which
 * whichever stance came last has set.
 */
namespace Qorvel;

/// <summary>How the character stands and goes with the weapon, and which of its lists of attacks he uses.</summary>
public partial class grabbedObjectMeleeAttackSystem
{
    /// <summary>
    /// Position in meleeWeaponAttackInfoList of the current weapon's settings. It goes back to 0
    /// when a weapon is taken or leaves, since another weapon has lists of its own.
    /// </summary>
    [RunTime] public int currentAttackInfoTemplateIndex;

    /// <summary>The list of attacks has its own way to stand and go.</summary>
    bool stanceOfAttacks;
    /// <summary>
    /// Copied from the weapon's settings, then overwritten by a list of attacks that brings its own
    /// stance, so the lock-on code need not know which of the two applies.
    /// </summary>
    bool strafesWhenLockedOn;

    /// <summary>
    /// Without a player controller this is true, so a missing controller does not hold strafing
    /// back.
    /// </summary>
    bool MovesIn3d => mainPlayerController?.isPlayerMovingOn3dWorld() ?? true;

    public bool isStrafeModeActive() => mainPlayerController is { strafeModeActive: true };
    public int getCurrentStrafeID() => mainPlayerController?.currentStrafeID ?? 0;
    public int getCurrentCrouchID() => mainPlayerController?.currentCrouchID ?? 0;
    public void setCurrentCrouchIDValue(int newValue) => mainPlayerController?.setCurrentCrouchIDValue(newValue);
    public void setStrafeModeOnAISystemState(bool state) => mainFindObjectivesSystem?.setStrafeModeActive(state);

    /// <summary>
    /// Reaches the player's controller but not the AI's state, unlike Strafe, which keeps the two
    /// alike.
    /// </summary>
    public void setStrafeModeState(bool state, int strafeID)
    {
        mainPlayerController?.activateOrDeactivateStrafeMode(state);
        mainPlayerController?.setCurrentStrafeIDValue(strafeID);
    }

    public void checkGrabbedWeaponInfoStateAtStart(string weaponInfoName, bool checkIfWeaponThrown)
    {
        // Cleared first, here and in the thrower, so that a name with no match leaves no settings
        // of the weapon before.
        SetInfo(null);
        foreach (var info in grabbedWeaponInfoList)
        {
            if (info.Name != weaponInfoName) continue;

            // The search goes on after a match: with two entries of the same name, both are
            // applied in turn and the later one stays current.
            SetInfo(info);
            // A thrown weapon is not in the hand yet, so its settings are noted but the stance is
            // left alone. A caller passing false takes the stance regardless.
            if (!checkIfWeaponThrown || currentMeleeWeapon is not { objectThrown: true }) TakeStance(info, checkIfWeaponThrown);
        }

        void SetInfo(grabbedWeaponInfo info)
        {
            currentGrabbedWeaponInfo = info;
            if (Thrower is { } thrower) thrower.currentGrabbedWeaponInfo = info;
        }
    }

    void TakeStance(grabbedWeaponInfo info, bool comesToHand)
    {
        // within his own eyes, everybody strafes
        bool strafedBefore = removeWeaponsFromManager && mainPlayerController is { strafeModeActive: true, fullBodyAwarenessActive: false };
        // Has to come before the calls to Strafe below, which change the very state that is
        // remembered here for the drop.
        Remember(info, strafedBefore);
        // While weapons are merely put away or drawn, strafing starts from off, and the settings
        // below may turn it on again.
        if (!removeWeaponsFromManager) Strafe(false);

        if (info.useStrafeMode && MovesIn3d) Strafe(true);
        else if (!comesToHand)
        {
            // Reached when the weapon does not strafe and is not freshly taken: strafing ends, and
            // the memory is wiped so that a later drop does not bring it back.
            Log.If(showDebugPrint, "checking strafe mode when returning thrown weapon");
            Remember(info, false);
            mainPlayerController?.activateOrDeactivateStrafeMode(false);
        }

        strafesWhenLockedOn = info.activateStrafeModeOnLockOnTargetActive;
        if (mainPlayerController is { } legs)
        {
            if (info.toggleStrafeModeIfRunningActive) legs.setDisableStrafeModeExternallyIfIncreaseWalkSpeedActiveState(true);
            legs.setCurrentStrafeIDValue(info.strafeIDUsed);
            if (info.setNewIdleID) legs.setCurrentIdleIDValue(info.idleIDUsed);
            if (info.setNewCrouchID) legs.setCurrentCrouchIDValue(info.crouchIDUsed);
            if (info.setNewMovementID) legs.setPlayerStatusIDValue(info.movementIDUsed);
            if (info.setSprintEnabledStateWithWeapon) AllowSprint(legs, info.sprintEnabledStateWithWeapon);
        }

        if (info.useEventsOnGrabDropObject) info.eventOnGrabObject.Call();
        if (info.useRemoteEventsOnGrabObject) setRemoteEventsOnCurrentMeleeWeapon(info.remoteEventOnGrabObject, currentGrabbedObjectTransform?.SceneObject);
    }

    public void checkGrabbedWeaponInfoStateAtEnd()
    {
        // Without settings no stance was taken, so there is nothing to undo. This also makes a
        // second call harmless, as the first one clears the settings.
        if (currentGrabbedWeaponInfo is not { } info) return;

        if (info.setPreviousStrafeModeOnDropObject) Strafe(info.previousStrafeMode);
        if (mainPlayerController is { } legs)
        {
            legs.setCurrentStrafeIDValue(0);
            // A value is reset if the weapon's settings changed it or if a list of attacks did.
            // With setNewIdleID off on the weapon but idle 5 set by its attacks, stanceOfAttacks
            // is what brings the idle back to 0.
            if (info.setNewIdleID || stanceOfAttacks) legs.setCurrentIdleIDValue(0);
            if (info.setNewCrouchID || stanceOfAttacks) legs.setCurrentCrouchIDValue(0);
            if (info.setNewMovementID || stanceOfAttacks) legs.resetPlayerStatusID();
            if (info.setSprintEnabledStateWithWeapon || stanceOfAttacks) legs.setOriginalSprintEnabledValue();
            if (info.toggleStrafeModeIfRunningActive || stanceOfAttacks) legs.setDisableStrafeModeExternallyIfIncreaseWalkSpeedActiveState(false);
        }
        if (info.useEventsOnGrabDropObject) info.eventOnDropObject.Call();
        if (info.useRemoteEventsOnDropObject) setRemoteEventsOnCurrentMeleeWeapon(info.remoteEventOnDropObject, currentGrabbedObjectTransform?.SceneObject);

        info.previousStrafeMode = stanceOfAttacks = strafesWhenLockedOn = false;
        currentGrabbedWeaponInfo = null;
    }

    void Remember(grabbedWeaponInfo info, bool strafedBefore)
    {
        // Kept twice, in the settings and on the weapon itself, so both have to be written
        // together.
        info.previousStrafeMode = strafedBefore;
        currentMeleeWeapon?.setPreviousStrafeModeState(strafedBefore);
    }

    void Strafe(bool state)
    {
        mainPlayerController?.activateOrDeactivateStrafeMode(state);
        setStrafeModeOnAISystemState(state);
    }

    static void AllowSprint(playerController legs, bool state)
    {
        // A run in progress is stopped before sprinting is forbidden; forbidding it is not relied
        // on to end the run.
        if (!state && legs.isPlayerRunning()) legs.stopRun();
        legs.setSprintEnabledState(state);
    }

    /// <summary>
    /// One count for each entry of meleeAttackTypes, in the same order. With types A and B and
    /// attacks A, A, B the result is 2, 1. Needs currentMeleeWeapon, and goes stale as soon as the
    /// weapon's attacks change.
    /// </summary>
    void CountAttacks() =>
        meleeAttackTypesAmount = meleeAttackTypes.ConvertAll(type => currentMeleeWeapon.attackInfoList.Count(attack => attack.attackType == type));

    void ChooseFirstAttacks()
    {
        currentAttackInfoTemplateIndex = 0;
        if (objectThrown || currentGrabbedWeaponInfo is not { useMeleeWeaponAttackInfoList: true, setInitialWeaponAttackInfoList: true } info) return;

        int first = info.initialWeaponAttackInfoListIndex;
        // An index past the end falls back to the first list: 3 with two lists gives 0. If there
        // are no lists, the call below finds nothing and changes nothing.
        setAttackInfoTemplateByIndex(first < info.meleeWeaponAttackInfoList.Count ? first : 0);
    }

    public void setAttackInfoTemplateByIndex(int newIndex)
    {
        // An index outside the list, negative ones included, leaves weapon, stance and indices as
        // they were.
        if (currentMeleeWeapon == null || currentGrabbedWeaponInfo?.meleeWeaponAttackInfoList.ElementAtOrDefault(newIndex) is not { } attacks) return;

        (currentAttackIndex, currentAttackInfoTemplateIndex) = (0, newIndex);
        currentMeleeWeapon.setNewMeleeWeaponAttackInfoTemplate(attacks, false);
        currentMeleeWeapon.copyTemplateToWeaponAttackInfo(false);
        // Counted after the weapon has been given the new attacks, otherwise the amounts would
        // belong to the old ones.
        CountAttacks();
        if (!attacks.mainMeleeWeaponInfo.setNewMovementValues || mainPlayerController is not { } legs) return;

        var stance = attacks.mainMeleeWeaponInfo;
        // From here on the end has to reset idle, crouch, movement, sprint and running strafe,
        // even where the weapon's own settings leave them alone.
        stanceOfAttacks = true;
        strafesWhenLockedOn = stance.activateStrafeModeOnLockOnTargetActive;
        // What this list does not set goes to the neutral 0, not back to the value of the weapon's
        // settings or of the previous list.
        legs.setCurrentIdleIDValue(stance.setNewIdleID ? stance.idleIDUsed : 0);
        legs.setCurrentCrouchIDValue(stance.setNewCrouchID ? stance.crouchIDUsed : 0);
        if (stance.setNewMovementID) legs.setPlayerStatusIDValue(stance.movementIDUsed);
        else legs.resetPlayerStatusID();

        legs.setCurrentStrafeIDValue(stance.strafeIDUsed);
        if (stance.useStrafeMode && MovesIn3d) Strafe(true);
        else
        {
            // A list that does not strafe also wipes the remembered state, so dropping the weapon
            // afterwards will not start strafing again.
            Remember(currentGrabbedWeaponInfo, false);
            Strafe(false);
        }
        legs.setDisableStrafeModeExternallyIfIncreaseWalkSpeedActiveState(stance.toggleStrafeModeIfRunningActive);
        if (stance.setSprintEnabledStateWithWeapon) AllowSprint(legs, stance.sprintEnabledStateWithWeapon);
        else legs.setOriginalSprintEnabledValue();
    }

    public void setNewMeleeWeaponAttackInfoTemplate(string templateName)
    {
        // An unknown name gives -1, which the pattern refuses, so the current attacks stay.
        if (CanChooseAttacks && currentGrabbedWeaponInfo.meleeWeaponAttackInfoList.FindIndex(attacks => attacks.Name == templateName) is >= 0 and var index)
            setAttackInfoTemplateByIndex(index);
    }

    public void setNextMeleeWeaponAttackInfoTemplate()
    {
        // Wraps round: with three lists, 2 is followed by 0. CanChooseAttacks has ruled out an
        // empty list, which would make this a division by zero.
        if (CanChooseAttacks) setAttackInfoTemplateByIndex((currentAttackInfoTemplateIndex + 1) % currentGrabbedWeaponInfo.meleeWeaponAttackInfoList.Count);
    }

    public void inputSetNextMeleeWeaponAttackInfoTemplate() => setNextMeleeWeaponAttackInfoTemplate();

    bool CanChooseAttacks =>
        carryingObject && !attackInProcess && currentGrabbedWeaponInfo is { useMeleeWeaponAttackInfoList: true, meleeWeaponAttackInfoList.Count: > 0 };

    /// <summary>The view has been fixed on somebody, or on the direction ahead.</summary>
    public void checkLookAtTargetActiveState()
    {
        if (!carryingObject || currentGrabbedWeaponInfo is null || mainPlayerController is not { } legs) return;

        bool looks = legs.isPlayerLookingAtTarget(), nobody = legs.lockedCameraActive && !legs.istargetToLookLocated();
        // Strafes when he looks at a target that is really there. Looking with the camera locked
        // on nobody turns strafing off, as does not looking while nobody is false; neither looking
        // nor having a target leaves it untouched.
        if (strafesWhenLockedOn && (looks || !nobody)) Strafe(looks && !nobody);
        updateBlockShieldState();
    }

    public void checkLookAtTargetDeactivateState()
    {
        if (!carryingObject || currentGrabbedWeaponInfo is null) return;

        if (strafesWhenLockedOn) Strafe(false);
        updateBlockShieldState();
    }
}
