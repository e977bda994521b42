/*
 * Supplies the point at which the camera wants the character to look, or null when it has no say.
 * CameraPoint checks camera state, distance and angle, and may fall back on an opposite target,
 * which TurnOppositeTarget places by turning that target's parent. StartCameraTarget records the
 * values that the setOriginal methods bring back, so it has to run before anything changes them.
 * The other methods exchange the target or tie the look to aiming.
 */
namespace Qorvel;

/// <summary>Looking where the camera looks, and past the shoulder where the neck doesn't reach.</summary>
public partial class headTrack
{
    public bool lookInCameraDirection;
    /// <summary>Hangs far in front of the camera.</summary>
    public Transform cameraTargetToLook;
    public Vector2 cameraRangeAngleX = new(-90, 90);
    /// <summary>
    /// Lowest and highest angle in degrees. The ends of this one also serve as the sideways angles
    /// for looking over the left and right shoulder.
    /// </summary>
    public Vector2 cameraRangeAngleY = new(-90, 90);
    public float cameraHeadWeight = 1;
    /// <summary>
    /// The value in use, which CameraPoint eases towards cameraBodyWeightTarget; the setters change
    /// that target instead.
    /// </summary>
    public float cameraBodyWeight = .4f;
    public float cameraBodyWeightSpeed = 2;
    /// <summary>Metres between head and camera; from farther off, the character looks ahead.</summary>
    public float maxDistanceToHeadToLookAtCameraTarget = 1;
    public bool canUseHeadTrackOnLockedCameraActive;
    public List<customHeadTrackToLookInfo> customHeadTrackToLookInfoList = [];

    /// <summary>Looks at the camera's opposite when it looks at the character's face.</summary>
    public bool lookInOppositeDirectionOutOfRange;
    public Transform oppositeCameraTargetToLook;
    /// <summary>Turned to place it.</summary>
    public Transform oppositeCameraTargetToLookParent;
    public float oppositeCameraParentRotationSpeed;
    /// <summary>
    /// Degrees to either side of straight behind within which the chosen side is kept.
    /// </summary>
    public float lookInOppositeDirectionExtraRange = 20;
    /// <summary>Looks over the shoulder while walking backwards.</summary>
    public bool lookBehindIfMoving;
    public float lookBehindRotationSpeed;
    public bool useDeadZone;
    /// <summary>
    /// Degrees to either side of straight behind within which the look isn't sent over a shoulder.
    /// </summary>
    public float deadZoneLookBehind = 10;

    /// <summary>An object that others move, to guide the look.</summary>
    public bool useHeadTrackTarget;
    public Transform headTrackTargeTransform;

    float originalCameraBodyWeight, cameraBodyWeightTarget;
    Transform originalCameraTargetToLook, headTrackTargetParent;
    Vector3 originalHeadTrackTargetTransformPosition;
    bool originalLookInOppositeDirectionOutOfRangeValue;
    bool lookingAtRight = true;

    public void setCameraBodyWeightValue(float newValue) => cameraBodyWeightTarget = newValue;
    public void setOriginalCameraBodyWeightValue() => cameraBodyWeightTarget = originalCameraBodyWeight;
    /// <summary>The whole body turns to where the camera looks, as for a throw.</summary>
    internal void AimWithBody(bool state, float bodyWeight, string reticleName)
    {
        // When aiming ends, bodyWeight and reticleName are ignored and the weight from the start
        // comes back.
        if (state) setCameraBodyWeightValue(bodyWeight);
        else setOriginalCameraBodyWeightValue();
        // Without the second flag, CameraPoint would give nothing while the camera is locked.
        headTrackActiveWhileAiming = canUseHeadTrackOnLockedCameraActive = state;
        playerControllerManager?.enableOrDisableAiminig(state);
        playerCameraManager?.setManualAimStateOnLockedCamera(state);
        if (state) playerCameraManager?.enableCustomReticle(reticleName);
        else playerCameraManager?.disableAllCustomReticle();
    }

    public void setCanUseHeadTrackOnLockedCameraActiveState(bool state) => canUseHeadTrackOnLockedCameraActive = state;
    public void setLookInOppositeDirectionOutOfRangeValue(bool state) => lookInOppositeDirectionOutOfRange = state;
    public void setOriginalLookInOppositeDirectionOutOfRangeValue() => lookInOppositeDirectionOutOfRange = originalLookInOppositeDirectionOutOfRangeValue;
    public Transform getHeadTrackTargetTransform() => headTrackTargeTransform;
    public Transform getHeadTrackTargetParent() => headTrackTargetParent;
    public Vector3 getOriginalHeadTrackTargetPosition() => originalHeadTrackTargetTransformPosition;

    public void setNewCameraTargetToLook(Transform newTarget)
    {
        // Null is ignored, so a missing transform leaves the present target in place.
        if (newTarget != null) cameraTargetToLook = newTarget;
    }

    /// <summary>The new target starts from where the last one is.</summary>
    public void setNewCameraTargetToLookAndAdjustDirectionToPrevious(Transform newTarget)
    {
        // The pose must be copied before the exchange, while cameraTargetToLook still is the
        // previous target.
        if (newTarget != null && cameraTargetToLook != null) newTarget.SetPose(cameraTargetToLook.Position, cameraTargetToLook.Rotation);
        setNewCameraTargetToLook(newTarget);
    }

    public void setOriginalCameraTargetToLook() => setNewCameraTargetToLook(originalCameraTargetToLook);

    public void setCustomHeadTrackToLookInfoByName(string infoName)
    {
        var info = customHeadTrackToLookInfoList.Find(i => i.Name == infoName);
        // An unknown name changes nothing; of equal names the first counts.
        if (info == null) return;

        if (info.adjustDirectionToPreviousHeadTrackToLook) setNewCameraTargetToLookAndAdjustDirectionToPrevious(info.headTrackToLookTransform);
        else setNewCameraTargetToLook(info.headTrackToLookTransform);
    }

    void StartCameraTarget()
    {
        // The easing target begins at the configured weight, or CameraPoint would draw the weight
        // towards 0 from the first frame.
        originalCameraBodyWeight = cameraBodyWeightTarget = cameraBodyWeight;
        originalCameraTargetToLook = cameraTargetToLook;
        originalLookInOppositeDirectionOutOfRangeValue = lookInOppositeDirectionOutOfRange;
        // If this is skipped, getHeadTrackTargetParent returns null and the original position
        // stays zero.
        if (useHeadTrackTarget && headTrackTargeTransform != null)
            (headTrackTargetParent, originalHeadTrackTargetTransformPosition) = (headTrackTargeTransform.Parent, headTrackTargeTransform.LocalPosition);
    }

    /// <summary>Where the camera wants the character to look, if it may have a say now.</summary>
    Vector3? CameraPoint()
    {
        if (!lookInCameraDirection || cameraTargetToLook == null || playerCameraManager == null) return null;
        if (playerControllerManager.lockedCameraActive && !canUseHeadTrackOnLockedCameraActive || !playerCameraManager.isCurrentCameraStateHeadTrackActive())
            return null;
        // Measured to the camera's pivot; exactly at the limit already counts as too far.
        if (head == null || Vector3.Distance(head.Position, playerCameraManager.getPivotCameraTransform().Position) >= maxDistanceToHeadToLookAtCameraTarget)
            return null;

        // Placed after the exits, so the body weight stands still while the camera has no say.
        cameraBodyWeight = Maths.Lerp(cameraBodyWeight, cameraBodyWeightTarget, cameraBodyWeightSpeed * Time.FrameTime);
        var point = cameraTargetToLook.Position;
        // The angle is judged from the head to the target. Without useHeadRangeRotation, each
        // direction is accepted.
        if (!useHeadRangeRotation || IsInRange(point - HeadPosition, cameraRangeAngleX, cameraRangeAngleY)) return point;

        return lookInOppositeDirectionOutOfRange && oppositeCameraTargetToLook != null ? oppositeCameraTargetToLook.Position : null;
    }

    void TurnOppositeTarget()
    {
        if (playerCameraManager == null || oppositeCameraTargetToLookParent == null) return;

        float angle = Vector3.SignedAngle(Transform.Forward, playerCameraManager.Transform.Forward, Transform.Up);
        // close to straight behind, it stays with the side that it has chosen
        if (MathF.Abs(angle) < 180 - lookInOppositeDirectionExtraRange) lookingAtRight = angle > 0;
        // Mirrors the angle, so that 0 means that the camera faces the character: 170 becomes 10,
        // -170 becomes -10, and 90 stays 90.
        angle = (angle > 0 ? 180 : -180) - angle;

        // The mirrored angle must be under 30, so the camera has to be turned more than 150
        // degrees from where the character faces.
        bool behind = lookBehindIfMoving && playerControllerManager.verticalInput < -.5f && MathF.Abs(angle) < 30;
        // Walking backwards with the camera at 165 degrees gives a mirrored 15, outside a dead
        // zone of 10, so the default range sends the look to 90 or -90 by the side remembered. At
        // 175 the mirrored 5 is kept if the dead zone is in use.
        if (behind && !(useDeadZone && MathF.Abs(angle) <= deadZoneLookBehind)) angle = lookingAtRight ? cameraRangeAngleY.Y : cameraRangeAngleY.X;
        // Up and down follow the camera's pivot; just the sideways angle is mirrored or replaced.
        oppositeCameraTargetToLookParent.LocalRotation = Quaternion.Blend(
            oppositeCameraTargetToLookParent.LocalRotation, Quaternion.Euler(playerCameraManager.getPivotCameraTransform().LocalAngles.X, angle, 0),
            Time.FrameTime * (behind ? lookBehindRotationSpeed : oppositeCameraParentRotationSpeed));
    }

    public class customHeadTrackToLookInfo
    {
        public string Name = "";
        public Transform headTrackToLookTransform;
        public bool adjustDirectionToPreviousHeadTrackToLook;
    }
}
