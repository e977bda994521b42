/*
 * Puts the interface pieces of the game on a single screen with invented labels, so that each can
 * be tried by hand. Build makes one SampleChoices and gives its methods to the buttons, sliders,
 * choices and toggles as callbacks. Using a piece therefore ends in a log line, except for Quit,
 * which goes to the GameLoop. The list of monsters is made long on purpose of scrolling: twelve
 * buttons from one range.
 */
namespace HollowHunt;

/// <summary>All ready-made pieces of the interface on one screen, to be looked at and tried out.</summary>
public static class Samples
{
    public static readonly SceneRecipe Recipe = new("Samples", Build);

    static IEnumerable<SceneObject> Build()
    {
        // One instance serves both as component in the scene and as target of the callbacks, so
        // the count of presses runs on across all buttons.
        SampleChoices choices = new();
        var hint = Pieces.KeyHint("E", "Open the cellar");
        // Moved before the screen is made, which takes the hint as its last child.
        hint.Get<Pane>().AnchoredPosition = new(0, 30);
        yield return new("Camera") { new Camera { Backdrop = Backdrop.Color, BackdropColor = Look.Soot } };
        yield return new("Choices") { choices };
        yield return Pieces.Screen("Samples", 0,
            new SceneObject("Top") { Pane.At(Align.TopLeft, 120, 90, 1600, 150), Pieces.Title("Hollow Hunt", align: Align.Left) },
            new SceneObject("Menu")
            {
                Pane.At(Align.BottomLeft, 98, 110, 420, 400), new Column { Gap = 2, Align = Align.BottomLeft },
                Pieces.Button("Continue", choices.Press), Pieces.Button("New hunt", choices.Press), Pieces.Button("Settings", choices.Press),
                Pieces.Button("Quit", GameLoop.Quit),
            },
            Pieces.ScrollList("Monsters", Pane.At(Align.Bottom, -130, 110, 360, 420),
                [.. Enumerable.Range(1, 12).Select(i => Pieces.Button($"Monster {i}", choices.Press))]),
            Pieces.Panel("Settings", Pane.At(Align.Right, 120, -60, 700, 690),
                Pieces.Heading("Settings"), Pieces.Line(),
                Pieces.SliderRow("Sound", .8f, choices.Slide), Pieces.SliderRow("Mouse speed", .5f, choices.Slide),
                Pieces.ChoiceRow("Picture", ["Plain", "Fine", "Finest"], 1, choices.Pick),
                Pieces.ToggleRow("Full screen", false, choices.Switch), Pieces.ToggleRow("Invert look", true, choices.Switch),
                Pieces.Text("It hears you <b>breathe</b>. Stay low, stay quiet.", Look.SmallSize), Pieces.MainButton("Begin the hunt", choices.Press)),
            hint);
    }
}

/// <summary>Notes in the log what was chosen.</summary>
public class SampleChoices : Behaviour
{
    int presses;

    /// <summary>
    /// Counts before it writes, so the first press logs 1.
    /// </summary>
    public void Press() => Log.Info($"Press {++presses}");
    public void Slide(float value) => Log.Info($"Slid to {value:0.00}");
    public void Switch(bool on) => Log.Info($"Switched {(on ? "on" : "off")}");
    public void Pick(int index) => Log.Info($"Picked {index}");
}
