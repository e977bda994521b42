using System.Globalization;

namespace HollowHunt.Tests;

/// <summary>Gets into one thing, does another in the middle of it, leaves both as a player would, and tells what isn't with him as before.</summary>
/// <param name="scene">In which he plays.</param>
/// <param name="home">Where he is compared with himself, as the step "at" wants it.</param>
public sealed partial class Visitor(string scene, string home)
{
    /// <summary>Metres from a thing at which he stands before he uses it, and sides from which he tries.</summary>
    const float Before = .4f;
    const int Sides = 8;

    /// <summary>Presses that a player makes before he gives up, and metres beyond which nobody belongs.</summary>
    const int Patience = 18;
    const float Deep = -30, Far = 900;

    /// <summary>The first slot, also where the one for the way home has moved it up.</summary>
    internal static readonly string[] Save = ["key F5", "wait 1", "click 640 230", "wait .5", "click \"Save\"", "wait .5"],
        Load = ["click 640 230", "wait .2", "click \"Load\"", "wait .5", "click \"Load it\"", "wait 4"];

    readonly HashSet<string> errors = [];
    playerComponentsManager hub;
    string[] himself;
    string able;

    playerController Body => hub.mainPlayerController;

    /// <summary>All that he has done since the scene began; hands play it again.</summary>
    public List<string> Steps { get; } = [];

    /// <summary>Begins the scene, and looks at himself.</summary>
    /// <returns>What is otherwise than when it first began, or null.</returns>
    public string Enter()
    {
        Devices.ReleaseAll();
        // as for whoever plays it by hands
        Settings.TriesOut = true;
        Chance.Seed(1);
        Scenes.Load(scene);
        Languages.Choose(0);
        Steps.Clear();
        hub = null;
        // a gamepad lies there
        Do("axis RightX 0");
        Do("wait 1.5");
        Find();
        // whoever begins with bare hands has little to get into, and is told of each thing that he learns
        if (Body.Get<Learning>() != null) Play("learn; wait 8");
        Leave();
        var (first, could) = (himself, able);
        (himself, able) = (Looks(), Tries());
        errors.Clear();
        return first == null || Difference(himself, able, first, could) is not { Length: > 0 } other ? null : other;
    }

    /// <returns>What is wrong afterwards, or null. An empty text: he never got into the first thing.</returns>
    public string Meet(string into, string meanwhile)
    {
        var began = hub;
        Play(into);
        // a loaded game begins where he was
        if (hub != null && hub == began && Doing == calm) return "";

        Play(meanwhile);
        string told = Tell();
        Devices.ReleaseAll();
        Play("wait .5");
        Leave();
        if (!IsThere) return $"nobody is there; {told}";

        hub.mainHealth.getHealth(hub.mainHealth.maxHealthAmount);
        string other = Difference(Looks(), Tries(), himself, able);
        foreach (string error in errors) other += $"\n  {error}";
        errors.Clear();
        return other == "" ? null : $"{other}\n  meanwhile: {told}";
    }

    bool IsThere
    {
        get
        {
            if (hub == null) Find();
            return hub != null;
        }
    }

    void Find() => hub = Scenes.FindAll<playerController>().Find(static one => one.IsPlayed)?.Get<playerComponentsManager>();

    /// <summary>Steps of hands, parted by ";". "before", "on" and "corner" say a place by what is there, "saved" keeps the game and loads it.</summary>
    void Play(string steps)
    {
        foreach (string each in steps.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            if (!IsThere) return;

            if (each == "saved")
            {
                Play(string.Join(';', [.. Save, "answer \"Replace it\"", "wait .5", .. Load]).Replace("click \"", "answer \""));
                continue;
            }
            string[] words = each.Split(' ', 2);
            string step = words[0] switch
            {
                "on" => On(Trail.Spot(Enum.Parse<Stretch>(words[1]))),
                "corner" => InCorner(words[1]),
                "before" => Approach(words[1]),
                // only when it is there
                "answer" => Clickable.Find(words[1].Trim('"'), out _) == null ? $"click {words[1]}" : null,
                _ => each,
            };
            foreach (string one in step?.Split('\n') ?? []) Do(one);
        }
    }

    void Do(string step)
    {
        Steps.Add(step);
        Hands hands = new(step);
        try
        {
            while (hands.GoOn()) Frame();
        }
        catch (HandsException why)
        {
            Steps[^1] = $"# {step}: {why.Message}";
        }
    }

    void Frame()
    {
        try
        {
            GameLoop.Frame(Hands.FrameTime);
        }
        catch (Exception error)
        {
            errors.Add($"{error.GetType().Name}: {error.Message} {error.StackTrace?.Split('\n')[0].Trim()}");
        }
        if (hub != null && hub.Transform.Position is var at && !(at.Y > Deep && at.Length() < Far)) errors.Add("he has left the world");
    }

    static string Tell()
    {
        string told = "";
        Hands hands = new("tell") { Says = line => told = line };
        while (hands.GoOn()) GameLoop.Frame(Hands.FrameTime);
        return told;
    }

    static string On((Vector3 Place, float Yaw) spot) => At("Playground", spot.Place, spot.Yaw);

    /// <param name="words">Its name, and a place in it with where he looks.</param>
    static string InCorner(string words)
    {
        string[] all = words.Split(' ');
        float[] numbers = [.. all[^4..].Select(static word => float.Parse(word, CultureInfo.InvariantCulture))];
        return At(string.Join(' ', all[..^4]), new(numbers[0], numbers[1], numbers[2]), numbers[3]);
    }

    static string At(string corner, Vector3 place, float yaw)
    {
        var mark = Scenes.FindAll<CornerMark>().Find(mark => mark.exhibit.Name == corner).Transform;
        return Stand(mark.ToWorldPoint(place), mark.Angles.Y + yaw);
    }

    static string Stand(Vector3 place, float yaw) =>
        string.Create(CultureInfo.InvariantCulture, $"at {place.X:0.00} {place.Y + .02f:0.00} {place.Z:0.00} {yaw:0}\nwait .4");

    /// <summary>Goes round what is called so, until it is offered to him.</summary>
    string Approach(string name)
    {
        string way = null;
        foreach (var thing in Scenes.FindAll<deviceStringAction>().Where(thing => $"{thing.Name}: {thing.deviceAction} {thing.deviceName}".Contains(name))
            .OrderBy(thing => Vector3.Distance(thing.Transform.Position, hub.Transform.Position)).Take(3).ToArray())
            for (int side = 0; side < Sides; side++)
            {
                var place = thing.Transform.Position;
                if (Customer.Stand(place, side * 360 / Sides, Before) is not { } spot) continue;

                way = Stand(spot, MathF.Atan2(place.X - spot.X, place.Z - spot.Z) * Maths.Degrees);
                foreach (string step in way.Split('\n')) Try(step);
                if (hub.mainUsingDevicesSystem.objectToUse == thing.SceneObject) return way;
            }
        return way;

        void Try(string step)
        {
            Hands hands = new(step);
            while (hands.GoOn()) Frame();
        }
    }
}
