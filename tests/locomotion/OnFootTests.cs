/*
 * Plays short scripts of keys to the player and checks what walls, sprints and falls make of him.
 * Begin has to come first, because it builds the yard with the ways asked for, adds a wall, runs a
 * second and only then looks up the player whom the assertions read.
 */
namespace HollowHunt.Tests;

/// <summary>What everybody does in the first minute: against walls, out of a sprint, off a terrace.</summary>
public class OnFootTests : SceneTest
{
    playerController who;

    void Begin(params WayAbout[] ways)
    {
        foreach (var thing in Yard.Build([new Playground(ways), .. ways, new Soaring()])) Add(thing);
        // Its near face is at z = -2.2 and it reaches from x = -10 to 10.
        Add(new SceneObject("Wall") { Position = new(0, 1.5f, -2), Parts = [new BoxCollider { Size = new(20, 3, .4f) }] });
        Run(1);
        who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
    }

    [Fact]
    public void Against_a_wall_he_stands_and_along_it_he_runs()
    {
        Begin(new Ledges());
        Play("at 0 0 -4 0\n down W\n wait 1.5");
        Assert.True(who.animator.GetFloat("Forward") < .1f, "runs on the spot");
        Play("up W\n at -4 0 -2.6 50\n down W\n wait 1.5\n up W");
        // From x = -4 he must slip more than 4 m along the wall, although he heads into it at a
        // slant.
        Assert.True(who.Transform.Position.X > 0, $"sticks to the wall at {who.Transform.Position}");
    }

    [Fact]
    public void A_sprint_carries_whoever_crouches_some_metres_over_flat_ground()
    {
        Begin(new Sliding());
        Play("at 0 0 -20 0\n down LeftShift\n down W\n wait 1.2\n key C .05\n wait .1");
        Assert.True(who.Get<slideSystem>().slideActive, "only crouches");
        // Measured from within the slide, so the run-up doesn't count.
        float from = who.Transform.Position.Z;
        Play("up W\n up LeftShift");
        RunUntil(() => !who.IsHeld, 3);
        Assert.InRange(who.Transform.Position.Z - from, 2, 4.5f);
        Run(1.2f);
        Assert.True(who.playerOnGround && !who.crouching && who.animator.CurrentState().Name == "Grounded", "doesn't stand up");
    }

    [Fact]
    public void In_a_long_fall_no_other_way_to_be_in_the_air_is_seen()
    {
        Begin();
        who.Transform.Position = new(0, 40, -12);
        Run(.2f);
        var seen = new HashSet<float>();
        RunUntil(() =>
        {
            seen.Add(who.animator.GetFloat("Air ID"));
            return who.playerOnGround;
        }, 4);
        // The set keeps each value once, so a third one fails the test however briefly it was
        // there.
        Assert.Equal([-1, 3], seen.Order());
    }
}
