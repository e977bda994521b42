/*
 * Sets up stops for travelling between scenes, and the menu in which one of them is chosen. Put
 * builds the post, the point of arrival and a device that starts the travel; the Stop it adds
 * fills the same station in OnCreate with its own number and the list of stops. Menu makes the
 * page for a character, and a notice for newly found stops. Scene and number tie it together: a
 * station's levelManagerIDToLoad is the levelManagerID of the arrivals at that stop.
 */
namespace HollowHunt;

/// <summary>A stop by the way: whoever has been at another one travels there from here.</summary>
public class Stop : Behaviour
{
    const string Yard = "Yard", Sign = "Stop";

    /// <summary>All there are. Saved games know them by scene and number.</summary>
    static readonly (string Name, string Scene, int Number)[] all = [("By the lake", Yard, 1), ("The last house", Yard, 2), ("Test Track", "Test Track", 1)];

    public travelStationSystem station;
    public string place;

    /// <summary>Small scenes have the Yard's stops, too.</summary>
    static int SceneOf(string scene) => scene == Yard && Scenes.Current.Name != all[^1].Scene ? Scenes.Current.Index : Scenes.IndexOf(scene);

    protected override void OnCreate()
    {
        // The place has to match a name in the list exactly, for Find gives an empty entry
        // otherwise. SceneOf takes the Yard to be the current scene, except on the Test Track,
        // from where it is looked up by name.
        var own = Array.Find(all, one => one.Name == place);
        (station.sceneNumberToLoad, station.levelManagerIDToLoad) = (SceneOf(own.Scene), own.Number);
        // A scene that isn't found has an index below 0, and its stops are left out.
        station.travelStationInfoList = [.. all.Where(one => SceneOf(one.Scene) >= 0).Select(one => new travelStationSystem.travelStationInfo
        {
            Name = one.Name, sceneNumberToLoad = SceneOf(one.Scene), levelManagerIDToLoad = one.Number
        })];
    }

    /// <param name="at">Looks away from who comes.</param>
    /// <param name="place">One of those that there are.</param>
    public static void Put(Site at, string place)
    {
        at.Tube(Stuffs.Oak, default, new(0, 2.7f, 0), .06f, .05f, 8).Solid(new(0, 1.35f, 0), new(.12f, 2.7f, .12f), Ground.Wood)
            .Box(Stuffs.Dark, new(0, 2.45f, -.07f), new(1.75f, .42f, .05f)).Box(Stuffs.Paper, new(0, 1.5f, -.07f), new(.34f, .46f, .01f));
        // Lines of writing from 1.66 m down to 1.36 m, within the paper's 1.27 to 1.73, and 1 mm
        // before its face so that the two don't lie in one plane.
        for (int line = 0; line < 7; line++) at.Box(Stuffs.Dark, new(0, 1.66f - line * .05f, -.077f), new(.26f, .008f, .002f));
        at.Put(new("Name") { Position = new(0, 2.45f, -.1f), Parts = [new WorldText { Text = Sign, Size = .3f, Widest = 1.6f, Color = Look.Bone }] });
        // Whoever arrives stands 2.8 m before the post with his back to it.
        SceneObject arrival = new("At the stop") { Position = new(0, .05f, -2.8f), Angles = new(0, 180, 0) };
        at.Put(arrival);
        travelStationSystem station = new();
        at.Put(new("Arrivals")
        {
            new levelManagerIngame { levelManagerID = Array.Find(all, one => one.Name == place).Number, spawPlayerPositionTransform = arrival.Transform },
            new Stop { station = station, place = place }
        });
        at.Device(Sign, "Travel", station, station.setCurrentPlayer, station.activateTravelStation, isRead: true);
    }

    /// <summary>His list of those that he has found.</summary>
    public static SceneObject Menu(playerComponentsManager character)
    {
        Label found = Pieces.Words("", Look.TextSize, Look.Texts, Look.Bone);
        Choice row = new();
        SceneObject rows = new("Places") { new Pane(), new Column { Gap = 4 } }, told = new("Found")
            {
                // above its page, which opens at the same time
                Pane.At(Align.Top, 0, 60, 520, 90), new Column { Gap = 2, Margin = 8 }, new CanvasGroup(), new FadesIn(),
                new SceneObject("Ground")
                {
                    Pane.Fill(), new LayoutSize { IgnoredByLayout = true }, new Image { Color = Look.Ground, Radius = Look.Radius * 2, TakesPointer = false }
                },
                new SceneObject("What") { new Pane(), Pieces.Words("New stop", Look.SmallSize, Look.Texts, Look.Flame) },
                new SceneObject("Name") { new Pane(), found }
            };
        var menu = character.Add(new travelStationUISystem
        {
            travelStationPanelPrefab = row.Line, travelStationPanelParent = rows.Transform, showTravelStationFoundPanel = true,
            showTraveStationPanelDuration = 4,
            travelStationFoundPanel = told, travelStationFoundPanelText = found, travelStationFoundExtraMessage = "",
        });
        // The row is the pattern for the entries of the list, so its press and its panel have to
        // be wired before the menu makes use of it.
        row.Press.Clicked = new() { { menu.checkPressedButton, row.Line } };
        row.Line.Add(new travelStationPanel
        {
            mainTravelStationPanelInfo = new() { pressedPanelIcon = row.Mark, panelText = row.Name, ownStationIcon = row.End.SceneObject }
        });
        row.End.Text = "You are here";
        row.End.Color = Look.Ash;
        var only = menu.onlyThisStationFound = Page.Words(Pieces.Words("Find other stops to travel to them.", Look.TextSize, Look.Texts, Look.Ash));
        var go = Page.Command("Travel there", menu.confirmTravelToStationSelected, leadsOn: true);
        menu.travelButton = go.Get<Button>();
        var page = menu.travelStationMenu = new Page("Where to?")
        {
            Choices = [Page.Scrolls(rows)],
            Chosen = [Page.Words(Pieces.Words("You can travel to each stop that you have found.", Look.TextSize, Look.Texts, Look.Ash)), only],
            Commands = [go], LeadsOn = [go],
        }.For(character);
        // Both begin hidden: the row is only a pattern, and the notice waits for a stop to be
        // found.
        row.Line.Active = told.Active = false;
        character.mainPauseManager.ingameMenuInfoList.Add(new()
        {
            Name = menu.menuPanelName, closeMenuIfGamePaused = true, closeMenuEvent = new() { menu.oopenOrCloseTravelStationMenuByButton }
        });
        // Two canvases, so that the notice can show without the page; its higher order draws it on
        // top.
        return new("Stops")
        {
            new SceneObject("Page") { new Canvas { Order = 32 }, page.Audible(), row.Line }, new SceneObject("Found") { new Canvas { Order = 33 }, told }
        };
    }
}
