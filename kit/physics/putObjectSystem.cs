/*
 * Takes a fitting thing that enters its trigger, moves it to a fixed place and watches for its
 * removal. checkTriggerInfo notes a candidate, checkIfCanBePlaced accepts it and the routine
 * MoveIn brings it home; OnFrame drives what comes after and retries a candidate that couldn't be
 * accepted yet. The flags mark the stages: objectInsideTrigger, objectPlaced,
 * objectAdjustedToPlacePosition, and checkingIfObjectIsRemoved while a taken thing is still near.
 * Removal ends in removeObject, which empties the slot. objectToPlaceSystem holds the thing's side
 * of this state and calls removePlacedObject when it is grabbed.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>A slot: takes a thing that fits out of the hands, and keeps it until somebody takes it back.</summary>
public class putObjectSystem : objectSlot
{
    /// <summary>Seconds after which the thing is there, whatever held it up.</summary>
    const float Longest = 3;
    const float Ejection = 10;

    public bool putObjectSystemEnabled = true;
    public Transform placeToPutObject;
    /// <summary>Metres a second on the way there.</summary>
    public float placeObjectPositionSpeed;
    public Collider mainTrigger;

    /// <summary>It must be turned as the slot is, but for so many degrees.</summary>
    public bool useRotationLimit;
    public float maxUpRotationAngle = 30, maxForwardRotationAngle = 30;
    public bool usePositionLimit;
    public float maxPositionDistance;
    /// <summary>Others come first: so many.</summary>
    public bool needsOtherObjectPlacedBefore;
    public int numberOfObjectsToPlaceBefore;

    /// <summary>Nobody can take it out again.</summary>
    public bool disableObjectOnceIsPlaced;
    public bool destroyObjectOncePlaced;
    /// <summary>What is taken counts as gone from this distance on; let go before, it slides back.</summary>
    public bool useLimitToCheckIfObjectRemoved;
    public float minDistanceToRemoveObject;
    /// <summary>Seconds in which the slot leaves what has just left it alone.</summary>
    public float minWaitToPutSameObjectAgain = .7f;
    /// <summary>Takes it afterwards, if it is still there.</summary>
    public bool updateTriggerStateAfterWait;

    public EventList objectPlacedEvent = new(), objectRemovedEvent = new();
    /// <summary>Tells that it is placed when it has arrived, not when it starts.</summary>
    public bool waitToObjectPlacedToCallEvent;
    public bool useSoundEffectOnObjectPlaced, useSoundEffectOnObjectRemoved;
    public Sound soundEffectOnObjectPlaced, soundEffectOnObjectRemoved;
    public AudioElement onObjectPlacedAudioElement, onObjectRemovedAudioElement;
    public SoundSource mainAudioSource;

    /// <summary>
    /// currentObjectPlaced is already set for a candidate that is within the trigger but not
    /// accepted. lastObjectPlaced outlives the emptying, because the waiting time needs it.
    /// </summary>
    [RunTime] public SceneObject currentObjectPlaced, lastObjectPlaced;
    [RunTime] public objectToPlaceSystem currentObjectToPlaceSystem;
    [RunTime] public bool objectInsideTrigger, objectPlaced, checkingIfObjectIsRemoved, objectAdjustedToPlacePosition;
    [RunTime] public int currentNumberObjectsPlaced;

    /// <summary>
    /// Any time is later than this, so the waiting time can't hold back the first thing.
    /// </summary>
    float lastTimeObjectRemoved = float.NegativeInfinity;
    Routine placeObjectCoroutine, pauseCoroutine;

    protected override void OnStart() => InitializeAudioElements();

    protected override void OnFrame()
    {
        if (!objectInsideTrigger) return;

        if (currentObjectPlaced == null) resetPlacedObjectValues();
        else if (!objectPlaced)
        {
            // Asked in each frame, since a thing may be turned or moved into range without a new
            // trigger event.
            if (IsTurnedRight() && IsNear()) checkIfCanBePlaced(false);
        }
        else if (checkingIfObjectIsRemoved) WatchTaking();
        else if (objectAdjustedToPlacePosition && IsHeld) removePlacedObject();
        else if (destroyObjectOncePlaced && objectAdjustedToPlacePosition) destroyCurrentObjectPlaced();
    }

    protected override void OnTriggerEnter(Collider other) => checkTriggerInfo(true, other.SceneObject);
    protected override void OnTriggerExit(Collider other) => checkTriggerInfo(false, other.SceneObject);

    public void checkTriggerInfo(bool isEnter, SceneObject objectToCheck)
    {
        // Once a thing is accepted, trigger events no longer count; OnFrame and the grab decide
        // when it is gone.
        if (!putObjectSystemEnabled || objectPlaced || canBeDragged(objectToCheck) is not { } thing) return;

        if (!isEnter)
        {
            // Another fitting thing that leaves must not clear the present candidate.
            if (currentObjectPlaced != null && currentObjectPlaced != thing) return;

            resetPlacedObjectValues();
            lastTimeObjectRemoved = Time.Now;
            Log.Info("updating last time");
            return;
        }
        // With .7, a thing that left at 10.0 is turned away at 10.5 and let in at 10.8. Other
        // things needn't wait.
        if (thing == lastObjectPlaced && Time.Now < lastTimeObjectRemoved + minWaitToPutSameObjectAgain)
        {
            if (updateTriggerStateAfterWait) pausePutObject();
            Log.Info("same object to soon, pausing");
            return;
        }
        // A thing without the component passes, as a certain object may not have one.
        if (thing.Get<objectToPlaceSystem>() is { objectToPlacedEnabled: false }) return;

        currentObjectPlaced = lastObjectPlaced = thing;
        objectInsideTrigger = true;
        currentObjectToPlaceSystem = thing.Get<objectToPlaceSystem>();
        if (!useRotationLimit && !usePositionLimit) checkIfCanBePlaced(false);
    }

    /// <summary>Takes what is within reach, unless somebody is only just taking it up.</summary>
    public void checkIfCanBePlaced(bool objectPlacedPreviously)
    {
        // The count must match exactly: with 2 asked for, both 1 and 3 refuse. The candidate is
        // kept, so OnFrame asks again.
        if (needsOtherObjectPlacedBefore && currentNumberObjectsPlaced != numberOfObjectsToPlaceBefore) return;

        if (Holder is { } holder && !Qorvel_Utils.checkIfObjectCanBePlaced(holder, currentObjectPlaced))
        {
            // Unlike above, the candidate is dropped, so it has to enter the trigger again.
            resetPlacedObjectValues();
            return;
        }
        checkingIfObjectIsRemoved = false;
        objectPlaced = true;
        moveObjectToPlace(objectPlacedPreviously);
    }

    public void moveObjectToPlace(bool objectPlacedPreviously)
    {
        if (currentObjectPlaced is null || placeToPutObject is null) return;

        // A pending pause would switch the trigger off and on under the thing now placed.
        stopPausePutObjectCoroutine();
        // A thing without the component is announced too; one that slides back after a broken-off
        // removal isn't.
        StartRoutine(ref placeObjectCoroutine, MoveIn(tells: !objectPlacedPreviously && currentObjectToPlaceSystem is not { objectCanCallPlacedEvent: false }));
    }

    /// <summary>Somebody has taken hold of it.</summary>
    public void removePlacedObject()
    {
        if (!useLimitToCheckIfObjectRemoved)
        {
            removeObject();
            return;
        }
        // MoveIn would otherwise go on pulling the thing out of the hand.
        stopMoveObjectToPlaceCoroutine();
        checkingIfObjectIsRemoved = true;
    }

    public void removeObject()
    {
        if (!putObjectSystemEnabled || currentObjectPlaced == null) return;

        bool tells = currentObjectToPlaceSystem is not { objectCanCallRemovedEvent: false };
        if (tells && useSoundEffectOnObjectRemoved) playSound(onObjectRemovedAudioElement);
        stopMoveObjectToPlaceCoroutine();
        var thing = currentObjectPlaced;
        // Read before the reset, which empties the fields that IsHeld looks at.
        bool isHeld = IsHeld;
        // A grab may have given it another parent, which has to stay.
        if (thing.Transform.Parent == placeToPutObject) thing.Transform.SetParent(null);
        // While it is held, its body is left as the holder has it; otherwise physics takes over
        // again.
        if (!isHeld && BodyOf(thing) is { } body) body.IsKinematic = false;
        if (!isHeld && currentObjectToPlaceSystem != null)
            (currentObjectToPlaceSystem.objectPlaced, currentObjectToPlaceSystem.currentPutObjectSystem) = (false, null);
        resetPlacedObjectValues();
        lastTimeObjectRemoved = Time.Now;
        if (tells) objectRemovedEvent.Call();
    }

    /// <summary>Throws it out.</summary>
    public void dropCurrentObjectPlaced(bool reactivateObjectToUseOnPlaceSystem)
    {
        if (!putObjectSystemEnabled || currentObjectPlaced == null) return;

        var thing = currentObjectPlaced;
        // Must come before removeObject, which lets go of the reference.
        if (reactivateObjectToUseOnPlaceSystem && currentObjectToPlaceSystem != null)
            (currentObjectToPlaceSystem.objectPlaced, currentObjectToPlaceSystem.objectToPlacedEnabled) = (false, true);
        thing.GetBelow<grabPhysicalObjectSystem>()?.setGrabObjectPhysicallyEnabledState(true);
        removeObject();
        // Comes after removeObject, since a body that is still kinematic doesn't react to an
        // impulse.
        BodyOf(thing)?.AddForce(placeToPutObject.Forward * Ejection, ForceMode.Impulse);
    }

    public void destroyCurrentObjectPlaced()
    {
        if (!objectAdjustedToPlacePosition || currentObjectPlaced == null) return;

        var thing = currentObjectPlaced;
        // Removal first, so that sound and event happen while the thing still exists.
        removeObject();
        thing.Destroy();
    }

    public void disableObjectPlacedFromGrab()
    {
        if (currentObjectPlaced != null) currentObjectPlaced.Tag = "Untagged";
    }

    public void resetPlacedObjectValues()
    {
        (currentObjectToPlaceSystem, currentObjectPlaced) = (null, null);
        objectInsideTrigger = objectPlaced = checkingIfObjectIsRemoved = objectAdjustedToPlacePosition = false;
    }

    /// <summary>Notices anew what is within, after a while.</summary>
    public void pausePutObject()
    {
        StartRoutine(ref pauseCoroutine, LookAgain());

        IEnumerator<Wait> LookAgain()
        {
            yield return Wait.Seconds(minWaitToPutSameObjectAgain);
            if (mainTrigger == null) mainTrigger = Get<Collider>();
            // Off and on again has the trigger report what already lies within as entering.
            mainTrigger.Enabled = false;
            mainTrigger.Enabled = true;
        }
    }

    public void stopMoveObjectToPlaceCoroutine() => StopRoutine(ref placeObjectCoroutine);
    public void stopPausePutObjectCoroutine() => StopRoutine(ref pauseCoroutine);

    public void increaseNumberObjectsPlaced() => currentNumberObjectsPlaced++;
    public void decreaseNumberObjectsPlaced() => currentNumberObjectsPlaced = Math.Max(currentNumberObjectsPlaced - 1, 0);

    public void resetNumberObjectsPlaced()
    {
        stopMoveObjectToPlaceCoroutine();
        currentNumberObjectsPlaced = 0;
        objectInsideTrigger = objectPlaced = objectAdjustedToPlacePosition = false;
    }

    public void InitializeAudioElements()
    {
        onObjectPlacedAudioElement = Prepared(onObjectPlacedAudioElement, soundEffectOnObjectPlaced);
        onObjectRemovedAudioElement = Prepared(onObjectRemovedAudioElement, soundEffectOnObjectRemoved);

        AudioElement Prepared(AudioElement element, Sound sound)
        {
            element ??= new();
            if (sound != null) element.clip = sound;
            if (mainAudioSource != null) element.audioSource = mainAudioSource;
            return element;
        }
    }

    public void playSound(AudioElement element) => AudioPlayer.PlayOneShot(element, SceneObject);

    bool IsHeld => Holder != null || currentObjectToPlaceSystem is { objectInGrabbedState: true };
    SceneObject Holder => currentObjectPlaced?.Get<grabbedObjectState>() is { grabbed: true } held ? held.currentHolder : null;

    bool IsTurnedRight()
    {
        if (!useRotationLimit) return true;

        var (slot, thing) = (Transform, currentObjectPlaced.Transform);
        // The sign is dropped, so a limit of 30 allows -20 as well as 20 and refuses 35 either
        // way.
        return MathF.Abs(Vector3.SignedAngle(slot.Forward, thing.Forward, slot.Up)) <= maxForwardRotationAngle
            && MathF.Abs(Vector3.SignedAngle(slot.Up, thing.Up, slot.Forward)) <= maxUpRotationAngle;
    }

    bool IsNear() => !usePositionLimit || Vector3.Distance(currentObjectPlaced.Transform.Position, Transform.Position) <= maxPositionDistance;

    /// <summary>
    /// Beyond the distance the thing is gone; let go nearer, it is placed again without being
    /// announced; while held nearby, nothing happens yet.
    /// </summary>
    void WatchTaking()
    {
        if (Vector3.Distance(currentObjectPlaced.Transform.Position, placeToPutObject.Position) > minDistanceToRemoveObject) removeObject();
        else if (!IsHeld) checkIfCanBePlaced(true);
    }

    IEnumerator<Wait> MoveIn(bool tells)
    {
        var thing = currentObjectPlaced;
        objectAdjustedToPlacePosition = false;
        if (tells && useSoundEffectOnObjectPlaced) playSound(onObjectPlacedAudioElement);
        // Letting go comes first, so that the body and parent set below have the last word.
        Qorvel_Utils.checkDropObject(thing);
        if (BodyOf(thing) is { } body) body.IsKinematic = true;
        if (currentObjectToPlaceSystem != null)
        {
            (currentObjectToPlaceSystem.currentPutObjectSystem, currentObjectToPlaceSystem.objectPlaced) = (this, true);
            if (disableObjectOnceIsPlaced) currentObjectToPlaceSystem.objectToPlacedEnabled = false;
        }
        if (disableObjectOnceIsPlaced) thing.GetBelow<grabPhysicalObjectSystem>()?.disableGrabPhysicalObject();
        if (tells && !waitToObjectPlacedToCallEvent) objectPlacedEvent.Call();

        var place = thing.Transform;
        place.SetParent(placeToPutObject);
        // Read after the change of parent, so both are relative to the place and can blend to zero
        // and identity.
        var (from, turn) = (place.LocalPosition, place.LocalRotation);
        // Half a metre at 2 metres a second takes .25 seconds. A speed of 0 counts as .01, which
        // would be 50 seconds here and is cut to 3.
        float seconds = MathF.Min(Vector3.Distance(place.Position, placeToPutObject.Position) / MathF.Max(placeObjectPositionSpeed, .01f), Longest);
        for (float passed = Time.FrameTime; passed < seconds && thing != null; passed += Time.FrameTime)
        {
            float share = Maths.SmoothStep(passed / seconds);
            place.SetLocalPose(Vector3.Blend(from, Vector3.Zero, share), Quaternion.Blend(turn, Quaternion.Identity, share));
            yield return Wait.Frame;
        }
        // Destroyed on the way; OnFrame empties the slot.
        if (thing == null) yield break;

        // The loop ends before its share reaches 1, so the exact pose is set here.
        place.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        if (tells && waitToObjectPlacedToCallEvent) objectPlacedEvent.Call();
        // OnFrame's check for a holder and its destroying wait for this, so both come after the
        // event.
        objectAdjustedToPlacePosition = true;
    }

    /// <summary>
    /// Falls back to the body named by a grab component further down, for things whose own object
    /// has none.
    /// </summary>
    static Body BodyOf(SceneObject thing) => thing?.Get<Body>() ?? thing?.GetBelow<grabPhysicalObjectSystem>()?.getMainRigidbody();
}
