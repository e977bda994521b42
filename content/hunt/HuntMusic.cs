namespace HollowHunt;

/// <summary>The music of a hunt: dread that grows as they come near, drums while one has seen the player, and the player's own heart.</summary>
public class HuntMusic : Behaviour
{
    const float Far = 32, Near = 5, FadeSeconds = 2.5f, LongestBeat = 1.5f, ShortestBeat = .5f;

    public playerController player;

    readonly SoundSource dread = new() { Sound = Beds.Dread, Loop = true, PlayOnStart = true, Spatial = 0, Volume = 0, Group = SoundGroup.Music };
    readonly SoundSource pursuit = new() { Sound = Beds.Pursuit, Loop = true, PlayOnStart = true, Spatial = 0, Volume = 0, Group = SoundGroup.Music };
    float nextBeat, nextSting;
    bool wasSeen;

    protected override void OnCreate()
    {
        SceneObject.Add(dread);
        SceneObject.Add(pursuit);
    }

    protected override void OnFrame()
    {
        bool lives = !player.isPlayerDead();
        float closeness = 0;
        bool seen = false;
        foreach (var hunter in SpawnManager.Instance?.monstersSpawned ?? [])
        {
            closeness = MathF.Max(closeness, Maths.Share(Far, Near, Vector3.Distance(hunter.Transform.Position, player.Transform.Position)));
            seen |= hunter.Get<findObjectivesSystem>() is { } mind && mind.isOnSpotted();
        }

        // a scream wants silence around it
        if (!lives) dread.Volume = pursuit.Volume = 0;
        Fade(dread, lives ? .15f + .5f * closeness : 0);
        Fade(pursuit, lives && seen ? .3f + .5f * closeness : 0);
        if (lives && seen && !wasSeen && Time.Now > nextSting)
        {
            nextSting = Time.Now + 12;
            Sounds.Play(Signals.Seen, .7f, group: SoundGroup.Music);
        }
        wasSeen = seen;
        if (!lives || closeness < .3f || Time.Now < nextBeat || Time.Scale == 0) return;

        nextBeat = Time.Now + float.Lerp(LongestBeat, ShortestBeat, closeness);
        Sounds.Play(Signals.Heart, closeness * .8f, group: SoundGroup.Effects);
    }

    static void Fade(SoundSource source, float volume) => source.Volume = Maths.MoveTowards(source.Volume, volume, Time.FrameTime / FadeSeconds);
}
