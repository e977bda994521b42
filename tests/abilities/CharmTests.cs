/*
 * Drives the player of a built Yard with scripted keys and looks, then reads health, energy,
 * shield, faction and position to see what an ability or power has done. Begin builds the scene,
 * lets it run for a second, finds the player and chooses the ability or power by name; tests then
 * go on through who and hub. The theft test needs more capabilities and builds its own Yard,
 * filling hub but not who. Positions in the scripts are places in the Yard, so they depend on how
 * it is laid out.
 */
namespace HollowHunt.Tests;

/// <summary>Abilities and powers as the player of the Yard uses them.</summary>
public class CharmTests : SceneTest
{
    playerController who;
    playerComponentsManager hub;

    /// <summary>
    /// Powers are built in any case and others come on top of them. An ability or power left null
    /// is not chosen, and the second of running comes before the search for the player.
    /// </summary>
    void Begin(string ability = null, string power = null, params Capability[] others)
    {
        foreach (var thing in Yard.Build([new Powers(), .. others])) Add(thing);
        Run(1);
        who = Qorvel_Utils.findMainPlayerOnScene().Get<playerController>();
        hub = who.Get<playerComponentsManager>();
        if (ability != null) hub.mainPlayerAbilitiesSystem.setCurrentAbilityByName(ability);
        if (power != null) hub.mainOtherPowers.setCurrentPowerByName(power);
    }

    /// <summary>
    /// The first case holds the key and lets go, which carries him from Z 2 to beyond 8. A short
    /// tap, Escape while he looks, and Z pressed during a jump must leave him where he was.
    /// </summary>
    [Theory]
    [InlineData("down Q\n wait .5\n up Q\n wait .6", true)]
    [InlineData("key Q .05\n wait .6", false)]
    [InlineData("down Q\n wait .5\n key Escape .1\n wait .2\n up Q\n wait .1\n key Escape .1\n wait .8", false)]
    [InlineData("down Space\n wait .2\n down Q\n wait .5\n key Z .1\n up Q\n up Space\n wait 1", false)]
    public void One_is_where_one_looked_or_nothing_has_happened(string steps, bool goes)
    {
        Begin("Teleport");
        Play("at 0 0 2 0\n wait .3\n " + steps);
        Assert.Equal(goes, who.Transform.Position.Z > 8);
        Assert.True(who.canMove && who.playerOnGround);
        // Looking for a place may change the pace of time, so both the scale and the physics step
        // must be back to normal, whether he went or not.
        Assert.Equal((1, .02f), (Time.Scale, Time.PhysicsStep));
        // Going has to cost something: 85 give or take 12 accepts 73 to 97, which leaves room for
        // energy that comes back. Without going, the full 100 must be there within .1.
        Assert.Equal(goes ? 85 : 100, hub.mainOtherPowers.getCurrentEnergyAmount(), goes ? 12f : .1f);
    }

    [Fact]
    public void Whoever_dies_while_he_looks_for_a_place_is_free_when_he_is_back()
    {
        Begin("Teleport");
        Play("at 0 0 2 0\n down Space\n wait .2\n down Q\n wait .4");
        // This makes sure that he really is held fast in mid-air when he dies; otherwise being
        // free later would show nothing.
        Assert.False(who.canMove);
        applyDamage.killCharacter(who.SceneObject);
        // The keys are let go only after his death, so the release reaches a dead man, and time
        // must run normally even before he is back.
        Play("wait .3\n up Q\n up Space");
        Assert.Equal(1, Time.Scale);
        RunUntil(() => !who.isDead, 14);
        Run(.5f);
        Assert.True(who.canMove);
        Play("key W .5");
        Assert.True(who.Transform.Position.Length() > .3f);
    }

    [Fact]
    public void Nobody_arrives_in_a_wall()
    {
        Begin("Teleport");
        // close to the wall of the gorge, from below
        Play("at -30 -5 18 270\n wait .6\n down Q\n wait .4\n up Q\n wait .8");
        var feet = who.Transform.Position;
        // A ball of .2 one metre above his feet lies inside his body, so if it touches the ground
        // layer he is stuck in the rock. The walk backwards then shows that he can get away.
        Assert.False(Physics.TouchesSphere(feet + Vector3.Up, .2f, GameLayers.Ground, triggers: false));
        Play("key S .6");
        Assert.True(Vector3.Distance(who.Transform.Position, feet) > .2f);
    }

    [Fact]
    public void A_car_is_nothing_to_arrive_in_and_no_place_for_a_shield()
    {
        Begin("Teleport", null, new Driving());
        var kart = Kart.Make();
        kart.Transform.Position = new(0, .1f, 9);
        Add(kart);
        Play("at 0 0 -2 0\n wait .3\n look 0 .2 9\n down Q\n wait .5\n up Q\n wait .8");
        // The look goes to the kart at Z 9, so he has to stop short of it, before 8.4, and the
        // kart may be pushed by no more than .3.
        Assert.True(who.Transform.Position.Z is > 5 and < 8.4f, $"{who.Transform.Position} {kart.Transform.Position}");
        Assert.InRange(kart.Transform.Position.Z, 8.7f, 9.3f);

        hub.mainPlayerAbilitiesSystem.setCurrentAbilityByName("Shield");
        Play("key Q .1\n wait .2");
        var shield = (playerShieldSystem)hub.mainPlayerAbilitiesSystem.currentAbilityInfo;
        Assert.True(shield.shield.Active);
        // The shield is up when he is made the driver, and nobody presses its key again, so
        // sitting down alone has to lower it.
        kart.Get<vehicleHUDManager>().IKDrivingManager.setDriverExternally(who.SceneObject);
        RunUntil(() => who.driving, 8);
        Run(.2f);
        Assert.False(shield.shield.Active);
    }

    [Fact]
    public void A_shield_takes_what_is_shot_and_gives_it_back()
    {
        Begin("Shield");
        Play("at -8 0 10.8 180\n key Q .1\n wait 3");
        var shield = (playerShieldSystem)hub.mainPlayerAbilitiesSystem.currentAbilityInfo;
        // Three seconds behind the raised shield must have stored at least one projectile and cost
        // no health; the next step depends on that store.
        Assert.True(shield.armorSurfaceManager.thereAreProjectilesStored());
        Assert.Equal(100, hub.mainHealth.healthAmount);
        // The same key does two things. While projectiles are stored it sends them off and the
        // shield stays up; with an empty store, as in the press after this one, it lowers the
        // shield.
        Play("key Q .1\n wait .1");
        Assert.True(shield.shieldActive);
        Assert.False(shield.armorSurfaceManager.thereAreProjectilesStored());
        Play("at 0 0 0 0\n key Q .1\n wait .1");
        Assert.False(shield.shieldActive || shield.shield.Active || hub.mainHealth.blockDamageActive);
    }

    [Theory, InlineData("dies"), InlineData("has no energy"), InlineData("thinks of something else"), InlineData("loses it")]
    [InlineData("may not raise it again, and presses")]
    public void A_shield_goes_down_when_its_owner(string how)
    {
        Begin("Shield");
        Play("at 0 0 2 0\n key Q .1\n wait .3");
        var (shield, all) = ((playerShieldSystem)hub.mainPlayerAbilitiesSystem.currentAbilityInfo, hub.mainPlayerAbilitiesSystem);
        // Both must be on before the shield is brought down, or the check at the end would pass
        // without anything having happened.
        Assert.True(shield.shield.Active && hub.mainHealth.blockDamageActive);
        if (how == "dies") applyDamage.killCharacter(who.SceneObject);
        if (how == "has no energy") hub.mainOtherPowers.removeEnergy(1000);
        if (how == "thinks of something else") all.setCurrentAbilityByName("Mine");
        if (how == "loses it") all.disableAbilityByName("Shield");
        if (how == "may not raise it again, and presses")
        {
            // The permission goes first and the key comes after it, so this case shows that a
            // raised shield can still be lowered when it may not be raised.
            shield.setShieldEnabledState(false);
            Tap(KeyCode.Q);
        }
        Run(.2f);
        Assert.False(shield.shieldActive || shield.shield.Active || hub.mainHealth.blockDamageActive);
    }

    [Fact]
    public void A_beam_that_meets_a_shield_is_carried_on_to_where_one_looks()
    {
        Begin("Shield");
        Play("at -22.3 0 9.4 0\n wait .5");
        var receiver = Scenes.Find<laserReceiver>();
        // The receiver must be dark before he turns the beam, so that the connection below comes
        // from his look and not from the way the Yard is built.
        Assert.False(receiver.connected);
        Play("down Mouse1\n wait .5\n look -22.3 2.25 16.3\n wait .5");
        Assert.True(receiver.connected);
        // Walking out of the beam has to end it: a shield that still counts its laser as active
        // would fail here.
        Play("at 0 0 0 0\n wait .5");
        Assert.False(hub.mainPlayerAbilitiesSystem.currentAbilityInfo is playerShieldSystem { laserActive: true });
    }

    [Fact]
    public void Unseen_until_he_fires()
    {
        Begin("Stealth");
        Play("at 0 0 2 0\n key Q .1\n wait .3");
        Assert.False(who.isCharacterVisibleToAI());
        Play("key Mouse0 .1\n wait .1");
        Assert.True(who.isCharacterVisibleToAI());
        Assert.False(Sounds.Hushed);
        // The second time no shot is fired, so he has to become visible by himself within 9.5
        // seconds.
        Play("wait 2\n key Q .1\n wait 9.5");
        Assert.True(who.isCharacterVisibleToAI());
    }

    [Fact]
    public void A_mine_goes_off_under_a_friend_when_its_owner_wants_it()
    {
        Begin("Mine");
        Play("at -15 0 16 270\n wait .2\n key Q .1");
        var mine = Scenes.Find<manualDetonationMineObject>();
        var friend = Scenes.FindAll<StandIn>().MinBy(one => Vector3.Distance(one.Transform.Position, mine.Transform.Position)).Get<health>();
        friend.Transform.Position = mine.Transform.Position + new Vector3(0, 0, .5f);
        Play("at -2 0 16 270\n wait .5");
        Assert.Equal(100, friend.healthAmount);
        Play("key Q .1\n wait .2");
        Assert.True(friend.healthAmount < 60);
        Assert.Equal(100, hub.mainHealth.healthAmount);
        Assert.Null(Scenes.Find<manualDetonationMineObject>());
    }

    [Fact]
    public void A_far_hand_switches_the_lamp_beyond_the_gorge_and_holds_nothing_afterwards()
    {
        Begin(power: "Far hand");
        Play("at -22 0 15 270\n down Mouse1\n wait .3\n look -37.9 1.3 15\n wait .3\n key Mouse0 .1\n wait .2");
        Assert.True(Scenes.FindAll<LitBy>().Exists(lamp => lamp.lamps.Active));
        Assert.False(who.Get<usingDevicesSystem>().hasDeviceToUse());
    }

    [Fact]
    public void Whose_heart_is_changed_is_on_his_side()
    {
        Begin(power: "Change of heart");
        var stranger = Scenes.FindAll<findObjectivesSystem>()[0].SceneObject;
        var place = stranger.Transform.Position;
        // The player stands 5 metres to the side and faces back along X, which is what 270 degrees
        // means here. Invariant formatting keeps a decimal comma out of the script.
        Play(FormattableString.Invariant($"at {place.X + 5} 0 {place.Z} 270\n down Mouse1\n wait .3\n look {place.X} 1.2 {place.Z}"));
        Play("wait .2\n key Mouse0 .1\n wait .6");
        Assert.Equal((Factions.Survivors, "friend"), (stranger.Get<characterFactionManager>().factionName, stranger.Tag));
        // The sign counts only if it hangs below the stranger in the hierarchy, so a heart over
        // somebody else does not pass.
        bool Shows() => Scenes.FindAll<WorldText>().Exists(sign => sign.Text == "♥" && sign.Transform.IsBelow(stranger.Transform));
        Assert.True(Shows());

        // and goes with him
        Play(FormattableString.Invariant($"at {place.X + 12} 0 {place.Z} 90\n wait 12"));
        Assert.InRange(Vector3.Distance(stranger.Transform.Position, hub.Transform.Position), .5f, 6);

        // whoever has a quarrel with the one has it with the other
        var foe = Scenes.FindAll<findObjectivesSystem>().Find(one => one.SceneObject != stranger).Get<health>();
        foe.Receive(new(1, Vector3.Forward, foe.Transform.Position, hub.SceneObject, hub.SceneObject));
        // Health is read after the player's own blow of 1, and he does nothing more, so a further
        // loss within the 25 seconds has to come from elsewhere.
        float left = foe.healthAmount;
        for (int i = 0; i < 25 && foe.healthAmount >= left; i++) Run(1);
        Assert.True(foe.healthAmount < left, "his friend looks on");
        applyDamage.killCharacter(stranger);
        Run(.1f);
        Assert.False(Shows());
    }

    [Fact]
    public void Who_walks_into_the_light_has_powers_without_end_for_a_while()
    {
        Begin("Repulsion");
        // Only 5 of 100 are left, so a full store after walking into the light and using Repulsion
        // shows both that it was refilled and that the use was free. After 16 more seconds the
        // same use must cost 10 to 30.
        hub.mainOtherPowers.removeEnergy(95);
        Play("at -7.2 0 20 0\n key W 2\n wait .3\n key Q .1\n wait .1");
        Assert.Equal(100, hub.mainOtherPowers.getCurrentEnergyAmount());
        Run(16);
        Play("key Q .1\n wait .1");
        Assert.InRange(hub.mainOtherPowers.getCurrentEnergyAmount(), 70, 90);
    }

    /// <summary>Where one can look at him.</summary>
    static Transform PlaceSomebody()
    {
        var other = Scenes.FindAll<StandIn>()[0];
        other.way = [new(-14, 0, 13)];
        other.Transform.Position = other.way[0];
        return other.Transform;
    }

    [Fact]
    public void Blades_stay_in_whom_they_hit_and_go_through_the_dead()
    {
        Begin(power: "Blades");
        var other = PlaceSomebody();
        Play("at -9 0 13 270\n down Mouse1\n wait .3\n look -14 1.1 13\n wait .1\n key Mouse0 .05\n wait .4");
        Assert.InRange(other.Get<health>().healthAmount, 1, 90);
        Assert.Contains(Scenes.FindAll<nanoBlade>(), blade => blade.Transform.IsBelow(other));

        // Counted before he dies, since blades may drop off later but none may be added. The
        // second throw is aimed at height .2, where the body lies.
        int stuck = Scenes.FindAll<nanoBlade>().Count(blade => blade.Transform.IsBelow(other));
        applyDamage.killCharacter(other.SceneObject);
        Play("wait 1\n look -14 .2 13\n wait .1\n key Mouse0 .05\n wait .4");
        Assert.True(Scenes.FindAll<nanoBlade>().Count(blade => blade.Transform.IsBelow(other)) <= stuck);
    }

    [Fact]
    public void Two_change_places()
    {
        Begin(power: "Change places");
        var other = PlaceSomebody();
        // The last wait is very short, so that neither of the two has time to walk off before the
        // places are compared with .6 to spare.
        Play("at -9 0 13 270\n down Mouse1\n wait .3\n look -14 1.1 13\n wait .1\n key Mouse0 .05\n wait .05");
        Assert.InRange(Vector3.Distance(who.Transform.Position, new(-14, 0, 13)), 0, .6f);
        Assert.InRange(Vector3.Distance(other.Position, new(-9, 0, 13)), 0, .6f);
    }

    [Fact]
    public void Somebody_s_axe_is_in_the_thief_s_bag()
    {
        Capability[] all = [new Powers(), new HollowHunt.Belongings(), new Carrying(), new CloseCombat(), new FireWeapons(), new MeleeWeapons()];
        foreach (var thing in Yard.Build(all)) Add(thing);
        // The victim needs time to take up his weapon; if he carried nothing, there would be
        // nothing to steal.
        Run(3);
        hub = Qorvel_Utils.findMainPlayerOnScene().Get<playerComponentsManager>();
        var victim = Scenes.Find<ArmedStandIn>().Get<grabbedObjectMeleeAttackSystem>();
        Assert.True(victim.carryingObject);
        hub.mainPlayerAbilitiesSystem.setCurrentAbilityByName("Steal");
        var place = victim.Transform.Position;
        Play(FormattableString.Invariant($"key Z .1\n at {place.X + 4} 0 {place.Z} 270"));
        Play(FormattableString.Invariant($"wait .3\n look {place.X} 1.2 {place.Z}\n wait .2\n key Q .1\n wait .5"));
        Assert.False(victim.carryingObject);
        Assert.Equal(1, hub.mainInventoryManager.getInventoryObjectAmountByName(Axe.Thing.Name));
    }
}
