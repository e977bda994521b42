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

    public void setFootStepState(string stateName) { }
    public void setDefaultGroundFootStepState() => setFootStepState(defaultGroundFootStepState);
    public void setNewFootStepStateAfterDelay(string newState, float delayAmount) { }
    public void stopSetNewFootStepStateAfterDelayCoroutine() { }
    public bool isDelayToNewStateActive() => delayToNewStateActive;
    public void setDefaultFeelVolumeRange() { }

    public class footStepState
    {
        public string Name = "";
        public bool stateEnabled = true;
        public float stepInterval = .3f;
        public Vector2 feetVolumeRange = new(.8f, 1.2f);
        public bool playSoundOnce;
        public bool checkPlayerOnGround = true;
        public bool ignoreOnGround;

        public bool useNoise;
        public bool useNoiseDetection;
        public float noiseRadius;
        public float noiseDecibels = 1;
        public bool forceNoiseDetection;
        public int noiseID = -1;
        public bool useNoiseMesh = true;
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
