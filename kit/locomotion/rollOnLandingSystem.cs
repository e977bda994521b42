namespace Qorvel;

/// <summary>Rolls off a fall for whoever asks for it in time.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class rollOnLandingSystem : Behaviour
{
    public bool rollOnlandingEnabled = true;
    public float rollOnLandingCheckDuration;
    public float eventsOnRollLandingDelay;
    public float distanceFromGroundToActivateRollOnLanding = 1;
    public float minWaitToActivateRollOnLandingInput = .5f;
    public int raycastLayermask;
    public bool useMaxTimeOnAirToActivateRollOnLanding;
    public float maxTimeOnAirToActivateRollOnLanding;

    public EventList eventsOnRollOnLandingThirdPerson = new(), eventsOnRollOnLandingFirstPerson = new();
    public playerController mainPlayerController;

    [RunTime] public bool rollOnLandingCheckActive;

    public void inputActivateRollOnLanding() { }
    public void inputDeactivateRollOnLanding() { }
}
