/*
 * Stands three AI fighters two metres apart opposite one player and looks at each frame of 40
 * seconds to see who has combatPlaying set. The highest number at one time and the set of all who
 * ever struck decide the test.
 */
namespace HollowHunt.Tests;

/// <summary>Several of the AI against one player.</summary>
public class TurnsTests : SceneTest
{
    [Fact]
    public void Three_who_fight_one_take_turns_and_all_get_theirs()
    {
        Hunter.AddGround();
        var factions = Factions.Make();
        factions.factionList[1].relationWithFactions[0].relation = factionSystem.relationType.enemy;
        Add(new("Factions") { factions });
        CloseCombat combat = new();
        Add(Controls.Manager(combat));
        var player = Add(PlayerTemplate.Make(fromBehind: true, capabilities: combat)).GetBelow<playerController>().SceneObject;
        var life = player.Get<health>();
        Run(.3f);
        var fighters = Enumerable.Range(0, 3).Select(i =>
        {
            var (whole, character) = AiTemplate.Make(MrLong.Creature);
            character.Get<Animator>().Machine = MrLong.Creature.AllStates;
            FistMind.Give(character);
            character.Transform.SetLocalPose(new(i * 2 - 2, 0, 4), Quaternion.Euler(0, 180, 0));
            Add(whole);
            return character.Get<closeCombatSystem>();
        }).ToArray();

        HashSet<closeCombatSystem> struck = [];
        int most = 0;
        for (float passed = 0; passed < 40; passed += 1 / 60f)
        {
            // Refilled before each frame, so that he outlives 40 seconds of blows and the fighters
            // keep their target.
            life.healthAmount = life.maxHealthAmount;
            RunFrame();
            struck.UnionWith(fighters.Where(who => who.combatPlaying));
            // on their way they haven't met yet
            if (passed > 5) most = Math.Max(most, fighters.Count(who => who.combatPlaying));
        }
        // Somebody has to strike, and three at once would mean that nobody waits for a turn.
        Assert.InRange(most, 1, 2);
        Assert.Equal(3, struck.Count);
    }
}
