/*
 * Plays fights by turns from meeting the enemy to the end, through key presses, clicks on named
 * buttons and passing time, and checks that the player afterwards has back his hands, view, place
 * and keys. Open or OpenYard has to come first, since they fill the fight and player fields that
 * the other helpers use. Meet then walks into the enemy until the menu opens, while Begin starts
 * the fight from wherever the player happens to be. An empty Claims string is the sign that
 * nothing holds the player any longer.
 */
namespace HollowHunt.Tests;

/// <summary>Whole fights by turns, as a player fights them.</summary>
public class TurnByTurnTests : SceneTest
{
    /// <summary>
    /// Both belong to the scene in which they were found, so a test that loads another scene has to
    /// look them up again.
    /// </summary>
    turnBasedCombatUISystem fight;
    playerController player;

    /// <summary>
    /// Looked up at each use and not kept, so it needs no renewal when a test changes scenes.
    /// </summary>
    static turnBasedCombatSystem Middle => Qorvel_Utils.Manager<turnBasedCombatSystem>();

    void Open(int seed = 1)
    {
        // The seed is set before the scene is loaded, so chance drawn while it is built depends on
        // the seed too.
        Chance.Seed(seed);
        // Emptying the list makes index 0 the scene added next, whatever stood in the list before.
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(EveryScene.Complete(TurnByTurnScene.Recipe));
        Scenes.Load(0);
        RunUntil(() => Qorvel_Utils.findMainPlayerOnScene() != null);
        player = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        fight = player.SceneObject.Get<turnBasedCombatUISystem>();
        Run(1);
    }

    /// <summary>
    /// W stays down only until the menu opens. Releasing it here keeps the held key from reaching
    /// into the steps that follow.
    /// </summary>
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
        // Both sums grow by .5 a round, and since goes back to 0 whenever the fight has moved. So
        // 32 rounds in a row without change reach 16 and fail, and with the usual limit of 300 a
        // fight may take 600 rounds.
        for (float since = 0, passed = 0; !fight.combatFinished; passed += .5f)
        {
            Tap(KeyCode.Return);
            Run(.3f);
            // Team, fighter and running command together tell whether the fight moves. The first
            // round differs from the empty text, so it doesn't count as standing still.
            string now = $"{fight.currentTurnForPlayerTeam} {fight.currentTurnCharacterIndex} {fight.playingCommandActive}";
            (since, before) = (now == before ? since + .5f : 0, now);
            Assert.True(since < 16, $"nobody does anything: {now}");
            Assert.True(passed < atMost, "it never ends");
        }
    }

    /// <summary>
    /// The seeds may lead to victory or defeat, and both are accepted. Only the way out has to be
    /// the same.
    /// </summary>
    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void Whoever_presses_on_gets_to_an_end_and_is_himself_again(int seed)
    {
        Open(seed);
        Meet();
        FightOn();
        // Return closes the result only once this panel is up, so the key has to wait for it.
        RunUntil(() => fight.exitCombatAfterResultPanel.ActiveInScene);
        Run(.5f);
        Tap(KeyCode.Return);
        Assert.False(fight.menuOpened);
        Run(1);
        Assert.Equal("", player.Claims.ToString());
        // The experience is checked after a victory only; a lost fight passes without a word about
        // it.
        if (fight.combatWinned) Assert.Equal(25, player.SceneObject.Get<playerExperienceSystem>().totalExperienceAmount);
    }

    [Fact]
    public void Whoever_only_lets_his_turns_pass_is_beaten_and_comes_to_himself_again()
    {
        Open();
        Meet();
        for (int turn = 0; !fight.combatFinished; turn++)
        {
            Assert.True(turn < 90, "it never ends");
            // The panel is closed while others act, and the buttons can't be clicked then. Such
            // rounds only let time pass, but they count towards the 90 as well.
            if (fight.mainActionButtonsPanel.ActiveInScene) Play("click \"Leave\"\nclick \"Let this turn pass\"");
            Run(1);
        }
        Assert.False(fight.combatWinned);
        RunUntil(() => fight.exitCombatAfterResultPanel.ActiveInScene);
        Run(.5f);
        Tap(KeyCode.Return);
        // Coming to himself takes a while after the panel is closed, so life and claims are looked
        // at only after this wait.
        Run(6);
        Assert.False(fight.menuOpened);
        Assert.False(player.isDead);
        Assert.Equal("", player.Claims.ToString());
        Assert.All(Scenes.FindAll<Companion>(), friend => Assert.False(friend.Get<health>().dead));
    }

    [Fact]
    public void Whoever_falls_while_they_fight_freely_has_peace_and_they_go_home()
    {
        Open();
        var party = Scenes.Find<Party>().members;
        // Kept before the meeting, because the members leave their places to fight.
        var home = party[0].Transform.Position;
        // With his companions dead beforehand, the player's own death leaves nobody on his side,
        // and the enemies have to become peaceful.
        foreach (var friend in Scenes.FindAll<Companion>()) friend.SceneObject.Get<health>().killByButton();
        Meet();
        Run(1.5f);
        Play("click \"Leave\"\nclick \"Fight on freely\"\nwait 1");
        player.Get<health>().killByButton();
        Run(1);
        Assert.All(party, static one => Assert.Equal(Factions.Peaceful, one.Get<characterFactionManager>().factionName));
        RunUntil(() => Vector3.Distance(party[0].Transform.Position, home) < 2, 20);
    }

    [Fact]
    public void Whoever_runs_is_followed_and_drawn_in_again_unless_he_gets_away()
    {
        Open();
        Meet();
        Run(1.5f);
        Play("click \"Leave\"\nclick \"Run away\"");
        Assert.False(fight.menuOpened);
        // The menu must still be closed after this pause, so being drawn in again can't happen at
        // once. The wait after it then proves that standing still doesn't shake them off.
        Run(2);
        Assert.False(fight.menuOpened);
        RunUntil(() => fight.menuOpened);

        Run(1.5f);
        // This time he runs with LeftShift and S held, and both are released before the last wait.
        // The menu has to be closed at the end of it, when followers have had time to reach him.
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
        // Comma switches from turns to free fighting, and the same key leads back. In between, the
        // player must be held by nothing although the fight isn't over.
        Tap(KeyCode.Comma);
        Run(.5f);
        Assert.False(fight.menuOpened);
        Assert.Equal("", player.Claims.ToString());
        Run(1);
        Tap(KeyCode.Comma);
        Assert.True(fight.menuOpened);

        Run(1.5f);
        Tap(KeyCode.Comma);
        // The last enemy dies while they fight freely, so no turn is there to notice the victory.
        // Both the player's system and the one in the middle have to end the free fight by
        // themselves.
        foreach (var enemy in Scenes.FindAll<Party>()[0].members) applyDamage.killCharacter(enemy);
        Run(.5f);
        Assert.False(fight.freeCombatActive);
        Assert.False(Middle.freeCombatActive);
    }

    [Fact]
    public void A_wasp_that_he_has_called_waits_until_they_fight_freely()
    {
        Scenes.BuildList.Add(EveryScene.Complete(new("Turns", static () => Yard.Build(new CloseCombat(), new TurnByTurn(), new Laboratory()))));
        // Loaded by name, since this scene is added to the list without clearing it and its index
        // isn't certain.
        Scenes.Load("Turns");
        Run(1);
        player = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        fight = player.SceneObject.Get<turnBasedCombatUISystem>();
        var wasps = player.Get<flyingTurretSystem>();
        Play("key F12\nwait 1.5");
        Assert.True(wasps.IsAtHand);
        // The point lies 3.5 ahead of the corner in the corner's own directions, so it is found
        // however the corner is placed or turned.
        var ring = Scenes.FindAll<CornerMark>().Find(mark => mark.exhibit is TurnByTurn).Transform.ToWorldPoint(new(0, 0, 3.5f));
        // Written invariantly, because a culture with decimal commas would turn 1.5 into 1,5 and
        // spoil the step.
        Play(FormattableString.Invariant($"at {ring.X} 0 {ring.Z} 0"));
        RunUntil(() => fight.menuOpened);
        Run(1.5f);
        Assert.False(wasps.IsAtHand);

        Tap(KeyCode.Comma);
        Run(.5f);
        Assert.True(!fight.menuOpened && wasps.IsAtHand);
    }

    /// <summary>Draws everybody in at once, and once more, wherever they are.</summary>
    void Begin()
    {
        // The enemies are entered by hand, so nobody has to come near first. The last party found
        // is taken, which matters where a test has added one.
        foreach (var enemy in Scenes.FindAll<Party>()[^1].members) player.SceneObject.Get<AIAroundManager>().addCharacterAround(enemy.Transform);
        Middle.activateTurnBasedCombat();
        Middle.activateTurnBasedCombat();
    }

    /// <summary>
    /// One text for all that a fight may change, so that before and after can be compared at once
    /// and a failure shows which part differs. A player without a parent gives an empty name there.
    /// </summary>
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
        // During the fight he hangs below the middle. State names his parent, so the later
        // comparison also proves that he was given back to the old one.
        Assert.Equal(Middle.Transform, player.Transform.Parent);
        Tap(KeyCode.Escape);
        Assert.True(fight.pauseManager.gamePaused);
        Tap(KeyCode.Escape);
        Assert.False(fight.pauseManager.gamePaused);

        Play("click \"Leave\"\nclick \"Run away\"\nwait 1");
        // The camera's direction is laid flat first, so that looking up or down doesn't count,
        // only the turn to the side.
        Assert.InRange(Vector3.Angle(View.getMainCamera().Transform.Forward.WithY(0), player.Transform.Forward), 0, 30);
        if (before != "") Assert.Equal(before, State);
        Assert.Equal("", player.Claims.ToString());
    }

    [Theory, InlineData(""), InlineData("key Tab\nwait 1")]
    public void A_shot_in_his_turn_leaves_his_gun_where_it_was(string steps)
    {
        Open();
        Play(steps);
        Run(.1f);
        string before = State;
        Begin();
        Run(1.5f);
        Play("click \"Shoot\"\nwait .3\nkey Return\nwait 1");
        // Waits for a companion's turn, so the player leaves the fight when his shot is over and
        // somebody else is acting.
        RunUntil(() => fight.currentCharacterInfo is { isPlayer: false } && fight.mainActionButtonsPanel.ActiveInScene, 12);
        Play("click \"Leave\"\nclick \"Run away\"\nwait 2");
        Assert.Equal(before, State);
    }

    [Fact]
    public void In_a_narrow_place_everybody_has_a_place_of_his_own()
    {
        Open();
        // The walls stand 1.1 to each side and are .2 thick, so their inner faces are 1 from the
        // middle. The .9 asked for below keeps everybody's centre at least .1 away from them.
        foreach (int side in (int[])[-1, 1])
            Add(new("Wall") { Position = new(side * 1.1f, 1.5f, 0), Parts = [new BoxCollider { Size = new(.2f, 3, 40) }] });
        Run(.1f);
        Begin();
        var all = fight.playerTeamCharacterList.Concat(fight.enemyTeamCharacterList).Select(static one => one.mainTransform.Position).ToList();
        Assert.Equal(6, all.Count);
        Assert.All(all, static place => Assert.InRange(place.X, -.9f, .9f));
        for (int i = 0; i < all.Count; i++)
            for (int j = 0; j < i; j++) Assert.True(Vector3.Distance(all[i], all[j]) > .75f, $"{i} and {j} stand in each other");
    }

    /// <summary>
    /// Puts the yard into the present scene without loading one. The player is looked up only after
    /// everything has been added and has run for a second.
    /// </summary>
    void OpenYard(params Exhibit[] others)
    {
        Chance.Seed(1);
        foreach (var thing in Yard.Build([new CloseCombat(), new TurnByTurn(), .. others])) Add(thing);
        Add(FightStage.Make());
        Run(1);
        player = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        fight = player.SceneObject.Get<turnBasedCombatUISystem>();
    }

    [Theory, InlineData(0), InlineData(1)]
    public void Whoever_sits_in_a_car_gets_out_to_fight_and_goes_on(int seat)
    {
        OpenYard(new Driving());
        var car = Add(Estate.Make());
        car.Transform.Position = new(0, .1f, 2);
        Run(1);
        var seats = car.Get<vehicleHUDManager>().IKDrivingManager;
        player.Transform.Position = seats.IKVehiclePassengersList[seat].vehicleSeatInfo.seatTransform.Position;
        // Seat 0 is entered as driver and seat 1 as passenger. The wait for driving below covers
        // both, so it is true of a passenger too.
        if (seat == 0) seats.setDriverExternally(player.SceneObject);
        else seats.setPassengerExternally(player.SceneObject);
        RunUntil(() => player.driving, 6);
        Run(2);
        Begin();
        Run(2);
        Assert.True(fight.menuOpened);
        Assert.False(player.driving);
        Assert.Equal(Middle.Transform, player.Transform.Parent);

        Play("click \"Leave\"\nclick \"Run away\"\nwait 2");
        var place = player.Transform.Position;
        // Walking more than 2 away shows that the keys move him again, which being out of the car
        // alone wouldn't prove.
        Play("down S\nwait 1.5\nup S");
        Assert.True(Vector3.Distance(player.Transform.Position, place) > 2);
    }

    [Fact]
    public void Whoever_hangs_on_a_ladder_comes_down_to_fight()
    {
        // The same ladders go into the playground and stand as an exhibit themselves, so the
        // stretch asked for below belongs to what was built.
        Ladders way = new();
        OpenYard(new Playground([way]), way);
        var corner = Scenes.FindAll<CornerMark>().Find(mark => mark.exhibit is Playground).Transform;
        var (spot, yaw) = Trail.Spot(way.Stretch);
        var at = corner.ToWorldPoint(spot);
        // The spot is given within the corner, so it is turned into a place in the world, and the
        // corner's own turn is added to the yaw.
        Play(string.Create(System.Globalization.CultureInfo.InvariantCulture, $"at {at.X} {at.Y} {at.Z} {corner.Angles.Y + yaw}\n wait .4"));
        Devices.Press(KeyCode.W);
        RunUntil(() => player.IsHeld, 2);
        // Added before Begin, which needs a party to draw in. W stays down meanwhile, so he is
        // still on the ladder when the fight starts.
        foreach (var part in Party.Make(at + new Vector3(0, 0, 3))) Add(part);
        Run(.6f);
        Assert.True(player.IsHeld);
        Devices.Release(KeyCode.W);
        Begin();
        Run(2);
        Assert.True(fight.menuOpened);
        Assert.False(player.IsHeld);
        Assert.True(player.playerOnGround);
        // Only claims of the turn-based fight have to be gone here; others don't matter.
        Play("click \"Leave\"\nclick \"Run away\"\nwait 1");
        // they have followed him
        Assert.DoesNotContain("turnBased", player.Claims.ToString());
    }
}
