namespace Qorvel;

/// <summary>Puts hands and feet on the surface that a character climbs: on what sticks out, over its edge, round its corner, or else flat on it.</summary>
public class freeClimbSystemIK : GrippingLimbs
{
    public int layerMask;
    /// <summary>Metres from behind the limb to the surface, at most.</summary>
    public float raycastDistance = 1.3f;

    /// <summary>Metres within which something that sticks out is preferred to the bare face, and by which it has to stick out.</summary>
    const float Seeks = .17f, Deep = .035f;

    public Hold? Find(LimbGoal limb, Vector3 near)
    {
        if (animator is null) return null;

        var body = animator.Transform;
        Vector3 up = body.Up, ahead = body.Forward;
        if (!Physics.Ray(near - ahead * (raycastDistance / 2), ahead, out var face, raycastDistance, layerMask, triggers: false))
            return OverEdge(limb, near, ahead, up) ?? RoundCorner(limb, near, ahead, up);

        foreach (float aside in (ReadOnlySpan<float>)[0, .12f, -.12f])
        {
            var above = face.Point + face.Normal * Deep + up * Seeks + body.Right * aside;
            if (Physics.Ray(above, -up, out var shelf, Seeks * 2, layerMask, triggers: false) && Vector3.Dot(shelf.Normal, up) > .6f)
                return On(limb, shelf.Point, face.Normal, up, shelf.Transform);
        }
        return Flat(limb, face.Point, face.Normal, up, face.Transform);
    }

    /// <summary>The face ends below the hand: it lies on top.</summary>
    Hold? OverEdge(LimbGoal limb, Vector3 near, Vector3 ahead, Vector3 up)
    {
        if (!Physics.Ray(near + ahead * .16f + up * .15f, -up, out var top, .75f, layerMask, triggers: false) || Vector3.Dot(top.Normal, up) < .6f) return null;

        var below = top.Point - up * .06f;
        return Physics.Ray(below - ahead * .7f, ahead, out var face, 1, layerMask, triggers: false)
            ? On(limb, face.Point + up * .06f, face.Normal, up, top.Transform) : null;
    }

    Hold? RoundCorner(LimbGoal limb, Vector3 near, Vector3 ahead, Vector3 up)
    {
        var inwards = animator.Transform.Right * -Side(limb);
        foreach (var way in (ReadOnlySpan<Vector3>)[inwards, -inwards])
            if (Physics.Ray(near + ahead * .2f, way, out var face, .5f, layerMask, triggers: false))
                return Flat(limb, face.Point, face.Normal, up, face.Transform);
        return null;
    }

    /// <summary>Fingers over it, or toes on it.</summary>
    public static Hold On(LimbGoal limb, Vector3 point, Vector3 outwards, Vector3 up, Transform on)
    {
        outwards = outwards.OnPlane(up).Normalized;
        if (limb < LimbGoal.LeftHand)
            return new(point, point + up * .085f + outwards * .12f, Quaternion.Look(outwards * -.97f - up * .2f, up), on);

        Vector3 fingers = up * .42f - outwards * .91f, back = up * .91f + outwards * .42f;
        return new(point, point + outwards * .05f + up * .01f, Quaternion.Look(fingers, back), on);
    }

    static Hold Flat(LimbGoal limb, Vector3 point, Vector3 outwards, Vector3 up, Transform on)
    {
        up = up.OnPlane(outwards).Normalized;
        // the ball of the foot rubs on the face
        if (limb < LimbGoal.LeftHand)
            return new(point, point + outwards * .15f - up * .05f, Quaternion.Look(up * .62f - outwards * .78f, up * .78f + outwards * .62f), on);

        var fingers = (up * .96f + Vector3.Cross(up, outwards) * (.2f * -Side(limb)) - outwards * .1f).Normalized;
        return new(point, point + outwards * .035f - fingers * .085f, Quaternion.Look(fingers, outwards), on);
    }
}
