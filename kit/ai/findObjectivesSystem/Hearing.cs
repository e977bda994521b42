namespace Qorvel;

/// <summary>Noises: the character goes where they came from and looks around, or flees.</summary>
public partial class findObjectivesSystem
{
    public bool canHearNoises = true;
    public bool checkNoiseDecibels;
    public float decibelsDetectionAmount = .1f;
    /// <summary>The ground below a noise.</summary>
    public int layerToCheckNoises;
    public float raycastDistanceToCheckNoises = 2;
    public float timeToCheckNoise = 4;
    public bool useMaxHearDistance;
    public float maxHearDistance;
    public bool checkNoisesEvenIfPartnerFound = true;
    public bool useEventOnStartCheckNoise;
    public EventList eventOnStartCheckNoise = new();
    /// <summary>Some noises are answered in ways of their own.</summary>
    public bool useNoiseReactionInfo;
    public bool checkRegularNoiseStateIfReactionInfoNotFound = true;
    public noiseReactionData mainNoiseReactionData;

    [RunTime] public bool checkingNoiseActive, runningAwayFromPosition;
    [RunTime] public float currentTimeCheckingNoise;

    public void setUseNoiseReactionInfoState(bool state) => useNoiseReactionInfo = state;
    public void setMainNoiseReactionData(noiseReactionData newData) => mainNoiseReactionData = newData;

    /// <param name="forceNoiseDetection">Heard by the deaf as well, and however quiet.</param>
    /// <param name="noiseID">Tells which reaction belongs to the noise; -1 for a plain one.</param>
    public void checkNoisePosition(Vector3 noisePosition, float noiseDecibels, bool forceNoiseDetection, int noiseID) { }
}
