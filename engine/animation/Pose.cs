using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// How a body holds itself, in words that fit every creature. Lengths are metres on a man of 1.8 m and grow with a creature's legs.
/// Turns are degrees: X bows forward, Y turns to the right, Z leans to the left; each adds to that of the part below it.
/// </summary>
/// <remarks>Only numbers stand here, so that clips can be mixed number by number.</remarks>
public record struct Pose
{
    /// <summary>Away from where they are when the body stands straight.</summary>
    public Vector3 Hips;
    public Vector3 HipsTurn;
    public Vector3 Waist, Chest, Neck, Head;
    /// <summary>How much the head ignores what the body under it does: 0 moves with the chest, 1 keeps looking ahead.</summary>
    public float HeadSteady;
    /// <summary>Degrees.</summary>
    public float Jaw;

    public Leg LeftLeg, RightLeg;
    public Arm LeftArm, RightArm;

    /// <summary>Standing at ease.</summary>
    public static readonly Pose Standing = new()
    {
        Legs = new() { FootOut = 8 },
        Arms = new() { Out = 7, Forward = 2, Elbow = 14, Palm = 15, Curl = .3f },
    };

    public Leg Legs { init => LeftLeg = RightLeg = value; }
    public Arm Arms { init => LeftArm = RightArm = value; }

    /// <summary>This pose seen in a mirror.</summary>
    public readonly Pose Mirrored
    {
        get
        {
            static Vector3 Turned(Vector3 turn) => turn with { Y = -turn.Y, Z = -turn.Z };
            return this with
            {
                Hips = Hips with { X = -Hips.X },
                HipsTurn = Turned(HipsTurn), Waist = Turned(Waist), Chest = Turned(Chest), Neck = Turned(Neck), Head = Turned(Head),
                LeftLeg = RightLeg, RightLeg = LeftLeg, LeftArm = RightArm, RightArm = LeftArm,
            };
        }
    }

    /// <summary>This posture, taken where a way ends.</summary>
    public readonly Pose After(Way way) => SeenFrom(way.Undone);

    /// <summary>This posture for one who has gone that way: what stays in its place falls back.</summary>
    internal readonly Pose SeenFrom(Way way)
    {
        if (way == default) return this;

        static Vector3 Place(Vector3 outwards, int side, float half, Way way)
        {
            var seen = new Way(new(side * (half + outwards.X), outwards.Y, outwards.Z)).From(way).Place;
            return seen with { X = side * seen.X - half };
        }
        static Leg Step(Leg leg, int side, Way way) =>
            leg with { Foot = Place(leg.Foot, side, HalfHips, way), FootOut = leg.FootOut - side * way.Heading };
        static Arm Grip(Arm arm, int side, Way way) => arm with { Hand = Place(arm.Hand, side, HalfShoulders, way) };

        return this with
        {
            Hips = new Way(Hips).From(way).Place,
            HipsTurn = HipsTurn with { Y = HipsTurn.Y - way.Heading },
            LeftLeg = Step(LeftLeg, -1, way), RightLeg = Step(RightLeg, 1, way),
            LeftArm = Grip(LeftArm, -1, way), RightArm = Grip(RightArm, 1, way),
        };
    }

    /// <summary>From the middle of a man to his hip joint and to his shoulder joint.</summary>
    internal const float HalfHips = .095f, HalfShoulders = .185f;

    internal void TurnTorso(float degrees)
    {
        Waist.Y += degrees * .6f;
        Chest.Y += degrees * .4f;
    }

    /// <summary>Turns the torso as if the hips had been turned: whoever bends forward then bends that way, and not to his side.</summary>
    internal void TurnTorsoAsHips(float degrees)
    {
        var chest = Back(HipsTurn with { Y = HipsTurn.Y + degrees }) * Quaternion.Euler(Chest);
        TurnTorso(degrees);
        Chest = (Back(HipsTurn).Inverted * chest).Angles;
    }

    readonly Quaternion Back(Vector3 hips)
    {
        var half = Quaternion.Euler(Waist / 2);
        return Quaternion.Euler(hips) * half * half;
    }

    internal static readonly int NumberCount = Unsafe.SizeOf<Pose>() / sizeof(float);

    /// <summary>The pose as a row of numbers, in the order of the fields.</summary>
    internal static Span<float> Numbers(ref Pose pose) => MemoryMarshal.CreateSpan(ref Unsafe.As<Pose, float>(ref pose), NumberCount);

    /// <summary>The numbers as a pose, and the other way round.</summary>
    internal static ref Pose Of(Span<float> numbers) => ref Unsafe.As<float, Pose>(ref MemoryMarshal.GetReference(numbers));
    internal static ref readonly Pose Of(ReadOnlySpan<float> numbers) => ref Unsafe.As<float, Pose>(ref MemoryMarshal.GetReference(numbers));

    internal static ReadOnlySpan<float> ReadNumbers(in Pose pose) =>
        MemoryMarshal.CreateReadOnlySpan(ref Unsafe.As<Pose, float>(ref Unsafe.AsRef(in pose)), NumberCount);
}

/// <summary>A foot's place and turn, which the knee follows; or a leg in the air. All turns are degrees.</summary>
public record struct Leg
{
    /// <summary>The sole's place: X outwards from under the hip joint, Y above the ground, Z forward.</summary>
    public Vector3 Foot;
    /// <summary>Degrees that the heel is lifted about the ball of the foot; below 0 the toes are lifted about the heel.</summary>
    public float Heel;
    /// <summary>Degrees that the toes point outwards.</summary>
    public float FootOut;
    /// <summary>Degrees that the knee points outwards.</summary>
    public float Knee;
    /// <summary>Degrees that the toes are bent up.</summary>
    public float Toes;

    /// <summary>How much the leg moves with the hips, by the turns below, instead of standing on its foot: 0 to 1.</summary>
    public float Free;
    /// <summary>The thigh is first spread sideways, then raised forward; 0 is straight down from the hips.</summary>
    public float Spread, Raise;
    public float Bend;
    /// <summary>Points the toes down.</summary>
    public float Point;
}

/// <summary>An arm that hangs down from the shoulder with the palm to the body when all is 0; all turns are degrees.</summary>
public record struct Arm
{
    /// <summary>The upper arm is first raised sideways, then swung forward.</summary>
    public float Out, Forward;
    /// <summary>Turns the upper arm inwards about itself.</summary>
    public float Twist;
    public float Elbow;
    /// <summary>Turns the forearm, so that the palm looks back (90) or forward (-90).</summary>
    public float Palm;
    /// <summary>Bends the hand toward the palm.</summary>
    public float Wrist;
    /// <summary>Bends the hand toward the little finger, so that what it holds points ahead; below 0 toward the thumb.</summary>
    public float Cock;
    public float ShoulderUp, ShoulderForward;
    /// <summary>How much the arm hangs from the shoulder by its weight, whatever the chest does: 0 to 1.</summary>
    public float Limp;

    /// <summary>The fingers: 0 straight, 1 a fist.</summary>
    public float Curl;
    /// <summary>Hooks the outer joints of the fingers while the knuckles stay back: 0 to 1.</summary>
    public float Claw;
    /// <summary>Degrees between the fingers.</summary>
    public float Spread;

    /// <summary>How much the palm rests flat at <see cref="Hand"/> instead of where the turns above bring it: 0 to 1.</summary>
    public float Planted;
    /// <summary>X outwards from under the shoulder, Y above the ground, Z forward.</summary>
    public Vector3 Hand;
}
