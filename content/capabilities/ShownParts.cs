namespace HollowHunt;

/// <summary>What a player has on his screen besides the world: he chooses it for each game, and a saved one keeps it.</summary>
public class ShownParts : Behaviour, IOffers
{
    const string Page = "On the screen";

    readonly List<(SceneObject Row, Func<bool> Has)> switches = [];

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
        Switch("Map", () => own.map != null, own.ShowMap);
        Switch("Compass", () => own.map != null, own.ShowCompass);
        Switch("Errands and their marks", () => own.errands != null, own.ShowErrands, "Missions and their marks");
        Switch("Keys", () => own.hints != null, own.ShowHints);
        if (!own.switches.Exists(static one => one.Has())) return null;

        own.OfferAll();
        character.Add(own);
        character.Add(rows);
        PauseMenu.AddPage(character.mainPauseManager, Page, [.. own.switches.Select(static one => one.Row)]);
        return rows;

        // saved games know them by their names
        void Switch(string name, Func<bool> has, Action<bool> shows, string told = null)
        {
            var row = Pieces.ToggleRow(told ?? name, true);
            var toggle = row.Get<Toggle>();
            toggle.Changed.Add(rows.setOptionByToggle, toggle);
            rows.optionInfoList.Add(new()
            {
                Name = name, useScrollBar = false, useToggle = true, toggle = toggle, currentToggleValue = true, defaultToggleValue = true,
                optionEvent = { shows }
            });
            own.switches.Add((row, has));
        }
    }

    public void OfferAll()
    {
        foreach (var (row, has) in switches) row.Active = has();
    }

    public void ShowMap(bool state) => map?.setMiniMapWindowEnabledInGameStateAndUpdateState(state);
    public void ShowCompass(bool state) => map?.setCompassEnabledStateAndUpdateState(state);
    public void ShowErrands(bool state) => errands?.Active = state;
    public void ShowHints(bool state) => hints?.isWanted = state;
}
