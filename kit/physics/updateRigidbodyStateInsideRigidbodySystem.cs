/*
 * Carries along what enters its trigger while the carrier moves. Add takes in what fits by layer
 * or tag: a loose body is hung on mainParent, while for a player only his camera is. OnAfterFrame
 * then hands players the carrier's movement and turn since the last noted place, and gives loose
 * bodies its spin. Release undoes the hanging and the player's states when they leave, when this
 * is disabled, or when a player dies or drives.
 */
namespace Qorvel;

/// <summary>Takes along who and what is inside a body that moves: the cabin of a ship, the bed of a lorry.</summary>
public class updateRigidbodyStateInsideRigidbodySystem : Behaviour
{
    public bool detectObjectsEnabled = true;
    public int layerMask;
    public bool useTagList;
    public List<string> tagList = [];
    /// <summary>The carrier's; its own when empty.</summary>
    public Body mainRigidbody;
    public Transform mainTransform;
    /// <summary>What everything inside hangs on.</summary>
    public Transform mainParent;
    public bool useEventsOnAddObject;
    public EventList<SceneObject> eventOnAddObject = new();
    public bool useEventOnRemoveObject;
    public EventList<SceneObject> eventOnRemoveObject = new();
    public bool showDebugPrint;

    [RunTime] public List<rigidbodyInfo> rigidbodyInfoList = [];

    /// <summary>
    /// Where the carrier stood when NotePlace last ran; kept up to date only while something is
    /// inside.
    /// </summary>
    Vector3 lastPosition;
    float lastYaw;

    protected override void OnAfterFrame()
    {
        // Entries whose body is gone drop out first and without an event, so that the steps below
        // can rely on the body.
        rigidbodyInfoList.RemoveAll(known => known.mainRigidbody == null);
        // who lies or sits in something goes his own way, and comes in anew when he stands up
        while (rigidbodyInfoList.Find(known => known.mainPlayerController is { isDead: true } or { driving: true }) is { } gone) Release(gone);
        if (rigidbodyInfoList.Count == 0) return;

        var carrier = Carrier;
        // A carrier that went from (0, 0, 4) to (0, 0, 6) hands its players (0, 0, 2).
        Vector3 moved = carrier.Position - lastPosition;
        // Only the turn about the vertical reaches players, not pitch or roll.
        float turned = Maths.AngleBetween(lastYaw, carrier.Angles.Y);
        foreach (var inside in rigidbodyInfoList)
        {
            if (inside.isPlayer)
            {
                inside.mainPlayerController.setMovingInsideVehicleState(moved);
                // Turning about the carrier's position also shifts whoever stands away from it, as
                // the floor under him does.
                if (turned != 0) inside.mainRigidbody.Transform.TurnAround(carrier.Position, Vector3.UnitY, turned);
            }
            else if (mainRigidbody != null) inside.mainRigidbody.AngularVelocity = mainRigidbody.AngularVelocity;
        }
        // Has to come after the loop, or the movement would be gone before it was measured; the
        // next frame then counts only what is new.
        NotePlace();
    }

    protected override void OnTriggerEnter(Collider other)
    {
        // The switch holds back only what enters by trigger; leaving and addGameObject work
        // without it.
        if (detectObjectsEnabled) Add(other);
    }

    protected override void OnTriggerExit(Collider other) => removeGameObject(other?.SceneObject);

    // whoever is inside doesn't go down with it
    protected override void OnDisable() => removeAllObjects();

    public void addGameObject(SceneObject newObject) => Add(newObject?.Get<Collider>());
    public bool checkIfObjectOnList(SceneObject objectToCheck) => rigidbodyInfoList.Exists(known => known.mainObject == objectToCheck);

    public void removeGameObject(SceneObject objectToRemove)
    {
        if (objectToRemove != null && rigidbodyInfoList.Find(known => known.mainObject == objectToRemove) is { } inside) Release(inside);
    }

    public void removeAllObjects()
    {
        // Release takes entries off the list, hence the copy.
        foreach (var inside in rigidbodyInfoList.ToArray()) Release(inside);
    }

    Transform Carrier => mainTransform == null ? Transform : mainTransform;

    void NotePlace() => (lastPosition, lastYaw) = (Carrier.Position, Carrier.Angles.Y);

    void Add(Collider other)
    {
        if (other is not { IsTrigger: false } || other == null || checkIfObjectOnList(other.SceneObject)) return;

        var thing = other.SceneObject;
        // Either is enough: a layer in the mask or, with useTagList, a listed tag.
        if (!Layers.Has(layerMask, thing.Layer) && !(useTagList && tagList.Contains(thing.Tag))) return;

        var who = thing.Get<playerComponentsManager>()?.mainPlayerController;
        // A player's body comes from his controller, so it may sit on another object than the
        // collider. The list is searched by the collider's object.
        if ((who == null ? thing.Get<Body>() : who.mainRigidbody) is not { } body) return;

        mainRigidbody ??= Get<Body>();
        // Nothing is noted while the list is empty. Without this, a carrier last noted at x = 0
        // and now at x = 50 would hand the first player in a movement of 50.
        if (rigidbodyInfoList.Count == 0) NotePlace();
        if (who == null) body.Transform.SetParent(mainParent);
        else TakeIn(who);
        rigidbodyInfoList.Add(new() { mainObject = thing, mainRigidbody = body, isPlayer = who != null, mainPlayerController = who });
        // Called once the entry is listed, so a handler can already find it there.
        if (useEventsOnAddObject) eventOnAddObject.Call(body.SceneObject);
        Log.If(showDebugPrint, $"adding rigidbody to the list: {body.Name}");
    }

    void TakeIn(playerController who)
    {
        who.setUpdatePlayerCameraPositionOnFixedUpdateActiveState(true);
        who.setMovingInsideVehicleState(true);
        who.playerCameraGameObject?.Transform.SetParent(mainParent);
        who.getPlayerCameraManager()?.setMovingInsideVehicleState(true);
        who.getPlayerCameraManager()?.setUseSmoothCameraFollowState(true);
    }

    void Release(rigidbodyInfo inside)
    {
        // Off the list first: the loop in OnAfterFrame ends only because of this, and a handler
        // that removes the same object finds nothing more to do.
        rigidbodyInfoList.Remove(inside);
        if (inside.mainRigidbody == null) return;

        if (inside.mainPlayerController is { } who) LetOut(who);
        else if (inside.mainRigidbody.Transform.Parent == mainParent) inside.mainRigidbody.Transform.SetParent(null);
        if (useEventOnRemoveObject) eventOnRemoveObject.Call(inside.mainRigidbody.SceneObject);
        Log.If(showDebugPrint, $"removing rigidbody from the list: {inside.mainRigidbody.Name}");
    }

    static void LetOut(playerController who)
    {
        who.setUpdatePlayerCameraPositionOnFixedUpdateActiveState(false);
        who.setMovingInsideVehicleState(false);
        // Replaces the last movement handed over, since no later frame will hand him another from
        // here.
        who.setMovingInsideVehicleState(Vector3.Zero);
        // The camera goes back under the parent of the player's managers, or hangs on nothing when
        // there is none.
        who.playerCameraGameObject?.Transform.SetParent(who.getPlayerManagersParentGameObject()?.Transform);
        who.getPlayerCameraManager()?.setOriginalUseSmoothCameraFollowState();
        who.getPlayerCameraManager()?.setMovingInsideVehicleState(false);
    }

    public class rigidbodyInfo
    {
        public SceneObject mainObject;
        public Body mainRigidbody;
        public bool isPlayer;
        public playerController mainPlayerController;
    }
}
