using System.Runtime.CompilerServices;

namespace HollowHunt.Desktop;

/// <summary>What all shaders know of the picture that is being drawn: the block "Frame" in frame.glsl.</summary>
struct FrameData
{
    /// <summary>With the last one, which never shines.</summary>
    public const int MostLights = 64;

    public Matrix4x4 ToClip;
    public Vector4 Eye, Ahead, Size, Clusters, AmbientAbove, AmbientAround, AmbientBelow, Fog, GroundFog, SkyTop, SkyHorizon, Moon, MoonColor;
    public Matrix4x4 ToClipBefore;
    public Vector4 Right, Up, Finer;
    public LampList Lights;

    [InlineArray(MostLights)]
    public struct LampList { LampData first; }
}

struct LampData
{
    public Vector4 Place, Color, Beam, More, Side, Head, Cone, Packed;
}
