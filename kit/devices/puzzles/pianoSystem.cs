/*
 * Presses keys by name: checkPressedKey looks through the list, plays the sound of a key whose
 * name matches and starts its dip. A song is one string, which a routine splits into names and
 * feeds to that same method at a steady rate. So a song, like a player, makes no sound unless
 * usingPiano is set. Each key holds its own dip routine, which lets several keys move at once.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>Keys that sound and dip when they are pressed, by a player or by a song.</summary>
public class pianoSystem : Behaviour
{
    /// <summary>Seconds before a song begins.</summary>
    const float Breath = 1;

    public List<keyInfo> keyInfoList = [];
    /// <summary>Degrees by which a key dips.</summary>
    public float keyRotationAmount = 30;
    /// <summary>Shares of that way in a second.</summary>
    public float keyRotationSpeed = 30;
    public SoundSource mainAudioSource;

    /// <summary>Names of keys with a space or a new line between them; two spaces make a rest.</summary>
    public string songToPlay = "";
    /// <summary>Seconds for each note.</summary>
    public float playRate = .3f;
    /// <summary>After so many notes the song rests; 0 for never.</summary>
    public int songLineLength;
    public float songLineDelay;
    public bool useEventWhenAutoPlaySongEnds;
    public EventList eventWhenAutoPlaySongEnds = new();
    public bool showDebugPrint;

    [RunTime] public bool usingPiano;

    Routine song;

    protected override void OnStart()
    {
        // The source is looked for before the loop, because the loop hands it to each key. If none
        // is found, the keys keep the source they were given.
        if (mainAudioSource == null) mainAudioSource = Get<SoundSource>();
        foreach (var key in keyInfoList)
        {
            if (mainAudioSource != null) key.keySoundAudioElement.audioSource = mainAudioSource;
            if (key.keySound != null) key.keySoundAudioElement.clip = key.keySound;
        }
    }

    public void startOrStopUsingPiano() => setUsingPianoState(!usingPiano);
    public void setUsingPianoState(bool state) => usingPiano = state;

    public void checkPressedKey(string keyName)
    {
        if (!usingPiano) return;

        // The loop does not stop at the first match, so two entries with one name both sound. A
        // name that matches nothing is passed over silently.
        foreach (var key in keyInfoList)
        {
            if (key.keyName != keyName) continue;

            playSound(key.keySoundAudioElement);
            rotatePressedKey(key);
        }
    }

    public void playSound(AudioElement keySound)
    {
        Qorvel_Utils.checkAudioSourcePitch(mainAudioSource);
        AudioPlayer.PlayOneShot(keySound, SceneObject);
    }

    public void rotatePressedKey(keyInfo key)
    {
        if (key.keyTransform != null) StartRoutine(ref key.moving, Dip(key.keyTransform));
    }

    public void autoPlaySong() => playSong(songToPlay);
    public void playSong(string songNotes) => StartRoutine(ref song, Play(songNotes));

    IEnumerator<Wait> Dip(Transform key)
    {
        // The key goes to the dipped rotation and then to identity, so its place of rest must be a
        // local rotation of zero. Each frame covers a share of what is left: at speed 30 and 60
        // frames a second the share is a half, so 30 degrees become 15, then 7.5. The speed must
        // be above 0 for the loop to end.
        foreach (var goal in (Quaternion[])[Quaternion.Euler(-keyRotationAmount, 0, 0), Quaternion.Identity])
            while (Quaternion.Angle(key.LocalRotation, goal) > 0)
            {
                key.LocalRotation = Quaternion.Blend(key.LocalRotation, goal, Time.FrameTime * keyRotationSpeed);
                yield return Wait.Frame;
            }
    }

    IEnumerator<Wait> Play(string songNotes)
    {
        yield return Wait.Seconds(Breath);
        // Line endings are made alike first, or a carriage return would stick to a name and spoil
        // the match. Split keeps empty entries: "C  D" gives "C", "" and "D", and the empty one
        // uses up a playRate.
        string[] notes = songNotes.ReplaceLineEndings("\n").Split(' ', '\n');
        Log.If(showDebugPrint, $"{notes.Length}");
        for (int i = 0; i < notes.Length; i++)
        {
            checkPressedKey(notes[i]);
            yield return Wait.Seconds(playRate);
            // Rests count as notes here. With a length of 4 the longer pause comes after entries
            // 4, 8 and 12; the test for more than 0 also keeps the remainder from dividing by
            // zero.
            if (songLineLength > 0 && (i + 1) % songLineLength == 0) yield return Wait.Seconds(songLineDelay);
        }
        if (useEventWhenAutoPlaySongEnds && eventWhenAutoPlaySongEnds.HasBoundCalls) eventWhenAutoPlaySongEnds.Call();
    }

    public class keyInfo
    {
        public string keyName;
        public Sound keySound;
        public AudioElement keySoundAudioElement = new();
        public Transform keyTransform;

        internal Routine moving;
    }
}
