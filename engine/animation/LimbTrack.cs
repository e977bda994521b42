namespace Engine;

/// <summary>Where an arm puts its hand in an <see cref="ObjectClip"/> laid on a skeleton, whatever the rest of the body does meanwhile.</summary>
/// <remarks>Out of reach, its first joint follows: a sleeve stretches.</remarks>
/// <param name="upper">Its first bone; the next two hang on it.</param>
/// <param name="from">The bone that places and turns are seen from.</param>
public sealed class LimbTrack(string upper, string from)
{
    /// <summary>The share of its length to which it stretches by itself.</summary>
    const float Straight = .98f;

    Curve[] place, angles;

    public (float Time, Vector3 Value)[] Place { init => place = ObjectTrack.Curves(value); }
    /// <summary>How the hand is turned.</summary>
    public (float Time, Vector3 Value)[] Angles { init => angles = ObjectTrack.Curves(value); }
    /// <summary>Where the elbow points, from the first joint.</summary>
    public Vector3 Elbow { get; init; } = -Vector3.UnitY;
    /// <summary>When it begins to reach, and the seconds until it is there.</summary>
    public float Begins { get; init; }
    public float Takes { get; init; } = .1f;

    /// <returns>The bones that it has turned or moved.</returns>
    internal ReadOnlySpan<Bone> Reach(float time, Figure figure)
    {
        var skeleton = figure.Skeleton;
        float share = Maths.SmoothStep((time - Begins) / Takes);
        if (share <= 0 || skeleton.Find(upper) is not { } first || skeleton.Find(from) is not { } origin) return [];

        Bone middle = Next(first), end = Next(middle);
        var seen = figure.Turns[(int)origin];
        var target = Vector3.Lerp(figure.Positions[(int)end], figure.Positions[(int)origin] + seen * ObjectTrack.At(place, time), share);
        var way = target - figure.Positions[(int)first];
        float lacks = way.Length() - (skeleton.Offset(middle).Length() + skeleton.Offset(end).Length()) * Straight;
        if (lacks > 0)
            foreach (var bone in skeleton.Below(first)) figure.Positions[(int)bone] += way.Normalized * lacks;
        figure.Reach(new(first, middle, end), target, figure.Positions[(int)first] + seen * Elbow, share);
        if (angles != null) figure.TurnTo(end, Quaternion.Slerp(figure.Turns[(int)end], seen * Quaternion.Euler(ObjectTrack.At(angles, time)), share));
        return new[] { first, middle, end };

        Bone Next(Bone bone)
        {
            foreach (var other in skeleton.Order)
                if (skeleton.ParentOf(other) == bone) return other;
            throw new InvalidOperationException($"{skeleton.BoneName(bone)} ends before it has a hand");
        }
    }
}
