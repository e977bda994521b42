/*
 * Keeps track of what the look rests on and whether the gun can take it, which grabObject requires
 * before it takes anything.
 */
namespace Qorvel;

/// <remarks>What the look rests on.</remarks>
public partial class gravityGun
{
    /// <summary>What the look can meet, and how far it reaches.</summary>
    public int layer;
    public float maxDistanceGrab = 10;
    public List<string> ableToGrabTags = [];
    /// <summary>Plays forward as soon as there is something to take.</summary>
    public simpleAnimationSystem animationSystem;
    public bool useEventOnObjectFound;
    public EventList eventOnObjectFound = new(), eventOnObjectLost = new();

    [RunTime] public bool objectFocus;
    [RunTime] public SceneObject currentObjectToGrabFound;

    void LookForObjects()
    {
        // Look also fails when it meets the bearer himself, so his own parts end the focus.
        if (!Look(out var hit, maxDistanceGrab, layer))
        {
            currentObjectToGrabFound = null;
            SetFocus(false);
        }
        else if (hit.SceneObject != currentObjectToGrabFound)
        {
            // The type is checked only when the look comes to another object; dropObject clears
            // this field, so the same thing is then checked afresh.
            currentObjectToGrabFound = hit.SceneObject;
            SetFocus(checkTypeObject(hit.SceneObject));
        }
    }

    bool checkTypeObject(SceneObject found) =>
        ableToGrabTags.Contains(found.Tag) || applyDamage.isVehicle(found)
            || found.Get<characterDamageReceiver>() is { character: { } whole } && ableToGrabTags.Contains(whole.Tag) || found.Get<grabObjectParent>() != null;

    void SetFocus(bool state)
    {
        // Animation and events run on a change of focus, not on each look.
        if (objectFocus == state) return;

        objectFocus = state;
        if (state) animationSystem?.playForwardAnimation();
        else animationSystem?.playBackwardAnimation();
        if (useEventOnObjectFound) (state ? eventOnObjectFound : eventOnObjectLost).Call();
    }
}
