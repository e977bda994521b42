namespace Qorvel;

/// <summary>How the slide is seen: he sits lower than he stands, and it is fast.</summary>
public partial class slideSystem
{
    public bool setNewCameraStateOnThirdPerson, setNewCameraStateOnFBA;
    public string newCameraStateOnThirdPerson = "", newCameraStateOnFBA = "";
    /// <summary>Whoever aims has views of his own for that, and comes back to this one.</summary>
    public bool setNewAimWeaponCameraState;
    public string newCameraState = "Slide View";
    public string customDefaultThirdPersonAimRightStateName = "Aim Right On Slide", customDefaultThirdPersonAimLeftStateName = "Aim Left On Slide";
    public headTrack mainHeadTrack;

    bool sits;
    /// <summary>The view that he has now because he slides, the one before, and the one to which he would come back after aiming.</summary>
    string ownCameraState = "", previousCameraState = "", defaultThirdPersonStateName = "";

    /// <summary>He looks through other eyes now.</summary>
    public override void checkChangeCameraViewStateOnExternalControllerBehavior()
    {
        if (!slideActive) return;

        See(false);
        See(true);
    }

    void See(bool state)
    {
        if (sits) mainHeadTrack?.setHeadTrackSmoothPauseState(state);
        if (mainPlayerCamera is not { } view) return;

        if (!state) ShowAsBefore(view);
        else if (!mainPlayerController.firstPersonActive && view.isCameraTypeFree()) ShowSlide(view);
        // over his shoulder it is another view now
        if (view.aimingInThirdPerson) view.activateAiming();
    }

    void ShowSlide(playerCamera view)
    {
        bool within = view.fullBodyAwarenessActive;
        previousCameraState = view.aimingInThirdPerson
            ? within ? view.defaultFullBodyAwarenessStateName : view.defaultThirdPersonStateName : view.currentStateName;
        ownCameraState = within ? setNewCameraStateOnFBA ? newCameraStateOnFBA : "" : setNewCameraStateOnThirdPerson ? newCameraStateOnThirdPerson : "";
        if (ownCameraState != "") view.setCameraState(ownCameraState);
        if (within || !setNewAimWeaponCameraState) return;

        (defaultThirdPersonStateName, view.defaultThirdPersonStateName) = (view.defaultThirdPersonStateName, newCameraState);
        if (!sits) return;

        view.useCustomThirdPersonAimActivePaused = true;
        view.setUseCustomThirdPersonAimActiveState(true, customDefaultThirdPersonAimRightStateName, customDefaultThirdPersonAimLeftStateName);
    }

    void ShowAsBefore(playerCamera view)
    {
        if (defaultThirdPersonStateName != "")
        {
            (view.defaultThirdPersonStateName, defaultThirdPersonStateName) = (defaultThirdPersonStateName, "");
            if (sits) view.useCustomThirdPersonAimActivePaused = view.useCustomThirdPersonAimActive = false;
        }
        if (ownCameraState != "" && view.currentStateName == ownCameraState) view.setCameraState(previousCameraState);
        ownCameraState = "";
    }
}
