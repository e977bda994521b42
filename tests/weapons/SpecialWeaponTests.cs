/*
 * Tries tools that are fixed to a weapon and live on its rounds or its state: laser, lamp,
 * flamethrower, healer and smartphone, and a plasma cutter's rotor by itself. Give makes the
 * Range, fixes the tools to its weapon and lets them start. Tests then connect each tool to
 * range.Weapon, switch it on, and watch rounds, health and the tool's own flags. Left and Reload
 * work on the weapon of the latest Give, so they need that call first.
 */
namespace HollowHunt.Tests;

/// <summary>Beams, flames, lamps, telephones and what else is done with a trigger.</summary>
public class SpecialWeaponTests : SceneTest
{
    Range range;

    void Give(int rounds, params Component[] tools)
    {
        range = new(gun =>
        {
            gun.clipSize = gun.ammoPerClip = rounds;
            gun.remainAmmo = 50;
            // Without automatic reloading an empty clip stays empty until Reload, so tests can
            // look at a tool that has run dry.
            gun.autoReloadWhenClipEmpty = false;
        });
        foreach (var tool in tools) range.Weapon.SceneObject.Add(tool);
        Run(.1f);
    }

    int Left => range.Weapon.getWeaponClipSize();

    void Reload()
    {
        range.Weapon.manualReload();
        // Gives the reload time to end, and tools time to notice it.
        Run(1.2f);
    }

    [Fact]
    public void A_beam_burns_rounds_hurts_what_it_meets_and_waits_for_new_ones_when_it_has_burnt_all()
    {
        // One round every .1 s makes the 5 rounds of Give last for half a second.
        weaponLaser beam = new() { layer = Layers.Everything, useEnergyRate = .1f, amountEnergyUsed = 1, laserDamage = 1 };
        Give(5);
        beam.weaponManager = range.Weapon;
        var smoke = beam.hitSmoke = new("Smoke");
        SceneObject lens = new("Beam") { new LineRenderer(), beam, smoke };
        range.Weapon.SceneObject.Add(lens);
        beam.enableWeaponLaser();
        Run(.05f);
        // nothing is there: it ends far ahead of the weapon, wherever that is
        range.Weapon.Transform.Position = new(30, 1.6f, 40);
        // The camera moves along with the weapon, as the expected end point is measured from where
        // both now are.
        range.Camera.Transform.Position = new(30, 1.6f, 40);
        Run(.05f);
        // With nothing in its way the beam ends 1000 ahead: 40 + 1000 = 1040.
        Assert.True(Vector3.Distance(beam.lRenderer.Points[1], new(30, 1.6f, 1040)) < 2, $"{beam.lRenderer.Points[1]}");

        var target = Range.Target(new(30, 1.6f, 50));
        Run(.2f);
        Assert.InRange(target.healthAmount, 80, 95);
        // The target's near face is at 50 - .5 = 49.5, and the beam must end there.
        Assert.InRange(beam.lRenderer.Points[^1].Z, 49.4f, 49.6f);
        Run(1);
        Assert.True(beam is { weaponLaserEnabled: false, reloading: true } && Left == 0 && beam.lRenderer.PointCount == 0);
        // An attempt to switch on while it waits for rounds must have no effect.
        beam.enableWeaponLaser();
        Assert.False(beam.weaponLaserEnabled);
        Reload();
        // The reload ends the waiting but doesn't light the beam. It has to be switched on again.
        Assert.False(beam.reloading || beam.weaponLaserEnabled);
        beam.enableWeaponLaser();
        Run(.05f);
        Assert.True(beam.weaponLaserEnabled);
        // Death and putting the weapon away must each switch it off. The beam is lit again before
        // the second, so that there is something to switch off.
        range.Manager.playerManager.isDead = true;
        Run(.05f);
        Assert.False(beam.weaponLaserEnabled);
        range.Manager.playerManager.isDead = false;
        beam.enableWeaponLaser();
        Run(.05f);
        range.Weapon.setWeaponCarryState(false, false);
        Run(.05f);
        Assert.False(beam.weaponLaserEnabled);
        range.Weapon.setWeaponCarryState(true, false);
        beam.enableWeaponLaser();
        Run(.05f);
        Assert.True(beam.weaponLaserEnabled);
        range.Weapon.SceneObject.Destroy();
        Run(.05f);
        Assert.True(smoke == null, "smoke goes with the weapon");
    }

    [Fact]
    public void A_beam_between_two_walls_is_thrown_back_as_often_as_it_may()
    {
        weaponLaser beam = new() { layer = Layers.Everything, lasertype = laserDevice.laserType.refraction, reflactionLimit = 4 };
        Give(5);
        beam.weaponManager = range.Weapon;
        range.Weapon.SceneObject.Add(new SceneObject("Beam") { new LineRenderer(), beam });
        range.Camera.Transform.Rotation = Quaternion.Euler(0, 45, 0);
        foreach (int side in (int[])[-1, 1]) Range.Wall(new(side * 4, 0, 20), new(1, 10, 60));
        beam.enableWeaponLaser();
        Run(.05f);
        var points = beam.lRenderer.Points;
        // The start, the first hit and the four reflections make 6 points.
        Assert.Equal(6, points.Length);
        // The inner faces of the walls are at x = -3.5 and 3.5, so at 45 degrees each crossing
        // goes 7 across and 7 ahead, changing the sign of X. The first stretch starts between the
        // walls and is shorter, so the loop begins at 2.
        for (int i = 2; i < points.Length; i++) Assert.True(MathF.Abs(points[i].Z - points[i - 1].Z - 7) < .05f && points[i].X * points[i - 1].X < 0);
    }

    [Fact]
    public void A_lamp_comes_back_by_itself_when_it_has_a_new_battery_and_a_flame_does_not()
    {
        flashlight lamp = new() { mainLight = new("Light") { new Light() }, useEnergyRate = .1f, amountEnergyUsed = 1 };
        flamethrowerWeapon flame = new() { useEnergyRate = .1f, amountEnergyUsed = 1 };
        // Both tools draw on the same 6 rounds, each one per .1 s, so the clip is empty after
        // about .3 s.
        Give(6, lamp, flame);
        (lamp.weaponManager, flame.weaponManager) = (range.Weapon, range.Weapon);
        lamp.changeFlashLightState();
        flame.enableWeapon();
        Run(.1f);
        Assert.True(lamp.isActivated && lamp.mainLight.Active && flame.weaponEnabled);
        Run(1);
        Assert.True(!lamp.isActivated && !lamp.mainLight.Active && !flame.weaponEnabled && Left == 0);
        Reload();
        // Only the lamp remembers that it was on. The flame has given up waiting but must be lit
        // anew.
        Assert.True(lamp.isActivated && lamp.mainLight.Active && !flame.weaponEnabled && !flame.reloading);

        // whoever switches it off while it waits doesn't want it back
        Run(1.2f);
        // After the 1.2 s the lamp has burnt its 6 rounds again and waits. Switching it now has to
        // cancel the waiting and not turn it on.
        lamp.changeFlashLightState();
        Assert.False(lamp.isActivated);
    }

    [Fact]
    public void A_healer_gives_rounds_for_health_and_takes_them_back_until_one_is_full_or_dead()
    {
        healerWeapon heals = new()
        {
            layer = Layers.Everything, useWithCharacters = true, healModeActive = true, canHeal = true, canGatherHealth = true, healRate = .05f,
            healtAmount = 2.5f, canDamage = true, damageRate = .05f, damageAmount = 3.5f
        };
        Give(40, heals);
        heals.weaponManager = range.Weapon;
        health life = new() { healthAmount = 90 };
        var somebody = KitCharacter.Make("Somebody", true, life, new CapsuleCollider { Height = 2, Center = new(0, 1, 0) }, new Body { IsKinematic = true });
        somebody.Transform.Position = new(0, 0, 5);
        Add(somebody);
        Run(.1f);
        // Set once more after the first frames in the scene, so that healing starts from exactly
        // 90.
        life.healthAmount = 90;
        heals.downButtonAction();
        Run(.12f);
        Assert.True(heals.targetFound);
        Run(1);
        // four times two and a half, each for two rounds
        Assert.Equal((100, 32, false), (life.healthAmount, Left, heals.targetFound));

        heals.changeMode();
        Run(.3f);
        // Clip and reserve held 32 + 50 = 82 at most, so more than 90 must have been made out of
        // health.
        Assert.True(life.healthAmount < 90 && range.Weapon.getAllRemainAmmoOnWeapon() > 90);
        // At 3.5 every .05 s a full 100 is gone in about 1.5 s, so 3 s are ample.
        Run(3);
        Assert.True(life.dead);
        // nobody pays for the dead
        heals.changeMode();
        int left = Left;
        Run(.5f);
        Assert.Equal((false, left), (heals.targetFound, Left));

        // nor for somebody who is gone while a wall stands behind him
        Range.Wall(new(0, 0, 9), new(6));
        somebody.Destroy();
        // Also points life at the newcomer's health, which the lines below set and the healer
        // works on. He stands at z = 5, before the wall's near face at 6.
        var other = KitCharacter.Make("Other", true, life = new(), new CapsuleCollider { Height = 2, Center = new(0, 1, 0) }, new Body { IsKinematic = true });
        other.Transform.Position = new(0, 0, 5);
        Add(other);
        RunFrame();
        // From 10 up to 100 takes about 1.8 s, so he isn't full yet when he is destroyed.
        life.healthAmount = 10;
        Run(.2f);
        Assert.True(heals.targetFound);
        other.Destroy();
        Run(.1f);
        Assert.False(heals.targetFound);
        heals.upButtonAction();
        Assert.Null(heals.currentHealthElement);
    }

    [Fact]
    public void A_cutter_lies_and_stands_by_turns_and_finishes_one_before_the_next()
    {
        SceneObject rotor = new("Rotor");
        plasmaCutterSystem cutter = new() { mainRotor = rotor.Transform, useFixedVerticalHorizontalRotations = true, rotationSpeed = 4 };
        Add(new("Cutter") { cutter, rotor });
        Run(.05f);
        foreach (float angle in (float[])[90, 0])
        {
            cutter.changeRotorRotation();
            // Asked again while the first turn is under way. Ending at 90 and not back at 0 shows
            // that this second call starts no turn.
            cutter.changeRotorRotation();
            Run(1.2f);
            Assert.Equal(angle, rotor.Transform.LocalAngles.Z, 0.3f);
            Assert.False(cutter.rotating);
        }
    }

    [Fact]
    public void A_picture_tells_what_is_on_it_and_solves_a_riddle_only_from_the_right_place()
    {
        Camera eye = new() { FieldOfView = 40 };
        SceneObject lens = new("Lens") { eye };
        smartphoneDevice phone = new()
        {
            smartphoneMainCamera = eye, smartphoneCamera = lens, canMakePhotos = true, checkObjectFoundOnCapture = true, layerToCheckObjectFound = 1,
            rayDistanceToCheckObjectFound = 20, canUseZoom = true, minZoomAmount = 10, maxZoomAmout = 40, zoomSpeed = 60
        };
        // The phone has to be on the weapon before it is connected, as Give is what makes the
        // range.
        Give(1, phone);
        phone.weaponManager = range.Weapon;
        Add(lens);
        lens.Transform.Position = new(0, 1.6f, 0);
        phone.turnOn();
        Run(.1f);
        Assert.True(lens.ActiveInScene);

        int told = 0;
        eventObjectFoundOnCaptureSystem seen = new();
        seen.eventToCallOnCapture.AddListener(() => told++);
        var thing = Add(new("Thing") { Position = new(0, 0, 8), Parts = [new BoxCollider { Size = new(1, 6, 1) }, seen] });
        SceneObject lamp = new("Lamp"), stay = new("Stay") { Position = new(0, 0, 0) }, look = new("Look") { Position = new(0, 0, 8) };
        lamp.Active = false;
        cameraPerspectiveSystem riddle = new()
        {
            positionToStay = stay.Transform, positionToLook = look.Transform, maxDistance = 1, maxAngle = 60, objectToLookList = [thing],
            activateObjectOnCapture = true, objectToActiveList = [lamp]
        };
        Add(new("Riddle") { riddle, stay, look, lamp });
        phone.setCurrentPerspectiveSystem(riddle);
        stay.Transform.Position = new(9, 0, 0);
        phone.takePhoto();
        // He stands 9 away where 1 is allowed, so the riddle stays unsolved. The event of the
        // thing in the picture is called all the same.
        Assert.True(told == 1 && !lamp.Active);
        stay.Transform.Position = default;
        // Now the place is right, but he looks 90 degrees aside where 60 are allowed.
        lens.Transform.Rotation = Quaternion.Euler(0, 90, 0);
        phone.takePhoto();
        Assert.False(lamp.Active);
        lens.Transform.Rotation = Quaternion.Identity;
        phone.takePhoto();
        Assert.True(lamp.Active && riddle.captureTakenCorrectly);

        phone.changeZoom();
        Run(.4f);
        // At 60 a second the view narrows from 40 to about 16 in .4 s.
        Assert.InRange(eye.FieldOfView, 9, 22);
        Run(.5f);
        // It reaches 10 after half a second and then widens, so it should be near 34 by now.
        Assert.InRange(eye.FieldOfView, 14, 41);
        // Putting the weapon away has to turn off the phone and its camera too.
        range.Weapon.setWeaponCarryState(false, false);
        Run(.05f);
        Assert.False(phone.isActivated || lens.Active);
    }
}
