namespace Qorvel;

/// <summary>What a long fall does: damage, and limbs out of control.</summary>
public partial class playerController
{
    public bool fallDamageEnabled;
    public float maxTimeInAirBeforeGettingDamage = 4;
    public float fallingDamageMultiplier = .2f;
    public float minPlayerVelocityToApplyDamageThirdPerson = 15;
    public float minPlayerVelocityToApplyDamageFirstPerson = 10;
    public bool ignoreShieldOnFallDamage;
    public int damageTypeIDOnFallDamage = -1;
    public bool applyFallDamageEnabled = true;
    public bool callEventOnFallDamage;
    public float minTimeOnAirToUseEvent;
    public bool callEventOnlyIfPlayerAlive;
    public EventList eventOnFallDamage = new();
    public bool activateRagdollOnFallState;
    public float minWaitTimeToActivateRagdollOnFall;
    public float minSpeedToActivateRagdollOnFall;
    public float pushRagdollMultiplierOnFall;
    public EventList<Vector3> eventToActivateRagdollOnFall = new();

    [RunTime] public bool fallDamageCheckPaused, fallDamageCheckOnHealthPaused, checkFallStatePaused;

    public void setFallDamageCheckPausedState(bool state) => fallDamageCheckPaused = state;
    public void setFallDamageCheckOnHealthPausedState(bool state) => fallDamageCheckOnHealthPaused = state;
    public void setCheckFallStatePausedState(bool state) => checkFallStatePaused = state;

    /// <summary>Lets the limbs go in a long fall.</summary>
    void CheckLongFall() { }
}
