/*
 * Checks single choices in a fight by turns: taking a command back, its price, choosing targets,
 * using things, and opponents whose turn is disturbed. Meet loads the scene, walks into the enemy
 * and returns when a choice can be made, so each test begins with it. From there the tests either
 * click through the menu as a player would or call the fight system directly, where a refusal has
 * to come from the system and not from the button. Results are read from health and energy before
 * and after a turn.
 */
namespace HollowHunt.Tests;

/// <summary>What one chooses in a fight by turns, and what comes of it.</summary>
public class TurnCommandTests : SceneTest
{
    turnBasedCombatUISystem fight;
    playerComponentsManager player;

    void Meet(int seed = 1, Action joins = null)
    {
        Chance.Seed(seed);
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(EveryScene.Complete(TurnByTurnScene.Recipe));
        Scenes.Load(0);
        RunUntil(() => Qorvel_Utils.findMainPlayerOnScene() != null);
        player = Qorvel_Utils.findMainPlayerOnScene().Get<playerComponentsManager>();
        fight = player.SceneObject.Get<turnBasedCombatUISystem>();
        // Whoever is to join has to be in the scene before the player walks off, because the fight
        // gathers its fighters when it starts.
        joins?.Invoke();
        Run(1);
        Devices.Press(KeyCode.W);
        RunUntil(() => fight.menuOpened);
        Devices.Release(KeyCode.W);
        WaitForTurn();
    }

    /// <summary>
    /// The panel opens for companions as well as for the player, so a caller who needs the player's
    /// own turn has to check who is acting. It also returns when the fight is over.
    /// </summary>
    void WaitForTurn()
    {
        RunUntil(() => fight.combatFinished || fight.mainActionButtonsPanel.ActiveInScene, 40);
        Run(.2f);
    }

    /// <summary>
    /// Read afresh at each use; a test that compares has to keep the earlier value itself.
    /// </summary>
    float Energy => player.mainPlayerStatsSystem.getStatValue(Deeds.EnergyStat);
    static float Left(turnBasedCombatUISystem.characterInfo fighter) => fighter.mainHealth.healthAmount;

    [Fact]
    public void Whoever_thinks_better_of_it_keeps_his_energy_and_his_turn()
    {
        Meet();
        float energy = Energy;
        Play("click \"Powers\"\nclick \"Spark\"\nwait .2");
        Assert.True(fight.selectingTargetForCommandActive);
        Play("key Escape\nwait .2");
        Assert.False(fight.selectingTargetForCommandActive);
        Assert.Equal(energy, Energy);
        // and what he has left can't be confirmed by a key any more
        fight.confirmCurrentCommand();
        // Gives a wrongly confirmed command time to cost something before the energy is compared
        // again.
        Run(.5f);
        Assert.Equal(energy, Energy);
        Assert.Same(player.SceneObject, fight.currentCharacterInfo.mainGameObject);

        // Spark is clicked without opening Powers again, so Escape must have gone back only one
        // step. The arrow comes before the target is read, since it may choose another one.
        Play("click \"Spark\"\nwait .2\nkey RightArrow\nwait .1");
        var target = fight.currentCharacterTargetInfo;
        float life = Left(target);
        Play("key Return\nwait 1.5");
        // The price is taken once from the energy at the very start, so the attempt he gave up has
        // cost nothing.
        Assert.Equal(energy - Deed.Spark.Costs, Energy);
        Assert.True(Left(target) < life);
    }

    [Fact]
    public void What_he_cant_pay_for_says_so_and_does_nothing()
    {
        Meet();
        // Using up Energy minus the price leaves just the price, which must still be enough. The 1
        // taken further down makes it too little.
        player.mainPlayerStatsSystem.usePlayerStat(Deeds.EnergyStat, Energy - Deed.Shoot.Costs);
        Run(.1f);
        var shoot = fight.commandCategoryInfoList.SelectMany(c => c.commandInfoList).First(c => c.Name == Deed.Shoot.Name);
        Assert.True(shoot.commandButton.Get<Button>().IsUsable, "exactly enough is enough");

        player.mainPlayerStatsSystem.usePlayerStat(Deeds.EnergyStat, 1);
        Run(.1f);
        Assert.False(shoot.commandButton.Get<Button>().IsUsable);
        Assert.Contains(shoot.commandButton.GetAllBelow<Label>(), label => label.Text.StartsWith("needs"));
        // Pressed past the button, which is already unusable, to show that the system itself
        // refuses a command he can't pay for.
        fight.checkButtonPressed(shoot.commandButton);
        Run(.2f);
        Assert.False(fight.selectingTargetForCommandActive);
    }

    [Fact]
    public void Keys_pass_the_dead_by_and_a_click_on_them_means_nobody()
    {
        Meet();
        var dead = fight.enemyTeamCharacterList[1];
        applyDamage.killCharacter(dead.mainGameObject);
        Run(.2f);
        Play("click \"Strike\"\nwait .2");
        HashSet<object> chosen = [];
        for (int i = 0; i < 5; i++)
        {
            // Goes next, back, and then next three times, so the dead one is passed from both
            // directions. The set keeps each target once, and two remain of the three enemies.
            fight.selectNextOrPreviousCharacterTarget(i % 2 == 0 || i > 2);
            chosen.Add(fight.currentCharacterTargetInfo);
        }
        Assert.DoesNotContain(dead, chosen);
        Assert.Equal(2, chosen.Count);

        var before = fight.currentCharacterTargetInfo;
        // Index 1 is the dead enemy's place in the list. Choosing him must leave the earlier
        // target as it was.
        fight.selectCharacterTarget(1);
        Assert.Same(before, fight.currentCharacterTargetInfo);
    }

    [Fact]
    public void Each_deed_does_what_it_says_and_he_stands_in_his_place_again()
    {
        Meet();
        foreach (var deed in (Deed[])[Deed.Strike, Deed.Shoot, Deed.Spark, Deed.Mend, Deed.Guard])
        {
            // Passes everybody else's turn until the player may choose. For the first deed it may
            // already be his turn, and then nothing is skipped.
            while (fight.currentCharacterInfo.mainGameObject != player.SceneObject || !fight.mainActionButtonsPanel.ActiveInScene)
            {
                WaitForTurn();
                // Healing all of them at each stop keeps the fight from ending before the five
                // deeds have been tried.
                foreach (var one in fight.enemyTeamCharacterList.Concat(fight.playerTeamCharacterList)) one.mainHealth.setHealthAmountOnMaxValue();
                if (fight.currentCharacterInfo.mainGameObject == player.SceneObject) break;

                fight.confirmPassTurn();
                Run(.5f);
            }
            // Half health leaves room for Mend to show.
            player.mainHealth.healthAmount = 50;
            // Local, because in a fight he stands below the middle and his place is counted from
            // there.
            var place = player.Transform.LocalPosition;
            float energy = Energy;
            fight.checkButtonPressed(fight.commandCategoryInfoList.SelectMany(c => c.commandInfoList).First(c => c.Name == deed.Name).commandButton);
            Run(.2f);
            var target = fight.currentCharacterTargetInfo;
            float life = Left(target);
            // Deeds without a target start with the button itself; the others wait for this
            // confirmation.
            if (deed.NeedsTarget) fight.confirmCurrentCommand();
            // The deed is over when somebody else's turn has come, so damage and place are read
            // only after he has walked back.
            RunUntil(() => fight.currentCharacterInfo.mainGameObject != player.SceneObject, Deeds.Most);

            if (deed.NeedsTarget) Assert.True(Left(target) < life, $"{deed.Name} hurts nobody");
            // Some damage isn't enough for Strike: with 100 before it, fewer than 75 must be left,
            // so that a blow which misses is noticed.
            if (deed == Deed.Strike) Assert.True(life - Left(target) > 25, $"of his blows only {life - Left(target)} arrived");
            if (deed == Deed.Mend) Assert.True(player.mainHealth.healthAmount > 50);
            if (deed == Deed.Guard) Assert.True(player.mainHealth.isBlockDamageActiveState());
            else Assert.Equal(energy - deed.Costs, Energy);
            Assert.True(Vector3.Distance(place, player.Transform.LocalPosition) < .1f, $"{deed.Name} leaves him {player.Transform.LocalPosition - place} away");
        }
    }

    [Fact]
    public void Things_help_whoever_acts_and_take_his_turn()
    {
        Meet();
        // He is hurt first, because healing can't be seen on somebody unharmed.
        applyDamage.Hurt(player.SceneObject, new Damage(60, Vector3.Forward, player.Transform.Position).Unstoppable);
        Run(1);
        Play("click \"Things\"\nwait .2");
        // The first button is taken without a search, and the label proves it is the bandage. Its
        // 3 must have become 2 at the end, so just one is used up.
        var button = fight.simpleUIButtonInfoInventoryButtonList[0];
        Assert.Equal("Bandage x3", button.mainText.Text);
        button.Get<Button>().Click();
        RunUntil(() => fight.currentCharacterInfo.mainGameObject != player.SceneObject, 5);
        Assert.Equal(65, player.mainHealth.healthAmount);
        Assert.Equal(2, player.mainInventoryManager.getInventoryList().Find(item => item.Name == "Bandage").amount);
    }

    [Fact]
    public void An_opponent_with_a_gun_shoots_in_his_turn()
    {
        // Made before the scene is loaded but added only through joins, once there is a scene to
        // stand in.
        SceneObject whole = Fighter.Make(Firearms.Pistol.Thing.Name, isFriend: false, new(0, 0, 12), 180);
        var gunman = whole.GetBelow<playerComponentsManager>();
        // Peaceful, so it is the team lists filled below that make him an opponent, not his
        // faction.
        gunman.SceneObject.Get<characterFactionManager>().factionName = Factions.Peaceful;
        TurnByTurn.TakePart(gunman, Deed.Shoot);
        Meet(joins: () =>
        {
            Add(whole);
            // whoever challenges him names their own again
            var lists = Scenes.Find<Party>().members.Select(static member => member.Get<turnBasedCombatTeamInfo>()).ToList();
            // Enters him again in each frame, because the lists may be renewed when the fight is
            // called. The check before adding keeps him from standing in a list twice.
            Add(new("Joins them")
            {
                new EachFrame((_, _) => lists.ForEach(one =>
                {
                    if (!one.characterTeamList.Contains(gunman.SceneObject)) one.characterTeamList.Add(gunman.SceneObject);
                }))
            });
        });
        // The condition acts as well as asks: whenever the panel opens it passes that turn, until
        // the gunman's has come.
        RunUntil(() =>
        {
            if (fight.mainActionButtonsPanel.ActiveInScene) fight.confirmPassTurn();
            return fight.currentCharacterInfo.mainGameObject == gunman.SceneObject;
        }, 40);
        // Read as soon as his turn begins, before the shot has changed the target's health.
        var target = fight.currentCharacterTargetInfo;
        float life = Left(target);
        RunUntil(() => fight.currentTurnForPlayerTeam);
        Assert.True(Left(target) < life);
    }

    /// <summary>Whatever happens to an opponent in his own turn, it has an end.</summary>
    [Theory, InlineData("dies"), InlineData("falls"), InlineData("has nobody to strike"), InlineData("knows nothing")]
    public void An_opponent_who_is_disturbed_holds_up_nobody(string how)
    {
        Meet(3);
        while (fight.currentTurnForPlayerTeam)
        {
            WaitForTurn();
            fight.confirmPassTurn();
            // After a pass, either the enemies are on or the next companion has his panel, and the
            // loop looks again.
            RunUntil(() => !fight.currentTurnForPlayerTeam || fight.mainActionButtonsPanel.ActiveInScene, 5);
        }
        var foe = fight.currentCharacterInfo;
        // Lets his turn get under way, so the disturbance strikes him in the middle of it.
        Run(.9f);
        // The four cases take away his life, his footing, his target or all the attacks he knows.
        // None of them may keep the turn from going on to somebody else within the limit of 15.
        if (how == "dies") applyDamage.killCharacter(foe.mainGameObject);
        else if (how == "falls") foe.mainRagdollActivator.pushFullCharacter(Vector3.Up);
        else if (how == "has nobody to strike") applyDamage.killCharacter(fight.currentCharacterTargetInfo.mainGameObject);
        else foe.mainGameObject.Get<AITurnBasedCombatSystemBrain>().turnBasedCombatAttackCategoryInfoList.Clear();
        RunUntil(() => fight.currentCharacterInfo != foe, 15);
    }
}
