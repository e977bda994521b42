namespace HollowHunt.Desktop;

/// <summary>One camera's picture on its way from light to the screen.</summary>
sealed unsafe class CameraPicture
{
    static readonly GpuProgram sky = new("whole.vert", "sky.frag"), starrySky = new("whole.vert", "sky.frag", "STARS"),
        hazyAir = new("whole.vert", "air.frag", "IN_AIR", "BEAMS"), clearAir = new("whole.vert", "air.frag", "IN_AIR"),
        soften = new("whole.vert", "soften.frag"), softenLast = new("whole.vert", "soften.frag", "LAST"), onlyGlare = new("whole.vert", "glare.frag");
    /// <summary>A quarter as large, an eighth and so on.</summary>
    static readonly GpuProgram quarter = new("whole.vert", "smaller.frag", "FARTHEST"),
        smaller = new("whole.vert", "smaller.frag", "SHARED"), smallest = new("whole.vert", "smaller.frag", "SHARED", "EIGHTH");
    static readonly GpuProgram eye = new("whole.vert", "eye.frag");
    static readonly GpuProgram finish = new("finish.vert", "finish.frag"), finishTinted = new("finish.vert", "finish.frag", "TINTED"),
        finishSmooth = new("finish.vert", "finish.frag", "SMOOTH", "TINTED"), finishSpecial = new("finish.vert", "finish.frag", "SPECIAL", "TINTED");

    static readonly GpuProgram join = new("whole.vert", "join.frag", Gl.HasCard ? ["WORN"] : []);
    static readonly GpuProgram edge = new("finish.vert", "edge.frag"), asGiven = new("finish.vert", "given.frag");

    /// <summary>So many pixels each way are one for the largest glare, and for what needn't be drawn: see smaller.frag.</summary>
    const int Square = 4;

    /// <summary>What the end of a picture asks of the game, which may have taken its next step by then.</summary>
    struct Ending
    {
        public uint Frame;
        public Rect Area;
        public bool IsUpsideDown, HasAir, LeavesFree;
        public float Near, Far, Glare;
        public GpuProgram Program;
        public Texture Tile;
        public Vector4 Light, Tint, Fade, Flaws, Blocks;
    }

    readonly BehindThings before = new();
    Ending ending;
    /// <summary>Where the sky may be seen.</summary>
    Rect skyPart = Rect.Whole;
    Half[] squares = [];

    /// <summary>The picture in four sizes, of which the first target holds the largest.</summary>
    readonly Part[] sizes = new Part[4];
    readonly Vector4[] places = new Vector4[4];
    /// <summary>The last one holds the air with its glare, and in one more row what the eye is used to.</summary>
    Target first, second, air, airBefore;
    Target light, lightBefore, joined, joinedBefore, outlined;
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

    /// <summary>What tells of the last picture which bodies needn't be looked for now; null when that says nothing.</summary>
    public BehindThings Earlier(Camera camera) => before.Knows(camera, out _) ? before : null;

    /// <summary>What needn't be drawn since the last picture didn't show it; null when that says nothing.</summary>
    public BehindThings Recall(Camera camera)
    {
        skyPart = Rect.Whole;
        if (!before.Knows(camera, out var depths)) return null;
        // a picture of another size was taken with it since, as for a saved game
        if (sizes[0].Width * sizes[0].Height != depths.Length) return null;

        if (squares.Length != depths.Length * 4) squares = new Half[depths.Length * 4];
        Gl.BindFramebuffer(Gl.Frame, first.Frame);
        fixed (Half* pixels = squares) Gl.ReadPixels(0, 0, sizes[0].Width, sizes[0].Height, Gl.Rgba, Gl.Halves, pixels);
        for (int i = 0; i < depths.Length; i++) depths[i] = 1 - (float)squares[i * 4 + 3];
        before.Look(camera);
        skyPart = before.Sky;
        return before;
    }

    /// <summary>How far everything is will be asked for the next picture.</summary>
    public void Remember(Camera camera) => before.Take(camera, ToClip, Squares(light.Width), Squares(light.Height));

    static int Squares(int pixels) => (pixels + Square - 1) / Square;

    /// <summary>The share of its texture that the picture before takes, which wet floors mirror.</summary>
    public Vector2 ShareBefore => first is null ? Vector2.One : new Vector2(sizes[0].Width, sizes[0].Height) / new Vector2(first.Width, first.Height);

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
        Bind("before", first ?? lightBefore);
        ToClip = toClip;
        scenery.SendPaints();
        Gl.Enable(Gl.DepthTest);
        Gl.DepthMask(1);
        light.Use();
        var back = Paint.Linear(camera.BackdropColor);
        if (camera.Backdrop == Backdrop.Color) Gl.ClearColor(back.X, back.Y, back.Z, back.W);
        else Gl.ClearColor(0, 0, 0, 0);
        Gl.Clear(Gl.ColorBit | Gl.Depth);
        scenery.DrawBodies();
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

    /// <summary>Notes how the picture is to be finished. It can be finished later, whatever the game does meanwhile.</summary>
    public void Plan(Camera camera, uint frame, Rect area, bool upsideDown, bool smooth)
    {
        var effects = camera.Get<ScreenEffects>() is { ActiveAndEnabled: true } own ? own : standard;
        var around = Atmosphere.Current;
        float blocks = effects.Blocks;
        ending = new()
        {
            Frame = frame, Area = area, IsUpsideDown = upsideDown, HasAir = camera.Projection.M34 != 0, LeavesFree = camera.Backdrop == Backdrop.Nothing,
            Near = camera.Near, Far = camera.Far, Glare = MathF.Max(.1f, effects.Blur), Tile = effects.Tile,
            Program = camera.TrueColors ? asGiven : effects.Split > 0 || effects.Blocks > 0 || effects.Noise > .5f ? finishSpecial : smooth ? finishSmooth
                : effects.Tint == Color.White && effects.Saturation == 1 && effects.Fade.A == 0 ? finish : finishTinted,
            Light = new(around.Exposure * camera.Exposure * Screen.Brightness, around.EyeRange, 0, Time.FrameCount % 64 * 5.588238f),
            Tint = new(effects.Tint.R, effects.Tint.G, effects.Tint.B, effects.Saturation),
            Fade = new(effects.Fade.R, effects.Fade.G, effects.Fade.B, effects.Fade.A),
            Flaws = new(0, effects.Noise, effects.Vignette, effects.Split),
            Blocks = new(blocks, blocks / (area.Width / MathF.Max(area.Height, 1)), upsideDown ? 1 : 0, 0),
        };
    }

    /// <summary>Brings it to the screen or the camera's target as planned, with all that lies between: air, glare, the eye, effects.</summary>
    public void Finish()
    {
        if (ending.Program == asGiven)
        {
            UseArea(ending.Frame, ending.Area);
            Bind("picture", light);
            asGiven.Use();
            asGiven.Set("turned", ending.IsUpsideDown ? 1 : 0, 0);
            Cover();
            return;
        }

        if (Joins) Join();
        var shown = Joins ? joined : light;
        DrawAir(shown);
        Costs.After("air and glare");

        UseArea(ending.Frame, ending.Area);
        Bind("shape", GpuTexture.Of(ending.Tile));
        Bind("picture", shown);
        Bind("air", air);
        ending.Program.Use();
        // the air's last row is what the eye is used to
        ending.Program.Set("effects", [ending.Light with { Z = (air.Height - 1f) / air.Height }, ending.Tint, ending.Fade,
            ending.Flaws with { X = (air.Height - 1.5f) / air.Height }, ending.Blocks]);
        Cover();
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

    void Cover()
    {
        if (ending.LeavesFree)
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

    /// <summary>What the air adds to the picture, with the glare of what shines, in three steps of which each paints whatever it can: see Part.</summary>
    void DrawAir(Target from)
    {
        int by = Gl.HasCard ? 4 : 5;
        bool hasAir = ending.HasAir;
        sizes[0] = new(0, 0, Squares(from.Width), Squares(from.Height));
        Part clear = new(sizes[0].Next, 0, Math.Max(light.Width / by, 1), Math.Max(light.Height / by, 1)), soft = clear with { X = 0 };
        sizes[1] = Smaller(1, soft.Next, 0);
        sizes[2] = Smaller(2, soft.Next, sizes[1].Top);
        sizes[3] = Smaller(3, sizes[2].Right, sizes[1].Top);
        (air, airBefore) = (airBefore, air);
        Fit(ref first, clear.Right, Math.Max(clear.Top, sizes[0].Top));
        Fit(ref second, sizes[1].Right, Math.Max(soft.Top, sizes[2].Top));
        Fit(ref air, soft.Width, soft.Height + 1);
        for (int i = 0; i < sizes.Length; i++) places[i] = sizes[i].In(i == 0 ? first : second);

        Gl.ActiveTexture(Gl.Texture0 + GpuProgram.UnitOf("depths"));
        Gl.BindTexture(Gl.Texture2D, light.Depth);
        Bind("picture", from);
        sizes[0].Use(first);
        quarter.Use();
        quarter.Set("pixel", 1f / from.Width, 1f / from.Height);
        Gl.DrawArrays(Gl.Triangles, 0, 3);
        if (hasAir)
        {
            clear.Use(first);
            (HasBeams ? hazyAir : clearAir).Use();
            Gl.DrawArrays(Gl.Triangles, 0, 3);
        }

        Bind("picture", first);
        for (int i = 1; i < sizes.Length; i++)
        {
            sizes[i].Use(second);
            var program = i < 3 ? smaller : smallest;
            program.Use();
            program.Set("part", [places[0]]);
            float aside = i == 1 ? .5f : 1;
            program.Set("pixel", aside / sizes[0].Width, aside / sizes[0].Height);
            Gl.DrawArrays(Gl.Triangles, 0, 3);
        }
        if (hasAir)
        {
            soft.Use(second);
            soften.Use();
            soften.Set("part", [clear.In(first)]);
            soften.Set("along", 1f / soft.Width, 0, ending.Near, ending.Far);
            Gl.DrawArrays(Gl.Triangles, 0, 3);
        }

        Bind("bloom", first);
        Bind("halo", second);
        Bind("picture", second);
        soft.Use(air);
        var last = hasAir ? softenLast : onlyGlare;
        last.Use();
        last.Set("sizes", places);
        last.Set("glare", ending.Glare);
        if (hasAir)
        {
            last.Set("part", [soft.In(second)]);
            last.Set("along", 0, 1f / soft.Height, ending.Near, ending.Far);
        }
        Gl.DrawArrays(Gl.Triangles, 0, 3);
        AdaptEye(new(0, soft.Top, 1, 1));

        Part Smaller(int halves, int x, int y) => new(x, y, Math.Max(sizes[0].Width >> halves, 1), Math.Max(sizes[0].Height >> halves, 1));
    }

    /// <summary>Whatever was in the memory of a new one mustn't get into what is mixed from it.</summary>
    static void Fit(ref Target target, int width, int height)
    {
        var old = target;
        Target.Fit(ref target, width, height, Gl.Rgba16F);
        if (target == old) return;

        target.Use();
        Gl.ClearColor(0, 0, 0, 0);
        Gl.Clear(Gl.ColorBit);
    }

    void AdaptEye(Part to)
    {
        float passed = Time.RealNow - eyeTime;
        // a new camera, or one that was away, sees at once
        float share = eyeTime < 0 || airBefore is null || passed is < 0 or > 1 ? 1 : 1 - MathF.Exp(-passed * 1.2f);
        eyeTime = Time.RealNow;
        to.Use(air);
        eye.Use();
        eye.Set("sizes", places);
        Bind("air", airBefore ?? first);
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
