namespace HollowHunt;

/// <summary>From where pictures are taken: beside or before the player, going with him, or a fixed place.</summary>
sealed record Viewpoint(float Aside, float Ahead, Vector3 Place, Vector2 Turn)
{
    /// <summary>Metres that are seen at the distance of the player, and the widest view that shows them from nearer by.</summary>
    const float Tall = 2.5f, Widest = 100;

    /// <summary>How far from a wall.</summary>
    const float Off = .15f;

    public bool IsWithPlayer => Aside != 0 || Ahead != 0;

    /// <returns>Null for the player's own view.</returns>
    public static Viewpoint Read(Step step)
    {
        if (step.Says("own")) return null;
        if (step.Says("side")) return new(step.Number(3), 0, default, default);
        if (step.Says("front")) return new(0, step.Number(3), default, default);

        return new(0, 0, new(step.Number(), step.Number(), step.Number()), new(step.Number(), step.Number(0)));
    }

    /// <summary>Brings a camera there. Where a wall stands in the way it looks from the other side, or from nearer by.</summary>
    public void Aim(Camera camera, playerController who)
    {
        if (!IsWithPlayer)
        {
            camera.FieldOfView = 60;
            camera.Transform.SetPose(Place, Quaternion.Euler(Turn.Y, Turn.X, 0));
            return;
        }

        var middle = who.Transform.Position + Vector3.Up;
        // somebody who has fallen may lie elsewhere
        if (who.animator?.GetBone(Bone.Hips) is { } hips && Vector3.Distance(hips.Position, middle) > 1) middle = hips.Position;
        var forward = who.Transform.Forward.OnPlane(Vector3.Up).Normalized;
        var way = forward * Ahead + Vector3.Cross(Vector3.Up, forward) * Aside;
        float wanted = way.Length(), free = Free(middle, way), other = Free(middle, -way);
        if (free < wanted && other > free) (way, free) = (-way, other);

        var from = middle + way.Normalized * free;
        camera.FieldOfView = MathF.Min(2 * MathF.Atan(Tall / 2 * MathF.Max(wanted / 3, 1) / free) / Maths.Radians, Widest);
        camera.Transform.SetPose(from, Quaternion.Look(middle - from));
    }

    static float Free(Vector3 from, Vector3 way) =>
        Physics.Ray(from, way.Normalized, out var wall, way.Length() + Off, GameLayers.Ground & ~(1 << GameLayers.Vehicles), triggers: false)
            ? MathF.Max(wall.Distance - Off, .3f) : way.Length();
}
