namespace HollowHunt;

/// <summary>A body, its controls and its seats, joined to a vehicle that people can get into, break and drive off.</summary>
sealed class Joined
{
    public SceneObject Vehicle { get; }
    public IKDrivingSystem Seats { get; }
    public vehicleHUDManager Hub { get; }
    /// <summary>Metres more to each side from which one gets into it, round its wings.</summary>
    public float Wider { init => around.Size += new Vector3(2 * value, 0, 0); }
    public float Health { init => Hub.healthAmount = Hub.maxHealthAmount = value; }
    /// <summary>Metres from which it can be got into, and a body's half width.</summary>
    internal const float Reach = .7f, Slim = .3f;

    readonly vehicleController drive;
    /// <summary>What others bump into.</summary>
    public SceneObject Solid { get; }

    readonly SceneObject chassis;
    readonly BoxCollider around = new() { IsTrigger = true };

    /// <param name="body">What others bump into, if the shell isn't made of boxes; it floats by itself.</param>
    /// <param name="sinks">It isn't made for water.</param>
    public Joined(Thing shell, SceneObject chassis, vehicleController drive, Collider[] body = null, bool sinks = true, float? friction = null)
    {
        (this.chassis, this.drive) = (chassis, drive);
        var (weight, input) = (drive.mainRigidbody, drive.mainInputActionManager);
        Hub = new()
        {
            vehicleName = shell.Name, vehicleRadius = 2.5f, mainRigidbody = weight, mainVehicleController = drive, layer = GameLayers.Ground,
            layerForPassengers = 1 << GameLayers.Characters | 1 << GameLayers.Hunters, vehicleUseBoost = false, autoTurnOnWhenGetOn = true,
        };
        Hub.passengerGettingOnOffEvent.Add(Hub.passengerGettingOnOff);
        Hub.jumpPlatformEvent.Add(drive.useVehicleJumpPlatform);
        Hub.jumpPlatformParableEvent.Add(drive.useJumpPlatformParable);
        Hub.setNewJumpPowerEvent.Add(drive.setNewJumpPower);
        Hub.setOriginalJumpPowerEvent.Add(drive.setOriginalJumpPower);
        Solid = new("Solid") { Layer = GameLayers.Vehicles };
        Collider[] parts = body ?? [.. shell.Solid.Select(static part => new BoxCollider { Center = part.Center, Size = part.Size })];
        PhysicsMaterial skin = friction is { } held ? new() { Friction = held, FrictionCombine = Combine.Minimum } : null;
        foreach (var collider in parts)
        {
            collider.Material ??= skin;
            Solid.Add(collider);
            Hub.colliderParts.Add(collider);
        }
        deviceStringAction prompt = new()
        {
            deviceName = shell.Name, deviceAction = "Get in", secondaryDeviceAction = "Get out", showIcon = true, reloadDeviceActionOnPress = true,
            useCustomMinDistanceToUseDevice = true, customMinDistanceToUseDevice = 4, needsHands = true,
        };
        SceneObject riders = new("Riders");
        Vehicle = new(shell.Name)
        {
            Tag = Usable.Vehicle, Layer = GameLayers.Usable, Parts = [weight, input, drive, Hub, around, prompt, chassis, Solid, riders]
        };
        // as far as it goes to both sides and to both ends
        var whole = Box.Around([.. shell.Solid.SelectMany(static part => new[] { part.Min, part.Max })]);
        var half = Vector3.Max(whole.Max, -whole.Min);
        Hub.halfSize = half + new Vector3(Slim, 0, Slim);
        (around.Center, around.Size) = (new(0, .9f, 0), 2 * (half.WithY(.9f) + new Vector3(Reach, 0, Reach)));
        Seats = new()
        {
            vehicle = Vehicle, HUDManager = Hub, actionManager = input, mainCollider = around, vehicleOnlyForOnePlayer = false,
                resetAnimatorDrivingStateID = 0,
            addAngularDirectionToPassengers = true, extraAngularDirectioAmount = new(5, 0, 3), vehicleStabilitySpeed = 3,
            addCollisionForceDirectionToPassengers = true,
        };
        Vehicle.Add(new SceneObject("Seats") { Seats });
        if (body == null && sinks) Vehicle.Add(Floats(half));
        Hub.passengersParent = riders.Transform;
        SceneObject middle = new("Middle") { Position = whole.Center };
        Vehicle.Add(middle);
        Hub.placeToShoot = middle.Transform;
        (drive as wheeledVehicleController)?.otherCarParts.chassis = chassis;
        Hub.IKDrivingManager = Seats;
        drive.mainVehicleHUDManager = Hub;
        drive.mainIKDrivingSystem = Seats;
        Vehicle.Add(new Salvaged { hub = Hub });
    }

    /// <summary>It floats for a while with its windows above the water, and goes down slowly.</summary>
    regularVehicleOnWater Floats(Vector3 half)
    {
        const float low = .25f, high = 1;

        // what others touch of it is hollow
        BoxCollider hull = new() { IsTrigger = true, Center = new(0, (low + high) / 2, 0), Size = new(half.X * 2, high - low, half.Z * 2) };
        SceneObject mark = new("Water mark") { Position = new(0, .7f, 0) };
        Vehicle.Add(new SceneObject("Hull") { Layer = GameLayers.Unseen, Parts = [hull] });
        Vehicle.Add(mark);
        return new()
        {
            mainCollider = hull, mainRigidbody = drive.mainRigidbody, vehicleGameObject = Vehicle, mainVehicleController = drive, mainVehicleHUDManager = Hub,
            vehicleMaxWaterLevelTransform = mark.Transform, density = .8f, minDensity = .5f, maxDensity = 1.5f, dragInWater = 1.6f, angularDragInWater = 2,
            minDistanceToSinkVehicleOnWater = .1f, minDistanceToCheckIfVehicleAboveSurface = .2f, turnOffVehicleOnWaterEnabled = true,
            waitTimeBeforeSinking = 4, sinkingRate = .5f, sinkingAmount = .03f,
        };
    }

    /// <param name="seconds">For which a full tank lasts at work.</param>
    public static void AddTank(vehicleHUDManager hub, float seconds)
    {
        hub.vehicleUseFuel = true;
        hub.fuelAmount = hub.maxFuelAmount = seconds;
        hub.fuelUseRate = 1;
    }

    /// <param name="seconds">Of extra thrust, which come back slowly.</param>
    public void AddBoost(float seconds, float times)
    {
        (drive.vehicleControllerSettings.canUseBoost, drive.vehicleControllerSettings.maxBoostMultiplier) = (true, times);
        Hub.vehicleUseBoost = true;
        Hub.boostAmount = Hub.maxBoostAmount = seconds;
        Hub.boostUseRate = 1;
        Hub.regenerateBoost = Hub.constantBoostRegenerate = true;
        Hub.regenerateBoostSpeed = .4f;
        Hub.regenerateBoostTime = 2;
    }

    /// <summary>For what flies or rolls to any side: finds the ground so far below its origin.</summary>
    public void AddGravity(int ground, float reach)
    {
        vehicleGravityControl gravity = new()
        {
            mainRigidbody = drive.mainRigidbody, mainVehicleController = drive, HUDManager = Hub,
            searchNewSurfaceOnHighFallSpeed = false, shakeCameraOnHighFallSpeed = false, settings = new() { layer = ground, rayDistance = reach },
        };
        Vehicle.Add(gravity);
        drive.mainVehicleGravityControl = Hub.vehicleGravitymanager = Seats.vehicleGravityManager = gravity;
    }

    /// <summary>It holds on to whatever is round, and flies to any ground that its driver looks at.</summary>
    public void AddFlight()
    {
        const float speed = 2, fast = 14, force = 9.8f;
        AddGravity(GameLayers.Ground & ~(1 << GameLayers.Vehicles), 1);
        var gravity = Hub.vehicleGravitymanager;
        gravity.actionManager = drive.mainInputActionManager;
        // down always leads straight to what is below it: else it would roll on round a planet as down a slope
        gravity.circumnavigateRotationSpeed = 60;
        gravity.searchNewSurfaceOnHighFallSpeed = gravity.shakeCameraOnHighFallSpeed = true;
        gravity.settings.canUseGravityControl = true;
        gravity.settings.vehicleRadius = 1.5f;
        gravity.settings.speed = speed;
        // the slower it is said to be, the less whoever still drives ahead is led astray in the air
        gravity.settings.massDivider = drive.mainRigidbody.Mass * speed * force / fast;
        Vehicle.Add(new FallsBack { gravity = gravity });
    }

    /// <param name="engineAt">Where it smokes from.</param>
    /// <param name="loose">Pieces that come off, with their middles as seen from where they hang.</param>
    public SceneObject Finish(Outfit outfit, Vector3 engineAt, params (string Piece, Vector3 Middle)[] loose)
    {
        Breakage.Give(Hub, chassis, Solid, engineAt, loose);
        return Equip(outfit);
    }

    /// <summary>For what has flesh and blood: it dies, and nothing of it explodes.</summary>
    public SceneObject FinishAlive(Outfit outfit)
    {
        Hub.explodeVehicleWhenDestroyedEnabled = Hub.removePiecesWhenDestroyed = Hub.useDamageParticles = false;
        (Hub.useImpactSurface, Hub.impactDecalIndex) = (true, (int)Stuffing.Flesh);
        Solid.Add(new vehicleDamageReceiver());
        Breakage.RunInto(Hub);
        return Equip(outfit);
    }

    SceneObject Equip(Outfit outfit)
    {
        Hub.setVehicleParts();
        outfit.Give(Vehicle, drive, Hub, Seats, chassis);
        if (Hub.vehicleGravitymanager is { } gravity)
            (Hub.vehicleCameraManager.gravityControl, gravity.vehicleCameraManager) = (gravity, Hub.vehicleCameraManager);
        return Vehicle;
    }
}
