namespace HollowHunt.Tests;

/// <summary>Two people who fight by the same list of blows.</summary>
public class FistFightTests : SceneTest
{
    static readonly float[] all = [.. Blow.Fists.Select(blow => blow.Damage)];

    readonly closeCombatSystem ada, ben;

    public FistFightTests()
    {
        Add(new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(40, 1, 40) }] });
        (ada, ben) = (Fighter("Ada", default, 0), Fighter("Ben", new(0, 0, 1.05f), 180));
        ben.combatTypeInfoList = ada.combatTypeInfoList;
        Run(.2f);
        ada.setCurrentPlayerMode(true);
        ben.setCurrentPlayerMode(true);
        Run(.5f);
    }

    static closeCombatSystem Fighter(string name, Vector3 place, float heading)
    {
        var character = StandIn.Make(Survivor.Creature, place);
        (character.Name, character.Transform.LocalAngles) = (name, new(0, heading, 0));
        var life = character.Get<health>();
        // a blow costs the same wherever it lands
        (life.resurrectAfterDelayEnabled, life.ignoreWeakSpotsActive) = (false, true);
        character.Get<damageHitReactionSystem>().hitReactionsEnabled = false;
        var combat = Fighting.Give(character);
        Add(character);
        return combat;
    }

    static float HealthOf(closeCombatSystem who) => who.Get<health>().healthAmount;

    /// <summary>What somebody loses, blow by blow.</summary>
    static List<float> Losses(closeCombatSystem who, float seconds, Action<float> meanwhile = null)
    {
        List<float> losses = [];
        float before = HealthOf(who);
        for (float passed = 0; passed < seconds; passed += 1 / 60f)
        {
            meanwhile?.Invoke(passed);
            RunFrame();
            if (HealthOf(who) < before) losses.Add(MathF.Round(before - HealthOf(who), 2));
            before = HealthOf(who);
        }
        return losses;
    }

    static void Press(closeCombatSystem who, int times)
    {
        for (int i = 0; i < times; i++) who.inputAttack(Fighting.Combo);
    }

    static void AssertFree(params closeCombatSystem[] fighters)
    {
        foreach (var fighter in fighters)
        {
            var body = fighter.Get<playerController>();
            Assert.False(fighter.combatPlaying || fighter.blockActivePreviously || fighter.timerCombat > 0, $"{fighter.Name} still fights");
            Assert.False(body.moveIputPaused || body.closeCombatAttackInProcess || body.applyRootMotionAlwaysActive || body.actionActiveWithMovement
                || body.gravityForcePaused, $"{fighter.Name} is held");
            Assert.DoesNotContain(fighter.combatLimbList, limb => limb.hitCombatManager.currentlyEnabled);
            Assert.DoesNotContain(fighter.combatTypeInfoList,
                combo => combo.attackActive || combo.currentAttackIndex > 0 || combo.combatAttackInfoList.Exists(attack => attack.playingNextAttack));
        }
    }

    [Fact]
    public void Five_presses_are_five_blows_of_which_each_hurts_once()
    {
        Press(ada, 5);
        Assert.True(ada.Get<playerController>().moveIputPaused);
        Assert.Equal(all, Losses(ben, 5));
        Assert.Equal(100, HealthOf(ada));
        AssertFree(ada, ben);

        // one at a time, each as soon as it can follow
        ada.Transform.SetPose(default, Quaternion.Identity);
        applyDamage.setHeal(100, ben.SceneObject);
        int asked = 0;
        Assert.Equal(all, Losses(ben, 5, _ =>
        {
            var combo = ada.combatTypeInfoList[0];
            if (asked == 5 || asked > 0 && Time.Now <= ada.lastTimeComboAttack + combo.combatAttackInfoList[combo.comboCounter].minTimeToPlayNextAttack) return;

            asked++;
            Press(ada, 1);
        }));
        AssertFree(ada, ben);
    }

    [Fact]
    public void Two_who_strike_at_once_don_t_disturb_each_other()
    {
        Press(ada, 5);
        List<float> adas = [];
        float before = HealthOf(ada);
        var bens = Losses(ben, 5, passed =>
        {
            if (passed is > .3f and < .31f) Press(ben, 3);
            if (HealthOf(ada) < before) adas.Add(before - HealthOf(ada));
            before = HealthOf(ada);
        });
        Assert.Equal(all, bens);
        Assert.Equal(all[..3], adas);
        AssertFree(ada, ben);
    }

    [Fact]
    public void Whoever_raises_his_arms_in_time_loses_nothing_and_is_covered_again_after_his_own_blow()
    {
        Press(ada, 2);
        var losses = Losses(ben, 1.5f, passed =>
        {
            if (passed is > .5f and < .51f) ben.inputSetBlockState(true);
        });
        Assert.Equal([all[0]], losses);

        Press(ben, 1);
        Run(.05f);
        Assert.False(ben.blockActive);
        Assert.False(ben.Get<health>().blockDamageActive);
        Run(1.2f);
        Assert.True(ben.Get<health>().blockDamageActive);
        ben.inputSetBlockState(false);
        Assert.False(ben.Get<health>().blockDamageActive);

        // also if he thinks of it only when his blow has landed
        Press(ben, 1);
        Run(.35f);
        Assert.True(ben.combatPlaying);
        ben.inputSetBlockState(true);
        Run(1.2f);
        Assert.True(ben.Get<health>().blockDamageActive);
        ben.inputSetBlockState(false);

        // who lets go while he strikes stays open
        ben.inputSetBlockState(true);
        Press(ben, 1);
        Run(.2f);
        ben.inputSetBlockState(false);
        Run(1.5f);
        Assert.False(ben.blockActive);
        AssertFree(ada, ben);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_goes_down_in_the_middle_of_a_blow_hurts_nobody_any_more(bool dies)
    {
        Press(ada, 5);
        Run(.1f);
        if (dies) applyDamage.killCharacter(ada.SceneObject);
        else ada.Get<ragdollActivator>().damageToFall();
        Run(.1f);
        AssertFree(ada);
        Assert.Empty(Losses(ben, 1));
        if (dies) return;

        RunUntil(() => !ada.Get<playerController>().isDead, 15);
        Run(1);
        ben.Transform.Position = ada.Transform.Position + ada.Transform.Forward * 1.05f;
        Press(ada, 1);
        Assert.Equal(all[..1], Losses(ben, 1.5f));
        AssertFree(ada, ben);
    }
}
