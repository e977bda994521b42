/*
 * Lays out the human body: which bone hangs on which, and where each joint lies at rest for given
 * proportions. The parent rule is the root of it: the sort, the test for hanging and the
 * constructor read the tree from it. The public constructor first passes names and parents to the
 * private one, which makes the arrays of positions and tips, and only then can the geometry be
 * written into them. Bones are array indices throughout, so much of the arithmetic leans on the
 * order of the enum.
 */
namespace Engine;

/// <remarks>A human body stands at rest with its legs straight, its arms stretched out and 45° down, and the thumbs in front.</remarks>
public partial class Skeleton
{
    /// <summary>
    /// Holds only while the upper chest is the last bone of the enum.
    /// </summary>
    public const int BoneCount = (int)Bone.UpperChest + 1;

    /// <summary>All human bones, each after its parent.</summary>
    public static ReadOnlySpan<Bone> ParentsFirst => parentsFirst;

    static readonly Bone[] parentsFirst = SortParentsFirst();
    /// <summary>
    /// A space goes between a small letter and a following capital or digit: LeftThumb1 becomes
    /// "Left Thumb 1". The mirror names need that space after "Left".
    /// </summary>
    static readonly string[] humanNames = [.. Enum.GetNames<Bone>()
        .Select(n => System.Text.RegularExpressions.Regex.Replace(n, "(?<=[a-z])(?=[A-Z0-9])", " "))];
    /// <summary>
    /// Left and right alternate in the enum, so two further is the next bone down on the same side:
    /// upper leg, lower leg, foot.
    /// </summary>
    static readonly SkeletonLimb[] humanLimbs = [.. ((Bone[])[Bone.LeftUpperLeg, Bone.RightUpperLeg, Bone.LeftUpperArm, Bone.RightUpperArm])
        .Select(upper => new SkeletonLimb(upper, upper + 2, upper + 4))];

    /// <summary>
    /// Static fields are set from top to bottom, so the names and limbs that this constructor reads
    /// must stand above it.
    /// </summary>
    public static readonly Skeleton Human = new(new Proportions()) { Name = "Human" };

    /// <summary>Null for a body that isn't human.</summary>
    public readonly Proportions Proportions;

    /// <summary>How large it is beside a man; 1 for what isn't human.</summary>
    public float Size => Proportions?.Size ?? 1;

    /// <summary>How long the legs are against those of a man: what a clip's lengths are multiplied by.</summary>
    public readonly float Stride = 1;

    /// <summary>
    /// Only the eyes can hang elsewhere than the static parent rule says.
    /// </summary>
    public Skeleton(Proportions proportions) : this(humanNames,
        [.. Enum.GetValues<Bone>().Select(bone => bone is Bone.LeftEye or Bone.RightEye ? proportions.EyesOn : Parent(bone))])
    {
        Proportions = proportions;
        // .87 is a man's .44 + .43, which gives him 1; legs half as long give .5.
        Stride = (proportions.UpperLeg + proportions.LowerLeg) * proportions.Size / .87f;
        Limbs = humanLimbs;
        Rest = Pose.ReadNumbers(Pose.Standing).ToArray();
        Build(proportions);
    }

    /// <summary>The bone that carries this one; none for the hips.</summary>
    public static Bone? Parent(Bone bone) => bone switch
    {
        Bone.Hips => null,
        Bone.LeftUpperLeg or Bone.RightUpperLeg or Bone.Spine => Bone.Hips,
        >= Bone.LeftLowerLeg and <= Bone.RightFoot => bone - 2,
        Bone.Chest => Bone.Spine,
        Bone.UpperChest => Bone.Chest,
        Bone.Neck or Bone.LeftShoulder or Bone.RightShoulder => Bone.UpperChest,
        Bone.Head => Bone.Neck,
        >= Bone.LeftUpperArm and <= Bone.RightHand => bone - 2,
        Bone.LeftToes => Bone.LeftFoot,
        Bone.RightToes => Bone.RightFoot,
        Bone.LeftEye or Bone.RightEye or Bone.Jaw => Bone.Head,
        _ when (bone - Bone.LeftThumb1) % 3 != 0 => bone - 1,
        < Bone.RightThumb1 => Bone.LeftHand,
        _ => Bone.RightHand,
    };

    /// <summary>What a human bone's object is called: "Left Upper Leg".</summary>
    public static string NameOf(Bone bone) => humanNames[(int)bone];

    /// <summary>Whether a human bone is another one or hangs on it.</summary>
    public static bool Hangs(Bone? bone, Bone root)
    {
        // Begins with the bone itself, so a bone counts as hanging on itself; null gives false.
        for (; bone != null; bone = Parent(bone.Value))
            if (bone == root) return true;
        return false;
    }

    /// <summary>
    /// Goes down each branch to its end before the next, so a bone comes after its parent.
    /// </summary>
    static Bone[] SortParentsFirst()
    {
        List<Bone> sorted = [];
        void Add(Bone bone)
        {
            sorted.Add(bone);
            foreach (var child in Enum.GetValues<Bone>())
                if (Parent(child) == bone) Add(child);
        }
        Add(Bone.Hips);
        return [.. sorted];
    }

    void Build(Proportions p)
    {
        float s = p.Size;
        float hipJoint = p.AnkleHeight + p.LowerLeg + p.UpperLeg;
        // The hips lie .03 above the hip joints for a torso of .53, and in proportion for others:
        // .955 + .03 = .985 for a man.
        float hips = hipJoint + .03f * p.Torso / .53f;

        // Size is applied here and nowhere else in this method; all points before it are unscaled.
        void Put(Bone bone, Vector3 from, Vector3 to) => (positions[(int)bone], tips[(int)bone]) = (from * s, to * s);

        // The back is slightly curved: an S seen from the side.
        Vector3 Back(float along, float z) => new(0, hips + p.Torso * along, z * p.Torso);
        Put(Bone.Hips, Back(0, 0), Back(.17f, .01f));
        Put(Bone.Spine, Back(.17f, .01f), Back(.42f, 0));
        Put(Bone.Chest, Back(.42f, 0), Back(.68f, -.03f));
        Put(Bone.UpperChest, Back(.68f, -.03f), Back(1, -.05f));

        var neck = Back(1, -.05f);
        var head = neck + new Vector3(0, p.Neck, .015f);
        Put(Bone.Neck, neck, head);
        Put(Bone.Head, head, head + new Vector3(0, p.Head, 0));
        Put(Bone.Jaw, head + new Vector3(0, .1f, .15f) * p.Head, head + new Vector3(0, -.1f, .48f) * p.Head);

        // -1 is the left side, where X is below 0; adding 0 or 1 to a left bone picks the side.
        for (int side = -1; side <= 1; side += 2)
        {
            int right = side > 0 ? 1 : 0;
            var eye = head + new Vector3(side * .15f, .45f, .38f) * p.Head;
            Put(Bone.LeftEye + right, eye, eye + Vector3.UnitZ * .06f * p.Head);

            Vector3 hip = new(side * p.HipWidth / 2, hipJoint, 0), knee = hip - Vector3.UnitY * p.UpperLeg, ankle = knee - Vector3.UnitY * p.LowerLeg;
            // The ball lies at a quarter of the ankle's height, so the foot slopes down and the
            // toes run level from there.
            Vector3 ball = new(ankle.X, p.AnkleHeight * .25f, ankle.Z + p.Foot);
            Put(Bone.LeftUpperLeg + right, hip, knee);
            Put(Bone.LeftLowerLeg + right, knee, ankle);
            Put(Bone.LeftFoot + right, ankle, ball);
            Put(Bone.LeftToes + right, ball, ball + Vector3.UnitZ * p.Toes);

            // Normalized, so that the arm's parts keep their full lengths along the slope of 45°.
            var along = Vector3.Normalize(new(side, -1, 0));
            Vector3 collar = Back(.9f, 0) + Vector3.UnitX * (side * .08f * p.ShoulderWidth);
            Vector3 shoulder = Back(.9f, -.03f) + Vector3.UnitX * (side * p.ShoulderWidth / 2);
            Vector3 elbow = shoulder + along * p.UpperArm, wrist = elbow + along * p.LowerArm, knuckles = wrist + along * p.Palm;
            Put(Bone.LeftShoulder + right, collar, shoulder);
            Put(Bone.LeftUpperArm + right, shoulder, elbow);
            Put(Bone.LeftLowerArm + right, elbow, wrist);
            Put(Bone.LeftHand + right, wrist, knuckles);

            // Fingers don't alternate by side: a hand's fifteen bones stand together, three to a
            // finger, so each hand needs its own start.
            Bone firstFinger = right == 1 ? Bone.RightThumb1 : Bone.LeftThumb1;
            void Finger(int number, Vector3 root, Vector3 direction, float length)
            {
                // Shares of the whole length at which the joints lie: the three parts take 45, 30
                // and 25 percent.
                ReadOnlySpan<float> joints = [0, .45f, .75f, 1];
                for (int i = 0; i < 3; i++)
                    Put(firstFinger + number * 3 + i, root + direction * length * joints[i], root + direction * length * joints[i + 1]);
            }
            Finger(0, wrist + (along * .35f + Vector3.UnitZ * .35f) * p.Palm, Vector3.Normalize(along + Vector3.UnitZ * .8f), p.Fingers * .8f);
            ReadOnlySpan<float> lengths = [.9f, 1, .93f, .75f];
            // The roots lie from front to back at .36, .12, -.12 and -.36 of the palm's length.
            for (int i = 0; i < 4; i++)
                Finger(i + 1, knuckles + Vector3.UnitZ * (.36f - .24f * i) * p.Palm, along, p.Fingers * lengths[i]);
        }
    }
}
