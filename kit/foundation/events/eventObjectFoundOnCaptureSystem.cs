/*
 * Passes on a capture through two separate ways, one plain and one that hands over the found
 * object. Each has its own mark, so using up one leaves the other ready; callEventMultipleTimes
 * keeps both from being used up.
 */
namespace Qorvel;

/// <summary>Tells when its object is found by a camera or a search.</summary>
public class eventObjectFoundOnCaptureSystem : Behaviour
{
    public bool eventEnabled = true;
    public bool callEventMultipleTimes;
    public bool showDebugPrint;
    public EventList eventToCallOnCapture = new();
    public bool useEventToSendObject;
    public EventList<SceneObject> eventToSendObject = new();

    [RunTime] public bool eventTriggered, eventTriggeredWithGameObject;

    public void setEventEnabledState(bool state) => eventEnabled = state;

    public void callEventOnCapture()
    {
        if (!eventEnabled || eventTriggered) return;

        // Set before the call, so that a handler which reports the capture again finds a
        // single-use event already spent.
        eventTriggered = !callEventMultipleTimes;
        eventToCallOnCapture.Call();
        Log.If(showDebugPrint, "Event Called on Capture");
    }

    public void callEventOnCaptureWithGameObject(SceneObject newObject)
    {
        if (!eventEnabled || !useEventToSendObject || newObject == null || eventTriggeredWithGameObject) return;

        eventTriggeredWithGameObject = !callEventMultipleTimes;
        Log.If(showDebugPrint, "Event Called on Capture With GameObject");
        eventToSendObject.Call(newObject);
    }
}
