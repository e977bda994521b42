/*
 * Fires the ranged attacks of the melee weapon in the hand. Switching the manager on finds the
 * weapon's list of shots and takes the first; later an ID picks both a shooter from
 * rangeWeaponSystemInfoList and a shot from the weapon's list, so the two have to share that ID. A
 * shot is either pressed and released at once or held, and holding also changes stance and aiming
 * until forceStopFireCurrentRangeWeapon puts them back. The aim state set by setAimState is
 * separate from this: it keeps a flag and raises events.
 */
using static Qorvel.meleeWeaponRangeAttacksSystem;

namespace Qorvel;

/// <summary>Shoots what the melee weapon in the hand can shoot. Attacks and keys call it.</summary>
public class meleeWeaponRangeAttacksManager : Behaviour
{
    /// <summary>How far the body turns with the head while it shoots; 0 leaves that alone.</summary>
    public float aimingActiveBodyWeight = .5f;
    public List<rangeWeaponSystemInfo> rangeWeaponSystemInfoList = [];
    public bool useEventsOnAim;
    public EventList eventOnStartAiming = new(), eventOnStopAiming = new();
    public bool callEventsOnDisableRangeAttacksState;
    public bool showDebugPrint;

    public grabbedObjectMeleeAttackSystem mainGrabbedObjectMeleeAttackSystem;
    public playerCamera mainPlayerCamera;
    public playerController mainPlayerController;
    public headTrack mainHeadTrack;

    /// <summary>The weapon in the hand can shoot.</summary>
    [RunTime] public bool rangeAttacksActive;
    /// <summary>
    /// aimingActive follows setAimState and is cleared by End; the aiming that a held shot switches
    /// on doesn't touch it.
    /// </summary>
    [RunTime] public bool aimingActive, currentSimpleWeaponSystemAssigned, firingCurrentSimpleWeaponSystem;
    /// <summary>
    /// currentRangeWeaponInfo is a position in the weapon's list, not an ID: with shots of ID 4 and
    /// 7, ID 7 is at position 1.
    /// </summary>
    [RunTime] public int currentRangeWeaponID, currentRangeWeaponInfo;
    [RunTime] public meleeWeaponRangeAttacksSystem currentMeleeWeaponRangeAttacksSystem;
    [RunTime] public rangeWeaponSystemInfo currentRangeWeaponSystemInfo;
    [RunTime] public simpleWeaponSystem currentSimpleWeaponSystem;

    /// <summary>
    /// Null without a weapon or when the position is outside its list, and the firing methods then
    /// do nothing.
    /// </summary>
    rangeWeaponInfo Chosen => currentMeleeWeaponRangeAttacksSystem == null ? null
        : currentMeleeWeaponRangeAttacksSystem.rangeWeaponInfoList.ElementAtOrDefault(currentRangeWeaponInfo);

    public void setMeleeWeaponRangeAttackManagerActiveState(bool state)
    {
        // A repeated state is ignored, so a different weapon is picked up only after switching off
        // and on again.
        if (state == rangeAttacksActive) return;

        rangeAttacksActive = state;
        if (state) Begin();
        else End();
    }

    void Begin()
    {
        // the last weapon's don't count any more
        currentMeleeWeaponRangeAttacksSystem = null;
        // A weapon without shots leaves the manager active but Chosen null, so nothing is fired.
        if (mainGrabbedObjectMeleeAttackSystem?.currentGrabbedObjectTransform?.Get<meleeWeaponRangeAttacksSystem>()
            is not { rangeWeaponInfoList: { Count: > 0 } shots } weapon) return;

        currentMeleeWeaponRangeAttacksSystem = weapon;
        currentRangeWeaponInfo = 0;
        currentRangeWeaponID = shots[0].rangeWeaponID;
        // Has to come before the projectile position is set, because it decides which shooter
        // receives it.
        setCurrentRangeWeaponSystemByID(currentRangeWeaponID);
        currentSimpleWeaponSystem?.setCustomprojectilePosition(shots[0].projectilePosition);
    }

    void End()
    {
        // rangeAttacksActive is already false here, so stopFireCurrentRangeWeapon would do
        // nothing; the forced form is needed. It also has to run before the shooter is disabled,
        // so that the release reaches it while it is still enabled.
        if (aimingActive || firingCurrentSimpleWeaponSystem) forceStopFireCurrentRangeWeapon();
        if (currentSimpleWeaponSystem != null) currentSimpleWeaponSystem.Enabled = false;
        aimingActive = false;
        // The flag above is cleared directly, without setAimState, so the stop event depends on
        // this setting, whether or not he was aiming.
        if (callEventsOnDisableRangeAttacksState) checkEventsOnStateChange(false);
    }

    public void setCurrentRangeWeaponSystemByID(int rangeWeaponID)
    {
        // If several shooters share an ID, the last one wins. Choosing the current one again
        // doesn't interrupt a held shot. For another, the stop has to precede the change of
        // fields, since it restores what the old shooter remembers.
        if (rangeWeaponSystemInfoList.FindLast(shooter => shooter.rangeWeaponID == rangeWeaponID) is { } next && next != currentRangeWeaponSystemInfo)
        {
            // what was changed for the other one is taken back
            forceStopFireCurrentRangeWeapon();
            currentRangeWeaponSystemInfo = next;
            currentSimpleWeaponSystem = next.mainSimpleWeaponSystem;
            currentSimpleWeaponSystemAssigned = true;
        }
        foreach (var shooter in rangeWeaponSystemInfoList)
        {
            bool chosen = shooter.rangeWeaponID == rangeWeaponID;
            // Going from shooter 1 to 2 turns 1 off and 2 on, while a third that is neither keeps
            // its state.
            if ((chosen || shooter.isCurrentWeapon) && shooter.mainSimpleWeaponSystem != null) shooter.mainSimpleWeaponSystem.Enabled = chosen;
            shooter.isCurrentWeapon = chosen;
        }
    }

    public void fireCurrentRangeWeapon()
    {
        if (!rangeAttacksActive || Chosen is not { } shot || currentSimpleWeaponSystem is not { } shooter) return;

        if (shot.useEventOnRangeWeapon) shot.eventOnRangeWeapon.Call();
        // Press and release follow each other in one call. The firing flag stays untouched, so
        // there is no stance to put back afterwards.
        shooter.inputShootWeaponOnPressDown();
        shooter.inputShootWeaponOnPressUp();
    }

    public void fireCurrentRangeWeaponByAttackRangeID(int newRangeID)
    {
        if (Choose(newRangeID)) fireCurrentRangeWeapon();
    }

    /// <returns>Whether the weapon has such shots.</returns>
    bool Choose(int newRangeID)
    {
        if (!rangeAttacksActive) return false;

        setCurrentRangeWeaponSystemByID(newRangeID);
        // A missing weapon gives -1, the same as a shot that isn't in its list.
        int index = currentMeleeWeaponRangeAttacksSystem == null ? -1
            : currentMeleeWeaponRangeAttacksSystem.rangeWeaponInfoList.FindIndex(shot => shot.rangeWeaponID == newRangeID);
        if (index < 0) return false;

        Log.If(showDebugPrint, $"Range ID detected {newRangeID}");
        currentRangeWeaponInfo = index;
        // Chosen reads the position stored just above, which was found in the list, so it can't be
        // null here.
        currentSimpleWeaponSystem?.setCustomprojectilePosition(Chosen.projectilePosition);
        return true;
    }

    public void startFireCurrentRangeWeapon()
    {
        if (!rangeAttacksActive || Chosen is not { } shot || currentSimpleWeaponSystem is not { } shooter) return;

        if (shot.useEventOnRangeWeapon) shot.eventOnRangeWeapon.Call();
        shooter.inputHoldOrReleaseShootWeapon(true);
        // Without this flag forceStopFireCurrentRangeWeapon returns early, and the stance and
        // aiming would stay changed.
        firingCurrentSimpleWeaponSystem = true;
        Log.If(showDebugPrint, "Star fire current range weapon");
        TakeStance(currentRangeWeaponSystemInfo, mainGrabbedObjectMeleeAttackSystem);
        Aim(true);
    }

    public void startFireCurrentRangeWeaponByAttackRangeID(int newRangeID)
    {
        Log.If(showDebugPrint, $"Start Fire Current Range Weapon By Attack Range ID {newRangeID}");
        if (Choose(newRangeID)) startFireCurrentRangeWeapon();
    }

    public void stopFireCurrentRangeWeapon()
    {
        if (rangeAttacksActive) forceStopFireCurrentRangeWeapon();
    }

    public void forceStopFireCurrentRangeWeapon()
    {
        // Makes repeated stops harmless. It also ensures that LeaveStance gets a shooter, since
        // the assigned flag is set together with currentRangeWeaponSystemInfo.
        if (!currentSimpleWeaponSystemAssigned || !firingCurrentSimpleWeaponSystem) return;

        currentSimpleWeaponSystem?.inputHoldOrReleaseShootWeapon(false);
        firingCurrentSimpleWeaponSystem = false;
        Log.If(showDebugPrint, "Stop fire current range weapon");
        LeaveStance(currentRangeWeaponSystemInfo, mainGrabbedObjectMeleeAttackSystem);
        Aim(false);
    }

    static void TakeStance(rangeWeaponSystemInfo shooter, grabbedObjectMeleeAttackSystem stance)
    {
        if (stance == null) return;

        // Saved only while the ID is -1. If strafe 3 was replaced by 5, a second start without a
        // stop would otherwise save 5 and lose the 3.
        if (shooter is { useStrafeMode: true, previousStrafeID: -1 })
        {
            (shooter.previousStrafeMode, shooter.previousStrafeID) = (stance.isStrafeModeActive(), stance.getCurrentStrafeID());
            stance.setStrafeModeState(true, shooter.strafeIDUsed);
        }
        if (shooter is not { setNewCrouchID: true, previousCrouchID: -1 }) return;

        shooter.previousCrouchID = stance.getCurrentCrouchID();
        stance.setCurrentCrouchIDValue(shooter.crouchIDUsed);
    }

    static void LeaveStance(rangeWeaponSystemInfo shooter, grabbedObjectMeleeAttackSystem stance)
    {
        // With 3 and true saved, exactly that comes back. With nothing saved the ID is -1, which
        // turns into strafe mode off and ID 0.
        if (shooter.useStrafeMode)
            stance?.setStrafeModeState(shooter.previousStrafeID >= 0 && shooter.previousStrafeMode, Math.Max(shooter.previousStrafeID, 0));
        if (shooter.setNewCrouchID) stance?.setCurrentCrouchIDValue(Math.Max(shooter.previousCrouchID, 0));
        (shooter.previousStrafeMode, shooter.previousStrafeID) = (false, -1);
        // Back to -1, so that the next TakeStance saves the stance afresh.
        shooter.previousCrouchID = -1;
    }

    void Aim(bool state)
    {
        mainPlayerController?.enableOrDisableAiminig(state);
        if (mainHeadTrack == null) return;

        mainHeadTrack.headTrackActiveWhileAiming = state;
        // At 0 the weight is neither set nor restored; the head track still learns whether he
        // aims.
        if (aimingActiveBodyWeight == 0) return;

        if (state) mainHeadTrack.setCameraBodyWeightValue(aimingActiveBodyWeight);
        else mainHeadTrack.setOriginalCameraBodyWeightValue();
    }

    public void inputSetAimState(bool state)
    {
        // Input counts only while the weapon can shoot; setAimState itself doesn't ask.
        if (rangeAttacksActive) setAimState(state);
    }

    public void inputToggleAimState() => inputSetAimState(!aimingActive);

    public void setAimState(bool state)
    {
        // Keeps the events from being raised again when the state is the same.
        if (state == aimingActive) return;

        aimingActive = state;
        checkEventsOnStateChange(state);
    }

    public void checkEventsOnStateChange(bool state)
    {
        if (useEventsOnAim) (state ? eventOnStartAiming : eventOnStopAiming).Call();
    }

    public void enableCustomReticle(string reticleName) => mainPlayerCamera?.enableOrDisableCustomReticle(true, reticleName);
    public void disableCustomReticle(string reticleName) => mainPlayerCamera?.enableOrDisableCustomReticle(false, reticleName);
    public void disableAllCustomReticle() => mainPlayerCamera?.disableAllCustomReticle();

    /// <summary>What shoots, and how the character stands meanwhile.</summary>
    public class rangeWeaponSystemInfo
    {
        public string Name = "";
        public int rangeWeaponID;
        [RunTime] public bool isCurrentWeapon;
        public bool useStrafeMode;
        public int strafeIDUsed;
        public bool setNewCrouchID;
        public int crouchIDUsed;
        public simpleWeaponSystem mainSimpleWeaponSystem;

        // -1 while nothing was changed
        [RunTime] public bool previousStrafeMode;
        [RunTime] public int previousStrafeID = -1, previousCrouchID = -1;
    }
}
