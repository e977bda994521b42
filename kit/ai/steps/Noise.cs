namespace Qorvel;

/// <summary>What others hear of the steps.</summary>
public partial class footStepManager
{
    public bool useNoiseOnStepsEnabled = true;
    /// <summary>Where listeners are looked for.</summary>
    public int noiseDetectionLayer;
    public bool useNoiseMesh = true;
    public string mainNoiseMeshManagerName = "Noise Mesh Manager";

    public void setUseNoiseMeshState(bool state) => useNoiseMesh = state;
}
