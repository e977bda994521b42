using Raylib_cs;

namespace HollowHunt.Desktop;

/// <summary>What stands for the game among other windows: a door ajar, light behind it, and somebody who looks out.</summary>
static unsafe class WindowIcon
{
    const int Size = 64;

    public static void Show()
    {
        var pixels = stackalloc byte[Size * Size * 4];
        for (int y = 0; y < Size; y++)
            for (int x = 0; x < Size; x++)
            {
                // four looks at each pixel, or its edges would be steps
                Vector4 sum = default;
                for (int i = 0; i < 4; i++) sum += At((x + .25f + i % 2 * .5f) / Size, (y + .25f + i / 2 * .5f) / Size);
                sum *= 255f / 4;
                var pixel = pixels + (y * Size + x) * 4;
                pixel[0] = (byte)sum.X;
                pixel[1] = (byte)sum.Y;
                pixel[2] = (byte)sum.Z;
                pixel[3] = (byte)sum.W;
            }
        Raylib.SetWindowIcon(new Raylib_cs.Image { Data = pixels, Width = Size, Height = Size, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 });
    }

    /// <summary>Counted from the upper left; 1 is the whole picture.</summary>
    static Vector4 At(float x, float y)
    {
        Vector4 none = default, soot = new(.05f, .05f, .06f, 1), bone = new(.9f, .86f, .76f, 1), ember = new(.8f, .29f, .18f, 1);
        // the opening narrows towards the hinge at the top
        float left = .34f, right = .5f + .22f * y;
        if (x is < .06f or > .94f || y is < .03f or > .97f) return none;
        if (x < left || x > right || y is < .1f or > .97f) return soot;

        float eyeX = x - .45f, eyeY = y - .36f;
        if (eyeX * eyeX / .0046f + eyeY * eyeY / .0022f < 1) return eyeX * eyeX + eyeY * eyeY < .0006f ? soot : bone;
        return (ember * (.55f + .45f * y)) with { W = 1 };
    }
}
