namespace HollowHunt;

/// <summary>What a player has on his screen besides the world: he chooses it for each game, and a saved one keeps it.</summary>
public class ShownParts : Behaviour
{
    const string Page = "On the screen";

    public mapSystem map;
    public SceneObject errands;
    /// <summary>The short ones; all keys can be asked for in any case.</summary>
    public GuidedTour hints;

    /// <summary>A page below the pause menu, with a switch for each part that he has.</summary>
    public static playerOptionsEditorSystem Give(playerComponentsManager character)
    {
        ShownParts own = new()
        {
            map = character.mainMapSystem, errands = NextThing.Of(character)?.SceneObject, hints = character.SceneObject.Get<GuidedTour>()
        };
        playerOptionsEditorSystem rows = new();
        List<SceneObject> switches = [];
        if (own.map != null)
        {
            Switch("Map", own.ShowMap);
            Switch("Compass", own.ShowCompass);
        }
        if (own.errands != null) Switch("Errands and their marks", own.ShowErrands);
        if (own.hints != null) Switch("Keys", own.ShowHints);
        if (switches.Count == 0) return null;

        character.Add(own);
        character.Add(rows);
        PauseMenu.AddPage(character.mainPauseManager, Page, [.. switches]);
        return rows;

        void Switch(string name, Action<bool> shows)
        {
            var row = Pieces.ToggleRow(name, true);
            var toggle = row.Get<Toggle>();
            toggle.Changed.Add(rows.setOptionByToggle, toggle);
            rows.optionInfoList.Add(new()
            {
                Name = name, useScrollBar = false, useToggle = true, toggle = toggle, currentToggleValue = true, defaultToggleValue = true,
                optionEvent = { shows }
            });
            switches.Add(row);
        }
    }

    public void ShowMap(bool state) => map.setMiniMapWindowEnabledInGameStateAndUpdateState(state);
    public void ShowCompass(bool state) => map.setCompassEnabledStateAndUpdateState(state);
    public void ShowErrands(bool state) => errands.Active = state;
    public void ShowHints(bool state) => hints.isWanted = state;
}
