namespace HollowHunt;

/// <summary>Places and bodies as something to look at: nobody walks there, and nothing hunts.</summary>
static class Scenery
{
    /// <summary>On any thread.</summary>
    public static SceneObject Of(Map map)
    {
        SceneObject place = new(map.Name);
        foreach (var part in map.Build())
        {
            if (part.Get<NavSurface>() is not null || part.Get<NavZone>() is not null || part.Get<SoundSource>() is not null) continue;

            foreach (var behaviour in part.GetAllBelow<Behaviour>(inactiveToo: true)) behaviour.Enabled &= IsSeen(behaviour);
            place.Add(part);
        }
        return place;
    }

    /// <summary>A body that only moves as it is told.</summary>
    public static SceneObject Body(Creature creature, StateMachine movements) => creature.Beast is { } beast ? new(creature.Name)
    {
        // a human's movements are none for it
        new Animator { Machine = Only(movements.Layers[0].States[0].Name, beast.Stand), Skeleton = beast.Skeleton },
        new SceneObject("Skin") { new SkinnedMeshRenderer { Meshes = creature.Meshes, Skeleton = beast.Skeleton, Material = Skin.Material } },
    } : new(creature.Name)
    {
        new Animator { Machine = movements, Skeleton = creature.Skeleton }, new Skin { Creature = creature }, creature.Skeleton.CreateBones(),
    };

    /// <summary>One movement, again and again, under a name.</summary>
    public static StateMachine Only(string state, Motion movement) => new() { Layers = [new("Base") { States = [new(state, movement)] }] };

    /// <summary>Where somebody who stands there is seen from head to foot, neither close nor hidden in fog.</summary>
    public static Vector3[] SeenFrom(SceneObject place, Vector3 eye, Vector3 lookedAt)
    {
        const float nearest = 6, farthest = 24, widest = .8f, head = 1.7f, knee = .5f;
        Vector3[] beside = [new(0, -.1f, 0), new(1.3f, -.1f, 0), new(-1.3f, -.1f, 0), new(0, -.1f, 1.3f), new(0, -.1f, -1.3f)];
        var ahead = (lookedAt - eye).WithY(0).Normalized;
        Vector3[] spots =
        [
            .. place.GetAllBelow<AIWayPointPatrol>(inactiveToo: true).SelectMany(route => route.patrolList).SelectMany(way => way.wayPoints)
                // who would stand in something is hidden by it
                .SelectMany(point => beside.Select(off => point.Position + off))
                .Where(spot => (spot - eye).WithY(0) is var way && way.Length() is > nearest and < farthest && Vector3.Dot(way.Normalized, ahead) > widest),
        ];
        bool[] hidden = new bool[spots.Length];
        foreach (var (a, b, c) in Triangles(place))
            for (int i = 0; i < spots.Length; i++)
                hidden[i] |= Crosses(eye, spots[i] + new Vector3(0, head, 0), a, b, c) || Crosses(eye, spots[i] + new Vector3(0, knee, 0), a, b, c);
        return [.. spots.Where((_, i) => !hidden[i])];
    }

    /// <summary>Whether anything that is drawn stands before one of them; not all of that stops somebody.</summary>
    public static bool Hides(IEnumerable<SceneObject> place, Vector3 eye, params Vector3[] points)
    {
        foreach (var part in place)
            foreach (var (a, b, c) in Triangles(part))
                foreach (var point in points)
                    if (Crosses(eye, point, a, b, c)) return true;

        return false;
    }

    static IEnumerable<(Vector3 A, Vector3 B, Vector3 C)> Triangles(SceneObject place)
    {
        foreach (var renderer in place.GetAllBelow<MeshRenderer>())
        {
            if (renderer.Mesh is not { } mesh) continue;

            var toWorld = renderer.Transform.ToWorld;
            var corners = Array.ConvertAll(mesh.Positions, corner => Vector3.Transform(corner, toWorld));
            for (int i = 0; i + 2 < mesh.Triangles.Length; i += 3)
                yield return (corners[mesh.Triangles[i]], corners[mesh.Triangles[i + 1]], corners[mesh.Triangles[i + 2]]);
        }
    }

    /// <summary>Whether the way from one point to another leads through a triangle.</summary>
    internal static bool Crosses(Vector3 from, Vector3 to, Vector3 a, Vector3 b, Vector3 c)
    {
        var way = to - from;
        Vector3 ab = b - a, ac = c - a, side = Vector3.Cross(way, ac);
        float size = Vector3.Dot(ab, side);
        if (MathF.Abs(size) < 1e-8f) return false;

        var off = from - a;
        float u = Vector3.Dot(off, side) / size;
        var up = Vector3.Cross(off, ab);
        float v = Vector3.Dot(way, up) / size, distance = Vector3.Dot(ac, up) / size;
        return u >= 0 && v >= 0 && u + v <= 1 && distance is > 0 and < 1;
    }

    static bool IsSeen(Behaviour behaviour) => behaviour is Renderer or Light or Atmosphere or WorldText || behaviour.GetType().Namespace == nameof(HollowHunt);
}
