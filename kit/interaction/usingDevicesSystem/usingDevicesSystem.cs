namespace Qorvel;

/// <summary>Finds the usable things in a character's reach, chooses one of them, tells the player about it and uses it.</summary>
public partial class usingDevicesSystem : Behaviour
{
    public playerController playerControllerManager;
    public grabObjects grabObjectsManager;
    public playerInputManager playerInput;
    public playerCamera playerCameraManager;
    public Camera mainCamera;
    public Transform mainCameraTransform;
    public Collider mainCollider;

    public bool canUseDevices;
    /// <summary>The AI chooses by itself, and only has things added and used.</summary>
    public bool usedByAI;

    /// <summary>The character is in a vehicle.</summary>
    [RunTime] public bool driving;
    [RunTime] public bool examiningObject;
    [RunTime] public bool firstPersonActive, isFullBodyAwarenessActive;
    [RunTime] public SceneObject currentVehicle;
    [RunTime] public bool pauseVehicleGetOffInput;

    public Camera examinateDevicesCamera, examineObjectRenderCamera;
    public SceneObject examineObjectRenderTexturePanel;
    public Transform examineObjectBlurPanelParent;

    protected override void OnStart()
    {
        if (usedByAI) return;

        if (mainCamera == null) mainCamera = playerCameraManager?.getMainCamera();
        if (mainCameraTransform == null) mainCameraTransform = mainCamera?.Transform;
        StartPrompt();
    }

    protected override void OnDisable()
    {
        enableOrDisableIconButton(false);
        disableHoldInteractionButtonState();
        if (SceneObject.ActiveInScene || driving || playerControllerManager is { usingDevice: true }) return;

        // whoever comes back finds what is around him then
        if (objectToUse != null) checkIfSetOriginalShaderToPreviousDeviceFound(objectToUse);
        clearDeviceList();
        (objectToUse, currentDeviceInfo) = (null, null);
    }

    protected override void OnPhysicsStep()
    {
        if (usedByAI) return;

        KeepTouchButton();
        if (usingDevicePreviously && playerControllerManager is { usingDevice: false })
        {
            // it has let him go by itself
            usingDevicePreviously = false;
            lookAround();
        }
        isFullBodyAwarenessActive = playerCameraManager?.isFullBodyAwarenessActive() ?? false;
        firstPersonActive = isFullBodyAwarenessActive || (playerCameraManager?.isFirstPersonActive() ?? false);
        if (deviceList.Count == 0 || examiningObject || driving || playerControllerManager is { canRagdollMove: false } or { playerMenuActive: true })
        {
            enableOrDisableIconButton(false);
            return;
        }

        int index = getclosestDevice(true, true);
        if (!iconButtonCanBeShown || index < 0 || !Claims.IsFree(Claim.Button | Claim.Keys))
        {
            enableOrDisableIconButton(false);
            return;
        }

        currentDeviceInfo = deviceList[index];
        if (searchingDevicesWithRaycast) LookForParts();
        PlacePrompt();
    }

    public void setCanUseDevicesState(bool state) => canUseDevices = state;
    public void setUsedByAIState(bool state) => usedByAI = state;

    public void setDrivingState(bool state) => (driving, iconButtonCanBeShown) = (state, !state);

    /// <summary>Of all that is around him the button means only what he sits in from now on.</summary>
    internal void KeepOnly(SceneObject vehicle)
    {
        setDrivingState(true);
        clearDeviceListButOne(vehicle);
        setCurrentVehicle(vehicle);
        // as he climbed on, something else may have come near, or it may have lain behind him
        objectToUse = vehicle;
        checkIfSetOriginalShaderToPreviousDeviceFound(vehicle);
    }

    public void setCurrentVehicle(SceneObject vehicle) => currentVehicle = vehicle;
    public void setCurrentVehicleGameObject(SceneObject newVehicle) => currentVehicle = newVehicle;
    public void removeCurrentVehicle(SceneObject vehicle)
    {
        if (!driving && vehicle == currentVehicle) currentVehicle = null;
    }

    public void removeVehicleFromList()
    {
        if (currentVehicle != null) removeDeviceFromList(currentVehicle);
    }

    public void disableIcon()
    {
        enableOrDisableTouchButton(false);
        objectToUse = null;
        (driving, iconButtonCanBeShown) = (false, true);
    }

    public void setPauseVehicleGetOffInputState(bool state) => pauseVehicleGetOffInput = state;
    public bool ispauseVehicleGetOffInputActive() => pauseVehicleGetOffInput;

    /// <summary>While something is looked at closely, nothing else is chosen.</summary>
    public void setExamineteDevicesCameraState(bool state, bool useBlurUIPanel)
    {
        if (examinateDevicesCamera != null) examinateDevicesCamera.Enabled = state;
        if (useBlurUIPanel && examineObjectRenderCamera != null) examineObjectRenderCamera.Enabled = state;
        examiningObject = state;
    }

    public Camera getExaminateDevicesCamera() => examinateDevicesCamera;
    public bool isExaminingObject() => examiningObject;
    public SceneObject getExamineObjectRenderTexturePanel() => examineObjectRenderTexturePanel;
    public Transform getExamineObjectBlurPanelParent() => examineObjectBlurPanelParent;
}
