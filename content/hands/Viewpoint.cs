namespace HollowHunt;

/// <summary>From where pictures are taken: beside or before the player, going with him, or a fixed place.</summary>
/// <param name="OfHunter">Beside or before the nearest of those who hunt him.</param>
sealed record Viewpoint(float Aside, float Ahead, Vector3 Place, Vector2 Turn, bool OfHunter = false)
{
    /// <summary>Metres that are seen at the distance of the player, and the widest view that shows them from nearer by.</summary>
    const float Tall = 2.5f, Widest = 100;

    const float HighestJump = 3;

    /// <summary>How far from a wall.</summary>
    const float Off = .15f;

    const int Walls = GameLayers.Ground & ~(1 << GameLayers.Vehicles);

    /// <summary>Degrees by which it may look from elsewhere, and the heights of his parts above his middle.</summary>
    static readonly float[] turns = [0, 180, 25, -25, 155, -155, 50, -50], parts = [-.7f, 0, .7f];

    public bool IsWithPlayer => Aside != 0 || Ahead != 0;

    /// <returns>Null for the player's own view.</returns>
    public static Viewpoint Read(Step step)
    {
        if (step.Says("own")) return null;
        bool hunter = step.Says("hunter");
        if (step.Says("side")) return new(step.Number(3), 0, default, default, hunter);
        if (hunter | step.Says("front")) return new(0, step.Number(3), default, default, hunter);

        return new(0, 0, new(step.Number(), step.Number(), step.Number()), new(step.Number(), step.Number(0)));
    }

    /// <summary>Brings a camera there. Where a wall stands in the way it looks from the other side, somewhat aslant, or from nearer by.</summary>
    public void Aim(Camera camera, playerController who)
    {
        if (!IsWithPlayer)
        {
            camera.FieldOfView = 60;
            camera.Transform.SetPose(Place, Quaternion.Euler(Turn.Y, Turn.X, 0));
            return;
        }

        var middle = who.Transform.Position + Vector3.Up;
        // whoever jumps is seen with the ground below him
        float up = !who.driving && Physics.Ray(middle, Vector3.Down, out var ground, 1 + HighestJump, GameLayers.Ground, triggers: false)
            ? MathF.Max(ground.Distance - 1, 0) : 0;
        middle.Y -= up / 2;
        // somebody who has fallen may lie elsewhere
        if (who.animator?.GetBone(Bone.Hips) is { } hips && Vector3.Distance(hips.Position, middle) > 1) middle = hips.Position;
        var forward = who.Transform.Forward.OnPlane(Vector3.Up).Normalized;
        var way = forward * Ahead + Vector3.Cross(Vector3.Up, forward) * Aside;
        float wanted = way.Length();
        // the first of these that has room enough and sees all of him, or else the best
        var (from, _) = turns.Select(turn => Look(middle, Quaternion.About(Vector3.Up, turn) * way)).MaxBy(look => look.Worth);
        camera.FieldOfView = MathF.Min(2 * MathF.Atan((Tall + up) / 2 * MathF.Max(wanted / 3, 1) / Vector3.Distance(from, middle)) / Maths.Radians, Widest);
        camera.Transform.SetPose(from, Quaternion.Look(middle - from));
    }

    /// <summary>A place on that way that is free, and how much of him it shows.</summary>
    static (Vector3 From, float Worth) Look(Vector3 middle, Vector3 way)
    {
        float length = way.Length(), free = length;
        if (Physics.SphereCast(middle, Off, way / length, out var wall, length, Walls, triggers: false)) free = MathF.Max(wall.Distance, .3f);
        var from = middle + way / length * free;
        int seen = parts.Count(height => !Physics.Line(from, middle + new Vector3(0, height, 0), Walls, triggers: false));
        return (from, seen + free / length);
    }
}
