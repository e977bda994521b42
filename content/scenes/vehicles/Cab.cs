namespace HollowHunt;

/// <summary>A car without a driver that comes to whichever bell is rung, and takes whoever gets in to the other one.</summary>
sealed class Cab : Behaviour
{
    /// <summary>Metres from a bell to where it stops, and kilometres an hour.</summary>
    const float Stops = 4.5f, Fastest = 52;

    /// <summary>Seconds from when the door has shut until it sets out, and until it takes back whoever stays sitting.</summary>
    const float Waits = 1.2f, Returns = 15;

    public vehicleAINavMesh driver;
    public remoteVehicleNavmeshOverride[] bells;

    float seated;
    bool hasBrought;
    int last;

    /// <summary>The ground on which cars plan their ways, the cab, and its bells.</summary>
    /// <param name="places">Where one rings, with the road behind him.</param>
    public static IEnumerable<SceneObject> Put(Site site, Vector3 middle, float range, params (Vector3 Place, float Turn)[] places)
    {
        SceneObject aim = new("Aim");
        remoteVehicleNavmeshOverride[] bells = [.. places.Select(place => Bell(site.At(place.Place).Turned(place.Turn)))];
        var first = Salvaged.Lasting(Make);
        first.Transform.SetPose(places[0].Place + new Vector3(5, .1f, -7), Quaternion.Identity);
        return [first, aim, new("Ground for cars") { Position = middle, Parts = [new NavSurface
        {
            Walker = new() { Radius = DrivesItself.Slim, Step = .16f, Slope = 16, MinArea = 60 }, Range = range, BakedLayers = GameLayers.Built
        }] }];

        SceneObject Make()
        {
            var car = Estate.Make();
            var hub = car.Get<vehicleHUDManager>();
            var driver = DrivesItself.Give(car, Stops, Fastest, aim);
            car.Name = hub.vehicleName = car.Get<deviceStringAction>().deviceName = "Cab";
            // nobody sits at its wheel
            hub.IKDrivingManager.IKVehiclePassengersList.RemoveAt(0);
            foreach (var bell in bells) bell.mainVehicleAINavMesh = driver;
            car.Add(new Cab { driver = driver, bells = bells });
            return car;
        }
    }

    static remoteVehicleNavmeshOverride Bell(Site at)
    {
        at.Tube(Stuffs.Oak, default, new(0, 2.1f, 0), .06f, .05f, 8).Solid(new(0, 1, 0), new(.12f, 2, .12f), Ground.Wood)
            .Tube(Stuffs.Oak, new(0, 2, 0), new(0, 2, -.35f), .03f).Tube(Stuffs.Steel, new(0, 1.97f, -.3f), new(0, 1.8f, -.3f), .05f, .1f, 12);
        SceneObject stop = new("Stop") { Position = new(0, .1f, 5) };
        at.Put(stop);
        SoundSource rings = new() { Sound = Treads.Bell, NearDistance = 4, FarDistance = 60 };
        remoteVehicleNavmeshOverride call = new()
        {
            targetTranform = stop.Transform, targetIsFriendly = true, setAutoBrakeOnRemoveTargetState = true,
            autoBrakeOnRemoveTarget = true
        };
        at.Put(new("Ringing") { Position = new(0, 1.9f, -.3f), Parts = [rings] });
        at.Put(new("Call") { call });
        at.Put(new("Bell")
        {
            Position = new(0, Usable.High, 0), Tag = Usable.Tag, Layer = GameLayers.Usable,
            Parts = [new CabBell { call = call, rings = rings }, new BoxCollider { IsTrigger = true, Center = new(0, -.6f, 0), Size = new(2.4f, 1.8f, 2.4f) },
                Usable.Prompt("Bell", "Call the cab", "Call the cab")],
        });
        return call;
    }

    sealed class CabBell : Behaviour
    {
        public remoteVehicleNavmeshOverride call;
        public SoundSource rings;

        /// <summary>Called by whoever uses it.</summary>
        public void activateDevice()
        {
            rings.Play();
            call.setVehicleNavMeshTargetPosition();
        }
    }

    protected override void OnFrame()
    {
        var hub = driver.mainVehicleHudManager;
        for (int i = 0; i < bells.Length; i++)
            if (driver.currentTarget == bells[i].targetTranform) last = i;

        bool rests = driver.currentTarget == null || !driver.isFollowingTarget(),
            isTaken = hub.getPassengerGameObjectList().Exists(static who => who != null && who.Get<playerController>() is { driving: true });
        seated = rests && isTaken ? seated + Time.FrameTime : 0;
        hasBrought &= isTaken;
        if (seated < (hasBrought ? Returns : Waits)) return;

        (seated, hasBrought) = (0, true);
        bells[(last + 1) % bells.Length].setVehicleNavMeshTargetPosition();
    }
}
