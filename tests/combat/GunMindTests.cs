namespace HollowHunt.Tests;

/// <summary>Somebody of the AI who fights with a gun, or with sparks.</summary>
public class GunMindTests : SceneTest
{
    readonly SceneObject prey;

    public GunMindTests()
    {
        Hunter.AddGround();
        Add(new("Factions") { Factions.Make() });
        prey = Hunter.AddPerson(new(0, 0, 12), Factions.Survivors);
        prey.Layer = GameLayers.Characters;
        SceneObject chest = new("Chest") { Position = new(0, 1.2f, 0) };
        prey.Add(chest);
        prey.Get<health>().placeToShoot = chest.Transform;
        (prey.Get<health>().maxHealthAmount, prey.Get<health>().healthAmount) = (5000, 5000);
    }

    SceneObject Gunman(string weapon, Vector3 place = default, bool isFriend = false)
    {
        SceneObject whole = Fighter.Make(weapon, isFriend, place);
        Add(whole);
        var character = whole.GetBelow<Fighter>().SceneObject;
        character.Get<findObjectivesSystem>().enemyAlert(prey);
        return character;
    }

    static bool Pulls(SceneObject who) => who.Get<AIFireWeaponsSystemBrain>().shootingWeapon || who.Get<playerWeaponsManager>().shootingSingleWeapon;

    [Fact]
    public void He_can_be_seen_taking_aim_before_he_fires_and_pauses_between_his_shots()
    {
        var weapons = Gunman(Firearms.Pistol.Thing.Name).Get<playerWeaponsManager>();
        RunUntil(() => weapons.aimingInThirdPerson, 4);
        float aimed = Time.Now;
        RunUntil(() => weapons.shootingSingleWeapon, 4);
        Assert.InRange(Time.Now - aimed, .4f, 1.5f);

        float longestPause = 0, last = Time.Now;
        int shots = 0;
        for (int i = 0; i < 600; i++)
        {
            int before = weapons.currentWeaponSystem.lastAmountOfFiredProjectiles;
            RunFrame();
            if (weapons.currentWeaponSystem.lastAmountOfFiredProjectiles == before) continue;

            longestPause = MathF.Max(longestPause, Time.Now - last);
            last = Time.Now;
            shots += 1;
        }
        Assert.InRange(shots, 6, 24);
        Assert.InRange(longestPause, .8f, 5);
        Assert.InRange(prey.Get<health>().healthAmount, 4000, 4995);
    }

    public static TheoryData<string> Interruptions => ["prey dies", "prey is gone", "he falls", "he dies", "he loses his gun",
        "he uses his fists", "his magazine is empty"];

    [Theory, MemberData(nameof(Interruptions))]
    public void He_lets_the_trigger_go_whatever_happens(string what)
    {
        var who = Gunman(Firearms.SubmachineGun.Thing.Name);
        var weapons = who.Get<playerWeaponsManager>();
        RunUntil(() => weapons.shootingSingleWeapon, 6);

        switch (what)
        {
            case "prey dies": applyDamage.killCharacter(prey); break;
            case "prey is gone": prey.Destroy(); break;
            case "he falls": who.Get<ragdollActivator>().pushFullCharacter(Vector3.Back * 3); break;
            case "he dies": applyDamage.killCharacter(who); break;
            case "he loses his gun": weapons.dropWeapon(); break;
            case "he uses his fists": who.Get<findObjectivesSystem>().changeCurrentAttackMode(ShootingMind.WithFists); break;
            case "his magazine is empty":
                weapons.currentWeaponSystem.weaponSettings.clipSize = 0;
                who.Get<GunInHand>().Enabled = weapons.currentWeaponSystem.weaponSettings.infiniteAmmo = false;
                weapons.currentWeaponSystem.weaponSettings.remainAmmo = 0;
                break;
        }
        Run(.5f);
        Assert.False(Pulls(who));
        if (what == "he dies") Assert.NotNull(weapons.lastWeaponDroppedObject.Get<weaponPickup>());
        if (what.StartsWith("prey"))
        {
            Run(3);
            Assert.False(weapons.isAimingWeapons(), "still aims at nobody");
        }
    }

    [Fact]
    public void He_holds_his_fire_while_a_friend_stands_before_him_and_steps_aside()
    {
        var who = Gunman(Firearms.Rifle.Thing.Name);
        var friend = Hunter.AddPerson(new(0, 0, 3), Factions.Challengers);
        friend.Layer = GameLayers.Hunters;
        int through = 0;
        float begun = Time.Now;
        while (Time.Now < begun + 12)
        {
            RunFrame();
            var mind = who.Get<findObjectivesSystem>();
            var way = (prey.Transform.Position - who.Transform.Position).Normalized;
            float along = Vector3.Dot(friend.Transform.Position - who.Transform.Position, way);
            bool between = along > 0 && (friend.Transform.Position - who.Transform.Position - way * along).Length() < .25f;
            if (between && who.Get<playerWeaponsManager>().shootingSingleWeapon && Pulls(who)) through++;
        }
        Assert.InRange(through, 0, 3);
        Assert.True(who.Get<playerWeaponsManager>().currentWeaponSystem.lastAmountOfFiredProjectiles > 0, "never found a way past him");
    }

    [Fact]
    public void He_loads_behind_a_wall_if_there_is_one_and_comes_out_again()
    {
        var who = Gunman(Firearms.Revolver.Thing.Name);
        Add(new("Wall") { Position = new(2.5f, .7f, 1), Parts = [new BoxCollider { Size = new(3, 1.4f, .3f) }] });
        var gun = who.Get<playerWeaponsManager>().weaponsList[0].weaponSystemManager;
        bool IsHidden() => Physics.Line(prey.Transform.Position + Vector3.Up * 1.3f, who.Transform.Position + Vector3.Up, GameLayers.Ground, triggers: false);
        RunUntil(() => gun.reloading, 30);
        RunUntil(IsHidden, 4);
        RunUntil(() => !gun.reloading && who.Get<AIFireWeaponsSystemBrain>().shootingWeapon, 12);
    }

    public static TheoryData<string> FromAfar => [Firearms.Pistol.Thing.Name, BowMind.Bow, Fighter.Sparks];

    [Theory, MemberData(nameof(FromAfar))]
    public void Nobody_is_safe_for_ever_behind_a_wall(string weapon)
    {
        var who = Gunman(weapon);
        var life = prey.Get<health>();
        RunUntil(() => life.healthAmount < life.maxHealthAmount, 15);
        Add(new("Wall") { Position = new(0, 1.5f, 10.8f), Parts = [new BoxCollider { Size = new(5, 3, .3f) }] });
        Run(1.5f);
        float before = life.healthAmount;
        RunUntil(() => life.healthAmount < before, 30);
        Assert.True(who.Get<findObjectivesSystem>().checkIfTargetVisible(0));
    }

    [Fact]
    public void He_searches_for_whoever_gets_out_of_his_sight_and_gives_up()
    {
        var who = Gunman(Firearms.Pistol.Thing.Name);
        var mind = who.Get<FightMind>();
        RunUntil(() => who.Get<playerWeaponsManager>().aimingInThirdPerson, 4);
        var seen = prey.Transform.Position;
        Add(new("Wall") { Position = new(0, 1.5f, 16), Parts = [new BoxCollider { Size = new(30, 3, .3f) }] });
        prey.Transform.Position = new(0, 0, 19);
        RunUntil(() => mind.Now is LooksForHim, 6);
        RunUntil(() => Vector3.Distance(who.Transform.Position, seen) < 5, 12);
        RunUntil(() => mind.Now is Rests, 25);
        var there = who.Transform.Position;
        Run(3);
        Assert.InRange(Vector3.Distance(who.Transform.Position, there), 0, .5f);
    }

    [Fact]
    public void Whoever_has_lost_his_gun_fetches_the_one_that_lies_near_and_fights_on()
    {
        var who = Gunman(Firearms.Pistol.Thing.Name);
        var weapons = who.Get<playerWeaponsManager>();
        RunUntil(() => weapons.shootingSingleWeapon, 6);
        weapons.dropWeapon();
        weapons.lastWeaponDroppedObject.Destroy();
        var shotgun = GunInHand.Known.Find(gun => gun.Name == Firearms.Shotgun.Thing.Name).usableWeaponPrefab
            .Get<IKWeaponSystem>().weaponPrefabModel.Clone(new(-4, .3f, 2), Quaternion.Identity);
        RunUntil(() => weapons.currentWeaponName == Firearms.Shotgun.Thing.Name && weapons.shootingSingleWeapon, 20);
        Assert.True(shotgun == null);
    }

    [Fact]
    public void Whoever_cant_get_at_the_only_gun_gives_it_up_and_fights_with_his_fists()
    {
        var who = Gunman(Firearms.Pistol.Thing.Name);
        var weapons = who.Get<playerWeaponsManager>();
        Add(new("Block") { Position = new(-4, 1, 2), Parts = [new BoxCollider { Size = new(1.8f, 2, 1.8f) }] });
        RunUntil(() => weapons.shootingSingleWeapon, 6);
        weapons.dropWeapon();
        weapons.lastWeaponDroppedObject.Transform.Position = new(-4, 2.3f, 2);
        var mind = who.Get<findObjectivesSystem>();
        RunUntil(() => mind.searchingWeapon, 4);
        RunUntil(() => !mind.searchingWeapon && who.Get<closeCombatSystem>().currentPlayerMode, 12);
        RunUntil(() => who.Get<closeCombatSystem>().combatPlaying, 12);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_has_none_snatches_a_gun_out_of_the_hands_of_whom_he_fights_and_fetches_it_if_he_loses_it(bool afterSearching)
    {
        var who = Gunman(Firearms.Pistol.Thing.Name);
        var weapons = who.Get<playerWeaponsManager>();
        var brain = who.Get<AIFireWeaponsSystemBrain>();
        (brain.probabilityToStealWeapon, brain.stealWeaponOnlyIfNotPickupsLocated) = (100, afterSearching);
        var victim = Gunman(Firearms.Revolver.Thing.Name, new(0, 0, 8), isFriend: true).Get<playerWeaponsManager>();
        victim.Get<findObjectivesSystem>().enemyAlert(who);
        who.Get<findObjectivesSystem>().enemyAlert(victim.SceneObject);
        prey.Destroy();
        RunUntil(() => victim.isUsingWeapons() && weapons.isUsingWeapons(), 6);
        who.Transform.Position = victim.Transform.Position - new Vector3(0, 0, 2.2f);
        weapons.dropWeapon();
        weapons.lastWeaponDroppedObject.Destroy();
        RunUntil(() => weapons.checkIfWeaponIsAvailable(Firearms.Revolver.Thing.Name), 4);
        Assert.False(victim.checkIfWeaponIsAvailable(Firearms.Revolver.Thing.Name));

        victim.Get<AIFireWeaponsSystemBrain>().searchWeaponsPickupsOnLevelIfNoWeaponsAvailable = false;
        victim.Get<AINavMesh>().walkSpeed = 0;
        victim.Transform.Position = who.Transform.Position + new Vector3(0, 0, 9);
        RunUntil(() => weapons.isUsingWeapons(), 6);
        weapons.dropWeapon();
        Assert.False(weapons.checkIfWeaponIsAvailable(Firearms.Revolver.Thing.Name));
        RunUntil(() => weapons.checkIfWeaponIsAvailable(Firearms.Revolver.Thing.Name), 12);
    }

    [Fact]
    public void Sparks_come_in_rows_out_of_a_raised_hand_which_sinks_when_nobody_is_left()
    {
        var powers = Gunman(Fighter.Sparks).Get<otherPowers>();
        RunUntil(() => powers.isAimingPower(), 4);
        Assert.Equal(0, powers.lastAmountOfFiredProjectiles);
        Run(8);
        Assert.InRange(powers.lastAmountOfFiredProjectiles, 5, 25);
        applyDamage.killCharacter(prey);
        Run(1);
        Assert.False(powers.isAimingPower() || powers.shooting);
    }
}
