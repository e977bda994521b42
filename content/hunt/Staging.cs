namespace HollowHunt;

/// <summary>Where a killer is shown.</summary>
/// <param name="Room">Metres by which the eyes can step back from its face.</param>
public readonly record struct Shot(Vector3 Stand, Quaternion Turn, float Room);

/// <summary>What has to be seen of a killer, and where it can be: a locker, a hedge or a corner are no place to show a face.</summary>
/// <remarks>All places are seen from its feet. It only looks for one, and moves nobody there.</remarks>
public sealed class Staging
{
    /// <summary>How many times its distance is room enough for any face.</summary>
    public const float Enough = 1.7f;

    /// <summary>Metres that stay free between the eyes and a wall.</summary>
    public const float FromWalls = .06f;

    /// <summary>Metres before a face that are taken for granted where it stands: any other place has to offer more.</summary>
    const float LeastRoom = .3f;

    /// <summary>Metres from the killer's middle to its face within which no wall can be between them.</summary>
    const float Neck = .3f;

    /// <summary>Metres over the floor in which things lie, or in which one may come out of it.</summary>
    const float Lying = .6f;

    /// <summary>How many times its distance he is from a face if something that nobody bumps into stands behind him.</summary>
    const float Near = 1.1f;

    /// <summary>The share of it that may be hidden where there is no place from which one sees all.</summary>
    const float Hidden = .1f;

    /// <summary>Metres before a face to which one has to see.</summary>
    const float Skin = .015f;

    /// <summary>Metres to both sides of the face that stay free, at best; even a narrow gap shows it.</summary>
    static readonly float[] margins = [.34f, .24f, .15f];

    /// <summary>Metres around the killer in which it may be shown.</summary>
    static readonly float[] steps = [.5f, 1, 1.6f, 2.4f];

    /// <summary>Metres around the killer in which it may be shown if there is no room so near.</summary>
    static readonly float[] farther = [3.6f, 5, 7];

    /// <summary>Degrees from where its victim was to where it may look then.</summary>
    static readonly float[] turns = [0, 30, -30, 60, -60, 90, -90, 130, -130, 180];

    /// <summary>All that may come between, doors that swing to and fro included.</summary>
    public static readonly int Full = GameLayers.Hides | GameLayers.Ground | 1 << GameLayers.SwingingDoors;

    /// <summary>What is seen so many seconds after the scream: the middle of the picture, and all spots that may not be hidden.</summary>
    public readonly record struct Moment(float Passed, Vector3 Middle, Vector3[] Spots);

    /// <summary>What the victim sees with.</summary>
    public required Camera Eye { get; init; }

    /// <summary>Whoever is shown; places are looked for around where it stands.</summary>
    public required Transform Killer { get; init; }

    /// <summary>The middle of its face.</summary>
    public required Vector3 Face { get; init; }

    /// <summary>The direction in which its face looks, and from which it is seen.</summary>
    public required Vector3 Looks { get; init; }

    /// <summary>Everything that the place has to leave free, from the scream to the end.</summary>
    public required Moment[] Moments { get; init; }

    /// <summary>Metres from which the face is seen whole.</summary>
    public required float Distance { get; init; }

    /// <summary>How many times as far away it is at first.</summary>
    public float Begins { get; init; } = 1;

    /// <summary>Metres from which it is seen so many seconds after the scream, where there is so much room.</summary>
    public required Func<float, float, float> FarAt { get; init; }

    /// <summary>The nearest place where nothing is between the face and the eyes; else the one with most room.</summary>
    public Shot Find(Vector3? victim)
    {
        var towards = victim is { } him ? (him - Killer.Position).WithY(0) : default;
        var facing = towards.LengthSquared() > .01f ? Quaternion.Look(towards) : Killer.Rotation;
        Shot best = new(Killer.Position, facing, LeastRoom);
        var near = PlacesAround(best.Stand, steps);
        Try(near, 0);
        if (best.Room < Distance) Try(PlacesAround(best.Stand, farther), 0);
        // where a low wall or a table is before a large face, there may be a better place
        if (best.Room < Distance) Try(near, Hidden);
        return best;

        void Try(List<Vector3> places, float most)
        {
            foreach (float margin in margins)
                if (places.Exists(place => Array.Exists(turns, degrees => IsGood(place, Quaternion.About(Vector3.UnitY, degrees) * facing, margin, most)))
                    || best.Room >= Distance * Enough) return;
        }

        // remembers the best so far
        bool IsGood(Vector3 place, Quaternion turned, float margin, float most)
        {
            var face = place + turned * Face;
            if (IsBehindWall(place, face)) return false;

            Shot shot = new(place, turned, RoomAt(face, turned * Looks, margin));
            if (shot.Room > best.Room && IsHidden(shot, most))
            {
                // what nobody can bump into may be behind him, if he is as near as he has to be
                shot = shot with { Room = MathF.Min(shot.Room, Distance * Near) };
                if (shot.Room > best.Room && IsHidden(shot, most)) return false;
            }
            if (shot.Room <= best.Room) return false;

            best = shot;
            return shot.Room >= Distance * Begins;
        }
    }

    /// <summary>From the eyes to each spot that is to be seen.</summary>
    public (Vector3 From, Vector3 To)[] LooksAt(Moment moment, Shot shot)
    {
        var from = shot.Stand + shot.Turn * (moment.Middle + Looks * FarAt(moment.Passed, shot.Room));
        return Array.ConvertAll(moment.Spots, spot => Look(from, shot.Stand + shot.Turn * spot));
    }

    /// <summary>A look at a spot, which ends right before it, so that the face itself isn't in its way.</summary>
    public static (Vector3 From, Vector3 To) Look(Vector3 from, Vector3 to) => (from, to + (from - to).Normalized * Skin);

    /// <summary>More than this share of all that is to be seen has something before it.</summary>
    bool IsHidden(Shot shot, float most)
    {
        (Vector3 From, Vector3 To)[] seen = [.. Moments.SelectMany(moment => LooksAt(moment, shot))];
        int enough = (int)(seen.Length * most) + 1;
        return seen.Where(static look => Physics.Line(look.From, look.To, Full, triggers: false)).Take(enough).Count() == enough
            || InBetween.Count(Eye, Killer.Parent, seen, enough) >= enough;
    }

    /// <summary>Here, and wherever one can walk to from here in a straight line.</summary>
    static List<Vector3> PlacesAround(Vector3 here, float[] steps)
    {
        List<Vector3> places = [here];
        foreach (float far in steps)
            for (int degrees = 0; degrees < 360; degrees += 45)
                if (NavMesh.Sample(here + Quaternion.About(Vector3.UnitY, degrees) * Vector3.UnitZ * far, .5f, NavMesh.AllAreas, out var ground)
                    && !NavMesh.Raycast(here, ground.Position, NavMesh.AllAreas, out _)) places.Add(ground.Position);
        return places;
    }

    /// <summary>How far one could step back from the face before something is in the way.</summary>
    public float RoomAt(Vector3 middle, Vector3 ahead, float margin)
    {
        if (Physics.TouchesSphere(middle, margin, Full, triggers: false)) return 0;

        float most = Distance * MathF.Max(Enough, Begins);
        return Physics.SphereCast(middle, margin, ahead, out var wall, most + FromWalls, Full, triggers: false) ? wall.Distance - FromWalls : most;
    }

    /// <summary>A long neck may have reached through a wall; looked for above whatever lies on the floor, or comes out of it.</summary>
    static bool IsBehindWall(Vector3 body, Vector3 face)
    {
        var neck = (face - body).WithY(0);
        var from = body.WithY(MathF.Max(face.Y, body.Y + Lying));
        return neck.Length() > Neck && Physics.Ray(from, neck, neck.Length(), Full, triggers: false);
    }
}
