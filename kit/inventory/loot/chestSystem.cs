/*
 * Opens a chest, makes its contents at that moment and, if wanted, shuts it again once it is
 * empty. openOrCloseChest swings the lid, Fill clones and lays out the pickups, and StayOpen
 * either retires the chest or starts CloseWhenEmpty, which makes it ready for the next opening.
 * Recall brings back an opened chest without filling it. The pickups hang below objectsParent, and
 * their number there tells whether the chest is empty; currentPlayer, set by the trigger, leads to
 * the list of devices within the player's reach.
 */
namespace Qorvel;

/// <summary>A chest that shows what it holds when it is opened: things to pick up, laid out in rows.</summary>
public class chestSystem : Behaviour, IRememberedPlace
{
    /// <summary>Metres from its middle to whatever lies in it.</summary>
    const float InIt = .6f;
    const string LockedIcon = "Locked Chest", UnlockedIcon = "Chest";

    /// <summary>
    /// Read anew at each opening, so changes to it show in the next filling.
    /// </summary>
    public List<chestPickUpElementInfo> chestPickUpList = [];
    /// <summary>Things can be taken at once, from so many metres.</summary>
    public bool enablePickupsTriggerAtStart = true, setNewPickupTriggerRadius = true;
    public float newPickupTriggerRadius = 3;
    /// <summary>Whoever touches them has them.</summary>
    public bool setPickupsAsGetByTriggerTypeEnabled;
    public bool setIgnoreExaminePickupObject;
    /// <summary>Numbers are drawn between their limits.</summary>
    public bool randomContent;

    public bool refillChestAfterDelay;
    /// <summary>Seconds until it shuts when it is empty, and from then until it can be opened again.</summary>
    public float timeOpenedAfterEmpty = 1, refilledTime;

    /// <summary>
    /// Empty means that there is no lid to move; the chest then opens and shuts without waiting for
    /// one.
    /// </summary>
    public string openAnimationName = "";
    public ClipPlayer chestAnim;

    public Transform placeWhereInstantiatePickUps;
    /// <summary>Of the first thing, to the right, up and ahead.</summary>
    public Vector3 placeOffset;
    /// <summary>From one thing to the next: beside, above, and in the row before it.</summary>
    public Vector3 space;
    /// <summary>Rows in a layer, and things in a row.</summary>
    public Vector2 amount;
    public float pickUpScale = 1;

    /// <summary>
    /// openWhenUnlocked takes effect at the call that unlocks, not later.
    /// </summary>
    public bool isLocked, openWhenUnlocked;
    /// <summary>Another component has it opened.</summary>
    public bool useElectronicDeviceManager;
    public Collider mainCollider;
    public mapObjectInformation mapObjectInformationManager;

    public bool useEventOnOpenChest, useEventOnCloseChest, useEventToSendSpawnedObjects;
    public EventList eventOnOpenChest = new(), eventOnCloseChest = new();
    public EventList<SceneObject> eventToSendSpawnedObjects = new();

    /// <summary>
    /// Stays true while the chest empties, shuts and waits to be refilled, which keeps it from
    /// being opened in between.
    /// </summary>
    [RunTime] public bool opened;
    [RunTime] public SceneObject currentPlayer;
    [RunTime] public Transform objectsParent;

    Routine mainCoroutine;

    /// <summary>
    /// Null while no player stands in the trigger, so the calls through it are skipped then.
    /// </summary>
    usingDevicesSystem Reach => currentPlayer?.Get<usingDevicesSystem>();
    ClipRun Lid => openAnimationName == "" ? null : chestAnim?[openAnimationName];

    protected override void OnCreate()
    {
        // The first child, if there is one, holds the things; otherwise the chest itself does.
        objectsParent = Transform.ChildCount > 0 ? Transform.Children[0] : Transform;
        chestAnim ??= Get<ClipPlayer>();
        mainCollider ??= Get<Collider>();
        mapObjectInformationManager ??= Get<mapObjectInformation>();
        if (isLocked) mainCollider?.Enabled = false;
    }

    public void activateDevice()
    {
        if (!useElectronicDeviceManager) openOrCloseChest();
    }

    public void openOrCloseChest()
    {
        // Despite its name it just opens; shutting is left to CloseWhenEmpty. A lid that is still
        // moving refuses too.
        if (opened || isLocked || Lid is not null && chestAnim.IsPlaying(openAnimationName)) return;

        opened = true;
        Swing(1);
        // Must come before StayOpen, whose routine takes a parent without pickups for an emptied
        // chest.
        Fill();
        if (useEventOnOpenChest) eventOnOpenChest.Call();
        StayOpen();
    }

    /// <summary>Whether it has given its things.</summary>
    public List<int> Given => [opened ? 1 : 0];

    /// <summary>
    /// Takes what Given returned: 1 for opened, while 0 changes nothing. The things are looked for
    /// in the scene rather than made, so what was already taken doesn't come back, and the opening
    /// event isn't called.
    /// </summary>
    public void Recall(List<int> given)
    {
        if (opened || !given.Contains(1)) return;

        opened = true;
        Swing(1);
        // Puts the lid at the end of its swing, so the chest appears open at once.
        Lid?.Time = Lid.Length;
        var left = Scenes.FindAll<pickUpObject>().FindAll(thing => Vector3.Distance(thing.Transform.Position, Transform.Position) < InIt);
        // Makes them children again, so that CloseWhenEmpty counts them.
        foreach (var thing in left) Hold(thing.SceneObject);
        if (useEventToSendSpawnedObjects) left.ForEach(thing => eventToSendSpawnedObjects.Call(thing.SceneObject));
        StayOpen();
    }

    public void unlockChest() => setLockedState(false);

    public void setLockedState(bool state)
    {
        isLocked = state;
        // The collider is off while the chest is locked, as OnCreate also arranges.
        mainCollider?.Enabled = !state;
        mapObjectInformationManager?.addMapObject(state ? LockedIcon : UnlockedIcon);
        if (state || !openWhenUnlocked) return;

        // With a player in the trigger, opening goes through the player's devices, and the chest
        // must be on that list before it is used. Otherwise it opens directly, unless another
        // component is in charge of that.
        if (Reach is { } reach)
        {
            reach.addDeviceToList(SceneObject);
            reach.useCurrentDevice(SceneObject);
        }
        else if (!useElectronicDeviceManager) openOrCloseChest();
    }

    /// <summary>
    /// Also ends a pending refill: the chest then stays opened, because the routine is what clears
    /// that flag.
    /// </summary>
    public void stopUpdateCoroutine() => StopRoutine(ref mainCoroutine);

    protected override void OnTriggerEnter(Collider other)
    {
        // The first player to come in is kept until leaving; a second one doesn't take over.
        if (currentPlayer == null && other.Tag == "Player") currentPlayer = other.SceneObject;
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (other.SceneObject == currentPlayer) currentPlayer = null;
    }

    void StayOpen()
    {
        if (refillChestAfterDelay) StartRoutine(ref mainCoroutine, CloseWhenEmpty());
        else CantBeUsed();
    }

    void CantBeUsed()
    {
        // CloseWhenEmpty gives the tag back; without refilling, the chest stays retired.
        SceneObject.Tag = "Untagged";
        Reach?.removeDeviceFromListExternalCall(SceneObject);
    }

    void Swing(float speed)
    {
        if (Lid is not { } lid) return;

        lid.Speed = speed;
        // A backward swing has to begin at the end of the clip, or there would be nothing left to
        // play.
        lid.Time = speed > 0 ? 0 : lid.Length;
        chestAnim.Play(openAnimationName);
    }

    IEnumerator<Wait> CloseWhenEmpty()
    {
        CantBeUsed();
        while (objectsParent.GetAllBelow<pickUpObject>().Count > 0) yield return Wait.Seconds(.2f);

        if (useEventOnCloseChest) eventOnCloseChest.Call();
        yield return Wait.Seconds(timeOpenedAfterEmpty);
        Swing(-1);
        // Waits for the lid as well: a clip of 1.5 seconds and a refilledTime of 10 make 11.5
        // seconds from the start of shutting. New things appear at the next opening, not now.
        yield return Wait.Seconds((Lid?.Length ?? 0) + refilledTime);
        opened = false;
        SceneObject.Tag = "device";
        // A player who is still in the trigger gets the chest back on the list without having to
        // leave and return.
        Reach?.addDeviceToList(SceneObject);
    }

    void Fill()
    {
        List<SceneObject> things = [];
        foreach (var entry in chestPickUpList)
            foreach (var element in entry.chestPickUpTypeList)
            {
                // An entry whose pickup isn't found or is destroyed is left out, and the rest
                // still appear.
                if (Loot.Find(entry.pickUpType, entry.typeIndex, element.name, element.nameIndex) is not { IsDestroyed: false } template) continue;

                // The amount is the number of objects, the quantity what each one holds: 3 and 10
                // make three pickups of 10. Random limits of 2 and 5 can give 2, 3, 4 or 5.
                int count = randomContent ? Loot.Draw(element.amountLimits) : element.amount;
                for (int i = 0; i < count; i++) things.Add(Make(template, randomContent ? Loot.Draw(element.quantityLimits) : element.quantity));
            }
        LayOut(things);
        if (useEventToSendSpawnedObjects) things.ForEach(eventToSendSpawnedObjects.Call);
    }

    SceneObject Make(SceneObject template, int quantity)
    {
        var made = template.Clone(Transform.Position, Quaternion.Identity);
        (made.Name, made.Active) = (template.Name, true);
        if (made.Get<pickUpObject>() is { } pickup)
        {
            pickup.setPickUpAmount(quantity);
            if (setIgnoreExaminePickupObject) pickup.ignoreExamineObjectBeforeStoreEnabled = true;
            if (setPickupsAsGetByTriggerTypeEnabled) pickup.setPickupOptionAsTrigger();
        }
        Hold(made);
        return made;
    }

    void Hold(SceneObject thing)
    {
        thing.Transform.LocalScale = new(pickUpScale);
        thing.Transform.SetParent(objectsParent);
        // A thing without a sphere collider is still scaled and held; just its reach is left as it
        // is.
        if (thing.GetBelow<SphereCollider>() is not { } reach) return;

        reach.Enabled = enablePickupsTriggerAtStart;
        if (setNewPickupTriggerRadius) reach.Radius = newPickupTriggerRadius;
    }

    void LayOut(List<SceneObject> things)
    {
        var place = placeWhereInstantiatePickUps is { IsDestroyed: false } point ? point : Transform;
        // At least 1 each, since both are divided by below and an amount left at zero would fail.
        int inRow = Math.Max(1, (int)MathF.Round(amount.Y)), inLayer = Math.Max(1, (int)MathF.Round(amount.X));
        for (int i = 0; i < things.Count; i++)
        {
            int row = i / inRow;
            // With 2 rows in a layer and 3 things in a row, thing 7 is in row 2 and column 1,
            // which is layer 1, row 0: one space.X aside, one space.Y up and none back. The offset
            // turns with the place.
            things[i].Transform.Position = place.Position
                + place.ToWorldDirection(placeOffset + new Vector3(i % inRow * space.X, row / inLayer * space.Y, -(row % inLayer) * space.Z));
        }
    }

    /// <summary>Pickups of one category.</summary>
    public class chestPickUpElementInfo
    {
        /// <summary>The category's name, or its place where that is empty.</summary>
        public string pickUpType = "";
        public int typeIndex;
        public List<chestPickUpTypeElementInfo> chestPickUpTypeList = [];
    }

    public class chestPickUpTypeElementInfo
    {
        /// <summary>Its name, or its place where that is empty.</summary>
        public string name = "";
        public int nameIndex;
        /// <summary>So many things, with so much in each.</summary>
        public int amount, quantity;
        /// <summary>
        /// X is the least and Y the most, used when randomContent is on. If Y is below X, X is the
        /// result.
        /// </summary>
        public Vector2 amountLimits, quantityLimits;
    }
}
