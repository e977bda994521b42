using Qorvel.Audio;

namespace Qorvel;

/// <summary>What the ground sounds like.</summary>
public partial class footStepManager
{
    public string defaultSurfaceName = "Concrete";
    public footStepsLayer[] footSteps = [];

    /// <summary>The sound of a step on some ground, with all that it leaves there; null where it makes none.</summary>
    public AudioElement getSound(Vector3 footPosition, SceneObject currentSurface, footStep.footType footSide) => null;

    public class footStepsLayer
    {
        public string Name = "";
        public bool checkSurfaceSystem = true;
        public Sound[] poolSounds = [];
        public AudioElement[] poolSoundsAudioElements = [];
        /// <summary>Else one after the other.</summary>
        public bool randomPool;
        [RunTime] public int poolIndex;

        public bool useFootPrints;
        public SceneObject rightFootPrint, leftFootPrint;
        public bool useFootParticles;
        public SceneObject footParticles;
    }
}
