/*
 * Lays out a shooting lane: a rail with arrows to take, three standing butts and a swinging one, a
 * bank, a pair of towers and a crosswind. Build places everything, and both sorts of butt share
 * the drawing in Butt. Swinging turns the hanging disc by the clock. Crosswind computes one gust
 * each frame and uses it for the push on arrows and for the bend of the windsock, so what the
 * archer sees agrees with what his arrows feel.
 */
namespace HollowHunt;

/// <summary>Straw targets at three distances, one of which swings, with a wind across the lane that a windsock shows.</summary>
static class ArcheryButts
{
    /// <summary>
    /// Width also sets the breadth of the bank and of the wind, and the bank begins at Depth - 4,
    /// which is 44. A change moves them with it.
    /// </summary>
    public const float Width = 13, Depth = 48;

    static readonly Material
        straw = new() { Surface = SurfaceKind.Hedge, Color = new(.74f, .6f, .3f), SecondColor = new(.5f, .38f, .16f), Size = .6f },
        cord = new() { Surface = SurfaceKind.Cloth, Color = new(.35f, .26f, .15f) },
        stripe = new() { Surface = SurfaceKind.Cloth, Color = new(.85f, .2f, .08f) },
        bricks = new() { Surface = SurfaceKind.Bricks, Color = new(.5f, .34f, .27f), SecondColor = new(.38f, .26f, .22f), Size = .9f, Wear = .4f },
        white = new() { Surface = SurfaceKind.Cloth, Color = new(.92f, .9f, .84f) };

    /// <summary>From the edge to the middle.</summary>
    static readonly Material[] rings = [.. from color in (Color[])[new(.9f, .88f, .8f), new(.1f, .1f, .1f), new(.1f, .32f, .6f), new(.72f, .1f, .07f),
        new(.95f, .72f, .1f)] select new Material { Surface = SurfaceKind.Cloth, Color = color }];

    /// <summary>
    /// Two colliders for one shape: the hanging butt has its origin at the crossbar, so its disc
    /// lies 1.75 lower. That number must match the one in Hanging, or arrows strike beside the
    /// straw.
    /// </summary>
    static readonly Mesh disc = Disc(0), hanging = Disc(-1.75f);
    static Mesh Disc(float y) => new MeshBuilder().Cylinder(new(0, y, -.1f), new(0, y, .11f), .57f, .57f, 20).Build("Butt");

    public static void Build(Site at)
    {
        at.Block(Stuffs.Oak, new(0, .95f, 3), new(9, .08f, .1f), Ground.Wood);
        // Five posts from -4.4 to 4.4 under a rail that reaches to 4.5 on each side.
        for (int i = -2; i <= 2; i++) at.Tube(Stuffs.Oak, new(i * 2.2f, 0, 3), new(i * 2.2f, .95f, 3), .05f, sides: 8);

        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(-3.6f, 13), (3.4f, 22), (-2.4f, 33)]) Standing(at.At(x, 0, z));
        Hanging(at.At(1.2f, 0, 15));
        at.At(0, 0, Depth - 4).Turned(pitch: -38)
            .Block(new() { Surface = SurfaceKind.Earth, Color = new(.5f, .4f, .28f) }, new(0, -.5f, 2.5f), new(Width, 1, 6), Ground.Grass);
        Breeze(at);
        Towers(at.At(5.2f, 0, 14));
        // The rail's top is at .95 + .04 = .99, so things at 1.03 lie just above it.
        at.Put(new("Arrows to take")
        {
            new LaidOut { things = [(Arrows.Burning.Name, 10, new(-2.6f, 1.03f, 3), 90), (Arrows.Bursting.Name, 5, new(2.6f, 1.03f, 3), 90),
                (Arrows.Roped.Name, 5, new(3.6f, 1.03f, 3), 90), (Arrows.Lined.Name, 5, new(-3.6f, 1.03f, 3), 90),
                (Arrows.Sleeping.Name, 5, new(-1.6f, 1.03f, 3), 90), (Arrows.Wailing.Name, 5, new(1.6f, 1.03f, 3), 90)] }
        });
    }

    /// <summary>A roof that only a rope from the beam above it leads to, and a wall across from it for a line.</summary>
    static void Towers(Site at)
    {
        // The near roof is at 4.4. Its post rises from there to 7, and the beam juts 1.1 beyond
        // the front face, leaving a rope room to hang free. The far tower is 6.8 high, and 5.8
        // metres of air lie between the two.
        const float wide = 2.2f, high = 4.4f, far = 8;
        at.Block(bricks, new(0, high / 2, 0), new(wide, high, wide), Ground.Concrete)
            .Block(bricks, new(0, high / 2 + 1.2f, far), new(wide, high + 2.4f, wide), Ground.Concrete)
            .Block(Stuffs.Oak, new(0, high + 2.6f, -.9f), new(.3f, .3f, 2.6f), Ground.Wood)
            .Block(Stuffs.Oak, new(0, high + 1.3f, .5f), new(.3f, 2.6f, .3f), Ground.Wood);
    }

    static void Standing(Site at)
    {
        foreach (int side in (int[])[-1, 1]) at.Tube(Stuffs.Oak, new(side * .62f, 0, -.05f), new(side * .12f, 1.95f, .2f), .045f, sides: 8);
        at.Tube(Stuffs.Oak, new(0, 0, 1), new(0, 1.9f, .2f), .045f, sides: 8).Tube(Stuffs.Oak, new(-.6f, .62f, -.02f), new(.6f, .62f, -.02f), .04f, sides: 8);
        // The disc's lower edge is at 1.25 - .58 = .67, just above the crossbar, whose top is at
        // .66. The tilt leans it back against the legs.
        at.At(0, 1.25f, 0).Turned(pitch: 7)
            .Moving("Butt", Butt, new MeshCollider { Mesh = disc, Convex = true }, ImpactSurfaces.Of(Stuffing.Cloth, moves: true));
    }

    /// <summary>A disc of straw, seen from the archer.</summary>
    static void Butt(Site at)
    {
        at.Tube(straw, new(0, 0, -.1f), new(0, 0, .11f), .58f, sides: 28);
        // Eight millimetres wider than the straw, so the cords stand out from it.
        for (int i = 0; i < 3; i++) at.Tube(cord, new(0, 0, -.07f + i * .065f), new(0, 0, -.045f + i * .065f), .588f, sides: 28);
        // Radii go .5, .4, .3, .2, .1, and each ring ends 3 millimetres nearer to the archer than
        // the one before. In one plane they would flicker through each other.
        for (int i = 0; i < rings.Length; i++) at.Tube(rings[i], new(0, 0, -.09f), new(0, 0, -.104f - i * .003f), .5f - i * .1f, sides: 28);
    }

    static void Hanging(Site at)
    {
        const float high = 3.1f;
        foreach (int side in (int[])[-1, 1])
            at.Tube(Stuffs.Oak, new(side * 1.5f, 0, 0), new(side * 1.5f, high, 0), .07f, sides: 8)
                .Solid(new(side * 1.5f, high / 2, 0), new(.14f, high, .14f), Ground.Wood);
        at.Tube(Stuffs.Oak, new(-1.7f, high, 0), new(1.7f, high, 0), .07f, sides: 8);
        // The origin is on the crossbar, so turning the object swings the whole butt about it. The
        // body is kinematic because Swinging sets its angle and no force should.
        at.At(0, high, 0).Moving("Swing", swing =>
        {
            // At .35 aside the rim of the disc is about 1.29 below the bar, so cords that end at
            // 1.3 just reach into the straw.
            foreach (int side in (int[])[-1, 1]) swing.Tube(cord, default, new(side * .35f, -1.3f, 0), .012f, sides: 5);
            Butt(swing.At(0, -1.75f, 0));
        }, new Body { IsKinematic = true }, new MeshCollider { Mesh = hanging, Convex = true }, ImpactSurfaces.Of(Stuffing.Cloth, moves: true), new Swinging());
    }

    static void Breeze(Site at)
    {
        const float mast = 4.2f, from = 7, to = 40, high = 7;
        at.Tube(Stuffs.Oak, new(-5.6f, 0, 8), new(-5.6f, mast, 8), .05f, .035f, 8);
        // Turned by 90 degrees like the wind below, so both point across the lane.
        SceneObject sock = new("Windsock") { Position = new(-5.6f, mast - .1f, 8), Angles = new(0, 90, 0) };
        var part = sock;
        // Each ring is a child of the one before, which adds up their bends. A ring is .26 long
        // and ends .02 narrower, exactly where and as wide as the next begins.
        for (int i = 0; i < 5; i++)
        {
            float wide = .17f - i * .02f;
            SceneObject next = new("Ring")
            {
                Position = new(0, 0, i == 0 ? .05f : .26f),
                Parts = [new MeshRenderer
                {
                    Mesh = new MeshBuilder().Cylinder(default, new(0, 0, .26f), wide, wide - .02f, 14).Build($"Windsock {i}"),
                    Material = i % 2 == 0 ? stripe : white
                }]
            };
            part.Add(next);
            part = next;
        }
        at.Put(sock);

        addForceToObjectSystem wind = new() { updateWindDirectionOnUpdate = true, forceModeRegularObjects = ForceMode.Acceleration };
        // After the turn the box's first size runs down the lane, 33 metres from 7 to 40, and its
        // last one across it.
        at.Put(new("Crosswind")
        {
            Position = new(0, high / 2, (from + to) / 2), Angles = new(0, 90, 0),
            Parts = [wind, new BoxCollider { IsTrigger = true, Size = new(to - from, high, Width) }, new Crosswind { wind = wind, sock = sock.Transform }],
        });
    }
}

/// <summary>Hangs on its upper end and swings from side to side.</summary>
public class Swinging : Behaviour
{
    const float Widest = 24, Seconds = 3.2f;

    /// <summary>
    /// Taken from the clock, so no error adds up: 24 degrees at .8 seconds, upright at 1.6, the
    /// other side at 2.4. It runs in the physics step, in time with what the arrows hit.
    /// </summary>
    protected override void OnPhysicsStep() => Transform.LocalRotation = Quaternion.Euler(0, 0, Widest * MathF.Sin(Time.Now / Seconds * MathF.Tau));
}

/// <summary>Blows arrows aside in gusts.</summary>
public class Crosswind : Threshold
{
    /// <summary>Metres a second squared, at its strongest.</summary>
    const float Strongest = 7;

    public addForceToObjectSystem wind;
    public Transform sock;

    /// <summary>
    /// Yields null for whatever isn't an arrow.
    /// </summary>
    protected override SceneObject WhoseIs(Collider part) => part.SceneObject.Get<arrowProjectile>()?.SceneObject;
    protected override void OnCome(SceneObject who) => wind.addNewObject(who);
    /// <summary>
    /// Takes the arrow off the list again; otherwise the wind would go on pushing it outside the
    /// box.
    /// </summary>
    protected override void OnLeave(SceneObject who) => wind.removeObject(who);

    protected override void OnFrame()
    {
        // Two waves of unlike pace keep the gusts from repeating soon. The sum stays between .1
        // and 1, so the push goes from .7 to 7.
        float gust = .55f + .3f * MathF.Sin(Time.Now * .5f) + .15f * MathF.Sin(Time.Now * 1.7f);
        wind.forceAmountRegularObjects = Strongest * gust;
        // Follows the chain of first children down to the last ring, so the sock needs at least
        // one. In full wind the sag is 0 and it stands straight out; at .1 the first ring drops 45
        // degrees and each further one 8.1 more, apart from the flutter.
        int i = 0;
        for (var part = sock.Children[0]; part != null; part = part.ChildCount > 0 ? part.Children[0] : null, i++)
            part.LocalRotation = Quaternion.Euler((1 - gust) * (i == 0 ? 50 : 9) + gust * 4 * MathF.Sin(Time.Now * 9 - i * 1.1f),
                gust * 5 * MathF.Sin(Time.Now * 6 - i), 0);
    }
}
