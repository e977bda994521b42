/*
 * Carries one thing at a time in the hands or at the side, from grabPhysicalObject to
 * dropPhysicalObject. Taking stores the thing's settings in inHands, picks a parent and a
 * reference pose through PlaceInHands, and limits the carrier's movement; dropping undoes these
 * from the same inHands, which is cleared only at the end. Carry does the work of each frame: it
 * counts until the grip is firm, moves the load and drops what ends up behind a wall. objectHeld
 * and currentGrabPhysicalObjectSystem must be set before taking, because the placing reads them.
 */
using static Qorvel.grabPhysicalObjectSystem;

namespace Qorvel;

/// <summary>What is carried in the hands or at the side: where it hangs, and how it slows its carrier down.</summary>
public partial class grabObjects
{
    /// <summary>Seconds until something in the hands can be dropped or thrown.</summary>
    const float FirmInHands = .2f;
    /// <summary>Metres from which things are lifted into the hands; what comes from elsewhere is there at once.</summary>
    const float ArmsLength = 2;

    public List<handInfo> handInfoList = [];
    public Transform placeToCarryPhysicalObjectsThirdPerson, placeToCarryPhysicalObjectsFirstPerson;
    /// <summary>Where things hang that the hands aren't needed for.</summary>
    public Transform positionToKeepObject;
    /// <summary>Metres a second on the way into the hands.</summary>
    public float translatePhysicalObjectSpeed = 5;
    /// <summary>For a body that isn't human.</summary>
    public grabObjectGenericModeMountPointSystem currentGrabObjectGenericModeMountPointSystem;

    /// <summary>
    /// Written together with the flag of the same name on playerControllerManager, at taking and at
    /// dropping; change both or neither.
    /// </summary>
    [RunTime] public bool carryingPhysicalObject;
    [RunTime] public SceneObject currentPhysicalObjectGrabbed;
    [RunTime] public grabPhysicalObjectSystem currentGrabPhysicalObjectSystem;
    [RunTime] public bool IKSystemEnabledOnCurrentGrabbedObject;
    [RunTime] public bool carryObjectOutOfPlayerBody;
    /// <summary>Follows the place to carry things at, without being a part of the body.</summary>
    [RunTime] public Transform transformParentToCarryObjectOutOfPlayerBody;
    /// <summary>
    /// Only its local position and rotation are used, copied onto the thing under its own parent.
    /// Null means no offset and no turn.
    /// </summary>
    [RunTime] public Transform currentReferencePosition;

    /// <summary>
    /// Kept from taking to dropping, because FreeMovement undoes exactly the limits that are noted
    /// here.
    /// </summary>
    grabPhysicalObjectInfo inHands;
    bool carryingWeaponsPreviously;
    Routine translateGrabbedPhysicalObject;

    /// <summary>
    /// Reads playerControllerManager without a null check, so it can be asked only once that is
    /// there.
    /// </summary>
    bool IsHuman => !playerControllerManager.usingGenericModelActive;

    public bool isCarryingPhysicalObject() => carryingPhysicalObject;
    public SceneObject getCurrentPhysicalObjectGrabbed() => currentPhysicalObjectGrabbed;
    /// <summary>
    /// The pattern is also false when there is no melee system, so callers need no null check of
    /// their own.
    /// </summary>
    public bool isCarryingMeleeWeapon() => mainGrabbedObjectMeleeAttackSystem is { carryingObject: true };
    public bool isCarryingRegularPhysicalObject() => carryingPhysicalObject && !isCarryingMeleeWeapon();
    public bool isIKSystemEnabledOnCurrentGrabbedObject() => IKSystemEnabledOnCurrentGrabbedObject;
    /// <summary>Not while it is still on its way into the hands.</summary>
    public bool checkIfObjectCanBePlaced(SceneObject objectToCheck) => objectToCheck != objectHeld || !carryingPhysicalObject || grabbed;
    public void setCurrentGrabObjectGenericModeMountPointSystem(grabObjectGenericModeMountPointSystem newMountPoints) =>
        currentGrabObjectGenericModeMountPointSystem = newMountPoints;
    public void activateReturnProjectilesOnContact() => mainGrabbedObjectMeleeAttackSystem?.activateReturnProjectilesOnContact();

    public void grabPhysicalObject(grabPhysicalObjectInfo newGrabPhysicalObjectInfo)
    {
        // Nothing has been changed at this point, so a call without a thing or without a
        // controller leaves the hands as they were.
        if (newGrabPhysicalObjectInfo?.objectToGrab is null || playerControllerManager is null) return;

        inHands = newGrabPhysicalObjectInfo;
        currentPhysicalObjectGrabbed = inHands.objectToGrab;
        carryingPhysicalObject = playerControllerManager.carryingPhysicalObject = true;
        checkIfSetOriginalShaderToPreviousObjectToGrabFound();
        removeCurrentPhysicalObjectToGrabFound(currentPhysicalObjectGrabbed);
        PutWeaponsAway();

        (passed ??= new(playerControllerManager, grabbedObjectClonnedCollider)).Add(objectHeld);
        ShowCarryCollider();
        // A body under physics would fall or be pushed away from the hand it hangs on; a kinematic
        // one follows its parent.
        if (objectHeldRigidbody != null) objectHeldRigidbody.IsKinematic = true;
        IKSystemEnabledOnCurrentGrabbedObject = inHands.IKSystemEnabled;
        if (IsHuman) ReachForIt();
        // Measured before PlaceInHands, which moves the thing. One at 1.5 m can be lifted and one
        // at 3 m is not; melee weapons are never lifted.
        bool isLifted = !currentGrabPhysicalObjectSystem.useMeleeAttackSystem
            && Vector3.Distance(currentPhysicalObjectGrabbed.Transform.Position, Transform.Position) < ArmsLength;
        // Remembers where the thing was, since PlaceInHands may overwrite its pose at once and
        // BeginLift needs the starting point.
        var (place, turn) = (currentPhysicalObjectGrabbed.Transform.Position, currentPhysicalObjectGrabbed.Transform.Rotation);
        // In first person the thing glides to its place, in third person it is put there directly.
        PlaceInHands(isFirstPersonActive(), atOnce: !isFirstPersonActive());
        (reached, risen) = (1, 1);
        if (isLifted && TakesBothHands) BeginLift(place, turn);
        if (!IsHuman) Shrink();
        // Comes after inHands is set, as each limit is read from it.
        LimitMovement();
        if (gravityManager is { playerInsideGravityRoom: true }) gravityManager.currentZeroGravityRoom?.removeObjectFromRoom(currentPhysicalObjectGrabbed);
    }

    /// <summary>Puts it where it is carried in another view.</summary>
    public void checkPhysicalObjectGrabbedPosition(bool firstPersonActive)
    {
        if (!carryingPhysicalObject || currentPhysicalObjectGrabbed == null || currentGrabPhysicalObjectSystem == null) return;
        // A thrown weapon is under way and not in the hand, so a change of view must not pull it
        // back.
        if (currentGrabPhysicalObjectSystem.useMeleeAttackSystem && mainGrabbedObjectMeleeAttackSystem.objectThrown) return;

        // The lift has to end first: while lifting is set, Carry goes on moving the load and would
        // work against the new pose.
        EndLift();
        PlaceInHands(firstPersonActive, atOnce: true);
        checkEnableOrDisableTransparencyOnPhysicalObject(playerCameraManager?.isFullBodyAwarenessActive() ?? false);
    }

    /// <summary>Hangs it at the side, or takes it into the hands again.</summary>
    public void keepOrCarryGrabbebObject(bool keepGrabbedObject)
    {
        if (objectHeld == null || !carryingPhysicalObject) return;

        // Set before the placing, because PlaceInHands reads keepGrabbedObjectState to choose
        // between side and hands.
        currentGrabPhysicalObjectSystem.setKeepOrCarryGrabbebObjectState(keepGrabbedObject);
        checkPhysicalObjectGrabbedPosition(isFirstPersonActive());
    }

    public void dropPhysicalObject()
    {
        // Makes a second call harmless: inHands is null by then, and FreeMovement would fail on
        // it.
        if (!carryingPhysicalObject) return;

        // A glide writes local poses. Once the thing has no parent these count as world poses, and
        // it would jump close to the origin of the world.
        stopTranslatePhysicalObject();
        EndLift();
        FreeMovement();
        // The thing may have been destroyed in the hands; limits, flags and references are still
        // cleared then.
        if (currentPhysicalObjectGrabbed != null) PutDown(currentPhysicalObjectGrabbed.Transform);
        carryingPhysicalObject = playerControllerManager.carryingPhysicalObject = false;
        if (weaponsManager != null) weaponsManager.carryingPhysicalObject = false;
        IKManager?.setGrabedObjectState(false, false, null);
        IKSystemEnabledOnCurrentGrabbedObject = false;
        currentPhysicalObjectGrabbed = null;
        currentReferencePosition = null;
        inHands = null;
        HideCarryCollider();
        MeetAgainSoon();
    }

    /// <summary>Only what floats before the eyes, or what would fill the view from within the body.</summary>
    public void checkEnableOrDisableTransparencyOnPhysicalObject(bool state)
    {
        if (!enableTransparency || objectHeld == null) return;

        // With state true, a floating thing turns transparent. A carried one does so only if its
        // own settings ask for it and the camera is in full body awareness. With state false the
        // answer is always no.
        bool wanted = state && (!carryingPhysicalObject || currentGrabPhysicalObjectSystem is { enableTransparencyOnFBA: true }
            && playerCameraManager is { fullBodyAwarenessActive: true });
        // Only a change goes on to the outline, so this can be called repeatedly.
        if (wanted == currentObjectUsingTransparency) return;

        currentObjectUsingTransparency = wanted;
        // The shader is looked up the first time it is wanted and kept in pickableShader;
        // switching off passes null.
        objectHeld.GetBelow<outlineObjectSystem>()?.setTransparencyState(wanted, wanted ? pickableShader ??= Shader.Find(defaultShaderName) : null,
            alphaTransparency);
    }

    /// <summary>Lets it glide into the hands from where it is.</summary>
    public void translatePhysicalObject(Vector3 worldPosition)
    {
        if (currentPhysicalObjectGrabbed is null) return;

        // The distance sets the duration, not the target: 2.5 m at a speed of 5 take half a
        // second, and the glide ends at ReferencePose.
        StartRoutine(ref translateGrabbedPhysicalObject, Glide(Vector3.Distance(currentPhysicalObjectGrabbed.Transform.Position, worldPosition)));
    }

    public void stopTranslatePhysicalObject() => StopRoutine(ref translateGrabbedPhysicalObject);

    /// <summary>
    /// Meant to run once a frame, since it adds the frame time to the timer.
    /// </summary>
    void Carry()
    {
        if (!grabbed)
        {
            timer += Time.FrameTime;
            // Until this sets grabbed, dropObject refuses. With frames of 0.06 s the timer reads
            // 0.06, 0.12, 0.18 and 0.24, so the grip is firm in the fourth. The timer goes back to
            // 0 for its next use.
            if (timer > FirmInHands) (timer, grabbed) = (0, true);
        }
        if (currentPhysicalObjectGrabbed == null) return;

        // The carry point moves first, because the thing hangs on it and the steps below work with
        // where the thing is.
        if (carryObjectOutOfPlayerBody) FollowCarryPoint();
        if (lifting) MoveLoad();
        else if (TakesBothHands && throwing is not { IsRunning: true }) Gather();
        // Asked again, because the steps above may have ended the carrying and the lines below
        // need the thing's transform.
        if (currentPhysicalObjectGrabbed == null) return;

        MoveCarryCollider();
        // Looks from the middle of the carrier to the thing. Melee weapons are exempt, as a swing
        // may well reach through a wall.
        if (isCarryingMeleeWeapon() || !IsBehindWall(Middle, currentPhysicalObjectGrabbed.Transform.Position)) return;

        // Within the first FirmInHands seconds this does nothing, so a thing taken from behind a
        // wall has that long to come clear of it.
        dropObject();
    }

    void PutWeaponsAway()
    {
        if (!isFirstPersonActive())
        {
            if (powersManager != null && powersManager.isAimingPower()) powersManager.useAimMode();
            grabbedObjectCursor?.Active = false;
        }
        if (weaponsManager == null) return;

        // Read before the weapon is disabled below. Once true it stays so here: a second thing
        // taken while the weapons are already away doesn't erase that they were in use.
        carryingWeaponsPreviously |= weaponsManager.isUsingWeapons();
        weaponsManager.carryingPhysicalObject = true;
        weaponsManager.checkIfDisableCurrentWeapon();
    }

    void ReachForIt()
    {
        if (inHands.IKSystemEnabled)
            foreach (var hand in handInfoList)
            {
                // A hand whose goal is not RightHand gets the values for the left, so the list
                // needs no particular order.
                hand.useAnimationGrabbingHand = inHands.useAnimationGrabbingHand;
                (hand.useHand, hand.handTransform, hand.useElbow, hand.elbowTransform, hand.grabbingHandID) = hand.IKGoal == LimbGoal.RightHand
                    ? (inHands.useRightHand, inHands.rightHandPosition, inHands.useRightElbow, inHands.rightElbowPosition, inHands.rightGrabbingHandID)
                    : (inHands.useLeftHand, inHands.lefHandPosition, inHands.useLeftElbow, inHands.lefElbowPosition, inHands.leftGrabbingHandID);
            }
        // Called without IK too; the second argument then tells the manager not to use the
        // targets, which may stem from an earlier thing.
        IKManager?.setGrabedObjectState(true, inHands.IKSystemEnabled, handInfoList);
    }

    void PlaceInHands(bool inFirstPerson, bool atOnce)
    {
        var hands = currentGrabPhysicalObjectSystem;
        // The keep state alone is not enough: without positionToKeepObject the thing stays in the
        // hands.
        bool kept = hands.keepGrabbedObjectState && positionToKeepObject != null;
        // Cleared on each placing, since only the last branch of PlaceToCarry sets it again. Left
        // on, Carry would keep moving a point that nothing hangs on.
        carryObjectOutOfPlayerBody = false;
        var place = kept ? PlaceToKeep(hands) : PlaceToCarry(hands, inFirstPerson);
        hands.currentObjectParent = place;
        currentPhysicalObjectGrabbed.Transform.SetParent(place);
        // A kept thing without a reference of its own for the side takes the pose it has in the
        // hands.
        currentReferencePosition = kept && hands.referencePositionToKeepObject != null ? hands.referencePositionToKeepObject
            : PoseInHands(hands, inFirstPerson);
        if (!atOnce)
        {
            translatePhysicalObject(place == null ? Transform.Position : place.Position);
            return;
        }

        stopTranslatePhysicalObject();
        // The weapon may set its pose itself, and then the work is done. Otherwise it may have
        // replaced currentReferencePosition, so ReferencePose is read only after this call.
        if (hands.useMeleeAttackSystem && PoseWeapon(kept)) return;

        var (position, rotation) = ReferencePose;
        currentPhysicalObjectGrabbed.Transform.SetLocalPose(position, rotation);
    }

    (Vector3 Position, Quaternion Rotation) ReferencePose =>
        currentReferencePosition == null ? (Vector3.Zero, Quaternion.Identity)
            : (currentReferencePosition.LocalPosition, currentReferencePosition.LocalRotation);

    /// <summary>
    /// The first match wins: the mount point of a body that isn't human, the first person place, a
    /// mount point or hand bone for things without IK, and last the third person place, directly or
    /// by way of the point outside the body.
    /// </summary>
    Transform PlaceToCarry(grabPhysicalObjectSystem hands, bool inFirstPerson)
    {
        // In first person, a thing without IK skips the mount points and hangs at the first person
        // place.
        if (!IsHuman && currentGrabObjectGenericModeMountPointSystem is { } own && (hands.IKSystemEnabled || !inFirstPerson)
            && (own.getMountPointByName(hands.mountPointNameToCarryOnGenericMode) ?? own.getDefaultMountPoint()) is { } mouth) return mouth;
        if (inFirstPerson) return placeToCarryPhysicalObjectsFirstPerson;

        if (!hands.IKSystemEnabled)
        {
            bool isWeapon = hands.useMeleeAttackSystem;
            if (!isWeapon && IsHuman && hands.useMountPointToKeepObject && MountPoint(hands) is { } mount) return mount;
            if (!hands.useRightHandForObjectParent)
                return isWeapon ? mainGrabbedObjectMeleeAttackSystem.leftHandMountPoint : playerControllerManager.getCharacterHumanBone(Bone.LeftHand);
            // Without a position for the right hand no bone is chosen, and the search goes on to
            // the third person place.
            if (hands.rightHandPosition != null)
                return isWeapon ? mainGrabbedObjectMeleeAttackSystem.rightHandMountPoint : playerControllerManager.getCharacterHumanBone(Bone.RightHand);
        }
        if (!hands.carryObjectOutOfPlayerBody) return placeToCarryPhysicalObjectsThirdPerson;

        carryObjectOutOfPlayerBody = true;
        // Made once and used again for later things, so it outlives the thing it carries.
        if (transformParentToCarryObjectOutOfPlayerBody == null) transformParentToCarryObjectOutOfPlayerBody = new SceneObject("Carried Out Of Body").Transform;
        // Brings the point up to date before the thing is hung on it; otherwise it would lie where
        // the last load left it until the next Carry.
        FollowCarryPoint();
        return transformParentToCarryObjectOutOfPlayerBody;
    }

    Transform PlaceToKeep(grabPhysicalObjectSystem hands)
    {
        if (!hands.useBoneToKeepObject) return positionToKeepObject;

        // Falls back step by step: the named mount point, then the bone, then
        // positionToKeepObject, which PlaceInHands has found to be there.
        return (hands.useMountPointToKeepObject ? MountPoint(hands) : null) ?? playerControllerManager.getCharacterHumanBone(hands.boneToKeepObject)
            ?? positionToKeepObject;
    }

    Transform MountPoint(grabPhysicalObjectSystem hands) => Qorvel_Utils.getMountPointTransformByName(hands.mountPointTokeepObjectName, Transform);

    Transform PoseInHands(grabPhysicalObjectSystem hands, bool inFirstPerson)
    {
        // For such a body both names count, so one mouth can hold different things in different
        // ways. The references for each view are not asked.
        if (!IsHuman && currentGrabObjectGenericModeMountPointSystem is { } own)
            return own.getReferencePositionByName(hands.mountPointNameToCarryOnGenericMode, hands.getObjectName());
        if (!hands.useReferencePositionForEveryView) return hands.referencePosition;
        if (inFirstPerson) return hands.referencePositionFirstPerson;

        // Full body awareness uses its own pose only for things that aren't weapons and have one;
        // all else takes the third person pose.
        bool fromWithin = playerCameraManager is { fullBodyAwarenessActive: true } && !hands.useMeleeAttackSystem && hands.referencePositionFBA != null;
        return fromWithin ? hands.referencePositionFBA : hands.referencePositionThirdPerson;
    }

    /// <returns>Whether the weapon has a pose of its own.</returns>
    bool PoseWeapon(bool kept)
    {
        var weapon = mainGrabbedObjectMeleeAttackSystem;
        weapon.checkEventWhenKeepingOrDrawingMeleeWeapon(kept);
        // Plain numbers take precedence over a reference transform and are applied right here.
        if (kept ? weapon.isUseReferenceToKeepObjectValuesActive() : weapon.isUseGrabbedWeaponReferenceValuesActive())
        {
            var (position, angles) = kept
                ? (weapon.getReferenceToKeepObjectValuesPosition(), weapon.getReferenceToKeepObjectValuesEuler())
                : (weapon.getGrabbedWeaponReferenceValuesPosition(), weapon.getGrabbedWeaponReferenceValuesEuler());
            currentPhysicalObjectGrabbed.Transform.SetLocalPose(position, Quaternion.Euler(angles));
            return true;
        }
        // A custom reference replaces the one PlaceInHands chose; where the weapon has none, that
        // choice stands.
        currentReferencePosition = (kept ? weapon.getCustomReferencePositionToKeepObject() : weapon.getCustomGrabbedWeaponReferencePosition())
            ?? currentReferencePosition;
        return false;
    }

    void Shrink()
    {
        var hands = currentGrabPhysicalObjectSystem;
        if (!hands.setCustomObjectScaleOnGenericMode) return;

        bool multiplied = currentGrabObjectGenericModeMountPointSystem is { useCustomGrabbedObjectScaleMultiplier: true };
        // A scale of 0.5 with a multiplier of 2 gives 1. Without mount points, or with their
        // multiplier off, the factor is 1.
        hands.setCustomScale(
            hands.customObjectScaleOnGenericMode * (multiplied ? currentGrabObjectGenericModeMountPointSystem.customGrabbedObjectScaleMultiplier : 1));
        if (grabbedObjectClonnedColliderTransform != null) grabbedObjectClonnedColliderTransform.LocalScale = hands.customObjectScaleOnGenericMode;
    }

    void LimitMovement()
    {
        var legs = playerControllerManager;
        if (inHands.changeAnimationSpeed) legs.SlowByLoad(inHands.animationSpeed);
        if (inHands.setNewMovementTreeID) legs.playerStatusID = inHands.newMovementTreeID;
        // These only add a restriction: a pause that is already set stays, even if this load
        // doesn't ask for it.
        legs.applyAnimatorVelocityWithoutMoving |= inHands.applyAnimatorVelocityWithoutMoving;
        legs.jumpInputPaused |= inHands.disableJumpOnGrabbedObject;
        legs.runInputPaused |= inHands.disableRunOnGrabbedObject;
        if (!inHands.disableCrouchOnGrabbedObjet) return;

        // nobody can get up once the button is blocked
        if (legs.crouching) legs.crouch();
        legs.crouchInputPaused = true;
    }

    void FreeMovement()
    {
        var legs = playerControllerManager;
        if (inHands.changeAnimationSpeed) legs.PutLoadDown();
        if (inHands.setNewMovementTreeID) legs.resetPlayerStatusID();
        // Clears only what this load asked for. If it didn't block jumping, the flag is combined
        // with true and keeps its value, so a pause from elsewhere stays.
        legs.applyAnimatorVelocityWithoutMoving &= !inHands.applyAnimatorVelocityWithoutMoving;
        legs.jumpInputPaused &= !inHands.disableJumpOnGrabbedObject;
        legs.runInputPaused &= !inHands.disableRunOnGrabbedObject;
        legs.crouchInputPaused &= !inHands.disableCrouchOnGrabbedObjet;
    }

    /// <summary>
    /// The centre of the collider rather than the transform, so that lines to the thing start
    /// inside the body.
    /// </summary>
    Vector3 Middle => mainCollider == null ? Transform.Position : mainCollider.Bounds.Center;

    void PutDown(Transform thing)
    {
        currentGrabPhysicalObjectSystem?.setOriginalScale();
        thing.SetParent(null);
        // A weapon that is away keeps its place and its speed; only its body is given back to
        // physics.
        if (mainGrabbedObjectMeleeAttackSystem is { IsWeaponAway: true })
        {
            if (objectHeldRigidbody != null) objectHeldRigidbody.IsKinematic = false;
            return;
        }
        // nothing is left behind a wall through which it was held
        var middle = Middle;
        // Only a hit without a body counts as a wall, so loose things don't. The load goes halfway
        // to it: with the wall 1 m from the middle, it lands at 0.5 m.
        if (Physics.Line(middle, thing.Position, out var wall, layer, triggers: false) && wall.Body == null)
            thing.Position = Vector3.Lerp(middle, wall.Point, .5f);
        if (objectHeldRigidbody == null) return;

        objectHeldRigidbody.IsKinematic = false;
        // It moves on with its carrier instead of stopping in the air. Kinematic has to be off by
        // now, since such a body doesn't take a velocity.
        if (playerControllerManager.mainRigidbody != null) objectHeldRigidbody.Velocity = playerControllerManager.mainRigidbody.Velocity;
    }

    void FollowCarryPoint()
    {
        if (placeToCarryPhysicalObjectsThirdPerson is { } point) transformParentToCarryObjectOutOfPlayerBody.SetPose(point.Position, point.Rotation);
    }

    IEnumerator<Wait> Glide(float way)
    {
        var thing = currentPhysicalObjectGrabbed.Transform;
        var (position, rotation) = ReferencePose;
        // With a speed of 0 or less there are no seconds to fill: the loop is skipped and the
        // thing is placed at once.
        float seconds = translatePhysicalObjectSpeed > 0 ? way / translatePhysicalObjectSpeed : 0;
        for (float passed = Time.FrameTime; passed < seconds && thing != null; passed += Time.FrameTime)
        {
            // Blends from where the thing is now, not from where it started. For 0.5 s in frames
            // of 0.1 the shares are about 0.2, 0.4, 0.6 and 0.8 of what is left, so most of the
            // way is done early.
            thing.SetLocalPose(Vector3.Blend(thing.LocalPosition, position, passed / seconds),
                Quaternion.Blend(thing.LocalRotation, rotation, passed / seconds));
            yield return Wait.Frame;
        }
        // The loop ends before the share reaches 1, so the exact pose is set here.
        if (thing != null) thing.SetLocalPose(position, rotation);
    }

    /// <summary>How one hand holds the thing.</summary>
    public class handInfo
    {
        public string Name = "";
        /// <summary>
        /// ReachForIt decides by this which side's targets the hand receives.
        /// </summary>
        public LimbGoal IKGoal;
        public LimbHint IKHint;
        /// <summary>How fast it reaches for the thing, in shares a second; 0 for at once.</summary>
        public float weightLerpSpeed;
        public float currentHandWeight;
        public bool useHand;
        public Transform handTransform;
        public Vector3 handPosition;
        public Quaternion handRotation = Quaternion.Identity;
        public bool useElbow;
        public Transform elbowTransform;
        public Vector3 elbowPosition;
        public bool useAnimationGrabbingHand;
        public int grabbingHandID;
    }
}
