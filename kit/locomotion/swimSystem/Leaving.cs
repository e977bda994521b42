namespace Qorvel;

/// <summary>Out of the water: over an edge, or by a leap.</summary>
public partial class swimSystem
{
    public bool canJumpWhenSwimmingOnSurface;
    /// <summary>Metres a second.</summary>
    public float jumpForceOnSurface;
    /// <summary>He climbs onto what lies before him, instead of leaping.</summary>
    public bool onlyClimbOnCloseSurfaces;
    public bool allowJumpOnSwimIfNoCloseSurfaceToClimbFound;
    /// <summary>Metres above the surface.</summary>
    public float maxClimbSurfaceHeight = 4;
    /// <summary>An action that leads him out in place of his own movement: it is put at the edge and switched on, and the event begins it.</summary>
    public Transform climbSurfaceActionSystemTransform;
    public EventList<SceneObject> eventToActivateClimbSurfaceActionSystem = new();
    /// <summary>Seconds from the water onto the edge.</summary>
    public float climbsOutWithin = 1.1f;

    const float NearestEdge = .3f, FarthestEdge = .95f, Standing = 1.5f;

    Approach climbsOut;

    public void inputMoveUp(bool state)
    {
        if (!behaviorCurrentlyActive || !moveUpAndDownEnabled || climbsOut != null) return;
        if (!state || !currentlyOnSurface || !canJumpWhenSwimmingOnSurface) enableOrDisableVerticalMovementUp(state);
        else if (onlyClimbOnCloseSurfaces && EdgeAhead() is { } edge) ClimbOut(edge);
        else if (!onlyClimbOnCloseSurfaces || allowJumpOnSwimIfNoCloseSurfaceToClimbFound) Leap();
    }

    void Leap()
    {
        if (currentDistanceToSurface > autoAdjustDistanceToSwimSurface - Leaps)
            mainPlayerController.externalForce(playerTransform.Up * jumpForceOnSurface + targetDirection);
    }

    /// <summary>What he can stand on, right before him and not too high: a bank, a jetty, a raft.</summary>
    Hit? EdgeAhead()
    {
        Vector3 up = playerTransform.Up, ahead = playerTransform.Forward, surface = playerTransform.Position + up * currentDistanceToSurface;
        for (float far = NearestEdge; far <= FarthestEdge; far += .13f)
        {
            var above = surface + ahead * far + up * (maxClimbSurfaceHeight + .05f);
            if (Physics.Ray(above, -up, out var top, maxClimbSurfaceHeight + .25f, layerForGroundDetection, triggers: false)
                && Vector3.Dot(top.Normal, up) > .75f && !Physics.Ray(top.Point + up * .1f, up, Standing, layerForGroundDetection, triggers: false)) return top;
        }
        return null;
    }

    void ClimbOut(Hit edge)
    {
        Vector3 up = playerTransform.Up, ahead = playerTransform.Forward;
        if (climbSurfaceActionSystemTransform != null)
        {
            var place = climbSurfaceActionSystemTransform;
            place.SetPose(edge.Point, Quaternion.Look(ahead, up));
            place.SceneObject.Active = true;
            eventToActivateClimbSurfaceActionSystem.Call(playerTransform.SceneObject);
            enableOrDisableVerticalMovementUp(true);
            return;
        }
        // it may float, and be moved by who climbs onto it
        var on = edge.Transform;
        var facing = on.Rotation.Inverted * playerTransform.Rotation;
        float high = Vector3.Dot(edge.Point - playerTransform.Position, up);
        climbsOut = new(playerTransform, on,
            (climbsOutWithin * .5f, on.ToLocalPoint(playerTransform.Position + up * (high * .62f)), facing),
            (climbsOutWithin, on.ToLocalPoint(edge.Point + ahead * .12f + up * .01f), facing));
        mainPlayerController.PassThrough(true);
        mainPlayerController.ChangeMovement(climbOutID);
    }
}
