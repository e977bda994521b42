namespace Qorvel;

/// <remarks>How it gets from pose to pose. Only one such move runs at a time.</remarks>
public partial class IKWeaponSystem
{
    Routine weaponMovement;
    // where the running move leads, beside the poses
    Vector3 weaponPositionTarget;
    Quaternion weaponRotationTarget = Quaternion.Identity;

    bool ofPair => usingDualWeapon || disablingDualWeapon;
    dualWeaponInfo SideOf(IKWeaponInfo info) => usingRightHandDualWeapon ? info.rightHandDualWeaopnInfo : info.leftHandDualWeaponInfo;
    /// <summary>One that can't be one of a pair is held in one hand as in both.</summary>
    weaponPoses PosesOf(IKWeaponInfo info) => ofPair && SideOf(info) is { walkPosition: not null } side ? side : info;
    weaponPoses thirdPersonPoses => PosesOf(thirdPersonWeaponInfo);
    IKWeaponInfo viewInfo => isPlayerCameraFirstPersonActive() ? firstPersonWeaponInfo : thirdPersonWeaponInfo;

    playerController bearer => weaponsManager?.playerManager;
    public bool isPlayerCrouching() => bearer is { crouching: true };

    /// <summary>While it is aimed, it turns with the pivot that follows the aim, if it has one.</summary>
    Transform carriedBy
    {
        get
        {
            if (!aiming || !thirdPersonWeaponInfo.useWeaponRotationPoint) return Transform;

            var holder = (ofPair && SideOf(thirdPersonWeaponInfo).useDualRotationPoint ? SideOf(thirdPersonWeaponInfo)
                : (weaponPoses)thirdPersonWeaponInfo).weaponRotationPointHolder;
            return holder != null ? holder : Transform;
        }
    }

    /// <summary>Ends whatever way it is on.</summary>
    public void stopWeaponMovement()
    {
        StopRoutine(ref weaponMovement);
        moving = drawingWeaponInProcess =
            holsteringWeaponInProcess = drawKeepWeaponAnimationInProcess = aimingWeaponInProcess = weaponOnRecoil = meleeAtacking = false;
        reloadingWeapon &= reloadAnimatorActive;
        EndTakingHold();
    }

    /// <summary>Chooses what the next move leads to; a pose that this weapon lacks is the one in which it is carried.</summary>
    void HeadFor(Transform pose, FBAPose fromHead)
    {
        if (pose == null) pose = PosesOf(viewInfo).walkPosition;
        if (pose != null) (weaponPositionTarget, weaponRotationTarget) = (pose.LocalPosition, pose.LocalRotation);
        if (fullBodyAwarenessActive) (weaponPositionTarget, weaponRotationTarget) = SeenFromHead(fromHead, weaponPositionTarget, weaponRotationTarget);
    }

    /// <param name="movementSpeed">Ways a second.</param>
    void MoveToTarget(float movementSpeed)
    {
        stopWeaponMovement();
        activateMoveWeaponToPositionCoroutine(movementSpeed);
    }

    public void activateMoveWeaponToPositionCoroutine(float movementSpeed)
    {
        if (weaponTransform != null && ActiveAndEnabled) weaponMovement = StartRoutine(moveWeaponToPositionCoroutine(movementSpeed));
    }

    /// <summary>The target may change meanwhile.</summary>
    IEnumerator<Wait> moveWeaponToPositionCoroutine(float movementSpeed)
    {
        float seconds = movementSpeed > 0 ? 1 / movementSpeed : 0;
        var (position, rotation) = (weaponTransform.LocalPosition, weaponTransform.LocalRotation);
        for (float share = 0; share < 1;)
        {
            share += Maths.ShareOf(Time.FrameTime, seconds);
            weaponTransform.SetLocalPose(Vector3.Blend(position, weaponPositionTarget, share), Quaternion.Blend(rotation, weaponRotationTarget, share));
            yield return Wait.Frame;
        }
    }

    IEnumerable<Wait> Approach(Transform pose) => pose == null ? [] : Approach(pose.LocalPosition, pose.LocalRotation);

    /// <summary>Eases it to a place. Half a turn takes its time, however short the way is.</summary>
    IEnumerable<Wait> Approach(Vector3 position, Quaternion rotation)
    {
        const float degreesAMetre = 325;
        var (from, turned) = (weaponTransform.LocalPosition, weaponTransform.LocalRotation);
        float speed = thirdPersonWeaponInfo.drawWeaponMovementSpeed;
        float seconds = speed > 0 ? MathF.Max(Vector3.Distance(from, position), Quaternion.Angle(turned, rotation) / degreesAMetre) / speed : 0;
        for (float share = 0; share < 1;)
        {
            share += Maths.ShareOf(Time.FrameTime, seconds);
            // it never stops on the way, so it needs no great haste in the middle
            float gone = (Maths.SmoothStep(share) + share * 2) / 3;
            // round the body, not through it
            var at = Vector3.RotateTowards(from, position, Vector3.Angle(from, position) * gone, MathF.Abs(from.Length() - position.Length()) * gone);
            weaponTransform.SetLocalPose(at, Quaternion.Slerp(turned, rotation, gone));
            yield return Wait.Frame;
        }
        weaponTransform.SetLocalPose(position, rotation);
    }
}
