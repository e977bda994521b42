namespace HollowHunt.Desktop;

/// <summary>What the lamps that matter most can see; the rest lies in their shadow.</summary>
/// <remarks>A lamp looks again only when it or something before it has moved.</remarks>
sealed unsafe class Shadows
{
    struct Map
    {
        public Light Light;
        public int Side, LastUsed, LookedAt;
        public long Seen, Kept;
        /// <summary>Beyond it there is only what never moves.</summary>
        public Rect MovedPart;
        public Matrix4x4 ToClip;
    }

    /// <summary>A map that is to be drawn anew, with what it shows.</summary>
    /// <param name="IsPartlyKept">Only what moves in it has to be drawn.</param>
    readonly record struct Outdated(int Layer, Scenery Scenery, float Offset, bool IsPartlyKept);

    const int MostMaps = 24;
    /// <summary>So many lamps that hang still throw their shadows anew in one frame, as long as the others can wait.</summary>
    const int MostAtOnce = 2;

    /// <summary>Metres that a lamp reaches from which on its shadows are looked up farther before a surface.</summary>
    const float High = 28;

    /// <summary>Metres to the middle of the finer map.</summary>
    const float FinerAhead = 4.5f;

    /// <summary>Thin legs need finer pixels than the moon has for all that one sees: so many times finer, close by.</summary>
    const int Finer = 4;

    /// <summary>The six sides of a lamp that shines all around: ahead, right and up, as the shader takes them.</summary>
    static readonly (Vector3 Ahead, Vector3 Right, Vector3 Up)[] sides =
    [
        (Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ), (-Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ),
        (Vector3.UnitY, Vector3.UnitZ, Vector3.UnitX), (-Vector3.UnitY, Vector3.UnitZ, Vector3.UnitX),
        (Vector3.UnitZ, Vector3.UnitX, Vector3.UnitY), (-Vector3.UnitZ, Vector3.UnitX, Vector3.UnitY),
    ];

    readonly Map[] maps = new Map[MostMaps];
    /// <summary>One for each map that is out of date in the same frame.</summary>
    static readonly List<Scenery> sceneries = [];
    readonly List<Outdated> outdated = [];
    readonly uint texture, frame;
    /// <summary>What never moves before a lamp that hangs still; only what does is drawn anew. 0 where that isn't worth it.</summary>
    readonly uint keptTexture, keptFrame;
    int thrown;

    public readonly int Size;

    /// <summary>Otherwise what moves before a lamp that hangs still throws a new shadow only every few frames.</summary>
    public bool EveryFrame;

    public Shadows(int size)
    {
        Size = size;
        (frame, texture) = Maps(size);
        // a card draws all of it faster than memory for both is found
        if (!Gl.HasCard && size <= 512) (keptFrame, keptTexture) = Maps(size);
    }

    static (uint Frame, uint Texture) Maps(int size)
    {
        uint texture, frame, none = 0;
        Gl.GenTextures(1, &texture);
        Gl.ActiveTexture(Gl.Texture0 + GpuProgram.UnitOf("shadowMaps"));
        Gl.BindTexture(Gl.TextureArray, texture);
        Gl.TexImage3D(Gl.TextureArray, 0, Gl.Depth24, size, size, MostMaps, 0, Gl.DepthComponent, Gl.Ints, null);
        Gl.TexParameteri(Gl.TextureArray, Gl.MinFilter, Gl.Linear);
        Gl.TexParameteri(Gl.TextureArray, Gl.MagFilter, Gl.Linear);
        Gl.TexParameteri(Gl.TextureArray, Gl.WrapS, Gl.ClampToEdge);
        Gl.TexParameteri(Gl.TextureArray, Gl.WrapT, Gl.ClampToEdge);
        Gl.TexParameteri(Gl.TextureArray, Gl.CompareMode, (int)Gl.CompareToTexture);
        Gl.TexParameteri(Gl.TextureArray, Gl.CompareFunc, (int)Gl.LessOrEqual);
        Gl.GenFramebuffers(1, &frame);
        Gl.BindFramebuffer(Gl.Frame, frame);
        Gl.DrawBuffers(1, &none);
        Gl.ReadBuffer(0);
        return (frame, texture);
    }

    ~Shadows()
    {
        GpuTrash.Add(GpuTrash.Kind.Frame, frame);
        GpuTrash.Add(GpuTrash.Kind.Texture, texture);
        GpuTrash.Add(GpuTrash.Kind.Frame, keptFrame);
        GpuTrash.Add(GpuTrash.Kind.Texture, keptTexture);
    }

    /// <summary>Finds out which maps are out of date and what they show, and tells the lamps where theirs are.</summary>
    public void Look(ReadOnlySpan<Light> lamps, Camera camera, ref FrameData data)
    {
        int now = Time.FrameCount, free = maps.Length;
        thrown = 0;
        outdated.Clear();
        for (int i = 0; i < lamps.Length && free > 0; i++)
        {
            var lamp = lamps[i];
            if (!lamp.CastsShadows) continue;

            bool hasFiner = lamp.Kind == LightKind.Directional && data.Finer.Z == 0;
            int wanted = lamp.Kind == LightKind.Point ? 6 : hasFiner ? 2 : 1;
            int first = Find(lamp, wanted, now);
            if (first < 0) continue;

            free -= wanted;
            for (int side = 0; side < wanted; side++)
            {
                ref var map = ref maps[first + side];
                map.LastUsed = now;
                Renew(ref map, first + side, lamp, side, camera, ref data.Lights[i], ref data.Finer);
            }
            if (hasFiner) data.Lights[i].Side.W = -1;
            data.Lights[i].More.Y = first;
        }
    }

    public void Bind()
    {
        Gl.ActiveTexture(Gl.Texture0 + GpuProgram.UnitOf("shadowMaps"));
        Gl.BindTexture(Gl.TextureArray, texture);
    }

    /// <summary>The maps that the lamp has already, else some that nobody has needed in this frame; -1 without any.</summary>
    int Find(Light lamp, int wanted, int now)
    {
        for (int i = 0; i + wanted <= maps.Length; i++)
            if (ReferenceEquals(maps[i].Light, lamp) && maps[i].Side == 0 && ReferenceEquals(maps[i + wanted - 1].Light, lamp)) return i;

        int run = 0;
        for (int i = 0; i < maps.Length; i++)
        {
            run = maps[i].LastUsed < now - 1 || maps[i].Light is null ? run + 1 : 0;
            if (run < wanted) continue;

            int first = i - wanted + 1;
            for (int side = 0; side < wanted; side++) maps[first + side] = new() { Light = lamp, Side = side };
            return first;
        }
        return -1;
    }

    void Renew(ref Map map, int layer, Light lamp, int side, Camera camera, ref LampData data, ref Vector4 finer)
    {
        var toClip = LookFrom(lamp, side, camera, ref data);
        bool isFiner = lamp.Kind == LightKind.Directional && side == 1;
        if (isFiner) toClip = LookCloser(toClip, camera, ref finer);
        bool hangsStill = toClip == map.ToClip;
        // far away nobody sees that a shadow limps, but whoever walks before the camera would step into his own, dark and light in turn
        int patience = EveryFrame || isFiner ? 0 : 2 + (int)(Vector3.Distance(lamp.Transform.Position, camera.Transform.Position) / 5),
            waited = Time.FrameCount - map.LookedAt;
        if (hangsStill && (waited < patience || waited < patience * 3 && thrown >= MostAtOnce)) return;

        map.LookedAt = Time.FrameCount;
        float pixels = new Vector3(data.Side.X, data.Side.Y, data.Side.Z).Length() * Size / 2 * (isFiner ? Finer : 1);
        if (sceneries.Count == outdated.Count) sceneries.Add(new());
        var scenery = sceneries[outdated.Count];
        scenery.Gather(new(toClip), new(data.Place.X, data.Place.Y, data.Place.Z), pixels, lamp.Holder);
        if (hangsStill && scenery.Fingerprint == map.Seen)
        {
            scenery.Forget();
            return;
        }

        if (hangsStill) thrown++;
        else map.Kept = 0;
        (map.Seen, map.ToClip) = (scenery.Fingerprint, toClip);
        scenery.Sort();
        // the moon's pixels are so large that its light would come through ceilings
        float offset = lamp.Kind == LightKind.Directional ? .5f : 1.5f;
        scenery.FindBodyShadows(toClip, Size, offset);
        outdated.Add(new(layer, scenery, offset, hangsStill && keptFrame != 0 && scenery.StillFingerprint != scenery.Fingerprint));
    }

    /// <summary>Draws the maps that are out of date.</summary>
    public void Draw()
    {
        if (outdated.Count == 0) return;

        Gl.Viewport(0, 0, Size, Size);
        Gl.Enable(Gl.DepthOffset);
        // a processor copies only when all that it was told to draw is painted, so nothing is drawn into them before all are copied
        foreach (var map in outdated)
            if (map.IsPartlyKept) TakeStill(map);
        foreach (var map in outdated)
        {
            Gl.PolygonOffset(map.Offset, 2);
            Use(frame, texture, map.Layer);
            if (!map.IsPartlyKept)
            {
                // what never moves may have come or gone since it was kept
                maps[map.Layer].MovedPart = new(0, 0, Size, Size);
                Gl.Clear(Gl.Depth);
            }
            map.Scenery.DrawShadows(maps[map.Layer].ToClip, moved: map.IsPartlyKept ? true : null);
            map.Scenery.Forget();
        }
        Gl.Disable(Gl.DepthOffset);
    }

    /// <summary>Has a map show what never moves.</summary>
    void TakeStill(in Outdated one)
    {
        ref var map = ref maps[one.Layer];
        if (map.Kept != one.Scenery.StillFingerprint)
        {
            map.Kept = one.Scenery.StillFingerprint;
            map.MovedPart = new(0, 0, Size, Size);
            Gl.PolygonOffset(one.Offset, 2);
            Use(keptFrame, keptTexture, one.Layer);
            Gl.Clear(Gl.Depth);
            one.Scenery.DrawShadows(map.ToClip, moved: false);
        }
        Use(frame, texture, one.Layer);
        Copy(map.MovedPart, one.Layer);
        map.MovedPart = one.Scenery.MovedPart;
    }

    /// <summary>From the kept map into the one that is in use.</summary>
    void Copy(Rect part, int layer)
    {
        if (part.Width == 0) return;

        Gl.BindFramebuffer(Gl.ReadFrame, keptFrame);
        Gl.FramebufferTextureLayer(Gl.ReadFrame, Gl.DepthPart, keptTexture, 0, layer);
        int left = (int)part.X, low = (int)part.Y, right = (int)part.Max.X, high = (int)part.Max.Y;
        Gl.BlitFramebuffer(left, low, right, high, left, low, right, high, Gl.Depth, Gl.Nearest);
    }

    static void Use(uint frame, uint texture, int layer)
    {
        Gl.BindFramebuffer(Gl.Frame, frame);
        Gl.FramebufferTextureLayer(Gl.Frame, Gl.DepthPart, texture, 0, layer);
    }

    /// <summary>The part of the moon's map that lies before the camera, in steps of whole pixels as well.</summary>
    Matrix4x4 LookCloser(in Matrix4x4 toClip, Camera camera, ref Vector4 finer)
    {
        const float most = 1 - 1f / Finer;
        var at = Vector4.Transform(new Vector4(camera.Transform.Position + camera.Transform.Forward * FinerAhead, 1), toClip);
        float step = 2f / Size * 8;
        float x = Math.Clamp(MathF.Round(at.X / at.W / step) * step, -most, most), y = Math.Clamp(MathF.Round(at.Y / at.W / step) * step, -most, most);
        finer = new(x, y, Finer, 0);
        return toClip * new Matrix4x4(Finer, 0, 0, 0, 0, Finer, 0, 0, 0, 0, 1, 0, -x * Finer, -y * Finer, 0, 1);
    }

    Matrix4x4 LookFrom(Light lamp, int side, Camera camera, ref LampData data)
    {
        var turn = lamp.Transform.Rotation;
        var (ahead, right, up) = lamp.Kind == LightKind.Point ? sides[side] : (turn.Forward, turn.Right, turn.Up);
        var from = lamp.Transform.Position;
        float near = .08f, far = MathF.Max(lamp.Range, near * 2), scale = 1;
        if (lamp.Kind == LightKind.Spot)
        {
            scale = 1 / MathF.Tan(Math.Clamp(lamp.Angle + 1, 5, 165) / 2 * Maths.Radians);
            // pixels are large under a lamp that hangs as high as a hall
            if (lamp.Range > High) data.Head.Y = MathF.Max(.02f, lamp.Range / scale / Size * 1.8f);
        }
        else if (lamp.Kind == LightKind.Directional)
        {
            // a square around what the camera sees close by, moved in steps of whole pixels so that edges don't crawl,
            // and large ones, since each step has everything drawn anew
            const float half = 28, depth = 80;
            var middle = turn.Inverted * (camera.Transform.Position + camera.Transform.Forward * half * .7f);
            float step = half * 2 / Size * 16;
            middle = turn * new Vector3(MathF.Round(middle.X / step) * step, MathF.Round(middle.Y / step) * step, MathF.Round(middle.Z / 4) * 4);
            from = middle - ahead * Lamps.SunDistance;
            (near, far) = (Lamps.SunDistance - depth, Lamps.SunDistance + depth);
            scale = Lamps.SunDistance / half;
            data.Place = new(from, data.Place.W);
            // a ragged look-up strays so many pixels, and closer to the floor it would find that itself
            data.Head.Y = half * 2 / Size * 1.8f;
        }
        data.Side = new(right * scale, lamp.Kind == LightKind.Point ? 1 : 0);
        data.More.Z = near * far / (far - near);
        data.Color.W = far / (far - near);

        (right, up) = (right * scale, up * scale);
        float a = (far + near) / (far - near), b = -2 * far * near / (far - near);
        Matrix4x4 turned = new(right.X, up.X, ahead.X * a, ahead.X, right.Y, up.Y, ahead.Y * a, ahead.Y, right.Z, up.Z, ahead.Z * a, ahead.Z, 0, 0, b, 0);
        return Matrix4x4.CreateTranslation(-from) * turned;
    }
}
