using static Engine.Shape;

namespace HollowHunt;

/// <summary>A plate camera that waltzes on three legs. Nobody has ever come out from under its cloth: he is in the box.</summary>
public static class HoldStill
{
    static readonly Skeleton bones = new("Hold Still",
    [
        new("Body", null, new(0, 1.2f, 0), new(0, 1.7f, 0)), new("Head", "Body", new(0, 1.33f, .02f), new(0, 1.63f, .02f)),
        new("Jaw", "Head", new(0, 1.38f, .03f), new(0, 1.31f, .12f)),
        new("Front", "Body", new(0, 1.22f, .3f), new(0, 1.22f, .6f)), new("Cloth", "Body", new(0, 1.68f, -.1f), new(0, 1.1f, -.42f)),
        new("Pan", "Body", new(-.26f, 1.42f, -.16f), new(-.46f, 2.05f, -.04f)),
        new("Left Leg", "Body", new(-.12f, 1.14f, .1f), IsLimb: true), new("Left Shin", "Left Leg", new(-.3f, .66f, .3f)),
        new("Left Shoe", "Left Shin", new(-.34f, .07f, .3f), new(-.37f, .015f, .4f)),
        new("Hind Leg", "Body", new(0, 1.14f, -.12f), IsLimb: true), new("Hind Shin", "Hind Leg", new(0, .66f, -.42f)),
        new("Hind Shoe", "Hind Shin", new(0, .07f, -.44f), new(0, .015f, -.34f)),
    ]);

    static readonly Beast beast = new("Hold Still")
    {
        Skeleton = bones, Weight = 24, Form = new Exposures("Pan", 10, 20),
        Stand = new ObjectClip("Focus", 3.2f)
        {
            Loops = true,
            Tracks =
            [
                new("Front") { Position = [(0, new(0, .02f, .3f)), (.7f, new(0, .02f, .33f)), (1.6f, new(0, .02f, .29f)), (3.2f, new(0, .02f, .3f))] },
                new("Pan") { Angles = [(0, default), (1.4f, new(0, 0, -9)), (2, new(4, 0, 5)), (3.2f, default)] },
                new("Cloth") { Angles = [(0, default), (.9f, new(-7, 4, 0)), (2.2f, new(5, -5, 0)), (3.2f, default)] },
            ],
        }.On(bones),
        Attack = new ObjectClip("Bow In", .8f)
        {
            Tracks = [new("Body") { Angles = [(0, default), (.3f, new(28, 0, 0)), (.8f, default)] }],
        }.On(bones),
        Legs = static () => new()
        {
            Legs = [new("Left Leg", 0), new("Right Leg", .33f), new("Hind Leg", .67f)], Cycle = .8f, Stride = 1, Ground = .6f, Lift = .16f, Roll = 30,
            Bounce = .03f, Reach = .9f, Rocks = 3,
        },
        Shape = Build,
    };

    static void Build(Sculpture body)
    {
        Clay walnut = new(new(.15f, .085f, .05f)) { Stuff = Stuff.Wood, Blend = .004f, Spots = new(.05f, .033f, .024f, .75f), SpotSize = .1f, Glow = .03f };
        Clay brass = new(new(.36f, .28f, .14f)) { Wet = .35f, Blend = .002f, Glow = .2f, Spots = new(.12f, .16f, .11f, .6f), SpotSize = .04f };
        Clay velvet = new(new(.1f, .085f, .06f)) { Stuff = Stuff.Cloth, Blend = .03f, Spots = new(.045f, .036f, .028f, .7f), SpotSize = .2f, Glow = .1f };
        Clay linen = new(new(.56f, .52f, .43f)) { Stuff = Stuff.Cloth, Blend = .004f, Glow = .24f, Spots = new(.25f, .19f, .12f, .6f), SpotSize = .05f };

        var box = body.At("Body");
        // of boards and not hollowed out, or who sits in it would move with it
        box.Add(walnut, Block(new(0, .492f, .05f), new(.5f, .035f, .4f), .008f), Block(new(0, .008f, .05f), new(.5f, .035f, .4f), .008f),
            Block(new(0, .25f, -.132f), new(.5f, .52f, .035f), .008f), Block(new(-.232f, .25f, .05f), new(.035f, .52f, .4f), .008f),
            Block(new(.232f, .25f, .05f), new(.035f, .52f, .4f), .008f));
        box.Paint(velvet with { Color = new(.02f, .005f, .005f), Blend = .003f, Glow = 0 }, Block(new(0, .25f, .12f), new(.44f, .46f, .42f)));
        box.BothSides(side =>
        {
            foreach (float high in (float[])[.03f, .47f])
                side.Add(brass, Block(new(-.24f, high, .23f), new(.05f, .06f, .05f), .004f), Ball(new(-.255f, high, .2f), .012f));
        });

        // before the front, which would be taken for his face
        Sitter(body.At("Head").In(.33f));

        // under the cloth somebody has bent down to look
        var cloth = body.At("Cloth");
        cloth.Add(velvet, Block(new(0, .072f, .05f), new(.56f, .03f, .44f), .012f), Limb(new(-.2f, -.12f, -.2f), new(.2f, -.12f, -.2f), .15f, .15f),
            Limb(new(-.12f, -.16f, -.22f), new(-.14f, -.5f, -.28f), .17f, .2f), Limb(new(.12f, -.16f, -.22f), new(.14f, -.5f, -.28f), .17f, .2f));
        // the ridge of it shows through
        for (int i = 0; i < 6; i++) cloth.Add(velvet with { Blend = .02f }, Ball(new(0, -.02f - i * .07f, -.34f - .03f * i + .004f * i * i), .032f));
        for (int i = 0; i < 15; i++)
        {
            float turn = (i - 7) * .24f;
            Vector3 way = new(MathF.Sin(turn), 0, -MathF.Cos(turn));
            cloth.Add(velvet, Strand([way * .2f + new Vector3(0, 0, -.06f), way * .3f + new Vector3(0, -.3f, -.12f),
                way * (.36f + .03f * (i % 2)) + new Vector3(0, -.78f - .05f * (i % 3), -.14f)], .03f, .045f));
            var tassel = way * (.37f + .03f * (i % 2)) + new Vector3(0, -.83f - .05f * (i % 3), -.14f);
            cloth.Add(brass with { Blend = .006f, Glow = .5f, Color = new(.5f, .42f, .26f) }, Ball(tassel, new Vector3(.024f, .045f, .024f)));
        }

        Lens(body.At("Front"), walnut, brass);
        Light(body.At("Pan"), velvet, linen, brass);
        foreach (string leg in (string[])["Left", "Hind"])
        {
            if (leg == "Left") body.BothSides(side => Leg(side, leg, walnut, brass, linen));
            else Leg(body, leg, walnut, brass, linen);
        }
    }

    static void Lens(Place front, Clay walnut, Clay brass)
    {
        Clay leather = new(new(.1f, .03f, .028f)) { Blend = .002f, Wet = .1f, Spots = new(.04f, .025f, .022f, .6f), SpotSize = .05f };
        front.Add(walnut, Block(new(0, .23f, 0), new(.49f, .5f, .025f), .006f));
        // worn so thin in the folds that the light in there comes through
        Clay thin = leather with { Color = new(.5f, .17f, .05f), Glow = .6f, Spots = new(.12f, .03f, .015f, .8f), SpotSize = .09f };
        for (int i = 0; i < 8; i++)
        {
            float wide = .4f - i * .024f - .03f * (i % 2);
            front.Add(i % 2 == 0 ? leather : thin, Block(new(0, .24f, .025f + i * .03f), new(wide, wide, .032f), .006f));
        }
        front.Add(walnut, Block(new(0, .24f, .27f), new(.25f, .27f, .025f), .006f));
        front.Add(brass, Cone(new(0, .24f, .27f), new(0, .24f, .4f), .085f, .095f), Cone(new(0, .24f, .39f), new(0, .24f, .42f), .112f, .112f));
        front.Carve(new(new(.01f, .01f, .02f)), Cone(new(0, .24f, .385f), new(0, .24f, .45f), .088f, .088f));
        // somebody has a light on in there
        front.Add(new(new(.9f, .5f, .16f)) { Wet = 1, Glow = .9f, Blend = .001f }, Ball(new(0, .24f, .375f), new Vector3(.085f, .085f, .025f)));
        front.Paint(new(new(.2f, .06f, .015f)) { Wet = 1, Blend = .05f }, Ball(new(.02f, .27f, .4f), .05f));
    }

    static void Light(Place pan, Clay sleeve, Clay linen, Clay brass)
    {
        var top = pan.Tip("Pan");
        var hand = top * .7f;
        pan.Add(sleeve with { Blend = .01f }, Limb(default, hand * .82f, .06f, .04f));
        pan.Add(linen, Limb(hand * .8f, hand * .9f, .044f, .046f), Ball(hand, new Vector3(.04f, .045f, .04f)));
        for (int i = 0; i < 4; i++)
        {
            var finger = hand + new Vector3(0, -.025f + i * .02f, .03f);
            pan.Add(linen, Limb(finger - new Vector3(.03f, 0, 0), finger + new Vector3(.035f, 0, .015f), .011f, .01f));
        }
        pan.Add(brass, Limb(hand - new Vector3(0, .09f, 0), top, .011f, .011f), Block(top, new(.36f, .018f, .1f), .004f),
            Block(top + new Vector3(0, .03f, -.05f), new(.36f, .08f, .012f), .004f));
        pan.Add(linen with { Glow = .8f }, Limb(top + new Vector3(-.14f, .014f, 0), top + new Vector3(.14f, .014f, 0), .018f, .018f));
    }

    static void Leg(Place body, string name, Clay walnut, Clay brass, Clay linen)
    {
        Place thigh = body.At($"{name} Leg"), shin = body.At($"{name} Shin"), shoe = body.At($"{name} Shoe");
        Vector3 knee = thigh.Tip($"{name} Leg"), ankle = shin.Tip($"{name} Shin"), toe = shoe.Tip($"{name} Shoe");
        thigh.Add(walnut, Limb(default, knee, .034f, .024f));
        shin.Add(brass, Ball(default, .036f));
        shin.Add(walnut, Limb(default, ankle, .024f, .017f));
        shin.Add(linen, Limb(ankle * .8f, ankle * .96f, .03f, .036f));
        // he dresses for it
        Clay patent = new(new(.02f, .02f, .025f)) { Wet = 1, Blend = .01f };
        shoe.Add(patent, Ball(new(0, -.03f, 0), new Vector3(.036f, .035f, .045f)), Limb(new(0, -.035f, .01f), toe + new Vector3(0, .01f, 0), .032f, .022f));
    }

    /// <summary>He moved while his picture was taken, and has had all of that in his face ever since.</summary>
    static void Sitter(Place face)
    {
        Clay skin = new(new(.56f, .55f, .5f)) { Blend = .09f, Wet = .15f, Spots = new(.3f, .29f, .26f, .6f), SpotSize = .16f, Glow = .05f };
        // of silver, as all that he looked at
        Clay white = new(new(.44f, .43f, .4f)) { Wet = 1, Glow = .06f }, iris = new(new(.66f, .68f, .68f)) { Wet = 1, Glow = .3f };
        face.Skull(skin, .5f);
        // three times, from where he was to where he went
        foreach (int way in (int[])[-1, 1])
            face.Add(skin, Ball(new(way * .27f, .56f, -.06f), new Vector3(.3f, .35f, .38f)), Ball(new(way * .25f, .2f, .06f), new Vector3(.2f, .27f, .27f)));
        face.BothSides(side =>
        {
            side.Paint(skin with { Color = new(.1f, .095f, .09f, .8f), Blend = .09f }, Ball(new(-.17f, .42f, .44f), new Vector3(.17f, .12f, .2f)));
            side.Eye(skin, white, iris, .07f, .8f, .5f);
            side.From(new(-.2f, .01f, -.02f)).Eye(skin, white with { Color = new(.32f, .31f, .29f) },
                iris with { Color = new(.45f, .46f, .46f), Glow = .15f }, .056f, .7f, .45f);
        });
        face.Add(skin, Ball(new(0, .765f, -.02f), new Vector3(.43f, .24f, .4f)));
        // his nose went everywhere, and is nowhere now
        face.BothSides(side => side.Carve(new(new(.05f, .045f, .045f)) { Blend = .02f },
            Ball(side.Front(-.035f, .27f), new Vector3(.016f, .034f, .03f)).Turned(roll: -14)));
        // his hair was parted, and then it wasn't
        face.Paint(new(new(.07f, .07f, .07f, .92f)) { Blend = .06f, Relief = .08f, Grain = new(.07f, .3f, .07f) },
            Ball(new(-.1f, 1.02f, -.12f), new Vector3(.5f, .26f, .62f)),
            Ball(new(.5f, .8f, -.1f), new Vector3(.12f, .3f, .4f)), Ball(new(-.52f, .76f, -.1f), new Vector3(.12f, .34f, .4f)));
        face.Mouth(skin with { Color = new(.2f, .18f, .17f) }, .23f, .02f, .02f, .05f, .1f, new(new(.62f, .6f, .52f)) { Wet = 1, Glow = .08f });
        // where the plate was scratched
        foreach (int i in (int[])[0, 1, 3, 4])
            face.Paint(new(new(.75f, .74f, .7f)) { Blend = .003f },
                Limb(face.Front(-.4f + i * .19f, .9f), face.Front(-.36f + i * .16f, .02f), .005f, .003f).Wide(1, 9));
    }

    /// <summary>The front falls open.</summary>
    static Ending Develops(string name, Vector3 head, float comes, float falls) => _ => new ObjectClip(name, Rhythm.Length)
    {
        Tracks =
        [
            new("Front") { Angles = [(0, default), (.16f, new(4, 0, 0)), (.3f, new(falls, 0, 0)), (.42f, new(falls - 12, 0, 0)), (3, new(falls, 0, 0))] },
            new("Head")
            {
                Position = [(0, new(0, .13f, .02f)), (Rhythm.Hush, new(0, .13f, .02f)), (1.3f, new(0, .13f, comes)), (3, new(0, .13f, comes))],
                Angles = [(0, default), (Rhythm.Hush, default), (.7f, head), (3, head)],
            },
            new("Jaw") { Angles = [(0, default), (Rhythm.Hush, default), (.45f, new(18, 0, 0)), (1.4f, new(4, 0, 0)), (3, new(20, 0, 0))] },
        ],
    }.On(bones);

    public static readonly Creature Creature = new("Hold Still")
    {
        Description = "Turn your back before the flash.",
        Rarity = RareType.Epic,
        Beast = beast, Portrait = 1.5f,
        Face = new(Bone.Head, new(0, .13f, .11f), .36f),
        Kills =
        [
            new(Catch.FromBehind, Develops("Retouch", new(0, 0, 26), .36f, 118))
            {
                Jolt = new() { Cocks = 34 },
                Shows = new(Bone.Head, new(0, .13f, .13f), .26f) { Turn = new(22, 0, 0) }, View = 108, Begins = 4, Ends = .95f,
                Then = new(.9f, new(Bone.Head, new(.03f, .15f, .14f), .16f)) { Takes = .09f }
            },
            // by the light in which plates are developed
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, Develops("Develop", new(0, 0, -8), .02f, 112))
            {
                Jolt = new() { From = 1.7f, Steps = 3 },
                Begins = 3, Ends = .8f, Light = new(.4f, .85f, .5f), LitFrom = new(-.4f, -.3f, .1f), Air = (new(.012f, .04f, .018f), 1.1f),
                Then = new(.85f, new(Bone.Head, new(-.1f, .148f, .1f), .15f)) { Unseen = true }
            },
            // and the flash
            new(Catch.Anywhere, Develops("Smile", new(4, 0, 0), .24f, 112))
            {
                Jolt = new() { Aside = .36f },
                Shows = new(Bone.Head, new(0, .13f, .12f), .34f), View = 74, Begins = 3, Ends = .66f,
                Light = new(.8f, .84f, .95f), LitFrom = new(-.6f, .34f, .3f), Flares = true, Air = (new(0, 0, 0), 1),
                // the shutter
                Then = new(.8f, new(Bone.Head, new(0, .1f, .15f), .14f)) { Unseen = true, LitFrom = new(.4f, -.3f, .1f) }
            },
        ],
        Rhythm = new() { Cocks = .1f, Comes = [.4f, .8f], Takes = .1f },
        Voice = new()
        {
            Pitch = 130, Breath = 0, Plays = Throatless.Comb, Length = 1.1f, Open = .05f,
            Calls = "A B c d e4", Stays = Nearby.Winds, Hums = "A2 e e A2 e e G2 e e G2 e e -3", Beat = .26f, Cry = Screams.Flashed
        },
        Tread = Treads.Walnut,
        Walk = Prowls.Glide, Chase = Prowls.Glide with { Name = "Waltz", Speed = 6.4f },
        Temper = new() { Sight = 30, View = 200, Hearing = 3, Patience = 7, Rage = .56f, Vague = 26, Clears = 3.4f },
    };
}
