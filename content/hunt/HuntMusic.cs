namespace HollowHunt;

/// <summary>The music of a hunt: dread that grows as they come near, drums while one has seen the player, and the player's own heart.</summary>
/// <remarks>Far from all of them there is none, and while one looks closer at something or is right behind him there is nothing at all.</remarks>
public class HuntMusic : Behaviour
{
    /// <summary>Metres at which dread begins, and at which it is loudest.</summary>
    const float Far = 20, Near = 4;

    /// <summary>Dread creeps up, the drums are there at once; both go slowly.</summary>
    const float FadeSeconds = 2.5f, BreaksOut = .7f;

    const float LongestBeat = 1.5f, ShortestBeat = .5f;

    public playerController player;
    public Blackout blackout;

    readonly SoundSource dread = new() { Sound = Beds.Dread, Loop = true, PlayOnStart = true, Spatial = 0, Volume = 0, Group = SoundGroup.Music };
    readonly SoundSource pursuit = new() { Sound = Beds.Pursuit, Loop = true, PlayOnStart = true, Spatial = 0, Volume = 0, Group = SoundGroup.Music };
    float nextBeat, nextSting;
    bool wasSeen;

    protected override void OnCreate()
    {
        SceneObject.Add(dread);
        SceneObject.Add(pursuit);
    }

    protected override void OnDestroy() => Sounds.Hushed = false;

    protected override void OnFrame()
    {
        bool lives = !player.isPlayerDead(), seen = false, watched = false, tailed = false;
        float closeness = 0;
        foreach (var hunter in SpawnManager.Instance?.monstersSpawned ?? [])
        {
            closeness = MathF.Max(closeness, Maths.Share(Far, Near, Vector3.Distance(hunter.Transform.Position, player.Transform.Position)));
            if (hunter.Get<findObjectivesSystem>() is not { } mind) continue;

            seen |= mind.isOnSpotted();
            tailed |= hunter.Get<Mind>()?.Now is Tails or Seizes;
            watched |= mind.checkingThreatVisible && mind.posibleThreat == player.SceneObject;
        }

        // the place holds its breath before somebody is found, and around a scream
        Sounds.Hushed = watched && !seen || tailed || !lives || blackout is { IsDark: true };
        if (!lives) dread.Volume = pursuit.Volume = 0;
        Fade(dread, lives ? .6f * closeness : 0);
        Fade(pursuit, lives && seen ? .6f + .4f * closeness : 0, BreaksOut);
        if (lives && seen && !wasSeen && Time.Now > nextSting)
        {
            nextSting = Time.Now + 12;
            Sounds.Play(Signals.Seen, .7f, group: SoundGroup.Danger);
        }
        wasSeen = seen;
        if (!lives || closeness < .3f || Time.Now < nextBeat || Time.Scale == 0) return;

        nextBeat = Time.Now + float.Lerp(LongestBeat, ShortestBeat, closeness);
        Sounds.Play(Signals.Heart, closeness, group: SoundGroup.Effects);
    }

    static void Fade(SoundSource source, float volume, float rises = FadeSeconds) =>
        source.Volume = Maths.MoveTowards(source.Volume, volume, Time.FrameTime / (volume > source.Volume ? rises : FadeSeconds));
}
