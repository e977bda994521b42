namespace Qorvel;

/// <summary>Sees in time who is on its way, slows down before him and goes round whoever stays there.</summary>
public partial class vehicleAINavMesh
{
    /// <summary>No map shows them.</summary>
    public int layersToGoRound;

    /// <summary>Metres that stay free on each side, and that it keeps behind somebody; and by which it can slow down, in metres a second each second.</summary>
    const float Leaves = .8f, Keeps = 3, Brakes = 4;

    /// <summary>Metres that it sees ahead at the least, seconds from one look to the next, and for which it remembers what it goes round.</summary>
    const float Sees = 9, Looks = .1f, Remembers = 1.5f;

    /// <summary>Seconds that it waits for somebody right before it, and backs then.</summary>
    const float Patience = 2.5f, Backs = 1.6f;

    const float MilesAnHour = 2.2369363f;

    readonly List<Hit> ahead = [];
    SceneObject inTheWay;
    /// <summary>In which direction it goes past him.</summary>
    Vector3 passing;
    float side, nextLook, seenAt, stands, backsUntil, dares = float.PositiveInfinity;

    /// <returns>Miles an hour from which it can still stop.</returns>
    float LookAhead()
    {
        if (Time.Now < nextLook) return dares;

        nextLook = Time.Now + Looks;
        dares = float.PositiveInfinity;
        if (FindAhead() is { } found)
        {
            if (inTheWay != found.Who) passing = (found.Who.Transform.Position - vehicleTransform.Position).WithY(0).Normalized;
            (inTheWay, seenAt) = (found.Who, Time.Now);
            // whoever drives before it is followed
            float goes = Vector3.Dot(found.Who.Get<Body>()?.Velocity ?? default, vehicleTransform.Forward);
            dares = (MathF.Max(0, goes) + MathF.Sqrt(2 * Brakes * MathF.Max(0, found.Far - Keeps)) + 1) * MilesAnHour;
        }
        else if (inTheWay == null || Time.Now > seenAt + Remembers || IsPast(inTheWay)) (inTheWay, side) = (null, 0);
        return dares;
    }

    (SceneObject Who, float Far)? FindAhead()
    {
        var half = mainVehicleHudManager.halfSize;
        var middle = vehicleTransform.Position + vehicleTransform.Up * half.Y;
        float far = Sees + currentVelocity.LengthSquared() / (2 * Brakes);
        Physics.SphereCastAll(middle, half.X + .2f, vehicleTransform.Forward, ahead, half.Z + far, layersToGoRound, triggers: false);
        (SceneObject, float)? nearest = null;
        foreach (var hit in ahead)
        {
            var who = applyDamage.getCharacterOrVehicle(hit.SceneObject);
            if (who == null || hit.Transform.IsBelow(vehicleTransform) || currentTarget != null && currentTarget.IsBelow(who.Transform)
                || IsPast(who)) continue;

            nearest = (who, MathF.Max(0, hit.Distance - half.Z));
            break;
        }
        ahead.Clear();
        return nearest;
    }

    bool IsPast(SceneObject who) => vehicleTransform.ToLocalPoint(who.Transform.Position).Z < -mainVehicleHudManager.halfSize.Z;

    /// <summary>Whoever stays right before it leaves it no room to turn.</summary>
    bool BacksOff()
    {
        if (Time.Now < backsUntil) return true;

        stands = obstacleToStopDetected && layersToGoRound != 0 ? stands + Time.FrameTime : 0;
        if (stands < Patience) return false;

        (backsUntil, stands) = (Time.Now + Backs, 0);
        return true;
    }

    /// <summary>A place on the line that leads past him, on the side that is nearer unless there is no ground.</summary>
    Vector3 Beside(SceneObject who)
    {
        const float Near = 5;

        var right = Vector3.Cross(Vector3.Up, passing);
        float left = Vector3.Dot(who.Transform.Position - vehicleTransform.Position, passing);
        float wide = mainVehicleHudManager.halfSize.X + Leaves + (who.Get<vehicleHUDManager>()?.halfSize is { } half
            ? MathF.Max(half.X, half.Z * MathF.Abs(Vector3.Dot(who.Transform.Forward, right))) : .3f);
        if (side == 0) side = Vector3.Dot(vehicleTransform.Forward, right) < 0 ? -1 : 1;
        if (!IsGround(side) && IsGround(-side)) side = -side;
        return Place(side);

        Vector3 Place(float to) => who.Transform.Position + right * (to * wide) + passing * (MathF.Max(Near, left * .6f) - left);
        bool IsGround(float to) => !agent.Map.Raycast(vehicleTransform.Position, Place(to), agent.AreaMask, out _);
    }
}
