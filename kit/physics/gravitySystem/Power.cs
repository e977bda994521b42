/*
 * Takes the presses that start, steer and end the power, and keeps its state. With lifting
 * enabled, activateGravityPower goes in stages from lift to choosing to flight; otherwise
 * changeOnTrigger flies off at once. Both go through LeaveGround, which EndFlight undoes on
 * landing or on giving up. deactivateGravityPower turns the character back gradually, while
 * stopGravityPower sets it upright in one step; both use EndPower, which expects a controller.
 */
namespace Qorvel;

/// <summary>The power to fly to another surface: pressing it, and giving it up.</summary>
public partial class gravitySystem
{
    /// <summary>
    /// Needed by each action that asks MayUsePower. activateGravityPower and deactivateGravityPower
    /// don't test it themselves.
    /// </summary>
    public bool gravityPowerEnabled;
    /// <summary>
    /// Blocks only inputSetGravityPowerState; setGravityPowerState still works for other callers.
    /// </summary>
    public bool gravityPowerInputEnabled;
    /// <summary>The first press lifts the character, the next one sends it where the camera looks; otherwise it flies at once.</summary>
    public bool liftToSearchEnabled;
    /// <summary>Puts away what is in the hands as soon as the power is used. Otherwise the body of whoever aims doesn't tumble.</summary>
    public bool stopAimModeWhenSearchingSurface;
    /// <summary>Around the character, while it flies.</summary>
    public SphereCollider gravityCenterCollider;
    /// <summary>
    /// Matters only if the character has turned away from regular gravity, or is turning away.
    /// </summary>
    public bool preserveVelocityWhenDisableGravityPower;
    public float highGravityMultiplier = 3;
    public bool useEventsOnUseGravityPowerStateChange;
    public EventList eventsOnUseGravityPowerStateEnabled = new();
    public EventList eventsOnUseGravityPowerStateDisabled = new();

    /// <summary>Lifting, choosing a direction or flying.</summary>
    [RunTime] public bool powerActivated;
    /// <summary>
    /// A press on the ground sets both. Lift lowers the first, and the second stays until a
    /// direction is taken or the flight ends.
    /// </summary>
    [RunTime] public bool lifting, choosingDirection;
    /// <summary>Flies or falls faster.</summary>
    [RunTime] public bool accelerating;

    public void inputSetGravityPowerState(bool enablePower)
    {
        if (gravityPowerInputEnabled) setGravityPowerState(enablePower);
    }

    public void setGravityPowerState(bool enablePower)
    {
        if (!MayUsePower) return;

        if (enablePower) activateGravityPower();
        else deactivateGravityPower();
    }

    public void inputChangeGravitySpeed(bool increaseSpeed)
    {
        if (MayUsePower) changeMovementVelocity(increaseSpeed);
    }

    /// <summary>Turns over, or back.</summary>
    public void inputToggleReverseGravity()
    {
        if (!MayUsePower) return;

        ignoreUseGravityCenterForRotationActive = true;
        // Already turned, or on the way to another up: the press then means going back. A turn
        // that leads to the regular up doesn't count.
        if (!isUsingRegularGravity() || rotating && !currentRotatingNormal.Same(regularGravity))
        {
            deactivateGravityPower();
            return;
        }
        // Here the up is the regular one, so (0, 1, 0) becomes (0, -1, 0) and the character falls
        // towards the ceiling.
        changeGravityDirectionDirectly(-currentNormal, true);
        // Only raises the pause; deactivateGravityPower lifts it on the way back.
        searchNewSurfaceOnHighFallSpeedPaused |= pauseSearchNewSurfaceOnHighFallSpeedOnReverseGravityInput;
    }

    /// <summary>One press of the power.</summary>
    public void activateGravityPower()
    {
        if (playerControllerManager is null) return;

        gravityPowerActive = true;
        if (!liftToSearchEnabled)
        {
            changeOnTrigger(View.Forward, View.Right);
            return;
        }

        LeaveGround();
        // The sphere takes over collisions while the character's own collider only triggers.
        // Without a sphere that collider has to stay solid.
        if (gravityCenterCollider != null) gravityCenterCollider.Enabled = playerCollider.IsTrigger = true;
        playerControllerManager.setLastTimeFalling();
        recalculatingSurface = accelerating = false;
        if (stopAimModeWhenSearchingSurface)
        {
            checkKeepPower();
            checkKeepWeapons();
        }
        playerCameraManager?.checkIfDropObjectIfNotPhysical(false);

        // On the ground a press lifts, and during the lift further presses do nothing. While
        // choosing, a press flies off along the view. In the air, with nothing begun, it skips the
        // lift and goes straight to hovering and choosing.
        if (onGround) lifting = choosingDirection = true;
        else if (lifting) return;
        else if (choosingDirection) FlyTo(View.Forward, View.Right);
        else
        {
            disableCameraShake();
            playerCameraManager?.changeCameraFov(false);
            StayInAir();
            choosingDirection = true;
        }
    }

    /// <summary>Flies off at once.</summary>
    public void changeOnTrigger(Vector3 direction, Vector3 rightAxis)
    {
        if (playerControllerManager is null) return;

        LeaveGround();
        // Sets aside a faster fall that was under way, so the flight starts at normal weight.
        playerControllerManager.gravityMultiplier = normalGravityMultiplier;
        gravityPowerActive = true;
        FlyTo(direction, rightAxis);
    }

    /// <summary>Ends the power and turns back to regular gravity.</summary>
    public void deactivateGravityPower()
    {
        // A turn still under way counts by where it leads, as currentNormal may not show it yet.
        bool turnedAway = !isUsingRegularGravity() || rotating && !currentRotatingNormal.Same(regularGravity);
        // Nothing to end if the character neither chooses, flies nor stands turned. Using a device
        // also blocks it, except for the dead, who have to come back down.
        if (!choosingDirection && !searchingSurface && !turnedAway || playerControllerManager is not { } who || who.usingDevice && !dead) return;

        if (turnedAway && preserveVelocityWhenDisableGravityPower) PreserveVelocity(1);
        EndPower();
        changeColor(false);
        // Someone who only chose or flew under regular gravity needs no new up, just an end to the
        // tumbling.
        if (turnedAway) checkRotateToSurface(regularGravity, rotateToRegularGravitySpeed);
        else checkRotateCharacter(Vector3.Zero);
        // The controller gets the regular up at once, without waiting for the turn.
        playerControllerManager.currentNormal = regularGravity;
        currentSetGravityManager = null;
        searchNewSurfaceOnHighFallSpeedPaused = false;
    }

    /// <summary>Ends the power and stands upright at once.</summary>
    public void stopGravityPower()
    {
        if (playerControllerManager is null || mainRigidbody is null) return;

        EndPower();
        // The normals are set directly, so no turn is left to play out.
        Settle(regularGravity);
        Transform.Rotation = Standing(Transform, Vector3.Up);
        CameraRig.Rotation = Standing(CameraRig, Vector3.Up);
        // Removes what is left of a tumble, which turning the whole character wouldn't.
        if (gravityCenter != null) gravityCenter.LocalRotation = Quaternion.Identity;
        mainRigidbody.Velocity = Vector3.Zero;
    }

    public void disableGravityPowerIfOnAir()
    {
        // Whoever already stands on a wall keeps that gravity; only choosing and searching are
        // broken off.
        if (choosingDirection || searchingSurface) deactivateGravityPower();
    }

    public void changeMovementVelocity(bool value)
    {
        // Speeding up is for flying, or for falling under another gravity. It is refused while
        // choosing and, without the power, on the ground or under regular gravity.
        if (playerControllerManager is not { } who || choosingDirection || !powerActivated && (who.playerOnGround || isUsingRegularGravity())) return;

        accelerating = value;
        playerCameraManager?.changeCameraFov(value);
        who.gravityMultiplier = value ? highGravityMultiplier : normalGravityMultiplier;
        // Slowing down is always passed on, so a shake that was sped up can't remain; speeding up
        // needs shaking to be enabled.
        if (!value || playerCameraManager is { settings.enableShakeCamera: true }) playerCameraManager?.accelerateShake(value);
    }

    public void setGravityPowerEnabledState(bool state) => gravityPowerEnabled = state;
    public void setGravityPowerInputEnabledState(bool state) => gravityPowerInputEnabled = state;

    /// <summary>
    /// Events are called on each call, even if the state is the same as before. EndFlight passes
    /// false on every landing.
    /// </summary>
    public void setPowerActivateState(bool state)
    {
        powerActivated = state;
        playerControllerManager?.Claims.Set(this, While.Flying, state);
        checkEventsOnUseGravityPowerStateChange(state);
    }

    public void checkEventsOnUseGravityPowerStateChange(bool state)
    {
        if (useEventsOnUseGravityPowerStateChange) (state ? eventsOnUseGravityPowerStateEnabled : eventsOnUseGravityPowerStateDisabled).Call();
    }

    public void checkKeepPower()
    {
        // Without powers, or without an aim in third person, there is nothing to put away.
        if (powers is { aimingInThirdPerson: true }) powers.deactivateAimMode();
    }

    public void checkKeepWeapons()
    {
        if (weaponsManager != null && (weaponsManager.isAimingWeapons() || weaponsManager.carryingWeaponInThirdPerson))
            weaponsManager.checkIfKeepSingleOrDualWeapon();
    }

    /// <summary>
    /// A missing controller counts as no, so callers that pass this test may use it.
    /// </summary>
    bool MayUsePower => !dead && playerControllerManager is { usingDevice: false } && gravityPowerEnabled;

    /// <summary>Where the character looks.</summary>
    Transform View => playerControllerManager?.mainCameraTransform is { } eyes && eyes != null ? eyes : Transform;

    void LeaveGround()
    {
        changeColor(true);
        removeParent();
        // The ground left behind must not be followed any more, and a search below would make Fly
        // ignore the chosen direction.
        searchingNewSurfaceBelow = circumnavigableSurfaceFound = false;
        playerControllerManager?.gravityPowerActive = true;
        playerCameraManager?.sethorizontalCameraLimitActiveOnAirState(false);
        setPowerActivateState(true);
    }

    /// <summary>Gives the character back to its controller, wherever it is.</summary>
    void EndFlight()
    {
        // Each stage of the power is cleared, whichever was reached, so this can be called at any
        // time.
        lifting = choosingDirection = hovering = searchingSurface = searchingNewSurfaceBelow = searchAround = false;
        liftLeft = SecondsOfLift;
        // The reverse of the exchange in activateGravityPower, and harmless to the flags if it
        // never took place.
        if (gravityCenterCollider != null) gravityCenterCollider.Enabled = playerCollider.IsTrigger = false;
        playerControllerManager?.gravityPowerActive = false;
        playerCameraManager?.sethorizontalCameraLimitActiveOnAirState(true);
        setPowerActivateState(false);
    }

    void EndPower()
    {
        // Comes first, so that the controller is out of flight before its fall and weight are
        // reset.
        EndFlight();
        playerControllerManager.setLastTimeFalling();
        playerControllerManager.gravityMultiplier = normalGravityMultiplier;
        playerCameraManager?.changeCameraFov(false);
        disableCameraShake();
        // Unlike EndFlight, which keeps the new gravity for a landing, this also forgets the
        // surface and the power's hold.
        gravityPowerActive = accelerating = circumnavigableSurfaceFound = recalculatingSurface = turning = false;
        removeParent();
    }
}
