using static Engine.Shape;

namespace HollowHunt;

/// <summary>Three old singers carved for one surplice, each on the head of the next. The wood has split, and still they sing.</summary>
public static class Choir
{
    /// <summary>How large each of them has his head, from below, and where it begins, seen from the joint of the neck that they share.</summary>
    static readonly float[] sizes = [.38f, .32f, .27f], joints = [.06f, .48f, .83f];

    /// <summary>Nobody has straightened them for a long time: metres aside, and degrees.</summary>
    static readonly float[] aside = [.015f, -.075f, .035f], leans = [9, -17, 24];

    static Vector3 Of(int singer) => new(aside[singer], joints[singer], .01f);

    public static readonly Creature Creature = new("The Choir")
    {
        Description = "Three mouths, one breath. When the song stops, stand still.",
        Rarity = RareType.Legendary, Portrait = 1.5f,
        Proportions = new()
        {
            UpperLeg = .33f, LowerLeg = .32f, Torso = .48f, Neck = joints[2], Head = sizes[2], ShoulderWidth = .38f, UpperArm = .3f, LowerArm = .27f,
            Fingers = .1f, EyesOn = Bone.Neck
        },
        Stirs = static () => [new Watching(Bone.LeftEye, Of(0), Vector3.UnitZ), new Watching(Bone.RightEye, Of(1), Vector3.UnitZ)],
        Stand = Clips.Rest, Walk = Prowls.Vespers, Chase = Prowls.Procession, Greet = Clips.Intone,
        Attack = Clips.Close, Rams = Clips.Chant,
        // heavy cloth: it trails, and doesn't ring like a bell
        Hangs = [.. Hanging.Gown(swings: 1, most: 16, air: .3f, fades: .6f), new(Bone.Neck, 1.3f, 17, Fades: .12f)],
        LooksIn = Clips.ThreeLooks, LooksWith = new(Bone.Neck, Of(0) + new Vector3(0, .12f, .1f), sizes[0]),
        Kills =
        [
            // whoever he looks at, they sing to him; the smallest comes down to hear whether he joins in
            new(Catch.FromBehind, Clips.Breathe)
            {
                Shows = new(Bone.Neck, new(0, .55f, .1f), .9f), View = 84, Dark = .25f,
                Light = new(1, .86f, .66f), LitFrom = new(-.7f, 0, .5f), LitTo = new(.7f, -.25f, .5f),
                Then = new(.94f, new(Bone.Head, new(0, .1f, .1f), .27f)) { Unseen = true, Over = 24, LitFrom = new(-.2f, -.16f, .05f) }
            },
            // one of them has opened his eyes
            new(Catch.Hidden | Catch.AtWall, Clips.Grace)
            {
                Shows = new(Bone.Neck, Of(1) + new Vector3(0, .12f, .1f), .43f) { Mouth = -.03f }, Over = 40, Dark = .35f,
                Light = new(1, .94f, .84f), LitFrom = new(.3f, .1f, .1f), LitTo = new(-.3f, -.25f, .1f),
                Then = new(1, new(Bone.Neck, Of(1) + new Vector3(0, .14f, .12f), .13f)) { Over = -50 }
            },
            // the lowest has the most breath, and somebody who helps him
            new(Catch.Anywhere, Clips.Amen)
            {
                Shows = new(Bone.Neck, Of(0) + new Vector3(0, .16f, .12f), .5f), Ends = .9f, Dark = .4f,
                Then = new(.9f, new(Bone.Neck, Of(0) + new Vector3(0, 0, .16f), .17f)) { Takes = .22f, LitFrom = new(0, 0, .05f) }
            },
        ],
        // as long as the note lasts
        Rhythm = new() { Cocks = 1.15f, Comes = [.15f], Takes = 1.1f },
        Voice = new()
        {
            Pitch = 130, Rough = .1f, Breath = .2f, Second = 1.49f, Open = .6f, Front = .1f,
            Hums = "A4 A2 B2 c4 B2 A2 G4 A6 -", Beat = .36f, Runs = Chases.DrawnIn, Calls = "A2 E2 A5", Stays = Nearby.Amens, Cry = Screams.Sung
        },
        Tread = Treads.Bell,
        Temper = new()
        {
            Sight = 22, SureSight = 9, Hearing = 22, Patience = 9, Rage = .52f, Gathers = 1.2f, Doubts = 1.1f, Notices = static him => him.Speed > .5f
        },
        Shape = body =>
        {
            // what is left of the paint
            Clay skin = new(new(.66f, .59f, .47f)) { Stuff = Stuff.Wood, Blend = .02f, Spots = new(.4f, .31f, .21f, .7f), SpotSize = .03f, Glow = .12f };
            Clay nail = skin with { Color = new(.24f, .16f, .1f) };
            Clay red = new(new(.11f, .02f, .024f)) { Stuff = Stuff.Cloth, Blend = .04f, Spots = new(.05f, .03f, .025f, .8f), SpotSize = .13f };
            Clay white = new(new(.46f, .43f, .36f)) { Stuff = Stuff.Cloth, Blend = .03f, Glow = .06f, Spots = new(.2f, .16f, .11f, .75f), SpotSize = .17f };

            // A red cassock to the ground and a white surplice over it.
            float hips = body.Joint(Bone.Hips).Y, waist = body.Joint(Bone.Spine).Y;
            void Folded(Clay clay, float top, float bottom, float from, float to, int folds, float thick)
            {
                body.Add(clay, Hold.Drapes, Cone(new(0, top, 0), new(0, bottom, 0), from, to, .015f).Wide(1, .85f));
                for (int i = 0; i < folds; i++)
                {
                    float angle = i * MathF.Tau / folds + .12f * MathF.Sin(i * 5);
                    Vector3 Out(float radius, float y) => new(MathF.Sin(angle) * radius, y, MathF.Cos(angle) * radius * .85f);
                    var hem = Out(to * (1 + .05f * MathF.Sin(i * 3)), bottom + thick);
                    body.Add(clay with { Blend = .012f }, Hold.Drapes, Limb(Out(from - .01f, top), hem, thick * .3f, thick));
                }
            }
            Folded(red, hips - .15f, .02f, .2f, .3f, 17, .032f);
            body.Shirt(white with { Relief = .012f, Grain = new(.04f, .3f, .04f), Folds = .8f }, 2);
            body.Throat(skin, .6f);
            Folded(white, waist, hips - .38f, .175f, .33f, 15, .026f);
            body.BothSides(side =>
            {
                side.Hand(skin, nail, .4f);
                // Sleeves like bells.
                var elbow = side.At(Bone.LeftLowerArm);
                Vector3 wrist = elbow.Tip(Bone.LeftLowerArm);
                elbow.Add(white with { Blend = .03f }, Cone(wrist * .05f, wrist * 1.02f, .06f, .125f, .012f));
                elbow.Carve(new(new(.04f, .035f, .035f)) { Blend = .008f }, Cone(wrist * .7f, wrist * 1.1f, .06f, .107f));
                side.At(Bone.LeftLowerArm).Add(white, Hold.Bends, Limb(wrist * .6f, wrist * .98f, .038f, .037f));
            });

            var soft = skin with { SpotSize = .1f };
            Clay hollow = new(new(.014f, .008f, .006f)) { Blend = .02f }, split = hollow with { Blend = .004f };

            Clay brow = soft with { Color = new(.42f, .35f, .26f), Spots = new(.24f, .18f, .12f, .6f), SpotSize = .05f, Glow = .05f, Blend = .04f };

            // of three kinds, and their mouths have been open so long that the paint has gone around them
            void Sings(Place head, int singer)
            {
                var (wide, high, flesh) = singer switch { 0 => (.15f, .135f, 1.5f), 1 => (.075f, .15f, .1f), _ => (.085f, .07f, .9f) };
                head.Skull(soft, flesh);
                // jowls
                if (singer == 0) head.BothSides(side => side.Add(soft with { Blend = .08f }, Ball(new(-.23f, .03f, .17f), new Vector3(.13f, .18f, .17f))));
                if (singer == 2) head.BothSides(side => side.Add(soft with { Blend = .07f }, Ball(new(-.19f, .14f, .24f), new Vector3(.14f, .13f, .13f))));
                // no boy has such brows, or such a forehead
                head.BothSides(side => side.Add(brow, Bow(side.Front(-.05f, .56f), side.Front(-.16f, singer == 1 ? .66f : .58f) + new Vector3(0, 0, .02f),
                    side.Front(-.29f, .48f), .026f, .014f)));
                for (int i = 0; i < 3; i++)
                    head.Paint(split with { Color = new(.2f, .14f, .09f) }, Bow(head.Front(-.19f, .66f + i * .055f), head.Front(0, .7f + i * .055f),
                        head.Front(.19f, .66f + i * .055f), .008f, .008f));
                var mouth = head.Front(0, 0);
                head.Paint(soft with { Color = new(.5f, .42f, .31f, .6f), Relief = .04f, Grain = new(.05f, .16f, .05f) },
                    Ball(mouth, new Vector3(wide * 1.3f, high * 1.16f, .3f)));
                head.Carve(hollow, Ball(mouth, new Vector3(wide, high, singer == 0 ? .34f : .24f)));
                head.Nose(soft, singer == 1 ? .9f : .6f);
                if (singer == 0) Fourth(head.From(mouth - new Vector3(0, .01f, .17f)).Finely());
                // the jaw was sawn out once
                head.BothSides(side => side.Paint(split, Strand([side.Front(-wide, .0f), side.Front(-wide * 1.08f, -.07f),
                    side.Front(-wide * 1.1f, -.13f)], .01f, .008f)));
                float crack = singer switch { 0 => .17f, 1 => -.1f, _ => .05f };
                head.Finely().Paint(split, Strand([head.Front(crack, .86f), head.Front(crack * .8f, .7f), head.Front(crack * 1.15f, .54f),
                    head.Front(crack, .4f), head.Front(crack * 1.2f, .24f)], .012f, .005f));
            }

            // he holds the lowest note
            void Fourth(Place hole)
            {
                var face = hole.From(new(0, -.09f, -.04f)).In(.2f);
                Clay pale = soft with { Glow = .02f, SpotSize = .3f };
                face.Skull(pale, .2f);
                face.Nose(pale, .7f);
                face.Carve(hollow with { Blend = .03f }, Ball(face.Front(0, .06f), new Vector3(.1f, .12f, .2f)));
                face.BothSides(side =>
                {
                    var eye = side.Front(-.15f, .43f);
                    side.Carve(hollow with { Blend = .03f }, Ball(eye, new Vector3(.1f, .075f, .1f)));
                    side.Add(new(new(.66f, .6f, .46f)) { Wet = 1, Blend = .002f, Glow = .1f }, Ball(eye - new Vector3(0, 0, .075f), .07f));
                    side.Paint(hollow with { Blend = .002f }, Ball(eye - new Vector3(0, 0, .005f), .03f));
                });
            }

            // A ruff that was starched once, and the next one has stood on it ever since.
            void Ruff(Place neck, float size)
            {
                const int folds = 13, parts = 6;
                Clay linen = white with { Blend = .008f, Glow = .16f, Tip = new(.34f, .29f, .22f, .7f) };
                neck.Add(linen, Cone(new(0, -.006f, 0), new(0, .014f, 0), size * .78f, size * .74f, .008f));
                for (int i = 0; i < folds * parts; i++)
                {
                    float angle = i * MathF.Tau / (folds * parts), wave = MathF.Sin(angle * folds);
                    // it hangs where nobody carries it, and is crushed on one side
                    float low = -.03f - .025f * MathF.Sin(angle * 2 + size * 9), far = size * (1 + .07f * MathF.Sin(angle * 3 + size * 20));
                    Vector3 way = new(MathF.Sin(angle), 0, MathF.Cos(angle));
                    neck.Add(linen, Strand([way * .05f, way * far * .6f + new Vector3(0, .016f * wave, 0), way * far + new Vector3(0, .036f * wave + low, 0)],
                        .01f, .0125f));
                }
            }

            var column = body.At(Bone.Neck);
            for (int singer = 0; singer < 3; singer++)
            {
                var own = column.From(Of(singer));
                Ruff(own.From(new(0, -.045f, 0)), sizes[singer] * .74f);
                own.Add(skin, Limb(new(0, -.06f, 0), new(0, .03f, 0), .06f, .055f));
                var head = (singer == 2 ? own.On(Bone.Head) : own.Loose(singer == 0 ? Bone.LeftEye : Bone.RightEye)).Turned(roll: leans[singer])
                    .In(sizes[singer]);
                Sings(head, singer);
                // he sings with his eyes shut, as one should; but for one
                head.BothSides(side =>
                {
                    if (singer == 1)
                    {
                        var eye = side.Front(-.15f, .43f) - new Vector3(0, 0, .05f);
                        side.Carve(hollow with { Blend = .01f }, Ball(eye + new Vector3(0, 0, .05f), new Vector3(.085f, .06f, .08f)));
                        side.Add(new(new(.55f, .5f, .4f)) { Wet = .9f, Blend = .003f, Glow = .1f }, Ball(eye, .07f));
                        side.Paint(new(new(.1f, .07f, .04f)) { Wet = .9f, Blend = .004f }, Ball(eye + new Vector3(0, 0, .07f), .036f));
                    }
                    else
                    {
                        side.Add(soft with { Blend = .02f }, Ball(side.Front(-.15f, .43f) - new Vector3(0, 0, .03f), .075f));
                        side.Paint(split, Bow(side.Front(-.23f, .42f), side.Front(-.15f, .37f), side.Front(-.07f, .42f), .012f, .012f));
                    }
                });
            }
        },
    };
}
