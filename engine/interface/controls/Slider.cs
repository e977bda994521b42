/*
 * Turns a share of the track into a number between two ends and back. Input reaches Wish as a
 * share and sets Value; SetQuietly stores the number and works out the share, which redraws handle
 * and bar. Changed follows only if the fitted value differs.
 */
namespace Engine;

public class Slider : Track
{
    [Setting] float value;

    public float Least
    {
        get;
        set
        {
            field = value;
            SetQuietly(this.value);
        }
    }

    public float Most
    {
        get;
        set
        {
            field = value;
            SetQuietly(this.value);
        }
    } = 1;

    public bool WholeNumbers { get; set; }

    /// <summary>Grows with the value, inside its parent.</summary>
    public Pane Bar { get; set; }

    public EventList<float> Changed = new();

    public float Value
    {
        get => Fitting(value);
        set
        {
            float old = Value;
            SetQuietly(value);
            if (Value != old) Changed.Call(Value);
        }
    }

    /// <summary>Without telling anybody.</summary>
    public void SetQuietly(float value)
    {
        this.value = value;
        Share = Maths.Share(Least, Most, Value);
    }

    /// <summary>
    /// With whole numbers from 0 to 10 a step is .1 of the way, which is exactly one number.
    /// </summary>
    private protected override float Step => WholeNumbers && Most > Least ? 1 / (Most - Least) : .1f;

    private protected override void Wish(float share) => Value = Least + (Most - Least) * Math.Clamp(share, 0, 1);

    private protected override void ShowValue()
    {
        base.ShowValue();
        Span(Bar, 0, Share);
    }

    // kept as it was told, since an initialiser may tell the ends later
    float Fitting(float wished)
    {
        // Least is applied last, so it wins when the ends are crossed.
        float held = MathF.Max(MathF.Min(wished, Most), Least);
        return WholeNumbers ? MathF.Round(held) : held;
    }
}
