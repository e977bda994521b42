/*
 * Pushes the airborne character with one impulse along its movement input or its view.
 * inputAirDash judges the situation and hands over to doAirDash, which can also be called directly
 * and then checks its own conditions: enabled, limit, cooldown and time since falling began. A
 * dash that passes stores its time and raises the count, and the next call is judged by both.
 */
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

    const string AirDash = "air dash";

    /// <summary>Since the ground was left.</summary>
    int currentNumberOfDash;
    /// <summary>
    /// Infinity in the past, so the cooldown can't hold back the first dash.
    /// </summary>
    float lastTimeDash = float.NegativeInfinity;

    public void inputAirDash()
    {
        if (MayAct && !gravityPowerActive && !playerOnGround && !usingAbilityActive && gravityManager?.isSearchingSurface() != true) doAirDash();
    }

    /// <summary>Along the movement that is asked for, else ahead.</summary>
    public void doAirDash()
    {
        // With a limit of 2, counts 0 and 1 pass and 2 returns; without useDashLimit the count is
        // ignored.
        if (!airDashEnabled || characterRotatingToSurface || ignoreExternalActionsActiveState || useDashLimit && currentNumberOfDash >= dashLimit) return;
        if (Time.Now < lastTimeDash + airDashColdDown || Time.Now < lastTimeFalling + minTimeOnAirToUseAirDash) return;

        var direction = currentMoveInput.Length() < .1f ? (firstPersonActive ? playerCameraTransform : playerTransform).Forward : currentMoveInput;
        if (resetGravityForceOnDash) mainRigidbody.Velocity = Vector3.Zero;
        // The mass cancels out in an impulse: with input of length 1 and a force of 20, the speed
        // changes by 20 whatever the body weighs.
        mainRigidbody.AddForce(direction * (mainRigidbody.Mass * airDashForce), ForceMode.Impulse);
        lastTimeDash = Time.Now;
        currentNumberOfDash++;

        if (pauseGravityForce)
        {
            gravityBackAt = Time.Now + gravityForcePausedTime;
            Claims.Take(AirDash, Claim.Falling);
        }
        if (changeCameraFovOnDash)
            playerCameraManager?.setMainCameraFovStartAndEnd(cameraFovOnDash, playerCameraManager.getOriginalCameraFov(), cameraFovOnDashSpeed);
        if (useEventsOnAirDash) (firstPersonActive ? eventOnAirDashFirstPerson : eventOnAirDashThirdPerson).Call();
    }

    public void setAirDashEnabledState(bool state) => airDashEnabled = state;
}
