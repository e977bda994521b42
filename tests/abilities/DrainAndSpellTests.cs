/*
 * Tests two systems on bare characters without a Yard, with stats and energy set by hand. The
 * drain test looks from a separate object that serves as camera, takes from two victims and
 * follows the drain until it ends by itself. The spell test presses the same cast again and again
 * and collects the letters of the spells that really happened, so that order, timing and energy
 * show in one string.
 */
namespace HollowHunt.Tests;

public class DrainAndSpellTests : SceneTest
{
    const string Energy = "Current Energy";

    static playerStatsSystem Stats(float amount) => new() { statInfoList = [new() { Name = Energy, currentValue = amount }] };

    [Fact]
    public void A_drain_goes_on_until_nothing_is_left_of_those_who_are_still_there()
    {
        SceneObject eyes = Add(new("Eyes") { Position = new(0, 1, 0) });
        playerStatsSystem own = Stats(0);
        int ended = 0;
        drainStatSystem drain = new()
        {
            drainEnabled = true, layerToCheck = Layers.Everything, activateDrainCoroutineDirectly = true, drainStatRate = .1f, useSphereCastAll = true,
            sphereCastAllRadius = 3, mainCameraTransform = eyes.Transform, mainPlayerStatsSystem = own,
            statsInfoList = [new() { statToIncrease = Energy, increaseStatAmount = 1, drainStatAmount = -2, statToDrainList = [Energy] }],
        };
        drain.envetOnEndDrain.AddListener(() => ended++);
        Add(KitCharacter.Make("Drainer", false, own, drain)).Transform.Position = new(0, 0, -20);

        // Nobody is there yet, so the first attempt must not start a drain; the victims are added
        // only afterwards.
        drain.checkTargetToDrain();
        Assert.False(drain.drainActive);
        playerStatsSystem[] theirs = [Stats(10), Stats(1000)];
        SceneObject[] others = [.. theirs.Select((stats, i) => KitCharacter.Make("Other", true, stats, new health(), new BoxCollider { Size = new(1, 4, 1) }))];
        for (int i = 0; i < 2; i++) Add(others[i]).Transform.Position = new(i * 1.5f, 0, 6 + i);
        RunFrame();
        drain.checkTargetToDrain();
        // About 12 steps of .1 pass. At 2 a step the first victim's 10 are gone after 5, and the
        // second's 1000 keep the drain going. The drainer gets about 1 a step, not 1 for each
        // victim, hence 9 to 13.
        Run(1.2f);
        Assert.Equal((0, true), (theirs[0].getStatValue(Energy), drain.drainActive));
        Assert.InRange(own.getStatValue(Energy), 9, 13);

        // Now only the empty one is left, so the drain has to stop and report its end exactly
        // once.
        others[1].Destroy();
        Run(.3f);
        Assert.Equal((false, 1), (drain.drainActive, ended));
    }

    [Fact]
    public void Spells_follow_one_another_as_long_as_there_is_energy()
    {
        string cast = "";
        otherPowers powers = new() { shootsettings = new() { powerAmount = 5, maxPowerAmount = 5 } };
        magicSpellActionSystem magic = new()
        {
            useEnergyOnMagic = true, resetIndexIfNotAttackAfterDelay = true, delayToResetIndexAfterAttack = 1, mainOtherPowers = powers,
            magicSpellActionInfoList = [.. "abc".Select(letter =>
                new magicSpellActionSystem.magicSpellActionInfo { Name = $"{letter}", energyAmountUsed = 1, attackDuration = .2f })],
        };
        foreach (var spell in magic.magicSpellActionInfoList) spell.eventOnMagicUsed.AddListener(() => cast += spell.Name);
        Add(KitCharacter.Make("Caster", false, powers, magic));
        RunFrame();
        void Cast(float after)
        {
            magic.useMagicSpell("");
            Run(after);
        }

        // The system has not been switched on yet, so this cast must neither happen nor use
        // energy.
        Cast(.1f);
        Assert.Equal("", cast);
        magic.enableOrDisableMagicSystem(true);
        magic.disableMagicByName("b");
        // pressed too early, too
        foreach (float after in (float[])[.1f, .3f, .3f, 1.5f, .3f, .3f, .3f, .3f]) Cast(after);
        // The first press gives a; the second comes .1 later, within the .2 an attack takes, and
        // is lost. Then c follows because b is disabled, and a again. The pause of 1.5 exceeds the
        // delay of 1, so the row restarts with a, then c. Five casts have used all 5 energy, and
        // the last two presses do nothing.
        Assert.Equal("acaac", cast);
        Assert.Equal(0, powers.getCurrentEnergyAmount());
    }
}
