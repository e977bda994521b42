/*
 * Checks how a staminaSystem spends and refills, first alone and then on a player. The first tests
 * start and end named uses directly and compare the amount with the rates given in the field
 * below. The last two play key scripts on a built yard, where running, climbing and swimming draw
 * on the same component.
 */
namespace HollowHunt.Tests;

public class StaminaTests : SceneTest
{
    /// <summary>
    /// An empty stamina is full again after .2 + 100 / 50 = 2.2 s. Strike has no rate, because its
    /// amount comes with the call.
    /// </summary>
    readonly staminaSystem strength = new()
    {
        staminaAmount = 100, refillStaminaRate = 50, refillStaminaDelayAfterUse = .2f,
        staminaStateInfoList = [new() { Name = "Run", staminaUseRate = 40 }, new() { Name = "Climb", staminaUseRate = 20 }, new() { Name = "Strike" }]
    };

    void Begin()
    {
        Add(new("Somebody") { strength });
        RunFrame();
    }

    /// <summary>
    /// Run and Climb together take 40 + 20 = 60 a second, so half a second leaves 70, although Run
    /// was begun twice. Climb alone then takes 10 more. The refill needs .2 + 40 / 50 = 1 s of the
    /// last 1.2.
    /// </summary>
    [Fact]
    public void What_ends_twice_takes_nothing_from_what_goes_on()
    {
        Begin();
        strength.activeStaminaState("Run");
        strength.activeStaminaState("Run");
        strength.activeStaminaState("Climb");
        Run(.5f);
        Assert.Equal(70, strength.staminaAmount, 2f);
        strength.disableStaminaState("Run");
        strength.disableStaminaState("Run");
        Run(.5f);
        Assert.Equal(60, strength.staminaAmount, 2f);
        strength.disableStaminaState("Climb");
        Run(1.2f);
        Assert.Equal(100, strength.staminaAmount);
    }

    /// <summary>
    /// Asking for 0 leaves the usual rest of .2 s. The second look comes .2 s after the rest has
    /// ended, when about 10 has come back.
    /// </summary>
    [Theory, InlineData(0, .2f), InlineData(1, 1)]
    public void A_blow_may_ask_for_a_longer_rest(float asks, float rests)
    {
        Begin();
        strength.activeStaminaStateWithCustomAmount("Strike", 30, asks);
        Run(rests - .1f);
        Assert.Equal(70, strength.staminaAmount);
        Run(.3f);
        Assert.InRange(strength.staminaAmount, 72, 90);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Who_has_none_left_waits_for_all_of_it_if_he_has_to(bool waits)
    {
        strength.waitToStaminaFilledToUseAgain = waits;
        int spent = 0, rested = 0;
        strength.staminaStateInfoList[0].eventOnStaminaEmpty.AddListener(() => spent++);
        strength.staminaStateInfoList[0].eventOnStaminaRefilled.AddListener(() => rested++);
        Begin();
        strength.useAllRemainStamina();
        Run(.5f);
        // After .5 s part of the stamina is back. That counts as refilled for one who need not
        // wait; the other has to reach 100 first.
        Assert.Equal((1, waits ? 0 : 1), (spent, rested));
        strength.activeStaminaState("Run");
        Assert.Equal(!waits, strength.usingStamina);
        strength.disableStaminaState("Run");
        Run(3);
        Assert.True(strength.staminaAmount == 100 && rested > 0);
    }

    [Fact]
    public void A_runner_gets_out_of_breath_and_runs_again_when_he_has_rested()
    {
        foreach (var thing in Yard.Build(new Stamina())) Add(thing);
        Run(1);
        var who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        who.Get<staminaSystem>().staminaAmount = 10;
        // The script lets go of no key, so he has to start running again by himself once he has
        // rested.
        Play("at 0 0 0 0\n down LeftShift\n down W\n wait .6");
        Assert.True(who.running);
        Run(1.4f);
        Assert.False(who.running);
        // and whoever was out of the scene meanwhile rests as well
        who.SceneObject.Active = false;
        Run(.2f);
        who.SceneObject.Active = true;
        RunUntil(() => who.running, 7);
    }

    [Theory, InlineData(Stretch.Wall, "key W 1.5", false), InlineData(Stretch.Pool, "key W 1\n wait 2.5", true)]
    public void Tired_hands_slip_off_the_rock_but_nobody_falls_out_of_the_water(Stretch from, string steps, bool isHeldAfterwards)
    {
        WayAbout[] ways = [new RockClimbing(), new Swimming()];
        foreach (var thing in Yard.Build([new Playground(ways), .. ways, new Stamina()])) Add(thing);
        Run(1);
        var who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        var corner = Scenes.FindAll<CornerMark>().Find(mark => mark.exhibit is Playground).Transform;
        var (spot, yaw) = Trail.Spot(from);
        // The spot and its yaw are relative to the corner of the playground, so both are turned
        // into world values for the script.
        var at = corner.ToWorldPoint(spot);
        // The invariant culture writes decimals with a point whatever the machine is set to.
        Play(string.Create(System.Globalization.CultureInfo.InvariantCulture, $"at {at.X} {at.Y} {at.Z} {corner.Angles.Y + yaw}\n wait .4\n {steps}"));
        Assert.True(who.IsHeld);
        var swimmer = who.Get<swimSystem>();
        float since = swimmer.lastTimeSwimActive;
        who.Get<staminaSystem>().useAllRemainStamina();
        Run(1);
        // An unchanged time of the last swim shows that he did not leave the water and enter it
        // again meanwhile.
        Assert.Equal((isHeldAfterwards, since), (who.IsHeld, swimmer.lastTimeSwimActive));
    }
}
