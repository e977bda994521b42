namespace HollowHunt.Desktop;

/// <summary>What one camera or lamp sees, sorted so that equal things are drawn in one go.</summary>
sealed unsafe partial class Scenery
{
    struct Item
    {
        public Paint Paint;
        public GpuMesh Mesh;
        public SkinnedMeshRenderer Body;
        /// <summary>A body's mesh.</summary>
        public Mesh Skin;
        /// <summary>Flat shapes instead of a mesh.</summary>
        public bool IsFlat, HasDots;
        /// <summary>Scaled to its own mirror image, so that its triangles run the other way.</summary>
        public bool IsMirrored;
        /// <summary>Away from where it was built, and its pattern with it.</summary>
        public bool HasMoved;
        /// <summary>Hides too little to be worth being drawn beforehand.</summary>
        public bool IsSmall;
        public int FirstIndex, IndexCount;
        /// <summary>Of a mesh without parts: see <see cref="GpuMesh.RangesOf"/>.</summary>
        public int Sides;
        public float Least;
        /// <summary>What its material has, but nobody would see here.</summary>
        public Paint.Features Lacks;
        /// <summary>See <see cref="Paint.Features.Afar"/>.</summary>
        public bool IsAfar;
    }

    /// <summary>How many metres a person measures from corner to corner.</summary>
    const float Person = 2.2f;

    /// <summary>For how many pixels a metre of a person the second mesh is fine enough, the third and so on. What was cut needs its corners longer.</summary>
    static readonly float[] forBody = [500, 320, 90, 50, 28], forThing = [500, 170, 60, 20, 5, 2.5f];

    /// <summary>Pixels from corner to corner below which a thing hides little, and for each of its triangles.</summary>
    const float Small = 32, Dense = 64;

    /// <summary>Pixels below which nobody misses it, unless it glows: dozens of specks take as long as a house.</summary>
    const float Speck = 4;

    /// <summary>Pixels below which nobody misses a shadow, whose edge is soft.</summary>
    const float Blot = 4;

    /// <summary>Pixels that a piece of a mesh must cover to be drawn, counted along the side of a square.</summary>
    const float Grain = 1;

    /// <summary>Of pieces so many times larger it is found out beforehand how far they are: they hide most.</summary>
    const float Broad = 24;

    /// <summary>What is thinner than this share of its length is drawn as finely as it is thick.</summary>
    const float Thin = .15f;

    /// <summary>Metres from which on the finest grain can't be seen: see world.frag.</summary>
    const float Grainless = 4;

    /// <summary>Metres from which on a processor looks less finely at what never moves.</summary>
    const float Afar = 6;

    /// <summary>What has them would hide too much.</summary>
    const Paint.Features Holes = Paint.Features.Dissolving | Paint.Features.Cutout;

    /// <summary>Metres from which on distances no longer matter.</summary>
    const float Farthest = 1000;

    /// <summary>Where a processor draws, one core places corners. The others needn't wait for all: they begin after each of these shares.</summary>
    static readonly float[] ends = [.12f, .35f, .65f, 1], whole = [1];
    /// <summary>Things from which on that pays.</summary>
    const int Much = 150;

    static readonly Dictionary<int, GpuProgram> programs = [];
    static GpuProgram thingDepth, thingShadow, bodyShadow, thingLine, bodyLine;
    static uint boneBuffer;
    static GpuList paints;
    static Vector4[] values = new Vector4[128 * Paint.ListedCount];
    static int picture;

    readonly FlatShapes flats = new();
    readonly uint flatArray, flatBuffer;

    Item[] items = new Item[1024];
    ulong[] keys = new ulong[1024];
    int[] order = new int[1024];
    Placed[] places = new Placed[1024], sorted = new Placed[1024];
    int count, firstSeeThrough;
    bool sketches;

    /// <summary>What may be seen, until it is known what stands before it.</summary>
    Renderer[] noticed = [];
    int noticedCount;
    Vector3 from;
    float pixelsPerMetre;
    bool forShadows, isFlat;

    /// <summary>Polished floors show what stands on them.</summary>
    public static bool FloorsMirror;

    /// <summary>Where there is something with a line around it; nowhere when null.</summary>
    public Box? Outlined { get; private set; }

    /// <summary>Differs whenever something else is seen, or the same thing elsewhere.</summary>
    public long Fingerprint { get; private set; }

    /// <summary>Differs whenever something else is seen of what stands where it was built.</summary>
    public long StillFingerprint { get; private set; }

    static Scenery()
    {
        uint name;
        Gl.GenBuffers(1, &name);
        GpuMesh.Placement = name;
        Gl.GenBuffers(1, &name);
        boneBuffer = name;
    }

    public Scenery()
    {
        uint name;
        Gl.GenVertexArrays(1, &name);
        flatArray = name;
        Gl.GenBuffers(1, &name);
        flatBuffer = name;
        Gl.BindVertexArray(flatArray);
        Gl.BindBuffer(Gl.ArrayBuffer, flatBuffer);
        Gl.VertexAttribPointer(0, 3, Gl.Floats, 0, sizeof(FlatCorner), 0);
        Gl.VertexAttribPointer(1, 2, Gl.Floats, 0, sizeof(FlatCorner), 12);
        Gl.VertexAttribPointer(2, 4, Gl.Bytes, 1, sizeof(FlatCorner), 20);
        for (uint i = 0; i < 3; i++) Gl.EnableVertexAttribArray(i);
    }

    /// <summary>Gathers what throws shadows before a lamp.</summary>
    /// <param name="holder">Whatever hangs on it is left out.</param>
    public void Gather(in Frustum seen, Vector3 from, float pixelsPerMetre, Transform holder)
    {
        Begin(from, pixelsPerMetre, null);
        foreach (var renderer in Drawing.Renderers)
        {
            if (!renderer.CastsShadows || !seen.Sees(renderer.Bounds) || holder is not null && renderer.Transform.IsBelow(holder)) continue;

            if (renderer is SkinnedMeshRenderer body) body.IsSeen = true;
            Add(renderer);
        }
    }

    /// <summary>
    /// Notes what a camera may see. Bodies are gathered at once, and found in the picture before the last one is finished: to find them takes long.
    /// </summary>
    /// <param name="hidden">What is left out.</param>
    /// <param name="before">So are bodies that it left out last time.</param>
    public void Notice(in Frustum seen, Camera camera, float pixelsPerMetre, in Matrix4x4 toClip, int width, int height,
        BehindWalls hidden, BehindThings before)
    {
        Begin(camera.Transform.Position, pixelsPerMetre, camera);
        foreach (var renderer in Drawing.Renderers)
        {
            if ((camera.LayerMask & 1 << renderer.SceneObject.Layer) == 0 || !renderer.IsShownTo(camera) || !seen.Sees(renderer.Bounds)) continue;

            var body = renderer as SkinnedMeshRenderer;
            if (body is not null) body.IsSeen = true;
            if (hidden.Hides(renderer.Bounds) && !ShowsThrough(renderer)) continue;

            if (noticedCount == noticed.Length) Array.Resize(ref noticed, Math.Max(noticedCount * 2, 1024));
            noticed[noticedCount++] = renderer;
            if (sketches && body is not null && (before?.HidBody(body) != true || ShowsThrough(body))) Add(body);
        }
        FindBodies(toClip, width, height);
    }

    /// <summary>Gathers the rest of what was noticed.</summary>
    /// <param name="before">What is left out as well, unless null.</param>
    public void GatherNoticed(BehindThings before)
    {
        foreach (var renderer in noticed.AsSpan(0, noticedCount))
        {
            if (sketches && renderer is SkinnedMeshRenderer body) before?.Note(body);
            else if (before?.Hides(renderer) != true || ShowsThrough(renderer)) Add(renderer);
        }
        Array.Clear(noticed, 0, noticedCount);
    }

    /// <summary>Whatever isn't gathered anew soon would keep a scene in memory that is long gone.</summary>
    public void Forget()
    {
        if (count > 0) Array.Clear(items, 0, count);
        count = 0;
    }

    void Begin(Vector3 from, float pixelsPerMetre, Camera camera)
    {
        Forget();
        noticedCount = 0;
        flats.Clear();
        flats.Ahead = camera is null ? default : camera.Transform.Forward;
        Fingerprint = StillFingerprint = 0;
        SketchedCount = 0;
        sketches = CanSketch(camera);
        Outlined = null;
        (this.from, this.pixelsPerMetre) = (from, pixelsPerMetre);
        forShadows = camera is null;
        isFlat = camera?.Projection.M34 == 0;
    }

    void Add(Renderer renderer)
    {
        var bounds = renderer.Bounds;
        float far = Vector3.Distance(from, Vector3.Clamp(from, bounds.Min, bounds.Max));
        // how many pixels a metre measures there: as many everywhere for an eye that sees no farther away than near
        float metre = pixelsPerMetre / (isFlat ? 1 : MathF.Max(far, .01f)), forLevel = isFlat ? metre : pixelsPerMetre / MathF.Max(far, .6f);
        float pixels = bounds.Size.Length() * metre;
        if (renderer is MeshRenderer && pixels < (forShadows ? Blot : renderer.Material?.Shader == Shader.Lit ? Speck : 1)) return;

        // spray and boats' wakes lie on it, however near it is
        if (renderer.Material?.Surface == SurfaceKind.Water && bounds.Max.Y < from.Y) far = Farthest;

        // a shadow needs few corners, and a body's no more than its map has pixels for
        int coarsest = !forShadows ? 0 : far < 4 ? 2 : far < 15 ? 3 : 4;
        if (renderer is MeshRenderer { Mesh: not null } still)
            Add(renderer, Level(still, forLevel, coarsest), null, far, pixels, Grain / metre,
                isFlat || renderer.Material?.Surface == SurfaceKind.Water ? null : from);
        else if (renderer is SkinnedMeshRenderer { Mesh: not null } skin)
            Add(renderer, skin.Shaped(Level(skin.Meshes, forBody, forShadows ? 2 * forLevel : forLevel, coarsest)), skin, far, pixels, 0);
        else if (renderer is FlatRenderer flat && !forShadows) Add(flat, from, far);
    }

    /// <summary>Some lines are seen through walls.</summary>
    static bool ShowsThrough(Renderer renderer)
    {
        foreach (var material in renderer.Materials)
            if (material?.Shader == Shader.OutlinedThrough) return true;
        return false;
    }

    /// <summary>To be called before anything is drawn.</summary>
    public void Sort()
    {
        Array.Sort(keys, order, 0, count);
        if (sorted.Length < places.Length) sorted = new Placed[places.Length];
        for (int i = 0; i < count; i++) sorted[i] = places[order[i]];
        firstSeeThrough = 0;
        while (firstSeeThrough < count && keys[firstSeeThrough] >> 63 == 0) firstSeeThrough++;
    }

    /// <summary>Tells the shaders of all materials that are seen, where they look them up in a list: see asked.glsl.</summary>
    public void SendPaints()
    {
        if (Gl.HasCard) return;

        paints ??= new("paints", Gl.Rgba32F);
        picture++;
        int end = SketchedCount * BodyValues;
        if (values.Length < end) values = new Vector4[end * 2];
        for (int i = 0; i < SketchedCount; i++)
        {
            ref var item = ref items[order[i]];
            item.Paint.Listed.CopyTo(values, i * BodyValues);
            item.Body.Wounds.CopyTo(values.AsSpan(i * BodyValues + Paint.ListedCount));
        }
        for (int i = SketchedCount; i < count; i++)
        {
            var paint = items[order[i]].Paint;
            if (paint.Picture == picture) continue;

            (paint.Picture, paint.Place) = (picture, end);
            if (end + Paint.ListedCount > values.Length) Array.Resize(ref values, end * 2);
            paint.Listed.CopyTo(values, end);
            end += Paint.ListedCount;
        }
        paints.Send<Vector4>(values.AsSpan(0, end));
    }

    /// <summary>
    /// First only how far things are, so that afterwards no pixel is painted that something hides. Bodies have too many corners to be worth it.
    /// </summary>
    public void DrawOpaque()
    {
        thingDepth ??= new("world.vert", "shadow.frag", "DEPTH_ONLY");
        int from = SketchedCount, all = firstSeeThrough - from;
        // there is enough to paint of bodies already
        if (found.Count > 0) Gl.Flush();
        foreach (float end in !Gl.HasCard && all >= Much ? ends : whole)
        {
            if (from > SketchedCount) Gl.Flush();
            int until = SketchedCount + (int)(all * end);
            Gl.ColorMask(0, 0, 0, 0);
            Draw(from, until, thingDepth, null);
            Gl.ColorMask(1, 1, 1, 1);
            Draw(from, until);
            from = until;
        }
    }

    public void DrawSeeThrough()
    {
        if (firstSeeThrough == count) return;

        SendFlats();
        Gl.Enable(Gl.Blend);
        Gl.DepthMask(0);
        Draw(firstSeeThrough, count);
        Gl.DepthMask(1);
        Gl.Disable(Gl.Blend);
    }

    /// <summary>How far things are from a lamp.</summary>
    /// <param name="moved">Only what has moved, or only the rest.</param>
    public void DrawShadows(in Matrix4x4 toClip, bool? moved = null)
    {
        thingShadow ??= new("world.vert", "shadow.frag", "DEPTH_ONLY", "FROM_LAMP");
        bodyShadow ??= Gl.HasCard ? new("world.vert", "shadow.frag", "DEPTH_ONLY", "FROM_LAMP", "SKINNED") : new("squares.vert", "noted.frag", "FROM_LAMP");
        foreach (var program in (ReadOnlySpan<GpuProgram>)[thingShadow, bodyShadow])
        {
            program.Use();
            program.Set("lampToClip", toClip);
        }
        Draw(0, firstSeeThrough, thingShadow, Gl.HasCard ? bodyShadow : null, moved: moved);
        if (found.Count > 0 && moved != false) lampBodies.Paint(bodyShadow, found);
    }

    /// <summary>The shapes of what has a line around it, in the line's colour.</summary>
    /// <param name="pixelsPerMetre">One metre ahead.</param>
    public void DrawOutlined(float pixelsPerMetre)
    {
        thingLine ??= new("world.vert", "line.frag", "DEPTH_ONLY");
        bodyLine ??= new("world.vert", "line.frag", "DEPTH_ONLY", "SKINNED");
        foreach (var program in (ReadOnlySpan<GpuProgram>)[thingLine, bodyLine])
        {
            program.Use();
            program.Set("scale", pixelsPerMetre, 0);
        }
        Draw(0, firstSeeThrough, thingLine, bodyLine, Paint.Features.Outlined);
        Gl.Disable(Gl.DepthTest);
        Draw(0, firstSeeThrough, thingLine, bodyLine, Paint.Features.OutlinedThrough);
    }

    /// <param name="only">Leaves out what lacks it.</param>
    /// <param name="forThings">Paints nothing, and what has no program is left out; without it everything is painted.</param>
    void Draw(int from, int until, GpuProgram forThings = null, GpuProgram forBodies = null, Paint.Features only = 0, bool? moved = null)
    {
        bool depthOnly = forThings is not null, beforehand = depthOnly && forThings == thingDepth;
        if (from == until) return;

        SendPlaces(from, until);
        Span<(int First, int End)> ranges = stackalloc (int, int)[8];
        GpuProgram program = null;
        Paint paint = null;
        GpuMesh mesh = null;
        for (int i = from, next; i < until; i = next)
        {
            ref var item = ref items[order[i]];
            for (next = i + 1; next < until && item.Body is null && !item.IsFlat; next++)
            {
                ref var other = ref items[order[next]];
                if (other.Mesh != item.Mesh || other.FirstIndex != item.FirstIndex || other.IndexCount != item.IndexCount
                    || other.Paint != item.Paint || other.Sides != item.Sides || other.HasMoved != item.HasMoved || other.IsMirrored != item.IsMirrored
                    || other.Lacks != item.Lacks || other.IsAfar != item.IsAfar) break;
            }

            if (depthOnly && (item.Paint.Needs & (Holes | (beforehand ? Paint.Features.Stippled : 0))) != 0) continue;
            if (beforehand && (item.Paint.IsSparse || item.IsSmall && !item.Mesh.HasPieces)) continue;
            if (only != 0 && (item.Paint.Needs & only) == 0 || moved is { } wants && item.HasMoved != wants) continue;

            var wanted = depthOnly ? item.Body is null ? forThings : forBodies : ProgramFor(item);
            if (wanted is null) continue;
            if (wanted != program)
            {
                (program = wanted).Use();
                paint = null;
            }
            if (only != 0) program.Set("line", [item.Paint.Line]);
            if (item.Paint != paint && !depthOnly)
            {
                paint = item.Paint;
                program.Set(paint);
                if (paint.Texture != null)
                {
                    Gl.ActiveTexture(Gl.Texture0 + GpuProgram.UnitOf("picture"));
                    Gl.BindTexture(Gl.Texture2D, GpuTexture.Of(paint.Texture));
                }
                if (paint.Stains) Gl.BlendFuncSeparate(Gl.TargetColor, Gl.Zero, Gl.Zero, Gl.One);
                // what shines says by its opacity how much it hides
                else if (i >= firstSeeThrough)
                    Gl.BlendFuncSeparate(paint.Shines ? Gl.One : Gl.SourceAlpha, Gl.OneMinusSourceAlpha, Gl.One, Gl.OneMinusSourceAlpha);
            }
            if (item.IsFlat)
            {
                Gl.BindVertexArray(flatArray);
                mesh = null;
                Gl.Disable(Gl.CullFaces);
                Gl.DrawElements(Gl.Triangles, item.IndexCount, Gl.Ints, item.FirstIndex * 4);
                Gl.Enable(Gl.CullFaces);
                continue;
            }
            if (item.Mesh != mesh) Gl.BindVertexArray((mesh = item.Mesh).Array);
            if (item.Body is not null) SendBones(item.Body);
            if (item.IsMirrored) Gl.FrontFace(Gl.CounterClockwise);
            GpuMesh.Place(i - from);
            if (item.Sides == 0) Gl.DrawElementsInstanced(Gl.Triangles, item.IndexCount, Gl.Ints, item.FirstIndex * 4, next - i);
            else
                foreach (var (first, end) in ranges[..mesh.RangesOf(item.Sides, beforehand ? item.Least * Broad : item.Least, ranges)])
                    Gl.DrawElementsInstanced(Gl.Triangles, end - first, Gl.Ints, first * 4, next - i);
            if (item.IsMirrored) Gl.FrontFace(Gl.Clockwise);
        }
    }

    void SendPlaces(int from, int until)
    {
        Gl.BindBuffer(Gl.ArrayBuffer, GpuMesh.Placement);
        fixed (Placed* first = sorted) Gl.BufferData(Gl.ArrayBuffer, (nint)(until - from) * sizeof(Placed), first + from, Gl.StreamDraw);
    }

    static void SendBones(SkinnedMeshRenderer body)
    {
        Gl.BindBuffer(Gl.UniformBuffer, boneBuffer);
        fixed (Vector4* rows = body.Rows) Gl.BufferData(Gl.UniformBuffer, body.Rows.Length * 16, rows, Gl.StreamDraw);
        Gl.BindBufferBase(Gl.UniformBuffer, 1, boneBuffer);
    }

    void Add(Renderer renderer, Mesh mesh, SkinnedMeshRenderer body, float far, float pixels, float least, Vector3? eye = null)
    {
        var drawn = GpuMesh.Of(mesh);
        bool isSmall = pixels < Small || pixels * pixels < Dense * drawn.IndexCount / 3;
        // a body moves in every frame
        int known = HashCode.Combine(renderer.Id, renderer.Transform.Version, mesh.Version, body is null ? 0 : Time.FrameCount);
        Fingerprint += known;
        var place = PlaceOf(renderer);
        bool isMirrored = body is null && Vector3.Dot(Vector3.Cross(Vector(place.X), Vector(place.Y)), Vector(place.Z)) < 0;
        bool hasMoved = body is not null || place.PatternTurn != Quaternion.Identity || place.PatternStep != default;
        if (!hasMoved) StillFingerprint += known;
        var lacks = (body is null ? drawn.Lacks : 0) | (far > Grainless ? Paint.Features.Grained : 0);
        int parts = mesh.Parts.Length + 1;
        int sides = body is not null || parts > 1 ? 0 : eye is { } there ? drawn.SidesSeenFrom(renderer.Transform.ToLocalPoint(there)) : GpuMesh.AllSides;
        Span<(int First, int End)> ranges = stackalloc (int, int)[8];
        for (int part = 0; part < parts; part++)
        {
            int first = part == 0 ? 0 : mesh.Parts[part - 1], end = part == parts - 1 ? drawn.IndexCount : mesh.Parts[part];
            if (sides != 0)
            {
                // no more than their number, by which equal ones are known
                int shown = 0;
                foreach (var (one, last) in ranges[..drawn.RangesOf(sides, least, ranges)]) shown += last - one;
                end = shown;
            }
            if (end <= first) continue;

            var paint = Paint.Of(part < renderer.Materials.Length && renderer.Materials[part] is { } own ? own : renderer.Material);
            if (forShadows && paint.SeesThrough) continue;
            if ((paint.Needs & Paint.Lines) != 0) Outlined = Outlined is { } others ? others.With(renderer.Bounds) : renderer.Bounds;
            if (count == items.Length) Grow();

            items[count] = new()
            {
                Paint = paint, Mesh = drawn, Body = body, Skin = mesh, IsMirrored = isMirrored, IsSmall = isSmall, FirstIndex = first, IndexCount = end - first,
                Sides = sides, Least = least, HasMoved = hasMoved, Lacks = lacks,
                IsAfar = !Gl.HasCard && !hasMoved && far > Afar && (paint.Needs & (Paint.Features.Lit | Paint.Fine)) == Paint.Features.Lit
            };
            places[count] = place;
            order[count] = count;
            // bodies first: see Scenery.Bodies.cs; then near things, for they hide others; equal ones side by side.
            // What shows things behind it comes last, the farthest first
            // marks come before all that, in any order: they belong to what they lie on
            ulong look = (hasMoved ? 1ul << 52 : 0) | (ulong)(paint.Number & 0xfffff) << 32 | (drawn.Number & 0xffffff) << 8 | (uint)part & 255;
            bool isSketched = sketches && body is not null && paint.Needs == Paint.Body && SketchedCount < MostSketched;
            keys[count] = isSketched ? (ulong)SketchedCount++ : paint.IsLayer ? 1ul << 63 | look & uint.MaxValue : paint.Stains ? 1ul << 63 | look
                : paint.SeesThrough ? 1ul << 62 | FarthestFirst(far) : (ulong)BitOperations.Log2((uint)Math.Clamp(far, 0, Farthest) + 2) << 56 | look;
            count++;
        }
    }

    void Add(FlatRenderer renderer, Vector3 eye, float far)
    {
        int first = flats.Count;
        renderer.Paint(flats, eye);
        if (flats.Count == first) return;
        if (count == items.Length) Grow();

        var paint = Paint.Of(renderer.Material);
        items[count] = new()
        {
            Paint = paint, IsFlat = true, HasDots = renderer is Particles && paint.Texture == null, FirstIndex = first * 6,
            IndexCount = (flats.Count - first) * 6
        };
        order[count] = count;
        keys[count] = 1ul << 62 | FarthestFirst(far);
        count++;
    }

    void SendFlats()
    {
        if (flats.Count == 0) return;

        Gl.BindVertexArray(flatArray);
        QuadIndices.Bind(flats.Count);
        Gl.BindBuffer(Gl.ArrayBuffer, flatBuffer);
        fixed (FlatCorner* first = flats.Corners) Gl.BufferData(Gl.ArrayBuffer, flats.Corners.Length * sizeof(FlatCorner), first, Gl.StreamDraw);
    }

    static ulong FarthestFirst(float far) => 1ul << 63 | (ulong)(uint.MaxValue - (uint)(Math.Clamp(far, 0, Farthest) * 1000)) << 16;

    static Placed PlaceOf(Renderer renderer)
    {
        var transform = renderer.Transform;
        var m = transform.ToWorld;
        Placed place = new()
        {
            X = new(m.M11, m.M21, m.M31, m.M41), Y = new(m.M12, m.M22, m.M32, m.M42), Z = new(m.M13, m.M23, m.M33, m.M43),
            PatternTurn = Quaternion.Identity,
        };
        var pose = (transform.Position, transform.Rotation);
        var first = renderer.Grain is { } grain ? (default, grain) : renderer.FirstPose ??= pose;
        if (first == pose) return place;

        place.PatternTurn = first.Rotation * pose.Rotation.Inverted;
        place.PatternStep = new(first.Position - place.PatternTurn * pose.Position, 0);
        return place;
    }

    static Vector3 Vector(Vector4 v) => new(v.X, v.Y, v.Z);

    /// <param name="metre">The pixels that it measures there.</param>
    static Mesh Level(MeshRenderer thing, float metre, int level)
    {
        var meshes = thing.Meshes;
        if (meshes.Length == 1) return meshes[0];

        var size = thing.Mesh.Bounds.Size;
        float length = size.Length(), thick = MathF.Sqrt(MathF.Max(0, length * length - MathF.Pow(MathF.Max(size.X, MathF.Max(size.Y, size.Z)), 2)));
        // an arrow's shaft is as long as a crate
        return Level(meshes, forThing, metre * (thick < length * Thin ? thick : length) / Person, level);
    }

    /// <param name="person">The pixels that a metre of a person measures.</param>
    static Mesh Level(Mesh[] meshes, float[] enough, float person, int level)
    {
        while (level < enough.Length && person <= enough[level]) level++;
        while (level < meshes.Length - 1 && meshes[level].IsLate) level++;
        return meshes[Math.Min(level, meshes.Length - 1)];
    }

    /// <summary>Those for all that is gathered; they would be made one by one as it is drawn.</summary>
    public void MakePrograms() => GpuProgram.MakeTogether(() =>
    {
        for (int i = SketchedCount; i < count; i++) ProgramFor(items[order[i]]);
    });

    static GpuProgram ProgramFor(in Item item)
    {
        var needs = (item.Paint.Needs | Paint.Features.Tinted) & ~(Paint.Lines | item.Lacks)
            | (item.Body is null ? 0 : Paint.Features.Skinned | Paint.Features.Wounded)
            | (item.HasMoved ? Paint.Features.Moved : 0) | (item.HasDots ? Paint.Features.Dots : 0);
        // what is close by was learned before anybody knew of any fog: see Rehearsal
        if (item.IsAfar) needs |= Atmosphere.Current.GroundFogDensity > 0 ? Paint.Features.Afar : Paint.Features.Afar | Paint.Features.Clear;
        if ((needs & Paint.Features.Gleaming) != 0) needs = needs & ~Paint.Features.Gleaming | (FloorsMirror ? Paint.Features.Mirrors : 0);
        int key = item.IsFlat ? ~(int)needs : (int)needs;
        string files = item.IsFlat ? "flats" : "world";
        return programs.TryGetValue(key, out var known) ? known : programs[key] = MakeProgram(needs, files, files);
    }

    static GpuProgram MakeProgram(Paint.Features needs, string corners, string pixels)
    {
        string[] defines = [.. Enum.GetValues<Paint.Features>().Where(f => f != 0 && needs.HasFlag(f)).Select(f => f.ToString().ToUpperInvariant())];
        return new(corners + ".vert", pixels + ".frag", defines);
    }

    void Grow()
    {
        Array.Resize(ref items, count * 2);
        Array.Resize(ref keys, count * 2);
        Array.Resize(ref order, count * 2);
        Array.Resize(ref places, count * 2);
    }
}
