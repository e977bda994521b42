/*
 * Draws the quads of canvases in three passes: over the window, over one camera's picture, and as
 * boards within the world. Begin takes the frame's list of canvases, and each pass picks from it
 * those of its own space and hands them to Draw with a matrix to clip space. Draw refills a
 * canvas's buffer if its version has changed, then paints its runs in order, blended over what is
 * there. A frosted run first has BlurBehind copy and shrink the window's picture, which then
 * serves as its texture.
 */
namespace HollowHunt.Desktop;

/// <summary>Draws menus and texts, over the picture or in it.</summary>
sealed unsafe class InterfacePainter(uint emptyArray)
{
    /// <summary>The quads of one canvas on the graphics card.</summary>
    sealed class Sent
    {
        public readonly uint Array, Buffer;
        public int Version = -1;

        public Sent()
        {
            uint array, buffer;
            Gl.GenVertexArrays(1, &array);
            Gl.GenBuffers(1, &buffer);
            (Array, Buffer) = (array, buffer);
            // The vertex array remembers which buffer was bound when each attribute was described,
            // so later refills of that buffer need no new description. A corner holds two floats
            // at byte 0, two at byte 8, and four bytes at 16 that reach the shader as 0 to 1.
            Gl.BindVertexArray(array);
            Gl.BindBuffer(Gl.ArrayBuffer, buffer);
            Gl.VertexAttribPointer(0, 2, Gl.Floats, 0, sizeof(QuadCorner), 0);
            Gl.VertexAttribPointer(1, 2, Gl.Floats, 0, sizeof(QuadCorner), 8);
            Gl.VertexAttribPointer(2, 4, Gl.Bytes, 1, sizeof(QuadCorner), 16);
            for (uint i = 0; i < 3; i++) Gl.EnableVertexAttribArray(i);
        }

        ~Sent()
        {
            GpuTrash.Add(GpuTrash.Kind.VertexArray, Array);
            GpuTrash.Add(GpuTrash.Kind.Buffer, Buffer);
        }
    }

    static readonly int blurSize = Material.PropertyId("_Size");

    readonly List<CanvasDrawing> drawings = [];
    readonly GpuProgram plain = new("quads.vert", "quads.frag"), inWorld = new("quads.vert", "quads.frag", "IN_WORLD"),
        frosted = new("quads.vert", "quads.frag", "FROSTED"), smaller = new("whole.vert", "smaller.frag");
    /// <summary>
    /// Each is half as wide and high as the one before, the first being half of the area; they are
    /// kept from frame to frame.
    /// </summary>
    readonly Target[] blurred = new Target[6];

    /// <summary>Takes what the canvases show in this frame.</summary>
    public void Begin()
    {
        // Must run before the passes of a frame, since they read this copy and not the interface
        // itself.
        drawings.Clear();
        drawings.AddRange(Interface.Drawings);
    }

    /// <summary>All that lies over the whole window.</summary>
    public void DrawOnScreen()
    {
        // This pass sets the window and viewport itself; the other two draw into whatever their
        // caller has bound.
        Gl.BindFramebuffer(Gl.Frame, 0);
        Gl.Viewport(0, 0, Screen.Width, Screen.Height);
        foreach (var drawing in drawings)
            if (drawing.Space == CanvasSpace.Screen) Draw(drawing, Flat(Screen.Size), Screen.Area);
    }

    /// <summary>What lies over the picture of one camera.</summary>
    public void DrawOver(Camera camera, Rect area)
    {
        if (camera.SeesOnlyWorld) return;

        foreach (var drawing in drawings)
            if (drawing.Space == CanvasSpace.Camera && drawing.Camera == camera && drawing.IsShownTo(camera))
                Draw(drawing, Flat(area.Size), area);
    }

    /// <summary>The boards and texts that stand in the world; the depth of what stands before them must be there.</summary>
    public void DrawInWorld(Camera camera, in Matrix4x4 toClip, Rect area)
    {
        Gl.Enable(Gl.DepthTest);
        // Boards are tested against the world's depth but write none of their own, so a
        // see-through quad can't hide what is drawn after it. Both settings are put back at the
        // end.
        Gl.DepthMask(0);
        foreach (var drawing in drawings)
            if (drawing.Space == CanvasSpace.World && drawing.IsShownTo(camera)) Draw(drawing, drawing.ToWorld * toClip, area);
        Gl.DepthMask(1);
        Gl.Disable(Gl.DepthTest);
    }

    /// <summary>From pixels to the space between -1 and 1.</summary>
    static Matrix4x4 Flat(Vector2 size) => Matrix4x4.CreateScale(2 / size.X, 2 / size.Y, 0) * Matrix4x4.CreateTranslation(-1, -1, 0);

    void Draw(CanvasDrawing drawing, in Matrix4x4 toClip, Rect area)
    {
        if (drawing.Quads.IsEmpty) return;

        var sent = (Sent)(drawing.Drawn ??= new Sent());
        Gl.BindVertexArray(sent.Array);
        // The binding of indices belongs to the vertex array, so the array has to be bound first.
        QuadIndices.Bind(drawing.Quads.Length);
        if (sent.Version != drawing.Version)
        {
            sent.Version = drawing.Version;
            Gl.BindBuffer(Gl.ArrayBuffer, sent.Buffer);
            fixed (Quad* first = drawing.Quads) Gl.BufferData(Gl.ArrayBuffer, drawing.Quads.Length * sizeof(Quad), first, Gl.StreamDraw);
        }

        Gl.Enable(Gl.Blend);
        // Alpha has factors of its own so that coverage adds up: half over half gives .5 + .5 * .5
        // = .75, where the colour's factors would give .5.
        Gl.BlendFuncSeparate(Gl.SourceAlpha, Gl.OneMinusSourceAlpha, Gl.One, Gl.OneMinusSourceAlpha);
        // Starts at null for each canvas, so that the first run sets this canvas's matrix even if
        // the same program drew the last one.
        GpuProgram program = null;
        foreach (var run in drawing.Runs)
        {
            bool isFrosted = run.Material?.Shader == Shader.Frosted;
            // Taken just before the run is drawn, so the blur also holds the earlier runs that lie
            // beneath it in the window.
            if (isFrosted) BlurBehind(run.Material.GetFloat(blurSize), area, sent);
            var wanted = isFrosted ? frosted : drawing.Space == CanvasSpace.World ? inWorld : plain;
            if (wanted != program)
            {
                (program = wanted).Use();
                program.Set("toClip", toClip);
                if (isFrosted) program.Set("screen", 1f / area.Width, 1f / area.Height);
            }
            if (!isFrosted)
            {
                Gl.ActiveTexture(Gl.Texture0);
                Gl.BindTexture(Gl.Texture2D, GpuTexture.Of(run.Texture));
            }
            // Six indices of four bytes make a quad, so the offset is 24 bytes for each one
            // skipped: a run that starts at quad 3 begins at byte 72.
            Gl.DrawElements(Gl.Triangles, run.Count * 6, Gl.Ints, run.First * 24);
        }
        Gl.Disable(Gl.Blend);
    }

    /// <summary>Binds the window's picture so far, as if it were out of focus.</summary>
    void BlurBehind(float pixels, Rect area, Sent goOn)
    {
        // The shrinking passes must replace what their targets hold, not mix with it.
        Gl.Disable(Gl.Blend);
        Gl.BindVertexArray(emptyArray);
        // Each doubling of the blur adds a step: up to 1 pixel gives one step, which is the
        // half-sized copy alone, 8 pixels give log2(8) + 1 = 4, ending at a sixteenth of the size,
        // and from 32 on it stays at six.
        int width = (int)area.Width / 2, height = (int)area.Height / 2, steps = Math.Clamp((int)MathF.Log2(MathF.Max(pixels, 1)) + 1, 1, blurred.Length);
        Target.Fit(ref blurred[0], width, height, Gl.Rgba8);
        Gl.BindFramebuffer(Gl.ReadFrame, 0);
        Gl.BindFramebuffer(Gl.DrawFrame, blurred[0].Frame);
        // Linear filtering already averages neighbouring pixels while the copy is halved.
        Gl.BlitFramebuffer((int)area.X, (int)area.Y, (int)area.Max.X, (int)area.Max.Y, 0, 0, blurred[0].Width, blurred[0].Height, Gl.ColorBit, (uint)Gl.Linear);
        smaller.Use();
        Gl.ActiveTexture(Gl.Texture0);
        for (int i = 1; i < steps; i++)
        {
            Target.Fit(ref blurred[i], blurred[i - 1].Width / 2, blurred[i - 1].Height / 2, Gl.Rgba8);
            blurred[i].Use();
            Gl.BindTexture(Gl.Texture2D, blurred[i - 1].Color);
            smaller.Set("pixel", 1f / blurred[i - 1].Width, 1f / blurred[i - 1].Height);
            Gl.DrawArrays(Gl.Triangles, 0, 3);
        }
        // Puts back what Draw relies on: the window with the area's viewport, the canvas's own
        // array, and blending. The smallest picture stays bound to unit 0 for the frosted run.
        Gl.BindFramebuffer(Gl.Frame, 0);
        Gl.Viewport((int)area.X, (int)area.Y, (int)area.Width, (int)area.Height);
        Gl.BindTexture(Gl.Texture2D, blurred[steps - 1].Color);
        Gl.BindVertexArray(goOn.Array);
        Gl.Enable(Gl.Blend);
    }
}
