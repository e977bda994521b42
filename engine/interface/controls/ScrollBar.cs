namespace Engine;

/// <summary>A handle on a track, as long as the part that is seen.</summary>
public class ScrollBar : Track
{
    /// <summary>Length of the handle as a share of the track.</summary>
    public float HandleSize
    {
        get;
        set
        {
            if (field == value) return;

            field = Math.Clamp(value, 0, 1);
            ShowValue();
        }
    } = .2f;

    /// <summary>Rests only at so many places; 0 for everywhere.</summary>
    public int Steps { get; set; }

    public EventList<float> Changed = new();

    /// <summary>From 0 to 1; a bar that grows upwards is at the top at 1.</summary>
    public float Value
    {
        get => Share;
        set
        {
            float old = Share;
            SetQuietly(value);
            if (Share != old) Changed.Call(Share);
        }
    }

    /// <summary>Without telling anybody.</summary>
    public void SetQuietly(float value) => Share = Steps > 1 ? MathF.Round(Math.Clamp(value, 0, 1) * (Steps - 1)) / (Steps - 1) : value;

    private protected override float Step => Steps > 1 ? 1f / (Steps - 1) : .1f;

    private protected override float HandleShare => HandleSize;

    private protected override void Wish(float share) => Value = share;
}
