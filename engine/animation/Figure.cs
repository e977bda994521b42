namespace Engine;

/// <summary>All bones of one body in a pose, seen from the ground below it.</summary>
public sealed partial class Figure
{
    public readonly Skeleton Skeleton;

    /// <summary>Where the joints are, and how the bones are turned since the rest pose; indexed by <see cref="Bone"/>.</summary>
    public readonly Vector3[] Positions;
    public readonly Quaternion[] Turns;

    public Figure(Skeleton skeleton)
    {
        Skeleton = skeleton;
        (Positions, Turns) = (new Vector3[skeleton.Count], new Quaternion[skeleton.Count]);
        Take(skeleton.Rest);
    }

    /// <summary>The bone's turn seen from the bone that carries it.</summary>
    public Quaternion LocalTurn(Bone bone) =>
        Skeleton.ParentOf(bone) is { } parent ? Quaternion.Conjugate(Turns[(int)parent]) * Turns[(int)bone] : Turns[(int)bone];

    public Vector3 Tip(Bone bone) => Positions[(int)bone] + Vector3.Transform(Skeleton.Tip(bone) - Skeleton.Position(bone), Turns[(int)bone]);

    public void Take(in Pose pose)
    {
        float scale = Skeleton.Stride;
        Positions[0] = Skeleton.Position(Bone.Hips) + pose.Hips * scale;
        Turns[0] = Quaternion.Euler(pose.HipsTurn);
        Positions[0].Y -= MathF.Max(Overreach(pose.LeftLeg, -1), Overreach(pose.RightLeg, 1));

        var back = Quaternion.Euler(pose.Waist / 2);
        Place(Bone.Spine, Bone.Hips, back);
        Place(Bone.Chest, Bone.Spine, back);
        Place(Bone.UpperChest, Bone.Chest, Quaternion.Euler(pose.Chest));
        TakeHead(pose);
        KeepHeadAboveGround();

        TakeLeg(pose.LeftLeg, -1);
        TakeLeg(pose.RightLeg, 1);
        TakeArm(pose.LeftArm, -1);
        TakeArm(pose.RightArm, 1);
    }

    /// <summary>Turns a bone about its joint, with all that hangs on it.</summary>
    public void Turn(Bone bone, Quaternion by)
    {
        var joint = Positions[(int)bone];
        foreach (var part in Skeleton.Below(bone))
        {
            Positions[(int)part] = joint + Vector3.Transform(Positions[(int)part] - joint, by);
            Turns[(int)part] = Quaternion.Normalize(by * Turns[(int)part]);
        }
    }

    public void TurnTo(Bone bone, Quaternion turn) => Turn(bone, turn * Turns[(int)bone].Inverted);

    /// <summary>Bends a limb so that its last joint, the wrist or the ankle, comes to the target.</summary>
    /// <param name="hint">Where the elbow or the knee should point, as far as the weight says.</param>
    public void Reach(SkeletonLimb limb, Vector3 target, Vector3 hint, float hintWeight)
    {
        var (upper, middle, end) = limb;
        Vector3 root = Positions[(int)upper], joint = Positions[(int)middle], tip = Positions[(int)end];
        float upperLength = Skeleton.Offset(middle).Length(), lowerLength = Skeleton.Offset(end).Length();

        // The joint keeps to its side; a straight limb bends as its kind does: knees forward, elbows back.
        var bend = joint - Vector3.Lerp(root, tip, upperLength / (upperLength + lowerLength));
        if (bend.LengthSquared() < 1e-5f)
            bend = Vector3.Transform(!Skeleton.IsHuman || upper < Bone.LeftFoot ? Vector3.UnitZ : -Vector3.UnitZ, Turns[(int)upper]);
        var turned = Vector3.Transform(bend, Quaternion.Between(tip - root, target - root));
        bend = Vector3.Lerp(turned.Normalized, (hint - root).Normalized, hintWeight);

        var newJoint = Limb.Reach(root, upperLength, lowerLength, ref target, ref bend);
        Turn(upper, Quaternion.Between(joint - root, newJoint - root));
        Turn(middle, Quaternion.Between(Positions[(int)end] - newJoint, target - newJoint));
    }

    /// <summary>Puts a joint where its parent carries it, turned by so much against it.</summary>
    void Place(Bone bone, Bone parent, Quaternion localTurn)
    {
        Positions[(int)bone] = Positions[(int)parent] + Vector3.Transform(Skeleton.Offset(bone), Turns[(int)parent]);
        Turns[(int)bone] = Turns[(int)parent] * localTurn;
    }

    void TakeHead(in Pose pose)
    {
        var neck = Quaternion.Euler(pose.Neck);
        var head = Quaternion.Euler(pose.Head);
        var chest = Turns[(int)Bone.UpperChest];

        // The neck does half of the way back to looking ahead, the head the rest.
        var ahead = Quaternion.Slerp(chest, Quaternion.Identity, pose.HeadSteady);
        Place(Bone.Neck, Bone.UpperChest, Quaternion.Conjugate(chest) * Quaternion.Slerp(chest, ahead, .5f) * neck);
        Place(Bone.Head, Bone.Neck, Quaternion.Conjugate(Turns[(int)Bone.Neck]) * ahead * neck * head);
        Place(Bone.Jaw, Bone.Head, About(Vector3.UnitX, pose.Jaw));
        Place(Bone.LeftEye, Skeleton.Proportions.EyesOn, Quaternion.Identity);
        Place(Bone.RightEye, Skeleton.Proportions.EyesOn, Quaternion.Identity);
    }

    /// <summary>How much the hips have to sink so that a standing foot keeps to the ground.</summary>
    float Overreach(in Leg leg, int side)
    {
        // They begin to when the foot comes near, or the body would drop as the foot is set down.
        float standing = Maths.SmoothStep(1.2f - leg.Foot.Y / .12f);
        if (standing <= 0) return 0;

        var p = Skeleton.Proportions;
        float length = (p.UpperLeg + p.LowerLeg) * p.Size * .995f;
        var line = Hip(side) - Ankle(leg, side, out _);
        float across = line.X * line.X + line.Z * line.Z;
        return MathF.Max(line.Y - MathF.Sqrt(MathF.Max(length * length - across, length * length * .1f)), 0) * standing * (1 - leg.Free);
    }

    Vector3 Hip(int side) =>
        Positions[(int)Bone.Hips] + Vector3.Transform(Skeleton.Offset(side > 0 ? Bone.RightUpperLeg : Bone.LeftUpperLeg), Turns[(int)Bone.Hips]);

    Vector3 Ankle(in Leg leg, int side, out Quaternion footTurn)
    {
        var p = Skeleton.Proportions;
        float size = p.Size, ankle = p.AnkleHeight * size;

        // The foot turns about the ball while the heel is up, and about the heel while the toes are up.
        var pivot = leg.Heel > 0 ? new Vector3(0, ankle * .25f, p.Foot * size) : new(0, 0, -ankle * .5f);
        var heading = About(Vector3.UnitY, side * leg.FootOut);
        footTurn = heading * About(Vector3.UnitX, leg.Heel);
        var sole = new Vector3(side * (Pose.HalfHips + leg.Foot.X), leg.Foot.Y, leg.Foot.Z) * Skeleton.Stride;
        return sole + heading * pivot + footTurn * (new Vector3(0, ankle, 0) - pivot);
    }

    /// <summary>A back too long for a low posture lifts the hips.</summary>
    void KeepHeadAboveGround()
    {
        float lowest = MathF.Min(MathF.Min(Tip(Bone.Head).Y, Positions[(int)Bone.Head].Y), Positions[(int)Bone.UpperChest].Y);
        float lift = .06f * Skeleton.Proportions.Size - lowest;
        if (lift <= 0) return;

        foreach (var bone in trunk) Positions[(int)bone].Y += lift;
    }

    static readonly Bone[] trunk = [Bone.Hips, Bone.Spine, Bone.Chest, Bone.UpperChest, Bone.Neck, Bone.Head, Bone.Jaw, Bone.LeftEye, Bone.RightEye];

    void TakeLeg(in Leg leg, int side)
    {
        int right = side > 0 ? 1 : 0;
        Bone upper = Bone.LeftUpperLeg + right, lower = Bone.LeftLowerLeg + right, foot = Bone.LeftFoot + right, toes = Bone.LeftToes + right;
        var p = Skeleton.Proportions;
        var target = Ankle(leg, side, out var footTurn);
        var hipsTurn = Turns[(int)Bone.Hips];
        var hip = Hip(side);
        if (leg.Free > 0)
        {
            var thigh = hipsTurn * About(Vector3.UnitX, -leg.Raise) * About(Vector3.UnitZ, side * leg.Spread) * About(Vector3.UnitY, side * leg.Knee);
            var shank = thigh * About(Vector3.UnitX, leg.Bend);
            var ankle = hip - (thigh * Vector3.UnitY * p.UpperLeg + shank * Vector3.UnitY * p.LowerLeg) * p.Size;
            target = Vector3.Lerp(target, ankle, leg.Free);
            footTurn = Quaternion.Slerp(footTurn, shank * About(Vector3.UnitY, side * leg.FootOut) * About(Vector3.UnitX, leg.Point), leg.Free);

            // Neither the ankle nor the ball goes through the ground.
            float ball = (footTurn * new Vector3(0, -.75f * p.AnkleHeight, p.Foot)).Y * p.Size;
            target.Y = MathF.Max(target.Y, MathF.Max(p.AnkleHeight * p.Size * .5f, .015f - ball));
        }

        // The knee bends to where the hips look, wherever the leg has been swung to from hanging straight down.
        var down = Vector3.Transform(-Vector3.UnitY, hipsTurn);
        var line = Vector3.Normalize(target - hip);
        var bend = Vector3.Transform(Vector3.Transform(Vector3.UnitZ, hipsTurn), Quaternion.Between(down, line));
        bend = Vector3.Transform(bend, Quaternion.CreateFromAxisAngle(line, -side * (leg.Knee + leg.FootOut * .5f) * Maths.Radians));

        if (p.KneesBack) bend = -bend;

        var knee = Limb.Reach(hip, p.UpperLeg * p.Size, p.LowerLeg * p.Size, ref target, ref bend, p.AnkleHeight * p.Size * .7f,
            hipsTurn * new Vector3(side, 0, 0));
        if (p.KneesBack) bend = -bend;
        Set(upper, hip, Limb.Turn(-Vector3.UnitY, Vector3.UnitZ, Vector3.Normalize(knee - hip), bend));
        Set(lower, knee, Limb.Turn(-Vector3.UnitY, Vector3.UnitZ, Vector3.Normalize(target - knee), bend));
        Set(foot, target, footTurn);

        // Toes that carry weight stay flat while the heel lifts.
        float flat = Math.Clamp(1 - leg.Foot.Y / .08f, 0, 1) * Math.Clamp(leg.Heel, 0, 60) * (1 - leg.Free);
        Place(toes, foot, About(Vector3.UnitX, -flat - leg.Toes));
    }

    void TakeArm(in Arm arm, int side)
    {
        int right = side > 0 ? 1 : 0;
        Bone shoulder = Bone.LeftShoulder + right, upper = Bone.LeftUpperArm + right, lower = Bone.LeftLowerArm + right, hand = Bone.LeftHand + right;

        Place(shoulder, Bone.UpperChest, About(Vector3.UnitZ, side * arm.ShoulderUp) * About(Vector3.UnitY, -side * arm.ShoulderForward));

        // A limp arm keeps only the heading of the chest.
        var carrier = Turns[(int)shoulder];
        if (arm.Limp > 0)
        {
            var ahead = Vector3.Transform(Vector3.UnitZ, carrier);
            var upright = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(ahead.X, ahead.Z));
            carrier = Quaternion.Slerp(carrier, upright, arm.Limp);
        }

        // At rest the arm points 45° outwards; the turns are told from an arm that hangs down.
        Quaternion hang = About(Vector3.UnitZ, -side * 45), unhang = Quaternion.Conjugate(hang);
        var upperTurn = carrier * About(Vector3.UnitX, -arm.Forward) * About(Vector3.UnitZ, side * arm.Out) * About(Vector3.UnitY, -side * arm.Twist);
        var lowerTurn = upperTurn * About(Vector3.UnitX, -arm.Elbow) * About(Vector3.UnitY, -side * arm.Palm);
        var handTurn = lowerTurn * About(Vector3.UnitX, arm.Cock) * About(Vector3.UnitZ, -side * arm.Wrist);

        Place(upper, shoulder, Quaternion.Identity);
        Turns[(int)upper] = upperTurn * hang;
        Place(lower, upper, Quaternion.Identity);
        Turns[(int)lower] = lowerTurn * hang;
        Place(hand, lower, Quaternion.Identity);
        Turns[(int)hand] = handTurn * hang;

        HoldHand(arm, side, upper, lower, hand);
        TakeFingers(arm, side, hand, hang, unhang);
    }

    /// <summary>Brings the hand to where it is planted, and keeps it above the ground: arms too long for a posture drag their knuckles.</summary>
    void HoldHand(in Arm arm, int side, Bone upper, Bone lower, Bone hand)
    {
        var p = Skeleton.Proportions;
        float size = p.Size, stride = Skeleton.Stride;
        Vector3 along = new Vector3(side, -1, 0).Normalized, palm = new Vector3(-side, -1, 0).Normalized;
        Vector3 shoulder = Positions[(int)upper], elbow = Positions[(int)lower], wrist = Positions[(int)hand], target = wrist;
        var turn = Turns[(int)hand];
        if (arm.Planted > 0)
        {
            // fingers ahead and a little outwards, palm down
            turn = Quaternion.Slerp(turn, Limb.Turn(along, palm, new Vector3(side * .25f, 0, 1).Normalized, -Vector3.UnitY), arm.Planted);
            Vector3 place = new(side * (p.ShoulderWidth * size / 2 + arm.Hand.X * stride), arm.Hand.Y * stride + p.Palm * size * .35f, arm.Hand.Z * stride);
            target = Vector3.Lerp(wrist, place, arm.Planted);
        }
        float tip = (turn * along).Y * (p.Palm + p.Fingers * MathF.Max(1 - 1.3f * arm.Curl, 0)) * size;
        target.Y = MathF.Max(target.Y, .02f - MathF.Min(tip, 0));
        if (target == wrist) return;

        // The elbow stays on the side where the unplanted arm has it; a straight arm bends outwards and back.
        var bend = elbow - Vector3.Lerp(shoulder, wrist, .5f) + new Vector3(side * .02f, 0, -.01f);
        var heldElbow = Limb.Reach(shoulder, p.UpperArm * size, p.LowerArm * size, ref target, ref bend, .03f,
            Turns[(int)Bone.UpperChest] * new Vector3(side, 0, 0));
        Set(upper, shoulder, Quaternion.Between(elbow - shoulder, heldElbow - shoulder) * Turns[(int)upper]);
        Set(lower, heldElbow, Quaternion.Between(wrist - elbow, target - heldElbow) * Turns[(int)lower]);
        Set(hand, target, turn);
    }

    void TakeFingers(in Arm arm, int side, Bone hand, Quaternion hang, Quaternion unhang)
    {
        float knuckles = arm.Curl * 80 - arm.Claw * 25, joints = arm.Curl * 95 + arm.Claw * 60;
        Quaternion outer = About(Vector3.UnitZ, -side * joints), last = About(Vector3.UnitZ, -side * joints * .7f);
        Bone first = side > 0 ? Bone.RightThumb1 : Bone.LeftThumb1;

        var thumb = About(Vector3.UnitZ, -side * (arm.Curl * 35 + arm.Claw * 15)) * unhang * About(Vector3.UnitX, arm.Curl * 30 - arm.Spread) * hang;
        Place(first, hand, thumb);
        Place(first + 1, first, About(Vector3.UnitZ, -side * joints * .3f));
        Place(first + 2, first + 1, About(Vector3.UnitZ, -side * joints * .3f));

        for (int finger = 1; finger < 5; finger++)
        {
            Bone knuckle = first + finger * 3;
            var root = About(Vector3.UnitZ, -side * knuckles);
            if (arm.Spread != 0) root = unhang * About(Vector3.UnitX, (finger - 2.5f) * arm.Spread) * hang * root;
            Place(knuckle, hand, root);
            Place(knuckle + 1, knuckle, outer);
            Place(knuckle + 2, knuckle + 1, last);
        }
    }

    void Set(Bone bone, Vector3 position, Quaternion turn)
    {
        Positions[(int)bone] = position;
        Turns[(int)bone] = turn;
    }

    /// <summary>For axes of length 1.</summary>
    static Quaternion About(Vector3 axis, float degrees) => Quaternion.CreateFromAxisAngle(axis, degrees * Maths.Radians);
}
