using Qorvel.Audio;

namespace Qorvel;

/// <summary>A telephone that takes pictures. What its camera sees is on its screen.</summary>
public class smartphoneDevice : Behaviour
{
    public bool canMakePhotos;
    public bool usePhotoSound;
    public Sound photoSound;
    public AudioElement photoAudioElement = new();
    public SoundSource mainAudioSource;
    public bool canUseFlash;
    /// <summary>Seconds.</summary>
    public float flashDuration = .1f;
    public SceneObject cameraFlash;
    public bool storeCapturesEnabled = true;

    /// <summary>What is on a picture is told so.</summary>
    public bool checkObjectFoundOnCapture;
    public int layerToCheckObjectFound;
    public float rayDistanceToCheckObjectFound;
    /// <summary>And whatever else is on the way there, so far to the side.</summary>
    public bool useCapsuleRaycast;
    public float capsuleCastRadius;
    public bool sendObjectOnCapture;
    public SceneObject objectToSendOnCapture;

    public bool canUseZoom;
    /// <summary>Of the view, in degrees, and degrees a second.</summary>
    public float maxZoomAmout, minZoomAmount, zoomSpeed;

    public bool useOverrideSystemOnCapture;
    public bool useEventOnCapture;
    public EventList eventOnCapture = new();
    public bool useEventsOnCameraViewChange;
    public EventList eventOnCameraViewChangeToThirdPerson = new(), eventOnCameraViewChangeToFirstPerson = new();
    public bool useEventsOnSmartphoneTurnOnOff;
    public EventList eventOnSmartphoneTurnedOn = new(), eventOnSmartphoneTurnedOff = new();
    public bool showDebugPrint;

    public SceneObject smartphoneCamera;
    public Camera smartphoneMainCamera;
    public SceneObject smartphoneScreenCanvas, smartphoneScreenCenter;
    /// <summary>Turn with the screen.</summary>
    public Transform mainScreenCenter, screenCenter;

    public playerWeaponSystem weaponManager;
    public playerWeaponsManager mainPlayerWeaponsManager;
    public eventObjectFoundOnRaycastSystem mainEventObjectFoundOnRaycastSystem;

    [RunTime] public bool isActivated, firstPersonActive, changingZoom;
    [RunTime] public cameraPerspectiveSystem currentPerspectiveSystem;

    playerComponentsManager hub;
    Transform raycastTransform;
    /// <summary>-1 while it brings things nearer.</summary>
    float zoomDirection = -1;
    Routine flashCoroutine;

    protected override void OnStart()
    {
        if (photoSound != null) photoAudioElement.clip = photoSound;
        if (mainAudioSource != null) photoAudioElement.audioSource = mainAudioSource;
        cameraFlash?.Active = false;
        if (!isActivated) ShowScreen(false);
    }

    protected override void OnFrame()
    {
        // whoever has dropped it has switched it off
        if (isActivated && !Specials.IsInHand(weaponManager)) turnOff();
        if (!isActivated || !canUseZoom || !changingZoom || smartphoneMainCamera == null) return;

        float view = smartphoneMainCamera.FieldOfView += Time.FrameTime * zoomSpeed * zoomDirection;
        if (view > maxZoomAmout) zoomDirection = -1;
        else if (view < minZoomAmount) zoomDirection = 1;
    }

    protected override void OnDisable()
    {
        StopRoutine(ref flashCoroutine);
        cameraFlash?.Active = false;
    }

    public void turnOn() => setSmartphoneState(true);
    public void turnOff() => setSmartphoneState(false);
    public void changeSmartphoneState() => setSmartphoneState(!isActivated);

    public void setSmartphoneState(bool state)
    {
        isActivated = state;
        changingZoom = false;
        ShowScreen(state);
        FindBearer();
        if (state && mainPlayerWeaponsManager != null)
            foreach (var part in (SceneObject[])[smartphoneScreenCanvas, smartphoneScreenCenter])
                if (part != null) mainPlayerWeaponsManager.setWeaponPartLayer(part);
        if (useEventsOnSmartphoneTurnOnOff) (state ? eventOnSmartphoneTurnedOn : eventOnSmartphoneTurnedOff).Call();
    }

    public void takePhoto()
    {
        if (!canMakePhotos) return;

        FindBearer();
        if (usePhotoSound)
        {
            if (mainAudioSource != null) mainAudioSource.Pitch = Time.Scale;
            AudioPlayer.PlayOneShot(photoAudioElement, SceneObject);
        }
        if (canUseFlash) StartRoutine(ref flashCoroutine, Flash());
        if (storeCapturesEnabled && smartphoneMainCamera != null) hub?.mainCameraCaptureSystem?.takeCapture(smartphoneMainCamera);
        if (currentPerspectiveSystem != null && hub?.mainPlayerCamera is { } rig)
            currentPerspectiveSystem.checkCurrentPlayerPosition(rig.Transform, raycastTransform, smartphoneMainCamera);
        Log.If(showDebugPrint, "Take Photo");
        if (checkObjectFoundOnCapture) TellWhatIsSeen();
        changingZoom = false;
        if (useEventOnCapture)
        {
            eventOnCapture.Call();
            Log.If(showDebugPrint, "Send Event On Capture");
        }
        if (useOverrideSystemOnCapture && raycastTransform != null) hub?.mainOverrideElementControlSystem?.checkElementToControl(raycastTransform);
    }

    public void changeZoom() => changingZoom = !changingZoom;
    public void rotateScreenToRight() => TurnScreen(0);
    public void rotateScreenToLeft() => TurnScreen(180);

    public void setFirstOrThirdPersonViewState(bool state)
    {
        firstPersonActive = state;
        if (useEventsOnCameraViewChange) (state ? eventOnCameraViewChangeToFirstPerson : eventOnCameraViewChangeToThirdPerson).Call();
    }

    public void setCurrentPerspectiveSystem(cameraPerspectiveSystem newPerspective) => currentPerspectiveSystem = newPerspective;
    public void removeCurrentPerspectiveSystem() => currentPerspectiveSystem = null;
    public Camera getSmarthphoneMainCamera() => smartphoneMainCamera;
    public void setUseEventOnCaptureState(bool state) => useEventOnCapture = state;
    public void setStoreCapturesEnabledState(bool state) => storeCapturesEnabled = state;
    public void setUseOverrideSystemOnCaptureState(bool state) => useOverrideSystemOnCapture = state;

    void FindBearer()
    {
        if (mainPlayerWeaponsManager == null && weaponManager != null) mainPlayerWeaponsManager = weaponManager.weaponsManager;
        hub = mainPlayerWeaponsManager == null ? null : mainPlayerWeaponsManager.SceneObject.Get<playerComponentsManager>();
        raycastTransform = hub?.mainPlayerCamera?.getMainCamera()?.Transform ?? Transform;
        mainEventObjectFoundOnRaycastSystem?.setRaycastTransform(raycastTransform);
    }

    void TellWhatIsSeen()
    {
        var (from, way) = (raycastTransform.Position, raycastTransform.Forward);
        if (!Physics.Ray(from, way, out var hit, rayDistanceToCheckObjectFound, layerToCheckObjectFound)) return;
        if (!useCapsuleRaycast)
        {
            TellAboutPicture(hit.SceneObject);
            return;
        }

        List<Collider> seen = [];
        Physics.OverlapCapsule(from + way * capsuleCastRadius, hit.Point - way * capsuleCastRadius, capsuleCastRadius, seen, layerToCheckObjectFound);
        foreach (var one in seen) TellAboutPicture(one.SceneObject);
    }

    void TellAboutPicture(SceneObject found)
    {
        Log.If(showDebugPrint, $"Object Detected On Photo {found.Name}");
        if (found.Get<eventObjectFoundOnCaptureSystem>() is not { } capture) return;

        capture.callEventOnCapture();
        if (sendObjectOnCapture) capture.callEventOnCaptureWithGameObject(objectToSendOnCapture);
    }

    IEnumerator<Wait> Flash()
    {
        cameraFlash?.Active = true;
        yield return Wait.Seconds(flashDuration);
        cameraFlash?.Active = false;
    }

    void ShowScreen(bool state)
    {
        foreach (var part in (SceneObject[])[smartphoneScreenCanvas, smartphoneScreenCenter, smartphoneCamera]) part?.Active = state;
    }

    void TurnScreen(float degrees)
    {
        foreach (var part in (Transform[])[mainScreenCenter, screenCenter, smartphoneCamera?.Transform])
            if (part != null) part.LocalAngles = new(0, 0, degrees);
    }
}
