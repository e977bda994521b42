namespace HollowHunt;

/// <summary>Breath, calls and the scream of one that hunts.</summary>
public class HunterVoice : Behaviour
{
    /// <summary>Seconds after its scream before it breathes again.</summary>
    const float Gasp = .5f;

    /// <summary>Seconds after which it has withdrawn from one's ear.</summary>
    const float Stays = 24;

    const float CallAgain = 6;

    /// <summary>Seconds without a sound of it when it has somebody no more.</summary>
    const float AtALoss = 1.1f;

    /// <summary>How loud each of several is who run, beside the nearest: one can't tell where two voices come from at once.</summary>
    const float Others = .4f;

    /// <summary>How fast a voice gives way to another, and comes back.</summary>
    const float Gives = 1.5f;

    /// <summary>Seconds before it has him from which on nothing is heard of it.</summary>
    const float Hush = .5f;

    /// <summary>How loud its scream is: nothing before it comes near that.</summary>
    const float Screams = 1.12f;

    public Throat voice;

    SoundSource throat, atEar;
    Mind mind;
    MindState does;
    bool chases, isHeld;
    float nextCall, callsUntil;
    int fooled;
    Routine end;

    /// <summary>The one whom somebody hears alone.</summary>
    static HunterVoice last;

    static readonly List<HunterVoice> running = [];

    protected override void OnCreate()
    {
        throat = new() { Sound = voice.Idle, PlayOnStart = true, NearDistance = 2, FarDistance = 32, Group = SoundGroup.Danger };
        SceneObject.Add(new SceneObject("Throat") { Position = new(0, 1.5f, 0), Parts = [throat] });
        // whoever is caught hears nothing else, as in a pause
        atEar = new() { Spatial = 0, Group = SoundGroup.Interface };
        SceneObject.Add(atEar);
        mind = Get<Mind>();
        // nothing may have to wait for them
        if (Drawing.Painter != null)
            Background.Prepare(() => Array.ForEach([voice.Idle, voice.Chase, voice.Notice, voice.Loss, voice.Warning, voice.Scream, voice.Afterwards],
                static sound => sound?.Prepare()));
    }

    protected override void OnFrame()
    {
        if (mind?.Now is { } state && state != does)
        {
            does = state;
            // it has been provoked
            if (state is Rears) nextCall = 0;
            if (state is Rears or Meets or Stares or SetsOut or Rolls or Asks) Call();
            // it breaks off, and begins anew as it goes
            else if (state is Misses) BreakOff(AtALoss);
        }
        if (mind != null && mind.TimesFooled != fooled) Miss();
        // until its scream, or until he is given another chance
        if (mind is { Now: not null } && mind.Player?.isPlayerDead() != true && isHeld != mind.IsUpon(Hush)) HoldBreath(!isHeld);
        throat.Volume = Maths.MoveTowards(throat.Volume, !chases || running.TrueForAll(other => other.Away >= Away) ? 1 : Others, Time.FrameTime * Gives);
        bool now = mind is { Now: not null, Chases: true, IsInDoubt: false };
        if (now == chases)
        {
            // each time another version
            if (!throat.IsPlaying && Time.Now > callsUntil && !Sounds.Paused) throat.Play();
            return;
        }

        chases = now;
        if (chases) running.Add(this);
        else running.Remove(this);
        throat.Sound = chases ? voice.Chase : voice.Idle;
        throat.NearDistance = chases ? 3.2f : 2;
        throat.Stop();
        if (chases) Call();
    }

    protected override void OnDisable()
    {
        Relent();
        running.Remove(this);
        chases = false;
    }

    float Away => mind.Distance;

    /// <summary>Neither throat nor feet, whatever it has of them.</summary>
    void HoldBreath(bool state)
    {
        isHeld = state;
        foreach (var source in Transform.Parent.SceneObject.GetAllBelow<SoundSource>())
            if (source.Group == SoundGroup.Danger) source.Mute = state;
    }

    void BreakOff(float seconds)
    {
        throat.Stop();
        callsUntil = MathF.Max(callsUntil, Time.Now + seconds);
    }

    /// <summary>Whoever has got the better of it hears that.</summary>
    void Miss()
    {
        fooled = mind.TimesFooled;
        // he has just heard more than that
        if (mind.HasWarned) return;

        BreakOff(voice.Loss.Seconds);
        mind.Announce(voice.Loss);
    }

    /// <summary>Into somebody's face; then it stays there and breathes.</summary>
    public void Scream(float silence)
    {
        last = this;
        StartRoutine(ref end, End(silence));
    }

    /// <summary>Everybody else is heard again.</summary>
    public void Relent()
    {
        StopRoutine(ref end);
        atEar.Stop();
        if (!ReferenceEquals(last, this)) return;

        last = null;
        Sounds.Paused = false;
    }

    /// <summary>Lets everybody know that it has found somebody, though not again and again.</summary>
    public void Call()
    {
        if (Time.Now < nextCall) return;

        nextCall = Time.Now + CallAgain;
        throat.Stop();
        throat.PlayOnce(voice.Notice, 1.2f);
        callsUntil = Time.Now + voice.Notice.Seconds;
    }

    IEnumerator<Wait> End(float silence)
    {
        Sounds.Paused = true;
        yield return Wait.Seconds(silence);
        atEar.Sound = voice.Scream;
        atEar.Loop = false;
        atEar.Volume = Screams;
        atEar.Play();
        yield return Wait.Seconds(voice.Scream.Seconds + Gasp);
        (atEar.Sound, atEar.Loop) = (voice.Afterwards, true);
        atEar.Play();
        for (; atEar.Volume > 0; atEar.Volume -= Time.FrameTime / Stays) yield return Wait.Frame;
        atEar.Stop();
    }
}
