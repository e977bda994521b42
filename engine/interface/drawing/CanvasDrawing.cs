using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A corner of a quad: its place, the place on the texture (0, 0 is the lower left), and its colour.</summary>
[StructLayout(LayoutKind.Sequential)]
public record struct QuadCorner(Vector2 Place, Vector2 Uv, Color32 Color);

/// <summary>Four corners, clockwise from the lower left one.</summary>
[StructLayout(LayoutKind.Sequential)]
public record struct Quad(QuadCorner A, QuadCorner B, QuadCorner C, QuadCorner D);

/// <summary>Neighbouring quads that are drawn alike. Their colour is the texture's times the corner's, blended by its opacity.</summary>
/// <param name="Texture">Null for plain white.</param>
/// <param name="Material">Null for the common one.</param>
public readonly record struct QuadRun(Texture Texture, Material Material, int First, int Count);

/// <summary>What a canvas shows, to be drawn in the order of its quads.</summary>
/// <remarks>
/// On the screen and through a camera the places are pixels from the lower left corner of the window or of the camera's
/// area. In the world they are canvas units: <see cref="ToWorld"/> takes them there, and things in front hide them.
/// </remarks>
public sealed class CanvasDrawing
{
    public CanvasSpace Space { get; internal set; }

    /// <summary>For <see cref="CanvasSpace.Camera"/>: drawn when this camera's picture is ready, before other cameras draw over it.</summary>
    public Camera Camera { get; internal set; }

    public Matrix4x4 ToWorld { get; internal set; } = Matrix4x4.Identity;

    /// <summary>The layer of the canvas, for cameras that leave out some.</summary>
    public int Layer { get; internal set; }

    /// <summary>The text in the world that it draws, which some cameras leave out like other things; null for a canvas.</summary>
    internal Renderer Owner { get; set; }

    public bool IsShownTo(Camera camera) => Layers.Has(camera.LayerMask, Layer) && Owner?.IsShownTo(camera) != false;

    public ReadOnlySpan<Quad> Quads => CollectionsMarshal.AsSpan(QuadList);
    public ReadOnlySpan<QuadRun> Runs => CollectionsMarshal.AsSpan(RunList);

    /// <summary>Grows when the quads change; while it stays, what was sent to the graphics card can be drawn again.</summary>
    public int Version { get; internal set; }

    /// <summary>What the graphics card has of it; the painter's own.</summary>
    internal object Drawn;

    internal readonly List<Quad> QuadList = [];
    internal readonly List<QuadRun> RunList = [];

    internal void Clear()
    {
        QuadList.Clear();
        RunList.Clear();
        Version++;
    }
}
