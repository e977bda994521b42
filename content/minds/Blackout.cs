namespace HollowHunt;

/// <summary>The moment of a hunt that nobody misses: it gets dark for a breath, and then one of them stands there, before whoever looks.</summary>
/// <remarks>After the next it has gone.</remarks>
public class Blackout : Behaviour
{
    /// <summary>Seconds of a hunt before the first one, and from one to the next; there is hardly ever a third.</summary>
    const float First = 4, Again = 80;

    /// <summary>Seconds in which it gets dark, for which it is, and in which the light is back: slow enough to dazzle nobody.</summary>
    const float Falls = .12f, Lasts = .6f, Rises = .1f;

    /// <summary>The share of light that is left.</summary>
    const float Left = .015f;

    /// <summary>Seconds for which it stands there then, before it gets dark again and it has gone.</summary>
    const float Stands = 2.2f;

    /// <summary>Metres from him, and how many more for each metre a second at which he comes nearer.</summary>
    const float Near = 8.5f, Sooner = 1.2f, Far = 12;

    /// <summary>Degrees from the middle of his view.</summary>
    const float Aside = 15;

    /// <summary>The same where there is no such place.</summary>
    const float Farthest = 21, Beside = 30;

    const float Thinks = .25f;

    public playerController player;
    public factionSystemCustom sides;
    public Prompter prompter;

    Atmosphere air;
    Mind stands;
    Vector3 from;
    float full, next = First, hunted, nextThought;
    Routine darkness;

    public bool IsDark => air is not null && air.Exposure < full;

    protected override void OnFrame()
    {
        if (!sides.isTargetPlayerActive || player.isPlayerDead()) return;

        hunted += Time.FrameTime;
        if (hunted < next || Time.Now < nextThought || darkness is { IsRunning: true }) return;

        nextThought = Time.Now + Thinks;
        if (Prompter.Hunters.Any(static hunter => hunter.Now is Comes || hunter.Distance < Near) || Stage() == null) return;

        next = hunted + Again;
        StartRoutine(ref darkness, Steps());
    }

    protected override void OnDisable()
    {
        if (air is not null) air.Exposure = full;
    }

    Vector3? Stage()
    {
        float nears = MathF.Max(0, Vector3.Dot(player.Get<Body>().Velocity, player.Transform.Forward)) * Sooner;
        return prompter.Stage(Near + nears, Far + nears, Aside, (place, _) => prompter.LeavesWayOut(place))
            ?? prompter.Stage(Near + nears, Farthest + nears, Beside, (place, _) => prompter.LeavesWayOut(place));
    }

    IEnumerator<Wait> Steps()
    {
        air = Atmosphere.Current;
        full = air.Exposure;
        Sounds.Play(Signals.Dark, group: SoundGroup.Danger);
        foreach (var wait in Darkness(Enter)) yield return wait;
        if (stands == null) yield break;

        yield return Wait.Seconds(Stands);
        // whoever looks at it is the only one who knows that it was there
        foreach (var wait in Darkness(Leave)) yield return wait;
    }

    /// <param name="change">What nobody sees.</param>
    IEnumerable<Wait> Darkness(Action change)
    {
        // whoever is caught sees his killer, whatever the light
        for (float since = 0; since < Falls + Lasts + Rises && !player.isPlayerDead(); since += Time.FrameTime)
        {
            air.Exposure = full * MathF.Max(Left, MathF.Max(1 - since / Falls, (since - Falls - Lasts) / Rises));
            if (since > Falls + Lasts / 2)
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
        stands.Senses.placeAIOnNewPosition(place);
        stands.Transform.Rotation = Quaternion.Look((player.Transform.Position - place).WithY(0));
        stands.State<Stares>().For(Stands + 2 * Lasts);
    }

    /// <summary>Back to where it was, and knows of nothing.</summary>
    void Leave()
    {
        stands.Senses.placeAIOnNewPosition(from);
        stands.Senses.resetAITargets();
        stands.Forget();
    }
}
