using System.Globalization;

namespace HollowHunt.Tests;

/// <summary>Walks up to whatever can be used, from all sides, presses the key that he is told, and notes where nothing comes of it.</summary>
/// <remarks>Something came of it when he is at something else than before, or when anything around can be seen, read or heard that wasn't.</remarks>
public sealed class Customer(string scene, bool ownEyes)
{
    /// <summary>Seconds in which a thing answers, and in which he sits in the saddle.</summary>
    const float Answers = 2.5f, Mounts = 10;
    /// <summary>Metres around a thing in which something may come of it, and from which nobody reaches it any more.</summary>
    const float Around = 4, Far = 3.4f;
    /// <summary>Metres from which he surely reaches it.</summary>
    const float Near = 1.8f;

    readonly HashSet<string> usual = [], heard = [];
    /// <summary>What moves or changes by itself.</summary>
    readonly HashSet<object> restless = [];
    /// <summary>Seconds for which words stand there, and where he has read the last ones.</summary>
    const float Told = 5;
    Label answer;
    playerComponentsManager who;

    public int Presses { get; private set; }
    /// <summary>The steps that lead there, and what is wrong.</summary>
    public List<string> Faults { get; } = [];
    /// <summary>Presses and what came of them, for whoever wants to know.</summary>
    public Action<string> Says { get; init; } = static _ => { };
    /// <summary>Large places can be shared out: he tries every so manyeth thing, beginning with this one.</summary>
    public (int First, int Of) Share { get; init; } = (0, 1);

    playerController Body => who.mainPlayerController;
    usingDevicesSystem Hands => who.mainUsingDevicesSystem;
    bool IsThere => Scenes.Current.Name == scene && who != null && !Body.isDead;
    /// <summary>He uses nothing so soon after a page that explained something to him.</summary>
    const float Deaf = .6f;

    bool IsBusy => Body.driving || Body.usingDevice || Body.playerMenuActive || !Body.canMove;

    /// <param name="ofAKind">How many of those that say the same.</param>
    /// <param name="sides">Of each thing.</param>
    /// <param name="steps">Metres from the nearest place where he can stand, each of which he tries.</param>
    public void TryAll(int ofAKind, int sides, params float[] steps)
    {
        var begins = Mixer.Begins;
        Mixer.Begins = (sound, _) => heard.Add(sound.Name);
        try
        {
            if (!Enter()) return;

            // they are others after loading, in the same places
            var things = Things().GroupBy(static thing => (thing.deviceName, thing.deviceAction)).SelectMany(kind => kind.Take(ofAKind))
                .Where((_, i) => i % Share.Of == Share.First)
                .Select(static thing => (thing.Name, thing.Transform.Position, Aside(thing))).ToList();
            foreach (var (name, place, first) in things)
                for (int side = 0; side < sides; side++)
                    foreach (float step in steps)
                    {
                        if (!IsThere && !Enter()) return;

                        // taken, or gone elsewhere
                        var thing = Things().Where(one => one.Name == name).MinBy(one => Vector3.Distance(one.Transform.Position, place));
                        if (thing == null || Vector3.Distance(thing.Transform.Position, place) > Far) continue;

                        Try(thing.Transform.Position, ((first + side * 3) % 8 + side / 8 * .5f) * 45, step);
                    }
        }
        finally { Mixer.Begins = begins; }
    }

    /// <summary>Once he has stood before a thing, it may know him from then on. So he first comes from where he reaches it without that.</summary>
    /// <returns>Which of eight sides.</returns>
    static int Aside(deviceStringAction thing)
    {
        var place = thing.Transform.Position;
        var before = thing.Get<Collider>()?.Bounds.Center ?? place;
        return Enumerable.Range(0, 8).MaxBy(side =>
            Stand(place, side * 45, 0) is { } spot && (spot - place).OnPlane(Vector3.Up).Length() < Near ? Vector3.Distance(spot, before) : 0);
    }

    static IEnumerable<deviceStringAction> Things() =>
        Scenes.FindAll<deviceStringAction>().Where(static thing => thing.SceneObject.Tag is Usable.Tag or Usable.Vehicle);

    /// <summary>Loads the scene, and learns what is to be seen and heard there while nobody does anything.</summary>
    bool Enter()
    {
        Devices.ReleaseAll();
        // one that was asked for before may still come
        for (int i = 0; i < 3 && (i == 0 || !IsThere); i++)
        {
            Scenes.Load(scene);
            Run(1.5f);
            who = Scenes.FindAll<playerController>().Find(static one => one.IsPlayed)?.Get<playerComponentsManager>();
        }
        Languages.Choose(0);
        if (!IsThere || Hands == null)
        {
            Faults.Add($"{scene}: nobody to play");
            return false;
        }
        if (SeesByHimself != ownEyes) Play("key V\nwait 1.5");
        if (SeesByHimself != ownEyes) return false;

        heard.Clear();
        restless.Clear();
        foreach (var somebody in Scenes.FindAll<Animator>()) restless.UnionWith(somebody.SceneObject.GetAllBelow<Transform>(inactiveToo: true));
        Play("key W .4\nkey S .4");
        var before = Look(null);
        for (int i = 0; i < 4; i++)
        {
            Run(.5f);
            var now = Look(null);
            restless.UnionWith(now.Except(before).Select(static seen => seen.What));
            before = now;
        }
        usual.UnionWith(heard);
        return true;
    }

    bool SeesByHimself => who.mainPlayerCamera is { } eyes && (eyes.isFullBodyAwarenessActive() || eyes.isFirstPersonActive());

    void Try(Vector3 thing, float angle, float step)
    {
        if (Stand(thing, angle, step) is not { } place) return;

        var way = thing - place;
        string at = string.Create(CultureInfo.InvariantCulture,
            $"at {place.X:0.00} {place.Y + .02f:0.00} {place.Z:0.00} {MathF.Atan2(way.X, way.Z) * Maths.Degrees:0}");
        Play($"{at}\nwait {Deaf}");
        if (IsThere && IsBusy && IsLetGo(at)) Run(Deaf);
        if (!IsThere || IsBusy || Vector3.Distance(Body.Transform.Position, place) > .5f || Offered is not { } found) return;

        // he may be told the same once more
        for (float passed = 0; passed < Told && answer is { IsDestroyed: false, ActiveAndEnabled: true }; passed += .3f) Run(.3f);
        answer = null;
        if (!IsThere) return;

        var before = Look(found.Transform.Position);
        Run(.4f);
        var calm = Look(found.Transform.Position);
        HashSet<object> moving = [.. calm.Except(before).Select(static seen => seen.What), .. restless];
        // something may be explained to him just now
        if (!IsThere || IsBusy || Offered != found) return;

        // some have keys of their own; one shakes a head, one takes his time, and one shows something on a screen, which he doesn't see
        var prompt = found.Get<deviceStringAction>();
        if (prompt is { useMultipleInteraction: true } or { deviceName: "Rattle" or "Volunteer" or "Rays" }) return;

        string what = $"{at}: {Hands.currentDeviceActionText} {prompt?.deviceName}";
        heard.Clear();
        Presses++;
        float held = prompt is { useHoldInteractionButton: true } ? prompt.holdInteractionButtonDuration + .2f : .1f;
        // some have no free seat but beside the driver
        string key = Seats is { vehicleFullPanel.ActiveInScene: true, vehicleDriverIconPanel.Active: false } ? "P" : "E";
        Play(string.Create(CultureInfo.InvariantCulture, $"key {key} {held}"));
        bool isRidden = found.Tag == Usable.Vehicle || found.Get<QorvelRiderSocketSystem>() != null;
        string came = null;
        for (float passed = 0; came == null && passed < (isRidden ? Mounts : Answers); passed += .3f)
        {
            Run(.3f);
            came = !IsThere ? "leads elsewhere" : Body.driving ? "rides" : isRidden ? null : IsBusy ? "is busy"
                : Seen() is var seen && Heard() is { } sound ? sound : seen;
        }
        Says($"{what}: {came ?? "nothing"}");
        if (came == null) Faults.Add($"{what}: nothing comes of it; {Play("tell")}");
        if (IsThere) IsLetGo(what);

        // whoever has run is out of breath
        string Heard() => heard.FirstOrDefault(sound => !sound.StartsWith("breath") && !sound.StartsWith("heart") && !usual.Contains(sound));
        string Seen()
        {
            var now = Look(found == null ? thing : found.Transform.Position);
            now.SymmetricExceptWith(calm);
            object other = now.FirstOrDefault(seen => !moving.Contains(seen.What)).What;
            answer = now.Select(static seen => seen.What).OfType<Label>().FirstOrDefault(label => !moving.Contains(label) && !label.IsDestroyed);
            return other switch { null => null, Component { IsDestroyed: false } part => part.Name, _ => "something is gone" };
        }
    }

    /// <summary>What he would use now, if he is told so.</summary>
    SceneObject Offered => Hands.iconButtonActive || Seats is { vehicleFullPanel.ActiveInScene: true } ? Hands.objectToUse : null;
    vehicleInteractionPanelSystem Seats => Body.Get<vehicleInteractionPanelSystem>();

    /// <summary>By the same key, which also goes on with a talk, by that which ends one, or by that which closes pages.</summary>
    bool IsLetGo(string what)
    {
        foreach (string key in (string[])["", .. Enumerable.Repeat("key E", 10), "key Backspace 1.5", "key Escape", "key Escape"])
        {
            if (IsThere && IsBusy) Play(key);
            for (float passed = 0; passed < 1.5f; passed += .3f)
            {
                if (!IsThere) return false;
                if (!IsBusy) return true;

                Run(.3f);
            }
        }
        Faults.Add($"{what}: doesn't let go of him; {Play("tell")}");
        who = null;
        return false;
    }

    /// <returns>The nearest place on that side where there is room for him, or one so many steps behind it.</returns>
    public static Vector3? Stand(Vector3 thing, float angle, float step)
    {
        Vector3 side = new(MathF.Sin(angle * Maths.Radians), 0, MathF.Cos(angle * Maths.Radians));
        for (float away = .5f; away < Far; away += .15f)
            if (Room(thing + side * away) is { } place) return step == 0 ? place : Room(thing + side * (away + step));
        return null;

        static Vector3? Room(Vector3 above) =>
            Physics.Ray(above + Vector3.Up * .2f, -Vector3.Up, out var ground, 3, GameLayers.Ground, triggers: false)
            && !Physics.TouchesCapsule(ground.Point + Vector3.Up * .5f, ground.Point + Vector3.Up * 1.5f, .33f,
                GameLayers.Ground | 1 << GameLayers.Characters, false) ? ground.Point : null;
    }

    /// <summary>All that is to be seen and read around a place, or anywhere, how he looks and how he sees; but not how he moves, nor his prompt.</summary>
    HashSet<(object What, int How)> Look(Vector3? middle)
    {
        HashSet<(object, int)> seen = [];
        var (own, prompt) = (who.Transform.Root, Hands.iconButton?.Transform);
        foreach (var label in Scenes.FindAll<Label>())
            if (prompt == null || !label.Transform.IsBelow(prompt)) seen.Add((label, label.Shown?.GetHashCode() ?? 0));
        foreach (var camera in Scenes.FindAll<Camera>()) seen.Add((camera, camera.Enabled ? 1 : 0));
        foreach (var lamp in Scenes.FindAll<Light>())
            if (IsNear(lamp.Transform)) seen.Add((lamp, lamp.Enabled ? (int)MathF.Round(lamp.Intensity * 10) : -1));
        foreach (var part in Scenes.FindAll<Transform>())
            if (IsNear(part) && part.Root != own) seen.Add((part, HashCode.Combine(Rough(part.Position), Rough(part.Forward), Rough(part.Up))));
        foreach (var drawn in who.Transform.Root.SceneObject.GetAllBelow<MeshRenderer>()) seen.Add((drawn, HashCode.Combine(drawn.Material, drawn.Enabled)));
        foreach (var picture in Scenes.FindAll<ScreenEffects>())
            seen.Add((picture, HashCode.Combine(picture.Blocks, picture.Saturation, picture.Tint, picture.Split, picture.Noise, picture.Vignette)));
        if (Atmosphere.Current is { } air) seen.Add((air, air.AmbientAround.GetHashCode()));
        // what is done to him: he lends an arm, is quicker than himself, or moves as in an old film
        seen.Add((who, who.SceneObject.GetAllBelow<Transform>().Count(static part => part.LocalScale.X < .1f)));
        foreach (var part in who.SceneObject.GetAll<Behaviour>())
            if (part is simpleBulletTimeOnCharacterEffect { effectActive: true } or pauseAnimationSystem { pauseAnimationActive: true }) seen.Add((part, 1));
        return seen;

        bool IsNear(Transform part) => middle is not { } place || Vector3.DistanceSquared(part.Position, place) < Around * Around;
        static (int, int, int) Rough(Vector3 value) => ((int)MathF.Round(value.X * 50), (int)MathF.Round(value.Y * 50), (int)MathF.Round(value.Z * 50));
    }

    /// <returns>What it tells.</returns>
    static string Play(string steps)
    {
        string told = "";
        Hands hands = new(steps) { Says = line => told = line };
        try
        {
            while (hands.GoOn()) GameLoop.Frame(HollowHunt.Hands.FrameTime);
        }
        catch (HandsException) { } // he has been taken elsewhere
        return told;
    }

    static void Run(float seconds)
    {
        for (float left = seconds; left > 0; left -= HollowHunt.Hands.FrameTime) GameLoop.Frame(HollowHunt.Hands.FrameTime);
    }
}
