/*
 * Puts one hunter that cannot walk at the origin and moves a person around it, to check at which
 * distance and angle it may attack and whom it picks. Claws stands in for all three kinds of
 * attack behaviour and keeps the last answers the findObjectivesSystem gave it. A test chooses an
 * attack mode, calls Stand to place the player, and reads MayStrike and IsNear from Claws or the
 * target from the hunter.
 */
using static Qorvel.findObjectivesSystem;

namespace HollowHunt.Tests;

public class AttackTests : SceneTest
{
    class Claws : AIBehaviorInfo
    {
        public bool MayStrike, IsNear;
        public override void updateAIAttackState(bool canUseAttack) => MayStrike = canUseAttack;
        public override void updateInsideRangeDistance(bool state) => IsNear = state;
    }

    readonly Claws claws = new();
    readonly SceneObject player;
    readonly findObjectivesSystem hunter;

    public AttackTests()
    {
        Hunter.AddFactions();
        Hunter.AddGround();
        hunter = Hunter.Add(default, change: mind =>
        {
            mind.mainCloseCombatAIBehavior = mind.mainMeleAIBehavior = mind.mainWeaponAIBehavior = claws;
            (mind.minDistanceToDraw, mind.minDistanceToLookAtTarget) = (5, 10);
        }, others: claws);
        // Keeps the hunter where it is, so that the distance between the two is the one Stand
        // sets.
        hunter.SceneObject.Get<Walker>().Speed = 0;
        player = Hunter.AddPerson(new(0, 0, 5.5f));
        Run(.1f);
    }

    /// <summary>
    /// Turns a point straight ahead of the hunter about the upward axis: 0 degrees is in front of
    /// it, 180 behind.
    /// </summary>
    void Stand(float distance, float degrees = 0)
    {
        player.Transform.Position = Quaternion.About(Vector3.Up, degrees) * new Vector3(0, 0, distance);
        // until the path is found anew
        Run(.6f);
    }

    [Theory]
    // the reach, and whether somebody counts as near who steps back by so much
    [InlineData(AIAttackType.closeCombat, 1.5f, false)]
    [InlineData(AIAttackType.melee, 1.5f, true)]
    [InlineData(AIAttackType.weapons, 5, true)]
    public void An_attack_begins_within_its_reach_and_ends_well_beyond(AIAttackType type, float reach, bool nearJustBeyond)
    {
        if (type == AIAttackType.closeCombat) hunter.setCloseCombatAttackMode();
        else if (type == AIAttackType.melee) hunter.setMeleeAttackMode();
        else hunter.setWeaponsAttackMode();

        // The order of the steps matters, for the limit depends on where the player comes from.
        // With a reach of 1.5 he is refused at 2 coming from outside, accepted at 1.4, still
        // accepted at 1.7 and 2.5 while stepping back, and refused again at 3.6.
        Stand(reach + .5f);
        Assert.Equal((false, false), (claws.MayStrike, claws.IsNear));
        Stand(reach - .1f);
        Assert.Equal((true, true), (claws.MayStrike, claws.IsNear));
        Stand(reach + .2f);
        Assert.Equal((true, nearJustBeyond), (claws.MayStrike, claws.IsNear));
        Stand(reach + 1);
        Assert.Equal((true, false), (claws.MayStrike, claws.IsNear));
        Stand(reach + 2.1f);
        Assert.Equal((false, false), (claws.MayStrike, claws.IsNear));
    }

    [Fact]
    public void Only_whoever_stands_in_front_is_struck()
    {
        hunter.setCloseCombatAttackMode();
        // Both places are within the reach of 1.5, so only the angle decides; its limit lies
        // between 28 and 32 degrees to either side.
        Stand(1.3f, 28);
        Assert.True(claws.MayStrike);
        Stand(1.3f, -32);
        Assert.False(claws.MayStrike);
        hunter.useMinAngleToTargetToAttack = false;
        Stand(1.3f, 120);
        Assert.True(claws.MayStrike);
    }

    [Fact]
    public void The_nearest_enemy_is_the_target_and_the_first_one_where_two_are_as_near()
    {
        var second = Hunter.AddPerson(new(0, 0, -5.5f), name: "Second");
        Run(.1f);
        Assert.Equal(player, hunter.getCurrentTargetToAttack());
        // A tenth further away is enough to lose the tie, and the target changes to the other one.
        Stand(5.6f);
        Assert.Equal(second, hunter.getCurrentTargetToAttack());
    }

    [Fact]
    public void A_sleeper_does_nothing_and_looks_all_around_when_it_wakes()
    {
        hunter.ignoreVisionRangeWhenGetUp = true;
        hunter.pauseAction(true);
        // Forgets whom it noticed while the constructor let time pass, so that the player behind
        // its back has to be found anew.
        hunter.resetAITargets();
        Stand(5, 180);
        Assert.Equal((true, false), (hunter.isAIPaused(), hunter.isOnSpotted()));
        hunter.pauseAction(false);
        hunter.forceFovTriggerToDetectAnythingAround();
        Run(.1f);
        Assert.True(hunter.isOnSpotted());
    }
}
