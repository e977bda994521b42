/*
 * inputGrabObjects starts a short coroutine that collects the loose bodies within the radius, and
 * from then on each physics step draws them to attractionPosition. Holding the launch input builds
 * up a charge; its release lets everything go, as a throw if the charge is above LeastThrow and as
 * a fall if not. Whatever still exists leaves through Drop, which gives back the tag and layer
 * noted at the catch, and End follows once the list is empty. grabbedObjectList and
 * carryingObjects belong together: outside these steps, things are held only while the flag is
 * set.
 */
namespace Qorvel;

/// <summary>Gathers all loose things around into a swarm before the weapon, and lets them fall or throws them all at once.</summary>
public class attrackObjectsSystem : forceWeapon
{
    /// <summary>The charge from which on they are thrown.</summary>
    const float LeastThrow = 300;
    /// <summary>Seconds before they come, and until they can be let go.</summary>
    const float Delay = .05f, Firm = .5f;
    /// <summary>So many times the radius away, they are lost.</summary>
    const float Farthest = 2;

    public bool attractionEnabled;
    /// <summary>Otherwise they are given a speed.</summary>
    public bool attractionApplyForce = true;
    public float attractionRadius = 20;
    public int layerToSearch;
    public List<string> tagToLocate = [];
    public float attractionVelocity = 10, attractionForce = 1000;
    public ForceMode forceMode;
    // the charge, as a force: the most, and what it grows by in a second
    public float maxThrowForce = 3500, increaseThrowForceSpeed = 1500;
    /// <summary>What a throw can be aimed at.</summary>
    public int layerToDamage;
    public bool useRemoteEventOnObjectsFound;
    public List<string> remoteEventNameListOnGrabObject = [], remoteEventNameListOnDropObject = [];
    public EventList eventsOnActivateAttraction = new(), eventOnDeactivateAttraction = new();
    public Slider powerSlider;
    /// <summary>The middle of the swarm.</summary>
    public Transform attractionPosition;

    [RunTime] public bool attractionActive, carryingObjects;
    [RunTime] public List<grabbedObject> grabbedObjectList = [];
    [RunTime] public float currentForceToLaunchObjects;

    readonly List<Collider> found = [];
    float lastTimeActivateAttraction;
    Routine grabObjectsCoroutine;

    /// <summary>
    /// In the first half second after the catch, input neither charges nor lets go, so the press
    /// that caught the things cannot drop them as well.
    /// </summary>
    bool isFirm => attractionEnabled && carryingObjects && Time.Now > lastTimeActivateAttraction + Firm;

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (!carryingObjects) return;
        if (!isInHand)
        {
            LetFall();
            return;
        }

        var middle = attractionPosition.Position;
        // Backwards, because entries are removed on the way; going forwards, the one after each
        // removed entry would be skipped.
        for (int i = grabbedObjectList.Count - 1; i >= 0; i--)
        {
            var held = grabbedObjectList[i];
            // A destroyed thing is only struck off, having nothing to give back. One that is
            // inactive or, at a radius of 20, more than 40 metres away is dropped. The others get
            // either a force that grows with their mass, or a speed that grows with the distance
            // to a point just before the middle: 2 metres off at a velocity of 10 makes 20 m/s,
            // less as they arrive.
            if (held.objectToMove == null) grabbedObjectList.RemoveAt(i);
            else if (!held.objectToMove.ActiveInScene || Vector3.Distance(held.mainRigidbody.Position, middle) > attractionRadius * Farthest)
                Drop(held, null, isThrown: false);
            else if (attractionApplyForce)
                held.mainRigidbody.AddForce((middle - held.mainRigidbody.Position).Normalized * (attractionForce * held.mainRigidbody.Mass * Time.PhysicsStep),
                    forceMode);
            else held.mainRigidbody.Velocity = (middle + attractionPosition.Forward - held.mainRigidbody.Position) * attractionVelocity;
        }
        // The loop may have lost the last of them; carrying then ends as after a drop, with its
        // event.
        if (grabbedObjectList.Count == 0) End();
    }

    protected override void OnDisable()
    {
        // Otherwise they would keep the changed tag and layer while no step draws them any more.
        if (carryingObjects) LetFall();
        base.OnDisable();
    }

    protected override bool IsHeld(Collider part) => grabbedObjectList.Exists(held => IsPartOf(part, held.objectToMove));

    public void setAttractionEnabledState(bool state)
    {
        attractionEnabled = state;
        if (!state && carryingObjects) LetFall();
    }

    public void inputGrabObjects()
    {
        if (!carryingObjects) StartRoutine(ref grabObjectsCoroutine, checkGrabObject());
    }

    public void inputHoldToLaunchObject()
    {
        if (!isFirm || currentForceToLaunchObjects >= maxThrowForce) return;

        // At 1500 a second the charge passes LeastThrow after .2 seconds and reaches 3500 after
        // about 2.3.
        currentForceToLaunchObjects += Time.FrameTime * increaseThrowForceSpeed;
        // Below LeastThrow the slider stays at zero, showing that a release would only let them
        // fall.
        if (currentForceToLaunchObjects > LeastThrow && powerSlider != null) powerSlider.Value = currentForceToLaunchObjects;
    }

    public void inputReleaseToLaunchObject()
    {
        if (isFirm) dropObjects();
    }

    /// <summary>Lets one of them go, if it is here.</summary>
    public void checkIfDropObject(SceneObject objectToCheck)
    {
        if (objectToCheck == null || grabbedObjectList.Find(held => held.objectToMove == objectToCheck) is not { } held) return;

        Drop(held, null, isThrown: false);
        if (grabbedObjectList.Count == 0) End();
    }

    IEnumerator<Wait> checkGrabObject()
    {
        yield return Wait.Seconds(Delay);
        FindBearer();
        // Asked only after the delay, in which the weapon may have been put away or the attraction
        // switched off.
        if (!attractionEnabled || carryingObjects || !isInHand || attractionPosition == null) yield break;

        grabCloseObjects();
        // An empty catch sets no flag and calls no event, so the next press can simply try again.
        if (grabbedObjectList.Count == 0) yield break;

        attractionActive = carryingObjects = true;
        (lastTimeActivateAttraction, currentForceToLaunchObjects) = (Time.Now, 0);
        if (powerSlider != null) (powerSlider.Most, powerSlider.Value) = (maxThrowForce, 0);
        eventsOnActivateAttraction.Call();
    }

    void grabCloseObjects()
    {
        found.Clear();
        Physics.OverlapSphere(attractionPosition.Position, attractionRadius, found, layerToSearch);
        foreach (var one in found)
        {
            // Only listed tags are taken, so an empty tagToLocate catches nothing. The new tag
            // given below helps to turn away a second collider of the same thing.
            var thing = one.SceneObject;
            // it may have several colliders
            if (!tagToLocate.Contains(thing.Tag) || thing.Get<Body>() is not { } body || !Afloat.Free(thing)) continue;

            // Has to be noted before tag and layer are changed below, since Drop puts back exactly
            // these values.
            grabbedObjectList.Add(new() { objectToMove = thing, objectTag = thing.Tag, objectLayer = thing.Layer, mainRigidbody = body });
            if (useRemoteEventOnObjectsFound) Qorvel_Utils.activateRemoteEvents(remoteEventNameListOnGrabObject, thing);
            thing.Tag = "Untagged";
            // A negative result means there is no such layer, and the thing then keeps its own.
            if (Layers.Find("Ignore Raycast") is >= 0 and var hidden) thing.Layer = hidden;
            Afloat.Lift(thing, body, bearer);
            PassThrough(thing);
            thing.Get<grabObjectProperties>()?.checkEventsOnGrabObject();
        }
    }

    void dropObjects()
    {
        // One point for all, so thrown things converge on it; with nothing in sight each flies
        // along the line of sight. The charge must be above 300, for at exactly 300 they fall.
        Vector3? point = Look(out var hit, float.PositiveInfinity, layerToDamage) ? hit.Point : null;
        while (grabbedObjectList.Count > 0) Drop(grabbedObjectList[^1], point, isThrown: currentForceToLaunchObjects > LeastThrow);
        End();
    }

    void LetFall()
    {
        // Cleared first, or dropObjects would take a charge already built up for a throw.
        currentForceToLaunchObjects = 0;
        dropObjects();
    }

    void End()
    {
        // The charge is not touched here; the next catch sets it back to zero.
        attractionActive = carryingObjects = false;
        if (powerSlider != null) powerSlider.Value = 0;
        eventOnDeactivateAttraction.Call();
    }

    /// <param name="point">Where it is thrown; null for straight ahead.</param>
    void Drop(grabbedObject held, Vector3? point, bool isThrown)
    {
        // Taken off the list before the test for a destroyed thing; otherwise the loop in
        // dropObjects, which runs until the list is empty, would never end.
        grabbedObjectList.Remove(held);
        MeetAgainSoon();
        var (thing, body) = (held.objectToMove, held.mainRigidbody);
        if (thing == null) return;

        if (useRemoteEventOnObjectsFound) Qorvel_Utils.activateRemoteEvents(remoteEventNameListOnDropObject, thing);
        thing.Transform.SetParent(null);
        (thing.Tag, thing.Layer) = (held.objectTag, held.objectLayer);
        Afloat.LetGo(thing, body);
        thing.Get<grabObjectProperties>()?.checkEventsOnDropObject();
        if (!isThrown) return;

        (thing.Get<launchedObjects>() ?? thing.Add<launchedObjects>()).setCurrentPlayerAndCollider(bearer, playerControllerManager?.mainCollider);
        var direction = point is { } target ? (target - thing.Transform.Position).Normalized : eyes.Forward;
        // Multiplied by the mass, so light and heavy things fly off alike: a charge of 1000 pushes
        // a body of mass 2 with 2000.
        body.AddForce(direction * (currentForceToLaunchObjects * body.Mass));
    }

    public class grabbedObject
    {
        public SceneObject objectToMove;
        /// <summary>As they were before.</summary>
        public string objectTag;
        public int objectLayer;
        public Body mainRigidbody;
    }
}
