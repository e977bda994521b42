/*
 * Packs a colour of shares from 0 to 1 into four bytes, and blends two packed colours byte by
 * byte.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A colour in four bytes, as graphics cards take it.</summary>
[StructLayout(LayoutKind.Sequential)]
public record struct Color32(byte R, byte G, byte B, byte A)
{
    public static implicit operator Color32(Color c) => new(Byte(c.R), Byte(c.G), Byte(c.B), Byte(c.A));

    public static Color32 Lerp(Color32 a, Color32 b, float share)
    {
        // The cast cuts off, so .5 is added to round: 10 to 20 at .25 gives 13.
        byte Blend(byte from, byte to) => (byte)(from + (to - from) * share + .5f);
        return a == b ? a : new(Blend(a.R, b.R), Blend(a.G, b.G), Blend(a.B, b.B), Blend(a.A, b.A));
    }

    static byte Byte(float share) => (byte)(Math.Clamp(share, 0, 1) * 255 + .5f);
}
