/*
 * Builds the upper-body clips of an archer, from the bow on the back to the arrow let go. Archer
 * turns hands given in the body's terms into a pose with a twisted torso; poses made with it
 * become the keys of most clips, which share them where one takes over from another. The poses
 * stand above the clips because static fields are set in the order of the text: a clip placed
 * before them would take in poses that aren't set yet.
 */
namespace HollowHunt;

// what an archer's upper body does
public static partial class Clips
{
    /// <summary>The body stands with its side to the target, and the face looks there.</summary>
    /// <param name="aside">Degrees that the chest is turned to the right. The hands stay where they are said to be.</param>
    static Pose Archer(float aside, Handhold right, Handhold left)
    {
        var back = Quaternion.Euler(0, -aside, 0);
        Handhold Seen(Handhold hand) => hand with { Wrist = back * hand.Wrist, Palm = back * hand.Palm, Elbow = back * hand.Elbow };
        // The shares of waist and chest add up to 1, so the torso turns on by just what back took
        // off the hands: for FullDraw, 28.8 and 35.2 degrees against -64.
        return Handhold.Of(Seen(right), Seen(left)) with { Waist = new(0, aside * .45f, 0), Chest = new(0, aside * .55f, 0), HeadSteady = 1 };
    }

    /// <summary>
    /// The wrists part as the string comes back: they are .44 apart along Z in Raised and .75 in
    /// FullDraw.
    /// </summary>
    static readonly Pose
        BowLow = Archer(14, new(new(.24f, .98f, .12f), Left, Right * .3f + Back) { Curl = .4f }, new(new(-.2f, 1.06f, .3f), Right, Left * .5f + Back)),
        AtQuiver = Archer(20, new(new(.2f, 1.6f, -.14f), Left + Down * .5f, Right + Up * .6f) { Curl = .5f },
            new(new(-.14f, 1.12f, .4f), Right, Left * .6f + Down)),
        Nocking = Archer(34, new(new(.03f, 1.2f, .2f), Left, Right + Down * .4f) { Curl = .7f }, new(new(-.07f, 1.22f, .5f), Right, Left * .6f + Down)),
        Raised = Archer(56, new(new(.08f, 1.49f, .22f), Left, Right + Up * .2f) { Curl = .75f }, new(new(.015f, 1.49f, .66f), Right, Left + Down * .5f)),
        FullDraw = Archer(64, new(new(.105f, 1.555f, -.03f), Left + Down * .2f, Right * .7f + Back + Up * .25f) { Curl = .75f },
            new(new(.03f, 1.515f, .72f), Right, Left + Down * .4f)),
        Loosed = Archer(68, new(new(.19f, 1.55f, -.14f), Left + Down * .3f, Right * .6f + Back) { Curl = .25f },
            new(new(.015f, 1.52f, .725f), Right, Left + Down * .4f));

    /// <summary>
    /// LoadArrow ends in FullDraw, BowDrawn holds it and FireArrow starts from it, so the arms
    /// don't jump between them. FireArrow ends in Raised, but with the right arm of Loosed, which
    /// has no string to hold any more.
    /// </summary>
    public static readonly Clip
        BowCarried = Held("Bow Carried", new(new(.24f, .92f, .1f), Left, Right * .4f + Back) { Curl = .4f },
            new(new(-.26f, .98f, .2f), Right, Left * .4f + Back)),
        LoadArrow = new Movement("Load Arrow", 1.15f)
        {
            Loose = .4f, Keys = [new(0, BowLow), new(.3f, AtQuiver), new(.62f, Nocking), new(.82f, Raised), new(1.15f, FullDraw)]
        },
        BowDrawn = new Movement("Bow Drawn", 3.2f, Loops: true) { Life = new() { Shiver = .15f }, Keys = [new(0, FullDraw)] },
        FireArrow = new Movement("Fire Arrow", .8f)
        {
            Loose = .3f, Keys = [new(0, FullDraw), new(.09f, Loosed), new(.45f, Loosed), new(.8f, Raised with { RightArm = Loosed.RightArm })]
        },
        BowFromBack = new Movement("Draw Bow", .8f)
        {
            Keys = [new(0, Pose.Standing),
                new(.32f, Archer(-14, new(new(.2f, .98f, .12f), Left, Right * .3f + Back), new(new(-.17f, 1.56f, -.12f), Right, Left + Up * .5f))),
                new(.8f, BowLow)],
        },
        BowToBack = new Movement("Holster Bow", .8f)
        {
            Keys = [new(0, BowLow),
                new(.42f, Archer(-14, new(new(.2f, .98f, .12f), Left, Right * .3f + Back), new(new(-.17f, 1.56f, -.12f), Right, Left + Up * .5f))),
                new(.8f, Pose.Standing)],
        };
}
