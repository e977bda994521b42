namespace Engine;

public sealed partial class Animator
{
    /// <summary>The object moves by what its movements cover, unless a neighbour takes that in its OnRootMotion.</summary>
    public bool ApplyRootMotion;

    /// <summary>What the last step covered, in the world.</summary>
    public Vector3 DeltaPosition { get; private set; }
    public Quaternion DeltaRotation { get; private set; } = Quaternion.Identity;

    /// <summary>Where the last step leads.</summary>
    public Vector3 RootPosition => Transform.Position + DeltaPosition;
    public Quaternion RootRotation => Quaternion.Normalize(DeltaRotation * Transform.Rotation);

    /// <summary>Metres a second.</summary>
    public Vector3 Velocity => StepTime > 0 ? DeltaPosition / StepTime : default;

    Match match;

    record struct Match(bool Active, BodyPoint Point, Vector3 Position, Quaternion Rotation, Vector3 PositionWeight, float RotationWeight,
        float From, float To, int State);

    public bool IsMatchingTarget => match.Active;

    /// <summary>Leads a point of the body to a place, so that it arrives when the present state has reached a share of its length.</summary>
    /// <param name="positionWeight">For each axis of the world, how much of the way is made up.</param>
    public void MatchTarget(Vector3 position, Quaternion rotation, BodyPoint point, Vector3 positionWeight, float rotationWeight, float from, float to = 1)
    {
        if (match.Active || layers.Length == 0) return;

        match = new(true, point, position, rotation, positionWeight, rotationWeight, from, MathF.Max(to, from + .001f), layers[0].Current.Id);
    }

    void Move(Way way)
    {
        DeltaPosition = Transform.ToWorldVector(way.Place * Skeleton.Stride);
        DeltaRotation = way.Heading == 0 ? Quaternion.Identity : Quaternion.About(Transform.Up, way.Heading);
        if (match.Active) FollowMatch();

        if (CallRootMotion() || !ApplyRootMotion) return;

        Transform.SetPose(RootPosition, RootRotation);
    }

    void FollowMatch()
    {
        var layer = layers[0];
        if (layer.IsFading) return;

        float share = layer.Reached(match.From, match.To);
        if (layer.Current.Id != match.State || share == 0 && layer.Current.Time >= match.To)
        {
            match = default;
            return;
        }
        if (share == 0) return;

        // Where the point would be at the end of the window if nothing helped.
        then ??= new float[Skeleton.Rest.Length];
        layer.Foresee(match.To, then, out var way);
        var rotation = Quaternion.About(Transform.Up, way.Heading) * RootRotation;
        var position = RootPosition + Vector3.Transform(way.Place * Skeleton.Stride * Transform.Scale, RootRotation);
        if (match.Point != BodyPoint.Root)
        {
            if (foreseen?.Skeleton != Skeleton) foreseen = new(Skeleton);
            foreseen.Take(then);
            int limb = match.Point - BodyPoint.LeftFoot;
            var bone = (uint)limb < Skeleton.Limbs.Length ? Skeleton.Limbs[limb].End : Skeleton.Order[0];
            position += Vector3.Transform(foreseen.Positions[(int)bone] * Transform.Scale, rotation);
        }
        DeltaPosition += (match.Position - position) * match.PositionWeight * share;
        if (match.RotationWeight > 0)
            DeltaRotation = Quaternion.Slerp(Quaternion.Identity, match.Rotation * rotation.Inverted, match.RotationWeight * share) * DeltaRotation;
        if (share >= 1) match = default;
    }

    Figure foreseen;
    float[] then;
}

/// <summary>The points of a body that can be led to a place.</summary>
public enum BodyPoint { Root, Body, LeftFoot, RightFoot, LeftHand, RightHand }
