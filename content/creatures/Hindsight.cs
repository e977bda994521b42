using static Engine.Shape;

namespace HollowHunt;

public static class Hindsight
{
    public static readonly Creature Creature = new("Hindsight")
    {
        Description = "Walks away from you. Gets closer.",
        Rarity = RareType.Epic,
        Stand = Clips.Await, Walk = Prowls.Retreat, Chase = Prowls.Flight, Greet = Clips.Farewell,
        Attack = Clips.Overreach, Rams = Clips.BackInto, Hangs = [new(Bone.Head, .45f, 9)],
        LooksIn = Clips.Ponder,
        Kills =
        [
            new(Catch.FromBehind, Clips.TakeLeave) { Looks = new(6, 170, 0), Ends = 2.1f },
            new(Catch.Hidden | Catch.AtWall, Clips.SecondLook) { Over = 180 }, new(Catch.Anywhere, Clips.Smile),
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
            // somebody once had his fun with him
            var pinned = body.At(Bone.Chest).From(body.Front(0, yoke - .3f) - body.Joint(Bone.Chest));
            Clay paper = new(new(.93f, .91f, .8f)) { Stuff = Stuff.Cloth, Blend = .002f, Glow = .16f }, ink = new(new(.1f, .1f, .3f)) { Blend = .002f };
            pinned = pinned.Turned(roll: 7);
            pinned.Add(paper, Block(new(0, 0, .012f), new(.19f, .25f, .012f), .003f));
            for (int line = 0; line < 3; line++)
            {
                float y = .08f - line * .07f;
                pinned.Paint(ink, Strand([new(-.07f, y, .018f), new(-.035f, y - .025f, .018f), new(0, y, .018f), new(.035f, y - .03f, .018f),
                    new(.07f - .03f * line, y, .018f)], .009f, .009f));
            }
            // he has to see where he goes
            float up = yoke - body.Joint(Bone.UpperChest).Y;
            Clay chrome = new(new(.62f, .63f, .65f)) { Wet = 1, Blend = .004f }, glass = new(new(.62f, .74f, .84f)) { Wet = 1, Blend = .001f, Glow = .28f };
            body.BothSides(side =>
            {
                var shoulder = side.At(Bone.UpperChest).From(new(0, up, 0));
                Vector3 middle = new(-.43f, .16f, .02f);
                shoulder.Add(chrome, Limb(new(-.13f, -.05f, -.02f), new(-.2f, .09f, -.04f), .012f, .009f), Limb(new(-.2f, .09f, -.04f), middle, .009f, .011f));
                shoulder.Add(chrome, Ball(middle, new Vector3(.105f, .105f, .03f)), Ring(middle + new Vector3(0, 0, .018f), .1f, .01f).Turned(pitch: 90));
                shoulder.Add(glass, Ball(middle + new Vector3(0, 0, .022f), new Vector3(.094f, .094f, .014f)));
            });
            body.Throat(skin, .3f);
            body.At(Bone.Neck).Add(shirt with { Blend = .008f, Relief = 0 }, Tube(new(0, -.03f, 0), new(0, .03f, .005f), .075f, .066f, .012f));
            body.BothSides(side => side.Hand(skin, nail, .2f));

            var head = body.At(Bone.Head).In(.21f * 1.03f);
            var face = skin with { SpotSize = .15f };
            head.Skull(face, .2f);
            head.Nose(face);
            head.Mouth(face with { Color = new(.5f, .33f, .3f) }, .18f, .018f, .05f, gap: .045f, teeth: new(new(.75f, .68f, .5f)) { Wet = .9f });
            head.BothSides(side =>
            {
                side.Ear(face);
                side.Eye(face, new(new(.85f, .82f, .75f)) { Wet = 1, Glow = .2f }, new(new(.35f, .36f, .33f)) { Wet = 1 }, open: 1);
            });
        },
    };
}
