using Engine;
using static Engine.Shape;

namespace HollowHunt;

/// <summary>How a body can be built. Whatever is worn over it grows by the same shapes.</summary>
static class Physique
{
    public static readonly string[] Shapes = ["Belly", "Muscles"];

    /// <param name="over">Metres by which the work stands off the skin.</param>
    public static void Grows(this Sculpture work, Clay clay, float over, bool chest = true, bool legs = true)
    {
        var soft = clay with { Blend = .08f, Relief = 0 };
        Vector3 off = new(over);
        work.Change("Belly", fat =>
        {
            if (chest) fat.At(Bone.Spine).Add(soft, Ball(new(0, .01f, .068f), new Vector3(.168f, .165f, .15f) + off));
            fat.At(Bone.Hips).Add(soft, Ball(new(0, .045f, .012f), new Vector3(.175f, .125f, .135f) + off));
        });
        work.Change("Muscles", strong => strong.BothSides(side =>
        {
            if (legs) side.Along(soft with { Blend = .03f }, Bone.LeftUpperLeg, .094f + over, .092f + over, .35f, .056f + over);
            if (!chest) return;

            var upper = side.At(Bone.UpperChest);
            var shoulder = upper.Joint(Bone.LeftUpperArm);
            upper.Add(soft with { Blend = .06f }, Ball(new(shoulder.X * .5f, -.01f, .065f), new Vector3(.1f, .085f, .07f) + off));
            upper.Add(soft with { Blend = .06f }, Limb(upper.Joint(Bone.Neck) + new Vector3(-.02f, .03f, -.015f), shoulder, .05f + over, .068f + over));
            side.Along(soft with { Blend = .03f }, Bone.LeftUpperArm, .064f + over, .066f + over, .45f, .044f + over);
            side.Along(soft with { Blend = .02f }, Bone.LeftLowerArm, .042f + over, .052f + over, .3f, .03f + over);
        }));
    }
}
