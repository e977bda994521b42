/*
 * Decides whether the body turns to where the camera looks and whether the character counts as
 * strafing. The setters leave flags behind; OnFrame then refreshes playerIsAiming and the free
 * fire rule and calls UpdateStrafeMode, which works out lookInCameraDirectionActive first and
 * strafeModeActive from it. Flags changed for a while go back to the values in the clone called
 * original, which must exist by then. In the physics step TowardsTarget reads the outcome to lead
 * the movement around a watched target.
 */
namespace Qorvel;

/// <summary>First and third person, aiming, and moving sideways with the camera.</summary>
public partial class playerController
{
    public bool lookAlwaysInCameraDirection;
    public bool lookInCameraDirectionIfLookingAtTarget;
    public bool lookOnlyIfMoving;
    public bool lookInCameraDirectionOnCrouchState;
    /// <summary>
    /// While this is on, leaving the ground ends strafing and facing the camera through MayStrafe,
    /// except in full body awareness.
    /// </summary>
    public bool ignoreStrafeStateOnAirEnabled = true;
    public bool disableLookAlwaysInCameraDirectionIfIncreaseWalkSpeedActive;
    public bool disableStrafeModeExternallyIfIncreaseWalkSpeedActive;
    public bool deactivateRootMotionOnStrafeActiveOnLockedView;
    /// <summary>Faces the camera's direction while firing without aiming.</summary>
    public bool lookInCameraDirectionOnFreeFire = true;

    [RunTime] public bool firstPersonActive;
    /// <summary>
    /// OnFrame sets playerIsAiming anew from the other two flags, so a value written to it alone
    /// lasts only until the next frame.
    /// </summary>
    [RunTime] public bool aimingInFirstPerson, aimingInThirdPerson, playerIsAiming;
    [RunTime] public bool usingFreeFireMode;
    [RunTime] public bool checkToKeepWeaponAfterAimingWeaponFromShooting;
    [RunTime] public bool ignoreLookInCameraDirectionOnFreeFireActive;
    [RunTime] public bool aimingPowers, usingPowers;
    [RunTime] public bool strafeModeActive;
    [RunTime] public bool lookInCameraDirectionActive;
    [RunTime] public bool ignoreStrafeModeInputCheckActive;

    /// <summary>Aiming turns the body to the camera's direction.</summary>
    bool lookInCameraDirectionOnFreeFireActive;
    float lastTimeCheckToKeepWeapon = float.NegativeInfinity;
    bool strafedBefore;
    bool strafeModeActivatedExternally;
    /// <summary>Running has ended the strafe mode that goes on afterwards.</summary>
    bool strafeWaitsForRun;

    public void setFirstPersonViewActiveState(bool state)
    {
        firstPersonActive = state;
        resetHeadBodState();
        // Leaving first person clears the flag if the ray finds ground and otherwise keeps it; a
        // flag already false stays false.
        if (!state) previousValueOnGroundAnimatorState &= !checkIfPlayerOnGroundWithRaycast();
        else if (setHeadbodStatesPaused)
        {
            setHeadbodStatesPaused = false;
            playerCameraManager?.setShakeCameraState(false, "");
        }
        if (IKSystemManager != null) IKSystemManager.isThirdPersonView = !state;
    }

    public bool isPlayerOnFirstPerson() => firstPersonActive;

    public void enableOrDisableAiminig(bool state)
    {
        // Without a camera manager he aims in third person. One call sets at most one of the two
        // flags: aiming in first person clears third person first, and the second call then
        // settles playerIsAiming.
        bool inFirstPerson = playerCameraManager?.isFirstPersonActive() ?? false;
        enableOrDisableAimingInThirdPerson(state && !inFirstPerson);
        enableOrDisableAimingInFirstPerson(state && inFirstPerson);
        if (!state) lastTimePlayerUserInput = 0;
    }

    public void enableOrDisableAimingInFirstPerson(bool state)
    {
        aimingInFirstPerson = state;
        playerIsAiming = state || aimingInThirdPerson;
    }

    public void enableOrDisableAimingInThirdPerson(bool state)
    {
        aimingInThirdPerson = state;
        playerIsAiming = state || aimingInFirstPerson;
        checkOtherStatesOnAirID(state);
    }

    public bool isPlayerAiming() => playerIsAiming;
    public bool isPlayerAimingInFirstPerson() => aimingInFirstPerson;
    public bool isPlayerAimingInThirdPerson() => aimingInThirdPerson;
    public void setUsingFreeFireModeState(bool state) => usingFreeFireMode = state;
    public bool isUsingFreeFireMode() => usingFreeFireMode;
    public void setCheckToKeepWeaponAfterAimingWeaponFromShootingState(bool state)
    {
        checkToKeepWeaponAfterAimingWeaponFromShooting = state;
        if (!state) lastTimeCheckToKeepWeapon = Time.Now;
    }

    public bool isCheckToKeepWeaponAfterAimingWeaponFromShooting() => checkToKeepWeaponAfterAimingWeaponFromShooting;
    public void setAimingPowersState(bool state) => aimingPowers = state;
    public void setUsingPowersState(bool state) => usingPowers = state;
    public bool isPlayerUsingPowers() => usingPowers;

    public bool isLookingInCameraDirection() => playerIsAiming && hasToLookInCameraDirectionOnFreeFire() || lookInCameraDirectionActive || firstPersonActive;
    /// <summary>
    /// Three things must hold: a wish to face the camera, the free fire rule as OnFrame last worked
    /// it out, and MayStrafe.
    /// </summary>
    public bool hasToLookInCameraDirection() =>
        (lookAlwaysInCameraDirection || lookInCameraDirectionIfLookingAtTarget && isPlayerLookingAtTarget())
            && lookInCameraDirectionOnFreeFireActive && MayStrafe;
    /// <summary>
    /// The ignoring flag beats the rest. With the two settings off he faces the camera only while
    /// he neither fires freely nor keeps the weapon up after it, so free fire alone then gives
    /// false.
    /// </summary>
    public bool hasToLookInCameraDirectionOnFreeFire() =>
        !ignoreLookInCameraDirectionOnFreeFireActive &&
        (lookInCameraDirectionOnFreeFire || useRelativeMovementToLockedCamera || !usingFreeFireMode && !checkToKeepWeaponAfterAimingWeaponFromShooting);
    public void setIgnoreLookInCameraDirectionOnFreeFireActiveState(bool state) => ignoreLookInCameraDirectionOnFreeFireActive = state;
    public void setLookAlwaysInCameraDirectionState(bool state) => lookAlwaysInCameraDirection = state;
    public bool isLookAlwaysInCameraDirectionActive() => lookAlwaysInCameraDirection;
    public void setLookInCameraDirectionIfLookingAtTargetState(bool state) => lookInCameraDirectionIfLookingAtTarget = state;
    public void setLookOnlyIfMovingState(bool state) => lookOnlyIfMoving = state;
    public void setOriginalLookAlwaysInCameraDirectionState() => lookAlwaysInCameraDirection = fullBodyAwarenessActive || original.lookAlwaysInCameraDirection;
    public void setOriginalLookOnlyIfMovingState() => lookOnlyIfMoving = !fullBodyAwarenessActive && original.lookOnlyIfMoving;

    public void activateStrafeMode() => (lookOnlyIfMoving, lookAlwaysInCameraDirection) = (false, true);

    /// <summary>
    /// Goes back to the designer's values, not to those before activateStrafeMode: where the
    /// designer has lookAlwaysInCameraDirection on, it stays on.
    /// </summary>
    public void deactivateStrafeMode()
    {
        setOriginalLookAlwaysInCameraDirectionState();
        setOriginalLookOnlyIfMovingState();
    }

    public void activateOrDeactivateStrafeMode(bool state)
    {
        strafeModeActivatedExternally = state;
        activateOrDeactivateStrafeModeDuringActionSystem(state);
    }

    public void activateOrDeactivateStrafeModeDuringActionSystem(bool state)
    {
        if (state) activateStrafeMode();
        else deactivateStrafeMode();
    }

    /// <summary>
    /// MayStrafe is asked again because aiming alone can lead to strafing, without passing through
    /// hasToLookInCameraDirection.
    /// </summary>
    public void updateStrafeModeActiveState() =>
        strafeModeActive = MayStrafe && (lookInCameraDirectionActive || playerIsAiming && lookInCameraDirectionOnFreeFireActive);
    public bool isStrafeModeActive() => strafeModeActive;
    public void setIgnoreStrafeModeInputCheckActiveState(bool state) => ignoreStrafeModeInputCheckActive = state;
    /// <summary>
    /// Forgetting the last run makes the next UpdateStrafeMode treat a run already going on as one
    /// that has just begun.
    /// </summary>
    public void setDisableStrafeModeExternallyIfIncreaseWalkSpeedActiveState(bool state) =>
        (disableStrafeModeExternallyIfIncreaseWalkSpeedActive, strafeWaitsForRun) = (state, false);

    public void setDeactivateRootMotionOnStrafeActiveOnLockedViewState(bool state)
    {
        (deactivateRootMotionOnStrafeActiveOnLockedView, strafedBefore) = (state, false);
        if (!state) setOriginalUseRootMotionActiveState();
        else if (strafeModeActive) useRootMotionActive = false;
    }

    public bool isPlayerLookingAtTarget() => playerCameraManager?.isPlayerLookingAtTarget() ?? false;
    public bool istargetToLookLocated() => playerCameraManager?.istargetToLookLocated() ?? false;
    public Transform getCurrentTargetToLook() => playerCameraManager?.getCurrentTargetToLook();

    /// <summary>Towards whom he keeps in view, so that he goes round him and not past him; null without anybody.</summary>
    Vector3? TowardsTarget()
    {
        if (!lookInCameraDirectionActive || isPlayerMovingOn2_5dWorld() || fullBodyAwarenessActive || firstPersonActive || !isPlayerLookingAtTarget()
            || getCurrentTargetToLook() is not { IsDestroyed: false } target) return null;

        // Height is left out: a target 4 ahead and 3 up gives a length of 4. One almost overhead,
        // .1 aside, gives null, as its direction would swing about with each small step, and
        // TakeCameraInput then takes the camera's directions.
        var way = (target.Position - playerTransform.Position).OnPlane(playerTransformUp);
        return way.Length() > .2f ? way.Normalized : null;
    }

    bool MayStrafe => playerOnGround || !ignoreStrafeStateOnAirEnabled || fullBodyAwarenessActive;

    /// <summary>Whether the body faces the camera's direction in this frame.</summary>
    void UpdateStrafeMode()
    {
        // Crouching ends it only for someone using weapons, with the crouch setting and full body
        // awareness both off.
        lookInCameraDirectionActive = hasToLookInCameraDirection()
            && (!crouching || lookInCameraDirectionOnCrouchState || fullBodyAwarenessActive || !playerUsingWeapons);
        updateStrafeModeActiveState();
        if (strafeModeActive != strafedBefore)
        {
            strafedBefore = strafeModeActive;
            if (deactivateRootMotionOnStrafeActiveOnLockedView)
            {
                // First the original root motion setting comes back, then strafing takes it away;
                // when strafing ends, the restored value is left standing.
                setOriginalUseRootMotionActiveState();
                useRootMotionActive &= !strafeModeActive;
            }
        }
        if (fullBodyAwarenessActive) return;

        // Without sprinting only the full pace of 1 counts as a run; .8 doesn't.
        bool runs = sprintEnabled ? running : walkSpeed == 1;
        // Set in each frame, so it overrides activateStrafeMode. hasToLookInCameraDirection has
        // already been asked, so it shows in the next frame.
        if (disableLookAlwaysInCameraDirectionIfIncreaseWalkSpeedActive && original.lookAlwaysInCameraDirection) lookAlwaysInCameraDirection = !runs;
        // Acts only when a run begins or ends. Starting to run gives (true, false), later frames
        // of the run change nothing, and stopping gives (false, true); in between, what others set
        // stands.
        if (disableStrafeModeExternallyIfIncreaseWalkSpeedActive && runs != strafeWaitsForRun) (strafeWaitsForRun, lookAlwaysInCameraDirection) = (runs, !runs);
    }
}
