namespace Qorvel;

/// <summary>Rolls off a fall for whoever asks for it just before the ground.</summary>
public class rollOnLandingSystem : Behaviour
{
    public bool rollOnlandingEnabled = true;
    /// <summary>Seconds for which he is ready to roll, and takes no harm from the ground.</summary>
    public float rollOnLandingCheckDuration;
    /// <summary>Seconds before which he doesn't begin.</summary>
    public float eventsOnRollLandingDelay;
    /// <summary>Metres to the ground.</summary>
    public float distanceFromGroundToActivateRollOnLanding = 1;
    /// <summary>Seconds, or it would be enough to press all the time.</summary>
    public float minWaitToActivateRollOnLandingInput = .5f;
    public int raycastLayermask;
    /// <summary>Nobody rolls off a fall of more seconds.</summary>
    public bool useMaxTimeOnAirToActivateRollOnLanding;
    public float maxTimeOnAirToActivateRollOnLanding;
    public bool showDebugPrint;

    public EventList eventsOnRollOnLandingThirdPerson = new(), eventsOnRollOnLandingFirstPerson = new();
    public playerController mainPlayerController;

    /// <summary>He is ready.</summary>
    [RunTime] public bool rollOnLandingCheckActive;

    /// <summary>Seconds after which nobody remembers that a press shouldn't count.</summary>
    const float Forgets = .7f;
    /// <summary>Seconds in which he reaches the ground above which he has begun to roll.</summary>
    const float Arrives = .5f;

    Routine landingCoroutine;
    float lastTimeRollOnLandingInputActive = float.NegativeInfinity, lastTimeCancelCheckRoll = float.NegativeInfinity;

    protected override void OnDisable() => stopActivateRollOnLandingCoroutine();

    public void inputActivateRollOnLanding()
    {
        if (Time.Now <= lastTimeCancelCheckRoll + Forgets) return;

        var who = mainPlayerController;
        if (!rollOnlandingEnabled || who is not { playerOnGround: false }
            || Time.Now < lastTimeRollOnLandingInputActive + minWaitToActivateRollOnLandingInput) return;

        stopActivateRollOnLandingCoroutine();
        float fell = MathF.Abs(Time.Now - who.lastTimeFalling);
        if (useMaxTimeOnAirToActivateRollOnLanding)
        {
            Log.If(showDebugPrint, $"Current time on air {fell}");
            if (fell > maxTimeOnAirToActivateRollOnLanding)
            {
                Log.If(showDebugPrint, "Too much time on air, can't activate roll on landing");
                return;
            }
        }
        if (who.flyModeActive || who.freeFloatingModeOn)
        {
            Log.If(showDebugPrint, "can't activate roll on landing on fly mode, or flotaing mode");
            return;
        }
        // a hand that holds on to something has nothing to roll with
        if (who.IsHeld) return;

        lastTimeRollOnLandingInputActive = Time.Now;
        StartRoutine(ref landingCoroutine, WaitForGround());
    }

    public void inputDeactivateRollOnLanding()
    {
        if (rollOnlandingEnabled && mainPlayerController is { playerOnGround: false }) stopActivateRollOnLandingCoroutine();
    }

    public void stopActivateRollOnLandingCoroutine()
    {
        StopRoutine(ref landingCoroutine);
        if (rollOnLandingCheckActive) SetReady(false);
    }

    /// <summary>The next press doesn't count.</summary>
    public void setCancelCheckRollOnLandingOnceActive(bool state) => lastTimeCancelCheckRoll = state ? Time.Now : float.NegativeInfinity;

    void SetReady(bool state) => rollOnLandingCheckActive = mainPlayerController.checkFallStatePaused = state;

    IEnumerator<Wait> WaitForGround()
    {
        SetReady(true);
        float since = Time.Now, until = since + rollOnLandingCheckDuration;
        for (bool rolls = false; Time.Now <= until;)
        {
            var body = mainPlayerController.playerTransform;
            if (!rolls && Time.Now > since + eventsOnRollLandingDelay
                && Physics.Ray(body.Position + body.Up * .1f, -body.Up, distanceFromGroundToActivateRollOnLanding + .1f, raycastLayermask, triggers: false))
            {
                rolls = true;
                // whoever rolls already comes to the ground ready
                until += Arrives;
                Log.If(showDebugPrint, "Activate roll on landing");
                (mainPlayerController.firstPersonActive ? eventsOnRollOnLandingFirstPerson : eventsOnRollOnLandingThirdPerson).Call();
            }
            yield return Wait.Frame;
        }
        SetReady(false);
    }
}
