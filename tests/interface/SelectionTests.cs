/*
 * Plays keys, gamepads, mouse and typed characters against controls and checks what is selected,
 * what was pressed and what still reaches the game through Input. Buttons lays out four buttons
 * that write their names into the shared clicks, and other canvases are then put over them. The
 * number of key presses matters: with nothing selected the first arrow key takes "a", and with
 * something selected by code the first key only shows it, unless Interface.Select was told
 * forKeys.
 */
namespace HollowHunt.Tests;

public class SelectionTests : SceneTest
{
    static readonly string[] names = ["a", "b", "c", "d"];

    readonly List<string> clicks = [];

    // a b
    // c d
    SceneObject Buttons()
    {
        var canvas = Add(new("canvas") { new Canvas(), Pane.Fill() });
        for (int i = 0; i < names.Length; i++)
        {
            // Each listener needs a variable of its own. The loop has a single i, which is 4 by
            // the time anyone clicks, beyond the end of names.
            string name = names[i];
            Button button = new();
            button.Clicked.AddListener(() => clicks.Add(name));
            canvas.Add(new SceneObject(name) { Pane.At(Align.Center, i % 2 * 300, i / 2 * -100, 200, 60), new Image(), button });
        }
        RunFrame();
        return canvas;
    }

    /// <summary>Two tabs with the wide line of a list below the left one.</summary>
    [Fact]
    public void A_step_to_the_side_leads_to_what_lies_there_and_not_into_what_lies_below()
    {
        var canvas = Add(new("canvas") { new Canvas(), Pane.Fill() });
        // Seen from "theirs", the middle of "line" lies 150 to the right and 60 below, that of
        // "yours" 800 to the right at the same height. The nearest middle would be the wrong
        // answer to a step right.
        foreach (var (name, x, y, width) in new[] { ("theirs", -400, 200, 100), ("line", -250, 140, 400), ("yours", 400, 200, 100) })
            canvas.Add(new SceneObject(name) { Pane.At(Align.Center, x, y, width, 40), new Image(), new Button() });
        RunFrame();
        string From(string name, KeyCode key)
        {
            // With forKeys the very next key moves on instead of only showing the selection.
            Interface.Select(canvas.Transform.Find(name).SceneObject, forKeys: true);
            Tap(key);
            return Interface.Selected.Name;
        }
        Assert.Equal(("yours", "theirs", "line"), (From("theirs", KeyCode.RightArrow), From("yours", KeyCode.LeftArrow), From("theirs", KeyCode.DownArrow)));
        // there is still a way to it where nothing else lies
        canvas.Transform.Find("yours").SceneObject.DestroyNow();
        Assert.Equal("line", From("theirs", KeyCode.RightArrow));
    }

    [Fact]
    public void What_cannot_be_taken_back_is_lit_before_return_takes_it()
    {
        foreach (var button in Buttons().GetAllBelow<Button>()) button.OnlyIfLit = true;
        Tap(KeyCode.DownArrow);
        // Moving the mouse puts the light out, so the first Return only lights "a" again and the
        // second takes it. After another movement Return again adds nothing, and the list still
        // holds a single "a".
        foreach (var (movesMouse, takes) in new[] { (true, ""), (false, "a"), (true, "a") })
        {
            if (movesMouse) Devices.PointAt(Input.MousePosition + Vector2.One);
            RunFrame();
            Tap(KeyCode.Return);
            Assert.Equal(takes, string.Join(' ', clicks));
        }
    }

    [Fact]
    public void Below_something_modal_nobody_hears_the_player()
    {
        Buttons();
        Tap(KeyCode.DownArrow);
        Assert.Equal("a", Interface.Selected.Name);
        Button answer = new();
        int answers = 0, cancelled = 0;
        answer.Clicked.AddListener(() => answers++);
        Modal modal = new();
        modal.Taken.AddListener(() => cancelled++);
        var question = Add(new("question")
        {
            new Canvas { Order = 5 }, Pane.Fill(), modal, new SceneObject("answer") { Pane.At(Align.Center, 900, 0, 90, 60), new Image(), answer }
        });
        RunFrame();

        // This Return presses neither "a" below nor the answer, which would otherwise be counted
        // twice further down.
        Tap(KeyCode.Return);
        Assert.Empty(clicks);
        Tap(KeyCode.DownArrow);
        // Pressed but not released, so that the key is still down when Input is asked and after
        // the question is gone.
        Devices.Press(KeyCode.Return);
        RunFrame();
        Devices.Move(1, GamepadAxis.LeftX, 1);
        RunFrame();
        // The answer has heard Return, but to the game neither key nor stick seems to be touched.
        Assert.Equal((1, false, false, 0f), (answers, Input.AnythingPressed, Input.IsHeld(KeyCode.Return), Gamepad.At(1).Axis(GamepadAxis.LeftX)));
        Tap(KeyCode.Escape);
        Assert.Equal(1, cancelled);

        question.Destroy();
        RunFrame();
        RunFrame();
        // The selection goes back to "a" and Return counts as held again, but a key held since
        // before mustn't click "a", nor the stick, still tilted to the right, lead on to "b".
        Assert.Equal(("a", true, 0), (Interface.Selected.Name, Input.IsHeld(KeyCode.Return), clicks.Count));
    }

    [Fact]
    public void Whoever_presses_a_thing_comes_to_what_can_be_done_with_it_as_far_as_that_can_be_done()
    {
        var canvas = Buttons();
        SceneObject Part(string name) => canvas.GetAllBelow<Button>().Find(button => button.Name == name).SceneObject;
        Crossing does = new() { Way = Direction.Left };
        Part("d").Add(does);
        // LeadsOn is tried in order: "b" can't be used, so pressing "a" leads to "d".
        Part("a").Add(new Crossing { Way = Direction.Right, Other = does, LeadsOn = [Part("b").Get<Control>(), Part("d").Get<Control>()] });
        Part("b").Get<Control>().Interactable = false;
        Tap(KeyCode.DownArrow);
        Tap(KeyCode.Return);
        Assert.Equal(("a", "d"), (string.Join(' ', clicks), Interface.Selected.Name));
        Tap(KeyCode.Return);
        // "d" has a Crossing without LeadsOn, so pressing it leaves the selection where it is.
        Assert.Equal(("a d", "d"), (string.Join(' ', clicks), Interface.Selected.Name));
    }

    [Fact]
    public void A_step_back_leaves_what_came_last_and_means_nothing_else()
    {
        List<string> left = [];
        SceneObject Screen(string name, bool holds = false)
        {
            WayBack way = new() { HoldsSelection = holds };
            var screen = Add(new(name)
            {
                new Canvas(), way, new SceneObject(name + "'s button") { Pane.At(Align.Center, left.Count * 30, 0, 200, 60), new Image(), new Button() }
            });
            // Only takes the screen away and notes its name, so the order in left is the order of
            // leaving.
            way.Taken.AddListener(() =>
            {
                left.Add(name);
                screen.Active = false;
            });
            RunFrame();
            return screen;
        }
        Buttons();
        Tap(KeyCode.DownArrow);
        Screen("bag");
        Screen("window", holds: true);
        // whoever chooses by keys has something selected there at once
        RunFrame();
        Assert.Equal("window's button", Interface.Selected.Name);

        Devices.Press(1, GamepadButton.B);
        RunFrame();
        // One press of B takes only the window, which came last, and the game hears nothing of it.
        Assert.Equal(("window", false, false), (string.Join(' ', left), Input.AnythingPressed, Input.IsHeld(KeyCode.JoystickButton1)));
        Devices.Release(1, GamepadButton.B);
        Tap(KeyCode.Escape);
        // With both screens gone the selection is back where it was before the first one came.
        Assert.Equal(("window bag", "a"), (string.Join(' ', left), Interface.Selected.Name));
        Devices.Press(KeyCode.Escape);
        RunFrame();
        // Nothing is left to step back from, so Escape now belongs to the game. It is asked in the
        // same frame, as WasPressed tells only of that one.
        Assert.True(Input.WasPressed(KeyCode.Escape));
    }

    [Fact]
    public void What_lies_below_a_panel_is_not_pressed_by_keys()
    {
        Buttons();
        Tap(KeyCode.DownArrow);
        var panel = Add(new("panel")
        {
            new Canvas { Order = 5 }, Pane.Fill(), new Image(), new SceneObject("answer") { Pane.At(Align.Center, 900, 0, 90, 60), new Image(), new Button() }
        });
        RunFrame();
        // "a" was selected before the panel came, but its image now covers everything, and a
        // covered button isn't pressed.
        Tap(KeyCode.Return);
        Assert.Empty(clicks);
        Tap(KeyCode.RightArrow);
        Assert.Equal("answer", Interface.Selected.Name);

        panel.Destroy();
        RunFrame();
        // The selected "answer" went with the panel, so this key starts anew at "a". Had it moved
        // on from "a", "c" would be clicked.
        Tap(KeyCode.DownArrow);
        Tap(KeyCode.Return);
        Assert.Equal(["a"], clicks);
    }

    [Fact]
    public void Arrow_keys_and_gamepads_walk_over_the_controls_and_press_them()
    {
        var canvas = Buttons();
        canvas.Transform.FindBelow("d").Get<Button>().Interactable = false;
        List<string> way = [];
        foreach (var key in (ReadOnlySpan<KeyCode>)[KeyCode.DownArrow, KeyCode.RightArrow, KeyCode.RightArrow, KeyCode.DownArrow, KeyCode.UpArrow])
        {
            Tap(key);
            way.Add(Interface.Selected.Name);
        }
        // below b lies a disabled one, so the way down leads to c
        Assert.Equal("a b b c a", string.Join(' ', way));

        // -1 on LeftY is down, from "a" to "c".
        Devices.Move(1, GamepadAxis.LeftY, -1);
        RunFrame();
        Devices.Press(1, GamepadButton.A);
        RunFrame();
        Assert.Equal(["c"], clicks);
    }

    [Fact]
    public void Two_players_choose_and_point_on_their_own()
    {
        SceneObject Menu(int player, float x)
        {
            SceneObject canvas = new($"menu {player}") { new Canvas { Player = player, ReferenceSize = new(1280, 720) } };
            for (int i = 0; i < 2; i++)
            {
                string name = $"{player}{(char)('a' + i)}";
                Button button = new();
                button.Clicked.AddListener(() => clicks.Add(name));
                canvas.Add(new SceneObject(name) { Pane.At(Align.Center, x, i * -100, 200, 60), new Image(), button });
            }
            return Add(canvas);
        }
        Menu(0, -300);
        Menu(1, 300);
        Seat first = Seat.Of(0), second = Seat.Of(1);
        foreach (int pad in (int[])[1, 2]) Devices.Connect(pad, "Pad");
        // Pad 2 now works for the second player, while pad 1 and the keyboard stay with the first.
        second.Deal(this, gamepad: 2);
        RunFrame();

        void Push(int pad, float y)
        {
            Devices.Move(pad, GamepadAxis.LeftY, y);
            RunFrame();
            // The stick has to be seen in the middle for a frame, or the next push would be no new
            // step.
            Devices.Move(pad, GamepadAxis.LeftY, 0);
            RunFrame();
        }
        Push(2, -1);
        Push(2, -1);
        Tap(KeyCode.DownArrow);
        // Two pushes show "1a" and then lead to "1b"; the single key only brings the first player
        // to "0a".
        Assert.Equal(("0a", "1b"), (first.Selected.Name, second.Selected.Name));

        Devices.Press(2, GamepadButton.A);
        RunFrame();
        Devices.Press(1, GamepadButton.A);
        RunFrame();
        Assert.Equal("1b 0a", string.Join(' ', clicks));

        // each pointer reaches its own menu alone
        clicks.Clear();
        Vector2 leftButton = new(340, 360), rightButton = new(940, 360);
        foreach (var place in (Vector2[])[leftButton, rightButton])
        {
            // Both players click at both places, four clicks in all, but only the one on the
            // player's own menu counts: the mouse on the left, the second pointer on the right.
            second.PointsAt = place;
            // Up, down and up again, a frame each, so that a full click is seen.
            foreach (bool down in (bool[])[false, true, false])
            {
                second.Presses = down;
                RunFrame();
            }
            Devices.PointAt(place);
            RunFrame();
            Tap(KeyCode.Mouse0);
        }
        Assert.Equal("0a 1a", string.Join(' ', clicks));
        Assert.Equal("1a", second.Selected.Name);
    }

    [Fact]
    public void Only_one_control_lights_up_whether_keys_or_the_mouse_choose()
    {
        var canvas = Buttons();
        // Without fading a tint is there at once, and with gray as the normal colour white can
        // only mean lit.
        foreach (var button in canvas.GetAllBelow<Button>()) (button.FadeTime, button.Normal) = (0, Color.Gray);
        string Lit() => string.Join(' ', canvas.GetAllBelow<Button>().Where(b => b.Get<Image>().Tint == Color.White).Select(b => b.Name));

        Devices.PointAt(new(640, 360));
        RunFrame();
        Assert.Equal("a", Lit());
        Tap(KeyCode.DownArrow);
        Tap(KeyCode.DownArrow);
        // The mouse still rests on "a", but the keys came last and so they decide.
        Assert.Equal("c", Lit());
        // One pixel is enough: it is the movement that gives the choice back to the mouse, not the
        // place.
        Devices.PointAt(new(641, 360));
        RunFrame();
        Assert.Equal("a", Lit());
    }

    [Fact]
    public void Keys_that_steer_the_body_don_t_reach_the_interface()
    {
        Buttons();
        Interface.Select(Scenes.FindObject("a"));
        // A locked cursor is the sign that the player steers the body.
        Screen.Cursor = Cursor.Locked;
        Tap(KeyCode.DownArrow);
        Tap(KeyCode.Return);
        Assert.Equal("a", Interface.Selected.Name);
        Assert.Empty(clicks);
    }

    [Fact]
    public void Keys_scroll_a_list_and_stay_on_a_panel_that_lies_over_everything()
    {
        Buttons();
        SceneObject content = new("content")
        {
            new Pane { AnchorMin = new(0, 1), AnchorMax = Vector2.One, Pivot = new(.5f, 1), Size = default }, new Column(), new FitContent { Width = false }
        };
        for (int i = 0; i < 6; i++) content.Add(new SceneObject("item " + i) { Pane.At(Align.Center, 100, 100), new Image(), new Button() });
        ScrollView view = new() { Content = content.Get<Pane>() };
        Add(new("over")
        {
            new Canvas { Order = 1 }, new SceneObject("veil") { Pane.Fill(), new Image() },
            new SceneObject("list") { Pane.At(Align.Center, 100, 250), view, new SceneObject("window") { Pane.Fill(), new Image(), new Mask(), content } },
        });
        RunFrame();
        for (int i = 0; i < 8; i++) Tap(KeyCode.DownArrow);
        // The first of the eight presses takes item 0, five lead to item 5 and the last two find
        // nothing further.
        Assert.Equal(("item 5", 0), (Interface.Selected.Name, view.VerticalPosition));
        // To the right there are only buttons under the veil, so the selection must stay in the
        // list.
        Tap(KeyCode.RightArrow);
        for (int i = 0; i < 3; i++) Tap(KeyCode.UpArrow);
        Assert.Equal("item 2", Interface.Selected.Name);
        // with room for its frame
        Assert.Equal(1 - 192 / 350f, view.VerticalPosition, .01f);
    }

    /// <summary>The last row lies hidden until he comes to it, and holds only one.</summary>
    [Fact]
    public void From_each_column_of_a_list_keys_lead_through_all_its_rows_before_they_leave_it()
    {
        SceneObject content = new("content")
        {
            new Pane { AnchorMin = new(0, 1), AnchorMax = Vector2.One, Pivot = new(.5f, 1), Size = default }, new Grid { Cell = new(90, 100), Columns = 3 },
            new FitContent { Width = false }
        };
        for (int i = 0; i < 7; i++) content.Add(new SceneObject("item " + i) { new Pane(), new Image(), new Button() });
        Add(new("page")
        {
            new Canvas(),
            new SceneObject("list")
            {
                Pane.At(Align.Center, 300, 200), new ScrollView { Content = content.Get<Pane>() },
                new SceneObject("window") { Pane.Fill(), new Image(), new Mask(), content }
            },
            new SceneObject("back") { Pane.At(Align.Center, 0, -140, 300, 40), new Image(), new Button() },
        });
        RunFrame();
        // Item 2 ends the first row of three. Below it come item 5 and then a row with item 6
        // alone, at the far left.
        content.GetAllBelow<Button>()[2].Select();
        List<string> way = [];
        // Only shows the selection, so it isn't written down in way.
        Tap(KeyCode.DownArrow);
        foreach (var key in new[] { KeyCode.DownArrow, KeyCode.DownArrow, KeyCode.DownArrow, KeyCode.DownArrow, KeyCode.UpArrow })
        {
            Tap(key);
            way.Add(Interface.Selected.Name);
        }
        // Item 6 is reached though it isn't in the same column, and only then comes "back". Up
        // from there leads to the middle column, to item 4, as "back" stands in the middle.
        Assert.Equal(["item 5", "item 6", "back", "back", "item 4"], way);
        content.GetAllBelow<Button>()[0].Select();
        // Scrolled to the top, the hidden last row lies 100 to 200 below the middle of the page,
        // with its centre even lower than that of "back". Down must not lead into it.
        content.GetAbove<ScrollView>().VerticalPosition = 1;
        Scenes.FindAll<Button>().Find(static button => button.Name == "back").Select();
        Tap(KeyCode.DownArrow);
        Assert.Equal("back", Interface.Selected.Name);
    }

    [Fact]
    public void A_slider_takes_keys_along_its_way_and_follows_the_mouse()
    {
        Slider slider = new() { Most = 10, WholeNumbers = true, Value = 5 };
        List<float> told = [];
        // Listens only after the value is set, so the 5 isn't told.
        slider.Changed.AddListener(told.Add);
        Add(new("canvas") { new Canvas { ReferenceSize = new(1280, 720) }, new SceneObject("slider") { Pane.At(Align.Center, 200, 20), new Image(), slider } });
        RunFrame();
        slider.Select();
        Tap(KeyCode.RightArrow);
        Tap(KeyCode.RightArrow);
        // The slider begins at 640 - 100 = 540, so 579 is 39 of 200 along: 1.95, rounded to 2.
        Devices.PointAt(new(640 - 61, 360));
        Devices.Press(KeyCode.Mouse0);
        RunFrame();
        // Far beyond the right end at 740, but the button is still held, so the slider follows and
        // stops at Most.
        Devices.PointAt(new(900, 360));
        RunFrame();
        // the first key only shows where one is
        Assert.Equal([6, 2, 10], told);
    }

    [Fact]
    public void A_drop_down_opens_a_list_and_takes_the_choice()
    {
        SceneObject template = new("list")
        {
            Pane.At(Align.Center, 0, -100, 200, 200), new Column(),
            new SceneObject("item")
            {
                Pane.At(Align.Center, 200, 40), new Image(), new Toggle { OneOfMany = true }, new SceneObject("text") { Pane.Fill(), new Label() }
            },
        };
        // The template itself must not show; what opens is a list made after it.
        template.Active = false;
        Label caption = new();
        DropDown choice = new() { Options = ["Low", "Medium", "High"], Template = template, Caption = caption };
        Add(new("canvas")
        {
            new Canvas { ReferenceSize = new(1280, 720) },
            new SceneObject("choice") { Pane.At(Align.Center, 200, 40), new Image(), choice, new SceneObject("caption") { Pane.Fill(), caption }, template }
        });
        RunFrame();
        // The value starts at 0, and the caption must tell so before anyone has chosen.
        Assert.Equal("Low", caption.Text);

        void Click(float y)
        {
            Devices.PointAt(new(640, y));
            Devices.Press(KeyCode.Mouse0);
            Devices.Release(KeyCode.Mouse0);
            RunFrame();
            RunFrame();
        }

        Click(360);
        Assert.True(choice.IsOpen);
        // the list is 200 high and its middle lies 100 below
        Click(360 - 20 - 40 * 2);
        // So its top is at 360, and the third item's middle is half an item and two whole ones
        // below that, at 260.
        Assert.Equal((2, "High", false), (choice.Value, caption.Text, choice.IsOpen));
        Click(360);
        // A click beside the open list closes it and leaves the value alone.
        Click(700);
        Assert.Equal((2, false), (choice.Value, choice.IsOpen));
    }

    [Fact]
    public void A_text_field_takes_what_is_typed_as_it_is()
    {
        Label label = new();
        TextField field = new() { Label = label, Limit = 6 };
        Add(new("canvas")
        {
            new Canvas(), new SceneObject("field") { Pane.At(Align.Center, 200, 40), new Image(), field, new SceneObject("text") { Pane.Fill(), label } }
        });
        RunFrame();
        field.StartEditing();
        foreach (char typed in "<b>x") Devices.Type(typed);
        RunFrame();
        // The caret goes in front of the "x", so the backspace takes the ">" and leaves "<bx".
        Tap(KeyCode.LeftArrow);
        Devices.Type('\b');
        // Three characters fit before the limit of 6 is reached: "y", "z" and "1" go in at the
        // caret and the "2" is dropped.
        foreach (char typed in "yz12") Devices.Type(typed);
        RunFrame();
        Assert.Equal("<byz1x", field.Text);
        // Were "<b" taken for the start of a tag, the label would show less than was typed.
        Assert.True(label.Measure().X > new Label { Text = "byz" }.Measure().X);

        // Editing ends with the selection, at once and without a frame.
        Interface.Select(null);
        Assert.False(field.IsEditing);
    }
}
