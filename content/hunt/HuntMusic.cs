namespace HollowHunt;

/// <summary>The music of a hunt: dread that grows as they come near, drums while one runs after the player, and the player's own heart.</summary>
/// <remarks>Far from all of them there is none, and while one looks closer at something or is right behind him there is nothing at all.</remarks>
public class HuntMusic : Behaviour
{
    /// <summary>Metres at which dread begins.</summary>
    const float Far = 13;

    /// <summary>Metres at which dread is loudest.</summary>
    const float Near = 4;

    /// <summary>Seconds in which dread creeps up, and everything goes.</summary>
    const float FadeSeconds = 2.5f;

    /// <summary>Seconds in which the drums are there.</summary>
    const float BreaksOut = .7f;

    /// <summary>How loud dread is at most: it says that somebody is near, and leaves it to him to say who and where.</summary>
    const float Most = .95f;

    /// <summary>Seconds before one is touched in which the drums have stopped.</summary>
    const float Ahead = .7f;

    /// <summary>Seconds of a chase after which the next layer joins.</summary>
    const float Joins = 3;

    /// <summary>How loud each layer of the drums becomes.</summary>
    const float Loud = 1.04f;

    /// <summary>The share of that while nobody who runs is near.</summary>
    const float Distant = .7f;

    /// <summary>Metres within which he is near.</summary>
    const float Upon = 15;

    /// <summary>Metres from which on he isn't near at all.</summary>
    const float Behind = 35;

    /// <summary>Seconds between two heartbeats while somebody is still far away.</summary>
    const float LongestBeat = 1.5f;

    /// <summary>Seconds between two heartbeats when he is upon one.</summary>
    const float ShortestBeat = .5f;

    /// <summary>How loud the heart is while one is only looked at.</summary>
    const float Faint = .3f;

    public playerController player;
    public Blackout blackout;

    readonly SoundSource dread = new() { Sound = Beds.Dread, Loop = true, PlayOnStart = true, Spatial = 0, Volume = 0, Group = SoundGroup.Music };
    readonly SoundSource[] pursuit =
        [.. ((Sound[])[Beds.Drums, Beds.Rattle, Beds.Bows]).Select(static sound =>
            new SoundSource { Sound = sound, Loop = true, Spatial = 0, Volume = 0, Group = SoundGroup.Music })];
    float chasedFor, nextBeat, nextSting;
    bool wasChased;

    protected override void OnCreate()
    {
        SceneObject.Add(dread);
        foreach (var layer in pursuit) SceneObject.Add(layer);
    }

    protected override void OnDestroy() => Sounds.Hushed = false;

    protected override void OnFrame()
    {
        bool lives = !player.isPlayerDead(), chased = false, looks = false, isUponHim = false;
        float closeness = 0, nearest = Behind;
        foreach (var hunter in SpawnManager.Instance?.monstersSpawned ?? [])
        {
            closeness = MathF.Max(closeness, Maths.Share(Far, Near, Vector3.Distance(hunter.Transform.Position, player.Transform.Position)));
            if (hunter.Get<Mind>() is not { Now: { } does } mind) continue;

            chased |= mind.Chases;
            if (mind.Chases) nearest = MathF.Min(nearest, mind.Distance);
            isUponHim |= does is Tails or Seizes || mind.IsUpon(Ahead);
            looks |= does.IsHushed && mind.Senses.isOnSpotted() || mind.Senses.checkingThreatVisible && mind.Senses.posibleThreat == player.SceneObject;
        }

        // the place holds its breath before somebody is found, and around a scream
        Sounds.Hushed = looks && !chased || isUponHim || !lives || blackout is { IsDark: true };
        if (!lives) dread.Volume = 0;
        Fade(dread, lives ? Most * closeness : 0);
        Pursue(lives, lives && chased, closeness, Loud * float.Lerp(Distant, 1, Maths.Share(Behind, Upon, nearest)));
        if (lives && chased && !wasChased && Time.Now > nextSting)
        {
            nextSting = Time.Now + 12;
            Sounds.Play(Signals.Seen, .4f, group: SoundGroup.Danger);
        }
        wasChased = chased;
        if (!lives || closeness < .3f || Time.Now < nextBeat || Time.Scale == 0) return;

        nextBeat = Time.Now + (looks && !chased ? LongestBeat : float.Lerp(LongestBeat, ShortestBeat, closeness));
        Sounds.Play(Signals.Heart, looks && !chased ? Faint : closeness, group: SoundGroup.Effects);
    }

    /// <summary>The drums begin, and the others join them one by one: sooner the nearer he is.</summary>
    void Pursue(bool lives, bool chased, float closeness, float loud)
    {
        chasedFor = chased ? chasedFor + Time.FrameTime : 0;
        // from the first beat, and all at once, so that they keep time
        bool begins = chased && !wasChased && Array.TrueForAll(pursuit, static layer => layer.Volume == 0);
        for (int i = 0; i < pursuit.Length; i++)
        {
            if (begins) pursuit[i].Play();
            if (!lives) pursuit[i].Volume = 0;
            Fade(pursuit[i], chased && (chasedFor > Joins * i || closeness > .3f * i) ? loud : 0, BreaksOut);
        }
    }

    static void Fade(SoundSource source, float volume, float rises = FadeSeconds) =>
        source.Volume = Maths.MoveTowards(source.Volume, volume, Time.FrameTime / (volume > source.Volume ? rises : FadeSeconds));
}
