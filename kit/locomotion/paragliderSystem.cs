namespace Qorvel;

/// <summary>Glides down from a height.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class paragliderSystem : externalControllerBehavior
{
    public bool paragliderModeEnabled = true;
    public float gravityForce = -9.8f;
    public float gravityMultiplier;
    public float minWaitTimeToActivateParaglider = .6f;
    public float airSpeed = 25;
    public float airControl = 10;
    public bool addExtraUpForce;
    public float extraUpForceAmount = 5;
    public bool removeExtraUpForceAfterDelay;
    public float delayToRemoveExtraUpForce;
    public int regularAirID = -1;
    public int paragliderID = 1;

    public EventList eventOnStateEnabled = new(), eventOnStateDisabled = new();

    [RunTime] public bool paragliderModeActive, paragliderModePaused;

    public void enableOrDisableParagliderMode(bool state) { }
    public void inputSetParagliderActiveState(bool state) { }
    public void inputToggletParagliderActiveState() { }
}
