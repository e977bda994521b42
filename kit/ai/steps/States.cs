/*
 * Keeps the list of step states and switches between them by name. OnStart and setFootStepState
 * lead to ApplyState, which marks the state, hands its volume range to both feet and either starts
 * the delayed change to a following state or calls off one that is waiting. StepWithoutFeet takes
 * its interval and sounds from currentFootStepState, and MakeNoise its noise.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>Walking, running, sneaking: how loud and how frequent steps are.</summary>
public partial class footStepManager
{
    public bool useFootStepStateList;
    /// <summary>Set before the start, the state to begin with.</summary>
    public string currentFootStepStateName = "";
    public string defaultGroundFootStepState = "Walking";
    public List<footStepState> footStepStateList = [];
    /// <summary>The quietest and the loudest step; a state's range is held within it if so wished.</summary>
    public Vector2 feetVolumeRangeClamps = new(.8f, 1.2f);
    public bool useFeetVolumeRangeClamps;

    [RunTime] public footStepState currentFootStepState;
    [RunTime] public bool delayToNewStateActive;

    Routine setNewStateAfterDelayCoroutine;

    public void setFootStepState(string stateName)
    {
        // Naming the present state again does nothing, so its delay and its soundPlayed aren't
        // started afresh.
        if (useFootStepStateList && stateName != currentFootStepStateName) ApplyState(stateName);
    }

    public void setDefaultGroundFootStepState() => setFootStepState(defaultGroundFootStepState);

    public void setNewFootStepStateAfterDelay(string newState, float delayAmount) =>
        StartRoutine(ref setNewStateAfterDelayCoroutine, ChangeAfter(newState, delayAmount));

    public void stopSetNewFootStepStateAfterDelayCoroutine()
    {
        StopRoutine(ref setNewStateAfterDelayCoroutine);
        delayToNewStateActive = false;
    }

    public bool isDelayToNewStateActive() => delayToNewStateActive;
    public void setDefaultFeelVolumeRange() => SetVolume(feetVolumeRangeClamps);

    void ApplyState(string name)
    {
        footStepState applied = null;
        // Goes through the whole list to clear the mark of the former state; of two enabled states
        // with the same name, the last one is applied.
        foreach (var state in footStepStateList)
        {
            state.isCurrentState = state.stateEnabled && state.Name == name;
            if (state.isCurrentState) applied = state;
        }
        // For a name that is unknown or disabled only the volume goes back to the default;
        // currentFootStepState stays, and with it the interval and the noise.
        if (applied is null)
        {
            setDefaultFeelVolumeRange();
            return;
        }

        currentFootStepState = applied;
        currentFootStepStateName = name;
        // Lets a state with playSoundOnce be heard again each time it is entered.
        applied.soundPlayed = false;
        // Each end is held down on its own and may go as low as 0: with clamps of (.8, 1.2), a
        // range of (.9, 1.5) becomes (.8, 1.2), while (.3, .5) stays as it is.
        SetVolume(useFeetVolumeRangeClamps ? Vector2.Clamp(applied.feetVolumeRange, Vector2.Zero, feetVolumeRangeClamps) : applied.feetVolumeRange);
        if (applied.setNewStateAfterDelay) setNewFootStepStateAfterDelay(applied.newStateName, applied.newStateDelay);
        else stopSetNewFootStepStateAfterDelayCoroutine();
    }

    void SetVolume(Vector2 range)
    {
        // Reaches only the steps made by feet; StepWithoutFeet draws its volume from the state
        // itself.
        leftFootStep?.setStepVolumeRange(range);
        rightFootStep?.setStepVolumeRange(range);
    }

    IEnumerator<Wait> ChangeAfter(string newState, float delay)
    {
        delayToNewStateActive = true;
        yield return Wait.Seconds(delay);
        // Cleared before the change, because the new state may begin a delay of its own that sets
        // it again.
        delayToNewStateActive = false;
        setFootStepState(newState);
    }

    public class footStepState
    {
        public string Name = "";
        public bool stateEnabled = true;
        public float stepInterval = .3f;
        public Vector2 feetVolumeRange = new(.8f, 1.2f);
        /// <summary>
        /// Lets the first step through StepsAs while the character stands still or is in the air;
        /// later ones need movement like any other state's.
        /// </summary>
        public bool playSoundOnce;
        /// <summary>
        /// When false, the ray of StepWithoutFeet may miss the ground and the step still counts.
        /// </summary>
        public bool checkPlayerOnGround = true;
        /// <summary>
        /// Spares the state the playerOnGround test in StepsAs, but not the one for movement.
        /// </summary>
        public bool ignoreOnGround;

        public bool useNoise;
        public bool useNoiseDetection;
        public float noiseRadius;
        public float noiseDecibels = 1;
        public bool forceNoiseDetection;
        public int noiseID = -1;
        public bool useNoiseMesh = true;
        /// <summary>Metres a second.</summary>
        public float noiseExpandSpeed;

        public bool setNewStateAfterDelay;
        public float newStateDelay;
        public string newStateName = "";

        // instead of the sounds of the surface
        public bool playCustomSound;
        public Sound customSound;
        public AudioElement customSoundAudioElement = new();
        public bool useCustomSoundList;
        public Sound[] poolCustomSounds = [];
        public AudioElement[] poolCustomSoundsAudioElements = [];

        [RunTime] public bool isCurrentState;
        [RunTime] public bool soundPlayed;
    }
}
