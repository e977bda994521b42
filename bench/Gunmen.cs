/*
 * Stages gunfights in a scene of its own and steps them at sixty frames to the game second. One
 * kind sets a single rooted gunman against a player steered from side to side, and compares the
 * share of hits with a range for that pace and distance. The other lets a crowd fight and takes
 * the processor time of a frame. Both load their scene through Begin first, and both refill health
 * each frame so that the fight goes on.
 */
namespace HollowHunt.Bench;

/// <summary>How often gunmen hit somebody who stands, walks or runs past them, and what thirty armed fighters cost.</summary>
/// <remarks>After the room's name: part of a gun's name.</remarks>
class Gunmen : Room
{
    const float Frame = 1 / 60f;

    /// <summary>How fast he goes, and the share of shots that should hit him at these distances.</summary>
    static readonly (string Way, float Pace, (float Far, float Least, float Most)[] Hits)[] ways =
    [
        ("stands", 0, [(5, 70, 100), (12, 35, 75), (23, 15, 45)]),
        ("walks", .5f, [(5, 40, 85), (12, 20, 60), (23, 5, 35)]),
        ("runs", 1, [(5, 15, 60), (12, 5, 30), (23, 1, 15)]),
    ];

    /// <summary>
    /// Without wishes both guns are measured and then the crowd with all arms. A first wish of
    /// "crowd" may be followed by the weapons to use.
    /// </summary>
    public override void Measure()
    {
        foreach (string gun in (string[])[Firearms.Pistol.Thing.Name, Firearms.Rifle.Thing.Name])
            if (gun.Contains(Wishes.FirstOrDefault() ?? "", StringComparison.OrdinalIgnoreCase))
                foreach (var (way, pace, hits) in ways)
                    foreach (var (far, least, most) in hits)
                        Measure(gun, way, pace, far, least, most);
        if (Wishes.Length == 0) Crowd([.. Fighter.Arms.Keys]);
        else if (Wishes[0] == "crowd") Crowd(Wishes.Length > 1 ? Wishes[1..] : [.. Fighter.Arms.Keys]);
    }

    void Measure(string gun, string way, float pace, float far, float least, float most)
    {
        const float lasts = 60;
        // Seeded before the scene is built, so building and shooting draw the same lots for each
        // way and distance.
        Chance.Seed(7);
        Begin(() => [.. Duel.Build(), Fighter.Make(gun, isFriend: false, new(0, 0, far), 180)]);
        var player = Scenes.FindAll<playerComponentsManager>().Find(hub => !hub.mainPlayerController.usedByAI);
        var mind = Scenes.Find<findObjectivesSystem>();
        // he stays where he is
        mind.Get<AINavMesh>().walkSpeed = 0;
        // With walking speed, random walk and FightMind all off, he keeps the distance that is
        // being measured.
        mind.Get<AIFireWeaponsSystemBrain>().randomWalkEnabled = mind.Get<FightMind>().Enabled = false;
        mind.enemyAlert(player.SceneObject);
        var fires = mind.Get<playerWeaponsManager>().weaponsList[0].weaponSystemManager;
        var life = player.mainHealth;

        int hits = 0;
        float lost = 0, side = 1;
        for (float passed = 0; passed < lasts; passed += Frame)
        {
            float before = life.healthAmount;
            float x = player.Transform.Position.X;
            // The sign comes from where he is, not from flipping side: at x = 4.1 it stays -1 for
            // as long as he is still outside, so he can't jitter at the edge.
            if (MathF.Abs(x) > 4) side = -MathF.Sign(x);
            player.mainPlayerInputManager.overrideInputValues(pace * side, 0, true);
            GameLoop.Frame(Frame);
            // A frame counts as one hit at most, however many bullets land in it, while lost takes
            // in the whole damage.
            if (life.healthAmount < before) hits++;
            lost += MathF.Max(0, before - life.healthAmount);
            // Refilled so that a minute of wounds doesn't add up to his death.
            life.healthAmount = life.maxHealthAmount;
        }
        int shots = fires.lastAmountOfFiredProjectiles;
        // 24 hits in 40 shots make 60 %. With no shot at all the divisor is 1 and the share 0,
        // below each range in the table.
        Within($"{gun} at {far} m, {way}: {shots} shots, {lost / lasts:0.0} a second lost", 100f * hits / Math.Max(shots, 1), least, most, "% hit");
    }

    void Crowd(string[] weapons)
    {
        Begin(() => [.. Skirmish.Build(15, weapons)]);
        var lives = Scenes.FindAll<Fighter>().ConvertAll(one => one.Get<health>());
        // until the compiler has seen which code is hot
        for (int i = 0; i < 600; i++) Fight();
        const int frames = 400;
        // Only these 400 frames are timed, so 2000 ms spent would be 5 ms a frame.
        double spent = ProcessorMilliseconds(() =>
        {
            for (int i = 0; i < frames; i++) Fight();
        });
        Figure("thirty armed fighters", spent / frames, 6, "ms a frame");

        void Fight()
        {
            // Healed before each frame, so the crowd doesn't thin out and make later frames
            // cheaper.
            foreach (var life in lives) life.healthAmount = life.maxHealthAmount;
            GameLoop.Frame(Frame);
        }
    }

    /// <summary>
    /// The list is emptied first so that index 0 is the scene just given. One frame has run by the
    /// time callers search it.
    /// </summary>
    static void Begin(Func<IEnumerable<SceneObject>> build)
    {
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(new("Gunmen", build));
        Scenes.Load(0);
        GameLoop.Frame(Frame);
    }
}
