using static Engine.Shape;

namespace HollowHunt;

/// <summary>A mackintosh full of forms on legs like a heron's. She counts whoever is at home, and she has the number on her own brow.</summary>
public static class Census
{
    public static readonly Creature Creature = new("The Census")
    {
        Description = "She counts. At twenty she knows all who aren't behind a shut door.",
        Rarity = RareType.Epic,
        Portrait = 1.25f,
        Proportions = new()
        {
            Size = 1.02f, AnkleHeight = .09f, LowerLeg = .76f, UpperLeg = .74f, HipWidth = .2f, Foot = .15f, Torso = .5f, Neck = .24f, Head = .22f,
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
            new(Catch.FromBehind, Clips.StampHim) { Looks = new(-50, 150, 0), Ends = .95f },
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, Clips.AndOne) { Looks = new(0, 60, 0), Over = 90, Ends = .8f },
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

    /// <summary>Metres from her hips to the hem.</summary>
    const float Long = .5f;

    static void Body(Sculpture body)
    {
        Clay rubber = Clothes.Cloth(new(.4f, .39f, .3f), .008f) with { Wet = .6f, Glow = .05f, Blend = .04f };
        Clay skin = new(new(.72f, .67f, .62f)) { Blend = .03f, Spots = new(.5f, .42f, .44f, .4f), SpotSize = .05f, Wet = .3f };
        Clay ink = new(new(.14f, .08f, .34f, .9f)) { Blend = .02f, Wet = .6f }, stocking = skin with { Color = new(.7f, .67f, .6f), Glow = .1f,
            Stuff = Stuff.Cloth };
        float hips = body.Joint(Bone.Hips).Y, neck = body.Joint(Bone.Neck).Y;

        body.Shirt(rubber, 1.1f);
        // as wide as a bell below, since so much is in it
        body.On(Bone.Chest).Add(rubber, Cone(new(0, hips + .1f, 0), new(0, neck - .06f, -.01f), .24f, .11f, .04f).Wide(1.1f, .86f));
        body.On(Bone.Hips).Add(rubber, Hold.Drapes, Cone(new(0, hips - Long, 0), new(0, hips + .16f, 0), .36f, .22f, .02f).Wide(1.1f, .9f));
        body.On(Bone.Hips).Carve(new(new(.05f, .05f, .04f)) { Blend = .01f },
            Cone(new(0, hips - Long - .1f, 0), new(0, hips - Long + .2f, 0), .35f, .28f).Wide(1.1f, .9f));
        body.BothSides(side =>
        {
            side.Leg(stocking, 0);
            side.Hand(skin, ink with { Color = new(.14f, .08f, .34f) }, .2f);
            side.Along(ink with { Color = new(.08f, .08f, .09f) }, Bone.LeftLowerLeg, 0, 0, .8f, .036f);
        });
        body.Shoes(new(new(.06f, .05f, .05f)) { Wet = .8f }, 1.1f);
        Forms(body, hips, neck);

        body.Throat(skin, .1f);
        body.At(Bone.Neck).Add(rubber with { Blend = .008f }, Tube(new(0, -.03f, -.005f), new(0, .07f, .004f), .1f, .085f, .014f));
        Head(body.At(Bone.Head).In(.22f), skin, ink);
    }

    /// <summary>They look out below the hem, from the pockets and between the buttons; every other one is carbon paper.</summary>
    static void Forms(Sculpture body, float hips, float neck)
    {
        Clay paper = new(new(.74f, .72f, .63f)) { Stuff = Stuff.Cloth, Blend = .002f, Glow = .07f }, carbon = new(new(.06f, .06f, .2f)) { Wet = .7f,
            Blend = .002f };
        Random chance = new(5);
        for (int i = 0; i < 22; i++)
        {
            float turn = i * 360 / 22f, low = hips - Long + .06f - .1f * chance.NextSingle();
            body.On(Bone.Hips).Turned(yaw: turn).Add(i % 3 == 2 ? carbon : paper, Hold.Drapes,
                Block(new(0, low, .31f), new(.15f, .24f, .011f), .003f).Turned(pitch: -8, roll: chance.Next(-24, 25)));
        }
        for (int i = 0; i < 9; i++)
        {
            float high = float.Lerp(hips + .2f, neck - .1f, i / 8f);
            var at = body.Front(.03f * (i % 2 * 2 - 1), high);
            body.On(Bone.Chest).Add(i % 3 == 1 ? carbon : paper,
                Block(at, new(.13f, .1f, .012f), .003f).Turned(pitch: -35, yaw: 30 * (i % 2 * 2 - 1), roll: chance.Next(-40, 41)));
        }
        // the register, and what she writes with
        body.BothSides(side =>
        {
            var hand = side.At(Bone.LeftHand);
            Vector3 along = Vector3.Normalize(hand.Tip(Bone.LeftHand)), down = new(-along.Y, along.X, 0);
            if (side.IsRight)
                hand.Add(new(new(.75f, .5f, .08f)) { Blend = .002f, Tip = new(.1f, .05f, .2f, 1), Glow = .08f },
                    Limb(along * .1f - down * .03f - Vector3.UnitZ * .09f, along * .12f - down * .03f + Vector3.UnitZ * .12f, .009f, .005f));
            else
            {
                hand.Add(new(new(.12f, .16f, .11f)) { Blend = .002f, Wet = .3f }, Block(along * .13f + down * .035f, new(.34f, .018f, .26f), .004f));
                hand.Add(paper, Block(along * .13f + down * .05f, new(.3f, .012f, .23f), .003f));
            }
        });
    }

    static void Head(Place head, Clay skin, Clay ink)
    {
        var face = skin with { SpotSize = .14f, Glow = .04f };
        head.Skull(face, .1f);
        head.Nose(face, 1.5f);
        head.Mouth(face with { Color = new(.2f, .1f, .4f), Wet = .9f }, .1f, .028f, -.02f, .07f, .05f, new(new(.5f, .45f, .55f)) { Wet = .9f });
        head.BothSides(side =>
        {
            side.Eye(face, new(new(.9f, .9f, .86f)) { Wet = 1, Glow = .25f }, new(new(.12f, .08f, .3f)) { Wet = 1 }, .07f, .95f, .34f);
            side.Ear(face, 1.2f);
        });
        // she licks it
        head.Paint(ink with { Blend = .05f }, Ball(head.Front(.03f, -.02f), new Vector3(.05f, .08f, .06f)));
        for (int i = 0; i < 4; i++)
            head.Paint(ink with { Blend = .006f }, Limb(head.Front(-.15f + i * .1f, .62f), head.Front(-.16f + i * .1f, .86f), .02f, .017f));
        head.Paint(ink with { Blend = .006f }, Limb(head.Front(-.25f, .66f), head.Front(0, .745f), .019f, .02f),
            Limb(head.Front(0, .745f), head.Front(.25f, .83f), .02f, .019f));

        Clay hair = new(new(.34f, .32f, .3f)) { Blend = .03f, Relief = .012f, Grain = new(.06f, .5f, .06f), Folds = .8f, Wet = .3f };
        head.Add(hair, Ball(new(0, .7f, -.17f), new Vector3(.39f, .38f, .38f)), Ball(new(0, 1.1f, -.3f), new Vector3(.22f, .2f, .22f)));
        // a new one for each street
        for (int i = 0; i < 7; i++)
        {
            float turn = (i - 3) * .36f;
            Vector3 way = new(MathF.Sin(turn), MathF.Cos(turn), -.1f), from = new(0, 1.08f, -.3f);
            head.Add(new(new(.8f, .52f, .08f)) { Blend = .004f, Glow = .12f, Tip = new(.16f, .1f, .4f, 1) }, Limb(from + way * .1f, from + way * .62f, .03f,
                .024f));
        }
    }
}
