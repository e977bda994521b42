/*
 * Casts a ray on request, or in each physics step while checkObjectsOnUpdate is set, and passes on
 * what it meets. checkObjectWithRaycast keeps the object met in currentObjectDetected and compares
 * it with the one before; only a change goes on to TellFound. From there the news can go three
 * ways, each with its own switch: a capture component on the found object, its remote events, and
 * an event list held here.
 */
namespace Qorvel;

/// <summary>Tells things that a ray has found them, once until it has lost them again.</summary>
public class eventObjectFoundOnRaycastSystem : Behaviour
{
    public bool checkObjectsEnabled = true;
    public Transform raycastTransform;
    public float rayDistanceToCheckObjectFound;
    public int layerToCheckObjectFound;
    /// <summary>Looks all the time.</summary>
    public bool checkObjectsOnUpdate;
    public bool checkEventsOnFoundCaptureSystem = true;
    public bool sendObjectOnSurfaceDetected;
    public SceneObject objectToSendOnSurfaceDetected;
    public bool checkEventsOnRemoteEventSystem;
    public string remoteEventToCall = "";
    public bool useRemoteEventList;
    public List<string> removeEventNameList = [];
    public bool useEventToCallObjecObjectDetected;
    public EventList eventToCallOnObjectDetected = new();
    public bool showDebugPrint;

    [RunTime] public SceneObject currentObjectDetected;

    protected override void OnPhysicsStep()
    {
        if (checkObjectsOnUpdate) checkObjectWithRaycast();
    }

    public void activateRaycastDetectionOnUpdate() => checkObjectsOnUpdate = true;
    public void setRaycastTransform(Transform newTransform) => raycastTransform = newTransform;
    public void setCheckObjectsEnabledState(bool state) => checkObjectsEnabled = state;

    public void checkObjectWithRaycast()
    {
        if (!checkObjectsEnabled) return;

        Log.If(showDebugPrint, "checkObjectWithRaycast called");
        // Leaves currentObjectDetected as it was, like the switch above, so the same object met
        // again after such a gap isn't told again.
        if (raycastTransform == null) return;

        // Taken before the ray overwrites it, as this comparison is the whole memory: meeting A,
        // A, B, A tells three times, and a miss between two looks at A makes the second one news.
        var before = currentObjectDetected;
        currentObjectDetected = Physics.Ray(raycastTransform.Position, raycastTransform.Forward, out var hit, rayDistanceToCheckObjectFound,
            layerToCheckObjectFound) ? hit.Collider.SceneObject : null;
        if (currentObjectDetected is not { } found) return;

        Log.If(showDebugPrint, $"Object Detected On Raycast {found.Name}");
        if (found != before) TellFound(found);
    }

    void TellFound(SceneObject found)
    {
        if (checkEventsOnFoundCaptureSystem && found.Get<eventObjectFoundOnCaptureSystem>() is { } capture)
        {
            Log.If(showDebugPrint, "Checking if event found on capture system");
            Log.If(showDebugPrint, "currentEventObjectFoundOnCaptureSystem detected");
            capture.callEventOnCapture();
            if (sendObjectOnSurfaceDetected) capture.callEventOnCaptureWithGameObject(objectToSendOnSurfaceDetected);
        }
        if (checkEventsOnRemoteEventSystem && found.Get<remoteEventSystem>() is { } events)
            foreach (string name in useRemoteEventList ? removeEventNameList : [remoteEventToCall]) events.callRemoteEvent(name);
        if (useEventToCallObjecObjectDetected) eventToCallOnObjectDetected.Call();
    }
}
