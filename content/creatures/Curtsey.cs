using static Engine.Shape;

namespace HollowHunt;

/// <summary>All that one sees of her is a hat, until she looks up.</summary>
public static class Curtsey
{
    public static readonly Creature Creature = new("Miss Curtsey")
    {
        Description = "She bows first. Be gone before she looks up, and not a sound.",
        Thick = .24f, Portrait = .85f,
        Rarity = RareType.Epic,
        Stand = Clips.Receive, Walk = Prowls.Promenade, Chase = Prowls.Swoop, Greet = Clips.Bow,
        Attack = Clips.Caress, Rams = Clips.Insist, Hangs = [.. Hanging.Gown(swings: 1.1f, most: 32, air: 1, fades: .25f), new(Bone.Head, .9f, 9)],
        // upside down on her neck; in the end it is the world that turns over
        LooksIn = Clips.PayRespects, LooksFrom = .55f,
        Kills =
        [
            new(Catch.FromBehind, Clips.Fitting)
            {
                Jolt = new() { Aside = .36f },
                Shows = new(Bone.Head, new(0, .14f, .08f), .17f) { Turn = new(8, 0, 0) }, View = 90, Dark = .3f,
                Light = new(.7f, 1, .8f), LitFrom = new(-.3f, -.1f, 0), LitTo = new(.3f, -.25f, 0),
                Then = new(.96f, new(Bone.Head, new(0, .165f, .08f), .12f)) { Unseen = true, Over = 12 }
            },
            // for once she is the right way up, and served on her hat
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, Clips.Rise)
            {
                Jolt = new() { From = 1.2f, Cocks = 38 },
                Over = 180, Begins = 4.6f, Ends = .7f, Dark = .4f, LitFrom = new(.4f, .1f, 0), LitTo = new(-.4f, -.25f, 0),
                Then = new(.87f, new(Bone.Head, new(0, .11f, .08f), .11f)) { Takes = .26f }
            },
            // and bows again, for she has seen enough
            new(Catch.Anywhere, Clips.Reverence)
            {
                Jolt = new() { From = 1.5f, Steps = 3 },
                Shows = new(Bone.Head, new(0, .12f, .07f), .227f), Away = 2.2f, Begins = 4, Dark = .4f, Light = new(1.7f, 1.46f, 1.2f),
                LitFrom = new(.5f, -.4f, .1f), LitTo = new(-.5f, .4f, .1f),
                Then = new(.96f, new(Bone.Head, new(0, .3f, 0), .74f) { Turn = new(-90, 0, 0) })
            },
        ],
        // with each word
        Rhythm = new() { Cocks = .2f, Comes = [.34f, .68f, 1.02f], Takes = .26f },
        Voice = new()
        {
            Pitch = 230, Rough = .15f, Breath = .75f, Length = .9f, Second = 1.06f, Seed = 3, Open = .3f, Front = .9f,
            Hums = "A2 c e c2 G2 B e B2 A3 -2", Beat = .42f, Runs = Chases.Swept, Calls = "c2 - - A2", Stays = Nearby.Whispers, Cry = Screams.Whispered
        },
        Face = new(Bone.Head, new(0, .095f, .068f), .227f) { Mouth = .03f },
        Goes = Exit.Sinks,
        Temper = new()
        {
            Sight = 26, View = 90, Patience = 6, Rage = .52f, Gathers = .9f, Bows = 3.8f, Forbids = static him => him.Speed > 4.5f,
            Visits = [Visit.Greets, Visit.GoesRound, Visit.Looms]
        },
        Proportions = new() { Size = 1.08f, Torso = .5f, ShoulderWidth = .31f, HipWidth = .17f, Neck = .15f, LowerArm = .3f, Fingers = .12f },
        Shape = body =>
        {
            Clay skin = new(new(.78f, .74f, .7f)) { Blend = .03f, Spots = new(.6f, .55f, .56f, .4f), SpotSize = .03f, Wet = .4f };
            Clay nail = new(new(.25f, .2f, .2f)) { Wet = .8f };
            Clay silk = new(new(.2f, .05f, .07f)) { Stuff = Stuff.Cloth, Blend = .02f, Wet = .2f, Spots = new(.13f, .03f, .05f, .5f), SpotSize = .16f };
            Clay lace = new(new(.52f, .48f, .39f)) { Stuff = Stuff.Cloth, Blend = .006f, Glow = .12f, Spots = new(.3f, .23f, .15f, .65f), SpotSize = .07f };

            body.BothSides(side =>
            {
                side.Arm(silk with { Blend = .03f }, .3f);
                side.Hand(skin, nail, .2f);
                var shoulder = side.At(Bone.LeftUpperArm);
                shoulder.Add(silk with { Blend = .03f, Relief = .006f, Grain = new(.03f, .1f, .03f) },
                    Ball(new(-.025f, -.01f, 0), new Vector3(.075f, .07f, .07f)));
            });
            body.Along(silk with { Blend = .04f }, Bone.Spine, .1f, .085f, .5f, .095f, 1.1f, .85f);
            var chest = body.At(Bone.Chest);
            chest.Add(silk with { Blend = .05f }, Ball(chest.Joint(Bone.UpperChest) * .8f, new Vector3(.125f, .17f, .105f)));

            // A bell of heavy pleats down to the ground; her feet are never seen.
            float waist = body.Joint(Bone.Spine).Y;
            body.Add(silk with { Blend = .03f }, Hold.Drapes, Cone(new(0, waist, 0), new(0, waist - .2f, 0), .1f, .3f, .002f),
                Cone(new(0, waist - .2f, 0), new(0, waist - .6f, 0), .3f, .44f, .002f), Cone(new(0, waist - .6f, 0), new(0, .03f, 0), .44f, .5f, .002f));
            for (int i = 0; i < 26; i++)
            {
                float angle = i * MathF.Tau / 26 + .1f * MathF.Sin(i * 7);
                Vector3 Out(float radius, float y) => new(MathF.Sin(angle) * radius, y, MathF.Cos(angle) * radius);
                body.Add(silk with { Blend = .03f }, Hold.Drapes,
                    Strand([Out(.09f, waist), Out(.28f, waist - .19f), Out(.43f, waist - .6f), Out(.52f, .05f)], .008f, .045f));
            }
            // three rows of lace: one sees them come before one sees her
            foreach (var (wide, high) in (ReadOnlySpan<(float, float)>)[(.35f, waist - .26f), (.47f, waist - .62f), (.545f, .13f)])
            {
                // from afar there is only the band
                body.Add(lace with { Glow = .22f }, Hold.Drapes, Tube(new(0, high + .015f, 0), new(0, high - .03f, 0), wide + .008f, wide + .014f, .014f));
                // gaps finer than that would tear
                int points = (int)(wide * 84);
                for (int i = 0; i < points; i++)
                {
                    float angle = i * MathF.Tau / points, low = high - .05f - .025f * (i % 2);
                    Vector3 way = new(MathF.Sin(angle), 0, MathF.Cos(angle));
                    body.Add(lace, Hold.Drapes, Limb((way * wide).WithY(high), (way * (wide + .02f)).WithY(low), .014f, .02f));
                }
            }
            body.Carve(new(new(.02f, .01f, .01f)) { Blend = .01f }, Cone(new(0, -.1f, 0), new(0, .2f, 0), .46f, .4f));

            // A high collar and a neat bun, and between them the face the wrong way up.
            body.Throat(skin, .1f);
            var neck = body.At(Bone.Neck);
            neck.Add(lace, Tube(new(0, -.02f, 0), new(0, .03f, .004f), .064f, .06f, .012f));
            // Whoever turned her head went on turning.
            var end = neck.Tip(Bone.Neck);
            for (int i = 0; i < 5; i++)
            {
                var fold = new Vector3[9];
                for (int j = 0; j < fold.Length; j++)
                {
                    float up = j / 8f, angle = i * MathF.Tau / 5 + up * 3.6f, wide = .047f - .016f * MathF.Sin(up * MathF.PI);
                    fold[j] = end * (.2f + .8f * up) + new Vector3(MathF.Sin(angle) * wide, 0, MathF.Cos(angle) * wide);
                }
                neck.Add(skin with { Blend = .012f }, Hold.Bends, Strand(fold, .011f, .009f));
            }
            // Frills at throat and wrists.
            for (int i = 0; i < 22; i++)
            {
                float angle = i * MathF.Tau / 22;
                Vector3 way = new(MathF.Sin(angle), 0, MathF.Cos(angle));
                neck.Add(lace, Limb(way * .055f + new Vector3(0, .01f, 0), way * .098f + new Vector3(0, .012f + .016f * (i % 2), 0), .006f, .009f));
            }
            body.BothSides(side =>
            {
                var arm = side.At(Bone.LeftLowerArm);
                var along = arm.Tip(Bone.LeftLowerArm);
                arm.Add(lace, Cone(along * .9f, along * 1.06f, .034f, .058f, .006f));
            });
            var head = body.At(Bone.Head).In(.22f);
            head.Add(skin with { Blend = .1f }, Ball(new(0, .45f, 0), new Vector3(.33f, .52f, .4f)));
            Face(head.From(new(0, .95f, .02f)).Turned(roll: 180), skin with { SpotSize = .1f, Glow = .1f });
            Hat(head, lace);
        },
    };

    /// <summary>Powdered and painted, and the wrong way up.</summary>
    static void Face(Place face, Clay powder)
    {
        Clay rouge = new(new(.2f, .075f, .12f)) { Blend = .03f, Glow = .04f }, brow = new(new(.05f, .03f, .03f)) { Blend = .004f };
        face.Skull(powder, .5f);
        face.Nose(powder, .8f);
        face.Mouth(rouge with { Wet = .8f }, .15f, .036f, .05f, gap: .075f, teeth: new(new(.78f, .72f, .5f)) { Wet = .9f, Glow = .1f });
        face.BothSides(side =>
        {
            side.Paint(rouge with { Color = new(.36f, .33f, .38f, .75f), Blend = .12f }, Ball(side.Front(-.24f, .2f), new Vector3(.06f, .13f, .1f)));
            side.Eye(powder, new(new(.95f, .94f, .9f)) { Wet = 1, Glow = .2f }, new(new(.1f, .3f, .2f)) { Wet = 1 }, .082f, 1.05f, .5f);
            side.Add(brow, Bow(side.Front(-.06f, .56f), side.Front(-.16f, .66f), side.Front(-.28f, .58f), .014f, .008f));
        });
        face.Paint(brow, Ball(face.Front(.13f, .1f), .017f));
    }

    /// <summary>As wide as her gown. Where it points she looks; when one sees its lining, she has looked up.</summary>
    static void Hat(Place head, Clay lace)
    {
        Clay velvet = new(new(.1f, .02f, .05f)) { Stuff = Stuff.Cloth, Blend = .02f, Wet = .2f };
        Clay lining = new(new(.6f, .66f, .5f)) { Stuff = Stuff.Cloth, Blend = .01f, Glow = .26f };
        const float wide = 2.3f, high = 1.2f;
        head.Add(velvet, Cone(new(0, high, 0), new(0, high + .1f, 0), wide, wide * .9f, .02f));
        Watches(head.From(new(0, high + .1f, 0)).Finely(), velvet);
        head.Add(lining, Cone(new(0, high - .07f, 0), new(0, high + .02f, 0), wide * .93f, wide * .96f, .01f));
        // frill upon frill, each in the shadow of the one before
        foreach (var (far, count) in (ReadOnlySpan<(float, int)>)[(.85f, 13), (1.38f, 21), (1.91f, 29)])
        {
            head.Paint(lining with { Color = new(.05f, .06f, .065f), Glow = .02f }, Ring(new(0, high - .07f, 0), far, .17f));
            for (int i = 0; i < count; i++)
            {
                var (sin, cos) = MathF.SinCos((i + far) * MathF.Tau / count);
                head.Paint(lining, Ball(new(sin * (far - .16f), high - .07f, cos * (far - .16f)), new Vector3(.17f, .1f, .17f)));
            }
        }
        // it shines through from above
        head.Add(lace with { Glow = .34f, Relief = .03f, Grain = new(.12f) }, Ring(new(0, high + .03f, 0), wide, .085f));
    }

    /// <summary>So she sees while she bows. Silk, a ribbon in pleats, and a crown.</summary>
    static void Watches(Place brim, Clay velvet)
    {
        const float wide = 1.82f, high = 1.02f, iris = .86f;
        Clay silk = new(new(.66f, .6f, .48f)) { Stuff = Stuff.Cloth, Blend = .01f, Glow = .3f, Spots = new(.42f, .2f, .15f, .6f), SpotSize = .3f };
        Clay ribbon = new(new(.2f, .27f, .2f)) { Stuff = Stuff.Cloth, Blend = .01f, Glow = .2f, Wet = .3f };
        brim.Add(silk, Ball(new(0, -.01f, 0), new Vector3(wide, .07f, high)));
        brim.Add(ribbon with { Color = new(.07f, .09f, .07f) }, Cone(new(0, .02f, 0), new(0, .1f, 0), iris, iris * .97f, .02f));
        for (int i = 0; i < 34; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 34);
            float to = iris * (.93f - .1f * (i * 5 % 3));
            brim.Add(ribbon, Limb(new(sin * .4f, .1f, cos * .4f), new(sin * to, .1f, cos * to), .03f, .045f));
        }
        Clay black = velvet with { Color = new(.012f, .008f, .012f), Wet = .5f, Blend = .02f };
        brim.Add(black, Cone(new(0, .05f, 0), new(0, .46f, 0), .47f, .42f, .08f));
        // a pin with which it is held
        brim.Add(new(new(.9f, .88f, .78f)) { Wet = 1, Glow = .6f, Blend = .004f }, Ball(new(-.15f, .47f, -.14f), .075f));
        // heavy folds are lids, and one hangs
        foreach (int side in (int[])[-1, 1])
            for (int fold = 0; fold < 3; fold++)
            {
                float out1 = 1 + fold * .13f, hangs = side < 0 ? .78f : .96f;
                brim.Add(velvet with { Color = velvet.Color * (1.5f - fold * .3f), Blend = .04f }, Bow(new(-wide * (.98f + fold * .03f), .02f, 0),
                    new(0, .07f, side * high * 2 * out1 * hangs), new(wide * (.98f + fold * .03f), .02f, 0), .085f, .085f, 12));
            }
        // threads that have run
        for (int i = 0; i < 9; i++)
        {
            float from = (i % 2 * 2 - 1) * (1.62f - .07f * i), z = (i * 5 % 9 - 4) * .1f;
            brim.Paint(new(new(.3f, .05f, .05f)) { Blend = .012f }, Strand([new(from, .06f, z * .5f), new(from * .82f, .06f, z * .8f + .05f),
                new(from * .68f, .06f, z)],
                .02f, .008f).Select(static part => part.Wide(1, 6)).ToArray());
        }
    }
}
