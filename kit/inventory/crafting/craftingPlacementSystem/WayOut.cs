namespace Qorvel;

/// <summary>Nobody walls himself in.</summary>
public partial class craftingPlacementSystem
{
    /// <summary>Metres: he is away then, he jumps over what is lower, and so high and wide he is.</summary>
    const float Away = 3, Over = .9f, High = 1.6f, Wide = .22f;
    /// <summary>Metres from one try to the next; less than he is wide, so that no wall is missed.</summary>
    const float Pace = .25f;

    /// <summary>Told when he wants to place a thing that would close his only way out.</summary>
    public EventList eventOnObjectShutsIn = new();

    bool ShutsIn => checkForObstacles && size != default && !GetsAway(currentObjectToPlaceMesh.Transform) && GetsAway(null);

    /// <summary>Goes straight on where he can, so that it takes few steps in the open.</summary>
    /// <param name="model">Stands in his way already; null for how things are.</param>
    bool GetsAway(Transform model)
    {
        var start = Transform.Position;
        HashSet<(int X, int Z)> seen = [(0, 0)];
        Stack<(int X, int Z, float Height)> open = new([(0, 0, start.Y)]);
        while (open.TryPop(out var at))
        {
            Vector3 foot = new(start.X + at.X * Pace, at.Height, start.Z + at.Z * Pace);
            if ((at.X, at.Z) != (0, 0) && IsShut(foot, model)) continue;
            if (new Vector2(at.X, at.Z).Length() * Pace > Away) return true;

            float ground = Physics.Ray(foot + Vector3.UnitY * Over, -Vector3.UnitY, out var hit, Over + Below, layerToPlaceObjects, triggers: false)
                ? hit.Point.Y : at.Height;
            foreach (var (x, z) in ((int, int)[])[(1, 0), (-1, 0), (0, 1), (0, -1)])
                if (seen.Add((at.X + x, at.Z + z))) open.Push((at.X + x, at.Z + z, ground));
        }
        return false;
    }

    bool IsShut(Vector3 foot, Transform model)
    {
        Vector3 low = foot + Vector3.UnitY * (Over + Wide), high = foot + Vector3.UnitY * (High - Wide);
        return model is not null && (Meets(low) || Meets(high)) || Physics.TouchesCapsule(low, high, Wide, layerToPlaceObjects, triggers: false);

        bool Meets(Vector3 point)
        {
            var inModel = model.ToLocalPoint(point);
            return Vector3.Distance(inModel, Vector3.Clamp(inModel, size.Min, size.Max)) < Wide;
        }
    }
}
