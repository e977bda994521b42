/*
 * Ties quick slots to abilities by their index in the character's list. Filling, moving and
 * emptying a slot all go through setDpadIconInfo, which keeps index, name and pictures together. A
 * press assigns while the wheel is open; otherwise it chooses the slot's ability and presses it,
 * and currentAbilityPressedIndex remembers the slot so that hold and release follow only a press
 * that began here. Touch uses the same path. ShowTimes reads cool-downs and limits from the
 * abilities whenever it is called.
 */
namespace Qorvel;

/// <remarks>Abilities at hand, each in one direction of a cross.</remarks>
public partial class playerAbilitiesUISystem
{
    public enum dpadDirection { up, down, left, right }

    public bool useDpadPanel = true;
    public SceneObject dpadPanel;
    public List<dpadIconInfo> dpadIconInfoList = [];

    /// <summary>The one that was used or chosen last is shown larger, with the key of this action.</summary>
    public bool useCurrentAbilityIcon;
    /// <summary>
    /// Of the same type as the quick slots, so the same methods fill it, but not in their list:
    /// loops over that list miss it, and it needs a call of its own.
    /// </summary>
    public dpadIconInfo currentAbilityIcon = new();
    public Label currentAbilityInputText;
    public string abilityInputName = "";

    public EventList eventOnAbilitiesAssignedOnDpad = new(), eventOnAbilitiesNotAssignedOnDpad = new();

    /// <summary>The quick slot whose key is held; -1 for none.</summary>
    [RunTime] public int currentAbilityPressedIndex = -1;

    /// <summary>
    /// Null until the first report, so that one calls its event whether the answer is true or
    /// false.
    /// </summary>
    bool? anyAssigned;
    /// <summary>
    /// Set by a touch, so that a finger's release counts only after a finger's press.
    /// </summary>
    bool touchPressHoldActive;
    /// <summary>
    /// What was written last; null at first, so even an empty text is written once.
    /// </summary>
    string shownKey;

    /// <summary>
    /// Just for reading: without a system it is an empty list that belongs to nobody.
    /// </summary>
    List<abilityInfo> All => mainPlayerAbilitiesSystem?.abilityInfoList ?? [];

    /// <summary>At the beginning each gets the next ability that the character has.</summary>
    public void setDpadIconsInfo()
    {
        int next = 0;
        foreach (var place in dpadIconInfoList)
        {
            // Jumps to the wanted index, and the slots after it go on from there. With 0, 2 and 3
            // of five abilities shown and the second of three slots beginning at 3, they get 0, 3
            // and none.
            if (place.setInitialAbilityIndex) next = place.initialAbilityIndex;
            while (next < All.Count && !IsShown(All[next])) next++;
            setDpadIconInfo(place, next < All.Count ? next++ : -1);
        }
        ShowCurrent();
    }

    /// <param name="abilityIndex">Below 0 for none.</param>
    public void setDpadIconInfo(dpadIconInfo place, int abilityIndex)
    {
        place.dpadAbilityIndex = abilityIndex;
        // An index of -1 finds nothing, which empties the name and hides the slot; its pictures
        // stay until the next ability replaces them.
        var ability = All.ElementAtOrDefault(abilityIndex);
        place.abilityName = ability?.Name ?? "";
        place.dpadIconGameObject?.Active = ability != null;
        if (ability == null) return;

        place.icon?.Texture = ability.abilitySprite;
        place.backgroundIcon?.Texture = ability.abilityTexture;
    }

    void ShowCurrent()
    {
        if (useCurrentAbilityIcon)
        {
            int current = mainPlayerAbilitiesSystem.getCurrentAbilityIndex();
            // Filled again only when the choice has changed, as ShowTimes comes here too.
            if (currentAbilityIcon.dpadAbilityIndex != current) setDpadIconInfo(currentAbilityIcon, current);
        }
        checkEventsOnAbilitiesAssignedOnDpad(currentAbilityIcon.IsAssigned || dpadIconInfoList.Exists(static place => place.IsAssigned));
    }

    /// <summary>The key as it lies now, of the keyboard or a gamepad.</summary>
    public void updateCurrentAbilityInputText()
    {
        string key = playerInput?.LabelOf(abilityInputName) ?? "";
        if (key == shownKey) return;

        shownKey = key;
        currentAbilityInputText?.Text = key;
    }

    public void checkEventsOnAbilitiesAssignedOnDpad(bool state)
    {
        if (anyAssigned == state) return;

        anyAssigned = state;
        (state ? eventOnAbilitiesAssignedOnDpad : eventOnAbilitiesNotAssignedOnDpad).Call();
    }

    /// <summary>Uses what lies there; while the wheel is open, puts there what is pointed at.</summary>
    public void inputUseDpadDirectionPressDown(int dpadSlotIndex)
    {
        // A number outside the list finds no slot and is ignored.
        if (!HearsKeys || dpadIconInfoList.ElementAtOrDefault(dpadSlotIndex) is not { } place) return;

        if (selectingAbility) Assign(place);
        else if (currentAbilityPressedIndex < 0 && place.IsAssigned && mainPlayerAbilitiesSystem is { abilityInputInUse: false } hub
            && playerControllerManager is { gamePaused: false, playerMenuActive: false })
        {
            hub.setCurrentAbilityByName(place.abilityName);
            // another one may not let go yet
            if (hub.currentAbilityName != place.abilityName) return;

            // Set before the press, so that whatever the press sets off can already clear it
            // through resetCurrentAbilityPressedIndexByName. It stays set if the press is refused,
            // until the release.
            currentAbilityPressedIndex = dpadSlotIndex;
            // Goes past the input method, so abilityInputInUse isn't set; the index above marks
            // the held key instead.
            hub.pressDownUseCurrentAbility();
            ShowCurrent();
        }
    }

    void Assign(dpadIconInfo place)
    {
        if (closestSlot == null) return;

        // An ability lies in one slot only: putting number 3 from up to left empties up first. If
        // it already lies in the chosen place, that is emptied and filled again.
        foreach (var other in dpadIconInfoList)
            if (other.dpadAbilityIndex == closestSlot.abilityIndex) setDpadIconInfo(other, -1);
        setDpadIconInfo(place, closestSlot.abilityIndex);
        updateDpadIconsOnWheelMenu();
        checkEventsOnAbilitiesAssignedOnDpad(true);
        playSound(soundEffectAudioElement);
    }

    public void inputUseDpadDirectionPressHold()
    {
        if (currentAbilityPressedIndex >= 0 && !inputPaused && canUseInput()) mainPlayerAbilitiesSystem.pressHoldUseCurrentAbility();
    }

    public void inputUseDpadDirectionPressUp()
    {
        if (currentAbilityPressedIndex < 0) return;

        // whatever came between, the key is up
        currentAbilityPressedIndex = -1;
        // The slot is already free by now, so a release that the system ignores doesn't block the
        // next press.
        mainPlayerAbilitiesSystem.pressUpUseCurrentAbility();
    }

    /// <summary>Called by what a finger touches: the picture of the quick slot.</summary>
    public void inputTouchPressDown(int dpadSlotIndex)
    {
        if (pauseManager is not { useTouchControls: true }) return;

        inputUseDpadDirectionPressDown(dpadSlotIndex);
        // Set even if the press did nothing; the release then finds no held slot and ends there.
        touchPressHoldActive = true;
    }

    public void inputTouchPressUp()
    {
        if (!touchPressHoldActive) return;

        touchPressHoldActive = false;
        inputUseDpadDirectionPressUp();
    }

    public void resetCurrentAbilityPressedIndexByName(string abilityName)
    {
        // Neither the hold nor the release of that slot reaches an ability afterwards. With no
        // slot held, the lookup at -1 finds nothing.
        if (dpadIconInfoList.ElementAtOrDefault(currentAbilityPressedIndex)?.abilityName == abilityName) currentAbilityPressedIndex = -1;
    }

    public void updateDpadIconsOnWheelMenu()
    {
        // An ability without a quick slot hands over null in place of a direction.
        foreach (var slot in abilitySlotInfoList)
            if (slot.slotActive) slot.Mark(dpadIconInfoList.Find(place => place.dpadAbilityIndex == slot.abilityIndex)?.currentDpadDirection);
    }

    /// <summary>Whoever loses an ability finds it nowhere.</summary>
    public void updateDpadIconsOnAbilitiesDeactivated()
    {
        // Asks only whether the ability is enabled; one that is just off the wheel isn't removed
        // here.
        foreach (var place in dpadIconInfoList)
            if (place.IsAssigned && !All[place.dpadAbilityIndex].abilityEnabled) setDpadIconInfo(place, -1);
        if (currentAbilityIcon.IsAssigned && !All[currentAbilityIcon.dpadAbilityIndex].abilityEnabled) setDpadIconInfo(currentAbilityIcon, -1);
    }

    public void setCurrentAbilityIconAssignedByName(string abilityName)
    {
        if (useCurrentAbilityIcon && getAbilityIndexByName(abilityName) is >= 0 and var index) setDpadIconInfo(currentAbilityIcon, index);
    }

    /// <summary>What came onto the wheel takes a free quick slot; what left it leaves its own.</summary>
    public void checkIfAssignActivatedAbilitiesToFreeDpadSlots(string abilityName, int abilityIndex, bool addingAbility)
    {
        if (mainPlayerAbilitiesSystem is null) return;

        // Looked up before anything changes, so an ability that already has a slot doesn't take a
        // second. If none is free, it gets none.
        var has = dpadIconInfoList.Find(place => place.dpadAbilityIndex == abilityIndex);
        if (addingAbility && has == null && dpadIconInfoList.Find(static place => !place.IsAssigned) is { } free) setDpadIconInfo(free, abilityIndex);
        if (!addingAbility && has != null) setDpadIconInfo(has, -1);

        var hub = mainPlayerAbilitiesSystem;
        // After the wheel has been emptied, the first ability to come back is chosen, so the keys
        // have something to reach again.
        if (addingAbility && hub.currentAbilityInfo == null) hub.setCurrentAbilityByName(abilityName);
        if (!addingAbility && hub.currentAbilityInfo == All[abilityIndex])
        {
            // The chosen ability has left the wheel: the first one still shown takes over, or
            // nothing is chosen.
            if (All.Find(IsShown) is { } other) hub.setCurrentAbilityByName(other.Name);
            else hub.removeCurrentAbilityInfo();
        }
        // Comes last, so that the large picture and the events see both the new slots and the new
        // choice.
        ShowCurrent();
    }

    public int getDpadIconInfoListIndexByAbilityIndex(int abilityIndex) => dpadIconInfoList.FindIndex(place => place.dpadAbilityIndex == abilityIndex);
    public int getDpadIconInfoListIndexByAbilityName(string abilityName) => dpadIconInfoList.FindIndex(place => place.abilityName == abilityName);
    /// <summary>
    /// Hiding always works; showing needs useDpadPanel as well.
    /// </summary>
    public void enableOrDisableDpadPanel(bool state) => dpadPanel?.Active = state && useDpadPanel;
    /// <summary>
    /// Takes effect at the next call of enableOrDisableDpadPanel.
    /// </summary>
    public void setUseDpadPanelState(bool state) => useDpadPanel = state;

    /// <summary>The pictures fill while an ability cools down, and count the seconds that it still lasts.</summary>
    void ShowTimes()
    {
        // Compared here because the choice can change without a word to this class, as when the
        // player steps to the next ability.
        if (useCurrentAbilityIcon && currentAbilityIcon.dpadAbilityIndex != mainPlayerAbilitiesSystem.getCurrentAbilityIndex()) ShowCurrent();
        foreach (var place in dpadIconInfoList) ShowTimes(place);
        if (!useCurrentAbilityIcon) return;

        ShowTimes(currentAbilityIcon);
        updateCurrentAbilityInputText();
    }

    void ShowTimes(dpadIconInfo place)
    {
        if (!place.IsAssigned) return;

        var ability = All[place.dpadAbilityIndex];
        // With 3 of 4 seconds left the picture is a quarter full. The lower bound keeps a duration
        // of 0 from dividing by zero.
        place.icon?.FillAmount = ability.coolDownInProcess ? 1 - ability.currentCoolDownDuration / MathF.Max(ability.coolDownDuration, .001f) : 1;
        float left = MathF.Max(0, ability.LimitLeft);
        // Without a limit the ring is empty, and nothing is divided by 0.
        place.limitRing?.FillAmount = ability.timeLimit <= 0 ? 0 : left / ability.timeLimit;
        // Rounded up, so the text doesn't vanish before the time is over: 2.34 seconds give 24 and
        // show as 2.4.
        int tenths = (int)MathF.Ceiling(left * 10);
        // The text is built only when the tenth has changed, not at every call.
        if (tenths == place.shownTenths) return;

        place.shownTenths = tenths;
        place.limitText?.SceneObject.Active = tenths > 0;
        if (tenths > 0) place.limitText?.Text = (tenths / 10f).ToString("##.0");
    }

    public class dpadIconInfo
    {
        public string Name = "";
        public dpadDirection currentDpadDirection;
        /// <summary>Shown while there is something in it.</summary>
        public SceneObject dpadIconGameObject;
        /// <summary>The first one fills.</summary>
        public Image icon, backgroundIcon;
        public Label limitText;
        /// <summary>Runs out together with it.</summary>
        public Image limitRing;
        /// <summary>Which ability it begins with; otherwise the one after the slot's before.</summary>
        public bool setInitialAbilityIndex;
        /// <summary>
        /// Counts only with the switch above; if that ability isn't shown, the slot takes the next
        /// one that is.
        /// </summary>
        public int initialAbilityIndex;

        [RunTime] public string abilityName = "";
        /// <summary>-1 for none.</summary>
        [RunTime] public int dpadAbilityIndex = -1;
        /// <summary>
        /// The tenths written last; 0 goes with a hidden text.
        /// </summary>
        internal int shownTenths;

        internal bool IsAssigned => dpadAbilityIndex >= 0;
    }
}
