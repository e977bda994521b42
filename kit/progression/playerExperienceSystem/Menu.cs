/*
 * Opens and closes the experience page and fills its lines with the current stats. Both inputs end
 * in openOrCloseExperienceMenu, which agrees with the pause manager, refreshes the texts, moves
 * the experience bar between its two places and calls the matching event. The texts are written on
 * opening and whenever updateStatsInfo is called, as useSkillPoints does, not each frame.
 */
using System.Globalization;

namespace Qorvel;

/// <remarks>A page with what he has come to.</remarks>
public partial class playerExperienceSystem
{
    public bool experienceMenuActive = true;
    public string menuPanelName = "Experience System";
    public SceneObject experienceMenuGameObject, statsMenuPanel;
    public List<statUIInfo> statUIInfoList = [];
    /// <summary>Where the bar hangs while the page is open, and otherwise.</summary>
    public Pane experienceSliderPanelPositionInsideMenu, experienceSliderPanelPositionOutsideMenu;
    public EventList eventOnExperienceMenuOpened = new(), eventOnExperienceMenuClosed = new();

    [RunTime] public bool experienceMenuOpened;

    public void inputOpenOrCloseObjectiveMenu()
    {
        // Without a pause manager the pattern also matches, so the page can still be toggled.
        if (experienceMenuActive && pauseManager is not { openOrClosePlayerOpenMenuByNamePaused: true }) openOrCloseExperienceMenu(!experienceMenuOpened);
    }

    public void openOrCLoseObjectiveMenuFromTouch() => openOrCloseExperienceMenu(!experienceMenuOpened);

    public void openOrCloseExperienceMenu(bool state)
    {
        // Asking for the state it already has does nothing, so the events come only with a real
        // change. Only opening can be refused by MakeWayFor; closing always goes through.
        if (state == experienceMenuOpened || state && pauseManager is { } menus && !menus.MakeWayFor(menuPanelName)) return;

        experienceMenuOpened = state;
        pauseManager?.ShowPage(menuPanelName, experienceMenuGameObject, state);
        if (state) updateStatsInfo();
        HangBar(state ? experienceSliderPanelPositionInsideMenu : experienceSliderPanelPositionOutsideMenu);
        // A bar that is always there keeps its visibility; one that hides is shown with the page
        // and goes with it.
        if (hideExperienceSliderAfterTime) ShowBar(state);
        (state ? eventOnExperienceMenuOpened : eventOnExperienceMenuClosed).Call();
    }

    void HangBar(Pane at)
    {
        if (experienceSliderPanel == null || at == null) return;

        experienceSliderPanel.Transform.SetParent(at.Transform);
        experienceSliderPanel.Transform.LocalPosition = default;
    }

    public void updateStatsInfo()
    {
        foreach (var line in statUIInfoList)
            if (line.statAmountText != null) line.statAmountText.Text = line.extraTextAtStart + Value(line) + line.extraTextAtEnd;
    }

    /// <summary>
    /// Name is the stat's name as the stats manager knows it. Without a manager a line shows 0 or
    /// False.
    /// </summary>
    string Value(statUIInfo line) => line.statIsAmount
        ? (playerStatsManager?.getStatValue(line.Name) ?? 0).ToString(CultureInfo.InvariantCulture)
        : (playerStatsManager?.getBoolStatValue(line.Name) ?? false).ToString();

    public void enableOrDisableStatsMenuPanel(bool state)
    {
        if (statsMenuPanel != null) statsMenuPanel.Active = state;
    }

    /// <summary>A line of the page: one stat.</summary>
    public class statUIInfo
    {
        public string Name = "";
        public Label statAmountText;
        public string extraTextAtStart = "", extraTextAtEnd = "";
        public bool statIsAmount = true;
    }
}
