namespace Qorvel;

/// <summary>The power to fly to another surface, and what the character's landing means for its gravity.</summary>
public partial class gravitySystem
{
    public bool gravityPowerEnabled;
    public bool gravityPowerInputEnabled;
    /// <summary>Around the character, while it flies.</summary>
    public SphereCollider gravityCenterCollider;
    public bool preserveVelocityWhenDisableGravityPower;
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
        playerCameraManager?.onGroundOrOnAir(state);
        if (!state) return;

        disableCameraShake();
        playerCameraManager?.changeCameraFov(false);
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

    /// <summary>Ends the power and turns back to regular gravity.</summary>
    public void deactivateGravityPower()
    {
        if (!searchingSurface && isUsingRegularGravity() || playerControllerManager.usingDevice) return;

        EndPower();
        changeColor(false);
        if (!isUsingRegularGravity())
        {
            if (preserveVelocityWhenDisableGravityPower) PreserveVelocity(1);
            checkRotateToSurface(regularGravity, rotateToRegularGravitySpeed);
        }
        checkRotateCharacter(regularGravity);
        playerControllerManager.currentNormal = regularGravity;
        currentSetGravityManager = null;
    }

    /// <summary>Ends the power and stands upright at once; which way is down stays as it is.</summary>
    public void stopGravityPower()
    {
        EndPower();
        Transform.Rotation = Quaternion.Identity;
        if (gravityCenter != null) gravityCenter.LocalRotation = Quaternion.Identity;
        mainRigidbody.Velocity = Vector3.Zero;
    }

    void EndPower()
    {
        if (gravityCenterCollider != null) gravityCenterCollider.Enabled = false;
        playerCollider.IsTrigger = false;
        playerControllerManager.setLastTimeFalling();
        playerControllerManager.gravityMultiplier = normalGravityMultiplier;
        playerControllerManager.gravityPowerActive = gravityPowerActive = false;
        playerCameraManager?.horizontalCameraLimitActiveOnAir = true;
        playerCameraManager?.changeCameraFov(false);
        disableCameraShake();

        accelerating = circumnavigableSurfaceFound = recalculatingSurface = hovering = turning = searchAround = searchingSurface = searchingNewSurfaceBelow = false;
        removeParent();
        setPowerActivateState(false);
    }

    public void disableCameraShake() { }
    public void changeColor(bool state) { }
}
