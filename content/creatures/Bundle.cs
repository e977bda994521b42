using static Engine.Shape;

namespace HollowHunt;

public static class Bundle
{
    public static readonly Creature Creature = new("The Bundle")
    {
        IsBarefoot = true,
        Description = "They are all ears in there. Don't run near them.",
        Portrait = 1.9f,
        Rarity = RareType.Epic,
        Proportions = new()
        {
            Size = 1.06f, ShoulderWidth = .62f, HipWidth = .24f, Torso = .5f, Neck = .04f, UpperArm = .33f, LowerArm = .36f, Palm = .11f, Fingers = .12f,
            EyesOn = Bone.Chest
        },
        Stand = Clips.Eavesdrop, Walk = Prowls.Trudge, Chase = Prowls.Wallow, Greet = Clips.Quarrel, Attack = Clips.Engulf,
        Rams = Clips.Throng,
        Hangs = [new(Bone.Chest, 1, 7, Fades: .6f), new(Bone.UpperChest, .8f, 9, Fades: .5f)],
        Stirs = () =>
        [
            new Pressing(Bone.LeftEye, new(.12f, 0, .2f), new(.02f, 0, .045f), 5.3f),
            new Pressing(Bone.RightEye, new(-.17f, .25f, .17f), new(-.02f, 0, .04f), 3.7f),
        ],
        LooksIn = Clips.TakeTurns, LooksFrom = .46f,
        Kills =
        [
            new(Catch.FromBehind, Clips.TakeIn) { Looks = new(0, 150, 0), Over = 180 },
            new(Catch.Hidden | Catch.OnStairs | Catch.AtWall, Clips.TakeIn)
            {
                Shows = new(Bone.Chest, new(.25f, .03f, .24f), .32f) { Mouth = -.045f, Turn = new(0, 30, 0) }
            },
            new(Catch.Anywhere, Clips.Press),
        ],
        // whoever is behind pushes
        Rhythm = new() { Cocks = .1f, Comes = [.24f, .38f, .95f], Takes = .18f },
        Voice = new()
        {
            Pitch = 130, Rough = .5f, Breath = .9f, Second = .76f, Length = .75f, Wrapped = 650,
            Hums = "A G A B - G F A A - B A G - F A - c B A F G -3", Beat = .15f, Runs = Chases.Crowded, Calls = "A G F E D C", Stays = Nearby.Murmurs,
            Cry = Screams.Untied
        },
        Tread = Treads.Sack,
        Face = new(Bone.UpperChest, new(.01f, .27f, .2f), .36f),
        Temper = new()
        {
            Sight = 20, Hearing = 16, Patience = 5, Gathers = 1, Vague = 12,
            Notices = static him => him.Speed > 2.8f || him.Speed > .4f && him.Metres < 4,
        },
        Shape = body =>
        {
            body.Hollows = new(.13f, .1f, .08f, .7f);
            Clay skin = new(new(.5f, .46f, .42f)) { Blend = .03f, Spots = new(.35f, .28f, .28f, .5f), SpotSize = .04f, Wet = .4f };
            Clay nail = new(new(.2f, .16f, .14f)) { Wet = .5f };
            Clay sheet = new(new(.6f, .58f, .53f)) { Stuff = Stuff.Cloth, Blend = .08f, Glow = .1f, Spots = new(.25f, .21f, .16f, .65f), SpotSize = .16f };
            Clay rope = new(new(.22f, .16f, .1f)) { Stuff = Stuff.Cloth, Blend = .006f };

            // One sheet, four corners, tied above their heads; its folds run from the knot over all of them.
            Place hips = body.At(Bone.Hips), chest = body.At(Bone.Chest), tied = body.At(Bone.Head).On(Bone.UpperChest);
            Vector3 knot = new(.03f, .52f, -.03f);
            hips.Add(sheet, Ball(new(0, .07f, .01f), new Vector3(.33f, .3f, .3f)));
            chest.Add(sheet with { Blend = .2f }, Ball(new(.01f, .12f, -.01f), new Vector3(.31f, .36f, .26f)));
            tied.Add(sheet with { Blend = .2f }, Limb(new(0, -.05f, 0), new(.01f, .16f, 0), .23f, .17f), Limb(new(.01f, .16f, 0), knot, .17f, .05f));
            for (int i = 0; i < 17; i++)
            {
                float angle = i * MathF.Tau / 17 + .15f * MathF.Sin(i * 9);
                Vector3 away = new(MathF.Sin(angle), 0, MathF.Cos(angle));
                Vector3 Down(float y) => chest.Touch(new(0, y, 0), away) - away * .006f;
                chest.Add(sheet with { Blend = .035f }, Strand([knot + tied.Joint(Bone.Head) - tied.Joint(Bone.Chest) + away * .035f, Down(.72f), Down(.55f),
                    Down(.36f), Down(.18f), Down(-.05f - .1f * MathF.Abs(MathF.Sin(i * 3)))], .012f, .012f));
                tied.Add(sheet with { Blend = .03f }, Limb(knot + away * .02f,
                    knot + away * (.1f + .05f * MathF.Sin(i * 4)) + new Vector3(0, .12f + .04f * MathF.Sin(i * 6), 0), .02f, .012f).Wide(1.8f, .6f));
            }
            tied.Add(rope, Ring(knot + new Vector3(0, -.004f, 0), .062f, .012f), Ring(knot + new Vector3(.003f, .018f, 0), .06f, .011f).Turned(roll: 6));

            // Faces push at the cloth and never get through. They breathe it in.
            void Face(Place on, float x, float y, float yaw, float roll, float size, float shout, Bone? stirs = null)
            {
                // so wet with breath that skin shines through
                Clay cloth = sheet with
                {
                    Relief = 0, Color = new(.74f, .5f, .42f), Spots = new(.52f, .28f, .25f, .55f), SpotSize = .4f, Wet = .5f, Glow = .06f
                };
                var from = on.Touch(new(x, y, 0), new(MathF.Sin(yaw * MathF.PI / 180), 0, MathF.Cos(yaw * MathF.PI / 180)));
                var face = on.Finely().From(from).Turned(yaw: yaw, roll: roll, pitch: 4).In(size).From(new(0, -.3f, -.22f));
                if (stirs is { } bone) face = face.Loose(bone);
                face.Add(cloth with { Blend = .3f }, Ball(new(0, .46f, .05f), new Vector3(.3f, .45f, .34f)),
                    Ball(new(0, .12f, .14f), new Vector3(.2f, .22f, .26f)));
                face.Add(cloth with { Blend = .08f }, Bow(new(-.24f, .5f, .25f), new(0, .59f, .5f), new(.24f, .5f, .25f), .035f, .035f));
                face.Add(cloth with { Blend = .1f }, Ball(new(-.2f, .31f, .27f), .06f), Ball(new(.2f, .31f, .27f), .06f), Ball(new(0, -.06f, .3f), .08f));
                face.Add(cloth with { Blend = .07f }, Limb(new(0, .46f, .4f), new(0, .27f, .49f), .03f, .05f));
                Clay damp = new(new(.07f, .055f, .045f, .95f)) { Stuff = Stuff.Cloth, Blend = .09f, Wet = .1f };
                face.Carve(damp with { Color = new(.3f, .28f, .25f, .8f), Wet = .2f }, Ball(new(-.14f, .43f, .42f), new Vector3(.085f, .06f, .1f)),
                    Ball(new(.14f, .43f, .42f), new Vector3(.085f, .06f, .1f)));
                face.Carve(damp, Ball(new(0, .08f, .46f), new Vector3(.1f, .13f * shout, .15f)));
            }
            Face(tied, .01f, .08f, 0, 5, .35f, 1);
            Face(chest, .12f, .0f, 24, 24, .32f, .8f, Bone.LeftEye);
            Face(hips, -.15f, .12f, -42, -30, .34f, .7f);
            Face(chest, .2f, .14f, 84, -18, .33f, .8f);
            Face(chest, -.05f, .1f, 184, 12, .36f, 1);

            // A hand, flat against the inside.
            void Press(Place at, float size)
            {
                Clay cloth = sheet with { Relief = 0, Blend = .02f * size };
                at.Add(cloth with { Blend = .05f }, Ball(default, new Vector3(.04f, .045f, .022f) * size));
                for (int i = 0; i < 5; i++)
                {
                    float angle = -.75f + i * .36f, reach = i == 0 ? .075f : .105f;
                    Vector3 way = new(MathF.Sin(angle), MathF.Cos(angle), 0);
                    at.Add(cloth, Limb(way * .03f * size, (way * reach + new Vector3(0, 0, -.012f)) * size, .0105f * size, .0095f * size));
                }
            }
            void PressAt(Place place, float x, float y, float roll, float size) =>
                Press(place.From(place.Front(x, y) + new Vector3(0, 0, .004f)).Turned(yaw: x * 120, roll: roll), size);
            PressAt(chest.Loose(Bone.RightEye), -.17f, .25f, 20, 1.15f);
            PressAt(chest, -.02f, -.2f, -15, 1.1f);

            // What found its way out.
            body.BothSides(side =>
            {
                side.Leg(skin, .35f);
                side.Foot(skin, nail, .6f);
                side.Arm(skin, .35f);
                side.Hand(skin, nail, .3f);
            });
        },
    };
}
