/*
 * Uses the bag and its menu in a complete yard, set up once per test by the constructor. The tests
 * cover the filter by kind with the close view of a single thing, a list long enough to need
 * scrolling, and a chest whose user dies. Most steps are followed by a short run, since the menus
 * catch up over frames.
 */
namespace HollowHunt.Tests;

/// <summary>The bag of the Yard, as a player finds it.</summary>
public class OwnBagTests : SceneTest
{
    /// <summary>
    /// Serves both as the number of extra kinds added to the list and as the space the bag needs
    /// for them.
    /// </summary>
    const int Many = 500;

    readonly inventoryManager bag;
    readonly BagMenu menu;

    public OwnBagTests()
    {
        foreach (var part in Yard.Build(new HollowHunt.Belongings(), new FireWeapons(), new Life(), new HollowHunt.Looks())) Add(part);
        // the list is read once
        Scenes.Find<inventoryListManager>().inventoryCategoryInfoList[0].inventoryList.AddRange(Enumerable.Range(0, Many)
            .Select(i => new inventoryInfo { Name = $"Thing {i}", inventoryGameObject = new("Model"), inventoryObjectPrefab = Belongings.Template() }));
        // The extra kinds have to be in the list before this first run, in which the parts start.
        Run(.1f);
        bag = Scenes.Find<playerComponentsManager>().mainInventoryManager;
        // The menu is still closed, so a search among active objects alone would miss it.
        menu = Scenes.Find<BagMenu>(inactiveToo: true);
    }

    /// <summary>
    /// Names of the filled slots whose buttons are visible, in the order of the bag; a filter hides
    /// buttons but leaves the amounts alone.
    /// </summary>
    string Shown => string.Join(" ", bag.inventoryList.Where(s => s.amount > 0 && s.button.SceneObject.Active).Select(s => s.Name));

    [Fact]
    public void Kinds_of_things_are_shown_alone_and_one_thing_from_close_by()
    {
        foreach (string name in (string[])["Rag", "Apple", "Beans"]) bag.tryToPickUpObjectByName(name, 1);
        bag.openOrCloseInventory(true);
        Run(.1f);
        menu.ShowKind("Food");
        // The first thing of the chosen kind becomes the current one, which is why the drop below
        // takes the Apple.
        Assert.Equal(("Apple Beans", "Apple"), (Shown, bag.currentInventoryObject.Name));
        bag.dropAllUnitsObjectAtOnce();
        Assert.Equal("Beans", Shown);
        menu.ShowKind("Tools");
        // A kind without things must also clear the selection, or the details of the Beans would
        // stay on show.
        Assert.Equal(("", false, "", false), (Shown, bag.isCurrentObjectNotNull(), menu.weight.Text, menu.closer.Active));

        menu.ShowAllKinds();
        bag.getPressedButton(bag.inventoryList.Find(s => s.Name == "Beans").button);
        var before = bag.objectInCamera.Transform.LocalPosition;
        bag.examineCurrentObject(true);
        Run(2);
        Assert.True(bag.examineObjectPanel.Active);
        // Two seconds of looking closely mustn't make the model drift.
        Assert.Equal(before, bag.objectInCamera.Transform.LocalPosition);
        bag.openOrCloseInventory(false);
        // Closing the bag has to end the close view as well, though nobody ended it separately.
        Assert.Equal((false, false), (bag.examineObjectPanel.Active, bag.examiningObject));
    }

    [Fact]
    public void Hundreds_of_different_things_are_all_there_to_scroll_to()
    {
        // With the limit on, weight could stop the picking up long before the list is full.
        bag.checkWeightLimitToPickObjects = false;
        bag.amountPerSlot = 5;
        bag.addInventoryExtraSpace(Many);
        for (int i = 0; i < Many; i++) Assert.Equal(1, bag.tryToPickUpObjectByName($"Thing {i}", 1));

        bag.openOrCloseInventory(true);
        Run(.1f);
        // Zero is the lower end of the list, where the last filled slot has to be in view.
        bag.inventoryListScrollRect.VerticalPosition = 0;
        Run(.1f);
        var last = bag.inventoryList.FindLast(s => s.amount > 0).button.SceneObject.Get<Pane>();
        var list = bag.inventoryListScrollRect.SceneObject.Get<Pane>();
        // Splitting gives one piece more than there are things, because the text begins with the
        // separator: two things make three pieces.
        Assert.Equal((Many, true), (Shown.Split("Thing ").Length - 1, list.Contains(last.Middle)));
    }

    [Fact]
    public void Who_dies_before_an_open_chest_leaves_it_closed()
    {
        var chest = Scenes.Find<inventoryBankSystem>();
        // This is the panel of the chest and hides the field of the same name.
        var menu = bag.mainInventoryBankUISystem;
        var body = bag.playerControllerManager;
        body.Transform.Position = chest.Transform.ToWorldPoint(new(0, .1f, -1.2f));
        Run(.5f);
        bag.usingDevicesManager.useCurrentDevice(chest.SceneObject);
        Run(.5f);
        Assert.Equal((true, true), (menu.menuOpened, chest.usingInventoryBank));
        // Nobody closes the chest; the death alone has to release the panel, the chest and the
        // player.
        body.Get<health>().killCharacter();
        Run(.5f);
        Assert.Equal((false, false, false), (menu.menuOpened, chest.usingInventoryBank, body.usingDevice));
    }
}
