namespace Engine;

/// <summary>An element that can be used: pointed at, pressed, selected with a gamepad or the arrow keys.</summary>
public abstract class Control : Behaviour
{
    /// <summary>What shows the colours; null for the graphic on the same object.</summary>
    public Graphic Target { get; set; }

    public bool Interactable { get; set; } = true;

    /// <summary>Multiplied with the target's own colour.</summary>
    public Color Normal = Color.White, Hovered = Color.White, Held = new(.8f, .8f, .8f), Disabled = new(1, 1, 1, .4f);

    /// <summary>Seconds from one colour to the next.</summary>
    public float FadeTime = .1f;

    /// <summary>Whom the selection goes to from here; null for the nearest in that direction.</summary>
    public Control Above, Below, ToLeft, ToRight;

    public bool IsSelected => Interface.Selected == SceneObject;

    public void Select() => Interface.Select(SceneObject);
}

public class Button : Control
{
    public EventList Clicked = new();

    /// <summary>As if it had been clicked.</summary>
    public void Click() { }
}

public class Toggle : Control
{
    public bool IsOn { get; set; }

    /// <summary>Seen while it is on.</summary>
    public Graphic Mark { get; set; }

    /// <summary>Only one of those with the same parent may be on.</summary>
    public bool OneOfMany { get; set; }

    public EventList<bool> Changed = new();

    /// <summary>Without telling anybody.</summary>
    public void SetQuietly(bool on) => IsOn = on;
}

public enum Direction { Right, Left, Up, Down }

public class Slider : Control
{
    public float Least { get; set; }
    public float Most { get; set; } = 1;
    public float Value { get; set; }
    public bool WholeNumbers { get; set; }

    /// <summary>Where the value grows to.</summary>
    public Direction Direction { get; set; }

    /// <summary>Grows with the value, inside its parent.</summary>
    public Pane Bar { get; set; }

    /// <summary>Moves with the value, inside its parent.</summary>
    public Pane Handle { get; set; }

    public EventList<float> Changed = new();

    public void SetQuietly(float value) => Value = value;
}

/// <summary>A handle on a track, as long as the part that is seen.</summary>
public class ScrollBar : Control
{
    /// <summary>From 0 to 1; a bar that goes up is at the top at 1.</summary>
    public float Value { get; set; }

    /// <summary>Length of the handle as a share of the track.</summary>
    public float HandleSize { get; set; } = .2f;
    public Direction Direction { get; set; }
    public Pane Handle { get; set; }

    /// <summary>Rests only at so many places; 0 for everywhere.</summary>
    public int Steps { get; set; }

    public EventList<float> Changed = new();

    public void SetQuietly(float value) => Value = value;
}

/// <summary>Moves a content that is larger than its own pane, by finger, wheel or bars.</summary>
public class ScrollView : Behaviour
{
    public Pane Content { get; set; }
    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;
    public ScrollBar HorizontalBar { get; set; }
    public ScrollBar VerticalBar { get; set; }

    /// <summary>Canvas units for a notch of the wheel.</summary>
    public float WheelSpeed { get; set; } = 80;

    /// <summary>0 at the left and at the bottom, 1 at the right and at the top.</summary>
    public Vector2 Position { get; set; }
}

public class DropDown : Control
{
    public List<string> Options { get; set; } = [];

    /// <summary>The chosen option's index.</summary>
    public int Value { get; set; }

    /// <summary>Shows the chosen one.</summary>
    public Label Caption { get; set; }

    /// <summary>The list that opens, inactive until then: it holds one toggle with a label, which is repeated for every option.</summary>
    public SceneObject Template { get; set; }

    public EventList<int> Changed = new();

    public void SetQuietly(int value) => Value = value;
    public void Open() { }
    public void Close() { }
}

public class TextField : Control
{
    public string Text { get; set; } = "";

    /// <summary>Shows what is typed.</summary>
    public Label Label { get; set; }

    /// <summary>Seen while nothing is typed.</summary>
    public Graphic Hint { get; set; }

    /// <summary>Characters at most; 0 for any number.</summary>
    public int Limit { get; set; }

    public bool IsEditing => false;

    public EventList<string> Changed = new(), Confirmed = new();
}
