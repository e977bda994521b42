using Engine;
using static Engine.Shape;

namespace HollowHunt;

public static class Pip
{
    public static readonly Creature Creature = new("Pip")
    {
        Description = "Nobody told him that he has grown up.",
        Stand = Clips.Idle, Walk = Prowls.Toddle, Chase = Prowls.Tumble,
        Voice = new() { Pitch = 340, Length = .8f, Rough = .2f, Wet = .5f },
        Proportions = new()
        {
            Size = 1.25f, LowerLeg = .24f, UpperLeg = .24f, HipWidth = .18f, Foot = .11f, Torso = .46f, Neck = .035f, Head = .4f,
            ShoulderWidth = .34f, UpperArm = .2f, LowerArm = .18f, Palm = .075f, Fingers = .055f,
        },
        Shape = body =>
        {
            Clay skin = new(new(.8f, .68f, .62f)) { Blend = .04f, Spots = new(.72f, .45f, .42f, .45f), SpotSize = .06f, Wet = .35f };
            Clay nail = new(new(.85f, .75f, .7f)) { Wet = .6f };
            var wool = new Clay(new(.62f, .6f, .42f)) { Blend = .04f, Spots = new(.45f, .4f, .28f, .6f), SpotSize = .1f };

            body.BothSides(side =>
            {
                side.Along(skin, Bone.LeftLowerLeg, .075f, .08f, .35f, .055f);
                side.Foot(skin, nail, 1.6f);
                side.Along(skin, Bone.LeftLowerArm, .06f, .062f, .3f, .042f);
                side.Hand(skin, nail, 1.7f);
                side.Along(wool, Bone.LeftUpperLeg, .13f, .125f, .4f, .1f);
                side.Along(wool, Bone.LeftUpperArm, .085f, .08f, .5f, .07f);
            });
            body.At(Bone.Hips).Add(wool with { Blend = .06f }, Ball(new(0, .02f, 0), new Vector3(.2f, .17f, .18f)));
            body.At(Bone.Spine).Add(wool with { Blend = .08f }, Ball(new(0, .06f, .05f), new Vector3(.2f, .19f, .19f)));
            body.At(Bone.Chest).Add(wool with { Blend = .08f }, Ball(new(0, .12f, 0), new Vector3(.19f, .19f, .15f)));
            body.Throat(skin, 2);

            var head = body.At(Bone.Head).In(.4f * 1.25f);
            var soft = skin with { Blend = .1f, SpotSize = .12f };
            head.Add(soft, Ball(new(0, .57f, -.02f), new Vector3(.46f, .43f, .45f)), Ball(new(0, .26f, .08f), new Vector3(.36f, .3f, .34f)));
            head.BothSides(side => side.Add(soft, Ball(new(-.2f, .15f, .25f), new Vector3(.15f, .13f, .13f))));
            head.Add(soft with { Blend = .05f }, Ball(head.Front(0, .26f) - new Vector3(0, 0, .01f), new Vector3(.05f, .035f, .035f)));
            head.Lips(skin with { Color = new(.65f, .32f, .32f), Wet = .9f }, .1f, .015f, .035f, .12f);
            head.BothSides(side =>
            {
                side.Ear(soft, .9f);
                side.Eye(soft, new(new(.8f, .78f, .74f)) { Wet = 1 }, new(new(.3f, .4f, .5f)) { Wet = 1 }, .045f, .8f, .6f);
            });
        },
    };
}
