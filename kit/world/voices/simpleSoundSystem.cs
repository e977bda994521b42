/*
 * Draws a sound from a random or a named category and plays it once on this object. Both public
 * ways end in Play, which uses the audio elements that OnStart has filled.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>Sounds in groups, of which one is drawn each time.</summary>
public class simpleSoundSystem : Behaviour
{
    public bool soundsEnabled = true;
    public List<soundCategoryInfo> soundCategoryInfoList = [];
    public SoundSource mainAudioSource;

    protected override void OnStart()
    {
        foreach (var sound in soundCategoryInfoList.SelectMany(category => category.soundInfoList))
        {
            // Without a soundClip the element keeps the clip that was set on it directly.
            if (sound.soundClip != null) sound.soundClipAudioElement.clip = sound.soundClip;
            if (mainAudioSource != null) sound.soundClipAudioElement.audioSource = mainAudioSource;
        }
    }

    public void playRandomSound()
    {
        if (soundsEnabled) Play(Chance.Pick(soundCategoryInfoList));
    }

    /// <summary>Also while the others are switched off.</summary>
    public void playRandomSoundFromCategoryByName(string categoryName) => Play(soundCategoryInfoList.Find(category => category.categoryName == categoryName));

    void Play(soundCategoryInfo category)
    {
        // Find gives null for a name that no category has, and then nothing is heard; the same
        // goes for a pick that yields null.
        if (category != null && Chance.Pick(category.soundInfoList) is { } sound) AudioPlayer.PlayOneShot(sound.soundClipAudioElement, SceneObject);
    }

    public class soundCategoryInfo
    {
        public string categoryName = "";
        public List<soundInfo> soundInfoList = [];
    }

    public class soundInfo
    {
        public string Name = "";
        public Sound soundClip;
        public AudioElement soundClipAudioElement = new();
    }
}
