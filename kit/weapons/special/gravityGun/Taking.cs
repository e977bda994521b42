/*
 * Takes hold of what is looked at, remembers how it was and puts that back on letting go.
 * inputGrabObject leads through grabObject to grabCurrenObject, where FindHold picks the part to
 * hold, MarkAsHeld changes tag and layers, and StartPull begins the pull. dropObject has LetGo
 * restore tag, layers and locks, and then clears the fields. FindHold has to run first, because it
 * sets the flags and currentCharacterGrabbed that the later steps read.
 */
namespace Qorvel;

/// <remarks>Taking hold of a thing, and letting it go as it was.</remarks>
public partial class gravityGun
{
    /// <summary>What is held goes by another tag and on another layer; without a layer of that name it keeps its own.</summary>
    public string grabbedObjectTag = "Untagged", grabbedObjectLayer = "";
    /// <summary>One can look through it.</summary>
    public bool enableTransparency = true;
    public Shader pickableShader;
    public float alphaTransparency = .5f;
    public bool useRemoteEventOnObjectsFound;
    public List<string> remoteEventNameListOnGrabObject = [], remoteEventNameListOnDropObject = [];
    public bool useEventOnObjectGrabbedDropped;
    public EventList eventOnObjectGrabbed = new(), eventOnObjectDropped = new();

    [RunTime] public SceneObject objectHeld;
    [RunTime] public Body objectHeldRigidbody;
    /// <summary>The character or vehicle that was taken; for a thing, the thing.</summary>
    [RunTime] public SceneObject currentCharacterGrabbed;
    [RunTime] public bool objectIsVehicle, grabbedObjectIsRagdoll;

    /// <summary>How what is held was before.</summary>
    readonly List<(SceneObject Part, int Layer)> layersBefore = [];
    /// <summary>
    /// Null means that the tag was left alone, so LetGo doesn't touch it.
    /// </summary>
    string tagBefore;
    Locks locksBefore;
    /// <summary>Stays true when the thing is destroyed meanwhile.</summary>
    bool holdsSomething;

    /// <summary>
    /// Worked out anew at each use. It is null for things and vehicles, so the calls made through
    /// it reach ragdolls only.
    /// </summary>
    ragdollActivator limp => grabbedObjectIsRagdoll && currentCharacterGrabbed != null ? currentCharacterGrabbed.Get<ragdollActivator>() : null;

    public void inputGrabObject()
    {
        if (weaponActive && canUseWeapon && objectHeld == null && isInHand && playerControllerManager?.isUsingDevice() != true) grabObject();
    }

    void grabObject()
    {
        // Looks again, as the focus comes from an earlier look. The hit may be another object by
        // now, so grabCurrenObject checks its type once more.
        if (objectFocus && Look(out var hit, maxDistanceGrab, layer)) grabCurrenObject(hit.SceneObject);
    }

    void grabCurrenObject(SceneObject hit)
    {
        if (!checkTypeObject(hit) || FindHold(hit) is not { } thing || !Afloat.Free(thing)) return;

        // Without a body, or as a kinematic vehicle, it can't be pulled by a speed.
        // currentObjectToGrabFound stays as it is, so the focus doesn't return until the look has
        // met something else or nothing.
        if (thing.Get<Body>() is not { } weight || objectIsVehicle && weight.IsKinematic)
        {
            currentCharacterGrabbed = null;
            SetFocus(false);
            return;
        }

        // the limbs of somebody who stands can't be pulled
        if (limp is { } body)
        {
            if (!body.isRagdollActive()) body.pushCharacterWithoutForce();
            // It may not get up while it is held; LetGo lifts this pause.
            body.setCheckGetUpPausedState(true);
        }

        (objectHeld, objectHeldRigidbody) = (thing, weight);
        holdsSomething = true;
        if (useRemoteEventOnObjectsFound) Qorvel_Utils.activateRemoteEvents(remoteEventNameListOnGrabObject, currentCharacterGrabbed);
        var settings = currentCharacterGrabbed.Get<grabObjectProperties>();
        // Starts from orignalHoldDistance each time, because StartPull and HoldPoint can set
        // holdDistance to 0. With 3 and an extra 1.5 it is 4.5; without properties it is 3.
        holdDistance = orignalHoldDistance + (currentGrabExtraDistance = settings?.getExtraGrabDistance() ?? 0);
        MarkAsHeld();
        Afloat.Lift(thing, weight, bearer);
        PassThrough(thing);
        settings?.checkEventsOnGrabObject();
        settings?.checkEventToSetPlayer(bearer);
        thing.Get<grabObjectEventSystem>()?.callEventOnGrab();
        if (thing.Get<pickUpObject>() != null) thing.Transform.SetParent(null);

        (weight.Velocity, locksBefore) = (Vector3.Zero, weight.Locks);
        // Added to the locks that it had, which are already kept for LetGo. A vehicle gets this
        // lock only in the powers mode.
        if (currentGrabMode == grabMode.powers || !objectIsVehicle) weight.Locks |= Locks.Rotation;
        if (enableTransparency) thing.GetBelow<outlineObjectSystem>()?.setTransparencyState(true, pickableShader, alphaTransparency);
        // Comes last, since it reads objectHeld and the holdDistance set above.
        StartPull();
    }

    /// <summary>Answers what is held when this is hit: the whole of a thing or a vehicle, one limb of a body.</summary>
    SceneObject FindHold(SceneObject hit)
    {
        grabbedObjectIsRagdoll = applyDamage.isCharacter(hit);
        objectIsVehicle = !grabbedObjectIsRagdoll && applyDamage.isVehicle(hit);
        if (!grabbedObjectIsRagdoll)
            return currentCharacterGrabbed = objectIsVehicle ? applyDamage.getCharacterOrVehicle(hit) : hit.Get<grabObjectParent>()?.objectToGrab ?? hit;

        currentCharacterGrabbed = applyDamage.getCharacter(hit);
        // A hit object with an Animator is held by its hips; any other limb is held itself.
        return hit.Get<Animator>()?.GetBone(Bone.Hips)?.SceneObject ?? hit;
    }

    void MarkAsHeld()
    {
        layersBefore.Clear();
        tagBefore = null;
        // A vehicle keeps tag and layers. With the list empty and the tag null, LetGo has nothing
        // to put back.
        if (objectIsVehicle) return;

        (tagBefore, objectHeld.Tag) = (objectHeld.Tag, grabbedObjectTag);
        int held = Layers.Find(grabbedObjectLayer);
        // For a ragdoll, each part with a collider changes its layer, but only the held limb
        // changes its tag.
        foreach (var part in limp?.getBodyColliderList().ConvertAll(part => part.SceneObject) ?? [objectHeld])
        {
            layersBefore.Add((part, part.Layer));
            if (held >= 0) part.Layer = held;
        }
    }

    /// <summary>Lets go if it is this that it holds.</summary>
    public void checkIfDropObject(SceneObject objectToCheck)
    {
        if (objectToCheck != null && objectToCheck == objectHeld) dropObject();
    }

    void dropObject()
    {
        // Found before anything is let go, as it needs the place of objectHeld. It is zero without
        // useThrowObjectsLayer or when the thing is gone.
        throwObjectDirection = useThrowObjectsLayer && objectHeld != null
            ? Throws.Direction(eyes, objectHeld.Transform.Position, objectHeld.Transform.Position, throwObjectsLayerToCheck, IsOwnOrHeld) : Vector3.Zero;
        // A thing destroyed meanwhile can't be restored, but the fields below are cleared all the
        // same, so the gun can take another.
        if (objectHeld != null) LetGo();
        if (holdsSomething) Log.If(showDebugPrint, "drop object");
        StopRoutine(ref setFixedGrabbedTransformCoroutine);
        (objectHeld, objectHeldRigidbody) = (null, null);
        // With the found object forgotten, the next look checks even the thing just dropped and
        // can focus it again.
        currentCharacterGrabbed = currentObjectToGrabFound = null;
        grabbed = holdsSomething = chargingThrowObject = false;
        if (powerSlider != null) powerSlider.Value = 0;
        SetFocus(false);
        MeetAgainSoon();
    }

    /// <summary>
    /// Needs objectHeld, its body and currentCharacterGrabbed, so dropObject calls it before it
    /// clears them.
    /// </summary>
    void LetGo()
    {
        if (tagBefore != null) objectHeld.Tag = tagBefore;
        foreach (var (part, before) in layersBefore)
            if (part != null) part.Layer = before;

        objectHeldRigidbody.Locks = locksBefore;
        Afloat.LetGo(objectHeld, objectHeldRigidbody);
        // a vehicle has a gravity of its own
        if (objectIsVehicle) objectHeldRigidbody.UseGravity = false;
        limp?.setCheckGetUpPausedState(false);
        if (enableTransparency) objectHeld.GetBelow<outlineObjectSystem>()?.setTransparencyState(false, null, 1);
        // The character can be gone although the held limb still exists, so it is checked
        // separately.
        if (currentCharacterGrabbed != null)
        {
            currentCharacterGrabbed.Get<grabObjectProperties>()?.checkEventsOnDropObject();
            if (useRemoteEventOnObjectsFound) Qorvel_Utils.activateRemoteEvents(remoteEventNameListOnDropObject, currentCharacterGrabbed);
        }
        objectHeld.Get<grabObjectEventSystem>()?.callEventOnDrop();
    }
}
