/*
 * Checks how factions regard one another and what follows for the hunters that belong to them. The
 * first tests ask a bare factionSystem with two factions, A and B, where only A has relations. The
 * later ones use the scene that Hunter builds, change a relation or raise an alarm through the
 * factionSystem, and read from the findObjectivesSystem of the hunters whom they have spotted.
 */
using static Qorvel.factionSystem;

namespace HollowHunt.Tests;

public class FactionTests : SceneTest
{
    /// <summary>
    /// A gets the relations handed in and index 0; B has none and index 1, which lets a test see
    /// what a missing relation means.
    /// </summary>
    static factionSystem Factions(params relationInfo[] relations)
    {
        factionSystem factions = new() { factionList = [new() { Name = "A", relationWithFactions = [.. relations] }, new() { Name = "B" }] };
        Add(new("Factions") { factions });
        return factions;
    }

    static relationInfo ToB(relationType relation) => new() { factionName = "B", relation = relation };

    [Fact]
    public void Relations_decide_who_is_friend_enemy_or_neutral()
    {
        (bool, bool, bool) Ask(factionSystem f, int own, string other) =>
            (f.isCharacterFriendly(own, other), f.isCharacterEnemy(own, other), f.isCharacterNeutral(own, other));

        // B is entered twice on purpose: the answers follow the first entry, neutral, and not the
        // second.
        var factions = Factions(ToB(relationType.neutral), ToB(relationType.friend));
        Assert.Equal((true, false, false), Ask(factions, 0, "A"));
        Assert.Equal((false, false, true), Ask(factions, 0, "B"));
        // B has no entry for A, and then both the question for an enemy and the one for a neutral
        // are answered with yes.
        Assert.Equal((false, true, true), Ask(factions, 1, "A"));
        Assert.Equal((false, false, false), Ask(factions, factions.getFactionIndex("Nobody"), "A"));

        factions.changeFactionRelation(0, "B", relationType.enemy);
        // An index below zero must be ignored without an error and leave the relations as they
        // are.
        factions.changeFactionRelation(-1, "B", relationType.friend);
        // A change reaches both entries for B, not just the first that is found.
        Assert.All(factions.factionList[0].relationWithFactions, r => Assert.Equal(relationType.enemy, r.relation));
        Assert.Equal((false, true, true), Ask(factions, 1, "A"));
    }

    /// <summary>
    /// The attacker counts as an enemy when turns and checks are both set. The relation itself
    /// changes only if turnsAll and changes are set as well; in the second and third rows he is an
    /// enemy while his faction stays a friend.
    /// </summary>
    [Theory]
    [InlineData(true, true, true, true, true, relationType.enemy)]
    [InlineData(true, false, true, true, true, relationType.friend)]
    [InlineData(true, true, true, false, true, relationType.friend)]
    [InlineData(true, true, false, true, false, relationType.friend)]
    [InlineData(false, true, true, true, false, relationType.friend)]
    public void A_friend_who_attacks_may_make_an_enemy_of_his_faction(bool turns, bool turnsAll, bool checks, bool changes, bool enemy, relationType after)
    {
        var factions = Factions(ToB(relationType.friend));
        (factions.factionList[0].turnToEnemyIfAttack, factions.factionList[0].turnFactionToEnemy) = (turns, turnsAll);
        Assert.Equal(enemy, factions.isAttackerEnemy(0, "B", checks, changes));
        Assert.Equal(after, factions.factionList[0].relationWithFactions[0].relation);
    }

    [Fact]
    public void A_faction_that_turns_hostile_looks_anew_at_whoever_is_near()
    {
        var factions = Hunter.AddFactions(relationType.neutral);
        Hunter.AddGround();
        var player = Hunter.AddPerson(default);
        // The distances to the player are 5, about 8.2 and 25, and the last is too far to see him.
        findObjectivesSystem[] hunters = [Hunter.Add(new(0, 0, -5)), Hunter.Add(new(2, 0, -8)), Hunter.Add(new(0, 0, -25))];
        Run(.5f);
        Assert.DoesNotContain(hunters, h => h.isOnSpotted());

        factions.changeFactionRelation(1, "Player", relationType.enemy);
        // One frame has to do: the change itself makes them look again, without waiting for the
        // player to move.
        RunFrame();
        Assert.Equal([true, true, false], hunters.Select(h => h.isOnSpotted()));

        factions.changeFactionRelation(1, "Player", relationType.friend);
        // The new relation alone is not relied on to clear the enemies already noted; this call
        // drops them, and the player ends up in notEnemies.
        factions.removeEnemiesFromNewFriendFaction(1);
        Run(.2f);
        Assert.DoesNotContain(hunters, h => h.isOnSpotted() || h.enemies.Count > 0);
        Assert.Contains(player, hunters[0].notEnemies);
    }

    [Fact]
    public void An_alarm_reaches_members_as_far_as_it_goes_and_those_who_are_gone_dont_matter()
    {
        var factions = Hunter.AddFactions();
        Hunter.AddGround();
        var player = Hunter.AddPerson(new(0, 0, 15));
        var near = Hunter.Add(new(0, 0, -10));
        var far = Hunter.Add(new(0, 0, -10.1f));
        var gone = Hunter.Add(new(3, 0, 0));
        Run(.1f);
        // Destroyed before the alarm, so that the alarm is raised in a faction that has lost a
        // member.
        gone.SceneObject.Destroy();
        RunFrame();
        Assert.Equal(3, factions.characterFactionManagerList.Count);

        // The radius is taken from where near really stands, about 10 from the origin, so he is
        // exactly on the edge and must still be reached. The other, a tenth further out, must not.
        factions.alertFactionOnSpotted(1, near.AITransform.Position.Length(), player, default);
        RunFrame();
        Assert.Equal((true, false), (near.isOnSpotted(), far.isOnSpotted()));
        Assert.True(factions.isCharacterDetectedAsEnemyByOtherFaction(player));
    }

    [Fact]
    public void Monsters_that_are_sent_after_the_player_find_him()
    {
        var factions = Hunter.AddFactions(relationType.friend);
        Hunter.AddGround();
        var player = Hunter.AddPerson(new(0, 0, 20));
        var hunter = Hunter.Add(new(0, 0, -20));
        hunter.SceneObject.Add(new playerComponentsManager { mainPlayerController = hunter.playerControllerManager });
        Run(.2f);

        int own = factions.getFactionIndex("Enemy Soldiers");
        factions.changeFactionRelation(own, "Player", relationType.enemy);
        Assert.True(factions.isCharacterEnemy(own, "Player"));
        Qorvel_Utils.removeEnemiesFromNewFriendFaction(hunter.AITransform);
        // The two are 40 apart, so the hunter is sent towards the player and has to notice him on
        // the way.
        hunter.AINavMeshManager.setTarget(player.Transform);
        RunUntil(() => hunter.isOnSpotted(), 15);
        RunUntil(() => Vector3.Distance(hunter.AITransform.Position, player.Transform.Position) < 2, 10);
    }
}
