namespace Qorvel;

/// <summary>What the player's hand does about targets: the key, and a flick of the view to the next one.</summary>
public partial class playerCamera
{
    public bool canChangeTargetToLookWithCameraAxis;
    public float minimumCameraDragToChangeTargetToLook = 1;
    /// <summary>Seconds until the next flick counts.</summary>
    public float waitTimeToNextChangeTargetToLook = .5f;
    /// <summary>Goes to the left or to the right, and not by the angle.</summary>
    public bool useOnlyHorizontalCameraDragValue;
    public bool canActiveLookAtTargetOnLockedCamera;
    public bool activateStrafeModeIfNoTargetsToLookFound;

    [RunTime] public bool strafeModeActivateFromNoTargetsFoundActive;

    public void inputLookAtTarget() { }
    public void inputCheckActivateStrafeModeIfNoTargetsToLookFound() { }
    public void disableStrafeModeActivateFromNoTargetsFoundActive() => strafeModeActivateFromNoTargetsFoundActive = false;
}
