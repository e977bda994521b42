/*
 * Chooses the named camera state that fits aiming, crouching, the shoulder and the view, and hands
 * it to setCameraState. Aiming begins and ends with activateAiming and deactivateAiming;
 * AimingState and AimingStateInHead work out the name from the shared fields, with custom names
 * going before the usual ones while their flags are on. Those fields have to be set before a state
 * is asked for, as a later change has no effect until the next call. NoteAiming follows the
 * controller separately and keeps playerAiming for any view.
 */
namespace Qorvel;

/// <summary>Over which shoulder the camera looks while aiming, and how it crouches and steps back.</summary>
public partial class playerCamera
{
    /// <summary>
    /// setAimModeSide hands these numbers to changeAimSide, which takes 1 for right and anything
    /// else for left.
    /// </summary>
    public enum sideToAim { Left = -1, Right = 1 }

    public bool changeCameraSideActive = true;

    /// <summary>
    /// Outlasts the end of aiming, so the next aim begins over the same shoulder.
    /// </summary>
    [RunTime] public sideToAim aimSide = sideToAim.Right;
    [RunTime] public bool aimingInThirdPerson;
    /// <summary>In any view.</summary>
    [RunTime] public bool playerAiming;
    /// <summary>
    /// Set when aiming begins and also when it ends, so it is the time of the last change.
    /// </summary>
    [RunTime] public float lastTimeAiming;
    [RunTime] public bool crouching;
    [RunTime] public bool checkToKeepAfterAimingFromShooting, aimingFromShooting;

    // states that a weapon or a power brings along
    [RunTime] public bool useCustomThirdPersonAimActive, useCustomThirdPersonAimCrouchActive, checkUseCustomFBAAimActive;
    /// <summary>
    /// While this is on, ending an aim doesn't forget the custom states, and they are there for the
    /// next one.
    /// </summary>
    [RunTime] public bool useCustomThirdPersonAimActivePaused;
    [RunTime] public string customDefaultThirdPersonAimRightStateName, customDefaultThirdPersonAimLeftStateName;
    [RunTime] public string customDefaultThirdPersonAimRightCrouchStateName, customDefaultThirdPersonAimLeftCrouchStateName;

    public bool isPlayerAiming() => playerAiming;

    public void activateAiming()
    {
        aimingInThirdPerson = true;
        // A locked camera has no shoulder to look over: it goes to its usual state, and custom
        // aims are forgotten here already unless that is paused.
        if (!isCameraTypeFree())
        {
            setCameraState(defaultLockedCameraStateName);
            if (!useCustomThirdPersonAimActivePaused) ForgetCustomAim();
        }
        else setCameraState(fullBodyAwarenessActive ? AimingStateInHead() : AimingState(aimSide));
    }

    public void deactivateAiming()
    {
        aimingInThirdPerson = false;
        if (!useCustomThirdPersonAimActivePaused) ForgetCustomAim();
        setCameraState(isCameraTypeFree() ? StandingState(crouching) : defaultLockedCameraStateName);
    }

    /// <summary>
    /// Without flip the camera stays, and only the powers are told the present side. With it, Right
    /// becomes Left, the camera gets -1, and the powers, told after the change, get false.
    /// </summary>
    public void setAimModeSide(bool flip)
    {
        if (flip)
        {
            aimSide = aimSide == sideToAim.Right ? sideToAim.Left : sideToAim.Right;
            changeAimSide((int)aimSide);
        }
        powersManager?.setAimModeSide(aimSide == sideToAim.Right);
    }

    /// <param name="side">1 for the right shoulder.</param>
    public void changeAimSide(int side)
    {
        // Doesn't touch aimSide, so a side given directly lasts only until the state is next
        // chosen by that field.
        if (!fullBodyAwarenessActive) setCameraState(AimingState(side == 1 ? sideToAim.Right : sideToAim.Left));
    }

    public void changeAimSide()
    {
        // The request counts only during a third-person aim of the controller, and not while
        // shooting brought the aim about or keeps it up.
        if (changeCameraSideActive && playerControllerManager is { aimingInThirdPerson: true } && !checkToKeepAfterAimingFromShooting && !aimingFromShooting
            && !firstPersonActive && !fullBodyAwarenessActive)
            setAimModeSide(true);
    }

    /// <summary>An empty name stands for the usual state.</summary>
    public void setUseCustomThirdPersonAimActiveState(bool state, string rightStateName, string leftStateName)
    {
        useCustomThirdPersonAimActive = state;
        // Switching off leaves the names in place; they are not read while the flag is off.
        if (!state) return;

        customDefaultThirdPersonAimRightStateName = OrElse(rightStateName, defaultThirdPersonAimRightStateName);
        customDefaultThirdPersonAimLeftStateName = OrElse(leftStateName, defaultThirdPersonAimLeftStateName);
    }

    public void setUseCustomThirdPersonAimCrouchActiveState(bool state, string rightCrouchStateName, string leftCrouchStateName)
    {
        // Separate from the standing flag, so a weapon can bring its own state for one posture and
        // keep the usual one for the other.
        useCustomThirdPersonAimCrouchActive = state;
        if (!state) return;

        customDefaultThirdPersonAimRightCrouchStateName = OrElse(rightCrouchStateName, defaultThirdPersonAimRightCrouchStateName);
        customDefaultThirdPersonAimLeftCrouchStateName = OrElse(leftCrouchStateName, defaultThirdPersonAimLeftCrouchStateName);
    }

    public void setUseCustomThirdPersonAimActivePausedState(bool state) => useCustomThirdPersonAimActivePaused = state;
    public bool isUseCustomThirdPersonAimActivePaused() => useCustomThirdPersonAimActivePaused;
    public void setCheckUseCustomFBAAimActiveState(bool state) => checkUseCustomFBAAimActive = state;
    public void setCheckToKeepAfterAimingFromShootingState(bool state) => checkToKeepAfterAimingFromShooting = state;
    public void setAimingFromShootingState(bool state) => aimingFromShooting = state;

    public override void crouch(bool isCrouching)
    {
        if (isCameraTypeFree()) setCameraState(StandingState(isCrouching));
        // Has to be set before activateAiming, which reads it to choose between the standing and
        // the crouching aim. That choice then replaces the state set just above.
        crouching = isCrouching;
        if (!firstPersonActive && aimingInThirdPerson) activateAiming();
    }

    /// <summary>Steps back for a wider view, or comes near again; a crouching character stands up first.</summary>
    public void moveAwayCamera()
    {
        if (!isCameraTypeFree() || aimingInThirdPerson || firstPersonActive || fullBodyAwarenessActive
            || playerControllerManager is not { zeroGravityModeOn: false }) return;

        if (playerControllerManager.crouching) playerControllerManager.crouch();
        // Asked again because standing up may not have worked; then the camera stays as it is.
        if (playerControllerManager.crouching) return;

        // Any state but the far one leads to the far one, and only from there does it come near
        // again.
        setCameraState(currentStateName == defaultMoveCameraAwayStateName ? defaultThirdPersonStateName : defaultMoveCameraAwayStateName);
    }

    static string OrElse(string name, string usual) => string.IsNullOrEmpty(name) ? usual : name;

    void ForgetCustomAim() => useCustomThirdPersonAimActive = useCustomThirdPersonAimCrouchActive = checkUseCustomFBAAimActive = false;

    void NoteAiming()
    {
        // Needs a controller, as it is asked without a check.
        bool aims = playerControllerManager.isPlayerAiming();
        if (aims != playerAiming)
        {
            (playerAiming, lastTimeAiming) = (aims, Time.Now);
            updateReticleActive();
        }
        // Runs at each call and not just at the change, so the time moves along for as long as he
        // aims.
        if (aims && firstPersonActive) setLastTimeMoved();
    }

    /// <summary>
    /// Posture and side are looked up together, and each posture heeds only its own flag: crouching
    /// on the left with only the standing flag on gives the usual left crouch state.
    /// </summary>
    string AimingState(sideToAim side) => (side, crouching) switch
    {
        (sideToAim.Right, false) => useCustomThirdPersonAimActive ? customDefaultThirdPersonAimRightStateName : defaultThirdPersonAimRightStateName,
        (sideToAim.Right, true) => useCustomThirdPersonAimCrouchActive ? customDefaultThirdPersonAimRightCrouchStateName
            : defaultThirdPersonAimRightCrouchStateName,
        (_, false) => useCustomThirdPersonAimActive ? customDefaultThirdPersonAimLeftStateName : defaultThirdPersonAimLeftStateName,
        (_, true) => useCustomThirdPersonAimCrouchActive ? customDefaultThirdPersonAimLeftCrouchStateName : defaultThirdPersonAimLeftCrouchStateName,
    };

    /// <summary>
    /// There is no shoulder in this view, so a custom aim uses the right-hand names. It needs its
    /// own flag as well as the one for the posture, and then goes before the states for one or two
    /// weapons.
    /// </summary>
    string AimingStateInHead()
    {
        bool usesTwo = weaponsManager is { usingDualWeapon: true };
        if (crouching)
            return checkUseCustomFBAAimActive && useCustomThirdPersonAimCrouchActive ? customDefaultThirdPersonAimRightCrouchStateName
                : usesTwo ? defaultFullBodyAwarenessCrouchDualAimStateName : defaultFullBodyAwarenessCrouchAimStateName;

        return checkUseCustomFBAAimActive && useCustomThirdPersonAimActive ? customDefaultThirdPersonAimRightStateName
            : usesTwo ? defaultFullBodyAwarenessDualAimStateName : defaultFullBodyAwarenessAimStateName;
    }
}
