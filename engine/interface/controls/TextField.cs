/*
 * Edits a text at a mark, the place where the next character goes. Editing begins by a click or
 * Submit; Edit then applies typed characters and keys through Replace, which moves the mark and
 * sets Text, whose setter cuts, shows and reports the change. Enter, Escape, deselection and
 * disabling all end in StopEditing, which reports the text as confirmed.
 */
namespace Engine;

public class TextField : Control
{
    const float BlinkTime = .5f;

    int mark;
    float editingSince;
    Image markLine;

    /// <summary>Shows what is typed.</summary>
    public Label Label { get; set; }

    /// <summary>Seen while nothing is typed.</summary>
    public Graphic Hint { get; set; }

    /// <summary>Characters at most; 0 for any number.</summary>
    public int Limit { get; set; }

    /// <summary>Called with every change, and with what stands there when the player confirms or leaves.</summary>
    public EventList<string> Changed = new(), Confirmed = new();

    public string Text
    {
        get;
        set
        {
            // Null becomes an empty text. With a Limit of 3, "abcd" becomes "abc"; if that already
            // stood here, nothing is reported.
            value = Limit > 0 && value?.Length > Limit ? value[..Limit] : value ?? "";
            if (field == value) return;

            field = value;
            mark = Math.Min(mark, value.Length);
            ShowText();
            Changed.Call(value);
        }
    } = "";

    public bool IsEditing { get; private set; }

    public void StartEditing()
    {
        if (IsEditing || !IsUsable) return;

        Select();
        IsEditing = true;
        mark = Text.Length;
        editingSince = Time.RealNow;
        ShowMark();
    }

    public void StopEditing()
    {
        if (!IsEditing) return;

        // Cleared before the call, so that a listener which deselects or disables the field
        // doesn't confirm a second time.
        IsEditing = false;
        ShowMark();
        Confirmed.Call(Text);
    }

    internal override bool TakesKeys => IsEditing;

    internal override void Submit() => StartEditing();

    internal override void SelectionChanged()
    {
        base.SelectionChanged();
        if (!IsSelected) StopEditing();
    }

    internal override void Edit()
    {
        foreach (char typed in Input.Typed)
        {
            if (typed == '\b')
            {
                if (mark > 0) Replace(mark - 1, 1, "");
            }
            else if (typed == '\n')
            {
                // Whatever was typed behind the line break in the same pass is dropped, and the
                // keys below aren't looked at.
                StopEditing();
                return;
            }
            else if (!char.IsControl(typed) && (Limit == 0 || Text.Length < Limit)) Replace(mark, 0, typed.ToString());
        }
        if (Input.WasPressed(KeyCode.Delete) && mark < Text.Length) Replace(mark, 1, "");

        int to = Input.WasPressed(KeyCode.LeftArrow) ? mark - 1 : Input.WasPressed(KeyCode.RightArrow) ? mark + 1
            : Input.WasPressed(KeyCode.Home) ? 0 : Input.WasPressed(KeyCode.End) ? Text.Length : mark;
        // At the left end the wish is -1 and is clamped to 0; the blinking still starts anew.
        if (to != mark) (mark, editingSince) = (Math.Clamp(to, 0, Text.Length), Time.RealNow);
        if (Input.WasPressed(KeyCode.Escape)) StopEditing();
        ShowMark();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        ShowText();
    }

    protected override void OnDisable()
    {
        StopEditing();
        base.OnDisable();
    }

    protected override void OnPointerClick(Pointer pointer) => StartEditing();

    void Replace(int at, int count, string by)
    {
        string text = Text.Remove(at, count).Insert(at, by);
        // Set before Text, because the setter clamps the mark to the text it keeps, and listeners
        // of Changed may already set another one.
        mark = at + by.Length;
        editingSince = Time.RealNow;
        Text = text;
    }

    void ShowText()
    {
        if (Label != null) (Label.IsPlain, Label.Text) = (true, Text);
        if (Hint != null) Hint.Enabled = Text.Length == 0;
    }

    void ShowMark()
    {
        if (Label == null) return;
        // Made when editing first begins, and from then on only enabled or disabled.
        if (markLine == null)
        {
            if (!IsEditing) return;

            markLine = new() { TakesPointer = false };
            Label.SceneObject.Add(new SceneObject("Mark") { new Pane(), markLine });
        }

        // Half a second on, half a second off: .7 seconds after the last edit the quotient is 1,
        // which is odd, so the mark is hidden.
        markLine.Enabled = IsEditing && (int)((Time.RealNow - editingSince) / BlinkTime) % 2 == 0;
        if (!markLine.Enabled) return;

        var place = Label.PlaceBehind(mark, Label.Pane.Rect);
        markLine.Color = Label.Color;
        markLine.Pane.Size = new(MathF.Max(place.Height / 16, 1.5f), place.Height);
        markLine.Transform.LocalPosition = new(place.X, place.Center.Y, 0);
    }
}
