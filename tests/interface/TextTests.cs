/*
 * Checks how text is measured, wrapped, shrunk, translated and placed in the world. The measuring
 * tests ask a Label for its size and need no frame, while the drawing tests add objects, run a
 * frame and read the quads from Interface.Drawings. They look at the first drawing, so each of
 * them puts a single text into its scene.
 */
namespace HollowHunt.Tests;

public class TextTests : SceneTest
{
    [Fact]
    public void Tags_take_no_room_and_break_lines()
    {
        Label plain = new() { Text = "Run now", Size = 40 };
        var size = plain.Measure();
        // A line is 1.25 times as high as the text size: 40 gives 50 here, and 20 gives 25 in the
        // next test.
        Assert.Equal(50, size.Y);
        Assert.InRange(size.X, 100, 200);
        Assert.Equal(size, new Label { Text = "<color=#ff0000>Run</color> now", Size = 40 }.Measure());
        Assert.True(new Label { Text = "<b>Run</b> now", Size = 40 }.Measure().X >= size.X);
        Assert.Equal(100, new Label { Text = "Run<br>now", Size = 40 }.Measure().Y);
        // what is no tag is text
        Assert.True(new Label { Text = "a < b", Size = 40 }.Measure().X > new Label { Text = "a  b", Size = 40 }.Measure().X);
    }

    [Fact]
    public void Long_texts_go_on_in_the_next_line_and_long_words_are_broken()
    {
        Label label = new() { Text = "It hears you breathe", Size = 20 };
        float whole = label.Measure().X;
        // At six tenths of its width the text needs a second line, 2 * 25 = 50; at its exact width
        // it must still fit in one.
        var wrapped = label.Measure(whole * .6f);
        Assert.Equal(50, wrapped.Y);
        Assert.InRange(wrapped.X, whole * .3f, whole * .6f);
        Assert.Equal(25, label.Measure(whole).Y);

        label.Text = "Aaaaaaaaaaaaaaaaaaaaaaah";
        Assert.True(label.Measure(60).Y >= 75);
        label.Wraps = false;
        Assert.Equal(25, label.Measure(60).Y);
    }

    [Fact]
    public void A_text_that_may_shrink_stays_inside_its_pane()
    {
        Label label = new() { Text = "A name that is far too long for its plate", Size = 60, LeastSize = 8 };
        Add(new("canvas") { new Canvas { ReferenceSize = new(1280, 720) }, new SceneObject("plate") { Pane.At(Align.Center, 300, 60), label } });
        RunFrame();
        // The plate of 300 by 60 in the middle of 1280 by 720, with one unit of tolerance on every
        // side. The text has 32 letters besides its spaces, so more than 30 quads show that it
        // shrank and was not cut off.
        Rect plate = new(640 - 151, 360 - 31, 302, 62);
        Assert.True(Interface.Drawings[0].Quads.Length > 30);
        foreach (var quad in Interface.Drawings[0].Quads)
            Assert.True(plate.Contains(quad.A.Place) && plate.Contains(quad.C.Place), $"{quad.A.Place} {quad.C.Place}");
    }

    [Fact]
    public void A_missing_font_is_replaced_and_said()
    {
        var font = Font.Find("No such font.ttf");
        Assert.True(new Label { Text = "Still here", Font = font }.Measure().X > 50);
        AssertLogged("No such font.ttf");
    }

    [Fact]
    public void Signs_that_were_seen_already_speak_another_language_once_it_is_chosen()
    {
        Add(new("sign") { new WorldText { Text = "EXIT", Size = .5f } });
        int Letters() => Interface.Drawings[0].Quads.Length;
        RunFrame();
        Assert.Equal(4, Letters());
        Label.Translator = (text, _) => text == "EXIT" ? "SORTIE" : text;
        RunFrame();
        Assert.Equal(6, Letters());
        // Translator is static and would otherwise go on translating in later tests.
        Label.Translator = null;
    }

    [Fact]
    public void A_text_in_the_world_stands_about_its_object_and_can_turn_to_the_camera()
    {
        SceneObject camera = new("camera") { new Camera() };
        // The camera is turned a quarter about Y, so a sign that faces it must be wide along Z and
        // flat in X.
        camera.Transform.LocalAngles = new(0, 90, 0);
        Add(camera);
        SceneObject sign = new("sign") { new WorldText { Text = "EXIT", Size = .5f } };
        sign.Transform.LocalPosition = new(3, 2, 1);
        Add(sign);
        RunFrame();

        Box Shown()
        {
            var drawing = Interface.Drawings[0];
            Assert.Equal((CanvasSpace.World, 4), (drawing.Space, drawing.Quads.Length));
            var toWorld = drawing.ToWorld;
            return Box.Around([.. drawing.Quads.ToArray().SelectMany(q => new[] { q.A.Place, q.C.Place }).Select(p => Vector3.Transform(new(p, 0), toWorld))]);
        }

        Assert.True(Vector3.Distance(Shown().Center, new(3, 2, 1)) < .05f);
        Assert.InRange(Shown().Size.Y, .2f, .5f);
        Assert.True(Shown().Size is { X: > .5f, Z: < 1e-3f } && sign.Get<WorldText>().Bounds.Grown(.02f).Contains(Shown().Max));
        sign.Get<WorldText>().FacesCamera = true;
        Assert.True(Shown().Size is { X: < 1e-3f, Z: > .5f });
    }
}
