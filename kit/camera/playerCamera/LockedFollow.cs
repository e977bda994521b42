/*
 * Finds where the pivot of a locked view should stand and moves it there. Follow leads to
 * followPlayerPositionOnLockedCamera, which takes its goal from PointOnTrack in a view with
 * waypoints and else from getPositionToLimit. That one begins at the character or the middle of a
 * group, may swap in the pushed box of FocusArea, adds the look-ahead and ends with the limits.
 * Smoothed values and their velocities stay in fields from call to call, so a view that begins has
 * to reset them and call getPositionToLimit(false) before it is followed.
 */
namespace Qorvel;

/// <summary>How a view of the scene's goes with the character.</summary>
public partial class playerCamera
{
    [RunTime] public bool useCameraLimit;
    /// <summary>
    /// The limits below are distances from this point, not coordinates. With X at 10,
    /// widthLimitLeft 4 and widthLimitRight 6, a view along X keeps the camera's axis between 6 and
    /// 16.
    /// </summary>
    [RunTime] public Vector3 currentCameraLimitPosition;
    /// <summary>
    /// These count only while useCameraLimit is set. Width lies along the line of movement and
    /// depth across it, so the view's moveInXAxisOn2_5d decides which of them is X and which is Z.
    /// </summary>
    [RunTime] public bool useWidthLimit, useHeightLimit, useDepthLimit;
    [RunTime] public float widthLimitRight, widthLimitLeft, heightLimitUpper, heightLimitLower, depthLimitFront, depthLimitBackward;

    public bool followingMultipleTargets;
    /// <summary>
    /// The setter puts a copy here, so later changes to the caller's list don't reach the camera.
    /// Null entries are skipped when the box is built.
    /// </summary>
    public List<Transform> multipleTargetsToFollowList = [];
    public Vector3 extraPositionOffset;
    /// <summary>The farther they are from each other, the wider the view; else it steps back.</summary>
    public bool useMultipleTargetFov;
    /// <summary>
    /// The last one is a divisor, not a speed: the spread at which the widest view is reached.
    /// Targets 20 apart give 20 / 40 = 0.5, halfway from 20 to 70, so 45.
    /// </summary>
    public float multipleTargetsMinFov = 20, multipleTargetsMaxFov = 70, multipleTargetsFovSpeed = 40;
    /// <summary>
    /// The first is again a divisor: the spread at which the camera has gone back by the whole
    /// multipleTargetsMaxHeight. Zero or less turns the stepping back off.
    /// </summary>
    public float multipleTargetsYPositionSpeed, multipleTargetsMaxHeight = 30;
    public float multipleTargetsHeightMultiplier = .5f, maxMultipleTargetHeight = 30, minMultipleTargetHeight = -1;

    public void setFollowingMultipleTargetsState(bool state, bool activatingFunctionFromEditor) => followingMultipleTargets = state;
    /// <summary>Null for nobody.</summary>
    public void setMultipleTargetsToFollowList(List<Transform> newMultipleTargetsToFollowList, bool activatingFunctionFromEditor) =>
        multipleTargetsToFollowList = newMultipleTargetsToFollowList is { } list ? [.. list] : [];
    public void setextraPositionOffsetValue(Vector3 newOffset) => extraPositionOffset = newOffset;

    /// <summary>
    /// Replaces the whole set of limits at once. They take effect the next time getPositionToLimit
    /// runs and last until they are replaced or useCameraLimit is cleared.
    /// </summary>
    public void setCameraLimit(bool useCameraLimitValue, bool useWidthLimitValue, bool useHeightLimitValue, float newWidthLimitRight, float newWidthLimitLeft,
        float newHeightLimitUpper, float newHeightLimitLower, Vector3 newCameraLimitPosition, bool useDepthLimitValue, float newDepthLimitFront,
        float newDepthLimitBackward)
    {
        useCameraLimit = useCameraLimitValue;
        (useWidthLimit, useHeightLimit) = (useWidthLimitValue, useHeightLimitValue);
        useDepthLimit = useDepthLimitValue;
        (widthLimitRight, widthLimitLeft) = (newWidthLimitRight, newWidthLimitLeft);
        (heightLimitUpper, heightLimitLower) = (newHeightLimitUpper, newHeightLimitLower);
        (depthLimitFront, depthLimitBackward) = (newDepthLimitFront, newDepthLimitBackward);
        currentCameraLimitPosition = newCameraLimitPosition;
    }

    /// <summary>
    /// A struct that remembers where its sides were pushed to. Update has to run on this field
    /// itself, as a copy would take the push and leave the field behind.
    /// </summary>
    [RunTime] public FocusArea focusArea;
    [RunTime] public Vector3 focusTargetPosition;
    /// <summary>
    /// Holds the spread of the group in units of the scene, not an angle. Both the field of view
    /// and the stepping back are worked out from it.
    /// </summary>
    [RunTime] public float currentMultipleTargetsFov;

    Vector3 lockedCameraFollowPlayerPositionVelocity, horizontalOffsetOnSide, horizontalOffsetOnSideOnMoving, verticalOffsetOnMove;
    Vector3 standingOffsetVelocity, movingOffsetVelocity, verticalOffsetVelocity;
    /// <summary>
    /// The pivot's two coordinates when height and sideways movement are smoothed apart. They carry
    /// on from their own last value, not from the pivot, so they must be set to its place when a
    /// view begins.
    /// </summary>
    float newVerticalPosition, newVerticalPositionVelocity, newHorizontalPosition, newHorizontalPositionVelocity;

    void Follow(lockedCameraSystem.cameraAxis view, float seconds)
    {
        if (view.followPlayerPosition) followPlayerPositionOnLockedCamera(seconds);
        // Comes after the pivot has moved and writes a position in the scene, so a fixed view ends
        // exactly at the axis of its record.
        if (followFixedCameraPosition && currentLockedCameraAxisTransform != null) lockedCameraAxis.Position = currentLockedCameraAxisTransform.Position;
    }

    public void followPlayerPositionOnLockedCamera(float seconds)
    {
        if (currentLockedCameraAxisInfo is not { } view) return;

        // A goal on a track skips the box, the offsets and the limits, which belong to
        // getPositionToLimit.
        var goal = view.useWaypoints ? PointOnTrack(view) : getPositionToLimit(true);
        var now = lockedCameraPivot.Position;
        // The first case that fits wins: jump, even steps, two smoothed coordinates, one smoothed
        // point. Driving jumps as well, unless the view keeps its smooth follow.
        if (!view.followPlayerPositionSmoothly || driving && !view.keepSmoothFollowOnVehicleDriving) now = goal;
        else if (view.useLerpToFollowPlayerPosition) now = Vector3.MoveTowards(now, goal, view.followPlayerPositionSpeed * seconds);
        else if (view.useSeparatedVerticalHorizontalSpeed)
        {
            bool alongX = view.moveInXAxisOn2_5d;
            newVerticalPosition = Maths.Smooth(newVerticalPosition, goal.Y, ref newVerticalPositionVelocity, view.verticalFollowPlayerPositionSpeed);
            newHorizontalPosition = Maths.Smooth(newHorizontalPosition, alongX ? goal.X : goal.Z, ref newHorizontalPositionVelocity,
                view.horizontalFollowPlayerPositionSpeed);
            // The coordinate across the line of movement keeps its value, so the depth of the
            // picture doesn't change here.
            now = alongX ? now with { X = newHorizontalPosition, Y = newVerticalPosition } : now with { Z = newHorizontalPosition, Y = newVerticalPosition };
        }
        else now = Vector3.Smooth(now, goal, ref lockedCameraFollowPlayerPositionVelocity, view.followPlayerPositionSpeed);

        lockedCameraPivot.Position = lockedMainCameraTransform.Position = now;
    }

    /// <summary>Where the pivot of the present view should be.</summary>
    /// <param name="calculateOnRunTime">False to begin afresh.</param>
    public Vector3 getPositionToLimit(bool calculateOnRunTime)
    {
        var point = playerCameraTransform.Position;
        if (currentLockedCameraAxisInfo is not { } view) return point;

        if (followingMultipleTargets) point = MiddleOfGroup(point);
        else point += extraPositionOffset;

        // The box replaces the point found so far rather than adding to it. A group goes before
        // it, since the box is pushed by one body.
        if (view.useBoundToFollowPlayer && !followingMultipleTargets) point = calculateBoundPosition(calculateOnRunTime);
        // Skipped when a view begins, so that the smoothed offsets don't move on before the first
        // step of following.
        if (calculateOnRunTime) point += OffsetAhead(view);
        return useCameraLimit ? Limit(view, point) : point;
    }

    /// <summary>All that have to be seen, and as far away as that takes.</summary>
    Vector3 MiddleOfGroup(Vector3 alone)
    {
        if (BoxAround(multipleTargetsToFollowList) is not { } box) return alone;

        var middle = box.Center;
        if (multipleTargetsToFollowList.Count > 1)
        {
            // From the side the spread that counts is the one along the line of movement. From
            // above it is the one along X.
            if (using2_5ViewActive) currentMultipleTargetsFov = moveInXAxisOn2_5d ? box.Size.X : box.Size.Z;
            else if (useTopDownView) currentMultipleTargetsFov = box.Size.X;
            if (!useMultipleTargetFov)
            {
                // Half the diagonal of the group's ground. A box of 6 by 8 gives 10 / 2 = 5, which
                // the multiplier of 0.5 turns into a rise of 2.5. The clamp then holds the height
                // itself, not the rise.
                float apart = new Vector2(box.Size.X, box.Size.Z).Length() / 2;
                middle.Y = Math.Clamp(middle.Y + apart * multipleTargetsHeightMultiplier, minMultipleTargetHeight, maxMultipleTargetHeight);
            }
        }
        if (useMultipleTargetFov && multipleTargetsFovSpeed > 0)
            quickChangeFovValue(Maths.Lerp(multipleTargetsMinFov, multipleTargetsMaxFov, currentMultipleTargetsFov / multipleTargetsFovSpeed));

        // The check for zero also guards the division. With a divisor of 60 and a spread of 20, a
        // third of 30 is taken, so 10.
        float back = multipleTargetsYPositionSpeed <= 0 ? 0
            : multipleTargetsMaxHeight * Math.Clamp(currentMultipleTargetsFov / multipleTargetsYPositionSpeed, 0, 1);
        if (useTopDownView) middle.Y += back;
        else if (using2_5ViewActive) middle += moveInXAxisOn2_5d ? Vector3.UnitZ * back : Vector3.UnitX * back;
        return middle;
    }

    /// <summary>
    /// The first transform that exists starts the box and later ones widen it. Null means there was
    /// none, and MiddleOfGroup then falls back to the lone character.
    /// </summary>
    static Box? BoxAround(List<Transform> things)
    {
        Box? box = null;
        foreach (var thing in things)
            if (thing != null) box = box?.With(thing.Position) ?? new(thing.Position, thing.Position);
        return box;
    }

    /// <summary>More is seen of what he faces, runs to, or climbs to.</summary>
    Vector3 OffsetAhead(lockedCameraSystem.cameraAxis view)
    {
        var offset = Vector3.Zero;
        var who = playerControllerManager;
        if ((using2_5ViewActive || useTopDownView) && (view.useHorizontalOffsetOnFaceSide || view.useHorizontalOffsetOnFaceSideOnMoving))
        {
            var line = view.moveInXAxisOn2_5d ? Vector3.UnitX : Vector3.UnitZ;
            // From the side only the sign of his facing counts, so a slight turn doesn't shorten
            // the offset. From above the offset goes wherever the target faces.
            var side = useTopDownView ? targetToFollow.Forward : Vector3.Dot(Character.Forward, line) < 0 ? -line : line;
            float input = useTopDownView ? who.axisValues.Length() : MathF.Abs(who.horizontalInput);
            bool stands = view.useHorizontalOffsetOnFaceSide && input <= view.inputToleranceOnFaceSide,
                moves = view.useHorizontalOffsetOnFaceSideOnMoving && input > view.inputToleranceOnFaceSideOnMoving;
            // The offsets for standing and moving are smoothed apart and added. When he starts to
            // run, one fades to zero while the other grows, and the sum doesn't jump.
            horizontalOffsetOnSide = Vector3.Smooth(horizontalOffsetOnSide, stands ? side * view.horizontalOffsetOnFaceSide : default,
                ref standingOffsetVelocity, view.horizontalOffsetOnFaceSideSpeed);
            horizontalOffsetOnSideOnMoving = Vector3.Smooth(horizontalOffsetOnSideOnMoving, moves ? side * view.horizontalOffsetOnFaceSideOnMoving : default,
                ref movingOffsetVelocity, view.horizontalOffsetOnFaceSideOnMovingSpeed);
            offset += horizontalOffsetOnSide + horizontalOffsetOnSideOnMoving;
        }
        if (!using2_5ViewActive || !view.use2_5dVerticalOffsetOnMove) return offset;

        float up = playerInput?.getPlayerRawMovementAxis().Y ?? 0;
        var wanted = up > 0 ? Vector3.UnitY * view.verticalTopOffsetOnMove : up < 0 ? -Vector3.UnitY * view.verticalBottomOffsetOnMove : default;
        verticalOffsetOnMove = Vector3.Smooth(verticalOffsetOnMove, wanted, ref verticalOffsetVelocity, view.verticalOffsetOnMoveSpeed);
        return offset + verticalOffsetOnMove;
    }

    Vector3 Limit(lockedCameraSystem.cameraAxis view, Vector3 point)
    {
        Vector3 middle = currentCameraLimitPosition, axis = lockedCameraAxis.LocalPosition;
        // The limit is meant for the camera's axis, but the point is the pivot's, so the axis's
        // own offset is taken off. With the middle at 10, 5 upward and the axis 2 above the pivot,
        // the pivot stops at 13.
        if (useHeightLimit) point.Y = Between(point.Y, middle.Y - heightLimitLower - axis.Y, middle.Y + heightLimitUpper - axis.Y);
        if (view.moveInXAxisOn2_5d)
        {
            if (useWidthLimit) point.X = Between(point.X, middle.X - widthLimitLeft - axis.X, middle.X + widthLimitRight - axis.X);
            if (useDepthLimit) point.Z = Between(point.Z, middle.Z - depthLimitBackward, middle.Z + depthLimitFront);
        }
        else
        {
            if (useWidthLimit) point.Z = Between(point.Z, middle.Z - widthLimitLeft, middle.Z + widthLimitRight);
            if (useDepthLimit) point.X = Between(point.X, middle.X - depthLimitBackward, middle.X + depthLimitFront);
        }
        return point;

        // The lower bound wins if the two have crossed, where Math.Clamp would throw.
        static float Between(float value, float least, float most) => MathF.Max(MathF.Min(value, most), least);
    }

    /// <summary>A point of a box that he only moves by pushing its sides.</summary>
    public Vector3 calculateBoundPosition(bool calculateOnRunTime)
    {
        if (currentLockedCameraAxisInfo is not { } view) return focusTargetPosition;

        // Whoever drives counts as a box 0.8 wide and 1.8 high at the followed target. Without a
        // collider the body shrinks to a point.
        var body = driving ? new(targetToFollow.Position - new Vector3(.4f, 0, .4f), targetToFollow.Position + new Vector3(.4f, 1.8f, .4f))
            : playerControllerManager?.mainCollider is { } collider ? collider.Bounds : new Box(targetToFollow.Position, targetToFollow.Position);
        // A view that begins needs a box built around the body as it stands now. Otherwise the old
        // one, with the old view's bounds, would be dragged over.
        if (!calculateOnRunTime)
            focusArea = new(body, view.heightBoundTop, view.widthBoundRight, view.widthBoundLeft, view.depthBoundFront, view.depthBoundBackward);
        focusArea.Update(body);
        return focusTargetPosition = focusArea.centre + view.boundOffset;
    }

    Vector3 PointOnTrack(lockedCameraSystem.cameraAxis view)
    {
        var from = targetToFollow.Position;
        if (view is { useSpline: true, mainSpline: { } track }) return track.FindNearestPointTo(from, view.splineAccuracy, 30, .025f);

        var points = view.waypointList;
        // A single waypoint has no segment, so it is taken as it is. The loop below leaves out
        // both segments that touch a missing waypoint.
        Vector3? nearest = points.Count == 1 && points[0] != null ? points[0].Position : null;
        for (int i = 1; i < points.Count; i++)
        {
            if (points[i - 1] == null || points[i] == null) continue;

            var point = projectOnSegment(points[i - 1].Position, points[i].Position, from);
            if (nearest is not { } best || Vector3.DistanceSquared(point, from) < Vector3.DistanceSquared(best, from)) nearest = point;
        }
        if (nearest == null)
            Log.Warning("WARNING: Closest position of the player to the waypoint list not found, make sure it is properly configured");
        return nearest ?? from;
    }

    /// <summary>The point between both ends that is nearest to another.</summary>
    public Vector3 projectOnSegment(Vector3 v1, Vector3 v2, Vector3 pos)
    {
        var way = v2 - v1;
        float length = way.LengthSquared();
        // Ends that almost coincide would mean a division by nearly zero, so the first is
        // returned. From 0 to 10 along X, a point at X 4 gives 40 / 100 = 0.4, and one at X 14 is
        // held at the far end.
        return length < 1e-10f ? v1 : v1 + way * Math.Clamp(Vector3.Dot(pos - v1, way) / length, 0, 1);
    }

    /// <summary>A box that whoever is in it takes along.</summary>
    public struct FocusArea
    {
        public Vector3 centre;
        /// <summary>How far it was pushed last.</summary>
        public Vector3 velocity;
        public float left, right, top, bottom, front, backward;

        public FocusArea(Box targetBounds, float heightBoundTop, float widthBoundRight, float widthBoundLeft, float depthBoundFront, float depthBoundBackward)
        {
            var middle = targetBounds.Center;
            (left, right) = (middle.X - widthBoundLeft, middle.X + widthBoundRight);
            (bottom, top) = (targetBounds.Min.Y, targetBounds.Min.Y + heightBoundTop);
            (backward, front) = (middle.Z - depthBoundBackward, middle.Z + depthBoundFront);
            centre = new Vector3(left + right, top + bottom, front + backward) / 2;
        }

        public void Update(Box targetBounds)
        {
            // Push expects the lower side first, hence left, bottom and backward before their
            // opposites.
            velocity = new(Push(ref left, ref right, targetBounds.Min.X, targetBounds.Max.X), Push(ref bottom, ref top, targetBounds.Min.Y, targetBounds.Max.Y),
                Push(ref backward, ref front, targetBounds.Min.Z, targetBounds.Max.Z));
            centre = new Vector3(left + right, top + bottom, front + backward) / 2;
        }

        static float Push(ref float from, ref float to, float least, float most)
        {
            // Both sides move by the same amount, so the box keeps its size. A box from 2 to 6 and
            // a body from 5 to 7 give a push of 1 and a box from 3 to 7. A body wider than the box
            // is followed at its lower side first.
            float by = least < from ? least - from : most > to ? most - to : 0;
            (from, to) = (from + by, to + by);
            return by;
        }
    }
}
