namespace HollowHunt;

/// <summary>The moment of a hunt that nobody misses: it gets dark for a breath, and then one of them stands there, before whoever looks.</summary>
public class Blackout : Behaviour
{
    /// <summary>Seconds of a hunt before the first one, and from one to the next; there is hardly ever a third.</summary>
    const float First = 4, Again = 80;

    /// <summary>Seconds in which it gets dark, for which it is, and in which the light is back: slow enough to dazzle nobody.</summary>
    const float Falls = .12f, Lasts = .8f, Rises = .1f;

    /// <summary>The share of light that is left.</summary>
    const float Left = .015f;

    /// <summary>Seconds for which it stands there then.</summary>
    const float Stands = 2.4f;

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
    float full, next = First, hunted, nextThought;
    Routine darkness;

    public bool IsDark => darkness is { IsRunning: true };

    protected override void OnFrame()
    {
        if (!sides.isTargetPlayerActive || player.isPlayerDead()) return;

        hunted += Time.FrameTime;
        if (hunted < next || Time.Now < nextThought || IsDark) return;

        nextThought = Time.Now + Thinks;
        if (Prompter.Hunters.Any(static hunter => hunter.Now is Comes || hunter.Distance < Near) || Stage() == null) return;

        next = hunted + Again;
        StartRoutine(ref darkness, Steps());
    }

    protected override void OnDisable() => Relight();

    Vector3? Stage()
    {
        float nears = MathF.Max(0, Vector3.Dot(player.Get<Body>().Velocity, player.Transform.Forward)) * Sooner;
        return prompter.Stage(Near + nears, Far + nears, Aside, static (_, _) => true)
            ?? prompter.Stage(Near + nears, Farthest + nears, Beside, static (_, _) => true);
    }

    IEnumerator<Wait> Steps()
    {
        air = Atmosphere.Current;
        full = air.Exposure;
        Sounds.Play(Signals.Dark, group: SoundGroup.Danger);
        bool stands = false;
        // whoever is caught sees his killer, whatever the light
        for (float since = 0; since < Falls + Lasts + Rises && !player.isPlayerDead(); since += Time.FrameTime)
        {
            air.Exposure = full * MathF.Max(Left, MathF.Max(1 - since / Falls, (since - Falls - Lasts) / Rises));
            if (!stands && since > Falls + Lasts / 2) stands = Enter();
            yield return Wait.Frame;
        }
        Relight();
    }

    void Relight()
    {
        if (air is not null) air.Exposure = full;
        air = null;
    }

    /// <summary>Whoever is seen already, far away, or else the nearest.</summary>
    bool Enter()
    {
        var free = Prompter.Hunters.Where(static hunter => hunter.Now is Stares || Prompter.IsFree(hunter));
        if (Stage() is not { } place || free.OrderByDescending(static hunter => hunter.IsSeen).ThenBy(static hunter => hunter.Distance).FirstOrDefault()
            is not { } hunter) return false;

        hunter.Senses.placeAIOnNewPosition(place);
        hunter.Transform.Rotation = Quaternion.Look((player.Transform.Position - place).WithY(0));
        hunter.State<Stares>().For(Lasts / 2 + Stands);
        return true;
    }
}
