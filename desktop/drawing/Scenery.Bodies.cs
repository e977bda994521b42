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

    static bool CanSketch(Camera camera) =>
        !Gl.HasCard && camera is not null && camera.Projection is { M34: not 0, M31: 0, M32: 0 };

    /// <summary>Nothing else may have been drawn.</summary>
    public void DrawBodies(in Matrix4x4 toClip, int width, int height)
    {
        if (SketchedCount == 0) return;

        seenBodies ??= new(forShadows: false);
        seenBodies.Begin();
        bool areWounded = false;
        for (int i = 0; i < SketchedCount; i++)
        {
            ref var item = ref items[order[i]];
            seenBodies.Add(item.Body, item.Skin, item.FirstIndex, item.IndexCount);
            areWounded |= item.Body.IsWounded;
        }
        if (!seenBodies.Find(toClip, width, height)) return;

        Gl.ColorMask(0, 0, 0, 0);
        seenBodies.Paint(noted ??= new("squares.vert", "noted.frag"));
        Gl.ColorMask(1, 1, 1, 1);
        // they are painted at the farthest there is, wherever something nearer is known
        Gl.DepthFunc(Gl.Greater);
        Gl.DepthMask(0);
        seenBodies.Paint(areWounded ? litWounded ??= Lit(Paint.Features.Wounded) : lit ??= Lit(0));
        Gl.DepthMask(1);
        Gl.DepthFunc(Gl.LessOrEqual);
    }

    static GpuProgram Lit(Paint.Features more) => MakeProgram(Paint.Body | Paint.Features.Sketched | Paint.Features.Tinted | more, "squares", "world");

    void DrawBodyShadows(in Matrix4x4 toClip, int size, float offset)
    {
        lampBodies ??= new(forShadows: true);
        lampBodies.Begin();
        for (int i = 0; i < firstSeeThrough; i++)
        {
            ref var item = ref items[order[i]];
            if (item.Body is not null && (item.Paint.Needs & Holes) == 0) lampBodies.Add(item.Body, item.Skin, item.FirstIndex, item.IndexCount);
        }
        if (lampBodies.Find(toClip, size, size, offset)) lampBodies.Paint(bodyShadow);
    }
}
