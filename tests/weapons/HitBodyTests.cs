/*
 * Shoots at one standing man and checks that the health he loses depends on the part aimed at,
 * with the local Lost doing a whole shot, from aim to recovery, and Part finding where a bone is
 * just before it.
 */
namespace HollowHunt.Tests;

public class HitBodyTests : SceneTest
{
    /// <summary>Ten points of damage at a man who stands 6 m ahead.</summary>
    [Fact]
    public void A_shot_counts_by_the_part_that_it_meets_and_flies_past_the_head()
    {
        var man = StandIn.Make(Survivor.Creature, new(0, 0, 6));
        Add(new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(40, 1, 40) }] });
        Add(man);
        Run(.5f);
        Range range = new();
        range.Weapon.layer = range.Manager.targetToDamageLayer = Firearm.Targets;
        var life = man.Get<health>();
        float Lost(Vector3 at)
        {
            range.Camera.Transform.LookAt(at, Vector3.UnitY);
            float before = life.healthAmount;
            range.Press();
            range.Press(false);
            // who was thrown back stands again
            Run(2.5f);
            return before - life.healthAmount;
        }
        Vector3 Part(Bone bone) => man.Get<Animator>().GetBone(bone).Position;

        // One reading serves two shots, .2 m beside the head and straight at it. That works
        // because the two shots before the first hit miss and leave him where he stands.
        var head = Part(Bone.Head) + new Vector3(0, .1f, 0);
        Assert.Equal(0, Lost(head + new Vector3(.2f, 0, 0)));
        Assert.Equal(0, Lost((Part(Bone.LeftFoot) + Part(Bone.RightFoot)) / 2 + new Vector3(0, .25f, 0)));
        Assert.Equal(25, Lost(head), .01f);
        Assert.Equal(10, Lost(Part(Bone.Chest)), .01f);
        Assert.Equal(10, Lost((Part(Bone.LeftLowerLeg) + Part(Bone.LeftFoot)) / 2), .01f);
    }
}
