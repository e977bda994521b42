/*
 * Builds looping clips for jets, gliding and free flight from a few base poses. A base pose goes
 * through Leaning, or straight on, to Hovers, which makes two keys of it. The base poses here are
 * properties, built anew at each reading, so they need no place in the order of static fields.
 */
namespace HollowHunt;

// in the air, carried by something: each leans to where he goes
public static partial class Clips
{
    /// <summary>
    /// The second key stands at half the time and none at the end, so the loop itself leads back to
    /// the first: Head First, at .7 seconds, has keys at 0 and .35.
    /// </summary>
    static Clip Hovers(string name, Pose pose, float seconds = 1.8f) => new Movement(name, seconds, Loops: true)
    {
        Loose = 2, Life = new() { Shiver = .6f },
        Keys =
        [
            new(0, pose), new(seconds / 2, pose with
            {
                Hips = pose.Hips + new Vector3(0, .025f, 0), HipsTurn = pose.HipsTurn + new Vector3(2, 0, 1.5f),
                LeftLeg = pose.LeftLeg with { Raise = pose.LeftLeg.Raise - 7, Bend = pose.LeftLeg.Bend + 8 },
                RightLeg = pose.RightLeg with { Raise = pose.RightLeg.Raise + 7, Bend = pose.RightLeg.Bend - 4 },
            })
        ],
    };

    /// <summary>
    /// Adds to the turn of the hips but replaces waist, neck and head, which together take back 82%
    /// of the lean ahead and 70% of the one aside. Jet Ahead tips the hips by 34 and the rest back
    /// by about 28, so he still looks ahead.
    /// </summary>
    static Pose Leaning(Pose pose, float ahead, float aside) => pose with
    {
        HipsTurn = pose.HipsTurn + new Vector3(ahead, 0, -aside), Waist = new(-ahead * .12f, 0, aside * .2f), Neck = new(-ahead * .35f, 0, aside * .3f),
        Head = new(-ahead * .35f, 0, aside * .2f)
    };

    static Pose OnJet => Hovering with
    {
        Arms = new() { Out = 34, Forward = 14, Elbow = 58, Palm = 60, Curl = .5f },
            RightLeg = new() { Free = 1, Raise = 2, Bend = 22, Spread = 6, Point = 46 }
    };

    /// <summary>On what pushes from the back.</summary>
    public static readonly Clip JetUp = Hovers("Jet Up", OnJet), JetAhead = Hovers("Jet Ahead", Leaning(OnJet, 34, 0)),
        JetBack = Hovers("Jet Back", Leaning(OnJet, -20, 0)), JetRight = Hovers("Jet Right", Leaning(OnJet, 6, 24)),
        JetLeft = Hovers("Jet Left", Leaning(OnJet, 6, -24));

    /// <summary>
    /// Waist, neck and head take back 48 of the 58 degrees. Leaning overwrites those three: for
    /// Glide Fast the hips come to 76 and the neck to -6.3.
    /// </summary>
    static Pose UnderWings => Stretched with
    {
        Hips = new(0, .1f, -.2f), HipsTurn = new(58, 0, 0), Waist = new(-4, 0, 0), Neck = new(-22, 0, 0), Head = new(-22, 0, 0),
        Arms = new() { Out = 14, Forward = 128, Elbow = 30, Palm = 80, Curl = .95f, ShoulderUp = 8 },
            Legs = new() { Free = 1, Spread = 3, Raise = 4, Bend = 14, Point = 50 }
    };

    /// <summary>By both hands on the bar, with the legs behind him.</summary>
    public static readonly Clip UnderSail = Hovers("Under Sail", UnderWings, 3), GlideFast = Hovers("Glide Fast", Leaning(UnderWings, 18, 0), 3),
        GlideSlowly = Hovers("Glide Slowly", Leaning(UnderWings, -34, 0), 3), GlideRight = Hovers("Glide Right", Leaning(UnderWings, 0, 26), 3),
        GlideLeft = Hovers("Glide Left", Leaning(UnderWings, 0, -26), 3);

    /// <summary>With his arms at his sides, as fast as he can fall.</summary>
    public static readonly Clip HeadFirst = Hovers("Head First", Stretched with
    {
        HipsTurn = new(136, 0, 0), Neck = new(-14, 0, 0), Head = new(-14, 0, 0), Arms = new() { Out = 16, Forward = -12, Elbow = 8, Palm = 40, Curl = .2f }
    }, .7f);

    public static readonly Clip FlyBack = Hovers("Fly Back", Leaning(Hovering, -26, 0)), FlyRight = Hovers("Fly Right", Leaning(Hovering, 8, 34)),
        FlyLeft = Hovers("Fly Left", Leaning(Hovering, 8, -34));
}
