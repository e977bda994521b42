/*
 * Builds a looping, rising and falling tone that sits in the world together with a signal the
 * hunters' senses can pick up. Make ties both to one object, whose own timer removes it.
 */
namespace HollowHunt;

/// <summary>What a wailing arrow leaves where it sticks: for a while every hunter who hears it has to go and see.</summary>
static class Wail
{
    const float Lasts = 14;

    /// <summary>
    /// Two whole sweeps of 1.2 seconds fit into the 2.4, so the pitch ends where it began and the
    /// loop has no jump.
    /// </summary>
    static readonly Sound wail = new("arrow that wails", () => Wave.Tone(2.4f, t => 620 + 260 * MathF.Sin(t * MathF.Tau / 1.2f))
        .With(Wave.Tone(2.4f, t => 931 + 390 * MathF.Sin(t * MathF.Tau / 1.2f)), .4f)
        .With(Wave.Noise(2.4f, 41).Band(t => 1500 + 500 * MathF.Sin(t * MathF.Tau / 1.2f), 5), .5f).Seamless(.3f).Loud(-22).Samples);

    public static SceneObject Make()
    {
        objectSignalForTargetToAI calls = new()
        {
            rangeToDetectAI = Senses.Calls, noiseID = Senses.Call, layerDetection = 1 << GameLayers.Hunters,
            activateDetectionAtStart = true, sendDetectionSignalRate = 2
        };
        return new("Wail of an arrow")
        {
            calls, new SoundSource { Sound = wail, Loop = true, PlayOnStart = true, NearDistance = 3, FarDistance = Senses.Calls * 1.3f }, new FallsSilent()
        };
    }

    sealed class FallsSilent : Behaviour
    {
        /// <summary>
        /// Destroying the whole object ends the sound and the signal together, 14 seconds after it
        /// starts.
        /// </summary>
        protected override void OnStart() => SceneObject.Destroy(Lasts);
    }
}
