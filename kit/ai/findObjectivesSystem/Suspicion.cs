namespace Qorvel;

/// <summary>A glimpse of somebody: the character looks closer, and then knows an enemy or forgets it.</summary>
public partial class findObjectivesSystem
{
    public bool checkThreatsEnabled = true;
    /// <summary>Seconds of looking until the suspect is known for an enemy, and seconds out of sight until it is forgotten.</summary>
    public float timeToCheckSuspect;
    public bool pauseMovementWhenCheckingThreats;
    public string wonderingCharacterStateName = "Wondering";

    [RunTime] public SceneObject posibleThreat;
    [RunTime] public bool possibleThreatDetected, checkingThreatVisible, checkingThreatNotVisible;
    [RunTime] public float timeToCheckThreat, timeWithoutThreatFound;

    public bool canCheckSuspect(int suspectLayer) => Layers.Has(layerToCheckTargets, suspectLayer);
    public void checkSuspect(SceneObject currentSuspect) { }
    public void cancelCheckSuspect(SceneObject currentSuspect) { }
    public void resetCheckThreatValues() { }
}
