using System.Runtime.CompilerServices;

namespace HollowHunt.Desktop;

/// <summary>Draws what the cameras see.</summary>
sealed unsafe class Painter : IPainter
{
    /// <summary>The share of light that a metre of air swallows when sun and moon begin to go pale in it, and when they are gone.</summary>
    const float Veils = .15f, Hides = .28f;

    readonly Quality quality = new();
    readonly BehindWalls hidden = new();
    Lamps lamps;
    Surfaces surfaces;
    Scenery scenery;
    InterfacePainter menus;
    /// <summary>These stand twice: see lampPart in world.frag.</summary>
    uint frameBuffer, frameTexture;
    uint emptyArray;
    Shadows shadows;
    /// <summary>What the first picture doesn't need can be made now.</summary>
    bool hasShown;
    bool isNewFrame, isWindowOpen;

    /// <summary>Of all that were drawn for the window.</summary>
    CameraPicture latest;

    /// <summary>What a processor still paints things for: see <see cref="FinishLast"/>.</summary>
    (CameraPicture Picture, Camera Camera, Rect Area) unfinished;
    bool owesMenus;

    /// <summary>Brings the last picture from the window's back to its front.</summary>
    public Action ShowLast;

    /// <summary>Once there is a window.</summary>
    public void Open()
    {
        uint name;
        Gl.GenVertexArrays(1, &name);
        emptyArray = name;
        Gl.GenBuffers(1, &name);
        frameBuffer = name;
        Gl.GenTextures(1, &name);
        frameTexture = name;
        Gl.BindVertexArray(emptyArray);
        Gl.Disable(Gl.DepthTest);
        Gl.Disable(Gl.Blend);
        Gl.Disable(Gl.CullFaces);
        Gl.DepthFunc(Gl.LessOrEqual);
        // the world is left-handed: its triangles run clockwise
        Gl.FrontFace(Gl.Clockwise);
        Gl.PixelStorei(0xCF5, 1);
        Leftovers.Begin();
        (lamps, scenery) = (new(), new());
        surfaces = new(Quality.SurfaceSize, emptyArray);
        menus = new(emptyArray);
        GpuProgram.CanLeave = true;
    }

    /// <summary>Makes what takes longest of all that a picture of the world needs.</summary>
    public void GetReady()
    {
        surfaces.Finish();
        shadows = new(quality.ShadowSize);
        GpuProgram.MakeTogether(static () => RuntimeHelpers.RunClassConstructor(typeof(CameraPicture).TypeHandle));
        // one that knows nothing yet would take longer for it than the scene does, and learns the rest once that is seen
        if (!GpuProgram.AreNew()) Rehearsal.Play(this);
    }

    /// <summary>Learns also what such a start would go through that finds its programs made, and keeps all that was painted.</summary>
    public void Rehearse()
    {
        GetReady();
        Lessons.Learn(() => Rehearsal.Play(this), always: true);
        surfaces.KeepAll();
    }

    public void DrawFrame()
    {
        Costs.After("the game");
        GpuTrash.Empty();
        quality.Adapt();
        isNewFrame = true;
        foreach (var renderer in Drawing.Renderers)
            if (renderer is SkinnedMeshRenderer body) body.IsSeen = false;
        if (hasShown)
        {
            surfaces.GoOn();
            // what is only learnt isn't drawn, and surfaces that were made meanwhile would stay black
            if (surfaces.AreMade) Rehearsal.GoOn(this);
            // what the last picture needed is learnt: nobody should wait for that again when his view is cut to a killer's face
            GpuProgram.AreNew();
        }
        hasShown = Drawing.Cameras.Length > 0;
        foreach (var camera in Drawing.Cameras) Draw(camera);
        // there may be no camera
        if (isNewFrame) BeginDrawing();
        OpenWindow();
        if (unfinished.Picture is null) DrawMenus();
        else owesMenus = true;
    }

    /// <summary>Has the last frame's picture finished, if it wasn't yet.</summary>
    /// <remarks>
    /// A processor's driver lets the game's thread wait if it is told of this while things are still being painted. So it is told only when the game
    /// has taken its next step, and knows what will be seen of it.
    /// </remarks>
    public void FinishLast()
    {
        if (unfinished.Picture is null) return;

        var (picture, camera, area) = unfinished;
        unfinished = default;
        Gl.Disable(Gl.DepthTest);
        Gl.Disable(Gl.CullFaces);
        Gl.BindVertexArray(emptyArray);
        picture.Finish();
        menus.DrawOver(camera, area);
        if (owesMenus) DrawMenus();
        owesMenus = false;
    }

    void DrawMenus()
    {
        menus.DrawOnScreen();
        Costs.After("menus");
        // a processor paints only once it is told to
        Gl.Flush();
    }

    /// <summary>To be called before anything of a frame is drawn.</summary>
    void BeginDrawing()
    {
        FinishLast();
        if (!isNewFrame) return;

        isNewFrame = isWindowOpen = false;
        menus.Begin();
    }

    /// <summary>To be called before anything is drawn into the window, but no earlier: a processor may still be painting the last picture.</summary>
    /// <param name="covered">Whether what is drawn next leaves nothing of it free: a processor takes long to clear it.</param>
    void OpenWindow(bool covered = false)
    {
        if (isWindowOpen) return;

        isWindowOpen = true;
        ShowLast?.Invoke();
        if (covered) return;

        Gl.BindFramebuffer(Gl.Frame, 0);
        Gl.Viewport(0, 0, Screen.Width, Screen.Height);
        Gl.ClearColor(0, 0, 0, 1);
        Gl.Clear(Gl.ColorBit);
    }

    public void Draw(Camera camera)
    {
        var area = camera.Area;
        if (area.Width < 1 || area.Height < 1) return;
        // a texture's first row is its uppermost
        if (camera.Target is { } texture) area = new(area.X, texture.Height - area.Max.Y, area.Width, area.Height);

        bool hasWorld = Drawing.Renderers.Length > 0;
        if (hasWorld)
        {
            surfaces.Finish();
            if (shadows?.Size != quality.ShadowSize)
            {
                FinishLast();
                shadows = new(quality.ShadowSize);
            }
            shadows.EveryFrame = quality.ShadowsEveryFrame;
        }
        float sharpness = camera.Target == null ? quality.Sharpness * Screen.DrawnShare : 1;
        int width = Math.Max((int)(area.Width * sharpness), 8), height = Math.Max((int)(area.Height * sharpness), 8);
        bool isFirst = hasWorld && camera.Drawn == null && camera.Target == null;
        var picture = (CameraPicture)(camera.Drawn ??= new CameraPicture());
        var eye = camera.Transform.Position;
        var toClip = camera.View * camera.Projection;
        Frustum seen = new(toClip);
        bool joins = quality.JoinsPictures && camera.Target == null && !camera.TrueColors && camera.Projection.M34 != 0;
        if (picture.Joins != joins) FinishLast();
        picture.Joins = joins;
        if (joins) toClip = picture.Shift(toClip, width, height);

        // a processor still paints the last frame, so what needs no drawing comes first
        FrameData frame = default;
        lamps.Choose(seen, eye, camera.LayerMask);
        lamps.Write(camera, ref frame);
        Costs.After("lamps");
        Scenery.BeginBodies();
        if (hasWorld) shadows.Look(lamps.Chosen, camera, ref frame);
        Costs.After("shadows");
        hidden.Look(camera, seen, toClip);
        bool remembers = !Gl.HasCard && camera.Target == null && camera.Projection.M34 != 0 && !camera.TrueColors;
        float perMetre = camera.Projection.M34 == 0 ? MathF.Abs(camera.Projection.M22) : 1 / SeenAhead(camera).Y;
        scenery.Notice(seen, camera, quality.MeshDetail * height / 2 * perMetre, toClip, width, height, hidden, remembers ? picture.Earlier(camera) : null);
        Costs.After("what is seen");

        BeginDrawing();
        if (camera.Target == null)
        {
            picture.TakeOver(latest);
            latest = picture;
        }
        picture.HasBeams = lamps.Hazy > 0;
        Describe(camera, toClip, width, height, ref frame);
        frame.GroundFog.W = picture.Turn;
        frame.ToClipBefore = picture.ToClip;
        (frame.Right.W, frame.Up.W) = (picture.ShareBefore.X, picture.ShareBefore.Y);

        Gl.Enable(Gl.CullFaces);
        Gl.CullFace(Gl.Back);
        Gl.Enable(Gl.DepthTest);
        if (hasWorld) shadows.Draw();
        lamps.Send();
        lamps.Pack(ref frame);
        frame.Shorten();
        Costs.After("shadows");

        Gl.BindBuffer(Gl.UniformBuffer, frameBuffer);
        Gl.BufferData(Gl.UniformBuffer, sizeof(FrameData), &frame, Gl.StreamDraw);
        Gl.BindBufferBase(Gl.UniformBuffer, 0, frameBuffer);
        Gl.ActiveTexture(Gl.Texture0 + GpuProgram.UnitOf("lamps"));
        Gl.BindTexture(Gl.TextureBuffer, frameTexture);
        Gl.TexBuffer(Gl.TextureBuffer, Gl.Rgba32F, frameBuffer);
        if (hasWorld)
        {
            shadows.Bind();
            surfaces.Bind();
        }

        Scenery.FloorsMirror = quality.FloorsMirror;
        scenery.GatherNoticed(remembers ? picture.Recall(camera) : null);
        scenery.Sort();
        Costs.After("what is seen");
        if (camera.Target == null) OpenWindow(camera.Backdrop != Backdrop.Nothing && area == new Rect(0, 0, Screen.Width, Screen.Height));
        if (isFirst)
        {
            scenery.MakePrograms();
            Learn(camera, toClip, width, height);
        }
        picture.DrawWorld(camera, scenery, menus, toClip, width, height);
        Gl.Disable(Gl.CullFaces);
        Gl.BindVertexArray(emptyArray);
        if (remembers) picture.Remember(camera);
        var target = camera.Target == null ? null : Target.Of(camera.Target);
        picture.Plan(camera, target?.Frame ?? 0, area, target is not null, quality.SmoothsEdges);
        if (!Gl.HasCard && target is null && hasWorld && scenery.Outlined is null && !picture.Joins && !Costs.AreCounted && !surfaces.GoesOn
            && !Rehearsal.GoesOn)
        {
            unfinished = (picture, camera, area);
            Gl.Flush();
            return;
        }

        picture.Finish();
        picture.DrawLines(camera, scenery, toClip, target?.Frame ?? 0, area, target is not null);
        menus.DrawOver(camera, area);
    }

    /// <summary>Draws a camera's first picture on trial, so that nobody waits for each thing in it by itself.</summary>
    void Learn(Camera camera, Matrix4x4 toClip, int width, int height) => Lessons.Learn(() =>
    {
        CameraPicture trial = new() { HasBeams = lamps.Hazy > 0 };
        trial.DrawWorld(camera, scenery, menus, toClip, width, height);
        Gl.Disable(Gl.CullFaces);
        Gl.BindVertexArray(emptyArray);
        trial.Plan(camera, 0, camera.Area, false, quality.SmoothsEdges);
        trial.Finish();
        Gl.Enable(Gl.CullFaces);
    });

    public Picture Read(RenderTexture texture)
    {
        FinishLast();
        Gl.BindFramebuffer(Gl.Frame, Target.Of(texture).Frame);
        return ReadPixels(texture.Width, texture.Height, false);
    }

    public Picture ReadScreen()
    {
        FinishLast();
        Gl.BindFramebuffer(Gl.Frame, 0);
        return ReadPixels(Screen.Width, Screen.Height, true);
    }

    static Picture ReadPixels(int width, int height, bool upsideDown)
    {
        Picture picture = new(width, height);
        fixed (byte* pixels = picture.Pixels) Gl.ReadPixels(0, 0, width, height, Gl.Rgba, Gl.Bytes, pixels);
        if (!upsideDown) return picture;

        Picture turned = new(width, height);
        for (int y = 0; y < height; y++) Array.Copy(picture.Pixels, y * width * 4, turned.Pixels, (height - 1 - y) * width * 4, width * 4);
        for (int i = 3; i < turned.Pixels.Length; i += 4) turned.Pixels[i] = 255;
        return turned;
    }

    /// <summary>Half the size of what is seen one metre ahead. One that sees no farther away than near has the sky of another.</summary>
    static Vector2 SeenAhead(Camera camera) =>
        camera.Projection.M34 != 0 ? camera.SeenAt(1).Half : new Vector2(camera.Aspect, 1) * MathF.Tan(camera.FieldOfView / 2 * Maths.Radians);

    static void Describe(Camera camera, in Matrix4x4 toClip, int width, int height, ref FrameData frame)
    {
        var (at, air) = (camera.Transform, Atmosphere.Current);
        var seen = SeenAhead(camera);
        frame.ToClip = toClip;
        frame.Eye = new(at.Position, Time.Now % 10000);
        frame.Ahead = new(at.Forward, camera.Near);
        frame.Size = new(width, height, 1f / width, 1f / height);
        frame.Right = new(at.Right * seen.X, 0);
        frame.Up = new(at.Up * seen.Y, 0);
        frame.AmbientAbove = Paint.Linear(air.AmbientAbove);
        frame.AmbientAround = Paint.Linear(air.AmbientAround);
        frame.AmbientBelow = Paint.Linear(air.AmbientBelow);
        frame.Fog = Paint.Linear(air.FogColor) with { W = air.FogDensity };
        frame.GroundFog = new(air.GroundFogDensity, air.GroundFogHeight, 1 / MathF.Max(air.GroundFogFade, .01f), 0);
        if (camera.TrueColors) (frame.Fog.W, frame.GroundFog.X) = (0, 0);
        frame.SkyTop = Paint.Linear(air.SkyTop) with { W = air.Stars };
        frame.SkyHorizon = Paint.Linear(air.SkyHorizon) with { W = air.Clouds };
        foreach (var light in Drawing.Lights)
        {
            if (light.Kind != LightKind.Directional) continue;

            frame.Moon = new(-light.Transform.Forward, light.Intensity * Maths.Share(Hides, Veils, air.FogDensity));
            frame.MoonColor = Paint.Linear(light.Color);
            break;
        }
    }
}
