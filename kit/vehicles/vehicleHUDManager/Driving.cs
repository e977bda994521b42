/*
 * Offers other objects one place to ask about the vehicle's motion and to steer it, without
 * knowing its controls. Most calls go straight to mainVehicleController and do nothing, or return
 * zero or false, when there is none. The horn and the jump platforms are handled here instead,
 * through events that can be switched off.
 */
namespace Qorvel;

/// <summary>Passes on to the controls what others ask of the vehicle.</summary>
public partial class vehicleHUDManager
{
    public bool canSetTurnOnState, autoTurnOnWhenGetOn;

    public bool useHornEvent;
    public EventList hornEvent = new();
    public bool useHornToCallFriends, callOnlyFoundFriends;
    /// <summary>
    /// Counts only while callOnlyFoundFriends is off; otherwise the friend list calls those it
    /// already has.
    /// </summary>
    public float radiusToCallFriends;

    public bool useJumpPlatformEvents = true;
    public EventList<Vector3> jumpPlatformEvent = new(), jumpPlatformParableEvent = new();
    public EventList<float> setNewJumpPowerEvent = new();
    public EventList setOriginalJumpPowerEvent = new();

    /// <summary>
    /// Zero can mean a standing vehicle or one without controls; callers can't tell the two apart.
    /// </summary>
    public float getCurrentSpeed() => mainVehicleController?.getCurrentSpeed() ?? 0;
    public bool isVehicleOnGround() => mainVehicleController?.isVehicleOnGround() ?? false;
    public float getHorizontalAxis() => mainVehicleController?.horizontalAxis ?? 0;
    public float getVerticalAxis() => mainVehicleController?.verticalAxis ?? 0;

    public void setUseRightDirectionForCameraDirectionState(bool state) => mainVehicleController?.setUseRightDirectionForCameraDirectionState(state);
    public void setUseForwardDirectionForCameraDirectionState(bool state) => mainVehicleController?.setUseForwardDirectionForCameraDirectionState(state);
    public void setAddExtraRotationPausedState(bool state) => mainVehicleController?.setAddExtraRotationPausedState(state);
    public void setNewMainCameraTransform(Transform newTransform) => mainVehicleController?.setNewMainCameraTransform(newTransform);
    public void setNewPlayerCameraTransform(Transform newTransform) => mainVehicleController?.setNewPlayerCameraTransform(newTransform);
    public void startBrakeVehicleToStopCompletely() => mainVehicleController?.startBrakeVehicleToStopCompletely();
    public void endBrakeVehicleToStopCompletely() => mainVehicleController?.endBrakeVehicleToStopCompletely();
    public void activateAutoBrakeOnGetOff() => mainVehicleController?.activateAutoBrakeOnGetOff();
    public void passengerGettingOnOff() => mainVehicleController?.passengerGettingOnOff();
    public void changeVehicleState() => mainVehicleController?.changeVehicleState();

    public void activateHorn()
    {
        // The event comes before the search for a driver, so the horn sounds it in an empty
        // vehicle too.
        if (useHornEvent) hornEvent.Call();
        // Calling friends needs a driver who has a friend list. With nobody at the wheel the chain
        // ends in null and the method stops here.
        if (!useHornToCallFriends || getCurrentDriver()?.Get<playerComponentsManager>()?.mainFriendListManager is not { } friends) return;

        if (callOnlyFoundFriends) friends.callToFriends();
        else friends.findFriendsInRadius(radiusToCallFriends);
    }

    public void useJumpPlatform(Vector3 direction)
    {
        if (useJumpPlatformEvents) jumpPlatformEvent.Call(direction);
    }

    public void useJumpPlatformParable(Vector3 direction)
    {
        if (useJumpPlatformEvents) jumpPlatformParableEvent.Call(direction);
    }

    /// <summary>A platform that waits for the jump key lends its power, or takes it back.</summary>
    public void useJumpPlatformWithKeyButton(bool state, float newJumpPower)
    {
        // The switch covers lending and taking back alike, so turning it off between the two
        // leaves the lent power in force.
        if (!useJumpPlatformEvents) return;

        if (state) setNewJumpPowerEvent.Call(newJumpPower);
        else setOriginalJumpPowerEvent.Call();
    }
}
