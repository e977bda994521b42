/*
 * Opening the sight is a request that the current view may refuse. Once granted, the sight counts
 * as active at once, and a frame later a coroutine sets the camera state for the view, jumps
 * there, zooms and shows the panel. Closing stops that coroutine and takes the camera overrides
 * back. An interruption through disableSniperSightIfActive leaves a note, which
 * enableSniperSightIfActivePreviously uses up. Without a camera the sight does not open, and
 * outside first person it needs the player controller as well, to tell who crouches.
 */
namespace Qorvel;

/// <summary>Looks through the telescopic sight of a weapon while its bearer aims.</summary>
/// <remarks>The camera needs a state for each view; without one it only sees less.</remarks>
public class simpleSniperSightSystem : Behaviour
{
    public bool sniperSightThirdPersonEnabled = true;
    /// <summary>In full-body awareness too.</summary>
    public bool sniperSightFirstPersonEnabled = true;

    public string sniperCameraThirdPersonStateName = "Sniper Camera View Third Person",
        sniperCameraThirdPersonCrouchStateName = "Sniper Camera View Third Person Crouch";
    public string sniperCameraFirstPersonStateName = "Sniper Camera View First Person";
    public string sniperCameraFBAStateName = "Sniper Camera View FBA", sniperCameraFBACrouchStateName = "Sniper Camera View FBA Crouch";

    // degrees, and degrees a second
    public float newCameraFovValueThirdPerson = 20, newCameraFovValueFirstPerson = 15;
    public bool changeFovSmoothly;
    public float changeFovSpeed;

    /// <summary>What surrounds the picture.</summary>
    public SceneObject sniperSightPanelGameObject;
    public playerCamera mainPlayerCamera;
    public playerController mainPlayerController;
    public playerWeaponsManager mainPlayerWeaponsManager;
    /// <summary>Would show the weapon before the sight in first person.</summary>
    public Camera weaponsCamera;

    [RunTime] public bool sniperSightActive;
    /// <summary>Something has interrupted it, and it may come back.</summary>
    [RunTime] public bool sniperSightActivePreviously;

    Routine opening;
    bool hidesWeapons;

    public void enableOrDisableSniperSight(bool state)
    {
        // A refused request changes nothing: a sight that is open stays open, and the note of an
        // interruption is kept.
        if (state && !mayLookThrough) return;

        sniperSightActivePreviously = false;
        if (state) LookThrough();
        else if (sniperSightActive) LookPast();
    }

    public void disableSniperSight() => enableOrDisableSniperSight(false);

    public void disableSniperSightIfActive()
    {
        if (!sniperSightActive) return;

        disableSniperSight();
        // Has to follow the call above, which clears this note; the other way round the sight
        // would never come back.
        sniperSightActivePreviously = true;
    }

    public void enableSniperSightIfActivePreviously()
    {
        if (sniperSightActivePreviously && mainPlayerController.isPlayerAiming()) enableOrDisableSniperSight(true);
        // Cleared whether or not the sight came back, so an interruption gives one try: whoever
        // has stopped aiming by then must open it himself.
        sniperSightActivePreviously = false;
    }

    bool inHead => mainPlayerCamera?.isFullBodyAwarenessActive() == true;
    /// <summary>
    /// Full-body awareness counts as first person for the permission and the zoom, but it has
    /// camera states of its own.
    /// </summary>
    bool fromWithin => mainPlayerCamera is { firstPersonActive: true } || inHead;

    /// <summary>
    /// No camera means no. In full-body awareness the aim key must be down too, a condition that
    /// falls away when no weapons manager is assigned.
    /// </summary>
    bool mayLookThrough => (fromWithin ? sniperSightFirstPersonEnabled : sniperSightThirdPersonEnabled) && mainPlayerCamera?.isCameraTypeFree() == true &&
        !(inHead && mainPlayerWeaponsManager is { aimModeInputPressed: false });

    void LookThrough()
    {
        // Marks the sight active before the frame's wait, so that a close during that frame still
        // reaches LookPast and stops the routine before the panel appears.
        Show(true);
        StartRoutine(ref opening, Steps());

        IEnumerator<Wait> Steps()
        {
            // aiming moves the camera first
            yield return Wait.Frame;

            var view = mainPlayerCamera;
            ShowWeapons(!view.firstPersonActive);
            if (view.firstPersonActive) view.setCameraState(sniperCameraFirstPersonStateName);
            else
            {
                var (standing, crouching) = inHead ? (sniperCameraFBAStateName, sniperCameraFBACrouchStateName)
                    : (sniperCameraThirdPersonStateName, sniperCameraThirdPersonCrouchStateName);
                view.setCameraState(mainPlayerController.isCrouching() ? crouching : standing);
                // whoever crouches or stands up goes on looking through it
                view.setUseCustomThirdPersonAimActiveState(true, standing, standing);
                view.setUseCustomThirdPersonAimCrouchActiveState(true, crouching, crouching);
                view.setCheckUseCustomFBAAimActiveState(true);
                view.setUseCustomThirdPersonAimActivePausedState(true);
            }
            // Must come before the zoom: it ends by putting the original field of view back, which
            // would undo a zoom set earlier.
            MoveCameraAtOnce();

            float wanted = fromWithin ? newCameraFovValueFirstPerson : newCameraFovValueThirdPerson;
            if (changeFovSmoothly) view.setMainCameraFov(wanted, changeFovSpeed);
            else view.quickChangeFovValue(wanted);
            sniperSightPanelGameObject?.Active = true;
        }
    }

    void LookPast()
    {
        // Comes first, or a routine still in its waiting frame would set the overrides again after
        // they are taken back below.
        StopRoutine(ref opening);
        Show(false);
        ShowWeapons(true);

        var view = mainPlayerCamera;
        view.setUseCustomThirdPersonAimActivePausedState(false);
        view.setUseCustomThirdPersonAimActiveState(false, "", "");
        view.setUseCustomThirdPersonAimCrouchActiveState(false, "", "");
        view.setCheckUseCustomFBAAimActiveState(false);
        // the view, and who crouches, may have changed meanwhile
        if (view.aimingInThirdPerson) view.activateAiming();
        else view.deactivateAiming();
        // Also ends the zoom, since it puts back the original field of view.
        MoveCameraAtOnce();
    }

    void Show(bool state)
    {
        sniperSightActive = state;
        // it appears once the camera is there
        if (!state) sniperSightPanelGameObject?.Active = false;
        mainPlayerCamera.setPauseChangeCameraFovActiveState(state);
        mainPlayerCamera.setIgnoreMainCameraFovOnSetCameraState(state);
    }

    void ShowWeapons(bool state)
    {
        // Goes on only when there is a change to make. As hidesWeapons tells whether this
        // component turned the camera off, LookPast does not switch on one that was disabled
        // elsewhere: with hidesWeapons false, a call with true returns here.
        if (weaponsCamera == null || hidesWeapons == !state) return;

        hidesWeapons = !state;
        weaponsCamera.Enabled = state;
    }

    void MoveCameraAtOnce()
    {
        var view = mainPlayerCamera;
        view.resetCurrentCameraStateAtOnce();
        view.configureCameraAndPivotPositionAtOnce();
        // A smooth zoom still under way would go on changing the value set in the next line.
        view.stopFovChangeCoroutine();
        view.quickChangeFovValue(view.getOriginalCameraFov());
    }
}
