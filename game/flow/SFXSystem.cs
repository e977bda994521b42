/*
 * Looks clips up by name and plays them on sources cloned from audioPlayer. A source waits in
 * disabledAudio, moves to enabledAudio while it sounds, and goes back once the clip's length has
 * passed. The library is filled on creation, so names are known only from then on. The first
 * instance is kept as the shared one; a later one destroys its own object.
 */
namespace Mirthwell;

/// <summary>Plays sounds by their name, each on a source of its own.</summary>
public class SFXSystem : Behaviour
{
    public SoundSource audioPlayer;
    public List<Sound> audioClips = [];

    public static SFXSystem Instance;

    readonly Dictionary<string, Sound> audioLibrary = [];
    readonly List<SoundSource> enabledAudio = [], disabledAudio = [];

    /// <summary>
    /// Counts the clones made so far; audioPlayer itself is in neither list.
    /// </summary>
    public int SourceCount => enabledAudio.Count + disabledAudio.Count;

    protected override void OnCreate()
    {
        if (Instance == null)
        {
            Instance = this;
            Scenes.Keep(SceneObject);
        }
        else SceneObject.Destroy();
        foreach (var clip in audioClips) audioLibrary[clip.Name] = clip;
    }

    public void Play(string clipName)
    {
        if (!audioLibrary.TryGetValue(clipName, out var clip))
        {
            Log.Warning($"There is no sound \"{clipName}\"");
            return;
        }

        SoundSource source;
        // Clones only when no source is idle, so three overlapping sounds leave three sources for
        // later calls.
        if (disabledAudio.Count > 0)
        {
            source = disabledAudio[0];
            disabledAudio.RemoveAt(0);
        }
        else source = audioPlayer.Clone(Transform);
        source.SceneObject.Active = true;
        source.Sound = clip;
        source.Play();
        enabledAudio.Add(source);
        Tween.After(source, clip.Seconds, () =>
        {
            source.SceneObject.Active = false;
            enabledAudio.Remove(source);
            disabledAudio.Add(source);
        });
    }
}
