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
            Pixels[at] = Byte(value.R);
            Pixels[at + 1] = Byte(value.G);
            Pixels[at + 2] = Byte(value.B);
            Pixels[at + 3] = Byte(value.A);
        }
    }

    /// <summary>Smaller, each pixel the mean of those that it stands for.</summary>
    public Picture Shrunk(int width, int height)
    {
        Picture small = new(width, height);
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                int left = x * Width / width, right = Math.Max((x + 1) * Width / width, left + 1), top = y * Height / height,
                    bottom = Math.Max((y + 1) * Height / height, top + 1);
                for (int part = 0; part < 4; part++)
                {
                    int sum = 0;
                    for (int row = top; row < bottom; row++)
                        for (int column = left; column < right; column++) sum += Pixels[(row * Width + column) * 4 + part];
                    small.Pixels[(y * width + x) * 4 + part] = (byte)(sum / ((right - left) * (bottom - top)));
                }
            }
        return small;
    }

    /// <summary>Lays it over this one, with its upper left corner there.</summary>
    public void Paste(Picture other, int x, int y)
    {
        for (int row = 0; row < other.Height; row++) Array.Copy(other.Pixels, row * other.Width * 4, Pixels, ((y + row) * Width + x) * 4, other.Width * 4);
    }

    public byte[] ToPng(bool opaque = false) => Png.Write(this, opaque);

    /// <summary>Null for data that is no PNG or a damaged one.</summary>
    public static Picture FromPng(byte[] data) => Png.Read(data);

    static byte Byte(float share) => (byte)(Math.Clamp(share, 0, 1) * 255 + .5f);
}
