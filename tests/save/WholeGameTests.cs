/*
 * Changes a little of everything that a saved game keeps and checks that it comes back: from
 * several slots, in other places, in a changed game, after a kill and beside damaged files.
 * PlayAWhile makes the changes. Everything and Left then write the player and the world as lines
 * of text, which the tests compare before and after loading. Place builds the world and alters it
 * if isNextVersion or givesMore is set, which the tests do between StartAgain and Open.
 */
using System.Text.RegularExpressions;

namespace HollowHunt.Tests;

/// <summary>Somebody who has done a little of everything there is, and goes on from one saved game or another.</summary>
public class WholeGameTests : KeptGame
{
    /// <summary>The game has come out anew: lists are in another order, and something has come and something gone.</summary>
    bool isNextVersion;
    /// <summary>It has come out anew, and gives something more.</summary>
    bool givesMore;

    protected override Capability[] Abilities => [new HollowHunt.Belongings(), new Carrying(), new Crafting(), new FireWeapons(), new HollowHunt.Looks(),
        new MeleeWeapons(), new Missions(), new SavedGames()];

    protected override SceneObject[] Place()
    {
        var place = base.Place();
        // Parts without a hub give null, which the ?. lets pass; the hub wanted is the one that
        // has a weapons manager.
        var who = place.Select(part => part.GetBelow<playerComponentsManager>()).First(hub => hub?.mainPlayerWeaponsManager != null);
        // The ore is added for the bag, the shop and the chest alike, so the test can see for each
        // of the three whether it is given, and given once.
        if (givesMore)
            foreach (var list in (List<inventoryListElement>[])
                [
                    who.mainInventoryManager.inventoryListManagerList,
                    place.Select(part => part.GetBelow<vendorSystem>()).First(shop => shop != null).inventoryListManagerList,
                    place.SelectMany(part => part.GetAllBelow<inventoryBankSystem>()).First(bank => bank.Name == "Chest").inventoryListManagerList,
                ]) list.Add(new() { Name = "Iron Ore", inventoryObjectName = "Iron Ore", amount = 2 });
        if (!isNextVersion) return place;

        // Turning the lists round makes whatever is looked up by its old index land on the wrong
        // entry. Only what is found by a name or an id comes back right.
        who.Get<playerOptionsEditorSystem>().optionInfoList.Reverse();
        who.mainPlayerStatsSystem.statInfoList.Reverse();
        // Put in front, so that it shifts the index of the stats behind it. Everything leaves it
        // out, as the older game has nothing to compare it with.
        who.mainPlayerStatsSystem.statInfoList.Insert(0, new() { Name = "New", currentValue = 5 });
        who.mainPlayerSkillsSystem.skillCategoryInfoList.Reverse();
        foreach (var tree in who.mainPlayerSkillsSystem.skillCategoryInfoList) tree.skillInfoList.Reverse();
        who.mainPlayerWeaponsManager.weaponsList.Reverse();
        var goods = who.Transform.Parent.SceneObject.GetBelow<inventoryListManager>().inventoryCategoryInfoList;
        goods.Reverse();
        foreach (var kind in goods)
        {
            kind.inventoryList.Reverse();
            // PlayAWhile takes Coal, so the saved game holds something that this version doesn't
            // know.
            kind.inventoryList.RemoveAll(thing => thing.Name == "Coal");
        }
        foreach (var errand in place.SelectMany(part => part.GetAllBelow<objectiveEventSystem>())) errand.objectiveInfoList.Reverse();
        return place;
    }

    static objectiveEventSystem Errand(string name) => Scenes.FindAll<objectiveEventSystem>().Find(errand => errand.generalObjectiveName == name);
    static inventoryBankSystem Own(string name) => Scenes.FindAll<inventoryBankSystem>().Find(bank => bank.Name == name && bank.useInventoryFromThisBank);
    /// <summary>
    /// Of the cleavers in the scene, this is the one whose body moves freely. If there is none, the
    /// null reference fails the test.
    /// </summary>
    static Vector3 Dropped => Scenes.FindAll<pickUpObject>()
        .Find(thing => thing.getPickupObjectName() == "Cleaver" && thing.mainRigidbody is { IsKinematic: false })
        .Transform.Position;
    static vendorSystem Shop => Scenes.Find<vendorSystem>();
    static List<playerOptionsEditorSystem.optionInfo> Options => Scenes.Find<playerOptionsEditorSystem>().optionInfoList;
    static characterCustomizationManager Looks => Player.Get<characterCustomizationBlendshapesHelper>().mainCharacterCustomizationManager;

    /// <summary>
    /// One line for each kind of thing, with its name before the first colon, because Parts cuts
    /// the names out there. What is added here also needs a step in PlayAWhile, or the first test
    /// finds a line that never changed.
    /// </summary>
    protected override string Everything => string.Join('\n', Carried,
        "Stats: " + Listed(Player.mainPlayerStatsSystem.statInfoList.FindAll(stat => stat.Name != "New"), stat => $"{stat.Name} {stat.currentValue}"),
        "Level: " + $"{Player.mainPlayerExperienceSystem.currentLevel} {Player.mainPlayerExperienceSystem.totalExperiencePoints}",
        "Skills: " + Listed(Player.mainPlayerSkillsSystem.skillCategoryInfoList.SelectMany(tree => tree.skillInfoList),
            skill => $"{skill.Name} {skill.skillUnlocked} {skill.skillActive} {skill.currentSkillLevel}"),
        "Jumps: " + Player.mainPlayerController.jumpPower,
        "Errands: " + Listed(Player.mainObjectiveLogSystem.objectiveSlotInfoList, slot => $"{slot.objectiveName} accepted {slot.missionAccepted} at it "
            + $"{slot.missionInProcess} done {slot.missionComplete} paid {slot.rewardObtained} steps "
            + Listed(slot.objectiveEventManager.objectiveInfoList.FindAll(step => step.subObjectiveComplete), step => step.Name)),
        "Talks: " + Listed(Scenes.FindAll<dialogContentSystem>(), talk => $"{talk.dialogContentID} {talk.currentDialogIndex}"),
        "Stations: " + Listed(Player.mainTravelStationUISystem.foundTravelStationInfoList, one => $"{one.sceneNumberToLoad} {one.levelManagerIDToLoad}"),
        "Options: " + Listed(Options, row => $"{row.Name} {row.currentToggleValue}"),
        "Looks: " + Listed(Looks.currentAccessoriesList, name => name) + " " + Looks.getBlendShapeValue("Belly", 100),
        "Shop: " + Told(Shop.vendorInventoryList) + " for " + Listed(Shop.vendorInventoryList, thing => $"{thing.Name} {thing.vendorPrice} {thing.sellPrice}"));

    /// <summary>
    /// What stays behind in the current scene. " (inventory)" is cut out so that a thing compares
    /// equal whether or not its object's name has that addition, and positions are rounded to a
    /// tenth so that tiny shifts don't count. The last line has no colon, so Parts would give it
    /// whole.
    /// </summary>
    protected override string Left => $"Chest: {Told(Own("Chest").bankInventoryList)}\nFurnace: {Told(Own("Furnace").bankInventoryList)}\nAbout: "
        + Listed(Scenes.FindAll<pickUpObject>(), thing => $"{thing.Name} {thing.amount} {thing.inventoryObjectManager?.inventoryObjectInfo.durabilityAmount}")
            .Replace(" (inventory)", "")
        + Listed(Scenes.FindAll<dropPickUpSystem>(), full => full.Name)
        + "\nPut up: " + Listed(Scenes.FindAll<craftedObjectPlacedHelper>().FindAll(thing => thing.objectPlaced),
            thing => $"{thing.objectName} {thing.Transform.Position.X:0.0} {thing.Transform.Position.Z:0.0} {thing.GetBelow<Light>() != null}")
        + $"\nfuses {Scenes.Find<useInventoryObject>().numberOfObjectsUsed}"
        + $" treasure {Scenes.Find<chestSystem>().opened} {Scenes.Find<chestSystem>().objectsParent.GetAllBelow<pickUpObject>().Count}"
        + $" strongbox {Box.Tag} {Box.Transform.Find("Door").LocalRotation.Y:0.00}";

    static StrongBox Box => Scenes.Find<StrongBox>();

    /// <summary>
    /// Sorted by the finished text, so two games with the same things in another order give the
    /// same line. The test with reversed lists rests on this.
    /// </summary>
    static string Listed<T>(IEnumerable<T> all, Func<T, string> tell) => string.Join(", ", all.Select(tell).Order());

    /// <summary>In which parts two games are the same, and in which they aren't.</summary>
    static string Same(string one, string other) => Parts(one, other, areSame: true);
    static string Differing(string one, string other) => Parts(one, other, areSame: false);

    /// <summary>
    /// Lines are paired by their position, so both texts need the same lines in the same order. The
    /// condition reads as (First == Second) == areSame: with "Shop: Medkit 2" and "Shop: Medkit 4"
    /// the inner part is false, so Differing names "Shop" and Same leaves it out.
    /// </summary>
    static string Parts(string one, string other, bool areSame) => string.Join(", ",
        one.Split('\n').Zip(other.Split('\n')).Where(pair => pair.First == pair.Second == areSame).Select(pair => pair.First.Split(':')[0]));

    /// <summary>
    /// Expects a new game, and has to change each line that Everything and Left write, for an
    /// unchanged line couldn't show whether it was saved. It ends with Settle, so that things are
    /// at rest before they are compared.
    /// </summary>
    void PlayAWhile()
    {
        // a lamp that a generator feeds, and he is about to put up another one
        foreach (var (thing, amount) in new[] { ("Work Lamp", 2), ("Generator", 1) }) Bag.tryToPickUpObjectByName(thing, amount);
        Play("""
            key F10
            wait .5
            at -5 0 20 90
            wait .5
            key Mouse0
            wait .5
            key Tab
            at -5 0 22 90
            wait .5
            key Mouse0
            wait .5
            at -3 0 22 90
            look -.7 .25 22
            wait .3
            key K
            wait .3
            at -3 0 20 90
            look -.7 .25 20
            wait .3
            key K
            wait .3
            """);
        // Just one lamp is up, as the second is still to be placed. If the keys above went wrong,
        // it shows here and not in some later comparison.
        Assert.Single(Scenes.FindAll<craftedObjectPlacedHelper>(), thing => thing.objectPlaced && thing.GetBelow<Light>() != null);

        Take("Rifle", "Fire Axe", "Cleaver", "Apple", "Medkit", "Breastplate", "Coal");
        PutOn("Breastplate");
        Fit("Rifle", "Drum Magazine");
        // Ammunition and wear change by different amounts on different weapons, so mixing up two
        // weapons while loading would show.
        Guns.getWeaponSystemByName("Pistol").useAmmo(3);
        Guns.getWeaponSystemByName("Pistol").mainDurabilityInfo.addOrRemoveDurabilityAmountToObjectByName(-30, false);
        Guns.getWeaponSystemByName("Rifle").setCurrentProjectilesInMagazine(17);
        // The axe is chosen to be worn down and the rifle after it, so the rifle is the last one
        // chosen when the game is saved.
        Choose("Fire Axe");
        WearDown("Fire Axe", 40);
        Choose("Rifle");
        Bank.addInventoryObjectByName("Beans", 3);
        // ToArray makes a copy to walk through while things are removed from the list. An emptied
        // chest must come back empty and not with what it held at first.
        foreach (var thing in Own("Chest").bankInventoryList.ToArray()) Own("Chest").removeObjectAmountFromInventory(thing.Name, thing.amount);
        Own("Furnace").addInventoryObjectByName("Iron Ore", 4);

        // he takes one thing and drops another, takes the money that lies about and breaks a jar
        Scenes.FindAll<pickUpObject>().Find(thing => thing.getPickupObjectName() == "Medkit").removePickupFromLevel();
        Bag.dropEquipByName("Cleaver", 1, true, false);
        // The money is the pickup that has no inventoryObjectManager.
        Scenes.FindAll<pickUpObject>().Find(thing => thing.inventoryObjectManager == null).removePickupFromLevel();
        Scenes.FindAll<dropPickUpSystem>().Find(full => full.Name == "Jar").SceneObject.Destroy();

        Scenes.Find<useInventoryObject>().useSingleObjectExternallyByName("Fuse");
        // The key goes into the bag before the box is used, and the check below makes sure that
        // the box has given its contents.
        Bag.tryToPickUpObjectByName("Iron Key", 1);
        Box.setCurrentUser(Player.SceneObject);
        Box.activateDevice();
        Assert.True(Box.gives.objectObtained);
        Scenes.Find<chestSystem>().openOrCloseChest();
        // With one thing taken out, it isn't enough for the chest to come back open: the number of
        // things in it has to be right too.
        Scenes.Find<chestSystem>().objectsParent.GetBelow<pickUpObject>().removePickupFromLevel();

        // The money comes first, as the two medkits have to be paid for.
        Player.mainCurrencySystem.increaseTotalMoneyAmount(200);
        var shop = Player.mainVendorUISystem;
        shop.setCurrentInventoryBankSystem(Scenes.FindAll<inventoryBankSystem>().Find(bank => bank.useAsVendorSystem).SceneObject);
        shop.openOrCloseVendorMenu(true);
        for (int i = 0; i < 2; i++)
        {
            // The index is looked up for each purchase, since buying may change the list.
            shop.setObjectInfo(shop.vendorInventoryList.FindIndex(thing => thing.Name == "Medkit"));
            shop.confirmBuyObject();
        }
        shop.openOrCloseVendorMenu(false);

        Player.mainPlayerExperienceSystem.getExperienceAmount(300);
        var skills = Player.mainPlayerSkillsSystem;
        // This call gives the price, and the next one takes it off the player's points. With only
        // the first, the skill would cost nothing.
        int price = skills.useSkillPoints(skills.getCategoryIndex("Agility"), skills.getSkillIndex("Strong legs"), 1, false);
        Player.mainPlayerExperienceSystem.useSkillPoints(price);

        // The errands are left in different states: one counted up three times, one with three
        // lamps reported, one only put into the log, and one with the first of its lamps done.
        Errand("Skittles").startObjective();
        for (int i = 0; i < 3; i++) Errand("Skittles").increaseObjectiveCounter();
        Errand("Before it gets dark").startObjective();
        for (int i = 1; i <= 3; i++) Errand("Before it gets dark").addSubObjectiveComplete($"Lamp {i}");
        Errand("The last house").setCurrentPlayer(Player.SceneObject);
        Errand("The last house").addObjectiveToPlayerLogMenu();
        Errand("Three lamps").startObjective();
        Errand("Three lamps").addSubObjectiveComplete("Lamp 1");
        Scenes.FindAll<dialogContentSystem>().Find(talk => talk.dialogContentID == 2).setCompleteDialogIndex(1);

        Player.mainTravelStationUISystem.foundTravelStationInfoList.Add(new() { sceneNumberToLoad = 1, levelManagerIDToLoad = 7 });
        // Switched by the toggle, as a player would do it, whereas Everything reads
        // currentToggleValue.
        Options.Find(row => row.Name == "Keys").toggle.IsOn = false;
        Looks.setBlendShapeValue("Belly", 40, false, 100);
        Settle();
    }

    [Fact]
    public void All_that_was_done_is_found_again()
    {
        string newGame = Everything + Left;
        PlayAWhile();
        // No line may be the same as in a new game, or finding it again later would prove nothing.
        Assert.Equal("", string.Join(", ", (Everything + Left).Split('\n').Intersect(newGame.Split('\n'))));
        var cleaver = Dropped;
        FindsAllAgain();
        // A loose body may shift a little as it comes to rest, so a tenth is allowed.
        Assert.True(Vector3.Distance(cleaver, Dropped) < .1f, $"{cleaver} {Dropped}");
        // other places remember as well, whichever slot the game is in by now
        string left = Left;
        TravelTo(1);
        Own("Chest").removeObjectAmountFromInventory("Beans", 5);
        string there = Left;
        // Saved and loaded in the other place, with its chest changed. The first place must still
        // be as he left it when he travels back, although the save was made elsewhere.
        SaveIn(0);
        Load(0);
        Assert.Equal(there, Left);
        TravelTo(0);
        Assert.Equal(left, Left);
    }

    [Fact]
    public void Whoever_saves_over_his_work_goes_on_with_it_and_has_what_he_was_about_to_put_up()
    {
        // The bars and the plank are for the cleaver, and the crate is what he is about to put up.
        foreach (var (thing, amount) in new[] { ("Iron Bar", 2), ("Plank", 1), ("Crate", 1) }) Bag.tryToPickUpObjectByName(thing, amount);
        Play("""
            at 0 0 20 0
            key Insert
            wait .6
            click "Weapons"
            wait .2
            click "Cleaver"
            wait .2
            click "Make it"
            wait .5
            key Insert
            wait .4
            key F10
            wait .4
            """);
        // Makes sure that the save falls into the midst of both: something is being made and
        // something is being placed.
        Assert.True(Player.mainCraftingSystem is { IsPlacing: true } && Player.mainCraftingSystem.anyObjectToCraftInTimeActive());
        SaveIn(1);
        Load(1);
        Assert.False(Player.mainCraftingSystem.IsPlacing);
        // Time for the cleaver to be finished after loading.
        Run(6);
        string[] names = ["Cleaver", "Iron Bar", "Plank", "Crate"];
        // The cleaver has used up two bars and the plank, and the crate is in the bag again. Max
        // counts a negative amount as none.
        Assert.Equal([1, 0, 0, 1], names.Select(name => Math.Max(0, Bag.getInventoryObjectAmountByName(name))));
    }

    [Fact]
    public void Two_games_know_nothing_of_each_other_and_a_new_one_knows_nothing_of_them()
    {
        string newGame = Everything + Left;
        PlayAWhile();
        string first = Everything + Left;
        SaveIn(0);
        // From here on the second game differs from the first in chest, bag, errand and money, so
        // a mix of the two slots would show in several lines.
        Own("Chest").addInventoryObjectByName("Rag", 2);
        Bag.removeObjectAmountFromInventoryByName("Medkit", 2);
        Errand("Three lamps").addSubObjectiveComplete("Lamp 2");
        Player.mainCurrencySystem.useMoney(30);
        string second = Everything + Left;
        SaveIn(1);

        Load(0);
        Assert.Equal(first, Everything + Left);
        Load(1);
        Assert.Equal(second, Everything + Left);
        (Saves.currentButtonIndex, Saves.canDelete) = (0, true);
        // Deletes the game in slot 0, which the index above has chosen; slot 1 has to stay as it
        // is.
        Saves.deleteGame();
        Load(1);
        Assert.Equal(second, Everything + Left);
        // Slot 1 was loaded just before, so whatever was left over from it would differ from a new
        // game.
        Load(0); // nothing is in it any more
        Assert.Equal(newGame, Everything + Left);
        Load(1);
        Assert.Equal(second, Everything + Left);
    }

    [Fact]
    public void A_newer_version_of_the_game_finds_it_all_but_for_what_it_no_longer_has()
    {
        PlayAWhile();
        // The new version has no Coal, so it is cut out of what is expected: "Apple 1, Coal 1,
        // Medkit 2" becomes "Apple 1, Medkit 2". The pattern needs the comma in front, so Coal
        // must not come first in its list.
        string before = Regex.Replace(Everything + Left, @", Coal [\d ]+", "");
        SaveIn(1);
        StartAgain();
        isNextVersion = true;
        Open();
        Load(1);
        Assert.Equal(before, Everything + Left);
    }

    [Fact]
    public void What_a_newer_version_gives_in_addition_is_found_once()
    {
        // Adds up all stacks in the bag, the shop and the chest, in this order.
        static int[] Ore() => [.. ((List<inventoryInfo>[])[Bag.inventoryList, Shop.vendorInventoryList, Own("Chest").bankInventoryList])
            .Select(things => things.Where(thing => thing.Name == "Iron Ore").Sum(thing => thing.amount))];

        // Saved before there is any ore, so this game can't know of it.
        SaveIn(1);
        Assert.Equal([0, 0, 0], Ore());
        StartAgain();
        givesMore = true;
        Open();
        Load(1);
        Assert.Equal([2, 2, 2], Ore());
        Bag.removeObjectAmountFromInventoryByName("Iron Ore", 2);
        SaveIn(1);
        Load(1);
        // The ore from the bag is gone and isn't given a second time, while the shop and the chest
        // still have 2 and not 4.
        Assert.Equal([0, 2, 2], Ore());
    }

    [Fact]
    public void Whoever_kills_the_program_as_it_saves_has_the_old_game_or_the_new_one()
    {
        SaveIn(1);
        // The bytes of each file of the old game, by its path.
        var old = Contents();
        PlayAWhile();
        string before = Everything + Left;
        // After each kill the old files must be either all unchanged, byte for byte, or all
        // different; a number in between would be half of each game. loadFile runs first, so the
        // files are compared as they are once the saves have been read.
        KillAtAnyMomentOf(() => SaveIn(1), step: 4001, isNew =>
        {
            Saves.loadFile();
            Assert.Equal(isNew ? 0 : old.Count, old.Count(file => File.ReadAllBytes(file.Key).AsSpan().SequenceEqual(file.Value)));
        });
        StartAgain();
        Open();
        Load(1);
        Assert.Equal(before, Everything + Left);
    }

    [Fact]
    public void What_is_damaged_cut_or_foreign_is_set_aside_and_the_rest_is_there()
    {
        // The line break keeps Shop and Chest on lines of their own, which Parts needs to name
        // them singly.
        string newGame = Everything + "\n" + Left;
        PlayAWhile();
        string before = Everything + "\n" + Left;
        SaveIn(1);
        string Of(string category) => $"{Folder}{category} 3-01.txt";
        // Three kinds of damage: text that is no saved game, a file without its last 40 bytes, and
        // a sound file under the name of another category.
        File.WriteAllText(Of("Vendor"), "broken");
        File.WriteAllBytes(Of("Chests"), File.ReadAllBytes(Of("Chests"))[..^40]);
        File.Copy(Of("Player Stats"), Of("Player Missions"), true);
        Load(1);
        foreach (string category in (string[])["Vendor", "Chests", "Player Missions"]) AssertLogged($"{category} 3-01.txt.damaged1");
        Run(3);
        var told = Scenes.Find<DamagedFiles>();
        // Three files but two names, because the shop and the chests both come under "Other
        // things".
        Assert.Equal((true, "Missions, Other things"), (told.told.Active, told.lost.Text));
        // The same four parts must differ from what was saved and equal a new game, so they start
        // afresh and the others keep what was done. Chest and Furnace go together, as both were in
        // the Chests file.
        Assert.Equal("Errands, Shop, Chest, Furnace", Differing(before, Everything + "\n" + Left));
        Assert.Equal("Errands, Shop, Chest, Furnace", Same(newGame, Everything + "\n" + Left));
    }
}
