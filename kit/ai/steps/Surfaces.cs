using Qorvel.Audio;

namespace Qorvel;

/// <summary>What the ground sounds like.</summary>
public partial class footStepManager
{
    public string defaultSurfaceName = "Concrete";
    public footStepsLayer[] footSteps = [];

    /// <summary>The sound of a step on some ground, with all that it leaves there; null where it makes none.</summary>
    public AudioElement getSound(Vector3 footPosition, SceneObject currentSurface, footStep.footType footSide)
    {
        // who is put into a scene falls on its feet without a sound
        if (playerManager is { isDead: true } || Time.Now <= 1) return null;

        if (SurfaceAt(footPosition, currentSurface) is not { poolSoundsAudioElements: { Length: > 0 } sounds } surface) return null;

        // never the same twice running
        int on = surface.randomPool && sounds.Length > 1 ? Chance.Range(1, sounds.Length) : 1;
        surface.poolIndex = (surface.poolIndex + on) % sounds.Length;
        LeavePrint(surface, footSide);
        ScatterParticles(surface, footSide);
        MakeNoise(footPosition);
        return sounds[surface.poolIndex];
    }

    /// <summary>Open ground is many things at once; where nothing is said about what lies here, its name counts.</summary>
    footStepsLayer SurfaceAt(Vector3 place, SceneObject ground)
    {
        if (ground?.Get<Terrain>() is { } terrain)
        {
            int layer = terrain.LayerAt(place);
            foreach (var surface in footSteps)
                if (surface.checkTerrain && surface.terrainTextureIndex == layer) return surface;
        }
        string name = ground?.Get<footStepSurfaceSystem>()?.surfaceName ?? defaultSurfaceName;
        foreach (var surface in footSteps)
            if (surface.checkSurfaceSystem && surface.Name == name) return surface;
        return null;
    }

    public class footStepsLayer
    {
        public string Name = "";
        public bool checkSurfaceSystem = true;
        /// <summary>Heard where this layer of a terrain lies uppermost.</summary>
        public bool checkTerrain;
        public int terrainTextureIndex;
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
