/*
 * Builds one slot for each ability in the hub's list, then lets the player open a wheel or grid,
 * point at a slot and so change the hub's current ability. OnStart makes the slots; each opening
 * through selectAbilitySlots runs updateSlotsInfo, which decides which are shown and where they
 * stand. While it is open, OnFrame calls PointAtSlot, which chooses the nearest slot at once or
 * leaves that to the closing. The hub owns the current ability, and the markers are redrawn from
 * its index. Slots find their ability by position, so the hub's list must keep its order once they
 * are made.
 */
namespace Qorvel;

/// <summary>Shows a character's abilities: a wheel to choose from, and a few at hand that have keys of their own.</summary>
public partial class playerAbilitiesUISystem : selectionWheel
{
    /// <summary>What the pause manager calls the wheel.</summary>
    public const string MenuName = "Ability List Manager";

    public bool abilityListManagerEnabled;
    public bool openMenuEnabled = true;
    /// <summary>More abilities than these aren't shown.</summary>
    public int numberOfAbilitySlots = 8;
    /// <summary>Otherwise each one that is pointed at is chosen at once.</summary>
    public bool selectAbilityOnMenuClose;
    /// <summary>Seconds.</summary>
    public float timeToShowAbilitySlotsWheel = 1;
    /// <summary>Degrees that it leans towards the pointer, about the vertical and the horizontal axis.</summary>
    public Vector2 abilityWheelMenuRotationRange = new(5, 3);
    /// <summary>Pixels from where the pointer began.</summary>
    public float distanceFromCenterToSelectAbility = 10;
    /// <summary>Leaves no room for abilities that the character hasn't got yet.</summary>
    public bool showOnlyEnabledAbilitySlots;
    public bool pauseCheckUsingDeviceOnAbilityInput;

    /// <summary>From so many on they are drawn smaller and farther out, so that none covers another.</summary>
    public bool useSlotsChangeScale;
    public int numberOfSlotsToChangeScale;
    public float slotScale, minSlotScale = 0.3f;
    public float slotHeightOffset, wheelRadius = 880;

    /// <summary>Otherwise they stand in a grid.</summary>
    public bool useWheelMenu = true;

    /// <summary>What is blurred behind it, and the wheel itself.</summary>
    public SceneObject abilitySlotsMenu, completeAbilityWheel;
    /// <summary>The templates of a slot, and where slots go.</summary>
    public SceneObject wheelAbilityListElement, gridAbilityListElement;
    public Transform abilitySlotsWheel, slotsGridTransformParent;
    public SceneObject wheelBackground, slotsGridBackground;
    public Label currentAbilityNameText, abilityDescriptionText;

    public playerAbilitiesSystem mainPlayerAbilitiesSystem;
    public playerInputManager playerInput;

    public EventList eventOnOpenAbilitiesWheel = new(), eventOnCloseAbilitiesWheel = new();

    /// <summary>One for each ability, in the same order.</summary>
    [RunTime] public List<abilitySlotInfo> abilitySlotInfoList = [];
    /// <summary>
    /// The slot pointed at during this opening. It is null while the wheel is closed and until the
    /// pointer has first left the middle.
    /// </summary>
    [RunTime] public abilitySlotInfo closestSlot;
    [RunTime] public bool selectingAbility, inputPaused;

    bool hasBegun, isFirstAbilitySelected;

    private protected override playerInputManager Hands => playerInput;

    /// <summary>
    /// A missing hub fails the pattern, so the code behind this check may use the hub without
    /// testing it for null.
    /// </summary>
    bool IsUsed => !usedByAI && abilityListManagerEnabled && mainPlayerAbilitiesSystem is { abilitiesSystemEnabled: true };
    bool HearsKeys => IsUsed && !inputPaused && canUseInput() && !playerIsBusy();

    protected override void OnStart()
    {
        InitializeAudioElements();
        enableOrDisableDpadPanel(IsUsed);
        // An unused wheel makes no slots, so abilitySlotInfoList stays empty and OnFrame returns
        // early too.
        if (!IsUsed) return;

        var (template, parent) = useWheelMenu ? (wheelAbilityListElement, abilitySlotsWheel) : (gridAbilityListElement, slotsGridTransformParent);
        wheelAbilityListElement?.Active = false;
        gridAbilityListElement?.Active = false;
        enableOrDisableExtraElementsOnAbilitiesUI(true);
        foreach (var ability in mainPlayerAbilitiesSystem.abilityInfoList)
        {
            var made = template.Clone(parent);
            made.Name = $"Ability Slot {abilitySlotInfoList.Count + 1}";
            var slot = made.Get<abilitySlotElement>().slotInfo;
            // The count before the slot is added is its index in the hub's list: the first slot
            // gets 0, though its object is named with a 1.
            slot.Show(ability, abilitySlotInfoList.Count);
            abilitySlotInfoList.Add(slot);
        }
    }

    protected override void OnFrame()
    {
        if (!IsUsed) return;

        if (!hasBegun)
        {
            hasBegun = true;
            setDpadIconsInfo();
        }
        // Stands before the pause check, so the times are still brought up to date while the game
        // is paused.
        ShowTimes();
        if (pauseManager?.isGamePaused() == true) return;

        if (touchPressHoldActive && !selectingAbility) inputUseDpadDirectionPressHold();
        // With touch controls FollowFingers gets the delay, the present state and
        // selectAbilitySlots to call. When it returns false the frame ends here, and nothing is
        // pointed at.
        if (pauseManager is { useTouchControls: true } && !FollowFingers(timeToShowAbilitySlotsWheel, selectingAbility, selectAbilitySlots)) return;
        if (!selectingAbility) return;

        // he may have died, fallen or sat down meanwhile
        if (playerIsBusy() || playerControllerManager.isDead) selectAbilitySlots(false);
        else PointAtSlot();
    }

    void PointAtSlot()
    {
        FollowPointer(abilitySlotInfoList, closestSlot);
        var nearest = useWheelMenu ? Point(abilitySlotInfoList, abilityWheelMenuRotationRange, distanceFromCenterToSelectAbility) : NearestInGrid();
        // Null means that the pointer singles out no slot. What was pointed at before then stays
        // enlarged and can still be taken on closing.
        if (nearest == null) return;

        if (nearest != closestSlot)
        {
            Enlarge(closestSlot, nearest);
            closestSlot = nearest;
            updateAbilityText(nearest.Name, nearest.abilityDescription);
        }
        // Keeps the current ability from being chosen again in each frame. The first slot pointed
        // at after opening goes through even if it is marked already, because
        // isFirstAbilitySelected is still false.
        if (nearest.Marker.Active && isFirstAbilitySelected) return;

        isFirstAbilitySelected = true;
        if (!selectAbilityOnMenuClose) selectAbility(nearest);
    }

    abilitySlotInfo NearestInGrid()
    {
        // With a distance of 10, a pointer 10 pixels from its start chooses nothing, and one 11
        // pixels away takes the nearest slot.
        if (Vector2.Distance(currentTouchPosition, initialTouchPosition) <= distanceFromCenterToSelectAbility) return null;

        Vector3 pointer = new(currentTouchPosition, 0);
        // Hidden slots are left out, since they keep a position and could be nearest. With none
        // shown, MinBy gives null.
        return abilitySlotInfoList.Where(static slot => slot.slotActive).MinBy(slot => Vector3.Distance(slot.slot.Transform.Position, pointer));
    }

    public void inputOpenOrCloseAbilityWheel(bool state)
    {
        // An open wheel skips the other conditions, so letting go of the key closes it even if
        // input was paused or the character became busy meanwhile. Opening needs them all; without
        // a pause manager, its condition counts as met.
        if (selectingAbility || openMenuEnabled && HearsKeys && pauseManager?.openOrClosePlayerOpenMenuByNamePaused != true) selectAbilitySlots(state);
    }

    public void inputStartToPressAbilityWheelPanel() => inputOpenOrCloseAbilityWheel(true);
    public void inputStopToPressAbilityWheelPanel() => inputOpenOrCloseAbilityWheel(false);

    /// <summary>
    /// Without a controller the pattern fails and the wheel stays shut. Using a device also
    /// prevents it, unless pauseCheckUsingDeviceOnAbilityInput is set.
    /// </summary>
    public bool canBeOpened() => IsUsed && mainPlayerAbilitiesSystem.abilitiesModeActive && pauseManager?.isGamePaused() != true
        && playerControllerManager is { playerMenuActive: false, isDead: false } who && (pauseCheckUsingDeviceOnAbilityInput || !who.usingDevice)
        && !(mainPlayerAbilitiesSystem.disableAbilitySystemOnFirstPerson && who.firstPersonActive);

    /// <summary>Opens it, or closes it and takes what was pointed at.</summary>
    public void selectAbilitySlots(bool state)
    {
        // A repeated call does nothing, so the open and close events and the call to the hub
        // happen once for each change.
        if (state == selectingAbility) return;
        // whoever is about to use one doesn't choose another
        if (state && (!canBeOpened() || currentAbilityPressedIndex >= 0 || mainPlayerAbilitiesSystem.abilityInputInUse || !AnyToShow)) return;

        selectingAbility = state;
        mainPlayerAbilitiesSystem.setSelectingAbilityActiveState(state);
        // Has to come before closestSlot is cleared below, or the slot would still be enlarged at
        // the next opening.
        if (!state && closestSlot != null) Resize(closestSlot, 1, changeCurrentSlotMultiplier, false);
        Show(MenuName, completeAbilityWheel, abilitySlotsMenu, state);
        if (state)
        {
            // Slots are shown and placed before pointing begins, because pointing looks for the
            // nearest among them.
            updateSlotsInfo();
            completeAbilityWheel.Get<Pane>()?.AnchoredPosition = default;
            BeginToPoint();
        }
        else if (selectAbilityOnMenuClose && closestSlot != null && !playerControllerManager.isDead) selectAbility(closestSlot);

        isFirstAbilitySelected = false;
        (state ? eventOnOpenAbilitiesWheel : eventOnCloseAbilitiesWheel).Call();
        // Makes the first slot pointed at next time count as a new one, so that it is enlarged and
        // its text is shown.
        closestSlot = null;
    }

    /// <summary>
    /// One flag that is off hides the ability, and so does a null entry, which the pattern doesn't
    /// match.
    /// </summary>
    static bool IsShown(abilityInfo ability) => ability is
        { abilityEnabled: true, addAbilityToUIWheelActive: true, abilityVisibleOnWheelSelection: true, abilityCanBeShownOnWheelSelection: true };

    internal bool IsFull => mainPlayerAbilitiesSystem.abilityInfoList.Count(IsShown) >= numberOfAbilitySlots;
    bool AnyToShow => mainPlayerAbilitiesSystem.abilityInfoList.Exists(IsShown);

    /// <summary>Shows the abilities that the character has now.</summary>
    public void updateSlotsInfo()
    {
        var hub = mainPlayerAbilitiesSystem;
        if (hub is null) return;

        // The number of places sets the angle between slots, while shown counts those placed so
        // far. With 8 places a step is 45 degrees, so the third slot, with shown at 2, is turned
        // to -90.
        int places = showOnlyEnabledAbilitySlots ? hub.getNumberOfAbilitiesAvailable() : hub.getNumberOfAbilitiesCanBeShownOnWheelSelection(), shown = 0;
        places = Math.Min(places, numberOfAbilitySlots);
        foreach (var slot in abilitySlotInfoList)
        {
            // Once numberOfAbilitySlots are shown, the rest are hidden, so abilities early in the
            // hub's list win. Hidden ones take no place on the circle, since shown grows only
            // below.
            slot.slotActive = slot.slot.Active = shown < numberOfAbilitySlots && IsShown(hub.abilityInfoList[slot.abilityIndex]);
            if (!slot.slotActive) continue;

            if (useWheelMenu) slot.slot.Transform.LocalRotation = Quaternion.Euler(0, 0, -360f / places * shown);
            // Set in world terms and after the slot has turned, so that the picture stands upright
            // at every angle.
            slot.abilityIcon.Transform.Rotation = Quaternion.Identity;
            shown++;
        }
        MarkCurrent();
        MakeRoom(shown);
        updateDpadIconsOnWheelMenu();
    }

    public void udpateSlotsInfo() => updateSlotsInfo();

    /// <summary>
    /// Reads the index back from the hub instead of trusting the slot that was asked for. If no
    /// slot has that index, the markers are all off and the text stays as it was.
    /// </summary>
    void MarkCurrent()
    {
        int current = mainPlayerAbilitiesSystem.getCurrentAbilityIndex();
        foreach (var slot in abilitySlotInfoList)
        {
            slot.currentAbilitySelectedIcon.Active = slot.abilityIndex == current;
            if (slot.abilityIndex == current) updateAbilityText(slot.Name, slot.abilityDescription);
        }
    }

    void MakeRoom(int shown)
    {
        if (!useWheelMenu || !useSlotsChangeScale) return;

        bool crowded = shown >= numberOfSlotsToChangeScale;
        // With slotScale 20, 10 slots give 1 - 10 / 20 = 0.5, and 16 would give 0.2 but are held
        // at a minSlotScale of 0.3. Below the threshold the scale goes back to 1, which undoes an
        // earlier crowding.
        float scale = crowded ? MathF.Max(1 - shown / slotScale, minSlotScale) : 1;
        // Grows with the number of slots and stops at wheelRadius. With a radius of 880 and
        // slotHeightOffset 20, 10 slots move out by 440, and 20 or more by 880.
        float outwards = crowded ? Math.Clamp(shown * wheelRadius / slotHeightOffset, 0, wheelRadius) : 0;
        foreach (var slot in abilitySlotInfoList)
        {
            slot.slotCenter.Transform.LocalScale = Vector3.One * scale;
            slot.slotCenter.AnchoredPosition = new(0, outwards);
        }
    }

    public void selectAbility(abilitySlotInfo slot)
    {
        if (mainPlayerAbilitiesSystem is null) return;

        mainPlayerAbilitiesSystem.setCurrentAbilityByName(slot.Name);
        // Comes after the hub has been told, because the marker follows the hub's index.
        MarkCurrent();
        ShowCurrent();
    }

    public void selectAbilityByName(string abilityName)
    {
        // The first slot of that name is taken; an unknown name changes nothing.
        if (abilitySlotInfoList.Find(slot => slot.Name == abilityName) is { } slot) selectAbility(slot);
    }

    /// <summary>
    /// Asking for the regular size wins over sizeMultiplier, which is then ignored.
    /// </summary>
    public void changeSlotSize(abilitySlotInfo slot, bool setRegularSize, float sizeMultiplier, bool smoothSizeChange) =>
        Resize(slot, setRegularSize ? 1 : sizeMultiplier, changeCurrentSlotMultiplier, smoothSizeChange);

    public void updateAbilityText(string newText, string newDescription)
    {
        // An empty name leaves the old one standing, whereas the description is replaced even by
        // an empty one.
        if (newText != "") currentAbilityNameText?.Text = newText;
        abilityDescriptionText?.Text = newDescription;
    }

    public void enableOrDisableExtraElementsOnAbilitiesUI(bool state)
    {
        // False hides both layouts; true shows the background of the one in use, and the arrow
        // only for the wheel.
        slotArrow?.SceneObject.Active = state && useWheelMenu;
        wheelBackground?.Active = state && useWheelMenu;
        slotsGridBackground?.Active = state && !useWheelMenu;
        currentAbilityNameText?.SceneObject.Active = state;
        abilityDescriptionText?.SceneObject.Active = state;
    }

    /// <summary>
    /// Gives -1 for an unknown name.
    /// </summary>
    public int getAbilityIndexByName(string abilityName) => All.FindIndex(ability => ability.Name == abilityName);
    public List<abilitySlotInfo> getAbilitySlotInfoList() => abilitySlotInfoList;
    public bool isUseWheelMenuActive() => useWheelMenu;
    public bool isSelectingAbilityActive() => selectingAbility;
    /// <summary>
    /// Without a controller this is false, and so is playerIsBusy, so HearsKeys fails here and not
    /// on being busy.
    /// </summary>
    public bool canUseInput() => playerControllerManager is { closeCombatAttackInProcess: false };
    public bool playerIsBusy() => playerControllerManager is { actionActive: true };
    public void setOpenMenuEnabled(bool state) => openMenuEnabled = state;
    public void setInputPausedState(bool state) => inputPaused = state;
    public void setPauseCheckUsingDeviceOnAbilityInputState(bool state) => pauseCheckUsingDeviceOnAbilityInput = state;
    public void togglePauseCheckUsingDeviceOnAbilityInputState() => pauseCheckUsingDeviceOnAbilityInput = !pauseCheckUsingDeviceOnAbilityInput;
    /// <summary>
    /// Takes effect at the next updateSlotsInfo, which the next opening runs.
    /// </summary>
    public void setNumberOfAbilitySlotsValue(int newValue) => numberOfAbilitySlots = newValue;
    /// <summary>
    /// Without a hub the limit becomes 0.
    /// </summary>
    public void updateNumberOfAbilitySlotsWithAbilitiesAmount() => numberOfAbilitySlots = mainPlayerAbilitiesSystem?.getNumberOfAbilitiesAvailable() ?? 0;

    public class abilitySlotInfo : wheelSlot
    {
        public string abilityDescription = "";
        /// <summary>
        /// Position in the hub's abilityInfoList. updateSlotsInfo looks the ability up with it, and
        /// MarkCurrent compares it with the hub's current index.
        /// </summary>
        public int abilityIndex;
        public Image abilityIcon;
        public SceneObject currentAbilitySelectedIcon;
        /// <summary>Moved and made smaller on a crowded wheel, and what grows while it is pointed at.</summary>
        public Pane slotCenter, innerSlot;
        /// <summary>Tells which quick slot has it: a mark for each direction.</summary>
        public SceneObject dpadIcon, upDpadIcon, downDpadIcon, leftDpadIcon, rightDpadIcon;

        /// <summary>In the editor: it isn't on the wheel.</summary>
        [RunTime] public bool slotVisible;

        internal override Image Picture => abilityIcon;
        internal override SceneObject Marker => currentAbilitySelectedIcon;
        internal override Transform Growing => innerSlot?.Transform;

        /// <summary>
        /// Copies the name, description and picture once, when the slot is made; later changes to
        /// the ability's texts don't reach it from here.
        /// </summary>
        internal void Show(abilityInfo ability, int index)
        {
            Name = ability.Name;
            (abilityDescription, abilityIndex) = (ability.abilityDescription, index);
            abilityIcon.Texture = ability.abilityTexture;
            nameText?.Text = Name;
        }

        /// <summary>
        /// Null stands for no quick slot: it equals none of the directions, so each mark goes out
        /// along with the icon.
        /// </summary>
        internal void Mark(dpadDirection? direction)
        {
            dpadIcon?.Active = direction != null;
            dpadIcon?.Transform.Rotation = Quaternion.Identity;
            upDpadIcon?.Active = direction == dpadDirection.up;
            downDpadIcon?.Active = direction == dpadDirection.down;
            leftDpadIcon?.Active = direction == dpadDirection.left;
            rightDpadIcon?.Active = direction == dpadDirection.right;
        }
    }
}

/// <summary>On the template of a slot in the wheel of abilities, or in the list beside it.</summary>
public class abilitySlotElement : Behaviour
{
    /// <summary>
    /// OnStart takes this from each clone and fills in the ability. The picture and the marker must
    /// be set on the template, as they are used without a test for null.
    /// </summary>
    public playerAbilitiesUISystem.abilitySlotInfo slotInfo = new();
}
