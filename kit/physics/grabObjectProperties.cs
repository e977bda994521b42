/*
 * Settings that whoever takes the thing reads back, with the switches applied on reading: weight
 * and extra reach come out as 0 while their flag is off, and an event is called only while its own
 * flag is on. The mass for a throw has no such method, so LetGo in grabObjects checks
 * useCustomMassToThrow itself.
 */
namespace Qorvel;

/// <summary>What is particular about taking one thing.</summary>
public class grabObjectProperties : Behaviour
{
    /// <summary>Compared with the strength of whoever takes it.</summary>
    public bool objectUsesWeight = true;
    public float objectWeight;
    public bool useExtraGrabDistance;
    public float extraGrabDistance;
    /// <summary>Flies as if it had this mass.</summary>
    public bool useCustomMassToThrow;
    /// <summary>
    /// Multiplied with each other at a drop: 10 and 0.5 give 5, which LetGo then raises to
    /// LeastMass if it is lower.
    /// </summary>
    public float customMassToThrow, customObjectMassDividerOnThrow = 1;

    public bool useEventsOnGrabObject, useEventsOnDropObject;
    public EventList eventOnGrabObject = new();
    public EventList eventOnDropObject = new();
    public bool useEventToSetPlayer;
    public EventList<SceneObject> eventToSetPlayer = new();
    public Collider mainTrigger;

    public float getObjectWeight() => objectUsesWeight ? objectWeight : 0;
    public float getExtraGrabDistance() => useExtraGrabDistance ? extraGrabDistance : 0;
    public Collider getMainTrigger() => mainTrigger;

    public void checkEventsOnGrabObject()
    {
        if (useEventsOnGrabObject) eventOnGrabObject.Call();
    }

    public void checkEventsOnDropObject()
    {
        if (useEventsOnDropObject) eventOnDropObject.Call();
    }

    public void checkEventToSetPlayer(SceneObject newPlayer)
    {
        if (useEventToSetPlayer) eventToSetPlayer.Call(newPlayer);
    }
}
