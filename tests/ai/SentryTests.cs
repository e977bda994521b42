/*
 * Puts one sentry gun on open ground for each test and checks whom it spots, when it fires and
 * what makes it stop. The constructor adds the factions and the ground before the gun and runs a
 * frame, so that a test begins with a gun already at work. Tests then place people with AddPerson,
 * let time pass, and read the outcome from finds, which holds the gun's view of its targets, or
 * from Lost, which measures harm. Most waits have an upper limit, so slow reactions fail as well
 * as missing ones.
 */
using static Qorvel.factionSystem;

namespace HollowHunt.Tests;

/// <summary>Guns that guard a place, against people on open ground.</summary>
public class SentryTests : SceneTest
{
    readonly SceneObject gun;
    readonly manageAITarget finds;
    readonly AITurret turret;

    public SentryTests()
    {
        Add(new("Factions") { Factions.Make() });
        Hunter.AddGround();
        gun = Add(SentryGun.Make());
        (finds, turret) = (gun.Get<manageAITarget>(), gun.Get<AITurret>());
        RunFrame();
    }

    /// <summary>
    /// The layer and the chest, 1.2 m above the feet, are set here because the gun needs somebody
    /// it can pick out and a place to aim at.
    /// </summary>
    static SceneObject AddPerson(Vector3 place, string faction = Factions.Survivors)
    {
        var person = Hunter.AddPerson(place, faction);
        person.Layer = GameLayers.Characters;
        person.Get<health>().placeToShoot = new SceneObject("Chest") { Position = new(0, 1.2f, 0) }.Transform;
        person.Add(person.Get<health>().placeToShoot.SceneObject);
        return person;
    }

    /// <summary>
    /// Counts from a full health of 100, so it means nothing for a person whose health has been set
    /// to another amount.
    /// </summary>
    static float Lost(SceneObject person) => 100 - person.Get<health>().healthAmount;

    [Fact]
    public void It_warns_before_it_fires_and_shoots_at_nobody_behind_a_wall()
    {
        var player = AddPerson(new(0, 0, 8));
        RunUntil(() => finds.onSpotted, 1);
        // The first harm has to come between .8 and 1.8 s after the gun has spotted somebody.
        Run(.8f);
        Assert.Equal(0, Lost(player));
        RunUntil(() => Lost(player) > 0, 1);

        var wall = Add(Hunter.Wall(new(0, 1.5f, 4), new(4, 3, .3f)));
        // Shots fired before the wall stood may still land, so the health to compare with is read
        // a little later.
        Run(.3f);
        float before = Lost(player);
        Run(2);
        Assert.Equal(before, Lost(player));
        RunUntil(() => !finds.onSpotted, 3);
        wall.Active = false;
        RunUntil(() => Lost(player) > before, 25);
    }

    [Fact]
    public void It_holds_its_fire_while_a_friend_stands_in_the_way()
    {
        var player = AddPerson(new(0, 0, 9));
        RunUntil(() => Lost(player) > 0, 3);
        // The friend belongs to the gun's own faction and stands in the line of fire, 4 m out with
        // the player at 9 m. Neither may lose health from here on.
        var friend = AddPerson(new(0, 0, 4), Factions.Sentries);
        Run(.2f);
        float before = Lost(player);
        Run(2);
        Assert.Equal((before, 0), (Lost(player), Lost(friend)));
    }

    [Fact]
    public void Nobody_is_seen_behind_its_back_until_he_shoots()
    {
        var player = AddPerson(new(0, 0, -6));
        Run(2);
        Assert.False(finds.onSpotted);
        // The damage names the player as its source, which is how the gun learns of somebody it
        // cannot see.
        applyDamage.checkToDamageQorvelCharacterExternally(5, gun, player);
        Run(.5f);
        Assert.True(finds.onSpotted);
    }

    [Fact]
    public void Somebody_far_ahead_is_watched_first_and_whoever_else_leaves_changes_nothing()
    {
        // A turret that cannot turn keeps the player at the stage of a possible threat, so
        // checkingThreat can be looked at before onSpotted follows.
        turret.rotationSpeed = 0;
        var player = AddPerson(new(-2, 0, 21));
        Run(.2f);
        var other = AddPerson(new(2, 0, 22));
        Run(.2f);
        Assert.Equal((true, false, player), (finds.checkingThreat, finds.onSpotted, finds.posibleThreat));
        // The second person walks out of view while the first is still being watched; the threat
        // must stay the first one.
        other.Transform.Position = new(30, 0, 22);
        Run(.1f);
        Assert.Equal(player, finds.posibleThreat);
        player.Transform.Position = new(-30, 0, 21);
        Run(.1f);
        Assert.False(finds.checkingThreat);

        turret.rotationSpeed = 6;
        player.Transform.Position = new(0, 0, 20);
        RunUntil(() => finds.onSpotted, 4);
    }

    [Fact]
    public void Whoever_hacks_it_has_it_on_his_side()
    {
        var player = AddPerson(new(0, 0, 6));
        RunUntil(() => finds.onSpotted, 2);
        finds.activateHack();
        // Two seconds are longer than the 1.8 s within which a first shot is due, so no harm means
        // that the hack in progress holds the fire.
        Run(2);
        Assert.Equal(0, Lost(player));
        finds.setIncorrectlyHackedState();
        RunUntil(() => Lost(player) > 0, 2);

        finds.activateHack();
        finds.setCorrectlyHackedState();
        float before = Lost(player);
        Run(3);
        Assert.Equal(before, Lost(player));

        // With the player gone, the second gun is there as a target: a hacked gun must turn on its
        // former fellows.
        player.Active = false;
        var other = Add(SentryGun.Make());
        other.Transform.Position = new(4, 0, 6);
        RunUntil(() => other.Get<health>().dead, 40);
    }

    [Fact]
    public void A_former_enemy_is_let_go()
    {
        var player = AddPerson(new(0, 0, 6));
        RunUntil(() => finds.onSpotted, 2);
        var side = gun.Get<characterFactionManager>();
        // An explicit enemy entry is put in first, so that the change to friend has a relation to
        // overturn. It comes right after the spotting, before the warning time is over.
        side.factionManager.factionList.Find(faction => faction.Name == Factions.Sentries).relationWithFactions
            .Add(new() { factionName = Factions.Survivors, relation = relationType.enemy });
        side.changeFactionRelation(Factions.Survivors, relationType.friend);
        Run(1);
        Assert.Equal((false, 0), (finds.onSpotted, Lost(player)));
    }

    [Fact]
    public void It_loads_when_its_belt_is_empty_and_goes_on()
    {
        var player = AddPerson(new(0, 0, 6));
        // Ten thousand points let the player outlive a whole belt. Health is read directly below,
        // since Lost would be negative.
        player.Get<health>().maxHealthAmount = player.Get<health>().healthAmount = 10000;
        var fires = gun.Get<simpleWeaponSystem>();
        RunUntil(() => fires.reloading, 8);
        // the last shot is on its way
        Run(.2f);
        float before = player.Get<health>().healthAmount;
        Run(2);
        Assert.Equal(before, player.Get<health>().healthAmount);
        RunUntil(() => player.Get<health>().healthAmount < before, 3);
    }

    [Fact]
    public void Switched_off_it_sees_nobody_and_awake_again_whoever_came_meanwhile()
    {
        var mood = gun.Get<SentryMood>();
        mood.SwitchOffOrOn();
        // The player arrives while the gun is off, so waking it must find somebody already in view
        // and not just a newcomer.
        var player = AddPerson(new(0, 0, 6));
        Run(2);
        Assert.Equal(0, Lost(player));
        mood.SwitchOffOrOn();
        RunUntil(() => Lost(player) > 0, 25);
    }

    [Fact]
    public void Whoever_comes_back_to_life_before_it_has_time_to_run()
    {
        var life = AddPerson(new(0, 0, 6)).Get<health>();
        RunUntil(() => life.dead, 12);
        Run(1);
        life.resurrect();
        // Six seconds go by without a shot although the person stands in the same place as before;
        // after that the gun may take up the target again.
        Run(6);
        Assert.Equal((100, false), (life.healthAmount, finds.onSpotted));
        RunUntil(() => life.healthAmount < 100, 25);
    }

    [Fact]
    public void Shot_to_pieces_it_fires_no_more_and_is_gone_after_a_while()
    {
        var player = AddPerson(new(0, 0, 6));
        RunUntil(() => Lost(player) > 0, 3);
        gun.Get<health>().killByButton();
        float before = Lost(player);
        Run(2);
        Assert.Equal(before, Lost(player));
        // Together with the 2 s above this makes 10.5 s from its death until the gun must be gone
        // from the scene.
        Run(8.5f);
        Assert.True(gun.IsDestroyed);
    }

    [Fact]
    public void Put_down_it_stands_upright_on_the_ground()
    {
        var friend = Add(SentryGun.MakeFriend());
        friend.Transform.Position = new(5, 0, 0);
        RunFrame();
        // as hands take something up, and let it go again
        string tag = friend.Tag;
        var body = friend.Get<Body>();
        friend.Tag = "Untagged";
        body.IsKinematic = false;
        body.UseGravity = false;
        friend.Transform.SetPose(new(6, .8f, 1), Quaternion.Euler(35, 20, 25));
        // This frame lets the gun notice that it is being carried, before the tag and the
        // kinematic body return together.
        RunFrame();
        (friend.Tag, body.IsKinematic) = (tag, true);
        // Gravity is still off and the body kinematic, so physics alone would leave it tilted at
        // .8 m; settling has to come from the gun itself.
        Run(2);
        Assert.Equal(0, friend.Transform.Position.Y, .05f);
        Assert.Equal(0, Vector3.Angle(friend.Transform.Up, Vector3.Up), 1f);
    }

    [Theory, InlineData(true, 1), InlineData(false, 2)]
    public void Its_weapons_follow_each_other_all_round(bool next, int second)
    {
        turret.turretWeaponInfoList = [new() { Name = "A" }, new() { Name = "B" }, new() { Name = "C" }];
        turret.setWeapon(0);
        turret.inputSetNextOrPreviousWeapon(next);
        Assert.Equal(second, turret.currentWeaponIndex);
        // Two more steps make three in all, once round the three weapons: 0, 1, 2, 0 forwards and
        // 0, 2, 1, 0 backwards.
        for (int i = 0; i < 2; i++) turret.inputSetNextOrPreviousWeapon(next);
        Assert.Equal(0, turret.currentWeaponIndex);
    }

    [Fact]
    public void A_beam_burns_whoever_stands_in_it_three_times_a_second()
    {
        var player = AddPerson(new(20, 0, 5));
        Add(new("Beam") { Position = new(20, 1, 0), Parts = [new enemyLaser { layer = Layers.Everything, useDamageRate = true, laserDamage = 2 }] });
        Run(3.1f);
        // Three burns a second for 3.1 s come to about ten, at 2 points apiece. The tolerance of 2
        // allows one burn more or less.
        Assert.Equal(20, Lost(player), 2f);
    }

    [Fact]
    public void Whoever_hacks_it_is_free_at_once_when_somebody_else_breaks_it()
    {
        var player = Add(PlayerTemplate.Make()).GetBelow<playerController>();
        player.Transform.SetPose(new(0, 0, -1), Quaternion.Identity);
        Run(.5f);
        player.Get<usingDevicesSystem>().useCurrentDevice(finds.hackDevice);
        Run(.5f);
        Assert.True(player.usingDevice);
        applyDamage.killCharacter(gun);
        Run(.3f);
        // An empty text for the claims shows that nothing still holds the player, besides the
        // device being let go.
        Assert.Equal((false, ""), (player.usingDevice, player.Claims.ToString()));
    }
}
