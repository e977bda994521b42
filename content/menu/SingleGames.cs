/*
 * Builds the menu page on which the small games are chosen, and the card that stands for one. Both
 * come from one table: Make turns each row whose scene the engine lists into an entry of the scene
 * loader, and hands the loader a single card from Card as its pattern. A press first runs Leaves,
 * which notes in IsPlayed that a game was begun and leaves the main menu, and then loads the
 * scene. WhatToDo answers null for a scene that has no row.
 */
namespace HollowHunt;

/// <summary>Small games for in between, each on a card.</summary>
public static class SingleGames
{
    const float Wide = 384, High = 232, Frame = 8;

    /// <summary>By the names of their scenes.</summary>
    /// <remarks>What is drawn on each card is as <see cref="Emblem"/> reads it.</remarks>
    static readonly (string Scene, string What, string[] Drawn)[] all =
    [
        ("Race", "Three laps against six drivers. Take whatever has wheels.", ["02 22 24 44 46 66 68 88", "05 07 28 27", "61 81 83 63 61", "01 81"]),
        ("Arena", "They come in waves, and nobody leaves before the last.", ["10 18", "80 88", "08 18", "88 98", "33 66", "36 63"]),
        ("Hide and seek", "Ring the bell. Then be somewhere else.", ["23 37 47 57 63 73", "13 83", "41 51", "48 49"]),
        ("Turn by turn", "Three against three, and everybody waits for his turn.", ["17 67 84", "58 67 56", "82 32 15", "41 32 43"]),
        ("From above", "A cellar and its watchmen, as a bird sees them.", ["11 81 88 18 11", "14 44 41", "66", "63 67", "46 86"]),
        ("From the side", "Runs, jumps and fire on a narrow stage.", ["02 32 32 42", "64 94", "37 67", "43 46", "53 56", "44 54", "45 55"]),
        ("House", "Rooms full of things that want to be touched.", ["11 81 86 49 16 11", "41 45 55 51"]),
        ("Waterside", "Boats, and whatever else floats.", ["03 14 23 34 43 54 63 74 83", "25 75 83", "45 49 76 46"]),
        ("Side by side", "Two players, half a screen each. The second one needs a gamepad.", ["08 98 91 01 08", "58 51", "25 26", "75 76", "23 25", "73 75"]),
        ("Apart together", "Two players, seen from above. The second one needs a gamepad.", ["08 98 91 01 08", "31 68", "25", "73"]),
        ("Street for two", "Two players, seen from the side. The second one needs a gamepad.", ["08 98 91 01 08", "02 92", "23 26", "43 46", "74 76"]),
        ("Gravity", "A planet, a drum that turns, and a room where nothing falls.", ["32 23 25 36 56 65 63 52 32", "66 77", "88", "22 11", "00"]),
        ("Yard", "Everything that can be done here, side by side.", ["11 31 33 13 11", "51 71 73 53 51", "15 35 37 17 15", "55 75 77 57 55"]),
    ];

    /// <summary>Whoever has begun one hasn't come back to the menu yet.</summary>
    internal static bool IsPlayed;

    /// <summary>
    /// Read from the table at each enumeration, with the scenes that Make leaves out because the
    /// engine doesn't list them.
    /// </summary>
    public static IEnumerable<string> Scenes => all.Select(game => game.Scene);

    /// <summary>What its card says, for whoever has chosen it by its picture.</summary>
    public static string WhatToDo(string scene) => Array.Find(all, game => game.Scene == scene).What;

    /// <param name="page">Where the cards are shown.</param>
    public static SceneObject Make(SceneObject page, SceneObject back)
    {
        // Four cards have three gaps of twice Look.Gap between them, hence Gap * 6 in the width.
        // The list is as high as three rows with two such gaps, hence Gap * 4, and a Frame above
        // and below. All thirteen cards would need four rows, so the last one has to be scrolled
        // to.
        SceneObject cards = new("Cards")
            {
                new Pane { Size = new(Wide * 4 + Look.Gap * 6, High) }, new Grid { Cell = new(Wide, High), Gap = new(Look.Gap * 2), Columns = 4 }
            },
            list = Pieces.ScrollList("Games", Pane.At(Align.Center, Wide * 4 + 80, High * 3 + Look.Gap * 4 + Frame * 2),
                // a frame is wider than its card
                new SceneObject("Room") { new Pane(), new Column { Margin = Frame }, cards }), card = Card();
        page.Add(Pieces.Panel("Single games", Pane.At(Align.Center, Wide * 4 + 80 + Look.Margin * 2, 980), Pieces.Heading("Single games"), Pieces.Line(), list,
            Pieces.Line(), back).Fitting());
        sceneLoadSystem games = new()
        {
            useLoadScreen = true, mainMenuContent = page, sceneLoadMenu = new("Laid out"), sceneSlotPrefab = card, sceneSlotsParent = cards.Transform,
            addSceneNumberToName = false,
        };
        // The entries keep the order of the table. An index below 0 leaves the row out, while 0 is
        // a scene like others. Without a painter no emblem can be drawn, and the picture stays
        // null.
        foreach (var (scene, what, drawn) in all)
            if (Engine.Scenes.IndexOf(scene) is >= 0 and var number)
                games.sceneInfoList.Add(new()
                {
                    Name = scene, sceneDescription = what, sceneNumber = number, fontSize = (int)Look.SmallSize,
                    sceneImage = Drawing.Painter == null ? null : Emblem.Of(drawn)
                });
        var press = card.Get<Button>();
        Leaves leaves = new();
        // Leave stands before loadScene, so that the mark is set and the menu left before the next
        // scene is asked for.
        press.Clicked = new() { leaves.Leave, { games.loadScene, press } };
        // The pattern hangs beside the loader and not among the cards, where the grid would give
        // it a cell.
        return new("Single games") { games, leaves, card };
    }

    /// <summary>Copied for each of them.</summary>
    static SceneObject Card()
    {
        var chosen = Pieces.Chosen();
        Label name = Pieces.Words("", Look.TextSize, Look.Titles, Look.Bone), what = Pieces.Words("", Look.SmallSize, Look.Texts, Look.Ash);
        (name.Align, what.Align) = (Align.Left, Align.TopLeft);
        // It lies over the button, so it has to let the pointer through.
        Image drawn = new() { Color = Look.Flame, TakesPointer = false };
        Button press = new() { Highlight = chosen, Normal = new(.85f, .85f, .85f), FadeTime = Look.Quick };
        // The text starts at 24 and is Wide - 48 = 336 wide, which leaves 24 on the right as well;
        // downwards it ends at 118 + 96 = 214 of 232. The widths follow Wide, but nothing here
        // follows High except the card itself.
        return new("Card")
        {
            new Pane { Size = new(Wide, High) }, new Image { Color = Look.Bone.WithAlpha(.05f), Radius = Look.Radius }, press, Pieces.Frame(chosen),
            new sceneSlot { mainSceneSlotInfo = new() { sceneNameText = name, sceneDescriptionText = what, sceneImage = drawn, sceneButton = press } },
            new SceneObject("Drawn") { Pane.At(Align.TopLeft, 24, 22, 76, 76), drawn },
            new SceneObject("Name") { Pane.At(Align.TopLeft, 120, 38, Wide - 140, 44), name },
            new SceneObject("What") { Pane.At(Align.TopLeft, 24, 118, Wide - 48, 96), what },
        };
    }

    /// <summary>Whoever plays one comes back to the draw.</summary>
    sealed class Leaves : Behaviour
    {
        public void Leave()
        {
            // Static, so it outlasts the scene that is left; nothing in this class sets it back.
            IsPlayed = true;
            MainMenu.Instance.Leave();
        }
    }
}
