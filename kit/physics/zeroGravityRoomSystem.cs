/*
 * Gives the objects and characters on its lists one of three gravities: regular, none, or a fall
 * along currentGravityDirection. Arrivals come in through checkObjectToAdd and departures through
 * checkObjectToRemove, which tests the position against floor and height before it lets go.
 * Changing the mode sets the two flags or the direction first and then applies gravity again to
 * those inside. OnStart has to run before positions are tested, because it copies the floor's
 * corners. Things carry a mark naming their room, and players remember theirs, so that a room left
 * behind doesn't undo the gravity of the next one.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>A region with a gravity of its own, or with none. It doesn't watch who comes and goes: whoever does tells it.</summary>
public class zeroGravityRoomSystem : Behaviour
{
    /// <summary>
    /// The wait ends only once the clock is past this value; at exactly 0.05 OnFrame still returns.
    /// </summary>
    const float SecondsUntilFirst = .05f;

    /// <summary>Neither of the two: things fall along the up of a transform.</summary>
    public bool roomHasRegularGravity, roomHasZeroGravity;
    /// <summary>
    /// When null, the room's own transform gives the direction.
    /// </summary>
    public Transform gravityDirectionTransform;

    /// <summary>Whoever leaves gets another gravity than the regular one.</summary>
    public bool useNewGravityOutside, outsideHasZeroGravity;
    /// <summary>
    /// Must be set when useNewGravityOutside is on and outsideHasZeroGravity is off: both ways out
    /// read its Up directly, with no fallback to the room's transform.
    /// </summary>
    public Transform outsideGravityDirectionTransform;

    public bool objectsAffectedByGravity = true, charactersAffectedByGravity = true;
    public bool changeGravityForceForObjects;
    /// <summary>
    /// Measured upwards, so a pull down is negative. Objects receive it negated, -9.8 as 9.8, while
    /// characters receive their value unchanged.
    /// </summary>
    public float newGravityForceForObjects = -9.8f;
    public bool changeGravityForceForCharacters;
    public float newGravityForceForCharacters = -9.8f;

    /// <summary>Sets things moving when the room loses its gravity.</summary>
    public bool addForceToObjectsOnZeroGravityState;
    public float forceAmountToObjectOnZeroGravity;
    public Transform forceDirectionToObjectsOnZeroGravity;
    public ForceMode forceModeToObjectsOnZeroGravity;
    /// <summary>Blows them apart when the scene begins.</summary>
    public bool addInitialForceToObjectsOnZeroGravityState;
    public float initialForceToObjectsOnZeroGravity, initialForceRadiusToObjectsOnZeroGravity;
    public Transform initialForcePositionToObjectsOnZeroGravity;

    /// <summary>
    /// The first list also counts when a parent carries the tag; the second is compared with the
    /// object's own tag alone.
    /// </summary>
    public List<string> nonAffectedObjectsTagList = [], charactersTagList = [];
    public string playerTag = "Player";

    /// <summary>The corners of the floor, one after the other, and how high the room is.</summary>
    public List<Transform> roomPointsList = [];
    public Transform highestPointPoisition, lowestPointPosition;

    public List<SceneObject> objectsInsideList = [], charactersInsideListAtStart = [];
    public bool addObjectsInsideParent;
    public Transform objectsInsideParent;
    public bool showDebugPrint;

    public bool useSounds, useSoundsOnCharacters;
    public SoundSource mainAudioSource;
    public Sound regularGravitySound, zeroGravitySound, customGravitySound, soundOnEntering, soundOnExiting;
    public AudioElement regularGravityAudioElement = new(), zeroGravityAudioElement = new(), customGravityAudioElement = new(), onEnteringAudioElement = new(),
        onExitingAudioElement = new();

    [RunTime] public List<SceneObject> charactersInsideList = [];
    /// <summary>Where things fall in a room with its own gravity.</summary>
    [RunTime] public Vector3 currentGravityDirection;

    /// <summary>
    /// World X and Z of each corner, with Z stored as Y. Copied once in OnStart, so a corner moved
    /// later doesn't move the floor.
    /// </summary>
    Vector2[] roomPoints2DList = [];
    bool charactersInsideAtStartAdded;

    protected override void OnStart()
    {
        foreach (var (element, sound) in new[]
        {
            (regularGravityAudioElement, regularGravitySound), (zeroGravityAudioElement, zeroGravitySound), (customGravityAudioElement, customGravitySound),
            (onEnteringAudioElement, soundOnEntering), (onExitingAudioElement, soundOnExiting)
        })
        {
            // An element keeps its own source or clip when the shared one is null.
            if (mainAudioSource != null) element.audioSource = mainAudioSource;
            if (sound != null) element.clip = sound;
        }
        roomPoints2DList = [.. roomPointsList.Select(point => new Vector2(point.Position.X, point.Position.Z))];
        // Needed before the objects are taken in below, since custom gravity hands them this
        // direction.
        currentGravityDirection = (gravityDirectionTransform ?? Transform).Up;

        if (addObjectsInsideParent) objectsInsideList.AddRange(LooseBelow(objectsInsideParent));
        ForEachObject(TakeIn);
        // Comes last, so the listed bodies have the room's gravity before the blast reaches them.
        if (addInitialForceToObjectsOnZeroGravityState && roomHasZeroGravity) addExplosionForceToObjectsOnZeroGravity();
    }

    protected override void OnFrame()
    {
        if (charactersInsideAtStartAdded || Time.Now <= SecondsUntilFirst) return;

        // Set before the loop, so the start list is worked through only once.
        charactersInsideAtStartAdded = true;
        foreach (var character in charactersInsideListAtStart)
            if (character != null) checkObjectToAdd(character);
    }

    // a room that is gone holds nobody
    protected override void OnDisable()
    {
        // Loops over copies, here and below, because each removal changes the list itself.
        foreach (var character in charactersInsideList.ToArray())
            if (character is { ActiveInScene: true }) RemoveCharacter(character);
        foreach (var thing in objectsInsideList.ToArray())
            if (thing is { ActiveInScene: true }) removeObjectFromRoom(thing);
    }

    public void checkObjectToAdd(SceneObject newObject)
    {
        if (newObject is null) return;

        if (charactersTagList.Contains(newObject.Tag)) AddCharacter(newObject);
        // their controllers see to their weight
        if (newObject.Get<playerController>() != null || HasTag(newObject.Transform, nonAffectedObjectsTagList)
            || objectsInsideList.Contains(newObject)) return;

        // A held thing is only marked by TakeIn, so this is the line that lists it.
        objectsInsideList.Add(newObject);
        TakeIn(newObject);
    }

    /// <summary>Whoever is still inside stays in the room.</summary>
    public void checkObjectToRemove(SceneObject newObject)
    {
        if (newObject is null) return;

        if (charactersTagList.Contains(newObject.Tag))
        {
            if (charactersInsideList.Contains(newObject) && !HoldsCharacter(newObject)) RemoveCharacter(newObject);
        }
        else if (objectsInsideList.Contains(newObject) && !Holds(newObject.Transform.Position)) removeObjectFromRoom(newObject);
    }

    public void addObjectToRoom(SceneObject newObject) => checkObjectToAdd(newObject);

    public void addObjectsToRoom(Transform parentToCheck)
    {
        foreach (var thing in LooseBelow(parentToCheck)) checkObjectToAdd(thing);
    }

    public bool objectInsideRoom(SceneObject objectToCheck) => objectsInsideList.Contains(objectToCheck);

    /// <summary>Gives a thing the room's gravity.</summary>
    public void setObjectInsideState(SceneObject newObject)
    {
        // Null, or a thing without a Body, is left as it is: neither marked nor listed here.
        if (newObject?.Get<Body>() is not { } body) return;
        if (showDebugPrint) Log.Info(newObject.Name);

        // what is let go in here has passed no door
        if (!objectsInsideList.Contains(newObject)) objectsInsideList.Add(newObject);
        // Marked in every mode, regular gravity included, because removeObjectFromRoom acts only
        // on things that carry this room's mark.
        Mark(newObject);

        // Regular wins if both flags are set. With objectsAffectedByGravity off, things get normal
        // weight whatever the mode is.
        if (roomHasRegularGravity || !objectsAffectedByGravity) SetWeight(body, true);
        else if (roomHasZeroGravity) SetWeight(body, false);
        else
        {
            // Reuses the component if there is one, so repeated updates don't pile up several on
            // the same body.
            var gravity = newObject.Get<artificialObjectGravity>() ?? newObject.Add<artificialObjectGravity>();
            gravity.setCurrentGravity(currentGravityDirection);
            // The sign turns here: a configured -9.8 becomes a force of 9.8 along the direction of
            // the fall.
            if (changeGravityForceForObjects) gravity.setGravityForceValue(false, -newGravityForceForObjects);
        }
        if (showDebugPrint)
            Log.Info(roomHasRegularGravity || !objectsAffectedByGravity ? "regular gravity" : roomHasZeroGravity ? "zero gravity" : "custom gravity");
    }

    public void removeObjectFromRoom(SceneObject newObject)
    {
        // Happens even if the rest is skipped. A thing that another room has marked in the
        // meantime only loses its place on this list and keeps the other room's gravity.
        objectsInsideList.Remove(newObject);
        if (newObject?.Get<grabbedObjectState>() is not { } state || state.currentZeroGravityRoom != this || newObject.Get<Body>() is not { } body) return;

        (state.currentZeroGravityRoom, state.insideZeroGravityRoom) = (null, false);
        var gravity = newObject.Get<artificialObjectGravity>();
        if (state.grabbed)
        {
            // its weight is up to whoever holds it
            gravity?.removeJustGravityComponent();
            return;
        }

        // The room's component goes before a new one may be added below for the outside.
        gravity?.removeGravityComponent();
        // Regular weight is the starting point; only useNewGravityOutside takes it away again or
        // adds another direction.
        body.UseGravity = true;
        if (!useNewGravityOutside) return;

        if (outsideHasZeroGravity) body.UseGravity = false;
        else newObject.Add<artificialObjectGravity>().setCurrentGravity(outsideGravityDirectionTransform.Up);
    }

    /// <summary>Whether it lies over the floor; a point on the edge between two rooms is in one of them.</summary>
    public bool ContainsPoint(float x, float z)
    {
        // Counts the edges that lie to the right of the point: an odd number means inside. For the
        // square (0,0), (4,0), (4,4), (0,4) and the point (1,2), the left edge gives 1 < 0 and
        // doesn't count, the right edge gives 1 < 4 and does, so the result is true. At x = 5
        // neither counts. Without corners the loop doesn't run and the answer is false.
        bool isInside = false;
        for (int i = 0, before = roomPoints2DList.Length - 1; i < roomPoints2DList.Length; before = i++)
        {
            Vector2 a = roomPoints2DList[i], b = roomPoints2DList[before];
            // An edge counts only if its ends lie on different sides of z. That skips level edges,
            // whose b.Y - a.Y would be a division by zero, and because <= puts a corner exactly at
            // z on one side only, it isn't counted twice.
            if (a.Y <= z != b.Y <= z && x < a.X + (z - a.Y) * (b.X - a.X) / (b.Y - a.Y)) isInside = !isInside;
        }
        return isInside;
    }

    /// <summary>
    /// Both limits are exclusive. If either transform is null, its comparison is false and so is
    /// the result.
    /// </summary>
    public bool checkInsideFarthestPosition(Vector3 position) => position.Y > lowestPointPosition?.Position.Y && position.Y < highestPointPoisition?.Position.Y;

    public void setNewGravityForceValueForObjectsInsideRoom(float newValue) => setGravityForceValueForObjectsInsideRoom(false, newValue);
    public void setOriginalGravityForceValueForObjectsInsideRoom() => setGravityForceValueForObjectsInsideRoom(true, 0);
    /// <summary>
    /// Each kind is touched only if its own change flag is on. Objects without an
    /// artificialObjectGravity and characters without a playerController are passed over.
    /// </summary>
    public void setGravityForceValueForObjectsInsideRoom(bool setOriginal, float newValue)
    {
        // measured upwards, as that of characters
        if (changeGravityForceForObjects) ForEachObject(thing => thing.Get<artificialObjectGravity>()?.setGravityForceValue(setOriginal, -newValue));
        if (!changeGravityForceForCharacters) return;

        foreach (var character in charactersInsideList)
            if (character != null) character.Get<playerController>()?.setGravityForceValue(setOriginal, newValue);
    }

    public void setZeroGravityStateOnRoom()
    {
        // A repeated call does nothing, so neither the sound nor the push comes twice.
        if (roomHasZeroGravity) return;

        playSound(zeroGravityAudioElement);
        (roomHasRegularGravity, roomHasZeroGravity) = (false, true);
        // Reads the flags, so they must be set by now; the push follows once the new state has
        // been applied.
        updateObjectsAndCharactersGravityInsideRoom();
        addForceToObjectsOnZeroGravity();
    }

    public void setRegularGravityStateOnRoom()
    {
        if (roomHasRegularGravity) return;

        playSound(regularGravityAudioElement);
        (roomHasRegularGravity, roomHasZeroGravity) = (true, false);
        updateObjectsAndCharactersGravityInsideRoom();
    }

    public void setCustomGravityStateOnRoom()
    {
        // Unlike the other two modes there is no early return: each call plays the sound and
        // applies the current direction again.
        playSound(customGravityAudioElement);
        ChangeDirection(currentGravityDirection);
    }

    /// <summary>
    /// Changes the direction without a sound; null stands for the room's own transform.
    /// </summary>
    public void setCustomGravityStateOnRoom(Transform newDirection) => ChangeDirection((newDirection ?? Transform).Up);
    public void setOriginalGravityDirectionStateOnRoom() => ChangeDirection((gravityDirectionTransform ?? Transform).Up);

    public void updateObjectsAndCharactersGravityInsideRoom()
    {
        ForEachObject(TakeIn);
        setCharactersGravityStateOnRoom(roomHasRegularGravity, roomHasZeroGravity);
    }

    /// <summary>
    /// The mode comes from the arguments and the room's flags stay as they are, but the direction
    /// is still the room's. The gravity force of characters isn't set again here.
    /// </summary>
    public void setCharactersGravityStateOnRoom(bool hasRegularGravity, bool hasZeroGravity)
    {
        if (!charactersAffectedByGravity) return;

        foreach (var character in charactersInsideList)
            if (character != null && GravityOf(character) is { } gravity) ChangeCharacter(gravity, hasRegularGravity, hasZeroGravity, currentGravityDirection);
    }

    public void addForceToObjectsOnZeroGravity()
    {
        if (addForceToObjectsOnZeroGravityState)
            ForEachObject(thing => thing.Get<Body>()?.AddForce((forceDirectionToObjectsOnZeroGravity ?? Transform).Up * forceAmountToObjectOnZeroGravity,
                forceModeToObjectsOnZeroGravity));
    }

    /// <summary>
    /// Doesn't look at addInitialForceToObjectsOnZeroGravityState; OnStart does so before calling.
    /// </summary>
    public void addExplosionForceToObjectsOnZeroGravity() =>
        ForEachObject(thing => thing.Get<Body>()?.AddExplosion(initialForceToObjectsOnZeroGravity,
            (initialForcePositionToObjectsOnZeroGravity ?? Transform).Position, initialForceRadiusToObjectsOnZeroGravity));

    /// <summary>
    /// Starts at the parent, so the child's own tag doesn't count. A null child, or one without a
    /// parent, gives false.
    /// </summary>
    public bool FindParentWithTag(SceneObject childObject, List<string> tagList) => HasTag(childObject?.Transform.Parent, tagList);

    public void playSound(AudioElement soundToPlay)
    {
        if (useSounds) AudioPlayer.PlayOneShot(soundToPlay, SceneObject);
    }

    /// <summary>For a character that was dead or unconscious: in here or elsewhere.</summary>
    internal void ComeBack(SceneObject character)
    {
        // Staying inside applies the room's gravity again without listing or entering sound;
        // leaving goes the usual way out, with its check for another room.
        if (!HoldsCharacter(character)) RemoveCharacter(character);
        else TakeIn(GravityOf(character));
    }

    void Mark(SceneObject thing)
    {
        // Creates the state if it is missing, and overwrites the mark of an earlier room, which
        // then no longer acts on the thing.
        var state = thing.Get<grabbedObjectState>() ?? thing.Add<grabbedObjectState>();
        (state.currentZeroGravityRoom, state.insideZeroGravityRoom) = (this, true);
    }

    /// <summary>What somebody holds feels the room once it is let go.</summary>
    void TakeIn(SceneObject thing)
    {
        // Gravity is withheld while the thing is grabbed; the mark alone lets removeObjectFromRoom
        // recognise it later.
        if (thing.Get<grabbedObjectState>() is { grabbed: true }) Mark(thing);
        else setObjectInsideState(thing);
    }

    void AddCharacter(SceneObject character)
    {
        // Listed before the returns below, so a character whose entry is put off is still found by
        // updates and by OnDisable.
        if (!charactersInsideList.Contains(character)) charactersInsideList.Add(character);
        // A player who already has this room gets no second sound and no second change of gravity.
        if (GravityOf(character) is not { } gravity || gravity.getCurrentZeroGravityRoom() == this) return;
        if (gravity.isCharacterRotatingToSurface())
        {
            // In the middle of a turn the entry is left to the gravity system, and nothing more is
            // changed here.
            gravity.EnterLater(this);
            return;
        }

        if (useSoundsOnCharacters) playSound(onEnteringAudioElement);
        // Others keep no room, which is why RemoveCharacter accepts null as well as this room.
        if (character.Tag == playerTag) gravity.setCurrentZeroGravityRoom(this);
        TakeIn(gravity);
    }

    void TakeIn(gravitySystem gravity)
    {
        if (!charactersAffectedByGravity) return;

        ChangeCharacter(gravity, roomHasRegularGravity, roomHasZeroGravity, currentGravityDirection);
        if (changeGravityForceForCharacters) gravity.playerControllerManager.setGravityForceValue(false, newGravityForceForCharacters);
    }

    void RemoveCharacter(SceneObject character)
    {
        // Off the list in any case, even if another room now owns the character and its gravity
        // stays untouched.
        charactersInsideList.Remove(character);
        // only players know their room; who has gone on into another one belongs there
        if (GravityOf(character) is not { } gravity || gravity.getCurrentZeroGravityRoom() is { } room && room != this) return;

        if (useSoundsOnCharacters) playSound(onExitingAudioElement);
        gravity.setCurrentZeroGravityRoom(null);
        if (!charactersAffectedByGravity) return;

        // The direction is read only for custom gravity outside. In the other two cases
        // ChangeCharacter doesn't use it, so default will do, and the outside transform may be
        // null.
        ChangeCharacter(gravity, !useNewGravityOutside, outsideHasZeroGravity,
            useNewGravityOutside && !outsideHasZeroGravity ? outsideGravityDirectionTransform.Up : default);
        if (changeGravityForceForCharacters) gravity.playerControllerManager.setOriginalGravityForceValue();
    }

    /// <summary>
    /// Regular wins over zero, and falls counts only when both are false. A turn is given the
    /// opposite direction: falls (0,-1,0) goes to checkRotateToSurface as (0,1,0).
    /// </summary>
    static void ChangeCharacter(gravitySystem gravity, bool hasRegularGravity, bool hasZeroGravity, Vector3 falls)
    {
        if (hasRegularGravity) gravity.setZeroGravityModeOnState(false);
        else if (hasZeroGravity) gravity.setZeroGravityModeOnState(true);
        else
        {
            gravity.setZeroGravityModeOnStateWithOutRotation(false);
            // a turn that is under way goes on to the new ground
            if (gravity.isCharacterRotatingToSurface()) gravity.checkRotateToSurface(-falls, gravity.rotateToSurfaceSpeed);
            else gravity.changeGravityDirectionDirectlyInvertedValue(falls, true);
        }
    }

    void ChangeDirection(Vector3 falls)
    {
        currentGravityDirection = falls;
        // Both false is what makes the mode custom; the update below reads this together with the
        // new direction.
        roomHasRegularGravity = roomHasZeroGravity = false;
        updateObjectsAndCharactersGravityInsideRoom();
    }

    static void SetWeight(Body body, bool falls)
    {
        // An earlier custom pull is removed whether weight goes on or off, so it doesn't act
        // beside the body's own gravity.
        body.Get<artificialObjectGravity>()?.removeGravity();
        body.UseGravity = falls;
    }

    bool Holds(Vector3 place) => ContainsPoint(place.X, place.Z) && checkInsideFarthestPosition(place);

    bool HoldsCharacter(SceneObject character)
    {
        // The gravity centre decides whether the character is over the floor, but the height is
        // taken from its transform. Without a centre the transform serves for both.
        var middle = (GravityOf(character)?.getGravityCenter() ?? character.Transform).Position;
        return ContainsPoint(middle.X, middle.Z) && checkInsideFarthestPosition(character.Transform.Position);
    }

    /// <summary>
    /// Gives a plain null when the manager or its gravity system is missing, so callers can rely on
    /// patterns and ?. alone.
    /// </summary>
    static gravitySystem GravityOf(SceneObject character) =>
        character.Get<playerComponentsManager>()?.mainGravitySystem is { } gravity && gravity != null ? gravity : null;

    /// <summary>
    /// Loose means a body that isn't kinematic and has a collider on the same object. A null parent
    /// gives an empty sequence.
    /// </summary>
    static IEnumerable<SceneObject> LooseBelow(Transform parent) =>
        parent == null ? []
            : parent.SceneObject.GetAllBelow<Body>().Where(body => !body.IsKinematic && body.Get<Collider>() != null).Select(body => body.SceneObject);

    static bool HasTag(Transform from, List<string> tags)
    {
        // Begins with the transform itself and climbs to the root; null gives false at once.
        for (var at = from; at is not null; at = at.Parent)
            if (tags.Contains(at.SceneObject.Tag)) return true;
        return false;
    }

    void ForEachObject(Action<SceneObject> action)
    {
        // Works on a copy, because the action may add to the list. Missing entries are reported
        // here and dropped after the loop, so each is reported once.
        foreach (var thing in objectsInsideList.ToArray())
            if (thing != null) action(thing);
            else
                Log.Info("WARNING: some object in the object inside list has been removed or doesn't exists, make sure there are no empty elements in the "
                    + $"Gravity Room {Name}");
        objectsInsideList.RemoveAll(thing => thing == null);
    }
}
