/*
 * Lets fighters led by their own minds meet and checks how the fights go and end. Skirmish.Build
 * sets up equal sides, while the last two tests place their fighters around the parts of Duel.
 * Most of the control is left to the fighters: a test changes a setting or two, runs until
 * something happens, and looks at the result. Where one habit is to be seen alone, the fighters
 * are made invincible or kept from attacking, so that the fight doesn't end too early.
 */
namespace HollowHunt.Tests;

/// <summary>Armed characters of both sides.</summary>
public class FighterTests : SceneTest
{
    public static TheoryData<string> Weapons => [.. Fighter.Arms.Keys];

    /// <summary>
    /// Counts the sides that still have somebody alive. Two friends and no foe make one group, so
    /// it is over; it is also over when nobody is left.
    /// </summary>
    static bool IsOver(List<Fighter> fighters) => fighters.Where(one => !one.Get<health>().dead).GroupBy(one => one.isFriend).Count() < 2;

    [Theory, MemberData(nameof(Weapons))]
    public void Two_on_each_side_fight_until_one_side_is_left_and_nobody_hurts_his_friends(string weapon)
    {
        foreach (var part in Skirmish.Build(2, weapon)) Add(part);
        var fighters = Scenes.FindAll<Fighter>();
        List<string> betrayals = [];
        // Notes damage from somebody of the same side. Damage without an attacker, from himself or
        // from anyone who is no fighter doesn't count.
        foreach (var one in fighters)
            one.Get<health>().eventOnDamageWithAttacker.AddListener(attacker =>
            {
                if (attacker?.Get<Fighter>() is { } other && other != one && other.isFriend == one.isFriend) betrayals.Add($"{other.Name} {other.weapon}");
            });
        RunUntil(() => IsOver(fighters), 120);

        Assert.Empty(betrayals);
        // Gives the winners time to finish a last blow; after that they must neither attack nor
        // guard.
        Run(3);
        foreach (var winner in fighters.Where(one => !one.Get<health>().dead))
            Assert.False(winner.Get<findObjectivesSystem>().isAIBehaviorAttackInProcess() || winner.Get<health>().blockDamageActive, "goes on by himself");
    }

    [Theory, InlineData(3), InlineData(11)]
    public void Ten_against_ten_with_all_weapons_fight_to_the_end_and_nobody_stands_idle_or_falls_out_of_the_world(int seed)
    {
        // Set before the scene is built, so that whatever building draws from chance follows the
        // seed too.
        Chance.Seed(seed);
        foreach (var part in Skirmish.Build(10, [.. Fighter.Arms.Keys])) Add(part);
        var fighters = Scenes.FindAll<Fighter>();
        RunUntil(() => IsOver(fighters), 240);
        // The dead are checked as well: they must not have sunk through the ground or waited too
        // long before they died.
        foreach (var one in fighters)
        {
            Assert.InRange(one.Transform.Position.Y, -.5f, 3);
            Assert.True(one.Get<Idleness>().longest < 10, $"{one.weapon} stood idle for {one.Get<Idleness>().longest:0} s");
        }
    }

    (Fighter Friend, Fighter Foe) AddPair(string weapon)
    {
        foreach (var part in Skirmish.Build(1, weapon)) Add(part);
        // Searches the whole scene, so it expects no other fighters to be there.
        var both = Scenes.FindAll<Fighter>();
        return (both.Find(one => one.isFriend), both.Find(one => !one.isFriend));
    }

    [Theory, InlineData(0), InlineData(100)]
    public void Whoever_sees_a_blow_coming_blocks_it_as_often_as_he_is_told(int percent)
    {
        var (friend, foe) = AddPair(Axe.Thing.Name);
        var brain = foe.Get<AIMeleeCombatSystemBrain>();
        (brain.attackEnabled, brain.probabilityToActiveBlockIfTargetAttack) = (false, percent);
        // He doesn't strike back and must last the whole 15 seconds.
        foe.Get<health>().setInvincibleState(true);
        bool blocked = false;
        for (float passed = 0; passed < 15; passed += 1 / 60f)
        {
            RunFrame();
            // Remembers a block in any one frame, as the guard may be down again at the end.
            blocked |= brain.blockActive;
        }
        Assert.Equal(percent > 0, blocked);

        // With nobody left to strike him, he has to lower his guard.
        applyDamage.killCharacter(friend.SceneObject);
        Run(2);
        Assert.False(foe.Get<grabbedObjectMeleeAttackSystem>().blockActive);
    }

    [Fact]
    public void Whoever_has_lost_his_weapon_fetches_one_that_lies_near_and_fights_with_his_fists_where_there_is_none()
    {
        var (friend, foe) = AddPair(Axe.Thing.Name);
        friend.Get<health>().setInvincibleState(true);
        foe.Get<health>().setInvincibleState(true);
        var hand = foe.Get<grabbedObjectMeleeAttackSystem>();
        RunUntil(() => hand.carryingObject, 10);
        // Waits for a quiet moment, so that the drop doesn't fall into a blow or another action.
        RunUntil(() => !hand.isActionActive() && !hand.attackInProcess);
        hand.dropMeleeWeaponsExternally();
        Assert.False(hand.carryingObject);
        // The dropped axe still lies near him, so he can take up a weapon again.
        RunUntil(() => hand.carryingObject, 20);

        RunUntil(() => !hand.isActionActive() && !hand.attackInProcess);
        // This time the axe is destroyed and can't be fetched, which leaves him his fists.
        hand.dropMeleeWeaponsExternallyWithoutResultAndDestroyIt();
        RunUntil(() => foe.Get<closeCombatSystem>().combatPlaying, 20);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_gathers_for_a_wave_throws_his_opponents_away_unless_a_blow_comes_first(bool isStruck)
    {
        var (friend, foe) = AddPair(WaveMind.Shock);
        // Keeps the friend from sending out a wave of his own, which could disturb the one being
        // watched.
        friend.Get<AIAbilitiesSystemBrain>().attackEnabled = false;
        foreach (var one in (Fighter[])[friend, foe]) one.Get<health>().setInvincibleState(true);
        var brain = foe.Get<AIAbilitiesSystemBrain>();
        RunUntil(() => brain.abilityInProcess, 40);
        Run(.3f);
        Assert.True(brain.mainPlayerAbilitiesSystem.abilityInputInUse);
        // Raises the event by hand in place of a real blow, while the foe is still gathering.
        if (isStruck) foe.Get<Answer>().eventOnStruck.Call();

        bool thrown = false;
        for (float passed = 0; passed < 1.5f; passed += 1 / 60f)
        {
            RunFrame();
            thrown |= friend.Get<ragdollActivator>().isRagdollActive();
        }
        Assert.Equal(!isStruck, thrown);
        // Thrown or broken off, the wave must let go of its input and give the fighter back his
        // normal behaviour.
        Assert.False(brain.abilityInProcess || brain.mainPlayerAbilitiesSystem.abilityInputInUse || foe.Get<findObjectivesSystem>().behaviorStatesPaused);
    }

    [Fact]
    public void Friends_shoot_whoever_comes_for_the_player_and_make_way_when_he_aims_past_them()
    {
        foreach (var part in Duel.Build()) Add(part);
        Run(.6f);
        var player = Scenes.FindAll<playerController>().Find(static who => who.IsPlayed).Get<playerComponentsManager>();
        // The player is there to aim and must live until the end.
        player.mainHealth.setInvincibleState(true);
        Duel.Arm(player, Firearms.Pistol.Thing.Name);
        Run(1);
        var friend = Add(Fighter.Make(Firearms.Pistol.Thing.Name, isFriend: true, new(0, 0, 4))).GetBelow<Fighter>();
        var foe = Add(Fighter.Make(Fighter.Fists, isFriend: false, new(0, 0, 20), 180)).GetBelow<Fighter>();
        (friend.seeks, foe.seeks) = (true, true);
        // The friend stands straight ahead in the line of aim, so he has to step aside. The player
        // doesn't fire, so the foe's death is the friend's work.
        Devices.Press(KeyCode.Mouse1);
        RunUntil(() => MathF.Abs(friend.Transform.Position.X) > .7f, 3);
        Devices.Release(KeyCode.Mouse1);
        RunUntil(() => foe.Get<health>().dead, 40);
    }

    [Fact]
    public void Whoever_looks_after_a_noise_wakes_his_friend_who_sleeps_there()
    {
        Add(new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(60, 1, 60) }] });
        foreach (var part in Duel.Around([])) Add(part);
        var sleeper = Add(Fighter.Make(Fighter.Fists, isFriend: false, default)).GetBelow<health>();
        var listener = Add(Fighter.Make(Fighter.Fists, isFriend: false, new(3, 0, 9), 180)).GetBelow<findObjectivesSystem>();
        Run(.3f);
        // Longer than the 17 seconds the rest can take, so he can't have woken just because the
        // time ran out.
        sleeper.sedateCharacter(60);
        Run(2);
        // The noise is about 3.2 metres from the sleeper, so looking into it brings the listener
        // close to him.
        listener.checkNoisePosition(new(3, 0, 1), 1, true, -1);
        RunUntil(() => !sleeper.sedateActive, 15);
    }
}
