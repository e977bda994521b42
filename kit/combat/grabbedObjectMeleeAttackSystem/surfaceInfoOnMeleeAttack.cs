/*
 * Holds the sounds, particles and bounce settings for one kind of surface, and picks what to play
 * or spawn for a blow. PrepareSounds has to run before NextSound, which chooses among the prepared
 * soundsAudioElements and not from soundsList.
 */
using Qorvel.Audio;

namespace Qorvel;

public partial class grabbedObjectMeleeAttackSystem
{
    /// <summary>What is heard and seen when a blow meets one kind of surface. Fists use it as well.</summary>
    public class surfaceInfoOnMeleeAttack
    {
        public string surfaceName = "";
        /// <summary>One after the other, instead of any.</summary>
        public bool useSoundsListOnOrder;
        public List<Sound> soundsList = [];

        public bool useParticlesOnSurface;
        public SceneObject particlesOnSurface;
        public bool useRandomParticlesOnSurfaceList;
        public List<SceneObject> randomParticlesOnSurfaceList = [];

        /// <summary>The blow is thrown back.</summary>
        public bool surfaceActivatesBounceOnCharacter;
        public EventList eventOnBounceCharacter = new();
        public bool stopAttackOnBounce;

        [RunTime] public int currentSoundIndex;
        [RunTime] public List<AudioElement> soundsAudioElements = [];

        /// <summary>
        /// Builds one element per sound, all played through the given source. Later changes to
        /// soundsList are heard only after another call.
        /// </summary>
        internal void PrepareSounds(SoundSource source) =>
            soundsAudioElements = soundsList.ConvertAll(sound => new AudioElement { clip = sound, audioSource = source });

        /// <returns>null for a surface without sounds.</returns>
        public AudioElement NextSound()
        {
            if (soundsAudioElements.Count == 0) return null;
            if (!useSoundsListOnOrder) return Chance.Pick(soundsAudioElements);

            // Steps on before it reads: with three sounds and the index at 0, the order is 1, 2,
            // 0. The remainder also brings an index from a longer list back into range.
            currentSoundIndex = (currentSoundIndex + 1) % soundsAudioElements.Count;
            return soundsAudioElements[currentSoundIndex];
        }

        internal void ShowParticles(Vector3 position, Vector3 normal)
        {
            if (!useParticlesOnSurface) return;

            // An empty random list falls back to the single template; if that is missing too,
            // nothing is spawned.
            var template = useRandomParticlesOnSurfaceList && randomParticlesOnSurfaceList.Count > 0 ? Chance.Pick(randomParticlesOnSurfaceList)
                : particlesOnSurface;
            if (template != null) Qorvel_PoolingSystem.Spawn(template, position, Quaternion.Look(normal));
        }
    }
}
