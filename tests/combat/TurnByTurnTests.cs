namespace HollowHunt.Tests;

/// <summary>Whole fights by turns, as a player fights them.</summary>
public class TurnByTurnTests : SceneTest
{
    turnBasedCombatUISystem fight;
    playerController player;

    static turnBasedCombatSystem Middle => Qorvel_Utils.Manager<turnBasedCombatSystem>();

    void Open(int seed = 1)
    {
        Chance.Seed(seed);
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(EveryScene.Complete(TurnByTurnScene.Recipe));
        Scenes.Load(0);
        RunUntil(() => Qorvel_Utils.findMainPlayerOnScene() != null);
        player = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        fight = player.SceneObject.Get<turnBasedCombatUISystem>();
        Run(1);
    }

    void Meet()
    {
        Devices.Press(KeyCode.W);
        RunUntil(() => fight.menuOpened);
        Devices.Release(KeyCode.W);
    }

    /// <summary>Presses on through the menu, and notices when nothing happens any more.</summary>
    void FightOn(float atMost = 300)
    {
        string before = "";
        for (float since = 0, passed = 0; !fight.combatFinished; passed += .5f)
        {
            Tap(KeyCode.Return);
            Run(.3f);
            string now = $"{fight.currentTurnForPlayerTeam} {fight.currentTurnCharacterIndex} {fight.playingCommandActive}";
            (since, before) = (now == before ? since + .5f : 0, now);
            Assert.True(since < 16, $"nobody does anything: {now}");
            Assert.True(passed < atMost, "it never ends");
        }
    }

    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void Whoever_presses_on_gets_to_an_end_and_is_himself_again(int seed)
    {
        Open(seed);
        Meet();
        FightOn();
        Console.WriteLine($"{seed}: {(fight.combatWinned ? "won" : "lost")} at {Time.Now:0}");
        RunUntil(() => fight.exitCombatAfterResultPanel.ActiveInScene);
        Run(.5f);
        for (int i = 0; i < 5 && fight.menuOpened; i++) Tap(KeyCode.Return);
        Assert.False(fight.menuOpened);
        Run(1);
        Console.WriteLine(player.Claims);
        Assert.Equal("", player.Claims.ToString());
    }
}
