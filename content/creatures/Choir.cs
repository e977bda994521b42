using static Engine.Shape;

namespace HollowHunt;

public static class Choir
{
    public static readonly Creature Creature = new("The Choir")
    {
        Description = "Three mouths, one breath. Worry when the song stops.",
        Rarity = RareType.Legendary,
        Proportions = new() { Size = 1.12f, Neck = .14f, Head = .27f, ShoulderWidth = .42f, UpperArm = .3f, LowerArm = .27f, Fingers = .1f },
        Stand = Clips.Rest, Walk = Prowls.Vespers, Chase = Prowls.Procession, Greet = Clips.Intone,
        Attack = Clips.Close, Rams = Clips.Chant,
        // heavy cloth: it trails, and doesn't ring like a bell
        Hangs = Hanging.Gown(swings: 1, most: 16, air: .3f, fades: .6f),
        LooksIn = Clips.ThreeLooks,
        Kills =
        [
            // into the middle mouth
            new(Catch.FromBehind, Clips.Enfold)
            {
                Looks = new(0, 180, 0), Over = 180, Shows = new(Bone.Head, new(0, .122f, .09f), .29f) { Mouth = -.039f }, Ends = .86f
            },
            // where two faces meet: one eye between two mouths
            new(Catch.Hidden | Catch.AtWall, Clips.Grace) { Shows = new(Bone.Head, new(.035f, .09f, .081f), .29f) { Turn = new(0, 23, 0) } },
            new(Catch.Anywhere, Clips.Amen),
        ],
        // as long as the note lasts
        Rhythm = new() { Cocks = 1.15f, Comes = [.15f], Takes = 1.1f },
        Voice = new()
        {
            Pitch = 130, Rough = .1f, Breath = .2f, Second = 1.49f, Open = .6f, Front = .1f,
            Hums = "A4 A2 B2 c4 B2 A2 G4 A6 -", Beat = .36f, Runs = Chases.DrawnIn, Calls = "A2 E2 A5", Stays = Nearby.Amens, Cry = Screams.Sung
        },
        Tread = Treads.Bell,
        Temper = new() { Sight = 22, SureSight = 9, Hearing = 22, Patience = 9, Rage = .21f, Gathers = 1.2f },
        Shape = body =>
        {
            Clay skin = new(new(.76f, .68f, .62f)) { Blend = .03f, Spots = new(.6f, .44f, .42f, .4f), SpotSize = .04f, Wet = .4f };
            Clay nail = new(new(.5f, .42f, .4f)) { Wet = .6f };
            Clay black = new(new(.055f, .05f, .06f)) { Stuff = Stuff.Cloth, Blend = .04f, Wet = .1f };
            Clay white = new(new(.64f, .62f, .57f)) { Stuff = Stuff.Cloth, Blend = .03f, Glow = .09f, Spots = new(.36f, .33f, .28f, .5f), SpotSize = .12f };

            // A dark cassock to the ground and a white surplice over it.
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
            Folded(black, hips - .15f, .02f, .2f, .3f, 17, .032f);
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
                side.At(Bone.LeftLowerArm).Add(black, Hold.Bends, Limb(wrist * .6f, wrist * .98f, .036f, .034f));
            });

            // Three faces have grown into one head. Neighbours share an eye.
            var head = body.At(Bone.Head).In(.29f);
            var soft = skin with { SpotSize = .15f };
            Place[] faces = [head.Turned(yaw: -46), head.Turned(yaw: 46), head];
            foreach (var face in faces) face.Skull(soft, .8f);
            foreach (var face in faces) Sings(face);
            void Sings(Place face)
            {
                face.Nose(soft, .6f);
                var mouth = face.Front(0, .06f);
                face.Add(soft with { Color = new(.72f, .1f, .1f), Blend = .03f, Wet = .7f, Glow = .08f },
                    Ring(mouth - new Vector3(0, 0, .01f), .11f, .034f).Wide(.8f, 1.3f).Turned(pitch: 90));
                face.Carve(new(new(.03f, .01f, .01f)) { Blend = .015f }, Ball(mouth, new Vector3(.078f, .13f, .16f)));
            }
            Clay ball = new(new(.8f, .78f, .74f)) { Wet = 1 }, iris = new(new(.5f, .52f, .55f)) { Wet = 1 };
            head.Turned(yaw: -46).Eye(soft, ball, iris, open: .7f);
            head.Turned(yaw: 46).BothSides(face => { if (face.IsRight) face.Eye(soft, ball, iris, open: .7f); });
            head.BothSides(face => face.Eye(soft, ball, iris, open: .7f));

            // A ruff, as stiff as a plate.
            void Ruff(Place neck, float size)
            {
                int folds = (int)(size * 191);
                for (int i = 0; i < folds; i++)
                {
                    float angle = i * MathF.Tau / folds;
                    Vector3 way = new(MathF.Sin(angle), 0, MathF.Cos(angle));
                    neck.Add(white with { Blend = .004f, Glow = .2f }, Limb(way * (size > .2f ? .055f : .07f) + new Vector3(0, .035f, 0),
                        way * size + new Vector3(0, .03f + .022f * (i % 2), 0), .009f, .014f));
                }
            }
            Ruff(body.At(Bone.Neck), .23f);

            // The descant has grown out of the collar on one side, and the bass hangs from it on the other.
            foreach (var (aside, high, leans, sized) in (ReadOnlySpan<(float, float, float, float)>)[(-.34f, .4f, 12, .22f), (.37f, .16f, -24, .24f)])
            {
                var shoulders = body.At(Bone.UpperChest);
                Vector3 collar = new(aside, high, .02f);
                shoulders.Add(skin,
                    Strand([new(aside * .3f, .1f, -.01f), new(aside * .75f, .16f, 0), new(aside * .98f, high * .6f, .01f), collar], .05f, .034f));
                var singer = shoulders.From(collar).Turned(roll: leans);
                Ruff(singer.From(new(0, -.05f, 0)), .16f);
                var little = singer.In(sized);
                little.Skull(soft, .9f);
                Sings(little);
                little.BothSides(face => face.Eye(soft, ball, iris, open: .3f));
            }
        },
    };
}
