/*
 * Moves the weapons between third person, first person and full-body awareness, where the camera
 * sits in the head of the body. setCurrentWeaponsParent switches between the first two: it ends
 * the aim, puts the weapons away in the old view, hangs them anew and takes them up again if they
 * were carried. setFullBodyAwarenessActiveState handles the third and hangs weaponsParent under
 * the camera pivot. A weapon in motion during that switch is marked in comesIntoView, and
 * ComeIntoView places it later. The methods share the carrying and aiming flags and
 * fullBodyAwarenessActive, so the order in which these change matters.
 */
namespace Qorvel;

/// <remarks>What the weapons hang from in each view.</remarks>
public partial class playerWeaponsManager
{
    /// <summary>Holds all weapons, and hangs from one of the two below it.</summary>
    public Transform weaponsParent;
    public Transform thirdPersonParent, firstPersonParent;
    /// <summary>Where it lies there.</summary>
    public Transform weaponsTransformInThirdPerson, weaponsTransformInFirstPerson;
    /// <summary>
    /// Local position of weaponsParent under the camera pivot, set together with a neutral
    /// rotation.
    /// </summary>
    public Vector3 fullBodyAwarenessWeaponsParentOffsetPosition = new(-0.0941f, -1.68f, 0);

    /// <summary>Draws the weapons of first person.</summary>
    public Camera weaponsCamera;
    public string weaponsLayer = "";

    /// <summary>Weapons don't give way to walls.</summary>
    public bool ignoreCheckSurfaceCollisionThirdPerson, ignoreCheckSurfaceCollisionFirstPerson;
    public bool ignoreParentWeaponOutsidePlayerBodyWhenNotActive;

    /// <summary>A box that follows the weapon and keeps it out of walls.</summary>
    public bool useExtraColliderOnFireWeaponOnFBA, useExtraColliderOnFireWeaponsOnThirdPerson;
    public Transform extraColliderOnFireWeaponOnFBATransform;
    public BoxCollider extraColliderOnFireWeaponOnFBA;

    [RunTime] public bool firstPersonActive, fullBodyAwarenessActive, lockedCameraActive;

    /// <summary>Begins in full-body awareness, as it does when the camera does.</summary>
    public bool fullBodyAwarenessActiveOnStart;

    void BeginInView()
    {
        if (!fullBodyAwarenessActiveOnStart && playerCameraManager is not { fullBodyAwarenessActive: true }) return;

        setFullBodyAwarenessActiveState(true, false, currentPivotCameraTransform ?? playerCameraManager?.getPivotCameraTransform());
    }

    public void setFirstPersonViewActiveState(bool state) => firstPersonActive = state;
    public void setLockedCameraActiveState(bool state) => lockedCameraActive = state;

    /// <summary>Brings whatever is in the hands into the view that begins, without drawing it anew.</summary>
    public void setCurrentWeaponsParent(bool isFirstPersonActive)
    {
        isThirdPersonView = !isFirstPersonActive;
        StopAiming();
        // Only the view being left is cleared, and its answer, whether a weapon was in the hands,
        // decides if the new view takes it up. It comes before setWeaponsParent, which hangs the
        // weapons anew.
        bool carried = isFirstPersonActive ? LeaveThirdPerson() : LeaveFirstPerson();
        playerCameraManager?.setOriginalRotationSpeed();
        setWeaponsParent(isFirstPersonActive, false);

        if (carried && isFirstPersonActive) DrawBeforeEyes();
        else if (carried) TakeIntoHands();
        bool restsInHand = carried && !isFirstPersonActive && playerManager is { crouching: true };
        if (restsInHand) enableOrDisableIKOnHands(false);
        ForEachInUse(weapon =>
        {
            weapon.checkHandsPosition();
            // The pause survives in one case alone: a carried weapon that comes into third person
            // while the character isn't crouching.
            if (restsInHand || !carried || isFirstPersonActive) weapon.IKPausedOnHandsActive = false;
            if (restsInHand) weapon.adjustWeaponPositionToDeactivateIKOnHands();
        });
    }

    // an aim belongs to its view
    void StopAiming()
    {
        if (!isAimingWeapons()) return;

        // Read before the next line clears it, because only an aim in first person has its field
        // of view changed back at the end.
        bool inFirstPerson = aimingInFirstPerson;
        aimingInThirdPerson = aimingInFirstPerson = aimModeInputPressed = false;
        activateOrDeactivateAimMode(false);
        enableOrDisableWeaponCursor(false);
        EachGun(static gun => gun.setWeaponAimState(false, false));
        if (inFirstPerson) changeCameraFov(false);
    }

    bool LeaveThirdPerson()
    {
        bool carried = carryingWeaponInThirdPerson;
        if (carried) setCarryingWeaponInThirdPersonState(false);
        ForEachInUse(weapon =>
        {
            if (carried) IKManager?.setIKWeaponState(false, weapon.thirdPersonWeaponInfo, false, weapon.getWeaponSystemName());
            // The moving test covers a weapon caught between holster and hand, which the carrying
            // flag alone could miss.
            if (carried || weapon.moving) weapon.quickKeepWeaponThirdPerson();
        });
        if (carried) EachGun(static gun => Carry(gun, thirdPerson: false, firstPerson: true));
        return carried;
    }

    bool LeaveFirstPerson()
    {
        bool carried = carryingWeaponInFirstPerson;
        if (carried)
        {
            // Ends a change of weapons that was still under way, so that it doesn't go on in third
            // person.
            changingWeapon = keepingWeapon = changingDualWeapon = false;
            setCarryingWeaponInFirstPersonState(false);
            enableOrDisableWeaponsHUD(false);
        }
        ForEachInUse(weapon =>
        {
            if (carried || weapon.moving) weapon.quickKeepWeaponFirstPerson();
        });
        if (carried) EachGun(static gun => Carry(gun, thirdPerson: true, firstPerson: false));
        return carried;
    }

    // nobody hears that the view changes
    static void Carry(playerWeaponSystem gun, bool thirdPerson, bool firstPerson)
    {
        gun.enableHUD(false);
        gun.setPauseDrawKeepWeaponSound();
        gun.setWeaponCarryState(thirdPerson, firstPerson);
    }

    void DrawBeforeEyes()
    {
        EachGun(static gun => gun.setPauseDrawKeepWeaponSound());
        // the next frame draws a single one
        if (!usingDualWeapon) changingWeapon = keepingWeapon = true;
        else
        {
            EachGun(static gun => gun.setWeaponCarryStateAtOnce(false));
            if (canMove && weaponsModeActive && !playerIsBusy() && checkIfWeaponsAvailable()) drawDualWeapons();
        }
    }

    void TakeIntoHands()
    {
        setCarryingWeaponInThirdPersonState(true);
        enableOrDisableWeaponsHUD(true);
        updateWeaponHUDInfo();
        ForEachInUse(static weapon => weapon.quickDrawWeaponThirdPerson());
        // A single weapon must be current here. For two, the hands are set up only if both weapons
        // are known.
        if (!usingDualWeapon) IKManager?.quickDrawWeaponState(currentIKWeapon.thirdPersonWeaponInfo);
        else if (currentRightIKWeapon is { } right && currentLeftIkWeapon is { } left)
        {
            IKManager?.setUsingDualWeaponState(true);
            IKManager?.quickDrawWeaponStateDualWeapon(right.thirdPersonWeaponInfo, true);
            IKManager?.quickDrawWeaponStateDualWeapon(left.thirdPersonWeaponInfo, false);
        }
        enableOrDisableWeaponCursor(false);
    }

    /// <summary>Hangs all weapons where the view needs them, those that aren't in use in their holsters.</summary>
    /// <param name="addingOnRunTime">One has just come, and the others stay as they are.</param>
    public void setWeaponsParent(bool isFirstPerson, bool addingOnRunTime)
    {
        if (!isFirstPerson) enableOrDisableWeaponsCamera(false);
        HangWeapons(isFirstPerson);

        foreach (var weapon in weaponsList)
        {
            if (weapon == null || weapon.weaponSystemManager is not { } gun) continue;

            setWeaponPartLayerFromCameraView(gun.weaponSettings.weaponMesh, isFirstPerson);
            // First person switches the mesh of each enabled weapon off; third person switches it
            // on, except for one that hides while unused, whose mesh is left as it is by this
            // step.
            if (weapon.weaponEnabled && (isFirstPerson || !checkIfHideWeaponMeshWhenNotUsed(weapon.hideWeaponIfKeptInThirdPerson)))
                weapon.enableOrDisableWeaponMesh(!isFirstPerson);
            if (!addingOnRunTime) PutAway(weapon, isFirstPerson);
            if (!isFirstPerson)
            {
                weapon.enableOrDisableFirstPersonArms(false);
                gun.resetWeaponMeshTransform();
            }
            gun.changeHUDPosition(true);
            weapon.setCurrentSwayInfo(true);
        }
        if (!addingOnRunTime) IKManager?.stopIKWeaponsActions();
    }

    /// <summary>The camera moves into the head of the body, or out again.</summary>
    public void setFullBodyAwarenessActiveState(bool state, bool settingInEditor, Transform pivotCameraTransform)
    {
        // Taken at the start, so a key held on entry starts the aim again further down, in the new
        // view.
        bool aimsOn = aimKeyHeld;
        // Compares with the old value and so must stand before the assignment below; a repeated
        // call with the same state doesn't stop the aim.
        if (aimingInThirdPerson && state != fullBodyAwarenessActive) aimCurrentWeapon(false);
        TurnUpperBody(false, atOnce: true);
        fullBodyAwarenessActive = ignoreUpperBodyRotationSystem = state;
        currentPivotCameraTransform = pivotCameraTransform;
        // In the editor the start flag and the weapons' own flags are set, but nothing is hung
        // elsewhere.
        if (settingInEditor)
        {
            fullBodyAwarenessActiveOnStart = state;
            foreach (var weapon in weaponsList) weapon?.setFullBodyAwarenessActiveState(state);
        }
        else setFullBodyAwarenessWeaponsParentState(state, pivotCameraTransform);
        headTrackManager?.setFullBodyAwarenessActiveState(state);
        if (carryingWeaponInThirdPerson) enableOrDisableWeaponCursor(state);

        // each view has an aim of its own
        if (aimsOn) inputStartOrStopAimWeapon(true);
        comesIntoView = isUsingWeapons() && currentWeaponIsMoving();
        // Positions are left alone for a weapon in motion, which ComeIntoView handles, during an
        // action, and when leaving while crouched, where PutHandsOn has already adjusted a carried
        // weapon.
        if (!isUsingWeapons() || comesIntoView || playerManager is { actionActive: true } || !state && playerManager is { crouching: true }) return;

        ForEachInUse(weapon =>
        {
            // Skips just one case: leaving with two weapons, for a hand that rests.
            if (state || !usingDualWeapon || !RestsInHand(weapon)) weapon.updateWeaponWalkPositionToFullBodyAwarenessState(state);
        });
    }

    /// <summary>It was just being moved as the view changed, and has to go where this one sees it afterwards.</summary>
    bool comesIntoView;

    void ComeIntoView()
    {
        if (!isUsingWeapons()) comesIntoView = false;
        // While something is in the way the flag stays set, so a later call can finish; the view
        // is read then, not remembered, so two quick switches end in the last one.
        if (!comesIntoView || changingWeapon || currentWeaponIsMoving() || isAimingWeapons() || playerManager is { actionActive: true }) return;

        comesIntoView = false;
        ForEachInUse(weapon => weapon.updateWeaponWalkPositionToFullBodyAwarenessState(fullBodyAwarenessActive));
    }

    public void setFullBodyAwarenessWeaponsParentState(bool state, Transform pivotCameraTransform)
    {
        // Entering without a pivot hangs nothing elsewhere, yet the weapons are still told the new
        // state.
        if (!state) HangWeapons(firstPerson: false);
        else if (weaponsParent != null && pivotCameraTransform != null)
        {
            weaponsParent.SetParent(pivotCameraTransform);
            weaponsParent.SetLocalPose(fullBodyAwarenessWeaponsParentOffsetPosition, Quaternion.Identity);
        }
        foreach (var weapon in weaponsList)
        {
            if (weapon == null) continue;

            weapon.setFullBodyAwarenessActiveState(state);
            weapon.setCurrentSwayInfo(true);
        }

        // Weight 1 applies only with a weapon in the hands; otherwise the original weight returns,
        // provided weapons mode is on.
        if (state && carryingWeaponInThirdPerson) headTrackManager?.setCameraBodyWeightValue(1);
        else if (weaponsModeActive) setOriginalCameraBodyWeightValue();

        if (carryingWeaponInThirdPerson)
        {
            PutHandsOn(state);
            checkExtraColliderOnFireWeaponOnFBA(true);
            EachGun(static gun => gun.checkWeaponDrawEventsOnFullBodyAwarenessChangeState());
        }
        setLastTimeMoved();
    }

    // seen from within, both hands are always on the weapon; from outside it may rest in one
    void PutHandsOn(bool state)
    {
        bool crouches = playerManager is { crouching: true };
        ForEachInUse(weapon =>
        {
            bool rests = RestsInHand(weapon);
            // Unless the character crouches, a weapon that doesn't rest is skipped, except when
            // two weapons enter full-body awareness: then both get their hands.
            if (!crouches && !rests && !(state && usingDualWeapon)) return;

            // such a hand lets go in the way of the view that it leaves
            if (!state && rests) Tell(weapon, true);
            weapon.enableOrDisableIKOnHandsFromFBAStateChange(state);
            if (state) return;

            // Back to false before the adjustment, which belongs to the view being entered.
            if (rests) Tell(weapon, false);
            weapon.adjustWeaponPositionToDeactivateIKOnHands();
        });

        void Tell(IKWeaponSystem weapon, bool active)
        {
            // The manager and the weapon each keep this flag, so both are changed together.
            fullBodyAwarenessActive = active;
            weapon.setFullBodyAwarenessActiveState(active);
        }
    }

    /// <summary>As long as it isn't aimed.</summary>
    bool RestsInHand(IKWeaponSystem weapon)
    {
        var poses = weapon.thirdPersonWeaponInfo;
        // With two weapons, whichever isn't the right one is taken for the left. The cast gives
        // the poses a common type.
        return (!usingDualWeapon ? poses
            : (weaponPoses)(weapon == currentRightIKWeapon ? poses.rightHandDualWeaopnInfo : poses.leftHandDualWeaponInfo)).deactivateIKIfNotAiming;
    }

    /// <summary>Lets the right camera draw all of an object.</summary>
    public void setWeaponPartLayer(SceneObject weaponPart) => setWeaponPartLayerFromCameraView(weaponPart, playerCameraManager?.isFirstPersonActive() ?? false);

    public void setWeaponPartLayerFromCameraView(SceneObject weaponPart, bool firstPersonActive)
    {
        // Full-body awareness keeps the layers as they are. firstPersonActive here is the
        // argument, which hides the field of the same name.
        if (weaponPart == null || fullBodyAwarenessActive || playerCameraManager?.isFullBodyAwarenessEnabled() == true) return;

        // A negative answer for the layer name becomes 0, the layer also used in third person.
        Show(weaponPart.Transform, firstPersonActive ? Math.Max(Layers.Find(weaponsLayer), 0) : 0);

        static void Show(Transform part, int layer)
        {
            part.SceneObject.Layer = layer;
            foreach (var child in part.Children) Show(child, layer);
        }
    }
}
