using static Engine.Shape;

namespace HollowHunt;

public static class Curtsey
{
    public static readonly Creature Creature = new("Miss Curtsey")
    {
        Description = "She bows first. Be gone before she looks up.",
        Portrait = .85f,
        Rarity = RareType.Epic,
        Stand = Clips.Receive, Walk = Prowls.Drift, Chase = Prowls.Swoop, Greet = Clips.Bow,
        Attack = Clips.Caress, Rams = Clips.Insist, Hangs = Hanging.Gown(swings: 1.1f, most: 32, air: 1, fades: .25f),
        // upside down on her neck; in the end it is the world that turns over
        LooksIn = Clips.PayRespects, LooksFrom = .42f,
        Kills =
        [
            new(Catch.FromBehind, Clips.Fitting) { Looks = new(0, 160, 0), Over = 90 },
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, Clips.Rise) { Looks = new(24, 0, 0) },
            new(Catch.Anywhere, Clips.Reverence) { Turns = 180 },
        ],
        // with each word
        Rhythm = new() { Cocks = .2f, Comes = [.34f, .68f, 1.02f], Takes = .26f },
        Voice = new()
        {
            Pitch = 230, Rough = .15f, Breath = .75f, Length = .9f, Second = 1.06f, Seed = 3, Open = .3f, Front = .9f,
            Hums = "A2 c e c2 G2 B e B2 A3 -2", Beat = .42f, Runs = Chases.Swept, Calls = "c2 - - A2", Stays = Nearby.Whispers, Cry = Screams.Whispered
        },
        Face = new(Bone.Head, new(0, .095f, .068f), .227f) { Mouth = .03f },
        Temper = new() { Sight = 26, View = 90, Patience = 6, Rage = .19f, Gathers = .9f },
        Proportions = new() { Size = 1.08f, Torso = .5f, ShoulderWidth = .31f, HipWidth = .17f, Neck = .15f, LowerArm = .3f, Fingers = .12f },
        Shape = body =>
        {
            Clay skin = new(new(.78f, .74f, .7f)) { Blend = .03f, Spots = new(.6f, .55f, .56f, .4f), SpotSize = .03f, Wet = .4f };
            Clay nail = new(new(.25f, .2f, .2f)) { Wet = .8f };
            Clay silk = new(new(.2f, .05f, .07f)) { Stuff = Stuff.Cloth, Blend = .02f, Wet = .2f, Spots = new(.13f, .03f, .05f, .5f), SpotSize = .16f };
            Clay lace = new(new(.6f, .57f, .5f)) { Stuff = Stuff.Cloth, Blend = .006f, Glow = .12f };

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
            var face = head.From(new(0, .95f, .02f)).Turned(roll: 180);
            var soft = skin with { SpotSize = .1f, Glow = .05f };
            face.Skull(soft, .4f);
            face.Nose(soft, .8f);
            face.Mouth(soft with { Color = new(.36f, .08f, .1f), Wet = .8f }, .11f, .024f, .025f, gap: .035f, teeth: new(new(.7f, .66f, .55f)) { Wet = .9f });
            face.BothSides(side => side.Eye(soft, new(new(.8f, .78f, .74f)) { Wet = 1 }, new(new(.15f, .1f, .08f)) { Wet = 1 }, open: .8f));
            Clay hair = new(new(.09f, .07f, .06f)) { Blend = .03f, Relief = .012f, Grain = new(.08f, .6f, .08f), Folds = .8f, Wet = .5f };
            head.Add(hair, Ball(new(0, .68f, -.12f), new Vector3(.42f, .4f, .42f)));
            head.Add(hair, Ball(new(0, 1.16f, -.16f), new Vector3(.2f, .17f, .2f)));
            // For her, up is down there.
            for (int i = 0; i < 13; i++)
            {
                float angle = (i - 6) * .36f + MathF.PI, wave = .05f * MathF.Sin(i * 5), high = 1.75f + .3f * MathF.Sin(i * 3);
                Vector3 At(float wide, float y) => new(MathF.Sin(angle) * wide + wave * (y - .8f), y, MathF.Cos(angle) * wide - .08f);
                head.Add(hair with { Blend = .015f }, Strand([At(.4f, .75f), At(.44f, 1.1f), At(.38f, 1.45f), At(.46f, high)], .035f, .008f));
            }
        },
    };
}
