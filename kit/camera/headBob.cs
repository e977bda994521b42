namespace Qorvel;

/// <summary>The camera's bob while walking, running and resting, and its shakes.</summary>
public class headBob : Behaviour
{
    public bool headBobEnabled;
    public bool headBobCanBeUsed = true;
    public bool useDynamicIdle;
    /// <summary>Seconds without camera movement.</summary>
    public float timeToActiveDynamicIdle;
    public bool firstPersonMode;
    public bool externalShakingActive;

    public void setState(string stateName) { }
    public void stopAllHeadbobMovements() { }
}
