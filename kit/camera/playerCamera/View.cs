namespace Qorvel;

/// <summary>First and third person, the named states of the camera, and aiming.</summary>
public partial class playerCamera
{
    public string defaultThirdPersonStateName;
    public string defaultFirstPersonStateName;
    public string defaultFullBodyAwarenessStateName;
    public string defaultVehiclePassengerStateName;
    public bool changeCameraViewEnabled;

    [RunTime] public string currentStateName = "";
    [RunTime] public bool firstPersonActive;
    [RunTime] public bool playerAiming;
    [RunTime] public bool pausePlayerCameraViewChange;
    [RunTime] public bool useCustomThirdPersonAimActivePaused, checkUseCustomFBAAimActive;

    public void setCameraState(string stateName) { }
    /// <summary>The same, but for full-body awareness, which keeps its own.</summary>
    public void setCameraStateExternally(string stateName) { }
    public void setCameraStateOnlyOnThirdPerson(string stateName) { }
    public bool isCurrentCameraStateHeadTrackActive() => false;
    public void resetCurrentCameraStateAtOnce() { }
    public void configureCameraAndPivotPositionAtOnce() { }
    public void configureCurrentLerpState(Vector3 pivotOffset, Vector3 cameraOffset) { }

    public void changeCameraToThirdOrFirstView() { }
    public void changeCameraToThirdOrFirstView(bool state) { }
    public void changeCameraView() { }
    public void changeTypeView() { }
    public bool isChangeCameraViewEnabled() => false;
    public void setOriginalchangeCameraViewEnabledValue() { }
    public bool isCameraPlacedInFirstPerson() => false;

    public void activateAiming() { }
    public void deactivateAiming() { }
    public void setUseCustomThirdPersonAimActiveState(bool state, string rightStateName, string leftStateName) { }
    public void setUseCustomThirdPersonAimCrouchActiveState(bool state, string rightCrouchStateName, string leftCrouchStateName) { }

    public void enableCustomReticle(string reticleName) { }
    public void disableAllCustomReticle() { }
    public void enableOrDisableCustomReticle(bool state, string reticleName) { }
    public void checkUpdateReticleActiveState(bool state) { }
}
