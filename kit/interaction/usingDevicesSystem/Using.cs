/*
 * Carries out the use of the chosen thing or of the part that is looked at. useDevice checks
 * whether use is allowed, tells the thing who its user is, then tells it to act, and afterwards
 * brings highlight, prompt and list in line with the result. Ending a use is the same call again,
 * and the controller's usingDevice tells the two apart. usingDevicePreviously carries that state
 * from one call to the next.
 */
namespace Qorvel;

/// <summary>Hands the character to the chosen thing, and tells it to act.</summary>
public partial class usingDevicesSystem
{
    // called by name on whatever component of the thing has them
    public string useDeviceFunctionName = "activateDevice", setCurrentUserOnDeviceFunctionName = "setCurrentUser";

    public bool ignoreIfPlayerMenuActiveState, ignoreIfUsingDeviceActiveState;

    [RunTime] public bool currentDeviceIsPickup;
    /// <summary>The last use has not ended yet.</summary>
    [RunTime] public bool usingDevicePreviously;

    /// <summary>The settings of what would be used: of the part that is looked at, or of the whole.</summary>
    deviceStringAction CurrentSettings => secondaryDeviceInfo is null ? deviceStringManager : secondaryDeviceStringManager;

    public void setIgnoreIfPlayerMenuActiveState(bool state) => ignoreIfPlayerMenuActiveState = state;
    public void setIgnoreIfUsingDeviceActiveState(bool state) => ignoreIfUsingDeviceActiveState = state;

    public void useDevice()
    {
        var controller = playerControllerManager;
        if (controller is { canRagdollMove: false }) return;
        // An open menu blocks use only if no device is in use, ignoreIfUsingDeviceActiveState is
        // set and ignoreIfPlayerMenuActiveState is not. An electronic device already in use gets
        // through.
        if (!ignoreIfPlayerMenuActiveState && controller is { playerMenuActive: true, usingDevice: false } && ignoreIfUsingDeviceActiveState
            && objectToUse?.Get<electronicDevice>() is not { usingDevice: true }) return;

        var target = secondaryDeviceInfo is null ? objectToUse : secondaryDeviceInfo.deviceGameObject;
        // HoldsButton and Interacts stand last, so they are asked only about an existing target
        // that may be used.
        if (target == null || !canUseDevices || HoldsButton(target) || !Interacts(target)) return;

        // what he has read elsewhere would cover it
        stopShowObjectMessage();
        // The passenger, and then the user below, are set before the thing acts, so that it
        // already knows whom it deals with.
        BoardVehicle(target);
        if (currentDeviceIsPickup) target.GetAbove<pickUpObject>()?.setCurrentUser(SceneObject);
        target.Send(setCurrentUserOnDeviceFunctionName, SceneObject);
        target.Send(useDeviceFunctionName);

        // Has to follow the activation, which may change the usingDevice that is read there.
        MarkAfterUse(target);
        ShowUse(CurrentSettings);
        checkIfRemoveDeviceFromList();
        // The target was not null above, so this catches a thing that its own use has done away
        // with.
        if (target == null || target.Get<useInventoryObject>() is not null) return;

        if (secondaryDeviceInfo is null && target.Get<deviceStringAction>() is { } settings)
        {
            deviceStringManager = settings;
            if (settings.disableIconOnPress)
            {
                // Treated as if the thing had left the trigger, so its entry goes too and there is
                // no prompt left to refresh.
                checkTriggerInfo(target.Get<Collider>(), false);
                return;
            }
            // Comes after ShowUse and so wins over showIconOnStopUseDevice.
            if (settings.hideIconOnPress) iconButtonCanBeShown = false;
            if (settings.reloadDeviceActionOnPress) checkDeviceName();
        }
        setInteractionButtonName();
    }

    /// <summary>Uses it even if it is out of reach.</summary>
    public void useCurrentDevice(SceneObject currentObjectToUse)
    {
        // Settings are read anew only for another thing, and before useDevice, which relies on
        // them through CurrentSettings.
        if (currentObjectToUse != objectToUse) deviceStringManager = currentObjectToUse?.Get<deviceStringAction>();
        objectToUse = currentObjectToUse;
        useDevice();
    }

    /// <summary>What is used once more lets the character go.</summary>
    public void checkIfStopUseDevice()
    {
        if (playerControllerManager is { usingDevice: true }) useDevice();
    }

    public void checkIfStopUseDeviceIfDrivingVehicle()
    {
        // currentVehicle was set by BoardVehicle, and using it again is what lets the driver out.
        if (driving && currentVehicle != null) useCurrentDevice(currentVehicle);
    }

    void BoardVehicle(SceneObject target)
    {
        if (target.Get<vehicleHUDManager>() is { } vehicle) (currentVehicle, vehicle.currentPassenger) = (target, SceneObject);
        // Only vehicles with room for several are told of a passenger here.
        if (mainRiderSystem.Of(target) is { vehicleOnlyForOnePlayer: false } seats) seats.setCurrentPassenger(SceneObject);
    }

    void MarkAfterUse(SceneObject target)
    {
        // During a use the highlight is taken off; after it, or after a use that ends at once, it
        // returns if the thing is still in the list.
        if (playerControllerManager is { usingDevice: true })
        {
            checkIfSetOriginalShaderToPreviousDeviceFound(target);
            usingDevicePreviously = true;
            return;
        }

        if (existInDeviceList(target)) checkIfSetNewShaderToDeviceFound(target);
        else checkIfSetOriginalShaderToPreviousDeviceFound(target);
        // Only the end of a lasting use needs this, as entries are dropped just while usingDevice
        // is set.
        if (usingDevicePreviously) lookAround();
        usingDevicePreviously = false;
    }

    /// <summary>Whatever is in reach reports once more.</summary>
    public void lookAround()
    {
        if (mainCollider == null) return;

        // Switching off and on makes the overlaps report again, and the former state is put back
        // at the end. Things already listed are not added twice, as checkTriggerInfo looks for
        // them first.
        bool was = mainCollider.Enabled;
        mainCollider.Enabled = false;
        mainCollider.Enabled = true;
        mainCollider.Enabled = was;
        // The assignments run from left to right, so this too is off and then on.
        if (reach is { Enabled: true }) (reach.Enabled, reach.Enabled) = (false, true);
    }

    void ShowUse(deviceStringAction settings)
    {
        if (settings == null) return;

        // Must come first, because both lines below read the usingDevice of the settings.
        settings.checkSetUsingDeviceState();
        if (settings.usingDevice && settings.hideIconOnUseDevice) iconButtonCanBeShown = false;
        if (!settings.usingDevice && settings.showIconOnStopUseDevice) iconButtonCanBeShown = true;
    }
}
