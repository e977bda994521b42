/*
 * Checks that a Handhold bends an arm so that the wrist reaches the given place and the palm faces
 * the given way. Each case is mirrored, so x = .06 is tried at .06 for the right hand and -.06 for
 * the left.
 */
namespace HollowHunt.Tests;

public class HandholdTests
{
    [Theory]
    [InlineData(.06f, 1.1f, .35f)]
    [InlineData(.12f, 1.36f, .22f)]
    [InlineData(-.05f, 1.42f, .4f)]
    [InlineData(.24f, .92f, .1f)]
    [InlineData(.3f, 1.7f, .1f)]
    public void A_hand_is_where_it_was_put_and_the_palm_looks_where_it_was_told(float x, float y, float z)
    {
        Figure figure = new(Skeleton.Human);
        foreach (int side in new[] { -1, 1 })
        {
            Handhold hold = new(new(x * side, y, z), new(-side, 0, 0), new(side, -1, 0));
            figure.Take(Pose.Standing with { RightArm = hold.Arm(1), LeftArm = hold.Arm(-1) });
            var hand = side > 0 ? Bone.RightHand : Bone.LeftHand;
            Assert.True(Vector3.Distance(figure.Positions[(int)hand], hold.Wrist) < .01f, $"{figure.Positions[(int)hand]} instead of {hold.Wrist}");
            // at rest the palms look down and inwards
            var palm = Vector3.Transform(new Vector3(-side, -1, 0).Normalized, figure.Turns[(int)hand]);
            // Below -.6 means within about 53 degrees of straight inwards.
            Assert.True(palm.X * side < -.6f, $"the palm looks {palm}");
        }
    }
}
