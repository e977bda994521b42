/*
 * Checks where panes come to lie and what gets drawn for them, from anchors and screen scale to
 * columns, fitting text, fading groups and rings. A test builds a canvas with Add, runs a frame so
 * that it is laid out, then finds a pane by name through PaneOf and compares its Pixels, or reads
 * the quads in Interface.Drawings. Pixels count from the bottom left, and where no Screen.Changed
 * comes first the numbers presuppose a screen of 1280 by 720. A canvas without ReferenceSize
 * measures by 1920 by 1080, so one unit is 2/3 of a pixel there.
 */
namespace HollowHunt.Tests;

public class CanvasLayoutTests : SceneTest
{
    static Pane PaneOf(SceneObject root, string name) => root.Transform.FindBelow(name).Get<Pane>();

    /// <summary>Left, bottom, width and height in pixels.</summary>
    static (float, float, float, float) Pixels(Pane pane)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        pane.GetCorners(corners);
        return (MathF.Round(corners[0].X, 1), MathF.Round(corners[0].Y, 1), MathF.Round(corners[2].X - corners[0].X, 1),
            MathF.Round(corners[2].Y - corners[0].Y, 1));
    }

    /// <summary>
    /// The scale is the smaller of width / 1920 and height / 1080, so the whole reference area
    /// stays in view. For 1024 by 768 that is .533 and not .711, and the canvas then measures 1920
    /// by 1440 units.
    /// </summary>
    [Theory]
    [InlineData(1280, 720, 2f / 3)]
    [InlineData(1920, 1080, 1)]
    [InlineData(3840, 2160, 2)]
    // a phone held wide shows more at the sides, an old display more above and below; nothing gets cut off
    [InlineData(2400, 1080, 1)]
    [InlineData(1024, 768, 1024 / 1920f)]
    public void Elements_keep_to_their_corners_and_proportions_on_every_screen(int width, int height, float scale)
    {
        var canvas = Add(new("canvas")
        {
            new Canvas(),
            new SceneObject("corner") { Pane.At(Align.TopRight, 30, 60, 300, 120) },
            new SceneObject("bar") { new Pane { AnchorMin = new(.25f, 0), AnchorMax = new(.75f, 0), Pivot = new(.5f, 0), Size = new(0, 30) } },
            new SceneObject("all") { Pane.Fill(30, 60, 90, 120), new SceneObject("inner") { Pane.At(Align.Center, 60, 60) } },
        });
        Screen.Changed(width, height);
        RunFrame();

        void AssertAt(string name, float x, float y, float w, float h)
        {
            var (px, py, pw, ph) = Pixels(PaneOf(canvas, name));
            Assert.True(MathF.Abs(px - x) + MathF.Abs(py - y) + MathF.Abs(pw - w) + MathF.Abs(ph - h) < .5f,
                $"{name}: {(px, py, pw, ph)} instead of {(x, y, w, h)}");
        }

        Assert.True(Vector2.Distance(canvas.Get<Pane>().Size, new Vector2(width, height) / scale) < .01f);
        AssertAt("corner", width - 330 * scale, height - 180 * scale, 300 * scale, 120 * scale);
        AssertAt("bar", width * .25f, 0, width * .5f, 30 * scale);
        // Fill takes left, top, right and bottom: 30 + 90 come off the width, 60 + 120 off the
        // height.
        AssertAt("all", 30 * scale, 120 * scale, width - 120 * scale, height - 180 * scale);
        // The uneven borders put the middle of "all" 30 units left of and 30 above that of the
        // screen. Half of the 60 comes off both, which leaves width / 2 - 60 and height / 2.
        AssertAt("inner", width / 2f - 60 * scale, height / 2f, 60 * scale, 60 * scale);
    }

    [Fact]
    public void Anchored_place_and_transform_always_tell_the_same()
    {
        SceneObject icon = new("icon") { Pane.At(Align.BottomLeft, 10, 20, 40, 40) };
        var canvas =
            Add(new("canvas") { new Canvas { ReferenceSize = new(1280, 720) }, icon, new SceneObject("other") { Pane.At(Align.TopRight, 0, 0, 400, 400) } });
        var pane = icon.Get<Pane>();
        // No frame has run yet, so the place must follow from the anchors as soon as it is read.
        Assert.Equal(new(10, 20, 0), icon.Transform.Position);

        icon.Transform.Position = new(200, 300, 0);
        Assert.Equal(new(200, 300), pane.AnchoredPosition);
        pane.AnchoredPosition = new(50, 60);
        Assert.Equal(new(50, 60, 0), icon.Transform.Position);

        // hung on another parent it stays where it was, and is measured from there
        icon.Transform.SetParent(canvas.Transform.FindBelow("other"));
        RunFrame();
        Assert.Equal(new(50, 60, 0), icon.Transform.Position);
        // "other" is 400 by 400 in the top right corner, so its bottom left lies at (880, 320).
        Assert.Equal(new(50 - 880, 60 - 320), pane.AnchoredPosition);

        var copy = icon.Clone(canvas.Transform);
        Assert.Equal(pane.AnchoredPosition, copy.Get<Pane>().AnchoredPosition);
        Screen.Changed(2560, 1440);
        RunFrame();
        // Twice the reference size makes the scale 2. In units "other" still begins at (880, 320),
        // so the icon goes from (50, 60) to (100, 120) pixels.
        Assert.Equal(new((50 - 880 + 880) * 2, (60 - 320 + 320) * 2, 0), icon.Transform.Position);
    }

    [Fact]
    public void A_copy_made_off_the_canvas_has_the_same_size_and_place_on_it_as_one_made_there()
    {
        SceneObject template = new("icon") { Pane.At(Align.TopRight, 30, 60, 300, 120) };
        var canvas = Add(new("canvas") { new Canvas() });
        RunFrame();

        var made = template.Clone(canvas.Transform);
        var hung = template.Clone();
        hung.Transform.SetParent(canvas.Transform);
        // 1280 - 330 * 2/3 = 1060 and 720 - 180 * 2/3 = 600.
        Assert.Equal((1060, 600, 200, 80), Pixels(hung.Get<Pane>()));
        Assert.Equal(Pixels(made.Get<Pane>()), Pixels(hung.Get<Pane>()));

        // who has given it a place in pixels wants it there
        var put = template.Clone();
        put.Transform.Position = new(640, 360, 0);
        put.Transform.SetParent(canvas.Transform);
        RunFrame();
        // A position is that of the pivot, here the top right corner, so the pane begins at 640 -
        // 200 = 440 and 360 - 80 = 280.
        Assert.Equal((440, 280, 200, 80), Pixels(put.Get<Pane>()));
    }

    [Fact]
    public void Columns_rows_and_grids_place_their_children()
    {
        static SceneObject Item(string name, float width, float height) => new(name) { Pane.At(Align.Center, width, height) };

        var canvas = Add(new("canvas")
        {
            new Canvas { ReferenceSize = new(1280, 720) },
            new SceneObject("column")
            {
                Pane.At(Align.BottomLeft, 200, 300), new Column { Margin = 10, Gap = 5 },
                Item("a", 50, 40), new SceneObject("bare"), Item("b", 50, 60),
                new SceneObject("c") { new Pane(), new LayoutSize { Height = 20, Grows = 1 } },
            },
            new SceneObject("row")
            {
                Pane.At(Align.BottomRight, 300, 100), new Row { Align = Align.Right, FillsHeight = false, Gap = 10 }, Item("d", 50, 40), Item("e", 60, 60)
            },
            new SceneObject("grid")
            {
                Pane.At(Align.TopLeft, 320, 400), new Grid { Cell = new(100, 50), Gap = new(10, 10) }, Item("f", 1, 1), Item("g", 1, 1),
                Item("h", 1, 1), Item("i", 1, 1)
            },
        });
        RunFrame();

        (float, float, float, float) At(string name) => Pixels(PaneOf(canvas, name));
        // Filled from the top inside the margin: 300 - 10 - 40 = 250, and 200 - 2 * 10 wide.
        Assert.Equal((10, 250, 180, 40), At("a"));
        // "bare" has no pane and takes neither room nor gap: 250 - 5 - 60 = 185.
        Assert.Equal((10, 185, 180, 60), At("b"));
        // Of 280 units the heights take 120 and two gaps 10; the 150 left over go to the one that
        // grows, 20 + 150 = 170.
        Assert.Equal((10, 10, 180, 170), At("c"));
        // Counted from the right: 1280 - 60 - 10 - 50 = 1160. With FillsHeight off it keeps its 40
        // and stands in the middle, (100 - 40) / 2 = 30.
        Assert.Equal((1160, 30, 50, 40), At("d"));
        Assert.Equal((1220, 20, 60, 60), At("e"));
        // Three cells and two gaps fill the 320 exactly, so the fourth child begins a new row. The
        // items' own 1 by 1 doesn't count.
        Assert.Equal((220, 670, 100, 50), At("h"));
        Assert.Equal((0, 610, 100, 50), At("i"));

        canvas.Transform.FindBelow("a").SceneObject.Active = false;
        RunFrame();
        Assert.Equal((10, 230, 180, 60), At("b"));
    }

    [Fact]
    public void A_pane_that_fits_its_content_grows_with_the_text_inside()
    {
        Label label = new() { Text = "Run", Size = 20 };
        var canvas = Add(new("canvas")
        {
            new Canvas { ReferenceSize = new(1280, 720) },
            new SceneObject("bubble")
            {
                Pane.At(Align.Center, 0, 0), new FitContent(), new Column { Margin = 8 }, new SceneObject("text") { new Pane(), label }
            },
        });
        RunFrame();
        var bubble = PaneOf(canvas, "bubble");
        float width = bubble.Rect.Width;
        // A line of size 20 is 25 high, and the margin of 8 comes on above and below.
        Assert.Equal(25 + 16, bubble.Rect.Height, .1f);

        label.Text = "Run<br>as fast as you can";
        RunFrame();
        Assert.True(bubble.Rect.Width > width * 2);
        Assert.Equal(50 + 16, bubble.Rect.Height, .1f);
    }

    [Fact]
    public void Groups_fade_what_is_below_them_and_nothing_else()
    {
        static SceneObject Square(Color color) => new("square") { new Pane(), new Image { Color = color } };

        Add(new("canvas")
        {
            new Canvas(), Square(Color.Red),
            new SceneObject("outer")
            {
                Pane.Fill(), new CanvasGroup { Opacity = .5f }, Square(Color.Green),
                new SceneObject("inner") { Pane.Fill(), new CanvasGroup { Opacity = .5f }, Square(Color.Blue) }
            },
            Square(Color.White),
        });
        RunFrame();
        // Opacities multiply on the way down: .5 leaves 128 of 255, .5 * .5 leaves 64. White
        // follows after both groups and must be full again.
        Assert.Equal([new(255, 0, 0, 255), new(0, 255, 0, 128), new(0, 0, 255, 64), new(255, 255, 255, 255)],
            Interface.Drawings[0].Quads.ToArray().Select(q => q.A.Color).Distinct());
    }

    [Theory, InlineData(40), InlineData(1000)]
    public void A_ring_reaches_its_edges_however_large_it_is(float size)
    {
        var ring = Add(
            new("canvas") { new Canvas(), new SceneObject("ring") { Pane.At(Align.Center, size, size), new Image { Radius = size / 2, Line = 5 } } }).Transform
            .FindBelow("ring").Get<Pane>();
        RunFrame();
        var (left, _, width, _) = Pixels(ring);
        var across = Interface.Drawings[0].Quads.ToArray().SelectMany(q => new[] { q.A.Place.X, q.C.Place.X }).ToArray();
        // Min and Max throw on an empty array, so a ring that isn't drawn at all is caught here.
        Assert.True(across.Length > 0);
        Assert.Equal(left, across.Min(), 1f);
        Assert.Equal(left + width, across.Max(), 1f);
    }
}
