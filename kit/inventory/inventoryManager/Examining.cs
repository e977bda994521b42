using Qorvel.Localization;

namespace Qorvel;

/// <summary>Shows a thing from all sides, in the menu or before it is picked up.</summary>
public partial class inventoryManager
{
    public bool examineObjectBeforeStoreEnabled;
    public bool useInventoryCameraEnabled = true;
    public Camera inventoryCamera;
    public Light inventoryLight;
    /// <summary>Where the thing is shown.</summary>
    public Transform lookObjectsPosition;
    /// <summary>Degrees for a whole axis, in a frame.</summary>
    public float rotationSpeed;
    /// <summary>Degrees of the camera's field of view per second, and the ends of its way: close, and far.</summary>
    public float zoomSpeed;
    public float maxZoomValue, minZoomValue;
    /// <summary>A thing that is examined has more room around it.</summary>
    public float extraCameraFovOnExamineObjects = 20;

    public SceneObject examineObjectPanel;
    public Label examineObjectName, examineObjectDescription;
    /// <summary>Shown with what still lies in the world.</summary>
    public SceneObject takeObjectInExaminePanelButton;

    /// <summary>Metres away, from where it comes flying, and its speed.</summary>
    public float distanceToPlaceObjectInCamera = 10, placeObjectInCameraSpeed = 10;
    /// <summary>It turns so often meanwhile, in so many seconds.</summary>
    public int numberOfRotationsObjectInCamera = 3;
    public float placeObjectInCameraRotationSpeed = .02f;

    [RunTime] public bool examiningObject;
    [RunTime] public pickUpObject currentPickupObject;
    [RunTime] public SceneObject objectInCamera;

    float originalFov;
    bool enableRotation, zoomingIn, zoomingOut;
    Routine resetCameraFov, flyingIn, spinningIn;

    bool HasOwnZoom => currentInventoryObjectManager is { useZoomRange: true };
    float InitialFov => HasOwnZoom ? currentInventoryObjectManager.initialZoom : originalFov;
    Vector3 ShownAt => currentInventoryObjectManager?.meshPositionOffset ?? default;
    Quaternion ShownTurned => Quaternion.Euler(currentInventoryObjectManager?.meshRotationOffset ?? default);

    public void examineCurrentObject(bool state)
    {
        if (state == examiningObject || state && currentInventoryObject is null) return;

        Interface.Select(null);
        examiningObject = state;
        examineObjectPanel?.Active = state;
        takeObjectInExaminePanelButton?.Active = false;
        checkInventoryOptionsOnSlot(false);
        pauseManager?.changeBlurUIPanelValue(inventoryOpened, (state ? examineObjectPanel : inventoryPanel)?.Transform, useBlurUIPanel);
        if (state)
        {
            enableOrDisableInventoryCameraAndLight(true);
            Write(examineObjectName, inventoryLocalizationManager.Say(currentInventoryObject.Name));
            Write(examineObjectDescription, inventoryLocalizationManager.Say(currentInventoryObject.objectInfo));
            placeObjectInCameraPosition();
            placeObjectInCameraRotation();
            resetCameraFov?.Stop();
            if (inventoryCamera != null) inventoryCamera.FieldOfView = InitialFov + extraCameraFovOnExamineObjects;
            return;
        }

        stopObjectInCameraPositionMovevement();
        stopObjectInCameraRotationMovevement();
        if (objectInCamera != null) objectInCamera.Transform.SetLocalPose(ShownAt, ShownTurned);
        checkResetCameraFov(InitialFov);
        // it may be gone by now
        if (currentPickupObject is null) return;

        currentPickupObject = null;
        openOrCloseInventory(false);
    }

    /// <summary>Instead of being stored, the thing is shown with a button to take it.</summary>
    public void examineCurrentPickupObject(inventoryInfo inventoryObjectToPickup)
    {
        openOrCloseInventory(true);
        if (!inventoryOpened) return;

        // it is nobody's yet: there is nothing to use, to drop or to put on
        setObjectInfo(new(inventoryObjectToPickup) { amount = 0, infiniteAmount = false, canBeUsed = false, canBeEquiped = false, canBeCombined = false });
        examineCurrentObject(true);
        takeObjectInExaminePanelButton?.Active = true;
        Write(examineObjectName, $"{inventoryLocalizationManager.Say(inventoryObjectToPickup.Name)} x {inventoryObjectToPickup.amount}");
    }

    /// <summary>Only while it is looked at: the menu may not have opened.</summary>
    public void setCurrentPickupObject(pickUpObject newPickUpObject) => currentPickupObject = examiningObject ? newPickUpObject : null;

    public void confirmToPickCurrentObjectInExaminingPanel()
    {
        var pickup = currentPickupObject;
        if (pickup != null) pickup.pickObjectByButton();
        examineCurrentObject(false);
    }

    public void inputConfirmToPickCurrentObjectInExaminingPanel()
    {
        if (!examiningObject || currentPickupObject == null) return;

        confirmToPickCurrentObjectInExaminingPanel();
        // the same press must not use what lies behind
        usingDevicesManager?.setPauseUseDeviceButtonForDurationState(.5f);
    }

    public bool playerIsExaminingInventoryObject() => examiningObject;
    public void setExamineObjectBeforeStoreEnabledState(bool state) => examineObjectBeforeStoreEnabled = state;
    public bool isExamineObjectBeforeStoreEnabled() => examineObjectBeforeStoreEnabled;

    public void enableOrDisableInventoryCameraAndLight(bool state)
    {
        if (!useInventoryCameraEnabled) return;

        if (inventoryCamera != null) inventoryCamera.Enabled = state;
        if (inventoryLight != null) inventoryLight.Enabled = state;
    }

    public void enableObjectRotation() => enableRotation = objectInCamera != null;
    public void disableObjectRotation() => enableRotation = false;

    public void inputSetZoomInState(bool state)
    {
        if (inventoryEnabled && inventoryOpened) zoomingIn = state;
    }

    public void inputSetZoomOutState(bool state)
    {
        if (inventoryEnabled && inventoryOpened) zoomingOut = state;
    }

    public void zoomInEnabled() => zoomingIn = true;
    public void zoomInDisabled() => zoomingIn = false;
    public void zoomOutEnabled() => zoomingOut = true;
    public void zoomOutDisabled() => zoomingOut = false;

    public void adjustCameraFovToSeeInventoryObject()
    {
        if (inventoryCamera != null && inventoryCamera.FieldOfView != InitialFov) checkResetCameraFov(InitialFov);
    }

    public void checkResetCameraFov(float targetValue)
    {
        if (inventoryCamera != null && SceneObject.ActiveInScene) StartRoutine(ref resetCameraFov, Zoom(targetValue));
    }

    public void placeObjectInCameraPosition()
    {
        if (objectInCamera != null) StartRoutine(ref flyingIn, FlyIn());
    }

    public void placeObjectInCameraRotation()
    {
        if (objectInCamera != null && numberOfRotationsObjectInCamera > 0) StartRoutine(ref spinningIn, SpinIn());
    }

    public void stopObjectInCameraPositionMovevement() => flyingIn?.Stop();
    public void stopObjectInCameraRotationMovevement() => spinningIn?.Stop();

    public void destroyObjectInCamera()
    {
        objectInCamera?.Destroy();
        objectInCamera = null;
    }

    void EndExamining()
    {
        // whoever closes the menu leaves the thing where it lies
        currentPickupObject = null;
        if (examiningObject) examineCurrentObject(false);
        enableRotation = zoomingIn = zoomingOut = false;
        destroyObjectInCamera();
    }

    void ShowModel()
    {
        destroyObjectInCamera();
        if (!isCurrentObjectNotNull() || lookObjectsPosition == null) return;

        objectInCamera = Stand(currentInventoryObject.inventoryGameObject, currentInventoryObjectManager, lookObjectsPosition);
    }

    /// <summary>A copy of a thing's model that only the eye before it sees.</summary>
    internal static SceneObject Stand(SceneObject model, inventoryObject how, Transform place)
    {
        var shown = model.Clone(place);
        shown.Active = true;
        shown.Transform.SetLocalPose(how?.meshPositionOffset ?? default, Quaternion.Identity);
        shown.Transform.LocalAngles = how?.meshRotationOffset ?? default;
        foreach (var part in shown.GetAllBelow<Transform>(inactiveToo: true)) part.SceneObject.Layer = place.SceneObject.Layer;
        return shown;
    }

    /// <summary>Turns it about the place where it is shown, as seen by the eye, by so many degrees across and up.</summary>
    internal static void Turn(SceneObject shown, Camera seenBy, Vector2 by)
    {
        var thing = shown.Transform;
        var eye = seenBy.Transform;
        var middle = shown.Transform.Parent.Position;
        var turn = Quaternion.About(eye.Right, by.Y) * Quaternion.About(eye.Up, -by.X);
        thing.Position = middle + Vector3.Transform(thing.Position - middle, turn);
        thing.Rotation = turn * thing.Rotation;
    }

    /// <summary>The player turns the thing, and comes closer.</summary>
    void Look()
    {
        if (inventoryCamera == null) return;

        if (objectInCamera != null && (enableRotation || examiningObject) && playerInput != null)
            Turn(objectInCamera, inventoryCamera, (enableRotation ? playerInput.getPlayerMouseAxis() : playerInput.getPlayerMovementAxis()) * rotationSpeed);
        if (!zoomingIn && !zoomingOut) return;

        resetCameraFov?.Stop();
        var (close, far) = HasOwnZoom ? (currentInventoryObjectManager.maxZoom, currentInventoryObjectManager.minZoom) : (maxZoomValue, minZoomValue);
        float step = zoomSpeed * getDeltaTime();
        if (zoomingIn) inventoryCamera.FieldOfView = MathF.Max(close, inventoryCamera.FieldOfView - step);
        if (zoomingOut) inventoryCamera.FieldOfView = MathF.Min(far, inventoryCamera.FieldOfView + step);
    }

    IEnumerator<Wait> Zoom(float target)
    {
        while (inventoryCamera.FieldOfView != target && zoomSpeed > 0)
        {
            inventoryCamera.FieldOfView = Maths.MoveTowards(inventoryCamera.FieldOfView, target, zoomSpeed * getDeltaTime());
            yield return Wait.Frame;
        }
        inventoryCamera.FieldOfView = target;
    }

    IEnumerator<Wait> FlyIn()
    {
        var thing = objectInCamera.Transform;
        var goal = ShownAt;
        thing.LocalPosition = goal + Vector3.Forward * distanceToPlaceObjectInCamera;
        while (thing != null && thing.LocalPosition != goal)
        {
            thing.LocalPosition = Vector3.MoveTowards(thing.LocalPosition, goal, placeObjectInCameraSpeed * getDeltaTime());
            yield return Wait.Frame;
        }
    }

    IEnumerator<Wait> SpinIn()
    {
        var thing = objectInCamera.Transform;
        var goal = thing.LocalRotation = ShownTurned;
        float angle = 360 * numberOfRotationsObjectInCamera, passed = 0;
        while (thing != null && angle > 1e-5f)
        {
            passed = MathF.Min(passed + getDeltaTime(), placeObjectInCameraRotationSpeed);
            angle = placeObjectInCameraRotationSpeed > 0 ? Maths.Lerp(angle, 0, passed / placeObjectInCameraRotationSpeed) : 0;
            thing.LocalRotation = Quaternion.Euler(0, angle, 0) * goal;
            yield return Wait.Frame;
        }
    }
}
