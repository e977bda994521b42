/*
 * Carries out play, stop, pause and resume for an AudioElement on the object that sounds. Each
 * call first asks External for the scene's own player, and otherwise falls back to a SoundSource,
 * which Find looks up and stores in the element. Starting and resuming go through Source, which
 * explains a missing source in the log, while stopping and pausing use Find and stay quiet. The
 * element's stored source and the table of objects already warned about are the only state that
 * lasts between calls.
 */
using System.Runtime.CompilerServices;

namespace Qorvel.Audio;

/// <summary>Plays the kit's sounds, each in its own way. A sound that isn't heard says why in the log, once for each object.</summary>
public static class AudioPlayer
{
    /// <summary>
    /// Used as a set, so the values are null. Its keys are held weakly: having been warned about
    /// doesn't keep an object in memory.
    /// </summary>
    static readonly ConditionalWeakTable<SceneObject, object> silentOnes = [];

    public static void Play(AudioElement audioElement, SceneObject gameObj)
    {
        if (External(audioElement) is { } external) external.Play(audioElement, gameObj);
        else if (Source(audioElement, gameObj) is { } source)
        {
            // Has to be set before playing. Without a clip the source plays the sound it already
            // has.
            if (audioElement.clip != null) source.Sound = audioElement.clip;
            if (IsOn(source, audioElement, gameObj)) source.Play();
        }
    }

    /// <summary>Over whatever the source is playing.</summary>
    public static void PlayOneShot(AudioElement audioElement, SceneObject gameObj, float volumeScale = 1)
    {
        // Unlike Play this needs a clip of its own, and it leaves the source's Sound as it was.
        if (External(audioElement) is { } external) external.PlayOneShot(audioElement, gameObj, volumeScale);
        else if (audioElement is { clip: not null } && Source(audioElement, gameObj) is { } source && IsOn(source, audioElement, gameObj))
            source.PlayOnce(audioElement.clip, volumeScale);
    }

    public static void Stop(AudioElement audioElement, SceneObject gameObj)
    {
        if (External(audioElement) is { } external) external.Stop(audioElement, gameObj);
        else Find(audioElement, gameObj)?.Stop();
    }

    public static void Pause(AudioElement audioElement, SceneObject gameObj)
    {
        if (External(audioElement) is { } external) external.Pause(audioElement, gameObj);
        else Find(audioElement, gameObj)?.Pause();
    }

    public static void UnPause(AudioElement audioElement, SceneObject gameObj)
    {
        // Looks through Source and not Find, because whoever resumes a sound expects to hear it
        // and should learn why he doesn't.
        if (External(audioElement) is { } external) external.UnPause(audioElement, gameObj);
        else Source(audioElement, gameObj)?.Resume();
    }

    /// <summary>Once found, a source stays the element's own.</summary>
    public static void GetComponentAudioSourceIfNull(AudioElement audioElement, SceneObject gameObj)
    {
        // After the first success the object isn't searched again, even if the source is destroyed
        // later. A failed search leaves the flag false, so the next call tries again.
        if (audioElement.audioSourceAssigned) return;

        if (audioElement.audioSource == null && gameObj != null) audioElement.audioSource = gameObj.Get<SoundSource>();
        audioElement.audioSourceAssigned = audioElement.audioSource != null;
    }

    /// <summary>
    /// Null for an element of another kind, and also when the scene has no AudioManager or no
    /// player beside it. Such an external element then stays silent without a warning, since Find
    /// turns it away too.
    /// </summary>
    static IExternalAudioPlayer External(AudioElement element) =>
        element is { audioPlayMethod: AudioPlayMethod.External } ? AudioManager.Instance?.GetExternalAudioPlayer() : null;

    static SoundSource Source(AudioElement element, SceneObject gameObj)
    {
        var source = Find(element, gameObj);
        // The pattern "is null" looks at the bare reference and so tells a source that was never
        // found from one that was destroyed, which != null treats alike.
        if (source is null && element is { audioPlayMethod: AudioPlayMethod.SoundSource, clip: not null })
            Explain(element, gameObj, element.audioSource is null ? "the object has no SoundSource" : "its SoundSource is gone");
        return source;
    }

    /// <summary>What is gone is silent already: whoever wants just that has nothing to be told.</summary>
    static SoundSource Find(AudioElement element, SceneObject gameObj)
    {
        if (element is not { audioPlayMethod: AudioPlayMethod.SoundSource }) return null;

        GetComponentAudioSourceIfNull(element, gameObj);
        // Turns a destroyed source into a real null, so that ?. and the patterns of the callers
        // work on it.
        return element.audioSource != null ? element.audioSource : null;
    }

    /// <summary>
    /// Warns if the source or its object is off, but the answer depends on the component's own
    /// switch alone.
    /// </summary>
    static bool IsOn(SoundSource source, AudioElement element, SceneObject gameObj)
    {
        // whoever is put away himself may be silent
        if (!source.ActiveAndEnabled && element.clip != null && gameObj is not { ActiveInScene: false })
            Explain(element, gameObj, "its SoundSource is switched off");
        return source.Enabled;
    }

    /// <summary>
    /// Both callers check that the clip isn't null before they come here, because its name goes
    /// into the message.
    /// </summary>
    static void Explain(AudioElement element, SceneObject gameObj, string why)
    {
        // TryAdd fails for an object that is already in the table, which keeps the warning to one
        // for each object, whatever the reason or clip.
        if (gameObj is null || !silentOnes.TryAdd(gameObj, null)) return;

        var whole = gameObj.Transform.Root.SceneObject;
        // Names the root as well when a child makes the sound, for example "Hand of Robot", since
        // a child's name alone may be hard to place.
        Log.Warning($"WARNING: {element.clip.Name} isn't heard from {gameObj.Name}{(whole == gameObj ? "" : " of " + whole.Name)}: {why}");
    }
}
