using static Engine.Shape;

namespace HollowHunt;

public static class Pip
{
    public static readonly Creature Creature = new("Pip")
    {
        IsBarefoot = true,
        Description = "He believes that you are gone when he can't see you.",
        Portrait = 1.05f,
        Stand = Clips.Fidget, Walk = Prowls.Toddle, Chase = Prowls.Bound, Greet = Clips.PickMeUp,
        Attack = Clips.Cling, Rams = Clips.Butt, Hangs = [new(Bone.Head, .75f, 14)],
        LooksIn = Clips.CountToFour,
        Kills =
        [
            new(Catch.Hidden | Catch.AtWall, Clips.Peekaboo) { Over = 90 }, new(Catch.FromBehind, Clips.Piggyback) { Looks = new(10, -150, 30) },
            new(Catch.Anywhere, Clips.Hug),
        ],
        // hop, hop, and hop
        Rhythm = new() { Cocks = .05f, Comes = [.17f, .31f, .75f], Takes = .09f },
        Voice = new()
        {
            Pitch = 340, Length = .8f, Rough = .2f, Wet = .5f, Open = .9f,
            Hums = "G G E A G2 E2 - G G E A G2 E2 -3", Beat = .24f, Pants = 1.5f, Giggles = 4, Calls = "c c - c c - e", Stays = Nearby.Giggles,
            Cry = Screams.Squealed
        },
        Tread = Treads.Squeaks,
        Temper = new()
        {
            SureSight = 10, Hearing = 12, Patience = .8f, Believes = 2.5f, Rage = .28f, Prowl = .9f, Gathers = .35f, Lingers = new(20, 35)
        },
        Proportions = new()
        {
            Size = 1.25f, LowerLeg = .24f, UpperLeg = .24f, HipWidth = .23f, Foot = .11f, Torso = .46f, Neck = .035f, Head = .4f,
            ShoulderWidth = .34f, UpperArm = .2f, LowerArm = .18f, Palm = .075f, Fingers = .055f,
        },
        Shape = body =>
        {
            Clay skin = new(new(.8f, .68f, .62f)) { Blend = .04f, Spots = new(.72f, .45f, .42f, .45f), SpotSize = .06f, Wet = .35f, Glow = .035f };
            Clay nail = new(new(.85f, .75f, .7f)) { Wet = .6f };
            var wool = new Clay(new(.42f, .44f, .44f)) { Stuff = Stuff.Cloth, Blend = .04f, Spots = new(.3f, .29f, .24f, .6f), SpotSize = .1f };

            body.BothSides(side =>
            {
                side.Along(skin, Bone.LeftLowerLeg, .075f, .08f, .35f, .055f);
                side.Foot(skin, nail, 1.6f);
                side.Along(skin, Bone.LeftLowerArm, .06f, .062f, .3f, .042f);
                side.Hand(skin, nail, 1.7f);
                side.Along(wool, Bone.LeftUpperLeg, .12f, .115f, .4f, .095f);
                side.Along(wool, Bone.LeftUpperArm, .085f, .08f, .5f, .07f);
            });
            body.At(Bone.Hips).Add(wool with { Blend = .06f }, Ball(new(0, .02f, 0), new Vector3(.2f, .17f, .18f)));
            body.At(Bone.Spine).Add(wool with { Blend = .08f }, Ball(new(0, .06f, .05f), new Vector3(.2f, .19f, .19f)));
            body.At(Bone.Chest).Add(wool with { Blend = .08f }, Ball(new(0, .12f, 0), new Vector3(.19f, .19f, .15f)));
            body.Throat(skin, 2);
            // A seam down the front with what is left of its buttons, and years of dinners.
            Place belly = body.At(Bone.Spine), breast = body.At(Bone.Chest);
            var thread = wool with { Color = new(.24f, .25f, .25f), Blend = .006f };
            for (int i = 0; i < 9; i++)
            {
                float y = .2f - i * .05f;
                belly.Add(thread, Ball(belly.Front(.004f * MathF.Sin(i * 4), y), new Vector3(.006f, .02f, .004f)));
                if (i is not (0 or 3 or 4 or 7)) continue;

                belly.Add(new(new(.5f, .42f, .3f)) { Blend = .002f, Wet = .7f }, Ball(belly.Front(.02f, y), new Vector3(.015f, .015f, .006f)));
            }
            Clay dinner = new(new(.2f, .09f, .05f, .85f)) { Blend = .03f, Relief = .004f, Grain = new(.02f), Wet = .6f };
            breast.Paint(dinner, Ball(breast.Front(-.03f, .2f), new Vector3(.09f, .1f, .05f)), Ball(breast.Front(.05f, .08f), new Vector3(.03f, .09f, .05f)));
            belly.Paint(dinner with { Color = new(.16f, .15f, .08f, .6f) }, Ball(belly.Front(-.1f, .02f), new Vector3(.07f, .05f, .05f)));

            var head = body.At(Bone.Head).In(.4f * 1.25f);
            var soft = skin with { Blend = .1f, SpotSize = .12f };
            head.Add(soft, Ball(new(0, .57f, -.02f), new Vector3(.46f, .43f, .45f)));
            head.Add(soft with { Blend = .2f }, Ball(new(0, .26f, .07f), new Vector3(.34f, .3f, .33f)));
            head.BothSides(side => side.Add(soft with { Blend = .12f }, Ball(new(-.19f, .15f, .24f), new Vector3(.14f, .12f, .12f))));
            head.On(Bone.Jaw).Add(soft with { Blend = .08f }, Ball(new(0, .03f, .13f), new Vector3(.23f, .12f, .28f)));
            head.Add(soft with { Blend = .05f }, Ball(head.Front(0, .27f) - new Vector3(0, 0, .01f), new Vector3(.05f, .035f, .035f)));

            // The cheeks are a baby's; the teeth, the stubble and the tired eyes are not.
            head.Mouth(skin with { Color = new(.6f, .3f, .3f), Wet = .6f }, .12f, .015f, .03f, .12f, .05f, new(new(.66f, .58f, .4f)) { Wet = .9f });
            head.BothSides(side =>
            {
                side.Ear(soft, .9f);
                side.Add(soft with { Blend = .03f },
                    Bow(side.Front(-.22f, .37f), side.Front(-.15f, .32f) + new Vector3(0, 0, .01f), side.Front(-.08f, .37f), .012f, .012f));
                side.Eye(soft, new(new(.75f, .7f, .66f)) { Wet = 1, Spots = new(.6f, .25f, .2f, .3f), SpotSize = .02f },
                    new(new(.25f, .36f, .45f)) { Wet = 1 }, .05f, .7f, .6f);
            });
            head.Paint(new(new(.3f, .27f, .27f, .5f)) { Blend = .07f, Relief = .02f, Grain = new(.06f) },
                Ball(new(0, .06f, .2f), new Vector3(.33f, .16f, .3f)));
            Clay hair = new(new(.25f, .2f, .16f)) { Blend = .01f, Wet = .4f };
            for (int i = 0; i < 9; i++)
            {
                float x = -.16f + i * .045f, z = -.05f + .1f * MathF.Sin(i * 5);
                Vector3 Over(float x, float z) => head.Touch(new(x, .6f, z), new(x * .5f, 1, z * .5f));
                head.Add(hair, Strand([Over(x, z), Over(x + .07f, z + .08f), Over(x + .16f, z + .12f), Over(x + .25f, z + .1f)], .008f, .005f));
            }
        },
    };
}
