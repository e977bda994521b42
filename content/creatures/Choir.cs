using static Engine.Shape;

namespace HollowHunt;

/// <summary>Three boys in one surplice, each on the head of the next, with a ruff between them like a plate. None has ever taken a breath of his own.</summary>
public static class Choir
{
    /// <summary>How large each of them has his head, from below, and where it begins, seen from the joint of the neck that they share.</summary>
    static readonly float[] sizes = [.34f, .3f, .26f], joints = [.05f, .46f, .82f];

    static Vector3 Of(int boy) => new(0, joints[boy], .01f);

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
            // whoever he looks at, they sing to him
            new(Catch.FromBehind, Clips.Breathe)
            {
                Shows = new(Bone.Neck, new(0, .55f, .1f), .84f), View = 84, Dark = .25f, Light = new(1, .5f, .3f), LitFrom = new(-.7f, 0, .5f)
            },
            // one of them has opened his eyes
            new(Catch.Hidden | Catch.AtWall, Clips.Grace)
            {
                Shows = new(Bone.Neck, Of(1) + new Vector3(0, .12f, .1f), .32f) { Mouth = -.04f }, Over = 40, Dark = .35f, LitFrom = new(.3f, .1f, .1f)
            },
            // the lowest has the most breath
            new(Catch.Anywhere, Clips.Amen) { Shows = new(Bone.Neck, Of(0) + new Vector3(0, .16f, .12f), .46f), Ends = .9f, Dark = .4f },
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
            Clay skin = new(new(.62f, .57f, .47f)) { Stuff = Stuff.Wood, Blend = .03f, Spots = new(.36f, .27f, .17f, .7f), SpotSize = .03f, Glow = .07f };
            Clay nail = new(new(.5f, .42f, .4f)) { Wet = .6f };
            Clay red = new(new(.34f, .015f, .03f)) { Stuff = Stuff.Cloth, Blend = .04f, Wet = .1f, Glow = .05f };
            Clay white = new(new(.64f, .62f, .57f)) { Stuff = Stuff.Cloth, Blend = .03f, Glow = .09f, Spots = new(.36f, .33f, .28f, .5f), SpotSize = .12f };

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
                side.Hand(skin, nail, .5f);
                // Sleeves like bells.
                var elbow = side.At(Bone.LeftLowerArm);
                Vector3 wrist = elbow.Tip(Bone.LeftLowerArm);
                elbow.Add(white with { Blend = .03f }, Cone(wrist * .05f, wrist * 1.02f, .06f, .125f, .012f));
                elbow.Carve(new(new(.04f, .035f, .035f)) { Blend = .008f }, Cone(wrist * .7f, wrist * 1.1f, .06f, .115f));
                side.At(Bone.LeftLowerArm).Add(white, Hold.Bends, Limb(wrist * .6f, wrist * .98f, .036f, .034f));
            });

            var soft = skin with { SpotSize = .1f };
            Clay hair = new(new(.26f, .13f, .055f)) { Blend = .015f, Relief = .02f, Grain = new(.05f, .9f, .05f), Folds = .9f,
                Spots = new(.1f, .05f, .02f, .6f), Glow = .05f };
            Clay hollow = new(new(.03f, .01f, .01f)) { Blend = .015f };
            var lip = soft with { Color = new(.3f, .23f, .17f), Blend = .03f, Wet = .1f };

            // a bowl was put on each head, and what stood out was cut off
            void Sings(Place head, float wide)
            {
                head.Skull(soft, 1.5f);
                var mouth = head.Front(0, .08f);
                head.Add(lip, Ring(mouth - new Vector3(0, 0, .02f), .115f * wide, .036f).Wide(.85f, 1.25f).Turned(pitch: 90));
                head.Carve(hollow, Ball(mouth, new Vector3(.088f, .135f, .2f) * wide));
                if (wide < 1.5f) head.Nose(soft, .5f);
                head.Add(hair, Cone(new(0, .54f, -.05f), new(0, .8f, -.05f), .47f, .42f, .02f).Wide(1, 1.16f),
                    Ball(new(0, .8f, -.05f), new Vector3(.42f, .29f, .49f)), Ball(new(0, .42f, -.24f), new Vector3(.4f, .34f, .3f)));
            }

            // A ruff, as stiff as a plate, and the next one stands on it.
            void Ruff(Place neck, float size)
            {
                int folds = (int)(size * 150);
                neck.Add(white with { Blend = .004f, Glow = .2f }, Cone(new(0, 0, 0), new(0, .022f, 0), size * .9f, size * .94f, .008f));
                for (int i = 0; i < folds; i++)
                {
                    float angle = i * MathF.Tau / folds;
                    Vector3 way = new(MathF.Sin(angle), 0, MathF.Cos(angle));
                    neck.Add(white with { Blend = .004f, Glow = .26f }, Limb(way * .04f, way * size + new Vector3(0, .03f * (i % 2), 0), .009f, .015f));
                }
            }

            var column = body.At(Bone.Neck);
            for (int boy = 0; boy < 3; boy++)
            {
                var own = column.From(Of(boy));
                var head = boy == 2 ? own.On(Bone.Head).In(sizes[2]) : own.Loose(boy == 0 ? Bone.LeftEye : Bone.RightEye).In(sizes[boy]);
                Ruff(own.From(new(0, -.045f, 0)), sizes[boy] * .88f);
                own.Add(skin, Limb(new(0, -.06f, 0), new(0, .03f, 0), .06f, .055f));
                Sings(head, boy == 0 ? 1.7f : boy == 1 ? .8f : 1.1f);
                // he sings with his eyes shut, as one should; but for one
                head.BothSides(side =>
                {
                    if (boy == 1)
                        side.Add(new(new(.012f, .01f, .012f)) { Wet = 1, Blend = .006f }, Ball(side.Front(-.15f, .42f) - new Vector3(0, 0, .04f), .085f));
                    else
                    {
                        side.Add(soft with { Blend = .02f }, Ball(side.Front(-.15f, .43f) - new Vector3(0, 0, .03f), .075f));
                        side.Paint(hair with { Color = new(.12f, .05f, .03f), Blend = .008f },
                            Bow(side.Front(-.23f, .42f), side.Front(-.15f, .37f), side.Front(-.07f, .42f), .012f, .012f));
                    }
                });
            }
        },
    };
}
