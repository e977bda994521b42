namespace Qorvel;

/// <summary>What he takes hold of in the air, and from above.</summary>
public partial class climbLedgeSystem
{
    /// <summary>From his middle to the face, and from the highest edge that his hands catch to the lowest one.</summary>
    public float climbLedgeRayForwardDistance = 1, climbLedgeRayDownDistance = 1;
    /// <summary>He has to be led towards the wall; else it is enough that he isn't led away.</summary>
    public bool onlyGrabLedgeIfMovingForward;
    public bool checkForLedgeZonesActive = true;
    /// <summary>A thing with a <see cref="ledgeZoneSystem"/> says of its own edges how they are held.</summary>
    public bool checkLedgeZoneDetectedByRaycast;
    /// <summary>Nobody hangs where he could stand: led towards it he goes over the edge at once, and else he lets it be.</summary>
    public bool climbIfSurfaceFoundBelowPlayer;
    /// <summary>Metres from the feet of somebody who hangs to ground on which he could as well stand.</summary>
    public float raycastRadiusToCheckSurfaceBelowPlayer;

    public bool canGrabToSurfaceOnAirInputEnabled, canGrabAnySurfaceOnAir;
    /// <summary>Walls without an edge that he may take hold of before he stands again.</summary>
    public bool useGrabSurfaceAmountLimit;
    public int grabSurfaceAmountLimit;
    public bool useSurfacesToCheckTagsOnGrabSurfaceByInput;
    public List<string> surfacesToCheckTagsGrabSurfaceByInputList = [];
    public usingDevicesSystem usingDevicesManager;

    /// <summary>From the ground he lets himself down over edges.</summary>
    public bool checkForHangFromLedgeOnGround;
    /// <summary>By a short step towards it; else as soon as he comes to one.</summary>
    public bool onlyHangFromLedgeIfPlayerIsNotMoving;
    /// <summary>Metres ahead in which he looks for a drop.</summary>
    public float checkForHangFromLedgeOnGroundRaycastDistance;
    /// <summary>In his own eyes he has to see the edge; and so many pixels from the middle at most.</summary>
    public bool hasToLookAtLedgePositionOnFirstPerson, useMaxDistanceToCameraCenter;
    public float maxDistanceToCameraCenter;

    public bool useHangFromLedgeIcon;
    /// <summary>Hangs before the edge over which he could let himself down.</summary>
    public SceneObject hangFromLedgeIcon;

    [RunTime] public int currentGrabSurfaceAmount;
    /// <summary>Edges are looked for so far to his right, higher and farther ahead.</summary>
    [RunTime] public Vector3 checkDownRaycastOffset;

    /// <summary>Above his feet, where his hands can catch an edge; and from where on he can't just step onto it.</summary>
    const float Highest = 2.2f, Shins = .35f;
    /// <summary>From his middle to what he touches.</summary>
    const float Touches = .5f;
    /// <summary>Seconds for which he doesn't catch what he has just let go of, and for which he has to fall before he catches anything.</summary>
    const float Rests = .6f, RestsAtAll = .12f;
    /// <summary>Seconds for which whoever lets himself drop catches only what he is led to.</summary>
    const float Drops = 1.2f;
    /// <summary>How far below an edge something has to be, so that one hangs from it; and how short a step is that leads down.</summary>
    const float Deep = 2.2f, ShortStep = .3f;

    /// <summary>Seconds from one look for an edge to the next.</summary>
    const float Shows = .15f;

    float showsAt, originalForward, originalDown, stepsSince = float.NaN;
    bool originalOnlyStill;
    Vector3 lastStep;

    void Catch()
    {
        var (who, up) = (playerControllerManager, Up);
        if (Time.Now < who.lastTimeFalling + RestsAtAll) return;

        var ahead = playerTransform.Forward.OnPlane(up).Normalized;
        // whoever leaps off a wall leaves it
        if (Vector3.Dot(who.mainRigidbody.Velocity, ahead) < -1) return;

        var wish = who.currentMoveInput;
        float towards = wish.Length() < .1f ? 0 : Vector3.Dot(wish.Normalized, ahead);
        if (towards < .3f && Time.Now < who.letGoAt + Drops) return;
        if (towards < -.3f || onlyGrabLedgeIfMovingForward && towards < .3f) return;
        // whoever still flies high up doesn't want to hang yet
        if (who.getVerticalSpeed() > 3.2f) return;

        if (EdgeAhead(playerTransform.Position, ahead) is { } found)
        {
            bool couldStand = climbIfSurfaceFoundBelowPlayer
                && Physics.Ray(HangsAt(found) + up * .5f, -up, .5f + raycastRadiusToCheckSurfaceBelowPlayer, layerMaskToCheck, triggers: false);
            if (!MayHold(found)) return;
            if (!couldStand) TakeHold(found, isWall: false);
            else if (towards > .3f) PullOver(found);
        }
        // what he has jumped at, and not high enough
        else if (towards > .3f && who.getVerticalSpeed() < .3f && LowEdgeAhead(ahead) is { } low && MayHold(low)) PullOver(low);
    }

    bool MayHold(UpperEdge found) =>
        !IsLoose(found.On) && !(Time.Now < letGoAt + Rests && Vector3.Distance(found.Place, edge.Place) < .6f)
            && RulesOf(found.On) is not { avoidPlayerGrabLedge: true };

    ledgeZoneSystem RulesOf(Transform thing) =>
        checkLedgeZoneDetectedByRaycast && thing.Get<ledgeZoneSystem>() is { ledgeZoneActive: true } zone ? zone : null;

    /// <summary>From his shins to his shoulders, where he touches it already.</summary>
    UpperEdge? LowEdgeAhead(Vector3 ahead) =>
        Find(playerTransform.Position + Up * Shins, ahead, (Highest - climbLedgeRayDownDistance) * Size - Shins, Touches);

    UpperEdge? EdgeAhead(Vector3 feet, Vector3 ahead)
    {
        var lowest = feet + Up * ((Highest - climbLedgeRayDownDistance) * Size) + playerTransform.ToWorldDirection(checkDownRaycastOffset);
        return Find(lowest, ahead, climbLedgeRayDownDistance * Size, climbLedgeRayForwardDistance);
    }

    float Size => playerControllerManager.Size;

    /// <summary>For somebody of his size.</summary>
    UpperEdge? Find(Vector3 from, Vector3 ahead, float height, float reach) =>
        UpperEdge.Find(from, ahead, Up, height, reach, layerMaskToCheck) is { } found ? found with { Size = Size } : null;

    /// <summary>What physics throws about holds nobody.</summary>
    static bool IsLoose(Transform thing) => thing.SceneObject.GetAbove<Body>() is { IsKinematic: false };

    // ---- walls without an edge

    public void inputGrabSurface()
    {
        if (canGrabToSurfaceOnAirInputEnabled && !grabToSurfaceInputPaused) activateGrabToSurfaceAction();
    }

    /// <summary>Seconds in the air before he can hold on to a wall.</summary>
    const float Leaps = .35f;

    /// <summary>Takes hold of the wall ahead, or lets go of it.</summary>
    public void activateGrabToSurfaceAction()
    {
        if (grabbingSurface)
        {
            playerControllerManager.LetGo();
            return;
        }
        if (!canGrabToSurface() || usingDevicesManager is { objectToUse: not null } || Time.Now < playerControllerManager.lastTimeFalling + Leaps) return;
        if (useGrabSurfaceAmountLimit && ++currentGrabSurfaceAmount > grabSurfaceAmountLimit) return;

        var ahead = playerTransform.Forward.OnPlane(Up).Normalized;
        var hands = playerTransform.Position + Up * (1.75f * Size);
        if (!Physics.Ray(hands, ahead, out var wall, climbLedgeRayForwardDistance, layerMaskToCheck, triggers: false) || IsLoose(wall.Transform)) return;
        if (useSurfacesToCheckTagsOnGrabSurfaceByInput && !surfacesToCheckTagsGrabSurfaceByInputList.Contains(wall.SceneObject.Tag)) return;

        TakeHold(new(wall.Point, wall.Normal.OnPlane(Up).Normalized, Up, wall.Transform) { Size = Size }, isWall: true);
    }

    /// <summary>He is in the air, and free to take hold of a wall without an edge.</summary>
    public bool canGrabToSurface() =>
        canGrabAnySurfaceOnAir && canGrabAnySurfaceOnAirActive && !otherClimbActionActive && MayGrab && !playerControllerManager.playerOnGround;

    /// <summary>Something that one can hold on to has caught his eye.</summary>
    /// <param name="newLedgeTransform">Where hands lie, and looking at the wall.</param>
    public void activateGrabToSurfaceActionExternally(bool state, Transform newLedgeTransform)
    {
        if (!state || newLedgeTransform == null || Time.Now < letGoAt + .2f) return;
        if (grabbingSurface && edge.On == newLedgeTransform) return;

        if (grabbingSurface) playerControllerManager.LetGo();
        if (!canGrabToSurface()) return;

        var outwards = -newLedgeTransform.Forward.OnPlane(Up).Normalized;
        TakeHold(new(newLedgeTransform.Position, outwards, Up, newLedgeTransform) { Size = Size }, isWall: true);
    }

    // ---- from above

    bool MayLowerHimself => checkForHangFromLedgeOnGround && canCheckForHangFromLedgeOnGround && !otherClimbActionActive;

    /// <summary>Whoever stands at a drop and takes a short step towards it turns round and lets himself down.</summary>
    void LookDownOverEdge()
    {
        if (!MayLowerHimself) return;

        var wish = playerControllerManager.currentMoveInput;
        bool steps = wish.Length() > .1f;
        if (steps)
        {
            if (float.IsNaN(stepsSince)) stepsSince = Time.Now;
            lastStep = wish.OnPlane(Up).Normalized;
            if (onlyHangFromLedgeIfPlayerIsNotMoving) return;
        }
        else if (float.IsNaN(stepsSince)) return;

        bool isShort = Time.Now < stepsSince + ShortStep;
        if (!steps) stepsSince = float.NaN;
        if (!isShort && onlyHangFromLedgeIfPlayerIsNotMoving) return;
        if (EdgeBelow(lastStep) is { } found && Sees(found.Place)) LowerOver(found);
    }

    /// <summary>Whatever leads him elsewhere, up over an edge or down from a jump, is no step towards a drop.</summary>
    public void stopHangFromLedge()
    {
        stepsSince = float.NegativeInfinity;
        enableOrDisableHangFromLedgeIcon(false);
    }

    /// <summary>Whether he looks at it himself, if he has to.</summary>
    bool Sees(Vector3 edge)
    {
        if (!hasToLookAtLedgePositionOnFirstPerson || !FromWithin || playerControllerManager.getPlayerCameraManager() is not { } view) return true;

        var eye = view.getMainCamera();
        return eye.WorldToViewport(edge) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 } && (!useMaxDistanceToCameraCenter
            || Vector3.Distance(eye.WorldToScreen(edge), new(view.getScreenCenter(), 0)) < maxDistanceToCameraCenter);
    }

    /// <summary>To whoever stands still before a drop.</summary>
    void ShowWayDown()
    {
        if (!useHangFromLedgeIcon || hangFromLedgeIcon == null || Time.Now < showsAt) return;

        showsAt = Time.Now + Shows;
        var found = MayLowerHimself && !playerControllerManager.isMoving ? EdgeBelow(playerTransform.Forward.OnPlane(Up).Normalized) : null;
        bool shows = found is { } seen && Sees(seen.Place);
        enableOrDisableHangFromLedgeIcon(shows);
        if (!shows || found is not { } edge) return;

        var before = edge.Place + edge.Outwards * .7f + Up * 1.05f + playerTransform.Right * .42f;
        hangFromLedgeIcon.Transform.SetPose(before, edge.Facing(Up));
    }

    public void enableOrDisableHangFromLedgeIcon(bool state)
    {
        if (hangFromLedgeIcon != null && hangFromLedgeIcon.Active != state) hangFromLedgeIcon.Active = state;
    }

    /// <summary>The edge on which he stands, with nothing below it.</summary>
    UpperEdge? EdgeBelow(Vector3 to)
    {
        var (feet, up) = (playerTransform.Position, Up);
        for (float far = .15f; far < checkForHangFromLedgeOnGroundRaycastDistance; far += .12f)
        {
            var beyond = feet + to * far + up * .3f;
            if (Physics.Ray(beyond, -up, .3f + Deep * Size, layerMaskToCheck, triggers: false)) continue;

            // seen from out there
            var back = beyond + to * .3f - up * .3f;
            if (Find(back - up * .3f, -to, .5f, 1) is not { } found) return null;
            return RulesOf(found.On) is { } rules && (rules.avoidPlayerGrabLedge || !rules.canCheckForHangFromLedgeOnGround) ? null : found;
        }
        return null;
    }

    // ---- zones

    public void setLedgeZoneFoundState(bool state)
    {
        if (checkForLedgeZonesActive) ledgeZoneFound = state;
    }

    public void setNewRaycastDistance(float forwardDistance, float downDistance, Vector3 newCheckDownRaycastOffset)
    {
        if (!checkForLedgeZonesActive) return;

        (climbLedgeRayForwardDistance, climbLedgeRayDownDistance) = (forwardDistance, downDistance);
        checkDownRaycastOffset = newCheckDownRaycastOffset;
    }

    public void setOriginalRaycastDistance() => setNewRaycastDistance(originalForward, originalDown, default);
    public void setOnlyHangFromLedgeIfPlayerIsNotMovingOriginalValue() => onlyHangFromLedgeIfPlayerIsNotMoving = originalOnlyStill;
}
