namespace Engine;

/// <remarks>Bodies that aren't human, and machines: six numbers for each bone, how it is turned and how far it is moved.</remarks>
partial class Figure
{
    /// <summary>Pitch, yaw and roll in degrees, and metres to the right, up and ahead; all 0 at rest.</summary>
    internal const int NumbersOfBone = 6;

    /// <summary>Takes on the pose that the numbers of the skeleton tell.</summary>
    public void Take(ReadOnlySpan<float> numbers)
    {
        if (Skeleton.IsHuman)
        {
            Take(Pose.Of(numbers));
            return;
        }

        foreach (var bone in Skeleton.Order)
        {
            var own = numbers.Slice((int)bone * NumbersOfBone, NumbersOfBone);
            var turn = Quaternion.Euler(Skeleton.Angles(bone) + new Vector3(own[0], own[1], own[2]));
            var place = Skeleton.Offset(bone) + new Vector3(own[3], own[4], own[5]);
            if (Skeleton.ParentOf(bone) is not { } parent) Set(bone, place, turn);
            else Set(bone, Positions[(int)parent] + Vector3.Transform(place, Turns[(int)parent]), Turns[(int)parent] * turn);
        }
    }

    /// <summary>Where the bone's joint is, seen from the bone that carries it.</summary>
    public Vector3 LocalPlace(Bone bone) => Skeleton.ParentOf(bone) is not { } parent ? Positions[(int)bone]
        : Skeleton.IsHuman ? Skeleton.Offset(bone) : Vector3.Transform(Positions[(int)bone] - Positions[(int)parent], Quaternion.Conjugate(Turns[(int)parent]));

    /// <summary>Moves the whole body.</summary>
    public void Move(Vector3 by)
    {
        foreach (ref var place in Positions.AsSpan()) place += by;
    }
}
