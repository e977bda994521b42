/*
 * Draws a white ring with soft edges into a square picture, once, when Texture is first read.
 */
namespace HollowHunt;

/// <summary>A white circle line, for what runs out like a clock.</summary>
public static class Ring
{
    const int Size = 512;
    const float Thickness = 14;

    public static Texture Texture => field ??= new(Draw());

    static Picture Draw()
    {
        Picture picture = new(Size, Size);
        for (int y = 0; y < Size; y++)
            for (int x = 0; x < Size; x++)
            {
                // The line's middle runs at radius 248: opaque up to 6 pixels either side, gone at
                // 7, so it ends at 255 within the half-width of 256.
                float fromMiddle = Vector2.Distance(new(x + .5f, y + .5f), new(Size / 2f)), fromLine = MathF.Abs(fromMiddle - (Size - Thickness) / 2 + 1);
                picture[x, y] = Color.White.WithAlpha(Math.Clamp(Thickness / 2 - fromLine, 0, 1));
            }
        return picture;
    }
}
