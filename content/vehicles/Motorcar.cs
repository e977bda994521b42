using Engine;
using Qorvel;

namespace HollowHunt;

/// <summary>A seat: the place of whoever sits in it, measured where he would stand, and the door that leads to it.</summary>
public sealed record CarSeat(string Name, Vector3 Place, string Door)
{
    public bool Drives { get; init; }
}

/// <summary>What makes a car of a shape: its wheels, its seats and how it drives. X points to the right, Z ahead, and Y begins on the ground.</summary>
public sealed class Motorcar
{
    /// <summary>With a piece "Steering wheel" that stands upright, and for each seat a piece that is named after its door.</summary>
    public Thing Shell { get; init; }
    public Thing Wheel { get; init; }
    /// <summary>Panes that look outwards, and are clear from within.</summary>
    public Mesh Glass { get; init; }
    public float Mass { get; init; } = 1200;
    /// <summary>Where the wheels stand: from the middle ahead, the steered ones first, and to each side.</summary>
    public float[] Axles { get; init; } = [1.3f, -1.3f];
    public float HalfTrack { get; init; } = .74f;
    public float Radius { get; init; } = .35f;
    public CarSeat[] Seats { get; init; } = [];
    /// <summary>The height on which feet rest.</summary>
    public float Floor { get; init; } = .37f;
    /// <summary>Degrees by which the steering wheel lies back.</summary>
    public float SteeringTilt { get; init; } = 24;

    public carController.carSettings Settings { get; init; } = new()
    {
        engineTorque = 750, rearEngineTorque = 500, steerAngleLimit = 35, highSpeedSteerAngle = 14, brake = 1500, maxBackWardSpeed = 20, chassisLean = new(3, 3), chassisLeanLimit = 4,
    };
    public float TopSpeed { get; init; } = 150;
    public Outfit Outfit { get; init; } = new();

    static readonly Material pane = new(Shader.LitTransparent) { Surface = SurfaceKind.Glass, Color = new(.2f, .27f, .27f, .3f), Shine = .95f };

    /// <summary>A road wheel with a pressed steel rim.</summary>
    public static Thing Tyre(string name, float radius, float halfWidth) => new(name)
    {
        Scale = 1,
        Shape = wheel =>
        {
            Finish rubber = Finish.Rubber, steel = Finish.Metal(new(.5f, .5f, .49f), .6f, new(.7f, .7f, .68f, .4f));
            Vector3 side = new(halfWidth, 0, 0);
            float rim = radius * .62f;
            var tyre = wheel.Piece("Tyre", rubber);
            tyre.Add(rubber, Shape.Cone(-side, side, radius, radius, .035f));
            tyre.Carve(rubber, Shape.Cone(-side * 2, side * 2, rim, rim, .002f));
            for (int i = -1; i < 2; i++) tyre.Carve(rubber, Shape.Tube(new(i * halfWidth * .5f - .004f, 0, 0), new(i * halfWidth * .5f + .004f, 0, 0), radius + .012f, radius + .012f, .018f));

            var disc = wheel.Piece("Rim", steel);
            disc.Add(steel, Shape.Cone(-side * .85f, side * .85f, rim, rim, .008f));
            disc.BothSides(face =>
            {
                face.Carve(steel, Shape.Cone(-side * .45f, -side * 1.2f, rim * .84f, rim * .92f, .01f));
                face.Add(steel.Clay with { Blend = .015f }, Shape.Cone(-side * .3f, -side * .75f, rim * .42f, rim * .3f, .01f));
                for (int i = 0; i < 8; i++)
                {
                    var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
                    Vector3 at = new(0, sin * rim * .64f, cos * rim * .64f);
                    face.Carve(rubber, Shape.Cone(at - side * .2f, at - side, rim * .11f, rim * .11f, .004f));
                }
            });
        },
    };

    /// <summary>The car, ready to be driven off, with all that belongs to a vehicle.</summary>
    public SceneObject Make()
    {
        Body body = new() { Mass = Mass, CenterOfMass = new(0, .48f, 0), Smooth = true };
        inputActionManager input = new();
        carController car = new()
        {
            mainRigidbody = body, mainInputActionManager = input, settings = Settings, vehicleControllerSettings = new() { maxForwardSpeed = TopSpeed, autoBrakeOnGetOff = true },
            gearsList = [new() { gearSpeed = 20 }, new() { gearSpeed = 40 }, new() { gearSpeed = 500 }],
            updatePassengersAngularDirection = true,
        };
        vehicleHUDManager hub = new()
        {
            vehicleName = Shell.Name, vehicleRadius = 2.5f, mainRigidbody = body, mainVehicleController = car, layer = GameLayers.Ground,
            layerForPassengers = 1 << GameLayers.Characters | 1 << GameLayers.Hunters, healthAmount = 250, maxHealthAmount = 250, vehicleUseBoost = false, autoTurnOnWhenGetOn = true,
        };
        BoxCollider around = new() { IsTrigger = true, Center = new(0, .9f, 0), Size = new(3.2f, 1.8f, 5.4f) };

        var chassis = Shell.Make();
        if (Glass != null) chassis.Add(new SceneObject("Glass") { new MeshRenderer { Mesh = Glass, Material = pane, CastsShadows = false } });
        SceneObject solid = new("Solid") { Layer = GameLayers.Vehicles }, riders = new("Riders");
        foreach (var part in Shell.Solid)
        {
            BoxCollider collider = new() { Center = part.Center, Size = part.Size };
            solid.Add(collider);
            hub.colliderParts.Add(collider);
        }
        SceneObject made = new(Shell.Name)
        {
            Tag = Usable.Tag, Layer = GameLayers.Usable,
            Parts = [body, input, car, hub, around, Prompt(), chassis, solid, riders],
        };
        car.otherCarParts.chassis = chassis;
        if (chassis.Transform.FindBelow("Steering wheel") is { } wheel)
        {
            wheel.LocalAngles = new(SteeringTilt, 0, 0);
            car.otherCarParts.SteeringWheel = wheel;
        }
        Roll(made, car);

        IKDrivingSystem seats = new()
        {
            vehicle = made, HUDManager = hub, actionManager = input, mainCollider = around, vehicleOnlyForOnePlayer = false, resetAnimatorDrivingStateID = 0,
            addAngularDirectionToPassengers = true, extraAngularDirectioAmount = new(5, 0, 3), vehicleStabilitySpeed = 3, addCollisionForceDirectionToPassengers = true,
        };
        made.Add(new SceneObject("Seats") { seats });
        hub.passengersParent = riders.Transform;
        (hub.IKDrivingManager, car.mainVehicleHUDManager, car.mainIKDrivingSystem) = (seats, hub, seats);
        foreach (var seat in Seats) seats.IKVehiclePassengersList.Add(Sitting.Furnish(made, chassis, seat, car.otherCarParts.SteeringWheel, Floor));
        Breakage.Give(hub, chassis, solid, new(0, .95f, Axles[0] + .1f), [.. Seats.Select(static seat => (seat.Door, new Vector3(0, 0, -.5f)))]);
        hub.setVehicleParts();
        Outfit.Give(made, car, hub, seats, chassis);
        return made;
    }

    deviceStringAction Prompt() => new()
    {
        deviceName = Shell.Name, deviceAction = "Get in", secondaryDeviceAction = "Get out", showIcon = true, reloadDeviceActionOnPress = true,
        useCustomMinDistanceToUseDevice = true, customMinDistanceToUseDevice = 4,
    };

    void Roll(SceneObject made, carController car)
    {
        for (int i = 0; i < Axles.Length * 2; i++)
        {
            Wheel felt = new() { Radius = Radius };
            SceneObject mesh = new("Rim") { Wheel.Make() };
            made.Add(new SceneObject("Wheel") { Position = new(i % 2 == 0 ? -HalfTrack : HalfTrack, Radius + .15f, Axles[i / 2]), Parts = [felt] });
            made.Add(mesh);
            car.wheelsList.Add(new() { wheelCollider = felt, wheelMesh = mesh, steerable = i < 2, powered = i >= 2, leftSide = i % 2 == 0, rightSide = i % 2 == 1 });
        }
    }
}
