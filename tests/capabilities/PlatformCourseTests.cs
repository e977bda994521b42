/*
 * Checks that the ways between ground and terrace carry the player: lift, spring, gates, falling
 * platform and line. Each test builds the yard itself, since there is no shared constructor. The
 * first test sets the player directly onto each device, while the others play short scripts of
 * waits, places and keys through Play, so that he arrives as a real player would.
 */
namespace HollowHunt.Tests;

public class PlatformCourseTests : SceneTest
{
    [Fact]
    public void All_ways_lead_up_to_the_terrace_and_the_gate_leads_back()
    {
        foreach (var thing in Yard.Build(new Platforms())) Add(thing);
        Run(.5f);
        var player = Qorvel_Utils.findMainPlayerOnScene().Transform;
        // The gates are told apart by height alone: the lowest is the way out below and the
        // highest marks the level of the terrace.
        var (lower, upper) = (Scenes.FindAll<teleportationPlatform>().MinBy(g => g.Transform.Position.Y).Transform.Position,
            Scenes.FindAll<teleportationPlatform>().MaxBy(g => g.Transform.Position.Y).Transform.Position);

        player.Position = Scenes.Find<waypointPlatform>().Transform.Position + new Vector3(0, .2f, 0);
        RunUntil(() => player.Position.Y > upper.Y - .3f, 6);
        // The lift must also come back to its first stop, ready for the next passenger.
        RunUntil(() => Scenes.Find<waypointPlatform>().currentPlatformIndex == 0, 6);

        player.Position = Scenes.Find<jumpPlatform>().Transform.Position + new Vector3(0, .4f, 0);
        Run(2.5f);
        Assert.Equal(upper.Y, player.Position.Y, .1f);

        // Setting him into the upper gate is enough to be sent to the lower one, with no key.
        player.Position = upper;
        Run(.3f);
        Assert.True(Vector3.Distance(lower, player.Position) < .5f);

        player.Position = Scenes.Find<fallingPlatform>().Transform.Position + new Vector3(0, .12f, 0);
        RunUntil(() => Scenes.Find<fallingPlatform>().platformFallen, 2);
    }

    /// <summary>
    /// "dies" and "line breaks" are handled in the test, and the other cases are passed to Play as
    /// script steps.
    /// </summary>
    [Theory]
    [InlineData("wait 4")]
    [InlineData("key E")]
    [InlineData("key Escape")]
    [InlineData("dies")]
    [InlineData("line breaks")]
    public void Whoever_slides_down_a_line_walks_on_below(string how)
    {
        foreach (var thing in Yard.Build(new Platforms())) Add(thing);
        // at the very edge of the terrace, as one stands who has seen the line
        Play("wait .5\n at -17.3 2.42 4.5 90\n wait .5\n key E\n wait .5");
        var who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        var line = Scenes.Find<zipline>();
        // The left hand must be within .08 of the first grip of the line, which shows that he
        // really hangs there and did not just press the key beside it.
        Assert.True(Vector3.Distance(who.animator.GetBone(Bone.LeftHand).Position, line.IKZipline.IKGoals[0].position.Position) < .08f, "hangs by his hands");

        // nobody else can shake him off
        var other = Add(PlayerTemplate.Make(fromBehind: true)).GetBelow<playerController>();
        other.Transform.Position = new(-18.3f, 2.42f, 4.5f);
        Run(.1f);
        other.Get<usingDevicesSystem>().useCurrentDevice(line.SceneObject);
        // The second player has used the line too, yet the first must still be its user.
        Assert.True(line.usingZipline && line.currentPlayer == who.SceneObject);
        // the keys are for one of them, and later he would fly on into the gate
        other.Transform.Root.SceneObject.Destroy();
        if (how == "dies") applyDamage.killCharacter(who.SceneObject);
        else if (how == "line breaks") line.SceneObject.Destroy();
        else Play(how);
        // the dead get up again, too
        Run(how == "dies" ? 10 : 1.5f);
        var before = who.Transform.Position;
        // However he left the line, he must stand on the ground below, neither hanging nor sunk
        // in.
        Assert.InRange(before.Y, -.05f, .1f);
        if (how != "dies") Assert.Equal(100, who.Get<health>().healthAmount);
        // The last line that Play returns is the answer to "tell", and it explains a failure of
        // the walk below.
        string told = Play("key W .6\n tell")[^1];
        Assert.True(Vector3.Distance(before, who.Transform.Position) > .5f, told);
        // The line was destroyed in this case, so there is nothing left that could return.
        if (how == "line breaks") return;

        // The moving part has to travel back to its start, or the next one could not ride.
        RunUntil(() => Vector3.Distance(line.movingTransform.Position, line.initialPosition.Position) < .05f, 5);
    }

    /// <summary>
    /// The spring is met walking, running and at a slant, because speed and direction on entry
    /// could change the throw.
    /// </summary>
    [Theory]
    [InlineData("at -5 .05 6.1 -90", "key W 1.2")]
    [InlineData("at -5 .05 6.1 -90", "down LeftShift\n key W .8\n up LeftShift")]
    [InlineData("at -7 .05 4.6 -45", "key W 1")]
    public void The_spring_throws_whoever_walks_onto_it_to_the_terrace(string from, string steps)
    {
        foreach (var thing in Yard.Build(new Platforms())) Add(thing);
        Play($"wait .5\n {from}\n wait .3\n {steps}\n wait 2.5");
        var (lands, target) = (Qorvel_Utils.findMainPlayerOnScene().Transform.Position, Scenes.Find<jumpPlatform>().targetPosition.Position);
        // He walks on while being thrown, so landing within 1.8 of the target is enough.
        Assert.True(Vector3.Distance(lands, target) < 1.8f, $"{lands} instead of {target}");
    }
}
