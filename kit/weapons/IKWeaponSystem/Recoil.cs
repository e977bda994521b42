/*
 * Kicks the weapon back at a shot and brings it home again, and turns the view by a random amount.
 * startRecoil either leaves the kick to the weapon's clips or picks a recoil pose, varies it with
 * AddChance and hands over to BeginRecoil. MoveByRecoil then advances the kick by a frame at each
 * call, and at its end ReturnFromRecoil begins the second leg with the same fields. weaponOnRecoil
 * stays set over both legs. setShotCameraNoise works apart from this and passes its result to
 * weaponsManager.
 */
namespace Qorvel;

/// <remarks>The kick of a shot, and what it does to the view.</remarks>
public partial class IKWeaponSystem
{
    public bool useShotShakeInFirstPerson, useShotShakeInThirdPerson;
    /// <summary>The shake of third person is that of every view.</summary>
    public bool sameValueBothViews;
    public weaponShotShakeInfo thirdPersonshotShakeInfo = new(), firstPersonshotShakeInfo = new();

    /// <summary>Each shot turns the view by something between the two values.</summary>
    public bool useShotCameraNoise;
    /// <summary>
    /// Each vector is a range to draw from, not a direction; one shot takes one number from the
    /// sideways range and one from the upward range.
    /// </summary>
    public Vector2 verticalShotCameraNoiseAmountFirstPerson, horizontalShotCameraNoiseAmountFirstPerson;
    public Vector2 verticalShotCameraNoiseAmountThirdPerson, horizontalShotCameraNoiseAmountThirdPerson;
    public bool useShotCameraNoiseDuration;
    public float shotCameraNoiseDuration;

    /// <summary>Thrown back by a shot, or on its way from there.</summary>
    [RunTime] public bool weaponOnRecoil;

    /// <summary>The clips of the weapon show the shot.</summary>
    bool shootAnimatorActive;
    /// <summary>
    /// The first tells the way back from the way out. The second keeps the view of the shot, so the
    /// return uses the same settings even if the camera changes in between.
    /// </summary>
    bool recoilReturns, recoilSeenFromOutside;
    float recoilShare, currentRecoilSpeed;
    /// <summary>
    /// Where the current leg began; each step blends from here, not from the last frame's pose.
    /// </summary>
    Vector3 recoilStart;
    Quaternion recoilStartRotation;

    public void startRecoil(bool isThirdPersonView)
    {
        var info = isThirdPersonView ? thirdPersonWeaponInfo : firstPersonWeaponInfo;
        if (!info.weaponHasRecoil || weaponsManager is { pauseRecoilOnWeaponActive: true } || !IsReady()) return;

        disableOtherWeaponsStates();
        if (!isThirdPersonView && useWeaponAnimatorFirstPerson && mainWeaponAnimatorSystem is { } clips
            && (aiming ? clips.useAnimationForRecoilWithAim : clips.useAnimationForRecoilWithoutAim))
        {
            weaponOnRecoil = shootAnimatorActive = true;
            clips.setShootState(true);
        }
        // Also catches a shot that comes while the clips still show an earlier one, so that pose
        // and clip don't both move the weapon.
        if (shootAnimatorActive) return;

        // Has to come before BeginRecoil, since stopping clears weaponOnRecoil.
        stopWeaponMovement();
        recoilSeenFromOutside = isThirdPersonView;
        // From outside, a missing recoil pose falls back to the aim pose. Aiming before the eyes
        // tries sight recoil, then aim recoil, then the plain aim pose. A missing hip pose becomes
        // the walk pose in HeadFor.
        var poses = PosesOf(info);
        if (isThirdPersonView)
            HeadFor(poses.aimRecoilPosition ?? poses.aimPosition,
                fromHipOrEye switch { FBAPose.Aim => FBAPose.AimRecoil, FBAPose.Crouch => FBAPose.CrouchRecoil, _ => FBAPose.WalkRecoil });
        else
            HeadFor(aiming ? (usesSight ? info.sightRecoilPosition : null) ?? info.aimRecoilPosition ?? AimPoseBeforeEyes
                : crouchingActive ? poses.crouchRecoilPosition : poses.walkRecoilPosition, FBAPose.Walk);
        // Shifts the target that HeadFor has just set, so it can't come earlier.
        if (info.useExtraRandomRecoil) AddChance(info);
        BeginRecoil(info.recoilSpeed, returns: false);
    }

    /// <summary>In this view one fires from the hip unless the key to aim is held.</summary>
    FBAPose fromHipOrEye => weaponsManager is { aimModeInputPressed: true } ? FBAPose.Aim : carriedPose;

    bool usesSight => firstPersonWeaponInfo.useSightPosition && weaponSystemManager is { usingSight: true };

    /// <summary>Aside, up and back; no two shots are alike.</summary>
    void AddChance(IKWeaponInfo info)
    {
        // Factors for shift and turn. They stay 1 unless full body awareness or aiming in first
        // person replaces them: a shift of up to .02 with a factor of .5 reaches .01.
        float moves = 1, turns = 1;
        if (fullBodyAwarenessActive)
            moves = turns = weaponsManager is { aimModeInputPressed: true } ? info.FBARandomRecoilAimPositionMultiplier
                : info.FBARandomRecoilWalkPositionMultiplier;
        else if (!recoilSeenFromOutside && aiming && currentSwayInfo != null)
            (moves, turns) = (currentSwayInfo.swayPositionPercentageAiming, currentSwayInfo.swayRotationPercentageAiming);

        // Only sideways goes both ways. A position of (.02, .01, .03) gives X from -.02 to .02, Y
        // from 0 to .01 and Z from -.03 to 0, before the factor.
        Vector3 way = info.extraRandomRecoilPosition, turn = info.extraRandomRecoilRotation;
        if (info.useExtraRandomRecoilPosition)
            weaponPositionTarget += new Vector3(Chance.Range(-way.X, way.X), Chance.Range(0, way.Y), Chance.Range(-way.Z, 0)) * moves;
        if (info.useExtraRandomRecoilRotation)
            weaponRotationTarget = Quaternion.Euler(
                weaponRotationTarget.Angles + new Vector3(Chance.Range(-turn.X, 0), Chance.Range(-turn.Y, turn.Y), Chance.Range(-turn.Z, turn.Z)) * turns);
    }

    void BeginRecoil(float speed, bool returns)
    {
        weaponOnRecoil = true;
        recoilReturns = returns;
        recoilShare = 0;
        // Doubled, so that out and back at equal speeds take 1 / speed together: at speed 5, each
        // leg lasts .1 seconds and both .2.
        currentRecoilSpeed = speed;
        (recoilStart, recoilStartRotation) = (weaponTransform.LocalPosition, weaponTransform.LocalRotation);
    }

    /// <remarks>No routine, because a shot must not allocate.</remarks>
    void MoveByRecoil()
    {
        // Adds one frame's time per call, so it has to be called once a frame, and it needs a
        // speed above 0 to arrive.
        recoilShare += Time.FrameTime * currentRecoilSpeed * 2;
        weaponTransform.SetLocalPose(Vector3.Blend(recoilStart, weaponPositionTarget, recoilShare),
            Quaternion.Blend(recoilStartRotation, weaponRotationTarget, recoilShare));
        if (recoilShare < 1) return;

        // Only the end of the second leg ends the recoil; the end of the first starts the way back
        // from wherever the weapon is now.
        if (recoilReturns) weaponOnRecoil = false;
        else ReturnFromRecoil();
    }

    void ReturnFromRecoil()
    {
        var info = recoilSeenFromOutside ? thirdPersonWeaponInfo : firstPersonWeaponInfo;
        var poses = PosesOf(info);
        // The goal is chosen afresh, so a bearer who began or stopped aiming during the kick gets
        // the pose that fits now.
        if (recoilSeenFromOutside) HeadFor(poses.aimPosition, fromHipOrEye);
        else HeadFor(aiming ? AimPoseBeforeEyes : CarriedPose(poses), FBAPose.Walk);
        BeginRecoil(info.endRecoilSpeed, returns: true);
    }

    public void startRecoilFromExternalFunction()
    {
        // Ignored until the weapon has fully reached the eye, because a recoil would stop the
        // aiming move.
        if (aiming && !aimingWeaponInProcess) startRecoil(!inFirstPerson);
    }

    public void setWeaponHasRecoilState(bool state) => thirdPersonWeaponInfo.weaponHasRecoil = firstPersonWeaponInfo.weaponHasRecoil = state;
    public void setUseShotShakeState(bool state) => useShotShakeInFirstPerson = useShotShakeInThirdPerson = state;

    public void setShotCameraNoise()
    {
        if (!useShotCameraNoise || weaponsManager == null) return;

        // Full body awareness takes the first-person ranges, even when the camera is outside.
        Vector2 aside = seenFromWithin ? horizontalShotCameraNoiseAmountFirstPerson : horizontalShotCameraNoiseAmountThirdPerson;
        Vector2 up = seenFromWithin ? verticalShotCameraNoiseAmountFirstPerson : verticalShotCameraNoiseAmountThirdPerson;
        Vector2 noise = new(Chance.Range(aside), Chance.Range(up));
        // With ranges of zero there is nothing to turn, so the manager isn't called.
        if (noise == Vector2.Zero) return;

        if (useShotCameraNoiseDuration) weaponsManager.setShotCameraNoiseWithDuration(noise, shotCameraNoiseDuration);
        else weaponsManager.setShotCameraNoise(noise);
    }

    /// <summary>How a shot shakes the view. Amounts in metres and degrees.</summary>
    public class weaponShotShakeInfo
    {
        public float shotForce, shakeSmooth, shakeDuration;
        public Vector3 shakePosition, shakeRotation;
    }
}
