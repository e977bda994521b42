/*
 * Does the work of each physics step for carried weapons: sway, their own movement, the search for
 * targets and the turn of the pivot. It also steers a box collider that stands in for the weapon
 * against walls. checkExtraColliderOnFireWeaponOnFBA decides whether the weapon gets the box and
 * sizes it, and MoveExtraCollider then places it or hides it. The latter relies on the flag and
 * the camera pivot that the former has stored.
 */
namespace Qorvel;

/// <remarks>How a weapon moves with whoever carries it.</remarks>
public partial class playerWeaponsManager
{
    /// <summary>Degrees that one looks down when the body is in the way of a weapon.</summary>
    const float SteeplyDown = 40, SteeplyDownCrouched = 35, AllTheWay = 100;

    Transform currentPivotCameraTransform;
    bool extraColliderOnFireWeaponOnFBAActive;

    protected override void OnPhysicsStep()
    {
        // Separates acting from moving. A busy character stops automatic fire and targeting, but
        // his weapons must still finish their way, so the step goes on to KeepMoving before it
        // leaves.
        bool mayAct = weaponsModeActive && anyWeaponAvailable && canMove && !playerCurrentlyBusy;
        if (!mayAct) resetAutoShootValues();
        if (!weaponsModeActive || !anyWeaponAvailable) return;

        // Sway needs a player at the controls: not for an AI, not in the editor, not with a free
        // cursor, and not while aiming in third person.
        if (!usedByAI && HasChosen && isPlayerCarringWeapon() && !editingWeaponAttachments && cursorLocked && !(isThirdPersonView && aimingInThirdPerson))
            setWeaponSway();
        if (!usingDualWeapon) KeepMoving(currentIKWeapon);
        else
        {
            KeepMoving(currentRightIKWeapon);
            KeepMoving(currentLeftIkWeapon);
        }
        if (!mayAct) return;

        CheckTargets();
        if (pivotPointRotationActive && pivotPointRotationActiveOnCurrentWeapon && !usingDualWeapon) TurnPivot();
    }

    /// <summary>
    /// Starts the weapon's own update again if it has stopped; one that is running isn't started
    /// twice.
    /// </summary>
    static void KeepMoving(IKWeaponSystem weapon)
    {
        if (weapon != null && !weapon.isWeaponUpdateActive()) weapon.activateWeaponUpdate();
    }

    public void setWeaponSway()
    {
        // Holds back the movement part alone, so the weapon still follows the look. When canMove
        // is false, both inputs are zero.
        bool isHeld = pauseCurrentWeaponSwayMovementInputActive || playerManager is { obstacleToAvoidMovementFound: true };
        IKWeaponSystem.swayStep step = new()
        {
            running = running, onGround = isPlayerOnGroundForWeapons(),
            externalShakingActive = headBobManager is { externalShakingActive: true }, usingDevice = playerManager is { usingDevice: true },
            isThirdPersonView = isThirdPersonView, canMove = canMove, isFullBodyAwarenessActive = fullBodyAwarenessActive,
            look = canMove && playerInput != null ? playerInput.getPlayerMouseAxis() : default,
            movement = canMove && playerInput != null && !isHeld ? playerInput.getPlayerMovementAxis() : default,
        };
        // Everything but the shooting is the same for both hands, so the step is built once and
        // each weapon gets a copy with its own value.
        if (!usingDualWeapon) currentIKWeapon?.setWeaponSway(step with { shooting = shootingSingleWeapon });
        else
        {
            currentRightIKWeapon?.setWeaponSway(step with { shooting = shootingRightWeapon });
            currentLeftIkWeapon?.setWeaponSway(step with { shooting = shootingLeftWeapon });
        }
    }

    /// <summary>Who fires from the hip as he runs points the weapon ahead of him.</summary>
    void TurnPivot()
    {
        // Leaves the pivot as it is while the camera is locked on, or while the weapon is out just
        // for a shot and about to be put away.
        if (lockedCameraActive || !carryingWeaponInThirdPerson || checkToKeepWeaponAfterAimingWeaponFromShooting || playerManager == null) return;
        if (currentIKWeapon is not { currentWeapon: true, thirdPersonWeaponInfo.weaponPivotPoint: { } pivot }) return;

        // At rest the pivot faces backwards, hence the negated Forward below. If the character's
        // front is 30 degrees off the pivot's back, the target becomes -150 instead of -180.
        float yaw = -180;
        if (usingFreeFireMode && playerManager.running && playerManager.isPlayerMoving(.1f))
            yaw += Vector3.SignedAngle(-pivot.Forward, playerManager.playerTransform.Forward, playerManager.playerTransform.Up);
        // Covers a share of the way each step: 0.02 seconds at speed 10 is a fifth of it. The
        // limit of 1 keeps a long frame from asking for more than the whole way.
        pivot.LocalRotation = Quaternion.Slerp(pivot.LocalRotation, Quaternion.Euler(0, yaw, 0), Math.Min(Time.FrameTime * pivotPointRotationSpeed, 1));
    }

    /// <summary>Has a box keep the weapon out of walls, for those that have one.</summary>
    public void checkExtraColliderOnFireWeaponOnFBA(bool state)
    {
        if (extraColliderOnFireWeaponOnFBA == null || extraColliderOnFireWeaponOnFBATransform == null) return;

        bool hasBox = useExtraColliderOnFireWeaponsOnThirdPerson || useExtraColliderOnFireWeaponOnFBA && fullBodyAwarenessActive;
        // A weapon whose scale is zero has no box, and neither has a pair, since there is one
        // collider for a single weapon.
        extraColliderOnFireWeaponOnFBAActive = state && hasBox && !usingDualWeapon && currentIKWeapon != null
            && currentIKWeapon.extraColliderScaleOnFireWeaponOnFBA != Vector3.Zero;
        if (extraColliderOnFireWeaponOnFBAActive)
        {
            if (currentPivotCameraTransform == null) currentPivotCameraTransform = playerCameraManager?.getPivotCameraTransform();
            // Comes before the box is shown, otherwise it would push the very character that
            // carries it.
            playerManager?.setIgnoreCollisionOnExternalCollider(extraColliderOnFireWeaponOnFBA, true);
            (extraColliderOnFireWeaponOnFBA.Size, extraColliderOnFireWeaponOnFBA.Center) =
                (currentIKWeapon.extraColliderScaleOnFireWeaponOnFBA, currentIKWeapon.extraColliderCenterOnFireWeaponOnFBA);
        }
        // it comes with the next frame, if nothing speaks against it
        else extraColliderOnFireWeaponOnFBATransform.SceneObject.Active = false;
    }

    void MoveExtraCollider()
    {
        if (!extraColliderOnFireWeaponOnFBAActive || currentIKWeapon == null) return;

        // The box is hidden whenever the weapon isn't held steadily in front: on its way, during a
        // reload, an action or a ragdoll, or when the view points steeply down.
        bool isFree = !currentIKWeapon.moving && !reloadingWithAnimationActive && canMove
            && playerManager is { actionActive: false, ragdollCurrentlyActive: false } && !LooksSteeplyDown();
        // Placed before it is switched on, so it doesn't appear for a moment where it was last.
        if (isFree && currentIKWeapon.weaponTransform is { } place) extraColliderOnFireWeaponOnFBATransform.SetPose(place.Position, place.Rotation);
        extraColliderOnFireWeaponOnFBATransform.SceneObject.Active = isFree;
    }

    bool LooksSteeplyDown()
    {
        // A pivot that isn't known yet counts as looking straight ahead.
        float pitch = currentPivotCameraTransform?.LocalAngles.X ?? 0;
        // At 38 degrees the answer is yes when crouched and no when standing. The upper limit
        // leaves out large angles such as 350, which is how a slight look upwards reads when
        // angles run up to 360.
        return pitch > (isPlayerCrouching() ? SteeplyDownCrouched : SteeplyDown) && pitch < AllTheWay;
    }
}
