using static Engine.Shape;

namespace HollowHunt;

/// <summary>One ear, as wide as a door, in a coat of tweed. She has no legs: she rows herself ahead with two oars, and asks only once.</summary>
public static class MrsPardon
{
    static readonly Skeleton bones = new("Mrs Pardon",
    [
        new("Hips", null, new(0, .42f, 0)), new("Chest", "Hips", new(0, .8f, -.02f)), new("Neck", "Chest", new(0, 1.16f, 0)),
        new("Head", "Neck", new(0, 1.3f, .04f), new(0, 1.9f, .04f)), new("Jaw", "Head", new(0, 1.49f, -.11f), new(0, 1.42f, .03f)),
        new("Left Arm", "Chest", new(-.25f, 1.1f, 0), IsLimb: true), new("Left Forearm", "Left Arm", new(-.56f, 1.02f, -.12f)),
        new("Left Oar", "Left Forearm", new(-.62f, .92f, .16f)), new("Left Blade", "Left Oar", new(-.62f, .02f, .22f), new(-.62f, .01f, .24f)),
    ]);

    /// <summary>Her ear comes down over somebody's head. Far down in it lies a face.</summary>
    /// <param name="rows">Her oars come past him on both sides, and bring him in.</param>
    static Ending Hears(string name, Vector3 neck, float turns, bool rows = false) => _ => new ObjectClip(name, Rhythm.Length)
    {
        Limbs = rows ? [Rows(-1), Rows(1)] : [],
        Tracks =
        [
            new("Neck") { Angles = [(0, new Vector3(0, 180, 0)), (Rhythm.Hush * .86f, new Vector3(0, 172, 0)), (Rhythm.Hush, neck),
                (Rhythm.Length, neck * 1.2f)] },
            new("Head")
            {
                Angles = [(0, default), (Rhythm.Hush, default), (.8f, new(0, 0, turns)), (1.4f, new(0, 0, turns)), (1.55f, new(0, 0, -turns)),
                    (Rhythm.Length, new(0, 0, -turns))]
            },
            new("Jaw") { Angles = [(0, default), (Rhythm.Hush, new(13, 0, 0)), (.8f, new(4, 0, 0)), (1.1f, new(15, 0, 0)), (Rhythm.Length, new(10, 0, 0))] },
        ],
    }.On(bones);

    static LimbTrack Rows(int side)
    {
        Vector3 wide = new(side * .52f, .34f, .42f), near = new(side * .34f, .4f, .5f);
        const float lifted = Rhythm.Hush + .4f, pulls = 1.2f;
        return new(side < 0 ? "Left Arm" : "Right Arm", "Chest")
        {
            Place = [(0, wide), (pulls, wide), (pulls + .14f, near), (Rhythm.Length, near)],
            Angles = [(0, new(-92, side * 6, 0)), (pulls, new(-92, side * 6, 0)), (pulls + .14f, new(-99, side * -9, 0)),
                (Rhythm.Length, new(-99, side * -12, 0))],
            Begins = lifted + (side < 0 ? .1f : 0), Takes = .16f, Elbow = new(side, .2f, -.3f)
        };
    }

    static readonly Beast beast = new("Mrs Pardon")
    {
        Skeleton = bones, Weight = 50, Wide = .6f,
        // she turns it to wherever there might have been something
        Stand = new ObjectClip("Hearken", 4)
        {
            Loops = true,
            Tracks =
            [
                new("Neck") { Angles = [(0, new(4, -26, 0)), (.9f, new(4, -26, 5)), (1.15f, new(2, 30, -4)), (2.6f, new(2, 34, 0)), (2.9f, new(10, 0, 8)),
                    (4, new(4, -26, 0))] },
                new("Chest") { Angles = [(0, new(7, 0, 0)), (2, new(10, 0, 0)), (4, new(7, 0, 0))] },
            ],
        }.On(bones),
        Greet = new ObjectClip("Cup It", 1.4f)
        {
            Tracks = [new("Neck") { Angles = [(0, default), (.2f, new(22, 0, 22)), (1.1f, new(26, 0, 24)), (1.4f, default)] }],
        }.On(bones),
        Attack = new ObjectClip("Clap Shut", .7f)
        {
            Tracks = [new("Neck") { Angles = [(0, default), (.2f, new(-26, 0, 0)), (.34f, new(46, 0, 0)), (.7f, default)] }],
        }.On(bones),
        LooksIn = new ObjectClip("Lay It To The Door", 2.6f)
        {
            Loops = true,
            Tracks = [new("Neck") { Angles = [(0, new(0, 0, 10)), (1.3f, new(0, 8, 18)), (2.6f, new(0, 0, 10))] }],
        }.On(bones),
        // both at once, as in a boat
        Legs = static () => new()
        {
            Legs = [new("Left Arm", 0), new("Right Arm", .07f)], Cycle = .95f, Stride = 1.5f, Ground = .56f, Lift = .16f, Roll = 42, Bounce = .05f, Rocks = 9,
            Lean = .3f,
        },
        Shape = Body,
    };

    static void Body(Sculpture body)
    {
        body.Hollows = new(.13f, .06f, .045f, .8f);
        // as pale as whatever is always under a hat
        Clay flesh = new(new(.47f, .49f, .49f))
        {
            Blend = .05f, Relief = .002f, Grain = new(.05f), Wet = .12f, Glow = .12f, Spots = new(.44f, .3f, .25f, .5f), SpotSize = .16f
        };
        Clay tweed = Clothes.Cloth(new(.17f, .165f, .14f), .01f) with { Spots = new(.1f, .1f, .085f, .5f), SpotSize = .12f, Glow = .05f };
        Clay wood = new(new(.34f, .3f, .24f)) { Stuff = Stuff.Wood, Blend = .004f, Glow = .12f, Spots = new(.16f, .13f, .1f, .7f), SpotSize = .07f };
        Clay paint = wood with { Color = new(.3f, .07f, .045f) }, glove = new(new(.16f, .13f, .12f)) { Wet = .2f, Blend = .008f };

        // the coat goes on below her to the ground, and is empty there
        body.At("Hips").Add(tweed with { Blend = .04f }, Cone(new(0, -.4f, -.08f), new(0, .3f, 0), .34f, .2f, .03f).Wide(1, .9f));
        body.At("Hips").Carve(new(new(.04f, .03f, .03f)) { Blend = .02f }, Cone(new(0, -.46f, -.08f), new(0, -.2f, -.05f), .31f, .2f, .02f).Wide(1, .9f));
        body.At("Chest").Add(tweed with { Blend = .06f }, Ball(new(0, .08f, 0), new Vector3(.25f, .34f, .19f)),
            Ball(new(0, .25f, -.03f), new Vector3(.29f, .13f, .16f)));
        body.At("Neck").Add(tweed, Hold.Bends, Limb(new(0, -.06f, -.01f), new(0, .2f, .0f), .13f, .11f));
        body.BothSides(side =>
        {
            Place arm = side.At("Left Arm"), fore = side.At("Left Forearm"), oar = side.Finely().At("Left Oar");
            arm.Add(tweed, Hold.Bends, Limb(default, arm.Tip("Left Arm"), .085f, .062f));
            fore.Add(tweed, Hold.Bends, Limb(default, fore.Tip("Left Forearm") * .8f, .062f, .056f));
            var tip = oar.Tip("Left Oar");
            var along = tip.Normalized;
            oar.Add(wood, Limb(along * -.34f, tip * .7f, .019f, .024f), Limb(along * -.36f, along * -.22f, .024f, .022f));
            // worn down by all the floors between the water and here
            oar.Add(wood, Cone(tip * .5f, tip * .68f, .026f, .082f, .004f).Wide(1, .2f), Cone(tip * .67f, tip, .082f, .094f, .004f).Wide(1, .17f));
            oar.Add(paint, Cone(tip * .74f, tip * .83f, .0855f, .0885f, .003f).Wide(1, .21f));
            oar.Add(glove, Ball(new(0, .025f, -.02f), new Vector3(.04f, .04f, .05f)));
            for (int i = 0; i < 4; i++) oar.Add(glove, Strand([new(.02f, .045f - i * .024f, -.035f), new(-.034f, .04f - i * .024f, -.02f),
                new(-.03f, .036f - i * .024f, .03f), new(.012f, .036f - i * .024f, .034f)], .0135f, .0115f));
        });
        Ear(body, flesh);
    }

    /// <summary>Where the ear's middle is, seen from the joint of her head, and how much smaller than its own measures it is.</summary>
    static readonly Vector3 ear = new(0, .36f, .02f);
    const float Size = .88f;

    /// <summary>What lies deep in it, measured from there.</summary>
    static readonly Vector3 canal = new(.03f, -.1f, -.06f);

    static void Ear(Sculpture body, Clay flesh)
    {
        var at = body.At("Head").From(ear).In(Size);
        Clay deep = flesh with { Blend = .03f, Color = new(.27f, .28f, .29f), Spots = new(.15f, .16f, .17f, .6f) }, soft = flesh with { Blend = .045f };
        at.Add(flesh with { Blend = .08f }, Ball(new(.05f, .13f, -.03f), new Vector3(.39f, .5f, .09f)),
            Ball(new(-.02f, -.02f, -.16f), new Vector3(.24f, .3f, .17f)));
        // behind it she has done her hair
        Clay hair = new(new(.3f, .29f, .27f))
        {
            Stuff = Stuff.Cloth, Blend = .02f, Relief = .014f, Grain = new(.03f, .3f, .03f), Folds = .8f, Glow = .06f, Spots = new(.2f, .19f, .18f, .5f)
        };
        at.Add(hair, Ball(new(0, .06f, -.2f), new Vector3(.33f, .42f, .14f)), Ball(new(.04f, -.04f, -.34f), new Vector3(.19f, .18f, .14f)));
        at.Add(new(new(.1f, .06f, .035f)) { Wet = .5f, Blend = .003f }, Limb(new(-.24f, -.13f, -.36f), new(.31f, .08f, -.36f), .013f, .009f));
        // the lobe hangs
        at.Add(soft, Ball(new(-.04f, -.46f, .0f), new Vector3(.17f, .21f, .07f)).Turned(roll: -10));
        at.Carve(flesh with { Blend = .06f, Color = flesh.Color * .75f }, Ball(new(.05f, .12f, .15f), new Vector3(.3f, .4f, .14f)));
        // round the whole of it, and down to the lobe
        at.Add(soft, Strand(Curve([new(.06f, -.01f, -.05f), new(-.1f, .03f, .03f), new(-.24f, .12f, .08f), new(-.31f, .26f, .09f), new(-.27f, .42f, .09f),
            new(-.14f, .54f, .09f), new(.04f, .58f, .09f), new(.22f, .53f, .09f), new(.35f, .4f, .09f), new(.4f, .22f, .08f), new(.38f, .03f, .07f),
            new(.31f, -.15f, .05f), new(.2f, -.31f, .03f), new(.07f, -.43f, .01f)]), .04f, .056f));
        // a second fold within, which parts above
        at.Add(soft, Strand(Curve([new(.08f, -.28f, .05f), new(.18f, -.2f, .06f), new(.23f, -.04f, .06f), new(.22f, .12f, .06f), new(.13f, .25f, .05f),
            new(.0f, .36f, .03f), new(-.12f, .42f, .0f)]), .06f, .03f));
        at.Add(soft, Strand(Curve([new(.19f, .16f, .04f), new(.06f, .23f, .03f), new(-.1f, .25f, -.01f)]), .045f, .03f));
        // the way in, which nobody ever cleans, and who lies there
        at.Carve(deep, Ball(canal + new Vector3(.02f, .0f, .06f), new Vector3(.17f, .15f, .2f)),
            Ball(canal + new Vector3(0, -.07f, .02f), new Vector3(.13f, .13f, .2f)));
        at.Paint(deep with { Color = new(.34f, .225f, .155f), Glow = .25f, Blend = .06f },
            Ball(canal + new Vector3(.01f, -.03f, -.09f), new Vector3(.2f, .2f, .08f)));
        at.Paint(deep with { Color = new(.24f, .15f, .085f), Glow = .25f, Blend = .05f },
            Ball(canal + new Vector3(.01f, -.03f, -.12f), new Vector3(.2f, .2f, .05f)));
        Somebody(at.From(canal + new Vector3(.01f, -.15f, -.14f)).In(.3f));
        // half of him is behind the knob before it
        at.Add(soft, Limb(new(-.24f, -.06f, .02f), new(-.14f, -.13f, .09f), .06f, .05f), Limb(new(-.23f, -.27f, .02f), new(-.14f, -.16f, .09f), .07f, .05f));
        at.Add(soft, Ball(new(.04f, -.32f, .05f), new Vector3(.09f, .05f, .05f)));
        at.Add(flesh with { Blend = .05f }, Limb(new(-.26f, -.12f, .0f), new(-.22f, -.38f, -.02f), .09f, .07f));
        // and holds on to it
        Clay skin = new(new(.56f, .5f, .43f)) { Blend = .003f, Wet = .2f, Glow = .14f };
        foreach (int side in (int[])[-1, 1])
            for (int i = 0; i < 4; i++)
            {
                float x = .035f + side * (.045f + .021f * i), low = -.235f - .006f * i;
                at.Finely().Add(skin, Strand([new(x, low + .02f, .0f), new(x, low + .012f, .085f), new(x + side * .003f, low - .03f, .108f),
                    new(x + side * .004f, low - .062f, .1f)], .0115f, .009f));
            }
        // of the pair she has one left
        var lobe = at.Front(-.06f, -.5f);
        at.Add(new(new(.6f, .56f, .46f)) { Wet = .8f, Blend = .002f, Glow = .15f, Spots = new(.3f, .26f, .2f, .5f), SpotSize = .05f }, Ball(lobe, .046f));
    }

    /// <summary>The same way without corners.</summary>
    static Vector3[] Curve(Vector3[] by)
    {
        const int pieces = 4;
        Vector3 By(int i) => by[Math.Clamp(i, 0, by.Length - 1)];
        return [.. Enumerable.Range(0, (by.Length - 1) * pieces + 1).Select(k =>
        {
            int i = Math.Min(k / pieces, by.Length - 2);
            float t = (float)k / pieces - i;
            Vector3 from = by[i], to = by[i + 1], leaves = (to - By(i - 1)) / 2, comes = (By(i + 2) - from) / 2;
            return from + t * (leaves + t * (3 * (to - from) - 2 * leaves - comes + t * (2 * (from - to) + leaves + comes)));
        })];
    }

    /// <summary>As pale as a candle: no day has ever come in there. He was old when he moved in.</summary>
    static void Somebody(Place head)
    {
        Clay skin = new(new(.78f, .75f, .65f)) { Blend = .07f, Wet = .3f, Glow = .24f, Spots = new(.55f, .49f, .42f, .55f), SpotSize = .07f };
        head.Skull(skin, .5f);
        head.Nose(skin, 1.1f);
        head.Mouth(skin with { Color = new(.6f, .5f, .46f) }, .13f, .012f, -.03f, .08f, .06f, new(new(.66f, .6f, .44f)) { Wet = .9f });
        head.BothSides(side => side.Eye(skin, new(new(.84f, .82f, .74f)) { Wet = 1, Glow = .3f }, new(new(.13f, .18f, .2f)) { Wet = 1 }, .072f, .85f, .5f));
    }

    public static readonly Creature Creature = new("Mrs Pardon")
    {
        Description = "She asks only once. Don't answer: stand still.",
        Beast = beast, Portrait = 1.4f,
        Proportions = new() { Size = .95f },
        Face = new(Bone.Head, ear + canal * Size, .44f),
        Walk = Prowls.Glide with { Speed = 1.2f }, Chase = Prowls.Glide with { Name = "Row", Speed = 6 },
        Kills =
        [
            new(Catch.FromBehind, Hears("Closer", new(12, 0, 0), 22))
            {
                View = 100, Begins = 3, Ends = .88f, Light = new(.86f, .9f, .82f), Air = (new(.01f, .01f, .01f), .8f)
            },
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, Hears("At The Door", new(0, 0, 38), -14))
            {
                // it asks from so near that nothing else is left of it
                Shows = new(Bone.Head, ear + (canal + new Vector3(.01f, -.12f, .0f)) * Size, .17f), Begins = 4, Ends = .9f, Dark = .5f,
                Light = new(1, .84f, .62f), LitFrom = new(.05f, -.12f, 0), Air = (new(.012f, .004f, .003f), .7f),
                Then = new(.9f, new(Bone.Head, ear + (canal + new Vector3(.01f, -.09f, .03f)) * Size, .1f)) { Unseen = true }
            },
            new(Catch.Anywhere, Hears("Pardon", new(4, 0, -8), 10, rows: true))
            {
                Shows = new(Bone.Head, new(0, .2f, -.05f), 1.1f), Ends = .86f, Rears = true, LitFrom = new(-.7f, .2f, .2f)
            },
        ],
        Rhythm = new() { Cocks = .15f, Comes = [.5f, .8f, 1.1f], Takes = .2f },
        Voice = new()
        {
            Pitch = 210, Length = .9f, Rough = .25f, Breath = .5f, Front = .05f, Open = .1f,
            Pants = 1.1f, Giggles = 3, Stays = Nearby.Asks, Says = "Paaaaaaaarrdoooooonnn?", Hums = "A - - G - - A -3", Beat = .5f, Cry = Screams.Pardoned
        },
        Tread = Treads.Canes,
        Temper = new() { Sight = 16, SureSight = 14, View = 360, Hearing = .1f, Patience = 4, Gathers = .3f, Rage = .08f, Vague = 10, Asks = 12 },
    };
}
