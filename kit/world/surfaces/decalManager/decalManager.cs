using Qorvel.Audio;

namespace Qorvel;

/// <summary>What shots leave on each kind of surface: a sound, a mark and a cloud of dust.</summary>
/// <remarks>Numbers stand for kinds of surfaces: from 0 on a row of the list, <see cref="OnTerrain"/> for whatever
/// ground lies there, and -1 for things that show no hits.</remarks>
public partial class decalManager : basicSingleManager<decalManager>, INamedManager
{
    const int OnTerrain = -2, Nothing = -1;

    public bool disableFullDecallSystem;
    public bool decalsPlacedOnSurfacesEnabled = true, particlesPlacedOnSurfaceEnabled = true, soundsPlacedOnSurfaceEnabled = true;
    /// <summary>Marks that a projectile brings along fade; those of a surface say it themselves.</summary>
    public bool fadeDecals;
    public float fadeSpeed;
    /// <summary>The kinds of surfaces. Things name theirs by its number here.</summary>
    public List<impactInfo> impactListInfo = [];

    public static string getMainManagerName() => "Decal Manager";

    protected override void OnStart()
    {
        foreach (var kind in impactListInfo)
            if (kind.impactSound is not null) kind.impactAudioElement.clip = kind.impactSound;
    }

    public static int checkIfHasDecalImpact(SceneObject objectToCheck)
    {
        if (objectToCheck == null) return Nothing;
        if (applyDamage.getHealthManagement(objectToCheck) is { } target && target.isUseImpactSurfaceActiveWithHealthManagement() &&
            target.getDecalImpactIndexWithHealthManagement() is >= 0 and var index) return index;
        if (objectToCheck.Get<decalTypeInformation>() is { } marker) return marker.getDecalImpactIndex();

        return objectToCheck.Get<Terrain>() is not null ? OnTerrain : Nothing;
    }

    /// <summary>Shows that a projectile has hit something: it still stands where it came from, and looks where it flew.</summary>
    /// <returns>False if the projectile has to show the hit by itself.</returns>
    public static bool setImpactDecal(int impactIndex, Transform projectile, SceneObject objectToDamage, float projectileRayDistance, int projectilelayer,
        bool useSorch, bool projectilesPoolEnabled)
    {
        if (Qorvel_Utils.Manager<decalManager>() is not { disableFullDecallSystem: false } manager || projectile == null) return false;
        if (manager.KindOf(impactIndex, projectile.Position, objectToDamage) is not { decalEnabled: true } kind) return false;

        if (manager.soundsPlacedOnSurfaceEnabled && kind.impactSound is not null)
            projectile.Get<projectileSystem>()?.createImpactSound(kind.impactAudioElement);

        var mark = useSorch ? kind.useRandomScorch ? AnyOf(kind.randomScorchList) : kind.scorch : null;
        var particles = kind.useRandomImpactParticles ? AnyOf(kind.randomImpactParticlesList) : kind.impactParticles;
        if (mark == null && particles == null) return true;

        var way = projectile.Forward;
        if (applyDamage.getCharacterRootMotionTransform(objectToDamage) is not null)
        {
            // wounds are its skin's own
            if (particles != null && manager.particlesPlacedOnSurfaceEnabled)
                PlaceParticles(particles, new() { Point = projectile.Position, Normal = -way }, way, objectToDamage, projectilesPoolEnabled);
            return true;
        }
        // a little earlier, in case the projectile is in the surface already
        bool found = Physics.Ray(projectile.Position - way * .4f, way, out var hit, projectileRayDistance == 0 ? 1 : projectileRayDistance,
            projectilelayer, triggers: false);
        if (!found) return true;

        if (mark != null && manager.decalsPlacedOnSurfacesEnabled)
            setScorchFromList(projectile.Rotation, mark, hit, objectToDamage, kind.scorchScale, kind.fadeScorch, kind.timeToFade, projectilesPoolEnabled);
        if (particles != null && manager.particlesPlacedOnSurfaceEnabled) PlaceParticles(particles, hit, way, objectToDamage, projectilesPoolEnabled);
        return true;
    }

    /// <summary>Which kind of ground lies under a place.</summary>
    public static int GetMainTexture(Vector3 playerPos, Terrain terrain) => terrain == null ? 0 : terrain.LayerAt(playerPos);

    public bool surfaceUseNoise(int surfaceIndex) => surfaceIndex >= 0 && surfaceIndex < impactListInfo.Count && impactListInfo[surfaceIndex].useNoise;

    impactInfo KindOf(int index, Vector3 place, SceneObject surface)
    {
        if (index == OnTerrain)
        {
            int layer = GetMainTexture(place, surface?.Get<Terrain>());
            return impactListInfo.Find(kind => kind.checkTerrain && kind.decalEnabled && kind.terrainTextureIndex == layer);
        }
        return index >= 0 && index < impactListInfo.Count ? impactListInfo[index] : null;
    }

    static SceneObject AnyOf(List<SceneObject> templates) => templates.Count == 0 ? null : templates[Chance.Range(0, templates.Count)];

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
        public float scorchScale = 1;
        /// <summary>The speed with which marks fade.</summary>
        public bool fadeScorch;
        public float timeToFade;

        public SceneObject impactParticles;
        public bool useRandomImpactParticles;
        public List<SceneObject> randomImpactParticlesList = [];

        /// <summary>Stands for a layer of the terrain.</summary>
        public bool checkTerrain;
        public int terrainTextureIndex;
    }
}
