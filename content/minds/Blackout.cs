namespace HollowHunt;

/// <summary>The moment of a hunt that nobody misses: it gets dark for a breath, and then one of them stands there, before whoever looks.</summary>
/// <remarks>After the next it is nearer, wherever he looks now, and after the third it has gone.</remarks>
public class Blackout : Behaviour
{
    /// <summary>Seconds of a hunt before the first one, and from one to the next; there is hardly ever a third.</summary>
    static readonly Vector2 first = new(4, 24), again = new(60, 100);

    /// <summary>Seconds in which it gets dark, for which it is, the second time too, and in which the light is back: slow enough to dazzle nobody.</summary>
    const float Falls = .12f, Lasts = .6f, Blinks = .3f, Rises = .1f;

    /// <summary>The share of light that is left.</summary>
    const float Left = .015f;

    /// <summary>Seconds for which it stands there then, and before him.</summary>
    const float Stands = 1.5f, Looms = .9f;

    /// <summary>Metres from him, and how many more for each metre a second at which he comes nearer.</summary>
    const float Near = 8.5f, Sooner = 1.2f, Far = 12;

    /// <summary>The same when it has come nearer.</summary>
    const float Nearer = 3.2f, Reach = 5;

    /// <summary>Degrees from the middle of his view.</summary>
    const float Aside = 15;

    /// <summary>The same where there is no such place.</summary>
    const float Farthest = 16, Beside = 30;

    const float Thinks = .25f;

    public playerController player;
    public factionSystemCustom sides;
    public Prompter prompter;

    Atmosphere air;
    Mind stands;
    Vector3 from;
    float full, next = Chance.Range(first), hunted, nextThought;
    Routine darkness;

    public bool IsDark => air is not null && air.Exposure < full;

    protected override void OnFrame()
    {
        if (!sides.isTargetPlayerActive || player.isPlayerDead()) return;

        hunted += Time.FrameTime;
        if (hunted < next || Time.Now < nextThought || darkness is { IsRunning: true }) return;

        nextThought = Time.Now + Thinks;
        if (Prompter.Hunters.Any(static hunter => hunter.Now is Comes || hunter.Distance < Near)) return;
        if (Stage() == null || Stage(Nearer, Reach, Aside) == null) return;

        next = hunted + Chance.Range(again);
        StartRoutine(ref darkness, Steps());
    }

    protected override void OnDisable()
    {
        if (air is not null) air.Exposure = full;
    }

    Vector3? Stage() => Stage(Near, Far, Aside) ?? Stage(Near, Farthest, Beside);

    /// <summary>It may even stand in the only door, for it is gone before he gets there.</summary>
    Vector3? Stage(float near, float far, float aside)
    {
        float nears = MathF.Max(0, Vector3.Dot(player.Get<Body>().Velocity, player.Transform.Forward)) * Sooner;
        return prompter.Stage(near + nears, far + nears, aside, static (_, _) => true);
    }

    IEnumerator<Wait> Steps()
    {
        air = Atmosphere.Current;
        full = air.Exposure;
        Sounds.Play(Signals.Dark, group: SoundGroup.Danger);
        foreach (var wait in Darkness(Lasts, Enter)) yield return wait;
        if (stands == null) yield break;

        yield return Wait.Seconds(Stands);
        foreach (var wait in Darkness(Blinks, ComeNearer)) yield return wait;
        yield return Wait.Seconds(Looms);
        // whoever looks at it is the only one who knows that it was there
        foreach (var wait in Darkness(Lasts, Leave)) yield return wait;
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
    void Enter()
    {
        stands = Prompter.Hunters.Where(static hunter => hunter.Now is Stares || Prompter.IsFree(hunter))
            .OrderByDescending(static hunter => hunter.IsSeen).ThenBy(static hunter => hunter.Distance).FirstOrDefault();
        if (stands == null || Stage() is not { } place)
        {
            stands = null;
            return;
        }
        from = stands.Transform.Position;
        Put(place, Stands + Lasts);
    }

    void ComeNearer() => Put(Stage(Nearer, Reach, Aside) ?? stands.Transform.Position, Looms + Lasts);

    void Put(Vector3 place, float seconds)
    {
        stands.Senses.placeAIOnNewPosition(place);
        stands.Transform.Rotation = Quaternion.Look((player.Transform.Position - place).WithY(0));
        stands.State<Stares>().For(seconds + Falls + Rises);
    }

    /// <summary>Back to where it was, and knows of nothing.</summary>
    void Leave()
    {
        stands.Senses.placeAIOnNewPosition(from);
        stands.Senses.resetAITargets();
        stands.Forget();
    }
}
