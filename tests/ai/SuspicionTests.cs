/*
 * Scene tests for how a hunter comes to suspect somebody it sees, and when it lets go of the
 * suspicion. AddWatcher builds a hunter whose wide view is a trigger box in front of it. The tests
 * then put people into, behind or outside that box, let scene time pass with Run, and compare
 * possibleThreatDetected, checkingThreatVisible, posibleThreat and isOnSpotted.
 */
namespace HollowHunt.Tests;

public class SuspicionTests : SceneTest
{
    /// <summary>A hunter that finds nobody beyond arm's length except with its eyes, which reach 20 m.</summary>
    static findObjectivesSystem AddWatcher(Action<findObjectivesSystem> change = null)
    {
        var hunter = Hunter.Add(default, change: mind =>
        {
            mind.fovTrigger.Radius = 2;
            mind.mainAIViewTriggerSystem = new() { onTriggerEnter = true, onTriggerExit = true, mainFindObjectivesSystem = mind };
            // The view component sits on the same object as the box, so the box's trigger events
            // reach it. The box spans 6 m to either side and 0 to 20 m ahead: a person at (5, 0,
            // 14) is inside, one at x = 20 is not.
            mind.SceneObject.Add(
                new SceneObject("View") { new BoxCollider { IsTrigger = true, Center = new(0, 1, 10), Size = new(12, 3, 20) }, mind.mainAIViewTriggerSystem });
            change?.Invoke(mind);
        });
        return hunter;
    }

    /// <summary>
    /// xUnit builds a new instance for each case, so a relation changed in one doesn't reach the
    /// next.
    /// </summary>
    readonly factionSystem factions = Hunter.AddFactions();

    [Fact]
    public void Somebody_in_the_distance_is_watched_before_he_is_hunted()
    {
        Hunter.AddGround();
        var hunter = AddWatcher();
        var player = Hunter.AddPerson(new(5, 0, 14));
        Run(.5f);
        Assert.Equal((true, false, player), (hunter.checkingThreatVisible, hunter.isOnSpotted(), hunter.posibleThreat));
        Assert.Equal(0, Vector3.Angle(hunter.rayCastPosition.Forward, player.Transform.Position + Vector3.Up * .9f - hunter.rayCastPosition.Position), 5f);
        Run(.7f);
        Assert.True(hunter.isOnSpotted());
    }

    [Fact]
    public void Whoever_leaves_takes_only_himself_out_of_suspicion()
    {
        Hunter.AddGround();
        var hunter = AddWatcher();
        var first = Hunter.AddPerson(new(0, 0, 14));
        Run(.2f);
        var second = Hunter.AddPerson(new(5, 0, 12), name: "Other");
        Run(.2f);
        second.Transform.Position = new(20, 0, 12);
        Run(.2f);
        Assert.Equal(first, hunter.posibleThreat);
        first.Transform.Position = new(-20, 0, 12);
        Run(.1f);
        Assert.False(hunter.possibleThreatDetected);
    }

    [Fact]
    public void Somebody_behind_a_wall_is_suspected_once_he_steps_out()
    {
        // The wall covers x from -2 to 2 at z = 8. Seen from the origin, somebody at (0, 0, 14) is
        // hidden, while the line to (5, 0, 14) passes z = 8 at about x = 2.9, clear of the edge.
        Hunter.AddGround(Hunter.Wall(new(0, 2, 8), new(4, 4, .3f)));
        var hunter = AddWatcher();
        var player = Hunter.AddPerson(new(0, 0, 14));
        Run(1);
        Assert.False(hunter.possibleThreatDetected);
        player.Transform.Position = new(5, 0, 14);
        Run(.2f);
        Assert.True(hunter.checkingThreatVisible);
        player.Transform.Position = new(0, 0, 14);
        Run(1.5f);
        Assert.Equal((false, false), (hunter.possibleThreatDetected, hunter.isOnSpotted()));

        // as somebody who drives away
        player.Get<Collider>().Enabled = false;
        player.Transform.Position = new(8, 0, 28);
        Run(.1f);
        player.Get<Collider>().Enabled = true;
        Run(.5f);
        Assert.False(hunter.possibleThreatDetected);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Stealth_and_friendship_keep_a_player_unknown(bool friend)
    {
        Hunter.AddGround();
        if (friend) factions.changeFactionRelation(1, "Player", factionSystem.relationType.friend);
        var hunter = AddWatcher();
        var player = Hunter.AddPerson(new(0, 0, 14));
        player.Get<playerController>().stealthModeActive = !friend;
        // Far longer than the 1.2 s after which the first test expects a spotted player.
        Run(3);
        Assert.Equal((false, false), (hunter.possibleThreatDetected, hunter.isOnSpotted()));
    }
}
