using static Engine.Shape;

namespace HollowHunt;

/// <summary>Whoever sees him leave is glad too early: he bends over backwards until he has seen you, and comes on like that.</summary>
public static class Hindsight
{
    public static readonly Creature Creature = new("Hindsight")
    {
        Description = "Walks away from you. Gets closer.",
        Rarity = RareType.Epic,
        Stand = Clips.HangBack, Walk = Prowls.Retreat, Chase = Prowls.Flight, Greet = Clips.Farewell,
        Attack = Clips.Overreach, Rams = Clips.BackInto, Hangs = [new(Bone.Head, .45f, 12)],
        LooksIn = Clips.Ponder,
        Kills =
        [
            new(Catch.FromBehind, Clips.TakeLeave) { Looks = new(6, 170, 0), Over = 180, Ends = 1.5f },
            new(Catch.Hidden | Catch.AtWall, Clips.TipHat) { Over = 90 }, new(Catch.Anywhere, Clips.BendOver),
        ],
        // at the moment at which his cry is cut off
        Rhythm = new() { Cocks = .62f, Comes = [1], Takes = .05f },
        Voice = new()
        {
            Pitch = 105, Rough = .3f, Breath = .7f, Seed = 2, Backwards = true, Front = .55f,
            Hums = "E2 c A2 - B G E2 -3", Beat = .44f, Calls = "E c4", Stays = Nearby.TakesBack, Pants = .62f, Cry = Screams.Backwards
        },
        Tread = Treads.Joints,
        Temper = new() { Lurks = true, View = 330, Patience = 5, Prowl = .68f, Lingers = new(5, 9) },
        Proportions = new() { Size = 1.03f, KneesBack = true, UpperArm = .4f, LowerArm = .42f, Palm = .115f, Fingers = .17f, Neck = .13f },
        Shape = body =>
        {
            body.Hollows = new(.2f, .1f, .08f, .5f);
            Clay skin = new(new(.74f, .68f, .6f)) { Blend = .03f, Spots = new(.55f, .42f, .4f, .4f), SpotSize = .04f, Wet = .35f };
            Clay nail = new(new(.45f, .38f, .3f)) { Wet = .5f };
            // a shirt in the dark, that is all there is of him from afar
            var shirt = Clothes.Cloth(new(.5f, .49f, .45f), .006f) with { Glow = .045f };
            var trousers = Clothes.Cloth(new(.13f, .12f, .12f));

            // The whole man stands with his back to you.
            var back = body.Backwards();
            back.Shirt(shirt);
            back.Trousers(trousers);
            back.Shoes(new(new(.1f, .07f, .05f)) { Wet = .5f });
            Clay braces = new(new(.3f, .08f, .06f)) { Stuff = Stuff.Cloth };
            float waist = body.Joint(Bone.Spine).Y, yoke = body.Joint(Bone.Neck).Y;
            body.Strap(braces, new(-.08f, waist), new(.02f, yoke - .2f));
            body.Strap(braces, new(.08f, waist), new(-.02f, yoke - .2f));
            body.Strap(braces, new(0, yoke - .2f), new(-.1f, yoke - .02f));
            body.Strap(braces, new(0, yoke - .2f), new(.1f, yoke - .02f));
            // it hangs down beside his face
            Clay silk = new(new(.5f, .03f, .04f)) { Stuff = Stuff.Cloth, Blend = .004f, Wet = .5f, Glow = .12f };
            var knot = back.Front(0, yoke - .05f);
            back.On(Bone.UpperChest).Add(silk, Ball(knot + new Vector3(0, 0, .01f), new Vector3(.024f, .026f, .016f)));
            body.Throat(skin, .3f);
            body.At(Bone.Neck).Add(shirt with { Blend = .008f, Relief = 0 }, Tube(new(0, -.03f, 0), new(0, .03f, .005f), .075f, .066f, .012f));
            body.BothSides(side => side.Hand(skin, nail, .2f));

            var head = body.At(Bone.Head).In(.21f * 1.03f);
            // all his blood has run into it
            var face = skin with { Color = new(.72f, .34f, .3f), Spots = new(.5f, .12f, .16f, .6f), SpotSize = .2f, Wet = .6f, Glow = .05f };
            head.Skull(face, 1.3f);
            head.Nose(face with { Color = new(.7f, .2f, .2f) }, 1.3f);
            head.Mouth(face with { Color = new(.4f, .08f, .1f) }, .17f, .02f, .05f, .06f, .06f, new(new(.86f, .8f, .62f)) { Wet = .9f });
            Clay wax = new(new(.05f, .035f, .03f)) { Wet = .7f, Blend = .012f }, felt = new(new(.05f, .045f, .05f)) { Stuff = Stuff.Cloth, Blend = .02f };
            head.BothSides(side =>
            {
                side.Ear(face, 1.1f);
                side.Eye(face, new(new(.95f, .86f, .8f)) { Wet = 1, Glow = .2f }, new(new(.2f, .3f, .42f)) { Wet = 1 }, .07f, .5f, .5f);
                side.Add(wax, Strand([side.Front(-.01f, .19f) + new Vector3(0, 0, .02f), side.Front(-.12f, .18f) + new Vector3(0, 0, .03f),
                    new(-.27f, .15f, .46f), new(-.38f, .24f, .44f), new(-.36f, .33f, .44f)], .034f, .01f));
            });
            // it stays on, whichever way up he is
            head.Add(felt, Ball(new(0, .78f, -.02f), new Vector3(.62f, .035f, .68f)), Ball(new(0, .84f, -.03f), new Vector3(.42f, .42f, .49f)));
            head.Add(new(new(.8f, .76f, .66f)) { Stuff = Stuff.Cloth, Blend = .004f, Glow = .16f },
                Cone(new(0, .81f, -.03f), new(0, .93f, -.03f), .435f, .43f, .01f).Wide(1, 1.16f));
        },
    };
}
