/*
 * Builds a vase and a pane out of separate shards, and makes them burst when their health is gone.
 * Make puts one collider round the whole and links health to Break, which starts the routine in
 * Steps. Until then the shards' own colliders are off and the whole takes the blows; Steps turns
 * this round, gives the shards bodies and speed, and later destroys everything. MakeVase and
 * MakePane differ only in how they lay out corners for Shard.
 */
using Qorvel.Audio;

namespace HollowHunt;

/// <summary>A thing of many pieces that fly apart at the first blow and are gone some seconds later.</summary>
public class Brittle : Behaviour
{
    /// <summary>Seconds, and metres a second.</summary>
    const float Lie = 5, Fly = 1.8f;

    static readonly Material clay = new() { Surface = SurfaceKind.Plain, Color = new(.16f, .3f, .38f), Shine = .7f, Wear = .2f },
        glass = new(Shader.LitTransparent) { Surface = SurfaceKind.Glass, Color = new(.55f, .7f, .7f, .32f), Shine = .95f };

    /// <summary>
    /// Static fields are set in the order in which they are written, so the materials have to stay
    /// above: MakeVase and MakePane use them at once, and Shard compares against them.
    /// </summary>
    public static readonly SceneObject Vase = MakeVase(), Pane = MakePane();

    public runtimeShatterRecursive pieces;

    public void Break() => StartRoutine(Steps());

    IEnumerator<Wait> Steps()
    {
        // The collider round the whole goes first, or the shards would start inside it and be
        // pushed about.
        foreach (var part in SceneObject.GetAll<Collider>()) part.Enabled = false;
        var middle = Transform.Position;
        // Averages the shards' offsets from the object. The origin is at the foot, and flying away
        // from there would send nearly all of them upwards.
        foreach (var piece in pieces.objectsToShatter) middle += (piece.Transform.Position - Transform.Position) / pieces.objectsToShatter.Count;
        pieces.activateShatterOnObject();
        AudioPlayer.PlayOneShot(new AudioElement { clip = Impacts.Glass }, SceneObject);
        foreach (var piece in pieces.objectsToShatter)
        {
            piece.Get<Collider>().Enabled = true;
            Body body = new() { Mass = .05f, Smooth = true };
            piece.Add(body);
            body.Velocity = (piece.Transform.Position - middle).Normalized * Fly + new Vector3(Chance.Range(-.6f, .6f), Chance.Range(0, 1f),
                Chance.Range(-.6f, .6f));
            body.AngularVelocity = new(Chance.Range(-6f, 6f), Chance.Range(-6f, 6f), Chance.Range(-6f, 6f));
        }
        // The object itself goes last, as this routine runs on it.
        yield return Wait.Seconds(Lie);
        foreach (var piece in pieces.objectsToShatter) piece.Destroy();
        SceneObject.Destroy();
    }

    static SceneObject Make(string name, Collider whole, IEnumerable<SceneObject> pieces)
    {
        SceneObject thing = new(name)
        {
            whole, new SoundSource { NearDistance = 2, FarDistance = 40 }, ImpactSurfaces.Of(Stuffing.Concrete),
            new meleeAttackSurfaceInfo { surfaceName = nameof(Stuffing.Concrete) }
        };
        runtimeShatterRecursive shatters = new();
        Brittle brittle = new() { pieces = shatters };
        thing.Add(shatters);
        thing.Add(brittle);
        thing.Add(new health { healthAmount = 1, maxHealthAmount = 1, deadFuncionCall = { brittle.Break } });
        // The pieces come as a lazy query that makes shards while it is read, so read it once; a
        // second pass would make a second set.
        foreach (var piece in pieces)
        {
            thing.Add(piece);
            shatters.objectsToShatter.Add(piece);
        }
        return thing;
    }

    static SceneObject MakeVase()
    {
        const int sides = 9;
        // from the foot to the lip: how high, and how wide
        Vector2[] shape = [new(0, .07f), new(.05f, .1f), new(.14f, .135f), new(.23f, .12f), new(.3f, .06f), new(.36f, .055f), new(.4f, .085f)];
        // Seven points of the outline make six rings of nine shards, 54 in all. Side 9 comes round
        // to side 0 again and closes the ring.
        var shards = from ring in Enumerable.Range(0, shape.Length - 1) from side in Enumerable.Range(0, sides) select Shard(clay, .012f, At(ring, side),
            At(ring + 1, side), At(ring + 1, side + 1), At(ring, side + 1));
        return Make("Vase", new CapsuleCollider { Radius = .13f, Height = .4f, Center = new(0, .2f, 0) }, shards);

        // cracks don't run straight
        Vector3 At(int ring, int side)
        {
            // Each ring is turned .37 of a side further than the one below, which is 14.8 of the
            // 40 degrees that a side takes.
            float turn = (side + ring * .37f) * MathF.Tau / sides;
            return new(MathF.Cos(turn) * shape[ring].Y, shape[ring].X, MathF.Sin(turn) * shape[ring].Y);
        }
    }

    static SceneObject MakePane()
    {
        const int across = 5, up = 7;
        const float wide = 1.1f, high = 1.6f;
        Random luck = new(4);
        var corners = new Vector3[across + 1, up + 1];
        // Inner corners move by up to .35 of a cell each way. Two neighbours can come closer by .7
        // of a cell at most, so they don't pass each other. Corners on the rim keep their place
        // across it, so the outline stays a straight 1.1 by 1.6. The fixed seed gives the same
        // cracks each time.
        for (int x = 0; x <= across; x++)
            for (int y = 0; y <= up; y++)
                corners[x, y] = new(((x + (x is 0 or across ? 0 : luck.NextSingle() * .7f - .35f)) / across - .5f) * wide,
                    (y + (y is 0 or up ? 0 : luck.NextSingle() * .7f - .35f)) / up * high, 0);
        var shards = from x in Enumerable.Range(0, across) from y in Enumerable.Range(0, up) select Shard(glass, .006f, corners[x, y], corners[x, y + 1],
            corners[x + 1, y + 1], corners[x + 1, y]);
        return Make("Pane", new BoxCollider { Size = new(wide, high, .03f), Center = new(0, high / 2, 0) }, shards);
    }

    /// <summary>A flat piece with these corners, clockwise seen from outside.</summary>
    static SceneObject Shard(Material material, float thick, params Vector3[] corners)
    {
        // Dividing by 4 holds for exactly four corners, which the quads below need as well. The
        // shard is placed at this middle, so its mesh and collider are laid out around it.
        var middle = corners.Aggregate((a, b) => a + b) / 4;
        // With the corners clockwise from outside this cross product points outwards, hence the
        // minus. Corners in the other order would turn the faces inside out.
        var inwards = -Vector3.Cross(corners[1] - corners[0], corners[3] - corners[0]).Normalized * thick;
        Vector3[] outer = [.. corners.Select(c => c - middle)], inner = [.. outer.Select(c => c + inwards)];
        MeshBuilder shape = new();
        shape.Quad(outer[0], outer[1], outer[2], outer[3]).Quad(inner[3], inner[2], inner[1], inner[0]);
        // edges would show in glass that is still whole
        for (int i = 0; i < 4 && material != glass; i++) shape.Quad(outer[(i + 1) % 4], outer[i], inner[i], inner[(i + 1) % 4]);
        var size = Box.Around([.. outer, .. inner]);
        return new("Shard")
        {
            Position = middle,
            Parts = [new MeshRenderer { Mesh = shape.Build("Shard"), Material = material, CastsShadows = material == clay },
                new BoxCollider { Enabled = false, Center = size.Center, Size = size.Size }]
        };
    }
}
