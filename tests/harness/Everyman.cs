using System.Globalization;
using System.Text.RegularExpressions;

namespace HollowHunt.Tests;

/// <summary>What somebody has lived through before he comes into a scene.</summary>
public enum Past
{
    None,
    /// <summary>He has begun a life in the village and was struck there.</summary>
    Hurt,
    /// <summary>He has learnt there all that can be learnt.</summary>
    Learnt,
    /// <summary>He learns all of it only once he is there.</summary>
    Learns,
}

/// <summary>Does what everybody does everywhere, on a floor of his own high above the place, where nothing is in his way.</summary>
public sealed partial class Everyman(string scene, Past past)
{
    const float Up = 60;

    /// <summary>A tenth more or less is the same, and so is so little.</summary>
    const float Nearly = .12f;

    /// <summary>A name, steps parted by ";" ("from" is a place on his floor), what is looked at, and what usually comes of it.</summary>
    public sealed record Deed(string Name, string Steps, Func<Everyman, float> Looks, float Usually)
    {
        public bool TakesLong { get; init; }
    }

    public static readonly Deed[] Deeds =
    [
        new("is healed", "", static who => who.Health, 100),
        new("walks", "key W 1", static who => who.Way, 3.6f),
        new("runs", "down LeftShift; key W 1", static who => who.Way, 5.9f),
        new("runs for long", "down LeftShift; key W 6", static who => who.Way, 39) { TakesLong = true },
        new("jumps", "key Space .15; wait 1", static who => who.highest, 1),
        new("jumps as he runs", "down LeftShift; down W; wait .8; key Space .15; wait 1", static who => who.highest, 1),
        new("jumps onto a crate", "from 10 0 .6; down W; wait .2; key Space .15; wait .3; up W; wait 1", static who => who.High, 1),
        new("crouches", "key C; wait .5; key C; wait .5", static who => who.lowest, .8f),
        new("leans", "key Q .6; wait .5", static who => who.aside, .25f),
        new("looks back", "key X .6; wait .5", static who => who.turned, 165),
        new("turns round", "key RightShift; wait 1", static who => who.turned, 180),
        new("changes his view", "key V; wait 1.2; key V; wait 1.2", static who => who.aside, 2.3f),
        new("lights his lamp", "key F; wait .3; key F; wait .3", static who => who.switched, 1),
        new("is struck", "hurt 22; wait .5", static who => who.Lost, 22),
        new("is struck hard, and rests", "hurt 60; wait 14", static who => who.Lost, 60) { TakesLong = true },
        new("falls 6 m", "from 0 6 0; wait 2", static who => who.Lost, 25),
        new("falls 14 m", "from 0 14 0; wait 3", static who => who.Lost, 60) { TakesLong = true },
        new("pauses", "key Escape; wait .6; key Escape; wait .6", static who => who.stood, 1),
    ];

    /// <summary>What comes out otherwise on purpose, and where.</summary>
    static readonly (string Deed, string Where, float Comes)[] meant =
    [
        // seen by a camera of the place
        ("leans|looks back|turns round|changes his view", "^(From above|From the side|Apart together|Street for two)", 0),
        // along a line, to the left and right
        ("walks|runs|runs for long|jumps onto a crate", "^(From the side|Street for two)", 0),
        // one is there to fall
        ("falls.*", "^Gravity", 0),
        // skills, with one step of each
        ("is healed", "Learn", 120), ("jumps|jumps as he runs", "Learn", 1.17f), ("is struck hard, and rests", "Learn", 44),
        ("falls 6 m", "Learn", 16), ("falls 14 m", "Learn", 39),
    ];

    playerComponentsManager hub;
    Vector3 floor, from, eye, ahead;
    float health, highest, lowest, turned, aside, switched, stood, tall;
    bool isLit;

    playerController Body => hub.mainPlayerController;
    Transform Eye => hub.mainPlayerCamera.mainCamera.Transform;
    Light Lamp => hub.mainPlayerCamera.SceneObject.GetBelow<Flashlight>()?.SceneObject.Get<Light>();

    float Health => hub.mainHealth.healthAmount;
    float Lost => health - Health;
    float Way => (Body.Transform.Position - from).WithY(0).Length();
    float High => Body.Transform.Position.Y - from.Y;
    bool IsThere => hub != null && !hub.IsDestroyed && !Body.isDead;

    /// <returns>False where nobody is played.</returns>
    public bool Enter()
    {
        Devices.ReleaseAll();
        Settings.TriesOut = true;
        Chance.Seed(1);
        if (past != Past.None) Live();
        Scenes.Load(scene);
        Run(.3f);
        if (!Find()) return false;

        foreach (var end in Scenes.FindAll<SceneEnd>()) end.Enabled = false;
        floor = Body.Transform.Position + new Vector3(0, Up, 0);
        Site site = new();
        site.Block(Stuffs.Oak, new(0, -.5f, 0), new(90, 1, 90), Ground.Wood).Block(Stuffs.Oak, new(10, .5f, 3), new(4, 1, 2), Ground.Wood);
        Scenes.Current.Add(new("Floor") { Position = floor, Parts = [.. site.Finish()] });
        Scenes.Find<StartOfHunt>()?.Begin();
        Run(1);
        if (past != Past.Learns) return true;

        LearnAll();
        Run(8);
        return true;
    }

    /// <summary>A day in the village; then he rings.</summary>
    void Live()
    {
        Scenes.Load(VillageByDay.Name);
        Run(1.5f);
        Find();
        if (past == Past.Learnt) LearnAll();
        if (past == Past.Hurt) Play("hurt 62");
        Run(.2f);
        hub.mainSaveGameSystem.saveGameWhenReturningHomeMenu();
        MainMenu.takesAlong = hub.mainSaveGameSystem.Newest().saveNumber;
        new saveGameInfoHelper().storeSaveNumberOnPlayerPrefs(MainMenu.takesAlong);
    }

    /// <summary>Skills that one buys, too.</summary>
    void LearnAll()
    {
        var skills = hub.mainPlayerSkillsSystem.skillCategoryInfoList.SelectMany(static tree => tree.skillInfoList);
        foreach (string skill in skills.Select(static skill => skill.Name).ToArray()) Learning.Learn(hub.SceneObject, skill);
    }

    bool Find() => (hub = Scenes.FindAll<playerController>().Find(static one => one.IsPlayed)?.Get<playerComponentsManager>()) != null;

    /// <returns>What comes out otherwise than it should, or null.</returns>
    public string Do(Deed deed)
    {
        if (!IsThere) Enter();
        Rest();
        from = Body.Transform.Position;
        (eye, ahead) = (Eye.Position - from, Eye.Forward);
        (health, tall) = (Health, Body.capsule.Height);
        isLit = Lamp?.Enabled == true;
        highest = lowest = turned = aside = switched = stood = 0;
        Play(deed.Steps, Look);
        float comes = deed.Looks(this), should = Expected(deed);
        return MathF.Abs(comes - should) <= MathF.Max(Nearly, should * .1f) ? null
            : string.Create(CultureInfo.InvariantCulture, $"{scene}, {past}: {deed.Name}, {comes:0.0} instead of {should:0.0}");
    }

    float Expected(Deed deed)
    {
        foreach (var (name, where, comes) in meant)
            if (Regex.IsMatch(deed.Name, $"^({name})$") && Regex.IsMatch($"{scene}, {past}", where)) return comes;
        return deed.Usually;
    }

    void Look()
    {
        if (!IsThere) return;

        var at = Body.Transform.Position;
        highest = MathF.Max(highest, at.Y - from.Y);
        lowest = MathF.Max(lowest, tall - Body.capsule.Height);
        turned = MathF.Max(turned, Vector3.Angle(ahead, Eye.Forward));
        aside = MathF.Max(aside, Vector3.Distance(eye, Eye.Position - at));
        if (Lamp != null && Lamp.Enabled != isLit) switched = 1;
        if (Time.Scale == 0) stood = 1;
    }

    /// <summary>Closes what is open, stands up and is well again.</summary>
    void Rest()
    {
        Devices.ReleaseAll();
        Run(.1f);
        for (int i = 0; i < 4 && (Time.Scale == 0 || (hub.Now & While.World) == 0); i++) Play("key Escape; wait .5");
        if (Time.Scale == 0 || Body.driving || (hub.Now & While.World) == 0) Enter();
        if (Body.crouching) Play("key C; wait .4");
        Play("from 0 0 0");
        hub.mainHealth.getHealth(hub.mainHealth.maxHealthAmount);
        Run(.6f);
    }

    void Play(string steps, Action looks = null)
    {
        foreach (string each in steps.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            Hands hands = new(each.StartsWith("from ") ? Place(each.Split(' ')) : each);
            while (hands.GoOn())
            {
                GameLoop.Frame(Hands.FrameTime);
                looks?.Invoke();
            }
        }

        string Place(string[] words)
        {
            var at = floor + new Vector3(Number(words[1]), Number(words[2]) + .02f, Number(words[3]));
            return string.Create(CultureInfo.InvariantCulture, $"at {at.X:0.00} {at.Y:0.00} {at.Z:0.00} 0");
        }

        static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);
    }

    static void Run(float seconds)
    {
        for (float passed = 0; passed < seconds; passed += Hands.FrameTime) GameLoop.Frame(Hands.FrameTime);
    }
}
