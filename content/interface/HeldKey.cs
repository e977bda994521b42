namespace HollowHunt;

/// <summary>Ends what Escape only pauses, a talk or a flight: by a key that has to be held, by B, or by a click on it.</summary>
public class HeldKey : Behaviour
{
    const KeyCode Key = KeyCode.Backspace;
    const float Seconds = .5f;

    public EventList taken;
    public Label letter, words;
    public Pane bar;
    /// <summary>With the key, and with the button, which only needs a press.</summary>
    public string hold, press;

    readonly actionInputDelaySystem delay = new() { actionDelay = Seconds };
    float held;

    public static SceneObject Make(string hold, string press, Pane place, EventList taken)
    {
        var key = Pieces.Key("");
        var words = Pieces.Words(hold, Look.SmallSize, Look.Texts, Look.Bone);
        Pane bar = new() { AnchorMin = Vector2.Zero, AnchorMax = new(0, 0), Pivot = Vector2.Zero, Size = new(0, 4) };
        key.Add(new SceneObject("Held") { bar, new LayoutSize { IgnoredByLayout = true }, new Image { Color = Look.Flame, Radius = 2, TakesPointer = false } });
        return new("Leaves")
        {
            place, new CanvasGroup(), new HiddenWhilePaused(), new Row { Gap = 12, Align = Align.Right },
            new Image { Color = Color.Clear }, new Button { OnlyForPointer = true, Clicked = taken },
            new HeldKey { taken = taken, letter = key.GetBelow<Label>(inactiveToo: true), words = words, bar = bar, hold = hold, press = press },
            key, new SceneObject("Words") { new Pane(), words }
        };
    }

    protected override void OnCreate()
    {
        delay.actionEvent = taken;
        SceneObject.Add(delay);
    }

    protected override void OnDisable()
    {
        held = 0;
        delay.inpuSetPressedUpState();
    }

    protected override void OnFrame()
    {
        var seat = Interface.SeatOf(SceneObject);
        letter.Text = seat.GamepadInHand ? "B" : inputManager.Readable(Key.ToString());
        words.Text = seat.GamepadInHand ? press : hold;
        bool isHeld = Time.Scale != 0 && seat.HasKeyboard && Input.IsHeld(Key);
        held = isHeld ? held + Time.FrameTime : 0;
        bar.AnchorMax = new(Math.Clamp(held / Seconds, 0, 1), 0);
        if (isHeld) delay.inputSetPressedDownState();
        else delay.inpuSetPressedUpState();
    }
}
