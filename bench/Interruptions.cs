namespace HollowHunt.Bench;

/// <summary>Holds each key of a scene while it presses each other one, and asks whether one can walk, look around and use things afterwards.</summary>
/// <remarks>
/// <c>bench/run Interruptions</c> does so in the Yard and on the Test Track, on foot, armed and at the wheel, which takes minutes each;
/// <c>"Test Track" armed</c> in one place and way, and <c>"Test Track" foot O Space</c> plays one pair and tells it step by step.
/// Whoever is free plays the next pair in the same scene, and whoever isn't tries his in a new one.
/// What a mode or a menu holds for good reason a player can end with Escape or with the same keys:
/// only who is held after that as well is stuck.
/// </remarks>
sealed class Interruptions : Room
{
    const float Frame = 1 / 60f;
    const int Programs = 6;

    /// <summary>Metres within which a place lives.</summary>
    const float Far = 25;

    // the Yard has no cars
    static readonly string[] places = ["Test Track", "Yard"], ways = ["foot", "armed", "wheel"];

    playerController who;
    Vector3 home;

    public override void Measure()
    {
        string place = Wishes.ElementAtOrDefault(0) ?? "", way = Wishes.ElementAtOrDefault(1) ?? "";
        Scenes.BuildList.AddRange(SceneList.All);
        if (Wishes.Length > 3) Tell(place, way, Enum.Parse<KeyCode>(Wishes[2], true), Enum.Parse<KeyCode>(Wishes[3], true));
        else if (Wishes.Length > 2) PlayShare(place, way, int.Parse(Wishes[2]));
        else
            foreach (string scene in places.Where(p => p.Contains(place, StringComparison.OrdinalIgnoreCase)))
                foreach (string how in ways.Where(w => w.Contains(way, StringComparison.OrdinalIgnoreCase) && (w != "wheel" || scene != "Yard")))
                    Figure($"{scene}, {how}: pairs of keys that hold one for good", Divide(scene, how), 0, "");
    }

    int Divide(string scene, string way)
    {
        int stuck = 0;
        Share(Programs, part => [scene, way, $"{part}"], line =>
        {
            if (!line.StartsWith("Held")) return;

            Console.WriteLine($"{scene}, {way}: {line}");
            Interlocked.Increment(ref stuck);
        });
        return stuck;
    }

    void PlayShare(string scene, string way, int part)
    {
        var keys = Controls.Pages(Capability.WithEveryKey).SelectMany(page => page.Actions).Select(action => action.Key)
            .Where(key => key != KeyCode.None).Distinct().ToList();
        for (int pair = part; pair < keys.Count * keys.Count; pair += Programs)
        {
            var (held, pressed) = (keys[pair / keys.Count], keys[pair % keys.Count]);
            if (held != pressed && Play(scene, way, held, pressed) is { } why) Console.WriteLine($"Held after {held} and {pressed}: {why}");
        }
    }

    void Tell(string scene, string way, KeyCode held, KeyCode pressed)
    {
        Log.Written += static (level, text) => { if (level == LogLevel.Info) Console.WriteLine(text); };
        tells = true;
        Console.WriteLine(Play(scene, way, held, pressed) ?? "free");
    }

    bool tells;

    /// <returns>What he can't do any more, or null.</returns>
    string Play(string scene, string way, KeyCode held, KeyCode pressed)
    {
        if (who != null && way != "wheel")
        {
            if (!who.driving) who.Get<playerComponentsManager>().Arrive(home, who.Transform.Rotation);
            Run(.2f);
            if (Try(way, held, pressed) == null) return null;
        }
        Begin(scene);
        return Try(way, held, pressed);
    }

    string Try(string way, KeyCode held, KeyCode pressed)
    {
        if (way == "armed" && who.Get<playerComponentsManager>().mainPlayerWeaponsManager is { } guns && !guns.isUsingWeapons()) Tap(KeyCode.Tab, .1f, 1);
        if (way == "wheel")
        {
            Tap(KeyCode.E, .1f, 0);
            for (float passed = 0; !who.driving && passed < 6; passed += Frame) GameLoop.Frame(Frame);
            if (!who.driving) return "never got into the car";

            Tap(KeyCode.W, .5f, 0);
        }

        Devices.Press(held);
        Run(.35f);
        Tap(pressed, .1f, .1f);
        Devices.Release(held);
        Run(1);

        string why = Missing();
        // as a player would who wants his hands back: out of the menu, the same key again, down from the air, wait
        foreach (var key in (KeyCode[])[KeyCode.Escape, pressed, held, KeyCode.B, KeyCode.Escape, held, KeyCode.E, KeyCode.Space, KeyCode.None])
        {
            if (why == null) return null;

            Say($"{why}; then {key}");
            // whoever has flown off is brought back at the end of the scene
            if (key == KeyCode.None) Run(45);
            else if (key != KeyCode.Escape || Scenes.Find<gameManager>() is not { gamePaused: true }) Tap(key, .1f, 1);
            if (Time.Scale == 0) Tap(KeyCode.Escape, .1f, .3f);
            why = Missing();
        }
        return why == null ? null : $"{why} [{who?.Claims}]";
    }

    void Begin(string scene)
    {
        Devices.ReleaseAll();
        Chance.Seed(1);
        Scenes.Load(scene);
        GameLoop.Frame(Frame);
        who = Qorvel_Utils.findMainPlayerOnScene()?.Get<playerController>();
        home = who.Transform.Position;
        // what is far away only takes time
        foreach (var part in Scenes.FindAll<Behaviour>())
            if (part is not (NavSurface or SceneEnd) && IsFar(part)) part.Enabled = false;
        foreach (var body in Scenes.FindAll<Body>())
            if (IsFar(body)) body.SceneObject.Active = false;
        Run(.6f);
    }

    bool IsFar(Component part) =>
        part.Transform.Root != who.Transform.Root && Vector3.Distance(part.Transform.Position, who.Transform.Position) > Far;

    string Missing()
    {
        if (!IsHere()) return "nobody there";

        for (float passed = 0; who.isDead && passed < 12; passed += Frame) GameLoop.Frame(Frame);
        if (who.isDead) return "dead";
        if (!Looks()) return "can't look";

        if (who.driving && !GetsOut()) return "can't get out";
        if (!Walks()) return "can't walk";
        if (!IsHere() || !Uses()) return "can't use things";

        // it was a car that he used
        return who is { driving: true } && !GetsOut() ? "can't get out again" : null;
    }

    /// <summary>Another scene may have come.</summary>
    bool IsHere()
    {
        if (who == null) who = Qorvel_Utils.findMainPlayerOnScene()?.Get<playerController>();
        return who != null;
    }

    bool Looks()
    {
        var eye = who.playerCameraManager is playerCamera rig ? rig.getMainCamera().Transform : who.mainCameraTransform;
        foreach (int side in (int[])[1, -1])
        {
            var before = eye.Rotation;
            for (int i = 0; i < 12; i++)
            {
                Devices.MoveMouse(new(side * 20, 0));
                GameLoop.Frame(Frame);
            }
            if (Quaternion.Angle(before, eye.Rotation) > 2) return true;
        }
        return false;
    }

    bool GetsOut()
    {
        Tap(KeyCode.E, .1f, 0);
        for (float passed = 0; (who.driving || who.actionActive) && passed < 12; passed += Frame) GameLoop.Frame(Frame);
        if (who.driving) return false;

        Run(.5f);
        return Looks();
    }

    bool Walks()
    {
        foreach (var key in (KeyCode[])[KeyCode.W, KeyCode.S, KeyCode.A])
        {
            var before = who.Transform.Position;
            Tap(key, .7f, .1f);
            if (who == null || Vector3.Distance(before, who.Transform.Position) is > .5f and < 12) return true;
        }
        return false;
    }

    bool Uses()
    {
        var up = who.Transform.Up;
        SceneObject thing = new("Bell")
        {
            Tag = Usable.Tag, Layer = GameLayers.Usable,
            Parts = [new Bell(), new BoxCollider { IsTrigger = true, Size = new(.8f) }, Usable.Prompt("Bell", "Ring", "Ring")],
        };
        thing.Transform.SetPose(who.Transform.Position + up * Usable.High + who.Transform.Forward * .9f, who.Transform.Rotation);
        Scenes.Current.Add(thing);
        Run(.15f);
        bool used = false;
        for (int i = 0; i < 3 && !used; i++)
        {
            Tap(KeyCode.E, .1f, .2f);
            // a car beside him is as good, or a gate
            used = thing == null || who == null || thing.Get<Bell>().rang || who.actionToGetOnVehicleActive || who.driving;
        }
        if (thing != null) thing.Destroy();
        return used;
    }

    void Say(string text)
    {
        if (!tells) return;

        string sits = who is { driving: true } ? ", at the wheel" : "";
        Console.WriteLine($"{text,-30} {Time.Now:0.0} s, {who?.Transform.Position:0.0}{sits} [{who?.Claims}]");
    }

    void Tap(KeyCode key, float seconds, float after)
    {
        Devices.Press(key);
        Run(seconds);
        Devices.Release(key);
        Run(after);
        Say($"  {key}");
    }

    static void Run(float seconds)
    {
        for (int frames = (int)MathF.Round(seconds / Frame); frames > 0; frames--) GameLoop.Frame(Frame);
    }

    sealed class Bell : Behaviour
    {
        public bool rang;

        public void activateDevice() => rang = true;
    }
}
