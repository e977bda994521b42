/*
 * Fires one regular event, or flips activated and fires the event for the new side. activateDevice
 * is the way in and may wait first; callEvent does the choosing, and two plain setters change the
 * state or the switch without calling anything.
 */
namespace Qorvel;

/// <summary>Calls an event, or by turns one for on and one for off.</summary>
public class simpleEventSystem : Behaviour
{
    public bool eventEnabled = true;
    public bool useEventsOnActivateAndDisabled = true;
    public EventList eventToCallOnActivate = new(), eventToCallOnDisable = new(), regularEventToCall = new();
    public bool callOnStart;
    public bool useDelayToEvent;
    /// <summary>Seconds.</summary>
    public float delayToEvent;

    [RunTime, Kept] public bool activated;

    Routine eventCoroutine;

    protected override void OnStart()
    {
        if (callOnStart) activateDevice();
    }

    public void activateDevice()
    {
        if (!eventEnabled) return;

        if (useDelayToEvent) StartRoutine(ref eventCoroutine, CallLater());
        else callEvent();
    }

    public void callEvent()
    {
        // Asked again here, since eventEnabled can be turned off while CallLater waits.
        if (!eventEnabled) return;

        // With activated false at first, the first call gives eventToCallOnActivate and the second
        // eventToCallOnDisable.
        if (useEventsOnActivateAndDisabled) setActivatedStateAndCallEvents(!activated);
        else regularEventToCall.Call();
    }

    public void setActivatedStateAndCallEvents(bool state)
    {
        // Set even while eventEnabled is false; only the call is held back.
        activated = state;
        callEventsForCurrentActivatedState();
    }

    public void callEventsForCurrentActivatedState()
    {
        if (eventEnabled && useEventsOnActivateAndDisabled) (activated ? eventToCallOnActivate : eventToCallOnDisable).Call();
    }

    public void setActivatedState(bool state) => activated = state;
    public void setEventEnabledState(bool state) => eventEnabled = state;

    IEnumerator<Wait> CallLater()
    {
        yield return Wait.Seconds(delayToEvent);
        callEvent();
    }
}
