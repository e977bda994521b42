namespace Qorvel;

/// <summary>Standing upright on ground that bends: round a ball, over an edge, up a wall.</summary>
public partial class gravitySystem
{
    /// <summary>Walks round everything but what has one of the tags.</summary>
    public bool allowCircumnavigationOnAllSurfacesWithIgnoretagList;
    public List<string> circumnavigationOnAllSurfacesWithIgnoretagList = [];

    /// <summary>How fast it turns to the ground below, in shares a second.</summary>
    public float circumnavigateRotationSpeed = 10;
    public bool useLerpRotation;
    public bool checkCircumnavigateSurfaceOnZeroGravity = true;
    /// <summary>In the air.</summary>
    public float raycastDistanceToCheckBelowPlayer = 10;
    public bool useInfiniteRaycastDistanceToCheckBelowPlayer;

    /// <summary>Turned to where the character goes; the marks below it look for what comes next.</summary>
    public Transform gravityAdherenceRaycastParent;
    public bool checkSurfaceBelowLedge;
    public float surfaceBelowLedgeRaycastDistance = 3, belowLedgeRotationSpeed = 10;
    public Transform surfaceBelowRaycastTransform;
    public bool checkSurfaceInFront;
    public float surfaceInFrontRaycastDistance = .5f, surfaceInFrontRotationSpeed = 10;
    public Transform surfaceInFrontRaycastTransform;

    /// <summary>Boots or the like have him walk onto anything; null for nothing. See <see cref="walksAnywhere"/>.</summary>
    /// <param name="ahead">Metres from which a wall is the ground.</param>
    /// <param name="layers">What it holds on to.</param>
    internal sealed class Holds(float speed, float ahead, bool roundEdges, bool onlyWhatIsFast, int layers)
    {
        public readonly float Speed = speed, Ahead = ahead;
        public readonly bool RoundEdges = roundEdges, OnlyWhatIsFast = onlyWhatIsFast;

        public bool HoldsOn(Hit surface) => Layers.Has(layers, surface.SceneObject.Layer) && !(OnlyWhatIsFast && surface.Body != null);
    }

    internal Holds WalksAnywhere { get; set; }

    /// <summary>Up is away from here, however rough the ground is.</summary>
    [RunTime] public Transform currentCenterPoint;

    /// <summary>How the carrier stood when it last took the character along.</summary>
    Quaternion? carried;
    /// <summary>The next side of a corner, which is kept to until it is reached: up there, which way the character goes, and how fast it turns.</summary>
    (Vector3 Normal, Vector3 Way, float Speed)? nextSide;

    /// <summary>Whether it may be walked round though it isn't marked for that.</summary>
    public bool canCircumnavigateObject(Transform objectToCheck) =>
        allowCircumnavigationOnAllSurfacesWithIgnoretagList && !circumnavigationOnAllSurfacesWithIgnoretagList.Contains(objectToCheck.SceneObject.Tag);

    public void setAllowCircumnavigationOnAllSurfacesWithIgnoretagListState(bool state) => allowCircumnavigationOnAllSurfacesWithIgnoretagList = state;
    public void setCircumnavigationOnAllSurfacesWithIgnoretagList(List<string> newList) => circumnavigationOnAllSurfacesWithIgnoretagList = newList ?? [];
    public void setCheckSurfaceInFrontState(bool state) => checkSurfaceInFront = state;
    public void setCheckSurfaceBelowLedgeState(bool state) => checkSurfaceBelowLedge = state;
    public void setCurrentGravityCenterPoint(Transform newCenterPoint) => currentCenterPoint = newCenterPoint;

    void FollowSurface()
    {
        if (lifting || searchingSurface || rotating || !recalculatingSurface || !circumnavigableSurfaceFound && fatherDetected == null)
        {
            (carried, nextSide) = (null, null);
            return;
        }

        TurnWithCarrier();
        var (goal, speed) = (currentNormal, circumnavigateRotationSpeed);
        Vector3 up = Transform.Up, from = Transform.Position + up * .1f;
        float reach = onGround || Floats ? .5f : useInfiniteRaycastDistanceToCheckBelowPlayer ? 1000 : raycastDistanceToCheckBelowPlayer;
        LookRoundCorner(up, from);
        if (nextSide is { } next) (goal, _, speed) = next;
        else if (!Physics.Ray(from, -up, out var surface, reach, layer, triggers: false)) removeParent();
        else if (IsWalkedRound(surface))
        {
            if (fatherDetected == null && surface.SceneObject.Tag == tagForMovingObjects) addParent(surface.SceneObject);
            goal = surface.Normal;
        }
        if (currentCenterPoint != null) goal = (Transform.Position - currentCenterPoint.Position).Normalized;
        if (onGround || !Floats) LeanTo(goal, Maths.Approach(speed, Time.FrameTime));
        if (WalksAnywhere != null && nextSide is { } edge && Vector3.Dot(edge.Normal, Transform.ToWorldDirection(edge.Way)) > .02f) KeepFeetOnEdge();
        playerControllerManager.currentNormal = currentNormal;
    }

    /// <summary>Whoever runs over an edge would fly on, past what comes after it.</summary>
    void KeepFeetOnEdge()
    {
        const float above = .5f, below = .9f;
        var up = Transform.Up;
        if (!Physics.Ray(Transform.Position + up * above, -up, out var ground, above + below, layer, triggers: false)) return;

        Transform.Position = ground.Point;
        mainRigidbody.Velocity = mainRigidbody.Velocity.OnPlane(up);
        playerControllerManager.currentVelocity = playerControllerManager.currentVelocity.OnPlane(up);
    }

    bool Floats => zeroGravityModeOn || freeFloatingModeOn;

    /// <summary>Degrees: less steep is only a slope.</summary>
    const float Steep = 40;

    bool IsWalkedRound(Hit surface) => IsFirm(surface) && WalksAnywhere?.HoldsOn(surface) != false
        && (IsFollowed(surface.Transform) || surface.SceneObject.Tag == tagForMovingObjects);

    void TurnWithCarrier()
    {
        Quaternion? now = fatherDetected == null ? null : fatherDetected.Transform.Rotation;
        if (now is { } turn && carried is { } before)
        {
            var by = turn * before.Inverted;
            currentNormal = (by * currentNormal).Normalized;
            if (nextSide is { } next) nextSide = next with { Normal = by * next.Normal };
        }
        carried = now;
    }

    /// <summary>Finds the wall ahead, or what lies beyond an edge. Whoever stands still stays where he is, and whoever turns back comes back.</summary>
    void LookRoundCorner(Vector3 up, Vector3 from)
    {
        var way = playerControllerManager.getMoveInputDirection().OnPlane(up).Normalized;
        var ownWay = Transform.ToLocalDirection(way);
        if (nextSide is { } next && (Vector3.Dot(ownWay, next.Way) <= 0 || Vector3.Angle(currentNormal, next.Normal) < 3)) nextSide = null;
        if (way == Vector3.Zero) return;

        gravityAdherenceRaycastParent?.LocalRotation = Quaternion.About(Vector3.UnitY, Vector3.SignedAngle(Transform.Forward, way, up));
        if (LooksAhead && FindAhead(out var ahead)) nextSide = (ahead.Normal, ownWay, WalksAnywhere?.Speed ?? surfaceInFrontRotationSpeed);
        else if (nextSide == null && GetsRoundEdges && surfaceBelowRaycastTransform is { } below
            && !Physics.Ray(from + way * .2f, -up, 1, layer, triggers: false)
            && Physics.Ray(below.Position, below.Forward, out var side, surfaceBelowLedgeRaycastDistance, layer, triggers: false) && IsWalkedRound(side))
            nextSide = (side.Normal, ownWay, WalksAnywhere?.Speed ?? belowLedgeRotationSpeed);
    }

    bool GetsRoundEdges => WalksAnywhere?.RoundEdges ?? checkSurfaceBelowLedge;

    bool LooksAhead => (WalksAnywhere != null || checkSurfaceInFront && surfaceInFrontRaycastTransform != null)
        && playerControllerManager.getMoveInputDirection() != Vector3.Zero;

    /// <summary>Only what one can walk up; a chair is none of it, and nor are steps for whoever could walk up anything.</summary>
    bool FindAhead(out Hit ahead) => WalksAnywhere is { } walks
        ? Physics.Ray(Transform.Position + Transform.Up, playerControllerManager.getMoveInputDirection().OnPlane(Transform.Up), out ahead, walks.Ahead,
            layer, triggers: false) && IsWalkedRound(ahead) && Vector3.Angle(ahead.Normal, Transform.Up) > Steep
        : Physics.Ray(surfaceInFrontRaycastTransform.Position, surfaceInFrontRaycastTransform.Forward, out ahead, surfaceInFrontRaycastDistance,
            layer, triggers: false)
        && IsWalkedRound(ahead);

    internal void LeanTo(Vector3 goal, float share)
    {
        currentNormal = currentRotatingNormal = useLerpRotation
            ? Vector3.Lerp(currentNormal, goal, share).Normalized
            : (Quaternion.Blend(Quaternion.Identity, Quaternion.Between(currentNormal, goal), share) * currentNormal).Normalized;
        StandUp(share);
    }

    void StandUp(float share)
    {
        Transform.Rotation = Quaternion.Blend(Transform.Rotation, Standing(Transform, currentNormal), share);
        if (CameraRig != Transform) CameraRig.Rotation = Quaternion.Blend(CameraRig.Rotation, Standing(CameraRig, currentNormal), share);
    }
}
