namespace HollowHunt.Desktop;

/// <summary>Where it is noted what each pixel shows of a body: see Scenery.Bodies.cs.</summary>
sealed unsafe class Sketch
{
    Target notes, more;

    /// <summary>Has notes taken, with the depths of the picture that they belong to.</summary>
    public void Use(Target picture)
    {
        Target.Fit(ref notes, picture.Width, picture.Height, Gl.Rgba32Ui);
        Target.Fit(ref more, picture.Width, picture.Height, Gl.Rgba32Ui);
        notes.Use();
        Gl.FramebufferTexture2D(Gl.Frame, Gl.Color0 + 1, Gl.Texture2D, more.Color, 0);
        Gl.FramebufferTexture2D(Gl.Frame, Gl.DepthStencilPart, Gl.Texture2D, picture.Depth, 0);
        uint* both = stackalloc uint[] { Gl.Color0, Gl.Color0 + 1 };
        Gl.DrawBuffers(2, both);
    }

    public void Bind()
    {
        foreach (var (name, target) in (ReadOnlySpan<(string, Target)>)[("sketch", notes), ("sketchMore", more)])
        {
            Gl.ActiveTexture(Gl.Texture0 + GpuProgram.UnitOf(name));
            Gl.BindTexture(Gl.Texture2D, target.Color);
        }
    }
}
