/*
 * Chooses what the player could take, in two ways. ChooseCandidate picks the best entry of
 * physicalObjectToGrabFoundList, and LookForObjects casts a ray from the camera while aiming. The
 * list goes first: as long as currentPhysicalObjectToGrabFound is set, the look isn't followed.
 * Both ways share one outline, one weight panel and one cursor, so LoseFocus or ForgetCandidate
 * has to clear the old marks before new ones are set.
 */
namespace Qorvel;

/// <summary>What can be taken: whatever the look rests on and, before that, what lies within reach of the hands.</summary>
public partial class grabObjects
{
    public List<string> ableToGrabTags = [];
    public bool canGrabVehicles = true;
    /// <summary>What the look ends at.</summary>
    public int layer;
    public float maxDistanceGrab = 10;
    /// <summary>Of things within reach the one in the middle of the screen comes first, not the nearest.</summary>
    public bool getClosestDeviceToCameraCenter;
    /// <summary>
    /// Counts only when the choice goes by the screen; things ranked by plain distance ignore it.
    /// </summary>
    public bool useMaxDistanceToCameraCenter;
    /// <summary>In pixels.</summary>
    public float maxDistanceToCameraCenter;

    [RunTime] public bool aiming;
    /// <summary>What the look met last, and whether it can be taken.</summary>
    [RunTime] public SceneObject currentObjectToGrabFound;
    /// <summary>
    /// Set only once the thing has passed checkTypeObject; currentObjectToGrabFound alone may also
    /// hold something refused.
    /// </summary>
    [RunTime] public bool objectFocus;

    /// <summary>Within reach of the hands, the chosen one, and the one that the icon stands over.</summary>
    [RunTime] public List<SceneObject> physicalObjectToGrabFoundList = [];
    [RunTime] public bool elementsOnPhysicalObjectsFoundList;
    /// <summary>
    /// While something is carried or held, ChooseCandidate leaves the first alone but sets the
    /// second to null, which hides the icon.
    /// </summary>
    [RunTime] public SceneObject currentPhysicalObjectToGrabFound, currentPhysicsObjectElement;

    bool HasFreeCamera => playerCameraManager?.isCameraTypeFree() ?? true;

    public bool physicalObjectToGrabFound() => currentPhysicalObjectToGrabFound != null;
    public bool isCurrentObjectToGrabFound(SceneObject objectToCheck) =>
        objectToCheck != null && (objectToCheck == currentObjectToGrabFound || objectToCheck == currentPhysicalObjectToGrabFound);
    public bool objectInphysicalObjectToGrabFoundList(SceneObject objectToCheck) => physicalObjectToGrabFoundList.Contains(objectToCheck);

    /// <summary>
    /// A locked objectToPlaceSystem rules a thing out whatever else holds. Otherwise one match is
    /// enough: its own tag, being a vehicle while canGrabVehicles is on, the tag of the character
    /// it belongs to, or a grabObjectParent, which needs no tag.
    /// </summary>
    public bool checkTypeObject(SceneObject objectToCheck) =>
        objectToCheck != null && objectToCheck.Get<objectToPlaceSystem>() is not { isLocked: true } && (ableToGrabTags.Contains(objectToCheck.Tag)
            || canGrabVehicles && applyDamage.isVehicle(objectToCheck)
            || objectToCheck.Get<characterDamageReceiver>()?.character is { } whole && ableToGrabTags.Contains(whole.Tag)
            || objectToCheck.Get<grabObjectParent>() is not null);

    public void setAimingState(bool state)
    {
        aiming = state;
        enableOrDisableGrabObjectCursor(state && !carryingPhysicalObject);
        if (!state)
        {
            if (carryingPhysicalObject) grabbedObjectCursor?.Active = false;
            // Also takes the outline from the candidate in reach, which is why that one is marked
            // again below.
            LoseFocus();
        }
        // what lies in reach can be taken without aiming
        if (currentPhysicalObjectToGrabFound != null && objectHeld == null) checkIfSetNewShaderToObjectToGrabFound(currentPhysicalObjectToGrabFound);
    }

    /// <summary>
    /// Only enters it, and only once; the next getClosestPhysicalObjectToGrab decides whether it
    /// becomes the candidate.
    /// </summary>
    public void addCurrentPhysicalObjectToGrabFound(SceneObject objectToGrab)
    {
        if (!physicalObjectToGrabFoundList.Contains(objectToGrab)) physicalObjectToGrabFoundList.Add(objectToGrab);
        elementsOnPhysicalObjectsFoundList = true;
    }

    /// <summary>
    /// While other things remain, a removed candidate stays chosen until the next search replaces
    /// it.
    /// </summary>
    public void removeCurrentPhysicalObjectToGrabFound(SceneObject objectToGrab)
    {
        if (physicalObjectToGrabFoundList.Remove(objectToGrab) && currentObjectToGrabFound == objectToGrab) currentObjectToGrabFound = null;
        elementsOnPhysicalObjectsFoundList = physicalObjectToGrabFoundList.Count > 0;
        if (elementsOnPhysicalObjectsFoundList) return;

        // With the list empty ChooseCandidate no longer searches, so the candidate has to be
        // dropped here.
        ForgetCandidate();
        enableOrDisableIconButton(false);
    }

    public void clearPhysicalObjectToGrabFoundList()
    {
        physicalObjectToGrabFoundList.Clear();
        elementsOnPhysicalObjectsFoundList = false;
        ForgetCandidate();
        currentObjectToGrabFound = null;
    }

    /// <returns>Its place in the list; -1 when nothing is in reach.</returns>
    public int getClosestPhysicalObjectToGrab()
    {
        if (carryingPhysicalObject) return -1;

        physicalObjectToGrabFoundList.RemoveAll(static found => found == null);
        elementsOnPhysicalObjectsFoundList = physicalObjectToGrabFoundList.Count > 0;
        int closest = -1;
        float least = float.PositiveInfinity;
        bool byLook = getClosestDeviceToCameraCenter && HasFreeCamera && mainCamera != null;
        for (int i = 0; i < physicalObjectToGrabFoundList.Count; i++)
        {
            var place = physicalObjectToGrabFoundList[i].Transform.Position;
            // Entries can be on the list and still not count: driving rules out all of them, and
            // one with a grabObjectTrigger must have its nearest point no more than 1 away.
            if (IsOutOfReach(physicalObjectToGrabFoundList[i])) continue;

            float distance = byLook ? mainCamera.DistanceToCenter(place) : Vector3.Distance(place, Transform.Position);
            // Ties keep the earlier entry. By look with a limit of 100 pixels, things at 120, 80
            // and 90 give the second: 120 is over the limit, and 90 isn't less than 80.
            if (distance < least && (!byLook || !useMaxDistanceToCameraCenter || distance < maxDistanceToCameraCenter)) (closest, least) = (i, distance);
        }
        if (closest < 0)
        {
            // Without this test each fruitless search would strip the outline from what the look
            // rests on, as both share it.
            if (currentPhysicalObjectToGrabFound is not null) ForgetCandidate();
            return -1;
        }

        var found = physicalObjectToGrabFoundList[closest];
        if (found == currentPhysicalObjectToGrabFound) return closest;

        // Comes before the marking: only one outline is remembered, and the new one would
        // overwrite the old, which then stayed lit.
        LoseFocus();
        currentPhysicalObjectToGrabFound = found;
        setKeyText(true);
        checkIfSetNewShaderToObjectToGrabFound(found);
        checkObjectWeight(found);
        return closest;
    }

    /// <summary>Nothing is from within a vehicle; and whoever is sent elsewhere at once is told late that he has left it.</summary>
    bool IsOutOfReach(SceneObject thing) => playerControllerManager is { driving: true }
        || thing.GetBelow<grabPhysicalObjectSystem>()?.grabObjectTrigger is { } near
        && Vector3.Distance(near.ClosestPointOfBounds(Transform.Position), Transform.Position) > 1;

    void ChooseCandidate()
    {
        int closest = elementsOnPhysicalObjectsFoundList && objectHeld == null ? getClosestPhysicalObjectToGrab() : -1;
        currentPhysicsObjectElement = closest < 0 ? null : physicalObjectToGrabFoundList[closest];
        PlaceIcon();
    }

    void LookForObjects()
    {
        if (!aiming || objectHeld != null || currentPhysicalObjectToGrabFound != null) return;

        if (!grabObjectsEnabled || !Look(out var hit))
        {
            if (objectFocus) LoseFocus();
            return;
        }
        if (objectFocus && hit.SceneObject == currentObjectToGrabFound) return;

        currentObjectToGrabFound = hit.SceneObject;
        if (!checkTypeObject(currentObjectToGrabFound))
        {
            // Hands over the refused thing, as LoseFocus would otherwise reset
            // currentObjectToGrabFound to null.
            if (objectFocus) LoseFocus(hit.SceneObject);
            return;
        }

        // The ray may meet a mere part. Outline and weight belong to the whole, while
        // currentObjectToGrabFound stays what was hit.
        var whole = applyDamage.getCharacterOrVehicle(currentObjectToGrabFound) ?? WholeOf(currentObjectToGrabFound);
        if (!physicalObjectToGrabFoundList.Contains(whole))
        {
            checkIfSetOriginalShaderToPreviousObjectToGrabFound();
            checkIfSetNewShaderToObjectToGrabFound(whole);
        }
        if (!useInfiniteStrength) checkObjectWeight(whole);
        enableOrDisableFoundObjectToGrabCursor(true);
        objectFocus = true;
    }

    bool Look(out Hit hit) => Physics.Ray(mainCameraTransform.Position, mainCameraTransform.Forward, out hit, maxDistanceGrab, layer, triggers: false);

    /// <param name="lookedAt">What the look rests on instead.</param>
    void LoseFocus(SceneObject lookedAt = null)
    {
        enableOrDisableFoundObjectToGrabCursor(false);
        checkIfSetOriginalShaderToPreviousObjectToGrabFound();
        checkDisableWeightPanel();
        (objectFocus, currentObjectToGrabFound) = (false, lookedAt);
    }

    /// <summary>
    /// Leaves objectFocus, the cursor and currentObjectToGrabFound alone, unlike LoseFocus, which
    /// in turn keeps the candidate.
    /// </summary>
    void ForgetCandidate()
    {
        checkIfSetOriginalShaderToPreviousObjectToGrabFound();
        currentPhysicalObjectToGrabFound = null;
        checkDisableWeightPanel();
    }

    static SceneObject WholeOf(SceneObject part) => part.Get<grabObjectParent>()?.objectToGrab is var whole && whole != null ? whole : part;
}
