namespace Qorvel;

/// <summary>What the rig follows, and how it turns.</summary>
public partial class playerCamera
{
    public bool useSmoothCameraFollow;
    public bool cameraPositionMouseWheelEnabled;
    public bool moveCameraPositionWithMouseWheelActive;

    [RunTime] public bool playerNavMeshEnabled;
    /// <summary>Where an AI character, or one on its way to a clicked point, looks.</summary>
    [RunTime] public Vector3 navMeshCurrentLookPos;
    [RunTime] public bool resetVerticalCameraRotationActive, ignorePivotCameraCollisionActive;
    [RunTime] public Routine vehicleCameraMovementCoroutine;

    public void setTargetToFollow(Transform newTarget) { }
    public void setOriginalTargetToFollow() { }
    public void setFollowingMultipleTargetsState(bool state, bool activatingFunctionFromEditor) { }
    public void setMultipleTargetsToFollowList(List<Transform> newMultipleTargetsToFollowList, bool activatingFunctionFromEditor) { }
    public void activateUseSmoothCameraFollowStateDuration(float duration) { }
    public void setOriginalUseSmoothCameraFollowState() { }
    public void setMovingInsideVehicleState(bool state) { }
    public void setCameraPositionOffsetActiveState(bool state, Vector3 newOffset, float newSpeed) { }
    public void setOriginalMoveCameraPositionWithMouseWheelActiveState() { }

    public void changeRotationSpeedValue(float verticalRotationValue, float horizontalRotationValue) { }
    public void setOriginalRotationSpeed() { }
    public void checkCurrentRotationSpeed() { }
    public bool checkIfCameraRotatingWithTolerance(float tolerance) => false;
    /// <summary>Turns back behind the character.</summary>
    public void resetCameraRotation() { }
    public void setPlayerCameraTransformRotation(Quaternion newRotation) { }

    public void setMainCameraParent(Transform newParent) { }
    public void resetMainCameraTransformLocalPosition() { }
    public void resetPivotCameraTransformLocalPosition() { }

    /// <summary>Remembers whom the player controlled before, and how that one's camera stood.</summary>
    public void setPreviousCharacterControl(SceneObject newPpreviousCharacterControl, Vector3 cameraPosition, Quaternion cameraRotation, bool previousCharacterControlInFirstPersonViewValue) { }
}
