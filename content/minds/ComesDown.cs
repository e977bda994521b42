namespace HollowHunt;

/// <summary>Where one that isn't built like a human has jumped down, it lands with all its weight: its legs give, and whoever is near feels it.</summary>
public sealed class ComesDown : Behaviour
{
    /// <summary>Metres of a fall that count.</summary>
    const float Deep = 1.2f;

    /// <summary>Metres within which one feels it.</summary>
    const float Felt = 16;

    /// <summary>More metres than one falls in a frame: it has been put there.</summary>
    const float Put = .6f;

    /// <summary>Metres by which its body gives when it lands.</summary>
    const float Gives = .26f;

    /// <summary>Seconds until it stands again after a fall.</summary>
    const float Rests = .8f;

    /// <summary>How often its body rebounds meanwhile.</summary>
    const float Rebounds = 1.5f;

    const float Shakes = .9f, Loud = 1.8f;

    public Guise guise;

    Mind mind;
    Vector3 last;
    float fallen, landed = float.NegativeInfinity;

    protected override void OnStart() => (mind, last) = (Get<Mind>(), Transform.Position);

    protected override void OnFrame()
    {
        var here = Transform.Position;
        fallen = Vector3.Distance(here, last) > Put ? 0 : fallen + MathF.Max(last.Y - here.Y, 0);
        last = here;
        if (mind.Senses.AINavMeshManager.onGround)
        {
            if (fallen > Deep) Land();
            fallen = 0;
        }
        float passed = (Time.Now - landed) / Rests;
        if (passed >= 1 || guise.IsShown) return;

        // its feet stay where they are
        float gives = Gives * MathF.Sin(passed * Rebounds * MathF.Tau) * (1 - passed) * (1 - passed);
        foreach (var body in guise.bodies) body.Transform.Position -= new Vector3(0, gives, 0);
    }

    void Land()
    {
        landed = Time.Now;
        Sounds.PlayAt(Impacts.Wood, Transform.Position, Loud, group: SoundGroup.Danger);
        if (mind.creature.Tread is { } tread) Sounds.PlayAt(tread, Transform.Position, Loud, group: SoundGroup.Danger);
        if (mind.Distance < Felt) mind.Player.headBobManager?.setExternalShakeStateByName("Fall", Shakes * (1 - mind.Distance / Felt));
    }
}
