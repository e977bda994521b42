namespace Qorvel;

/// <summary>The power to fly to another surface, and what the character's landing means for its gravity.</summary>
public partial class gravitySystem
{
    public bool gravityPowerEnabled;
    public bool gravityPowerInputEnabled;
    /// <summary>Around the character, while it flies.</summary>
    public SphereCollider gravityCenterCollider;
    public bool useEventsOnUseGravityPowerStateChange;
    public EventList eventsOnUseGravityPowerStateEnabled = new();
    public EventList eventsOnUseGravityPowerStateDisabled = new();

    /// <summary>Lifting, choosing a direction or flying.</summary>
    [RunTime] public bool powerActivated;
    /// <summary>Flying or falling towards one.</summary>
    [RunTime] public bool searchingSurface, searchingNewSurfaceBelow, searchAround;
    [RunTime] public bool hovering, turning, accelerating, onGround;

    public override void onGroundOrOnAir(bool state)
    {
        onGround = state;
        playerCameraManager.onGroundOrOnAir(state);
        if (!state) return;

        disableCameraShake();
        playerCameraManager.changeCameraFov(false);
        turning = accelerating = false;
        playerControllerManager.gravityMultiplier = normalGravityMultiplier;
        checkRotateCharacter(Vector3.Zero);
        gravityPowerActive |= !isUsingRegularGravity();
    }

    public void checkOnGroundOrAirState() => onGroundOrOnAir(playerControllerManager.playerOnGround);

    public void setPowerActivateState(bool state)
    {
        powerActivated = state;
        if (useEventsOnUseGravityPowerStateChange) (state ? eventsOnUseGravityPowerStateEnabled : eventsOnUseGravityPowerStateDisabled).Call();
    }

    public void deactivateGravityPower() { }
    public void stopGravityPower() { }
    public void disableCameraShake() { }
    public void changeColor(bool state) { }
}
