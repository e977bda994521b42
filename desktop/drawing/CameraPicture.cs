namespace HollowHunt.Desktop;

/// <summary>One camera's picture on its way from light to the screen.</summary>
sealed unsafe class CameraPicture
{
    static readonly GpuProgram sky = new("whole.vert", "sky.frag"), starrySky = new("whole.vert", "sky.frag", "STARS"),
        air = new("whole.vert", "air.frag", "IN_AIR", "BEAMS"), clearAir = new("whole.vert", "air.frag", "IN_AIR"),
        soften = new("whole.vert", "soften.frag"), softenLast = new("whole.vert", "soften.frag", "LAST"), onlyGlare = new("whole.vert", "glare.frag");
    static readonly GpuProgram smaller = new("whole.vert", "smaller.frag"), eye = new("whole.vert", "eye.frag");
    static readonly GpuProgram finish = new("finish.vert", "finish.frag"), finishTinted = new("finish.vert", "finish.frag", "TINTED"),
        finishSmooth = new("finish.vert", "finish.frag", "SMOOTH", "TINTED"), finishSpecial = new("finish.vert", "finish.frag", "SPECIAL", "TINTED");

    static readonly GpuProgram join = new("whole.vert", "join.frag", Gl.HasCard ? ["WORN"] : []);
    static readonly GpuProgram edge = new("finish.vert", "edge.frag"), asGiven = new("finish.vert", "given.frag");

    /// <summary>Only where a processor draws: old cards can't gather.</summary>
    static readonly GpuProgram farthest = Gl.HasCard ? null : new("whole.vert", "farthest.frag");

    /// <summary>So many pixels each way are one for what needn't be drawn: see farthest.frag.</summary>
    const int Square = 4;

    readonly BehindThings before = new();
    /// <summary>Where the sky may be seen.</summary>
    Rect skyPart = Rect.Whole;
    Target squares;

    Sketch sketch;

    readonly Target[] levels = new Target[4];
    Target light, lightBefore, joined, joinedBefore, outlined, beams, softer, eyeNow, eyeBefore;
    bool hasBegun;
    float eyeTime = -1;

    /// <summary>How the last picture was seen.</summary>
    public Matrix4x4 ToClip { get; private set; }

    /// <summary>Some lamp's light shows in the air.</summary>
    public bool HasBeams;

    /// <summary>Joins each picture with those before it.</summary>
    public bool Joins;
    const int Joined = 8;
    int count;
    Matrix4x4 steady, steadyBefore;

    /// <summary>Where in the row of joined pictures this one is, from 0 to 1.</summary>
    public float Turn => Joins ? count % Joined / (float)Joined : 0;

    /// <summary>The next picture is seen a part of a pixel beside the last.</summary>
    public Matrix4x4 Shift(Matrix4x4 toClip, int width, int height)
    {
        (steadyBefore, steady) = (steady, toClip);
        count++;
        // steps of the golden ratio's kin spread evenly, however many there are
        float x = (count % Joined * .7549f % 1 - .5f) * 2 / width, y = (count % Joined * .5698f % 1 - .5f) * 2 / height;
        toClip.M11 += x * toClip.M14;
        toClip.M21 += x * toClip.M24;
        toClip.M31 += x * toClip.M34;
        toClip.M41 += x * toClip.M44;
        toClip.M12 += y * toClip.M14;
        toClip.M22 += y * toClip.M24;
        toClip.M32 += y * toClip.M34;
        toClip.M42 += y * toClip.M44;
        return toClip;
    }

    /// <summary>What needn't be drawn since the last picture didn't show it; null when that says nothing.</summary>
    public BehindThings Recall(Camera camera)
    {
        skyPart = Rect.Whole;
        if (!before.Knows(camera, out var depths)) return null;

        Gl.BindFramebuffer(Gl.Frame, squares.Frame);
        fixed (float* first = depths) Gl.ReadPixels(0, 0, squares.Width, squares.Height, Gl.Red, Gl.Floats, first);
        before.Look(camera);
        skyPart = before.Sky;
        return before;
    }

    /// <summary>Keeps how far everything is for the next picture.</summary>
    public void Remember(Camera camera)
    {
        Target.Fit(ref squares, (light.Width + Square - 1) / Square, (light.Height + Square - 1) / Square, Gl.R32F);
        squares.Use();
        Gl.ActiveTexture(Gl.Texture0 + GpuProgram.UnitOf("depths"));
        Gl.BindTexture(Gl.Texture2D, light.Depth);
        farthest.Use();
        Gl.DrawArrays(Gl.Triangles, 0, 3);
        before.Take(camera, ToClip, squares.Width, squares.Height);
    }

    /// <summary>
    /// Takes the memory of a view that has just been cut from, unless it has its own. To find new memory takes longer than a frame,
    /// and one who sees his killer's face shouldn't have to wait for it.
    /// </summary>
    public void TakeOver(CameraPicture left)
    {
        if (light is not null || left is null) return;
        foreach (var camera in Drawing.Cameras)
            if (camera.Drawn == left) return;

        light = Taken(ref left.light);
        lightBefore = Taken(ref left.lightBefore);
        sketch = Taken(ref left.sketch);
        left.hasBegun = false;

        static T Taken<T>(ref T from) where T : class
        {
            var taken = from;
            from = null;
            return taken;
        }
    }

    /// <summary>Draws the world as it is lit.</summary>
    public void DrawWorld(Camera camera, Scenery scenery, InterfacePainter texts, in Matrix4x4 toClip, int width, int height)
    {
        // wet floors mirror the picture before this one
        (light, lightBefore) = (lightBefore, light);
        Target.Fit(ref light, width, height, Gl.Rgba16F, true);
        // the last picture stays as it is when the next one gets more pixels or fewer; before the first, all is far away
        if (!hasBegun)
        {
            hasBegun = true;
            Target.Fit(ref lightBefore, width, height, Gl.Rgba16F, true);
            lightBefore.Use();
            Gl.DepthMask(1);
            Gl.Clear(Gl.ColorBit | Gl.Depth);
        }
        Gl.ActiveTexture(Gl.Texture0 + GpuProgram.UnitOf("depths"));
        Gl.BindTexture(Gl.Texture2D, lightBefore.Depth);
        Bind("before", levels[0] ?? lightBefore);
        ToClip = toClip;
        scenery.SendPaints();
        Gl.Enable(Gl.DepthTest);
        Gl.DepthMask(1);
        Rect area = new(0, 0, width, height);
        bool sketches = scenery.SketchedCount > 0;
        if (sketches)
        {
            (sketch ??= new()).Use(light);
            Gl.Clear(Gl.Depth | Gl.StencilBit);
            scenery.DrawSketch(toClip, area);
        }
        light.Use();
        var back = Paint.Linear(camera.BackdropColor);
        if (camera.Backdrop == Backdrop.Color) Gl.ClearColor(back.X, back.Y, back.Z, back.W);
        else Gl.ClearColor(0, 0, 0, 0);
        Gl.Clear(sketches ? Gl.ColorBit : Gl.ColorBit | Gl.Depth);
        if (sketches)
        {
            sketch.Bind();
            scenery.PaintSketch(toClip, area);
        }
        scenery.DrawOpaque();
        Costs.After("things");
        if (camera.Backdrop == Backdrop.Sky && skyPart.Width > 0) DrawSky(width, height);
        Costs.After("sky");
        scenery.DrawSeeThrough();
        texts.DrawInWorld(camera, toClip, new(0, 0, width, height));
        Gl.Disable(Gl.DepthTest);
        Costs.After("see-through things");
    }

    void DrawSky(int width, int height)
    {
        Gl.Disable(Gl.CullFaces);
        Gl.Enable(Gl.ScissorTest);
        Gl.Scissor((int)(skyPart.X * width), (int)(skyPart.Y * height), (int)(skyPart.Width * width) + 1, (int)(skyPart.Height * height) + 1);
        // a processor would look for stars even where there are none
        (Atmosphere.Current.Stars > 0 ? starrySky : sky).Use();
        Gl.DrawArrays(Gl.Triangles, 0, 3);
        Gl.Disable(Gl.ScissorTest);
        Gl.Enable(Gl.CullFaces);
    }

    /// <summary>Brings it to the screen or the camera's target, with all that lies between: air, glare, the eye, effects.</summary>
    public void Finish(Camera camera, uint frame, Rect area, bool upsideDown, bool smooth)
    {
        if (camera.TrueColors)
        {
            UseArea(frame, area);
            Bind("picture", light);
            asGiven.Use();
            asGiven.Set("turned", upsideDown ? 1 : 0, 0);
            Cover(camera);
            return;
        }

        var effects = camera.Get<ScreenEffects>() is { ActiveAndEnabled: true } own ? own : standard;
        if (Joins) Join();
        var shown = Joins ? joined : light;
        DrawGlare(shown);
        Costs.After("glare");
        DrawAir(camera, MathF.Max(.1f, effects.Blur));
        Costs.After("air");
        AdaptEye();

        UseArea(frame, area);
        Bind("shape", GpuTexture.Of(effects.Tile));
        Bind("picture", shown);
        Bind("air", beams);
        Bind("eyeLight", eyeNow);

        var air = Atmosphere.Current;
        var program = effects.Split > 0 || effects.Blocks > 0 || effects.Noise > .5f ? finishSpecial : smooth ? finishSmooth
            : effects.Tint == Color.White && effects.Saturation == 1 && effects.Fade.A == 0 ? finish : finishTinted;
        float blocks = effects.Blocks, aspect = area.Width / MathF.Max(area.Height, 1);
        program.Use();
        program.Set("effects",
        [
            new(air.Exposure * camera.Exposure * Screen.Brightness, air.EyeRange, 0, Time.FrameCount % 64 * 5.588238f),
            new(effects.Tint.R, effects.Tint.G, effects.Tint.B, effects.Saturation),
            new(effects.Fade.R, effects.Fade.G, effects.Fade.B, effects.Fade.A),
            new(0, effects.Noise, effects.Vignette, effects.Split),
            new(blocks, blocks / aspect, upsideDown ? 1 : 0, 0),
        ]);
        Cover(camera);
        Costs.After("effects");
    }

    void Join()
    {
        (joined, joinedBefore) = (joinedBefore, joined);
        Target.Fit(ref joined, light.Width, light.Height, Gl.Rgba16F);
        bool isFirst = joinedBefore?.Width != light.Width || joinedBefore.Height != light.Height;
        joined.Use();
        join.Use();
        // nothing is known yet of a place that lies nowhere
        join.Set("earlier", isFirst ? default : steadyBefore);
        Bind("picture", light);
        Bind("before", isFirst ? light : joinedBefore);
        Gl.ActiveTexture(Gl.Texture0 + GpuProgram.UnitOf("depths"));
        Gl.BindTexture(Gl.Texture2D, light.Depth);
        Gl.DrawArrays(Gl.Triangles, 0, 3);
    }

    static void UseArea(uint frame, Rect area)
    {
        Gl.BindFramebuffer(Gl.Frame, frame);
        Gl.Viewport((int)area.X, (int)area.Y, (int)area.Width, (int)area.Height);
    }

    static void Cover(Camera camera)
    {
        if (camera.Backdrop == Backdrop.Nothing)
        {
            Gl.Enable(Gl.Blend);
            Gl.BlendFuncSeparate(Gl.SourceAlpha, Gl.OneMinusSourceAlpha, Gl.One, Gl.OneMinusSourceAlpha);
        }
        Gl.DrawArrays(Gl.Triangles, 0, 3);
        Gl.Disable(Gl.Blend);
    }

    /// <summary>Draws lines around what has one; after everything else, so that they show in their own colour.</summary>
    public void DrawLines(Camera camera, Scenery scenery, in Matrix4x4 toClip, uint frame, Rect area, bool upsideDown)
    {
        if (scenery.Outlined is not { } where) return;

        Target.Fit(ref outlined, light.Width, light.Height, Gl.Rgba8);
        outlined.Use();
        Gl.FramebufferTexture2D(Gl.Frame, Gl.DepthPart, Gl.Texture2D, light.Depth, 0);
        Gl.ClearColor(0, 0, 0, 0);
        Gl.Clear(Gl.ColorBit);
        Gl.Enable(Gl.DepthTest);
        Gl.DepthMask(0);
        Gl.Enable(Gl.CullFaces);
        scenery.DrawOutlined(camera.Projection.M22 * light.Height / 2);
        Gl.Disable(Gl.CullFaces);
        Gl.DepthMask(1);
        Gl.Disable(Gl.DepthTest);

        UseArea(frame, area);
        Gl.Enable(Gl.ScissorTest);
        var part = PartOf(where, toClip, area, upsideDown);
        Gl.Scissor((int)part.X, (int)part.Y, (int)part.Width + 1, (int)part.Height + 1);
        Gl.Enable(Gl.Blend);
        Gl.BlendFuncSeparate(Gl.SourceAlpha, Gl.OneMinusSourceAlpha, Gl.One, Gl.OneMinusSourceAlpha);
        Bind("picture", outlined);
        edge.Use();
        edge.Set("turned", upsideDown ? 1 : 0, 0);
        Gl.DrawArrays(Gl.Triangles, 0, 3);
        Gl.Disable(Gl.Blend);
        Gl.Disable(Gl.ScissorTest);
    }

    /// <summary>The pixels that a box may cover, with some room around it.</summary>
    public static Rect PartOf(Box box, in Matrix4x4 toClip, Rect area, bool upsideDown)
    {
        const float room = 8;
        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        for (int i = 0; i < 8; i++)
        {
            var corner = Vector4.Transform(
                new Vector4((i & 1) == 0 ? box.Min.X : box.Max.X, (i & 2) == 0 ? box.Min.Y : box.Max.Y, (i & 4) == 0 ? box.Min.Z : box.Max.Z, 1), toClip);
            if (corner.W < .05f) return area;

            Vector2 at = new(corner.X / corner.W, corner.Y / corner.W * (upsideDown ? -1 : 1));
            (low, high) = (Vector2.Min(low, at), Vector2.Max(high, at));
        }
        low = Vector2.Max(area.Min + (low + Vector2.One) / 2 * area.Size - new Vector2(room), area.Min);
        high = Vector2.Min(area.Min + (high + Vector2.One) / 2 * area.Size + new Vector2(room), area.Max);
        return new(low.X, low.Y, MathF.Max(high.X - low.X, 0), MathF.Max(high.Y - low.Y, 0));
    }

    static readonly ScreenEffects standard = new() { Vignette = .35f, Noise = .15f };

    /// <summary>What the air adds to the picture, with the glare of what shines.</summary>
    void DrawAir(Camera camera, float glare)
    {
        int by = Gl.HasCard ? 4 : 5, width = light.Width / by, height = light.Height / by;
        Target.Fit(ref beams, width, height, Gl.Rgba16F);
        Bind("bloom", levels[0]);
        Bind("halo", levels[1]);
        Bind("wideHalo", levels[2]);
        Bind("widestHalo", levels[3]);
        if (camera.Projection.M34 == 0)
        {
            beams.Use();
            onlyGlare.Use();
            onlyGlare.Set("glare", glare);
            Gl.DrawArrays(Gl.Triangles, 0, 3);
            return;
        }

        Target.Fit(ref softer, width, height, Gl.Rgba16F);
        Gl.ActiveTexture(Gl.Texture0 + GpuProgram.UnitOf("depths"));
        Gl.BindTexture(Gl.Texture2D, light.Depth);
        beams.Use();
        (HasBeams ? air : clearAir).Use();
        Gl.DrawArrays(Gl.Triangles, 0, 3);

        softer.Use();
        Bind("picture", beams);
        soften.Use();
        soften.Set("along", 1f / width, 0, camera.Near, camera.Far);
        Gl.DrawArrays(Gl.Triangles, 0, 3);

        beams.Use();
        Bind("picture", softer);
        softenLast.Use();
        softenLast.Set("along", 0, 1f / height, camera.Near, camera.Far);
        softenLast.Set("glare", glare);
        Gl.DrawArrays(Gl.Triangles, 0, 3);
    }

    /// <summary>Smaller and smaller: see halo.glsl.</summary>
    void DrawGlare(Target from)
    {
        smaller.Use();
        for (int i = 0; i < levels.Length; i++)
        {
            int by = i == 0 ? 4 : 2;
            Target.Fit(ref levels[i], from.Width / by, from.Height / by, Gl.Rgba16F);
            levels[i].Use();
            Bind("picture", from);
            smaller.Set("pixel", by / 4f / from.Width, by / 4f / from.Height);
            Gl.DrawArrays(Gl.Triangles, 0, 3);
            from = levels[i];
        }
    }

    void AdaptEye()
    {
        Target.Fit(ref eyeNow, 1, 1, Gl.Rgba16F);
        Target.Fit(ref eyeBefore, 1, 1, Gl.Rgba16F);
        (eyeNow, eyeBefore) = (eyeBefore, eyeNow);
        float passed = Time.RealNow - eyeTime;
        // a new camera, or one that was away, sees at once
        float share = eyeTime < 0 || passed is < 0 or > 1 ? 1 : 1 - MathF.Exp(-passed * 1.2f);
        eyeTime = Time.RealNow;
        eyeNow.Use();
        eye.Use();
        Bind("before", eyeBefore);
        eye.Set("speed", share, 0);
        Gl.DrawArrays(Gl.Triangles, 0, 3);
    }

    static void Bind(string sampler, Target target) => Bind(sampler, target.Color);
    static void Bind(string sampler, uint texture)
    {
        Gl.ActiveTexture(Gl.Texture0 + GpuProgram.UnitOf(sampler));
        Gl.BindTexture(Gl.Texture2D, texture);
    }
}
