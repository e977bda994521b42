/*
 * Runs a timeBullet alone in a scene and reads the pace of time after it was switched, timed or
 * paused.
 */
namespace HollowHunt.Tests;

public class SlowMotionTests : SceneTest
{
    readonly timeBullet slow = new() { timeBulletEnabled = true };

    public SlowMotionTests() => Add(new("Time") { slow });

    [Fact]
    public void It_lasts_as_long_as_the_player_is_told()
    {
        Run(.1f);
        slow.activateTimeBulletXSeconds(2, .5f);
        Run(1.9f);
        // The 2 s are counted at normal pace, not in slowed time; at half pace the physics step is
        // .02 * .5 = .01.
        Assert.Equal((.5f, .01f), (Time.Scale, Time.PhysicsStep));
        Run(.2f);
        Assert.Equal((1, .02f), (Time.Scale, Time.PhysicsStep));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_pause_gives_it_back_only_if_it_was_on(bool on)
    {
        Run(.1f);
        if (on) slow.activateTime();
        // This pair of calls surrounds a pause: the second has to restore what the first found.
        slow.disableTimeBullet();
        Time.SetPace(this, 0);
        Run(1);
        Time.SetPace(this, 1);
        slow.reActivateTime();
        Run(.1f);
        Assert.Equal(on ? .1f : 1, Time.Scale);
    }

    /// <summary>
    /// A state set meanwhile outlives the timer, one toggled off stays off, and one given back
    /// after a pause still ends.
    /// </summary>
    [Theory, InlineData("set", .3f), InlineData("toggled", 1), InlineData("paused", 1)]
    public void What_runs_out_ends_only_what_it_began(string meanwhile, float then)
    {
        Run(.1f);
        slow.activateTimeBulletXSeconds(1, .5f);
        Run(.5f);
        if (meanwhile == "set") slow.setBulletTimeState(true, .3f);
        if (meanwhile == "toggled") slow.activateTime();
        if (meanwhile == "paused")
        {
            slow.disableTimeBullet();
            slow.reActivateTime();
        }
        Run(7);
        Assert.Equal(then, Time.Scale);
    }
}
