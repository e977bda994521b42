namespace HollowHunt;

/// <summary>Somebody at the wheel who goes round a circuit, and who gets back in when he was thrown out.</summary>
public class Chauffeur : Behaviour
{
    /// <summary>Metres from his vehicle at which he can get in, and seconds in which he gathers himself.</summary>
    const float Reach = 2.2f, Gathers = 2.5f;

    /// <summary>Seconds without getting anywhere after which he backs, and for which he does.</summary>
    const float Patience = 2, Backs = 1.6f;

    /// <summary>Seconds without any progress after which the marshals put him back onto the track, and the room they need there.</summary>
    const float Lost = 9, Room = 5;

    public vehicleHUDManager hub;
    public vehicleAINavMesh driver;
    public WaypointProgressTracker way;

    readonly AINavMeshMoveInfo wish = new();
    readonly List<Collider> there = [];
    playerController legs;
    float gathered, stuck, best, since;

    /// <summary>Gives a vehicle a driver for a circuit, and makes him.</summary>
    /// <param name="fastest">Kilometres an hour.</param>
    public static SceneObject For(SceneObject vehicle, WaypointCircuit circuit, Creature who, float fastest)
    {
        var way = Automatic(vehicle, circuit, fastest);
        // until he sits
        way.SceneObject.Active = false;
        var hub = vehicle.Get<vehicleHUDManager>();
        // others have to live with how he drives
        hub.invincible = true;
        var character = CharacterTemplate.Make("Racer", who, new() { usedByAI = true, canGetOnVehicles = true, canDrive = true });
        character.Get<Animator>().Machine = who.AllStates;
        Yard.Revive(character);
        character.Add(new Chauffeur { hub = hub, driver = way.vehicleAI, way = way });
        return character;
    }

    /// <summary>Has a vehicle go round a circuit with nobody in it.</summary>
    public static WaypointProgressTracker Automatic(SceneObject vehicle, WaypointCircuit circuit, float fastest)
    {
        const float milesInKilometre = .6213712f;

        var hub = vehicle.Get<vehicleHUDManager>();
        SceneObject aim = new("Aim"), wheel = new("Driver without hands");
        vehicleAINavMesh driver = new()
        {
            mainInputActionManager = vehicle.Get<inputActionManager>(), mainVehicleHudManager = hub, m_Rigidbody = vehicle.Get<Body>(),
            vehicleTransform = vehicle.Transform, m_Target = aim.Transform, maxSpeed = fastest * milesInKilometre,
            m_BrakeCondition = vehicleAINavMesh.BrakeCondition.TargetDirectionDifference, m_CautiousMaxAngle = 64,
            m_CautiousAngularVelocityFactor = 14, m_BrakeSensitivity = .1f, m_AccelSensitivity = .12f, m_SteerSensitivity = .04f,
            m_LateralWanderDistance = 1.5f,
        };
        wheel.Add(driver);
        WaypointProgressTracker way = new()
        {
            waypointActive = true, vehicleAI = driver, target = aim.Transform, circuit = circuit, vehicleTransform = vehicle.Transform,
            lookAheadForTargetOffset = 5, lookAheadForTargetFactor = .35f, lookAheadForSpeedOffset = -3, lookAheadForSpeedFactor = 1.15f,
        };
        wheel.Add(way);
        vehicle.Add(wheel);
        // it doesn't go along with the vehicle
        circuit.SceneObject.Add(aim);
        hub.mainVehicleAINavMesh = driver;
        return way;
    }

    protected override void OnStart()
    {
        legs = Get<playerController>();
        GetIn();
    }

    protected override void OnFrame()
    {
        if (hub == null || hub.destroyed || legs.isDead) return;

        since = way.progressDistance > best + 3 ? 0 : since + Time.FrameTime;
        if (since == 0) best = way.progressDistance;
        if (since > Lost) PutBack();
        if (legs.driving)
        {
            gathered = 0;
            if (!driver.SceneObject.Active && hub.getCurrentDriver() == SceneObject) driver.enableOrDisableAIObjectWithoutActivatingDrivingState(true);
            FreeItself();
            return;
        }
        if (!legs.canMove || !legs.playerOnGround || hub.isBeingDriven) return;

        var there = (hub.Transform.Position - Transform.Position).WithY(0);
        bool isThere = there.Length() < Reach + hub.halfSize.X;
        wish.moveInput = isThere ? default : there.Normalized;
        legs.Move(wish);
        gathered += isThere ? Time.FrameTime : 0;
        if (gathered > Gathers) GetIn();
    }

    void GetIn()
    {
        gathered = 0;
        hub.setCurrentPassenger(SceneObject);
        hub.activateDevice();
    }

    /// <summary>Once there is room on the track.</summary>
    void PutBack()
    {
        var (place, ahead) = way.circuit.GetRoutePoint(way.progressDistance);
        if (!Physics.Ray(place + new Vector3(0, 8, 0), -Vector3.UnitY, out var ground, 12, GameLayers.Built, triggers: false)
            || IsTaken(ground.Point)) return;

        since = 0;
        var body = hub.mainRigidbody;
        (body.Velocity, body.AngularVelocity) = (default, default);
        hub.Transform.SetPose(ground.Point + new Vector3(0, .3f, 0), Quaternion.Look(ahead));
        if (!legs.driving) Transform.Position = hub.Transform.ToWorldPoint(new(-hub.halfSize.X - .8f, 0, 0));
    }

    bool IsTaken(Vector3 place)
    {
        Physics.OverlapSphere(place, Room, there, 1 << GameLayers.Vehicles | 1 << GameLayers.Characters, triggers: false);
        bool taken = there.Exists(part => !part.Transform.IsBelow(hub.Transform) && part.SceneObject != SceneObject);
        there.Clear();
        return taken;
    }

    /// <summary>On a circuit nobody plans a way round what he has run into.</summary>
    void FreeItself()
    {
        bool waits = !driver.driving || hub.mainRigidbody.Velocity.Length() > 1;
        stuck = stuck < 0 ? MathF.Min(stuck + Time.FrameTime, 0) : waits ? 0 : stuck + Time.FrameTime;
        if (stuck > Patience) stuck = -Backs;
        if (stuck < 0) driver.mainInputActionManager.overrideInputValues(new(-driver.currentInputValues.X, -1), 0, 0, true);
    }
}
