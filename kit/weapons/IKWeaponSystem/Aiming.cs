/*
 * Raises the weapon to the aim pose in third person and lowers it again, and keeps the cursor in
 * step with walls and running. aimOrDrawWeaponThirdPerson sets the target and starts AimOrLower,
 * which takes the weapon out of a resting hand, moves it if MovesToAim agrees, and then sets the
 * hold of the hands. The target pose, the aiming flag and the movement routine are shared with the
 * rest of the class, so a new movement has to stop the old one first.
 */
namespace Qorvel;

/// <remarks>Up to the eye and down again.</remarks>
public partial class IKWeaponSystem
{
    public bool canAimInFirstPerson;
    /// <summary>0 for the camera's own.</summary>
    public float aimFovValue;
    public float aimFovSpeed;

    public bool headLookWhenAiming;
    public float headLookSpeed;
    public Transform headLookTarget;

    /// <summary>The view turns more slowly while it is aimed.</summary>
    public bool useLowerRotationSpeedAimed;
    public float verticalRotationSpeedAimedInFirstPerson = 4, horizontalRotationSpeedAimedInFirstPerson = 4;
    public bool useLowerRotationSpeedAimedThirdPerson;
    public float verticalRotationSpeedAimedInThirdPerson = 4, horizontalRotationSpeedAimedInThirdPerson = 4;

    /// <summary>
    /// Set when the order is given, so it is already true while the weapon is still on its way up.
    /// </summary>
    [RunTime] public bool aiming;
    [RunTime] public bool aimingWeaponInProcess;
    [RunTime] public Transform currentHeadLookTarget;

    /// <summary>Up to the eye, or down to where it is carried.</summary>
    public void aimOrDrawWeaponThirdPerson(bool state)
    {
        // A refused call changes nothing, not even aiming.
        if (!currentWeapon || !IsReady()) return;

        // Set before the animator, the pose and the routine are dealt with, since they read it.
        aiming = state;
        if (carrying) checkIfSetNewAnimatorWeaponID();

        // what fires from the hip in this view is aimed, but not lifted
        bool lifted = aiming && (!fullBodyAwarenessActive || weaponsManager is { aimModeInputPressed: true });
        HeadFor(aiming ? thirdPersonPoses.aimPosition : thirdPersonPoses.walkPosition, lifted ? FBAPose.Aim : carriedPose);
        // The old routine must end before the new one starts, or two would pull at the same
        // weapon. Without a new one, because the component is off or aim movement is paused,
        // aiming and the bearer's speed still change.
        stopWeaponMovement();
        if (ActiveAndEnabled && weaponsManager is not { pauseWeaponAimMovementActive: true }) weaponMovement = StartRoutine(AimOrLower());

        disableOtherWeaponsStates();
        setPlayerControllerMovementValues();
        setLastTimeMoved();
        if (aiming && thirdPersonWeaponInfo.useSwayInfo) resetSwayValue();
    }

    IEnumerator<Wait> AimOrLower()
    {
        aimingWeaponInProcess = true;
        // Kept in a local, because TakeFromHand clears IKPausedOnHandsActive and the steps after
        // the movement still need the answer.
        bool restsInHand = checkIfDeactivateIKIfNotAimingActive() || IKPausedOnHandsActive;
        if (restsInHand) TakeFromHand();
        else weaponTransform.SetParent(carriedBy);

        if (MovesToAim(restsInHand))
        {
            // who fires without having aimed wants the shot now
            const float hurried = 10;
            moving = true;
            // A shot from the hip multiplies the speed by ten: 3 becomes 30. Lowering keeps the
            // plain speed.
            float speed = thirdPersonWeaponInfo.aimMovementSpeed * (aiming && weaponsManager is { aimingWeaponFromShooting: true } ? hurried : 1);
            // Stepped by hand inside this routine, so stopping weaponMovement stops the inner
            // movement with it.
            for (var way = moveWeaponToPositionCoroutine(speed); way.MoveNext();) yield return way.Current;
            moving = false;
        }

        if (restsInHand)
        {
            if (!aiming) LetRestInHand();
            // Both hands hold with 1 while aiming and let go with 0 when it is lowered.
            int hold = aiming ? 1 : 0;
            setHandsIKTargetValue(hold, hold);
            setElbowsIKTargetValue(hold, hold);
            setGrabbingHandStateOnSingleHand(carryingWeapon: true, handInPosition: aiming);
        }
        aimingWeaponInProcess = false;
        // who aims while he draws has it as well
        carryingWeapon = carrying;
        // For a crouching bearer the hands give up their IK once the weapon is down, unless the
        // weapon ignores crouching.
        if (carrying && !aiming && !ignoreCrouchWhileWeaponActive && !fullBodyAwarenessActive && isPlayerCrouching()) enableOrDisableIKOnHands(false);
    }

    void TakeFromHand()
    {
        // actionActive is cleared only along with the pause. MovesToAim runs later and would
        // refuse the movement if it were still set.
        if (IKPausedOnHandsActive) actionActive = IKPausedOnHandsActive = false;
        if (aiming)
        {
            foreach (var hand in drawHands) setHandDeactivateIKStateToDisable(hand);
            weaponTransform.SetParent(carriedBy);
        }
        HoldWithDrawHand();
    }

    void LetRestInHand()
    {
        foreach (var hand in drawHands)
        {
            Freeze(hand, hand.position);
            PutInto(hand);
        }
    }

    bool MovesToAim(bool restsInHand)
    {
        const float near = .04f;
        // A weapon that rests in the hand is not moved when lowered; LetRestInHand leaves it to
        // the hand.
        if (actionActive || weaponSystemManager is { reloadingWithAnimationActive: true } || restsInHand && !aiming) return false;

        // Outside full body awareness it moves regardless of distance. Within it, without the aim
        // input, a weapon .03 from its target stays and one .05 away moves.
        return !fullBodyAwarenessActive || weaponsManager is { aimModeInputPressed: true }
            || Vector3.Distance(weaponTransform.LocalPosition, weaponPositionTarget) > near;
    }

    /// <summary>Hides the reticle before a wall, if the weapon wants that, and tells that a shot would go into it.</summary>
    void setWeaponRegularCursorState(bool firstPersonActive)
    {
        if (weaponsManager == null) return;
        // the other one of the pair may still be free
        if (firstPersonActive && ofPair && surfaceDetected
            && weaponsManager is not { currentRightIKWeapon.surfaceDetected: true, currentLeftIkWeapon.surfaceDetected: true }) return;

        // The wall decides together with the setting of the view, while the unable-to-shoot mark
        // below follows the wall alone.
        cursorHidden = surfaceDetected && (firstPersonActive ? firstPersonWeaponInfo : thirdPersonWeaponInfo).hideCursorOnCollision;
        weaponsManager.enableOrDisableGeneralWeaponCursor(!cursorHidden);
        weaponsManager.enableOrDisableWeaponCursorUnableToShoot(surfaceDetected);
        weaponsManager.checkIfAnyReticleActive();
    }

    void checkCursorState(bool firstPersonActive)
    {
        if (weaponsManager == null) return;

        if ((firstPersonActive ? firstPersonWeaponInfo : thirdPersonWeaponInfo).hideCursorOnRun)
        {
            // Running hides the cursor and its end brings it back. A weapon without
            // hideCursorOnRun leaves cursorHidden alone, so a wall's claim on it stands.
            cursorHidden = weaponInRunPosition;
            weaponsManager.enableOrDisableGeneralWeaponCursor(!cursorHidden);
        }
        if (firstPersonWeaponInfo.useSwayInfo || thirdPersonWeaponInfo.useSwayInfo) setCurrentSwayInfo(!weaponInRunPosition);
        weaponsManager.checkIfAnyReticleActive();
    }

    /// <summary>Both hands have it.</summary>
    public bool isWeaponHandsOnPositionToAim() => thirdPersonWeaponInfo.handsInfo.Count(hand => hand.handInPositionToAim) == 2;
    /// <summary>
    /// Looks at the first hand of that side; an empty list gives false.
    /// </summary>
    public bool isRightWeaponHandOnPositionToAim() => thirdPersonWeaponInfo.rightHandDualWeaopnInfo.handsInfo is [{ handInPositionToAim: true }, ..];
    public bool isLeftWeaponHandOnPositionToAim() => thirdPersonWeaponInfo.leftHandDualWeaponInfo.handsInfo is [{ handInPositionToAim: true }, ..];
    public bool isPlayerCameraFirstPersonActive() => weaponsManager != null && weaponsManager.firstPersonActive;
}
