namespace HollowHunt;

/// <summary>A spot where a place is being built. All is measured in metres from there, +Z ahead.</summary>
/// <remarks>What has one material and lies close together becomes one mesh, so that little is drawn and all the rest is passed over.</remarks>
public sealed class Site
{
    /// <summary>What has one material and lies in one square, or in a part of it where there is much.</summary>
    /// <remarks>Its boxes wait until all is built: only then it is known which of their sides something hides.</remarks>
    sealed class Part(Material material)
    {
        readonly List<(Matrix4x4 At, Vector3 Center, Vector3 Size, (float Foot, float Top)? Stands, Predicate<Vector3> Shows)> boxes = [];

        public readonly MeshBuilder Mesh = new() { Timber = IsTimber(material) };

        public void Add(Vector3 center, Vector3 size, (float Foot, float Top)? stands, Predicate<Vector3> shows = null) =>
            boxes.Add((Mesh.At, center, size, stands, shows));

        /// <summary>About as many as it will have.</summary>
        public int Triangles => Mesh.TriangleCount + boxes.Count * 6;

        public void Join(Part other)
        {
            Mesh.Add(other.Mesh);
            boxes.AddRange(other.boxes);
        }

        /// <summary>Tells which of its boxes hide what lies against them.</summary>
        public void Meet(Contacts contacts)
        {
            if (material.Shader != Shader.Lit || material.Surface == SurfaceKind.Water) return;

            foreach (var (at, center, size, _, _) in boxes)
                if (IsSquare(at)) contacts.Add(Around(center, size).Moved(at));
        }

        public Mesh Build(Contacts contacts)
        {
            foreach (var (at, center, size, stands, shows) in boxes)
            {
                (Mesh.At, Mesh.Stands) = (at, stands);
                Mesh.Timber = stands is null && IsTimber(material);
                var box = Around(center, size).Moved(at);
                Mesh.Box(center, size, IsSquare(at) ? side => shows?.Invoke(side) != false && !IsHidden(box, Vector3.TransformNormal(side, at)) : shows);
            }
            return Mesh.Build();

            bool IsHidden(in Box box, Vector3 facing)
            {
                int axis = MathF.Abs(facing.X) > .5f ? 0 : MathF.Abs(facing.Y) > .5f ? 1 : 2;
                return contacts.Hide(box, axis, facing[axis] > 0);
            }
        }

        static Box Around(Vector3 center, Vector3 size) => new(center - size / 2, center + size / 2);

        static bool IsSquare(in Matrix4x4 at) => IsAlong(new(at.M11, at.M12, at.M13)) && IsAlong(new(at.M21, at.M22, at.M23));

        static bool IsAlong(Vector3 way) => MathF.Max(MathF.Abs(way.X), MathF.Max(MathF.Abs(way.Y), MathF.Abs(way.Z))) > .99999f;
    }

    /// <summary>All that has been built so far, from whatever spot.</summary>
    sealed class Yard(float square)
    {
        public readonly float Square = square;
        /// <summary>Each from a cube half as wide as a square.</summary>
        public readonly Dictionary<(Material, int X, int Y, int Z), Part> Parts = [];
        public readonly Dictionary<(Ground Underfoot, int Layer), SceneObject> Grounds = [];
        public readonly List<SceneObject> Objects = [];
        public readonly Dictionary<(Material, int X, int Z), Writing> Writings = [];
        public readonly HashSet<Sound> Sounds = [];
        public readonly List<Vector3> Ways = [], Lairs = [];
        public readonly Dictionary<string, Site> Spots = [];
        public readonly Outline Outline = new();
        /// <summary>What stands upright and stops bodies.</summary>
        public readonly List<Box> Solids = [];
    }

    /// <summary>Triangles of a cube for which a mesh of its own pays: something may well stand before them that doesn't hide all of the square.</summary>
    const int Much = 250;

    readonly Yard yard;
    readonly Vector3 origin;
    readonly Quaternion turn;

    /// <param name="square">Meshes are put together from what lies in one square of so many metres: small ones where
    /// walls hide most, large ones where all is seen at once.</param>
    public Site(float square = 8) : this(new Yard(square), Vector3.Zero, Quaternion.Identity) { }

    Site(Yard yard, Vector3 origin, Quaternion turn)
    {
        this.yard = yard;
        this.origin = origin;
        this.turn = turn;
    }

    public Vector3 Origin => origin;
    public Vector3 Ahead => turn.Forward;

    public Site At(float x, float y, float z) => new(yard, ToWorld(new(x, y, z)), turn);
    public Site At(Vector3 here) => At(here.X, here.Y, here.Z);

    public Site Turned(float yaw = 0, float pitch = 0, float roll = 0) => new(yard, origin, Quaternion.Normalize(turn * Quaternion.Euler(pitch, yaw, roll)));

    /// <summary>This spot, looking north.</summary>
    public Site North() => new(yard, origin, Quaternion.Identity);

    Matrix4x4 ToYard => Matrix4x4.CreateFromQuaternion(turn) with { Translation = origin };

    public Vector3 ToWorld(Vector3 here) => origin + Vector3.Transform(here, turn);

    /// <summary>From 0 to 1; the same at every visit, another at every spot and for every question.</summary>
    public float Luck(int question = 0)
    {
        uint seed = (uint)((int)MathF.Round(origin.X * 10) * 73856093 ^ (int)MathF.Round(origin.Y * 10) * 19349663 ^ (int)MathF.Round(origin.Z * 10) * 83492791
            ^ (question + 1) * 668265263);
        seed = (seed ^ seed >> 15) * 2246822519;
        seed = (seed ^ seed >> 13) * 3266489917;
        return (seed >> 8) / (float)(1 << 24);
    }

    public float Luck(float least, float most, int question = 0) => least + (most - least) * Luck(question);

    /// <summary>A box that is only seen.</summary>
    /// <param name="shows">Says of the way that a side faces whether anybody can ever see it; what lies against other boxes is left out anyway.</param>
    public Site Box(Material material, Vector3 center, Vector3 size, Predicate<Vector3> shows = null)
    {
        PartOf(material, center).Add(center, size, null, shows);
        return this;
    }

    /// <summary>A part of a wall that stands between two heights.</summary>
    public Site Wall(Material material, Vector3 center, Vector3 size, float foot, float top)
    {
        PartOf(material, center).Add(center, size, (foot, top));
        return this;
    }

    /// <summary>A box that nobody gets through.</summary>
    public Site Block(Material material, Vector3 center, Vector3 size, Ground underfoot = Ground.Concrete) =>
        Box(material, center, size).Solid(center, size, underfoot);

    public Site Tube(Material material, Vector3 from, Vector3 to, float radius, float endRadius = -1, int sides = 10, bool closed = true)
    {
        Mesh(material, (from + to) / 2).Cylinder(from, to, radius, endRadius, sides, closed);
        return this;
    }

    /// <summary>Thin and square, for what there is much of: it has less than half the corners of a box.</summary>
    public Site Rod(Material material, Vector3 from, Vector3 to, float thick) => Tube(material, from, to, thick * .7f, sides: 4, closed: false);

    /// <summary>A piece of timber, square and as thick as that, from one place to another.</summary>
    public Site Beam(Material material, Vector3 from, Vector3 to, float thick)
    {
        var way = to - from;
        Site along = new(yard, ToWorld((from + to) / 2), Quaternion.Normalize(turn * Quaternion.Look(way, MathF.Abs(way.Normalized.Y) > .9f ? Vector3.UnitZ
            : Vector3.UnitY)));
        along.Box(material, default, new(thick, thick, way.Length()));
        return this;
    }

    public Site Ball(Material material, Vector3 center, Vector3 size, int sides = 12)
    {
        Mesh(material, center).Ball(center, size, sides);
        return this;
    }

    /// <summary>The part of a ball that rises above the ground, which lies so high.</summary>
    public Site Hill(Material material, Vector3 center, Vector3 size, int sides, float ground)
    {
        Mesh(material, center).Ball(center, size, sides, ground);
        return this;
    }

    /// <summary>Four corners, clockwise from where it is seen.</summary>
    public Site Quad(Material material, Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        Mesh(material, (a + c) / 2).Quad(a, b, c, d);
        return this;
    }

    /// <summary>Bends smoothly: see <see cref="MeshBuilder.Sheet"/>.</summary>
    public Site Sheet(Material material, int wide, int tall, Func<int, int, Vector3> at)
    {
        Mesh(material, at(wide / 2, tall / 2)).Sheet(wide, tall, at);
        return this;
    }

    /// <summary>A strip of leaves that get fewer from where they grow to their tips, lit like the hedge behind them.</summary>
    /// <param name="along">To the right for whoever sees them grow upwards.</param>
    /// <param name="narrows">How long they are at its other end, as a share.</param>
    public Site Leaves(Material material, Vector3 root, Vector3 along, Vector3 way, Vector3? lit = null, float narrows = 1)
    {
        Mesh(material, root + (along + way) / 2).Begin(new(along.Length(), way.Length(), 0))
            .Quad(root, root + way, root + way * narrows + along, root + along, lit ?? -Vector3.UnitZ).Begin();
        return this;
    }

    /// <summary>Many small quads that go together, and that nobody misses once the finest part of them is so small.</summary>
    public Site Quads(Material material, Vector3 center, float finest, IEnumerable<(Vector3 A, Vector3 B, Vector3 C, Vector3 D)> all)
    {
        var mesh = Mesh(material, center).Begin(new(finest));
        foreach (var (a, b, c, d) in all) mesh.Quad(a, b, c, d);
        mesh.Begin();
        return this;
    }

    /// <summary>Words, which are drawn once the player's language is known.</summary>
    public Site Write(Material ink, string text, Action<MeshBuilder> draw)
    {
        var key = (ink, (int)MathF.Floor(origin.X / yard.Square), (int)MathF.Floor(origin.Z / yard.Square));
        if (!yard.Writings.TryGetValue(key, out var writing)) yard.Writings[key] = writing = new();
        writing.texts.Add(text);
        writing.draw += mesh =>
        {
            mesh.At = ToYard;
            draw(mesh);
        };
        return this;
    }

    /// <summary>A blade that bends once and narrows towards both ends, seen from ahead; from afar nobody misses it.</summary>
    public Site Blade(Material material, Vector3 root, Vector3 bend, Vector3 tip, float half)
    {
        Vector3 side = new(half, 0, 0);
        Mesh(material, bend).Begin(new(half * 2, (root - tip).Length(), 0)).Quad(bend + side, root + side * .4f, root - side * .4f, bend - side)
            .Quad(tip + side * .2f, bend + side, bend - side, tip - side * .2f).Begin();
        return this;
    }

    /// <summary>A flat mark that is seen from ahead of the spot.</summary>
    public Site Plate(Material material, Vector3 center, float width, float height)
    {
        Vector3 x = new(width / 2, 0, 0), y = new(0, height / 2, 0);
        return Quad(material, center + x - y, center + x + y, center - x + y, center - x - y);
    }

    /// <summary>Stops bodies and is not seen.</summary>
    public Site Solid(Vector3 center, Vector3 size, Ground underfoot = Ground.Concrete, int layer = 0)
    {
        if (turn.Up.Y > .99f)
            yard.Solids.Add(new Box(center - size / 2, center + size / 2).Moved(ToYard));
        // what stands square to the world shares one object
        var right = turn.Right;
        bool alongX = MathF.Abs(right.X) > .9999f, alongZ = MathF.Abs(right.Z) > .9999f;
        if (turn.Up.Y > .9999f && (alongX || alongZ))
            GroundOf(underfoot, layer).Add(new BoxCollider { Center = ToWorld(center), Size = alongX ? size : new(size.Z, size.Y, size.X) });
        else
        {
            SceneObject slanting = new("Slanting")
            {
                Layer = layer,
                Parts = [new BoxCollider { Center = center, Size = size }, new footStepSurfaceSystem { surfaceName = underfoot.ToString() }]
            };
            slanting.Transform.SetLocalPose(origin, turn);
            GroundOf(underfoot, layer).Add(slanting);
        }
        return this;
    }

    /// <summary>Puts an object here; its own place and turn are measured from the spot.</summary>
    public SceneObject Put(SceneObject thing)
    {
        var own = thing.Transform;
        own.SetLocalPose(ToWorld(own.LocalPosition), Quaternion.Normalize(turn * own.LocalRotation));
        yard.Objects.Add(thing);
        return thing;
    }

    /// <summary>Who follows somebody down here jumps after him, instead of taking the stairs.</summary>
    public Site Drop(Vector3 from, Vector3 to)
    {
        Put(new("Drop") { new NavLink { From = from, To = to, BothWays = false } });
        return this;
    }

    /// <summary>Built apart, with the place by which it hangs or on which it stands at the spot: it sways after whoever passes.</summary>
    /// <param name="reach">Metres around its middle in which it is touched.</param>
    public Site Swaying(Vector3 middle, float reach, Action<Site> build)
    {
        Moving("Swaying", build, new Sways { middle = middle, reach = reach });
        return this;
    }

    /// <summary>Builds something apart, as one thing that can move. It stops nobody: put what does beside it.</summary>
    public SceneObject Moving(string name, Action<Site> build, params ReadOnlySpan<EngineObject> parts)
    {
        Site own = new();
        build(own);
        SceneObject thing = new(name) { Parts = parts };
        thing.Add(own.Finish());
        // a shadow that moves has to be drawn again and again
        foreach (var renderer in thing.GetAllBelow<MeshRenderer>()) renderer.CastsShadows = false;
        return Put(thing);
    }

    /// <summary>
    /// Builds a wall apart, all of one piece, which fades for whoever looks at his character through it. Build each wall of a
    /// room by itself, so that only those go that are in the way.
    /// </summary>
    public SceneObject Fading(string name, Ground underfoot, Action<Site> build)
    {
        Site own = new();
        build(own);
        SceneObject thing = new(name) { Layer = GameLayers.Fading, Parts = [new footStepSurfaceSystem { surfaceName = underfoot.ToString() }] };
        foreach (var part in own.Finish())
        {
            // a look meets the object that carries the collider, and what is seen has to hang on it
            foreach (var solid in part.GetAll<BoxCollider>()) thing.Add(new BoxCollider { Center = solid.Center, Size = solid.Size });
            if (part.GetBelow<Renderer>(inactiveToo: true) != null) thing.Add(part);
        }
        return Put(thing);
    }

    /// <summary>Is heard all the time from here, up to so many metres away.</summary>
    public Site Hum(Sound sound, float volume, float far)
    {
        yard.Sounds.Add(sound);
        Put(new(sound.Name)
        {
            new SoundSource
            {
                // what is heard from afar is large
                Sound = sound, Volume = volume, NearDistance = far / 10, FarDistance = far, Loop = true, PlayOnStart = true, Group = SoundGroup.Ambience
            }
        });
        return this;
    }

    /// <summary>Has sounds ready that are heard later.</summary>
    public Site Prepare(params Sound[] sounds)
    {
        yard.Sounds.UnionWith(sounds);
        return this;
    }

    /// <summary>One may walk here, unless something is put in the way.</summary>
    public void Way() => yard.Ways.Add(origin);

    /// <summary>The place reaches from here as far as this.</summary>
    public void Covers(float width, float length) => yard.Outline.Add(origin, width, length);

    /// <summary>Keeps everybody in, however high they climb and jump.</summary>
    public SceneObject Edge() => yard.Outline.Wall();

    /// <summary>Here one of the four hunters waits at the beginning.</summary>
    public void Lair() => yard.Lairs.Add(origin);

    /// <summary>Gives this spot a name, for what is only there at some times.</summary>
    public void Spot(string name) => yard.Spots[name] = this;

    /// <summary>The spot of that name, wherever the place has it.</summary>
    public Site Of(string name) => yard.Spots.TryGetValue(name, out var spot) ? spot : throw new InvalidOperationException($"The place has no spot \"{name}\"");

    /// <summary>Where one can walk, a few metres from each other.</summary>
    public List<Vector3> Ways() => yard.Ways.FindAll(way => !yard.Solids.Exists(solid => solid.Grown(.45f).Contains(way + new Vector3(0, .8f, 0))));

    public IReadOnlyList<Vector3> Lairs => yard.Lairs;

    /// <summary>All that was built, ready for a scene.</summary>
    public IEnumerable<SceneObject> Finish()
    {
        JoinSquares();
        Contacts contacts = new();
        foreach (var part in yard.Parts.Values) part.Meet(contacts);
        var parts = yard.Parts.Select(part => (Material: part.Key.Item1, part.Value));
        // one thing has few, and is made before other cores have heard of it
        var made = yard.Parts.Count > 12 ? [.. parts.AsParallel().AsOrdered().Select(Built)] : parts.Select(Built).ToArray();
        // what moves there may know its spot for as long as it lives
        yard.Parts.Clear();
        // without a window nobody hears any steps
        if (Drawing.Painter != null)
            yard.Sounds.UnionWith(yard.Grounds.Keys.SelectMany(one => Steps.All(one.Underfoot).Concat(Steps.All(one.Underfoot, heavy: true))));
        foreach (var sound in yard.Sounds) Background.Prepare(sound.Prepare);
        SceneObject walls = new("Walls");
        foreach (var (material, mesh) in made)
            walls.Add(new SceneObject(material.Surface.ToString())
            {
                new MeshRenderer { Mesh = mesh, Material = material, CastsShadows = material.Shader == Shader.Lit }
            });
        foreach (var ((ink, _, _), writing) in yard.Writings)
            walls.Add(new SceneObject("Writing") { new MeshRenderer { Material = ink, CastsShadows = false }, writing });
        return [walls, .. yard.Grounds.Values, .. yard.Objects];

        (Material Material, Mesh Mesh) Built((Material Material, Part Part) one) => (one.Material, one.Part.Build(contacts));
    }

    void JoinSquares()
    {
        // nothing hides a part of a single thing
        bool isPlace = yard.Parts.Count > 40;
        Dictionary<(Material, int, int), Part> squares = [];
        foreach (var (cube, part) in yard.Parts.ToArray())
        {
            if (isPlace && part.Triangles >= Much) continue;

            var square = (cube.Item1, cube.X >> 1, cube.Z >> 1);
            if (squares.TryAdd(square, part)) continue;

            squares[square].Join(part);
            yard.Parts.Remove(cube);
        }
    }

    MeshBuilder Mesh(Material material, Vector3 center) => PartOf(material, center).Mesh;

    Part PartOf(Material material, Vector3 center)
    {
        // floors lie at the foot of a cube, not across two
        var at = (ToWorld(center) + new Vector3(0, .5f, 0)) / (yard.Square / 2);
        var key = (material, (int)MathF.Floor(at.X), (int)MathF.Floor(at.Y), (int)MathF.Floor(at.Z));
        if (!yard.Parts.TryGetValue(key, out var part)) yard.Parts[key] = part = new(material);
        part.Mesh.At = ToYard;
        return part;
    }

    static bool IsTimber(Material material) => material.Surface == SurfaceKind.Wood;

    SceneObject GroundOf(Ground underfoot, int layer)
    {
        if (!yard.Grounds.TryGetValue((underfoot, layer), out var ground))
            yard.Grounds[(underfoot, layer)] = ground = new($"Ground of {underfoot}")
            {
                Layer = layer, Parts = [new footStepSurfaceSystem { surfaceName = underfoot.ToString() }]
            };
        return ground;
    }
}
