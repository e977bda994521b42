namespace Qorvel;

/// <summary>Holding on to the ground: along slopes, up and down steps, and not up what is too steep or too high.</summary>
public partial class playerController
{
    /// <summary>Metres by which a step lifts the body for each metre on the way to it.</summary>
    const float Ramp = .5f;
    /// <summary>Metres a second by which the feet may always sink to the ground; who is faster sinks faster.</summary>
    const float SlowestSinking = 1.5f;

    /// <summary>Points away from a slope ahead that is too steep or hangs over; zero for none.</summary>
    Vector3 steepSlope;
    bool stairsFound;

    /// <summary>Of stairs with values of their own; what they were found on.</summary>
    bool stairAdherenceSystemDetected;
    SceneObject currentTargetDetected;
    float currentStairAdherenceSystemMinValue, currentStairAdherenceSystemMaxValue, currentStairAdherenceSystemAdherenceValue;

    float LowestStair => stairAdherenceSystemDetected ? currentStairAdherenceSystemMinValue : stairsMinValue;
    float HighestStep => stairAdherenceSystemDetected ? currentStairAdherenceSystemMaxValue : stairsMaxValue;

    public void setStairsValues(float stairsMin, float stairsMax, float stairsAdherence)
    {
        currentStairAdherenceSystemMinValue = MathF.Min(stairsMin, stairsMax);
        currentStairAdherenceSystemMaxValue = MathF.Max(stairsMin, stairsMax);
        currentStairAdherenceSystemAdherenceValue = stairsAdherence;
    }

    /// <summary>Draws the feet to where the body comes to rest. Steps lift it before it bumps into them, as a ramp would.</summary>
    void HoldToGround()
    {
        (steepSlope, stairsFound) = (Vector3.Zero, false);
        var way = (MovesByLockedCamera ? lockedCameraMoveInput : currentMoveInput).OnPlane(playerTransformUp).Normalized;
        float height = RestingHeight(Vector3.Zero, way);
        for (int i = 1; i <= 3 && way != Vector3.Zero; i++)
        {
            float far = i * maxStairsRayDistance / 5;
            height = MathF.Max(height, RestingHeight(way * far, way) - far * Ramp);
        }
        if (way != Vector3.Zero) StopBelowSlope(way);

        float rate = Adherence(height > 0), sinking = MathF.Min(rate, MathF.Max(currentVelocity.Length(), SlowestSinking));
        mainRigidbody.Position += playerTransformUp * Math.Clamp(height, -sinking * currentFixedUpdateDeltaTime, rate * currentFixedUpdateDeltaTime);
    }

    /// <summary>Metres a second by which the feet are drawn to the ground.</summary>
    float Adherence(bool up)
    {
        if (stairsFound && !MovesByAnimation) return noAnimatorStairsGroundAdherence;
        if (stairsFound)
            return (stairAdherenceSystemDetected ? currentStairAdherenceSystemAdherenceValue : stairsGroundAdherence) * MathF.Min(walkSpeed + .3f, 1);
        if (hitAngle < .1f) return regularGroundAdherence;

        return (up, MovesByAnimation) switch
        {
            (true, true) => slopesGroundAdherenceUp,
            (false, true) => slopesGroundAdherenceDown,
            (true, false) => noAnimatorSlopesGroundAdherenceUp,
            _ => noAnimatorSlopesGroundAdherenceDown,
        };
    }

    /// <summary>How much higher than now the feet are where the body touches the ground.</summary>
    float RestingHeight(Vector3 ahead, Vector3 way)
    {
        float highest = HighestStep, radius = capsule.Radius - .01f;
        Vector3 feet = mainRigidbody.Position, from = feet + ahead + playerTransformUp * (highest + radius);
        bool touches = Physics.SphereCast(from, radius, -playerTransformUp, out var rest, highest + maxExtraRaycastDistanceToGroundDetection,
            layer, triggers: false);
        return touches && CanStepOn(rest, way) ? highest - rest.Distance : Vector3.Dot(ground.Point - feet, playerTransformUp);
    }

    bool CanStepOn(in Hit rest, Vector3 way)
    {
        Vector3 up = playerTransformUp, to = (rest.Point - mainRigidbody.Position).OnPlane(up);
        // what is left behind still carries
        if (Vector3.Dot(to, way) < 0) return true;

        if (checkForStairAdherenceSystem) AskStairs(rest.SceneObject);
        float rise = Vector3.Dot(rest.Point - ground.Point, up);
        stairsFound |= rise >= LowestStair;
        bool high = rise > HighestStep + .01f, steep = IsTooSteep(rest.Normal);
        if (!high && !steep && !checkStairsWithInclination) return true;

        // a slope, or the edge of a step?
        bool hasTop = Physics.Ray(rest.Point + to.Normalized * .02f + up * .1f, -up, out var top, .2f, layer, triggers: false);
        if (!hasTop || Vector3.Dot(top.Normal, rest.Normal) < .99f)
            return !high && (!hasTop || !checkStairsWithInclination || Vector3.Angle(currentNormal, top.Normal) is var tilt && tilt >= minStairInclination
                && tilt <= maxStairInclination);

        if (steep) steepSlope = rest.Normal.OnPlane(up).Normalized;
        return !steep;
    }

    /// <summary>What hangs over the way, such as the lower side of a staircase, would press the body into the floor.</summary>
    void StopBelowSlope(Vector3 way)
    {
        float radius = capsule.Radius * .9f, half = capsule.Height / 2;
        var middle = mainRigidbody.Position + playerTransformUp * half + way * (capsule.Radius / 2);
        if (!Physics.SphereCast(middle, radius, playerTransformUp, out var above, half - radius, layer, triggers: false)) return;

        // a level ceiling has an edge that stops the body
        var away = above.Normal.OnPlane(playerTransformUp);
        if (away.LengthSquared() > .01f) steepSlope = away.Normalized;
    }

    bool IsTooSteep(Vector3 normal)
    {
        float angle = Vector3.Angle(currentNormal, normal);
        return useMaxWalkSurfaceAngle && angle > maxWalkSurfaceAngle || useMaxSlopeInclination && (angle > maxSlopeInclination || angle < minSlopeInclination);
    }

    void AskStairs(SceneObject surface)
    {
        if (surface == currentTargetDetected) return;

        currentTargetDetected = surface;
        var stairs = surface?.Get<stairAdherenceSystem>() ?? currentSurfaceBelowPlayer?.SceneObject.Get<stairAdherenceSystem>();
        stairAdherenceSystemDetected = stairs != null;
        if (stairs is { modifyStairsValuesOnPlayer: true }) stairs.setStairsValuesOnPlayer(this);
    }

    /// <summary>That speed along the ground instead of the level, so that feet keep step on slopes; but not up what is too steep.</summary>
    Vector3 AlongGround(Vector3 speed)
    {
        if (!playerOnGround) return speed;

        speed -= steepSlope * MathF.Min(0, Vector3.Dot(speed, steepSlope));
        if (hitAngle < .1f) return speed;

        var level = speed.OnPlane(playerTransformUp);
        var slope = level - playerTransformUp * (Vector3.Dot(level, ground.Normal) / Vector3.Dot(playerTransformUp, ground.Normal));
        return slope.Normalized * level.Length();
    }
}
