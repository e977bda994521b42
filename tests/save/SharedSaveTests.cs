/*
 * Puts two players and one save station into a world and checks that whoever saves, at the station
 * or from the home menu, saves what both have learnt. Learn adds a station's id to one player's
 * list and BothKnow turns the lists of both into text. The test compares that text after each
 * load, so its steps build on one another.
 */
namespace HollowHunt.Tests;

/// <summary>Two players in one world, and a station at which both can save.</summary>
public class SharedSaveTests : SavedWorld
{
    protected override IEnumerable<SceneObject> Scene(int number)
    {
        var second = base.Scene(number).ElementAt(1);
        second.Name = "Second player";
        return [.. base.Scene(number), second, new("Station") { new electronicDevice(), new saveGameSystem() }];
    }

    static List<travelStationUISystem> Both => Scenes.FindAll<travelStationUISystem>();
    /// <summary>
    /// Spaces part the ids of one player and commas the players: "1 3, 2 4" says that the first
    /// knows 1 and 3, the second 2 and 4.
    /// </summary>
    static string BothKnow => string.Join(", ", Both.Select(p => string.Join(' ', p.foundTravelStationInfoList.Select(s => s.levelManagerIDToLoad))));

    static void Learn(int player, int id) => Both[player].foundTravelStationInfoList.Add(new() { levelManagerIDToLoad = id });

    [Fact]
    public void Whoever_saves_saves_for_all()
    {
        Learn(0, 1);
        Learn(1, 2);
        Scenes.Find<levelManagerIngame>().setCurrentPlayerAndActivateChangeOfLevel(Scenes.FindAll<playerController>()[1].SceneObject);
        RunFrame();
        RunFrame();
        Assert.Equal(("Attic", "1, 2"), (Scenes.Current.Name, BothKnow));

        Learn(0, 3);
        Learn(1, 4);
        Game.saveGameWhenReturningHomeMenu();
        Restart();
        Load(Checkpoint);
        Assert.Equal("1 3, 2 4", BothKnow);

        var station = Scenes.FindObject("Station").Get<saveGameSystem>();
        foreach (var user in Scenes.FindAll<playerController>())
        {
            // The loop changes who saves, not who learns, so the first player has 5 twice in the
            // end.
            Learn(0, 5);
            station.electronicDeviceManager.currentPlayer = user.SceneObject;
            station.getSaveButtonSelected(station.saveGameListElements[0].button);
            (station.currentButtonIndex, station.canSave) = (0, true);
            station.saveGame();
        }
        Load(0);
        Assert.Equal("1 3 5 5, 2 4", BothKnow);
    }
}
