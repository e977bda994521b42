/*
 * Bends the wanted direction away from obstacles that rays find around the character. moveNavMesh
 * asks AvoidsObstacles whether steering applies, then sends its direction through
 * SteerRoundObstacles. SeesObstacle starts an avoidance with rays round the body's forward
 * direction; TurnAside carries it on with rays round the direction to the path's end, until all
 * five are clear. obstacleDetected and avoidDirection hold that state from call to call, and
 * currentMoveDirection smooths the result.
 */
namespace Qorvel;

/// <summary>Steers round whatever the navigation mesh doesn't know: other characters, things that move.</summary>
public partial class AINavMesh
{
    public bool useDynamicObstacleDetection;
    public bool useDynamicObstacleWhenTargetIsEnemyEnabled = true;
    public int dynamicObstacleLayer;
    /// <summary>How quickly the character turns to its new direction.</summary>
    public float dynamicAvoidSpeed = 4;
    public float dynamicRaycastDistanceForward = 3;
    public float dynamicRaycastDistanceDiagonal = .5f;
    public float dynamicRaycastDistanceSides = 1;
    public float dynamicRaycastDistanceAround = 4;
    // degrees, for obstacles nearer than 3, 2 and 1
    public float minObstacleRotation = 45, mediumObstacleRotation = 65, maximumObstacleRotation = 85;

    [RunTime] public bool obstacleDetected;

    internal bool originalUseDynamicObstacleDetection;
    /// <summary>Where the character was going when it met the obstacle, where it has to go, and where it goes while it turns.</summary>
    Vector3 avoidDirection, newMoveDirection, currentMoveDirection;

    public void setUseDynamicObstacleDetectionState(bool state) => useDynamicObstacleDetection = state;
    public void setOriginalUseDynamicObstacleDetection() => useDynamicObstacleDetection = originalUseDynamicObstacleDetection;
    public void setMinObstacleRotation(float newValue) => minObstacleRotation = newValue;
    public void setMediumObstacleRotation(float newValue) => mediumObstacleRotation = newValue;
    public void setMaximumObstacleRotation(float newValue) => maximumObstacleRotation = newValue;

    bool AvoidsObstacles(Vector3 move) =>
        useDynamicObstacleDetection && !locked2_5dModeActive && !move.Same(default)
        && (targetIsFriendly || targetIsObject || useDynamicObstacleWhenTargetIsEnemyEnabled);

    Vector3 SteerRoundObstacles(Vector3 move)
    {
        // A zero move leaves obstacleDetected as it is, so an avoidance goes on after a pause with
        // the direction it began with.
        if (move == default) newMoveDirection = default;
        else
        {
            if (!obstacleDetected && SeesObstacle()) (obstacleDetected, avoidDirection) = (true, move);
            if (obstacleDetected) TurnAside(move);
            else newMoveDirection = move;
        }

        // More than 3 metres beyond the stopping distance, the length is capped at 1; nearer, it
        // passes unchanged.
        if (currentDistanceToTarget > currentMinDistance + 3) newMoveDirection = newMoveDirection.ClampLength(1);
        // Covers a share of the remaining change in each call: with a physics step of .02 seconds
        // and a speed of 4, 8 percent.
        currentMoveDirection = Vector3.Blend(currentMoveDirection, newMoveDirection, Time.PhysicsStep * dynamicAvoidSpeed);
        return currentMoveDirection;
    }

    bool SeesObstacle()
    {
        var ahead = AITransform.Forward;
        return Meets(ahead, 0, dynamicRaycastDistanceForward, out _)
            || Meets(ahead, 60, dynamicRaycastDistanceDiagonal, out _) || Meets(ahead, -60, dynamicRaycastDistanceDiagonal, out _)
            || Meets(ahead, 90, dynamicRaycastDistanceSides, out _) || Meets(ahead, -90, dynamicRaycastDistanceSides, out _);
    }

    void TurnAside(Vector3 move)
    {
        // Looks to the end of the path, not to the next corner; without corners, along the wanted
        // move.
        var ahead = pathCorners.Count == 0 ? move : (pathCorners[^1] - AITransform.Position).Normalized;
        bool inFront = Meets(ahead, 0, dynamicRaycastDistanceForward, out float nearest);
        bool onRightAhead = Meets(ahead, 45, dynamicRaycastDistanceAround, out float distance);
        nearest = Math.Min(nearest, distance);
        bool onLeftAhead = Meets(ahead, -45, dynamicRaycastDistanceAround, out distance);
        nearest = Math.Min(nearest, distance);
        bool onRight = Meets(ahead, 90, dynamicRaycastDistanceAround, out distance);
        nearest = Math.Min(nearest, distance);
        bool onLeft = Meets(ahead, -90, dynamicRaycastDistanceAround, out distance);
        nearest = Math.Min(nearest, distance);

        obstacleDetected = inFront || onRightAhead || onLeftAhead || onRight || onLeft;
        // When all is clear, the last direction stands for this call; the next one takes up the
        // wanted move again, unless SeesObstacle finds something.
        if (!obstacleDetected) return;

        // By default, an obstacle at 1.5 metres gives 65 degrees and one at 3.5 gives 30.
        float angle = nearest < 1 ? maximumObstacleRotation : nearest < 2 ? mediumObstacleRotation : nearest < 3 ? minObstacleRotation : 30;
        // An obstacle in front or on the left sends the character right, even with another on its
        // right; it goes left only where those three rays are clear.
        bool toRight = onLeft || inFront || onLeftAhead;
        // Turned from the remembered direction, not from the last result, or the angle would add
        // up from call to call.
        newMoveDirection = Quaternion.About(AITransform.Up, toRight ? angle : -angle) * avoidDirection;
    }

    /// <param name="angle">Degrees to the right.</param>
    bool Meets(Vector3 ahead, float angle, float length, out float distance)
    {
        var up = AITransform.Up;
        // A ray that meets the target first counts as clear.
        bool met = Physics.Ray(AITransform.Position + up, Quaternion.About(up, angle) * ahead, out var hit, length, dynamicObstacleLayer, triggers: false)
            && !IsTarget(hit.Transform);
        // The largest float lets Math.Min pass over rays without an obstacle.
        distance = met ? hit.Distance : float.MaxValue;
        return met;
    }

    bool IsTarget(Transform met) => currentTarget != null && (met == currentTarget || met.IsBelow(currentTarget));
}
