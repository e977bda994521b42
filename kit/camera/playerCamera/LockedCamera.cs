namespace Qorvel;

/// <summary>Views that a scene brings along: standing still, on a track, from the side or from above.</summary>
/// <remarks>
/// The rig has transforms of its own for them, in which it keeps a copy of the record's: pivot, axis and camera position, one below
/// the other, with the camera at the end. So several players can look at the same record, each from his own place.
/// </remarks>
public partial class playerCamera
{
    /// <summary>Holds all of them, and stands still.</summary>
    public Transform lockedCameraElementsParent;
    /// <summary>Goes with the character.</summary>
    public Transform lockedCameraPivot;
    /// <summary>Carries the yaw.</summary>
    public Transform lockedCameraAxis;
    /// <summary>Carries the pitch, and the camera.</summary>
    public Transform lockedCameraPosition;
    /// <summary>Gives the directions in which a character moves under such a camera.</summary>
    public Transform lockedMainCameraTransform;

    // the line along which an AI character moves when the world is seen from the side
    public bool useCustomOriginalLockedCameraPivotPositionTransform;
    public Transform customOriginalLockedCameraPivotPositionTransform;
    public Vector3 customOriginalLockedCameraPivotPosition;

    public setTransparentSurfaces setTransparentSurfacesManager;
    public playerNavMeshSystem mainPlayerNavMeshSystem;

    /// <summary>Such a view is in force, or the camera is on its way back from it.</summary>
    [RunTime] public bool cameraCurrentlyLocked;
    [RunTime] public lockedCameraSystem.cameraAxis currentLockedCameraAxisInfo, previousLockedCameraAxisInfo;
    [RunTime] public Transform currentLockedCameraAxisTransform, previousLockedCameraAxisTransform;
    [RunTime] public bool useTopDownView, using2_5ViewActive, moveInXAxisOn2_5d;
    /// <summary>A point of the line along which the player moves when the world is seen from the side.</summary>
    [RunTime] public Vector3 originalLockedCameraPivotPosition;

    public bool isCameraTypeFree() => cameraType == typeOfCamera.free;
    public bool isTopdownViewEnabled() => useTopDownView;
    public override bool is2_5ViewActive() => using2_5ViewActive;
    public override bool isMoveInXAxisOn2_5d() => moveInXAxisOn2_5d;
    public override Transform getLockedCameraTransform() => lockedMainCameraTransform;
    public Transform getCurrentLockedCameraTransform() => lockedCameraPosition;
    public Transform getCurrentLockedCameraAxis() => lockedCameraAxis;
    public Transform getCurrentLookDirection2_5d() => lookCameraDirection;
    public Transform getCurrentLookDirectionTopDown() => lookCameraDirection;

    public override void setMoveInXAxisOn2_5dState(bool state) => playerControllerManager?.moveInXAxisOn2_5d = moveInXAxisOn2_5d = state;
    public void setUsing2_5ViewActiveState(bool state) => using2_5ViewActive = state;
    public void setUseCustomOriginalLockedCameraPivotPositionTransformState(bool state) => useCustomOriginalLockedCameraPivotPositionTransform = state;
    public void setCustomOriginalLockedCameraPivotPosition(Vector3 newPosition) => customOriginalLockedCameraPivotPosition = newPosition;
    public void setNewOriginalLockedCameraPivotPosition(Vector3 newPosition) => originalLockedCameraPivotPosition = newPosition;
    public override Vector3 getOriginalLockedCameraPivotPosition() =>
        !usedByAI ? originalLockedCameraPivotPosition
        : useCustomOriginalLockedCameraPivotPositionTransform && customOriginalLockedCameraPivotPositionTransform != null
            ? customOriginalLockedCameraPivotPositionTransform.Position
        : customOriginalLockedCameraPivotPosition;
}
