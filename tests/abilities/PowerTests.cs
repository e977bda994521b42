/*
 * Drives the otherPowers component of a character as its input would and counts what comes of it.
 * Bolt makes the record of a power, and Begin hands the records over, puts the character into the
 * scene and connects camera and controller. After that Click, or the calls it consists of,
 * presses, holds and releases the trigger. The outcome is read from the health of targets, the
 * energy left, the shots counted and the name of the chosen power.
 */
namespace HollowHunt.Tests;

public class PowerTests : SceneTest
{
    /// <summary>
    /// The energy starts at 10 and a Bolt costs 1, so what is left tells how often somebody paid.
    /// </summary>
    readonly otherPowers powers = new()
    {
        powersModeActive = true, layerToDamage = Layers.Everything,
        shootsettings = new() { powerAmount = 10, powersSlotsAmount = 5, targetToDamageLayer = Layers.Everything },
    };
    readonly SceneObject eyes = new("Eyes") { Position = new(0, 1.6f, 0) };

    /// <summary>
    /// At speed 100 a bolt needs a tenth of a second for the 10 m to a target. A key of -1 makes a
    /// power without a number.
    /// </summary>
    static otherPowers.Powers Bolt(string name, int key) => new()
    {
        Name = name, numberKey = key, projectile = new("Bolt") { new projectileSystem() }, amountPowerNeeded = 1, projectileDamage = 10, projectileSpeed = 100,
    };

    /// <summary>He looks ahead, and sees with his own eyes.</summary>
    void Begin(params otherPowers.Powers[] all)
    {
        // The records, the camera and the hand are set before the character enters the scene, so
        // that they are there when its components start.
        powers.shootsettings.powersList.AddRange(all);
        powers.mainCameraTransform = eyes.Transform;
        powers.shootsettings.shootZone = new SceneObject("Hand").Transform;
        var body = KitCharacter.Make("Somebody", false, powers);
        Add(eyes);
        Add(body);
        var view = powers.playerCameraManager = body.GetBelow<playerCamera>();
        powers.playerControllerManager = body.GetBelow<playerController>();
        powers.playerControllerManager.canMove = true;
        view.firstPersonActive = true;
        RunFrame();
        RunFrame();
    }

    /// <summary>
    /// Calls the hold once per frame, as a finger on the button would: .05 s is about three frames,
    /// .55 s about 33.
    /// </summary>
    void Click(float seconds = .05f)
    {
        powers.inputHoldOrReleaseShootPower(true);
        for (float held = 0; held < seconds; held += 1 / 60f)
        {
            powers.inputHoldShootPower();
            RunFrame();
        }
        powers.inputHoldOrReleaseShootPower(false);
    }

    [Fact]
    public void A_bolt_hits_what_one_looks_at_and_costs_energy()
    {
        var target = Range.Target(new(0, 1.6f, 10), new(2));
        Begin(Bolt("Spark", 1));
        powers.generalAttackDamageMultiplier = 2;
        Click();
        Run(.5f);
        // The multiplier doubles the damage of 10, so 100 - 20 = 80 is left, and the shot costs 1
        // of 10.
        Assert.Equal((80, 9), (target.healthAmount, powers.getCurrentEnergyAmount()));

        // Takes more than the 9 that are left: the energy must end at 0 and not below, and the
        // next click must neither fire nor cost anything.
        powers.removeEnergy(20);
        Click();
        Run(.5f);
        Assert.Equal((80, 0), (target.healthAmount, powers.getCurrentEnergyAmount()));
    }

    [Fact]
    public void From_a_power_that_has_no_number_he_goes_on_to_the_first_or_back_to_the_last()
    {
        Begin([.. Enumerable.Range(1, 5).Select(static key => Bolt($"{key}", key)), Bolt("Found", -1)]);
        foreach (var (step, to) in ((Action, string)[])[(powers.chooseNextPower, "1"), (powers.choosePreviousPower, "5")])
        {
            // Chosen anew for each step, because the step before has moved on to another power.
            powers.setCurrentPowerByName("Found");
            step();
            Assert.Equal(to, powers.currentPowerName);
        }
    }

    /// <summary>
    /// At a rate of .1 s, a button held for .55 s fires at 0, .1, .2, .3, .4 and .5, which makes 6.
    /// A burst ends after its 3 though the button is still down, and a single shot does not repeat.
    /// </summary>
    [Theory]
    [InlineData("held", 6)]
    [InlineData("burst", 3)]
    [InlineData("single", 1)]
    public void Shots_follow_the_kind_of_power(string kind, int shots)
    {
        var power = Bolt("Spark", 1);
        power.automatic = kind != "single";
        power.fireRate = .1f;
        (power.useBurst, power.burstAmount) = (kind == "burst", 3);
        Begin(power);
        Click(.55f);
        Run(.5f);
        Assert.Equal(shots, powers.getLastAmountOfFiredProjectiles());
        Assert.Equal(10 - shots, powers.getCurrentEnergyAmount());
    }

    [Fact]
    public void Whoever_was_marked_is_hit_though_one_looks_elsewhere_by_then()
    {
        SceneObject Enemy(float x)
        {
            health life = new();
            var one = KitCharacter.Make("Enemy", true, life, new BoxCollider { Center = new(0, 1, 0), Size = new(1, 2, 1) });
            one.Transform.Position = new(x, 0, 10);
            return Add(one);
        }
        // There are three enemies for a swarm that may mark two, so the last one looked at must go
        // unharmed.
        var all = new[] { Enemy(-4), Enemy(0), Enemy(4) };
        var swarm = Bolt("Swarm", 1);
        swarm.isHommingProjectile = true;
        swarm.homingProjectilesMaxAmount = 2;
        swarm.tagToLocate = ["enemy"];
        swarm.projectileSpeed = 15;
        Begin(swarm);
        powers.inputHoldOrReleaseShootPower(true);
        // While the button is down the gaze rests for one frame on the middle of each enemy, which
        // is enough to mark it.
        foreach (var one in all)
        {
            eyes.Transform.Rotation = Quaternion.Look(one.Transform.Position + new Vector3(0, 1, 0) - eyes.Transform.Position);
            RunFrame();
        }
        // Looks up at 45 degrees before the release, so that a bolt without a mark would miss them
        // all.
        eyes.Transform.Rotation = Quaternion.Look(new(0, 1, 1));
        powers.inputHoldOrReleaseShootPower(false);
        Run(2);
        Assert.Equal([90, 90, 100], all.Select(one => one.GetBelow<health>().healthAmount));
        // The two bolts leave in one shot and cost 1 together.
        Assert.Equal(9, powers.getCurrentEnergyAmount());
    }

    [Fact]
    public void Who_dies_while_he_marks_somebody_fires_nothing()
    {
        health life = new();
        var enemy = KitCharacter.Make("Enemy", true, life, new BoxCollider { Center = new(0, 1, 0), Size = new(1, 2, 1) });
        enemy.Transform.Position = new(0, 0, 10);
        Add(enemy);
        var swarm = Bolt("Swarm", 1);
        swarm.isHommingProjectile = true;
        swarm.homingProjectilesMaxAmount = 2;
        swarm.tagToLocate = ["enemy"];
        Begin(swarm);
        powers.inputHoldOrReleaseShootPower(true);
        RunFrame();
        RunFrame();
        // Death comes between the marking and the release, which must then neither hurt the enemy
        // nor take energy.
        powers.death(true);
        powers.inputHoldOrReleaseShootPower(false);
        Run(1);
        Assert.Equal((100, 10), (life.healthAmount, powers.getCurrentEnergyAmount()));
    }

    [Fact]
    public void Next_and_previous_go_round_the_slots_that_are_filled()
    {
        var sleeping = Bolt("Sleeping", 3);
        sleeping.powerEnabled = false;
        Begin(Bolt("One", 1), Bolt("Two", 2), sleeping, Bolt("Four", 4));
        List<string> chosen = [powers.currentPowerName];
        // The slot of the sleeping power is passed over in both directions: One, Two, Four, round
        // to One, then back to Four and Two.
        foreach (bool next in (bool[])[true, true, true, false, false])
        {
            powers.inputNextOrPreviousPowerByButton(next);
            chosen.Add(powers.currentPowerName);
        }
        Tap(KeyCode.Alpha2);
        chosen.Add(powers.currentPowerName);
        // Key 3 belongs to the power that is not enabled, so the choice stays at Two.
        Tap(KeyCode.Alpha3);
        chosen.Add(powers.currentPowerName);
        Assert.Equal(["One", "Two", "Four", "One", "Four", "Two", "Two", "Two"], chosen);
    }

    [Theory]
    [InlineData("dies")]
    [InlineData("changes to fists")]
    [InlineData("opens a menu")]
    public void Whoever_is_interrupted_fires_no_more(string how)
    {
        var power = Bolt("Spark", 1);
        (power.automatic, power.fireRate) = (true, .1f);
        Begin(power);
        powers.inputHoldOrReleaseShootPower(true);
        // Firing is under way before the interruption, so the test is about stopping and not about
        // a refused start.
        powers.inputHoldShootPower();
        if (how == "dies") powers.death(true);
        else if (how == "opens a menu") powers.playerControllerManager.usingSubMenu = true;
        else powers.setPowersModeState(false);
        // Counted after the interruption. The 30 frames that follow would be time for several more
        // shots at a rate of .1 s.
        int before = powers.getLastAmountOfFiredProjectiles();
        for (int i = 0; i < 30; i++)
        {
            powers.inputHoldShootPower();
            RunFrame();
        }
        powers.inputHoldOrReleaseShootPower(false);
        Assert.Equal((before, false), (powers.getLastAmountOfFiredProjectiles(), powers.shooting));
    }

    /// <summary>
    /// After 5 is spent there is a rest of 1 s. At 2.5 s the even way has added 1.5 * 2 = 3, which
    /// gives 8; the other way has added 2 twice, which gives 9.
    /// </summary>
    [Theory]
    [InlineData(true, 8)]
    [InlineData(false, 9)]
    public void Energy_comes_back_after_a_rest(bool evenly, float then)
    {
        powers.regeneratePower = true;
        powers.constantRegenerate = evenly;
        powers.regenerateSpeed = 2;
        (powers.regenerateTime, powers.regenerateAmount) = (1, 2);
        Begin(Bolt("Spark", 1));
        powers.usePowerBar(5);
        Run(.9f);
        Assert.Equal(5, powers.getCurrentEnergyAmount());
        Run(1.6f);
        Assert.Equal(then, powers.getCurrentEnergyAmount(), .2f);
        Run(2);
        // Both ways would be past 10 by now, so the energy has to stop at its full amount.
        Assert.Equal(10, powers.getCurrentEnergyAmount());
    }
}
