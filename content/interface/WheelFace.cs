namespace HollowHunt;

/// <summary>What all wheels look like that one chooses from while the game runs.</summary>
public static class WheelFace
{
    /// <summary>From the middle to the pictures.</summary>
    public const float Radius = 285;

    /// <summary>Room for a name in the middle, an arrow round it, and the slots. Above it, whatever else there is.</summary>
    public static SceneObject Make(selectionWheel wheel, SceneObject slots, Label name, params SceneObject[] besides)
    {
        SceneObject tip = new("Tip") { Pane.At(Align.Center, 0, 128, 16, 16), new Image { Color = Look.Ember, Radius = 99, TakesPointer = false } };
        SceneObject arrow = new("Arrow") { Pane.At(Align.Center, 0, 0), tip };
        (wheel.slotArrow, wheel.slotArrowIcon) = (arrow.Transform, tip.Transform);
        SceneObject whole = new("Wheel")
        {
            Pane.At(Align.Center, 2 * Radius, 2 * Radius),
            // over the whole screen, also while the wheel leans
            new SceneObject("Shade") { Pane.At(Align.Center, 6000, 6000), new Image { Color = Look.Soot.WithAlpha(.55f), TakesPointer = false } },
            new SceneObject("Around the name")
            {
                Pane.At(Align.Center, 256, 256), new Image { Color = Look.Hairline, Radius = 999, Line = 2, TakesPointer = false }
            },
            slots, arrow, new SceneObject("Name") { Pane.At(Align.Center, 210, 90), name }, besides,
        };
        whole.Active = false;
        return whole;
    }

    public static Label Name() => new() { Font = Look.Texts, Size = Look.TextSize, Color = Look.Bone, TakesPointer = false };
}
