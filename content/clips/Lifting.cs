namespace HollowHunt;

// how a body bends for what its hands hold; they are on the thing itself, whatever the arms do here
public static partial class Clips
{
    static Clip Still(string name, Pose pose) => new Movement(name, 1, Loops: true) { Life = new() { Depth = 0 }, Keys = [new(0, pose)] };

    public static readonly Clip
        UprightWithLoad = Still("Upright With Load", Pose.Standing),
        /// <summary>Over a table: from the hips, with soft knees.</summary>
        BentOverTable = Still("Bent Over Table", Pose.Standing with
        {
            Hips = new(0, -.07f, -.12f), HipsTurn = new(20, 0, 0), Waist = new(16, 0, 0), Chest = new(8, 0, 0),
            Legs = Pose.Standing.LeftLeg with { Knee = 6 },
        }),
        /// <summary>Down to the ground: the legs do it, the back stays as straight as it can.</summary>
        DownToGround = Still("Down To Ground", Pose.Standing with
        {
            Hips = new(0, -.42f, -.1f), HipsTurn = new(42, 0, 0), Waist = new(22, 0, 0), Chest = new(10, 0, 0),
            Legs = Pose.Standing.LeftLeg with { Knee = 14, FootOut = 14 },
        }),
        /// <summary>Against the heaviest that he can carry: hips ahead, shoulders behind them.</summary>
        LeansBack = Still("Leans Back", Pose.Standing with
        {
            Hips = new(0, -.05f, .05f), HipsTurn = new(-9, 0, 0), Waist = new(-9, 0, 0), Chest = new(-4, 0, 0), Neck = new(8, 0, 0), Head = new(8, 0, 0),
            Legs = Pose.Standing.LeftLeg with { Knee = 8, FootOut = 14 },
        });
}
