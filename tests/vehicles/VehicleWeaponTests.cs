/*
 * Fires a vehicle's guns, its beam and a throwing arc in a small scene and compares rounds, damage
 * and lines with worked numbers. The constructor links hub and guns both ways and puts up the wall
 * with the shared target. A gun test then calls Arm for its weapons, and only after that Begin,
 * which gathers them into the tank and switches the guns on. From there it calls the input
 * methods, lets time run, and reads clipSize and the target's health. The arc test needs nothing
 * but the wall.
 */
using vehicleWeapons = Qorvel.vehicleWeaponSystem.vehicleWeapons;

namespace HollowHunt.Tests;

/// <summary>A vehicle with barrels that point ahead, a wall of targets, and somebody who fires.</summary>
public class VehicleWeaponTests : SceneTest
{
    readonly vehicleHUDManager hub = new() { mainRigidbody = new() };
    readonly vehicleWeaponSystem guns;
    readonly health target = new() { healthAmount = 10000, maxHealthAmount = 10000 };

    public VehicleWeaponTests()
    {
        guns = new() { hudManager = hub, hasBaseRotation = false, layer = Layers.Everything, weaponsSlotsAmount = 3 };
        hub.weaponsManager = guns;
        // The wall is 1 thick around z = 20, so its near face is at 19.5, where the beam and the
        // arc have to end.
        Add(new("Wall") { Position = new(0, 0, 20), Parts = [target, new BoxCollider { Size = new(20, 20, 1) }] });
    }

    /// <summary>
    /// Weapons are appended in the order of the calls, and the first one armed is current after
    /// Begin. A hit takes 10 health; the waits in the tests are measured against fireRate .2 and
    /// reloadTime 1.
    /// </summary>
    vehicleWeapons Arm(string name, int key, int barrels, int rounds, int reserve)
    {
        SceneObject gun = new(name);
        vehicleWeapons weapon = new()
        {
            Name = name, numberKey = key, enabled = true, weapon = gun, clipSize = rounds, remainAmmo = reserve, ammoPerClip = 10, reloadTime = 1,
                fireRate = .2f,
            projectilesPerShoot = 1, automatic = true, useRayCastShoot = true, projectileDamage = 10,
                projectileToShoot = new("Shot") { new projectileSystem() },
        };
        for (int i = 0; i < barrels; i++)
        {
            SceneObject barrel = new("Barrel") { Position = new(i, 0, 1) };
            gun.Add(barrel);
            weapon.projectilePosition.Add(barrel.Transform);
        }
        guns.weapons.Add(weapon);
        return weapon;
    }

    void Begin()
    {
        // ConvertAll reads the list at this moment, so a gun armed later would have no object in
        // the scene.
        Add(new("Tank") { hub, hub.mainRigidbody, guns, guns.weapons.ConvertAll(weapon => weapon.weapon) });
        hub.mainRigidbody.IsKinematic = true;
        Run(.2f);
        guns.changeWeaponState(true);
    }

    [Fact]
    public void No_muzzle_light_stays_on_when_the_weapon_changes_or_the_guns_rest()
    {
        var lights = new[] { 1, 2 }.Select(key =>
        {
            var gun = Arm($"Gun {key}", key, barrels: 1, rounds: 5, reserve: 5);
            gun.useMuzzleFlash = true;
            (gun.muzzleFlahsLight, gun.muzzleFlahsDuration) = (new() { Enabled = false }, .3f);
            gun.weapon.Add(gun.muzzleFlahsLight);
            return gun.muzzleFlahsLight;
        }).ToArray();
        Begin();
        guns.enableMuzzleFlashLight();
        Assert.True(lights[0].Enabled);
        // No time passes from here to the check, so it is the change of weapon and not the .3 s
        // duration that puts the first light out.
        guns.currentWeapon = guns.weapons[1];
        guns.enableMuzzleFlashLight();
        Assert.Equal((false, true), (lights[0].Enabled, lights[1].Enabled));
        guns.Enabled = false;
        Assert.False(lights[1].Enabled);
    }

    [Fact]
    public void Two_barrels_fire_what_is_left_and_no_more()
    {
        var gun = Arm("Gun", 1, barrels: 2, rounds: 3, reserve: 9);
        Begin();
        guns.shootWeapon(true);
        Run(.3f);
        // Two barrels use two of three rounds and take 2 * 10 health. For the next shot one round
        // is left, so only one barrel fires: 9970.
        Assert.Equal((1, 9980f), (gun.clipSize, target.healthAmount));
        guns.shootWeapon(true);
        Assert.Equal((0, 9970f), (gun.clipSize, target.healthAmount));
        guns.shootWeapon(true);
        Run(1.1f);
        // The shot on an empty clip started the reload. The reserve of 9 is less than ammoPerClip,
        // so 9 go in and none remain.
        Assert.Equal((9, 0), (gun.clipSize, gun.remainAmmo));
    }

    [Fact]
    public void What_is_loaded_is_the_gun_that_was_empty_whatever_he_fires_meanwhile()
    {
        var (first, second) = (Arm("First", 1, 1, rounds: 0, reserve: 50), Arm("Second", 2, 1, rounds: 5, reserve: 50));
        Begin();
        guns.shootWeapon(true);
        guns.inputNextOrPreviousWeapon(true);
        Assert.Equal("Second", guns.getCurrentWeaponName());
        guns.shootWeapon(true);
        Run(1.2f);
        // The first gun began its reload before the change and took 10 of its 50; the second only
        // lost the round it fired.
        Assert.Equal((10, 40, 4, 50), (first.clipSize, first.remainAmmo, second.clipSize, second.remainAmmo));
    }

    [Theory, InlineData(true, 6), InlineData(false, 10)]
    public void A_held_key_fires_at_the_guns_pace_and_taps_as_they_come(bool holds, int shots)
    {
        var gun = Arm("Gun", 1, 1, rounds: 40, reserve: 0);
        Begin();
        for (int i = 0; i < 60; i++)
        {
            if (holds) guns.inputShootWeapon();
            else if (i % 6 == 0) guns.inputHoldOrReleaseShootWeapon(true);
            else if (i % 6 == 3) guns.inputHoldOrReleaseShootWeapon(false);
            RunFrame();
        }
        // Held, shots come .2 s apart, so 6 fit into about a second. Tapped, the presses fall on
        // frames 0, 6 and so on up to 54, which makes 10.
        Assert.InRange(40 - gun.clipSize, shots - 1, shots);
    }

    [Fact]
    public void A_beam_burns_twice_a_second_for_as_long_as_it_is_held()
    {
        var gun = Arm("Beam", 1, 1, rounds: 40, reserve: 0);
        vehicleLaser beam = new() { vehicleHUD = hub, layer = Layers.Everything, laserDamage = 3 };
        LineRenderer line = new();
        gun.isLaser = true;
        gun.projectilePosition[0].SceneObject.Add(new SceneObject("Beam") { line, beam });
        Begin();
        Assert.False(line.Enabled);
        guns.inputHoldOrReleaseShootWeapon(true);
        Run(1.7f);
        Assert.True(line.Enabled);
        // Burns at 0, .5, 1 and 1.5 s fall within the 1.7 s, at 3 health apiece.
        Assert.Equal(10000 - 4 * 3, target.healthAmount);
        Assert.Equal(19.5f, line.Points[1].Z, .1f);
        guns.inputHoldOrReleaseShootWeapon(false);
        Run(1);
        Assert.Equal((false, 10000f - 4 * 3), (line.Enabled, target.healthAmount));
    }

    [Fact]
    public void An_arc_leads_from_the_hand_to_what_is_looked_at()
    {
        LineRenderer line = new();
        SceneObject eyes = new("Eyes") { Position = new(0, 2, 0) }, hand = new("Hand") { Position = new(1, 0, 0) };
        launchTrayectory arc = new()
        {
            lineRenderer = line, layer = Layers.Everything, numberOfPoints = 10, width = .1f, mainCameraTransform = eyes.Transform,
                shootPosition = hand.Transform
        };
        arc.character = Add(new("Thrower") { arc, line, eyes, hand });
        Run(.1f);
        Assert.False(line.Enabled);
        arc.changeParableState(true);
        Run(.1f);
        Assert.Equal((true, 11), (line.Enabled, line.PointCount));
        // The distances are summed, so both ends must be right: the hand, and the point on the
        // wall straight ahead of the eyes.
        Assert.InRange(Vector3.Distance(line.Points[0], new(1, 0, 0)) + Vector3.Distance(line.Points[10], new(0, 2, 19.5f)), 0, .01f);
        Assert.True(line.Points[5].Y > 3);

        // Behind him there is nothing to hit, so the line goes although the arc is still switched
        // on.
        eyes.Transform.Rotation = Quaternion.Euler(0, 180, 0);
        Run(.1f);
        Assert.False(line.Enabled);
    }
}
