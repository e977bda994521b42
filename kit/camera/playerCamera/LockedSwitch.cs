namespace Qorvel;

/// <summary>From the free camera to a view of the scene's, from one to the next, and back.</summary>
public partial class playerCamera
{
    [RunTime] public bool followFixedCameraPosition;
    [RunTime] public bool lockedCameraMoving;
    [RunTime] public bool previouslyOnFreeCamera, previouslyInFirstPerson;
    [RunTime] public string previousFreeCameraStateName = "";
    /// <summary>The player has left the view by key, and finds it again by key.</summary>
    [RunTime] public bool temporalCameraViewToLockedCameraActive, activatingLockedCameraByInputActive;

    public void setCameraToFreeOrLocked(typeOfCamera state, lockedCameraSystem.cameraAxis cameraInfo) { }
    public void setNewCameraForwardPosition(float newValue) { }
}
