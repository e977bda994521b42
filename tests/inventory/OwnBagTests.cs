namespace HollowHunt.Tests;

/// <summary>The bag of the Yard, as a player finds it.</summary>
public class OwnBagTests : SceneTest
{
    readonly inventoryManager bag;
    readonly BagMenu menu;

    public OwnBagTests()
    {
        foreach (var part in Yard.Build(new HollowHunt.Belongings(), new FireWeapons(), new Life(), new HollowHunt.Looks())) Add(part);
        Run(.1f);
        bag = Scenes.Find<playerComponentsManager>().mainInventoryManager;
        menu = Scenes.Find<BagMenu>(inactiveToo: true);
    }

    string Shown => string.Join(" ", bag.inventoryList.Where(s => s.amount > 0 && s.button.SceneObject.Active).Select(s => s.Name));

    [Fact]
    public void Kinds_of_things_are_shown_alone_and_one_thing_from_close_by()
    {
        foreach (string name in (string[])["Rag", "Apple", "Beans"]) bag.tryToPickUpObjectByName(name, 1);
        bag.openOrCloseInventory(true);
        Run(.1f);
        menu.ShowKind("Food");
        Assert.Equal(("Apple Beans", "Apple"), (Shown, bag.currentInventoryObject.Name));
        bag.dropAllUnitsObjectAtOnce();
        Assert.Equal("Beans", Shown);
        menu.ShowKind("Tools");
        Assert.Equal(("", false, "", false), (Shown, bag.isCurrentObjectNotNull(), menu.weight.Text, menu.closer.Active));

        menu.ShowAllKinds();
        bag.getPressedButton(bag.inventoryList.Find(s => s.Name == "Beans").button);
        var before = bag.objectInCamera.Transform.LocalPosition;
        bag.examineCurrentObject(true);
        Run(2);
        Assert.True(bag.examineObjectPanel.Active);
        Assert.Equal(before, bag.objectInCamera.Transform.LocalPosition);
        bag.openOrCloseInventory(false);
        Assert.Equal((false, false), (bag.examineObjectPanel.Active, bag.examiningObject));
    }
}
