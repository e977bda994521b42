/*
 * Builds the fighting clips: a guard that loops, five blows, and three of those blows again with a
 * long wind-up. A blow is a Movement with its keys in order of time: out of the guard, back,
 * through the strike, and into the guard again at its Length. Cross, uppercut and kick are kept as
 * Movement first, because Drawn copies their keys and puts a held pose among them; the same three
 * are then handed out as Clip. The static fields are set from top to bottom, so a blow has to
 * stand above whatever is made from it.
 */
using static HollowHunt.Stances;

namespace HollowHunt;

// hands and feet against somebody: every blow begins in a foot, and hip and shoulder are there before the fist
public static partial class Clips
{
    /// <summary>
    /// The keys are .4 apart and there is none at 1.6: with Loops set, that moment is the guard at
    /// 0 again, and the way back to it takes as long as the other steps. The hips sink to -.118 on
    /// either side and rise to -.095 between, so the weight goes over from foot to foot. It is the
    /// one clip of these with a Depth above 0; the blows set it to 0.
    /// </summary>
    public static readonly Clip GuardIdle = new Movement("Guard", 1.6f, Loops: true)
    {
        Life = new() { Breaths = 38, Depth = 1.2f },
        Keys =
        [
            Guard(0),
            new(.4f, Guarded with { Hips = new(.012f, -.118f, .01f) })
            {
                // At takes a small shift from where the guard holds the fist, here a centimetre or
                // two. Fist, further down, takes the whole place, with a height such as 1.42, so
                // numbers can't be moved from one to the other.
                Right = At(RightFist, new(.01f, -.02f, .015f)), Left = At(LeftFist, new(.01f, -.03f, .01f))
            },
            new(.8f, Guarded with { Hips = new(0, -.095f, 0) }) { Right = RightFist, Left = At(LeftFist, new(0, .01f, .02f)) },
            new(1.2f, Guarded with { Hips = new(-.012f, -.118f, -.015f) })
            {
                // The hips are now as far to the left as they were to the right at .4, but the
                // hands don't mirror that key: each has a shift of its own, so the two halves of
                // the loop don't look alike.
                Right = At(RightFist, new(-.01f, -.03f, 0)), Left = At(LeftFist, new(-.01f, -.015f, -.01f))
            },
        ],
    };

    /// <summary>The left fist, straight from the shoulder, with a short step.</summary>
    public static readonly Clip Jab = new Movement("Jab", .6f)
    {
        Loose = .3f, Life = new() { Depth = 0 }, Events = Told("Jab", 0.42f),
        Keys =
        [
            Guard(0),
            new(.1f, Guarded with { Hips = new(.02f, -.13f, -.05f), HipsTurn = new(6, 24, 0) })
            {
                // The left fist goes back by .1 and the hips by .05 before anything goes forward.
                // Without this key the blow would start straight out of the guard, with nothing to
                // gather from.
                Right = RightFist, Left = At(LeftFist, new(-.01f, -.03f, -.1f))
            },
            new(.23f, Guarded with
            {
                Hips = new(-.01f, -.15f, .17f), HipsTurn = new(10, 42, 0), Waist = new(8, 10, 0), Chest = new(6, 12, 3),
                LeftArm = new() { ShoulderUp = 18, ShoulderForward = 24 },
                LeftLeg = Guarded.LeftLeg with { Foot = new(.04f, 0, .36f), Heel = 0 }, RightLeg = Guarded.RightLeg with { Heel = 30 },
            }, new(new(0, 0, .1f)))
            {
                // The blow lands here, .13 after the wind-up: the fist is 1.1 ahead while the
                // front foot stands at .36. The Left before the equals sign is the key's hand, but
                // the Left inside the brackets is a direction, added to Down; the same goes for
                // Right.
                Right = At(RightFist, new(.01f, .02f, .1f)), Left = Fist(new(-.03f, 1.42f, 1.1f), Down + Right * .3f, Left + Down * .6f)
            },
            new(.3f, Guarded with
            {
                Hips = new(-.01f, -.15f, .18f), HipsTurn = new(10, 42, 0), Waist = new(8, 10, 0), Chest = new(6, 11, 3),
                LeftArm = new() { ShoulderUp = 18, ShoulderForward = 22 },
                LeftLeg = Guarded.LeftLeg with { Foot = new(.04f, 0, .36f), Heel = 0 }, RightLeg = Guarded.RightLeg with { Heel = 30 },
            }, new(new(0, 0, .14f)))
            {
                // Nearly the same pose .07 later, so that the eye can catch the straight arm. The
                // fist already gives way from 1.1 to 1.08 and the shoulder from 24 to 22, while
                // the body still travels on from .1 to .14. The guard that follows stands at .16,
                // so a jab ends that much further ahead than it began.
                Right = At(RightFist, new(.01f, .02f, .12f)), Left = Fist(new(-.03f, 1.41f, 1.08f), Down + Right * .3f, Left + Down * .6f)
            },
            Guard(.6f, new(0, 0, .16f)),
        ],
    };

    /// <summary>The right fist, with the whole right side behind it.</summary>
    static readonly Movement cross = new("Cross", .72f)
    {
        Loose = .3f, Life = new() { Depth = 0 }, Events = Told("Cross", 0.52f),
        Keys =
        [
            Guard(0),
            new(.13f, Guarded with { Hips = new(.04f, -.14f, -.06f), HipsTurn = new(6, 42, 0), Waist = new(8, 8, 0) })
            {
                // The hips turn to 42 and take the right fist back by .1. The next key has them at
                // -34, so 76 degrees of turn go into the blow within .15 seconds; a smaller angle
                // here makes it weaker to look at, even if the fist arrives at the same place.
                Right = At(RightFist, new(.06f, -.04f, -.1f)), Left = At(LeftFist, new(0, 0, .02f))
            },
            new(.28f, Guarded with
            {
                Hips = new(-.03f, -.15f, .12f), HipsTurn = new(14, -34, 0), Waist = new(10, -14, 0), Chest = new(8, -14, -3),
                RightArm = new() { ShoulderUp = 16, ShoulderForward = 26 },
                RightLeg = Guarded.RightLeg with { FootOut = 2, Heel = 46, Knee = -4 }, LeftLeg = Guarded.LeftLeg with { Heel = 0, Knee = 8 },
            }, new(new(0, 0, .06f))) { Right = Fist(new(0, 1.43f, 1.2f), Down + Left * .3f, Right + Down * .6f), Left = At(LeftFist, new(.02f, .02f, -.1f)) },
            new(.36f, Guarded with
            {
                Hips = new(-.03f, -.16f, .14f), HipsTurn = new(16, -38, 0), Waist = new(12, -16, 0), Chest = new(8, -16, -3),
                RightArm = new() { ShoulderUp = 16, ShoulderForward = 26 },
                RightLeg = Guarded.RightLeg with { FootOut = 0, Heel = 48, Knee = -4 }, LeftLeg = Guarded.LeftLeg with { Heel = 0, Knee = 8 },
            }, new(new(0, 0, .08f)))
            {
                // The fist stays 1.2 ahead but goes over the middle, from 0 to -.04, and sinks a
                // little, as hips, waist and chest turn a few degrees further. The left fist comes
                // back by .12 meanwhile, against the right one.
                Right = Fist(new(-.04f, 1.4f, 1.2f), Down + Left * .3f, Right + Down * .6f), Left = At(LeftFist, new(.02f, .02f, -.12f))
            },
            Guard(.72f, new(0, 0, .1f)),
        ],
    };

    /// <summary>The left fist from the side, with the elbow as high as the shoulder.</summary>
    public static readonly Clip Hook = new Movement("Hook", .78f)
    {
        Loose = .3f, Life = new() { Depth = 0 }, Events = Told("Hook", 0.58f),
        Keys =
        [
            Guard(0),
            new(.15f, Guarded with
            {
                Hips = new(-.05f, -.15f, .04f), HipsTurn = new(8, 2, 0), Waist = new(10, -10, 4), Chest = new(8, -8, 0),
                LeftLeg = Guarded.LeftLeg with { Heel = 0, Knee = 8 },
            }) { Right = At(RightFist, new(.04f, -.03f, .12f)), Left = Fist(new(-.36f, 1.3f, .28f), Right + Back * .3f, Left + Down * .3f + Back * .4f) },
            new(.29f, Guarded with
            {
                Hips = new(.02f, -.13f, .03f), HipsTurn = new(6, 58, 0), Waist = new(8, 14, 0), Chest = new(4, 14, 0),
                LeftArm = new() { ShoulderUp = 22, ShoulderForward = 16 },
                LeftLeg = Guarded.LeftLeg with { FootOut = -44, Heel = 30 }, RightLeg = Guarded.RightLeg with { Heel = 4, FootOut = 50 },
            }) { Right = At(RightFist, new(.02f, .02f, -.06f)), Left = Fist(new(-.12f, 1.47f, .54f), Down + Back * .3f, Left + Back * .2f + Up * .1f) },
            new(.39f, Guarded with
            {
                Hips = new(.04f, -.13f, 0), HipsTurn = new(6, 72, 0), Waist = new(8, 18, 0), Chest = new(4, 18, 0),
                LeftArm = new() { ShoulderUp = 20, ShoulderForward = 18 },
                LeftLeg = Guarded.LeftLeg with { FootOut = -56, Heel = 34 }, RightLeg = Guarded.RightLeg with { Heel = 0, FootOut = 50 },
            }) { Right = At(RightFist, new(.02f, .02f, -.08f)), Left = Fist(new(.16f, 1.44f, .44f), Down + Back * .5f, Left + Forward * .6f) },
            Guard(.78f),
        ],
    };

    /// <summary>The right fist from below, out of the legs.</summary>
    static readonly Movement uppercut = new("Uppercut", .85f)
    {
        Loose = .3f, Life = new() { Depth = 0 }, Events = Told("Uppercut", 0.64f),
        Keys =
        [
            Guard(0),
            new(.19f, Guarded with
            {
                Hips = new(.06f, -.26f, -.02f), HipsTurn = new(16, 46, 0), Waist = new(16, 8, -8), Chest = new(8, 6, -4),
                RightLeg = Guarded.RightLeg with { Heel = 8, Knee = 10 },
            }) { Right = Fist(new(.3f, .98f, .02f), Left + Up * .4f, Back + Right * .4f), Left = At(LeftFist, new(.04f, -.15f, .02f)) },
            new(.33f, Guarded with
            {
                Hips = new(-.01f, -.1f, .12f), HipsTurn = new(4, -16, 0), Waist = new(2, -12, 0), Chest = new(0, -10, 0),
                RightArm = new() { ShoulderUp = 14, ShoulderForward = 20 },
                RightLeg = Guarded.RightLeg with { FootOut = 8, Heel = 44 }, LeftLeg = Guarded.LeftLeg with { Heel = 0 },
            }, new(new(0, 0, .05f))) { Right = Fist(new(.05f, 1.34f, .5f), Back + Up * .2f, Down + Right * .2f), Left = At(LeftFist, new(0, 0, -.06f)) },
            new(.42f, Guarded with
            {
                Hips = new(-.02f, -.05f, .13f), HipsTurn = new(-4, -26, 0), Waist = new(-6, -14, 0), Chest = new(-4, -12, 0),
                RightArm = new() { ShoulderUp = 24, ShoulderForward = 18 },
                RightLeg = Guarded.RightLeg with { FootOut = 4, Heel = 52 }, LeftLeg = Guarded.LeftLeg with { Heel = 10 },
            }, new(new(0, 0, .07f)))
            {
                // The top of the blow. Over its three keys the fist climbs from .98 to 1.34 and
                // 1.72, while the hips rise from -.26 to -.1 and -.05 and turn from 46 to -26.
                // From the second key to this one it comes nearer again, from .5 to .42, so that
                // it ends going up and not ahead.
                Right = Fist(new(.02f, 1.72f, .42f), Back + Left * .2f, Forward + Down * .5f), Left = At(LeftFist, new(0, -.04f, -.1f))
            },
            Guard(.85f, new(0, 0, .08f)),
        ],
    };

    /// <summary>The right foot, straight into whoever is left: drives him away.</summary>
    static readonly Movement kick = new("Kick", 1.05f)
    {
        Loose = .3f, Life = new() { Depth = 0 }, Events = Told("Kick", 0.8f),
        Keys =
        [
            Guard(0),
            new(.17f, Guarded with
            {
                Hips = new(-.06f, -.13f, .1f), HipsTurn = new(10, 14, 0), LeftLeg = Guarded.LeftLeg with { Heel = 0, FootOut = 10 },
                RightLeg = Guarded.RightLeg with { Heel = 50, FootOut = 10 },
            }) { Right = At(RightFist, new(.04f, -.04f, .04f)), Left = At(LeftFist, new(0, 0, .04f)) },
            new(.31f, Guarded with
            {
                Hips = new(-.09f, -.05f, .13f), HipsTurn = new(-6, -8, 0), Waist = new(12, 4, 0), Chest = new(12, 4, 0),
                LeftLeg = Guarded.LeftLeg with { Heel = 0, FootOut = 24 },
                RightLeg = new() { Free = 1, Raise = 104, Bend = 118, Point = -10, Foot = new(.04f, .4f, .2f) },
            }) { Right = At(RightFist, new(.12f, -.08f, .02f)), Left = At(LeftFist, new(-.04f, -.02f, -.02f)) },
            new(.43f, Guarded with
            {
                Hips = new(-.08f, -.05f, .26f), HipsTurn = new(-24, -22, 0), Waist = new(8, 6, 0), Chest = new(10, 6, 0),
                LeftLeg = Guarded.LeftLeg with { Heel = 14, FootOut = 34 },
                RightLeg = new() { Free = 1, Raise = 72, Bend = 4, Point = -14, Foot = new(.04f, .8f, .8f) },
            }) { Right = Fist(new(.34f, 1.1f, .02f), Left, Back + Right * .5f), Left = At(LeftFist, new(-.04f, 0, -.06f)) },
            new(.52f, Guarded with
            {
                Hips = new(-.08f, -.05f, .27f), HipsTurn = new(-24, -22, 0), Waist = new(8, 6, 0), Chest = new(10, 6, 0),
                LeftLeg = Guarded.LeftLeg with { Heel = 14, FootOut = 34 },
                RightLeg = new() { Free = 1, Raise = 70, Bend = 8, Point = -14, Foot = new(.04f, .8f, .8f) },
            }) { Right = Fist(new(.34f, 1.08f, .0f), Left, Back + Right * .5f), Left = At(LeftFist, new(-.04f, 0, -.06f)) },
            new(.7f, Guarded with
            {
                Hips = new(-.07f, -.09f, .18f), HipsTurn = new(-2, 0, 0), LeftLeg = Guarded.LeftLeg with { Heel = 0, FootOut = 20 },
                RightLeg = new() { Free = 1, Raise = 66, Bend = 92, Point = 0, Foot = new(.04f, .3f, .2f) },
            }, new(new(0, 0, .05f))) { Right = At(RightFist, new(.08f, -.08f, .08f)), Left = At(LeftFist, new(0, -.02f, .04f)) },
            Guard(1.05f, new(0, 0, .1f)),
        ],
    };

    /// <summary>
    /// These stand below the three fields they read, since static fields are set in the order of
    /// the text. Drawn is called on the Movement fields and not on these, because it needs Keys,
    /// Length and a copy by "with".
    /// </summary>
    public static readonly Clip Cross = cross, Uppercut = uppercut, Kick = kick;

    /// <summary>A blow that is drawn back so far, and held there so long, that one can read it.</summary>
    /// <param name="from">The key after which it is drawn back.</param>
    static Clip Drawn(this Movement blow, int from, float longer, float over, Key drawn)
    {
        // Used for the clip and for its events alike, as each blow above gives one name to both.
        // Events has to be told anew: the copy would otherwise keep those with the name and time
        // of the quick blow.
        string name = $"Drawn {blow.Name}";
        // The key at from gives only its time; its pose is left out below and the drawn one comes
        // instead. It must be an index within Keys, and at least 1, or the clip would have no key
        // at its beginning.
        float begins = blow.Keys[from].Time;
        // For the cross, with from 1 and longer .45: the key at 0 stays, the one at .13 goes, and
        // the drawn pose stands at .31 and again at .58, which holds it for .27. The later keys
        // move from .28, .36 and .72 to .73, .81 and 1.17, which is also the new Length. From the
        // end of the hold to the strike it is .15, just as before from .13 to .28, so the blow
        // itself is as quick as ever.
        return blow with
        {
            Name = name, Length = blow.Length + longer, Events = Told(name, over + longer),
            Keys =
            [
                .. blow.Keys[..from], drawn with { Time = begins + longer * .4f }, drawn with { Time = begins + longer },
                .. blow.Keys[(from + 1)..].Select(key => key with { Time = key.Time + longer })
            ],
        };
    }

    /// <summary>Seconds by which blows that are drawn back come later.</summary>
    public const float Later = .45f;

    /// <summary>
    /// The third number of each call repeats the time that the blow gives to Told: .52, .64 and .8.
    /// Drawn can't read it from the blow, so change both together. The kick is drawn from key 2,
    /// since key 1 is only the step before the knee comes up; the other two have their wind-up in
    /// key 1. The 0 at the head of each drawn key doesn't count, because Drawn sets both times
    /// itself.
    /// </summary>
    public static readonly Clip
        /// <summary>The fist behind the ear, the other hand measures the distance.</summary>
        DrawnCross = cross.Drawn(1, Later, .52f, new(0, Guarded with
        {
            Hips = new(.07f, -.16f, -.17f), HipsTurn = new(-2, 62, 0), Waist = new(-4, 20, -4), Chest = new(-4, 16, -4), RightArm = new() { ShoulderUp = 20 },
            RightLeg = Guarded.RightLeg with { Heel = 0 }, LeftLeg = Guarded.LeftLeg with { Heel = 20 },
        }) { Right = Fist(new(.4f, 1.56f, -.26f), Forward + Left * .3f, Right + Up * .5f), Left = Open(new(-.14f, 1.34f, .4f), Left + Down) }),
        /// <summary>So low that the fist is beside the knee.</summary>
        DrawnUppercut = uppercut.Drawn(1, Later, .64f, new(0, Guarded with
        {
            Hips = new(.09f, -.42f, -.04f), HipsTurn = new(28, 56, 0), Waist = new(22, 10, -10), Chest = new(10, 8, -6), Neck = new(-14, 0, 0),
            RightLeg = Guarded.RightLeg with { Heel = 20, Knee = 14 },
        }) { Right = Fist(new(.44f, .66f, -.16f), Left + Up * .4f, Back + Right * .6f), Left = At(LeftFist, new(.02f, -.36f, .04f)) }),
        /// <summary>On one leg, leaning back.</summary>
        DrawnKick = kick.Drawn(2, Later, .8f, new(0, Guarded with
        {
            Hips = new(-.09f, -.04f, .02f), HipsTurn = new(-16, 0, 0), Waist = new(4, 4, 0), Chest = new(8, 4, 0),
            LeftLeg = Guarded.LeftLeg with { Heel = 0, FootOut = 24 },
            RightLeg = new() { Free = 1, Raise = 112, Bend = 128, Point = -10, Foot = new(.04f, .4f, .2f) },
        }) { Right = Fist(new(.3f, 1.24f, .02f), Left, Back + Right * .5f), Left = At(LeftFist, new(-.08f, .04f, -.06f)) });
}
