namespace Qorvel;

/// <remarks>The place that is chosen while the key is held.</remarks>
public partial class playerTeleportSystem
{
    /// <summary>Metres from a surface to the feet that arrive there, and to the mark.</summary>
    const float Before = .4f, MarkBefore = .1f;

    public bool teleportingEnabled;
    /// <summary>What he can be taken to, and what is in the way of somebody who arrives.</summary>
    public int teleportLayerMask;
    public float maxDistanceToTeleport = 100;
    /// <summary>With nothing in reach he goes so many metres through the air.</summary>
    public bool useTeleportIfSurfaceNotFound = true;
    public float maxDistanceToTeleportAir = 10;
    /// <summary>Seconds until the place is shown. Whoever lets go before goes nowhere.</summary>
    public float holdButtonTimeToActivateTeleport = .4f;
    public bool canTeleportOnZeroGravity;
    /// <summary>A point for the hook that he looks at is the place, and is shown at once.</summary>
    public bool useFixedTeleportHookPointsEnabled = true;

    public bool useTeleportMark;
    public SceneObject teleportMark;
    public bool useBulletTimeOnTeleport;
    public float bulletTimeScaleOnTeleport = .5f;

    // of the way there
    public bool teleportInstantlyToPosition;
    /// <summary>Metres a second.</summary>
    public float teleportSpeed = 10;
    public bool rotateTowardTeleportPosition;
    public bool useSmoothCameraFollowStateOnTeleport = true;
    public float smoothCameraFollowDuration = 3;
    public float cameraFovOnTeleport, cameraFovOnTeleportSpeed;
    public bool useActionSystemOnTeleport = true;

    [RunTime] public bool searchingForTeleport, teleportSurfaceFound;
    /// <summary>The place is shown, and he goes there when the key is let go.</summary>
    [RunTime] public bool teleportCanBeExecuted;
    [RunTime] public Vector3 currentTeleportPosition;
    /// <summary>Of the surface that the place was chosen on.</summary>
    [RunTime] public Vector3 currentTeleportPositionNormal = Vector3.Up;
    [RunTime] public Transform currentTeleportHookTarget;
    [RunTime] public float lastTimeTeleportButtonPressed;

    /// <summary>Time is slow because of him, and not because of somebody else.</summary>
    bool slowsTime;

    bool MayTeleport => teleportingEnabled && mainPlayerController is { } who && mainGravitySystem?.isSearchingSurface() != true &&
        (canTeleportOnZeroGravity || !who.isPlayerOnZeroGravityMode());

    public void holdTeleport()
    {
        if (!MayTeleport || IsBusy || IsSteered) return;

        (searchingForTeleport, lastTimeTeleportButtonPressed) = (true, Time.Now);
    }

    public override void updateAbilityState()
    {
        if (!searchingForTeleport || !MayTeleport) return;
        if (!teleportCanBeExecuted)
        {
            if (!teleportInProcess && currentTeleportHookTarget == null && Time.Now <= lastTimeTeleportButtonPressed + holdButtonTimeToActivateTeleport) return;

            ShowPlace();
        }
        FindPlace();
    }

    void ShowPlace()
    {
        teleportCanBeExecuted = true;
        // whoever flies hangs there until he has decided
        if (teleportInProcess || !mainPlayerController.playerOnGround)
        {
            resumeIfTeleportActive();
            setPlayerControlState(false);
        }
        if (!useBulletTimeOnTeleport || mainTimeBullet is not { timeBulletActivated: false }) return;

        mainTimeBullet.setBulletTimeState(true, bulletTimeScaleOnTeleport);
        slowsTime = mainTimeBullet.timeBulletActivated;
    }

    void FindPlace()
    {
        var body = mainPlayerController.Transform;
        var eyes = mainPlayerController.mainCameraTransform;
        var (from, way) = (body.Position + body.Up, body.Forward);
        if (currentTeleportHookTarget != null) way = (currentTeleportHookTarget.Position - from).Normalized;
        else if (eyes != null && mainPlayerCamera?.isCameraTypeFree() != false) (from, way) = (Specials.LookFrom(body.SceneObject, eyes), eyes.Forward);

        teleportSurfaceFound = Physics.Ray(from, way, out var hit, maxDistanceToTeleport, teleportLayerMask, triggers: false);
        currentTeleportPositionNormal = teleportSurfaceFound ? hit.Normal : Vector3.Up;
        currentTeleportPosition = SetDown(teleportSurfaceFound ? WithRoom(hit.Point + hit.Normal * Before, way, hit.Distance)
            : from + way * maxDistanceToTeleportAir, body.Up);
        if (!useTeleportMark || teleportMark == null) return;

        teleportMark.Active = useTeleportIfSurfaceNotFound || teleportSurfaceFound;
        teleportMark.Transform.SetPose(teleportSurfaceFound ? hit.Point + hit.Normal * MarkBefore : currentTeleportPosition,
            Quaternion.Look(currentTeleportPositionNormal));
    }

    /// <summary>Nobody arrives just above the ground, to fall onto it.</summary>
    Vector3 SetDown(Vector3 place, Vector3 up)
    {
        const float Low = 2, Above = .05f;

        if (BelowCeiling(up) != default || !Physics.Ray(place, -up, out var ground, Low, teleportLayerMask, triggers: false)) return place;

        return ground.Point + up * Above;
    }

    /// <summary>So much nearer to him that nobody gets stuck there.</summary>
    Vector3 WithRoom(Vector3 place, Vector3 way, float length)
    {
        const float Step = .25f, Slack = .02f;

        var who = mainPlayerController;
        var up = who.Transform.Up;
        float radius = who.originalRadius;
        for (float back = 0; back < length; back += Step, place -= way * Step)
        {
            var feet = place + BelowCeiling(up);
            if (!Physics.TouchesCapsule(feet + up * (radius + Slack), feet + up * (who.originalHeight - radius), radius, teleportLayerMask, triggers: false))
                return place;
        }
        return who.Transform.Position;
    }

    public void releaseTeleport()
    {
        if (!teleportingEnabled || IsBusy) return;

        bool isShown = teleportCanBeExecuted;
        EndSearch();
        if (isShown && (useTeleportIfSurfaceNotFound || teleportSurfaceFound))
            teleportPlayer(mainPlayerController.Transform, currentTeleportPosition, true, true, cameraFovOnTeleport, cameraFovOnTeleportSpeed, teleportSpeed,
                rotateTowardTeleportPosition, teleportInstantlyToPosition, useActionSystemOnTeleport, useSmoothCameraFollowStateOnTeleport,
                smoothCameraFollowDuration, 0, teleportLayerMask, false);
        else if (isShown) stopTeleporting();
    }

    void EndSearch()
    {
        searchingForTeleport = teleportCanBeExecuted = false;
        teleportMark?.Active = false;
        // a pause may have ended it already, and would bring it back
        if (slowsTime && (!mainTimeBullet.timeBulletActivated || mainTimeBullet.timeBulletTime == bulletTimeScaleOnTeleport))
            mainTimeBullet.disableTimeBulletTotally();
        slowsTime = false;
    }

    /// <param name="newTarget">Null for none.</param>
    public void setTeleportHookTarget(Transform newTarget)
    {
        if (useFixedTeleportHookPointsEnabled) currentTeleportHookTarget = newTarget;
    }

    public void setTeleportingEnabledState(bool state) => teleportingEnabled = state;
    public bool isTeleportInProcess() => teleportInProcess;
    public bool isSearchingForTeleport() => searchingForTeleport;
    public bool getTeleportCanBeExecutedState() => teleportCanBeExecuted;
}
