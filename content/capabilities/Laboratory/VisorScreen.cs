/*
 * Builds the picture seen through a visor, together with the scanner that fills it. Make creates
 * the labels, marks, panels and a second camera, adds a scannerSystem to the character with
 * references to the parts it works on, and returns a canvas that holds the still inactive screen.
 * From then on the scanner and the screen share those objects, so text put into the labels is what
 * the player reads. OnlyWithText runs each frame on the two text panels and hides a panel while
 * the label it watches is empty.
 */
namespace HollowHunt;

/// <summary>What one sees through the visor.</summary>
static class VisorScreen
{
    const int Order = 6;
    static readonly Color light = new(.55f, .95f, .85f), dark = new(.02f, .09f, .09f, .72f);

    public static SceneObject Make(playerComponentsManager character)
    {
        // The labels are made ahead of the tree because tree and scanner must hold the same
        // instances; a second copy would leave the scanner writing where nobody sees it.
        Label status = Words(24), name = Words(30), info = Words(Look.SmallSize), whose = Words(22), life = Words(30);
        (info.Align, name.Align) = (Align.TopLeft, Align.Left);
        info.Wraps = true;
        (whose.Align, life.Align) = (Align.Right, Align.Right);
        Slider progress = LifeBar.Make(Pane.At(Align.Center, 0, -92, 260, 5), out var bar);
        progress.Bar.Get<Image>().Color = light;

        // A radius of 37 on a pane of 74 closes the outline to a circle, as 3 on 6 does for the
        // dot.
        SceneObject marks = new("Marks") { Pane.Fill() }, mark = new("Mark")
        {
            new Pane { Size = new(74, 74) }, new Image { Color = light, Radius = 37, Line = 2, TakesPointer = false },
            new SceneObject("Dot") { Pane.At(Align.Center, 6, 6), new Image { Color = light, Radius = 3, TakesPointer = false } }
        };
        marks.Add(mark);
        SceneObject weak = new("Weak spot") { new Pane { Size = new(90, 26) }, new SceneObject("Text") { Pane.Fill(), Words(20) } };
        SceneObject screen = new("Through the visor")
        {
            Pane.Fill(), new CanvasGroup { TakesPointer = false }, new FadesIn(),
            new SceneObject("Glass") { Pane.Fill(), new Image { Color = new(.1f, .55f, .48f, .09f), TakesPointer = false } },
            marks, weak, bar,
            new SceneObject("Status") { Pane.At(Align.Top, 0, 54, 700, 34), status },
            Panel("Found", Pane.At(Align.Right, 70, 0, 420, 230), name, new SceneObject("Name") { Pane.At(Align.TopLeft, 22, 16, 376, 38), name },
                new SceneObject("Info") { Pane.At(Align.TopLeft, 22, 62, 376, 150), info }),
            Panel("Life", Pane.At(Align.Left, 70, 0, 260, 96), life, new SceneObject("Whose") { Pane.At(Align.TopLeft, 20, 12, 220, 30), whose },
                new SceneObject("Amount") { Pane.At(Align.TopLeft, 20, 44, 220, 38), life }),
        };
        foreach (var corner in (Align[])[Align.TopLeft, Align.TopRight, Align.BottomLeft, Align.BottomRight]) screen.Add(Bracket(corner));
        // The texture has the 300 by 210 of the pane that shows it, so the picture isn't
        // stretched. Hanging below the main camera, the lens moves and turns with it, and it sees
        // the same layers.
        Camera lens = new() { Enabled = false, Target = new RenderTexture(300, 210), LayerMask = character.mainPlayerCamera.mainCamera.LayerMask };
        character.mainPlayerCamera.mainCamera.SceneObject.Add(new SceneObject("Lens") { lens });
        screen.Add(new SceneObject("Seen closer")
        {
            Pane.At(Align.BottomRight, 70, 120, 300, 210), new Image { Texture = lens.Target, Radius = 8, TakesPointer = false }
        });
        screen.Active = false;
        // In the mask, Ground goes in as it is, while Characters and Hunters are layer numbers and
        // have to be shifted first.
        character.Add(new scannerSystem
        {
            scannerSystemEnabled = true, scannerMainCamera = lens, scanDistance = 25, scanSpeed = .7f, useAutoScanner = true, useWeakSpotScanner = true,
            scanDistanceAffectedByZoom = true, scanDistanceExtraWithZoom = 40,
            layer = GameLayers.Ground | 1 << GameLayers.Characters | 1 << GameLayers.Hunters, scannerHUD = screen, scanIcon = mark,
            healthElement = weak, healthInfoParent = marks.Transform, slider = progress, objectName = name, objectInfo = info, scanStatus = status,
            objectScannedHealthNameText = whose, objectScannedHealthAmountText = life,
        });
        return new("Visor") { new Canvas { Order = Order }, screen };
    }

    static Label Words(float size) => new() { Font = Look.Texts, Size = size, Color = light, TakesPointer = false };

    /// <summary>
    /// The label in told is merely watched; to be seen it must be among the parts as well. For Life
    /// it is the amount, so without one the name above it vanishes too.
    /// </summary>
    static SceneObject Panel(string name, Pane place, Label told, params SceneObject[] parts)
    {
        CanvasGroup all = new();
        SceneObject panel = new(name) { place, all, new OnlyWithText { text = told, all = all }, new Image { Color = dark, Radius = 6, TakesPointer = false } };
        foreach (var part in parts) panel.Add(part);
        return panel;
    }

    /// <summary>Two lines around a corner of the picture.</summary>
    static SceneObject Bracket(Align corner) => new("Bracket")
    {
        Pane.At(corner, 12, 12, 70, 70),
        new SceneObject("Across") { Pane.At(corner, 70, 3), new Image { Color = light, TakesPointer = false } },
        new SceneObject("Upright") { Pane.At(corner, 3, 70), new Image { Color = light, TakesPointer = false } },
    };
}

/// <summary>Shows itself when there is something to read.</summary>
public class OnlyWithText : Behaviour
{
    public Label text;
    public CanvasGroup all;

    /// <summary>
    /// The panel is made transparent but stays active, so this check goes on and shows it again in
    /// the frame after text arrives.
    /// </summary>
    protected override void OnFrame() => all.Opacity = string.IsNullOrEmpty(text.Text) ? 0 : 1;
}
