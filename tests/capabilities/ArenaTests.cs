/*
 * Fights whole bouts in the arena, with the player mostly left idle while the fighters act. The
 * constructor loads the scene and sets him 8 metres from the middle; a test then changes the
 * numbers and weapons, which must happen before Begin so that they hold for the bout. Begin
 * returns at the bell. Fighters are looked up anew at each use, as they come and go with a bout.
 * IsClearedUp ends most of the tests by waiting until the arena is empty and ready for another.
 */
namespace HollowHunt.Tests;

public class ArenaTests : SceneTest
{
    readonly ArenaFight fight;
    readonly playerController player;

    public ArenaTests()
    {
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(Arena.Recipe);
        Scenes.Load(0);
        Run(.6f);
        fight = Scenes.Find<ArenaFight>();
        player = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        player.Transform.Position = fight.Transform.Position - fight.Transform.Forward * 8;
    }

    static List<Fighter> Fighters => Scenes.FindAll<Fighter>();

    /// <summary>Until the bell has rung.</summary>
    void Begin()
    {
        fight.BeginOrEnd();
        RunUntil(() => fight.called.Text == "Fight!", 6);
    }

    void IsClearedUp()
    {
        RunUntil(() => !fight.IsOn, 6);
        // One more frame passes after the bout has ended before the fighters are counted.
        RunFrame();
        Assert.Empty(Fighters);
        Assert.Equal(("", "Begin"), (fight.called.Text, fight.begins.Text));
    }

    [Fact]
    public void Whoever_beats_all_opponents_with_his_friends_has_won_and_can_begin_again()
    {
        fight.ChangeOpponents(2);
        fight.ChangeFriends(1);
        fight.ChangeTheirWeapons(1);
        Begin();
        // The changes are steps from where the arena starts, one opponent and no friend: 1 + 2 = 3
        // and 0 + 1 = 1.
        Assert.Equal((3, 1), (Fighters.Count(one => !one.isFriend), Fighters.Count(one => one.isFriend)));
        Assert.All(Fighters, one => Assert.Equal(one.isFriend ? Fighter.Fists : fight.theirsShown.Text, one.weapon));

        Run(1);
        foreach (var one in Fighters.Where(one => !one.isFriend)) applyDamage.killCharacter(one.SceneObject);
        RunUntil(() => fight.called.Text == "Victory", 1);
        IsClearedUp();
        Begin();
        // Again 3 + 1 = 4, so the numbers chosen outlast a bout and nobody is left over from the
        // first.
        Assert.Equal(4, Fighters.Count);
    }

    /// <summary>
    /// One case for each weapon known to Fighter, so a new one is tried without any change here.
    /// </summary>
    public static TheoryData<string> Arms => [.. Fighter.Arms.Keys];

    [Theory, MemberData(nameof(Arms))]
    public void Who_has_fallen_comes_again_in_the_next_wave_and_fights_as_before(string weapon)
    {
        // Steps through the weapons until the wanted one is shown. The count bounds the loop,
        // which would otherwise never end for a weapon that isn't offered.
        for (int i = 0; i <= Fighter.Arms.Count && fight.theirsShown.Text != weapon; i++) fight.ChangeTheirWeapons(1);
        fight.ChangeWaves(1);
        Begin();
        var life = player.Get<health>();
        life.setInvincibleState(true);
        for (int wave = 1; wave < 3; wave++)
        {
            // Whoever has fallen may still be in the scene but inactive, so only active ones
            // count. Single also fails if two stand there at once.
            var one = Fighters.Single(static one => one.SceneObject.ActiveInScene);
            int struck = 0;
            life.useEventOnDamageEnabled = true;
            life.eventOnDamage.AddListener(() => struck++);
            life.setInvincibleState(false);
            // Health is filled up in each check, so the player can be struck without dying of it.
            // The counter belongs to this round of the loop, so a blow from the first wave can't
            // pass for one in the second.
            RunUntil(() => { life.healthAmount = 100; return struck > 0; }, 25);
            life.setInvincibleState(true);
            applyDamage.killCharacter(one.SceneObject);
            // The second wave is the last and is followed by "Victory", so only after the first is
            // there another to wait for.
            if (wave == 1) RunUntil(() => fight.stands.Text.Contains("2/2"), 6);
        }
        RunUntil(() => fight.called.Text == "Victory", 2);
        IsClearedUp();
    }

    [Fact]
    public void The_player_begins_whole_beside_his_friends_and_nobody_who_fights_them_waits_for_a_turn_at_him()
    {
        for (int i = 0; i < 3; i++) fight.ChangeOpponents(1);
        fight.ChangeFriends(3);
        player.Get<health>().healthAmount = 20;
        // An odd direction, so that opponents within 30 degrees before him show that they or he
        // were placed to suit, and not by luck.
        player.Transform.Angles = new(0, 77, 0);
        Begin();
        Assert.Equal(100, player.Get<health>().healthAmount);
        foreach (var one in Fighters)
        {
            var way = one.Transform.Position - player.Transform.Position;
            Assert.True(one.isFriend ? way.Length() is > 1 and < 4 : Vector3.Angle(player.Transform.Forward, way) < 30, $"{one.isFriend} {way}");
        }

        // Nobody may fall during the 15 seconds, or the number of those waiting would change.
        foreach (var one in (SceneObject[])[player.SceneObject, .. Fighters.Select(one => one.SceneObject)]) one.Get<health>().setInvincibleState(true);
        Dictionary<Fighter, float> held = [];
        for (float passed = 0; passed < 15; passed += 1 / 60f)
        {
            RunFrame();
            foreach (var one in Fighters.Where(one => !one.isFriend))
                held[one] = one.Get<AICloseCombatSystemBrain>().waitToActivateAttackActive
                    && one.Get<findObjectivesSystem>().targetToAttack?.Get<Fighter>() is not null ? held.GetValueOrDefault(one) + 1 / 60f : 0;
            // Counts how long an opponent has waited for a turn while his target is another
            // fighter and not the player. One frame in which that is not so sets his time to 0, so
            // 3 seconds twice with a pause between them pass, but 4 in a row fail.
            Assert.True(held.Values.Max() < 4, "lets himself be beaten");
        }
    }

    [Fact]
    public void Whoever_is_nearly_beaten_can_be_won_over_and_fights_the_others()
    {
        fight.ChangeOpponents(1);
        Begin();
        player.Get<health>().setInvincibleState(true);
        var (turned, other) = (Fighters[0], Fighters[1]);
        void Ask()
        {
            // He is put back within reach before each try, as he moves about in the fight.
            turned.Transform.Position = player.Transform.Position + player.Transform.Forward * 1.4f;
            Play("wait .3\n key E .1\n wait .3");
        }
        Ask();
        // In full health he can't be won over; the same press succeeds below when he has 20 left.
        Assert.False(turned.isFriend);

        turned.Get<health>().healthAmount = 20;
        Ask();
        Assert.False(player.Get<usingDevicesSystem>().hasDeviceToUse());
        Assert.Equal((true, Factions.Friends), (turned.isFriend, turned.Get<characterFactionManager>().factionName));
        float left = other.Get<health>().healthAmount;
        // The player goes away and strikes nobody, so the health that the other loses is taken by
        // the one who has changed sides.
        player.Transform.Position = fight.Transform.Position - fight.Transform.Forward * 8;
        RunUntil(() => other.Get<health>().healthAmount < left, 25);
        applyDamage.killCharacter(other.SceneObject);
        // One of the two still lives, yet the bout is won: he no longer counts as an opponent.
        RunUntil(() => fight.called.Text == "Victory", 1);
        IsClearedUp();
    }

    [Fact]
    public void Everybody_comes_when_it_is_his_turn_after_he_has_gone_round_the_player()
    {
        fight.ChangeOpponents(1);
        fight.ChangeOpponents(1);
        fight.ChangeTheirWeapons(1);
        Begin();
        player.Get<health>().setInvincibleState(true);
        // all of them have waited once
        Run(8);
        HashSet<Fighter> came = [];
        for (float passed = 0; passed < 25 && came.Count < 3; passed += 1 / 60f)
        {
            RunFrame();
            // An attack lasts only a moment, so each frame is looked at. The set holds everyone
            // once, and three attacks by the same fighter do not make three.
            came.UnionWith(Fighters.Where(one => one.Get<playerController>().meleeAttackInProcess));
        }
        Assert.Equal(3, came.Count);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Whoever_dies_or_leaves_has_lost_and_nobody_comes_after_him(bool dies)
    {
        Begin();
        if (dies) applyDamage.killCharacter(player.SceneObject);
        else player.Transform.Position += new Vector3(40, 0, 0);
        RunUntil(() => fight.stands.Text.EndsWith(" s"), 8);
        Assert.Equal(dies ? "" : "You have left", fight.called.Text);
        IsClearedUp();
    }

    [Fact]
    public void Ropes_hold_whoever_runs_and_jumps_at_them_and_those_who_fight_go_round_to_him()
    {
        Begin();
        player.Get<health>().setInvincibleState(true);
        float Out() => (player.Transform.Position - fight.Transform.Position).Length();
        player.Transform.Position = fight.Transform.Position + fight.Transform.Right * 7;
        var at = fight.Transform.Position + fight.Transform.Right * 20;
        Play($"look {at.X} 1 {at.Z}\ndown LeftShift\ndown W\nwait 1\nkey Space\nwait 1.5\nup W\nup LeftShift");
        // He starts 7 metres from the middle and runs outwards, with a jump on the way. Ending
        // between 8.3 and 9 shows that he reached the ropes and did not get over them.
        Assert.InRange(Out(), 8.3f, 9);

        // Now he is set down outside, and the first fighter has 20 seconds to come within 2 metres
        // of him.
        player.Transform.Position = fight.Transform.Position + fight.Transform.Right * 11;
        RunUntil(() => Vector3.Distance(Fighters[0].Transform.Position, player.Transform.Position) < 2, 20);
    }

    [Theory, InlineData(.5f), InlineData(5)]
    public void A_second_press_ends_it_at_once_while_they_count_and_while_they_fight(float after)
    {
        fight.BeginOrEnd();
        Run(after);
        // Fighters are there only half a second after the first press, so an early end has
        // something to clear up too.
        Assert.NotEmpty(Fighters);
        fight.BeginOrEnd();
        IsClearedUp();
    }
}
