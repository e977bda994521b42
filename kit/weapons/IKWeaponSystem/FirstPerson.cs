/*
 * Draws, aims, reloads and puts away the weapon in first person, and shows or hides the arms that
 * go with it. Each movement either glides the weapon to a pose or lets clips of the weapon's
 * animator show it, as clipsBeforeEyes decides. The public methods set the flags, stop the running
 * routine and start the next one. A reload shown by clips is the exception in that its routine
 * ends early, and reloadAnimatorStateComplete clears the flags later.
 */
namespace Qorvel;

/// <remarks>Before the eyes of the player, with arms of its own.</remarks>
public partial class IKWeaponSystem
{
    public SceneObject firstPersonArms;
    /// <summary>Hides no more than these of the arms.</summary>
    public bool disableOnlyFirstPersonArmsMesh;
    public SkinnedMeshRenderer firstPersonArmsMesh;
    /// <summary>
    /// Switched only together with disableOnlyFirstPersonArmsMesh; otherwise the arms object is
    /// switched as a whole.
    /// </summary>
    public List<SkinnedMeshRenderer> extraFirstPersonArmsMeshes = [];

    public bool useWeaponAnimatorFirstPerson;
    public weaponAnimatorSystem mainWeaponAnimatorSystem;

    /// <summary>
    /// Stays true until the movement is over or, with clips, until reloadAnimatorStateComplete is
    /// called.
    /// </summary>
    [RunTime] public bool reloadingWeapon;

    /// <summary>The clips of the weapon show the reload.</summary>
    bool reloadAnimatorActive;

    /// <summary>
    /// Null unless clips are wanted and there is a component to play them, so one test covers both.
    /// </summary>
    weaponAnimatorSystem clipsBeforeEyes => useWeaponAnimatorFirstPerson && mainWeaponAnimatorSystem != null ? mainWeaponAnimatorSystem : null;
    Transform AimPoseBeforeEyes =>
        usesSight && firstPersonWeaponInfo.sightPosition != null ? firstPersonWeaponInfo.sightPosition : firstPersonWeaponInfo.aimPosition;

    public void drawOrKeepWeaponFirstPerson(bool state)
    {
        if (!IsReady()) return;

        // A fresh draw starts from the keep pose, while one that interrupts a movement goes on
        // from where the weapon is. Has to come before carrying is set.
        if (state && !carrying && !moving) resetWeaponPositionInFirstPerson();
        carrying = state;
        if (state)
        {
            checkIfSetNewAnimatorWeaponID();
            setWeaponParent(true);
            // Taken now, so a weapon drawn while crouching starts with the right state.
            crouchingActive = isPlayerCrouching();
        }
        else aiming = false;

        stopWeaponMovement();
        if (ActiveAndEnabled) weaponMovement = StartRoutine(DrawOrKeepBeforeEyes());
        setLastTimeMoved();
        ForgetPoses();
        if (!state) checkIfSetNewAnimatorWeaponID();
    }

    IEnumerator<Wait> DrawOrKeepBeforeEyes()
    {
        moving = true;
        drawingWeaponInProcess = carrying;
        holsteringWeaponInProcess = !carrying;
        drawKeepWeaponAnimationInProcess = false;
        // Shown before the way begins, so that the draw can be seen.
        if (carrying)
        {
            enableOrDisableWeaponMesh(true);
            enableOrDisableFirstPersonArms(true);
            if (weaponSystemManager != null) weaponSystemManager.changeHUDPosition(false);
        }
        var poses = PosesOf(firstPersonWeaponInfo);
        var pose = carrying ? CarriedPose(poses) : poses.keepPosition;
        if (clipsBeforeEyes is not { } clips)
        {
            HeadFor(pose, FBAPose.Walk);
            // A keep goes at half the speed of a draw: 4 metres a second become 2.
            for (var way = GoToTarget(firstPersonWeaponInfo.drawWeaponMovementSpeed * (carrying ? 1 : .5f)); way.MoveNext();) yield return way.Current;
        }
        else if (carrying)
        {
            clips.setDrawState(true);
            // The weapon is put in its final pose at once and the clip shows the draw from there.
            // A keep does the reverse: the pose changes after the clip has run.
            PutAt(pose);
            yield return Wait.Seconds(clips.drawDuration);
        }
        else
        {
            clips.setHolsterState(true);
            yield return Wait.Seconds(clips.holsterDuration);

            PutAt(pose);
            clips.setWeaponInFirstPersonStateActiveState(false);
        }

        // Weapon and arms stay visible until the way is over, and are hidden together.
        if (!carrying)
        {
            weaponTransform.SetParent(Transform);
            resetWeaponPositionInFirstPerson();
            enableOrDisableWeaponMesh(false);
            enableOrDisableFirstPersonArms(false);
        }
        moving = false;
        carryingWeapon = carrying;
        if (!carrying)
        {
            // After the weapon is hidden, as nothing of it is left for that camera to show.
            if (weaponsManager != null) weaponsManager.enableOrDisableWeaponsCamera(false);
            setWeaponParent(false);
        }
        drawingWeaponInProcess = holsteringWeaponInProcess = false;
    }

    void PutAt(Transform pose)
    {
        if (pose != null) weaponTransform.SetLocalPose(pose.LocalPosition, pose.LocalRotation);
    }

    /// <param name="speed">Metres a second.</param>
    IEnumerator<Wait> GoToTarget(float speed)
    {
        // The movement is given a share of the way for each second: 2 metres a second over half a
        // metre gives 4. A way of zero gives 0 instead of a division by zero.
        float way = Vector3.Distance(weaponTransform.LocalPosition, weaponPositionTarget);
        return moveWeaponToPositionCoroutine(way > 0 ? speed / way : 0);
    }

    /// <summary>Out of sight at once.</summary>
    public void resetWeaponPositionInFirstPerson()
    {
        // Takes the keep pose of its side when it belongs to a pair; a missing pose leaves it
        // where it is.
        if (IsReady()) PutAt((ofPair || weaponConfiguredAsDualWeapon ? SideOf(firstPersonWeaponInfo) : (weaponPoses)firstPersonWeaponInfo).keepPosition);
    }

    /// <summary>To the eye, or down to where it is carried.</summary>
    public void aimOrDrawWeaponFirstPerson(bool state)
    {
        if (!currentWeapon || !IsReady()) return;

        stopWeaponMovement();
        aiming = state;
        // The draw routine may just have been stopped before it could set this, and an aimed
        // weapon counts as carried.
        if (state) carryingWeapon = true;
        HeadFor(aiming ? AimPoseBeforeEyes : CarriedPose(PosesOf(firstPersonWeaponInfo)), FBAPose.Walk);
        clipsBeforeEyes?.setAimState(aiming);
        // Moves if there are no clips or if they want extra movement; otherwise the clip alone
        // brings it to the eye.
        if (clipsBeforeEyes is not { useAimExtraMovement: false }) activateMoveWeaponToPositionCoroutine(firstPersonWeaponInfo.aimMovementSpeed);

        setLastTimeMoved();
        disableOtherWeaponsStates();
        setPlayerControllerMovementValues();
        if (aiming) resetSwayValue();
    }

    public void reloadWeaponFirstPerson()
    {
        if (!firstPersonWeaponInfo.useReloadMovement || !IsReady()) return;

        // Lowered before stopWeaponMovement, so that any movement this sets off doesn't run
        // against the reload.
        if (aiming && weaponsManager != null)
        {
            weaponsManager.aimCurrentWeapon(false);
            weaponsManager.disableAimModeInputPressedState();
        }
        stopWeaponMovement();
        if (ActiveAndEnabled) weaponMovement = StartRoutine(ReloadBeforeEyes());
        ForgetPoses();
    }

    IEnumerator<Wait> ReloadBeforeEyes()
    {
        // Seconds for turning back into the pose at the end.
        const float settling = .2f;
        moving = reloadingWeapon = true;
        if (clipsBeforeEyes is { } clips)
        {
            reloadAnimatorActive = true;
            clips.setReloadState(true);
        }
        var poses = PosesOf(firstPersonWeaponInfo);
        // The reload position counts only when clips show the reload; otherwise the weapon stays
        // at its walk pose.
        var pose = reloadAnimatorActive && mainWeaponAnimatorSystem is { useReloadPosition: true, reloadPosition: { } raised } ? raised : poses.walkPosition;
        HeadFor(pose, FBAPose.Walk);
        for (var way = GoToTarget(1); way.MoveNext();) yield return way.Current;
        // With clips the routine ends here with moving and reloadingWeapon still true;
        // reloadAnimatorStateComplete clears them.
        if (reloadAnimatorActive) yield break;

        // Without clips the curve itself is the reload, and its duration sets how long that takes.
        if (poses.reloadSpline is { } curve)
            for (float share = 0; share < 1;)
            {
                share += Maths.ShareOf(Time.FrameTime, poses.reloadDuration);
                weaponTransform.Position = curve.GetPoint(share);
                weaponTransform.LocalRotation = Quaternion.Blend(weaponTransform.LocalRotation, Quaternion.Euler(curve.GetLookDirection(share)),
                    Time.FrameTime * poses.reloadLookDirectionSpeed);
                yield return Wait.Frame;
            }
        // The curve may leave the weapon turned, so its rotation is brought back to the pose.
        if (pose != null)
            for (float share = 0; share < 1;)
            {
                share += Maths.ShareOf(Time.FrameTime, settling);
                weaponTransform.LocalRotation = Quaternion.Blend(weaponTransform.LocalRotation, pose.LocalRotation, share);
                yield return Wait.Frame;
            }
        moving = reloadingWeapon = false;
    }

    public void quickKeepWeaponFirstPerson()
    {
        if (!IsReady()) return;

        // Comes before the flags are cleared, while reloadingWeapon can still tell that a reload
        // is going on.
        cancelReloadIfActive();
        stopWeaponMovement();
        // No routine is left to clear these, so wish, state and progress flags are all reset here.
        aiming = carrying = carryingWeapon = reloadingWeapon = drawingWeaponInProcess = holsteringWeaponInProcess = drawKeepWeaponAnimationInProcess = false;
        resetWeaponPositionInFirstPerson();
        enableOrDisableWeaponMesh(false);
        setPlayerControllerMovementValues();
        clipsBeforeEyes?.setWeaponInFirstPersonStateActiveState(false);
        checkIfSetNewAnimatorWeaponID();
    }

    public void enableOrDisableFirstPersonArms(bool state)
    {
        // Arms of a pair and of a single weapon exclude each other: in a pair the side's own arm
        // is shown, and state turns false for the common ones below.
        enableOrDisableFirstPersonArmsDualWeapons(state && ofPair);
        state &= !ofPair;
        if (firstPersonArms == null) return;

        if (!disableOnlyFirstPersonArmsMesh) firstPersonArms.Active = state;
        else
        {
            if (firstPersonArmsMesh != null) firstPersonArmsMesh.Enabled = state;
            foreach (var mesh in extraFirstPersonArmsMeshes) mesh.Enabled = state;
        }
    }

    /// <summary>One of a pair shows the arm of its side alone.</summary>
    public void enableOrDisableFirstPersonArmsDualWeapons(bool state)
    {
        var (right, left) =
            (firstPersonWeaponInfo.rightHandDualWeaopnInfo.firstPersonHandMesh, firstPersonWeaponInfo.leftHandDualWeaponInfo.firstPersonHandMesh);
        right?.Active = state && usingRightHandDualWeapon;
        left?.Active = state && !usingRightHandDualWeapon;
    }

    public void setNewFirstPersonArms(SceneObject newArms) => firstPersonArms = newArms;
    public void setNewSightPosition(Transform newSightPosition) => firstPersonWeaponInfo.sightPosition = newSightPosition;
    public void setNewSightRecoilPosition(Transform newSightRecoilPosition) => firstPersonWeaponInfo.sightRecoilPosition = newSightRecoilPosition;

    /// <summary>
    /// True for the movement before the eyes and for a reload that the firing component shows by
    /// animation.
    /// </summary>
    public bool isReloadingWeapon() => reloadingWeapon || weaponSystemManager != null && weaponSystemManager.reloadingWithAnimationActive;
    public bool isPlayerCarringWeapon() => carryingWeapon;

    /// <summary>
    /// Called when the shot's clip has ended. Without clips it leaves weaponOnRecoil alone.
    /// </summary>
    public void shootAnimatorStateComplete()
    {
        if (useWeaponAnimatorFirstPerson) weaponOnRecoil = shootAnimatorActive = false;
    }

    public void reloadAnimatorStateComplete()
    {
        if (!useWeaponAnimatorFirstPerson) return;

        // Cleared before the weapon is sent back, so the new movement can set moving for itself.
        reloadAnimatorActive = moving = reloadingWeapon = false;
        // It was held at the reload position, so it has to be brought down to where it is carried.
        if (mainWeaponAnimatorSystem is { useReloadPosition: true }) aimOrDrawWeaponFirstPerson(false);
    }
}
