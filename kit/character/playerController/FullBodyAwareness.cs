/*
 * Switches a whole-body first person view on and off, and takes everything that depends on it
 * along: strafing, movement speeds, camera, IK and animator. setFullBodyAwarenessActiveState does
 * the entire change, while the flag alone is what other code reads to treat the view as his own
 * eyes.
 */
namespace Qorvel;

/// <summary>First person in a whole, animated body.</summary>
public partial class playerController
{
    public bool fullBodyAwarenessActiveAtStart;
    public bool useRootMotionOnFullBodyAwareness;
    public float FBAWalkMovementSpeed = 4;
    public float FBARunMovementSpeed = 8;
    public float FBASprintMovementSpeed = 12;
    public float FBACrouchMovementSpeed = 3;
    public float FBACrouchRunMovementSpeed = 6;
    public float FBAWalkStrafeMovementSpeed = 5;
    public float FBARunStrafeMovementSpeed = 9;
    public bool useFBACustomMoveSpeedMultiplier;
    public float FBACustomMoveSpeedMultiplier;
    public bool ignoreFBACustomMoveSpeedMultiplierOnActionActive = true;

    [RunTime] public bool fullBodyAwarenessActive;

    public void setFullBodyAwarenessActiveState(bool state)
    {
        fullBodyAwarenessActive = state;
        // Strafing that somebody else has switched on outlives this mode.
        if (state) activateStrafeMode();
        else if (!strafeModeActivatedExternally) deactivateStrafeMode();

        // With root motion the speeds stay as they are; otherwise the FBA speeds replace them, and
        // leaving the mode brings the original ones back.
        if (!useRootMotionOnFullBodyAwareness)
        {
            // Goes first, because the next line applies whatever useRootMotionActive holds by
            // then.
            setOriginalUseRootMotionActiveState();
            setApplyRootMotionState(useRootMotionActive);
            if (state)
                setNoRootMotionValues(
                    FBAWalkMovementSpeed, FBARunMovementSpeed, FBASprintMovementSpeed, FBACrouchMovementSpeed,
                    FBACrouchRunMovementSpeed, FBAWalkStrafeMovementSpeed, FBARunStrafeMovementSpeed);
            else setOriginalNoRootMotionValues();
        }

        playerCameraManager?.setFBAPivotCameraTransformActiveState(state);
        playerCameraManager?.startOrStopUpdatePivotPositionOnFBA(state);
        playerCameraManager?.checkActivateOrDeactivateHeadColliderOnFBA(state);
        if (IKSystemManager != null) IKSystemManager.fullBodyAwarenessActive = state;
        animator?.SetBool(animatorFBAActiveID, state);
    }

    public void setFullBodyAwarenessActiveStateAtStart(bool state) => fullBodyAwarenessActiveAtStart = state;
    /// <summary>
    /// Sets the flag and nothing else: strafing, speeds, camera, IK and animator stay as they were,
    /// so the caller has to match them himself.
    /// </summary>
    public void setFullBodyAwarenessActiveStateExternally(bool state) => fullBodyAwarenessActive = state;
    public bool isFullBodyAwarenessActive() => fullBodyAwarenessActive;
}
