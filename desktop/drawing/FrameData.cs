using System.Runtime.CompilerServices;

namespace HollowHunt.Desktop;

/// <summary>What all shaders know of the picture that is being drawn: the block "Frame" in frame.glsl.</summary>
struct FrameData
{
    /// <summary>With the last one, which never shines.</summary>
    public const int MostLights = 64;
    const int BriefCount = 4;

    public Matrix4x4 ToClip;
    public Vector4 Eye, Ahead, Size, Clusters, AmbientAbove, AmbientAround, AmbientBelow, Fog, GroundFog, SkyTop, SkyHorizon, Moon, MoonColor;
    public Matrix4x4 ToClipBefore;
    public Vector4 Right, Up, Finer;
    public BriefList Brief;
    public LampList Lights;

    [InlineArray(BriefCount)]
    public struct BriefList { Vector4 first; }

    [InlineArray(MostLights)]
    public struct LampList { LampData first; }

    /// <summary>Says in few numbers what most pixels ask for, once all of it is known: see asked.glsl.</summary>
    public void Shorten()
    {
        var way = (Vector3.One + Vector(Ahead)) * 32767;
        Brief[0] = Eye with { W = Parts(Size.X, Size.Y) };
        Brief[1] = new(Parts(way.X, way.Y), Parts(way.Z, Finer.Z), Clusters.X, Both(AmbientAbove.X, AmbientAbove.Y));
        Brief[2] = new(Both(AmbientAbove.Z, AmbientAround.X), Both(AmbientAround.Y, AmbientAround.Z), Both(AmbientBelow.X, AmbientBelow.Y),
            Both(AmbientBelow.Z, Fog.X));
        Brief[3] = new(Both(Fog.Y, Fog.Z), Both(Fog.W, GroundFog.X), Both(GroundFog.Y, GroundFog.Z), Both(Finer.X, Finer.Y));
    }

    /// <summary>Two numbers in the place of one, each with the three digits that a colour needs.</summary>
    public static float Both(float one, float other) => BitConverter.UInt32BitsToSingle(Short(one) >> 16 | Short(other));

    public static Vector4 Both(Vector4 one, Vector4 other) =>
        new(Both(one.X, one.Y), Both(one.Z, one.W), Both(other.X, other.Y), Both(other.Z, other.W));

    /// <summary>Whole numbers below 65536.</summary>
    static float Parts(float one, float other) => BitConverter.UInt32BitsToSingle((uint)MathF.Round(one) | (uint)MathF.Round(other) << 16);

    static Vector3 Vector(Vector4 v) => new(v.X, v.Y, v.Z);

    static uint Short(float number) => BitConverter.SingleToUInt32Bits(number) + 0x8000 & 0xffff0000;
}

struct LampData
{
    public Vector4 Place, Color, Beam, More, Side, Head, Cone, Packed;
}
