/*
 * Moves the hands to a weapon, or to a pair, keeps them there with weights that rise and sink, and
 * lets go once the weights are down. setIKWeaponState starts moveThroughWaypoints for a hand,
 * which walks a follower along the points and sets target weights; TakeHoldOfWeapons moves the
 * weights to those targets in the IK pass, and HoldWeapons writes them to the animator.
 * quickDrawWeaponState skips the walk. Letting go takes both targets of 0 and a raised flag,
 * disableWeapons or, for a pair, disablingDualWeapons, after which TakeHoldOfWeapons clears the
 * state.
 */
namespace Qorvel;

/// <summary>Hands on a fire weapon that is seen from outside: how they get there, hold on and let go.</summary>
public partial class IKSystem
{
    /// <summary>Seconds that a hand may come late to a point of its way before it goes on to the next.</summary>
    public float handsLateBy = .5f;

    [RunTime] public bool usingDualWeapon;
    /// <summary>The hands are letting go, of the weapon or of a pair.</summary>
    [RunTime] public bool disableWeapons, disablingDualWeapons;
    [RunTime] public IKWeaponInfo IKWeaponsSettings, IKWeaponsRightHandSettings, IKWeaponsLeftHandSettings;

    /// <summary>Degrees, and metres, at which a hand has come to a point of its way.</summary>
    const float NearTurn = .02f, NearPoint = .02f;

    /// <summary>
    /// Filled anew by HandsOnWeapons and reused, so its result holds just until the next call.
    /// </summary>
    readonly List<IKWeaponsPosition> pair = [];

    public void setUsingWeaponsState(bool state) => usingWeapons = state;
    public void setIKWeaponsRightHandSettings(IKWeaponInfo IKPositions) => IKWeaponsRightHandSettings = IKPositions;
    public void setIKWeaponsLeftHandSettings(IKWeaponInfo IKPositions) => IKWeaponsLeftHandSettings = IKPositions;
    public void setDisableWeaponsState(bool state) => disableWeapons = disablingDualWeapons = state;
    public void setDisableSingleWeaponState(bool state) => disableWeapons = state;
    public void setDisableDualWeaponsState(bool state) => disablingDualWeapons = state;
    public void disableUsingDualWeaponState() => usingDualWeapon = disablingDualWeapons = false;

    /// <summary>
    /// Ending a pair merely asks for it: usingDualWeapon stays true until TakeHoldOfWeapons finds
    /// no hand holding. With no pair in use there is nothing to ask for.
    /// </summary>
    public void setUsingDualWeaponState(bool state)
    {
        if (state) (usingDualWeapon, disablingDualWeapons) = (true, false);
        else disablingDualWeapons = usingDualWeapon;
    }

    /// <summary>Has the hands fetch a weapon, or bring it back.</summary>
    public void setIKWeaponState(bool state, IKWeaponInfo IKPositions, bool useHandToDrawWeapon, string weaponName)
    {
        IKWeaponsSettings = IKPositions;
        // Here the animation carries the hands, so no walk is started: drawing tells the weapon to
        // move, and putting away does nothing more.
        if (animationMovesHands)
        {
            if (!state) return;

            // whoever was about to put it away thinks better of it
            disableWeapons = false;
            weaponsManager.weaponReadyToMove();
            return;
        }
        if (IKPositions == null) return;

        // Drawing walks the hands, and so does putting away a single weapon. For a pair, putting
        // away acts here just on a hand that is still on its way; one that has arrived keeps its
        // targets.
        if (state) Fetch(IKPositions, useHandToDrawWeapon, weaponName);
        else if (!usingDualWeapon) BringBack(IKPositions, weaponName);
        else if (HandOnOneOfPair(IKPositions) is { handInPositionToAim: false } hand)
        {
            // it hasn't reached the weapon
            stopIKWeaponHandMovementCoroutine(hand);
            hand.targetValue = hand.elbowInfo.targetValue = 0;
        }
    }

    /// <summary>Lays the hands on a weapon at once.</summary>
    public void quickDrawWeaponState(IKWeaponInfo IKPositions)
    {
        IKWeaponsSettings = IKPositions;
        // The weapon is stored first, because for a single one the stop goes by IKWeaponsSettings.
        // A walk of its own left running would overwrite the weights that are laid down next.
        StopHandsOnTheirWay();
        LayHandsOn(IKPositions);
    }

    public void quickDrawWeaponStateDualWeapon(IKWeaponInfo IKPositions, bool isRigthWeapon)
    {
        IKWeaponsSettings = IKPositions;
        stopIKWeaponHandMovementCoroutine(isRigthWeapon ? RightHandOn(IKWeaponsRightHandSettings) : LeftHandOn(IKWeaponsLeftHandSettings));
        LayHandsOn(IKPositions);
    }

    /// <summary>
    /// Raises the flags and no more; the weights must come down by their targets before
    /// TakeHoldOfWeapons lets go.
    /// </summary>
    public void quickKeepWeaponState() => setDisableWeaponsState(true);

    public void stopIKWeaponsActions()
    {
        // Has to come before usingDualWeapon is cleared, which decides whose walks are stopped.
        StopHandsOnTheirWay();
        usingWeapons = usingDualWeapon = disableWeapons = disablingDualWeapons = false;
    }

    public void stopIKWeaponHandMovementCoroutine(IKWeaponsPosition hand)
    {
        if (hand != null) StopRoutine(ref hand.handMovementCoroutine);
    }

    /// <summary>The hands rest while the weapon isn't aimed.</summary>
    public bool checkIfDeactivateIKIfNotAimingActive(IKWeaponInfo IKPositions)
    {
        if (fullBodyAwarenessActive || IKPositions == null) return false;

        // Crouching rests the hands whatever the weapon says; of a pair, the side the weapon is
        // used on decides.
        return crouching || (!usingDualWeapon ? IKPositions.deactivateIKIfNotAiming
            : (IKPositions.usedOnRightHand ? IKPositions.rightHandDualWeaopnInfo : IKPositions.leftHandDualWeaponInfo).deactivateIKIfNotAiming);
    }

    public void setIKHandTargetValue(IKWeaponsPosition hand, float value)
    {
        if (hand != null) hand.targetValue = value;
    }

    public void setElbowsIKTargetValue(float leftValue, float rightValue)
    {
        if (IKWeaponsSettings == null) return;

        foreach (var hand in IKWeaponsSettings.handsInfo) hand.elbowInfo.targetValue = IsRight(hand) ? rightValue : leftValue;
    }

    public void resetWeaponHandIKWeight()
    {
        if (IKWeaponsSettings == null) return;

        foreach (var hand in IKWeaponsSettings.handsInfo) hand.HandIKWeight = 0;
    }

    /// <summary>Tells the weapon whether both hands, or that of each of a pair, have come where they were going.</summary>
    public void checkHandsInPosition(bool drawingWeapon)
    {
        if (usingDualWeapon)
        {
            // A missing hand gives null, which equals neither true nor false, so that side is
            // passed over.
            if (RightHandOn(IKWeaponsRightHandSettings)?.handInPositionToAim == drawingWeapon)
                IKWeaponsRightHandSettings.rightHandDualWeaopnInfo.handsInPosition = drawingWeapon;
            if (LeftHandOn(IKWeaponsLeftHandSettings)?.handInPositionToAim == drawingWeapon)
                IKWeaponsLeftHandSettings.leftHandDualWeaponInfo.handsInPosition = drawingWeapon;
            return;
        }
        if (IKWeaponsSettings == null) return;

        // Two hands must agree before the weapon is told. A weapon held in one hand gets there
        // too, because moveThroughWaypoints marks an unused hand as arrived.
        int there = 0;
        foreach (var hand in IKWeaponsSettings.handsInfo)
            if (hand.handInPositionToAim == drawingWeapon) there++;
        if (there == 2) IKWeaponsSettings.handsInPosition = drawingWeapon;
        // Otherwise the end of the walk closes the fingers; with an animation there is no walk, so
        // it is done here.
        if (!animationMovesHands) return;

        foreach (var hand in IKWeaponsSettings.handsInfo)
            if (hand.handUsedInWeapon) checkGrabbingHandsState(drawingWeapon && there == 2, hand.useGrabbingHandID, hand.grabbingHandID, IsRight(hand));
    }

    public void checkGrabbingHandsState(bool drawingWeapon, bool useGrabbingHandID, int grabbingHandID, bool isRightHand)
    {
        if (useGrabbingHandID) setGrabbingHandState(drawingWeapon ? grabbingHandID : 0, isRightHand);
    }

    public void setGrabbingHandStateOnSingleHand(bool carryingWeapon, bool isRightHand, bool handInPosition)
    {
        if (IKWeaponsSettings == null) return;

        foreach (var hand in IKWeaponsSettings.handsInfo)
            if (hand.handUsedInWeapon && IsRight(hand) == isRightHand) Close(hand, handInPosition && carryingWeapon);
    }

    // an animation that draws or puts away the weapon does it with both hands
    bool animationMovesHands => weaponsManager != null && !weaponsManager.ignoreUseDrawKeepWeaponAnimation && !weaponsManager.usingDualWeapon
        && weaponsManager.isUseDrawKeepWeaponAnimationActiveOnCurrentWeapon();

    bool crouching => playerControllerManager != null && playerControllerManager.crouching;

    static bool IsRight(IKWeaponsPosition hand) => hand.limb == LimbGoal.RightHand;
    /// <summary>
    /// Null for a missing weapon, a missing side or an empty list; of a longer list the first hand
    /// counts.
    /// </summary>
    static IKWeaponsPosition RightHandOn(IKWeaponInfo weapon) => weapon is { rightHandDualWeaopnInfo.handsInfo: [var hand, ..] } ? hand : null;
    static IKWeaponsPosition LeftHandOn(IKWeaponInfo weapon) => weapon is { leftHandDualWeaponInfo.handsInfo: [var hand, ..] } ? hand : null;
    static IKWeaponsPosition HandOnOneOfPair(IKWeaponInfo weapon) => weapon.usedOnRightHand ? RightHandOn(weapon) : LeftHandOn(weapon);

    void Close(IKWeaponsPosition hand, bool closed) => checkGrabbingHandsState(closed, hand.useGrabbingHandID, hand.grabbingHandID, IsRight(hand));

    /// <summary>The hands that belong to the weapon, or one for each of a pair.</summary>
    List<IKWeaponsPosition> HandsOnWeapons()
    {
        // With a single weapon this is the weapon's own list, otherwise the shared one, which
        // stays empty when no weapon is set.
        if (!usingDualWeapon && IKWeaponsSettings != null) return IKWeaponsSettings.handsInfo;

        pair.Clear();
        if (!usingDualWeapon) return pair;

        if (IKWeaponsRightHandSettings is { dualWeaponActive: true } && RightHandOn(IKWeaponsRightHandSettings) is { } right) pair.Add(right);
        if (IKWeaponsLeftHandSettings is { dualWeaponActive: true } && LeftHandOn(IKWeaponsLeftHandSettings) is { } left) pair.Add(left);
        return pair;
    }

    void TakeHoldOfWeapons()
    {
        bool lettingGo = usingDualWeapon ? disablingDualWeapons : disableWeapons;
        bool elbowsRest = fullBodyAwarenessActive && IKWeaponsSettings is { ignoreIKElbowsOnFBA: true };
        int held = 0;
        foreach (var hand in HandsOnWeapons())
        {
            // A hand that ignores its weight isn't raised here, but may still sink, so that a
            // target of 0 can end its hold.
            bool mayHold = usingDualWeapon || !hand.ignoreIKWeight;
            var elbow = hand.elbowInfo;
            float step = Time.FrameTime * hand.IKSpeed;
            // At a speed of 4 and frames of .02 seconds a step is .08, so a full weight is gone
            // after 13 passes.
            if (mayHold || hand.targetValue == 0) hand.HandIKWeight = Maths.MoveTowards(hand.HandIKWeight, hand.targetValue, step);
            if (mayHold || fullBodyAwarenessActive || elbow.targetValue == 0)
                elbow.elbowIKWeight = Maths.MoveTowards(elbow.elbowIKWeight, elbowsRest ? 0 : elbow.targetValue, step);
            // A hand at 0 that is on its way up counts as holding, or a raised flag could end a
            // weapon that is just being drawn.
            if (hand.HandIKWeight > 0 || mayHold && hand.targetValue > 0) held++;
        }
        if (!lettingGo || held > 0) return;

        // Before the flags are cleared, since usingDualWeapon tells it which weapons to inform.
        checkHandsInPosition(false);
        usingWeapons = usingDualWeapon = disableWeapons = disablingDualWeapons = false;
    }

    void HoldWeapons()
    {
        // degrees, for a gun that is held up with its side to the eyes
        const float across = -20;
        foreach (var hand in HandsOnWeapons())
        {
            if (!usingDualWeapon && !hand.handUsedInWeapon || hand.transformFollowByHand == null) continue;

            // With an extraRotation of 30 and a weight of .5 the chest is sent to 15 degrees;
            // while attachments are edited the weight doesn't count.
            if (fullBodyAwarenessActive && !usingDualWeapon && hand.usedToDrawWeapon && weaponsManager is { currentIKWeapon: { } held })
                TurnAside(held.editingAttachments ? across : held.extraRotation * hand.HandIKWeight);

            animator.SetIkPlace(hand.limb, hand.transformFollowByHand);
            animator.SetIkPositionWeight(hand.limb, hand.HandIKWeight);
            animator.SetIkRotationWeight(hand.limb, hand.HandIKWeight);
            if (hand.elbowInfo.position != null) Set(hand.elbowInfo.elbow, hand.elbowInfo.position.Position, hand.elbowInfo.elbowIKWeight);
        }
        LookAlongWeapon();
    }

    float turnedAside;

    /// <summary>Nobody bends the body in this view, and both arms have to reach.</summary>
    void TurnAside(float degrees)
    {
        const float degreesASecond = 180;
        // Kept between passes: 20 degrees take about a ninth of a second.
        turnedAside = Maths.MoveTowards(turnedAside, degrees, Time.FrameTime * degreesASecond);
        animator.TwistChest(turnedAside);
    }

    /// <summary>A weapon that hangs on the view has moved with it, after the animation; the hands catch up.</summary>
    public void followView()
    {
        if (usingWeapons && fullBodyAwarenessActive && !driving) animator.ReachPlaces();
    }

    void LookAlongWeapon()
    {
        if (fullBodyAwarenessActive || weaponsManager == null || !weaponsManager.currentWeaponUsesHeadLookWhenAiming()) return;

        // Shares both head weights with LookAlongPower, which runs later in the pass and can
        // overrule this look. Reloading with an animation sends the head back.
        headWeightTarget = weaponsManager.aimingInThirdPerson && !weaponsManager.reloadingWithAnimationActive ? 1 : 0;
        currentHeadWeight = Maths.MoveTowards(currentHeadWeight, headWeightTarget, Time.FrameTime * weaponsManager.getCurrentWeaponHeadLookSpeed());
        animator.SetLookAtWeight(fireWeaponsHeadWeight, fireWeaponsBodyWeight, currentHeadWeight);
        animator.SetLookAtPosition(weaponsManager.getCurrentHeadLookTargetPosition());
    }

    void LayHandsOn(IKWeaponInfo weapon)
    {
        usingWeapons = true;
        if (weapon == null) return;

        bool resting = checkIfDeactivateIKIfNotAimingActive(weapon);
        // A weapon wielded with one hand leaves the other at 0, but that one is still marked as
        // arrived, or checkHandsInPosition wouldn't count two.
        if (usingDualWeapon) Lay(HandOnOneOfPair(weapon), !resting);
        else
            foreach (var hand in weapon.handsInfo) Lay(hand, !resting && (hand.usedToDrawWeapon || !weapon.usingWeaponAsOneHandWield));
        checkHandsInPosition(true);

        static void Lay(IKWeaponsPosition hand, bool holds)
        {
            if (hand == null) return;

            // Weight and target go together, so TakeHoldOfWeapons finds nothing left to move.
            hand.HandIKWeight = hand.targetValue = hand.elbowInfo.elbowIKWeight = hand.elbowInfo.targetValue = holds ? 1 : 0;
            hand.handInPositionToAim = true;
            hand.transformFollowByHand = hand.position;
        }
    }

    void Fetch(IKWeaponInfo weapon, bool useHandToDrawWeapon, string weaponName)
    {
        usingWeapons = true;
        disableWeapons = false;
        // A single weapon sends one kind of hand per call: those that draw with
        // useHandToDrawWeapon true, the others with it false.
        if (usingDualWeapon) Send(HandOnOneOfPair(weapon));
        else
            foreach (var hand in weapon.handsInfo)
                if (hand.usedToDrawWeapon == useHandToDrawWeapon) Send(hand);

        void Send(IKWeaponsPosition hand)
        {
            if (hand == null) return;

            // whoever thinks better of it on the way has to know that it isn't there
            (hand.targetValue, hand.handInPositionToAim) = (1, false);
            StartRoutine(ref hand.handMovementCoroutine, moveThroughWaypoints(hand, false, weapon, weaponName));
        }
    }

    void BringBack(IKWeaponInfo weapon, string weaponName)
    {
        foreach (var hand in weapon.handsInfo)
            if (!hand.usedToDrawWeapon) StartRoutine(ref hand.handMovementCoroutine, moveThroughWaypoints(hand, true, weapon, weaponName));
            else
            {
                // The drawing hand doesn't walk back. If it hasn't reached the weapon there is
                // nothing to put away, so its weight sinks; if it has, it keeps its target and
                // just opens its fingers.
                if (!hand.handInPositionToAim)
                {
                    stopIKWeaponHandMovementCoroutine(hand);
                    hand.targetValue = 0;
                    disableWeapons = true;
                }
                Close(hand, false);
            }
        weapon.handsInPosition = false;
    }

    void StopHandsOnTheirWay()
    {
        if (usingDualWeapon)
        {
            stopIKWeaponHandMovementCoroutine(RightHandOn(IKWeaponsRightHandSettings));
            stopIKWeaponHandMovementCoroutine(LeftHandOn(IKWeaponsLeftHandSettings));
        }
        else if (IKWeaponsSettings != null)
            foreach (var hand in IKWeaponsSettings.handsInfo) stopIKWeaponHandMovementCoroutine(hand);
    }

    IEnumerator<Wait> moveThroughWaypoints(IKWeaponsPosition hand, bool keeping, IKWeaponInfo weapon, string weaponName)
    {
        // Taken once; crouching or rising during the walk doesn't change it.
        bool rests = checkIfDeactivateIKIfNotAimingActive(weapon);
        if (!hand.handUsedInWeapon)
        {
            // An unused hand has nowhere to go, yet reports like the rest, because
            // checkHandsInPosition counts two.
            hand.handInPositionToAim = !keeping;
            if (keeping) disableWeapons = true;
            else
            {
                if (hand.usedToDrawWeapon) TellReady(weapon, atOnce: false);
                checkHandsInPosition(true);
            }
            yield break;
        }

        // At once means past the points: the drawing hand skips them for a quick weapon, the other
        // when it would rest anyway.
        bool atOnce = hand.usedToDrawWeapon ? weapon.useQuickDrawKeepWeapon : rests;
        if (hand.waypointFollower is { } follower && hand.handTransform is { } wrist)
        {
            // Starts where the wrist is now, so the hand isn't thrown to the follower's last
            // place.
            follower.SetPose(wrist.Position, wrist.Rotation);
            hand.transformFollowByHand = follower;
            // back the same way, from the last point but one
            int points = atOnce ? 0 : hand.wayPoints.Count - (keeping ? 1 : 0);
            for (int i = 0; i < points; i++)
            {
                // Of three points the way out takes 0, 1, 2 and the way back 1, 0.
                var point = hand.wayPoints[keeping ? points - 1 - i : i];
                float seconds = hand.handMovementSpeed > 0 ? Vector3.Distance(follower.Position, point.Position) / hand.handMovementSpeed : 0, gone = 0;
                for (float share = 0; ;)
                {
                    // The share keeps growing and the blend starts from where the follower already
                    // is, so it runs ahead of an even pace.
                    share += Maths.ShareOf(Time.FrameTime, seconds);
                    gone += Time.FrameTime;
                    follower.SetPose(Vector3.Blend(follower.Position, point.Position, share), Quaternion.Blend(follower.Rotation, point.Rotation, share));
                    // The turn is measured on the follower, but the place on the wrist itself,
                    // which trails behind while the weight is still low.
                    bool there = Quaternion.Angle(follower.Rotation, point.Rotation) < NearTurn && Vector3.Distance(wrist.Position, point.Position) < NearPoint;
                    yield return Wait.Frame;
                    // A wrist that can't reach the point would hold the walk up for good, so time
                    // ends it: a distance of .6 at a speed of 2 allows .3 + .5 = .8 seconds.
                    if (there || gone > seconds + handsLateBy) break;
                }
            }
        }

        hand.handInPositionToAim = !keeping;
        if (keeping)
        {
            hand.targetValue = hand.elbowInfo.targetValue = 0;
            // If the manager says this weapon is no longer in use, the flag is left alone, so that
            // the hands of the next one aren't let go with it.
            if (weaponsManager == null || weaponsManager.usingDualWeapon || weaponsManager.isPlayerUsingWeapon(weaponName)) disableWeapons = true;
        }
        else
        {
            hand.transformFollowByHand = hand.position;
            if (hand.usedToDrawWeapon) TellReady(weapon, weapon.useQuickDrawKeepWeapon);
            else if (rests) hand.targetValue = hand.elbowInfo.targetValue = 0;
            else
            {
                hand.elbowInfo.targetValue = 1;
                disableWeapons = false;
            }
            checkHandsInPosition(true);
        }
        Close(hand, !keeping);
    }

    /// <summary>The hand that draws has reached the weapon, which may now come along.</summary>
    void TellReady(IKWeaponInfo weapon, bool atOnce)
    {
        if (weaponsManager == null) return;

        // For a pair the side goes along, since the other weapon may still be waiting for its own
        // hand.
        if (usingDualWeapon && atOnce) weaponsManager.dualWeaponReadyToMoveDirectlyOnDrawHand(weapon.usedOnRightHand);
        else if (usingDualWeapon) weaponsManager.dualWeaponReadyToMove(weapon.usedOnRightHand);
        else if (atOnce) weaponsManager.weaponReadyToMoveDirectlyOnDrawHand();
        else weaponsManager.weaponReadyToMove();
    }
}
