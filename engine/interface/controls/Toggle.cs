/*
 * Holds a state that is on or off and shows it by enabling a mark. Clicks and Submit go through
 * IsOn, which reports a change and then switches off siblings that are OneOfMany too; SetQuietly
 * does neither.
 */
namespace Engine;

public class Toggle : Control
{
    [Setting] bool isOn;

    /// <summary>Seen while it is on.</summary>
    public Graphic Mark { get; set; }

    /// <summary>Of those with the same parent only one is on, and no click switches that off.</summary>
    public bool OneOfMany { get; set; }

    public EventList<bool> Changed = new();

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value) return;

            SetQuietly(value);
            // Runs before the siblings go off, so a listener may still find two of them on.
            Changed.Call(value);
            if (value && OneOfMany) SwitchOthersOff();
        }
    }

    /// <summary>Without telling anybody.</summary>
    public void SetQuietly(bool on)
    {
        isOn = on;
        ShowMark();
    }

    internal override void Submit() => IsOn = OneOfMany || !isOn;

    protected override void OnEnable()
    {
        base.OnEnable();
        ShowMark();
    }

    protected override void OnPointerClick(Pointer pointer)
    {
        if (pointer.Button == KeyCode.Mouse0 && IsUsable) Submit();
    }

    void ShowMark()
    {
        if (Mark != null) Mark.Enabled = isOn;
    }

    void SwitchOthersOff()
    {
        if (Transform?.Parent is not { } parent) return;

        // A sibling that goes off reports its own change but doesn't lead back here, since only
        // switching on does.
        foreach (var sibling in parent.Children)
            if (sibling.Get<Toggle>() is { OneOfMany: true } other && other != this) other.IsOn = false;
    }
}
