namespace HollowHunt.Tests;

/// <summary>Two places like the Yard, and a player with guns, blades and things in his bag.</summary>
public class KeptBelongingsTests : SceneTest
{
    const string Here = "Here", There = "There";

    public KeptBelongingsTests() => Open();

    static void Open()
    {
        foreach (string name in (string[])[Here, There])
            Scenes.BuildList.Add(new(name, () => Yard.Build(new HollowHunt.Belongings(), new Carrying(), new FireWeapons(), new HollowHunt.Looks(), new MeleeWeapons(), new SavedGames())));
        Scenes.Load(0);
        Run(.5f);
    }

    static playerComponentsManager Player => Scenes.Find<inventoryManager>().Get<playerComponentsManager>();
    static inventoryManager Bag => Player.mainInventoryManager;
    static playerWeaponsManager Guns => Player.mainPlayerWeaponsManager;
    static saveGameSystem Saves => Player.mainSaveGameSystem;
    static inventoryBankManager Bank => Scenes.Find<inventoryBankManager>();

    static bool IsStill => !Guns.currentWeaponIsMoving() && !Guns.weaponsAreMoving() && !Bag.mainInventoryQuickAccessSlotsSystem.changeOfWeaponsInProccess;

    /// <summary>Waits until whatever was in the hands is there again.</summary>
    static void Settle()
    {
        Run(.5f);
        RunUntil(() => IsStill, 8);
        Run(1.5f);
    }

    static string InHands => Guns.usingDualWeapon ? $"{Guns.currentRighWeaponName} and {Guns.currentLeftWeaponName}" : Guns.isPlayerCarringWeapon() ? Guns.currentWeaponName
        : Player.mainMeleeWeaponsGrabbedManager.characterIsCarryingWeapon() ? Player.mainMeleeWeaponsGrabbedManager.getCurrentWeaponName() : "nothing";

    /// <summary>All that he has, as he could tell it.</summary>
    static string Everything => string.Join('\n',
    [
        "Bag: " + string.Join(", ", Bag.inventoryList.Where(s => s.amount > 0).Select(s => $"{s.Name} {s.amount}{(s.isEquipped ? " on him" : "")}")),
        "At hand: " + string.Join(", ", Bag.mainInventoryQuickAccessSlotsSystem.quickAccessSlotInfoList.Select(s => s.secondarySlotActive ? $"{s.firstElementName}+{s.secondElementName}" : s.slotActive ? s.Name : "-")),
        "Guns: " + string.Join(", ", Guns.weaponsList.Where(w => w.weaponEnabled).Select(w => $"{w.getWeaponSystemName()} {w.weaponSystemManager.getCurrentAmmoText()} of {w.weaponSystemManager.getMagazineSize()}{Fitted(w)}")),
        "In his hands: " + InHands, "Chosen: " + Guns.currentWeaponName, "Bank: " + string.Join(", ", Bank.bankInventoryList.Select(s => $"{s.Name} {s.amount}")),
    ]);

    static string Fitted(IKWeaponSystem weapon) => string.Concat(weapon.getWeaponAttachmentSystem()?.attachmentInfoList.SelectMany(p => p.attachmentPlaceInfoList).Where(a => a.currentlyActive || a.attachmentActive)
        .Select(a => $" with {a.Name}{(a.attachmentGameObject.Get<weaponSystem>() is { } second ? " " + second.getCurrentAmmoText() : "")}") ?? []);

    static void Fit(string gun, string name)
    {
        var system = Guns.getIKWeaponSystem(gun).getWeaponAttachmentSystem();
        int place = system.attachmentInfoList.FindIndex(p => p.attachmentPlaceInfoList.Exists(a => a.Name == name));
        system.setAttachmentState(true, place, system.attachmentInfoList[place].attachmentPlaceInfoList.FindIndex(a => a.Name == name), name);
    }

    static void Take(params string[] names)
    {
        foreach (string name in names) Assert.Equal(1, Bag.tryToPickUpObjectByName(name, 1));
        Settle();
    }

    static void SaveIn(int slot)
    {
        Saves.startGameSystem();
        (Saves.currentButtonIndex, Saves.canSave) = (slot, true);
        Saves.saveGame();
    }

    static void Load(int slot)
    {
        Saves.loadGameBySlotIndex(slot);
        Settle();
    }

    /// <summary>In the same place, in another one and back, and after the program was started again.</summary>
    void FindsAllAgain()
    {
        string before = Everything;
        SaveIn(1);
        Assert.Equal(before, Everything);
        Load(1);
        Assert.Equal(before, Everything);

        foreach (int place in (int[])[1, 0])
        {
            Player.SceneObject.Add(new levelManagerIngame { sceneNumberToLoad = place });
            Scenes.Find<levelManagerIngame>().setCurrentPlayerAndActivateChangeOfLevel(Player.SceneObject);
            Settle();
            AssertLogged("No place to arrive at");
            Assert.Equal((place == 0 ? Here : There, before), (Scenes.Current.Name, Everything));
        }

        StartAgain();
        Open();
        Load(1);
        Assert.Equal(before, Everything);
    }

    [Fact]
    public void Guns_are_as_full_and_as_fitted_as_they_were_and_the_rifle_is_in_the_hands_again()
    {
        Take("Rifle", "Pistol", "Revolver", "Apple", "Medkit");
        Bag.mainInventoryQuickAccessSlotsSystem.setOnQuickSlotsCurrentObjectDirectly(Bag.getPlayerInventoryInfoByName("Medkit"), 7);
        Bag.tryToPickUpObjectByName("Apple", 12);
        foreach (string name in (string[])["Grenade Launcher", "Drum Magazine"]) Fit("Rifle", name);
        Bank.addInventoryObjectByName("Beans", 3);
        Guns.getWeaponSystemByName("Pistol").useAmmo(11);
        Guns.getWeaponSystemByName("Rifle").setCurrentProjectilesInMagazine(47);
        Guns.getWeaponSystemByName("Rifle").getAndUpdateAmmo(33);
        Scenes.FindAll<weaponSystem>().ForEach(launcher => launcher.useAmmo(1));
        Bag.checkQuickAccessSlotToSelectByName("Rifle");
        Settle();
        Assert.Contains("In his hands: Rifle", Everything);
        FindsAllAgain();
    }

    [Fact]
    public void A_pair_comes_back_into_both_hands()
    {
        Take("Revolver", "Fire Axe");
        Guns.getWeaponSystemByName("Revolver").setCurrentProjectilesInMagazine(2);
        Bag.checkQuickAccessSlotToSelectByName("Pistol");
        Settle();
        Tap(KeyCode.Backslash);
        Settle();
        Assert.Contains("In his hands: Pistol and Revolver", Everything);
        FindsAllAgain();
    }

    [Theory, InlineData("Fire Axe"), InlineData("nothing")]
    public void What_is_dropped_stays_away_and_the_hands_hold_what_they_held(string held)
    {
        Take("Rifle", "Fire Axe");
        Bag.dropEquipByName("Rifle", 1, true, false);
        Settle();
        Bag.checkQuickAccessSlotToSelectByName(held == "nothing" ? "Pistol" : held);
        Settle();
        if (held == "nothing") Tap(KeyCode.Tab);
        Settle();
        Assert.Contains("In his hands: " + held, Everything);
        Assert.DoesNotContain("Rifle", Everything);
        FindsAllAgain();
    }

    /// <summary>A bank that was emptied stays empty; what is damaged or was never saved begins as in a new game, and the rest is there.</summary>
    [Fact]
    public void A_damaged_part_loses_only_itself_and_older_games_go_on()
    {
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

        File.WriteAllText(UserFolders.Data + "/Save/Player Inventory 3-01.txt", "broken");
        Load(1);
        AssertLogged("Player Inventory");
        Assert.Equal(newGame.Replace("15/60", "4/60"), Everything);

        foreach (string file in Directory.GetFiles(UserFolders.Data + "/Save", "*.txt"))
            if (!file.Contains("Save State")) File.Delete(file);
        Load(0);
        Assert.Equal(newGame, Everything);
    }
}
