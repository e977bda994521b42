/*
 * Reports contacts and trigger touches of its object to others, by event lists and by a named
 * message. The engine's callbacks test the switch for their kind of touch and, except when
 * something leaves, the object filter; then they hand over to Tell, which does the calling.
 * Entering and leaving a trigger go through the public checkTriggerWithGameObject, so other code
 * can report a touch that the physics never saw. checkCollisionsEnabled stands above the single
 * switches and silences them all.
 */
namespace Qorvel;

/// <summary>Tells others what touches its object.</summary>
public class checkCollisionType : Behaviour
{
    public bool checkCollisionsEnabled = true;
    /// <summary>
    /// Each switch covers one kind of touch; while it is off, neither the lists nor the message for
    /// that kind go out.
    /// </summary>
    public bool onCollisionEnter, onCollisionExit;
    public bool onTriggerEnter, onTriggerExit, onTriggerStay;
    /// <summary>Only this object counts when it comes. Whoever goes is always told.</summary>
    public SceneObject objectToCollide;

    /// <summary>Gets the messages; its own object, when empty.</summary>
    public SceneObject parent;
    /// <summary>
    /// An empty name sends no message, and the event lists are still called.
    /// </summary>
    public string onCollisionEnterFunctionName = "", onCollisionExitFunctionName = "";
    public string onTriggerEnterFunctionName = "", onTriggerExitFunctionName = "", onTriggerStayFunctionName = "";

    /// <summary>
    /// Governs the event lists alone: a message with a name goes out even when this is off.
    /// </summary>
    public bool useEvents;
    public EventList onCollisionEnterEvent = new(), onCollisionExitEvent = new();
    public EventList onTriggerEnterEvent = new(), onTriggerExitEvent = new(), onTriggerStayEvent = new();
    /// <summary>
    /// Has an effect only together with useEvents, because Tell looks at it inside that test.
    /// </summary>
    public bool useOnCollisionEnterEventWithObject;
    public EventList<SceneObject> onCollisionEnterEventWithObject = new();
    public bool useOnCollisionExitEventWithObject;
    public EventList<SceneObject> onCollisionExitEventWithObject = new();
    public bool useOnTriggerEnterEventWithObject;
    public EventList<SceneObject> onTriggerEnterEventWithObject = new();
    public bool useOnTriggerExitEventWithObject;
    public EventList<SceneObject> onTriggerExitEventWithObject = new();
    public bool useOnTriggerStayEventWithObject;
    public EventList<SceneObject> onTriggerStayEventWithObject = new();

    protected override void OnStart()
    {
        if (parent == null) parent = SceneObject;
    }

    protected override void OnContactEnter(Contact contact)
    {
        if (checkCollisionsEnabled && onCollisionEnter && Counts(contact.SceneObject))
            Tell(contact.SceneObject, onCollisionEnterEvent, useOnCollisionEnterEventWithObject, onCollisionEnterEventWithObject, onCollisionEnterFunctionName);
    }

    protected override void OnContactExit(Contact contact)
    {
        // The filter isn't asked here, so with objectToCollide set a receiver can hear of an exit
        // without having heard of the enter.
        if (checkCollisionsEnabled && onCollisionExit)
            Tell(contact.SceneObject, onCollisionExitEvent, useOnCollisionExitEventWithObject, onCollisionExitEventWithObject, onCollisionExitFunctionName);
    }

    protected override void OnTriggerEnter(Collider other) => checkTriggerWithGameObject(other.SceneObject, true);
    protected override void OnTriggerExit(Collider other) => checkTriggerWithGameObject(other.SceneObject, false);

    protected override void OnTriggerStay(Collider other)
    {
        if (checkCollisionsEnabled && onTriggerStay && Counts(other.SceneObject))
            Tell(other.SceneObject, onTriggerStayEvent, useOnTriggerStayEventWithObject, onTriggerStayEventWithObject, onTriggerStayFunctionName);
    }

    /// <summary>As if the object had come into the trigger, or left it. Shots that hit at once have no other way to be felt.</summary>
    public void checkTriggerWithGameObject(SceneObject objectToCheck, bool isEnter)
    {
        if (!checkCollisionsEnabled) return;

        // An entering object that the filter turns down falls through to the second test, where
        // isEnter stops it, so it is not taken for an exit.
        if (isEnter && onTriggerEnter && Counts(objectToCheck))
            Tell(objectToCheck, onTriggerEnterEvent, useOnTriggerEnterEventWithObject, onTriggerEnterEventWithObject, onTriggerEnterFunctionName);
        else if (!isEnter && onTriggerExit)
            Tell(objectToCheck, onTriggerExitEvent, useOnTriggerExitEventWithObject, onTriggerExitEventWithObject, onTriggerExitFunctionName);
    }

    public void setCheckCollisionsEnabledState(bool state) => checkCollisionsEnabled = state;

    /// <summary>
    /// Without an objectToCollide everything counts. Otherwise it must be that very object: a child
    /// of it is another object and is turned down.
    /// </summary>
    bool Counts(SceneObject other) => objectToCollide == null || objectToCollide == other;

    /// <summary>
    /// The order is the plain list, the list with the object, then the message, so a receiver of
    /// the message finds the work of the listeners already done.
    /// </summary>
    void Tell(SceneObject other, EventList plain, bool passesObject, EventList<SceneObject> withObject, string message)
    {
        if (useEvents)
        {
            plain.Call();
            if (passesObject) withObject.Call(other);
        }
        // something can touch it before it has started
        if (!string.IsNullOrEmpty(message)) (parent == null ? SceneObject : parent).Send(message, other);
    }
}
