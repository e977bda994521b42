/*
 * Adapts the third-person poses of a fire weapon to a camera within the bearer's head. A pose goes
 * through SeenFromHead, which asks OffsetOf for the numbers of its FBAPose and either puts them in
 * place of the pose or adds them to it. Those numbers live in thirdPersonWeaponInfo, where
 * resetFBAValues clears many of them and updateFBAValues fills in a ready set. When the view
 * changes, updateWeaponWalkPositionToFullBodyAwarenessState sets the targets and starts the move.
 * It doesn't set fullBodyAwarenessActive but depends on it through
 * isDeactivateIKIfNotAimingActive, so the order of the two calls matters.
 */
namespace Qorvel;

/// <remarks>What is different while the camera rides in the head of its bearer.</remarks>
public partial class IKWeaponSystem
{
    /// <summary>A box that keeps the weapon out of walls; none, while it has no size.</summary>
    public Vector3 extraColliderCenterOnFireWeaponOnFBA, extraColliderScaleOnFireWeaponOnFBA;

    /// <summary>
    /// While this is on, isDeactivateIKIfNotAimingActive answers false whatever the weapon's own
    /// setting says, so it no longer counts as resting in one hand until aimed.
    /// </summary>
    [RunTime] public bool fullBodyAwarenessActive;

    /// <summary>
    /// Only records the view and hands it on to the firing component, if there is one; the weapon
    /// itself stays where it is until something moves it.
    /// </summary>
    public void setFullBodyAwarenessActiveState(bool state)
    {
        fullBodyAwarenessActive = state;
        if (weaponSystemManager != null) weaponSystemManager.setFullBodyAwarenessActiveState(state);
    }

    /// <summary>The poses that look different from within the head.</summary>
    enum FBAPose { Walk, WalkRecoil, Run, Aim, AimRecoil, Crouch, CrouchRecoil, JumpStart, JumpEnd, Obstacle }

    /// <summary>Another way to aim, instead of the weapon's own.</summary>
    FBAAimInfo currentFBAAimInfo;

    /// <summary>Where a pose lies in this view.</summary>
    (Vector3 Position, Quaternion Rotation) SeenFromHead(FBAPose pose, Vector3 position, Quaternion rotation)
    {
        var (shift, angles) = OffsetOf(pose);
        var turn = Quaternion.Euler(angles);
        // With the override on, the incoming pose is dropped: a shift of (.22, 1.499, .255) is
        // then the local position itself. Without it the same shift is added to the position, and
        // the turn is applied about the axes of the already rotated pose.
        return thirdPersonWeaponInfo.overrideFBAValuesForOffset ? (shift, turn) : (position + shift, rotation * turn);
    }

    (Vector3 Position, Vector3 Angles) OffsetOf(FBAPose pose)
    {
        var info = thirdPersonWeaponInfo;
        // each of a pair is aimed as it is carried
        if (usingDualWeapon) pose = pose switch { FBAPose.Aim => FBAPose.Walk, FBAPose.AimRecoil => FBAPose.WalkRecoil, _ => pose };
        // Walk has no arm of its own and takes the last one, as would a pose newly added to the
        // enum. A pair never reaches the aim arms, because its aim poses have just become walk
        // poses.
        var (position, angles) = pose switch
        {
            FBAPose.WalkRecoil => (info.FBAWalkRecoilPositionOffset, info.FBAWalkRecoilRotationOffset),
            FBAPose.Run => (info.FBARunPositionOffset, info.FBARunRotationOffset),
            FBAPose.Aim when currentFBAAimInfo is { } other => (other.FBAAimPositionOffset, other.FBAAimRotationOffset),
            FBAPose.Aim => (info.FBAAimPositionOffset, info.FBAAimRotationOffset),
            FBAPose.AimRecoil when currentFBAAimInfo is { } other => (other.FBAAimRecoilPositionOffset, other.FBAAimRecoilRotationOffset),
            FBAPose.AimRecoil => (info.FBAAimRecoilPositionOffset, info.FBAAimRecoilRotationOffset),
            FBAPose.Crouch => (info.FBACrouchPositionOffset, info.FBACrouchRotationOffset),
            FBAPose.CrouchRecoil => (info.FBACrouchRecoilPositionOffset, info.FBACrouchRecoilRotationOffset),
            FBAPose.JumpStart => (info.FBAJumpStartPositionOffset, info.FBAJumpStartRotationOffset),
            FBAPose.JumpEnd => (info.FBAJumpEndPositionOffset, info.FBAJumpEndRotationOffset),
            FBAPose.Obstacle => (info.FBAObstaclePositionOffset, info.FBAObstacleRotationOffset),
            _ => (info.FBAWalkPositionOffset, info.FBAWalkRotationOffset),
        };
        // A single weapon takes the numbers as they stand. For the left one of a pair, an X of .25
        // ends up as -.0625 below, and a negative X gives a negative result too.
        if (!usingDualWeapon) return (position, angles);

        // In a jump or at an obstacle a weapon of a pair keeps its present X and Z and takes just
        // height and pitch from the table. Jump start angles of (-9.5, -20, 0) thus become (-9.5,
        // 0, 0).
        var now = weaponTransform.LocalPosition;
        if (pose is FBAPose.JumpStart or FBAPose.JumpEnd or FBAPose.Obstacle) return (new(now.X, position.Y, now.Z), new(angles.X, 0, 0));

        // what holds the weapons hangs left of the eyes: the square brings the left one about as far aside as the right one
        return (usingRightHandDualWeapon ? position : position with { X = -position.X * position.X }, angles);
    }

    /// <summary>Moves it to where it is carried in the view that begins.</summary>
    /// <param name="state">The view from within the head begins.</param>
    public void updateWeaponWalkPositionToFullBodyAwarenessState(bool state)
    {
        // A weapon that is under way, aimed, off the hands or resting in one hand is left alone,
        // and the move isn't made up for later here. IsReady comes last because it may initialize
        // the weapon, without which there is no transform to move.
        if (moving || aiming || IKPausedOnHandsActive || isDeactivateIKIfNotAimingActive() || !IsReady()) return;

        weaponInRunPosition = false;
        // The cast gives both branches a common type. A weapon that was set up as one of a pair
        // before still takes the pose of its side.
        var pose = (ofPair || weaponConfiguredAsDualWeaponPreviously ? SideOf(thirdPersonWeaponInfo) : (weaponPoses)thirdPersonWeaponInfo).walkPosition;
        if (pose == null) return;

        (weaponPositionTarget, weaponRotationTarget) = (pose.LocalPosition, pose.LocalRotation);
        // On leaving the view the targets stay the plain walk pose, which takes the offsets off
        // again.
        if (state) (weaponPositionTarget, weaponRotationTarget) = SeenFromHead(carriedPose, weaponPositionTarget, weaponRotationTarget);
        MoveToTarget(thirdPersonWeaponInfo.FBAMoveWalkPositionSpeed);
    }

    /// <summary>
    /// A name that isn't in the list keeps the aim chosen before, rather than going back to the
    /// weapon's own.
    /// </summary>
    public void setNewFBAAimInfo(string infoName) =>
        currentFBAAimInfo = thirdPersonWeaponInfo.FBAAimInfoList.Find(info => info.Name == infoName) ?? currentFBAAimInfo;
    public void setRegularFBAAimInfo() => currentFBAAimInfo = null;

    /// <summary>
    /// Scale comes first, then centre; both are vectors, so the compiler won't notice them swapped.
    /// </summary>
    public void setNewExtraColliderOnFireWeaponOnFBAValues(Vector3 newScaleValues, Vector3 newCenterValues) =>
        (extraColliderScaleOnFireWeaponOnFBA, extraColliderCenterOnFireWeaponOnFBA) = (newScaleValues, newCenterValues);

    public void resetFBAValues()
    {
        // Zero means "leave the pose as it is" only while the offsets are added; with
        // overrideFBAValuesForOffset on, it means the origin of the parent.
        var info = thirdPersonWeaponInfo;
        info.FBAWalkPositionOffset = info.FBAWalkRecoilPositionOffset = info.FBAAimPositionOffset = info.FBAAimRecoilPositionOffset = default;
        info.FBACrouchPositionOffset = info.FBACrouchRecoilPositionOffset = info.FBAJumpStartPositionOffset = info.FBAJumpEndPositionOffset = default;
        info.FBAWalkRotationOffset = info.FBAWalkRecoilRotationOffset = info.FBAAimRotationOffset = info.FBAAimRecoilRotationOffset = default;
        info.FBACrouchRotationOffset = info.FBACrouchRecoilRotationOffset = info.FBAJumpStartRotationOffset = info.FBAJumpEndRotationOffset = default;
    }

    /// <summary>Gives it places that suit most weapons, instead of offsets.</summary>
    /// <param name="useRifleValues">For one that is as long as a rifle.</param>
    public void updateFBAValues(bool useRifleValues)
    {
        // Turning the override on makes every position below a whole local position, hence heights
        // around 1.5 instead of small shifts.
        var info = thirdPersonWeaponInfo;
        (info.overrideFBAValuesForOffset, info.useFBARunPosition) = (true, false);
        (info.FBARandomRecoilWalkPositionMultiplier, info.FBARandomRecoilAimPositionMultiplier) = (.4f, .2f);
        info.FBAWalkRotationOffset = info.FBAWalkRecoilRotationOffset =
            info.FBAAimRotationOffset = info.FBAAimRecoilRotationOffset = info.FBACrouchRotationOffset = info.FBACrouchRecoilRotationOffset = default;
        info.FBARunRotationOffset = new(0, -25, 0);
        // One of a pair uses just the height of 1.5 from here, and none of the 60 degrees about Y,
        // since OffsetOf keeps only the pitch.
        info.FBAObstaclePositionOffset = new(.16f, 1.5f, .17f);
        info.FBAObstacleRotationOffset = new(0, -60, 0);
        (info.FBAJumpStartPositionOffset, info.FBAJumpStartRotationOffset) = (new(.19f, 1.55f, .245f), new(-9.5f, -20, 0));
        (info.FBAJumpEndPositionOffset, info.FBAJumpEndRotationOffset) = (new(.15f, 1.4f, .225f), new(0, -10, 0));
        if (useRifleValues)
        {
            info.FBAWalkPositionOffset = info.FBARunPositionOffset = new(.22f, 1.499f, .255f);
            // Recoil brings the weapon .025 back along Z from its walk place, at the same height.
            info.FBAWalkRecoilPositionOffset = new(.22f, 1.499f, .23f);
            (info.FBAAimPositionOffset, info.FBAAimRecoilPositionOffset) = (new(.153f, 1.5f, .252f), new(.153f, 1.505f, .24f));
            (info.FBACrouchPositionOffset, info.FBACrouchRecoilPositionOffset) = (new(.22f, 1.46f, .255f), new(.22f, 1.46f, .2f));
            setNewExtraColliderOnFireWeaponOnFBAValues(new(.1f, .24f, .7f), new(0, 0, .1f));
        }
        else
        {
            info.FBAWalkPositionOffset = new(.25f, 1.56f, .3f);
            info.FBAWalkRecoilPositionOffset = new(.25f, 1.55f, .29f);
            // Unlike the rifle, which runs where it walks, this one is .06 lower and .01 further
            // back than in its walk pose.
            info.FBARunPositionOffset = new(.25f, 1.5f, .29f);
            (info.FBAAimPositionOffset, info.FBAAimRecoilPositionOffset) = (new(.154f, 1.515f, .252f), new(.154f, 1.505f, .24f));
            (info.FBACrouchPositionOffset, info.FBACrouchRecoilPositionOffset) = (new(.22f, 1.53f, .255f), new(.22f, 1.53f, .24f));
            setNewExtraColliderOnFireWeaponOnFBAValues(new(.1f, .24f, .31f), new(0, 0, .06f));
        }
    }
}
