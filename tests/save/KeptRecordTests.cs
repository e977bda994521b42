/*
 * Calls the savers of bag and bank directly, with a file of its own, and looks at the records they
 * leave. Keeper makes a player with a bag and a saver. The tests pass slot and player numbers to
 * saveGame and loadGame, then read the file through Slots or look at what the saver has loaded.
 */
namespace HollowHunt.Tests;

/// <summary>Whose things are found in which slot.</summary>
public class KeptRecordTests : SceneTest
{
    static readonly string file = UserFolders.Data + "/Things.txt";

    /// <summary>
    /// Reads the file at each use, so it shows what was written and not what a saver remembers.
    /// </summary>
    static List<persistanceInventoryListBySaveSlotInfo> Slots => Records.Load<List<persistanceInventoryListBySaveSlotInfo>>(file);

    /// <summary>
    /// Each name becomes one thing of amount 1. Without names the bag is empty, as for a player
    /// about to load.
    /// </summary>
    static savePlayerInventoryInfo Keeper(params string[] things)
    {
        inventoryManager bag = new() { inventoryEnabled = true, inventorySlotAmount = 4 };
        bag.inventoryList.AddRange(things.Select(name => new inventoryInfo { Name = name, amount = 1 }));
        savePlayerInventoryInfo keeper = new() { mainInventoryManager = bag };
        Add(new("Player") { bag, keeper });
        return keeper;
    }

    [Fact]
    public void What_was_chosen_at_home_goes_into_one_new_game_whoever_chose_it()
    {
        Keeper("Rag").saveGame(3, 1, file, false, false);
        var home = Keeper("Lamp");
        home.gameSavedOnHomeMenu = true;
        // Saved as player 9 and loaded below as player 1: the home choice has to be found by its
        // number 7 alone.
        home.saveGame(7, 9, file, false, false);

        var game = Keeper();
        game.saveNumberToIgnoreSaveLoadInfo = 7;
        game.loadGame(7, 1, file, false);
        Assert.Equal(("Lamp", true),
            (Assert.Single(game.mainInventoryManager.getCurrentInventoryListManagerList()).Name, game.mainInventoryManager.isLoadingGame));
        // Loading used up the home record, and the ordinary save in slot 3 is left alone.
        Assert.Equal(3, Assert.Single(Slots).saveNumber);

        var next = Keeper();
        next.saveNumberToIgnoreSaveLoadInfo = 7;
        next.loadGame(7, 1, file, false);
        // The second game with the same number gets nothing, as the choice was already taken.
        Assert.Equal((0, false), (next.persistanceInfoList.Count, next.mainInventoryManager.isLoadingGame));
    }

    [Fact]
    public void All_players_have_the_same_bank_and_each_his_own_bag()
    {
        inventoryBankManager bank = new() { saveCurrentBankInventoryToSaveFile = true };
        saveInventoryBankInfo keeper = new() { mainInventoryBankManager = bank };
        Add(new("Bank") { bank, keeper });
        foreach (int player in (int[])[1, 2])
        {
            bank.bankInventoryList.Add(new() { Name = $"Coin {player}", amount = player });
            // Both rounds save the same bank, first with one coin and then with two. The file must
            // end with one record, under player 1, holding both.
            keeper.saveGame(0, player, file, false, false);
        }
        var kept = Assert.Single(Assert.Single(Slots).playerInventoryList);
        Assert.Equal((1, "Coin 1, Coin 2"), (kept.playerID, string.Join(", ", kept.inventoryObjectList.Select(thing => thing.Name))));
        // The refusal is tried first, while the loaded list is still empty.
        foreach (bool loads in (bool[])[false, true])
        {
            bank.loadCurrentBankInventoryFromSaveFile = loads;
            keeper.loadGame(0, 2, file, false);
            Assert.Equal(loads ? 2 : 0, bank.inventoryListManagerList.Count);
        }

        // Removes the bank's record, so that the bags begin with no slots.
        File.Delete(file);
        var (ada, ben) = (Keeper("Axe"), Keeper("Bow"));
        // Ada saves twice, and her second save must replace the first: two records, not three.
        foreach (var (who, id) in new[] { (ada, 1), (ben, 2), (ada, 1) }) who.saveGame(0, id, file, false, false);
        // The number decides and not the object: asking for player 2, Ada's saver finds the bow.
        ada.loadGame(0, 2, file, false);
        Assert.Equal((2, "Bow"), (Assert.Single(Slots).playerInventoryList.Count, Assert.Single(ada.persistanceInfoList).Name));
    }
}
