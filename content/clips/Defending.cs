/*
 * Makes the clips for blocking, parrying and evading, for being hit or knocked down, and for
 * drawing weapons and putting them away. Kept makes the looping blocks, and Struck lays a short
 * push over the first pose of one. The rest are lists of keys; where the body travels, a key also
 * has a way, which says how far it has come, and the pose has to be moved along with it.
 * HitFromLeft and the two Keep clips are worked out from other movements, so they follow each
 * change to those, and the movements have to stand above them.
 */
using static HollowHunt.Poses;
using static HollowHunt.Stances;

namespace HollowHunt;

// what keeps blows away, what comes of those that arrive, and how weapons come to hand
public static partial class Clips
{
    /// <summary>Held while the character goes on standing or walking: a heavy breath moves it.</summary>
    static Clip Kept(string name, Pose pose, Handhold right, Handhold left) => new Movement(name, 1.8f, Loops: true)
    {
        Life = new() { Breaths = 33 },
        Keys =
        [
            new(0, pose) { Right = right, Left = left },
            new(.9f, pose with { Chest = pose.Chest + new Vector3(2, 0, 0) })
            {
                // The hands have holds of their own, apart from the pose, so the breath has to be
                // given to them as well. They sink by slightly different amounts, which keeps them
                // from moving as one piece. This key lies at half of the 1.8 s, so the loop goes
                // there and back evenly.
                Right = At(right, new(0, -.012f, .006f)), Left = At(left, new(0, -.014f, .004f))
            },
        ],
    };

    /// <summary>
    /// Bends everything from the waist to the head and draws up the shoulders, but leaves hips and
    /// legs as in standing. BlockBare uses it like that; OnGuard puts the legs of Guarded under it
    /// for the blocks with something in hand.
    /// </summary>
    static readonly Pose Ducked = Pose.Standing with
    {
        Waist = new(14, 0, 0), Chest = new(12, 0, 0), Neck = new(10, 0, 0), Head = new(6, 0, 0), HeadSteady = .55f,
        Arms = new() { ShoulderUp = 14, ShoulderForward = 14 }
    };

    /// <summary>Ducked on a fighter's feet, with the left one ahead: where the hands are depends on the hips.</summary>
    static readonly Pose OnGuard = Ducked with
    {
        Hips = Guarded.Hips, HipsTurn = Guarded.HipsTurn, LeftLeg = Guarded.LeftLeg, RightLeg = Guarded.RightLeg
    };

    /// <summary>
    /// The right hand comes first and the left second, as Kept takes them. The left hand of
    /// BlockArmed is placed by its own numbers and not by the weapon, so whoever moves the weapon
    /// has to move that hand too. The same goes for BlockBare, where the left fist is .04 lower and
    /// .04 further ahead than the right.
    /// </summary>
    public static readonly Clip
        /// <summary>Both forearms before the face.</summary>
        BlockBare = Kept("Block Bare", Ducked, Fist(new(.075f, 1.54f, .31f), Back + Left * .3f, Down + Right * .25f),
            Fist(new(-.075f, 1.5f, .35f), Back + Right * .3f, Down + Left * .25f)),
        /// <summary>The weapon across, one hand behind its far end.</summary>
        BlockArmed = Kept("Block Armed", OnGuard with { Chest = new(8, -6, 0) }, Armed(new(.25f, 1.46f, .36f), new(-1, .3f, .1f), Right + Down,
            Up + Forward * .3f), new Handhold(new(-.17f, 1.5f, .32f), Forward + Up * .3f, Left + Down) { Curl = .3f }),
        /// <summary>The head behind the shield, which looks where the forearm points; the weapon ready beside it.</summary>
        BlockShield = Kept("Block Shield", OnGuard with { Waist = new(8, -3, 0), Chest = new(6, -3, 0) }, Armed(new(.32f, 1.2f, .12f), new(0, 1, .1f),
            Right * .6f + Back), new Handhold(new(-.12f, 1.36f, .5f), Down, Down + Left * .1f) { Bent = 35 });

    /// <summary>A blow drives the arms and the chest behind them back.</summary>
    public static Clip Struck(Clip block) => new($"{block.Name} Struck", .4f, false, time =>
    {
        // The pose is read at 0 whatever the time, so the push works on a block that holds still
        // and not on one that breathes.
        var pose = block.At(0);
        // at its farthest after a fifth of the time
        float share = time / .4f, gives = 12.2f * share * MathF.Pow(1 - share, 4);
        // The factor 12.2 makes the peak almost exactly 1: at .08 s share is .2, and .2 * .8^4 *
        // 12.2 = .999. The numbers here are therefore the farthest that each part goes. At 0 and
        // at .4 s gives is 0, so the clip begins and ends in the block itself. This holds only for
        // times from 0 to .4; past the end the even power would make the push grow again.
        pose.Waist += new Vector3(-13, 5, 0) * gives;
        pose.Chest += new Vector3(-9, 6, 0) * gives;
        // The head goes against the waist and chest, which tip back by 22 together, so it makes up
        // for about half of that.
        pose.Head += new Vector3(12, 0, 0) * gives;
        pose.LeftArm.Elbow += 9 * gives;
        pose.RightArm.Elbow += 9 * gives;
        return pose;
    });

    /// <summary>Beats the other's weapon aside, and leaves him open.</summary>
    public static readonly Clip Parry = new Movement("Parry", .62f)
    {
        Loose = .3f, Life = new() { Depth = 0 },
        Keys =
        [
            OneHand(0),
            new(.08f, Swung(new(.03f, -.12f, -.03f), 48, 8)) { Right = Armed(new(.36f, 1.26f, .24f), new(.3f, 1, .1f), Right + Down), Left = FreeHand },
            new(.17f, Swung(new(-.02f, -.13f, .06f), 2, 12))
            {
                // The weapon is farthest ahead here, at .56, and passes the middle of the body. It
                // has come from .36 on the right to -.04 in .09 s, the fastest stretch of the
                // clip.
                Right = Armed(new(-.04f, 1.44f, .56f), new(-.3f, 1, .3f), Right * .6f + Down, Left), Left = Open(new(-.26f, 1.2f, .24f), Left + Back * .4f)
            },
            new(.27f, Swung(new(-.03f, -.13f, .06f), -14, 12))
            {
                // Follows through: another .18 to the left while the hand already comes back from
                // .56 to .46. OneHand then has the remaining .35 s to bring back the stance in
                // which the clip began.
                Right = Armed(new(-.22f, 1.42f, .46f), new(-.7f, .8f, .1f), Right * .6f + Down, Left + Back * .4f),
                Left = Open(new(-.3f, 1.16f, .2f), Left + Back * .4f)
            },
            OneHand(.62f),
        ],
    };

    /// <summary>Off the line of a blow: low, on both feet, and hands up again.</summary>
    static Clip Evade(string name, Vector3 way) => new Movement(name, .62f)
    {
        Loose = .4f, Life = new() { Depth = 0 },
        Keys =
        [
            Guard(0),
            new(.1f, Evading(way * .12f, -.24f, way) with { HipsTurn = new(10 - way.Z * 8, 30, way.X * 6) }, new(way * .04f))
            {
                // The hips lead with .12 of the way while the hands only sink by .1, so the body
                // starts before the fists follow. From the next key on, the hands need their share
                // of the way added, since their holds do not move with the hips.
                Right = At(RightFist, new(0, -.1f, 0)), Left = At(LeftFist, new(0, -.1f, 0))
            },
            new(.27f, Evading(way * .66f, -.2f, way) with
            {
                LeftLeg = Guarded.LeftLeg with { Foot = new Vector3(.08f, 0, .2f) + Outwards(way * .5f, -1) + Up * (way.X > 0 ? 0 : .09f), Heel = 20 },
                RightLeg = Guarded.RightLeg with { Foot = new Vector3(.1f, 0, -.2f) + Outwards(way * .5f, 1) + Up * (way.X > 0 ? .09f : .04f), Heel = 26 },
            }, new(way * .6f)) { Right = At(RightFist, way * .6f + Down * .08f), Left = At(LeftFist, way * .6f + Down * .08f) },
            new(.4f, Guarded.After(new(way * .96f)) with { Hips = way * .98f + Down * .24f, Waist = new(18, 4, -way.X * 8) }, new(way * .94f))
            {
                // Hips, hands and the way of the key are almost there, at .98, .96 and .94, and
                // all reach the full way in the last key. The body is still low here, so he lands
                // first and rises afterwards.
                Right = At(RightFist, way * .96f + Down * .12f), Left = At(LeftFist, way * .96f + Down * .12f)
            },
            Guard(.62f, way),
        ],
    };

    /// <summary>
    /// The height of the hips given is thrown away and low put in its place, so only their X and Z
    /// count. The trunk tilts by the way: for 1.05 to the right the waist gets -10.5 and the chest
    /// -6.3, to the left the same with a plus. Going back by 1.15 bends the waist to 16 + 4.6 =
    /// 20.6.
    /// </summary>
    static Pose Evading(Vector3 hips, float low, Vector3 way) =>
        Guarded with { Hips = hips with { Y = low }, Waist = new(16 - way.Z * 4, 4, -way.X * 10), Chest = new(8, 2, -way.X * 6) };
    /// <summary>
    /// The X of a foot counts outwards from its own side, so one way means opposite signs for the
    /// two legs. For half of the way to the left, X = -.525, the left foot gets +.525 and the right
    /// -.525. Y and Z stay as they are.
    /// </summary>
    static Vector3 Outwards(Vector3 way, int side) => way with { X = way.X * side };

    /// <summary>
    /// The vector is where the clip ends, and hips, hands, feet and tilt are all worked out from
    /// it, so changing it is enough to change the distance. X also decides which foot is lifted
    /// higher: only a way to the right lifts the right foot more, while going back, with X = 0,
    /// lifts the left one like going left.
    /// </summary>
    public static readonly Clip EvadeBack = Evade("Evade Back", new(0, 0, -1.15f)), EvadeLeft = Evade("Evade Left", new(-1.05f, 0, -.1f)),
        EvadeRight = Evade("Evade Right", new(1.05f, 0, -.1f));

    // whoever is hit answers with all of his body: first what was hit, then what carries it, then a foot that catches him

    /// <summary>In the face.</summary>
    public static readonly Clip HitHigh = new Movement("Hit High", .85f)
    {
        Loose = 1.2f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Wary),
            new(.07f, Wary with
            {
                Hips = new(0, -.05f, -.06f), HipsTurn = new(-10, -10, 0), Waist = new(-10, 6, 3), Chest = new(-12, 8, 3), Neck = new(-24, 10, 0),
                Head = new(-26, 14, 8), HeadSteady = 0, Jaw = 18,
                LeftArm = new() { Out = 34, Forward = 40, Elbow = 66, Spread = 8 }, RightArm = new() { Out = 40, Forward = 24, Elbow = 54, Spread = 8 },
            }),
            new(.24f, Wary with
            {
                Hips = new(.02f, -.13f, -.3f), HipsTurn = new(-8, -10, 0), Waist = new(4, 4, 3), Chest = new(6, 6, 3), Neck = new(-4, 6, 0),
                Head = new(-4, 8, 6), HeadSteady = .2f, Jaw = 10,
                RightLeg = Wary.RightLeg with { Foot = new(.07f, 0, -.44f) }, LeftLeg = Wary.LeftLeg with { Heel = -10 },
                LeftArm = new() { Out = 30, Forward = 60, Elbow = 80 }, RightArm = new() { Out = 44, Forward = 6, Elbow = 50 },
            }, new(new(0, 0, -.14f))),
            new(.46f, (Wary with
            {
                Hips = new(.01f, -.16f, .02f), Waist = new(20, 4, 0), Head = new(12, 4, 0), HeadSteady = .3f,
                RightLeg = Wary.RightLeg with { Foot = new(.06f, 0, -.2f) }
            }).After(new(new(0, 0, -.24f))), new(new(0, 0, -.24f))),
            new(.85f, Wary.After(new(new(0, 0, -.26f))), new(new(0, 0, -.26f))),
        ],
    };

    /// <summary>In the belly: folds over it.</summary>
    public static readonly Clip HitLow = new Movement("Hit Low", 1.05f)
    {
        Loose = 1.2f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Wary),
            new(.09f, Wary with
            {
                Hips = new(0, -.1f, -.16f), HipsTurn = new(30, -10, 0), Waist = new(34, 4, 0), Chest = new(16, 4, 0), Neck = new(4, 0, 0),
                Head = new(-12, 0, 0), HeadSteady = 0, Jaw = 26,
                Arms = new() { Out = 16, Forward = 66, Elbow = 40, Spread = 8, ShoulderForward = 20 }, LeftLeg = Wary.LeftLeg with { Heel = 0 },
            }),
            new(.3f, Wary with
            {
                Hips = new(0, -.24f, -.2f), HipsTurn = new(40, -8, 0), Waist = new(36, 4, 0), Chest = new(16, 2, 0), Neck = new(10, 0, 0), Head = new(12, 0, 0),
                HeadSteady = 0, Jaw = 20,
                RightLeg = Wary.RightLeg with { Foot = new(.06f, 0, -.3f) }, LeftArm = new() { Out = 4, Forward = 42, Elbow = 104, Twist = 40, Palm = 40 },
                RightArm = new() { Out = 6, Forward = 36, Elbow = 104, Twist = 44, Palm = 40 },
            }, new(new(0, 0, -.1f))),
            new(.62f, Wary with
            {
                Hips = new(0, -.2f, -.16f), HipsTurn = new(32, -8, 0), Waist = new(30, 4, 0), Chest = new(14, 2, 0), Neck = new(8, 0, 0), Head = new(6, 0, 0),
                HeadSteady = .2f, Jaw = 12,
                RightLeg = Wary.RightLeg with { Foot = new(.06f, 0, -.3f) }, LeftArm = new() { Out = 4, Forward = 40, Elbow = 104, Twist = 40, Palm = 40 },
                RightArm = new() { Out = 12, Forward = 30, Elbow = 80 },
            }, new(new(0, 0, -.13f))),
            new(1.05f, Wary.After(new(new(0, 0, -.16f))), new(new(0, 0, -.16f))),
        ],
    };

    /// <summary>On the right side of the head: goes where it is sent.</summary>
    static readonly Movement sideways = new("Hit From Right", .9f)
    {
        Loose = 1.2f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Wary),
            new(.08f, Wary with
            {
                Hips = new(-.07f, -.07f, -.02f), HipsTurn = new(4, -20, 8), Waist = new(2, -12, 12), Chest = new(2, -16, 12), Neck = new(2, -22, 12),
                Head = new(4, -34, 18), HeadSteady = 0, Jaw = 18,
                RightArm = new() { Out = 50, Forward = 24, Elbow = 50, Spread = 8 }, LeftArm = new() { Out = 26, Forward = 4, Elbow = 40, Spread = 8 },
            }),
            new(.27f, Wary with
            {
                Hips = new(-.22f, -.16f, -.02f), HipsTurn = new(12, -34, 4), Waist = new(16, -10, 6), Chest = new(8, -10, 4), Neck = new(10, -10, 4),
                Head = new(12, -14, 8), HeadSteady = .1f, Jaw = 10,
                LeftLeg = Wary.LeftLeg with { Foot = new(.34f, 0, .06f) }, RightLeg = Wary.RightLeg with { Heel = 26 },
                RightArm = new() { Out = 30, Forward = 54, Elbow = 60 }, LeftArm = new() { Out = 44, Forward = 20, Elbow = 50 },
            }, new(new(-.12f, 0, 0))),
            new(.5f, (Wary with
            {
                Hips = new(.04f, -.15f, 0), Waist = new(18, 0, 2), Head = new(8, -6, 4), HeadSteady = .3f,
                RightLeg = Wary.RightLeg with { Foot = new(.12f, 0, -.1f) }
            }).After(new(new(-.22f, 0, 0))), new(new(-.2f, 0, 0))),
            new(.9f, Wary.After(new(new(-.22f, 0, 0))), new(new(-.22f, 0, 0))),
        ],
    };

    /// <summary>
    /// HitFromLeft mirrors each pose and turns round the X of its way, so that the body drifts to
    /// .22 instead of -.22. The keys are made anew from time, pose and place only. Turns of the way
    /// and holds of the hands are not carried over; sideways has neither, and anyone who adds them
    /// there has to add them here as well.
    /// </summary>
    public static readonly Clip HitFromRight = sideways,
        HitFromLeft = (sideways with
        {
            Name = "Hit From Left", Keys = [.. sideways.Keys.Select(k => new Key(k.Time, k.Pose.Mirrored, new(k.Way.Place with { X = -k.Way.Place.X })))]
        }).ToClip();

    /// <summary>
    /// The hips lie .62 behind the start, the same distance as in the ways of the last three keys
    /// of KnockedBack. The two belong together: if only one is changed, the body no longer lies
    /// where the clip says it has come to.
    /// </summary>
    static readonly Pose Thrown = OnBack with { Hips = new(0, -.87f, -.62f) };

    /// <summary>Off his feet and onto the back. He lies there until he gets up.</summary>
    public static readonly Clip KnockedBack = new Movement("Knocked Back", 1.1f)
    {
        Loose = 1.4f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Wary),
            new(.09f, Wary with
            {
                Hips = new(0, -.06f, -.16f), HipsTurn = new(8, -8, 0), Waist = new(26, 0, 4), Chest = new(14, 0, 4), Neck = new(10, 0, 0), Head = new(14, 0, 6),
                HeadSteady = 0, Jaw = 24,
                LeftLeg = new() { FootOut = 8, Foot = new(.04f, 0, .13f), Heel = -18 },
                RightLeg = new() { FootOut = 20, Foot = new(.05f, .03f, -.02f), Heel = -10 },
                Arms = new() { Out = 26, Forward = 80, Elbow = 20, Spread = 12, ShoulderForward = 20 },
            }),
            new(.27f, OnBack with
            {
                Hips = new(0, -.34f, -.46f), HipsTurn = new(-38, 0, 0), Waist = new(26, 0, 4), Neck = new(22, 0, 0), Head = new(14, 0, 0), Jaw = 20,
                LeftLeg = new() { Free = 1, Raise = 62, Bend = 22, Spread = 10, Point = 6 },
                RightLeg = new() { Free = 1, Raise = 50, Bend = 46, Spread = 12, Point = 10 },
                LeftArm = new() { Out = 62, Forward = 60, Elbow = 24, Spread = 12 }, RightArm = new() { Out = 70, Forward = 44, Elbow = 30, Spread = 12 },
            }, new(new(0, 0, -.2f))),
            new(.44f, Thrown with
            {
                Hips = new(0, -.85f, -.6f), HipsTurn = new(-72, 0, 0), Waist = new(14, 0, 2), Neck = new(16, 0, 0), Head = new(6, 6, 0), Jaw = 14,
                LeftLeg = new() { Free = 1, Raise = 58, Bend = 40, Spread = 12, Point = 20 },
                RightLeg = new() { Free = 1, Raise = 66, Bend = 70, Spread = 12, Point = 15 },
                LeftArm = new() { Out = 84, Forward = 20, Twist = -40, Elbow = 30, Spread = 10 },
                RightArm = new() { Out = 78, Forward = 16, Elbow = 40, Spread = 10 },
            }, new(new(0, 0, -.5f))),
            new(.58f, Thrown with
            {
                HipsTurn = new(-90, 0, 0), Neck = new(-6, 0, 0), Head = new(-10, 10, 0), LeftLeg = OnBack.LeftLeg with { Raise = 26, Bend = 20 },
                RightLeg = OnBack.RightLeg with { Raise = 50, Bend = 74 }
            }, new(new(0, 0, -.62f))),
            new(.74f, Thrown with { Hips = new(0, -.86f, -.64f), Neck = new(12, 4, 0), LeftLeg = OnBack.LeftLeg with { Raise = 8, Bend = 12 } },
                new(new(0, 0, -.62f))),
            new(1.1f, Thrown, new(new(0, 0, -.62f))),
        ],
    };

    /// <summary>Turned by the blow, and down onto the face.</summary>
    public static readonly Clip KnockedRound = new Movement("Knocked Round", 1.25f)
    {
        Loose = 1.4f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Wary),
            new(.1f, Wary with
            {
                Hips = new(-.05f, -.07f, 0), HipsTurn = new(4, -34, 6), Waist = new(4, -22, 8), Chest = new(4, -22, 8), Neck = new(4, -18, 8),
                Head = new(6, -26, 12), HeadSteady = 0, Jaw = 20,
                RightArm = new() { Out = 60, Forward = 30, Elbow = 40, Spread = 10 }, LeftArm = new() { Out = 30, Forward = -10, Elbow = 40, Spread = 10 },
                RightLeg = Wary.RightLeg with { Heel = 30 },
            }),
            new(.36f, Wary with
            {
                Hips = new(-.2f, -.24f, .1f), HipsTurn = new(30, -64, 0), Waist = new(18, -8, 4), Chest = new(10, -8, 4), Neck = new(0, 0, 0),
                Head = new(-6, 0, 6), HeadSteady = .1f, Jaw = 16,
                LeftLeg = Wary.LeftLeg with { Foot = new(.12f, 0, .08f), FootOut = 50 },
                RightLeg = new() { Foot = new(-.16f, 0, .26f), FootOut = -50, Heel = 30 }, Arms = new() { Out = 40, Forward = 70, Elbow = 30, Spread = 12 },
            }, new(new(-.14f, 0, .04f))),
            new(.62f, OnBelly with
            {
                Hips = new(-.42f, -.62f, .16f), HipsTurn = new(62, -70, 0), Neck = new(-20, 6, 0), Head = new(-16, 10, 0),
                LeftLeg = new() { Free = 1, Raise = 24, Bend = 80, Spread = 8, Point = 50 },
                RightLeg = new() { Free = 1, Raise = 10, Bend = 70, Spread = 14, Point = 50 },
                Arms = new() { Out = 34, Forward = 104, Elbow = 50, Palm = 70, Wrist = -40, Spread = 12 },
            }, new(new(-.34f, 0, .1f))),
            new(.78f, OnBelly with
            {
                Hips = new(-.5f, -.85f, .19f), HipsTurn = new(90, -70, 0), Neck = new(-14, 10, 0), Head = new(-4, 24, 0),
                LeftLeg = OnBelly.LeftLeg with { Bend = 36 }, LeftArm = OnBelly.LeftArm with { Forward = 6 }
            }, new(new(-.46f, 0, .16f))),
            new(.94f, OnBelly with { Hips = new(-.51f, -.865f, .19f), HipsTurn = new(90, -70, 0) }, new(new(-.5f, 0, .18f))),
            new(1.25f, OnBelly with { Hips = new(-.51f, -.87f, .19f), HipsTurn = new(90, -70, 0) }, new(new(-.51f, 0, .19f), -70)),
        ],
    };

    /// <summary>
    /// The base of all keys for drawing and putting away. The legs are those of standing in each of
    /// them, so the feet stay where they are; the hands are placed by the holds of each key.
    /// </summary>
    static readonly Pose Reaching = Pose.Standing with { Arms = new() { ShoulderUp = 4 } };

    /// <summary>Over the right shoulder for what hangs on the back.</summary>
    static readonly Movement drawing = new("Draw From Back", .8f)
    {
        Loose = .4f, Life = new() { Depth = 0 },
        Keys =
        [
            new(0, Reaching)
            {
                // Both hands hang beside the hips. drawingFromHip takes this key as its first one
                // too, so both ways of drawing begin alike, and both Keep clips end here.
                Right = Armed(new(.27f, .86f, .1f), new(0, .5f, 1), Right * .4f + Back), Left = Open(new(-.27f, .88f, .06f), Left * .4f + Back)
            },
            new(.3f, Reaching with { Waist = new(4, 12, -4), Chest = new(-4, 12, -4), Head = new(4, 10, 0), RightArm = new() { ShoulderUp = 20 } })
            {
                // The hand is behind the shoulder, at -.12, and still half open with a Curl of .5.
                // The weapon points down and back, as it hangs.
                Right = Armed(new(.2f, 1.62f, -.12f), new(.1f, -1, -.6f), Up + Right * .5f + Forward * .3f) with { Curl = .5f },
                Left = Open(new(-.22f, 1, .24f), Left * .6f + Back)
            },
            new(.38f, Reaching with { Waist = new(4, 12, -4), Chest = new(-4, 12, -4), Head = new(2, 6, 0), RightArm = new() { ShoulderUp = 20 } })
            {
                // The same hold as in the key before, but without the half-open Curl: the hand
                // stays in place for .08 s and closes. If one of these two holds is moved, the
                // other has to go with it, or the hand slides while it grips.
                Right = Armed(new(.2f, 1.62f, -.12f), new(.1f, -1, -.6f), Up + Right * .5f + Forward * .3f), Left = Open(new(-.22f, 1, .24f), Left * .6f + Back)
            },
            new(.46f, Reaching with { Waist = new(5, 2, -2), Chest = new(0, 2, -2), RightArm = new() { ShoulderUp = 18 } })
            {
                // The highest point, 1.76. The weapon now points straight back, halfway between
                // hanging down and standing up, so it swings over behind the shoulder and not
                // through the body.
                Right = Armed(new(.24f, 1.76f, .1f), new(.1f, .1f, -1), Up * .4f + Right + Forward * .3f),
                Left = Open(new(-.21f, 1.03f, .26f), Left * .6f + Back)
            },
            new(.54f, Reaching with { Waist = new(6, -8, 0), Chest = new(4, -6, 0), RightArm = new() { ShoulderUp = 12, ShoulderForward = 10 } })
            {
                // The hand has come over the shoulder to .34 ahead, and the weapon points up. The
                // raised shoulder goes down step by step, from 20 through 18 and 12 to the 4 of
                // Reaching.
                Right = Armed(new(.24f, 1.62f, .34f), new(0, 1, -.2f), Right + Down * .5f), Left = Open(new(-.2f, 1.06f, .28f), Left * .6f + Back)
            },
            new(.8f, Reaching with { Waist = new(4, 0, 0) })
            {
                // Ready in front of the body. drawingFromHip ends with this same key at another
                // time, so whatever is changed here changes the end of both draws and the
                // beginning of both Keep clips.
                Right = Armed(new(.25f, 1.1f, .32f), new(-.1f, 1, .4f), Right * .5f + Down + Back * .4f), Left = Open(new(-.18f, 1.1f, .3f), Left * .5f + Down)
            },
        ],
    };

    /// <summary>Across the body for what hangs at the left hip.</summary>
    static readonly Movement drawingFromHip = new("Draw From Hip", .7f)
    {
        Loose = .4f, Life = new() { Depth = 0 },
        Keys =
        [
            drawing.Keys[0],
            new(.24f, Reaching with { Waist = new(9, -14, 0), Chest = new(7, -10, 0), Head = new(8, -12, 0) })
            {
                // The right hand crosses to the left side, at -.1, with the trunk turned after it,
                // and is half open. The left hand goes out and back to -.32 to make room.
                Right = Armed(new(-.1f, 1.02f, .16f), new(-.5f, .8f, .2f), Right * .8f + Down * .3f + Forward * .3f) with { Curl = .5f },
                Left = Open(new(-.32f, .98f, -.04f), Left + Back * .6f)
            },
            new(.32f, Reaching with { Waist = new(9, -14, 0), Chest = new(7, -10, 0), Head = new(8, -12, 0) })
            {
                // As over the shoulder, the hold is repeated for .08 s without the open Curl, so
                // that the hand closes before it pulls.
                Right = Armed(new(-.1f, 1.02f, .16f), new(-.5f, .8f, .2f), Right * .8f + Down * .3f + Forward * .3f),
                Left = Open(new(-.32f, .98f, -.04f), Left + Back * .6f)
            },
            new(.48f, Reaching with { Waist = new(5, 4, 0), Chest = new(3, 4, 0) })
            {
                // The weapon comes out forwards and to the right, .4 ahead, while the waist turns
                // back from -14 to 4. Only then does it sink to the shared last key.
                Right = Armed(new(.16f, 1.26f, .4f), new(-.3f, 1, .2f), Right + Down * .6f), Left = Open(new(-.24f, 1.04f, .2f), Left * .7f + Back)
            },
            drawing.Keys[^1] with { Time = .7f },
        ],
    };

    /// <param name="name">The same backwards.</param>
    static Clip Reversed(this Movement movement, string name) =>
        (movement with { Name = name, Keys = [.. movement.Keys.Reverse().Select(k => k with { Time = movement.Length - k.Time })] }).ToClip();

    /// <summary>
    /// Reversed puts a key at the length less its time, so in KeepWeapon the closed hand of .38
    /// comes at .42 and the open one of .3 at .5: he lets go where he would have gripped. This
    /// needs a length equal to the time of the last key, as .8 and .7 are here; otherwise the
    /// reversed clip would not begin at 0.
    /// </summary>
    public static readonly Clip DrawWeapon = drawing, KeepWeapon = drawing.Reversed("Keep On Back"), DrawFromHip = drawingFromHip,
        KeepAtHip = drawingFromHip.Reversed("Keep At Hip");
}
