namespace Qorvel;

/// <summary>Keeps the camera out of walls.</summary>
public partial class playerCamera
{
    static readonly Hit[] hits = new Hit[16];

    /// <summary>Radius of the free room around the camera; nothing nearer than that may be seen from within.</summary>
    public float maxCheckDist = .1f;
    public float extraCameraCollisionDistance;
    /// <summary>In all states, whatever they say themselves.</summary>
    public bool cameraCollisionAlwaysActive = true;
    /// <summary>Also keeps the pivot below a low ceiling.</summary>
    public bool usePivotCameraCollisionEnabled;
    /// <summary>Height above the root that is certainly free.</summary>
    public float pivotCameraCollisionHeightOffset = .7f;
    public float movementLerpSpeed = 5, pivotCameraMovementLerpSpeed = 5;
    public bool checkCameraCollisionEvenOnFullBodyAwarenessActive;

    [RunTime] public bool ignorePivotCameraCollisionActive;
    [RunTime] public bool collisionSurfaceFound, pivotCollisionSurfaceFound;

    bool Collides => cameraCollisionAlwaysActive || currentState.cameraCollisionActive;

    public bool isCameraPlacedInFirstPerson() => Vector3.Distance(mainCameraTransform.Position, pivotCameraTransform.Position) < .01f;
    public void setIgnorePivotCameraCollisionActiveState(bool state) => ignorePivotCameraCollisionActive = state;
    public void setCheckCameraCollisionEvenOnFullBodyAwarenessActiveState(bool state) => checkCameraCollisionEvenOnFullBodyAwarenessActive = state;

    /// <summary>The camera goes back to its place as far as the way from the pivot is free: in at once, out gradually.</summary>
    public void checkCameraPosition()
    {
        if (playerControllerManager is null) return;

        float rate = currentState.useCustomMovementLerpSpeed ? currentState.movementLerpSpeed : movementLerpSpeed;
        bool was = aside != 0;
        var now = was ? Aside(aside).Inverted * mainCameraTransform.LocalPosition : mainCameraTransform.LocalPosition;
        var wanted = Vector3.Lerp(now, currentState.camPositionOffset, Maths.Approach(rate, getCurrentDeltaTime()));
        if (wanted.Same(currentState.camPositionOffset)) wanted = currentState.camPositionOffset;

        if (Collides) GoAside(currentState.camPositionOffset);
        if (was || aside != 0)
        {
            mainCameraTransform.LocalRotation = Aside(aside);
            wanted = FromAside(wanted, aside);
        }

        collisionSurfaceFound = false;
        if (Collides && (!fullBodyAwarenessActive || checkCameraCollisionEvenOnFullBodyAwarenessActive))
        {
            var pivot = mainCameraTransform.Parent;
            float length = wanted.Length(), free = length;
            collisionSurfaceFound = length > 0
                && IsBlocked(pivot.Position, pivot.ToWorldDirection(wanted), length + extraCameraCollisionDistance, false, out free);
            if (collisionSurfaceFound) wanted *= MathF.Min(free / length, 1);
        }
        mainCameraTransform.LocalPosition = wanted;
    }

    /// <summary>The pivot goes to the height of its state, but not through a ceiling.</summary>
    public void updatePivotTransformPosition()
    {
        var wanted = Vector3.Lerp(pivotCameraTransform.LocalPosition, currentState.pivotPositionOffset,
            Maths.Approach(pivotCameraMovementLerpSpeed, getCurrentDeltaTime()));
        if (wanted.Same(currentState.pivotPositionOffset)) wanted = currentState.pivotPositionOffset;

        pivotCollisionSurfaceFound = false;
        if (usePivotCameraCollisionEnabled && !ignorePivotCameraCollisionActive && Collides)
        {
            var low = Vector3.Up * MathF.Max(pivotCameraCollisionHeightOffset, 0);
            var way = wanted - low;
            pivotCollisionSurfaceFound = IsBlocked(playerCameraTransform.ToWorldPoint(low), playerCameraTransform.ToWorldDirection(way),
                way.Length() + extraCameraCollisionDistance, true, out float free);
            if (pivotCollisionSurfaceFound) wanted.Y = MathF.Min(wanted.Y, low.Y + MathF.Max(free - .05f, 0));
        }
        pivotCameraTransform.LocalPosition = wanted;
    }

    /// <summary>
    /// Whether something of the world stops a ball of <see cref="maxCheckDist"/> on its way, and how far it comes.
    /// Characters and triggers don't stop it.
    /// </summary>
    bool IsBlocked(Vector3 from, Vector3 way, float length, bool onlyByWhatIsFixed, out float free)
    {
        int count = Physics.SphereCastAll(from, maxCheckDist, way, hits, length, settings.layer, triggers: false);
        for (int i = 0; i < count; i++)
        {
            if (hits[i].Body is { } body && (onlyByWhatIsFixed || body.SceneObject == playerControllerManager.currentVehicle
                || body.GetAbove<playerController>() != null)) continue;

            free = hits[i].Distance;
            return true;
        }
        free = length;
        return false;
    }
}
