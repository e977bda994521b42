/*
 * Turns a press, or a call from outside, into something held. grabObject picks the target and
 * grabCurrenObject does the rest: FindHold works out what to hold, MayTake refuses it or frees the
 * hands for it, and only then are the fields of the new thing set. After that come its tag and
 * layers, the events, the physics in TakeHold, and finally either TakeInHands or floating before
 * the eyes. The earlier tag, layers and body settings are noted before they are changed, so that
 * order matters.
 */
namespace Qorvel;

/// <summary>Taking a thing, a vehicle or a limp body.</summary>
public partial class grabObjects
{
    /// <summary>What is held goes by another tag and on another layer; without a layer of that name it keeps its own.</summary>
    public string grabbedObjectTag = "Untagged", grabbedObjectLayer = "";
    public bool ignoreDropMeleeWeaponIfCarried;
    public bool useRemoteEventOnObjectsFound;
    public List<string> remoteEventNameListOnGrabObject = [], remoteEventNameListOnDropObject = [];

    /// <summary>It is being moved along its rail, turned as a gear, or pulled along as a thing with mass.</summary>
    [RunTime] public bool rail, gear, regularObject;
    [RunTime] public bool objectIsVehicle, grabbedObjectIsRagdoll;
    /// <summary>The character or vehicle that was taken; for a thing, the thing.</summary>
    [RunTime] public SceneObject currentCharacterGrabbed;
    [RunTime] public Body objectHeldRigidbody;
    [RunTime] public float lastTimeGrabbedObjectInput;

    /// <summary>How what is held was before.</summary>
    readonly List<(SceneObject Part, int Layer)> layersBefore = [];
    string tagBefore;
    (bool IsKinematic, bool UseGravity, Locks Locks) bodyBefore;
    /// <summary>Stays true when the thing is destroyed in the hands.</summary>
    bool holdsSomething;

    public void inputGrabObject()
    {
        if (lifting && !grabObjectsInputPaused && !grabObjectsInputDisabled)
        {
            // While lifting, the press turns the lift round and takes nothing. Noting the frame
            // keeps the same press from counting as a throw.
            TurnLiftRound();
            takingFrame = Time.FrameCount;
            return;
        }
        // Without aiming there must be a candidate within reach; with aiming, the look may find
        // one later. Something already held also ends it here, so this button doesn't swap things.
        if (grabObjectsInputPaused || grabObjectsInputDisabled || !canUseInput() || ignoreDropMeleeWeaponIfCarried && isCarryingMeleeWeapon()
            || playerControllerManager.isUsingDevice() || !aiming && currentPhysicalObjectToGrabFound == null || objectHeld != null
            || !grabObjectsEnabled) return;

        holdingLaunchInputActive = false;
        grabObject();
        // CanThrow counts its pause from here.
        lastTimeGrabbedObjectInput = Time.Now;
        takingFrame = Time.FrameCount;
    }

    /// <summary>Takes what lies within reach, or else what the look rests on.</summary>
    public void grabObject()
    {
        // The candidate within reach comes first, but only if carrying in the hands is enabled;
        // otherwise the look decides, and only with objectFocus.
        if (currentPhysicalObjectToGrabFound != null && grabObjectsPhysicallyEnabled) grabCurrenObject(currentPhysicalObjectToGrabFound);
        else if (objectFocus && Look(out var hit)) grabCurrenObject(hit.SceneObject);
    }

    public void grabPhysicalObjectExternally(SceneObject objectToGrab)
    {
        currentPhysicalObjectToGrabFound = objectToGrab;
        grabCurrenObject(objectToGrab);
    }

    public void grabCurrenObject(SceneObject objectToGrab)
    {
        if (objectToGrab == null)
        {
            Log.Info("trying to grab destroyed object, cancelling");
            return;
        }
        // FindHold also sets currentCharacterGrabbed and the two kind flags, which the settings
        // and MayTake below depend on.
        if (!checkTypeObject(objectToGrab) || FindHold(objectToGrab) is not { } thing || thing == objectHeld) return;

        var hands = thing.GetBelow<grabPhysicalObjectSystem>();
        var settings = currentCharacterGrabbed.Get<grabObjectProperties>();
        if (!MayTake(thing, hands, settings)) return;

        // From here on the thing counts as held; MayTake has already had the previous one dropped.
        objectHeld = thing;
        currentGrabPhysicalObjectSystem = hands;
        holdsSomething = true;
        // Both the thing and the character must allow carrying; otherwise it floats.
        bool takesHands = hands is { grabObjectPhysically: true } && grabObjectsPhysicallyEnabled;
        playerControllerManager?.Claims.Set(this, takesHands ? While.Load : While.Floating, true);
        LoseFocus();
        // Starts from the original distance each time, so the extra of one thing doesn't add to
        // that of the next.
        holdDistance = orignalHoldDistance + (currentGrabExtraDistance = settings?.getExtraGrabDistance() ?? 0);
        holdTimer = timer = hiddenFor = 0;
        (throwAnimation, throwDelay) = (null, null);
        if (powerSlider != null) powerSlider.Value = 0;

        MarkAsHeld(objectToGrab);
        TellAboutGrab(settings);
        // Goes before TakeInHands, which looks for the grabbedObjectState that is added here.
        TakeHold();
        if (currentGrabMode == grabMode.powers) ShowPower();
        enableOrDisableGrabObjectCursor(false);
        grabbedObjectCursor?.Active = true;
        if (takesHands) TakeInHands(hands);
        else
        {
            (passed ??= new(playerControllerManager, grabbedObjectClonnedCollider)).Add(objectHeld);
            checkEnableOrDisableTransparencyOnPhysicalObject(true);
        }
        checkDisableWeightPanel();
    }

    /// <summary>Answers what is held when this is hit: the whole of a thing or a vehicle, one limb of a body.</summary>
    SceneObject FindHold(SceneObject hit)
    {
        grabbedObjectIsRagdoll = applyDamage.isCharacter(hit);
        objectIsVehicle = !grabbedObjectIsRagdoll && canGrabVehicles && applyDamage.isVehicle(hit);
        if (!grabbedObjectIsRagdoll) return currentCharacterGrabbed = objectIsVehicle ? applyDamage.getCharacterOrVehicle(hit) : WholeOf(hit);

        currentCharacterGrabbed = applyDamage.getCharacter(hit);
        return hit.Get<Animator>()?.GetBone(Bone.Hips)?.SceneObject ?? hit;
    }

    /// <summary>
    /// The tests that need no change come first, so a refusal by them doesn't cost what is already
    /// held. Only then are the thing's holders asked to let go, and the last line checks that they
    /// did.
    /// </summary>
    bool MayTake(SceneObject thing, grabPhysicalObjectSystem hands, grabObjectProperties settings)
    {
        if (thing == SceneObject || currentCharacterGrabbed == SceneObject) return false;
        // A weight equal to the strength is still allowed: 50 against 50 passes, 51 doesn't.
        // Without grabObjectProperties there is no weight to test.
        if (!useInfiniteStrength && settings != null && settings.getObjectWeight() > strengthAmount) return false;
        // A vehicle needs a body that forces can move.
        if (objectIsVehicle && applyDamage.applyForce(thing) is not { IsKinematic: false }) return false;
        if (hands != null && !FitsHands(hands)) return false;

        // from one hand to the other
        if (objectHeld != null) dropObject();
        Qorvel_Utils.checkDropObject(thing);
        hands?.grabObjectsManager?.checkIfDropObject(thing);
        // A drop can fail, so a thing still held here, or one still marked as grabbed, ends the
        // attempt.
        return objectHeld == null && thing.Get<grabbedObjectState>() is not { grabbed: true } && hands is not { objectGrabed: true };
    }

    bool FitsHands(grabPhysicalObjectSystem hands)
    {
        if (playerControllerManager.usingGenericModelActive && !hands.canBeGrabbedOnGenericMode) return false;
        // It will float, so neither melee nor the view matters. The test for generic models above
        // applies even then.
        if (!grabObjectsPhysicallyEnabled || !hands.grabObjectPhysically) return true;
        if (hands.useMeleeAttackSystem && mainGrabbedObjectMeleeAttackSystem is not { canGrabMeleeObjectsEnabled: true }) return false;

        return !hands.checkViewToGrabObject || (isFirstPersonActive() ? hands.canBeGrabbedOnFirstPerson : hands.canBeGrabbedOnThirdPerson);
    }

    void MarkAsHeld(SceneObject hit)
    {
        // Emptied before the return for vehicles, so nothing from the previous thing is left in
        // the notes.
        layersBefore.Clear();
        tagBefore = null;
        if (objectIsVehicle) return;

        tagBefore = objectHeld.Tag;
        objectHeld.Tag = grabbedObjectTag;
        int held = Layers.Find(grabbedObjectLayer);
        // A limp body has many colliders, and each of their objects changes layer, while the tag
        // changes only on the part held.
        if (grabbedObjectIsRagdoll && currentCharacterGrabbed.Get<ragdollActivator>() is { } limp)
            foreach (var part in limp.getBodyColliderList()) Move(part.SceneObject);
        else Move(objectHeld);
        // The handle is sought from the object that was hit, which may differ from the one held,
        // and is skipped if it is the same.
        if (hit.GetBelow<grabObjectParent>() is { } handle && handle.SceneObject != objectHeld) Move(handle.SceneObject);

        void Move(SceneObject part)
        {
            // Noted even when no layer of that name exists and nothing changes.
            layersBefore.Add((part, part.Layer));
            if (held >= 0) part.Layer = held;
        }
    }

    void TellAboutGrab(grabObjectProperties settings)
    {
        if (useRemoteEventOnObjectsFound) Qorvel_Utils.activateRemoteEvents(remoteEventNameListOnGrabObject, currentCharacterGrabbed);
        settings?.checkEventsOnGrabObject();
        settings?.checkEventToSetPlayer(SceneObject);
        objectHeld.Get<grabObjectEventSystem>()?.callEventOnGrab();
        objectHeld.Get<objectToPlaceSystem>()?.setObjectInGrabbedState(true);
        if (objectHeld.Get<pickUpObject>() is not { } pickup) return;

        pickup.activateObjectTrigger();
        // Only for pickups: it leaves its parent so that it no longer moves with it.
        objectHeld.Transform.SetParent(null);
    }

    void TakeHold()
    {
        if (grabbedObjectIsRagdoll && currentCharacterGrabbed.Get<ragdollActivator>() is { } limp)
        {
            if (!limp.isRagdollActive()) limp.pushCharacterWithoutForce();
            // Set whether or not it was limp already, so that it doesn't get up while held.
            limp.setCheckGetUpPausedState(true);
        }

        // The body may sit elsewhere than on the held object, so the hands' settings can name it.
        objectHeldRigidbody = objectHeld.Get<Body>() ?? currentGrabPhysicalObjectSystem?.getMainRigidbody();
        // whoever catches what was thrown at him isn't hurt by it any more
        objectHeld.Get<launchedObjects>()?.activateCollision();
        // Its own gravity would pull against the hold.
        if (objectHeld.Get<artificialObjectGravity>() is { } gravity) gravity.active = false;
        if (objectHeldRigidbody != null)
        {
            // Has to be read before the next lines overwrite these settings.
            bodyBefore = (objectHeldRigidbody.IsKinematic, objectHeldRigidbody.UseGravity, objectHeldRigidbody.Locks);
            objectHeldRigidbody.IsKinematic = false;
            objectHeldRigidbody.UseGravity = false;
            objectHeldRigidbody.Velocity = Vector3.Zero;
        }

        currentConfigurableJoint = objectHeld.Get<ConfigurableJoint>();
        usingDoor = currentConfigurableJoint != null;
        if (currentGrabMode == grabMode.powers)
        {
            // Rails and gears are looked for only with powers, and a rail rules out a gear.
            currentRailMechanism = objectHeld.Get<railMechanism>();
            rail = currentRailMechanism != null;
            gear = !rail && objectHeld.Get<rotatoryGear>() is { rotationEnabled: true };
        }
        var mark = objectHeld.Get<grabbedObjectState>() ?? objectHeld.Add<grabbedObjectState>();
        mark.currentHolder = SceneObject;
        mark.setGrabbedState(true);
        // What is left over: a thing with a body and no rail, gear or joint. Only this kind can be
        // charged for a throw.
        regularObject = !rail && !gear && !usingDoor && objectHeldRigidbody != null;

        if (rail) StartRail();
        if (usingDoor) StartDoor();
        // Adds to the locks the body already has. Vehicles keep their turning.
        if (objectHeldRigidbody != null && !objectIsVehicle && (regularObject || usingDoor)) objectHeldRigidbody.Locks |= Locks.Rotation;
        if (regularObject) StartPull();
    }

    void TakeInHands(grabPhysicalObjectSystem hands)
    {
        if (objectHeld.Get<grabbedObjectState>() is { } mark) mark.carryingObjectPhysically = true;
        ChooseThrowAnimation(hands);
        hands.grabObject(SceneObject);
        if (!hands.useMeleeAttackSystem) return;

        // FitsHands has already refused melee things when this system is missing, so it exists
        // here.
        mainGrabbedObjectMeleeAttackSystem.setNewGrabPhysicalObjectSystem(hands);
        mainGrabbedObjectMeleeAttackSystem.setNewGrabPhysicalObjectMeleeAttackSystem(hands.mainGrabPhysicalObjectMeleeAttackSystem);
    }
}
