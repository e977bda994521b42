namespace Qorvel;

/// <summary>A sudden push in the air.</summary>
public partial class playerController
{
    public bool airDashEnabled;
    public float airDashForce = 20;
    public float airDashColdDown = .5f;
    public float minTimeOnAirToUseAirDash = .5f;
    public bool pauseGravityForce;
    public float gravityForcePausedTime = 1;
    public bool resetGravityForceOnDash;
    public bool useDashLimit;
    public int dashLimit;
    public bool changeCameraFovOnDash;
    public float cameraFovOnDash;
    public float cameraFovOnDashSpeed;
    public bool useEventsOnAirDash;
    public EventList eventOnAirDashThirdPerson = new();
    public EventList eventOnAirDashFirstPerson = new();

    public void inputAirDash() { }
    public void doAirDash() { }
    public void setAirDashEnabledState(bool state) => airDashEnabled = state;
}
