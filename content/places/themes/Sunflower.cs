/*
 * Builds the meshes of sunflower tufts and the stubble left of them. Of looks a tuft up by kind
 * and way, and on the first request has Build make its five meshes; later requests get the same
 * array. Build plants ten stalks, and Grow gives each its leaves and head through Leaf, Head and
 * Square. They share one MeshBuilder, whose At and Color they set as they go, and one seeded
 * Random for each plant, so the order of the draws shapes the result.
 */
namespace HollowHunt;

/// <summary>Sunflowers at the end of their year, a few to a tuft. All tufts share some meshes, so that a field of them can be drawn at once.</summary>
public static class Sunflower
{
    /// <summary>Metres across a tuft, how many ways its heads may look, and how many kinds there are.</summary>
    public const float Tuft = 2;
    public const int Ways = 8, Kinds = 4;

    /// <summary>
    /// Levels must match the two tables in Grow, which hold five entries each; Grow and Head also
    /// compare the level with fixed numbers.
    /// </summary>
    const int Plants = 10, Levels = 5;

    /// <summary>Its stalks go on into the ground, so that none floats when it leans.</summary>
    const float Root = .2f;

    public static readonly Material Stuff = new() { Surface = SurfaceKind.Sand, Size = .4f, Shine = .12f, Wear = .2f, IsSparse = true };

    static readonly Color stalk = new(.5f, .46f, .24f), disc = new(.2f, .105f, .06f), seeds = new(.34f, .19f, .08f);
    /// <summary>
    /// The first leaf colour also paints the backs of heads, and the second petal colour some of
    /// the stubble. Static fields are set in the order of the text, so petals must stay above
    /// Stubble, whose Stumps reads them.
    /// </summary>
    static readonly Color[] leaves = [new(.5f, .47f, .2f), new(.56f, .46f, .2f), new(.42f, .4f, .19f), new(.58f, .41f, .2f)],
        petals = [new(1, .7f, .12f), new(1, .61f, .1f), new(.95f, .53f, .1f)];

    /// <summary>
    /// Slot kind * Ways + way: kind 3 looking way 7 is slot 31, the last of 32.
    /// </summary>
    static readonly Mesh[][] tufts = new Mesh[Kinds * Ways][];

    /// <summary>From the finest to the coarsest.</summary>
    /// <param name="way">Where its heads look, in eighths of a turn.</param>
    public static Mesh[] Of(int kind, int way)
    {
        // The lock is held while building, so two threads cannot build the same tuft twice. What
        // is handed out is the cached array itself, so callers must not change it. Way must be 0
        // to 7: an 8 for kind 0 would land in the first slot of kind 1.
        lock (tufts) return tufts[kind * Ways + way] ??= [.. Enumerable.Range(0, Levels).Select(level => Build(kind, way, level))];
    }

    /// <summary>What a machine leaves of it.</summary>
    public static readonly Mesh Stubble = Stumps();

    static Mesh Build(int kind, int way, int level)
    {
        MeshBuilder mesh = new();
        for (int i = 0; i < Plants; i++)
        {
            // in rows, as they were sown
            Random chance = new(kind * 100 + i);
            // Three columns and four rows, with the tenth plant alone in the last. Jitter
            // included, x stays within .81 and z between -.89 and .99, so inside the tuft's 2
            // metres.
            Vector3 foot = new((i % 3 - 1 + Between(chance, -.3f, .3f)) * .62f, 0, (i / 3 - 1.4f + Between(chance, -.3f, .3f)) * .52f);
            // Way goes into nothing but this yaw, and the seed doesn't know it, so another way
            // turns the heads and leaves stalks and leaves as they were.
            Grow(mesh, chance, foot, way * 360f / Ways, level);
        }
        return mesh.Build("Sunflowers");
    }

    /// <summary>
    /// Takes one number from chance, so a call added or moved shifts whatever is drawn after it.
    /// </summary>
    static float Between(Random chance, float least, float most) => least + (most - least) * chance.NextSingle();

    static void Grow(MeshBuilder mesh, Random chance, Vector3 foot, float yaw, int level)
    {
        float high = Between(chance, 1.95f, 2.55f), turn = Between(chance, 0, 360);
        var top = foot + new Vector3(Between(chance, -.1f, .1f), high, Between(chance, -.1f, .1f));
        // The head of the plant before has left its own place in At, while foot and top are
        // measured from the tuft.
        mesh.At = Matrix4x4.Identity;
        mesh.Color = stalk.WithAlpha(.7f);
        if (level < 4) mesh.Cylinder(foot - new Vector3(0, Root, 0), top, .022f, .016f, level < 2 ? 5 : 3, closed: false);

        // from afar a few large ones stand for all
        int count = (int[])[12, 11, 9, 5, 2] is var counts ? counts[level] : 0;
        // Fewer leaves grow larger to cover about as much: 12 of size 1 make 12, 5 of 1.6 squared
        // make 12.8, and 2 of 2.7 squared make 14.6.
        float larger = (float[])[1, 1, 1.12f, 1.6f, 2.7f] is var sizes ? sizes[level] : 1;
        var shade = leaves[chance.Next(leaves.Length)];
        for (int i = 0; i < count; i++)
        {
            float share = (i + .5f) / count, at = float.Lerp(.14f, .93f, share);
            float long1 = float.Lerp(.34f, .2f, MathF.Abs(share - .4f) * 1.3f) * larger * Between(chance, .85f, 1.2f);
            mesh.Color = (shade * float.Lerp(.62f, 1.05f, share)).WithAlpha(float.Lerp(.3f, 1, share));
            // Steps of 137.5 degrees, the golden angle, keep leaves from standing straight above
            // each other.
            Leaf(mesh, Vector3.Lerp(foot, top, at), turn + i * 137.5f, Between(chance, 8, 48), long1, level < 2);
        }
        Head(mesh, chance, top, yaw + Between(chance, -16, 16), level);
    }

    /// <summary>Folded along its middle, and seen from both sides.</summary>
    static void Leaf(MeshBuilder mesh, Vector3 at, float yaw, float hangs, float length, bool isRound)
    {
        mesh.At = Matrix4x4.CreateFromQuaternion(Quaternion.Euler(hangs, yaw, 0)) with { Translation = at };
        Vector3 root = new(0, 0, .06f), left = new(-length * .48f, length * .1f, length * .5f + .06f), right = left with { X = -left.X },
            tip = new(0, -length * .14f, length * 1.25f + .06f);
        // Both faces get this one normal, so that a leaf is lit alike from above and below.
        Vector3 lit = new(0, .85f, .5f);
        if (!isRound)
        {
            mesh.Quad(root, left, tip, right, lit).Quad(root, right, tip, left, lit);
            return;
        }

        // Mirroring turns the corners of one half the other way round. That does no harm, as Both
        // draws each face in both orders.
        foreach (int side in (int[])[-1, 1])
        {
            // it hangs in an arc, and is lighter along its middle
            Vector3 On(float x, float y, float z) => new(side * length * x, length * y, length * z + .06f);
            Vector3 first = On(.3f, .1f, .08f), wide = On(.47f, .08f, .36f), narrow = On(.33f, 0, .8f), rib = On(0, .03f, .5f);
            Both(root, first, wide, rib, 1);
            Both(rib, wide, narrow, tip, .86f);
        }

        void Both(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float light)
        {
            var own = mesh.Color;
            mesh.Color = (own * light).WithAlpha(own.A);
            mesh.Quad(a, b, c, d, lit).Quad(d, c, b, a, lit);
            mesh.Color = own;
        }
    }

    static void Head(MeshBuilder mesh, Random chance, Vector3 top, float yaw, int level)
    {
        float size = Between(chance, .1f, .16f), hangs = Between(chance, 8, 34);
        var color = petals[chance.Next(petals.Length)];
        mesh.At = Matrix4x4.CreateFromQuaternion(Quaternion.Euler(hangs, yaw, 0)) with { Translation = top + new Vector3(0, .02f, 0) };
        float ahead = .05f, reach = size * 2.05f;
        if (level >= 3)
        {
            // the farthest have no more than a pixel for what is in their middle
            mesh.Color = level == 3 ? color : Color.Lerp(color, disc, .25f);
            Square(mesh, ahead, reach * .82f, 0);
            mesh.Color = disc;
            // Lies 12 mm before the petals, so that the two don't flicker in one plane, and is
            // turned to look less square.
            if (level == 3) Square(mesh, ahead + .012f, size * .95f, 45);
            mesh.Color = leaves[0] * .8f;
            Square(mesh, ahead - .01f, -reach * .75f, 0);
            return;
        }

        int count = level < 2 ? 24 : 12;
        for (int i = 0; i < count; i++)
        {
            // some have fallen
            if (chance.NextSingle() < .1f) continue;

            // Of 24 petals each has 15 degrees, but reaches 8.7 to either side, so neighbours
            // overlap and a fallen one leaves a narrow gap.
            float turn = (i + Between(chance, -.25f, .25f)) * MathF.Tau / count, wide = MathF.Tau / count * .58f, far = reach * Between(chance, .84f, 1.1f);
            Vector3 On(float angle, float radius, float z) => new(MathF.Cos(angle) * radius, MathF.Sin(angle) * radius, z);
            // The root is at .8 of the disc's radius, so the disc covers where petals begin.
            Vector3 root = On(turn, size * .8f, ahead), left = On(turn - wide, size * 1.45f, ahead + .02f), right = On(turn + wide, size * 1.45f, ahead + .02f),
                tip = On(turn, far, ahead + Between(chance, -.02f, .05f));
            mesh.Color = color * Between(chance, .85f, 1.08f);
            mesh.Quad(root, right, tip, left, Vector3.UnitZ);
            mesh.Color = color * .6f;
            mesh.Quad(root, left, tip, right, -Vector3.UnitZ);
        }
        mesh.Color = leaves[0] * .7f;
        mesh.Cylinder(new(0, 0, -.04f), new(0, 0, ahead), .03f, size * .95f, level < 2 ? 9 : 6, closed: false);
        mesh.Color = disc;
        mesh.Cylinder(new(0, 0, ahead - .005f), new(0, 0, ahead + .022f), size, size * .86f, level < 2 ? 14 : 8);
        if (level > 1) return;

        // a ring of ripe seeds round an eye that is darker
        mesh.Color = seeds;
        for (int i = 0; i < 14; i++)
            mesh.Ball(new(MathF.Cos(i * 2.4f) * size * .68f, MathF.Sin(i * 2.4f) * size * .68f, ahead + .024f), new(.026f, .026f, .02f), 4);
    }

    /// <param name="half">Below 0 it looks back.</param>
    static void Square(MeshBuilder mesh, float ahead, float half, float roll)
    {
        var (sin, cos) = MathF.SinCos(roll * Maths.Radians);
        // Only x may change its sign. That mirrors the square and makes it face back; with y
        // reversed too it would merely be turned by half and still face ahead.
        float back = MathF.Abs(half);
        Vector3 x = new Vector3(cos, sin, 0) * half, y = new Vector3(-sin, cos, 0) * back, middle = new(0, 0, ahead);
        mesh.Quad(middle + x - y, middle + x + y, middle - x + y, middle - x - y);
    }

    /// <summary>
    /// Seven columns by eight rows, within 1.95 metres of the middle, so it fills one 4 metre
    /// square of the field rather than a tuft. The fixed seed makes it the same each time.
    /// </summary>
    static Mesh Stumps()
    {
        MeshBuilder mesh = new();
        Random chance = new(3);
        for (int i = 0; i < 56; i++)
        {
            Vector3 foot = new((i % 7 - 3) * .57f + Between(chance, -.09f, .09f), -.02f, (i / 7 - 3.5f) * .5f + Between(chance, -.2f, .2f));
            mesh.At = Matrix4x4.Identity;
            mesh.Color = new(.66f, .54f, .3f);
            mesh.Cylinder(foot, foot + new Vector3(Between(chance, -.08f, .08f), Between(chance, .1f, .28f), Between(chance, -.08f, .08f)), .02f, sides: 4);
            mesh.Color = i % 3 == 0 ? petals[1] * .7f : new(.6f, .46f, .24f);
            mesh.At = Matrix4x4.CreateFromQuaternion(Quaternion.Euler(0, Between(chance, 0, 360), 0))
                with { Translation = foot + new Vector3(Between(chance, -.4f, .4f), .03f, Between(chance, -.4f, .4f)) };
            mesh.Box(default, new(.03f, .014f, Between(chance, .3f, .9f)));
        }
        return mesh.Build("Stubble");
    }
}
