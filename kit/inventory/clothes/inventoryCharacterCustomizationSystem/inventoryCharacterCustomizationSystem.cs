namespace Qorvel;

/// <summary>Puts on armour and clothes, takes them off, and has them do what they are good for.</summary>
/// <remarks>What is seen of them is the matter of the <see cref="characterCustomizationManager"/>.</remarks>
public partial class inventoryCharacterCustomizationSystem : Behaviour
{
    public bool characterCustomizationEnabled = true;
    /// <summary>Clothes come from the inventory and go back there.</summary>
    public bool useInventoryManager = true;
    /// <summary>Each part of the body has slots for what is worn there; otherwise the pieces themselves say which of them go together.</summary>
    public bool checkAvailableArmorClothQuickAccessSlotsWhenEquippingObjectsEnabled = true;
    public bool showDebugPrint;

    // the character's other parts
    public Transform playerTransform;
    public inventoryManager mainInventoryManager;
    public characterCustomizationManager mainCharacterCustomizationManager;
    public characterAspectCustomizationUISystem mainCharacterAspectCustomizationUISystem;
    public menuPause pauseManager;
    public health mainHealth;
    public playerStatsSystem mainPlayerStatsSystem;
    public playerSkillsSystem mainPlayerSkillsSystem;
    public remoteEventSystem mainRemoteEventSystem;

    /// <summary>What is worn, in the order in which it was put on.</summary>
    [RunTime] public List<string> currentPiecesList = [];

    public bool mainCharacterCustomizationManagerAssigned => mainCharacterCustomizationManager != null;
    /// <summary>Who wears things without an inventory needs no menu for them.</summary>
    public bool mainCharacterAspectCustomizationUISystemAssigned =>
        useInventoryManager ? mainCharacterAspectCustomizationUISystem != null : mainCharacterCustomizationManagerAssigned;

    Transform Body => playerTransform == null ? Transform : playerTransform;

    protected override void OnStart()
    {
        if (!characterCustomizationEnabled)
        {
            pauseManager?.setDisabledMenuCanBeUsedState(characterCustomizationMenuName);
            return;
        }
        checkAssignCharacterAspectCustomizationUISystem();
        StartRoutine(Begin());
    }

    protected override void OnFrame()
    {
        if (!mainCharacterCustomizationManagerAssigned) return;

        // before a mirror one changes without asking here
        foreach (string name in currentPiecesList)
        {
            if (mainCharacterCustomizationManager.checkIfObjectAlreadyOnCurrentPiecesList(name)) continue;

            TakeOffWhatMadeRoom();
            return;
        }
    }

    protected override void OnDisable() => openOrCloseCustomizationMenu(false);

    /// <summary>Finds the character's model and his menu, as soon as there are any.</summary>
    public void checkAssignCharacterAspectCustomizationUISystem()
    {
        if (mainCharacterCustomizationManager == null)
            mainCharacterCustomizationManager = Body.SceneObject.GetBelow<characterCustomizationManager>(inactiveToo: true);
        mainCharacterCustomizationManager?.setCharacterTransform(Body);
        if (!useInventoryManager || mainCharacterAspectCustomizationUISystem != null || pauseManager == null) return;

        pauseManager.checkcreateIngameMenuPanel(characterCustomizationMenuName);
        mainCharacterAspectCustomizationUISystem =
            pauseManager.getIngameMenuPanelByName(characterCustomizationMenuName)?.Get<characterAspectCustomizationUISystem>();
        if (mainCharacterAspectCustomizationUISystem != null)
            Qorvel_Utils.updateCanvasValuesByPlayer(null, pauseManager.SceneObject, mainCharacterAspectCustomizationUISystem.SceneObject);
    }

    /// <returns>Whether it was put on.</returns>
    public bool equipObject(string objectName, string categoryName) => equipOrUnequipObject(true, objectName, categoryName);
    public bool unequipObject(string objectName, string categoryName) => equipOrUnequipObject(false, objectName, categoryName);

    public bool equipOrUnequipObject(bool state, string objectName, string categoryName)
    {
        if (!mainCharacterAspectCustomizationUISystemAssigned) checkAssignCharacterAspectCustomizationUISystem();
        if (!characterCustomizationEnabled || !mainCharacterAspectCustomizationUISystemAssigned || !Show(state, objectName, categoryName)) return false;

        if (state) PutOn(objectName, categoryName);
        else TakeOff(objectName);
        TakeOffWhatMadeRoom();
        return true;
    }

    /// <returns>Worn pieces that are in the way; null when nobody knows.</returns>
    public List<string> checkIfArmorPartCanBeEquippedOnSameBodyPart(string objectName) =>
        mainCharacterCustomizationManagerAssigned ? mainCharacterCustomizationManager.checkIfArmorPartCanBeEquippedOnSameBodyPart(objectName) : null;
    public bool isCheckAvailableArmorClothQuickAccessSlotsWhenEquippingObjectsEnabled() => checkAvailableArmorClothQuickAccessSlotsWhenEquippingObjectsEnabled;

    /// <returns>Whether the model has such a piece.</returns>
    bool Show(bool state, string name, string category)
    {
        // what isn't worn takes nothing else off with it
        if (!state && mainCharacterCustomizationManagerAssigned && !mainCharacterCustomizationManager.checkIfObjectAlreadyOnCurrentPiecesList(name))
            return mainCharacterCustomizationManager.getArmorClothCategoryByName(name) != "";
        if (useInventoryManager) return mainCharacterAspectCustomizationUISystem.equipOrUnequipObject(state, name, category);

        bool isKnown = mainCharacterCustomizationManager.setObjectState(state, name, true, category, true);
        if (isKnown) mainCharacterCustomizationManager.checkEquippedStateOnObject(state, name, category);
        return isKnown;
    }

    void PutOn(string name, string category)
    {
        if (currentPiecesList.Contains(name))
        {
            Log.If(showDebugPrint, "piece was already equipped, cancel to check stats values");
            return;
        }
        currentPiecesList.Add(name);
        NoteWear(name, category);
        Apply(EffectsOf(name), true, name, isSet: false);
        ChooseSet(name);
    }

    void TakeOff(string name)
    {
        // who doesn't wear it loses nothing
        if (!currentPiecesList.Remove(name)) return;

        currentPiecesInfoList.RemoveAll(piece => piece.Name == name);
        Apply(EffectsOf(name), false, name, isSet: false);
        ChooseSet(name);
    }

    /// <summary>A new piece takes the place of others on the body.</summary>
    void TakeOffWhatMadeRoom()
    {
        if (!mainCharacterCustomizationManagerAssigned) return;

        foreach (string name in currentPiecesList.FindAll(name => !mainCharacterCustomizationManager.checkIfObjectAlreadyOnCurrentPiecesList(name)))
        {
            updateDurabilityAmountStateOnObjectByName(name);
            TakeOff(name);
            if (useInventoryManager) mainInventoryManager?.unEquipObjectByName(name);
        }
    }

    public class pieceInfo
    {
        public string Name = "";
        /// <summary>The part of the body on which it is worn.</summary>
        public string categoryName = "";
        /// <summary>-1 for a piece that doesn't wear out.</summary>
        public float durabilityAmount = -1;
    }
}
