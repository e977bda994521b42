/*
 * Tests aiming, loading and loosing with a bow in two settings. Archer builds a bare character
 * with a kinematic body and three bow weapons, and notes events as words in told. No arms move
 * there, so the tests themselves call setPullBowState, activateLoadBowAction and
 * fireCurrentBowWeapon where a movement of the arms would. The later tests build a whole player
 * from PlayerTemplate and steer it by keys, input methods or a custom action. In both settings the
 * field bow holds the system under test and is empty until the set-up has run.
 */
namespace HollowHunt.Tests;

public class BowTests : SceneTest
{
    bowSystem bow;
    readonly List<string> told = [];

    /// <summary>Somebody with a bow in his hand, whose arms only say what they would do.</summary>
    bowHolderSystem Archer(Action<bowSystem> set = null)
    {
        var character = KitCharacter.Make("Archer", false, new Body { IsKinematic = true },
            new CapsuleCollider { Center = new(0, .9f, 0), Height = 1.8f }, new health());
        var body = character.GetBelow<playerController>();
        body.playerOnGround = true;
        bowHolderSystem holder = new() { bowWeaponID = 4, canUseMultipleArrowType = true, bowWeaponIDList = [4, 7, 9] };
        SceneObject held = new("Bow") { holder };
        // The grabbed object is the way from the bow system to the holder, which isn't handed over
        // directly here.
        bow = new()
        {
            mainPlayerController = body, mainGrabbedObjectMeleeAttackSystem = new() { carryingObject = true, currentGrabbedObjectTransform = held.Transform }
        };
        SceneObject arrow = new("Arrow")
        {
            new projectileSystem(), new arrowProjectile(), new Body { Mass = .05f, UseGravity = false }, new SphereCollider { Radius = .01f, IsTrigger = true },
            new SceneObject("Shaft")
        };
        // The holder's IDs get an entry apiece with a separate muzzle, while the arrow is one
        // template for all of them.
        foreach (int id in holder.bowWeaponIDList)
        {
            simpleWeaponSystem fires = new()
            {
                weaponProjectile = arrow, layer = Layers.Everything, targetToDamageLayer = Layers.Everything,
                weaponSettings = new()
                {
                    weaponUsesAmmo = false, projectilesPerShoot = 1, projectileDamage = 10, projectileSpeed = 20, fireRate = .1f,
                    projectilePosition = [new SceneObject("Muzzle") { Position = new(0, 1.5f, 1) }.Transform]
                },
            };
            body.SceneObject.Add(new SceneObject("String") { fires, fires.weaponSettings.projectilePosition[0].SceneObject });
            bow.bowWeaponSystemInfoList.Add(new() { bowWeaponID = id, mainSimpleWeaponSystem = fires, usePullBowMultipliers = true });
        }
        bow.eventOnFireArrow.AddListener(() => told.Add("loosed"));
        bow.eventOnCancelLoadBowOnStopAim.AddListener(() => told.Add("given up"));
        bow.eventOnEndAim.AddListener(() => told.Add("lowered"));
        holder.eventOnCancelBowAction.AddListener(() => told.Add("cancelled"));
        // Comes before anything joins the scene, so changed settings are there when the components
        // start.
        set?.Invoke(bow);
        body.SceneObject.Add(held);
        body.SceneObject.Add(bow);
        Add(character);
        Add(new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(100, 1, 100) }] });
        RunFrame();
        bow.setBowActiveState(true);
        return holder;
    }

    /// <summary>
    /// Does what the arms would do: raises the bow, draws the string and holds it for pulledFor
    /// seconds.
    /// </summary>
    void Aim(float pulledFor)
    {
        bow.inputSetAimBowState(true);
        bow.setPullBowState(true);
        Run(pulledFor);
    }

    [Fact]
    public void An_arrow_waits_until_the_bow_is_raised_and_until_the_last_one_is_long_gone()
    {
        Archer();
        Aim(1.4f);
        // 1.4 s are too short and 1.6 s are enough, so the wait after raising the bow lies in
        // between.
        bow.inputFireArrow();
        Assert.Empty(told);
        Run(.2f);
        bow.inputFireArrow();
        Assert.Equal(["loosed"], told);
        // The steps of the arms after a shot: let the arrow go, slacken the string, load and draw
        // again. They take no time here, so the 1.9 s and 2.1 s below count from the shot.
        bow.fireCurrentBowWeapon();
        bow.setPullBowState(false);
        bow.activateLoadBowAction();
        bow.setPullBowState(true);
        Run(1.9f);
        bow.inputFireArrow();
        Assert.Equal(1, bow.getLastAmountOfFiredProjectiles());
        Run(.2f);
        bow.inputFireArrow();
        // The count rises with inputFireArrow; fireCurrentBowWeapon hasn't been called for this
        // arrow.
        Assert.Equal(2, bow.getLastAmountOfFiredProjectiles());
    }

    /// <summary>
    /// Damage grows by 1 for a second of pull, so 5 s give 10 + 5 = 15. The downward force starts
    /// at 30 and loses 10 a second but stops at 1; 5 s would otherwise give 30 - 50 = -20.
    /// </summary>
    [Theory]
    [InlineData(0, 10, 30)]
    [InlineData(1, 11, 20)]
    [InlineData(5, 15, 1)]
    public void A_longer_pull_hits_harder_and_falls_less(float seconds, float damage, float drop)
    {
        Archer();
        Aim(seconds);
        // Goes past inputFireArrow and its wait, or a pull of 0 seconds couldn't loose an arrow.
        bow.fireCurrentBowWeapon();
        bow.setPullBowState(false);
        var arrow = bow.currentSimpleWeaponSystem.getLastProjectilesSystemListFired().Single();
        Assert.Equal(damage, arrow.currentProjectileInfo.projectileDamage, .1f);
        Assert.Equal(drop, arrow.Get<arrowProjectile>().currentArrowDownForce, .5f);
    }

    [Fact]
    public void Whoever_lowers_the_bow_keeps_his_arrow_and_who_puts_it_away_lets_the_string_go()
    {
        Archer();
        bow.inputSetAimBowState(true);
        Assert.True(bow.mainPlayerController.playerIsAiming);
        bow.inputSetAimBowState(false);
        Assert.Equal(["given up", "lowered"], told);
        bow.inputSetAimBowState(true);
        bow.setBowActiveState(false);
        // Putting the bow away while he aims adds "lowered" and "cancelled" but no second "given
        // up", which belongs to lowering it by the aim input.
        Assert.Equal(["given up", "lowered", "lowered", "cancelled"], told);
        Assert.False(bow.mainPlayerController.playerIsAiming || bow.isAimingBowActive());
        bow.inputSetAimBowState(true);
        Assert.False(bow.isAimingBowActive());
    }

    [Fact]
    public void One_kind_of_arrow_follows_the_other_but_not_while_one_is_on_the_string()
    {
        Archer();
        List<int> ids = [bow.currentBowWeaponID];
        for (int i = 0; i < 3; i++)
        {
            bow.inputChangeArrowType();
            ids.Add(bow.currentBowWeaponID);
        }
        Assert.Equal([4, 7, 9, 4], ids);
        bow.inputSetAimBowState(true);
        bow.inputChangeArrowType();
        Assert.Equal(4, bow.currentBowWeaponID);
    }

    [Fact]
    public void A_held_fire_key_aims_shoots_once_and_lowers_the_bow()
    {
        Archer(b => (b.canFireBowWithoutAimEnabled, b.minTimeToAimBow) = (true, .5f));
        // He isn't aiming yet, so this press raises the bow; the arrow follows after
        // minTimeToAimBow without another press.
        bow.inputFireArrow();
        Assert.True(bow.isAimingBowActive());
        bow.setPullBowState(true);
        Run(.8f);
        Assert.Equal(["loosed"], told);
        Run(.5f);
        // Lowered without "given up", since the arrow is gone.
        Assert.Equal(["loosed", "lowered"], told);
    }

    [Fact]
    public void Time_slows_down_for_who_aims_in_the_air_until_he_lands()
    {
        timeBullet time = new() { timeBulletEnabled = true };
        Add(new("Time") { time });
        Archer(b =>
        {
            b.activateBulletTimeOnAir = true;
            b.bulletTimeScale = .3f;
            b.reduceGravityMultiplerOnBulletTimeOnAir = true;
            b.gravityMultiplerOnBulletTimeOnAir = .2f;
        });
        var body = bow.mainPlayerController;
        float weight = body.gravityMultiplier;
        // The controller is switched off and the ground flag set by hand, so he counts as in the
        // air although he hasn't left the floor.
        body.Enabled = body.playerOnGround = false;
        bow.inputSetAimBowState(true);
        Run(.5f);
        Assert.Equal((.3f, .2f), (Time.Scale, body.gravityMultiplier));
        body.playerOnGround = true;
        Run(.1f);
        // Landing restores both time and weight while he goes on aiming.
        Assert.Equal((1, weight), (Time.Scale, body.gravityMultiplier));
        Assert.True(bow.isAimingBowActive());
    }

    [Fact]
    public void An_archer_hits_what_he_looks_at_and_the_arrow_goes_along_with_it()
    {
        Capability[] capabilities = [new Archery()];
        Add(new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(200, 1, 200) }] });
        Add(Controls.Manager(capabilities));
        Add(new("Game") { new gameManager() });
        var player = Add(PlayerTemplate.Make(capabilities: capabilities));
        var butt = Add(new("Butt") { Position = new(0, 1.5f, 12), Parts = [new Body { IsKinematic = true }, new BoxCollider { Size = new(2, 2, .3f) }] });
        Run(.5f);
        Devices.Press(KeyCode.Period);
        Run(1);
        Devices.Release(KeyCode.Period);
        bow = player.GetBelow<bowSystem>();
        Assert.True(bow.currentBowHolderSystem.Transform.IsBelow(bow.Get<Animator>().GetBone(Bone.LeftHand)));

        Devices.Press(KeyCode.Mouse1);
        Run(1.5f);
        var hand = bow.Get<Animator>().GetBone(Bone.RightHand).FindBelow(Bowstring.Fingers);
        // A string that is drawn keeps the hand well away from the bow; nearer than .5 it wouldn't
        // be pulled back.
        Assert.InRange(Vector3.Distance(hand.Position, bow.currentBowHolderSystem.Transform.Position), .5f, .8f);
        Devices.Press(KeyCode.Mouse0);
        Run(.8f);
        var arrow = bow.currentSimpleWeaponSystem.getLastProjectilesSystemListFired().Single().Transform;
        Assert.Equal(butt.Transform, arrow.Parent);
        // The near face of the butt is at 12 - .3 / 2 = 11.85.
        Assert.Equal(11.85f, arrow.Position.Z, .2f);
        Assert.InRange(MathF.Abs(arrow.Position.X), 0, .2f);
        // As a child of the butt the arrow moves 1 to the side with it, give or take the .2
        // allowed above.
        butt.Transform.Position += new Vector3(1, 0, 0);
        Assert.InRange(arrow.Position.X, .8f, 1.2f);
    }

    [Fact]
    public void Who_is_hit_while_he_takes_an_arrow_takes_it_once_more()
    {
        Capability[] capabilities = [new Archery()];
        Add(new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(200, 1, 200) }] });
        Add(Controls.Manager(capabilities));
        Add(new("Game") { new gameManager() });
        bow = Add(PlayerTemplate.Make(capabilities: capabilities)).GetBelow<bowSystem>();
        Run(.6f);
        bow.Get<BowBearer>().TakeOrPutAway();
        Run(1);
        bow.inputSetAimBowState(true);
        Run(.4f);
        // The stagger comes .4 s into aiming, before an arrow can be ready. He doesn't aim anew,
        // so the shot after 3 s shows that the loading was repeated by itself.
        bow.mainPlayerActionSystem.activateCustomAction("Stagger");
        Run(3);
        bow.inputFireArrow();
        Assert.Equal(1, bow.getLastAmountOfFiredProjectiles());
    }

    [Fact]
    public void Arrows_that_an_archer_finds_can_be_counted_at_once()
    {
        Capability[] capabilities = [new Archery(), new HollowHunt.Belongings(), new Looks()];
        Add(new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(200, 1, 200) }] });
        Add(Controls.Manager(capabilities));
        Add(new("Game") { new gameManager() });
        var player = Add(PlayerTemplate.Make(capabilities: capabilities));
        bow = player.GetBelow<bowSystem>();
        Run(.6f);
        bow.Get<BowBearer>().TakeOrPutAway();
        Run(1);
        // Moves on from the first kind to the burning arrows, of which he has none yet.
        bow.inputChangeArrowType();
        Assert.Equal("0", bow.mainArrowManager.arrowAmountText.Text);
        player.GetBelow<inventoryManager>().tryToPickUpObjectByName(Arrows.Burning.Name, 3);
        // No frame runs between the pickup and this check, so the text must change within the same
        // call.
        Assert.Equal("3", bow.mainArrowManager.arrowAmountText.Text);
    }

    [Fact]
    public void Nobody_has_a_gun_and_a_bow_in_his_hands()
    {
        Capability[] capabilities = [new Archery(), new FireWeapons()];
        Add(new("Floor") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(200, 1, 200) }] });
        Add(Controls.Manager(capabilities));
        Add(new("Game") { new gameManager() });
        var player = Add(PlayerTemplate.Make(capabilities: capabilities));
        Run(1);
        (bow, var guns) = (player.GetBelow<bowSystem>(), player.GetBelow<playerWeaponsManager>());
        // A row is a key and whether the bow is in his hand afterwards. Tab puts the bow away and
        // draws a gun, Period does the reverse, and a second Period leaves him with neither.
        foreach (var (key, hasBow) in new[] { (KeyCode.Period, true), (KeyCode.Tab, false), (KeyCode.Period, true), (KeyCode.Period, false) })
        {
            Devices.Press(key);
            Run(.1f);
            Devices.Release(key);
            Run(2);
            Assert.Equal((hasBow, key == KeyCode.Tab), (bow.bowActive, guns.isPlayerCarringWeapon()));
            Assert.Equal(hasBow ? "Left Hand" : "Upper Chest", bow.Get<BowBearer>().bow.Transform.Parent.SceneObject.Name);
        }
    }
}
