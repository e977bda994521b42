using System.Runtime.InteropServices;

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

    /// <summary>Half as wide and half as high, but never nothing: the mean of each four pixels.</summary>
    /// <remarks><see cref="Shrunk"/> does this for any size, but a frame would have to wait for it.</remarks>
    public Picture Halved()
    {
        Picture half = new(Math.Max(Width / 2, 1), Math.Max(Height / 2, 1));
        var from = MemoryMarshal.Cast<byte, uint>(Pixels);
        var to = MemoryMarshal.Cast<byte, uint>(half.Pixels.AsSpan());
        int right = Width > 1 ? 1 : 0, below = Height > 1 ? Width : 0;
        for (int y = 0, i = 0; y < half.Height; y++)
            for (int at = 2 * y * Width, end = i + half.Width; i < end; i++, at += 2)
                to[i] = Mean(from[at], from[at + right], from[at + below], from[at + below + right]);
        return half;
    }

    /// <summary>Two of the four bytes at a time, with room between them for what they make together.</summary>
    static uint Mean(uint a, uint b, uint c, uint d)
    {
        const uint two = 0xff00ff, half = 0x20002;
        return ((a & two) + (b & two) + (c & two) + (d & two) + half >> 2 & two)
            | ((a >> 8 & two) + (b >> 8 & two) + (c >> 8 & two) + (d >> 8 & two) + half >> 2 & two) << 8;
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
