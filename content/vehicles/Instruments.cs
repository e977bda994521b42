/*
 * Builds the board beside the map that tells height, course, engines and landing in words, and
 * heading and roll with moving parts. Give makes the panel and then a canvas from the same labels
 * and panes that the panel's fields hold, so whatever is written to those fields shows on the
 * canvas. Compass and Attitude fill their fields of the panel while the canvas is being built, so
 * the panel has to exist first.
 */
namespace HollowHunt;

/// <summary>What a pilot reads besides speed and condition: where he flies, how high, and how the horizon lies.</summary>
static class Instruments
{
    const float Wide = 340, Horizon = 116, Line = 28;

    /// <returns>To be told whether engines run and whether there is ground to land on.</returns>
    public static shipInterfaceInfo Give(SceneObject vehicle, vehicleHUDManager hub, vehicleGravityControl gravity)
    {
        // The rigidbody is read from the hub here, so the hub needs it before this call. Speed
        // times 3.6 turns metres a second into kilometres an hour: 10 become 36.
        shipInterfaceInfo panel = new()
        {
            vehicle = vehicle, HUDManager = hub, gravityManager = gravity, mainRigidbody = hub.mainRigidbody, compassEnabled = true, altitudeMarkSpeed = 400,
            speedMultiplier = 3.6f, altitudeValue = Word(Align.Right, Look.Bone), yawValue = Word(Align.Right, Look.Bone),
            enginesState = Word(Align.Right, Look.Ember), canLand = Word(Align.Right, Look.Ember),
        };
        // the text that it shows before anybody has told it
        (panel.enginesState.Text, panel.canLand.Text) = ("OFF", "NO");
        // The board's own height is 0, and FitContent takes it from the rows. The face is kept out
        // of the layout, or the column would stack it as one more row.
        panel.interfaceCanvas = new("Instruments")
        {
            new Canvas { Order = -1 },
            new SceneObject("Board")
            {
                Pane.At(Align.BottomLeft, Look.BesideMap, 28, Wide, 0), new Column { Margin = 14, Gap = 2 }, new FitContent { Width = false },
                new SceneObject("Face")
                {
                    Pane.Fill(), new LayoutSize { IgnoredByLayout = true },
                    new Image { Color = Look.Soot.WithAlpha(.5f), Radius = Look.Radius * 2, TakesPointer = false }
                },
                Compass(panel), Attitude(panel), Row("Height", panel.altitudeValue), Row("Course", panel.yawValue), Row("Engines", panel.enginesState),
                Row("Can land", panel.canLand),
            },
        };
        vehicle.Add(panel);
        vehicle.Add(panel.interfaceCanvas);
        return panel;
    }

    static Label Word(Align align, Color color, string text = "") =>
        new() { Text = text, Font = Look.Texts, Size = Look.SmallSize, Color = color, Align = align, Wraps = false, TakesPointer = false };

    /// <summary>
    /// Name and value both fill the whole row and lean to opposite sides. Neither wraps, so two
    /// long texts would run into each other.
    /// </summary>
    static SceneObject Row(string name, Label value) => new(name)
    {
        Pane.At(Align.Center, Wide, Line), new SceneObject("What") { Pane.Fill(), Word(Align.Left, Look.Ash, name) },
            new SceneObject("Value") { Pane.Fill(), value },
    };

    /// <summary>Letters that wander through a window.</summary>
    static SceneObject Compass(shipInterfaceInfo panel)
    {
        panel.north = Letter();
        panel.east = Letter();
        panel.south = Letter();
        panel.west = Letter();
        panel.compassBase = Pane.Fill();
        // The mark for straight ahead hangs beside the strip and not in it, so it stays put when
        // compassBase moves.
        return new SceneObject("Compass")
        {
            Pane.At(Align.Center, Wide, Line), new Mask(),
            new SceneObject("Strip")
            {
                panel.compassBase, Put("N", panel.north, Look.Ember), Put("E", panel.east, Look.Bone), Put("S", panel.south, Look.Bone),
                Put("W", panel.west, Look.Bone)
            },
            new SceneObject("Ahead") { Pane.At(Align.Bottom, 2, 6), new Image { Color = Look.Ember, TakesPointer = false } },
        }.SpokenBy("Compass");

        static Pane Letter() => Pane.At(Align.Center, 40, Line);
        static SceneObject Put(string letter, Pane pane, Color color) => new(letter) { pane, Word(Align.Center, color, letter) };
    }

    /// <summary>A horizon that rolls and sinks behind a pair of wings.</summary>
    static SceneObject Attitude(shipInterfaceInfo panel)
    {
        (panel.level, panel.altitudeMarks) = (Pane.At(Align.Center, 0, 0), Pane.At(Align.Center, 0, 0));
        SceneObject ladder = new("Ladder") { panel.altitudeMarks };
        // Seven marks, 20 apart, from -60 to 60. The window is 116 high and shows 58 each way, so
        // the outermost come into view only when the ladder moves.
        for (int i = -3; i <= 3; i++)
            ladder.Add(new SceneObject("Mark")
            {
                Pane.At(Align.Center, 0, i * 20, i == 0 ? 260 : 56, i == 0 ? 3 : 1.5f),
                new Image { Color = i == 0 ? Look.Ember : Look.Ash, TakesPointer = false }
            });
        SceneObject wings = new("Wings") { Pane.Fill() };
        // Each wing is 36 wide round 34: it covers 16 to 52 and leaves 32 free in the middle.
        foreach (int side in (int[])[-1, 1])
            wings.Add(new SceneObject("Wing") { Pane.At(Align.Center, side * 34, 0, 36, 4),
                new Image { Color = Look.Bone, Radius = 2, TakesPointer = false } });
        // The wings stand outside the level, so they keep still while it rolls with the ladder in
        // it.
        return new("Attitude") { Pane.At(Align.Center, Wide, Horizon), new Mask(), new SceneObject("Level") { panel.level, ladder }, wings };
    }
}
