/*
 * Adds three named changes of build to a Sculpture, by callbacks that put clay on its bones. The
 * flags chest and legs leave out what a piece doesn't cover, and BothSides needs numbers for one
 * side only.
 */
using static Engine.Shape;

namespace HollowHunt;

/// <summary>How a body can be built. Whatever is worn over it grows by the same shapes.</summary>
static class Physique
{
    /// <summary>
    /// Garment.Shapes lists these before its dyes, in the order of the meshes, so names and order
    /// must match the three Change calls in Grows.
    /// </summary>
    public static readonly string[] Shapes = ["Belly", "Muscles", "Curves"];

    /// <param name="over">Metres by which the work stands off the skin.</param>
    public static void Grows(this Sculpture work, Clay clay, float over, bool chest = true, bool legs = true)
    {
        var soft = clay with { Blend = .08f, Relief = 0 };
        // This widens radii and moves no centre: with over at .02, the belly's .168 becomes .188
        // in the same place.
        Vector3 off = new(over);
        work.Change("Belly", fat =>
        {
            if (chest) fat.At(Bone.Spine).Add(soft, Ball(new(0, .01f, .068f), new Vector3(.168f, .165f, .15f) + off));
            // The hips ask for neither flag, so a top and trousers both swell where they meet.
            fat.At(Bone.Hips).Add(soft, Ball(new(0, .045f, .012f), new Vector3(.175f, .125f, .135f) + off));
        });
        work.Change("Muscles", strong => strong.BothSides(side =>
        {
            // Without chest the legs are all that Muscles has; without either flag it stays empty.
            if (legs) side.Along(soft with { Blend = .03f }, Bone.LeftUpperLeg, .094f + over, .092f + over, .35f, .056f + over);
            if (!chest) return;

            var upper = side.At(Bone.UpperChest);
            var shoulder = upper.Joint(Bone.LeftUpperArm);
            // nothing grows in the armpits, or the finished surface would fold over there
            upper.Add(soft with { Blend = .07f }, Ball(new(shoulder.X * .45f, -.045f, .055f), new Vector3(.08f, .07f, .06f) + off));
            upper.Add(soft with { Blend = .05f },
                Limb(upper.Joint(Bone.Neck) + new Vector3(-.02f, .015f, -.015f), shoulder + new Vector3(-.01f, .018f, 0), .045f + over, .052f + over));
            side.Along(soft with { Blend = .03f }, Bone.LeftUpperArm, .05f + over, .064f + over, .55f, .044f + over);
            side.Along(soft with { Blend = .02f }, Bone.LeftLowerArm, .042f + over, .052f + over, .3f, .03f + over);
        }));
        work.Change("Curves", round => round.BothSides(side =>
        {
            side.At(Bone.Hips).Add(soft, Ball(new(-.075f, -.02f, -.012f), new Vector3(.115f, .125f, .115f) + off));
            if (legs) side.Along(soft with { Blend = .04f }, Bone.LeftUpperLeg, .1f + over, .09f + over, .3f, .05f + over);
            if (chest)
                side.At(Bone.UpperChest).Add(soft with { Blend = .05f }, Ball(new(-.072f, -.075f, .088f), new Vector3(.072f, .075f, .066f) + off));
        }));
    }
}
