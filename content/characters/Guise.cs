namespace HollowHunt;

/// <summary>The body that is seen of one that isn't built like a human, or several of them. It goes where the unseen one goes that hunts.</summary>
/// <remarks>Each is a child of the hunter's root, so that whoever is touched by it looks into its face.</remarks>
public class Guise : Behaviour
{
    /// <summary>Metres: the highest ceiling that it reaches, the least that it hangs down to, and a second in which it pays itself out.</summary>
    const float Highest = 7, Least = 2.2f, Climbs = 3.2f;

    /// <summary>Seconds in which one from a ceiling turns over to stand under the sky.</summary>
    const float TurnsOver = .45f;

    /// <summary>Metres from one to the next in a file, by which they go aside, and between two marks on their way.</summary>
    const float Apart = .55f, Aside = .24f, Mark = .1f;

    /// <summary>Metres behind which one has been left that was put elsewhere.</summary>
    const float Left = 3;

    /// <summary>Shares of what is left by which they come after their places in a second, and metres around whoever sees them last.</summary>
    const float Follows = 8, Around = .42f;

    const float Fades = .18f;

    /// <summary>Seconds between two of its steps that are heard, however many legs it has, and in a file.</summary>
    const float Steps = .24f, StepsOfMany = .13f;

    /// <summary>Seconds in which a wide one turns edgeways, and by which it is ahead of a door.</summary>
    const float TurnsAside = .22f, Ahead = .3f;

    static readonly string[] mirrored = ["Greet", "Ram", "Peer", "Strike"];

    public Creature creature;
    public List<Animator> bodies = [];

    /// <summary>It lets itself down from however high a ceiling, to be seen.</summary>
    [RunTime] public bool StaysLow;

    /// <summary>Metres from his way to which they get out of it, metres a second at which they do, those behind him at which he is past
    /// one, and the least to anybody.</summary>
    const float Clear = 1.5f, Parts = 6.5f, Past = .8f, Beak = 1.35f;

    /// <summary>For whom several of them run apart, wherever the unseen one goes.</summary>
    [RunTime] public Body PartsFor;

    readonly List<Vector3> way = [];
    /// <summary>Where each of them would be if nobody ran among them, and how far from there it is.</summary>
    Vector3[] filed = [], aside = [];
    Animator walker, shown;
    float ring;
    Body body;
    string does = "Stand";
    float nextStep, high, hangs = 1, edgeways;
    bool isInTheOpen;
    Vector3? bringsTo;

    Beast Beast => creature.Beast;

    /// <summary>The one whose face is seen, or the first.</summary>
    public Animator Shown => shown ?? bodies[0];

    public bool IsShown => shown != null;

    /// <summary>The body that others see of a character.</summary>
    public static Animator Seen(SceneObject character) => character.Get<Guise>() is { } guise ? guise.Shown : character.Get<Animator>();

    public static Vector3 FaceOf(SceneObject character, Face face) => Seen(character).GetBone(face.Bone).ToWorldPoint(face.Middle);

    public static void Give(SceneObject hunter, SceneObject character, Creature creature)
    {
        Guise guise = new() { creature = creature };
        for (int i = 0; i < creature.Beast.Bodies; i++) hunter.Add(guise.Make(character.Layer));
        character.Get<Skin>().Model = guise.bodies[0].Transform.Children[0].SceneObject;
        character.Add(guise);
    }

    SceneObject Make(int layer)
    {
        var legs = Beast.Legs();
        legs.GroundLayers = GameLayers.Ground;
        Animator animator = new() { Machine = Movements(creature), Skeleton = Beast.Skeleton };
        SkinnedMeshRenderer skin = new() { Meshes = Drawing.Painter == null ? [] : Beast.Meshes, Skeleton = Beast.Skeleton, Material = Skin.Material };
        SoundSource feet = new() { NearDistance = 2.5f, FarDistance = 30, Group = SoundGroup.Danger };
        SceneObject one = new(creature.Name) { Layer = layer, Parts = [new SceneObject("Skin") { Layer = layer, Parts = [skin] }, animator, legs, feet] };
        if (Beast.Bodies > 1)
        {
            one.Add(new Body { IsKinematic = true });
            one.Add(new CapsuleCollider { Height = Beast.Size.X, Radius = Beast.Size.Y / 2, Center = new(0, Beast.Size.X / 2, 0) });
        }
        bodies.Add(animator);
        return one;
    }

    /// <summary>All that such a body does, by the names of what the unseen one does.</summary>
    public static StateMachine Movements(Creature creature)
    {
        var beast = creature.Beast;
        State Once(string name, Clip clip) => new(name, clip ?? beast.Attack) { Next = [new("Stand", .25f) { After = .95f }] };
        return new()
        {
            Layers = [new("Base")
            {
                States =
                [
                    new("Stand", beast.Stand), new("Stand In The Open", beast.InTheOpen ?? beast.Stand),
                    Once("Greet", beast.Greet), Once("Ram", beast.Rams), Once("Strike", beast.Attack),
                    new("Peer", beast.LooksIn ?? beast.Stand), .. creature.Kills.Select(kill => new State(kill.State, kill.Clip(creature.Rhythm))),
                ]
            }],
        };
    }

    protected override void OnStart()
    {
        (walker, body) = (Get<Animator>(), Get<Body>());
        foreach (var one in bodies)
        {
            // its lamp shines, and its feet are heard, where nobody sees it as well
            one.WhenUnseen = AnimatorCulling.Nothing;
            if (Beast.Wears is { } worn) one.GetBone(worn.Bone).SceneObject.Add(worn.Make());
            // the unseen one would climb over those who follow it
            if (one.Get<Collider>() is { } skin)
                foreach (var own in SceneObject.GetAllBelow<Collider>(inactiveToo: true)) Physics.Ignore(own, skin);
            var feet = one.Get<SoundSource>();
            if (creature.Tread is { } tread) one.Get<LegWalk>().SetDown += (_, _) => Step(feet, tread);
        }
        for (int i = 1; i < bodies.Count; i++) bodies[i].Play(does, 0, Later(i));
        (filed, aside) = ([.. bodies.Select(static one => one.Transform.Position)], new Vector3[bodies.Count]);
        high = Least;
        Go();
    }

    void Step(SoundSource feet, Sound tread)
    {
        if (Time.Now < nextStep) return;

        nextStep = Time.Now + (bodies.Count > 1 ? StepsOfMany : Steps);
        feet.PlayOnce(tread);
    }

    protected override void OnFrame()
    {
        if (shown != null) return;

        Mirror();
        Go();
    }

    /// <summary>For one frame its face is there, wherever the rest of it has to be for that.</summary>
    public void Bring(Vector3 face) => bringsTo = face;

    /// <summary>Where its face is in this frame, for a body whose parts go by themselves.</summary>
    [RunTime] public Vector3? BroughtTo { get; private set; }

    void Mirror()
    {
        var (first, second) = (walker.CurrentState(), walker.CurrentState(walker.LayerIndex("Meanwhile")));
        string now = isInTheOpen ? "Stand In The Open" : "Stand";
        foreach (string name in mirrored)
        {
            if (!first.Is(name) && !second.Is(name)) continue;

            now = name;
            break;
        }
        if (now == does) return;

        does = now;
        for (int i = 0; i < bodies.Count; i++) bodies[i].CrossFade(does, Fades, at: Later(i) * (does.StartsWith("Stand") ? 1 : .25f));
    }

    /// <summary>No two of several do the same at once: the share of a clip that one is ahead while it stands.</summary>
    static float Later(int which) => which * .37f % 1;

    void Go()
    {
        var here = Transform.Position;
        if (Beast.Support == Support.Ceiling)
        {
            var ahead = body.Velocity.WithY(0);
            // ducks under a lintel before it gets there
            float low = MathF.Min(Above(here), MathF.Min(Above(here + ahead * .2f), Above(here + ahead * .4f)));
            isInTheOpen = float.IsInfinity(low);
            if (isInTheOpen || StaysLow) low = Least;
            hangs = Maths.MoveTowards(hangs, isInTheOpen ? 0 : 1, Time.FrameTime / TurnsOver);
            high = Maths.MoveTowards(high, MathF.Max(low, Least), Time.FrameTime * Climbs);
        }
        if (Beast.Wide > 0) edgeways = Maths.MoveTowards(edgeways, IsNarrow(here) || IsNarrow(here + body.Velocity * Ahead) ? 1 : 0,
            Time.FrameTime / TurnsAside);
        if (way.Count == 0 || Vector3.Distance(way[0], here) > Left) way.Clear();
        if (way.Count == 0) way.AddRange(CameFrom.Behind(Transform, Marks, Mark));
        if (Vector3.Distance(way[0], here) > Mark)
        {
            way.Insert(0, here);
            way.RemoveAt(way.Count - 1);
        }
        for (int i = 0; i < bodies.Count; i++)
        {
            var one = bodies[i].Transform;
            one.SceneObject.Tag = SceneObject.Tag;
            if (i == 0) Place(one, here, Transform.Rotation);
            else File(one, i);
            filed[i] = one.Position;
            if (bodies.Count > 1) RunApart(i);
        }
        if (bringsTo is { } face)
        {
            var lacks = face - Shown.GetBone(creature.Face.Bone).ToWorldPoint(creature.Face.Middle);
            Shown.Transform.Position += lacks;
        }
        (BroughtTo, bringsTo) = (bringsTo, null);
    }

    int Marks => (int)(bodies.Count * Apart / Mark) + 4;

    void File(Transform one, int i)
    {
        int at = (int)(i * Apart / Mark);
        var ahead = (way[Math.Max(at - 3, 0)] - way[Math.Min(at + 3, way.Count - 1)]).WithY(0);
        var turn = ahead.LengthSquared() > .001f ? Quaternion.Look(ahead.Normalized) : one.Rotation;
        var place = way[at] + turn * new Vector3((i % 2 * 2 - 1) * Aside, 0, 0);
        float share = Vector3.Distance(filed[i], place) > Left ? 1 : Maths.Approach(Follows, Time.FrameTime);
        one.SetPose(Beside(way[at], Vector3.Lerp(filed[i], place, share)), Quaternion.Slerp(one.Rotation, turn, share));
    }

    /// <summary>Out of the way of whoever runs among them.</summary>
    void RunApart(int i)
    {
        var (place, wanted) = (filed[i], Vector3.Zero);
        if (PartsFor?.Velocity.WithY(0) is { } runs && runs.Length() > 1)
        {
            var ahead = runs.Normalized;
            var (from, side) = ((place - PartsFor.Transform.Position).WithY(0), Vector3.Cross(Vector3.UnitY, ahead));
            float far = Vector3.Dot(from, side);
            if (Vector3.Dot(from, ahead) > -Past && MathF.Abs(far) < Clear)
                wanted = side * ((MathF.Abs(far) > .1f ? MathF.Sign(far) : i % 2 * 2 - 1) * Clear - far);
        }
        aside[i] = Vector3.MoveTowards(aside[i], wanted, Parts * Time.FrameTime);
        var there = place + aside[i];
        // he may turn round sooner than they run
        if (PartsFor != null && (there - PartsFor.Transform.Position).WithY(0) is var off && off.Length() < Beak)
            there += off.Normalized * (Beak - off.Length());
        if (there != place) bodies[i].Transform.Position = Beside(place, there);
    }

    /// <summary>As far from their way as walls and door-posts leave room for one of several.</summary>
    Vector3 Beside(Vector3 onTheWay, Vector3 place)
    {
        var aside = (place - onTheWay).WithY(0);
        float far = aside.Length();
        return far > .01f && Physics.SphereCast(onTheWay + new Vector3(0, Beast.Size.X / 2, 0), Beast.Size.Y / 2, aside / far, out var wall, far,
            GameLayers.Ground, triggers: false) ? (onTheWay + aside / far * wall.Distance).WithY(place.Y) : place;
    }

    /// <param name="feet">Of the unseen one.</param>
    void Place(Transform one, Vector3 feet, Quaternion turn)
    {
        if (Beast.Support != Support.Ceiling) one.SetPose(feet, turn * Quaternion.About(Vector3.UnitY, 90 * edgeways));
        else one.SetPose(feet + new Vector3(0, high * hangs, 0), turn * Quaternion.Euler(0, 0, 180 * hangs));
    }

    bool IsNarrow(Vector3 feet)
    {
        var breast = feet + Vector3.UnitY;
        return Physics.Ray(breast, Transform.Right, Beast.Wide, GameLayers.Ground, triggers: false)
            || Physics.Ray(breast, -Transform.Right, Beast.Wide, GameLayers.Ground, triggers: false);
    }

    static float Above(Vector3 feet) =>
        Physics.Ray(feet + new Vector3(0, .6f, 0), Vector3.Up, out var hit, Highest, GameLayers.Ground, triggers: false)
            ? .6f + hit.Distance : float.PositiveInfinity;

    /// <summary>From now on it shows its face, and does nothing else: of several the one that is nearest to its victim, and the others look on.</summary>
    public void Show(Vector3 victim, Kill kill)
    {
        shown = bodies.MinBy(one => Vector3.DistanceSquared(one.Transform.Position, victim));
        (high, hangs) = (Least + .1f, 1);
        edgeways = 0;
        shown.Transform.LocalScale = Vector3.One;
        shown.Get<LegWalk>().Weight = kill.Rears ? 0 : 1;
        ring = kill.Ring;
        // on a slope its face would be elsewhere, and the others would bow before it
        foreach (var one in bodies)
        {
            one.Get<LegWalk>().IsLevel = true;
            // whatever its bearing has done to them
            foreach (var bone in one.Skeleton.Order) one.GetBone(one.Skeleton.BoneName(bone)).SetLocalPose(one.Skeleton.Offset(bone), Quaternion.Identity);
        }
        Stay();
    }

    /// <summary>Where the unseen one stands, wherever that was put.</summary>
    public void Stay()
    {
        Place(shown.Transform, Transform.Position, Transform.Rotation);
        for (int i = 0; i < bodies.Count; i++) Differ(i);
        int others = 0;
        foreach (var one in bodies)
        {
            if (one == shown) continue;

            if (ring > 0)
            {
                var around = Transform.Rotation * Quaternion.About(Vector3.UnitY, ++others * 360f / bodies.Count);
                Place(one.Transform, Transform.ToWorldPoint(new(0, 0, ring)) - around * new Vector3(0, 0, ring), around);
                continue;
            }

            // on either side of it, a little behind
            var (side, row) = (others % 2 * 2 - 1, others++ / 2 + 1);
            var turn = Transform.Rotation * Quaternion.About(Vector3.UnitY, -side * row * 9);
            Place(one.Transform, Transform.ToWorldPoint(new(side * row * Around, 0, -.12f * row)), turn);
        }
    }

    public void Play(string state, float share)
    {
        for (int i = 0; i < bodies.Count; i++)
        {
            var one = bodies[i];
            one.Play(state, 0, share);
            one.Advance(0);
            Differ(i);
        }
    }

    /// <summary>Over what its clip has just done; less around him, where each has its own place.</summary>
    void Differ(int which)
    {
        if (bodies[which] == shown || Beast.Differs == null) return;

        float much = ring > 0 ? .35f : 1;
        foreach (var (bone, turn) in Beast.Differs(which)) bodies[which].GetBone(bone).LocalRotation *= Quaternion.Euler(turn * much);
    }

    public void SetLayer(int layer)
    {
        foreach (var one in bodies) one.Transform.Children[0].SceneObject.Layer = layer;
    }

    public void Leave()
    {
        shown?.Get<LegWalk>().Weight = 1;
        foreach (var one in bodies) one.Get<LegWalk>().IsLevel = false;
        shown = null;
    }
}
