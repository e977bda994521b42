namespace Engine;

/// <summary>Rows of pixels from the top down, four bytes each: red, green, blue and opacity.</summary>
public class Picture(int width, int height, byte[] pixels = null)
{
    public int Width { get; } = width;
    public int Height { get; } = height;
    public byte[] Pixels { get; } = pixels ?? new byte[width * height * 4];

    public Color this[int x, int y]
    {
        get
        {
            int at = (y * Width + x) * 4;
            return new(Pixels[at] / 255f, Pixels[at + 1] / 255f, Pixels[at + 2] / 255f, Pixels[at + 3] / 255f);
        }
        set
        {
            int at = (y * Width + x) * 4;
            (Pixels[at], Pixels[at + 1], Pixels[at + 2], Pixels[at + 3]) = (Byte(value.R), Byte(value.G), Byte(value.B), Byte(value.A));
        }
    }

    public byte[] ToPng() => Png.Write(this);

    /// <summary>Null for data that is no PNG or a damaged one.</summary>
    public static Picture FromPng(byte[] data) => Png.Read(data);

    static byte Byte(float share) => (byte)(Math.Clamp(share, 0, 1) * 255 + .5f);
}
