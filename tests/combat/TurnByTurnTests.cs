namespace HollowHunt.Tests;

/// <summary>Whole fights by turns, as a player fights them.</summary>
public class TurnByTurnTests : SceneTest
{
    static turnBasedCombatUISystem fight;
    static turnBasedCombatSystem System => Qorvel_Utils.Manager<turnBasedCombatSystem>();
    static playerController player;

    static void Open()
    {
        Scenes.BuildList.Add(EveryScene.Complete(TurnByTurnScene.Recipe));
        Scenes.Load(TurnByTurnScene.Recipe.Name);
        RunUntil(() => Qorvel_Utils.findMainPlayerOnScene() != null);
        player = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        fight = player.SceneObject.Get<turnBasedCombatUISystem>();
    }

    [Fact]
    public void Scratch()
    {
        Open();
        for (int i = 0; i < 20; i++)
        {
            Run(.5f);
            var around = player.SceneObject.Get<AIAroundManager>();
            Console.WriteLine($"{Time.Now:0.0} around {around.getCharactersAround().Count} watch {System?.checkingMinWaitTimeToActiveCombatOnSpotted} "
                + $"min {around.getMinDistanceToPlayer(player.Transform, true)} open {fight.menuOpened} can {fight.CanBegin}");
        }
    }
}
