namespace HollowHunt;

/// <summary>A wheel of a plane: where it touches the ground, and what it does there.</summary>
public sealed record PlaneWheel(Vector3 Place, float Radius)
{
    public bool Steers { get; init; }
    public bool Brakes { get; init; }
}

/// <summary>What makes a plane of a shape: its wheels, its seats and how it flies. X points to the right, Z ahead, and Y begins on the ground.</summary>
/// <remarks>Pieces called "Propeller", "Rudder", "Elevator", "Left aileron" and "Right aileron" move, "Stick" and "Throttle" do in the cockpit.</remarks>
public sealed class Aeroplane
{
    public Thing Shell { get; init; }
    public Thing Wheel { get; init; }
    /// <summary>Panes that look outwards, and are clear from within.</summary>
    public Mesh Glass { get; init; }
    /// <summary>What else others bump into: one can get off between them.</summary>
    public Box[] Wings { get; init; } = [];
    public PlaneWheel[] Wheels { get; init; } = [];
    public float Mass { get; init; } = 700;
    public Vector3 Balance { get; init; } = new(0, .9f, 0);
    public float Health { get; init; } = 180;
    /// <summary>Each has its own, since flying changes them.</summary>
    public Action<airCraftController> Flies { get; init; }
    /// <summary>Where bands of vapour begin.</summary>
    public Vector3[] Tips { get; init; } = [];
    public Vector3[] Pipes { get; init; } = [];
    public Vector3 EngineAt { get; init; }
    /// <summary>How its wings fold on the ground, and its wheels in the air.</summary>
    public ObjectClip[] Folds { get; init; } = [];
    public ObjectClip FoldsGear { get; init; }
    /// <summary>A ring hangs before its nose, where its guns hit.</summary>
    public bool HasSight { get; init; }
    /// <summary>Its seat can be fired out, and the plane blow itself up.</summary>
    public bool FiresSeat { get; init; }
    public Sound Motor { get; init; } = Motors.Open;
    /// <summary>What roars while it gets faster; null for a propeller.</summary>
    public Sound Burner { get; init; }
    public Sound Starts { get; init; } = Motors.Starter;
    public Sound Stops { get; init; } = Motors.Dies;

    /// <param name="sit">Makes the seats, of the vehicle and what is seen of it.</param>
    /// <param name="arm">Makes its weapons.</param>
    public SceneObject Make(Outfit outfit, Func<SceneObject, SceneObject, IEnumerable<IKDrivingSystem.IKDrivingInformation>> sit,
        Func<SceneObject, vehicleWeaponSystem> arm = null)
    {
        Body body = new() { Mass = Mass, CenterOfMass = Balance, Smooth = true, MaxAngularSpeed = 4 };
        airCraftController drive = new()
        {
            mainRigidbody = body, mainInputActionManager = new(), updatePassengersAngularDirection = true,
            vehicleControllerSettings = new() { autoBrakeOnGetOff = true },
        };
        drive.settings.layer = Firm;
        Flies(drive);
        var chassis = Shell.Make();
        if (Glass != null) chassis.Add(new SceneObject("Glass") { new MeshRenderer { Mesh = Glass, Material = Motorcar.Pane, CastsShadows = false } });
        Joined made = new(Shell, chassis, drive) { Health = Health, Wider = 1.6f };
        made.Hub.kilometresAnHour = 3.6f;
        made.AddGravity(Firm, Balance.Y + .35f);
        var solid = made.Solid;
        foreach (var wing in Wings) solid.Add(new BoxCollider { Center = wing.Center, Size = wing.Size });
        if (Folds.Length > 0)
        {
            chassis.Add(new ClipPlayer { Clips = [.. Folds] });
            drive.vehicleParts.wings = chassis;
        }
        if (FoldsGear != null && chassis.Transform.FindBelow("Gear")?.SceneObject is { } legs)
        {
            legs.Add(new ClipPlayer { Clips = [FoldsGear] });
            drive.vehicleParts.landingGear = legs;
        }
        Undercarriage gear = new() { drive = drive, legs = drive.vehicleParts.landingGear?.Transform };
        foreach (var wheel in Wheels) gear.wheels.Add(Roll(made.Vehicle, wheel));
        made.Vehicle.Add(gear);
        made.Vehicle.Add(new Alarm { drive = drive });
        (drive.vehicleParts.chassis, drive.vehicleParts.landMarkRaycasPosition) = (chassis, Sitting.Mark(made.Vehicle, "Looks down", new(0, .6f, 0)));
        (drive.vehicleParts.rightJoystick, drive.vehicleParts.leftJoystick) =
            (chassis.Transform.FindBelow("Stick")?.SceneObject, chassis.Transform.FindBelow("Throttle")?.SceneObject);
        chassis.Add(new ControlSurfaces { drive = drive });
        Look(made.Vehicle, chassis, drive);
        made.Seats.IKVehiclePassengersList = [.. sit(made.Vehicle, chassis)];
        // as soon as it flies
        foreach (var seat in made.Seats.IKVehiclePassengersList) seat.vehicleSeatInfo.minSpeedToJumpOffFromVehicle = 9;
        if (drive.vehicleControllerSettings.canUseBoost) made.AddBoost(6, drive.vehicleControllerSettings.maxBoostMultiplier);
        drive.interfaceInfo = Instruments.Give(made.Vehicle, made.Hub, drive.mainVehicleGravityControl);
        Needles.Give(made.Vehicle, chassis, drive);
        if (HasSight) chassis.Add(new NoseSight { drive = drive });
        if (drive.settings.useLandMark) drive.vehicleParts.landMark = LandMark(made.Vehicle);
        var plane = made.Finish(outfit.With(arm?.Invoke(chassis),
        [
            Outfit.Key(Outfit.TakeOff, inputManager.buttonType.getKeyDown, new() { drive.inputLandOrTakeOff }),
            .. Outfit.HeldKey(Outfit.Sink, made.Hub.inputHoldOrReleaseBrake), .. Outfit.HeldKey(Outfit.RollLeft, drive.inputSetRotateToLeftState),
            .. Outfit.HeldKey(Outfit.RollRight, drive.inputSetRotateToRightState),
            .. FiresSeat ? WaysOut(made.Vehicle, made.Hub) : [],
        ]), EngineAt);
        drive.settings.vehicleCamera = made.Hub.vehicleCameraManager.SceneObject;
        return plane;
    }

    static ActionCaller.Axes[] WaysOut(SceneObject plane, vehicleHUDManager hub)
    {
        hub.canEjectFromVehicle = hub.canUseSelfDestruct = hub.ejectPassengerOnSelfDestruct = true;
        (hub.ejectPassengerForce, hub.selfDestructDelay) = (9, 9);
        plane.Add(new SceneObject("Countdown")
        {
            new audioClipBip
            {
                mainAudioSource = Outfit.Source(plane, "Beeps", 9, 120), soundClip = Motors.Beep,
                playBipAtStart = false, playRate = .8f, increasePlayRateSpeed = .12f, increasePitchSpeed = .1f,
            },
        });
        return
        [
            Outfit.Key(Outfit.Eject, inputManager.buttonType.getKeyDown, new() { hub.inputEject }),
            Outfit.Key(Outfit.EjectFloating, inputManager.buttonType.getKeyDown, new() { hub.inputEjectWithFreeFloatingMode }),
            Outfit.Key(Outfit.BlowUp, inputManager.buttonType.getKeyDown, new() { hub.inputSelfDestruct }),
        ];
    }

    /// <summary>What one lands on.</summary>
    internal const int Firm = GameLayers.Ground & ~(1 << GameLayers.Vehicles);

    Undercarriage.Rolls Roll(SceneObject plane, PlaneWheel wheel)
    {
        // each carries its share with half of its spring
        float spring = Mass * 9.81f / Wheels.Length / .1f;
        Wheel felt = new()
        {
            Radius = wheel.Radius, Width = .14f, Travel = .2f, Spring = spring, Damper = spring / 7, Mass = 9, GroundLayers = Firm,
            // a free one turns almost by itself
            GripAhead = new() { BestSlip = .1f, Best = .9f, FullSlip = .5f, Full = .7f },
        };
        SceneObject mesh = new("Rim") { Wheel.Make() };
        mesh.Transform.LocalScale = new(wheel.Radius / .3f);
        plane.Add(new SceneObject("Wheel") { Position = wheel.Place + new Vector3(0, wheel.Radius + .1f, 0), Parts = [felt] });
        plane.Add(mesh);
        return new(felt, mesh.Transform, wheel.Steers, wheel.Brakes);
    }

    /// <summary>Shows where it would stand.</summary>
    static SceneObject LandMark(SceneObject plane)
    {
        Color color = new(1, .62f, .25f, .8f);
        SceneObject mark = new("Where it lands")
        {
            new SceneObject("Ring")
            {
                new LineRenderer { Points = Armament.Circle(2.2f, 8), InWorld = false, Closed = true, StartWidth = .12f, EndWidth = .12f, StartColor = color,
                    EndColor = color }
            },
        };
        plane.Add(mark);
        return mark;
    }

    void Look(SceneObject plane, SceneObject chassis, airCraftController drive)
    {
        var parts = drive.vehicleParts;
        parts.engineClip = Motor;
        (parts.engineStartClip, parts.engineEndClip) = (Starts, Stops);
        parts.windClip = Motors.Wind;
        parts.crashClips = [Motors.Crash];
        (parts.engineAudio, parts.engineStartAudio) = (Source("Engine"), Source("Starter"));
        parts.windAudio = Source("Wind");
        parts.crashAudio = Source("Blows");
        foreach (var tip in Tips)
        {
            TrailRenderer trail = new()
            {
                StartWidth = .05f, EndWidth = .3f, LeastStep = .6f, StartColor = new(1, 1, 1, .3f), EndColor = new(1, 1, 1, 0)
            };
            chassis.Add(new SceneObject("Tip") { Position = tip, Parts = [trail] });
            parts.trails.Add(trail);
        }
        parts.exhausts = new("Exhausts");
        foreach (var pipe in Pipes)
            parts.exhausts.Add(new SceneObject("Exhaust") { Position = pipe, Angles = new(8, 180, 0), Parts = [Wake.Puffs(26, 1.1f, 3, .08f, .55f,
                new(.42f, .42f, .44f, .34f))] });
        chassis.Add(parts.exhausts);

        if (Burner != null) plane.Add(new SceneObject("Burner") { Position = EngineAt, Parts = [new Thrust { drive = drive, burner = Burner }] });

        SoundSource Source(string name) => Outfit.Source(plane, name, 15, 320);
    }
}

/// <summary>Roars while a jet gets faster, most of all as it takes off.</summary>
sealed class Thrust : Behaviour
{
    /// <summary>Metres a second by which it gets faster each second, all burning; and seconds in which it lights up.</summary>
    const float Most = 13, Lights = .25f;

    public airCraftController drive;
    public Sound burner;

    readonly SoundSource roars = new() { Loop = true, Volume = 0, NearDistance = 14, FarDistance = 420 };
    float before;

    protected override void OnCreate()
    {
        roars.Sound = burner;
        SceneObject.Add(roars);
        if (Drawing.Painter != null) Background.Prepare(burner.Prepare);
    }

    protected override void OnFrame()
    {
        if (Time.FrameTime <= 0) return;

        float now = drive.currentSpeed, gains = (now - before) / Time.FrameTime / Most;
        before = now;
        float wanted = drive.enginesOn ? drive.usingBoost ? 1 : Math.Clamp(gains, 0, 1) : 0;
        roars.Volume += (wanted - roars.Volume) * MathF.Min(1, Time.FrameTime / Lights);
        roars.Pitch = .85f + .25f * roars.Volume;
        if (roars.Volume > .02f && !roars.IsPlaying) roars.Play();
        else if (roars.Volume < .01f && roars.IsPlaying) roars.Stop();
    }
}

/// <summary>Says that the engines have gone off in the air, where one falls without them.</summary>
sealed class Alarm : Behaviour
{
    const float High = 6, Told = 4;

    public airCraftController drive;

    bool ran;

    protected override void OnFrame()
    {
        bool runs = drive.enginesOn;
        if (ran && !runs && drive.driving && !Physics.Ray(Transform.Position, Vector3.Down, High, Aeroplane.Firm, triggers: false)
            && drive.mainVehicleHUDManager.getCurrentDriver() is { } pilot)
        {
            string key = pilot.Get<playerInputManager>()?.LabelOf(Outfit.TakeOff) ?? "";
            pilot.Get<usingDevicesSystem>()?.checkShowObjectMessage($"Engines off<br><color=#E18853>{key}</color>   {Outfit.TakeOff}", Told);
            Sounds.Play(Signals.Seen);
        }
        ran = runs;
    }
}

/// <summary>The wheels of a plane: the pilot's feet steer them, and brake while he slows down.</summary>
sealed class Undercarriage : Behaviour
{
    /// <summary>Degrees at a walk, and the metres a second at which hardly any are left.</summary>
    const float Steers = 42, Fast = 16;

    /// <summary>Newton metres for each kilogram.</summary>
    const float Brakes = 1.1f, Parks = 2;

    public airCraftController drive;
    public readonly List<Rolls> wheels = [];
    /// <summary>They take the wheels along as they fold.</summary>
    public Transform legs;

    public readonly record struct Rolls(Wheel Felt, Transform Seen, bool Steers, bool Brakes);

    protected override void OnPhysicsStep()
    {
        float turned = drive.driving ? drive.horizontalAxis * Steers * Maths.Share(Fast * 1.5f, 0, drive.currentSpeed) : 0;
        bool parked = !drive.driving || !drive.enginesOn, slows = drive.driving && drive.isBrakeActive();
        foreach (var wheel in wheels)
        {
            // what is behind turns the other way
            if (wheel.Steers) wheel.Felt.SteerAngle = wheel.Felt.Transform.LocalPosition.Z < 0 ? -turned : turned;
            wheel.Felt.BrakeTorque = drive.mainRigidbody.Mass * (parked ? Parks : slows && wheel.Brakes ? Brakes : 0) * wheel.Felt.Radius;
        }
    }

    protected override void OnAfterFrame()
    {
        foreach (var wheel in wheels)
        {
            wheel.Felt.Pose(out var place, out var turn);
            wheel.Seen.SetPose(legs == null ? place : place + legs.Parent.ToWorldDirection(legs.LocalPosition), turn);
            if (legs != null) wheel.Seen.SceneObject.Active = legs.LocalScale.X > .5f;
        }
    }
}

/// <summary>What the pilot moves on the wings and the tail, and the propeller.</summary>
sealed class ControlSurfaces : Behaviour
{
    const float Most = 22, Follows = 9;

    /// <summary>Turns a second from which on the eye sees a disc, and at full power.</summary>
    const float Blurs = 6, Fastest = 22;

    /// <summary>Metres a second.</summary>
    const float Streaks = 21;

    static readonly Mesh swept = new MeshBuilder().Cylinder(new(0, 0, -.004f), new(0, 0, .004f), 1, 1, 28).Build("Disc");
    static readonly Material blur = new(Shader.LitTransparent) { Color = new(.3f, .2f, .13f, .2f), Shine = .5f };

    public airCraftController drive;

    Transform rudder, elevator, left, right, propeller;
    readonly MeshRenderer disc = new() { Mesh = swept, Material = blur, CastsShadows = false, Enabled = false };
    float pitch, yaw, roll, turns;

    protected override void OnStart()
    {
        rudder = Find("Rudder");
        elevator = Find("Elevator");
        (left, right) = (Find("Left aileron"), Find("Right aileron"));
        propeller = Find("Propeller");
        propeller?.SceneObject.Add(new SceneObject("Disc") { disc });

        Transform Find(string name) => Transform.FindBelow(name);
    }

    protected override void OnFrame()
    {
        // air becomes a band only where it is torn off fast
        bool fast = drive.enginesOn && !drive.isVehicleOnGround() && drive.currentSpeed > Streaks;
        foreach (var trail in drive.vehicleParts.trails) trail.Emitting = fast;

        float share = Maths.Approach(Follows, Time.FrameTime);
        var stick = drive.driving ? new Vector2(drive.horizontalAxis, drive.verticalAxis) : default;
        (pitch, yaw) = (float.Lerp(pitch, stick.Y, share), float.Lerp(yaw, stick.X, share));
        roll = float.Lerp(roll, drive.driving && drive.rollDirection != 0 ? drive.rollDirection : -stick.X, share);
        if (rudder != null) rudder.LocalAngles = new(0, -yaw * Most, 0);
        if (elevator != null) elevator.LocalAngles = new(pitch * Most, 0, 0);
        if (left != null) left.LocalAngles = new(-roll * Most, 0, 0);
        if (right != null) right.LocalAngles = new(roll * Most, 0, 0);
        if (propeller == null) return;

        float power = drive.maxEnginePower > 0 ? drive.EnginePower / drive.maxEnginePower : 0;
        float wanted = drive.Works ? Maths.Lerp(5, Fastest, drive.realisticMovements ? power : 1) : drive.currentSpeed > 12 ? 2 : 0;
        turns = Maths.MoveTowards(turns, wanted, Time.FrameTime * (wanted > turns ? 6 : 4));
        if (turns <= 0) return;

        propeller.LocalRotation = Quaternion.Normalize(propeller.LocalRotation * Quaternion.Euler(0, 0, -MathF.Min(turns, Blurs) * 360 * Time.FrameTime));
        disc.Enabled = turns > Blurs;
    }
}

/// <summary>A ring far before the nose, for the pilot alone.</summary>
sealed class NoseSight : Behaviour
{
    const float Ahead = 60, Size = 1.7f;

    public airCraftController drive;

    LineRenderer ring;

    protected override void OnCreate()
    {
        Color color = new(1, .7f, .4f, .75f);
        ring = new() { Points = Armament.Circle(Size), InWorld = false, Closed = true, StartWidth = .3f, EndWidth = .3f, StartColor = color,
            EndColor = color,
            Enabled = false };
        SceneObject.Add(new SceneObject("Sight") { Position = new(0, 1, Ahead), Angles = new(90, 0, 0), Parts = [ring] });
    }

    protected override void OnFrame()
    {
        bool seen = drive is { driving: true, enginesOn: true };
        if (ring.Enabled != seen) ring.Enabled = seen;
    }
}
