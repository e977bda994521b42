namespace Qorvel;

/// <summary>The short slide to whoever is struck.</summary>
public partial class matchPlayerToTargetSystem
{
    /// <summary>Metres a second.</summary>
    public float matchSpeed = 10;
    /// <summary>How far from the target it ends, where the attack doesn't say.</summary>
    public float positionOffset;
    public bool ignoreCustomPositionOffset;
    /// <summary>A share of the distance instead.</summary>
    public bool useDistancePercentageAsOffset;
    public float positionOffsetPercentage;

    /// <summary>Only targets between these distances are approached.</summary>
    public float minDistanceToMatchPosition, maxDistanceToMatchPosition;
    /// <summary>Only turns between these are made, in degrees.</summary>
    public float minAngleToMatchRotation, maxAngleToMatchRotation;
    /// <summary>Turns to targets between these distances though it doesn't approach them.</summary>
    public bool adjustRotationEvenIfNotMoved;
    public float minDistanceToMatchRotation, maxDistanceToMatchRotation;

    /// <summary>Leads up and down as well, onto the ground that is there.</summary>
    public bool adjustVerticalPositionEnabled;
    public float raycastDistanceForVerticalPosition;
    public int layerMaskForVerticalPosition;

    /// <summary>Steps before the target and face to face with it.</summary>
    public bool useFrontPositionAsPositionToMatch;
    /// <summary>To the target's right, upwards and ahead of it.</summary>
    public Vector3 frontPositionAsPositionToMatchOffset;

    [RunTime] public bool movementActive;

    Routine movementCoroutine;

    public void activateMatchPosition(Transform targetTransform, float customMatchOffset)
    {
        stopMovement();
        if (targetTransform != null && playerTransform != null) StartRoutine(ref movementCoroutine, MoveTo(targetTransform, customMatchOffset));
    }

    public void stopMovement()
    {
        StopRoutine(ref movementCoroutine);
        movementActive = false;
    }

    IEnumerator<Wait> MoveTo(Transform target, float customOffset)
    {
        movementActive = true;
        Vector3 from = playerTransform.Position, up = playerTransform.Up, goal = target.Position;
        if (useFrontPositionAsPositionToMatch) goal += target.ToWorldDirection(frontPositionAsPositionToMatchOffset);

        float distance = Vector3.Distance(from, goal);
        float angle = Vector3.SignedAngle(playerTransform.Forward, useFrontPositionAsPositionToMatch ? -target.Forward : Level(goal - from), up);
        var end = BeforeWalls(from, EndOf(from, goal, distance - OffsetTo(target, distance, customOffset)), target);
        var facing = Quaternion.About(up, angle) * playerTransform.Rotation;

        bool moves = distance > minDistanceToMatchPosition && distance < maxDistanceToMatchPosition;
        bool turns = (moves || adjustRotationEvenIfNotMoved && distance > minDistanceToMatchRotation && distance < maxDistanceToMatchRotation)
            && MathF.Abs(angle) > minAngleToMatchRotation && MathF.Abs(angle) < maxAngleToMatchRotation;

        float way = Vector3.Distance(from, end), duration = matchSpeed > 0 ? way / matchSpeed : 0, share = 0, latest = Time.Now + duration + 1;
        // whoever is suddenly somewhere else stays there
        while ((moves || turns) && playerTransform != null && mainPlayerController is not { isDead: true }
            && Vector3.Distance(playerTransform.Position, end) < way + 1)
        {
            share = MathF.Min(share + Maths.ShareOf(Time.FrameTime, duration), 1);
            if (moves) playerTransform.Position = Vector3.Lerp(playerTransform.Position, end, share);
            if (turns) playerTransform.Rotation = Quaternion.Slerp(playerTransform.Rotation, facing, share);
            // something in the way may keep it from arriving
            if (Time.Now > latest || (!moves || Vector3.Distance(playerTransform.Position, end) < .01f)
                && (!turns || Quaternion.Angle(playerTransform.Rotation, facing) < .2f)) break;

            yield return Wait.Frame;
        }
        yield return Wait.Frame;
        movementActive = false;
    }

    float OffsetTo(Transform target, float distance, float custom)
    {
        if (useFrontPositionAsPositionToMatch) return custom;

        float offset = custom != 0 && !ignoreCustomPositionOffset ? custom : useDistancePercentageAsOffset
            ? distance * positionOffsetPercentage : positionOffset;
        return offset + Qorvel_Utils.getCharacterRadius(target) + (mainPlayerController?.characterRadius ?? 0);
    }

    Vector3 EndOf(Vector3 from, Vector3 goal, float way)
    {
        var end = from + (adjustVerticalPositionEnabled ? (goal - from).Normalized : Level(goal - from)) * way;
        var up = playerTransform.Up;
        return adjustVerticalPositionEnabled && Physics.Ray(end + up * 1.2f, -up, out var ground, raycastDistanceForVerticalPosition,
            layerMaskForVerticalPosition, triggers: false) ? ground.Point : end;
    }

    Vector3 BeforeWalls(Vector3 from, Vector3 end, Transform target)
    {
        Vector3 chest = from + playerTransform.Up, way = end - from;
        float length = way.Length(), radius = mainPlayerController?.characterRadius ?? 0;
        List<Hit> hits = [];
        Physics.RayAll(chest, way, hits, length + radius, triggers: false);
        int wall = hits.FindIndex(hit => !hit.Transform.IsBelow(playerTransform) && !hit.Transform.IsBelow(target));
        return wall < 0 ? end : from + way.Normalized * Math.Clamp(hits[wall].Distance - radius, 0, length);
    }
}
