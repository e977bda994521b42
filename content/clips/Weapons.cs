/*
 * Blows with one-handed weapons, hammer, spear and a pair of knives, each running once from the
 * guard of its weapon and back to it. After the guard comes a key that draws back, then the
 * strike, the follow-through and the guard again, with a forward offset that grows or holds from
 * key to key where the blow takes a step. Five blows are kept as Movement fields, because Held
 * needs their keys to build the drawn-out versions. The clips at the end read those fields, so
 * they must stay below them.
 */
using static HollowHunt.Stances;

namespace HollowHunt;

// blows with what the hands hold: the body turns first, the arm follows, and the weapon comes last and goes on longest
public static partial class Clips
{
    /// <summary>From over the right shoulder down to the left hip.</summary>
    static readonly Movement chop = new("Chop", .92f)
    {
        Loose = .5f, Life = new() { Depth = 0 },
        Keys =
        [
            OneHand(0),
            new(.24f, Swung(new(.04f, -.09f, -.08f), 64, 0, -4))
            {
                // Drawn back: the hand is above and behind the right shoulder, the weapon points
                // backward, and the body is turned 64 to the right. DrawnChop holds this key, so a
                // change here alters both clips.
                Right = Armed(new(.3f, 1.6f, -.12f), new(.1f, .35f, -1), Right + Down * .3f), Left = Open(new(-.08f, 1.34f, .5f), Left * .5f + Down)
            },
            new(.37f, Swung(new(-.02f, -.15f, .12f), -8, 26, 4) with { RightArm = new() { ShoulderForward = 22, ShoulderUp = 6 } }, new(new(0, 0, .06f)))
            {
                // The body has come round from 64 to -8 in .13, and the hand is a full 1 ahead,
                // but the weapon still points upward and trails the arm. The last vector, down and
                // to the left, follows the way the blow is going.
                Right = Armed(new(.06f, 1.34f, 1), new(.1f, .6f, 1), Right * .6f + Down, new(-.5f, -1, .5f)),
                Left = Open(new(-.26f, 1.18f, .16f), Left + Back * .6f)
            },
            new(.47f, Swung(new(-.04f, -.2f, .14f), -46, 44, 6) with { RightArm = new() { ShoulderForward = 22 } }, new(new(0, 0, .08f)))
            {
                // The hand ends low on the left, at height .66 after 1.6, and now the weapon
                // points down as well.
                Right = Armed(new(-.42f, .66f, .62f), new(-.5f, -.7f, .4f), Right + Down * .4f, new(-.8f, -.2f, -.6f)),
                Left = Open(new(-.4f, 1.1f, -.08f), Left + Back * .6f)
            },
            new(.6f, Swung(new(-.04f, -.18f, .13f), -44, 36, 6) with { RightArm = new() { ShoulderForward = 18 } }, new(new(0, 0, .08f)))
            {
                // Almost the same place as at .47, with the hand up by just .06. This slow key
                // lets the blow run out; without it the arm would start back to the guard at once.
                Right = Armed(new(-.42f, .72f, .56f), new(-.6f, -.5f, .3f), Right + Down * .4f, new(-.8f, -.2f, -.6f)),
                Left = Open(new(-.36f, 1.12f, 0), Left + Back * .6f)
            },
            OneHand(.92f, new(0, 0, .1f)),
        ],
    };

    /// <summary>From the left shoulder across to the right, with the back of the hand ahead.</summary>
    public static readonly Clip Backhand = new Movement("Backhand", .88f)
    {
        Loose = .5f, Life = new() { Depth = 0 },
        Keys =
        [
            OneHand(0),
            new(.22f, Swung(new(-.04f, -.13f, .02f), -38, 14, 4) with { RightArm = new() { ShoulderForward = 26 } })
            {
                // The hand waits left of the middle with the body turned to -38 and the weapon
                // pointing back over that side. Unlike the other blows, this one has no forward
                // offset in its keys, so it ends where it began.
                Right = Armed(new(-.24f, 1.36f, .3f), new(-.6f, .5f, -.7f), Forward + Right * .5f + Down * .3f),
                Left = Open(new(-.3f, 1.12f, .12f), Left + Back * .4f)
            },
            new(.34f, Swung(new(.02f, -.15f, .1f), 16, 14))
            {
                // The hand has crossed to the right, .12, while the weapon still points left, -.7
                // sideways. That lag makes it whip round by the next key, where the same number is
                // .7.
                Right = Armed(new(.12f, 1.32f, .76f), new(-.7f, .15f, .8f), Right + Down * .6f, Right), Left = Open(new(-.3f, 1.1f, .2f), Left + Back * .4f)
            },
            new(.44f, Swung(new(.05f, -.14f, .05f), 66, 8))
            {
                // The body reaches its full turn of 66, from -38 at the start of the blow, and the
                // hand is out at .76.
                Right = Armed(new(.76f, 1.26f, .18f), new(.7f, .1f, .2f), Down + Back * .6f, Back + Right * .4f),
                Left = Open(new(-.16f, 1.16f, .4f), Left + Down * .5f)
            },
            new(.56f, Swung(new(.05f, -.13f, .04f), 66, 8))
            {
                // The body stays at 66 and the weapon goes on alone, from pointing slightly ahead,
                // .2, to behind, -.5.
                Right = Armed(new(.74f, 1.2f, .02f), new(.6f, .2f, -.5f), Down + Back * .6f, Back), Left = Open(new(-.14f, 1.2f, .42f), Left + Down * .5f)
            },
            OneHand(.88f),
        ],
    };

    /// <summary>Straight down, with a step and all the weight that one has.</summary>
    public static readonly Clip Cleave = new Movement("Cleave", 1.2f)
    {
        Loose = .5f, Life = new() { Depth = 0 },
        Keys =
        [
            OneHand(0),
            new(.34f, Swung(new(.03f, -.05f, -.1f), 40, -18, 0) with { RightArm = new() { ShoulderUp = 18 } })
                { Right = Armed(new(.16f, 1.86f, -.08f), new(0, -.1f, -1), Right + Forward * .8f), Left = Open(new(-.1f, 1.5f, .46f), Left * .5f + Down) },
            new(.49f, Swung(new(0, -.2f, .3f), -6, 40, 0) with
            {
                LeftLeg = Guarded.LeftLeg with { Foot = new(.05f, 0, .56f), Heel = 0 }, RightLeg = Guarded.RightLeg with { Heel = 42 },
                RightArm = new() { ShoulderForward = 18 }
            }, new(new(0, 0, .2f)))
            {
                // The strike falls together with the step: the left foot lands at .56 and the hand
                // drops from 1.86 to 1.32 while reaching 1.3 ahead. The foot has the same place in
                // this key and the next two; change them together, or it moves while the weight is
                // on it.
                Right = Armed(new(.04f, 1.32f, 1.3f), new(0, .5f, 1), Right * .5f + Down, Down + Forward * .4f),
                Left = Open(new(-.3f, 1.04f, .3f), Left + Back * .6f)
            },
            new(.59f, Swung(new(-.01f, -.3f, .32f), -18, 68, 0) with
            {
                LeftLeg = Guarded.LeftLeg with { Foot = new(.05f, 0, .56f), Heel = 0 }, RightLeg = Guarded.RightLeg with { Heel = 48 },
                RightArm = new() { ShoulderForward = 18 }
            }, new(new(0, 0, .26f)))
            {
                // The lowest point, with the hand at .48. The bend of 68, after -18 when the
                // weapon was raised, does more of this than the arm.
                Right = Armed(new(-.04f, .48f, 1.12f), new(-.1f, -.5f, .8f), Right + Back, Down + Back * .5f),
                Left = Open(new(-.4f, .96f, .1f), Left + Back * .6f)
            },
            new(.8f, Swung(new(-.01f, -.28f, .33f), -16, 62, 0) with
            {
                LeftLeg = Guarded.LeftLeg with { Foot = new(.05f, 0, .56f), Heel = 0 }, RightLeg = Guarded.RightLeg with { Heel = 48 },
                RightArm = new() { ShoulderForward = 18 }
            }, new(new(0, 0, .28f)))
            {
                // A heavy blow takes .21 to settle, and the hand comes up by .06 in that time. The
                // offset still grows, from .26 to .28, so the step doesn't stop dead before the
                // guard at .36.
                Right = Armed(new(-.03f, .54f, 1.08f), new(-.1f, -.4f, .8f), Right + Back, Down + Back * .5f),
                Left = Open(new(-.36f, .98f, .2f), Left + Back * .6f)
            },
            OneHand(1.2f, new(0, 0, .36f)),
        ],
    };

    /// <summary>A short blade, straight from the hip.</summary>
    static readonly Movement stab = new("Stab", .7f)
    {
        Loose = .4f, Life = new() { Depth = 0 },
        Keys =
        [
            OneHand(0),
            new(.16f, Swung(new(.04f, -.16f, -.07f), 58, 12))
            {
                // The blade points ahead already, so the stab needs no swing: the hand goes from
                // -.06 to 1 while the body turns from 58 to -30. The two keys after this one keep
                // the right hand in the same place, which lets the thrust stand for .08. DrawnStab
                // holds this key.
                Right = Armed(new(.3f, 1.02f, -.06f), new(-.1f, .3f, 1), Back + Right * .4f, Down), Left = Open(new(-.08f, 1.3f, .48f), Left * .5f + Down)
            },
            new(.28f, Swung(new(-.02f, -.19f, .2f), -30, 24) with
            {
                RightArm = new() { ShoulderForward = 26 }, LeftLeg = Guarded.LeftLeg with { Foot = new(.04f, 0, .36f), Heel = 0 }
            }, new(new(0, 0, .12f)))
                { Right = Armed(new(-.02f, .96f, 1), new(0, .1f, 1), Right * .6f + Down, Down), Left = Open(new(-.24f, 1.2f, .22f), Left + Back * .4f) },
            new(.36f, Swung(new(-.02f, -.2f, .21f), -32, 26) with
            {
                RightArm = new() { ShoulderForward = 26 }, LeftLeg = Guarded.LeftLeg with { Foot = new(.04f, 0, .36f), Heel = 0 }
            }, new(new(0, 0, .14f)))
                { Right = Armed(new(-.02f, .96f, 1), new(0, .1f, 1), Right * .6f + Down, Down), Left = Open(new(-.26f, 1.18f, .2f), Left + Back * .4f) },
            OneHand(.7f, new(0, 0, .16f)),
        ],
    };

    /// <summary>Two hands and a heavy head, from behind the back into the ground.</summary>
    public static readonly Clip HammerDown = new Movement("Hammer Down", 1.45f)
    {
        Loose = .6f, Life = new() { Depth = 0 },
        Keys =
        [
            Hammer(0),
            // it swings back low before it goes up
            Hafted(.22f, Swung(new(.05f, -.18f, -.04f), 56, 20), new(.42f, 1.0f, .06f), new(.8f, .3f, -.7f), Right + Back, Left + Down, OnHammer),
            Hafted(.5f, Swung(new(.02f, -.04f, -.1f), 30, -16), new(.12f, 1.78f, .0f), new(.1f, .1f, -1), Right + Forward * .6f,
                Left + Forward * .8f, OnHammer),
            Hafted(.68f, Swung(new(0, -.22f, .22f), 0, 44) with
            {
                LeftLeg = Guarded.LeftLeg with { Foot = new(.06f, 0, .48f), Heel = 0 }, RightLeg = Guarded.RightLeg with { Heel = 34 }
            }, new(.05f, 1.2f, 1.02f), new(0, .35f, 1), Right * .5f + Down, Left * .5f + Down, OnHammer, new(0, 0, .14f), Down),
            Hafted(.77f, Swung(new(0, -.36f, .2f), -6, 78) with
            {
                LeftLeg = Guarded.LeftLeg with { Foot = new(.06f, 0, .48f), Heel = 0 }, RightLeg = Guarded.RightLeg with { Heel = 36 }
            }, new(.04f, .46f, .9f), new(0, -.35f, 1), Right * .5f + Back, Left * .5f + Back, OnHammer, new(0, 0, .18f), Down),
            Hafted(1.0f, Swung(new(0, -.34f, .2f), -4, 74) with
            {
                LeftLeg = Guarded.LeftLeg with { Foot = new(.06f, 0, .48f), Heel = 0 }, RightLeg = Guarded.RightLeg with { Heel = 36 }
            }, new(.04f, .5f, .88f), new(0, -.3f, 1), Right * .5f + Back, Left * .5f + Back, OnHammer, new(0, 0, .2f), Down),
            Hammer(1.45f, new(0, 0, .28f)),
        ],
    };

    /// <summary>Round from the right, and it carries him on.</summary>
    static readonly Movement hammerSweep = new("Hammer Sweep", 1.3f)
    {
        Loose = .6f, Life = new() { Depth = 0 },
        Keys =
        [
            Hammer(0),
            Hafted(.34f, Swung(new(.07f, -.14f, -.08f), 88, 8, -4), new(.48f, 1.3f, -.14f), new(.4f, .35f, -1), Right + Back + Down * .3f,
                Down + Forward * .3f, OnHammer),
            Hafted(.53f, Swung(new(0, -.2f, .1f), 4, 20), new(.14f, 1.12f, .86f), new(.75f, .1f, .8f), Right + Down * .5f, Left + Down * .5f,
                OnHammer, new(0, 0, .06f), Left),
            Hafted(.65f, Swung(new(-.06f, -.19f, .1f), -66, 20, 4), new(-.5f, 1.16f, .6f), new(-1, .2f, .25f), Forward * .4f + Down, Left + Down, OnHammer,
                new(0, 0, .08f), Back + Left * .4f),
            Hafted(.8f, Swung(new(-.07f, -.17f, .08f), -78, 16, 4), new(-.62f, 1.3f, .3f), new(-.8f, .45f, -.6f), Forward * .4f + Down, Left + Down,
                OnHammer, new(0, 0, .08f), Back),
            Hammer(1.3f, new(0, 0, .1f)),
        ],
    };

    /// <summary>The point goes where the right foot goes.</summary>
    static readonly Movement spearThrust = new("Spear Thrust", .95f)
    {
        Loose = .4f, Life = new() { Depth = 0 },
        Keys =
        [
            Spear(0),
            Hafted(.22f, Behind with { Hips = new(-.03f, -.14f, -.12f), HipsTurn = new(4, -44, 0), Waist = new(6, -12, 0) }, new(-.06f, 1, .38f),
                new(.12f, .1f, 1), Right + Up * .2f, Left + Back, OnSpear, edge: Down),
            Hafted(.36f, Behind with
            {
                Hips = new(.02f, -.22f, .3f), HipsTurn = new(16, -14, 0), Waist = new(12, 6, 0), Chest = new(6, 6, 0), Arms = new() { ShoulderForward = 20 },
                RightLeg = Behind.RightLeg with { Foot = new(.04f, 0, .56f), Heel = 0 }, LeftLeg = Behind.LeftLeg with { Heel = 40 },
            }, new(.02f, 1, 1.02f), new(.02f, .06f, 1), Right + Up * .2f, Left + Down * .3f, OnSpear, new(0, 0, .2f), Down),
            Hafted(.46f, Behind with
            {
                Hips = new(.02f, -.23f, .31f), HipsTurn = new(16, -12, 0), Waist = new(12, 6, 0), Chest = new(6, 6, 0), Arms = new() { ShoulderForward = 20 },
                RightLeg = Behind.RightLeg with { Foot = new(.04f, 0, .56f), Heel = 0 }, LeftLeg = Behind.LeftLeg with { Heel = 40 },
            }, new(.02f, .99f, 1.02f), new(.02f, .05f, 1), Right + Up * .2f, Left + Down * .3f, OnSpear, new(0, 0, .24f), Down),
            Spear(.95f, new(0, 0, .3f)),
        ],
    };

    /// <summary>The long way round, at the height of the knees or the neck.</summary>
    public static readonly Clip SpearSweep = new Movement("Spear Sweep", 1.15f)
    {
        Loose = .5f, Life = new() { Depth = 0 },
        Keys =
        [
            Spear(0),
            Hafted(.3f, Behind with { Hips = new(.06f, -.15f, -.04f), HipsTurn = new(6, 30, 0), Waist = new(8, 18, 0), Chest = new(4, 14, 0) },
                new(.44f, 1.2f, .22f), new(1, .25f, -.2f), Right + Down + Back * .3f, Left + Down, OnSpear, edge: Forward),
            Hafted(.47f, Behind with { Hips = new(0, -.19f, .08f), HipsTurn = new(10, -26, 0), Waist = new(10, -8, 0), Chest = new(6, -6, 0) },
                new(.16f, 1.14f, .82f), new(.45f, .08f, 1), Right + Down, Left + Down, OnSpear, new(0, 0, .04f), Left),
            Hafted(.58f, Behind with { Hips = new(-.04f, -.18f, .08f), HipsTurn = new(10, -58, 0), Waist = new(10, -20, 0), Chest = new(6, -14, 0) }, new(-.3f,
                1.12f, .56f), new(-.9f, .05f, .6f), Forward + Right * .4f + Down * .6f, Left + Down + Back * .4f, OnSpear, new(0, 0, .05f), Back + Left),
            Hafted(.72f, Behind with { Hips = new(-.04f, -.17f, .07f), HipsTurn = new(10, -62, 0), Waist = new(10, -22, 0), Chest = new(6, -14, 0) }, new(-.36f,
                1.13f, .48f), new(-1, .08f, .4f), Forward + Right * .4f + Down * .6f, Left + Down + Back * .4f, OnSpear, new(0, 0, .05f), Back + Left),
            Spear(1.15f, new(0, 0, .06f)),
        ],
    };

    /// <summary>One knife after the other, from both sides.</summary>
    static readonly Movement twoCuts = new("Two Cuts", .95f)
    {
        Loose = .4f, Life = new() { Depth = 0 },
        Keys =
        [
            Knives(0),
            new(.15f, Swung(new(.04f, -.13f, -.04f), 54, 8)) { Right = Armed(new(.46f, 1.42f, .1f), new(.5f, .5f, -.6f), Right + Down), Left = LeftKnife },
            new(.27f, Swung(new(-.02f, -.16f, .1f), -20, 20, 4) with { RightArm = new() { ShoulderForward = 20 } }, new(new(0, 0, .05f)))
            {
                // The right hand cuts while the left is still up on its own side, waiting for its
                // turn. The pushed shoulder belongs to the cutting arm, and changes over to the
                // left one at .51.
                Right = Armed(new(-.06f, 1.3f, .74f), new(.3f, .3f, 1), Right + Down * .5f, Left + Down * .5f),
                Left = Armed(new(-.42f, 1.36f, .22f), new(-.4f, .6f, -.2f), Left + Down)
            },
            new(.37f, Swung(new(-.04f, -.17f, .1f), -44, 24, 4), new(new(0, 0, .08f)))
            {
                // This ends the first cut and draws back for the second: the right hand has
                // crossed to -.34, and the turn to -44 takes the left one out to -.56.
                Right = Armed(new(-.34f, 1.1f, .48f), new(-.8f, -.1f, .5f), Right + Forward * .5f + Down * .5f, Back + Left),
                Left = Armed(new(-.56f, 1.4f, .1f), new(-.6f, .5f, -.6f), Left + Down)
            },
            new(.51f, Swung(new(.02f, -.16f, .14f), 30, 20, -4) with { LeftArm = new() { ShoulderForward = 20 } }, new(new(0, 0, .12f)))
            {
                // The second cut, nearly the first one mirrored: the left hand passes the middle
                // at .04, where the right one passed at -.06. The turn from -44 to 30 drives it.
                Right = Armed(new(.1f, 1.06f, .36f), new(.2f, .3f, 1), Right + Down),
                Left = Armed(new(.04f, 1.3f, .82f), new(-.3f, .3f, 1), Left + Down * .5f, Right + Down * .5f)
            },
            new(.61f, Swung(new(.04f, -.16f, .13f), 58, 22, -4), new(new(0, 0, .14f)))
            {
                // The counterpart of the key at .37, with the left hand across at .34 and the body
                // at 58. The right knife is back near its own side, so the return to the guard is
                // short.
                Right = Armed(new(.26f, 1.04f, .2f), new(.2f, .5f, .8f), Right + Down + Back * .5f),
                Left = Armed(new(.34f, 1.08f, .5f), new(.8f, -.1f, .5f), Left + Forward * .5f + Down * .5f, Back + Right)
            },
            Knives(.95f, new(0, 0, .16f)),
        ],
    };

    /// <summary>Both knives at once, crossing before the chest and torn apart.</summary>
    public static readonly Clip TornApart = new Movement("Torn Apart", 1.05f)
    {
        Loose = .4f, Life = new() { Depth = 0 },
        Keys =
        [
            Knives(0),
            new(.26f, Swung(new(0, -.2f, -.06f), 20, 30))
            {
                // The arms are crossed: the right hand is at -.14 and the left at .14, each knife
                // leaning further to the side its hand has gone to. The left hand is .04 further
                // ahead, so the hands don't share one place as they pass.
                Right = Armed(new(-.14f, 1.16f, .38f), new(-.6f, .8f, 0), Right + Down), Left = Armed(new(.14f, 1.24f, .42f), new(.6f, .8f, 0), Left + Down)
            },
            new(.4f, Swung(new(0, -.14f, .24f), 10, 10) with
            {
                LeftLeg = Guarded.LeftLeg with { Foot = new(.05f, 0, .46f), Heel = 0 }, RightLeg = Guarded.RightLeg with { Heel = 36 }
            }, new(new(0, 0, .14f)))
            {
                // The hands are uncrossed and .86 ahead, at .2 to either side, but the knives
                // still lean inward and lag behind them. The left foot steps to .46 and keeps that
                // place for the next two keys.
                Right = Armed(new(.2f, 1.34f, .86f), new(-.4f, .3f, 1), Right + Down, Right),
                Left = Armed(new(-.2f, 1.34f, .86f), new(.4f, .3f, 1), Left + Down, Left)
            },
            new(.52f, Swung(new(0, -.12f, .24f), 10, -10) with
            {
                LeftLeg = Guarded.LeftLeg with { Foot = new(.05f, 0, .46f), Heel = 0 }, RightLeg = Guarded.RightLeg with { Heel = 36 }
            }, new(new(0, 0, .18f)))
            {
                // Torn open: the hands go from .2 to .72 on either side and the knives now point
                // outward. The bend changes from 10 to -10, so the chest opens with the arms.
                Right = Armed(new(.72f, 1.3f, .3f), new(.8f, .1f, .3f), Down + Back, Back + Right),
                Left = Armed(new(-.72f, 1.3f, .36f), new(-.8f, .1f, .3f), Down + Back, Back + Left)
            },
            new(.66f, Swung(new(0, -.13f, .23f), 12, -6) with
            {
                LeftLeg = Guarded.LeftLeg with { Foot = new(.05f, 0, .46f), Heel = 0 }, RightLeg = Guarded.RightLeg with { Heel = 34 }
            }, new(new(0, 0, .2f)))
            {
                // Lets the tear run out for .14: the hands sink by .08 and draw back a little, and
                // the bend eases from -10 to -6 before the guard.
                Right = Armed(new(.7f, 1.22f, .22f), new(.7f, .2f, .1f), Down + Back, Back),
                Left = Armed(new(-.7f, 1.22f, .28f), new(-.7f, .2f, .1f), Down + Back, Back)
            },
            Knives(1.05f, new(0, 0, .26f)),
        ],
    };

    /// <summary>
    /// The same blows under the names for use elsewhere. Here they are typed as Clip, so Held,
    /// which takes a Movement, is called on the fields in small letters instead. If this line stood
    /// above one of those fields, it would pick up a value not yet set.
    /// </summary>
    public static readonly Clip Chop = chop, Stab = stab, HammerSweep = hammerSweep, SpearThrust = spearThrust, TwoCuts = twoCuts;

    /// <summary>Blows for which the weapon is held up for a while before it comes.</summary>
    public static readonly Clip DrawnChop = chop.Held(), DrawnStab = stab.Held(), DrawnSweep = hammerSweep.Held(), DrawnThrust = spearThrust.Held(),
        DrawnCuts = twoCuts.Held();

    /// <summary>
    /// Makes a slower version of a blow by stretching the time between drawing back and striking.
    /// It takes the second key for the drawn-back one, so a blow handed to it needs at least two
    /// keys, in that order. HammerDown wouldn't do as it stands: its second key is the low swing,
    /// and the hammer goes up in the third. In TwoCuts just the wait before the first cut grows;
    /// the second still follows .24 after it.
    /// </summary>
    static Clip Held(this Movement blow)
    {
        // he sinks into it, and doesn't stand there like a picture
        var back = blow.Keys[1];
        // The end of the wait: the drawn-back key once more, Later after its old time, with the
        // hips .05 lower and .05 further back. For the spear, Hips of (-.03, -.14, -.12) become
        // (-.03, -.19, -.17). What the hands hold is kept from the key, so the body moves under
        // them during the wait.
        var deeper = back with { Time = back.Time + Later, Pose = back.Pose with { Hips = back.Pose.Hips + new Vector3(0, -.05f, -.05f) } };
        // The first key stays, drawing back takes .1 longer, and the rest moves by Later, as does
        // Length. The spear thrust gets keys at 0, .32, .22 + Later, .36 + Later, .46 + Later and
        // .95 + Later, so the strike still comes .14 after the wait, as fast as before. The times
        // stay in order as long as Later is more than .1. "with" makes a copy, so the quick blow
        // keeps its own keys, and Loose and Life carry over.
        return blow with
        {
            Name = $"Drawn {blow.Name}", Length = blow.Length + Later,
            Keys = [blow.Keys[0], back with { Time = back.Time + .1f }, deeper, .. blow.Keys[2..].Select(key => key with { Time = key.Time + Later })],
        };
    }
}
