/*
 * Uses a travel station and its menu as a player would, and checks which places are listed, which
 * row is chosen and where the player arrives. Scene wires a row prefab, a panel for newly found
 * stations and a station into the base scene; Use works that station, and Rows turns the menu into
 * text. The first test depends on the order of its steps, as using the station opens or closes the
 * menu and stations once found stay known.
 */
namespace HollowHunt.Tests;

public class TravelTests : SavedWorld
{
    static travelStationUISystem Menu => Scenes.Find<travelStationUISystem>();
    static travelStationSystem Station => Scenes.Find<travelStationSystem>();

    /// <summary>Each scene has a station from which one can travel to a place that nobody knows, the cellar and the attic.</summary>
    protected override IEnumerable<SceneObject> Scene(int number)
    {
        // Kept in an array because it is searched twice and then returned: running the sequence
        // again could give other objects than the ones set up here.
        SceneObject[] all = [.. base.Scene(number)];
        travelStationPanel row = new();
        row.mainTravelStationPanelInfo = new() { panelText = new(), pressedPanelIcon = new("Pressed") };
        // Found starts inactive, so the test can tell that a station shows it.
        SceneObject rows = new("Rows"), found = new("Found") { Active = false };
        var menu = all.Select(o => o.GetBelow<travelStationUISystem>()).First(m => m is not null);
        (menu.travelStationPanelPrefab, menu.travelStationPanelParent) =
            (new("Row") { row, row.mainTravelStationPanelInfo.panelText, row.mainTravelStationPanelInfo.pressedPanelIcon }, rows.Transform);
        menu.showTravelStationFoundPanel = true;
        menu.travelStationFoundPanel = found;
        menu.travelStationFoundPanelText = new();
        found.Add(menu.travelStationFoundPanelText);
        menu.mainSaveGameSystem = all.Select(o => o.GetBelow<saveGameSystem>()).First(s => s is not null);
        // The station leads to the scene it stands in: with number equal to Cellar it matches the
        // Cellar row, in the attic the Attic row.
        return [.. all, rows, found, new("Station") { new travelStationSystem
        {
            sceneNumberToLoad = number, levelManagerIDToLoad = number, travelStationInfoList =
            [
                new() { Name = "Nowhere", sceneNumberToLoad = 7 },
                new() { Name = "Cellar", sceneNumberToLoad = Cellar, levelManagerIDToLoad = Cellar },
                new() { Name = "Attic", sceneNumberToLoad = Attic, levelManagerIDToLoad = Attic },
            ],
        } }];
    }

    static void Use()
    {
        Station.setCurrentPlayer(Player);
        Station.activateTravelStation();
    }

    /// <summary>
    /// A star marks the chosen row, so "Cellar* Attic" means two rows with the first one chosen.
    /// </summary>
    static string Rows =>
        string.Join(' ', Menu.travelStationPanelInfoList.Select(r => r.panelText.Text + (r == Menu.currentTravelStationPanelInfo ? "*" : "")));

    [Fact]
    public void Players_travel_between_the_stations_that_they_have_found()
    {
        Use();
        Assert.Equal("Cellar*", Rows);
        Assert.Equal("Cellar Travel Station Found", Menu.travelStationFoundPanelText.Text);
        Assert.True(Scenes.FindObject("Found") != null);
        Run(1.1f);
        Assert.Null(Scenes.FindObject("Found"));
        Menu.confirmTravelToStationSelected(); // the player is there already
        RunFrame();
        Assert.Empty(Saves.loadFile());

        // Put straight into the list, as if the player had been there. The rows are compared only
        // after the menu has been closed and opened again.
        Menu.foundTravelStationInfoList.Add(new() { sceneNumberToLoad = Attic, levelManagerIDToLoad = Attic });
        Station.activateTravelStation();
        Assert.False(Menu.menuOpened);
        Use();
        Assert.Equal("Cellar* Attic", Rows);
        // This closes the menu without the station. A station that went by its own idea of open
        // and closed would then need two uses to open it.
        Menu.checkOpenOrCloseTravelStationMenuByButton();
        Assert.False(Menu.menuOpened);
        Use(); // the first use opens it again
        Assert.True(Menu.menuOpened);
        Menu.checkPressedButton(Menu.travelStationPanelInfoList[1].panelObject);
        Assert.Equal([false, true], Menu.travelStationPanelInfoList.Select(r => r.pressedPanelIcon.Active));
        Menu.confirmTravelToStationSelected();
        RunFrame();
        RunFrame();
        // Scene and position are compared together, so arriving in the attic at the wrong spot
        // fails as well.
        Assert.Equal(("Attic", 20), (Scenes.Current.Name, Player.Transform.Position.X));

        Use();
        Assert.Equal("Cellar Attic*", Rows);
        Assert.Equal("", Menu.travelStationFoundPanelText.Text); // known before
    }

    [Fact]
    public void All_stations_can_be_open_from_the_start()
    {
        // Set before the first use, so that even Nowhere is listed, which the other test never
        // gets to see.
        Station.allStationsUnlocked = true;
        Use();
        Assert.Equal("Nowhere Cellar* Attic", Rows);
        Assert.Equal("", Menu.travelStationFoundPanelText.Text);
    }
}
