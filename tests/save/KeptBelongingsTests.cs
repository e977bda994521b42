/*
 * Checks that what a player carries, wears, has loaded and holds in his hands is the same after a
 * save and a load. Most tests bring him into some state, make sure that Everything, a text of his
 * belongings, really shows it, and leave the comparison to FindsAllAgain from KeptGame. The others
 * call SaveIn and Load themselves, because what they look for lies in the world or changes on
 * purpose: a thrown axe, a crate, a damaged file. Settle or Run has to follow what takes time,
 * such as a change of weapon.
 */
namespace HollowHunt.Tests;

/// <summary>A player with a bag, in which all his weapons lie.</summary>
public class KeptBelongingsTests : KeptGame
{
    protected override Capability[] Abilities => [new HollowHunt.Belongings(), new Carrying(), new FireWeapons(), new HollowHunt.Looks(),
        new MeleeWeapons(), new SavedGames()];

    /// <summary>
    /// The text that gets compared. A property of an item that is missing from it can be lost in a
    /// save without a test noticing.
    /// </summary>
    protected override string Everything => Carried;

    [Fact]
    public void Guns_are_as_full_and_as_fitted_as_they_were_and_the_rifle_is_in_the_hands_again()
    {
        Take("Rifle", "Pistol", "Revolver", "Apple", "Medkit");
        Bag.mainInventoryQuickAccessSlotsSystem.setOnQuickSlotsCurrentObjectDirectly(Bag.getPlayerInventoryInfoByName("Medkit"), 7);
        Bag.tryToPickUpObjectByName("Apple", 12);
        foreach (string name in (string[])["Grenade Launcher", "Drum Magazine"]) Fit("Rifle", name);
        Bank.addInventoryObjectByName("Beans", 3);
        // Put straight into the list of the bank with a wear of its own, so that the durability of
        // stored things is tested along with their number.
        Bank.bankInventoryList.Add(new(Bag.getInventoryInfoByName("Fire Axe")) { amount = 1, durabilityAmount = 25 });
        Guns.getWeaponSystemByName("Pistol").useAmmo(11);
        Guns.getWeaponSystemByName("Pistol").mainDurabilityInfo.addOrRemoveDurabilityAmountToObjectByName(-30, false);
        Guns.getWeaponSystemByName("Rifle").setCurrentProjectilesInMagazine(47);
        Guns.getWeaponSystemByName("Rifle").getAndUpdateAmmo(33);
        // Launchers have a weaponSystem of their own, apart from the rifle's, so their shot is
        // counted separately.
        Scenes.FindAll<weaponSystem>().ForEach(launcher => launcher.useAmmo(1));
        Choose("Rifle");
        Take("Breastplate");
        PutOn("Breastplate");
        // Makes sure that the state was reached. Otherwise two texts that both lack the rifle
        // would pass as equal.
        Assert.Contains("In his hands: Rifle", Everything);
        Assert.Contains("Protection 25", Everything);
        FindsAllAgain();
    }

    [Fact]
    public void A_shield_on_the_arm_is_there_again()
    {
        // Asks anew at each call, because a load builds new objects and a shield remembered from
        // before would be the old one.
        static string Hangs() => Blades.currentShieldGrabbedInfo.shieldStored.Transform.Parent.SceneObject.Name;

        Take("Round Shield");
        PutOn("Round Shield");
        Settle();
        Assert.Equal("Grip", Hangs());
        FindsAllAgain();
        Assert.Equal("Grip", Hangs());
    }

    [Fact]
    public void A_pair_comes_back_into_both_hands()
    {
        Take("Revolver", "Fire Axe");
        Guns.getWeaponSystemByName("Revolver").setCurrentProjectilesInMagazine(2);
        Choose("Pistol");
        // With the pistol drawn, this key takes the revolver into the other hand. Its two rounds
        // tell whether both weapons come back as themselves.
        Tap(KeyCode.Backslash);
        Settle();
        Assert.Contains("In his hands: Pistol and Revolver", Everything);
        FindsAllAgain();
    }

    [Theory, InlineData("Fire Axe", false), InlineData("Fire Axe", true), InlineData("Pistol", true)]
    public void What_is_dropped_stays_away_and_the_hands_hold_what_they_held(string weapon, bool isPutAway)
    {
        Take("Rifle", "Fire Axe");
        Bag.dropEquipByName("Rifle", 1, true, false);
        Settle();
        Choose("Fire Axe");
        // A fresh axe has 150, so 40 less leaves the 110 looked for below. It is worn while it is
        // held, before the row's weapon is chosen.
        WearDown("Fire Axe", 40);
        Choose(weapon);
        if (isPutAway) DrawOrPutAway();
        Assert.Contains("In his hands: " + (isPutAway ? "nothing" : weapon), Everything);
        Assert.Contains("Fire Axe 1 worn to 110", Everything);
        Assert.DoesNotContain("Rifle", Everything);
        FindsAllAgain();

        // Empty hands say nothing of what was put away. Drawing once after the load shows that the
        // choice itself was kept.
        if (isPutAway) DrawOrPutAway();
        Assert.Equal(weapon, InHands);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_thrown_axe_is_found_again_once_and_as_worn_as_it_was(bool ownerDies)
    {
        // The worn state of each axe that lies free in the world. Axes with a kinematic body, or
        // with none, are left out.
        static List<float> Loose() => Scenes.FindAll<pickUpObject>()
            .FindAll(thing => thing.getPickupObjectName() == "Fire Axe" && thing.mainRigidbody is { IsKinematic: false })
            .ConvertAll(thing => thing.inventoryObjectManager.inventoryObjectInfo.durabilityAmount);

        // Noted before he takes one, so that an axe that belongs to the place doesn't count as the
        // thrown one.
        var before = Loose();
        Take("Fire Axe");
        Choose("Fire Axe");
        WearDown("Fire Axe", 40);
        Tap(KeyCode.Mouse2, .7f);
        // The key is held for 0.7 seconds and the throw begins a little later. Saving earlier
        // would catch the axe still in his hand.
        RunUntil(Player.mainGrabbedObjectMeleeAttackSystem.isObjectThrownTravellingToTarget, 1);
        Run(.5f);
        if (ownerDies)
        {
            Player.mainHealth.killCharacter();
            RunUntil(() => !Player.mainPlayerController.isDead);
        }
        SaveIn(1);
        Load(1);
        // If he lives, the axe counts as his and no further one may lie about. If he died, it
        // stays in the world with its 110, behind those that were there before.
        Assert.Equal(ownerDies ? [.. before, 110] : before, Loose());
        Assert.Equal(!ownerDies, Everything.Contains("Fire Axe 1 worn to 110 on him"));
    }

    [Theory, InlineData("Rifle", "Fire Axe"), InlineData("Fire Axe", "Rifle"), InlineData("Fire Axe", "Cleaver"), InlineData("Rifle", "Pistol")]
    public void Who_was_just_changing_his_weapon_has_the_one_before(string before, string next)
    {
        Take("Rifle", "Fire Axe", "Cleaver");
        Choose(before);
        Bag.checkQuickAccessSlotToSelectByName(next);
        // Long enough for the change to begin and too short for it to end, so the save falls in
        // the middle. The rows go through the pairs of gun and blade.
        Run(.2f);
        SaveIn(1);
        Load(1);
        Assert.Equal(before, InHands);
    }

    [Fact]
    public void A_crate_that_he_holds_while_he_saves_lies_at_his_feet_and_there_is_one_of_it()
    {
        static List<pickUpObject> Crates() => Scenes.FindAll<pickUpObject>().FindAll(thing => thing.getPickupObjectName() == "Crate");
        static float Away() => Crates().Min(crate => Vector3.Distance(crate.Transform.Position, Player.Transform.Position));

        Play("at 0 0 -3 180\nwait .5");
        // One metre before him, as he stands at z = -3 and is turned by 180 degrees.
        var crate = inventoryListManager.Instance.spawnInventoryObjectByName("Crate", 1, new(0, .3f, -4), Quaternion.Identity);
        Run(1);
        int all = Crates().Count;
        Player.mainGrabObjects.grabCurrenObject(crate);
        Run(1.5f);
        Assert.True(Player.mainGrabObjects.carryingPhysicalObject);
        // The second round saves a crate that no longer is in his hands. One that was written both
        // as held and as lying would add up here.
        for (int time = 0; time < 2; time++)
        {
            SaveIn(1);
            Load(1);
            Assert.Equal(all, Crates().Count);
            Assert.InRange(Away(), 0, 1.5f);
        }
    }

    /// <summary>A bank that was emptied stays empty; what is damaged or was never saved begins as in a new game, and the rest is there.</summary>
    [Fact]
    public void A_damaged_part_loses_only_itself_and_older_games_go_on()
    {
        // Taken before anything changes. Parts that can't be read have to fall back to just this.
        string newGame = Everything;
        Take("Medkit");
        Bank.addInventoryObjectByName("Beans", 3);
        SaveIn(0);
        Bank.removeObjectAmountFromInventory("Beans", 3);
        Bank.inventoryListManagerList.Add(new() { inventoryObjectName = "Rag", amount = 1 });
        Guns.getWeaponSystemByName("Pistol").useAmmo(11);
        string before = Everything;
        SaveIn(1);
        Load(1);
        Assert.Equal(before, Everything);

        // Spoils one part of slot 1 and leaves the others whole.
        File.WriteAllText(UserFolders.Data + "/Save/Player Inventory 3-01.txt", "broken");
        Load(1);
        AssertLogged("Player Inventory");
        // The bag is that of a new game, yet the pistol keeps its 15 - 11 = 4 rounds, as these are
        // saved in another part.
        Assert.Equal(newGame.Replace("15/60", "4/60"), Everything);

        // Leaves the slots with no more than their Save State, like a game saved before the other
        // parts existed.
        foreach (string file in Directory.GetFiles(UserFolders.Data + "/Save", "*.txt"))
            if (!file.Contains("Save State")) File.Delete(file);
        Load(0);
        Assert.Equal(newGame, Everything);
    }

    [Fact]
    public void Whoever_uses_the_log_has_his_slots_before_him()
    {
        var log = Scenes.Find<SavedGamesLog>().Transform;
        // Worked out in the space of the log: 0.8 before it and 0.75 lower, with the same turn, so
        // that he faces it. The camera is turned as well because it has a rotation of its own.
        Player.Transform.SetPose(log.ToWorldPoint(new(0, -.75f, -.8f)), log.Rotation);
        Player.mainPlayerController.playerCameraGameObject.Transform.Rotation = log.Rotation;
        // The second round shows that closing leaves the log usable.
        for (int time = 0; time < 2; time++)
        {
            Run(.5f);
            Tap(KeyCode.E);
            Assert.True(Player.Get<SavedGamesMenu>().menuPanelOpened);
            Tap(KeyCode.F5);
            Assert.False(Player.Get<SavedGamesMenu>().menuPanelOpened);
        }
    }
}
