namespace Engine;

/// <summary>Plays movements of its object by their names, forward and backward.</summary>
public sealed class ClipPlayer : Behaviour, IAnimated
{
    /// <summary>Seconds that a cross-fade takes unless told otherwise.</summary>
    public const float UsualFade = .3f;

    public List<ObjectClip> Clips = [];
    /// <summary>The clip that plays by itself when the object comes; none when empty.</summary>
    public string PlayAtStart = "";
    public bool InRealTime;

    readonly Dictionary<string, ClipRun> runs = [];
    ClipRun playing;
    float fade, fadeSeconds;

    protected override void OnEnable()
    {
        Animation.Join(this);
        if (!string.IsNullOrEmpty(PlayAtStart)) Play(PlayAtStart);
    }

    protected override void OnDisable() => Animation.Leave(this);

    /// <summary>Speed and time of a clip; null when there is no such clip.</summary>
    public ClipRun this[string name]
    {
        get
        {
            if (name == null) return null;
            if (runs.TryGetValue(name, out var run)) return run;

            var clip = Clips.Find(c => c.Name == name);
            return clip == null ? null : runs[name] = new(clip);
        }
    }

    public bool IsPlaying() => playing != null;
    public bool IsPlaying(string name) => playing != null && playing.Clip.Name == name;

    /// <summary>Goes on from the clip's time, at the clip's speed; without a name, with the first clip.</summary>
    public bool Play(string name = null) => Begin(name, 0);

    /// <summary>Plays on, passing smoothly from what the parts do now.</summary>
    public bool CrossFade(string name, float seconds = UsualFade) => Begin(name, seconds);

    /// <summary>Leaves the parts where they are, and all clips at their beginning.</summary>
    public void Stop()
    {
        playing = null;
        Rewind();
    }

    public void Rewind()
    {
        foreach (var run in runs.Values) run.Time = 0;
    }

    void IAnimated.Animate()
    {
        if (playing == null) return;

        float seconds = InRealTime ? Time.RealFrameTime : Time.FrameTime;
        var run = playing;
        run.Time += seconds * run.Speed;
        fade += seconds;
        bool over = !run.Clip.Loops && (run.Speed > 0 ? run.Time >= run.Clip.Length : run.Speed < 0 && run.Time <= 0);
        if (run.Clip.Loops) run.Time = Maths.Repeat(run.Time, run.Clip.Length);
        Apply(over || fade >= fadeSeconds ? 1 : fade / fadeSeconds);
        if (!over) return;

        playing = null;
        run.Time = 0;
    }

    bool Begin(string name, float seconds)
    {
        var run = this[name ?? Clips.FirstOrDefault()?.Name];
        if (run == null)
        {
            Log.Warning($"{Name}: no clip {name} to play");
            return false;
        }
        if (playing == run) return true;

        playing = run;
        (fade, fadeSeconds) = (0, seconds);
        run.FindParts(Transform);
        return true;
    }

    void Apply(float share)
    {
        if (playing == null) return;

        for (int i = 0; i < playing.Parts.Length; i++)
            if (playing.Parts[i] != null)
                playing.Clip.Tracks[i].Apply(playing.Parts[i], Math.Clamp(playing.Time, 0, playing.Clip.Length), playing.From[i], share);
    }
}

/// <summary>How a player plays one of its clips.</summary>
public sealed class ClipRun(ObjectClip clip)
{
    public ObjectClip Clip => clip;
    public float Length => clip.Length;
    /// <summary>Below 0 it runs backward.</summary>
    public float Speed = 1;
    /// <summary>Seconds from the clip's beginning.</summary>
    public float Time;

    // what it moves, and how that stood as the clip began
    internal readonly Transform[] Parts = new Transform[clip.Tracks.Length];
    internal readonly PartPose[] From = new PartPose[clip.Tracks.Length];

    internal void FindParts(Transform owner)
    {
        for (int i = 0; i < Parts.Length; i++)
        {
            if (Parts[i] == null) Parts[i] = Clip.Tracks[i].Path == "" ? owner : owner.Find(Clip.Tracks[i].Path);
            From[i] = Parts[i] is { } part ? new(part.LocalPosition, part.LocalRotation, part.LocalScale) : default;
        }
    }
}
