namespace Engine;

/// <summary>Tells an arm by where its hand is, because nobody guesses the turns that bring it there.</summary>
/// <param name="Wrist">On a man of 1.8 m who stands upright, from the ground below him: X to his right, Y up, Z ahead.</param>
/// <param name="Palm">Which way it looks.</param>
/// <param name="Elbow">Which way it points.</param>
public readonly record struct Handhold(Vector3 Wrist, Vector3 Palm, Vector3 Elbow)
{
    /// <summary>The fingers: 0 straight, 1 a fist.</summary>
    public float Curl { get; init; } = .85f;
    /// <summary>Degrees that the hand is bent toward the palm.</summary>
    public float Bent { get; init; }

    /// <summary>Where a shaft or a blade in the fist points, past the thumb; it turns the hand in place of the palm.</summary>
    public Vector3 Shaft { get; init; }
    /// <summary>Where its edge looks; it decides where the shaft lies along the arm.</summary>
    public Vector3 Edge { get; init; }

    /// <summary>Both arms of somebody who stands.</summary>
    public static Pose Of(in Handhold right, in Handhold left) => Pose.Standing with { RightArm = right.Arm(1), LeftArm = left.Arm(-1) };

    /// <param name="side">1 for the right arm, -1 for the left.</param>
    public Arm Arm(int side) => Arm(side, Skeleton.Human.Position(side > 0 ? Bone.RightUpperArm : Bone.LeftUpperArm), Quaternion.Identity);

    /// <param name="shoulder">Where the arm begins, and how the collar-bone that carries it is turned.</param>
    internal Arm Arm(int side, Vector3 shoulder, Quaternion carrier)
    {
        var body = Skeleton.Human;
        Bone upper = side > 0 ? Bone.RightUpperArm : Bone.LeftUpperArm;
        Vector3 Seen(Vector3 direction) => Vector3.Transform(direction, carrier.Inverted);
        Vector3 wrist = Seen(Wrist - shoulder), bend = Seen(Elbow);
        var elbow = Limb.Reach(default, body.Offset(upper + 2).Length(), body.Offset(upper + 4).Length(), ref wrist, ref bend);

        // the turns of a figure's arm, one after the other, each seen from where the one before has brought it
        var above = elbow.Normalized;
        float lifted = MathF.Asin(Math.Clamp(side * above.X, -1, 1)), forward = MathF.Atan2(above.Z, -above.Y);
        var turn = About(Vector3.UnitX, -forward) * About(Vector3.UnitZ, side * lifted);
        var below = Vector3.Transform((wrist - elbow).Normalized, turn.Inverted);
        float twist = -side * MathF.Atan2(below.X, below.Z), bent = MathF.Acos(Math.Clamp(-below.Y, -1, 1));
        turn = turn * About(Vector3.UnitY, -side * twist) * About(Vector3.UnitX, -bent);

        float rolled, cocked = 0;
        if (Shaft == default)
        {
            var palm = Vector3.Transform(Seen(Palm), turn.Inverted);
            rolled = -side * MathF.Atan2(side * palm.Z, -side * palm.X);
        }
        else
        {
            Vector3 shaft = Vector3.Transform(Seen(Shaft).Normalized, turn.Inverted), thumb = shaft - Vector3.Transform(Seen(Edge), turn.Inverted);
            thumb = new Vector3(thumb.X, 0, thumb.Z).Normalized;
            rolled = MathF.Atan2(-side * thumb.X, thumb.Z);
            cocked = Math.Clamp(MathF.Atan2(-shaft.Y, Vector3.Dot(shaft, thumb)) / Maths.Radians, -MostCocked * .6f, MostCocked);
        }
        return new()
        {
            Out = lifted / Maths.Radians, Forward = forward / Maths.Radians, Twist = twist / Maths.Radians, Elbow = bent / Maths.Radians,
            Palm = rolled / Maths.Radians, Wrist = Bent, Cock = cocked, Curl = Curl,
        };
    }

    /// <summary>Degrees that a hand bends toward its little finger, with what the grip gives way.</summary>
    const float MostCocked = 55;

    static Quaternion About(Vector3 axis, float angle) => Quaternion.CreateFromAxisAngle(axis, angle);
}
