namespace Qorvel;

/// <summary>What others hear of the steps.</summary>
public partial class footStepManager
{
    public bool useNoiseOnStepsEnabled = true;
    /// <summary>Where listeners are looked for.</summary>
    public int noiseDetectionLayer;

    void MakeNoise(Vector3 position)
    {
        if (useNoiseOnStepsEnabled && useFootStepStateList && currentFootStepState is { stateEnabled: true, useNoise: true, useNoiseDetection: true } state)
            applyDamage.sendNoiseSignal(state.noiseRadius, position, noiseDetectionLayer, state.noiseDecibels, state.forceNoiseDetection, state.noiseID);
    }
}
