/*
 * Lifts free things with the right tags, steers them towards places beside the character and
 * throws or drops them together. A grab fills grabbedObjectList through checkObjectToGrab, and
 * NoteLift starts the pause before a throw. Each physics step then sets the velocity of what is
 * held. Holding the button raises currentForceToLaunchObjects, and releasing it empties the list
 * and gives each thing back its tag, layer and body before any push. That force alone tells a
 * throw from a fall, so it is zeroed at a new grab and before LetFall drops things.
 */
namespace Qorvel;

/// <summary>Lifts loose things around its character, or the one that he looks at, has them float beside him, and throws them all at once.</summary>
public class grabObjectsPowerSystem : Behaviour
{
    /// <summary>What is so near its place stays as it is, and moves along with its holder.</summary>
    const float There = .8f;
    /// <summary>The search begins so far above the feet; a look passes that far through its own character.</summary>
    const float Step = 1;
    /// <summary>Seconds until what was thrown is solid for its thrower.</summary>
    const float AfterDrop = .5f;

    public bool grabObjectsEnabled;
    public List<string> ableToGrabTags = [];
    public float grabRadius = 10;
    /// <summary>Only the thing in the middle of the view.</summary>
    public bool grabSingleObjectOnCameraView;
    /// <summary>What the look ends at, and what is searched around the character.</summary>
    public int layerToDamage, layerToDetectObjects;

    /// <summary>The speed of things for each metre that they are away from their place.</summary>
    public float carryObjectsSpeed = 5;
    public Transform carryObjectsTransform;
    public List<Transform> carryObjectsTransformFirstPersonList = [], carryObjectsTransformThirdPersonList = [];
    public bool useCarryObjectsPositionOffset;
    public Vector3 carryObjectsPositionOffset;
    /// <summary>Of the places that the things follow.</summary>
    public bool useCarryObjectsAnimation = true;
    public ClipPlayer carryObjectsTransformAnimation;
    public string carryObjectsAnimationName = "grabObjects";

    // the charge, as a force: where a throw begins, the most, and what it grows by in a second
    public float minForceToLaunchObjects = 300, maxForceToLaunchObjects = 3500, addForceToLaunchObjectsSpeed = 1200;
    /// <summary>Seconds after which they can be thrown or dropped.</summary>
    public float waitTimeToDropObjects = 1;
    public Slider slider;

    // how what is thrown hurts
    public bool setCheckOnTriggerEnterEnabledState, checkOnTriggerEnterEnabled;
    public int layermaskToCheckOnTriggerEnter;
    public bool setUseCustomDamageAmountState, useCustomDamageAmount;
    public float customDamageAmount;

    public bool useRemoteEventOnObjectsFound;
    public List<string> remoteEventNameListOnGrabObject = [], remoteEventNameListOnDropObject = [];
    public EventList eventOnGrabObject = new();
    public bool useEventsOnThrowObjects;
    public EventList eventOnThrowObjects = new(), eventOnDropObjects = new();

    public grabObjects grabObjectsManager;
    public Transform mainCameraTransform;
    public otherPowers mainOtherPowers;
    public Collider mainPlayerCollider;

    [RunTime] public bool carryingObjects;
    [RunTime] public List<grabbedObject> grabbedObjectList = [];
    [RunTime] public float currentForceToLaunchObjects, lastTimeObjectsGrabbed;

    readonly List<Collider> found = [];
    passedThings passed;
    Routine meeting;

    /// <summary>
    /// Without a manager or its controller the answer is false, so the input methods do nothing.
    /// </summary>
    bool CanBeUsed => grabObjectsManager?.playerControllerManager is { canMove: true } who && !who.playerIsBusy();
    bool IsFirm => Time.Now > lastTimeObjectsGrabbed + waitTimeToDropObjects;

    protected override void OnPhysicsStep()
    {
        // With nothing carried, the list isn't looked through.
        if (!carryingObjects) return;
        if (grabObjectsManager.playerControllerManager.isDead)
        {
            LetFall();
            return;
        }

        // Destroyed things go first, because Follow reads the transform of each that remains.
        grabbedObjectList.RemoveAll(static held => held.objectToMove == null);
        // Turns false once the last thing is gone, which allows a new grab.
        carryingObjects = grabbedObjectList.Count > 0;
        foreach (var held in grabbedObjectList) Follow(held);
    }

    protected override void OnDisable()
    {
        if (carryingObjects) LetFall();
        // Done at once, since no routine can wait when the component is off.
        passed?.Release(IsHeld, atOnce: true);
    }

    public void setGrabObjectsEnabledState(bool state) => grabObjectsEnabled = state;

    public void inputGrabObjects()
    {
        // Nothing is lifted while grabObjects carries something in the hands, or before the last
        // load is gone.
        if (!CanBeUsed || carryingObjects || !grabObjectsEnabled || grabObjectsManager.carryingPhysicalObject) return;

        if (useCarryObjectsAnimation) carryObjectsTransformAnimation?.Play(carryObjectsAnimationName);
        currentForceToLaunchObjects = 0;
        if (grabSingleObjectOnCameraView) grabSingleObject();
        else grabCloseObjects();
    }

    public void inputHoldToLaunchObjects()
    {
        if (carryingObjects && CanBeUsed) addForceToLaunchObjects();
    }

    public void inputReleaseToLaunchObjects()
    {
        // A release within waitTimeToDropObjects is ignored and the things stay up.
        if (!carryingObjects || !CanBeUsed || !IsFirm) return;

        dropObjects();
        // dropObjects leaves the charge as it was, so it can still tell a throw from a drop here.
        if (useEventsOnThrowObjects) (currentForceToLaunchObjects > minForceToLaunchObjects ? eventOnThrowObjects : eventOnDropObjects).Call();
    }

    public void grabCloseObjects()
    {
        if (carryingObjects || carryObjectsTransform is null) return;

        found.Clear();
        Physics.OverlapSphere(carryObjectsTransform.Position + Transform.Up * Step, grabRadius, found, layerToDetectObjects);
        // A second collider on the same object finds the tag already changed and is passed over,
        // unless "Untagged" is itself among the allowed tags.
        foreach (var one in found) checkObjectToGrab(one, Layers.Find("Ignore Raycast"));
        NoteLift();
    }

    public void grabSingleObject()
    {
        // Only the collider in the middle of the view is tried; if it is refused, nothing is
        // lifted.
        if (carryingObjects || !Look(out var hit)) return;

        checkObjectToGrab(hit.Collider, Layers.Find("Ignore Raycast"));
        NoteLift();
    }

    public void checkObjectToGrab(Collider objectCollider, int ignoreRaycastLayer)
    {
        var thing = objectCollider?.SceneObject;
        // Needs an allowed tag and a body on the very object that has the collider, and Afloat
        // must find it free.
        if (thing is null || !ableToGrabTags.Contains(thing.Tag) || thing.Get<Body>() is not { } body || !Afloat.Free(thing)) return;

        // Tag and layer are noted before they change below, because dropObject puts them back from
        // here.
        grabbedObject held = new()
        {
            objectToMove = thing, objectTag = thing.Tag, objectLayer = thing.Layer, mainRigidbody = body, objectCollider = objectCollider
        };
        // Chosen once for each view, at the moment of lifting. Several things may share one place,
        // and an empty list gives none.
        held.objectToFollowFirstPerson = Nearest(carryObjectsTransformFirstPersonList, thing);
        held.objectToFollowThirdPerson = Nearest(carryObjectsTransformThirdPersonList, thing);
        grabbedObjectList.Add(held);
        if (useRemoteEventOnObjectsFound) Qorvel_Utils.activateRemoteEvents(remoteEventNameListOnGrabObject, thing);

        thing.Tag = "Untagged";
        // A negative number means the layer wasn't found, and then the thing keeps its own.
        if (ignoreRaycastLayer >= 0) thing.Layer = ignoreRaycastLayer;
        Afloat.Lift(thing, body, SceneObject);
        (passed ??= new(grabObjectsManager.playerControllerManager)).Add(thing);
        thing.Get<grabObjectProperties>()?.checkEventsOnGrabObject();
    }

    public void addForceToLaunchObjects()
    {
        // Charging starts only after the pause. The limit is tested before adding, so the last
        // frame may pass it slightly.
        if (!IsFirm || currentForceToLaunchObjects >= maxForceToLaunchObjects) return;

        // From zero at 1200 a second, it passes 300 after a quarter of a second, and only then do
        // the cursor and slider show.
        currentForceToLaunchObjects += Time.FrameTime * addForceToLaunchObjectsSpeed;
        if (currentForceToLaunchObjects <= minForceToLaunchObjects) return;

        ShowCharge(true);
    }

    /// <summary>Throws all to what the camera looks at or, without a charge, lets them fall.</summary>
    public void dropObjects()
    {
        // Looked up once for all, so that everything flies to the same point; zero tells Launch
        // that nothing was hit.
        Vector3 point = Look(out var hit) ? hit.Point : Vector3.Zero;
        var all = grabbedObjectList.ToArray();
        // Emptied before the things are dropped, so events raised on the way find nothing here to
        // drop a second time, and IsHeld no longer counts them.
        grabbedObjectList.Clear();
        carryingObjects = false;
        foreach (var held in all) dropObject(held, point);
        ShowCharge(false);
    }

    /// <summary>Lets one of them go, if it is here.</summary>
    public void checkIfDropObject(SceneObject objectToCheck)
    {
        // Compares the object itself, so a child of a held thing isn't found.
        if (grabbedObjectList.Find(held => held.objectToMove == objectToCheck) is not { } held) return;

        grabbedObjectList.Remove(held);
        // If a charge has built up, this one is thrown too, straight ahead. carryingObjects
        // catches up in the next physics step.
        dropObject(held, Vector3.Zero);
    }

    /// <param name="launchPoint">Zero for straight ahead.</param>
    public void dropObject(grabbedObject held, Vector3 launchPoint)
    {
        var (thing, body) = (held.objectToMove, held.mainRigidbody);
        // A destroyed thing has nothing left to restore or push.
        if (thing == null) return;

        if (useRemoteEventOnObjectsFound) Qorvel_Utils.activateRemoteEvents(remoteEventNameListOnDropObject, thing);
        (thing.Tag, thing.Layer) = (held.objectTag, held.objectLayer);
        // The body is released before Launch pushes it.
        Afloat.LetGo(thing, body);
        thing.Get<grabObjectProperties>()?.checkEventsOnDropObject();
        if (currentForceToLaunchObjects > minForceToLaunchObjects) Launch(thing, body, launchPoint);
        // When inactive no routine is started, and OnDisable does the release itself.
        if (ActiveAndEnabled) StartRoutine(ref meeting, MeetAgain());
    }

    void NoteLift()
    {
        carryingObjects = grabbedObjectList.Count > 0;
        // Without a find, neither the pause nor the event starts.
        if (!carryingObjects) return;

        lastTimeObjectsGrabbed = Time.Now;
        eventOnGrabObject.Call();
    }

    void LetFall()
    {
        // Must come before the drop, or a charge built up so far would throw them.
        currentForceToLaunchObjects = 0;
        dropObjects();
    }

    void Follow(grabbedObject held)
    {
        bool inFirstPerson = grabObjectsManager.isFirstPersonActive() || grabObjectsManager.playerControllerManager.fullBodyAwarenessActive;
        // Chosen anew in each step, so things change places when the view does.
        var place = inFirstPerson ? held.objectToFollowFirstPerson : held.objectToFollowThirdPerson;
        // Without a place the thing isn't steered.
        if (place == null) return;

        var goal = place.Position;
        // The speed of the place itself: 0.1 metres in a step of 0.02 seconds gives 5 metres a
        // second. In the first step there is no earlier place, so it is zero.
        var carried = (goal - (held.LastPlace ?? goal)) / Time.PhysicsStep;
        // Kept in every step, even when the thing is far away, so that the difference covers one
        // step only.
        held.LastPlace = goal;
        var now = held.objectToMove.Transform.Position;
        if (Vector3.Distance(now, goal) <= There)
        {
            // Near enough, it takes on the speed of its place and neither lags behind nor trembles
            // around the exact point.
            held.mainRigidbody.Velocity = carried;
            return;
        }
        if (useCarryObjectsPositionOffset)
            goal += inFirstPerson ? place.ToWorldDirection(carryObjectsPositionOffset) : place.ToWorldVector(carryObjectsPositionOffset);
        // The farther away, the faster: 2 metres at a speed of 5 gives 10 metres a second, slowing
        // as it gets closer.
        held.mainRigidbody.Velocity = (goal - now) * carryObjectsSpeed;
    }

    void Launch(SceneObject thing, Body body, Vector3 launchPoint)
    {
        // One from an earlier throw is used again, and its thrower is set anew.
        var flight = thing.Get<launchedObjects>() ?? thing.Add<launchedObjects>();
        flight.setCurrentPlayerAndCollider(grabObjectsManager.SceneObject, mainPlayerCollider);
        if (setCheckOnTriggerEnterEnabledState) flight.setOnTriggerInfoCheckState(checkOnTriggerEnterEnabled, layermaskToCheckOnTriggerEnter);
        if (setUseCustomDamageAmountState) flight.setUseCustomDamageAmountValues(useCustomDamageAmount, customDamageAmount);
        // From the thing's own position, so that things beside the character meet at the point
        // looked at.
        var direction = launchPoint.Same(Vector3.Zero) ? mainCameraTransform.Forward : (launchPoint - thing.Transform.Position).Normalized;
        // Grows with the mass: a charge of 1000 pushes a body of mass 2 with 2000.
        body.AddForce(direction * (currentForceToLaunchObjects * body.Mass));
    }

    /// <summary>
    /// If the first ray ends at the character's own collider, a second one starts Step beyond that
    /// point. False when there is no camera or nothing is hit, so hit counts only after true.
    /// </summary>
    bool Look(out Hit hit)
    {
        hit = default;
        if (mainCameraTransform is null) return false;

        var ahead = mainCameraTransform.Forward;
        return Physics.Ray(mainCameraTransform.Position, ahead, out hit, layers: layerToDamage, triggers: false)
            && (hit.Collider != mainPlayerCollider || Physics.Ray(hit.Point + ahead * Step, ahead, out hit, layers: layerToDamage, triggers: false));
    }

    void ShowCharge(bool state)
    {
        mainOtherPowers?.enableOrDisablePowerCursor(state);
        if (slider == null) return;

        slider.SceneObject.Active = state;
        // Hiding sets it back to zero, so the next charge doesn't begin with the old value.
        slider.Value = state ? currentForceToLaunchObjects : 0;
    }

    /// <summary>
    /// Relies on passed, which checkObjectToGrab creates with the first thing lifted. Asks again in
    /// each frame until all are released.
    /// </summary>
    IEnumerator<Wait> MeetAgain()
    {
        yield return Wait.Seconds(AfterDrop);
        while (!passed.Release(IsHeld, atOnce: false)) yield return Wait.Frame;
    }

    /// <summary>
    /// Destroyed things still in the list are skipped, because their transform can't be asked.
    /// </summary>
    bool IsHeld(Collider part) => grabbedObjectList.Exists(held => held.objectToMove != null
        && (part.SceneObject == held.objectToMove || part.Transform.IsBelow(held.objectToMove.Transform)));

    static Transform Nearest(List<Transform> places, SceneObject thing) => places.MinBy(place => Vector3.Distance(place.Position, thing.Transform.Position));

    /// <summary>
    /// One lifted thing, with what is needed to steer it and to put it back as it was.
    /// </summary>
    public class grabbedObject
    {
        public SceneObject objectToMove;
        /// <summary>The places beside the character that it follows.</summary>
        public Transform objectToFollowFirstPerson, objectToFollowThirdPerson;
        /// <summary>As they were before.</summary>
        public string objectTag;
        public int objectLayer;
        public Body mainRigidbody;
        public Collider objectCollider;

        /// <summary>
        /// Where its place was in the previous physics step; null until Follow has run once.
        /// </summary>
        internal Vector3? LastPlace;
    }
}
