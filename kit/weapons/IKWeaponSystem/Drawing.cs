/*
 * Brings the weapon from its holster to the hands and back in third person, and tells the bearer's
 * animator, aim limits and speed about it. drawOrKeepWeaponThirdPerson records the wish through
 * SetOut and starts DrawOrKeep, which picks one of three ways: an animation, a curve or a path of
 * points. carrying is what is wanted and carryingWeapon what has been reached, so they differ
 * while the weapon is on its way. SetOut stops the running routine before another starts, which
 * keeps one direction in force through a whole run.
 */
namespace Qorvel;

/// <remarks>Its way from the holster to the hands and back, and what its bearer does differently with it.</remarks>
public partial class IKWeaponSystem
{
    // which animations the character moves with
    public bool setNewAnimatorWeaponID;
    /// <summary>
    /// Used while the weapon is carried outside first person, and only if setNewAnimatorWeaponID is
    /// set.
    /// </summary>
    public int newAnimatorWeaponID;
    public bool setNewAnimatorDualWeaponID = true;
    /// <summary>
    /// Without setNewAnimatorDualWeaponID a pair uses newAnimatorWeaponID instead.
    /// </summary>
    public int newAnimatorDualWeaponID;
    /// <summary>For one weapon in one hand, whose bearer has the other one free.</summary>
    public int newAnimatorOneHandWeaponID;
    public bool setNewAnimatorCrouchID;
    public int newAnimatorCrouchID;
    /// <summary>
    /// When false, lowering the weapon while crouching also takes the hands' IK off; see
    /// AimOrLower.
    /// </summary>
    public bool ignoreCrouchWhileWeaponActive = true;

    // how its upper body follows the aim; angles in degrees
    public float extraRotation;
    public bool setUpperBodyBendingMultiplier;
    public float horizontalBendingMultiplier = 1, verticalBendingMultiplier = 1;
    public bool followFullRotationPointDirection;
    public Vector2 followFullRotationClampX = new(80, 80), followFullRotationClampY = new(40, 1), followFullRotationClampZ = new(80, 80);
    public bool useNewMaxAngleDifference;
    /// <summary>
    /// Applied while the weapon is carried outside first person; otherwise LimitAim restores the
    /// original limits.
    /// </summary>
    public float horizontalMaxAngleDifference = 90, verticalMaxAngleDifference = 90;
    public bool pivotPointRotationActive = true;

    /// <summary>
    /// The first two tell the direction of the way, the third that an animation shows it.
    /// DrawOrKeep clears all three as its last step.
    /// </summary>
    [RunTime] public bool drawingWeaponInProcess, holsteringWeaponInProcess, drawKeepWeaponAnimationInProcess;

    /// <summary>
    /// A weapon already in its holster starts no routine when it is to be kept. Under full body
    /// awareness the animator keeps its id until DrawOrKeep has finished; otherwise it is given
    /// back here.
    /// </summary>
    public void drawOrKeepWeaponThirdPerson(bool state)
    {
        if (!IsReady()) return;

        bool wasOut = SetOut(state);
        if (ActiveAndEnabled && (state || wasOut)) weaponMovement = StartRoutine(DrawOrKeep());
        // Comes after SetOut, because the bearer's speed is chosen from carrying and aiming.
        ForgetPoses();
        setLastTimeMoved();
        // from within the head one sees the hands until it is away
        if (!state && !fullBodyAwarenessActive) checkIfSetNewAnimatorWeaponID();
    }

    /// <summary>What every way into the hands, and out of them, begins with.</summary>
    /// <returns>Whether it was out of its holster already.</returns>
    bool SetOut(bool state)
    {
        // Read before carrying is overwritten. moving counts as well, so a weapon caught halfway
        // is still brought to its holster.
        bool wasOut = carrying || carryingWeapon || moving;
        carrying = state;
        if (state)
        {
            checkIfSetNewAnimatorWeaponID();
            setWeaponParent(true);
        }
        else if (wasOut) aiming = false;

        stopWeaponMovement();
        return wasOut;
    }

    IEnumerator<Wait> DrawOrKeep()
    {
        moving = true;
        (drawingWeaponInProcess, holsteringWeaponInProcess) = (carrying, !carrying);
        // Decided once for the whole way, so a setting changed meanwhile can't leave it half
        // animated.
        bool animated = drawKeepWeaponAnimationInProcess = isUseDrawKeepWeaponAnimationActive();
        bool restsInHand = checkIfDeactivateIKIfNotAimingActive() || IKPausedOnHandsActive;
        if (carrying)
        {
            // With an animation it stays in the holster until the hand gets there; otherwise it
            // leaves now, as the ways below move it.
            if (!animated) weaponTransform.SetParent(Transform);
            enableOrDisableWeaponMesh(true);
            if (weaponSystemManager != null) weaponSystemManager.changeHUDPosition(true);
            resetElbowIKPositions();
        }
        else
        {
            // A weapon lying in the hand would follow that hand, so it returns to the bearer
            // before it is moved.
            if (restsInHand)
            {
                foreach (var hand in drawHands) setHandDeactivateIKStateToDisable(hand);
                weaponTransform.SetParent(Transform);
            }
            DropElbows();
        }

        // An animation goes before the curve, and the curve before the path. The inner routines
        // are stepped from here, so stopping this one ends them too.
        foreach (var wait in animated ? carrying ? DrawWithAnimation() : KeepWithAnimation() : thirdPersonPoses.useBezierCurve ? FollowCurve()
            : FollowPath(restsInHand)) yield return wait;

        // The elbows of the drawing hands come in after a draw. A keep without animation still has
        // to reach the holster, while KeepWithAnimation has put it there itself.
        if (carrying)
            foreach (var hand in drawHands) hand.elbowInfo.targetValue = 1;
        else if (!animated)
            foreach (var wait in GoIntoHolster()) yield return wait;

        moving = false;
        // From here on the wish and the state agree again.
        carryingWeapon = carrying;
        if (carrying) Settle(animated);
        else
        {
            HideIfKept();
            setWeaponParent(false);
            // A pause of the hands belongs to the weapon in use and must not meet the next draw.
            IKPausedOnHandsActive = false;
            if (fullBodyAwarenessActive) checkIfSetNewAnimatorWeaponID();
        }
        setLastTimeMoved();
        drawingWeaponInProcess = holsteringWeaponInProcess = drawKeepWeaponAnimationInProcess = false;
    }

    /// <summary>It has arrived, and the other hand may come.</summary>
    void Settle(bool animated)
    {
        // An animated draw has placed both hands already, and in a pair the other hand has its own
        // weapon.
        if (!ofPair && !animated) weaponsManager?.grabWeaponWithNoDrawHand();
        if (usingWeaponAsOneHandWield)
        {
            // isWeaponHandsOnPositionToAim counts two hands, so the one that holds nothing is
            // marked as well.
            foreach (var hand in thirdPersonWeaponInfo.handsInfo) hand.handInPositionToAim = true;
            weaponsManager?.IKManager?.checkHandsInPosition(true);
        }
        // Past this line the weapon rests in the hand: it follows the hand, and IK lets the arms
        // go.
        if (!checkIfDeactivateIKIfNotAimingActive() && !IKPausedOnHandsActive) return;

        foreach (var hand in drawHands)
        {
            Freeze(hand, hand.position);
            PutInto(hand);
        }
        setHandsIKTargetValue(0, 0);
        setElbowsIKTargetValue(0, 0);
    }

    /// <summary>
    /// Three points are passed as 0, 1, 2 on a draw and as 2, 1, 0 on a keep. An empty path takes
    /// no time, and an empty deactivateIKDrawPath gives way to keepPath.
    /// </summary>
    IEnumerable<Wait> FollowPath(bool restsInHand)
    {
        var poses = thirdPersonPoses;
        var path = restsInHand && poses.deactivateIKDrawPath.Count > 0 ? poses.deactivateIKDrawPath : poses.keepPath;
        for (int i = 0; i < path.Count; i++)
            foreach (var wait in Approach(path[carrying ? i : path.Count - 1 - i])) yield return wait;

        // Outside full body awareness the last point of the path is where it is carried, so no
        // further step follows.
        if (!carrying || !fullBodyAwarenessActive) yield break;

        HeadFor(poses.walkPosition, isPlayerCrouching() ? FBAPose.Crouch : FBAPose.Walk);
        foreach (var wait in Approach(weaponPositionTarget, weaponRotationTarget)) yield return wait;
    }

    /// <summary>
    /// Without a spline a draw goes straight to the carried pose, and a keep leaves the whole way
    /// to GoIntoHolster.
    /// </summary>
    IEnumerable<Wait> FollowCurve()
    {
        var poses = thirdPersonPoses;
        if (poses.spline is { } way)
        {
            // A keep runs along the curve backwards, so the weapon first has to come to its far
            // end.
            if (!carrying)
                foreach (var wait in Approach(way.GetLookTransform(1))) yield return wait;
            for (float share = 0; share < 1;)
            {
                share += Maths.ShareOf(Time.FrameTime, poses.bezierDuration);
                // At a share of .25 a draw is a quarter along the curve, and a keep three
                // quarters.
                float at = carrying ? share : 1 - share;
                weaponTransform.Position = way.GetPoint(at);
                weaponTransform.LocalRotation = Quaternion.Blend(weaponTransform.LocalRotation, Quaternion.Euler(way.GetLookDirection(at)),
                    Time.FrameTime * poses.lookDirectionSpeed);
                yield return Wait.Frame;
            }
        }
        if (!carrying) yield break;

        // A weapon of a pair, or one that was until now, is carried at the pose of its side.
        HeadFor((ofPair || weaponConfiguredAsDualWeaponPreviously ? SideOf(thirdPersonWeaponInfo) : poses).walkPosition, FBAPose.Walk);
        foreach (var wait in Approach(weaponPositionTarget, weaponRotationTarget)) yield return wait;
    }

    IEnumerable<Wait> GoIntoHolster()
    {
        if (Holster is { } holster) weaponTransform.SetParent(holster);
        // Noted before weaponConfiguredAsDualWeaponPreviously is cleared below. That flag lets a
        // weapon that has just left its pair still go to the holster of its side.
        bool wasOfPair = ofPair || weaponConfiguredAsDualWeaponPreviously;
        foreach (var wait in Approach((wasOfPair ? SideOf(thirdPersonWeaponInfo) : (weaponPoses)thirdPersonWeaponInfo).keepPosition)) yield return wait;

        setHandsIKTargetValue(0, 0);
        setElbowsIKTargetValue(0, 0);
        // In a pair one hand belongs to each weapon, so the first of that side is enough.
        foreach (var hand in wasOfPair ? SideOf(thirdPersonWeaponInfo).handsInfo.Take(1) : drawHands)
        {
            hand.handInPositionToAim = false;
            Freeze(hand, hand.position);
        }
        weaponConfiguredAsDualWeaponPreviously = false;
        checkWeaponSidePosition();
    }

    /// <summary>
    /// Under full body awareness the action names and delays come from the first person settings,
    /// though the poses used are those of third person.
    /// </summary>
    IKWeaponInfo animationInfo => fullBodyAwarenessActive ? firstPersonWeaponInfo : thirdPersonWeaponInfo;

    /// <summary>
    /// weaponsManager is not null here: without it isUseDrawKeepWeaponAnimationActive is false, and
    /// this way isn't taken.
    /// </summary>
    IEnumerable<Wait> DrawWithAnimation()
    {
        weaponsManager.activateCustomAction(animationInfo.drawWeaponActionName);
        // The hand must reach the holster first. With a delay of .4 the weapon changes over .4
        // seconds after the action begins.
        yield return Wait.Seconds(animationInfo.delayToPlaceWeaponOnHandOnDrawAnimation);

        weaponsManager.stopFreeFireOnDrawWeaponWithAnimation();
        RestInHand();
        foreach (var wait in RestOfAction()) yield return wait;

        // Both hands take their places on the weapon before IK comes back, so it has points to
        // pull them to.
        foreach (var hand in hands)
        {
            Freeze(hand, hand.position);
            hand.transformFollowByHand = hand.position;
            hand.handInPositionToAim = true;
        }
        var body = weaponsManager.IKManager;
        if (checkIfDeactivateIKIfNotAimingActive()) body?.quickDrawWeaponState(thirdPersonWeaponInfo);
        else
        {
            // IK is about to lead the hands to the weapon, so the weapon must no longer hang on a
            // hand.
            weaponTransform.SetParent(Transform);
            body?.setUsingWeaponsState(true);
            setElbowsIKTargetValue(1, 1);
            setHandsIKTargetValue(1, 1);
            HeadFor(thirdPersonPoses.walkPosition, isPlayerCrouching() ? FBAPose.Crouch : FBAPose.Walk);
            foreach (var wait in Approach(weaponPositionTarget, weaponRotationTarget)) yield return wait;
        }
        body?.checkHandsInPosition(true);
    }

    IEnumerable<Wait> KeepWithAnimation()
    {
        // A distance, an angle in degrees and a time in seconds.
        const float lowered = .1f, turned = -20, beforeAction = .5f;
        // At once means that the draw hand doesn't take the weapon over first, and the half second
        // before the action is left out.
        bool atOnce = isDeactivateIKIfNotAimingActive() || thirdPersonWeaponInfo.useQuickDrawKeepWeapon
            || weaponsManager.forceWeaponToUseQuickDrawKeepWeaponActive;
        // Here the weapon is lowered and turned aside first, and the action starts while the hands
        // are still held. In the other case the action waits until they are free, further down.
        if (fullBodyAwarenessActive)
        {
            HeadFor(thirdPersonPoses.walkPosition, FBAPose.Walk);
            foreach (var wait in Approach(weaponPositionTarget + Vector3.Down * lowered, weaponRotationTarget * Quaternion.Euler(new(0, turned, 0))))
                yield return wait;
            weaponsManager.activateCustomAction(animationInfo.keepWeaponActionName);
        }
        weaponsManager.IKManager?.setDisableWeaponsState(true);
        if (!atOnce)
        {
            weaponTransform.SetParent(Transform);
            HoldWithDrawHand();
            if (!fullBodyAwarenessActive) yield return Wait.Seconds(beforeAction);
        }

        foreach (var hand in drawHands)
        {
            PutInto(hand);
            Freeze(hand, hand.transformFollowByHand);
        }
        // While IK holds the hands they can't follow the animation, so both are released.
        setHandsIKTargetValue(0, 0);
        setElbowsIKTargetValue(0, 0);
        if (!fullBodyAwarenessActive) weaponsManager.activateCustomAction(animationInfo.keepWeaponActionName);
        // The weapon changes over to the holster when the hand has reached it, and the action then
        // plays to its end.
        yield return Wait.Seconds(animationInfo.delayToPlaceWeaponOnKeepAnimation);

        PutIntoHolster();
        foreach (var wait in RestOfAction()) yield return wait;

        foreach (var hand in hands) hand.handInPositionToAim = false;
        weaponsManager.IKManager?.checkHandsInPosition(false);
    }

    /// <summary>
    /// Waits at least one frame before it asks, so an action just started has time to show. Without
    /// a bearer it ends after that frame.
    /// </summary>
    IEnumerable<Wait> RestOfAction()
    {
        do yield return Wait.Frame;
        while (bearer is { actionActive: true });
    }

    /// <summary>
    /// Drawn with the right hand the values are 0 and 1, otherwise 1 and 0, so the drawing hand
    /// alone keeps its hold.
    /// </summary>
    void HoldWithDrawHand()
    {
        bool right = drawnWithRightHand;
        setHandsIKTargetValue(right ? 0 : 1, right ? 1 : 0);
        setElbowsIKTargetValue(right ? 0 : 1, right ? 1 : 0);
    }

    /// <summary>Elbows go where they want, and those of the hands that only help stay behind.</summary>
    void DropElbows()
    {
        foreach (var hand in hands)
        {
            hand.elbowInfo.targetValue = 0;
            // A helping hand's elbow would otherwise travel with the weapon into the holster.
            if (!ofPair && !hand.usedToDrawWeapon && hand.elbowInfo.position is { } elbow) elbow.SetParent(Transform);
        }
    }

    /// <summary>
    /// Null if there is no firing component or it names no parent; callers then leave the weapon
    /// under its present parent.
    /// </summary>
    Transform Holster =>
        weaponSystemManager == null || weaponSystemManager.weaponSettings.weaponParent == null ? null : weaponSystemManager.weaponSettings.weaponParent;

    /// <summary>
    /// In one step, for the animated keep. GoIntoHolster is the gradual counterpart.
    /// </summary>
    void PutIntoHolster()
    {
        if (Holster is not { } holster) return;

        weaponTransform.SetParent(holster);
        if (thirdPersonWeaponInfo.keepPosition is { } keep) weaponTransform.SetLocalPose(keep.LocalPosition, keep.LocalRotation);
    }

    void HideIfKept()
    {
        if (weaponsManager != null && weaponsManager.checkIfHideWeaponMeshWhenNotUsed(hideWeaponIfKeptInThirdPerson)) enableOrDisableWeaponMesh(false);
    }

    /// <summary>Begins at the holster of its side, for one that can be drawn from either.</summary>
    public void checkWeaponSidePosition()
    {
        var info = thirdPersonWeaponInfo;
        // In a pair its own side decides; a single weapon is placed if either side asks for it.
        bool placed = ofPair ? SideOf(info).placeWeaponOnKeepPositionSideBeforeDraw
            : info.rightHandDualWeaopnInfo.placeWeaponOnKeepPositionSideBeforeDraw || info.leftHandDualWeaponInfo.placeWeaponOnKeepPositionSideBeforeDraw;
        // Set in world space, so it holds whatever the weapon's parent is at the moment.
        if (placed && thirdPersonPoses.keepPosition is { } keep && IsReady()) weaponTransform.SetPose(keep.Position, keep.Rotation);
    }

    /// <summary>It is carried anew, and no wall, run or blow has a hold on it.</summary>
    void ForgetPoses()
    {
        // Must come first: it reads playerRunning and cursorHidden to know what to undo at the
        // manager, and the next call clears them.
        resetOtherWeaponsStates();
        disableOtherWeaponsStates();
        setPlayerControllerMovementValues();
    }

    /// <summary>No wall, run or blow has a hold on it any more.</summary>
    void disableOtherWeaponsStates()
    {
        // Clears the weapon's own flags and tells the manager nothing; resetOtherWeaponsStates
        // does that.
        ForgetSurface();
        weaponInRunPosition = playerRunning = cursorHidden = meleeAtacking = false;
        setCurrentSwayInfo(true);
    }

    void resetOtherWeaponsStates()
    {
        if (weaponsManager != null)
        {
            // Only what this weapon had switched on is taken back.
            if (jumpingOnProcess) weaponsManager.disableWeaponJumpState();
            if (playerRunning) weaponsManager.resetPlayerRunningState();
            if (cursorHidden) weaponsManager.enableOrDisableGeneralWeaponCursor(true);
            weaponsManager.checkIfAnyReticleActive();
        }
        jumpingOnProcess = weaponInJumpStart = weaponInJumpEnd = false;
    }

    public void setWeaponMovingState(bool state) => moving = state;

    /// <summary>Its character moves and aims as this weapon wants it, or no longer.</summary>
    public void checkIfSetNewAnimatorWeaponID()
    {
        // the right one of a pair speaks for both
        if (weaponsManager == null || weaponsManager.ignoreNewAnimatorWeaponIDSettings || usingDualWeapon && !usingRightHandDualWeapon) return;

        // In first person the character gets no weapon id, and the crouch id and aim limits go
        // back as well.
        bool state = carrying && !weaponsManager.firstPersonActive;
        setCurrentWeaponID(state);
        if (setNewAnimatorCrouchID) weaponsManager.setCurrentCrouchID(state ? newAnimatorCrouchID : 0);
        if (useNewMaxAngleDifference && weaponsManager.upperBodyRotationManager is { } upperBody) LimitAim(upperBody, state);
        // Handed over whether it is carried or not.
        weaponsManager.ignoreCrouchWhileWeaponActive = ignoreCrouchWhileWeaponActive;
        weaponsManager.pivotPointRotationActiveOnCurrentWeapon = pivotPointRotationActive;
    }

    void LimitAim(upperBodyRotationSystem upperBody, bool state)
    {
        if (state)
        {
            upperBody.setHorizontalMaxAngleDifference(horizontalMaxAngleDifference);
            upperBody.setVerticalMaxAngleDifference(verticalMaxAngleDifference);
        }
        else
        {
            upperBody.setOriginalHorizontalMaxAngleDifference();
            upperBody.setOriginalVerticalMaxAngleDifference();
        }
    }

    /// <summary>
    /// One-handed use goes before a pair, and a pair before the plain id. With ids 3, 2 and 1 in
    /// that order, a pair gives 2, or 1 if it has no id of its own.
    /// </summary>
    public void setCurrentWeaponID(bool state)
    {
        if (!setNewAnimatorWeaponID || weaponsManager == null) return;

        if (state)
            weaponsManager.setCurrentWeaponID(usingWeaponAsOneHandWield ? newAnimatorOneHandWeaponID
                : usingDualWeapon && setNewAnimatorDualWeaponID ? newAnimatorDualWeaponID : newAnimatorWeaponID);
        else if (fullBodyAwarenessActive) weaponsManager.setCurrentWeaponIDSmoothly(0);
        else weaponsManager.setCurrentWeaponID(0);
        weaponsManager.setUsingNewWeaponID(state);
    }

    /// <summary>How fast its bearer goes with it, and whether he runs.</summary>
    public void setPlayerControllerMovementValues()
    {
        if (weaponsManager == null) return;

        var info = viewInfo;
        // Asked before carrying, since an aimed weapon is normally carried too and the aim values
        // must win.
        if (aiming)
        {
            weaponsManager.setPlayerControllerMovementValues(info.useNewAimSpeed, info.newAimSpeed);
            weaponsManager.setPlayerControllerCanRunValue(info.canRunWhileAiming);
        }
        else if (carrying)
        {
            weaponsManager.setPlayerControllerMovementValues(info.useNewCarrySpeed, info.newCarrySpeed);
            weaponsManager.setPlayerControllerCanRunValue(info.canRunWhileCarrying);
        }
        else weaponsManager.setPlayerControllerMovementOriginalValues();
    }

    public void setPlayerControllerMovementOriginalValues()
    {
        if (weaponsManager != null) weaponsManager.setPlayerControllerMovementOriginalValues();
    }

    /// <summary>Its character draws it with an animation, if nothing speaks against it.</summary>
    public bool isUseDrawKeepWeaponAnimationActiveOnThisWeapon() => fullBodyAwarenessActive
        ? firstPersonWeaponInfo.useDrawKeepWeaponAnimation || weaponsManager != null && weaponsManager.useDrawKeepWeaponAnimationOnAllWeaponsOnFBA
        : thirdPersonWeaponInfo.useDrawKeepWeaponAnimation;

    // both weapons of a pair are drawn without
    public bool isUseDrawKeepWeaponAnimationActive() => isUseDrawKeepWeaponAnimationActiveOnThisWeapon() &&
        weaponsManager is { ignoreUseDrawKeepWeaponAnimation: false, usingDualWeapon: false };
}
