/*
 * Plays the ability, the gun, the vehicle and the monster with its map in a running scene and
 * checks what comes of them. Each test builds its own scene, lets some time pass so that things
 * start and settle, acts, and then looks at positions or health. The numbers lean on those in the
 * recipes, such as a crate's mass or the key for stamping, and have to change along with them.
 */
namespace HollowHunt.Tests;

/// <summary>What the pages about new things build works as it stands there; tables of other tests have the gun, the monster and the place besides.</summary>
public class RecipesTests : SceneTest
{
    [Fact]
    public void A_new_ability_does_what_it_says_at_its_key()
    {
        Scenes.BuildList.Add(EveryScene.Complete(Stomping.Recipe));
        Scenes.Load(0);
        Run(1);
        // The crates are told from other loose bodies by their mass of 6, the one given in
        // Stomping's corner.
        var crates = Scenes.FindAll<Body>().FindAll(body => !body.IsKinematic && body.Get<characterPropertiesSystem>() == null && body.Mass == 6);
        Assert.Equal(4, crates.Count);
        var who = Qorvel_Utils.findMainPlayerOnScene().Transform;
        // Puts the player on the ground, 1.5 before the first crate and so well within the stamp's
        // reach of 4.
        who.Position = crates[0].Position - new Vector3(0, crates[0].Position.Y, 1.5f);
        Run(.5f);
        float high = crates[0].Position.Y;
        Play("key Keypad0");
        Run(.2f);
        // A hop starts at speed 5, so after .2 seconds a crate has risen by nearly 1, less what
        // gravity takes; .3 leaves room for that.
        Assert.True(crates[0].Position.Y > high + .3f);
    }

    [Fact]
    public void A_new_gun_is_used_by_others_too()
    {
        Hunter.AddGround();
        Add(new("Factions") { Factions.Make() });
        var prey = Hunter.AddPerson(new(0, 0, 10), Factions.Survivors);
        prey.Layer = GameLayers.Characters;
        // The weapon must be in the table before Make is asked for a fighter by the same name.
        Fighter.Arms[ZipGun.Thing.Name] = (who, skill) => GunMind.Give(who, skill, MoreFirearms.ZipGun);
        var (whole, who) = Fighter.Make(ZipGun.Thing.Name, isFriend: false, default);
        Add(whole);
        who.Get<findObjectivesSystem>().enemyAlert(prey);
        RunUntil(() => prey.Get<health>().healthAmount < prey.Get<health>().maxHealthAmount, 20);
    }

    [Fact]
    public void A_new_vehicle_drives()
    {
        // The box is 1 high with its centre at -.5, so its top is at height 0.
        Add(new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(400, 1, 400) }] });
        var box = Soapbox.Make();
        Add(box);
        // Lets the car come to rest on its wheels before anybody drives it.
        Run(1);
        var drive = box.Get<wheeledVehicleController>();
        drive.changeVehicleState();
        drive.mainInputActionManager.overrideInputValues(new(0, 1), 0, 0, true);
        Run(4);
        // An upward part of .98 allows a lean of about eleven degrees, so a car that got far but
        // tipped over fails.
        Assert.True(box.Transform.Position.Z > 20 && box.Transform.Up.Y > .98f);
    }

    [Fact]
    public void A_new_monster_hunts_in_a_new_place_whoever_runs()
    {
        Scenes.BuildList.Add(HuntScene.Of(Cloakroom.Map));
        foreach (var service in Services.All()) Add(service);
        Add(new("Game") { new GameSystem() });
        // With him alone in the list, no other monster can be the one that kills.
        SpawnManager.Instance.monsters = [Catalogue.Of(Doorman.Creature, 0)];
        Scenes.Load(0);
        RunFrame();
        RunFrame();
        Scenes.Find<StartOfHunt>().Begin();
        RunUntil(() => Qorvel_Utils.findMainPlayerOnScene().Get<playerController>().isPlayerDead(), 150);
    }
}
