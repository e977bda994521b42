/*
 * Stands in for a player's keys: axes, foot brake and handbrake all reach the input manager
 * through Give. Each physics step reads from the hub whether the vehicle is on the ground and, if
 * a circuit is in use, has updateVehicleTrack steer. Patrol targets are passed on to follow, while
 * SetTarget serves the circuit. Both enableOrDisable methods share Switch, and tell the hub only
 * if it really switched.
 */
namespace Qorvel;

/// <summary>Drives a vehicle with nobody at its wheel: over the ground to a target, or round a <see cref="WaypointCircuit"/>.</summary>
/// <remarks>It gives the vehicle what a driver would. It has an object of its own below the vehicle, which is switched off while others drive.</remarks>
public partial class vehicleAINavMesh : AINavMesh
{
    public inputActionManager mainInputActionManager;
    public vehicleHUDManager mainVehicleHudManager;
    public Body m_Rigidbody;
    public Transform vehicleTransform;
    /// <summary>What it steers at.</summary>
    public Transform m_Target;
    public AIPatrolSystem AIPatrolManager;
    /// <summary>A vehicle that has lost its target brakes.</summary>
    public bool autoBrakeOnRemoveTarget;
    public bool showVehicleDebugPrint;

    [RunTime] public bool driving;
    /// <summary>Steering, and push; below 0 back, or brakes.</summary>
    [RunTime] public Vector2 currentInputValues;
    [RunTime] public Vector3 currentVelocity;
    /// <summary>Miles an hour.</summary>
    [RunTime] public float currentSpeed;

    protected override void OnCreate()
    {
        m_RandomPerlin = 100 * Chance.Share;
        m_Rigidbody ??= Get<Body>();
        vehicleTransform ??= Transform;
        // Filled before base.OnCreate runs, which so already finds the vehicle in AITransform.
        AITransform ??= vehicleTransform;
        base.OnCreate();
        // Contacts are reported where the body is, and this object lies below it, so a helper goes
        // there and calls back.
        if (m_Rigidbody != null) m_Rigidbody.SceneObject.Add(new Bumper { driver = this });
    }

    protected override void OnStart()
    {
        base.OnStart();
        mainVehicleHudManager?.setUsedByAIState(true);
    }

    protected override void OnPhysicsStep()
    {
        // whoever is resumed waits for ground
        onGround = mainVehicleHudManager is { } hub && hub.isVehicleOnGround();
        if (vehicleAIActive && usingTrackActive) updateVehicleTrack();
    }

    /// <summary>
    /// Starts the driving but not the circuit: without usingTrackActive, no physics step steers at
    /// this target.
    /// </summary>
    public void SetTarget(Transform target)
    {
        m_Target = target;
        setDrivingState(true);
    }

    public void setDrivingState(bool state)
    {
        driving = state;
        ForgetReversing();
    }

    public void setUsingTrackActive(bool state) => usingTrackActive = state;
    public void setVehicleAIActiveState(bool state) => vehicleAIActive = state;
    public void setAutoBrakeOnRemoveTargetState(bool state) => autoBrakeOnRemoveTarget = state;
    public void setUsedByAIState(bool state) => mainVehicleHudManager?.setUsedByAIState(state);
    public void setUsedByAIStateWithoutActivatingDrvingState(bool state) => mainVehicleHudManager?.setUsedByAIStateWithoutActivatingDrvingState(state);

    public void enableOrDisableAIObject(bool state)
    {
        if (Switch(state)) setUsedByAIState(state);
    }

    public void enableOrDisableAIObjectWithoutActivatingDrivingState(bool state)
    {
        if (Switch(state)) setUsedByAIStateWithoutActivatingDrvingState(state);
    }

    public void enableOrDisablePatrolState(bool state)
    {
        // Starting is refused while the patrol is paused; ending goes through even then.
        if (AIPatrolManager == null || state && AIPatrolManager.isPatrolPaused()) return;

        // Lifted before the patrol looks for a waypoint, because setPatrolTarget drops what it
        // gets while patrollingPaused holds.
        setPatrolPauseState(!state);
        if (state)
        {
            AIPatrolManager.setClosestWayPoint();
            AIPatrolManager.setReturningToPatrolState(true);
            setTargetType(false, true);
        }
        setPatrolState(false);
    }

    public override void setPatrolTarget(Transform newTarget)
    {
        if (patrollingPaused) return;

        follow(newTarget);
        setTargetType(false, true);
    }

    public override void removeTarget()
    {
        setTarget(null);
        if (autoBrakeOnRemoveTarget) mainVehicleHudManager?.activateAutoBrakeOnGetOff();
    }

    /// <summary>It moves no camera.</summary>
    public override void updateAICameraInputValues() { }

    bool Switch(bool state)
    {
        // Refuses when nothing would change, and won't switch off while the hub says an AI is the
        // current driver. False tells the callers to leave the hub alone.
        if (state == SceneObject.Active || !state && mainVehicleHudManager is { } hub && hub.currentDriverIsAI()) return false;

        // Switched on before pauseAI and off after it, so that pauseAI finds an active object both
        // ways.
        if (state) SceneObject.Active = true;
        pauseAI(!state);
        if (state) return true;

        SceneObject.Active = false;
        // Leaves no old steering or push behind. Unlike Idle it takes the handbrake off and passes
        // false for drives.
        Give(default, -1, 0, false);
        return true;
    }

    void Idle() => Give(default, -1, 1);

    void Give(Vector2 axes, float footBrake, float handBrake, bool drives = true)
    {
        currentInputValues = axes;
        mainInputActionManager?.overrideInputValues(axes, footBrake, handBrake, drives);
    }

    void MeasureSpeed()
    {
        // A vehicle without a body counts as standing still.
        currentVelocity = m_Rigidbody?.Velocity ?? default;
        // Only currentSpeed is converted; updateVehicleTrack compares the plain length of
        // currentVelocity with maxSpeed.
        currentSpeed = currentVelocity.Length() * MilesAnHour;
    }

    /// <summary>Feels on the vehicle itself whom it touches.</summary>
    sealed class Bumper : Behaviour
    {
        public vehicleAINavMesh driver;

        protected override void OnContactStay(Contact contact)
        {
            // This helper sits on the vehicle and goes on feeling contacts when the driver's
            // object is switched off, so it has to ask whether the driver is active.
            if (driver.ActiveAndEnabled && contact.Other is { } other && applyDamage.getVehicle(other.SceneObject) is { } vehicle)
                driver.Avoid(vehicle);
        }
    }
}
