namespace HollowHunt.Desktop;

/// <remarks>
/// A processor lights eight pixels wherever a triangle touches one, and bodies are made of thousands. So it first notes what each pixel shows
/// of them, which is cheap, and then lights every pixel once.
/// </remarks>
unsafe partial class Scenery
{
    /// <summary>A pixel's mark tells them apart.</summary>
    const int MostSketched = 255;

    static GpuProgram sketch, lit, litWounded;

    /// <summary>Tells what was noted now from what was noted before, so that nothing need be cleared.</summary>
    static int turn;

    /// <summary>They come first in the order.</summary>
    public int SketchedCount { get; private set; }

    static bool CanSketch(Camera camera) =>
        !Gl.HasCard && camera is not null && camera.Projection is { M34: not 0, M31: 0, M32: 0 };

    /// <summary>Notes what shows of bodies; nothing else may have been drawn.</summary>
    public void DrawSketch()
    {
        sketch ??= new("world.vert", "sketch.frag", "SKINNED", "TINTED", "MOVED", "SKETCH");
        sketch.Use();
        sketch.Set("turn", turn = (turn + 1) % 16, 0);
        Gl.Enable(Gl.StencilTest);
        Gl.StencilOp(Gl.Keep, Gl.Keep, Gl.Replace);
        SendPlaces(0, SketchedCount);
        for (int i = 0; i < SketchedCount; i++)
        {
            ref var item = ref items[order[i]];
            Gl.StencilFunc(Gl.Always, i + 1, 255);
            Gl.BindVertexArray(item.Mesh.Array);
            SendBones(item.Body);
            GpuMesh.Place(i);
            Gl.DrawElements(Gl.Triangles, item.IndexCount, Gl.Ints, item.FirstIndex * 4);
        }
        Gl.Disable(Gl.StencilTest);
    }

    /// <summary>Lights what was noted.</summary>
    public void PaintSketch(in Matrix4x4 toClip, Rect area)
    {
        Gl.Disable(Gl.DepthTest);
        Gl.Disable(Gl.CullFaces);
        Gl.Enable(Gl.ScissorTest);
        Gl.Enable(Gl.StencilTest);
        Gl.StencilOp(Gl.Keep, Gl.Keep, Gl.Keep);
        for (int i = 0; i < SketchedCount; i++)
        {
            ref var item = ref items[order[i]];
            var program = item.Body.IsWounded ? litWounded ??= Lit(Paint.Features.Wounded) : lit ??= Lit(0);
            program.Use();
            program.Set("turn", turn, 0);
            program.Set(item.Paint);
            if (item.Body.IsWounded) SendBones(item.Body);
            Gl.StencilFunc(Gl.Equal, i + 1, 255);
            Cut(i, toClip, area);
            Gl.DrawArrays(Gl.Triangles, 0, 3);
        }
        Gl.Disable(Gl.StencilTest);
        Gl.Disable(Gl.ScissorTest);
        Gl.Enable(Gl.CullFaces);
        Gl.Enable(Gl.DepthTest);
    }

    static GpuProgram Lit(Paint.Features more) => MakeProgram(Paint.Body | Paint.Features.Sketched | Paint.Features.Tinted | more, "whole", "world");

    /// <summary>Leaves alone what lies farther than the body reaches.</summary>
    void Cut(int body, in Matrix4x4 toClip, Rect area)
    {
        var part = CameraPicture.PartOf(items[order[body]].Body.Bounds, toClip, area, false);
        Gl.Scissor((int)part.X, (int)part.Y, (int)part.Width + 1, (int)part.Height + 1);
    }
}
