/*
 * Applies the chosen camera settings to the current character: view, camera state, forced look at
 * a point, zoom. changePlayerState calls ChangeView first and ChangeLook later, after weapons,
 * gravity and input, and only if the character has a camera. LookAtPoint is a step of ChangeLook
 * that sets temporary camera values around the start of the look. The order of the steps matters
 * in each method, because later ones rely on or restore what earlier ones set.
 */
namespace Qorvel;

/// <summary>How the character sees, and at what it looks.</summary>
public partial class changePlayerStateOnTriggerSystem
{
    public bool setCameraViewState;
    public bool setCameraToFirstPerson;
    public bool setNewDefaultThirdPersonCameraState;
    public string newDefaultThirdPersonCameraStateName = "";
    public bool setActionToChangeBetweenViewsState;
    public bool actionToChangeBetweenViewsState;
    /// <summary>
    /// Has no effect while the camera is in first person.
    /// </summary>
    public bool setCameraStateName;
    public string cameraStateName = "";
    public bool resetCameraRotationState;

    public bool setLookAtPointState;
    public bool lookAtPointState;
    public Transform pointToLook;
    /// <summary>
    /// After this time the look is switched off again.
    /// </summary>
    public bool useDurationToLookAtPoint;
    public float durationToLookAtPoint;
    /// <summary>Whether the player may look at targets again after that time.</summary>
    public bool enableLookAtPointStateAfterDuration;
    /// <summary>
    /// Applied on its own only as part of setLookAtPointState, like the duration and the distance.
    /// </summary>
    public bool setLookAtPointSpeed;
    public float lookAtPointSpeed;
    public bool setMaxDistanceToFindTarget;
    public float maxDistanceToFindTarget;
    public bool setUseLookTargetIconState;
    public bool useLookTargetIconState;
    public bool setOriginalUseLookTargetIconState;

    public bool setCameraZoomState;
    public bool cameraZoomState;
    public bool useCameraZoomDuration;
    public float cameraZoomDuration;
    public bool enableCameraZoonInputAfterDuration;

    public bool setTransparentSurfaceDetectionState;
    public bool transparentSurfaceDetectionState;
    public bool setCompassEnableValue;
    public bool compassEnabledValue;

    void ChangeView(playerCamera camera)
    {
        // Full body awareness counts as first person here. The camera method merely toggles, so it
        // is called only on a difference: with awareness on and first person wanted, nothing is
        // switched.
        bool within = camera.firstPersonActive || camera.fullBodyAwarenessActive;
        if (setCameraViewState && setCameraToFirstPerson != within) camera.changeCameraToThirdOrFirstView();
        if (setActionToChangeBetweenViewsState) camera.changeCameraViewEnabled = actionToChangeBetweenViewsState;
        // Reads firstPersonActive after the possible switch above, so it is the new view that
        // decides.
        if (setCameraStateName && !camera.firstPersonActive) camera.setCameraStateExternally(cameraStateName);
        if (setNewDefaultThirdPersonCameraState) camera.defaultThirdPersonStateName = newDefaultThirdPersonCameraStateName;
        if (resetCameraRotationState) camera.resetCameraRotation();
    }

    void ChangeLook(playerCamera camera)
    {
        // The icon choice is made before the look starts and can be set back to the original after
        // it.
        if (setUseLookTargetIconState) camera.useLookTargetIcon = useLookTargetIconState;
        if (setLookAtPointState) LookAtPoint(camera);
        if (setOriginalUseLookTargetIconState) camera.setOriginalUseLookTargetIconValue();
        // From here on there is only zoom, so the duration counts only together with
        // setCameraZoomState.
        if (!setCameraZoomState) return;

        camera.setZoom(cameraZoomState);
        // Follows setZoom and passes false whatever cameraZoomState holds.
        if (useCameraZoomDuration) camera.setZoomStateDuration(false, cameraZoomDuration, enableCameraZoonInputAfterDuration);
    }

    void LookAtPoint(playerCamera camera)
    {
        // Set before the look starts, so that a far point can be within reach, and set back at the
        // end of the method.
        if (setMaxDistanceToFindTarget) camera.maxDistanceToFindTarget = maxDistanceToFindTarget;
        // the player can't look elsewhere while the look is forced, but the camera starts it only where he could
        if (lookAtPointState) camera.lookAtTargetEnabled = true;
        camera.setLookAtTargetStateManual(lookAtPointState, pointToLook);
        if (lookAtPointState) camera.lookAtTargetEnabled = false;
        if (setLookAtPointSpeed) camera.lookAtTargetSpeed = lookAtPointSpeed;
        if (useDurationToLookAtPoint) camera.setLookAtTargetEnabledStateDuration(false, durationToLookAtPoint, enableLookAtPointStateAfterDuration);
        // Restores the original distance once the look has been started, so the wider or narrower
        // range doesn't last.
        if (setMaxDistanceToFindTarget) camera.setOriginalmaxDistanceToFindTargetValue();
    }
}
