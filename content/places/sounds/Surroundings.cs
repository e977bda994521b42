/*
 * Hands its echo values to the current sound listener once, and again only when a different
 * listener has become current.
 */
namespace HollowHunt;

/// <summary>Tells whoever listens how the place rings.</summary>
public sealed class Surroundings : Behaviour
{
    public float Echo, Seconds;

    SoundListener told;

    protected override void OnFrame()
    {
        if (SoundListener.Current is not { } listener || listener == told) return;

        (listener.Echo, listener.EchoSeconds) = (Echo, Seconds);
        told = listener;
    }
}
