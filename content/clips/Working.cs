using static HollowHunt.Stances;

namespace HollowHunt;

// what hands do when something is made, whatever the legs do
public static partial class Clips
{
    /// <summary>Seconds after which the hammer comes down.</summary>
    public static readonly float[] HammerFalls = [.38f, .96f];

    static Pose Bowed(float bow, float turn) => Pose.Standing with
    {
        Waist = new(bow, turn, 0), Chest = new(bow * .6f, turn * .5f, 0), Neck = new(8, 0, 0), Head = new(8, 0, 0),
    };

    static readonly Handhold keepsStill = Open(new(-.14f, 1.06f, .46f), Left * .4f + Down),
        lifted = Armed(new(.2f, 1.42f, .3f), new(.05f, 1, -.2f), Right + Forward * .3f),
        struck = Armed(new(.1f, 1.08f, .46f), new(0, .35f, 1), Right + Down * .2f);

    /// <summary>Two blows on what the other hand keeps still.</summary>
    public static readonly Clip AtTheBench = new Movement("At The Bench", 1.2f)
    {
        Loose = .25f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Bowed(10, 4)) { Right = struck, Left = keepsStill }, new(.22f, Bowed(5, 9)) { Right = lifted, Left = keepsStill },
            new(HammerFalls[0], Bowed(13, -2)) { Right = struck, Left = keepsStill }, new(.46f, Bowed(12, -1)) { Right = struck, Left = keepsStill },
            new(.8f, Bowed(5, 9)) { Right = lifted, Left = keepsStill }, new(HammerFalls[1], Bowed(13, -2)) { Right = struck, Left = keepsStill },
            new(1.2f, Bowed(10, 4)) { Right = struck, Left = keepsStill },
        ],
    };

    /// <summary>Before his chest, without a table.</summary>
    public static readonly Clip PutTogether = new Movement("Put Together", 1)
    {
        Loose = .4f, Life = new() { Depth = 0 },
        Keys = [Fiddling(0, .1f, 0), Fiddling(.25f, .04f, .05f), Fiddling(.45f, .09f, -.03f), Fiddling(.7f, .035f, .04f), Fiddling(1, .1f, 0)],
    };

    /// <summary>One hand over the other, and the other way round.</summary>
    static Key Fiddling(float at, float apart, float over) => new(at, Bowed(6, over * 60))
    {
        Right = Open(new(apart, 1.14f + over, .34f), Left + Down * .2f), Left = Open(new(-apart, 1.14f - over, .34f), Right + Down * .2f)
    };
}
