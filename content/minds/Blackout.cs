namespace HollowHunt;

/// <summary>The moment of a hunt that nobody misses: it gets dark for a breath, and then one of them stands there, before whoever looks.</summary>
/// <remarks>How it goes on is drawn by lot: it comes nearer, or it comes late, or stands behind him, or wherever he looks. Then it has gone.</remarks>
public class Blackout : Behaviour
{
    /// <summary>Seconds of a hunt before the first blackout.</summary>
    static readonly Vector2 first = new(6, 80);

    /// <summary>Seconds from one blackout to the next; there is hardly ever a third.</summary>
    static readonly Vector2 again = new(100, 150);

    /// <summary>How bright a sun is that leaves no lamp anything to do.</summary>
    const float Day = 1;

    /// <summary>Seconds in which it gets dark.</summary>
    const float Falls = .12f;

    /// <summary>Seconds for which it is dark.</summary>
    const float Lasts = .6f;

    /// <summary>Seconds for which it is dark when somebody who stands there already comes nearer.</summary>
    const float Blinks = .3f;

    /// <summary>Seconds in which the light is back: slow enough to dazzle nobody.</summary>
    const float Rises = .1f;

    /// <summary>The share of light that is left.</summary>
    const float Left = .015f;

    /// <summary>Seconds for which somebody stands there in the light.</summary>
    const float Stands = 1.5f;

    /// <summary>Seconds for which somebody stands right before him in the light.</summary>
    const float Looms = .9f;

    /// <summary>Seconds of light while nobody is there.</summary>
    const float Relieved = 2.2f;

    /// <summary>Seconds of light while it stands behind him.</summary>
    const float Breathes = 3;

    /// <summary>Seconds of light at a place where it doesn't stay.</summary>
    const float Flits = .7f;

    /// <summary>More seconds than anybody stands anywhere.</summary>
    const float Longest = 5;

    /// <summary>Metres from him at which somebody stands at least.</summary>
    const float Near = 8.5f;

    /// <summary>Metres farther away for each metre a second at which he comes nearer.</summary>
    const float Sooner = 1.2f;

    /// <summary>Metres from him at which somebody stands at most.</summary>
    const float Far = 10.5f;

    /// <summary>Metres from him at which it stands at least when it has come nearer.</summary>
    const float Nearer = 3.2f;

    /// <summary>Metres from him at which it stands at most when it has come nearer.</summary>
    const float Reach = 5;

    /// <summary>Degrees from the middle of his view.</summary>
    const float Aside = 15;

    /// <summary>Metres from him at which somebody stands at most where there is no better place.</summary>
    const float Farthest = 15;

    /// <summary>Metres to which it is known for what it is in bad light, however fast he comes nearer.</summary>
    const float Known = 15;

    /// <summary>Degrees from the middle of his view to such a place.</summary>
    const float Beside = 30;

    /// <summary>Metres to one who comes after him within which he has enough to do.</summary>
    const float Chased = 16;

    /// <summary>Metres from whoever stands there, towards the player and up, to the lamp that shows him: there is no time to look for him.</summary>
    static readonly Vector2 before = new(1.4f, 2.3f);

    const float Thinks = .25f;

    public playerController player;
    public factionSystemCustom sides;
    public Prompter prompter;

    static int course;

    readonly Light shows = new() { Kind = LightKind.Spot, Intensity = 5.5f, Range = 5, Angle = 80, InnerAngle = 20 };

    Atmosphere air;
    Mind stands;
    Vector3 from;
    float full, next, hunted, nextThought;
    Routine darkness;

    /// <summary>Nobody dies meanwhile.</summary>
    public bool IsOn => darkness is { IsRunning: true };
    public bool IsDark => air is not null && air.Exposure < full;

    protected override void OnCreate() => SceneObject.Add(new SceneObject("Lamp") { Active = false, Parts = [shows] });

    protected override void OnFrame()
    {
        if (!sides.isTargetPlayerActive || player.isPlayerDead()) return;

        // drawn by lot only now: as the scene opens, each hunt there would get the same
        if (hunted == 0) next = IsDay ? float.PositiveInfinity : Chance.Range(first);
        hunted += Time.FrameTime;
        if (hunted < next || Time.Now < nextThought || IsOn) return;

        nextThought = Time.Now + Thinks;
        if (Prompter.Hunters.Any(static hunter => hunter.Distance < (hunter.Now is Comes ? Chased : Near))) return;
        if (WhoIsFree == null || Stage() == null || Close() == null) return;

        next = hunted + Chance.Range(again);
        StartRoutine(ref darkness, Steps());
    }

    static bool IsDay
    {
        get
        {
            foreach (var lamp in Drawing.Lights)
                if (lamp.Kind == LightKind.Directional && lamp.Intensity > Day) return true;
            return false;
        }
    }

    protected override void OnDisable()
    {
        if (air is not null) air.Exposure = full;
    }

    Vector3? Stage() => Stage(Near, Far, Aside) ?? Stage(Near, Farthest, Beside);
    Vector3? Close() => Stage(Nearer, Reach, Aside);

    Vector3? AtHisBack() =>
        NavMesh.Sample(player.Transform.Position - player.Transform.Forward * Nearer, 1, NavMesh.AllAreas, out var ground)
            && !NavMesh.Raycast(player.Transform.Position, ground.Position, NavMesh.AllAreas, out _) ? ground.Position : null;

    /// <summary>It may even stand in the only door, for it is gone before he gets there.</summary>
    Vector3? Stage(float near, float far, float aside)
    {
        float nears = MathF.Max(0, Vector3.Dot(player.Get<Body>().Velocity, player.Transform.Forward)) * Sooner;
        return prompter.Stage(MathF.Min(near + nears, Known - 1), MathF.Min(far + nears, Known), aside, (place, _) => prompter.ShowsFace(place));
    }

    /// <summary>What is to be seen after each time that it has been dark, and for how many seconds.</summary>
    /// <remarks>Whoever looks at it is the only one who knows that it was there.</remarks>
    (float Dark, Action Change, float Light)[][] Courses() =>
    [
        [(Lasts, () => Enter(Stage), Stands), (Blinks, ComeNearer, Looms), (Lasts, Leave, 0)],
        // nothing at all, and he breathes again
        [(Lasts, null, Relieved), (Blinks, () => Enter(Close), Looms), (Lasts, Leave, 0)],
        // he only hears it breathe
        [(Lasts, () => Enter(AtHisBack), Breathes), (Lasts, Leave, 0)],
        // wherever he looks
        [(Lasts, () => Enter(Stage), Flits), (Blinks, MoveOn, Flits), (Blinks, MoveOn, Flits), (Lasts, Leave, 0)],
    ];

    IEnumerator<Wait> Steps()
    {
        air = Atmosphere.Current;
        full = air.Exposure;
        stands = null;
        var courses = Courses();
        // never the same as the last time, in another hunt either
        course = (course + Chance.Range(1, courses.Length)) % courses.Length;
        Sounds.Play(Signals.Dark, group: SoundGroup.Danger);
        foreach (var (dark, change, light) in courses[course])
        {
            foreach (var wait in Darkness(dark, change)) yield return wait;
            if (stands == null && change != null) yield break;

            yield return Wait.Seconds(light);
        }
        // whoever was caught meanwhile has seen nobody leave
        shows.SceneObject.Active = false;
    }

    /// <param name="change">What nobody sees.</param>
    IEnumerable<Wait> Darkness(float lasts, Action change)
    {
        // whoever is caught sees his killer, whatever the light
        for (float since = 0; since < Falls + lasts + Rises && !player.isPlayerDead(); since += Time.FrameTime)
        {
            air.Exposure = full * MathF.Max(Left, MathF.Max(1 - since / Falls, (since - Falls - lasts) / Rises));
            if (since > Falls + lasts / 2)
            {
                change?.Invoke();
                change = null;
            }
            yield return Wait.Frame;
        }
        air.Exposure = full;
    }

    /// <summary>Whoever is seen already, far away, or else the nearest.</summary>
    static Mind WhoIsFree => Prompter.Hunters.Where(static hunter => hunter.Now is Stares || Prompter.IsFree(hunter))
        .OrderByDescending(static hunter => hunter.IsSeen).ThenBy(static hunter => hunter.Distance).FirstOrDefault();

    void Enter(Func<Vector3?> where)
    {
        stands = WhoIsFree;
        if (stands == null || (where() ?? Stage()) is not { } place)
        {
            stands = null;
            return;
        }
        from = stands.Transform.Position;
        Put(place);
    }

    void ComeNearer() => Put(Close() ?? stands.Transform.Position);
    void MoveOn() => Put(Stage() ?? stands.Transform.Position);

    void Put(Vector3 place)
    {
        var towards = (player.Transform.Position - place).WithY(0).Normalized;
        stands.Senses.placeAIOnNewPosition(place);
        stands.Transform.Rotation = Quaternion.Look(towards);
        var lamp = towards * before.X + Vector3.UnitY * before.Y;
        shows.Transform.SetPose(place + lamp, Quaternion.Look(Vector3.UnitY - lamp));
        // nobody sees what stands behind him
        shows.SceneObject.Active = Vector3.Dot(player.Transform.Forward, towards) < 0;
        stands.State<Stares>().For(Longest, steadfast: true);
    }

    /// <summary>Back to where it was, if nobody sees it there, and knows of nothing.</summary>
    void Leave()
    {
        shows.SceneObject.Active = false;
        stands.TurnUpAt(from);
        stands.Senses.resetAITargets();
        stands.Forget();
    }
}
