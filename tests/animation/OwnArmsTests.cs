/*
 * Checks two things behind a player's own visible arms: that the hand bone reaches its grip in the
 * same frame as the weapon moves, and that a body mesh can be cut down to what hangs on one arm.
 */
namespace HollowHunt.Tests;

public class OwnArmsTests : SceneTest
{
    [Fact]
    public void Hands_hold_on_to_what_moves_before_the_eyes()
    {
        SceneObject weapon = new("Weapon") { new SceneObject("Grip") { Position = new(0, 0, -.1f) } };
        var eyes = Add(new("Eyes") { weapon });
        eyes.Transform.Position = new(20, 1.7f, 3);
        var arms = OwnArms.Make(Survivor.Creature, eyes.Transform);
        arms.RightHand = weapon.Transform.Find("Grip");
        var hand = arms.Get<Animator>().GetBone(Bone.RightHand);

        foreach (var place in (Vector3[])[new(.1f, -.2f, .4f), new(0, -.1f, .4f)])
        {
            weapon.Transform.LocalPosition = place;
            RunFrame();
            // One frame follows each move, so a hand that lags a frame behind would miss the grip
            // by more than 1 cm.
            Assert.True(Vector3.Distance(arms.RightHand.Position, hand.Position) < .01f, $"{arms.RightHand.Position} {hand.Position}");
        }
    }

    [Fact]
    public void A_part_of_a_body_is_what_moves_with_its_bones()
    {
        SkinWeight arm = new((byte)Bone.LeftLowerArm, (byte)Bone.LeftUpperArm, 0, 0, .7f, .3f, 0, 0), chest = new((byte)Bone.Chest, 0, 0, 0, 1, 0, 0, 0);
        Mesh body = new()
        {
            Positions = [default, Vector3.UnitX, Vector3.UnitY, new(5, 0, 0), new(5, 1, 0), new(6, 0, 0)], Skin = [chest, chest, arm, arm, arm, arm],
            Triangles = [0, 2, 1, 2, 4, 3, 3, 4, 5],
        };
        var part = body.PartOn(bone => Skeleton.Hangs(bone, Bone.LeftUpperArm));

        // The first triangle has two chest corners and goes; the others are renumbered by first
        // use, so old 2, 4, 3, 5 become 0, 1, 2, 3.
        Assert.Equal([0, 1, 2, 2, 1, 3], part.Triangles);
        Assert.Equal([Vector3.UnitY, new(5, 1, 0), new(5, 0, 0), new(6, 0, 0)], part.Positions);
        Assert.Equal(4, part.Skin.Length);
    }
}
