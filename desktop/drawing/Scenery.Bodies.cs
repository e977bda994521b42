namespace HollowHunt.Desktop;

/// <remarks>
/// A processor lights eight pixels wherever a triangle touches one, and bodies are made of thousands. So it is first found out what each pixel shows
/// of them, and then every pixel is lit once.
/// </remarks>
unsafe partial class Scenery
{
    /// <summary>A pixel's note tells them apart by so many.</summary>
    const int MostSketched = 255;

    /// <summary>What the shaders know of each of them: its material and its wounds.</summary>
    public const int BodyValues = Paint.ListedCount + SkinnedMeshRenderer.WoundValues;

    static GpuProgram noted, lit, litWounded;
    static PlacedBodies seenBodies, lampBodies;

    /// <summary>They come first in the order.</summary>
    public int SketchedCount { get; private set; }

    PlacedBodies.View found;
    bool areWounded;

    static bool CanSketch(Camera camera) =>
        !Gl.HasCard && camera is not null && camera.Projection is { M34: not 0, M31: 0, M32: 0 };

    /// <summary>To be called before bodies are looked for in a new picture and in its lamps' maps.</summary>
    public static void BeginBodies()
    {
        if (Gl.HasCard) return;

        (seenBodies ??= new(forShadows: false)).Begin();
        (lampBodies ??= new(forShadows: true)).Begin();
    }

    /// <summary>Finds out which pixels show the bodies that are gathered. Nothing is drawn for it yet.</summary>
    void FindBodies(in Matrix4x4 toClip, int width, int height)
    {
        areWounded = false;
        for (int i = 0; i < count; i++)
        {
            ref var item = ref items[i];
            if (keys[i] >= MostSketched) continue;

            seenBodies.Add(item.Body, item.Skin, item.FirstIndex, item.IndexCount);
            areWounded |= item.Body.IsWounded;
        }
        found = SketchedCount == 0 ? default : seenBodies.Find(toClip, width, height);
    }

    /// <summary>Nothing else may have been drawn.</summary>
    public void DrawBodies()
    {
        if (found.Count == 0) return;

        Gl.ColorMask(0, 0, 0, 0);
        seenBodies.Paint(noted ??= new("squares.vert", "noted.frag"), found);
        Gl.ColorMask(1, 1, 1, 1);
        // they are painted at the farthest there is, wherever something nearer is known
        Gl.DepthFunc(Gl.Greater);
        Gl.DepthMask(0);
        seenBodies.Paint(areWounded ? litWounded ??= Lit(Paint.Features.Wounded) : lit ??= Lit(0), found);
        Gl.DepthMask(1);
        Gl.DepthFunc(Gl.LessOrEqual);
    }

    static GpuProgram Lit(Paint.Features more) => MakeProgram(Paint.Body | Paint.Features.Sketched | Paint.Features.Tinted | more, "squares", "world");

    /// <summary>The pixels of a lamp's map beyond which nothing shows that moves.</summary>
    public Rect MovedPart { get; private set; }

    /// <summary>Finds the bodies that throw a shadow on a lamp's map.</summary>
    /// <param name="offset">How much farther away they are taken to be, in shares of what their depth changes from pixel to pixel.</param>
    public void FindBodyShadows(in Matrix4x4 toClip, int size, float offset)
    {
        found = default;
        MovedPart = new(0, 0, size, size);
        if (Gl.HasCard) return;

        bool hasAny = false, hasThings = false;
        foreach (ref readonly var item in items.AsSpan(0, count))
        {
            hasThings |= item.Body is null && item.HasMoved;
            if (item.Body is null || (item.Paint.Needs & Holes) != 0) continue;

            lampBodies.Add(item.Body, item.Skin, item.FirstIndex, item.IndexCount);
            hasAny = true;
        }
        if (hasAny) found = lampBodies.Find(toClip, size, size, offset);
        if (!hasThings) MovedPart = found.Part;
    }
}
