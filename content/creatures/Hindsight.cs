using static Engine.Shape;

namespace HollowHunt;

/// <summary>Whoever sees him leave is glad too early: he is bent double, and has an eye on you between his own knees.</summary>
public static class Hindsight
{
    const float Size = 1.03f, High = .25f;

    public static readonly Creature Creature = new("Hindsight")
    {
        Description = "Walks away from you. Gets closer, but never while you watch.",
        Rarity = RareType.Epic, Portrait = 1.7f,
        Stand = Clips.HangBack, Walk = Prowls.Retreat, Chase = Prowls.Flight,
        Prowl = Prowls.Searching(Prowls.Retreat, Prowls.Flight, .68f) with { Speed = 1.86f, Cycle = .83f }, Greet = Clips.Farewell,
        Attack = Clips.Overreach, Rams = Clips.BackInto, Hangs = [new(Bone.Head, .9f, 16)],
        // with a button at a time
        LooksIn = Clips.Ponder, LooksWith = new(Bone.Hips, new(0, -.04f, .2f), .3f),
        Kills =
        [
            // what he takes for a face
            new(Catch.FromBehind, Clips.Grins)
            {
                Shows = new(Bone.Hips, new(0, -.085f, .2f), .25f), View = 76, Begins = 1.25f,
                Dark = .3f, Light = new(1, .85f, .65f), LitFrom = new(-.5f, .1f, .1f)
            },
            new(Catch.Hidden | Catch.AtWall, Clips.Unscrew) { Shows = new(Bone.Head, new(0, .1f, .1f), .18f), Over = 90, Dark = .3f, LitFrom = new(.3f, 0, 0) },
            // he has straightened up at last
            new(Catch.Anywhere, Clips.Straighten)
            {
                Shows = new(Bone.Head, new(0, .09f, .08f), .34f), Begins = 1.4f, Dark = .4f, LitFrom = new(-.8f, .2f, .3f)
            },
        ],
        // at the moment at which his cry is cut off
        Rhythm = new() { Cocks = .62f, Comes = [1], Takes = .05f },
        Voice = new()
        {
            Pitch = 105, Rough = .3f, Breath = .7f, Seed = 2, Backwards = true, Front = .55f,
            Hums = "E2 c A2 - B G E2 -3", Beat = .44f, Calls = "E c4", Stays = Nearby.TakesBack, Pants = .62f, Cry = Screams.Backwards
        },
        Tread = Treads.Joints,
        Temper = new()
        {
            Lurks = true, View = 150, Patience = 5, Rage = .5f, Prowl = .68f, Lingers = new(5, 9), Doubts = 1.2f, Nears = 12, Endures = 60,
            // of several, one comes whether he is watched or not
            Notices = static him => !him.Looks || him.IsShared && him.Metres < 10, Paced = static him => him.Looks && !him.IsShared ? 0 : 1
        },
        Proportions = new()
        {
            Size = Size, KneesBack = true, UpperLeg = .63f, LowerLeg = .62f, HipWidth = .24f, Torso = .6f, ShoulderWidth = .34f, Neck = .14f, Head = High,
            UpperArm = .31f, LowerArm = .3f, Palm = .11f, Fingers = .15f
        },
        Shape = body =>
        {
            // he was called out of bed
            var flannel = Clothes.Cloth(new(.68f, .62f, .48f), .012f) with { Glow = .12f, Spots = new(.36f, .27f, .17f, .6f), SpotSize = .09f };
            Clay thread = new(new(.1f, .03f, .03f)) { Stuff = Stuff.Cloth, Blend = .003f }, horn = new(new(.03f, .02f, .02f)) { Wet = .8f, Blend = .003f };
            // no blood has come so far down for a long time
            Clay skin = new(new(.47f, .51f, .52f)) { Blend = .03f, Spots = new(.27f, .3f, .35f, .6f), SpotSize = .03f, Wet = .1f, Glow = .07f };
            Clay nail = new(new(.07f, .04f, .045f)) { Wet = .3f };

            // The whole man stands with his back to you.
            var back = body.Backwards();
            back.Shirt(flannel, 1.4f);
            back.Trousers(flannel, 2);
            Seat(body, flannel, thread, horn);
            back.Shoes(new(new(.13f, .07f, .06f)) { Stuff = Stuff.Cloth });
            body.BothSides(side =>
            {
                side.Hand(skin, nail, .2f);
                // he was on his knees before, and went through the wet
                Clay mud = new(new(.17f, .12f, .07f, .85f)) { Blend = .06f, Relief = .008f, Grain = new(.03f), Wet = .3f };
                var shin = side.At(Bone.LeftLowerLeg);
                shin.Paint(mud, Ball(shin.Tip(Bone.LeftLowerLeg), new Vector3(.14f, side.IsRight ? .26f : .18f, .14f)));
                shin.Paint(mud, Ball(new(0, 0, -.07f), new Vector3(.07f, .1f, .07f)));
            });
            body.Throat(skin, .3f);
            Head(body.At(Bone.Head).In(High * Size), skin, flannel);
        },
    };

    /// <summary>Two buttons and a seam: from afar he seems to smile.</summary>
    static void Seat(Sculpture body, Clay flannel, Clay thread, Clay horn)
    {
        var hips = body.At(Bone.Hips).Finely();
        hips.Add(flannel with { Blend = .05f }, Ball(new(0, -.05f, .05f), new Vector3(.19f, .18f, .16f)));
        Vector3 On(float x, float y) => hips.Touch(new(x, y, 0), new(0, -.5f, 1));
        hips.Paint(thread, Strand([.. Enumerable.Range(-5, 11).Select(i => On(i * .026f, -.15f + .0042f * i * i))], .014f, .014f));
        for (int i = -4; i <= 4; i++)
            hips.Paint(thread, Limb(On(i * .029f, -.128f + .0042f * i * i), On(i * .027f, -.172f + .0042f * i * i), .006f, .006f));
        foreach (int side in (int[])[-1, 1]) hips.Add(horn, Ball(On(side * .085f, .015f), .032f));
    }

    /// <summary>Whatever can sag has sagged towards his brow, and his hair hangs to the ground.</summary>
    static void Head(Place head, Clay skin, Clay flannel)
    {
        var face = skin with { Color = new(.54f, .58f, .58f), Spots = new(.36f, .39f, .44f, .5f), SpotSize = .2f, Wet = .2f };
        head.Skull(face, 1.3f);
        head.BothSides(side => side.Add(face with { Blend = .09f }, Ball(new(-.24f, .24f, .3f), new Vector3(.13f, .15f, .13f))));
        head.Nose(face, .7f);
        head.Paint(new(new(.42f, .45f, .5f, .5f)) { Blend = .3f }, Ball(new(0, .66f, .1f), new Vector3(.6f, .42f, .7f)));
        head.Mouth(face with { Color = new(.24f, .25f, .3f) }, .2f, .024f, .07f, .06f, .1f, new(new(.8f, .7f, .45f)) { Wet = .6f, Glow = .05f });
        var swollen = face with { Color = new(.3f, .32f, .39f) };
        head.BothSides(side =>
        {
            side.Ear(swollen, 1.3f);
            side.Eye(swollen, new(new(.96f, .88f, .76f)) { Wet = 1, Glow = .34f }, new(new(.05f, .04f, .05f)) { Wet = 1 }, .1f, 1.05f, .3f);
        });
        // what is left of his hair sweeps the floor, as wide as he is
        Clay hair = new(new(.3f, .28f, .25f)) { Stuff = Stuff.Cloth, Blend = .012f, Glow = .08f, Spots = new(.13f, .11f, .09f, .6f), SpotSize = .2f,
            Tip = new(.09f, .07f, .05f, .9f) };
        head.Add(hair with { Tip = default }, Ball(new(0, .64f, -.1f), new Vector3(.39f, .4f, .42f)));
        for (int i = 0; i < 29; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 29);
            // a parting before his face
            if (cos > .86f) continue;

            float longer = 2.05f + .22f * (i * 7 % 5), far = .46f + .07f * (i % 3);
            head.Add(hair, Strand([new(sin * .37f, .5f, cos * .4f - .07f), new(sin * .42f, 1, cos * .43f - .07f), new(sin * far, 1.55f, cos * far - .07f),
                new(sin * (far + .1f), longer, cos * (far + .05f) - .07f)], .055f, .012f));
        }
    }
}
