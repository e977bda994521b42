using static Qorvel.inputManager;
using static Qorvel.vehicleCameraController;

namespace HollowHunt;

/// <summary>What every vehicle on the road has besides wheels and seats: views, keys, sounds, and marks of its tyres.</summary>
public sealed record Outfit
{
    /// <summary>What the page of the driver's keys is called.</summary>
    public const string KeyPage = "Driving";

    public const string TakeWheel = "Enter Vehicle As Driver", RideAlong = "Enter Vehicle As Passenger";
    public const string Boost = "Boost", HandBrake = "Hand Brake", Headlamps = "Headlamps", SoundHorn = "Horn", ChangeView = "Change Vehicle View",
        LookCloser = "Look Closer", Switches = "Switches", ShowKeys = "Vehicle Keys";

    /// <summary>What one does in the air.</summary>
    public const string TakeOff = "Take off or land", Climb = "Climb", Sink = "Sink or slow down", RollLeft = "Lean left", RollRight = "Lean right",
        Eject = "Fire yourself out", EjectFloating = "Fire yourself out and float", BlowUp = "Leave it to blow up";

    /// <summary>For what has a gravity of its own.</summary>
    public const string ToOtherGround = "Fly to the ground you look at", BackDown = "Fall back to the earth";

    /// <summary>Keys that not every vehicle has a use for.</summary>
    public static readonly string[] OfSome =
        [TakeOff, Climb, Sink, RollLeft, RollRight, Armament.Fire, Armament.FireOnRoad, Armament.Next,
            Eject, EjectFloating, BlowUp, Boost, Headlamps, SoundHorn, HandBrake, Rigging.Hoist, Boat.Deeper, Boat.Higher,
            ToOtherGround, BackDown];

    /// <summary>The driver's eyes, in the measure of the vehicle.</summary>
    public Vector3 Eyes { get; init; } = new(-.38f, 1.27f, -.02f);
    /// <summary>Metres that the view from behind stands away.</summary>
    public float Behind { get; init; } = 5.4f;
    /// <summary>The height about which that view turns: who aims must see past the one who sits there.</summary>
    public float High { get; init; } = 1.25f;
    public Sound Motor { get; init; } = Motors.Six;
    /// <summary>Degrees by which that view looks down, and the driver himself.</summary>
    public float Down { get; init; } = 11;
    public float HeadDown { get; init; }
    /// <summary>Its motor while that works.</summary>
    public Sound AtWork { get; init; } = Motors.SixWork;
    public Sound Horn { get; init; } = Motors.Horn;

    /// <summary>Where its exhaust comes out, in the measure of the vehicle.</summary>
    public Vector3 Pipe { get; init; } = new(-.5f, .28f, -2.15f);

    /// <summary>Metres that its tyres are wide.</summary>
    public float Tyres { get; init; } = .2f;

    /// <summary>Dull glass, which shows nothing but light.</summary>
    public static readonly Finish Mirror = Finish.Plastic(new(.55f, .62f, .67f), .9f);

    /// <summary>From where it is heard: on the ground, the ground would be in the way.</summary>
    internal static readonly Vector3 Sounds = new(0, .6f, 0);

    static readonly Material marks = new(Shader.UnlitTransparent) { Color = new(1, 1, 1, .5f) };

    /// <summary>The driver turns his view by hand, and the vehicle goes where he looks.</summary>
    public bool LooksFreely { get; init; }
    /// <summary>His head turns with it all the same.</summary>
    public bool HeadTurnsAlong { get; init; }
    /// <summary>It turns to where he looks, while he doesn't steer.</summary>
    public bool TurnsWithLook { get; init; }
    /// <summary>Degrees that he can look up, from behind it.</summary>
    public float LooksUp { get; init; } = 25;
    /// <summary>What it is armed with.</summary>
    public vehicleWeaponSystem Guns { get; init; }
    /// <summary>Pages of keys that only this kind has.</summary>
    internal ActionCaller.multiAxes[] Keys { get; init; } = [];
    /// <summary>Keys of the common page that only this kind uses.</summary>
    internal ActionCaller.Axes[] OwnKeys { get; init; } = [];

    /// <summary>With guns, for one that has been put together.</summary>
    internal Outfit With(vehicleWeaponSystem guns, ActionCaller.Axes[] keys) => this with { Guns = guns, OwnKeys = keys };

    /// <param name="chassis">What leans and is seen.</param>
    public void Give(SceneObject vehicle, vehicleController drive, vehicleHUDManager hub, IKDrivingSystem seats, SceneObject chassis)
    {
        var view = Views(vehicle, chassis);
        view.hudManager = hub;
        view.IKDrivingManager = seats;
        view.actionManager = drive.mainInputActionManager;
        view.mainRigidbody = drive.mainRigidbody;
        if (drive is enginedVehicleController engined) engined.messageIfEngineCantRun = "The engine won't start.";
        hub.vehicleCameraManager = drive.mainVehicleCameraController = seats.vehicleCameraManager = view;
        seats.vehicelCameraGameObject = view.SceneObject;
        // whoever waits for him comes along
        hub.useHornToCallFriends = hub.callOnlyFoundFriends = true;
        var own = drive is wheeledVehicleController road ? EquipForRoad(vehicle, road, hub, chassis) : OwnKeys;
        if (Guns != null) own = [.. own, .. Armament.Join(Guns, vehicle, drive, hub, view)];
        vehicle.Add(new DrivingKeys());
        drive.mainInputActionManager.multiAxesList =
        [
            new()
            {
                axesName = KeyPage,
                axes =
                [
                    .. own,
                    Key(ChangeView, buttonType.getKeyDown, new() { view.inputChangeCamera }),
                    Key(LookCloser, buttonType.getKeyDown, new() { { view.setZoom, true } }),
                    Key(LookCloser, buttonType.getKeyUp, new() { { view.setZoom, false } }),
                    Key(Switches, buttonType.getKeyDown, new() { hub.inputUnLockCursor }, inMenus: true),
                    Key(ShowKeys, buttonType.getKeyDown, new() { hub.inputShowControlsMenu }, inMenus: true),
                    .. hub.vehicleUseBoost ? [Key(Boost, buttonType.getKeyDown, new() { { hub.inputHoldOrReleaseTurbo, true } }),
                        Key(Boost, buttonType.getKeyUp, new() { { hub.inputHoldOrReleaseTurbo, false } })] : (ReadOnlySpan<ActionCaller.Axes>)[],
                ],
            },
            .. Keys,
        ];
    }

    /// <summary>What belongs to wheels and a motor, and the keys for it.</summary>
    ActionCaller.Axes[] EquipForRoad(SceneObject vehicle, wheeledVehicleController drive, vehicleHUDManager hub, SceneObject chassis)
    {
        Sound(vehicle, drive.otherCarParts);
        vehicle.Add(new SceneObject("Exhaust") { Position = Sounds, Parts = [new Exhaust { drive = drive, motor = AtWork }] });
        foreach (var gear in drive.gearsList) gear.gearShiftingClip = Motors.Shift;
        Wake.Give(vehicle, drive, vehicle.Get<FloatingObject>(), Pipe);

        HeadLamps lamps = new() { drive = drive, chassis = chassis };
        vehicle.Add(lamps);
        drive.skidMarksManager = new() { markWidth = Tyres, originalMesh = new() { Material = marks, CastsShadows = false } };
        vehicle.Add(new SceneObject("Marks") { drive.skidMarksManager, new SceneObject("Mesh") { drive.skidMarksManager.originalMesh } });
        return
        [
            Key(HandBrake, buttonType.getKeyDown, new() { { hub.inputHoldOrReleaseBrake, true } }),
            Key(HandBrake, buttonType.getKeyUp, new() { { hub.inputHoldOrReleaseBrake, false } }),
            Key(Headlamps, buttonType.getKeyDown, new() { lamps.Toggle }),
            Key(SoundHorn, buttonType.getKeyDown, new() { hub.inputHorn }),
            .. hub.vehicleGravitymanager is { settings.canUseGravityControl: true } gravity ? KeysOf(gravity) : [],
        ];
    }

    static ActionCaller.Axes[] KeysOf(vehicleGravityControl gravity) =>
    [
        Key(ToOtherGround, buttonType.getKeyDown, new() { { gravity.inputEnableOrDisableGravityControl, true } }),
        Key(BackDown, buttonType.getKeyDown, new() { { gravity.inputEnableOrDisableGravityControl, false } }),
        .. HeldKey(Boost, gravity.inputIncreasOrDecreaseGravitySpeed),
    ];

    /// <summary>Does one thing as it is pressed, and another as it is let go.</summary>
    internal static ActionCaller.Axes[] HeldKey(string name, Action<bool> does) =>
        [Key(name, buttonType.getKeyDown, new() { { does, true } }), Key(name, buttonType.getKeyUp, new() { { does, false } })];

    // what is let go while a menu is open has to end as well
    internal static ActionCaller.Axes Key(string name, buttonType press, EventList calls, bool inMenus = false) =>
        new()
        {
            Name = name, actionName = name, buttonPressType = press, buttonEvent = calls, showInControlsMenu = press == buttonType.getKeyDown,
            canBeUsedOnPausedGame = inMenus || press == buttonType.getKeyUp
        };

    void Sound(SceneObject vehicle, wheeledVehicleController.OtherCarParts parts)
    {
        Sound(vehicle, parts, Motor, Horn);
        parts.skidClip = Motors.Squeal;
        (parts.skidAudio, parts.gearShiftingSound) = (Source(vehicle, "Tyres"), Source(vehicle, "Gears"));
    }

    /// <summary>What every engine has: it starts, runs, dies, and bumps into things.</summary>
    internal static void Sound(SceneObject vehicle, enginedVehicleController.EngineParts parts, Sound motor, Sound horn)
    {
        parts.engineClip = motor;
        (parts.engineStartClip, parts.engineEndClip) = (Motors.Starter, Motors.Dies);
        parts.hornClip = horn;
        parts.crashClips = [Motors.Crash];
        parts.engineAudio = Source(vehicle, "Engine");
        parts.engineStartAudio = Source(vehicle, "Starter");
        parts.hornAudio = Source(vehicle, "Horn");
        parts.crashAudio = Source(vehicle, "Blows");
    }

    internal static SoundSource Source(SceneObject vehicle, string name, float near = 5, float? far = null)
    {
        SoundSource source = new() { NearDistance = near };
        if (far is { } end) source.FarDistance = end;
        vehicle.Add(new SceneObject(name) { Position = Sounds, Parts = [source] });
        return source;
    }

    vehicleCameraController Views(SceneObject vehicle, SceneObject chassis)
    {
        SceneObject rig = new("Views");
        vehicleCameraShake shake = new()
        {
            headBobEnabled = true, ResetSpeed = 6,
            bobStatesList =
            [
                new() { Name = "Boost", stateEnabled = true, eulAmount = new(.5f, .4f, .6f), eulSpeed = new(31, 27, 23), eulSmooth = 12 },
                new() { Name = vehicleGravityControl.Flying, stateEnabled = true, eulAmount = new(.4f, .3f, .5f), eulSpeed = new(19, 17, 13), eulSmooth = 8 },
                new()
                {
                    Name = vehicleGravityControl.FlyingFast, stateEnabled = true, eulAmount = new(.8f, .6f, 1), eulSpeed = new(31, 27, 23), eulSmooth = 12
                },
                new() { Name = "External Force", stateEnabled = true },
            ],
        };
        externalShakeInfo hit = new()
        {
            shakeRotation = new(1.6f, 1.2f, 2), shakeRotationSpeed = new(38, 31, 27), shakeRotationSmooth = 16, shakeDuration = .35f
        };
        vehicleCameraController view = new()
        {
            vehicle = vehicle, shakingManager = shake, layer = GameLayers.Ground,
            backClipSpeed = .25f, cameraChangeEnabled = true, zoomEnabled = true, smoothTransitionsInNewCameraFov = true, currentStateName = "Third Person",
            vehicleCameraStates =
            [
                From("Third Person", Behind, Down), From("From afar", Behind * 1.55f, 17), .. Guns is { canRotateWeaponsWithNoCameraInput: true } ? [Above()]
                    : (ReadOnlySpan<vehicleCameraStateInfo>)[], Within("First Person", Eyes),
            ],
            thirdPersonHorizontalRotationSpeed = 1.6f, thirdPersonVerticalRotationSpeed = 1.5f,
            firstPersonHorizontalRotationSpeed = 1.6f, firstPersonVerticalRotationSpeed = 1.5f, maximumBoostDistance = LooksFreely ? .6f : 1.5f,
            cameraBoostSpeed = 3,
            resetCameraRotationOnGetOff = true, shakeSettings = new()
            {
                useDamageShake = true, useDamageShakeInFirstPerson = true, useDamageShakeInThirdPerson = true, firstPersonDamageShake = hit,
                thirdPersonDamageShake = hit
            },
        };
        rig.Add(view);
        rig.Add(shake);
        vehicle.Add(rig);
        return view;

        vehicleCameraStateInfo From(string name, float away, float pitch)
        {
            var (pivot, place) = Pivot(rig, name, new(0, High, 0), away);
            return new()
            {
                name = name, enabled = true, pivotTransform = pivot, cameraTransform = place, useRotationInput = true,
                xLimits = new(LooksUp, 65), useCameraSteer = TurnsWithLook,
                cameraFixed = !LooksFreely, useLerpRotation = true, rotationDamping = 3.2f, cameraFixedPivotRotationAngle = pitch,
                fixedRotationSpeedBasedOnVehicleSpeed = false, useVehicleVelocityForCameraDirection = false, allowInputRotationOnCameraFixed = true,
                delayToSetCameraToFixedDirection = 2, minBackwardSpeedToReverseCameraDirection = -9, increaseCameraDistanceBasedOnVehicleSpeed = true,
                maxCameraDistance = LooksFreely ? .6f : 1.8f, zoomFovValue = 32, zoomSpeed = 160, canUnlockCursor = true,
            };
        }

        // the hand moves the mark there, not the view
        vehicleCameraStateInfo Above()
        {
            var view = From("From above", 19, 58);
            view.useRotationInput = view.allowInputRotationOnCameraFixed = false;
            view.cameraFixed = true;
            view.rotationDamping = 2;
            return view;
        }

        // turns and leans with the vehicle, or with the look alone
        vehicleCameraStateInfo Within(string name, Vector3 eyes)
        {
            bool free = LooksFreely && !HeadTurnsAlong;
            SceneObject head = new("Head") { Position = eyes, Angles = new(HeadDown, 0, 0) };
            if (HeadDown != 0) chassis.Add(head);
            var (pivot, place) = HeadDown != 0 ? Pivot(head, name, default, 0) : Pivot(free ? rig : chassis, name, eyes, 0);
            if (free) rig.Add(new OnHead { vehicle = vehicle.Transform, body = chassis.Transform, eyes = eyes - chassis.Transform.LocalPosition,
                pivot = pivot });
            return new()
            {
                name = name, enabled = true, firstPersonCamera = true, pivotTransform = pivot, cameraTransform = place, useRotationInput = true,
                rotateMainCameraOnFirstPerson = free, useCameraSteer = TurnsWithLook, canUnlockCursor = true,
                xLimits = new(MathF.Max(LooksUp, 50), 45), yLimits = new(120, 120), useNewCameraFov = true, newCameraFov = 72, zoomFovValue = 32,
                zoomSpeed = 160,
            };
        }
    }

    static (Transform Pivot, Transform Place) Pivot(SceneObject on, string name, Vector3 at, float away)
    {
        SceneObject place = new("Eye") { Position = new(0, 0, -away) }, pivot = new(name) { Position = at, Parts = [place] };
        on.Add(pivot);
        return (pivot.Transform, place.Transform);
    }

    /// <summary>Who looks around freely still leans with what he sits on, and sees it from there.</summary>
    sealed class OnHead : Behaviour
    {
        public Transform vehicle, body, pivot;
        public Vector3 eyes;

        protected override void OnAfterFrame() =>
            pivot.LocalPosition = Quaternion.Inverse(Transform.Rotation) * (body.ToWorldPoint(eyes) - vehicle.Position);
    }

    /// <summary>Finds the pages of keys that scenes with players have.</summary>
    sealed class DrivingKeys : Behaviour
    {
        protected override void OnStart()
        {
            var keys = Get<inputActionManager>();
            var table = Scenes.Find<inputManager>()?.multiAxesList ?? [];
            keys.multiAxesList.RemoveAll(group => !table.Exists(page => page.axesName == group.axesName));
            foreach (var group in keys.multiAxesList)
            {
                int place = table.FindIndex(page => page.axesName == group.axesName);
                group.multiAxesStringIndex = place;
                foreach (var action in group.axes) action.axesStringIndex = table[place].axes.FindIndex(known => known.Name == action.Name);
            }
        }
    }
}
