using Qorvel.Audio;

namespace Qorvel;

/// <summary>What shots leave on each kind of surface: a sound, a mark and a cloud of dust.</summary>
public class decalManager : basicSingleManager<decalManager>, INamedManager
{
    public bool disableFullDecallSystem;
    public bool decalsPlacedOnSurfacesEnabled = true, particlesPlacedOnSurfaceEnabled = true, soundsPlacedOnSurfaceEnabled = true;
    /// <summary>Marks that a projectile brings along fade; those of a surface say it themselves.</summary>
    public bool fadeDecals;
    public float fadeSpeed;
    /// <summary>The kinds of surfaces. Things name theirs by its number here.</summary>
    public List<impactInfo> impactListInfo = [];

    public static string getMainManagerName() => "Decal Manager";

    /// <returns>-1 for an object that shows no hits.</returns>
    public static int checkIfHasDecalImpact(SceneObject objectToCheck)
    {
        if (objectToCheck == null) return -1;
        if (applyDamage.getHealthManagement(objectToCheck) is { } target && target.isUseImpactSurfaceActiveWithHealthManagement() &&
            target.getDecalImpactIndexWithHealthManagement() is >= 0 and var index) return index;

        return objectToCheck.Get<decalTypeInformation>()?.getDecalImpactIndex() ?? -1;
    }

    /// <returns>False if the projectile has to show the hit by itself.</returns>
    public static bool setImpactDecal(int impactIndex, Transform projectile, SceneObject objectToDamage, float projectileRayDistance, int projectilelayer, bool useSorch, bool projectilesPoolEnabled) => false;

    public bool surfaceUseNoise(int surfaceIndex) => surfaceIndex >= 0 && surfaceIndex < impactListInfo.Count && impactListInfo[surfaceIndex].useNoise;

    public class impactInfo
    {
        public string name = "";
        public bool decalEnabled = true;
        public Sound impactSound;
        public AudioElement impactAudioElement = new();
        /// <summary>Those who listen hear hits on it.</summary>
        public bool useNoise = true;

        public SceneObject scorch;
        public bool useRandomScorch;
        public List<SceneObject> randomScorchList = [];
        public float scorchScale;
        public bool fadeScorch;
        public float timeToFade;

        public SceneObject impactParticles;
        public bool useRandomImpactParticles;
        public List<SceneObject> randomImpactParticlesList = [];
    }
}
