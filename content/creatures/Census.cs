using static Engine.Shape;

namespace HollowHunt;

/// <summary>A heap of forms that walks on two pencils, and a face with too many eyes. She counts whoever is at home.</summary>
public static class Census
{
    /// <summary>From chin to crown.</summary>
    const float High = .31f;

    public static readonly Creature Creature = new("The Census")
    {
        Description = "She counts. At twenty she knows all who aren't behind a shut door.",
        Rarity = RareType.Epic,
        Portrait = 1.25f,
        Proportions = new()
        {
            Size = 1.02f, AnkleHeight = .09f, LowerLeg = .76f, UpperLeg = .74f, HipWidth = .24f, Foot = .05f, Toes = .03f, Torso = .46f, Neck = .22f,
            Head = .3f, ShoulderWidth = .36f, UpperArm = .34f, LowerArm = .36f, Palm = .1f, Fingers = .13f
        },
        Stand = Clips.WriteDown, Walk = Prowls.Wade, Chase = Prowls.Wade with
        {
            Name = "Stride", Speed = 5.6f, Cycle = .74f, Ground = .3f, Halting = 0, Lift = .5f, Bounce = -.05f, Posture = Prowls.Crane.Posture
        },
        Greet = Clips.CountHim, Attack = Clips.Stamp, Kneels = Clips.Kneel, LooksIn = Clips.TickOff, Feels = Treads.Paper,
        Hangs = [new(Bone.Neck, .5f, 14)],
        Kills =
        [
            new(Catch.FromBehind, Clips.StampHim)
            {
                Begins = 12, Ends = 1, Light = new(.9f, .86f, 1), LitFrom = new(.05f, -.4f, .1f), Air = (new(.035f, .012f, .1f), .55f)
            },
            // from aside, as a bird looks at what it will pick up
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, Clips.AndOne)
            {
                Shows = new(Bone.Head, new(-.01f, .12f, .1f), .32f) { Turn = new(0, -38, 0) }, Begins = 10, Ends = .9f, Light = new(.9f, .95f, 1),
                LitFrom = new(-.3f, .1f, .05f), Air = (new(.004f, .004f, .008f), .6f)
            },
            new(Catch.Anywhere, Clips.Enter) { Looks = new(-70, 0, 0), Over = 180, Ends = .9f },
        ],
        Rhythm = new() { Cocks = .5f, Comes = [.7f, 1], Takes = .09f },
        Voice = new()
        {
            Pitch = 190, Length = 1.1f, Rough = .12f, Breath = .35f, Open = 0, Front = .6f,
            Pants = .55f, Hums = "A - A - A - B - -4", Beat = .3f, Calls = "A - A - A - A - B3", Stays = Nearby.Turns, Cry = Screams.Stamped
        },
        Tread = Treads.Paper,
        Temper = new()
        {
            Sight = 24, SureSight = 9, Hearing = .1f, Patience = 4, Gathers = .5f, Rage = .24f, Vague = 40, Counts = 20, Kneels = 2,
            Notices = static him => him.Metres < 7 || him.IsFound
        },
        Shape = Body,
    };

    static void Body(Sculpture body)
    {
        body.Corners = 46000;
        body.Hollows = new(.06f, .05f, .07f, .8f);
        Clay paper = new(new(.5f, .46f, .35f)) { Stuff = Stuff.Cloth, Blend = .006f, Glow = .2f, Spots = new(.26f, .18f, .1f, .6f), SpotSize = .14f };
        Clay carbon = new(new(.03f, .03f, .13f)) { Wet = .5f, Blend = .006f, Spots = new(.06f, .06f, .26f, .7f), SpotSize = .1f };
        Clay skin = new(new(.66f, .62f, .53f)) { Blend = .03f, Spots = new(.4f, .32f, .3f, .5f), SpotSize = .05f, Wet = .2f, Glow = .08f };
        Clay ink = new(new(.02f, .018f, .07f)) { Blend = .01f, Wet = .6f };
        body.Shirt(carbon with { Blend = .04f }, .6f);
        body.At(Bone.Hips).Add(carbon, Ball(new(0, .03f, 0), new Vector3(.16f, .13f, .14f)));
        body.BothSides(side =>
        {
            Pencil(side);
            side.Hand(skin, ink, .2f);
            Sleeve(side, paper, carbon);
        });
        Coat(body, paper, carbon);
        Register(body, paper);
        body.Throat(skin, .6f);
        Head(body.At(Bone.Head).In(High), skin, ink, paper, carbon);
    }

    /// <summary>Each leg has been sharpened, and writes with every step. By now more has been bitten off than painted.</summary>
    static void Pencil(Place side)
    {
        Clay paint = new(new(.075f, .08f, .06f)) { Wet = .25f, Blend = .004f, Glow = .1f, Spots = new(.2f, .17f, .11f, .45f), SpotSize = .16f };
        Clay bare = new(new(.36f, .3f, .21f)) { Stuff = Stuff.Wood, Blend = .004f, Glow = .12f, Spots = new(.15f, .1f, .06f, .7f), SpotSize = .05f };
        Clay brass = new(new(.3f, .24f, .13f)) { Wet = .4f, Blend = .002f, Glow = .06f, Spots = new(.08f, .1f, .07f, .7f), SpotSize = .03f };
        const float thick = .05f;
        Place thigh = side.At(Bone.LeftUpperLeg), shin = side.At(Bone.LeftLowerLeg);
        Vector3 knee = thigh.Tip(Bone.LeftUpperLeg), ankle = shin.Tip(Bone.LeftLowerLeg);
        var down = ankle.Normalized;
        float ground = side.Proportions.AnkleHeight * side.Proportions.Size;
        thigh.Add(paint, Cone(default, knee * .96f, thick, thick, .004f));
        thigh.Add(brass, Cone(knee * .9f, knee * .985f, thick * 1.14f, thick * 1.14f, .006f));
        shin.Add(brass, Cone(down * .012f, down * .07f, thick * 1.14f, thick * 1.14f, .006f));
        shin.Add(paint, Cone(down * .05f, ankle * .76f, thick, thick, .004f));
        // she chews them while she thinks
        for (int i = 0; i < 18; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            bool upper = i % 2 == 0;
            (upper ? thigh : shin).Carve(bare, Ball((upper ? knee * (.3f + .032f * i) : ankle * (.14f + .03f * i)) + new Vector3(sin, 0, cos) * (thick + .006f),
                new Vector3(.026f, .012f + .006f * (i % 3), .026f)).Turned(roll: i * 47));
        }
        shin.Add(bare, Cone(ankle * .73f, ankle + down * ground * .5f, thick * .98f, .017f, .002f));
        shin.Add(new(new(.03f, .03f, .035f)) { Blend = .002f, Wet = .7f },
            Cone(ankle + down * ground * .3f, ankle + down * ground * .97f, .022f, .004f, .002f));
    }

    /// <summary>Rolled forms, one in the other.</summary>
    static void Sleeve(Place side, Clay paper, Clay carbon)
    {
        foreach (var (bone, from, to) in (ReadOnlySpan<(Bone, float, float)>)[(Bone.LeftUpperArm, -.05f, .62f), (Bone.LeftUpperArm, .4f, 1.06f),
            (Bone.LeftLowerArm, .12f, .9f)])
        {
            var arm = side.At(bone);
            var tip = arm.Tip(bone);
            arm.Add(carbon, Cone(tip * (from + .1f), tip * (to + .04f), .05f, .088f, .004f));
            arm.Add(paper, Cone(tip * from, tip * to, .056f, .098f, .004f));
        }
    }

    /// <summary>One sheet for each household, in three copies, and carbon paper between them.</summary>
    static void Coat(Sculpture body, Clay paper, Clay carbon)
    {
        float neck = body.Joint(Bone.Neck).Y, hips = body.Joint(Bone.Hips).Y;
        Random chance = new(6);
        foreach (var (bone, high, far, count, leans) in (ReadOnlySpan<(Bone, float, float, int, int)>)[(Bone.Hips, hips - .06f, .25f, 13, 24),
            (Bone.Spine, hips + .12f, .22f, 12, 19), (Bone.Chest, neck - .2f, .19f, 11, 15),
            (Bone.UpperChest, neck - .04f, .15f, 10, 42)])
            for (int i = 0; i < count; i++)
            {
                var place = body.On(bone).Turned(yaw: (i + high * 7) * 360f / count);
                float drops = chance.Next(-3, 4) * .012f, pitch = -leans + chance.Next(-7, 8), roll = chance.Next(-11, 12);
                Vector3 at = new(0, high + drops, far);
                place.Add(carbon, Block(at + new Vector3(.012f, -.016f, -.01f), new(.17f, .31f, .018f), .004f).Turned(pitch: pitch, roll: roll));
                place.Add(paper, Block(at, new(.165f, .3f, .018f), .004f).Turned(pitch: pitch, roll: roll));
            }
    }

    /// <summary>Where she writes it down, and with what.</summary>
    static void Register(Sculpture body, Clay paper) => body.BothSides(side =>
    {
        var hand = side.At(Bone.LeftHand);
        Vector3 along = Vector3.Normalize(hand.Tip(Bone.LeftHand)), down = new(-along.Y, along.X, 0);
        if (side.IsRight)
            hand.Add(new(new(.075f, .08f, .06f)) { Blend = .002f, Tip = new(.02f, .02f, .03f, 1) },
                Limb(along * .1f - down * .03f - Vector3.UnitZ * .09f, along * .12f - down * .03f + Vector3.UnitZ * .12f, .009f, .005f));
        else
            for (int i = 0; i < 3; i++)
                hand.Add(paper, Block(along * .13f + down * (.035f + .011f * i), new(.24f, .016f, .19f), .003f).Turned(yaw: i * 7 - 7));
    });

    /// <summary>Four eyes in a row and one stroke through them: that makes five. Somebody has counted her, too.</summary>
    static void Head(Place head, Clay skin, Clay ink, Clay paper, Clay carbon)
    {
        var face = skin with { SpotSize = .14f, Blend = .12f };
        head.Skull(face, .8f);
        // wide enough for that
        head.BothSides(side => side.Add(face, Ball(new(-.2f, .5f, .02f), new Vector3(.33f, .42f, .4f)),
            Ball(new(-.14f, .12f, .12f), new Vector3(.24f, .2f, .24f))));
        head.Nose(face, .7f);
        head.Mouth(skin with { Color = new(.3f, .22f, .24f), Blend = .02f }, .27f, .024f, -.03f, .06f, .07f, new(new(.5f, .46f, .4f)) { Wet = .8f });
        Vector3[] fifth = [.. Enumerable.Range(0, 13).Select(i => head.Front(-.46f + i * .077f, .33f + i * .026f) + new Vector3(0, 0, .006f))];
        head.BothSides(side =>
        {
            foreach (float x in (float[])[-.12f, -.33f])
            {
                // a stroke, as anybody makes it for one more; only from near by it looks back
                var eye = side.Front(x, .48f);
                side.Finely().Carve(new(new(.02f, .012f, .014f)) { Blend = .012f, Wet = .4f }, Ball(eye, new Vector3(.042f, .17f, .12f)));
                side.Finely().Add(new(new(.74f, .68f, .52f)) { Wet = 1, Glow = .35f, Blend = .002f }, Ball(eye - new Vector3(0, .01f, .075f), .062f));
                side.Finely().Add(new(new(.01f, .01f, .02f)) { Wet = 1, Blend = .002f },
                    Ball(eye - new Vector3(0, .01f, .03f), new Vector3(.03f, .034f, .026f)));
            }
        });
        // what she licks runs out again
        foreach (var (x, long_) in (ReadOnlySpan<(float, float)>)[(-.17f, .16f), (.04f, .1f), (.2f, .2f)])
            head.Paint(ink with { Blend = .012f }, Limb(head.Front(x, .05f), head.Front(x * .97f, .05f - long_), .022f, .01f));
        head.Finely().Add(ink with { Blend = .002f }, Strand(fifth, .019f, .013f));

        // her hair has been through the shredder
        Random chance = new(9);
        for (int i = 0; i < 58; i++)
        {
            float turn = (52 + i * 256f / 57) * Maths.Radians;
            var (sin, cos) = MathF.SinCos(turn);
            float low = chance.Next(-13, 2) * .1f, far = .56f + chance.Next(0, 5) * .035f, stray = chance.Next(-6, 7) * .02f;
            var strip = Strand([new(sin * .1f, .98f, cos * .1f - .06f), new(sin * .4f + stray * .3f, .88f, cos * .37f - .06f),
                new(sin * far, .42f, cos * (far - .06f) - .05f), new(sin * (far - .01f) + stray, .42f * .5f + low * .5f, cos * (far - .04f) - .06f),
                new(sin * (far + .09f) + stray * 2, low, cos * (far + .05f) - .04f)], .031f, .027f);
            for (int k = 0; k < strip.Length; k++) strip[k] = strip[k].Wide(1, .45f);
            head.Add(paper with { Blend = .002f, Color = paper.Color * (.8f + .06f * (i % 5)) }, strip);
        }
        // a till's roll is wound round her neck
        for (int i = 0; i < 6; i++)
            head.On(i < 3 ? Bone.Neck : Bone.Head).Add((i == 2 ? carbon : paper) with { Blend = .004f },
                Ring(new(0, -.1f - .13f * i, -.03f), .36f + .02f * i, .085f).Turned(pitch: i % 2 * 22 - 8, roll: i % 3 * 14 - 14));
    }
}
