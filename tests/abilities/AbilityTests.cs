/*
 * Tests the abilities system through its input methods, as key presses would use it. A test sets
 * up its abilities, hands them to Begin, which puts them on a character and runs a frame, and then
 * presses and lets game time pass. Noted lists the calls that arrive, so that their order can be
 * compared; customAbilitySystem stands in where its own updating or events matter. The stats and
 * abilities fields are fresh in each case, because xUnit makes a new instance of the class for it.
 */
namespace HollowHunt.Tests;

public class AbilityTests : SceneTest
{
    readonly playerStatsSystem stats = new() { statInfoList = [new() { Name = "Current Energy", currentValue = 10 }] };
    readonly playerAbilitiesSystem abilities = new();

    playerController Who => abilities.mainPlayerController;

    /// <summary>Writes down what reaches it.</summary>
    class Noted : abilityInfo
    {
        public readonly List<string> Heard = [];

        public override void updateAbilityState() => Heard.Add("goes on");
        public override void deactivateAbility() => Heard.Add("ends");
        /// <summary>
        /// Reads the flag at the moment of the call, so the entry tells which way the press has
        /// switched the ability.
        /// </summary>
        public override void useAbilityPressDown() => Heard.Add(abilityCurrentlyActiveFromPressDown ? "on" : "off");
        public override void useAbilityPressHold() => Heard.Add("held");
        public override void useAbilityPressUp() => Heard.Add("let go");
    }

    void Begin(params abilityInfo[] all)
    {
        abilities.abilityInfoList.AddRange(all);
        Add(KitCharacter.Make("Somebody", false, [stats, abilities, .. all]));
        RunFrame();
        // Set after the frame and for every test; the case in the air has to undo it after Begin.
        Who.playerOnGround = true;
    }

    /// <summary>
    /// Hears both press and release; a test that cares only about switching turns the release off.
    /// </summary>
    static Noted Make(string name) => new() { Name = name, abilityEnabled = true, useInputOnPressDown = true, useInputOnPressUp = true };

    void Press(float seconds = 0)
    {
        abilities.inputPressDownUseCurrentAbility();
        // The key stays down for this long in game time.
        Run(seconds);
        abilities.inputPressUpUseCurrentAbility();
    }

    [Fact]
    public void Steps_go_round_the_abilities_that_one_has()
    {
        Noted leap = Make("Leap"), sleep = Make("Sleep"), glow = Make("Glow");
        sleep.abilityEnabled = false;
        glow.deactivateAbilityWhenChangeToAnother = true;
        Begin(leap, sleep, glow);
        Assert.Same(leap, abilities.currentAbilityInfo);

        // Going back from the first wraps round to the last, Glow; going on from there wraps to
        // Leap again.
        abilities.inputSetPreviousAbility();
        Assert.Same(glow, abilities.currentAbilityInfo);
        abilities.inputSetNextAbility();
        Assert.Same(leap, abilities.currentAbilityInfo);
        // Glow has been left once so far and asks to be deactivated then, hence a single entry.
        Assert.Equal(["ends"], glow.Heard);

        // Sleep is still disabled, so Glow is the one left to take over.
        abilities.disableAbilityByName("Leap");
        Assert.Same(glow, abilities.currentAbilityInfo);
        abilities.enableAbilityByName("Sleep");
        // From Glow it wraps round past Leap, now disabled, to Sleep.
        abilities.inputSetNextAbility();
        Assert.Same(sleep, abilities.currentAbilityInfo);
    }

    [Fact]
    public void Energy_is_paid_once_and_turning_off_is_free()
    {
        var light = Make("Light");
        light.useEnergyOnAbility = true;
        light.energyAmountUsed = 10;
        light.useEnergyOnPressDown = light.useEnergyOnceOnPressDown = true;
        Begin(light);
        // The first press pays all 10 and switches on, the second switches off at no cost, and the
        // third finds no energy and isn't heard.
        for (int i = 0; i < 3; i++) abilities.inputPressDownUseCurrentAbility();
        Assert.Equal(["on", "off"], light.Heard);
        Assert.Equal(0, stats.getStatValue("Current Energy"));
    }

    [Fact]
    public void What_costs_as_long_as_it_lasts_ends_with_the_energy()
    {
        customAbilitySystem shine = new()
        {
            Name = "Shine", abilityEnabled = true, useInputOnPressDown = true, updateAbilityActive = true,
            useEnergyOnAbility = true, useEnergyWithRate = true, energyAmountUsed = .5f, mainPlayerAbilitiesSystem = abilities
        };
        Begin(shine);
        Press();
        // The 10 units have to last beyond 0.2 seconds and be used up by about 0.6.
        Run(.2f);
        Assert.True(shine.updateAbilityInProcess);
        Run(.4f);
        Assert.False(shine.updateAbilityInProcess);
        Assert.False(shine.abilityCurrentlyActiveFromPressDown);
    }

    [Fact]
    public void After_its_time_it_goes_off_by_itself_and_cools_down()
    {
        var shade = Make("Shade");
        shade.useTimeLimit = true;
        shade.timeLimit = .5f;
        shade.useTimeLimitOnPressDown = shade.useLimitWhenAbilityCurrentActiveFromPress = true;
        (shade.callInputToDeactivateAbilityOnTimeLimit, shade.activateCoolDownAfterTimeLimit) = (true, true);
        shade.useCoolDown = true;
        // These two together must give a cooldown that is over about a second after the limit: the
        // press at 0.6 is ignored and the one at about 1.6 is heard.
        shade.coolDownDuration = shade.coolDownMultiplier = 2;
        shade.useInputOnPressUp = false;
        Begin(shade);
        Press();
        // Past the limit of 0.5, so the "off" comes from the time limit; the press that follows
        // adds nothing.
        Run(.6f);
        Press();
        Assert.Equal(["on", "off"], shade.Heard);
        Assert.True(abilities.checkIfAbilitiesOnUseOrCooldown("Shade"));
        Run(1);
        Press();
        Assert.Equal(["on", "off", "on"], shade.Heard);
    }

    [Theory]
    [InlineData("nothing", true)]
    [InlineData("dead", false)]
    [InlineData("menu", false)]
    [InlineData("wheel", false)]
    [InlineData("in the air", false)]
    [InlineData("a blow of his own", false)]
    public void Keys_reach_it_only_while_he_is_free(string what, bool reached)
    {
        var jolt = Make("Jolt");
        jolt.canBeUsedOnlyOnGround = true;
        Begin(jolt);
        // Each case spoils one condition, and "nothing" shows that the key gets through otherwise.
        // They come after Begin, which provides the character and puts him on the ground.
        if (what == "dead") Who.isDead = true;
        if (what == "menu") Who.usingSubMenu = true;
        if (what == "wheel") abilities.setSelectingAbilityActiveState(true);
        if (what == "in the air") Who.playerOnGround = false;
        if (what == "a blow of his own") Who.closeCombatAttackInProcess = true;
        abilities.inputPressDownUseCurrentAbility();
        Assert.Equal(reached, jolt.Heard.Contains("on"));
    }

    [Fact]
    public void A_press_that_is_taken_back_has_no_release()
    {
        var cast = Make("Cast");
        Begin(cast);
        abilities.inputPressDownUseCurrentAbility();
        abilities.cancelPressAbility();
        abilities.inputPressDownUseCurrentAbility();
        abilities.inputPressUpUseCurrentAbility();
        // After the cancel, the next press and its release are both swallowed. The full press
        // after that is heard again, as "off", because the first had switched it on.
        Assert.Equal(["on"], cast.Heard);
        Press();
        Assert.Equal(["on", "off", "let go"], cast.Heard);
    }

    [Fact]
    public void Another_is_used_in_between()
    {
        Noted first = Make("First"), other = Make("Other");
        Begin(first, other);
        abilities.inputSelectAndPressDownNewSeparatedAbility("Other");
        abilities.inputSelectAndPressUpNewSeparatedAbility();
        Assert.Equal(["on", "let go"], other.Heard);
        // The separate use doesn't take the place of the chosen ability.
        Assert.Same(first, abilities.currentAbilityInfo);

        // An open sub menu stops ordinary presses, but this call still gets through and switches
        // Other off, which was left on before.
        Who.usingSubMenu = true;
        abilities.inputSelectAndPressDownNewAbilityTemporally("Other", true, true);
        Assert.Equal(["on", "let go", "off"], other.Heard);
        Assert.Same(first, abilities.currentAbilityInfo);
    }

    /// <summary>
    /// The length is judged on release against 0.3 and 1: 0.2 is short, 1.2 is long, and 0.5 lies
    /// between them and calls neither event.
    /// </summary>
    [Theory]
    [InlineData(.2f, "short")]
    [InlineData(.5f, "")]
    [InlineData(1.2f, "long")]
    public void A_short_press_and_a_long_one_do_different_things(float seconds, string done)
    {
        string did = "";
        customAbilitySystem call = new()
        {
            Name = "Call", abilityEnabled = true, useInputOnPressDown = true, useInputOnPressUp = true, useEventOnPressUp = true,
            useEventOnPressUpBeforeAndAfter = true, delayTimeToUseEventOnPressUpBefore = .3f, delayTimeToUseEventOnPressUpAfter = 1
        };
        call.eventOnPressUpBefore.AddListener(() => did += "short");
        call.eventOnPressUpAfter.AddListener(() => did += "long");
        Begin(call);
        Press(seconds);
        Assert.Equal(done, did);
    }
}
