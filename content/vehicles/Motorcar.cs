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
    /// <summary>How high its weight lies: the lower, the later it tips over.</summary>
    public float Balance { get; init; } = .48f;
    /// <summary>Newtons for each metre that a wheel gives way; by its mass when nothing is said.</summary>
    public float Spring { get => field > 0 ? field : Mass * 25.9f; init; }
    public CarSeat[] Seats { get; init; } = [];
    /// <summary>The height on which feet rest.</summary>
    public float Floor { get; init; } = .37f;
    /// <summary>Degrees by which the steering wheel lies back.</summary>
    public float SteeringTilt { get; init; } = 24;

    /// <summary>Each car has its own, since driving changes them. Without them it drives as well as its mass and its wheels let it.</summary>
    public Func<carController.carSettings> Settings { get; init; }
    /// <summary>Seconds of extra thrust, which come back slowly.</summary>
    public float Boost { get; init; }
    /// <summary>In thirds of a metre a second: 150 are 180 km/h.</summary>
    public float TopSpeed { get; init; } = 150;
    /// <summary>Any ground can be down for it, and it flies there.</summary>
    public bool FliesToGround { get; init; }
    public Outfit Outfit { get; init; } = new();
    /// <summary>Makes its weapons, of what is seen of it.</summary>
    public Func<SceneObject, vehicleWeaponSystem> Arm { get; init; }

    internal static readonly Material Pane = new(Shader.LitTransparent) { Surface = SurfaceKind.Glass, Color = new(.2f, .27f, .27f, .3f), Shine = .95f };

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
            for (int i = -1; i < 2; i++)
                tyre.Carve(rubber,
                    Shape.Tube(new(i * halfWidth * .5f - .004f, 0, 0), new(i * halfWidth * .5f + .004f, 0, 0), radius + .012f, radius + .012f, .018f));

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
        Body body = new() { Mass = Mass, CenterOfMass = new(0, Balance, 0), Smooth = true };
        inputActionManager input = new();
        carController car = new()
        {
            mainRigidbody = body, mainInputActionManager = input, settings = Settings?.Invoke() ?? Usual(),
            vehicleControllerSettings = new() { maxForwardSpeed = TopSpeed, autoBrakeOnGetOff = true },
            gearsList = [new() { gearSpeed = 62 }, new() { gearSpeed = 105 }, new() { gearSpeed = 500 }],
            updatePassengersAngularDirection = true, bounceVehicleOnPassengerGettingOnOff = true, rotateVehicleUpwardSpeed = .9f,
        };
        car.settings.horizontalLeanPassengerAmount = 1.6f;
        car.settings.verticalLeanPassengerAmount = -.8f;
        car.settings.leanPassengerSpeed = 2.5f;
        var chassis = Shell.Make();
        if (Glass != null) chassis.Add(new SceneObject("Glass") { new MeshRenderer { Mesh = Glass, Material = Pane, CastsShadows = false } });
        if (chassis.Transform.FindBelow("Steering wheel") is { } wheel)
        {
            wheel.LocalAngles = new(SteeringTilt, 0, 0);
            car.otherCarParts.SteeringWheel = wheel;
        }
        Joined made = new(Shell, chassis, car) { Health = 250 };
        Roll(made.Vehicle, car);
        if (Boost > 0) made.AddBoost(Boost, 1.7f);
        if (FliesToGround) made.AddFlight();
        made.Hub.kilometresAnHour = 1.2f;
        Needles.Give(made.Vehicle, chassis, car, car.settings.maxRPM);
        made.Seats.IKVehiclePassengersList = [.. Seats.Select(seat => Sitting.Furnish(made.Vehicle, chassis, seat, car.otherCarParts.SteeringWheel, Floor))];
        return made.Finish(Outfit with { Guns = Arm?.Invoke(chassis) },
            new(0, .95f, Axles[0] + .1f), [.. Seats.Select(static seat => (seat.Door, new Vector3(0, 0, -.5f)))]);
    }

    /// <summary>What drives it hardly spins, however much of it there is.</summary>
    static readonly TyreGrip driven = new() { BestSlip = .1f, Best = 1.6f, FullSlip = .5f, Full = 1.5f };

    carController.carSettings Usual()
    {
        float push = Mass * Radius;
        return new()
        {
            engineTorque = push * 2.6f, rearEngineTorque = push * 1.7f, brake = push * 3.17f, antiRoll = Mass * 7.4f,
            steerAngleLimit = 35, highSpeedSteerAngle = 14, maxBackWardSpeed = 20, chassisLean = new(3, 3), chassisLeanLimit = 4,
        };
    }

    void Roll(SceneObject made, carController car)
    {
        for (int i = 0; i < Axles.Length * 2; i++)
        {
            Wheel felt = new() { Radius = Radius, Spring = Spring, Damper = Spring / 9 };
            if (i >= 2) felt.GripAhead = driven;
            SceneObject mesh = new("Rim") { Wheel.Make() };
            made.Add(new SceneObject("Wheel") { Position = new(i % 2 == 0 ? -HalfTrack : HalfTrack, Radius + .15f, Axles[i / 2]), Parts = [felt] });
            made.Add(mesh);
            car.wheelsList.Add(
                new() { wheelCollider = felt, wheelMesh = mesh, steerable = i < 2, powered = i >= 2, leftSide = i % 2 == 0, rightSide = i % 2 == 1 });
        }
    }
}
