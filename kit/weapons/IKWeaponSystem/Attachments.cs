/*
 * Holds the weapon up while its attachments are changed, moves the left hand out of the way, and
 * passes attachment requests on to the attachment system. Both ways in, gliding and at once, go
 * through BeginOrEndEditing, which stops running movements, sets editingAttachments and chooses
 * the target pose. The weapon and the left hand then travel in separate routines, and HandTarget
 * decides where the hand belongs. Since HandTarget, GiveBackExtraHand and checkIfIKHandsIsActive
 * read editingAttachments, it has to be set before they are called.
 */
namespace Qorvel;

/// <remarks>How it is held up while its attachments are changed.</remarks>
public partial class IKWeaponSystem
{
    public weaponAttachmentSystem mainWeaponAttachmentSystem;
    public bool weaponUsesAttachment;

    [RunTime] public bool editingAttachments;

    /// <summary>
    /// Separate from weaponMovement, so the hand and the weapon can move at the same time and both
    /// must be stopped.
    /// </summary>
    Routine handAttachmentCoroutine;

    bool RestsInHand => !inFirstPerson && checkIfDeactivateIKIfNotAimingActive();
    /// <summary>
    /// Editing needs the hands on the weapon even where it would otherwise rest in the hand.
    /// </summary>
    public bool checkIfIKHandsIsActive() => editingAttachments || !RestsInHand;

    /// <summary>Holds it up to look at it, or lowers it again.</summary>
    public void enableOrDisableEditAttachment(bool state)
    {
        // Routines need an enabled component, so a disabled one is put in place at once. One that
        // isn't ready is turned away there too.
        if (!ActiveAndEnabled || !IsReady())
        {
            quickEnableOrDisableEditAttachment(state);
            return;
        }
        BeginOrEndEditing(state);
        // Beginning always glides. Ending glides too, except for a weapon that rests in the hand,
        // which goes straight back to it.
        if (checkIfIKHandsIsActive()) weaponMovement = StartRoutine(MoveForEditing());
        else LetRestAfterEditing();
        // A weapon that rests in the hand while carried leaves the left hand where it is.
        if (!RestsInHand) moveHandForAttachment();
        setLastTimeMoved();
    }

    public void quickEnableOrDisableEditAttachment(bool state)
    {
        if (!IsReady()) return;

        BeginOrEndEditing(state);
        if (viewInfo.leftHandMesh is { } hand)
        {
            // HandTarget may give the hand a new parent, and its answer is local to that parent,
            // so it must be called before the pose is set.
            var (place, turn) = HandTarget(hand.Transform);
            hand.Transform.SetLocalPose(place, turn);
            GiveBackExtraHand();
        }
        if (!checkIfIKHandsIsActive())
        {
            LetRestAfterEditing();
            return;
        }
        // Skips the glide: the weapon takes the target that BeginOrEndEditing chose, in a single
        // step.
        weaponTransform.SetLocalPose(weaponPositionTarget, weaponRotationTarget);
        if (weaponSystemManager != null) weaponSystemManager.resetWeaponMeshTransform();
    }

    void BeginOrEndEditing(bool state)
    {
        stopWeaponMovement();
        StopRoutine(ref handAttachmentCoroutine);
        disableOtherWeaponsStates();
        // Set after the old routines are stopped and before the pose and the hands are worked out,
        // which depend on it.
        editingAttachments = state;
        // Taken out of the hand first, so that it no longer follows the hand while it is held up.
        if (state && RestsInHand)
        {
            foreach (var hand in drawHands) setHandDeactivateIKStateToDisable(hand);
            weaponTransform.SetParent(Transform);
        }

        var poses = PosesOf(viewInfo);
        HeadFor(CarriedPose(poses), carriedPose);
        // Replaces the target just set by HeadFor. Without an edit position the carried pose stays
        // the target.
        if (state && poses.editAttachmentPosition is { } heldUp) (weaponPositionTarget, weaponRotationTarget) = (heldUp.LocalPosition, heldUp.LocalRotation);
    }

    /// <summary>
    /// First the weapon glides to its target, then the swaying mesh returns to zero within it.
    /// moving stays true through both.
    /// </summary>
    IEnumerator<Wait> MoveForEditing()
    {
        moving = true;
        float speed = viewInfo.editAttachmentMovementSpeed;
        for (var way = Glide(weaponTransform, weaponPositionTarget, weaponRotationTarget, speed); way.MoveNext();) yield return way.Current;
        if (swaying is { } mesh)
            for (var way = Glide(mesh, Vector3.Zero, Quaternion.Identity, speed); way.MoveNext();) yield return way.Current;
        moving = false;
    }

    void LetRestAfterEditing()
    {
        LetRestInHand();
        setHandsIKTargetValue(0, 0);
        setElbowsIKTargetValue(0, 0);
    }

    /// <summary>Ends it where it is.</summary>
    public void stopEditAttachment()
    {
        // Leaves weapon and target where they are; it only ends the state and puts the left hand
        // back. Does nothing when no editing is going on.
        if (!editingAttachments) return;

        stopWeaponMovement();
        StopRoutine(ref handAttachmentCoroutine);
        // Must be false before GiveBackExtraHand below, which does nothing during editing.
        editingAttachments = false;
        setLastTimeMoved();
        // The hand may still hang on the edit place. The elbows bend again only if a carried
        // weapon needs them.
        if (thirdPersonWeaponInfo.leftHandMesh is { } hand && thirdPersonWeaponInfo.leftHandParent is { } home && hand.Transform.Parent != home)
        {
            hand.Transform.SetParent(home);
            if (carrying && !RestsInHand) BendElbows(1);
        }
        foreach (var info in (IKWeaponInfo[])[thirdPersonWeaponInfo, firstPersonWeaponInfo]) info.leftHandMesh?.Transform.LocalPosition = Vector3.Zero;
        GiveBackExtraHand();
    }

    /// <summary>Takes the left hand out of the way, or back to its grip.</summary>
    public void moveHandForAttachment()
    {
        if (viewInfo.leftHandMesh != null && ActiveAndEnabled) StartRoutine(ref handAttachmentCoroutine, MoveLeftHand(viewInfo.leftHandMesh.Transform));
    }

    IEnumerator<Wait> MoveLeftHand(Transform hand)
    {
        // Called when the routine starts, so the hand changes its parent before the glide and the
        // glide runs in the new parent's space.
        var (place, turn) = HandTarget(hand);
        // The extra hand travels with the left one during editing; GiveBackExtraHand returns it
        // after the glide that ends it.
        if (editingAttachments && inFirstPerson) firstPersonWeaponInfo.extraLeftHandMesh?.Transform.SetParent(hand);
        for (var way = Glide(hand, place, turn, viewInfo.editAttachmentHandSpeed); way.MoveNext();) yield return way.Current;

        GiveBackExtraHand();
    }

    /// <summary>Where the left hand goes now. From outside it lies on the place itself, before the eyes it only goes where that is.</summary>
    (Vector3 Position, Quaternion Rotation) HandTarget(Transform hand)
    {
        // In third person, editing makes the edit place the parent and the position zero.
        // Afterwards leftHandParent is the parent, and a second grip at (0, 0, .1) gives just that
        // position. In first person the parent and rotation stay, and a missing place gives zero.
        var info = viewInfo;
        var place = editingAttachments ? info.leftHandEditPosition : GripOf(info);
        if (inFirstPerson) return (place?.LocalPosition ?? default, hand.LocalRotation);

        BendElbows(editingAttachments ? 0 : 1);
        if ((editingAttachments ? place : info.leftHandParent) is { } parent) hand.SetParent(parent);
        return (editingAttachments ? default : place?.LocalPosition ?? default, Quaternion.Identity);
    }

    /// <summary>
    /// Null stands for the ordinary grip, which callers turn into a local position of zero.
    /// </summary>
    static Transform GripOf(IKWeaponInfo info) => info.usingSecondPositionForHand && info.secondPositionForHand != null ? info.secondPositionForHand : null;

    /// <summary>
    /// The weapon's own values and those of the body's IK have to agree, so both are set.
    /// </summary>
    void BendElbows(float value)
    {
        setElbowsIKTargetValue(value, value);
        weaponsManager?.IKManager?.setElbowsIKTargetValue(value, value);
    }

    void GiveBackExtraHand()
    {
        var info = firstPersonWeaponInfo;
        if (!editingAttachments && info.extraLeftHandMesh is { } extra && info.extraLeftHandMeshParent is { } home) extra.Transform.SetParent(home);
    }

    /// <summary>The left hand goes to its grip of the present view.</summary>
    public void checkHandsPosition()
    {
        // Wants the hand of both views, though it moves just the one in use.
        if (thirdPersonWeaponInfo.leftHandMesh == null || firstPersonWeaponInfo.leftHandMesh == null) return;

        var hand = viewInfo.leftHandMesh.Transform;
        hand.LocalPosition = GripOf(viewInfo)?.LocalPosition ?? default;
        if (!inFirstPerson) hand.LocalRotation = Quaternion.Identity;
    }

    /// <summary>
    /// Moves nothing by itself; the hand follows when checkHandsPosition or HandTarget next reads
    /// the grip.
    /// </summary>
    public void setUsingSecondPositionHandState(bool state) =>
        thirdPersonWeaponInfo.usingSecondPositionForHand = firstPersonWeaponInfo.usingSecondPositionForHand = state;
    public void setNewSecondPositionHandTransformFirstPerson(Transform newSecondPositionHandTransform) =>
        ChangeGrip(firstPersonWeaponInfo, newSecondPositionHandTransform);
    public void setNewSecondPositionHandTransformThirdPerson(Transform newSecondPositionHandTransform) =>
        ChangeGrip(thirdPersonWeaponInfo, newSecondPositionHandTransform);

    void ChangeGrip(IKWeaponInfo info, Transform grip)
    {
        info.secondPositionForHand = grip;
        // During editing the hand lies elsewhere and must stay there; it finds the new grip when
        // editing ends.
        if (!editingAttachments) checkHandsPosition();
    }

    public Transform getThirdPersonAttachmentCameraPosition() => thirdPersonPoses.attachmentCameraPosition;

    /// <summary>
    /// Null takes the system away. weaponUsesAttachment is kept in step here, and a new system
    /// learns which weapon it belongs to.
    /// </summary>
    public void setWeaponAttachmentSystem(weaponAttachmentSystem newWeaponAttachmentSystem)
    {
        mainWeaponAttachmentSystem = newWeaponAttachmentSystem;
        weaponUsesAttachment = newWeaponAttachmentSystem != null;
        if (weaponUsesAttachment) newWeaponAttachmentSystem.assignWeaponToAttachment(this);
    }

    public void removeAttachmentSystem() => setWeaponAttachmentSystem(null);
    public weaponAttachmentSystem getWeaponAttachmentSystem() => mainWeaponAttachmentSystem;

    /// <summary>
    /// False without an attachment system, and for an attachment that is already active, which is
    /// not picked up twice.
    /// </summary>
    public bool pickupAttachment(string attachmentName) =>
        mainWeaponAttachmentSystem != null && !isAttachmentAlreadyActiveOnWeapon(attachmentName) && mainWeaponAttachmentSystem.pickupAttachment(attachmentName);
    public bool isAttachmentAlreadyActiveOnWeapon(string attachmentName) =>
        mainWeaponAttachmentSystem != null && mainWeaponAttachmentSystem.isAttachmentAlreadyActiveOnWeapon(attachmentName);

    public void enableAllAttachments()
    {
        if (mainWeaponAttachmentSystem != null) mainWeaponAttachmentSystem.enableAllAttachments();
    }

    /// <returns>Whether it can have any.</returns>
    public bool checkAttachmentsHUD()
    {
        if (mainWeaponAttachmentSystem == null) return false;

        mainWeaponAttachmentSystem.checkAttachmentsHUD();
        return true;
    }

    public void checkSniperSightUsedOnWeapon(bool state)
    {
        if (weaponsManager != null) weaponsManager.checkSniperSightUsedOnWeapon(state);
    }
}
