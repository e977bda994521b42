/*
 * Describes one figure on the shared human bones, with ready-made clips for standing, walking and
 * striking, so that only proportions, voice, temper and looks are set here. Shape is a function
 * that models him when it is given a body: clothes and hands first, then mud on top of them, then
 * buttons, neck and head. It has no skeleton and no list of kills of its own.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>Fences, boxes, drives and is shot at wherever somebody else is needed, and doesn't hunt.</summary>
public static class MrLong
{
    public static readonly Creature Creature = new("Mr Long")
    {
        Proportions = new() { Size = 1.02f, Neck = .62f, Torso = .5f, ShoulderWidth = .33f, UpperArm = .3f, LowerArm = .29f },
        Stand = Clips.Loom, Walk = Prowls.Tiptoe, Chase = Prowls.Crane, Attack = Clips.Peck, Hangs = [new(Bone.Neck, .8f, 20), new(Bone.Head, .4f, 12)],
        Voice = new() { Pitch = 150, Rough = .2f, Breath = .6f, Length = 1.8f, Hums = "E A -5 E c -8", Beat = .34f, Calls = "E3 A - E4" },
        Tread = Treads.Leather,
        Temper = new() { Sight = 40, SureSight = 18, Hearing = 6, Patience = 4, Gathers = .25f, Arm = .7f, Opens = 1 },
        Shape = body =>
        {
            Clay skin = new(new(.74f, .6f, .52f)) { Blend = .03f, Spots = new(.62f, .4f, .36f, .4f), SpotSize = .05f, Wet = .35f, Glow = .05f };
            Clay nail = new(new(.8f, .7f, .62f)) { Wet = .6f };
            var wool = Clothes.Cloth(new(.52f, .37f, .14f), .005f) with { Glow = .08f };
            Clay white = new(new(.82f, .81f, .76f)) { Stuff = Stuff.Cloth, Blend = .006f, Glow = .12f };

            body.Shirt(wool, .8f);
            body.Trousers(Clothes.Cloth(new(.42f, .4f, .36f)) with { Glow = .03f }, .7f);
            body.Shoes(new(new(.13f, .08f, .05f)) { Wet = .6f });
            body.BothSides(side => side.Hand(skin, nail, .6f));
            // He came through the garden, on his knees.
            Clay mud = new(new(.13f, .09f, .05f, .9f)) { Blend = .05f, Relief = .006f, Grain = new(.02f), Wet = .5f };
            // Inside BothSides the left bone's name serves both sides. IsRight breaks the mirror
            // on purpose: the right patch sits .05 higher on the knee and reaches .16 instead of
            // .1 at the ankle, so the stains don't match.
            body.BothSides(side =>
            {
                var knee = side.At(Bone.LeftLowerLeg);
                knee.Paint(mud, Ball(new(0, side.IsRight ? .01f : -.04f, .05f), new Vector3(.08f, .11f, .08f)));
                knee.Paint(mud, Ball(knee.Tip(Bone.LeftLowerLeg), new Vector3(.12f, side.IsRight ? .16f : .1f, .12f)));
                side.At(Bone.LeftLowerArm).Paint(mud, Ball(new(0, 0, -.03f), .06f));
            });
            float top = body.Joint(Bone.Neck).Y;
            for (int i = 0; i < 5; i++)
            {
                // Front gives a point in the body's space, while the chest's place is measured
                // from its own joint, so that joint is taken off again. The buttons then move with
                // the chest. They run from .13 to .47 below the neck.
                var button = body.Front(.004f, top - .13f - i * .085f);
                body.At(Bone.Chest).From(button - body.Joint(Bone.Chest))
                    .Add(new(new(.1f, .05f, .03f)) { Wet = .8f, Blend = .002f }, Ball(default, new Vector3(.011f, .011f, .006f)));
            }

            // Far too much neck, with an apple in it that has been swallowed three times.
            var neck = body.At(Bone.Neck);
            var end = neck.Tip(Bone.Neck);
            body.Along(skin, Bone.Neck, .056f, .037f, .45f, .042f);
            body.BothSides(side => side.At(Bone.Neck).Add(skin with { Blend = .02f }, Hold.Bends,
                Strand([new(-.012f, .02f, .045f), end * .5f + new Vector3(-.022f, 0, .025f), end + new Vector3(-.03f, 0, -.01f)], .009f, .009f)));
            // Three lumps at .3, .54 and .78 of the way up. They are fractions of the neck's own
            // length, so they spread out with it if Proportions makes it longer.
            for (int i = 0; i < 3; i++)
                neck.Add(skin with { Blend = .02f }, Hold.Bends, Ball(end * (.3f + i * .24f) + new Vector3(0, 0, .034f), new Vector3(.013f, .02f, .014f)));
            // The collar sits where the neck begins but belongs to the upper chest, so it stays
            // put while the neck turns within it.
            body.At(Bone.UpperChest).From(body.At(Bone.UpperChest).Joint(Bone.Neck))
                .Add(white, Tube(new(0, -.03f, 0), new(0, .035f, .004f), .075f, .064f, .012f));

            var head = body.At(Bone.Head).In(.2f);
            var face = skin with { SpotSize = .15f };
            head.Skull(face, .8f);
            head.Nose(face, .8f);
            head.Mouth(face with { Color = new(.55f, .33f, .3f) }, .15f, .02f, .045f, gap: .035f, teeth: new(new(.7f, .66f, .55f)) { Wet = .9f });
            Clay frame = new(new(.05f, .035f, .03f)) { Blend = .004f, Wet = .7f };
            head.BothSides(side =>
            {
                side.Ear(face, 1.1f);
                // There may be eyes behind the glasses. All that anybody sees is the light they throw back.
                var at = new Vector3(-.165f, .43f, .47f);
                // The lens lies .02 behind the rim and measures .118 by .108 against the rim's
                // .125, so the frame covers its edge.
                side.Add(new(new(.5f, .55f, .5f)) { Blend = .003f, Wet = 1, Glow = .5f, Tip = new(.75f, .8f, .72f, 1) },
                    Ball(at - new Vector3(0, 0, .02f), new Vector3(.118f, .108f, .03f)));
                side.Add(frame, Ring(at, .125f, .013f).Turned(pitch: 90));
                side.Add(frame, Limb(at + new Vector3(-.12f, .02f, 0), new(-.39f, .46f, -.02f), .011f, .011f));
            });
            // The bridge ends at .05 on either side, and the rims reach in to .04, so it runs a
            // little into both and leaves no gap.
            head.Add(frame, Limb(new(-.05f, .46f, .5f), new(.05f, .46f, .5f), .012f, .012f));
            Clay hair = new(new(.2f, .14f, .08f)) { Blend = .02f, Relief = .012f, Grain = new(.05f, .3f, .3f), Folds = .8f, Wet = .6f };
            head.Add(hair, Ball(new(.02f, .72f, -.07f), new Vector3(.385f, .33f, .43f)));
        },
    };
}
