namespace Qorvel;

/// <summary>A place that wants things from a character's inventory: a lock its key, a machine its fuses, a tank its fuel.</summary>
public partial class useInventoryObject : Behaviour, IRememberedPlace
{
    public useInventoryObjectType useInventoryType;
    /// <summary>Once it has all, it wants it anew.</summary>
    public bool canBeReUsed;
    public bool useObjectsOneByOneUsingButton = true;

    /// <summary>What the prompt says while a character is near.</summary>
    public string inventoryObjectAction = "";
    public bool useCustomObjectNotFoundMessage;
    public string objectNotFoundMessage = "";

    /// <summary>Serves the driver of a vehicle that comes near as well.</summary>
    public bool checkPlayerInventoryWhileDriving;
    /// <summary>Its own, where it is used with the button.</summary>
    public string tagToConfigure = "device";
    public string playerTag = "Player", vehicleTag = "vehicle";

    /// <summary>What is thrown in counts, too.</summary>
    public bool canUseAndUseInventoryPickupsOnTriggerEnabled = true;
    /// <summary>Otherwise it goes on lying there, but nobody can take it.</summary>
    public bool removeInventoryPickupObjectOnTrigger = true;

    public bool openPlayerInventoryMenu, setNewInventoryPanel;
    public string defaultInventoryPanelName = "Default", newInventoryPanelName = "Inventory On Side";

    public deviceStringAction deviceStringActionManager;
    public SoundSource mainAudioSource;
    public Collider mainCollider;
    public bool showDebugInfo;

    [RunTime] public bool canBeUsed = true;
    /// <summary>Who came last, and what he has.</summary>
    [RunTime] public SceneObject currentPlayer;
    [RunTime] public inventoryManager playerInventoryManager;
    [RunTime] public usingDevicesSystem usingDevicesManager;
    [RunTime] public bool playerInventoryMenuOpened;
    [RunTime] public useInventoryObjectType originalUseInventoryType;
    /// <summary>What the prompt said at first.</summary>
    [RunTime] public string previousAction = "";

    readonly List<SceneObject> near = [];

    protected override void OnCreate()
    {
        if (deviceStringActionManager == null) deviceStringActionManager = Get<deviceStringAction>();
        previousAction = deviceStringActionManager?.deviceAction ?? "";
        if (mainAudioSource == null) mainAudioSource = Get<SoundSource>();
        if (mainCollider == null) mainCollider = Get<Collider>();
        if (useInventoryType == useInventoryObjectType.button) SceneObject.Tag = tagToConfigure;
        originalUseInventoryType = useInventoryType;
        PrepareNeeds();
    }

    protected override void OnFrame()
    {
        // whoever dies, sits down or vanishes leaves without a word
        for (int i = near.Count - 1; i >= 0; i--)
            if (!IsHere(near[i])) Leave(near[i]);
    }

    protected override void OnDisable() => SendAway();

    protected override void OnTriggerEnter(Collider other)
    {
        if (objectUsed) return;

        if (WhoCameWith(other) is { } character) setCharacterDirectly(character);
        else if (canUseAndUseInventoryPickupsOnTriggerEnabled && !other.IsTrigger && other.SceneObject.Get<pickUpObject>() is { } thing) TakeIn(thing);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (WhoCameWith(other) is { } character) Leave(character);
    }

    /// <summary>As if he had just come.</summary>
    public void setCharacterDirectly(SceneObject newCharacter)
    {
        if (objectUsed || newCharacter == null) return;

        setCurrentPlayer(newCharacter);
        Select(asksForMissing: true);
    }

    public void setCurrentPlayer(SceneObject newPlayer)
    {
        var hub = newPlayer == null ? null : newPlayer.Get<playerComponentsManager>();
        currentPlayer = newPlayer;
        playerInventoryManager = hub?.mainInventoryManager;
        usingDevicesManager = hub?.mainUsingDevicesSystem;
        if (newPlayer != null && !near.Contains(newPlayer)) near.Add(newPlayer);
    }

    public void removeCurrentPlayer() => Leave(currentPlayer);
    /// <summary>Called by name on what is used with the button.</summary>
    public void setCurrentUser(SceneObject newUser) => setCurrentPlayer(newUser);

    /// <summary>The button was pressed here.</summary>
    public void activateDevice()
    {
        if (useInventoryType != useInventoryObjectType.button || objectUsed || !canBeUsed || Bag is not { } bag) return;

        Log.If(showDebugInfo, "activating use of inventory object by using devices interaction");
        // something else may have been chosen since
        selectObjectOnInventory();
        Use(bag, all: !useObjectsOneByOneUsingButton);
    }

    public void openOrClosePlayerInventoryMenu()
    {
        if (!openPlayerInventoryMenu || Bag is not { } bag) return;

        playerInventoryMenuOpened = !bag.inventoryOpened;
        if (setNewInventoryPanel) bag.setInventoryPanelByName(playerInventoryMenuOpened ? newInventoryPanelName : defaultInventoryPanelName);
        bag.openOrClosePlayerMenuFromUseInventoryObject(playerInventoryMenuOpened);
    }

    public void disableInventoryMenu() => Bag?.enableOrDisableInventoryMenu(false);

    public void enableOrDisableTrigger(bool state)
    {
        if (mainCollider == null) mainCollider = Get<Collider>();
        if (mainCollider == null || mainCollider.Enabled == state) return;

        canBeUsed = mainCollider.Enabled = state;
        if (!state) SendAway();
    }

    public void setCanBeUsedState(bool state)
    {
        canBeUsed = state;
        selectObjectOnInventory();
    }

    public bool getInventoryObjectCanBeUsed() => canBeUsed;
    public void setUseInventoryType(useInventoryObjectType newType) => useInventoryType = newType;
    public void setOriginalUseInventoryType() => useInventoryType = originalUseInventoryType;
    public bool isCustomObjectNotFoundMessageActive() => useCustomObjectNotFoundMessage;
    public string getCustomObjectNotFoundMessage() => objectNotFoundMessage;

    inventoryManager Bag => playerInventoryManager == null ? null : playerInventoryManager;

    SceneObject WhoCameWith(Collider col) =>
        col.Tag == playerTag ? col.SceneObject
        : checkPlayerInventoryWhileDriving && col.Tag == vehicleTag && applyDamage.getVehicleDriver(col.SceneObject) is { } driver && driver != null
            ? driver : null;

    bool IsHere(SceneObject character) =>
        character != null && (character.Get<playerController>() is not { IsOnHisFeet: false } body || checkPlayerInventoryWhileDriving
            && body is { driving: true, isDead: false });

    void Leave(SceneObject character)
    {
        near.Remove(character);
        if (character != null) LetGo(character.Get<playerComponentsManager>()?.mainInventoryManager);
        if (character == currentPlayer) setCurrentPlayer(near.Count > 0 ? near[^1] : null);
    }

    /// <summary>Nobody can use it any more.</summary>
    void SendAway()
    {
        while (near.Count > 0)
        {
            var character = near[^1];
            if (character != null) character.Get<playerComponentsManager>()?.mainUsingDevicesSystem?.removeDeviceFromListExternalCall(SceneObject);
            Leave(character);
        }
    }

    /// <summary>What is used from the bag isn't used here any more.</summary>
    void LetGo(inventoryManager bag)
    {
        // it may be at the next place already
        if (bag is null || bag.currentUseInventoryObject != this) return;

        bag.removeCurrentUseInventoryObject();
        bag.removeCurrentInventoryObject();
    }

    public enum useInventoryObjectType { menu, button, automatic, inventoryOnSide }
}
