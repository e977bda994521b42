namespace Qorvel;

/// <summary>Aiming where the player can't turn the camera: with a mark that moves over the screen.</summary>
public partial class playerCamera
{
    // from the side the mark moves in the plane of the picture, from above over the ground
    public Transform lookCameraParent, lookCameraPivot;
    /// <summary>Where a character under a camera from the side or above looks.</summary>
    public Transform lookCameraDirection;
    /// <summary>The same, held to a few directions.</summary>
    public Transform clampAimDirectionTransform;
    /// <summary>At the shoulders, and turned to the side to which he aims.</summary>
    public Transform lookDirectionTransform;
    public int layerToCheckPossibleTargetsBelowCursor = Layers.Everything;

    /// <summary>Null while nobody aims.</summary>
    [RunTime] public Pane currentLockedCameraCursor;
    [RunTime] public Vector2 currentLockedCameraCursorSize;
    /// <summary>The mark has been put to its first place.</summary>
    [RunTime] public bool setLookDirection;
    /// <summary>In pixels.</summary>
    [RunTime] public Vector3 screenPoint;
    [RunTime] public Vector3 iconPositionViewPoint;
    [RunTime] public Vector2 iconPosition2d;
    [RunTime] public SceneObject currentDetectedSurface;
    [RunTime] public Transform currentTargetToAim;

    public void setManualAimState(bool state) { }
    public void setManualAimStateOnLockedCamera(bool state)
    {
        if (!isCameraTypeFree()) setManualAimState(state);
    }

    public void setCurrentLockedCameraCursor(Pane newCursor) { }
    public void setLookAtTargetOnLockedCameraState() => searchingToTargetOnLockedCamera = true;
    public void activateShowCameraCursorWhenNotAimingState() { }
    public Vector2 getIconPosition(Vector3 worldPoint) => default;
}
