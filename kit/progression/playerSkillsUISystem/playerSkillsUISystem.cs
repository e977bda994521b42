/*
 * Runs the skills menu: opening it repaints the slots and presses the first category, which in
 * turn presses its first skill. Slots are configured by name, and assignSkillsToSlots turns the
 * names into the indexes that playerSkillsManager is asked with, so it has to run before a slot
 * can show or buy its skill. The press, confirm and unlock methods share the current category and
 * slot, which decide what is bought. A purchase gets its price from playerSkillsManager, takes the
 * points from playerExperienceManager and may then unlock other slots of that category.
 */
using System.Globalization;
using Qorvel.Localization;
using static Qorvel.skillSlotPanelInfo;

namespace Qorvel;

/// <summary>The tree of skills on a player's screen, where he buys them with his points.</summary>
public partial class playerSkillsUISystem : Behaviour
{
    public List<skillUICategoryInfo> skillUICategoryInfoList = [];
    public string menuPanelName = "Skills";
    public SceneObject skillsMenuPanel;
    /// <summary>What can't be bought yet keeps its secret otherwise.</summary>
    public bool showLockedSkillName = true, showLockedSkillDescription = true;
    public string lockedSkillNameToShow = "???", lockedSkillDescriptionToShow = "???";
    /// <summary>The first press only tells about a skill.</summary>
    public bool useDoublePressToShowIncreaseSkillButtonEnabled = true;

    public Label currentSkillCategoryNameText, currentSkillNameText, currentSkillDescriptionText, currentSkillLevelDescriptionText;
    public Label currentSkillPointsText, requiredSkillPointsText;
    public SceneObject confirmUseSkillPointsPanel;
    public ScrollView categoryScrollRect;
    public EventList eventOnSkillMenuOpened = new(), eventOnSkillMenuClosed = new(), eventOnSkillPointsUsed = new(), eventOnNotEnoughSkillPoints = new();

    public playerExperienceSystem playerExperienceManager;
    public playerSkillsSystem playerSkillsManager;
    public menuPause pauseManager;

    [RunTime] public bool skillsMenuOpened;
    [RunTime] public skillUICategoryInfo currentSkillUICategoryInfo;
    [RunTime] public skillUIInfo currentSkillUIInfo, previousSkillUIInfo;

    Routine scrolls;

    /// <summary>
    /// Null when no slot is chosen, no manager is set or the slot's skill wasn't found, so callers
    /// test it first.
    /// </summary>
    playerSkillsSystem.skillInfo Skill => Of(currentSkillUIInfo);

    playerSkillsSystem.skillInfo Of(skillUIInfo slot) =>
        slot is null ? null : playerSkillsManager?.getSkillInfoByIndex(slot.categorySkillIndex, slot.skillIndex);

    protected override void OnStart() => assignSkillsToSlots();

    /// <summary>Finds the skills by the names of the slots.</summary>
    public void assignSkillsToSlots()
    {
        if (playerSkillsManager is not { } skills) return;

        foreach (var category in skillUICategoryInfoList)
            foreach (var slot in category.skillUIInfoList)
            {
                (slot.categorySkillIndex, slot.skillIndex) = (skills.getCategoryIndex(category.Name), skills.getSkillIndex(category.Name, slot.Name));
                if (Of(slot) is null)
                    Log.Warning($"WARNING: the skill slot with the name {slot.Name} hasn't found the skill configured. Make sure it exists");
            }
    }

    public void inputOpenOrCloseSkillsMenu() => openOrCloseSkillsMenu(!skillsMenuOpened);

    public void openOrCloseSkillsMenu(bool state)
    {
        // Only opening needs the pause menu's consent, as && binds tighter than ||. A repeated
        // state returns here, so the events below are called on real changes only.
        if (state == skillsMenuOpened || state && pauseManager is { } menus && !menus.MakeWayFor(menuPanelName)) return;

        skillsMenuOpened = state;
        // Forgets the last press, so that it can't count as the first of two after reopening.
        previousSkillUIInfo = null;
        Set(confirmUseSkillPointsPanel, false);
        if (pauseManager != null) pauseManager.ShowPage(menuPanelName, skillsMenuPanel, state);
        else Set(skillsMenuPanel, state);
        if (state)
        {
            updateSkillSlots();
            checkSkillCategoryPressed(skillUICategoryInfoList.FirstOrDefault()?.categorySlot);
            if (categoryScrollRect != null) StartRoutine(ref scrolls, ScrollUp());
        }
        (state ? eventOnSkillMenuOpened : eventOnSkillMenuClosed).Call();
    }

    // it is laid out by then
    IEnumerator<Wait> ScrollUp()
    {
        yield return Wait.EndOfFrame;
        categoryScrollRect.VerticalPosition = 1;
    }

    public void updateSkillSlots()
    {
        foreach (var slot in skillUICategoryInfoList.SelectMany(category => category.skillUIInfoList))
            if (Of(slot) is { } skill) slot.mainSkillSlotPanel.mainSkillSlotPanelInfo.Show(skill);
    }

    /// <param name="categorySlot">Its button.</param>
    public void checkSkillCategoryPressed(SceneObject categorySlot)
    {
        if (skillUICategoryInfoList.Find(category => category.categorySlot == categorySlot) is not { } pressed) return;

        previousSkillUIInfo = null;
        Mark(currentSkillUIInfo, false);
        foreach (var category in skillUICategoryInfoList) Set(category.categorySkillPanel, category == pressed);
        currentSkillUICategoryInfo = pressed;
        // This counts as the first press: with double press on, one real press on that slot
        // already asks. With it off, the question comes up as soon as the category opens, if that
        // skill can be bought.
        if (pressed.skillUIInfoList.FirstOrDefault() is { } first) checkSkillPressed(first.Button);
    }

    /// <summary>Tells about a skill and, pressed once more, asks whether he wants it.</summary>
    public void checkSkillPressed(SceneObject skillSlot)
    {
        var category = skillUICategoryInfoList.Find(category => category.skillUIInfoList.Exists(slot => slot.Button == skillSlot));
        // A slot without a button would match a null skillSlot, hence the second test.
        if (category is null || skillSlot == null) return;

        // Has to come before currentSkillUIInfo changes, or the old slot's icon would stay on.
        Mark(currentSkillUIInfo, false);
        currentSkillUICategoryInfo = category;
        currentSkillUIInfo = category.skillUIInfoList.Find(slot => slot.Button == skillSlot);
        Mark(currentSkillUIInfo, true);
        updateCurrentSkillInfo();

        // Pressing A, B, A, A asks only at the fourth press, since another slot in between starts
        // the count anew.
        bool asks = Skill is { skillUnlocked: true, skillComplete: false }
            && (currentSkillUIInfo == previousSkillUIInfo || !useDoublePressToShowIncreaseSkillButtonEnabled);
        // Set after the test; any earlier, each press would match itself and ask at once.
        previousSkillUIInfo = currentSkillUIInfo;
        Set(confirmUseSkillPointsPanel, asks);
        if (asks && currentSkillUIInfo.Panel.confirmUseSkillPointsPanelPosition is { } place && confirmUseSkillPointsPanel != null)
            confirmUseSkillPointsPanel.Transform.Position = place.Position;
    }

    /// <summary>
    /// A null slot gives a null icon, which Set ignores, so this works before anything is selected.
    /// </summary>
    static void Mark(skillUIInfo slot, bool state) => Set(slot?.Panel.slotPressedIcon, state);

    public void updateCurrentSkillInfo()
    {
        Write(currentSkillCategoryNameText, currentSkillUICategoryInfo?.Name);
        // Without a skill only the category's name is written, and the other labels keep their
        // text.
        if (Skill is not { } skill) return;

        bool secret = !skill.skillUnlocked && !showLockedSkillDescription;
        // Describes the level still to be bought, even before the skill itself is. An index
        // outside the list gives null, which Write turns into an empty label.
        string level = skill.useSkillLevel ? skill.skillLevelInfoList.ElementAtOrDefault(skill.currentSkillLevel)?.skillLevelDescription : "";
        Write(currentSkillNameText, skill.skillUnlocked || showLockedSkillName ? skill.Name : lockedSkillNameToShow);
        Write(currentSkillDescriptionText, secret ? lockedSkillDescriptionToShow : skill.skillDescription);
        // An empty level line stays empty; masking it would hint at a text that doesn't exist.
        Write(currentSkillLevelDescriptionText, secret && !string.IsNullOrEmpty(level) ? lockedSkillDescriptionToShow : level);
        Write(currentSkillPointsText, (playerExperienceManager?.getSkillPointsAmount() ?? 0).ToString(CultureInfo.InvariantCulture));
        Write(requiredSkillPointsText, skill.skillComplete ? "" : skill.Price.ToString(CultureInfo.InvariantCulture));
    }

    static void Write(Label label, string text)
    {
        if (label != null) label.Text = string.IsNullOrEmpty(text) ? "" : skillsLocalizationManager.Say(text);
    }

    public void confirmUseSkillPointsOnCurrentSkillSlot()
    {
        Set(confirmUseSkillPointsPanel, false);
        // activateAllSkills comes here whether or not the question was shown, so the state is
        // tested again.
        if (Skill is not { skillUnlocked: true, skillComplete: false } skill) return;

        var slot = currentSkillUIInfo;
        // Gives the price, or a number below 0 when the purchase is refused;
        // playerExperienceManager then loses no points. Without that manager there are 0 points to
        // offer.
        int price = playerSkillsManager.useSkillPoints(slot.categorySkillIndex, slot.skillIndex, playerExperienceManager?.getSkillPointsAmount() ?? 0, false);
        if (price < 0)
        {
            eventOnNotEnoughSkillPoints.Call();
            return;
        }
        playerExperienceManager?.useSkillPoints(price);
        slot.Panel.Show(skill);
        // Judged after the purchase, by the new level. A name that isn't in the current category
        // gives index -1, which unlockSkillSlot ignores.
        if (slot.LeadsOn(skill))
            foreach (string name in slot.skillNameListToUnlock)
                unlockSkillSlot(currentSkillUICategoryInfo.skillUIInfoList.FindIndex(other => other.Name == name));
        updateCurrentSkillInfo();
        eventOnSkillPointsUsed.Call();
    }

    /// <summary>Buys one step of each skill in a category, as far as his points go.</summary>
    public void activateAllSkills(int listIndex)
    {
        if (skillUICategoryInfoList.ElementAtOrDefault(listIndex) is not { } category) return;

        checkSkillCategoryPressed(category.categorySlot);
        // List order matters: a skill unlocked by an earlier slot's purchase can be bought in the
        // same pass, one unlocked by a later slot can't. eventOnNotEnoughSkillPoints is called for
        // each slot refused.
        foreach (var slot in category.skillUIInfoList)
        {
            checkSkillPressed(slot.Button);
            confirmUseSkillPointsOnCurrentSkillSlot();
        }
    }

    /// <summary>
    /// previousSkillUIInfo is kept, so a single press on the same slot asks again.
    /// </summary>
    public void cancelUseSkillPointsOnCurrentSkillSlot() => Set(confirmUseSkillPointsPanel, false);

    /// <param name="skillSlotIndex">In the category that is open.</param>
    public void unlockSkillSlot(int skillSlotIndex)
    {
        if (currentSkillUICategoryInfo?.skillUIInfoList.ElementAtOrDefault(skillSlotIndex) is not { } slot || Of(slot) is not { } skill) return;

        skill.skillUnlocked = true;
        slot.Panel.Show(skill);
    }

    public class skillUICategoryInfo
    {
        /// <summary>That of the skills' category.</summary>
        public string Name = "";
        /// <summary>The button that opens it, and what it opens.</summary>
        public SceneObject categorySlot, categorySkillPanel;
        public List<skillUIInfo> skillUIInfoList = [];
    }

    /// <summary>One skill, and which others can be bought after it.</summary>
    public class skillUIInfo
    {
        /// <summary>The skill's.</summary>
        public string Name = "";
        public skillSlotPanel mainSkillSlotPanel;
        /// <summary>
        /// Both stay -1 until assignSkillsToSlots has run with a manager; lookups and purchases go
        /// by these and not by Name.
        /// </summary>
        [RunTime] public int categorySkillIndex = -1, skillIndex = -1;

        public bool unlockOtherSkillSlots;
        public List<string> skillNameListToUnlock = [];
        /// <summary>Not before there is nothing more to buy of it, or before that level.</summary>
        public bool unlockWhenCurrentSlotIsComplete, useMinSkillLevelToUnlock;
        public int minSkillLevelToUnlock;

        internal skillSlotPanelInfo Panel => mainSkillSlotPanel.mainSkillSlotPanelInfo;
        internal SceneObject Button => Panel.skillSlot;

        /// <summary>
        /// With minSkillLevelToUnlock at 2, the skill and two of its levels must be bought. Once 3
        /// of 3 are bought currentSkillLevel stays at 2, so a minimum of 3 passes through
        /// skillComplete alone.
        /// </summary>
        internal bool LeadsOn(playerSkillsSystem.skillInfo skill) => unlockOtherSkillSlots && (!unlockWhenCurrentSlotIsComplete || skill.skillComplete)
            && (!skill.useSkillLevel || !useMinSkillLevelToUnlock || skill.skillComplete || skill.currentSkillLevel >= minSkillLevelToUnlock);
    }
}
