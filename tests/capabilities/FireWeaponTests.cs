/*
 * Lets a player draw, aim, fire, load, strike with and put away guns, and checks the rounds, the
 * pose of the gun and where the hands are. The constructor runs anew for each test case, so each
 * begins with a fresh yard and full ammunition. Draw and Aim then bring the gun up, and both wait
 * until it has stopped moving, since a key pressed during a movement would test something else.
 * Aim leaves the right mouse button down, so a test that wants the gun lowered has to release
 * Mouse1 itself.
 */
namespace HollowHunt.Tests;

public class FireWeaponTests : SceneTest
{
    /// <summary>
    /// The magazine and the spare rounds at the start, 75 together; after n shots Left has to be 75
    /// - n.
    /// </summary>
    const int Loaded = 15, Besides = 60;

    readonly playerWeaponsManager weapons;
    readonly playerController who;

    /// <summary>Rounds that left the muzzle, and those that are still there.</summary>
    int Fired => weapons.currentWeaponSystem.lastAmountOfFiredProjectiles;
    /// <summary>
    /// clipSize is what is in the magazine now. Loading only moves rounds from the spare ones into
    /// it, so the sum stays: 0 + 60 after the last shot, 15 + 45 once loaded.
    /// </summary>
    int Left => weapons.currentWeaponSystem.weaponSettings.clipSize + weapons.currentWeaponSystem.weaponSettings.remainAmmo;

    public FireWeaponTests()
    {
        foreach (var part in Yard.Build(new FireWeapons())) Add(part);
        Run(.6f);
        weapons = Scenes.Find<playerWeaponsManager>();
        who = weapons.playerManager;
    }

    /// <summary>
    /// Tab both draws and puts away, so this must be called with empty hands; with a gun already
    /// out it would do the opposite.
    /// </summary>
    void Draw()
    {
        Tap(KeyCode.Tab);
        RunUntil(() => weapons.isPlayerCarringWeapon() && !weapons.currentWeaponIsMoving(), 4);
    }

    void Aim()
    {
        Devices.Press(KeyCode.Mouse1);
        RunUntil(() => weapons.isAimingWeapons() && !weapons.currentWeaponIsMoving(), 2);
    }

    [Fact]
    public void The_number_of_the_gun_that_he_begins_with_draws_it_at_once()
    {
        Tap(KeyCode.Alpha1);
        RunUntil(weapons.isPlayerCarringWeapon, 4);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void With_a_few_keys_a_player_draws_aims_empties_a_pistol_loads_it_and_puts_it_away(bool fromWithin)
    {
        if (fromWithin) Tap(KeyCode.V);
        // Makes sure that each case really runs in the view it is named for.
        Assert.Equal(fromWithin, weapons.fullBodyAwarenessActive);
        Draw();
        Aim();
        for (int i = 0; i < Loaded; i++) Tap(KeyCode.Mouse0);
        Assert.Equal((Loaded, Besides), (Fired, Left));
        // he may load it himself, or leave that to the character
        Tap(KeyCode.R);
        // The magazine was emptied by the fifteen shots, so it can only be full again through
        // loading.
        RunUntil(() => weapons.currentWeaponSystem.weaponSettings.clipSize == Loaded, 4);
        Assert.Equal(Besides, Left);

        Devices.Release(KeyCode.Mouse1);
        // The gun has to be down and at rest before Tab is pressed to put it away.
        RunUntil(() => !weapons.isAimingWeapons() && !weapons.currentWeaponIsMoving(), 1);
        Tap(KeyCode.Tab);
        // Waits for the weapons, the movement of the gun and the hold of the hands on it to end,
        // as these need not end together.
        RunUntil(() => !weapons.isUsingWeapons() && !weapons.currentWeaponIsMoving() && !weapons.IKManager.usingWeapons, 4);
        Assert.False(weapons.currentIKWeapon.carrying);
        // A click with the gun put away must change neither count.
        Tap(KeyCode.Mouse0);
        Assert.Equal((Loaded, Besides), (Fired, Left));
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void A_movement_of_the_body_brings_a_gun_out_and_back_however_often_and_whenever_one_thinks_again(bool fromWithin, bool restsInHand)
    {
        if (fromWithin) Tap(KeyCode.V);
        var gun = weapons.currentIKWeapon;
        gun.thirdPersonWeaponInfo.deactivateIKIfNotAiming = restsInHand;
        // Both views get the same settings, so the movement is used whichever of them the case
        // runs in.
        foreach (var info in (IKWeaponInfo[])[gun.thirdPersonWeaponInfo, gun.firstPersonWeaponInfo])
        {
            info.useDrawKeepWeaponAnimation = true;
            info.drawWeaponActionName = info.keepWeaponActionName = "Flinch";
            // The gun is to change places .3 s into the movement. Of the waits below, .1 s
            // therefore turns round before that moment, and .45 and .8 s after it.
            info.delayToPlaceWeaponOnHandOnDrawAnimation = info.delayToPlaceWeaponOnKeepAnimation = .3f;
        }
        // Kept before the first draw, because each round must end with the gun hanging from this
        // same parent.
        var holster = gun.weaponTransform.Parent;

        // in the last rounds he changes his mind on the way
        foreach (float after in (float[])[3, 3, .1f, .45f, .8f])
        {
            weapons.drawOrKeepWeapon(true);
            // Checked before any time has run: the call itself has to start the movement.
            Assert.True(gun.drawKeepWeaponAnimationInProcess);
            Run(after);
            if (after == 3)
            {
                Assert.Equal((true, false, true), (gun.carryingWeapon, gun.moving, weapons.currentWeaponWithHandsInPosition()));
                // Compares the right hand's bone with the point on the gun where that hand
                // belongs, and allows 3 cm between them.
                var (hand, grip) = (who.animator.GetBone(Bone.RightHand).Position,
                    gun.thirdPersonWeaponInfo.handsInfo.Find(hand => hand.limb == LimbGoal.RightHand).position.Position);
                Assert.True(Vector3.Distance(hand, grip) < .03f, $"{after}: {Vector3.Distance(hand, grip)} m off");
                Aim();
                // The gun is fired in both of the long rounds, so the count is compared with what
                // it was just before and not with a fixed number.
                int fired = Fired;
                Tap(KeyCode.Mouse0);
                Assert.Equal(fired + 1, Fired);
                Devices.Release(KeyCode.Mouse1);
                RunUntil(() => !weapons.isAimingWeapons() && !weapons.currentWeaponIsMoving(), 2);
            }
            else
            {
                // Three orders follow one another with the same wait between them: draw, put away,
                // draw. The last one has to win, and 3 s are enough for everything to settle.
                weapons.drawOrKeepWeapon(false);
                Run(after);
                weapons.drawOrKeepWeapon(true);
                Run(3);
                Assert.Equal((true, false, true, true),
                    (gun.carryingWeapon, gun.moving, weapons.currentWeaponWithHandsInPosition(), weapons.IKManager.usingWeapons));
            }
            weapons.drawOrKeepWeapon(false);
            Run(3);
            // Nothing of the carrying may remain, whether the round ran through or was
            // interrupted; otherwise the next round would begin from a wrong state.
            Assert.Equal((false, false, false, false, holster),
                (gun.carryingWeapon, gun.moving, weapons.IKManager.usingWeapons, weapons.currentWeaponWithHandsInPosition(), gun.weaponTransform.Parent));
        }
    }

    [Theory]
    [InlineData("another gun, crouched, and a jump", "key Alpha2\n wait .5\n key C\n key Alpha3\n wait .4\n key Space\n wait 3")]
    [InlineData("another gun right after a shot from the hip", "key Alpha2\n wait 2\n key Mouse0 .4\n key Alpha3\n wait .2")]
    public void Whatever_comes_between_he_has_the_gun_in_both_hands_and_aims_it_when_he_wants(string what, string steps)
    {
        Play(steps);
        Devices.Press(KeyCode.Mouse1);
        Run(3);
        // The second case fires from the hip first, so it isn't enough that he aims: the free fire
        // mode must have ended as well.
        Assert.True(weapons.isAimingWeapons() && !weapons.isUsingFreeFireMode(), $"{what}: aims {weapons.isAimingWeapons()}");
        Devices.Release(KeyCode.Mouse1);
        Run(1);
        // Measured a second after the aim is given up, so this is about the gun as it is carried,
        // with each hand within 4 cm of its own place on it.
        Assert.All(weapons.currentIKWeapon.thirdPersonWeaponInfo.handsInfo, hand =>
        {
            var wrist = who.animator.GetBone(hand.limb == LimbGoal.RightHand ? Bone.RightHand : Bone.LeftHand);
            Assert.InRange(Vector3.Distance(wrist.Position, hand.position.Position), 0, .04f);
        });
    }

    [Fact]
    public void Who_takes_stock_of_his_guns_has_them_as_before()
    {
        var gun = weapons.currentIKWeapon;
        // Place and parent are noted while the gun is still put away, to compare them after it has
        // been out and back.
        var (place, holster) = (gun.weaponTransform.LocalPosition, gun.weaponTransform.Parent);
        Draw();
        // A copy, so that a list rebuilt in place can't change what it is compared with.
        IKWeaponSystem[] before = [.. weapons.weaponsList];
        // Called with the gun in hand on purpose: taking stock must not mistake the carried pose
        // for the one it is put away in, which the end of the test checks.
        weapons.setWeaponList();
        Assert.Equal(before, weapons.weaponsList);
        Aim();
        Tap(KeyCode.Mouse0);
        Assert.Equal(1, Fired);
        Devices.Release(KeyCode.Mouse1);
        Run(1);
        Tap(KeyCode.Tab);
        Run(3);
        Assert.Equal((false, holster), (gun.carrying, gun.weaponTransform.Parent));
        Assert.InRange(Vector3.Distance(place, gun.weaponTransform.LocalPosition), 0, .001f);
    }

    [Theory, InlineData(0, false), InlineData(0, true), InlineData(3, false), InlineData(3, true)]
    public void Who_comes_too_near_gets_the_gun_itself_once(int gun, bool fromWithin)
    {
        if (fromWithin) Tap(KeyCode.V);
        // Stands .9 m ahead, near enough for a blow with the gun.
        var other = Add(StandIn.Make(Survivor.Creature, who.Transform.Position + who.Transform.Forward * .9f)).Get<health>();
        // Counts on from the first number key: 0 stays with Alpha1, 3 gives the key three further
        // on.
        Tap(KeyCode.Alpha1 + gun);
        RunUntil(() => weapons.isPlayerCarringWeapon() && !weapons.currentWeaponIsMoving(), 4);
        Run(.5f);
        Tap(KeyCode.Q);
        Run(1.5f);
        // One blow costs 20. The exact number shows that it landed and that it landed once; a
        // second hit would make it 40.
        Assert.Equal(other.maxHealthAmount - 20, other.healthAmount);
        Assert.True(weapons.isPlayerCarringWeapon() && !weapons.currentIKWeapon.actionActive);
        Assert.All(weapons.currentIKWeapon.thirdPersonWeaponInfo.handsInfo,
            hand => Assert.InRange(Vector3.Distance(hand.position.Position, hand.handTransform.Position), 0, .03f));

        // Now 2.9 m lie between them, so the same key must do no more harm.
        who.Transform.Position -= who.Transform.Forward * 2;
        Tap(KeyCode.Q);
        Run(1);
        Assert.Equal(other.maxHealthAmount - 20, other.healthAmount);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void An_aimed_rifle_points_ahead_again_after_a_blow_with_it(bool brokenOff)
    {
        weapons.changeCurrentWeaponByName("Rifle");
        Draw();
        Aim();
        // Lets the aimed pose come to rest, since it is the measure for the comparison at the end.
        Run(1.2f);
        var gun = weapons.currentIKWeapon.Transform;
        // Local values, so that a movement of the whole body doesn't count as one of the gun.
        var (place, turn) = (gun.LocalPosition, gun.LocalRotation);
        Tap(KeyCode.Q);
        Run(.2f);
        // Proves that the blow is under way; without it the test would also pass if nothing had
        // moved.
        Assert.NotEqual(turn, gun.LocalRotation);
        // No time runs after the object is switched off, so the pose has to be put back by that
        // very step. Otherwise the blow gets 1.5 s to end by itself.
        if (brokenOff) weapons.SceneObject.Active = false;
        else Run(1.5f);
        Assert.InRange(Vector3.Distance(place, gun.LocalPosition), 0, .001f);
        Assert.InRange(Quaternion.Angle(turn, gun.LocalRotation), 0, .5f);
    }

    [Theory]
    [InlineData("Pistol", false)]
    [InlineData("Rifle", false)]
    [InlineData("Rifle", true)]
    public void A_gun_points_where_its_bearer_looks(string name, bool fromWithin)
    {
        if (weapons.currentWeaponName != name) weapons.changeCurrentWeaponByName(name);
        if (fromWithin) Tap(KeyCode.V);
        Draw();
        Aim();
        Run(1.2f);
        var muzzle = weapons.currentWeaponSystem.weaponSettings.projectilePosition[0];
        // Allows 6 degrees between the muzzle and the view.
        Assert.InRange(Vector3.Angle(muzzle.Forward, weapons.mainCameraTransform.Forward), 0, 6);
    }

    [Theory]
    [InlineData("dies")]
    [InlineData("falls")]
    [InlineData("looks from elsewhere")]
    [InlineData("opens a menu")]
    [InlineData("pauses")]
    public void Whatever_happens_to_who_fires_he_fires_no_longer_and_can_begin_anew(string what)
    {
        Draw();
        Aim();
        // Stays pressed through the event and a second beyond it, so that a gun which went on
        // firing, or began again by itself, would show in the count.
        Devices.Press(KeyCode.Mouse0);
        Run(.1f);
        switch (what)
        {
            case "dies": applyDamage.killCharacter(who.SceneObject); break;
            case "falls": who.Get<playerComponentsManager>().mainRagdollActivator.pushCharacterWithoutForce(); break;
            case "looks from elsewhere": weapons.playerCameraManager.changeCameraView(); break;
            case "opens a menu": who.setUsingSubMenuState(true); break;
            default: Tap(KeyCode.Escape); break;
        }
        Run(1);
        Devices.Release(KeyCode.Mouse0);
        Devices.Release(KeyCode.Mouse1);
        Run(.5f);
        // Undoes the menu; the other cases pass through here too. The pause needs a second Escape,
        // and the dead man has to be told to get up.
        who.setUsingSubMenuState(false);
        if (what == "pauses") Tap(KeyCode.Escape);
        if (what == "dies") who.Get<ragdollActivator>().getUp();
        // Up to 15 s, as getting up after a death or a fall takes far longer than closing a menu.
        RunUntil(() => !who.isDead && who.canMove && !weapons.currentWeaponIsMoving(), 15);
        Run(1.5f);
        Assert.Equal((1, false, false), (Fired, weapons.isAimingWeapons(), weapons.isCharacterShooting()));

        // Some of these events may leave the gun put away and others in hand. Draw would put away
        // a gun that is out, hence the question first.
        if (!weapons.isUsingWeapons()) Draw();
        Aim();
        Tap(KeyCode.Mouse0);
        // Two shots in all, one before the event and one after it, which leaves 73 of the 75
        // rounds.
        Assert.Equal((2, Loaded + Besides - 2), (Fired, Left));
    }
}
