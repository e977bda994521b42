namespace HollowHunt.Desktop;

/// <summary>The grain of every kind of surface, drawn once from noise and then laid on everything.</summary>
sealed unsafe class Surfaces(int size, uint emptyArray)
{
    /// <summary>
    /// How many metres one picture covers, how deep its relief is, and what colour shows beside the material's own; and of how many
    /// pieces across and up it is, the share by which every second row is shifted, and half the metres between two pieces.
    /// </summary>
    public record struct Nature(float Metres, float Relief, Color Second, float Wet = 0, Vector4 Pieces = default);

    static readonly Nature[] natures = Natures();

    uint looks, slopes, both, one;
    GpuProgram slope;
    readonly GpuProgram[] drawn = new GpuProgram[natures.Length];
    Target shape, stains, overcast;
    int made, stored;

    static readonly string[] names = Enum.GetNames<SurfaceKind>();

    /// <summary>A processor takes a while to draw them, so it keeps each kind in a file.</summary>
    static readonly Lazy<MadeFiles> files = new(() => new("surfaces",
        string.Join('\n', [GpuProgram.Read("surfaces.frag"), GpuProgram.Read("slopes.frag"), .. names, .. natures.Select(n => $"{n.Relief}"), "never black"])));
    /// <summary>All sizes of a kind's look, then those of its slopes.</summary>
    static Task<Unpacking>[] kept;

    public bool AreMade => stains != null;

    /// <summary>Some are still to be made or stored.</summary>
    public bool GoesOn => !AreMade || slope != null;

    /// <summary>Draws what is still missing, since the world is about to be seen.</summary>
    public void Finish()
    {
        if (made == 0 && Missing.Any())
        {
            GpuProgram.MakeTogether(() =>
            {
                foreach (int kind in Missing) _ = ProgramOf(kind);
            });
            Lessons.Learn(DrawMissing, always: true);
        }
        while (stains == null) GoOn();
    }

    /// <summary>Makes one kind more, so that a menu needn't wait for all, and then stores those that had to be drawn.</summary>
    public void GoOn()
    {
        if (stains != null)
        {
            if (slope != null) Keep();
            return;
        }

        Gl.BindVertexArray(emptyArray);
        Gl.ActiveTexture(Gl.Texture0);
        if (looks == 0) (looks, slopes) = (Layers(), Layers());
        if (made == natures.Length) Complete();
        else if (Kept(made) is { } pixels) Take(made++, pixels.Look<byte>(Bytes));
        else Draw(made++);
    }

    IEnumerable<int> Missing => Enumerable.Range(0, natures.Length).Where(kind => Kept(kind) == null);

    Unpacking Kept(int kind) => kept?[kind].Result is { } pixels && pixels.Left == Bytes ? pixels : null;

    void DrawMissing()
    {
        Gl.BindVertexArray(emptyArray);
        Gl.ActiveTexture(Gl.Texture0);
        (looks, slopes) = (Layers(), Layers());
        Soft("stains.frag", 256, Gl.Rgba8);
        Soft("clouds.frag", 512, Gl.Rgba16F);
        foreach (int kind in Missing) Draw(kind);
    }

    /// <summary>Reads what was drawn another time while the window opens.</summary>
    public static void Fetch() => kept = [.. natures.Select((_, kind) => Background.Run(() => files.Value.Load(PathOf(kind), all => all)))];

    static string PathOf(int kind) => files.Value.PathFor([(byte)kind], default);

    /// <summary>Of one kind.</summary>
    int Bytes
    {
        get
        {
            int bytes = 0;
            for (int wide = size; wide > 0; wide /= 2) bytes += wide * wide * 4 * 2;
            return bytes;
        }
    }

    void Take(int kind, ReadOnlySpan<byte> pixels)
    {
        fixed (byte* first = pixels)
        {
            var next = first;
            foreach (uint array in (ReadOnlySpan<uint>)[looks, slopes])
            {
                Gl.BindTexture(Gl.TextureArray, array);
                for (int level = 0, wide = size; wide > 0; level++, next += wide * wide * 4, wide /= 2)
                    Gl.TexSubImage3D(Gl.TextureArray, level, 0, 0, kind, wide, wide, 1, Gl.Rgba, Gl.Bytes, next);
            }
        }
    }

    /// <summary>For a program that is about to end.</summary>
    public void KeepAll()
    {
        while (slope != null) Keep().Wait();
    }

    Task Keep()
    {
        int kind = stored++;
        var all = new byte[Bytes];
        Gl.BindFramebuffer(Gl.Frame, one);
        fixed (byte* pixels = all)
        {
            var next = pixels;
            foreach (uint array in (ReadOnlySpan<uint>)[looks, slopes])
                for (int level = 0, wide = size; wide > 0; level++, next += wide * wide * 4, wide /= 2)
                {
                    Gl.FramebufferTextureLayer(Gl.Frame, Gl.Color0, array, level, kind);
                    Gl.ReadPixels(0, 0, wide, wide, Gl.Rgba, Gl.Bytes, next);
                }
        }
        bool isRefused = slope.IsRefused || drawn[kind] is { IsRefused: true };
        if (stored == natures.Length) EndDrawing();
        // the next driver may take it
        if (isRefused) return Task.CompletedTask;

        return Background.Run(() =>
        {
            Packing packing = new();
            packing.Add<byte>(all);
            files.Value.Save(PathOf(kind), packing);
        });
    }

    void EndDrawing()
    {
        GpuTrash.Add(GpuTrash.Kind.Frame, both);
        GpuTrash.Add(GpuTrash.Kind.Frame, one);
        slope = null;
    }

    void BeginDrawing()
    {
        slope = new("whole.vert", "slopes.frag");
        uint* frames = stackalloc uint[2];
        Gl.GenFramebuffers(2, frames);
        (both, one) = (frames[0], frames[1]);
        // in fewer steps gentle slopes would be terraces
        shape = new(size, size, Gl.Rgba16F);
    }

    /// <summary>First look and height, then the slopes from its heights.</summary>
    void Draw(int kind)
    {
        if (slope == null) BeginDrawing();
        uint* parts = stackalloc uint[] { Gl.Color0, Gl.Color0 + 1 };
        Gl.Viewport(0, 0, size, size);
        Gl.BindFramebuffer(Gl.Frame, both);
        Gl.FramebufferTextureLayer(Gl.Frame, Gl.Color0, looks, 0, kind);
        Gl.FramebufferTexture2D(Gl.Frame, Gl.Color0 + 1, Gl.Texture2D, shape.Color, 0);
        Gl.DrawBuffers(2, parts);
        ProgramOf(kind).Use();
        Gl.DrawArrays(Gl.Triangles, 0, 3);

        Gl.BindFramebuffer(Gl.Frame, one);
        Gl.FramebufferTextureLayer(Gl.Frame, Gl.Color0, slopes, 0, kind);
        slope.Use();
        slope.Set("steepness", size / 512f * natures[kind].Relief);
        Gl.ActiveTexture(Gl.Texture0 + GpuProgram.UnitOf("shape"));
        Gl.BindTexture(Gl.Texture2D, shape.Color);
        Gl.DrawArrays(Gl.Triangles, 0, 3);
    }

    /// <summary>A processor would draw all kinds of a program that knows several, and then take one.</summary>
    GpuProgram ProgramOf(int kind) =>
        drawn[kind] ??= new("whole.vert", "surfaces.frag", Defines(kind));

    public static string[] Defines(int kind) => [.. names.Select((name, i) => $"{Shouted(name)} {i}"), $"KIND {kind}"];

    static string Shouted(string name) => string.Concat(name.Select((c, at) => at > 0 && char.IsUpper(c) ? "_" + c : char.ToUpper(c).ToString()));

    void Complete()
    {
        if (slope != null)
            foreach (uint array in (ReadOnlySpan<uint>)[looks, slopes])
            {
                Gl.BindTexture(Gl.TextureArray, array);
                Gl.GenerateMipmap(Gl.TextureArray);
            }
        stains = Soft("stains.frag", 256, Gl.Rgba8);
        overcast = Soft("clouds.frag", 512, Gl.Rgba16F);
        shape = null;
        kept = null;
        if (slope != null && Gl.HasCard) EndDrawing();
    }

    public static Nature Of(SurfaceKind kind) => natures[(int)kind];

    public void Bind()
    {
        BindTo("looks", Gl.TextureArray, looks);
        BindTo("slopes", Gl.TextureArray, slopes);
        BindTo("stains", Gl.Texture2D, stains.Color);
        BindTo("overcast", Gl.Texture2D, overcast.Color);
    }

    static void BindTo(string sampler, uint kind, uint texture)
    {
        Gl.ActiveTexture(Gl.Texture0 + GpuProgram.UnitOf(sampler));
        Gl.BindTexture(kind, texture);
    }

    static Nature[] Natures()
    {
        var all = new Nature[Enum.GetValues<SurfaceKind>().Length];
        void Is(SurfaceKind kind, float metres, float relief, Color second, float wet = 0, Vector4 pieces = default) =>
            all[(int)kind] = new(metres, relief, second, wet, pieces);
        Is(SurfaceKind.Plain, 1, 1, Color.Black);
        Is(SurfaceKind.Skin, .25f, 1.2f, Color.Black);
        Is(SurfaceKind.Plaster, 3, 5, new(.42f, .36f, .31f));
        Is(SurfaceKind.Concrete, 3, 3, new(.3f, .29f, .26f));
        Is(SurfaceKind.WetConcrete, 3, 3, new(.22f, .22f, .2f), 1);
        Is(SurfaceKind.Tiles, 1.2f, 5, new(.2f, .19f, .17f), pieces: new(8, 8, 0, .0013f));
        Is(SurfaceKind.Bricks, 1.2f, 6, new(.45f, .42f, .38f), pieces: new(5, 16, .5f, .005f));
        Is(SurfaceKind.Wood, 1, 3, new(.2f, .11f, .05f));
        Is(SurfaceKind.Planks, 1.6f, 5, new(.2f, .13f, .08f), pieces: new(8, 1, 0, .001f));
        Is(SurfaceKind.Metal, 1.5f, 2, new(.3f, .2f, .13f));
        Is(SurfaceKind.Rust, 1.5f, 5, new(.36f, .17f, .07f));
        Is(SurfaceKind.Cloth, .15f, 4, new(.12f, .1f, .09f));
        Is(SurfaceKind.Earth, 2, 7, new(.42f, .4f, .36f));
        Is(SurfaceKind.Grass, 1.5f, 8, new(.4f, .38f, .18f));
        Is(SurfaceKind.Hedge, 1, 8, new(.25f, .36f, .1f));
        Is(SurfaceKind.Bark, 1, 8, new(.25f, .3f, .2f));
        Is(SurfaceKind.Snow, 3, 3, Color.White);
        Is(SurfaceKind.Water, 4, 3, Color.Black, 1);
        Is(SurfaceKind.Glass, 2, 1, new(.5f, .5f, .48f));
        Is(SurfaceKind.Plates, 3, 4, new(.3f, .17f, .1f), pieces: new(2, 2, 0, 0));
        Is(SurfaceKind.Sawn, .5f, 3, new(.2f, .11f, .05f));
        Is(SurfaceKind.Sand, .23f, 2, Color.Black);
        Is(SurfaceKind.Damask, 1.5f, 1.5f, new(.6f, .42f, .2f));
        Is(SurfaceKind.Hewn, 2, 13, new(.5f, .48f, .45f));
        Is(SurfaceKind.Rubble, 2, 9, new(.36f, .34f, .31f));
        return all;
    }

    uint Layers()
    {
        uint name;
        Gl.GenTextures(1, &name);
        Gl.ActiveTexture(Gl.Texture0);
        Gl.BindTexture(Gl.TextureArray, name);
        // said first, there is room for the smaller sizes from the beginning
        Gl.TexParameteri(Gl.TextureArray, Gl.MinFilter, Gl.HasCard ? Gl.LinearMipLinear : Gl.LinearMipNearest);
        for (int level = 0, wide = size; wide > 0; level++, wide /= 2)
            Gl.TexImage3D(Gl.TextureArray, level, Gl.Rgba8, wide, wide, natures.Length, 0, Gl.Rgba, Gl.Bytes, null);
        Gl.TexParameteri(Gl.TextureArray, Gl.MagFilter, Gl.Linear);
        if (Gl.LooksAlongSurfaces) Gl.TexParameteri(Gl.TextureArray, Gl.MostSlanted, 8);
        return name;
    }

    /// <summary>Clouds of all sizes, which begin anew beyond the picture's edges.</summary>
    static Target Soft(string file, int size, int format)
    {
        GpuProgram draw = new("whole.vert", file);
        Target target = new(size, size, format);
        target.Use();
        draw.Use();
        Gl.DrawArrays(Gl.Triangles, 0, 3);
        Gl.BindTexture(Gl.Texture2D, target.Color);
        Gl.TexParameteri(Gl.Texture2D, Gl.WrapS, Gl.Repeat);
        Gl.TexParameteri(Gl.Texture2D, Gl.WrapT, Gl.Repeat);
        return target;
    }
}
