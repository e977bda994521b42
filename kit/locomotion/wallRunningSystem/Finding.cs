namespace Qorvel;

/// <summary>Which wall he takes, while he is in the air.</summary>
public partial class wallRunningSystem
{
    // from his middle; under a camera that looks from the side, the wall is the background
    public float raycastDistance = .6f, raycastDistance2_5d = 2;
    public float minWaitTimeToAdhereToWallAfterLastTime2_5d = 1;
    public bool useTagsToIgnore;
    public List<string> tagsToIgnore = [];
    public bool ignoreRigidbodies;

    /// <summary>Seconds for which a side is remembered, and after which he may take a wall on the side that he has just left.</summary>
    const float Remembers = .5f, TakesAgain = .3f;
    /// <summary>Seconds for which somebody who has let go wants to fall.</summary>
    const float Falls = .8f;
    /// <summary>Metres that have to lie below his feet, or every step from a kerb would be one onto the wall.</summary>
    const float High = .45f;
    /// <summary>Metres a second away from a wall: he has leapt off it.</summary>
    const float LeavesIt = 1.2f;
    /// <summary>Degrees by which a wall may lean.</summary>
    const float Leans = 20;

    /// <summary>The last wall that was found may be used.</summary>
    bool checkSurfaceDetected = true;
    SceneObject previousSurfaceDetected;
    /// <summary>1 for the right and -1 for the left, where his last wall was; 0 once that is forgotten.</summary>
    int lastSide;
    float endedAt = float.NegativeInfinity, touchedAgainAt = float.PositiveInfinity;

    float Reach(bool runs) => !InSpace ? raycastDistance2_5d : runs ? MathF.Max(1, raycastDistance) : raycastDistance;

    public override void checkIfActivateExternalForce()
    {
        var who = mainPlayerController;
        if (who is null || !wallRunningEnabled || !wallRunningCanBeUsed || wallRunningActive || who.useFirstPersonPhysicsInThirdPersonActive
            || who.pauseAllPlayerDownForces || who.ignoreExternalActionsActiveState) return;

        int side = 0;
        if (MayLookForWall() && FindWall(out side) is { } wall && Accepts(wall, side))
        {
            if (side != lastSide) (lastSide, touchedAgainAt) = (0, float.PositiveInfinity);
            touchedAgainAt = MathF.Min(touchedAgainAt, Time.Now);
            if (lastSide != 0 && Time.Now <= touchedAgainAt + TakesAgain) return;

            (wallRunningOnRightSide, wallRunningOnLeftSide) = (side > 0, side < 0);
            setWallRunningActiveState(true);
        }
        else if (Time.Now > endedAt + Remembers) ForgetSides();
    }

    bool MayLookForWall()
    {
        var who = mainPlayerController;
        if ((InSpace ? who.verticalInput : who.horizontalInput) == 0 || who.crouching || Time.Now < who.letGoAt + Falls) return false;
        if (Physics.Ray(Feels, -Up, Middle + High, raycastLayermask, triggers: false)) return false;

        return Time.Now > endedAt + (InSpace ? .05f : minWaitTimeToAdhereToWallAfterLastTime2_5d);
    }

    Hit? FindWall(out int side)
    {
        foreach (int one in (ReadOnlySpan<int>)[1, -1])
        {
            side = one;
            if (Physics.Ray(Feels, playerTransform.Right * one, out var wall, Reach(runs: false), raycastLayermask, triggers: false)
                && MathF.Abs(90 - Vector3.Angle(wall.Normal, Up)) < Leans) return wall;
        }
        side = 0;
        return null;
    }

    bool Accepts(Hit wall, int side)
    {
        if (wall.SceneObject != previousSurfaceDetected)
        {
            previousSurfaceDetected = wall.SceneObject;
            checkSurfaceDetected = !(ignoreRigidbodies && wall.Body != null) && !(useTagsToIgnore && tagsToIgnore.Contains(wall.SceneObject.Tag));
        }
        var towards = playerTransform.Right * side;
        bool leapsAway = Vector3.Dot(mainRigidbody.Velocity, wall.Normal) > LeavesIt;
        bool fits = checkSurfaceDetected && !leapsAway && !(checkForObstaclesInFront && IsBlocked(Feels - towards));
        if (!fits || InSpace || mainPlayerCamera?.getLockedCameraTransform() is not { } camera) return fits;

        // the background, not what he runs towards
        return MathF.Abs(Vector3.SignedAngle(camera.Forward, towards, Up)) is <= 15 or (> 160 and <= 165);
    }

    /// <summary>Something that he would run at.</summary>
    bool IsBlocked(Vector3 from) =>
        Physics.Ray(from, playerTransform.Forward, out var ahead, raycastDistanceObstaclesInFront, raycastLayermask, triggers: false)
        && (minAngleForObstaclesInFront == 0
            || MathF.Abs(Vector3.SignedAngle(playerTransform.Forward, -ahead.Normal, Up)) < minAngleForObstaclesInFront);

    void ForgetSides()
    {
        wallRunningOnRightSide = wallRunningOnLeftSide = false;
        lastSide = 0;
        touchedAgainAt = float.PositiveInfinity;
    }
}
