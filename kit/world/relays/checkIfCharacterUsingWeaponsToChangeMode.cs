/*
 * Watches a character in the steps of physics and calls an event once its weapons have been away
 * for long enough. activateCheck clears the old state and starts the routine, which calls Look
 * after each step until stopCheck ends it. Look needs mainPlayerController to be set.
 */
namespace Qorvel;

/// <summary>Tells when a character has had its weapons put away for a while.</summary>
public class checkIfCharacterUsingWeaponsToChangeMode : Behaviour
{
    /// <summary>Seconds for which whoever was busy is left alone.</summary>
    const float Rests = .5f;

    public bool checkStateEnabled = true, checkStateAtStartEnabled;
    public float minTimeToCallEventsOnNoCarryingWeapons;
    /// <summary>Fire weapons count only while they aim.</summary>
    public bool checkStateIfNotAimingFireWeapons;
    /// <summary>Melee weapons don't count.</summary>
    public bool checkStateIfNotUsingMeleeAttack;
    public playerController mainPlayerController;
    public EventList eventOnNotCarryingWeapons = new();
    public bool showDebugPrint;

    [RunTime] public bool carryingWeapons, coroutineActive;

    Routine checking;
    float putAwayAt, busyUntil;
    bool isKnown, told;

    protected override void OnStart()
    {
        if (checkStateAtStartEnabled) activateCheck();
    }

    public void activateCheck()
    {
        if (!checkStateEnabled) return;

        Forget();
        coroutineActive = true;
        StartRoutine(ref checking, Check());
        Log.If(showDebugPrint, "activate check weapons state coroutine");
    }

    public void stopCheck()
    {
        if (!checkStateEnabled) return;

        Forget();
        Log.If(showDebugPrint, "deactivate check weapons state coroutine");
    }

    IEnumerator<Wait> Check()
    {
        while (true)
        {
            yield return Wait.PhysicsStep;
            Look();
        }
    }

    void Look()
    {
        var who = mainPlayerController;
        // Pushed forward at each busy step, so looking resumes half a second after the last one.
        // The time since the weapons went away runs on meanwhile: away at 10 with a minimum of 3
        // and busy from 11 to 14, the event comes at about 14.5.
        if (who.driving || who.playerIsBusy() || who.gamePaused || !who.canPlayerMove()) busyUntil = Time.Now + Rests;
        if (Time.Now < busyUntil) return;

        // A thrown melee weapon or a running action counts as carrying, whatever the two switches
        // say.
        bool carries = who.isPlayerUsingWeapons() && (!checkStateIfNotAimingFireWeapons || who.playerIsAiming)
            || who.playerUsingMeleeWeapons && !checkStateIfNotUsingMeleeAttack || who.playerMeleeWeaponThrown || who.actionActive;
        // The first look must pass here even when nothing is carried, since carryingWeapons is
        // already false and putAwayAt would otherwise not be set.
        if (!isKnown || carries != carryingWeapons)
        {
            isKnown = true;
            carryingWeapons = carries;
            told = false;
            putAwayAt = Time.Now;
        }
        if (carries || told || Time.Now <= putAwayAt + minTimeToCallEventsOnNoCarryingWeapons) return;

        // Holds the event back until weapons have been taken up and put away again, or the check
        // is restarted.
        told = true;
        Log.If(showDebugPrint, "not carrying weapon enough time, calling event");
        eventOnNotCarryingWeapons.Call();
    }

    void Forget()
    {
        StopRoutine(ref checking);
        coroutineActive = carryingWeapons = isKnown = told = false;
        busyUntil = 0;
    }
}
