/*
 * Tests the part of a vehicle that holds its health, fuel and boost, on a plain van with a door, a
 * panel and flames. Damage arrives through applyDamage, by collision or by direct calls, and the
 * tests read the amounts that are left, the pieces, the fire and the driver's display. Shell
 * stands in as a controller that only counts its updates, and Victim adds up the harm done to it.
 * The constructor makes a new van for each test, with 100 health, 30 fuel and 10 boost.
 */
namespace HollowHunt.Tests;

public class VehicleHubTests : SceneTest
{
    readonly Body body = new() { Mass = 1000 };
    readonly Shell controls = new();
    readonly vehicleDamageReceiver door = new() { damageMultiplier = 2 };
    readonly vehicleHUDManager hub;
    readonly SceneObject vehicle;

    public VehicleHubTests()
    {
        SceneObject panel = new("panel") { new MeshRenderer { Mesh = new MeshBuilder().Box(Vector3.Zero, Vector3.One).Build("Panel"), Material = new() } },
            flames = new("flames") { new Particles() };
        hub = new()
        {
            vehicleName = "Van", healthAmount = 100, boostAmount = 10, boostUseRate = 2, vehicleUseFuel = true, fuelAmount = 30, fuelUseRate = 1,
            mainRigidbody = body, mainVehicleController = controls, damageParticles = flames, healthPercentageDamageParticles = 50, vehicleExplosionForce = 5,
        };
        controls.mainVehicleHUDManager = hub;
        vehicle = new("van") { Position = new(0, 1, 0), Parts = [body, controls, hub, new BoxCollider { Size = new(2, 1, 4) }] };
        vehicle.Add(new SceneObject("door") { Position = new(1.1f, 0, 0), Parts = [door, new BoxCollider { Size = new(.1f, 1, 1) }] });
        vehicle.Add(panel);
        vehicle.Add(flames);
        // This comes after the door, the panel and the flames are attached, so that the hub finds
        // them, and before the vehicle enters the scene.
        hub.setVehicleParts();
        Add(vehicle);
        Add(new("ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(300, 1, 300) }] });
        RunFrame();
    }

    /// <summary>
    /// The count shows whether the hub still runs its controller, without any real driving.
    /// </summary>
    sealed class Shell : vehicleController
    {
        public int Updates;
        public override void vehicleUpdate() => Updates++;
    }

    /// <summary>
    /// The bullet is passed both as the projectile and as the one who attacks, and the hit is
    /// placed at the vehicle's own position, which decides the nearest weak spot. Without a target
    /// it hits the vehicle itself.
    /// </summary>
    void Shoot(float damage, SceneObject bullet, SceneObject at = null) => applyDamage.checkHealth(
        bullet, at ?? vehicle, damage, Vector3.Forward, vehicle.Transform.Position, bullet, false, true, false, false, false, false, -1, -1);

    [Fact]
    public void It_runs_its_controls_until_it_is_wrecked_and_again_once_it_is_repaired()
    {
        Run(.5f);
        int before = controls.Updates;
        // Half a second is about 30 frames, with one update in each.
        Assert.InRange(before, 25, 35);

        hub.removePiecesWhenDestroyed = false;
        hub.destroyVehicle();
        Run(.5f);
        Assert.True(hub.vehicleIsDestroyed() && body.IsKinematic && !applyDamage.isVehicle(vehicle));
        // The count must be exactly the old one, so not a single update may follow the wrecking.
        Assert.Equal(before, controls.Updates);
        hub.getFuel(10);
        // A wreck takes no fuel: the amount stays at 30.
        Assert.Equal(30, hub.fuelAmount);

        hub.fixDestroyedVehicle();
        Run(.5f);
        Assert.True(controls.Updates > before && !body.IsKinematic);
        // Repair fills everything up, so the fuel is 100 although the van began with 30.
        Assert.Equal((100, 100, 10), (hub.healthAmount, hub.fuelAmount, hub.boostAmount));
    }

    [Fact]
    public void A_projectile_hurts_it_once_and_parts_have_a_share_of_their_own()
    {
        SceneObject bullet = Add(new("bullet")), other = Add(new("other"));
        Shoot(10, bullet);
        // The same bullet in the same moment counts once, so 100 becomes 90 and not 80.
        Shoot(10, bullet);
        Assert.Equal(90, hub.healthAmount);
        Run(.5f);
        Shoot(10, bullet);
        // After the pause the bullet counts again and leaves 80. The door doubles the 5 of the
        // other one to 10, which leaves 70.
        Shoot(5, other, door.SceneObject);
        Assert.Equal(70, hub.healthAmount);

        // the door gives way before the vehicle does
        int broken = 0;
        (door.useHealthAmountOnSpot, door.healhtAmountOnSpot) = (true, 15);
        door.removeComponentOnEmptyHealth = true;
        door.eventOnEmtpyHealthAmountOnSpot.AddListener(() => broken++);
        Run(.5f);
        Shoot(10, bullet, door.SceneObject);
        RunFrame();
        Shoot(10, other, door.SceneObject);
        // The loss from 70 to 50 is one doubled hit of 10. The second hit on the door costs the
        // vehicle nothing more, and the event has come once.
        Assert.Equal((50, 1), (hub.healthAmount, broken));
    }

    /// <summary>
    /// A hit of 30 is below the least of 50 and just counts, leaving 70, while 60 is above it and
    /// destroys. With a spot that has 25 of its own, 30 uses it up and destroys, but 20 does not
    /// and leaves 80.
    /// </summary>
    [Theory]
    [InlineData(30, 50, 0, 70)]
    [InlineData(60, 50, 0, 0)]
    [InlineData(30, 99, 25, 0)]
    [InlineData(20, 99, 25, 80)]
    public void A_weak_spot_destroys_it_at_a_hard_hit_or_once_it_is_used_up(float damage, float least, float spotHealth, float left)
    {
        hub.useWeakSpots = true;
        hub.advancedSettings.damageReceiverList =
        [
            new()
            {
                spotTransform = vehicle.Transform, killedWithOneShoot = true, needMinValueToBeKilled = true, minValueToBeKilled = least,
                useHealthAmountOnSpot = spotHealth > 0, healhtAmountOnSpot = spotHealth, killCharacterOnEmtpyHealthAmountOnSpot = true
            },
            new() { spotTransform = Add(new("far") { Position = new(9, 0, 0) }).Transform, killedWithOneShoot = true },
        ];
        // The hit lies on the first spot. The far one, 9 away, would be killed by any shot, so the
        // surviving cases also prove that the nearest spot is taken.
        Shoot(damage, null);
        Assert.Equal(left, hub.healthAmount);
    }

    [Fact]
    public void It_burns_when_it_is_badly_hurt_flies_to_pieces_and_is_gone()
    {
        var fire = hub.fireParticles[0];
        // The fire starts below 50 percent: 40 leaves 60 and no flames, and the next 20 leaves 40
        // and lights them.
        hub.damageVehicle(40);
        Run(.5f);
        Assert.False(fire.ActiveAndEnabled);
        hub.damageVehicle(20);
        Run(.5f);
        Assert.True(fire.ActiveAndEnabled && fire.IsPlaying && fire.Size > .15f);
        hub.getHealth(30);
        // Healing to 70 only ends the looping, so the flames may burn out and need not vanish at
        // once.
        Assert.False(fire.Loops);

        SceneObject whole = Add(new("whole"));
        whole.Add(vehicle);
        // Single also makes sure that the panel is the only part with a mesh.
        var piece = hub.vehiclePartInfoList.Single(part => part.mainRenderer is MeshRenderer);
        Shoot(500, null);
        Run(.2f);
        Assert.True(piece.mainRigidbody.Velocity.Length() > .5f && !fire.ActiveAndEnabled);
        Run(5);
        // Five seconds after the blast the piece must be partly faded, neither whole nor gone; the
        // vehicle itself is disabled later.
        Assert.InRange(piece.mainRenderer.Material.Color.A, .2f, .8f);
        RunUntil(() => hub.vehicleDisabled, 4);
    }

    [Fact]
    public void Harm_can_last_and_the_countdown_to_its_end_can_be_called_off()
    {
        // Nothing happens in the first second. Then 5 every half second for three seconds makes 30
        // at most, which fits the 70 to 75 left at the end.
        hub.ReceiveOverTime(new(1, 3, 5, .5f));
        Run(1);
        Assert.Equal(100, hub.healthAmount);
        Run(4);
        Assert.InRange(hub.healthAmount, 70, 75);

        hub.selfDestructDelay = 1;
        hub.activateSelfDestruction();
        Run(.5f);
        // A second call during the countdown calls it off, so the van outlives the second it was
        // given. The third call starts afresh.
        hub.activateSelfDestruction();
        Run(1);
        Assert.False(hub.destroyed);
        hub.activateSelfDestruction();
        Run(.9f);
        // it hears its own harm only once in a while
        hub.damageVehicle(1);
        Run(.8f);
        Assert.True(hub.destroyed && !hub.selfDestructionActivated);
    }

    /// <summary>
    /// The limit is 25: a speed of 18 harms nobody, and 30 costs both sides 30, because the speed
    /// itself is taken as the damage.
    /// </summary>
    [Theory]
    [InlineData(18, 0)]
    [InlineData(30, 30)]
    public void What_it_rams_is_hurt_when_it_is_fast_and_so_is_the_vehicle(float speed, float harm)
    {
        Victim victim = new();
        // The victim's near side is 3.5 from the van's front, so even the slower van gets there in
        // .2 seconds. At a mass of 1 against 1000 it hardly slows the van down.
        Add(new("victim") { Position = new(0, 1, 6), Parts = [victim, new BoxCollider(), new Body { Mass = 1 }] });
        (hub.receiveDamageFromCollision, hub.minVelocityToDamageCollision) = (true, 25);
        hub.useCurrentVelocityAsDamage = true;
        body.Velocity = new(0, 0, speed);
        Run(.5f);
        Assert.InRange(victim.Taken, harm - 1, harm + 1);
        Assert.InRange(hub.healthAmount, 99 - harm, 101 - harm);
    }

    sealed class Victim : healthManagement
    {
        public float Taken;

        /// <summary>
        /// Blows are added up, so a collision that was reported twice would show as double the
        /// harm.
        /// </summary>
        public override void Receive(in Damage blow) => Taken += blow.Amount;
    }

    [Fact]
    public void Boost_and_fuel_are_spent_promised_and_come_back_while_somebody_drives()
    {
        Assert.Equal((70, 0), (hub.getFuelAmountToLimit(), hub.getEnergyAmountToLimit()));
        // Boost is refused while the vehicle stands still, and costs nothing: the 8 further down
        // is 10 less one second's 2.
        Assert.False(hub.useBoost(moving: false));
        for (int i = 0; i < 60; i++)
        {
            // Both are asked for once a frame, and sixty frames make a second: 2 of boost and 1 of
            // fuel are spent.
            Assert.True(hub.useBoost(moving: true) && hub.useFuel());
            RunFrame();
        }
        Assert.Equal(8, hub.boostAmount, .05f);
        Assert.Equal(29, hub.fuelAmount, .05f);

        hub.regenerateBoost = hub.constantBoostRegenerate = true;
        hub.regenerateBoostSpeed = 4;
        hub.regenerateBoostTime = 1;
        hub.regenerateFuel = true;
        hub.regenerateFuelTime = .4f;
        hub.regenerateFuelAmount = 5;
        Run(2);
        // Two seconds without a driver bring nothing back, although regeneration is on.
        Assert.Equal(8, hub.boostAmount, .05f);
        hub.isBeingDriven = true;
        Run(1);
        // At 4 a second the boost would reach 12, but it stops at its most, 10.
        Assert.Equal(10, hub.boostAmount);
        // From 29 to 44 are three portions of 5. With .4 seconds between them, three fit into one
        // second only if the first comes at once.
        Assert.Equal(44, hub.fuelAmount, .05f);

        hub.removeFuel(1000);
        Assert.True(!hub.useFuel() && !hub.hasFuel());
        hub.damageVehicle(30);
        // The van lacks 30, so a request for 50 is promised 30. That promise counts at once,
        // although no health has arrived yet, and the next request gets 0.
        Assert.Equal((30, 0), (hub.getHealthAmountToPick(50), hub.getHealthAmountToPick(50)));
    }

    [Fact]
    public void The_driver_reads_its_amounts_and_its_keys()
    {
        var elements = new playerHUDManager.vehicleHUDElements
        {
            vehicleHealth = new(), vehicleFuel = new(), vehicleBoost = new(), currentSpeed = new(), ammoInfo = new(), fuelContent = new("fuel"),
            healthContent = new("health"), speedContent = new("speed") { Active = false },
        };
        SceneObject bars = new("bars"), menu = new("menu"),
            line = new("line") { new SceneObject("name") { new Label() }, new SceneObject("key") { new SceneObject("text") { new Label() } } };
        menu.Add(line);
        playerHUDManager panel = new()
        {
            hudElements = elements, HUDElementInfoList = [new() { Name = "Player Bars", HUDElementGameObject = bars }], vehicleControlsMenu = menu,
            vehicleControlsMenuElement = line
        };
        Add(new("player") { panel }).Add(menu);
        RunFrame();

        panel.enableOrDisablePlayerBarsFromEditor(false);
        // Bars that were switched off by the FromEditor call stay off, even when they are asked
        // for again.
        panel.enableOrDisablePlayerBars(true);
        Assert.False(bars.Active);

        hub.damageVehicle(25);
        hub.getHUDBars(panel, panel.getHudElements(), true);
        hub.getSpeed(12.6f, 80);
        hub.useAmmo(5, -1);
        // The speed is rounded from 12.6 to 13, and an ammunition limit of -1 is written as Inf.
        Assert.Equal((75, 100, 30, "13 / 80", "5/Inf"),
            (elements.vehicleHealth.Value, elements.vehicleHealth.Most, elements.vehicleFuel.Value, elements.currentSpeed.Text, elements.ammoInfo.Text));
        Assert.True(elements.speedContent.Active);

        panel.setCurrentVehicleHUD(vehicle);
        panel.takeFuelCurrentVehicle(10);
        // Nobody drives yet, so the panel's request takes no fuel; with a driver the same call
        // brings 30 down to 20.
        Assert.Equal(30, elements.vehicleFuel.Value);
        hub.isBeingDriven = true;
        panel.takeFuelCurrentVehicle(10);
        Assert.Equal(20, elements.vehicleFuel.Value);
        // once he has got off, another vehicle has the panel
        hub.getHUDBars(panel, panel.getHudElements(), false);
        panel.takeFuelCurrentVehicle(10);
        Assert.Equal(20, elements.vehicleFuel.Value);

        inputActionManager keys = new()
        {
            multiAxesList = [new() { axes = [new() { Name = "Horn", keyButton = "H", showInControlsMenu = true }, new() { Name = "Hidden" }] }]
        };
        panel.setControlList(keys);
        // The list is set twice to show that it is rebuilt and not added to: Single would fail on
        // a doubled entry, and on the one that is not marked for the menu.
        panel.setControlList(keys);
        Assert.Equal(["Horn", "H"], panel.actionList.Single().GetAllBelow<Label>(true).Select(label => label.Text));
        // The line only serves as a pattern for the entries, so it stays hidden itself, and
        // filling the list does not open the menu.
        Assert.False(menu.Active || line.Active);
    }
}
