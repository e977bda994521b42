using static Engine.Shape;

namespace HollowHunt;

/// <summary>An ostrich of a woman: feathers of forms in three copies, and two pencils to walk on. She counts whoever is at home.</summary>
public static class Census
{
    public static readonly Creature Creature = new("The Census")
    {
        Description = "She counts. At twenty she knows all who aren't behind a shut door.",
        Rarity = RareType.Epic,
        Portrait = 1.25f,
        Proportions = new()
        {
            Size = 1.02f, AnkleHeight = .09f, LowerLeg = .76f, UpperLeg = .74f, HipWidth = .24f, Foot = .05f, Toes = .03f, Torso = .4f, Neck = .42f, Head = .2f,
            ShoulderWidth = .33f, UpperArm = .34f, LowerArm = .36f, Palm = .1f, Fingers = .13f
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
                Shows = new(Bone.Head, new(-.01f, .075f, .066f), .2f) { Turn = new(0, -38, 0) }, Begins = 10, Ends = .9f, Light = new(.9f, .95f, 1),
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
        Clay serge = Clothes.Cloth(new(.07f, .08f, .13f), .005f) with { Wet = .2f, Blend = .04f };
        Clay skin = new(new(.8f, .72f, .64f)) { Blend = .03f, Spots = new(.6f, .45f, .42f, .4f), SpotSize = .05f, Wet = .3f, Glow = .04f };
        Clay ink = new(new(.2f, .08f, .42f)) { Blend = .01f, Wet = .8f };
        body.Shirt(serge, .8f);
        body.At(Bone.Hips).Add(serge, Ball(new(0, .05f, -.03f), new Vector3(.21f, .2f, .23f)));
        body.BothSides(side =>
        {
            Pencil(side);
            side.Hand(skin, ink, .2f);
            // sleeves are held up, since ink doesn't wash out
            side.At(Bone.LeftUpperArm).Add(ink with { Color = new(.5f, .04f, .06f), Glow = .1f }, Ring(side.At(Bone.LeftUpperArm).Tip(Bone.LeftUpperArm) * .7f,
                .058f, .014f).Turned(roll: 8));
        });
        Plumage(body);
        Register(body);
        body.Throat(skin, .1f);
        body.At(Bone.Neck).Add(new(new(.9f, .89f, .84f)) { Stuff = Stuff.Cloth, Blend = .004f, Glow = .2f }, Tube(new(0, -.02f, 0), new(0, .06f, .004f), .09f,
            .075f, .014f));
        Head(body.At(Bone.Head).In(.2f * 1.02f), skin, ink);
    }

    /// <summary>Each leg has been sharpened, and writes with every step.</summary>
    static void Pencil(Place side)
    {
        Clay paint = new(new(.74f, .43f, .03f)) { Wet = .35f, Blend = .004f, Glow = .2f, Spots = new(.45f, .3f, .17f, .8f), SpotSize = .06f };
        Clay brass = new(new(.5f, .37f, .16f)) { Wet = .5f, Blend = .002f, Glow = .08f };
        const float thick = .048f;
        Place thigh = side.At(Bone.LeftUpperLeg), shin = side.At(Bone.LeftLowerLeg);
        Vector3 knee = thigh.Tip(Bone.LeftUpperLeg), ankle = shin.Tip(Bone.LeftLowerLeg);
        var down = ankle.Normalized;
        float ground = side.Proportions.AnkleHeight * side.Proportions.Size;
        thigh.Add(paint, Cone(default, knee * .96f, thick, thick, .004f));
        thigh.Add(brass, Cone(knee * .9f, knee * .985f, thick * 1.14f, thick * 1.14f, .006f));
        shin.Add(brass, Cone(down * .012f, down * .07f, thick * 1.14f, thick * 1.14f, .006f));
        shin.Add(paint, Cone(down * .05f, ankle * .9f, thick, thick, .004f));
        // she chews them while she thinks
        for (int i = 0; i < 14; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            thigh.Carve(new(new(.6f, .42f, .25f)) { Blend = .004f }, Ball(knee * (.3f + .03f * i) + new Vector3(sin, 0, cos) * (thick + .004f),
                new Vector3(.016f, .009f, .016f)));
        }
        shin.Add(new(new(.66f, .46f, .28f)) { Blend = .002f, Glow = .1f }, Cone(ankle * .88f, ankle + down * ground * .55f, thick * .98f, .017f, .002f));
        shin.Add(new(new(.03f, .03f, .035f)) { Blend = .002f, Wet = .7f }, Cone(ankle + down * ground * .4f, ankle + down * ground * .97f, .02f, .004f, .002f));
    }

    /// <summary>One sheet for each household, and every third is carbon paper.</summary>
    static void Plumage(Sculpture body)
    {
        Clay paper = new(new(.77f, .72f, .57f)) { Stuff = Stuff.Cloth, Blend = .002f, Glow = .2f,
            Spots = new(.42f, .3f, .16f, .5f), SpotSize = .13f }, carbon = new(new(.07f, .06f, .26f)) { Wet = .7f,
            Blend = .002f, Glow = .05f };
        Random chance = new(6);
        foreach (var (count, high, far, pitch) in
            (ReadOnlySpan<(int, float, float, float)>)[(17, -.1f, .22f, -38), (16, .04f, .25f, -66), (13, .17f, .2f, -100)])
            for (int i = 0; i < count; i++)
                body.On(Bone.Hips).Turned(yaw: i * 360f / count + high * 90).Add(i % 3 == 2 ? carbon : paper,
                    Block(new(0, body.Joint(Bone.Hips).Y + high, far + .03f), new(.17f, .3f, .02f), .005f)
                        .Turned(pitch: pitch + chance.Next(-9, 10), roll: chance.Next(-14, 15)));
        // and a tail that stands up
        for (int i = 0; i < 7; i++)
            body.On(Bone.Hips).Add(i % 3 == 1 ? carbon : paper,
                Block(new((i - 3) * .055f, body.Joint(Bone.Hips).Y + .27f, -.34f), new(.15f, .34f, .02f), .005f).Turned(pitch: -34, roll: (3 - i) * 15));
    }

    /// <summary>Where she writes it down, and with what.</summary>
    static void Register(Sculpture body) => body.BothSides(side =>
    {
        var hand = side.At(Bone.LeftHand);
        Vector3 along = Vector3.Normalize(hand.Tip(Bone.LeftHand)), down = new(-along.Y, along.X, 0);
        if (side.IsRight)
            hand.Add(new(new(.95f, .6f, .04f)) { Blend = .002f, Tip = new(.1f, .05f, .2f, 1), Glow = .2f },
                Limb(along * .1f - down * .03f - Vector3.UnitZ * .09f, along * .12f - down * .03f + Vector3.UnitZ * .12f, .009f, .005f));
        else
        {
            hand.Add(new(new(.12f, .16f, .11f)) { Blend = .002f, Wet = .3f }, Block(along * .13f + down * .035f, new(.34f, .018f, .26f), .004f));
            hand.Add(new(new(.88f, .86f, .77f)) { Blend = .002f, Glow = .15f }, Block(along * .13f + down * .05f, new(.3f, .012f, .23f), .003f));
        }
    });

    /// <summary>Small, and with eyes at its sides, as an ostrich has it; and a tongue that has licked too many pencils.</summary>
    static void Head(Place head, Clay skin, Clay ink)
    {
        var face = skin with { SpotSize = .14f };
        head.Skull(face, .1f);
        head.Nose(face, 1.05f);
        // it stands on her face from the side as well
        head.Add(face with { Blend = .05f }, Limb(new(0, .47f, .33f), new(0, .25f, .42f), .05f, .075f));
        head.Mouth(ink with { Blend = .03f }, .16f, .034f, .02f, .05f, .08f, new(new(.62f, .55f, .72f)) { Wet = .9f });
        head.On(Bone.Jaw).Add(ink with { Color = new(.3f, .05f, .5f) }, Ball(new(0, .012f, .3f), new Vector3(.08f, .02f, .08f)));
        // five on each cheek, as prisoners count
        head.BothSides(side =>
        {
            side.Add(face with { Blend = .04f }, Ball(new(-.2f, .42f, .28f), new Vector3(.12f, .13f, .12f)));
            side.Add(new(new(.02f, .012f, .01f)) { Wet = 1, Blend = .006f }, Ball(new(-.225f, .42f, .33f), new Vector3(.095f, .105f, .1f)));
            for (int i = 0; i < 5; i++)
                side.Add(new(new(.03f, .02f, .02f)) { Blend = .002f }, Limb(new(-.15f - i * .04f, .52f, .4f - i * .025f),
                    new(-.13f - i * .07f, .6f, .5f - i * .03f), .011f, .004f));
            for (int i = 0; i < 4; i++)
                side.Paint(ink with { Blend = .006f }, Limb(side.Front(-.13f - i * .045f, .18f), side.Front(-.13f - i * .045f, .32f), .014f, .012f));
            side.Paint(ink with { Blend = .006f }, Limb(side.Front(-.1f, .2f), side.Front(-.28f, .3f), .014f, .012f));
        });
        Clay shade = new(new(.02f, .2f, .09f)) { Wet = .6f, Blend = .004f, Glow = .14f, Spots = new(.01f, .07f, .035f, .8f), SpotSize = .3f };
        head.Add(shade, Ball(new(0, .6f, .26f), new Vector3(.46f, .035f, .46f)).Turned(pitch: -10), Ring(new(0, .6f, -.03f), .41f, .045f).Wide(1, 1.12f));
        Clay hair = new(new(.42f, .4f, .38f)) { Blend = .03f, Relief = .008f, Grain = new(.04f, .5f, .04f), Folds = .8f, Wet = .2f };
        head.Add(hair, Ball(new(0, .72f, -.1f), new Vector3(.38f, .36f, .42f)), Ball(new(0, 1.16f, -.2f), new Vector3(.2f, .18f, .2f)));
        head.Add(new(new(.95f, .6f, .04f)) { Blend = .004f, Glow = .2f, Tip = new(.1f, .05f, .2f, 1) },
            Limb(new(-.42f, 1.06f, -.2f), new(.42f, 1.26f, -.2f), .03f, .022f));
    }
}
