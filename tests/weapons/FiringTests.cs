/*
 * Fires the weapon of a fresh Range in each test and judges by the health of targets, the rounds
 * left or the objects in the scene. The callback given to Range shapes the weapon's settings,
 * Press pulls the trigger or with false lets it go, and Run and RunFrame let time pass. Unless a
 * test changes it, a magazine holds 10 rounds and a hit takes 10 of a target's 100 health; the
 * expected numbers build on that.
 */
namespace HollowHunt.Tests;

public class FiringTests : SceneTest
{
    static Component[] Ball => [new Body { UseGravity = false }, new SphereCollider { Radius = .1f, IsTrigger = true }];

    /// <summary>
    /// Speed 0 stands for a shot that hits by ray at once. At 60 the 20 to the target take a third
    /// of a second, within the .6 that the test waits; at 800 the projectile covers more than 13 in
    /// a frame of a sixtieth.
    /// </summary>
    [Theory, InlineData(0f, false), InlineData(60f, false), InlineData(800f, false), InlineData(60f, true), InlineData(400f, true)]
    public void A_shot_hits_what_the_eyes_aim_at(float speed, bool hasBody)
    {
        Range range = new(gun =>
        {
            gun.useRayCastShoot = speed == 0;
            gun.projectileSpeed = speed;
            gun.useRaycastCheckingOnRigidbody = true;
        },
            hasBody ? Ball : []);
        health aimed = Range.Target(new(0, 1.6f, 20)), beside = Range.Target(new(1.2f, 1.6f, 20));
        range.Press();
        Run(.6f);
        Assert.Equal((90, 100), (aimed.healthAmount, beside.healthAmount));
    }

    [Fact]
    public void Whoever_stands_behind_the_shooter_is_not_hit_by_way_of_the_camera()
    {
        Range range = new();
        // The camera looks over the shooter's shoulder from 4 behind, so its line of sight meets
        // the target at -2 before the one at 5.
        range.Camera.Transform.Position = new(0, 1.6f, -4);
        health behind = Range.Target(new(0, 1.6f, -2)), ahead = Range.Target(new(0, 1.6f, 5));
        range.Press();
        Run(.1f);
        Assert.Equal((100, 90), (behind.healthAmount, ahead.healthAmount));
    }

    [Theory]
    // held for a second, at ten shots a second or less
    [InlineData(false, false, 1)]
    [InlineData(true, false, 9)]
    [InlineData(true, true, 3)]
    public void Each_way_to_fire_has_its_number_of_shots(bool automatic, bool burst, int shots)
    {
        Range range = new(gun =>
        {
            gun.automatic = automatic;
            (gun.useBurst, gun.burstAmount) = (burst, 3);
        });
        range.Press();
        for (int frame = 0; frame < 60; frame++)
        {
            RunFrame();
            // Plain automatic fire is asked for again in every frame. The single shot and the
            // burst get one press only, so the burst has to stop by itself after its 3 shots.
            if (automatic && !burst) range.Press();
        }
        range.Press(false);
        Assert.Equal((10 - shots, shots), (range.Settings.clipSize, range.Weapon.lastAmountOfFiredProjectiles));
        Assert.False(range.Weapon.shootingBurst);
    }

    [Fact]
    public void Two_barrels_with_three_pellets_each_take_two_rounds_and_never_more_than_there_are()
    {
        Range range = new(gun => (gun.projectilesPerShoot, gun.clipSize) = (3, 3), muzzles: 2);
        var target = Range.Target(new(0, 1.6f, 5));
        range.Press();
        // Two barrels use 2 of 3 rounds, and 2 x 3 pellets of 10 damage leave 40 of 100. The
        // second pull finds one round for two barrels and must end at 0, not at -1.
        Assert.Equal((1, 40), (range.Settings.clipSize, target.healthAmount));
        Run(.2f);
        range.Press();
        Assert.Equal(0, range.Settings.clipSize);
    }

    [Fact]
    public void In_first_person_no_shot_leaves_a_barrel_that_is_behind_a_corner()
    {
        Range range = new(gun => gun.useRayCastShoot = false);
        range.Weapon.setWeaponCarryState(false, true);
        var target = Range.Target(new(0, 1.6f, 10));
        // The wall reaches from x .15 to 1.25, so it stands before a barrel held to the right but
        // leaves the line from the eyes at x 0 open.
        Range.Wall(new(.7f, 1.5f, 1), new(1.1f, 3, .2f));
        // No frame runs before the check, so the hit has to happen within this call, even though
        // shooting by ray is switched off.
        range.Weapon.shootWeapon(false, true, false);
        Assert.Equal(90, target.healthAmount);
    }

    [Fact]
    public void Better_hands_and_stronger_rounds_count_from_the_next_shot_on()
    {
        Range range = new();
        var target = Range.Target(new(0, 1.6f, 5));
        range.Press();
        range.Manager.weaponStatIncreaseDamageMultiplierStat(1);
        // Set twice on purpose: the second call replaces the first and does not multiply it. With
        // the stat raised by 1 the shot does 10 x 2 x 1.5 = 30; piled up it would be 45.
        range.Weapon.setProjectileDamageMultiplier(1.5f);
        range.Weapon.setProjectileDamageMultiplier(1.5f);
        Run(.2f);
        range.Press();
        Assert.Equal(100 - 10 - 30, target.healthAmount);
        // Sedating rounds take no health, so the target stays at 60 after the third shot.
        range.Weapon.setSedateAmmoState(true);
        Run(.2f);
        range.Press();
        Assert.Equal(60, target.healthAmount);
        range.Weapon.setOriginalSedateAmmoState();
        Assert.Equal(10, range.Settings.projectileDamage);
    }

    [Fact]
    public void Shots_follow_each_target_that_was_marked_while_the_key_was_held()
    {
        Range range = new(gun =>
        {
            gun.isHommingProjectile = true;
            gun.useRayCastShoot = false;
            gun.projectileSpeed = 12;
            gun.tagToLocate = ["enemy"];
        },
            muzzles: 2);
        health left = Range.Target(new(-6, 1.6f, 12)), right = Range.Target(new(6, 1.6f, 12)), middle = Range.Target(new(0, 1.6f, 14));
        foreach (var target in (health[])[left, right, middle]) target.SceneObject.Tag = "enemy";
        // No frame runs between this press and the first turn of the camera, so the middle target,
        // straight ahead, is not marked first.
        range.Press();
        foreach (var target in (health[])[left, right])
        {
            range.Camera.Transform.Rotation = Quaternion.Look(target.Transform.Position - range.Camera.Transform.Position);
            Run(.1f);
        }
        // The view now rests on the middle target with the key still down, but both barrels have
        // their marks already, so it must stay unhurt.
        range.Camera.Transform.Rotation = Quaternion.Identity;
        Run(.1f);
        range.Press(false);
        // The side targets are about 13.4 away, a little over a second of flight at speed 12.
        Run(2);
        Assert.Equal((90, 90, 100), (left.healthAmount, right.healthAmount, middle.healthAmount));
    }

    /// <summary>
    /// Seen from the origin, 1.8 aside at a distance of 20 is about 5 degrees off the middle,
    /// within the seeker's 6, while 5 aside is about 14. The nearer target lies some 32 degrees off
    /// and must not win by being close.
    /// </summary>
    [Theory, InlineData(1.8f, true), InlineData(5, false)]
    public void A_seeking_shot_follows_whoever_is_near_the_middle_of_the_view_and_nobody_else(float aside, bool isHit)
    {
        Range range = new(gun =>
        {
            gun.isSeeker = true;
            gun.seekerAngle = 6;
            gun.targetOnScreenForSeeker = gun.useRayCastShoot = false;
            gun.projectileSpeed = 12;
            gun.tagToLocate = ["enemy"];
        });
        range.Camera.Add(range.Manager.mainCamera = new());
        health nearer = Range.Target(new(-5, 1.6f, 8)), target = Range.Target(new(aside, 1.6f, 20));
        nearer.SceneObject.Tag = target.SceneObject.Tag = "enemy";
        range.Press();
        Run(1.9f);
        Assert.Equal((100, isHit ? 90 : 100), (nearer.healthAmount, target.healthAmount));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_lowered_weapon_ends_its_burst_and_forgets_whom_it_marked(bool firstPerson)
    {
        Range range = new(gun =>
        {
            gun.automatic = gun.useBurst = true;
            gun.burstAmount = 3;
            gun.tagToLocate = ["enemy"];
        });
        Range.Target(new(0, 1.6f, 12)).SceneObject.Tag = "enemy";
        Hold(true);
        range.Press();
        // Lowered in the same frame as the press, so only the first of three shots gets out: 10
        // rounds become 9. Raising the weapon again must not bring the other two.
        Hold(false);
        Run(.5f);
        Hold(true);
        Run(.5f);
        Assert.Equal((9, false), (range.Settings.clipSize, range.Weapon.shootingBurst));

        (range.Settings.useBurst, range.Settings.isHommingProjectile) = (false, true);
        range.Press();
        Run(.1f);
        Hold(false);
        Run(.1f);
        Hold(true);
        // Letting go is what sends shots to marked targets. The mark was made before the weapon
        // went down, so this must fire nothing and leave 9 rounds.
        range.Press(false);
        Assert.Equal(9, range.Settings.clipSize);

        // Raises or lowers the weapon in the way of each view: by aiming in third person, by
        // drawing and putting away in first person, where aiming is ended first.
        void Hold(bool state)
        {
            if (!firstPerson) range.Weapon.setWeaponAimState(state, false);
            else
            {
                range.Weapon.setWeaponAimState(false, false);
                range.Weapon.setWeaponCarryState(false, state);
            }
        }
    }

    [Fact]
    public void Who_lets_the_key_go_amid_a_reload_marks_nobody_any_more()
    {
        Range range = new(gun =>
        {
            gun.isHommingProjectile = true;
            // Differs from the 10 rounds at the start, so 20 at the end proves both that the
            // reload was finished and that no shot followed it.
            gun.ammoPerClip = 20;
            gun.tagToLocate = ["enemy"];
        });
        var target = Range.Target(new(0, 1.6f, 12));
        target.SceneObject.Tag = "enemy";
        range.Press();
        Run(.1f);
        range.Weapon.manualReload();
        Run(.1f);
        range.Press(false);
        Run(1.5f);
        // A second release once the reload is over: a mark left from before would fire now and
        // cost a round.
        range.Press(false);
        Run(.1f);
        Assert.Equal((20, 100), (range.Settings.clipSize, target.healthAmount));
    }

    [Fact]
    public void A_shell_flies_out_even_if_the_weapon_is_lowered_at_once()
    {
        Range range = new(gun =>
        {
            gun.shell = new("Shell") { new weaponShellSystem() };
            (gun.useShellDelay, gun.shellDelayThirdPerson) = (true, .2f);
        });
        range.Settings.shellPosition.Add(range.Muzzle);
        range.Press();
        // Comes before the shell's delay of .2 seconds has run out, so the shell is still due when
        // the weapon goes down.
        range.Weapon.setWeaponAimState(false, false);
        Run(.5f);
        Assert.Single(Scenes.FindAll<weaponShellSystem>());
    }

    [Fact]
    public void A_throw_comes_down_where_it_was_aimed_at()
    {
        Range range = new(gun =>
        {
            gun.launchProjectile = gun.useParableSpeed = true;
            gun.useRayCastShoot = false;
            gun.isExplosive = true;
            (gun.explosionRadius, gun.explosionDamage) = (2, 40);
        },
            [new Body(), new SphereCollider { Radius = .1f, IsTrigger = true }]);
        Range.Wall(new(0, -.5f, 0), new(100, 1, 100));
        health near = Range.Target(new(1, .5f, 15)), far = Range.Target(new(0, .5f, 20));
        // Aims at the ground at z 15, whose surface is at height 0. The near target is about 1.1
        // from there, inside the radius of 2, and loses 40; the far one is 5 away.
        range.Camera.Transform.Rotation = Quaternion.Look(new Vector3(0, 0, 15) - range.Camera.Transform.Position);
        range.Press();
        Run(2);
        Assert.Equal((60, 100), (near.healthAmount, far.healthAmount));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Firing_allocates_nothing(bool atOnce)
    {
        Range range = new(gun =>
        {
            gun.useRayCastShoot = atOnce;
            gun.projectileSpeed = 100;
            // More than the 300 frames of firing can use up, so that no reload falls into the
            // measurement.
            gun.clipSize = 1000;
            gun.shootSoundEffect = new("shot", new float[4800]);
            gun.shell = new("Shell") { new weaponShellSystem() };
        });
        range.Settings.shellPosition.Add(range.Muzzle);
        Range.Wall(new(0, 0, 20), new(10, 10, 1));
        // Fires without counting first, so that whatever is allocated only once, such as compiled
        // code or filled pools, is left out of the measured frames.
        Fire(200);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Fire(100);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Fire(int frames)
        {
            for (int i = 0; i < frames; i++)
            {
                range.Press();
                RunFrame();
            }
        }
    }
}
