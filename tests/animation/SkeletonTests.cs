/*
 * Checks the human skeleton's order of bones, its parent links and its measurements, all read
 * straight from Skeleton without a scene.
 */
namespace HollowHunt.Tests;

public class SkeletonTests
{
    [Fact]
    public void Bones_hang_together_from_the_hips_to_the_finger_tips()
    {
        var order = Skeleton.ParentsFirst.ToArray();

        // A bone left out of the order would pass the loop below, which tests only those listed.
        Assert.Equal(Skeleton.BoneCount, order.Distinct().Count());
        foreach (var bone in order)
            if (Skeleton.Parent(bone) is { } parent) Assert.True(Array.IndexOf(order, parent) < Array.IndexOf(order, bone), $"{bone}");
        Assert.Equal(Bone.LeftHand, Skeleton.Parent(Bone.LeftLittle1));
        Assert.Equal(Bone.RightLittle2, Skeleton.Parent(Bone.RightLittle3));
    }

    [Fact]
    public void A_man_is_as_tall_as_he_should_be_and_the_same_on_both_sides()
    {
        var man = Skeleton.Human;

        Assert.InRange(man.Tip(Bone.Head).Y, 1.75f, 1.85f);
        // Turning the sign of X mirrors left onto right.
        Assert.Equal(man.Position(Bone.LeftMiddle3) * new Vector3(-1, 1, 1), man.Position(Bone.RightMiddle3));
        Assert.True(man.Position(Bone.RightHand).X > 0);
    }
}
