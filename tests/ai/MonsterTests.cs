namespace HollowHunt.Tests;

/// <summary>Monsters as the game has them.</summary>
public class MonsterTests : SceneTest
{
    readonly factionSystem factions = Factions.Make();
    readonly SceneObject player = PlayerTemplate.Make().Transform.Children[0].SceneObject;

    public MonsterTests()
    {
        Add(new("Factions") { factions });
        Hunter.AddGround(Hunter.Wall(new(0, 2, 8), new(10, 4, .3f)), Hunter.Wall(new(-8, 2, -2), new(.3f, 4, 8)));
    }

    findObjectivesSystem AddMonster(Vector3 at, params Vector3[] points)
    {
        var monster = AiTemplate.Make(Porter.Creature);
        var body = monster.Transform.Children[0].SceneObject;
        body.Transform.Position = at;
        body.Get<AIPatrolSystem>().patrolPath = MindTests.Route(points);
        Add(monster);
        return body.Get<findObjectivesSystem>();
    }

    void AddPlayer(Vector3 at)
    {
        player.Transform.Position = at;
        Add(player.Transform.Parent.SceneObject);
    }

    [Fact]
    public void A_monster_patrols_past_the_player_until_it_is_sent_after_him()
    {
        AddPlayer(new(0, 0, 3));
        var monster = AddMonster(new(0, 0, -6), new(3, 0, -6), new(-3, 0, -6));
        Run(4);
        Assert.False(monster.isOnSpotted());
        factions.changeFactionRelation(1, "Player", factionSystem.relationType.enemy);
        RunUntil(() => monster.isOnSpotted(), 8);
        RunUntil(() => Vector3.Distance(monster.AITransform.Position, player.Transform.Position) < 1.3f, 8);
    }
}
