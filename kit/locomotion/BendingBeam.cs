using Qorvel.Audio;

namespace Qorvel;

/// <summary>Gives way under whoever walks on it, most in its middle, and creaks.</summary>
public class BendingBeam : Behaviour
{
    /// <summary>Metres that it sinks at most.</summary>
    public float gives = .035f;
    /// <summary>Metres that somebody walks from creak to creak.</summary>
    public float quietFor = 1.3f;
    public List<AudioElement> creaks = [];
    public float loudness = .5f;

    const float Stiffness = 130, Damping = 5;

    float sunk, speed, share, load, walked, rest;

    protected override void OnStart() => rest = Transform.LocalPosition.Y;

    /// <summary>In each physics step, for whoever is on it.</summary>
    /// <param name="at">From 0 to 1, from end to end.</param>
    /// <param name="went">Metres since the last step.</param>
    public void Bear(float at, float went)
    {
        (share, load) = (at, 1);
        walked += MathF.Abs(went);
        if (walked < quietFor || creaks.Count == 0) return;

        walked = Chance.Range(0, quietFor / 2);
        AudioPlayer.PlayOneShot(Chance.Pick(creaks), SceneObject, loudness);
    }

    /// <summary>Somebody lands on it.</summary>
    public void Jolt(float falls) => speed -= falls * .06f;

    protected override void OnPhysicsStep()
    {
        float wanted = -gives * load * MathF.Sin(MathF.PI * Math.Clamp(share, 0, 1));
        load = 0;
        if (wanted == 0 && MathF.Abs(sunk) + MathF.Abs(speed) < .0005f) return;

        speed += ((wanted - sunk) * Stiffness - speed * Damping) * Time.FrameTime;
        sunk = Math.Clamp(sunk + speed * Time.FrameTime, -2.5f * gives, gives);
        Transform.LocalPosition = Transform.LocalPosition with { Y = rest + sunk };
    }
}
