/*
 * Checks who gets the pointer when elements overlap, are masked, faded, dragged or stand in the
 * world, and that an interface at rest costs nothing. Buttons made by Square, Tellers and the Bell
 * write into one shared story in the order things happen; AssertStory compares it and empties it,
 * so an expectation covers only what came since the last one. The Canvas helper sets a reference
 * of 1280 by 720, which makes units and pixels the same on a screen of that size.
 */
namespace HollowHunt.Tests;

public class PointerTests : SceneTest
{
    readonly List<string> story = [];

    sealed class Teller(List<string> story) : Behaviour
    {
        /// <summary>
        /// Without a list handed over it tells into a fresh one, so a test that wants to read along
        /// must pass story.
        /// </summary>
        public Teller() : this([]) { }

        protected override void OnPointerEnter(Pointer pointer) => story.Add("enter " + Name);
        protected override void OnPointerExit(Pointer pointer) => story.Add("exit " + Name);
    }

    SceneObject Square(string name, float x = 0, Component extra = null)
    {
        Button button = new();
        button.Clicked.AddListener(() => story.Add(name));
        SceneObject square = new(name) { Pane.At(Align.Center, x, 0, 100, 100), new Image(), button };
        if (extra is not null) square.Add(extra);
        return square;
    }

    static SceneObject Canvas(params SceneObject[] elements) => Add(new("canvas") { new Canvas { ReferenceSize = new(1280, 720) }, elements });

    static void Click(float x, float y = 0)
    {
        // The offsets count from the middle of the screen, as those of Align.Center do. Press and
        // release both come before the first frame, so even a click that short must be noticed.
        Devices.PointAt(new(640 + x, 360 + y));
        Devices.Press(KeyCode.Mouse0);
        Devices.Release(KeyCode.Mouse0);
        RunFrame();
        RunFrame();
    }

    void AssertStory(string expected)
    {
        Assert.Equal(expected, string.Join(", ", story));
        story.Clear();
    }

    [Fact]
    public void The_foremost_element_takes_the_click()
    {
        var canvas = Canvas(Square("back"), Square("front", 50));
        RunFrame();
        // "back" covers -50 to 50 and "front" 0 to 100, so 20 hits both and -20 only "back".
        Click(20);
        AssertStory("front");
        Click(-20);
        AssertStory("back");

        // Later children lie in front, so moving the first one to index 1 brings it forward.
        canvas.Transform.Children[0].SiblingIndex = 1;
        RunFrame();
        Click(20);
        AssertStory("back");

        Add(new("over") { new Canvas { Order = 1, ReferenceSize = new(1280, 720) }, Square("above all") });
        RunFrame();
        Click(20);
        AssertStory("above all");
        Assert.True(Interface.HasPointer);
        Assert.False(Interface.IsAt(new(10, 10)));
    }

    /// <summary>
    /// Invisible or not taking the pointer, a group lets the click through to "back". One that is
    /// only not interactable still covers it, so nobody is clicked.
    /// </summary>
    [Theory]
    [InlineData(0, true, true, "back")]
    [InlineData(.1f, true, true, "front")]
    [InlineData(1, false, true, "back")]
    [InlineData(1, true, false, "")]
    public void A_group_decides_who_takes_the_pointer(float opacity, bool takesPointer, bool interactable, string expected)
    {
        Canvas(Square("back"), new SceneObject("group")
        {
            Pane.Fill(), new CanvasGroup { Opacity = opacity, TakesPointer = takesPointer, Interactable = interactable }, Square("front")
        });
        RunFrame();
        Click(0);
        AssertStory(expected);
    }

    [Fact]
    public void An_element_without_width_shows_nothing_takes_nothing_and_comes_back()
    {
        var canvas = Canvas(Square("flat"));
        var flat = canvas.Transform.Children[0];
        flat.LocalScale = new(0, 1, 1);
        RunFrame();
        Assert.True(Interface.Drawings[0].Quads.IsEmpty);
        Click(0);
        AssertStory("");

        flat.LocalScale = Vector3.One;
        RunFrame();
        Click(0);
        AssertStory("flat");
    }

    [Fact]
    public void A_mask_hides_what_reaches_beyond_it_from_the_eye_and_from_the_pointer()
    {
        Canvas(new SceneObject("round window") { Pane.At(Align.Center, 100, 100), new Mask { Round = true }, Square("seen", 20) });
        RunFrame();
        // All three hit the square, which reaches from -30 to 70, but the window's radius is 50.
        // 60 lies beyond it, and so does (45, 45) at a distance of 63.6, though it is inside the
        // window's bounding square.
        Click(40);
        Click(60);
        Click(45, 45);
        AssertStory("seen");
        foreach (var quad in Interface.Drawings[0].Quads)
            Assert.True(Vector2.Distance(quad.C.Place, new(640, 360)) < 50.1f);
    }

    [Fact]
    public void The_pointer_enters_and_leaves_an_object_with_all_that_hangs_on_it()
    {
        var outer = Square("outer", 0, new Teller(story));
        outer.Add(new SceneObject("inner") { Pane.At(Align.Left, 50, 100), new Image(), new Teller(story) });
        Canvas(outer);
        RunFrame();
        // "inner" covers the left half of "outer". Going from 20 to -20 gives no "exit outer",
        // because a child counts as part of its parent; on the way out the inner one is told
        // first.
        foreach (float x in (ReadOnlySpan<float>)[-200, 20, -20, -200])
        {
            Devices.PointAt(new(640 + x, 360));
            RunFrame();
        }
        AssertStory("enter outer, enter inner, exit inner, exit outer");

        // The middle is exactly the right edge of "inner", which no longer counts as inside.
        Devices.PointAt(new(640, 360));
        RunFrame();
        Screen.Cursor = Cursor.Locked;
        RunFrame();
        AssertStory("enter outer, exit outer");
    }

    [Fact]
    public void Dragging_a_list_moves_it_and_clicks_nothing()
    {
        SceneObject content = new("content")
        {
            new Pane { AnchorMin = new(0, 1), AnchorMax = Vector2.One, Pivot = new(.5f, 1), Size = default }, new Column(), new FitContent { Width = false }
        };
        for (int i = 0; i < 10; i++) content.Add(Square("item " + i));
        ScrollView view = new() { Content = content.Get<Pane>() };
        Canvas(new SceneObject("view") { Pane.At(Align.Center, 100, 300), new Image(), new Mask(), view, content });
        RunFrame();
        // 1 is the top of the list and 0 its end.
        Assert.Equal(1, view.VerticalPosition);

        Click(0, 100);
        AssertStory("item 0");
        Devices.Touch(1, TouchPhase.Began, new(640, 360));
        RunFrame();
        for (int i = 1; i <= 7; i++)
        {
            Devices.Touch(1, TouchPhase.Moved, new(640, 360 + i * 50));
            RunFrame();
        }
        // The finger rests before it lifts, so what is checked is the way it went and not its
        // speed at the end.
        Run(.1f);
        Devices.Touch(1, TouchPhase.Ended, new(640, 710));
        RunFrame();
        AssertStory("");
        // Ten items of 100 in a view of 300 leave 700 to scroll, and 7 * 50 = 350 is half of that.
        Assert.Equal(.5f, view.VerticalPosition, .03f);

        view.VerticalPosition = 0;
        RunFrame();
        Click(0, -100);
        AssertStory("item 9");
        // Only the first two stay, 200 high in a view of 300. The list stood at its end and must
        // come back to the top, where the click finds item 0.
        for (int i = 0; i < 20; i++) content.Transform.Children[i / 2].SceneObject.Active = i / 2 < 2;
        RunFrame();
        Click(0, 100);
        AssertStory("item 0");
    }

    [Fact]
    public void A_board_in_the_world_is_clicked_through_the_camera()
    {
        Add(new("camera") { new Camera() });
        SceneObject board = new("board") { new Canvas { Space = CanvasSpace.World }, new Pane { Size = new(1000, 600) }, Square("key", 100) };
        board.Transform.LocalPosition = new(0, 0, 2);
        // 1000 units become 1 in the world, so the key's offset of 100 becomes the .1 asked of the
        // camera below.
        board.Transform.LocalScale = new(.001f);
        Add(board);
        RunFrame();
        var key = Camera.Main.WorldToScreen(new(.1f, 0, 2));
        Click(key.X - 640, key.Y - 360);
        // 40 pixels further right is off the key, so it is told only once.
        Click(key.X - 640 + 40, key.Y - 360);
        AssertStory("key");
    }

    [Fact]
    public void Things_in_the_scene_feel_the_pointer_where_no_element_covers_them()
    {
        Add(new("camera") { new Camera() });
        SceneObject lever = new("lever") { new BoxCollider(), new Teller(story), new PointerEvents { Clicked = { new Bell(story).Ring } } };
        lever.Transform.LocalPosition = new(0, 0, 5);
        Add(lever);
        RunFrame();
        Click(0);
        AssertStory("enter lever, ring");

        Canvas(Square("cover"));
        RunFrame();
        Click(0);
        // The mouse hasn't moved; the new element alone takes it away from the lever.
        AssertStory("exit lever, cover");
    }

    sealed class Bell(List<string> story) : Behaviour
    {
        public void Ring() => story.Add("ring");
    }

    [Fact]
    public void An_interface_at_rest_is_not_drawn_anew_and_allocates_nothing()
    {
        // as the display of a character who walks about
        var walker = Add(new("walker"));
        SceneObject canvas = new("canvas") { new Canvas(), Enumerable.Range(0, 50).Select(i => Square("square " + i, i * 5)) };
        walker.Add(canvas);
        // Whatever is allocated only once at the start should be over before the count begins.
        Run(1);
        int version = Interface.Drawings[0].Version;
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++)
        {
            // The canvas hangs on the walker and moves along in the scene, yet its place on the
            // screen stays the same, so the version must too.
            walker.Transform.Position += new Vector3(.1f, 0, .3f);
            GameLoop.Frame(1 / 60f);
            _ = Interface.Drawings;
        }
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.Equal(version, Interface.Drawings[0].Version);

        // The counterpart: a change to one element has to raise a new version, or the picture
        // would go stale.
        canvas.Transform.Children[7].LocalScale *= 1.1f;
        RunFrame();
        Assert.NotEqual(version, Interface.Drawings[0].Version);
    }
}
