/*
 * Sends the noise of a step to listeners and shows its reach as a mesh. getSound calls MakeNoise
 * for each step that has a surface sound, and currentFootStepState decides whether and how far it
 * is heard.
 */
namespace Qorvel;

/// <summary>What others hear of the steps.</summary>
public partial class footStepManager
{
    public bool useNoiseOnStepsEnabled = true;
    /// <summary>Where listeners are looked for.</summary>
    public int noiseDetectionLayer;
    /// <summary>Shows how far they are heard.</summary>
    public bool useNoiseMesh = true;

    public void setUseNoiseMeshState(bool state) => useNoiseMesh = state;

    void MakeNoise(Vector3 position)
    {
        if (!useNoiseOnStepsEnabled || !useFootStepStateList || currentFootStepState is not { stateEnabled: true, useNoise: true } state) return;

        // Hearing and showing are switched separately but share noiseRadius, so the mesh spreads
        // as far as the signal does.
        if (state.useNoiseDetection)
            applyDamage.sendNoiseSignal(state.noiseRadius, position, noiseDetectionLayer, state.noiseDecibels, state.forceNoiseDetection, state.noiseID);
        if (useNoiseMesh && state.useNoiseMesh) noiseMeshSystem.Instance?.addNoiseMesh(state.noiseRadius, position + Vector3.Up, state.noiseExpandSpeed);
    }
}
