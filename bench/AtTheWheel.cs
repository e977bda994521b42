/*
 * Puts a driver into one vehicle after another and judges the loudness of three stretches of a
 * single recording. The wishes are split into a folder and names of vehicles, and Hear loads a
 * fresh scene for each vehicle that is wanted. Time passes only through the recording's Run, so
 * the order of key presses and calls to Listen decides what is heard in each stretch.
 */
namespace HollowHunt.Bench;

/// <summary>What a driver hears of his vehicle: at rest, while he asks all of it, and after he has let go; in LUFS.</summary>
/// <remarks>With a folder, as in <c>bench/run AtTheWheel /tmp</c>, a wave file of each is written into it; names choose some.</remarks>
sealed class AtTheWheel : Room
{
    const float Gets = 9, Rests = 3, Drives = 6;

    /// <summary>
    /// A wish with a slash is the folder and all others are names, so a folder beside the current
    /// one has to be written as ./out. Without any it is null, and no file is written.
    /// </summary>
    static string Folder => Array.Find(Wishes, wish => wish.Contains('/'));

    public override void Measure()
    {
        string[] names = [.. Wishes.Where(wish => !wish.Contains('/'))];
        foreach (var vehicle in Vehicles.All)
            if (names.Length == 0 || names.Contains(vehicle.Name)) Hear(vehicle);
    }

    void Hear(Vehicle kind)
    {
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(new(kind.Name, () => Scene(kind)));
        Scenes.Load(0);
        Recording recording = new() { Name = Folder is null ? null : kind.Name };
        recording.Run(1);
        var hub = Scenes.Find<vehicleHUDManager>();
        var driver = Scenes.Find<playerController>();
        hub.getIKDrivingSystem().setDriverExternally(driver.SceneObject);
        // Getting in takes time. The check after it stops the run, since otherwise an empty
        // vehicle would be measured as a quiet one.
        recording.Run(Gets);
        if (!driver.driving) throw new InvalidOperationException($"Nobody got into the {kind.Name}");

        float idle = Listen(Rests);
        bool flies = hub.mainVehicleController is airCraftController;
        // A plane gets a tap of G and no key that is held; what else flies first holds Space for
        // 1.5 s and then W like a car. A turret is turned with D.
        if (flies) Press(KeyCode.G, .1f);
        else if (hub.mainVehicleController is flyingController) Press(KeyCode.Space, 1.5f);
        var key = hub.mainVehicleController is turretController ? KeyCode.D : KeyCode.W;
        if (!flies) Devices.Press(key);
        recording.Run(Drives);
        float works = Listen(Rests);
        Devices.Release(key);
        recording.Run(1);
        float after = Listen(Rests);
        Within($"{kind.Name} at rest", idle, -50, -22, "LUFS");
        Within($"{kind.Name} at work", works, -30, -15, "LUFS");
        Within($"{kind.Name}: how much louder than at rest", works - idle, 2, 32, "dB");
        // a plane flies on by itself
        Within($"{kind.Name} let go", after, -50, kind.Berth == Berth.Airstrip ? works + 1 : -20, "LUFS");
        if (Folder != null) recording.Write(Folder);

        void Press(KeyCode key, float seconds)
        {
            Devices.Press(key);
            recording.Run(seconds);
            Devices.Release(key);
        }

        // Runs the recording on and rates only what was added: called at 10 s for 3 s, it rates 10
        // to 13.
        float Listen(float seconds)
        {
            float from = recording.Seconds;
            recording.Run(seconds);
            return recording.All.Between(from, recording.Seconds);
        }
    }

    static IEnumerable<SceneObject> Scene(Vehicle kind)
    {
        var made = kind.Make();
        made.Transform.Position = new(0, .1f, 0);
        var player = PlayerTemplate.Make(fromBehind: true, capabilities: Capability.All);
        // He stands .7 m beside the vehicle's flank: with a half width of 1 his X is -1.7.
        player.Transform.Position = new(-made.Get<vehicleHUDManager>().halfSize.X - .7f, 0, 0);
        Site site = new();
        // A boat needs depth, so the ground's top lies at -3 instead of 0, and a block whose top
        // is at 0 carries the player beside it.
        bool floats = made.Get<boatController>() != null;
        if (floats) Lake.Water(site.At(0, .1f, 0), new(900, 3, 900));
        return
        [
            .. floats ? site.Finish() : [], player, made, Controls.Manager(Capability.All),
            new("Ground") { Position = new(0, floats ? -3.5f : -.5f, 0), Parts = [new BoxCollider { Size = new(4000, 1, 4000) }] },
            .. floats ? [new("Step") { Position = new(player.Transform.Position.X, -.5f, 0), Parts = [new BoxCollider { Size = new(1, 1, 1) }] }]
                : (SceneObject[])[],
        ];
    }
}
