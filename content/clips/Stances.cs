namespace HollowHunt;

/// <summary>How fighters stand and hold what they fight with, and the moments that their movements begin and end with.</summary>
static class Stances
{
    static Vector3 Right => Vector3.Right;
    static Vector3 Left => Vector3.Left;
    static Vector3 Up => Vector3.Up;
    static Vector3 Down => Vector3.Down;
    static Vector3 Back => Vector3.Back;

    /// <summary>The left foot and shoulder ahead, the hands up and the weight on both balls.</summary>
    public static readonly Pose Guarded = Pose.Standing with
    {
        Hips = new(0, -.1f, -.01f), HipsTurn = new(6, 30, 0), Waist = new(8, 4, 0), Chest = new(8, 2, 0), Neck = new(6, 0, 0), HeadSteady = .9f,
        LeftLeg = new() { FootOut = -8, Foot = new(.04f, 0, .2f), Heel = 4, Knee = 4 },
        RightLeg = new() { FootOut = 38, Foot = new(.08f, 0, -.2f), Heel = 16, Knee = 4 },
        Arms = new() { ShoulderUp = 10, ShoulderForward = 8 },
    };

    // beside the chin, and a little lower and ahead of it
    public static readonly Handhold RightFist = Fist(new(.1f, 1.38f, .24f), Left + Back * .4f, Right * .5f + Down),
        LeftFist = Fist(new(-.08f, 1.36f, .4f), Right + Back * .4f, Left * .5f + Down);

    public static Handhold Fist(Vector3 wrist, Vector3 palm, Vector3 elbow) => new(wrist, palm, elbow) { Curl = 1 };

    public static Key Guard(float time, Vector3 gone = default) =>
        new(time, Guarded.After(new(gone)), new(gone)) { Right = At(RightFist, gone), Left = At(LeftFist, gone) };

    public static Handhold At(Handhold hold, Vector3 gone) => hold with { Wrist = hold.Wrist + gone };

    /// <summary>What a blow tells whoever strikes it: that it has begun, and that another may follow.</summary>
    public static ClipEvent[] Told(string name, float over) => [new(.02f, "setAttackStartState", name), new(over, "setAttackEndState", name)];

    /// <summary>A body that swings something: the left foot ahead, turned by so many degrees to the right, bowed and leaning to the left.</summary>
    public static Pose Swung(Vector3 hips, float turn, float bow, float lean = 0) => Guarded with
    {
        Hips = hips, HipsTurn = new(bow * .35f, turn * .55f, 0), Waist = new(bow * .4f, turn * .25f, lean * .6f),
        Chest = new(bow * .25f, turn * .2f, lean * .4f),
        LeftLeg = Guarded.LeftLeg with { Heel = Math.Clamp(turn * .4f, 0, 30), FootOut = -8 - Math.Clamp(turn * .4f, 0, 30) },
        RightLeg = Guarded.RightLeg with { Heel = Math.Clamp(16 - turn * .7f, 0, 46), FootOut = Math.Clamp(30 + turn * .6f, 2, 46) },
    };

    /// <param name="shaft">Where the weapon points.</param>
    /// <param name="edge">Where its edge goes.</param>
    public static Handhold Armed(Vector3 wrist, Vector3 shaft, Vector3 elbow, Vector3 edge = default) =>
        new(wrist, default, elbow) { Shaft = shaft.Normalized, Edge = edge == default ? default : edge.Normalized, Curl = .9f };

    public static Handhold Open(Vector3 wrist, Vector3 elbow) => new(wrist, Right + Down * .6f, elbow) { Curl = .35f };

    public static readonly Handhold WeaponReady = Armed(new(.22f, 1.14f, .32f), new(-.1f, 1, .5f), Right * .5f + Down + Back * .4f),
        FreeHand = Open(new(-.12f, 1.28f, .38f), Left * .5f + Down);

    public static Key OneHand(float time, Vector3 gone = default) =>
        new(time, Guarded.After(new(gone)), new(gone)) { Right = At(WeaponReady, gone), Left = At(FreeHand, gone) };

    /// <summary>Both hands on a shaft: the right one higher, the left one so far below it.</summary>
    public static Key Hafted(float time, Pose pose, Vector3 right, Vector3 shaft, Vector3 rightElbow, Vector3 leftElbow, float apart, Vector3 gone = default,
        Vector3 edge = default)
    {
        shaft = shaft.Normalized;
        return new(time, pose, new(gone)) { Right = Armed(right, shaft, rightElbow, edge), Left = Armed(right - shaft * apart, shaft, leftElbow, edge) };
    }

    public const float OnHammer = .27f, OnSpear = .42f;

    public static Key Hammer(float time, Vector3 gone = default) =>
        Hafted(time, Guarded.After(new(gone)), new Vector3(.16f, 1.16f, .36f) + gone, new(.25f, 1, .3f), Right + Down, Left * .6f + Down, OnHammer, gone);

    // the right hand leads on a spear, and so does the right foot
    public static readonly Pose Behind = Guarded.Mirrored;

    public static Key Spear(float time, Vector3 gone = default) =>
        Hafted(time, Behind.After(new(gone)), new Vector3(0, .98f, .56f) + gone, new(.06f, .14f, 1), Right + Up * .2f, Left + Back * .4f, OnSpear, gone, Down);

    public static readonly Handhold RightKnife = Armed(new(.16f, 1.2f, .36f), new(-.3f, .7f, .8f), Right * .6f + Down),
        LeftKnife = Armed(new(-.14f, 1.24f, .42f), new(.3f, .7f, .8f), Left * .6f + Down);

    public static Key Knives(float time, Vector3 gone = default) =>
        new(time, Guarded.After(new(gone)), new(gone)) { Right = At(RightKnife, gone), Left = At(LeftKnife, gone) };
}
