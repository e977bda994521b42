/*
 * Makes a vehicle sink by raising its density step by step once the water has reached it. The hook
 * that FloatingObject calls each physics step compares the surface with the vehicle's mark and
 * runs GoBelow the first time and Sink after that. Both switch gravity, lift, engine and events
 * through setVehicleStateBelowOrAboveWater; called with false, on coming up or leaving the water,
 * it also restores the density and clears the flags. Passengers are found through the HUD manager
 * and told when to watch for water.
 */
namespace Qorvel;

/// <summary>A vehicle that isn't made for water: it sinks after a while, and may lose its engine and take harm.</summary>
public class regularVehicleOnWater : FloatingObject
{
    public float minDistanceToSinkVehicleOnWater = 1, minDistanceToCheckIfVehicleAboveSurface = 1.2f;
    public bool turnOffVehicleOnWaterEnabled;
    public bool applyDamageIfVehicleBelowWaterEnabled;
    public float applyDamageIfVehicleBelowWaterRate, applyDamageIfVehicleBelowWaterAmount;
    public bool sinkVehicleAfterDelayEnabled = true;
    public float waitTimeBeforeSinking = 3, sinkingRate = .1f, sinkingAmount = .5f;
    public bool enableUnderwaterStateOnPassengersOnVehicleBelowWaterState;
    public bool showDebugPrint;
    public bool useEventsOnVehicleBelowOrAboveSurface;
    public EventList eventsOnVehicleAboveSurface = new(), eventsOnVehicleBelowSurface = new();

    public SceneObject vehicleGameObject;
    public vehicleController mainVehicleController;
    public vehicleHUDManager mainVehicleHUDManager;
    public vehicleGravityControl mainVehicleGravityControl;
    /// <summary>The highest place that the water may reach.</summary>
    public Transform vehicleMaxWaterLevelTransform;

    [RunTime] public bool isVehicleBelowWaterLevel, vehicleIsSinking;
    [RunTime] public float currentDistanceToSurface;
    [RunTime] public BoxCollider waterCollider;

    float lastTimeBelowWater, lastTimeDamageToVehicleBelowWater, lastTimeDensityChange;

    bool IsOnGround => mainVehicleController?.isVehicleOnGround() ?? false;

    protected override void checkObjectStateOnWaterEnterOrExit(bool state)
    {
        Log.If(showDebugPrint, state ? "vehicle entering water" : "vehicle exiting water");
        mainVehicleController?.isInWater = state;
        if (state) waterCollider = mainWaterSurfaceSystem.Get<BoxCollider>();
        else setVehicleStateBelowOrAboveWater(false);
    }

    protected override void checkObjectStateOnWater()
    {
        if (vehicleGameObject == null || vehicleMaxWaterLevelTransform == null) return;

        float level = mainWaterSurfaceSystem.GetWaterLevel(vehicleGameObject.Transform.Position), mark = vehicleMaxWaterLevelTransform.Position.Y;
        currentDistanceToSurface = MathF.Abs(mark - level);
        // On the ground, with a limit of 1 and the mark at 5, a surface at 3.5 leaves the vehicle
        // alone, while one at 4.5 or 6.5 sends it below. Off the ground it goes below at any
        // level.
        if (isVehicleBelowWaterLevel) Sink(level, mark);
        else if (!IsOnGround || currentDistanceToSurface < minDistanceToSinkVehicleOnWater || level - mark > minDistanceToSinkVehicleOnWater) GoBelow();
    }

    public void setVehicleStateBelowOrAboveWater(bool state)
    {
        // on land its own gravity takes over, if it has one
        if (mainRigidbody != null) mainRigidbody.UseGravity = state || mainVehicleGravityControl == null;
        // With the lift off, the Float routine still calls the hook, so the depth goes on being
        // measured and the vehicle can go below later.
        applyBuoyancyActive = state;
        mainVehicleGravityControl?.pauseDownForce(state);
        if (state)
        {
            mainVehicleHUDManager?.setExplodeVehicleWhenDestroyedEnabledState(false);
            mainVehicleHUDManager?.setFadeVehiclePiecesOnDestroyedState(false);
            // it switches, and would start a car that was parked
            if (turnOffVehicleOnWaterEnabled && mainVehicleController is { isTurnedOn: true } running) running.setEngineOnOrOffState();
        }
        else
        {
            setOriginalDensity();
            setVehiclePassengersState(false);
            vehicleIsSinking = isVehicleBelowWaterLevel = false;
        }
        if (turnOffVehicleOnWaterEnabled) mainVehicleController?.setIgnoreToTurnOnOrOffInputActiveState(state);
        if (useEventsOnVehicleBelowOrAboveSurface) (state ? eventsOnVehicleBelowSurface : eventsOnVehicleAboveSurface).Call();
    }

    public void setVehiclePassengersState(bool state)
    {
        foreach (var passenger in Passengers())
        {
            // The trigger goes first, since switching the state on starts a routine that reads it.
            if (state) passenger.setCurrentSwimTrigger(waterCollider);
            passenger.setVehiclePassengerUnderwaterState(state);
        }
    }

    /// <summary>For somebody who got in while it sinks.</summary>
    public void checkVehiclePassengersState()
    {
        // Passengers who are already in that state ignore the call, so it may be repeated.
        if (vehicleIsSinking) setVehiclePassengersState(true);
    }

    public void disableVehiclePassengerUnderwaterStateWithoutCallingEvents()
    {
        Log.Info($"{mainVehicleHUDManager?.getPassengerGameObjectList().Count ?? 0}");
        foreach (var passenger in Passengers()) passenger.disableVehiclePassengerUnderwaterStateWithoutCallingEvents();
    }

    void GoBelow()
    {
        lastTimeBelowWater = Time.Now;
        // Forgets the times from an earlier sinking, so that the first harm and the first added
        // density don't wait for its intervals.
        lastTimeDamageToVehicleBelowWater = lastTimeDensityChange = 0;
        setVehicleStateBelowOrAboveWater(true);
        Log.If(showDebugPrint, "vehicle below the water, start to sink");
        isVehicleBelowWaterLevel = true;
        // Without this option passengers are told later, when Sink first adds density.
        if (!enableUnderwaterStateOnPassengersOnVehicleBelowWaterState) return;

        // Going from one volume over to another that was entered before doesn't call the enter
        // hook, so the collider kept from entry may belong to the one that was left.
        waterCollider = mainWaterSurfaceSystem.Get<BoxCollider>();
        setVehiclePassengersState(true);
    }

    void Sink(float level, float mark)
    {
        if (applyDamageIfVehicleBelowWaterEnabled && mainVehicleHUDManager is { destroyed: false }
            && Time.Now > lastTimeDamageToVehicleBelowWater + applyDamageIfVehicleBelowWaterRate)
        {
            lastTimeDamageToVehicleBelowWater = Time.Now;
            applyDamage.Hurt(vehicleGameObject,
                new(applyDamageIfVehicleBelowWaterAmount, vehicleGameObject.Transform.Forward, vehicleGameObject.Transform.Position,
                    vehicleGameObject, vehicleGameObject)
                {
                    IsConstant = true, SearchesWeakSpot = false, IgnoresShield = true, CanBeBlocked = false,
                });
        }
        // Below since 10, with a wait of 3 and a rate of 0.1, the first addition comes just after
        // 13 and the next about 0.1 later. From 0.75, steps of 0.5 give 1.25 and 1.75, as far as
        // maxDensity allows.
        if (sinkVehicleAfterDelayEnabled && Time.Now > lastTimeBelowWater + waitTimeBeforeSinking && Time.Now > lastTimeDensityChange + sinkingRate)
        {
            lastTimeDensityChange = Time.Now;
            addOrRemoveDensity(sinkingAmount);
            if (!vehicleIsSinking) setVehiclePassengersState(true);
            vehicleIsSinking = true;
        }
        // The gap is signed, so a mark deep under the surface keeps it below. Coming up takes a
        // wider gap than going under: with limits of 1.2 and 1, a mark 1.1 above the water changes
        // neither state, which stops it from flickering at the edge.
        if (mark - level <= minDistanceToCheckIfVehicleAboveSurface || !IsOnGround) return;

        setVehicleStateBelowOrAboveWater(false);
        Log.If(showDebugPrint, "vehicle above water, resume regular state");
    }

    IEnumerable<vehiclePassengerUnderwater> Passengers()
    {
        // Without a manager there are no passengers, and those who lack the components are passed
        // over.
        foreach (var passenger in mainVehicleHUDManager?.getPassengerGameObjectList() ?? [])
            if (passenger?.Get<playerComponentsManager>()?.getVehiclePassengerUnderwater() is { } found) yield return found;
    }
}
