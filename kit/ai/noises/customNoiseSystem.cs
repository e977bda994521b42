/*
 * Plays one of several named noises: setNoiseState picks the enabled entries with a name and
 * activateNoise sends the current one out. That can be a signal to listeners, a growing mesh
 * through noiseMeshSystem and an event, each with its own switch. The choice is kept in
 * currentNoiseState, so activateNoise can be called alone to repeat it.
 */
namespace Qorvel;

/// <summary>Something that makes noises of several kinds, each with a name.</summary>
public class customNoiseSystem : Behaviour
{
    public List<noiseStateInfo> noiseStateInfoList = [];
    public bool useNoiseMesh = true;
    /// <summary>Its own place, when empty.</summary>
    public Transform noiseOriginTransform;

    noiseStateInfo currentNoiseState;

    public void setNoiseState(string stateName)
    {
        // The loop doesn't stop at the first match: entries that share a name all sound in list
        // order, and the last one stays current.
        foreach (var state in noiseStateInfoList)
        {
            if (!state.stateEnabled || state.Name != stateName) continue;

            currentNoiseState = state;
            activateNoise();
        }
    }

    /// <summary>Makes the noise again that was made last.</summary>
    public void activateNoise()
    {
        // Also covers the case that nothing was chosen yet, and an entry that was disabled after
        // it was chosen.
        if (currentNoiseState is not { stateEnabled: true, useNoise: true } noise) return;

        var position = (noiseOriginTransform == null ? Transform : noiseOriginTransform).Position;
        if (noise.useNoiseDetection)
            applyDamage.sendNoiseSignal(noise.noiseRadius, position, noise.noiseDetectionLayer, noise.noiseDecibels, noise.forceNoiseDetection, noise.noiseID);
        if (useNoiseMesh) Qorvel_Utils.Manager<noiseMeshSystem>()?.addNoiseMesh(noise.noiseRadius, position + Vector3.Up, noise.noiseExpandSpeed);
        if (noise.useNoiseEvent) noise.noiseEvent.Call();
    }

    public class noiseStateInfo
    {
        public string Name = "";
        public bool stateEnabled = true;
        public bool useNoise;
        public float noiseRadius, noiseExpandSpeed;
        public bool useNoiseDetection;
        public int noiseDetectionLayer;
        public float noiseDecibels = 1;
        public bool forceNoiseDetection;
        public int noiseID = -1;
        public bool useNoiseEvent;
        public EventList noiseEvent = new();
    }
}
