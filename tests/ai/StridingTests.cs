/*
 * Sends hunters after a goal where turning or a door makes the way hard, and watches their bodies
 * as they move. AddHunter lays the ground, adds the hunter and then gives it the goal's transform
 * as target, so a test can redirect the hunt by moving the goal.
 */
namespace HollowHunt.Tests;

/// <summary>What a hunter's body does where the way asks much of it.</summary>
public class StridingTests : SceneTest
{
    static AINavMesh AddHunter(Creature who, Vector3 goal)
    {
        Add(new("Ground")
        {
            Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(60, 1, 60) }, new NavSurface { BakedLayers = GameLayers.Built }]
        });
        SceneObject hunter = HollowHunt.Hunter.Make(who);
        var legs = hunter.GetBelow<AINavMesh>();
        Add(hunter);
        legs.setTarget(Add(new("Goal") { Position = goal }).Transform);
        return legs;
    }

    [Theory, InlineData(.6f), InlineData(1)]
    public void Whoever_turns_round_in_a_hunt_goes_on_meanwhile(float pace)
    {
        var legs = AddHunter(Tallow.Creature, new(0, 0, 25));
        legs.enableCustomNavMeshSpeed(pace);
        Run(2);
        legs.getCurrentTarget().Position = new(0, 0, -25);
        for (int i = 0; i < 5; i++)
        {
            var here = legs.Transform.Position;
            Run(.4f);
            // More than .15 m in each .4 s rules out a halt while turning; the 2 s in all must
            // also bring it to face almost straight back.
            Assert.True(Vector3.Distance(here, legs.Transform.Position) > .15f, $"stood after {i * .4f:0.0} s");
        }
        Assert.True(legs.Transform.Forward.Z < -.95f);
    }

    [Fact]
    public void No_head_comes_through_a_door_that_swings_open()
    {
        Site wall = new();
        wall.At(0, 0, 5).Door(Stuffs.Steel, new(1.1f, 0, 2.1f));
        Add([.. wall.Finish()]);
        // Each wall reaches from .55 to 30.55 m, which leaves the 1.1 m of the doorway open and no
        // way round on the ground, whose edge is at 30.
        foreach (int side in (int[])[-1, 1]) Add(new("Wall") { Position = new(side * 15.55f, 1.5f, 5), Parts = [new BoxCollider { Size = new(30, 3, .2f) }] });
        var legs = AddHunter(MrLong.Creature, new(0, 0, 20));
        var door = Scenes.Find<doorSystem>();
        RunFrame();
        door.closeDoorsIfOpened();
        var leaf = Scenes.Find<DoorLeaf>().Transform;
        float width = leaf.Get<BoxCollider>().Size.X;
        var body = legs.Get<Animator>();
        RunUntil(() =>
        {
            Vector3 head = leaf.ToLocalPoint(body.GetBone(Bone.Head).Position), feet = leaf.ToLocalPoint(legs.Transform.Position);
            // Opposite signs of z put head and feet on different sides of the leaf's plane. The
            // line between them is then cut at z = 0: feet at x .3, z -.2 and head at x .5, z .3
            // cross at x = .38, which fails if it lies within the leaf's width. The -1 stands for
            // no crossing.
            bool parted = head.Z * feet.Z < 0;
            float crossing = parted ? float.Lerp(feet.X, head.X, feet.Z / (feet.Z - head.Z)) : -1;
            Assert.False(crossing > 0 && crossing < width, $"the leaf is between head {head:0.00} and feet {feet:0.00}");
            return legs.Transform.Position.Z > 8;
        }, 8);
        Assert.True(door.isDoorOpened());
    }
}
