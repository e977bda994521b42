namespace HollowHunt;

/// <summary>What all wheels look like that one chooses from while the game runs.</summary>
public static class WheelFace
{
    /// <summary>From the middle to the pictures.</summary>
    public const float Radius = 285;

    const float Inner = 158;

    /// <summary>Room for words in the middle, an arrow round it, and the slots. Above it, whatever else there is.</summary>
    /// <param name="middle">A name, and whatever is said about it.</param>
    public static SceneObject Make(selectionWheel wheel, SceneObject slots, SceneObject middle, params SceneObject[] besides)
    {
        SceneObject tip = new("Tip") { Pane.At(Align.Center, 0, Inner + 14, 16, 16), new Image { Color = Look.Ember, Radius = 99, TakesPointer = false } };
        SceneObject arrow = new("Arrow") { Pane.At(Align.Center, 0, 0), tip };
        (wheel.slotArrow, wheel.slotArrowIcon) = (arrow.Transform, tip.Transform);
        SceneObject whole = new("Wheel")
        {
            Pane.At(Align.Center, 2 * Radius, 2 * Radius),
            // over the whole screen, also while the wheel leans
            new SceneObject("Shade") { Pane.At(Align.Center, 6000, 6000), new Image { Color = Look.Soot.WithAlpha(.55f), TakesPointer = false } },
            new SceneObject("Around the name")
            {
                Pane.At(Align.Center, 2 * Inner, 2 * Inner), new Image { Color = Look.Soot.WithAlpha(.6f), Radius = 999, TakesPointer = false },
                new SceneObject("Edge") { Pane.Fill(), new Image { Color = Look.Hairline, Radius = 999, Line = 2, TakesPointer = false } },
            },
            slots, arrow, middle, besides, new WheelSound(),
        };
        whole.Active = false;
        return whole;
    }

    public static Label Name() => new() { Font = Look.Texts, Size = Look.TextSize, Color = Look.Bone, TakesPointer = false };

    /// <summary>What stands in the middle.</summary>
    public static SceneObject Words(Label name) => new("Name") { Pane.At(Align.Center, 230, 90), name };

    /// <summary>A name, and below it what that does.</summary>
    public static SceneObject Words(Label name, Label says) => new("What it is")
    {
        new SceneObject("Name") { Pane.At(Align.Center, 0, 74, 250, 40), name },
        new SceneObject("What it does") { Pane.At(Align.Center, 0, -20, 250, 140), says },
    };
}

/// <summary>A wheel snaps out. What it goes past ticks by itself.</summary>
public class WheelSound : Behaviour
{
    bool isNew;

    protected override void OnEnable() => isNew = true;

    protected override void OnFrame()
    {
        if (isNew) AudioSystem.Play(Signals.Wheel);
        isNew = false;
    }
}
