/*
 * Takes one thing through being offered, carried and put down. Characters that enter its trigger
 * are listed as candidates and their grabObjects is told of the object. grabObject notes the pose,
 * gives the carry settings to the taker, withdraws the offer from the others and changes bodies
 * and collider; dropObject puts these back and opens the trigger again. Both test and set
 * objectGrabed first, so a second grab, a drop of what isn't held and trigger contacts during the
 * carry do nothing. All of it needs objectToGrabParent, which OnCreate fills in when unset.
 */
namespace Qorvel;

/// <summary>Makes its object a thing that is carried in the hands. It offers itself to whoever comes near.</summary>
public partial class grabPhysicalObjectSystem : Behaviour
{
    public bool grabObjectPhysically = true;
    /// <summary>What is carried; the component's own object when unset.</summary>
    public SceneObject objectToGrabParent;
    public Collider grabObjectTrigger, mainCollider;
    public Body mainRigidbody;
    /// <summary>Of those who can take it.</summary>
    public int layerForUsers;
    public string tagForObjectWhenActive = "", tagForObjectWhenInactive = "";

    /// <summary>A limp body, which is taken by the hips.</summary>
    public bool objectIsCharacter;
    public SceneObject character;
    public Transform characterBody;

    public bool useEventsOnGrabDrop;
    public EventList eventOnGrab = new(), eventOnDrop = new();
    /// <summary>Of the one who takes it.</summary>
    public bool useRemoteEventOnObjectsFound;
    public List<string> remoteEventNameListOnStart = [], remoteEventNameListOnEnd = [];

    [RunTime] public bool objectGrabed, keepGrabbedObjectState;
    [RunTime] public grabObjects grabObjectsManager;
    /// <summary>Who came near last.</summary>
    [RunTime] public SceneObject currentUser;
    /// <summary>Who could take it now.</summary>
    [RunTime] public List<grabObjects> grabObjectsList = [];
    [RunTime] public Transform currentObjectParent, lastParentAssigned;
    [RunTime] public Vector3 lastPositionBeforeGrabbed, lastPositionBeforeDropped;
    [RunTime] public Quaternion lastRotationBeforeGrabbed = Quaternion.Identity, lastRotationBeforeDropped = Quaternion.Identity;

    /// <summary>How its bodies are when nobody carries it.</summary>
    readonly List<(Body Body, float Mass, int Layer)> bodies = [];
    Vector3? originalScale;

    protected override void OnCreate() => assignObjectToGrabParentIfNull();
    protected override void OnTriggerEnter(Collider other) => checkTriggerInfo(other.SceneObject, true);
    protected override void OnTriggerExit(Collider other) => checkTriggerInfo(other.SceneObject, false);
    /// <summary>
    /// Withdraws the offer only; a thing that is being carried isn't dropped by this.
    /// </summary>
    protected override void OnDisable() => LeaveCandidates(null);

    public void assignObjectToGrabParentIfNull()
    {
        if (objectToGrabParent == null) objectToGrabParent = SceneObject;
    }

    /// <summary>As if this character had just come near.</summary>
    public void setCurrentPlayer(SceneObject newPlayer) => checkTriggerInfo(newPlayer, true);

    /// <summary>Has a character take it.</summary>
    public void grabPhysicalObjectExternally(SceneObject currentPlayer)
    {
        // Goes through the helper with the character and the carried object, and doesn't call
        // grabObject directly.
        if (currentPlayer != null) Qorvel_Utils.grabPhysicalObjectExternally(currentPlayer, objectToGrabParent);
    }

    /// <summary>
    /// Does nothing if it is already held, or if the character is null or has no grabObjects. It
    /// doesn't look at grabObjectPhysically, which only limits who gets listed.
    /// </summary>
    public void grabObject(SceneObject currentPlayer)
    {
        if (objectGrabed || currentPlayer?.Get<grabObjects>() is not { } hands) return;

        // Set before the trigger goes off, so that a trigger exit caused by this is ignored in
        // checkTriggerInfo.
        objectGrabed = true;
        currentUser = currentPlayer;
        grabObjectsManager = hands;
        setGrabObjectTriggerState(false);
        (lastPositionBeforeGrabbed, lastRotationBeforeGrabbed) = (objectToGrabParent.Transform.Position, objectToGrabParent.Transform.Rotation);
        grabObjectsManager.grabPhysicalObject(HowToCarry());
        // The taker is left out of the notice, but the whole list is emptied, since nobody is a
        // candidate while it is carried.
        LeaveCandidates(grabObjectsManager);
        if (setRigidbodyMassValue) ChangeBodies();
        SetExtraBodies(true);
        // A limp character mustn't try to get up while it is in somebody's hands; LayDown lifts
        // the pause.
        if (objectIsCharacter) character?.Get<ragdollActivator>()?.setCheckGetUpPausedState(true);

        checkEventsOnGrabDrop(true);
        checkRemoteEvents(true);
        setMainColliderEnabledState(false);
    }

    public void dropObject()
    {
        if (!objectGrabed) return;

        objectGrabed = false;
        (lastPositionBeforeDropped, lastRotationBeforeDropped) = (objectToGrabParent.Transform.Position, objectToGrabParent.Transform.Rotation);
        // The pose is noted above, before the hands let go, so it is the one in which it was last
        // carried.
        grabObjectsManager?.dropPhysicalObject();
        grabObjectsManager = null;
        SetExtraBodies(false);
        foreach (var (body, mass, layer) in bodies)
            if (body != null) (body.Mass, body.SceneObject.Layer) = (mass, layer);
        // Has to be empty before the next grab, or old masses and layers would be restored along
        // with the new ones.
        bodies.Clear();
        if (objectIsCharacter) LayDown();

        checkEventsOnGrabDrop(false);
        // currentUser is still the taker here, because trigger contacts can't replace it during a
        // carry.
        checkRemoteEvents(false);
        setMainColliderEnabledState(true);
        (keepGrabbedObjectState, currentObjectParent) = (false, null);
        // Comes last, so that it is offered again only once the state of the carry has been
        // cleared.
        setGrabObjectTriggerState(true);
    }

    /// <summary>Nobody can take it any more.</summary>
    public void disableGrabPhysicalObject()
    {
        grabObjectPhysically = false;
        LeaveCandidates(null);
    }

    public void disableGrabPhysicalObjectComponent()
    {
        // Goes before the trigger is switched off, because a drop that comes of it would switch
        // the trigger on again in dropObject.
        removeAllGrabObjectsFound();
        setGrabObjectTriggerState(false);
        setActiveOrInactiveObjectState(false);
    }

    public void removeAllGrabObjectsFound()
    {
        // Asks the hands to let go instead of calling dropObject, so the carrier's side has its
        // part in the drop.
        if (grabObjectsManager != null) grabObjectsManager.checkIfDropObject(objectToGrabParent);
        LeaveCandidates(null);
    }

    public void setActiveOrInactiveObjectState(bool state)
    {
        // The fallback is written into the field and stays there for later calls.
        if (tagForObjectWhenActive == "") tagForObjectWhenActive = "box";
        if (tagForObjectWhenInactive == "") tagForObjectWhenInactive = "Untagged";
        objectToGrabParent.Tag = state ? tagForObjectWhenActive : tagForObjectWhenInactive;
    }

    public void setKeepOrCarryGrabbebObjectState(bool state)
    {
        // Keeping is a state of a held thing: without a carrier the call is ignored, and the melee
        // component isn't told either.
        if (!objectGrabed) return;

        keepGrabbedObjectState = state;
        if (mainGrabPhysicalObjectMeleeAttackSystem != null) mainGrabPhysicalObjectMeleeAttackSystem.keepGrabbedObjectState = state;
    }

    public void setCustomScale(Vector3 newScale)
    {
        // Saved at the first call only. From a scale of 1, setting .5 and then .3 still leaves 1
        // to go back to.
        originalScale ??= objectToGrabParent.Transform.LocalScale;
        objectToGrabParent.Transform.LocalScale = newScale;
    }

    public void setOriginalScale()
    {
        if (originalScale is { } scale) objectToGrabParent.Transform.LocalScale = scale;
    }

    public void activateReturnProjectilesOnContact() => grabObjectsManager?.activateReturnProjectilesOnContact();

    public void setGrabObjectTriggerState(bool state)
    {
        if (grabObjectTrigger != null) grabObjectTrigger.Enabled = state;
    }

    public void setMainColliderEnabledState(bool state)
    {
        if (disableObjectColliderWhileGrabbed && mainCollider != null) mainCollider.Enabled = state;
    }

    public void checkEventsOnGrabDrop(bool state)
    {
        if (useEventsOnGrabDrop) (state ? eventOnGrab : eventOnDrop).Call();
    }

    public void checkRemoteEvents(bool state)
    {
        // Goes to whoever came near last, which during a carry is the taker.
        if (useRemoteEventOnObjectsFound) Qorvel_Utils.activateRemoteEvents(state ? remoteEventNameListOnStart : remoteEventNameListOnEnd, currentUser);
    }

    public void checkRemoteEventOnStart() => checkRemoteEvents(true);
    public void checkRemoteEventOnEnd() => checkRemoteEvents(false);

    /// <summary>
    /// Leaves candidates already listed as they are; disableGrabPhysicalObject withdraws the offer
    /// as well.
    /// </summary>
    public void setGrabObjectPhysicallyEnabledState(bool state) => grabObjectPhysically = state;
    public bool isGrabObjectPhysicallyEnabled() => grabObjectPhysically;
    /// <summary>
    /// The first call without a name stores that of the scene object, so a later renaming of the
    /// object doesn't show.
    /// </summary>
    public string getObjectName() => objectName = string.IsNullOrEmpty(objectName) ? SceneObject.Name : objectName;
    /// <summary>
    /// Looks the body up at each call when none is assigned, and doesn't store it.
    /// </summary>
    public Body getMainRigidbody() => mainRigidbody != null ? mainRigidbody : objectToGrabParent.Get<Body>();
    public void setCharacterBody(Transform newCharacterBody) => characterBody = newCharacterBody;
    public void setCharacter(SceneObject newCharacter) => character = newCharacter;
    /// <summary>
    /// Best changed while nobody is listed or carrying, as candidates are told to forget whatever
    /// object is set at that moment.
    /// </summary>
    public void setObjectToGrabParent(SceneObject newObject) => objectToGrabParent = newObject;
    public void assignObjectParent(Transform newParent) => currentObjectParent = newParent;
    public Transform getCurrentObjectParent() => currentObjectParent;
    public void setLastParentAssigned(Transform newParent) => lastParentAssigned = newParent;
    public Transform getLastParentAssigned() => lastParentAssigned;
    public Vector3 getLastPositionBeforeGrabbed() => lastPositionBeforeGrabbed;
    public Quaternion getLastRotationBeforeGrabbed() => lastRotationBeforeGrabbed;
    public Vector3 getLastPositionBeforeDropped() => lastPositionBeforeDropped;
    public Quaternion getLastRotationBeforeDropped() => lastRotationBeforeDropped;

    void checkTriggerInfo(SceneObject who, bool isEnter)
    {
        if (objectGrabed || who == null || !Layers.Has(layerForUsers, who.Layer) || who.Get<grabObjects>() is not { } hands) return;

        if (!isEnter)
        {
            // Leaving is handled before the switches are tested, so that a candidate is still
            // removed when grabbing was turned off in the meantime.
            hands.removeCurrentPhysicalObjectToGrabFound(objectToGrabParent);
            grabObjectsList.Remove(hands);
            return;
        }
        if (!hands.grabObjectsPhysicallyEnabled) return;

        currentUser = who;
        // A limp character can't pick itself up. currentUser has been set by now, even if no offer
        // follows.
        if (!grabObjectPhysically || objectIsCharacter && character == who) return;

        // A character may enter with several colliders, but is listed once.
        if (!grabObjectsList.Contains(hands)) grabObjectsList.Add(hands);
        hands.addCurrentPhysicalObjectToGrabFound(objectToGrabParent);
    }

    /// <summary>
    /// Has all candidates but one forget the object, then empties the list; null excepts nobody.
    /// Entries that are gone are skipped.
    /// </summary>
    void LeaveCandidates(grabObjects except)
    {
        foreach (var hands in grabObjectsList)
            if (hands != null && hands != except) hands.removeCurrentPhysicalObjectToGrabFound(objectToGrabParent);
        grabObjectsList.Clear();
    }

    void ChangeBodies()
    {
        int unseen = Layers.Find("Ignore Raycast");
        foreach (var body in objectToGrabParent.GetAllBelow<Body>())
        {
            // Saved before the change, for dropObject to restore: a body of mass 20 on layer 3 is
            // noted as 20 and 3, then gets rigidbodyMassValue and the new layer. A negative result
            // of the layer search leaves the layer alone.
            bodies.Add((body, body.Mass, body.SceneObject.Layer));
            body.Mass = rigidbodyMassValue;
            if (unseen >= 0) body.SceneObject.Layer = unseen;
        }
    }

    void SetExtraBodies(bool kinematic)
    {
        if (!setExtraListKinematic) return;

        foreach (var body in extraListKinematic)
            if (body != null) body.IsKinematic = kinematic;
    }

    /// <summary>The rest of the character comes to where its body was put.</summary>
    void LayDown()
    {
        if (character?.Get<ragdollActivator>() is not { } limp) return;

        limp.setCheckGetUpPausedState(false);
        // Falls back on the body that the ragdoll names and keeps it for later drops; with
        // neither, the object stays where it is.
        if (characterBody == null) characterBody = limp.characterBody?.Transform;
        if (characterBody == null) return;

        // The body moves first and becomes the parent after that; the other way round, moving it
        // would drag the object along.
        characterBody.Position = objectToGrabParent.Transform.Position;
        objectToGrabParent.Transform.SetParent(characterBody);
    }
}
