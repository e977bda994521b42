namespace HollowHunt;

/// <summary>Whoever looks into a flash sees nothing but white for a moment. Then the lens is before his eyes, wherever he looks.</summary>
public class Dazzled : Behaviour
{
    /// <summary>Seconds of white.</summary>
    const float Blind = .14f;

    /// <summary>Seconds in which the white clears.</summary>
    const float Clears = .8f;

    /// <summary>Seconds after which nothing is left of the lens.</summary>
    const float Lasts = 2.8f;

    /// <summary>How large the lens is from a metre away, on a screen 1080 high.</summary>
    const float Large = 720;

    /// <summary>How large the lens is at least.</summary>
    const float Least = 190;

    /// <summary>How large the lens is at most.</summary>
    const float Most = 560;

    const int Leaves = 7, Pixels = 256;

    static readonly Color fresh = new(.5f, .95f, .72f), stale = new(.2f, .04f, .3f);

    static readonly Lazy<Texture> shutter = new(Draw);

    readonly Image white = new() { TakesPointer = false }, lens = new() { TakesPointer = false };
    Camera eye;
    float since;

    public static void By(Vector3 flash, Camera eye)
    {
        Dazzled one = new() { eye = eye };
        Canvas canvas = new() { Order = -1 };
        float size = Math.Clamp(Large / Vector3.Distance(flash, eye.Transform.Position), Least, Most);
        var mark = Pane.At(Align.Center, size, size);
        Scenes.Current.Add(new SceneObject("Dazzled")
        {
            canvas, one, new SceneObject("Lens") { mark, one.lens }, new SceneObject("White") { Pane.Fill(), one.white }
        });
        one.lens.Texture = shutter.Value;
        // seen from the corner of an eye it is beside the picture
        mark.AnchoredPosition = canvas.PlaceOf(flash, eye) ?? new(0, -2 * canvas.Size.Y);
        one.Fade();
    }

    protected override void OnFrame()
    {
        since += Time.FrameTime;
        // a killer's face is seen with other eyes
        if (since > Lasts || eye is not { Enabled: true }) SceneObject.Destroy();
        else Fade();
    }

    void Fade()
    {
        white.Color = Color.White.WithAlpha(1 - Maths.SmoothStep((since - Blind) / (Clears - Blind)));
        float gone = since / Lasts;
        lens.Color = Color.Lerp(fresh, stale, Maths.SmoothStep(gone * 1.6f)).WithAlpha(.85f * (1 - gone * gone));
    }

    /// <summary>A disc with blurred edges, between whose leaves one sees through.</summary>
    static Texture Draw()
    {
        Picture picture = new(Pixels, Pixels);
        for (int row = 0; row < Pixels; row++)
            for (int column = 0; column < Pixels; column++)
            {
                float x = (column + .5f) * 2 / Pixels - 1, y = (row + .5f) * 2 / Pixels - 1, far = MathF.Sqrt(x * x + y * y);
                // each gap turns on its way out
                float turn = (MathF.Atan2(y, x) / MathF.Tau + 1 + far * .2f) * Leaves % 1, gap = MathF.Min(turn, 1 - turn) * far * 2 / Leaves * MathF.PI;
                picture[column, row] = Color.White.WithAlpha(Maths.SmoothStep((1 - far) / .16f) * Maths.SmoothStep((far - .2f) / .08f)
                    * (.25f + .75f * Maths.SmoothStep((gap - .02f) / .05f)));
            }
        return new(picture) { Name = "Shutter" };
    }
}
