/*
 * Plays short scripts of keys in a yard built around the acrobatics and judges them by the
 * player's flags, bones and final place. The constructor builds the yard and finds the player, and
 * each script first sets him where its obstacle is. What lasts only for moments is caught by a
 * watcher that is added before the script runs.
 */
namespace HollowHunt.Tests;

public class AcrobaticsTests : SceneTest
{
    readonly playerController who;

    public AcrobaticsTests()
    {
        foreach (var thing in Yard.Build(new Acrobatics())) Add(thing);
        Run(1.2f);
        who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
    }

    [Theory]
    [InlineData("at -5 0 4.8 270\n wait .3\n down W\n wait 1.6", false)]
    [InlineData("at -2 0 4.8 270\n wait .3\n down LeftShift\n down W\n wait .45\n key C .05\n wait 1.2", true)]
    public void A_low_bar_is_passed_on_ones_heels_or_bent_and_one_stands_up_behind_it(string steps, bool slides)
    {
        bool slid = false, bent = false;
        // Both flags are false again by the end, so each frame's value is joined to what was seen
        // before and a true one stays.
        Add(new("Watch") { new EachFrame((_, _) => (slid, bent) = (slid || who.slidindOnThirdPersonActive, bent || who.crouching)) });
        Play(steps);
        Assert.Equal((slides, true, false), (slid, bent, who.crouching));
        Assert.InRange(who.Transform.Position.X, -13.5f, -9.6f);
    }

    [Fact]
    public void A_jump_from_a_standstill_begins_in_the_knees_and_one_out_of_a_run_at_once()
    {
        var hips = who.animator.GetBone(Bone.Hips);
        // Measured from his own position, so bending the knees lowers it while leaving the ground
        // does not count.
        float Height() => hips.Position.Y - who.Transform.Position.Y;
        Play("at 0 0 2 0\n wait .5");
        float upright = Height();
        Play("key Space .07");
        Assert.True(who.playerOnGround && Height() < upright - .1f);
        Play("wait .1");
        Assert.False(who.playerOnGround);
        Play("wait 1\n down W\n wait .8\n key Space .05");
        Assert.False(who.playerOnGround);
        var (left, right) = (who.animator.GetBone(Bone.LeftFoot).Position, who.animator.GetBone(Bone.RightFoot).Position);
        // Feet more than .35 apart along his way show the leap out of a run, with one leg ahead.
        Assert.True(MathF.Abs(Vector3.Dot(left - right, who.Transform.Forward)) > .35f);
    }

    [Theory]
    [InlineData(.3f)]
    [InlineData(.13f)] // hardly off the ground
    public void A_second_jump_turns_him_over_and_he_lands_on_his_feet(float between)
    {
        var hips = who.animator.GetBone(Bone.Hips);
        float lowest = 1;
        Add(new("Watch") { new EachFrame((_, _) => lowest = MathF.Min(lowest, hips.Up.Y)) });
        Play($"at 0 0 2 0\n wait .3\n key Space .05\n wait {between}\n key Space .05\n wait 1.6");
        // The hips' up direction has a Y of 1 when upright and -1 when head down, so a value below
        // -.8 proves that he really turned over.
        Assert.InRange(lowest, -1, -.8f);
        Assert.True(who.playerOnGround && hips.Up.Y > .9f);
    }

    [Fact]
    public void Two_jumps_lead_up_the_wall_and_a_dash_over_the_gap()
    {
        Play("at -4.5 0 11.5 270\n wait .3\n down W\n wait .25\n key Space .05\n wait .4\n key Space .05\n wait 1\n up W\n wait .3");
        // A height of about 1.8 means that he stands on top. One jump too few would leave him
        // lower.
        Assert.InRange(who.Transform.Position.Y, 1.75f, 1.85f);
        Play("at -9 1.85 11.5 270\n wait .3\n down LeftShift\n down W\n wait .78\n key Space .05\n wait .5\n key LeftControl .05\n wait .8\n up W\n wait .3");
        Assert.InRange(who.Transform.Position.Y, 1.75f, 1.85f);
        // He keeps the height and is far beyond his start at -9, so he has crossed and not dropped
        // into the gap.
        Assert.InRange(who.Transform.Position.X, -26, -21);
    }
}
