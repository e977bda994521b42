/*
 * Turns bodies that enter or leave a trigger into suspects. Both engine callbacks lead to
 * checkTrigger, which drops what doesn't count, then raises the events for that direction and at
 * last tells mainFindObjectivesSystem to check the suspect or to cancel the check.
 */
namespace Qorvel;

/// <summary>The space before an AI character's eyes: whoever comes in is a suspect. It rests while the character hunts.</summary>
public class AIViewTriggerSystem : Behaviour
{
    public bool checkTriggerEnabled = true;
    public findObjectivesSystem mainFindObjectivesSystem;
    /// <summary>
    /// Each direction has its own switch, and both begin as false: until one is set, nothing is
    /// reported for it.
    /// </summary>
    public bool onTriggerEnter;
    public bool onTriggerExit;

    public bool useEvents;
    public EventList onTriggerEnterEvent = new();
    public EventList onTriggerExitEvent = new();
    public bool useOnTriggerEnterEventWithObject;
    public EventList<SceneObject> onTriggerEnterEventWithObject = new();
    public bool useOnTriggerExitEventWithObject;
    public EventList<SceneObject> onTriggerExitEventWithObject = new();

    protected override void OnTriggerEnter(Collider other) => checkTrigger(other, true);
    protected override void OnTriggerExit(Collider other) => checkTrigger(other, false);

    /// <summary>
    /// Holds for both directions: while it is false, checkTrigger neither checks a suspect nor
    /// cancels one.
    /// </summary>
    public void setCheckTriggerEnabledState(bool state) => checkTriggerEnabled = state;

    public void checkTrigger(Collider col, bool isEnter)
    {
        // what surrounds somebody else is not yet himself
        if (col is null || !checkTriggerEnabled || !(isEnter ? onTriggerEnter : onTriggerExit) || col.IsTrigger) return;

        var found = col.SceneObject;
        if (isEnter)
        {
            // Listeners run before the suspect is checked, so they see the state from before it.
            if (useEvents) Call(found, onTriggerEnterEvent, useOnTriggerEnterEventWithObject, onTriggerEnterEventWithObject);
            mainFindObjectivesSystem?.checkSuspect(found);
        }
        else
        {
            if (useEvents) Call(found, onTriggerExitEvent, useOnTriggerExitEventWithObject, onTriggerExitEventWithObject);
            mainFindObjectivesSystem?.cancelCheckSuspect(found);
        }
    }

    static void Call(SceneObject found, EventList plain, bool useObject, EventList<SceneObject> withObject)
    {
        plain.Call();
        if (useObject) withObject.Call(found);
    }
}
