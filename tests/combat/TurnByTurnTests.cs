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
        RunUntil(() => fight.exitCombatAfterResultPanel.ActiveInScene);
        Run(.5f);
        Tap(KeyCode.Return);
        Assert.False(fight.menuOpened);
        Run(1);
        Assert.Equal("", player.Claims.ToString());
    }

    [Fact]
    public void Whoever_only_lets_his_turns_pass_is_beaten_and_comes_to_himself_again()
    {
        Open();
        Meet();
        for (int turn = 0; !fight.combatFinished; turn++)
        {
            Assert.True(turn < 90, "it never ends");
            if (fight.mainActionButtonsPanel.ActiveInScene) Play("click \"Leave\"\nclick \"Let this turn pass\"");
            Run(1);
        }
        Assert.False(fight.combatWinned);
        RunUntil(() => fight.exitCombatAfterResultPanel.ActiveInScene);
        Run(.5f);
        Tap(KeyCode.Return);
        Run(6);
        Assert.False(fight.menuOpened);
        Assert.False(player.isDead);
        Assert.Equal("", player.Claims.ToString());
        Assert.All(Scenes.FindAll<Companion>(), friend => Assert.False(friend.Get<health>().dead));
    }

    [Fact]
    public void Whoever_runs_is_followed_and_drawn_in_again_unless_he_gets_away()
    {
        Open();
        Meet();
        Run(1.5f);
        Play("click \"Leave\"\nclick \"Run away\"");
        Assert.False(fight.menuOpened);
        Run(2);
        Assert.False(fight.menuOpened);
        RunUntil(() => fight.menuOpened);

        Run(1.5f);
        Play("click \"Leave\"\nclick \"Run away\"\ndown LeftShift\ndown S\nwait 5\nup S\nup LeftShift\nwait 4");
        Assert.False(fight.menuOpened);
        Assert.Equal("", player.Claims.ToString());
    }

    [Fact]
    public void A_fight_goes_on_freely_and_in_turns_again()
    {
        Open();
        Meet();
        Run(1.5f);
        Tap(KeyCode.KeypadEnter);
        Run(.5f);
        Assert.False(fight.menuOpened);
        Assert.Equal("", player.Claims.ToString());
        Run(1);
        Tap(KeyCode.KeypadEnter);
        Assert.True(fight.menuOpened);

        Run(1.5f);
        Tap(KeyCode.KeypadEnter);
        foreach (var enemy in Scenes.FindAll<Party>()[0].members) applyDamage.killCharacter(enemy);
        Run(.5f);
        Assert.False(fight.freeCombatActive);
        Assert.False(Middle.freeCombatActive);
    }

    /// <summary>Draws everybody in at once, and once more, wherever they are.</summary>
    void Begin()
    {
        foreach (var enemy in Scenes.FindAll<Party>()[0].members) player.SceneObject.Get<AIAroundManager>().addCharacterAround(enemy.Transform);
        Middle.activateTurnBasedCombat();
        Middle.activateTurnBasedCombat();
    }

    string State => $"held by '{player.Claims}' gun {player.isPlayerUsingWeapons()} out of his eyes {View.fullBodyAwarenessActive} "
        + $"menu {player.playerMenuActive} below {player.Transform.Parent?.Name} camera at {View.getMainCamera().Transform.Parent?.Name} "
        + $"fists {player.SceneObject.Get<closeCombatSystem>().currentPlayerMode} {player.SceneObject.Get<playerStatesManager>().currentPlayersModeName}";

    playerCamera View => player.getPlayerCameraManager();

    [Theory, InlineData(""), InlineData("key Space"), InlineData("key I"), InlineData("key Tab\nwait 1"),
        InlineData("key Tab\nwait 1\nkey Mouse0\nwait .3\nkey R"), InlineData("key V"), InlineData("key Quote"), InlineData("down Mouse1")]
    public void Whatever_he_was_at_he_has_hands_view_and_keys_as_before(string steps)
    {
        Open();
        Play(steps);
        Run(.1f);
        string before = steps == "key I" ? "" : State;
        Begin();
        Run(1.5f);
        Assert.True(fight.menuOpened);
        Assert.Equal(Middle.Transform, player.Transform.Parent);
        Tap(KeyCode.Escape);
        Assert.True(fight.pauseManager.gamePaused);
        Tap(KeyCode.Escape);
        Assert.False(fight.pauseManager.gamePaused);

        Play("click \"Leave\"\nclick \"Run away\"\nwait 1");
        if (before != "") Assert.Equal(before, State);
        Assert.Equal("", player.Claims.ToString());
    }
}
