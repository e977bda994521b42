namespace Qorvel;

/// <summary>Keeps him at the surface, whichever way it turns.</summary>
public partial class freeClimbSystem
{
    // heights above the feet of a grown man from which he feels for the surface; the first for his middle
    public float verticalRaycastOffset = 1;
    public float lowerBodyRaycastOffset = .5f, upperBodyRaycastOffset = 1.5f, abovePlayerRaycastOffset = .5f, belowPlayerRaycastOffset = -.2f;
    /// <summary>Without one for his feet he hangs by his hands.</summary>
    public bool checkSurfaceForLowerBodyEnabled = true, useHangStateOnNoSurfaceOnLowerBody = true;
    public bool checkSurfaceAbovePlayerEnabled = true, checkSurfaceBelowPlayerEnabled = true;
    /// <summary>He gets round corners that stand out, and round those that lead in.</summary>
    public bool checkSidesEnabled = true, checkCloseSidesEnabled = true;
    /// <summary>Seconds without a surface, or on one that is too steep or too flat, until he lets go.</summary>
    public float minTimeToStopClimbIfNotSurfaceFound = .3f, minTimeAngleLimitReachedToStopClimb = 1;
    /// <summary>Below 0 it leans away from him, above 0 it hangs over.</summary>
    public bool stopClimbAtMinAngleOnSurface = true, stopClimbAtMaxAngleOnSurface = true;
    public float minAngleToStopClimb = -50, maxAngleToStopClimb = 50;
    public bool avoidMovementTowardSurfacesToIgnore, stopClimbIfSurfaceToIgnoreDetected, avoidMovementTowardNoClimbZones;

    [RunTime] public bool upperBodySurfaceDetected, lowerBodySurfaceDetected, surfaceDetectedAbovePlayer;
    [RunTime] public float surfaceAngle;

    /// <summary>Metres by which another surface may be farther than the nearest and still count: it takes the edge off corners.</summary>
    const float Soft = .1f;
    /// <summary>The sine of the most by which his body leans back or forward.</summary>
    const float MostLean = .8f;
    const float Feels = 1.1f;
    /// <summary>From his middle up to his eyes.</summary>
    const float ToEyes = .6f;

    readonly List<Hit> near = [];
    float lostFor, tooSteepFor;

    /// <summary>The surface round a place, as if its corners were round.</summary>
    bool Feel(Vector3 place, out Vector3 outwards, out float away, out Collider on)
    {
        outwards = default;
        away = 0;
        on = null;
        Physics.Nearest(place, Away + raycastDistance, near, raycastLayermask, triggers: false);
        float nearest = float.PositiveInfinity, sum = 0;
        for (int i = near.Count - 1; i >= 0; i--)
        {
            var hit = near[i];
            // the ground, a ceiling, and what is behind him aren't climbed
            float upwards = Vector3.Dot(hit.Normal, GravityUp);
            if (upwards is > .8f or < -.85f || Vector3.Dot(hit.Normal, playerTransform.Forward) > .35f || IsIgnored(hit)) near.RemoveAt(i);
            else if (hit.Distance < nearest) (nearest, on) = (hit.Distance, hit.Collider);
        }
        foreach (var hit in near)
        {
            float share = MathF.Exp((nearest - hit.Distance) / Soft);
            sum += share;
            away += hit.Distance * share;
            outwards += (hit.Distance > 0 ? hit.Normal : -playerTransform.Forward) * share;
        }
        if (sum == 0) return false;

        away /= sum;
        // below a roof he still hangs from the side on which he is
        var level = outwards.OnPlane(GravityUp).Normalized;
        if (level == default || Vector3.Dot(level, playerTransform.Forward) > 0) level = -playerTransform.Forward.OnPlane(GravityUp).Normalized;
        float lean = Math.Clamp(Vector3.Dot(outwards.Normalized, GravityUp), -MostLean, MostLean);
        outwards = level * MathF.Sqrt(1 - lean * lean) + GravityUp * lean;
        return true;
    }

    /// <summary>Goes on over the surface.</summary>
    /// <returns>False once he has let go.</returns>
    bool Move(Vector2 velocity, float seconds)
    {
        var who = playerTransform;
        var middle = who.Position + who.Up * Middle + (who.Right * velocity.X + who.Up * velocity.Y) * seconds;
        if (!Feel(middle, out var outwards, out float away, out var on))
        {
            lostFor += seconds;
            if (lostFor <= minTimeToStopClimbIfNotSurfaceFound) return true;

            stopClimbAndDetectState();
            return false;
        }
        lostFor = 0;
        middle += outwards * ((Away - away) * Maths.Approach(ToSurface, seconds));
        // below an overhang his eyes would touch the rock
        if (FromWithin && Physics.Ray(middle + who.Up * (ToEyes * Size), who.Forward, out var brow, Away, raycastLayermask, triggers: false))
            middle += outwards * ((Away - brow.Distance) * Maths.Approach(ToSurface, seconds));
        return Settle(middle, outwards, on.Transform, seconds);
    }

    /// <summary>Turns him to the surface there.</summary>
    /// <returns>False once he has let go.</returns>
    bool Settle(Vector3 middle, Vector3 outwards, Transform on, float seconds)
    {
        var who = playerTransform;
        if (on != null)
        {
            mainPlayerController.HoldOn(on);
            TakeRulesOf(on);
        }
        var before = who.Rotation;
        var up = GravityUp.OnPlane(outwards).Normalized;
        float turns = FromWithin ? climbRotationSpeedFirstPerson : climbRotationSpeedThirdPerson;
        var turn = Quaternion.Slerp(before, Quaternion.Look(-outwards, up), Maths.Approach(turns, seconds));
        who.SetPose(middle - turn.Up * Middle, Quaternion.Normalize(turn));
        if (TurnsView) mainPlayerController.TurnViewFrom(before);

        surfaceAngle = Vector3.SignedAngle(turn.Up, GravityUp, turn.Right);
        tooSteepFor = IsTooSteep(surfaceAngle) ? tooSteepFor + seconds : 0;
        if (tooSteepFor <= minTimeAngleLimitReachedToStopClimb) return true;

        stopClimbAndDetectState();
        return false;
    }

    bool IsTooSteep(float angle) =>
        stopClimbAtMaxAngleOnSurface && angle > maxAngleToStopClimb || stopClimbAtMinAngleOnSurface && angle < minAngleToStopClimb;

    /// <summary>What the surface leaves of where he wants to go.</summary>
    Vector2 Allowed(Vector2 wish)
    {
        var feet = playerTransform.Position;
        var up = playerTransform.Up;
        var ahead = playerTransform.Forward;
        var right = playerTransform.Right;
        lowerBodySurfaceDetected = !checkSurfaceForLowerBodyEnabled || !useHangStateOnNoSurfaceOnLowerBody
            || Sees(feet + up * (lowerBodyRaycastOffset * Size), ahead, Feels);
        upperBodySurfaceDetected = Sees(feet + up * (upperBodyRaycastOffset * Size), ahead, Feels);
        surfaceDetectedAbovePlayer = checkSurfaceAbovePlayerEnabled
            && Physics.Ray(feet + up * (abovePlayerRaycastOffset * Size), up, out var above, .9f, raycastLayermask, triggers: false)
            && Vector3.Angle(above.Normal, -up) < 25;

        if (wish.Y > 0 && (surfaceDetectedAbovePlayer || !upperBodySurfaceDetected)) wish.Y = 0;
        // his hands need hold above what ends below him
        if (wish.Y < 0 && !Sees(feet + up * (Middle - .1f), ahead, Feels)) wish.Y = 0;
        if (wish.X != 0)
        {
            var way = right * MathF.Sign(wish.X);
            var middle = feet + up * Middle;
            bool leadsIn = Sees(middle, way, Away + .1f);
            if (leadsIn ? !checkCloseSidesEnabled : !checkSidesEnabled && !Sees(middle + way * .3f, ahead, Feels)) wish.X = 0;
        }
        if (wish != default && (avoidMovementTowardSurfacesToIgnore || avoidMovementTowardNoClimbZones) && LeadsToIgnored(right * wish.X + up * wish.Y))
        {
            if (stopClimbIfSurfaceToIgnoreDetected) stopClimbAndDetectState();
            wish = default;
        }
        return wish;
    }

    bool Sees(Vector3 from, Vector3 way, float length) => Physics.Ray(from, way, length, raycastLayermask, triggers: false);

    bool LeadsToIgnored(Vector3 way)
    {
        var from = playerTransform.Position + playerTransform.Up * Middle + way * .55f;
        return Physics.Ray(from, playerTransform.Forward, out var there, Feels, raycastLayermask, triggers: false)
            && (avoidMovementTowardSurfacesToIgnore && IsIgnored(there)
                || avoidMovementTowardNoClimbZones && there.Collider.Get<freeClimbZoneSystem>() == null);
    }

    bool ReachesGround() =>
        checkSurfaceBelowPlayerEnabled && Physics.Ray(playerTransform.Position + GravityUp * .4f, -GravityUp, out var ground, .4f - belowPlayerRaycastOffset,
            raycastLayermask, triggers: false) && Vector3.Dot(ground.Normal, GravityUp) > .7f;

    /// <summary>At the upper edge, if there is room above.</summary>
    bool StepsOver()
    {
        var (up, ahead) = (GravityUp, playerTransform.Forward.OnPlane(GravityUp).Normalized);
        if (Sees(playerTransform.Position + playerTransform.Up * (HighestEdge * Size), playerTransform.Forward, Feels)) return false;
        var lowest = playerTransform.Position + up * (LowestEdge * Size);
        if (UpperEdge.Find(lowest, ahead, up, (HighestEdge - LowestEdge) * Size + .3f, Feels, raycastLayermask) is not { } found) return false;

        var edge = found with { Size = Size };
        if (!edge.HasRoom(up, raycastLayermask)) return false;

        if (climbSurfaceActionSystemTransform != null)
        {
            HandOver(edge);
            return true;
        }
        leaves = true;
        mainPlayerController.PassThrough(true);
        mainPlayerController.HoldOn(edge.On);
        mainPlayerController.ChangeMovement(topActionID);
        approach = edge.Over(playerTransform, up, UpperEdge.ToChest);
        limbs?.PushOff(edge.Place + up * .05f);
        return true;
    }

    /// <summary>To the designer's own action, which begins at the edge.</summary>
    void HandOver(UpperEdge edge)
    {
        var (place, who) = (climbSurfaceActionSystemTransform, mainPlayerController);
        var carrier = who.playerSetAsChildOfParent ? who.currentTemporalPlayerParent : null;
        place.SetParent(carrier);
        if (place.SceneObject.Get<actionSystem>() is { } action)
        {
            action.setPlayerParentDuringActionActiveValues(carrier != null, carrier);
            action.setUseMovingPlayerToPositionTargetValues(who.firstPersonActive, who.firstPersonActive ? climbSurfaceTopSpeed : 0, 0);
        }
        stopClimbAndDetectState();
        place.SetPose(edge.Place, edge.Facing(GravityUp));
        place.SceneObject.Active = true;
        eventToActivateClimbSurfaceActionSystem.Call(who.SceneObject);
    }

    /// <summary>Above his feet: where an edge is over which he steps.</summary>
    const float LowestEdge = .8f, HighestEdge = 1.62f;
}
