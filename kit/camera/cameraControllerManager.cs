namespace Qorvel;

/// <summary>The camera as the character controller sees it: a player's rig or a vehicle's. The base answers for a camera that can't do it.</summary>
public class cameraControllerManager : Behaviour
{
    public virtual bool isFirstPersonActive() => false;
    public virtual bool isFullBodyAwarenessEnabled() => false;
    public virtual bool is2_5ViewActive() => false;
    public virtual bool isMoveInXAxisOn2_5d() => false;
    public virtual void setMoveInXAxisOn2_5dState(bool state) { }
    public virtual bool isPlayerLookingAtTarget() => false;
    public virtual bool istargetToLookLocated() => false;
    public virtual bool isShowCameraCursorWhenNotAimingActive() => false;
    public virtual Transform getCurrentTargetToLook() => null;
    public virtual Transform getPivotCameraTransform() => null;
    public virtual Transform getLockedCameraTransform() => null;
    public virtual Vector3 getOriginalLockedCameraPivotPosition() => Vector3.Zero;
    /// <summary>Degrees, or -1.</summary>
    public virtual float getOriginalCameraFov() => -1;
    /// <summary>Game time at which the look input last moved the camera, or -1.</summary>
    public virtual float getLastTimeMoved() => -1;

    /// <summary>Widens the view while running, or narrows it again.</summary>
    public virtual void changeCameraFov(bool state) { }
    public virtual void setMainCameraFovStartAndEnd(float startTargetValue, float endTargetValue, float speed) { }
    public virtual void crouch(bool isCrouching) { }
    public virtual void setDrivingState(bool state) { }
    public virtual void setPlayerAndCameraParent(Transform newParent) { }
    public virtual void setShakeCameraState(bool state, string stateName) { }
    public virtual void stopShakeCamera() { }
    public virtual void checkResetLeanState(bool resetPivotCameraTransform) { }

    public virtual void setUpdatePlayerCameraPositionOnLateUpdateActiveState(bool state) { }
    public virtual void setUpdatePlayerCameraPositionOnFixedUpdateActiveState(bool state) { }
    public virtual void setPivotCameraTransformParentCurrentTransformToFollow() { }
    public virtual void setPivotCameraTransformOriginalParent() { }
    public virtual void resetPivotCameraTransformLocalRotation() { }
    public virtual void setHeadColliderStateOnFBA(bool state) { }
    public virtual void setFBAPivotCameraTransformActiveState(bool state) { }
    public virtual void startOrStopUpdatePivotPositionOnFBA(bool state) { }
    public virtual void checkActivateOrDeactivateHeadColliderOnFBA(bool state) { }
}
