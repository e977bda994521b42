/*
 * Keeps one shared action on offer for a button and starts it with the character before this one
 * when pressed. An offer is a name and buttonActive, either open until it is withdrawn or ended by
 * the routine OfferFor after some seconds. Other objects follow it through the event lists, which
 * are called as the offer, the name and the result of a press change. The character has to be
 * handed over with setExternalCharacter before a press can succeed.
 */
using System.Globalization;

namespace Qorvel;

/// <summary>The button for whatever a character can do together with whom he has before him.</summary>
public class sharedActionButtonActivator : Behaviour
{
    /// <summary>
    /// While this is off, offers, names and presses are ignored. Turning it off doesn't withdraw
    /// what is on offer, and a timed offer that is running still ends by itself.
    /// </summary>
    public bool buttonActivatorEnabled = true;
    public bool setActiveStateOnStart;
    public string sharedActionNameOnStart = "";
    /// <summary>The name stands for several, of which one is drawn by lot.</summary>
    public bool useRandomSharedActionName;

    public List<sharedActionEventInfo> sharedActionEventInfoList = [];
    public bool useEventsItTargetDetected;
    public EventList eventsItTargetDetected = new();
    public bool useEventsItTargetNotDetected;
    public EventList eventsItTargetNotDetected = new();
    public EventList eventOnAssigningNewInfo = new();
    public EventList<string> eventToSendNewActionName = new();
    public EventList eventOnEnableActivator = new(), eventOnDisableActivator = new();

    public sharedActionSystem mainSharedActionSystem;
    public bool showDebugPrint;

    /// <summary>There is something on offer.</summary>
    [RunTime] public bool buttonActive;
    [RunTime] public string sharedActionName = "";
    [RunTime] public SceneObject currentExternalCharacter;
    /// <summary>It is on offer for some seconds only.</summary>
    [RunTime] public bool checkToDisableActivatorInProcess;
    /// <summary>
    /// The seconds last asked for, or 0 after a withdrawal; it isn't counted down.
    /// </summary>
    [RunTime] public float currentTimeToDisableActivator;

    /// <summary>
    /// At most one timed offer runs: the old one is stopped before the next, or it would end the
    /// new offer too early.
    /// </summary>
    Routine updateCoroutine;

    protected override void OnCreate()
    {
        if (mainSharedActionSystem == null) mainSharedActionSystem = Get<sharedActionSystem>();
    }

    protected override void OnStart()
    {
        if (setActiveStateOnStart) enableActivatorAndSetSharedActioName(sharedActionNameOnStart);
    }

    // a timed offer would never end
    protected override void OnDisable() => disableActivatorWithDuration();

    public void enableActivator() => enableOrDisableaActivator(true);
    public void disableActivator() => enableOrDisableaActivator(false);

    /// <summary>
    /// Calls the event each time, even if the state was the same before; the variant with a
    /// duration reports a withdrawal only if something was on offer.
    /// </summary>
    public void enableOrDisableaActivator(bool state)
    {
        if (!buttonActivatorEnabled) return;

        buttonActive = state;
        (state ? eventOnEnableActivator : eventOnDisableActivator).Call();
    }

    public void setSharedActionName(string newName)
    {
        if (!buttonActivatorEnabled) return;

        sharedActionName = newName;
        // An empty name is stored, which clears the old one, but nobody is told.
        if (string.IsNullOrEmpty(newName)) return;

        eventOnAssigningNewInfo.Call();
        eventToSendNewActionName.Call(newName);
        // Only the first entry of that name is called, and a name without an entry is no error.
        sharedActionEventInfoList.Find(known => known.sharedActionName == newName)?.eventOnSetSharedActionName.Call();
    }

    public void enableActivatorAndSetSharedActioName(string newName)
    {
        // Enabled first, so listeners to eventOnEnableActivator still see the previous name.
        enableActivator();
        setSharedActionName(newName);
    }

    /// <param name="nameAndSeconds">The name, ";", and for how many seconds it is on offer.</param>
    public void setSharedActionNameAndEnableWithDuration(string nameAndSeconds)
    {
        // "hug;5" offers hug for 5 seconds. Without a ";" nothing changes at all, and pieces after
        // the second are ignored.
        if (!buttonActivatorEnabled || nameAndSeconds?.Split(';') is not { Length: > 1 } pieces) return;

        Log.If(showDebugPrint, $"{pieces[0]} {pieces[1]}");
        setSharedActionName(pieces[0]);
        // The point is the decimal sign whatever the language of the system, so "1.5" is one and a
        // half. With "hug;0" or "hug;x" the name is set, but no offer begins.
        if (float.TryParse(pieces[1], CultureInfo.InvariantCulture, out float seconds) && seconds > 0) enableActivatorWithDuration(seconds);
    }

    public void enableActivatorWithDuration(float duration) => enableOrDisableActivatorWithDuration(true, duration);

    public void disableActivatorWithDuration()
    {
        // Either flag counts as an offer, so open ones are withdrawn as well; with neither, no
        // event is called.
        if (checkToDisableActivatorInProcess || buttonActive) enableOrDisableActivatorWithDuration(false, 0);
    }

    public void enableOrDisableActivatorWithDuration(bool state, float duration)
    {
        if (!buttonActivatorEnabled) return;

        currentTimeToDisableActivator = duration;
        stopUpdateCoroutine();
        // Has to be read before buttonActive is overwritten, or a withdrawal could not tell
        // whether there was anything to withdraw.
        bool offered = buttonActive || checkToDisableActivatorInProcess;
        buttonActive = state;
        if (state && ActiveAndEnabled) StartRoutine(ref updateCoroutine, OfferFor(duration));
        else if (!state)
        {
            // A stopped routine never reaches its own end, so its flag is cleared here.
            checkToDisableActivatorInProcess = false;
            if (offered) eventOnDisableActivator.Call();
        }
    }

    public void stopUpdateCoroutine() => StopRoutine(ref updateCoroutine);

    /// <summary>
    /// Replacing a running offer calls the enable event again with no disable event between them,
    /// as the old routine is stopped during its wait.
    /// </summary>
    IEnumerator<Wait> OfferFor(float seconds)
    {
        checkToDisableActivatorInProcess = true;
        eventOnEnableActivator.Call();
        yield return Wait.Seconds(seconds);

        // Cleared before the event, so that listeners already find nothing on offer.
        checkToDisableActivatorInProcess = buttonActive = false;
        eventOnDisableActivator.Call();
    }

    public void setExternalCharacter(SceneObject character) => currentExternalCharacter = character;
    public void setuseRandomSharedActionNameState(bool state) => useRandomSharedActionName = state;
    public void setButtonActivatorEnabledState(bool state) => buttonActivatorEnabled = state;

    public void activateSharedActionByName() => Press(useRandomSharedActionName);
    public void activateRandomSharedActionByName() => Press(byLot: true);

    /// <summary>
    /// The result tells whether the attempt could be made: enabled, with a character and a shared
    /// system that is ready. It doesn't tell whether the action really began.
    /// </summary>
    void Press(bool byLot)
    {
        var shared = mainSharedActionSystem;
        bool found = buttonActivatorEnabled && currentExternalCharacter != null && shared != null && shared.isSharedActionEnabled();
        Log.If(showDebugPrint, $"activate action result {found} {sharedActionName}");
        if (found)
        {
            // The partner is handed over before the action is started by name.
            shared.setExternalCharacter(currentExternalCharacter);
            if (byLot) shared.activateRandomSharedActionByName(sharedActionName);
            else shared.activateSharedActionByName(sharedActionName);
        }
        // Called after the attempt, and one press calls at most one of the two lists.
        if (found && useEventsItTargetDetected) eventsItTargetDetected.Call();
        if (!found && useEventsItTargetNotDetected) eventsItTargetNotDetected.Call();
    }

    /// <summary>Happens when this one is on offer.</summary>
    public class sharedActionEventInfo
    {
        public string sharedActionName = "";
        public EventList eventOnSetSharedActionName = new();
    }
}
