namespace HollowHunt;

/// <summary>Now and then something is heard around whoever listens, never twice alike: a loop would soon be known.</summary>
public sealed class FromSomewhere : Behaviour
{
    const float Near = 6, Far = 20;

    public Sound[] sounds = [];
    /// <summary>Seconds from one to the next, more or less.</summary>
    public float rests = 9;

    /// <summary>Its own, so that what is heard decides nothing in the game.</summary>
    static readonly Random chance = new(5);

    float next = Time.Now + 4;

    protected override void OnFrame()
    {
        if (sounds.Length == 0 || Time.Now < next || SoundListener.Current is not { } ears) return;

        next = Time.Now + rests * (.3f + 1.4f * chance.NextSingle());
        var way = Quaternion.Euler(0, chance.NextSingle() * 360, 0) * Vector3.UnitZ * (Near + (Far - Near) * chance.NextSingle());
        Sounds.PlayAt(sounds[chance.Next(sounds.Length)], ears.Transform.Position + way + Vector3.UnitY, .4f + .6f * chance.NextSingle(),
            .75f + .5f * chance.NextSingle(), Near, Far * 2.5f, SoundGroup.Ambience);
    }
}
