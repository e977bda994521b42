/*
 * Tests the bag's menu as the player sees it. The constructor builds a small screen by hand and
 * passes its pieces to the bag through the setup callback of Belongings. The tests then pick
 * things up, call the bag's menu methods and read the outcome from labels, active flags and slot
 * amounts. xUnit creates the class anew for each test, so the screen and the bag are fresh each
 * time.
 */
namespace HollowHunt.Tests;

/// <summary>What a player sees of his things, and what he can do there.</summary>
public class BagMenuTests : SceneTest
{
    readonly SceneObject slots = new("Slots") { Pane.Fill(), new Column() }, panel = new("Panel") { Pane.Fill() }, examine = new("Examine") { new Pane() },
        take = new("Take") { new Pane() };
    readonly Label name = new(), about = new(), examined = new();
    readonly inventorySlotOptionsButtons options = new()
    {
        buttonHeight = 40, extraHeight = 20, panelBackgroundOffset = 10, optionsPanel = new(), panelBackground = new(), useButton = new("Use"),
        dropButton = new("Drop")
    };
    readonly Belongings owner;

    public BagMenuTests()
    {
        Label amount = new(), title = new();
        Button press = new();
        inventoryMenuIconElement parts = new()
        {
            button = press, amount = amount, iconName = title, pressedIcon = new("Pressed") { new Pane() }, activeSlotContent = new("Filled") { new Pane() },
            amountPerUnitPanel = new("Each") { new Pane() }, amountPerUnitText = new(),
        };
        SceneObject icon = new("Icon")
        {
            new Pane(), press, parts, parts.pressedIcon, parts.activeSlotContent, parts.amountPerUnitPanel, new SceneObject("Amount") { new Pane(), amount },
            new SceneObject("Title") { new Pane(), title },
        };
        parts.amountPerUnitPanel.Add(parts.amountPerUnitText);
        panel.Add(slots);
        panel.Add(icon);
        foreach (var (text, at) in new[] { (name, "Name"), (about, "About") }) panel.Add(new SceneObject(at) { new Pane(), text });
        panel.Add(examine);
        examine.Add(new SceneObject("Text") { new Pane(), examined });
        examine.Add(take);
        panel.Add(new SceneObject("Options")
        {
            options.optionsPanel, options, new SceneObject("Ground") { options.panelBackground }, options.useButton, options.dropButton
        });
        Add(new("Screen") { new Canvas(), panel });

        // Belongings runs this callback before it builds the character and before the first frame,
        // so the bag has its menu parts when it starts.
        owner = new(
            bag =>
            {
                bag.objectIcon = icon;
                (bag.inventoryListContent, bag.inventoryPanel) = (slots, panel);
                bag.currentObjectName = name;
                bag.currentObjectInfo = about;
                bag.examineObjectPanel = examine;
                bag.examineObjectName = examined;
                bag.takeObjectInExaminePanelButton = take;
                bag.useInventoryOptionsOnSlot = true;
                bag.inventoryOptionsOnSlotPanel = options.optionsPanel;
                bag.mainInventorySlotOptionsButtons = options;
                bag.showObjectAmountIfEqualOne = false;
            },
            [new CapsuleCollider()],
            new inventoryInfo { Name = "Apple", objectInfo = "Red.", canBeDropped = true, canBeUsed = true },
            new inventoryInfo { Name = "Arrows", amountPerUnit = 6, canBeDropped = true },
            new inventoryInfo { Name = "Rounds", amountPerUnit = 6, showAmountPerUnitInAmountText = true, infiniteAmount = true });
        // Only now is there a character to take the pause manager from; in the callback above it
        // was not built yet.
        owner.Bag.pauseManager = owner.Character.Get<playerComponentsManager>().mainPauseManager;
    }

    /// <summary>
    /// Reads what the icon shows, not what the slot stores. The amount per unit is added only while
    /// its panel is active, as in "Arrows 3 of 6", and Trim removes the space that an empty amount
    /// leaves, as with a single apple.
    /// </summary>
    static string Of(inventoryInfo slot)
    {
        var icon = slot.menuIconElement;
        return $"{icon.iconName.Text} {icon.amount.Text}{(icon.amountPerUnitPanel.Active ? " of " + icon.amountPerUnitText.Text : "")}".Trim();
    }

    [Fact]
    public void A_menu_shows_what_there_is_and_what_can_be_done_with_it()
    {
        var bag = owner.Bag;
        owner.Pick("Apple", 1);
        owner.Pick("Arrows", 3);
        owner.Pick("Rounds", 2);
        bag.inputOpenOrCloseInventory();
        Assert.Equal((true, "Apple", "Red."), (panel.Active, name.Text, about.Text));
        // Rounds show their total, 2 * 6 = 12, while arrows keep both numbers apart. The last
        // entry is the unused one of the four slots that Belongings gives a bag.
        Assert.Equal(["Apple", "Arrows 3 of 6", "Rounds 12", "Empty Slot"], bag.inventoryList.Select(Of));

        bag.getPressedButton(bag.inventoryList[1].button);
        // Arrows may be dropped but not used. The background's 90 is the panel's 100 less the
        // panelBackgroundOffset of 10.
        Assert.Equal(("Arrows", false, true, 100f, 90f),
            (name.Text, options.useButton.Active, options.dropButton.Active, options.optionsPanel.Size.Y, options.panelBackground.Size.Y));
        Assert.Equal([false, true], bag.inventoryList.Take(2).Select(s => s.menuIconElement.pressedIcon.Active));

        bag.dropAllUnitsObjectAtOnce();
        // The emptied slot does not stay where it was: Rounds move up from index 2 to index 1, and
        // with the arrows their selection and options go too.
        Assert.Equal(("", "Apple 1, Rounds 2", false), (name.Text, owner.Slots, bag.inventoryOptionsOnSlotPanelActive));
        Assert.Equal("Rounds 12", Of(bag.inventoryList[1]));
        bag.inputOpenOrCloseInventory();
        Assert.Equal((false, false), (panel.Active, bag.pauseManager.playerMenuActive));
    }

    [Fact]
    public void It_opens_only_for_hands_that_are_free()
    {
        var (bag, legs) = (owner.Bag, owner.Character.Get<playerController>());
        // Three obstacles are tried one after the other: a device in use, another menu of the
        // player, and a menu entry that is barred. Nothing asks to close in between, so the one
        // check at the end covers the three attempts.
        legs.usingDevice = true;
        bag.openOrCloseInventory(true);
        (legs.usingDevice, legs.playerMenuActive) = (false, true);
        bag.openOrCloseInventory(true);
        legs.playerMenuActive = false;
        bag.pauseManager.playerMenuInfoList.Add(new() { Name = bag.menuPanelName, menuCanBeUsed = false });
        bag.openOrCloseInventory(true);
        Assert.False(bag.inventoryOpened);
        bag.pauseManager.setEnabledMenuCanBeUsedState(bag.menuPanelName);
        bag.openOrCloseInventory(true);
        Assert.True(bag.inventoryOpened);
    }

    [Fact]
    public void What_is_looked_at_first_stays_there_until_it_is_taken()
    {
        var bag = owner.Bag;
        bag.examineObjectBeforeStoreEnabled = true;
        var apples = owner.List.spawnInventoryObjectByName("Apple", 3, new(5, 0, 0), Quaternion.Identity).Get<pickUpObject>();
        apples.pickUpOption = pickUpObject.pickUpMode.button;
        RunFrame();
        // Works on the variable, not on the first object, so after the reassignment further down
        // it picks up the new apple. The user is set first, because the pickup learns there who is
        // pressing the button.
        void Use()
        {
            apples.setCurrentUser(owner.Character);
            apples.pickObjectByButton();
        }

        Use();
        Assert.Equal((true, true, "Apple x 3", ""), (bag.inventoryOpened, take.Active, examined.Text, owner.Slots));
        // A thing that is only looked at is not in the bag yet, so dropping and using must do
        // nothing. One pickup in the scene means that no copy was dropped.
        bag.dropAllUnitsObjectAtOnce();
        bag.useCurrentObject();
        Assert.Single(Scenes.FindAll<pickUpObject>());
        bag.examineCurrentObject(false);
        Assert.Equal((false, "", 3), (bag.inventoryOpened, owner.Slots, apples.amount));
        Use();
        bag.confirmToPickCurrentObjectInExaminingPanel();
        RunFrame();
        Assert.Equal((false, "Apple 3", true), (bag.inventoryOpened, owner.Slots, apples == null));

        apples = owner.List.spawnInventoryObjectByName("Apple", 1, new(5, 0, 0), Quaternion.Identity).Get<pickUpObject>();
        apples.pickUpOption = pickUpObject.pickUpMode.button;
        RunFrame();
        Use();
        // The thing vanishes while it is being looked at. Confirming must then close the menu and
        // add nothing, so the count stays at 3.
        apples.SceneObject.DestroyNow();
        bag.confirmToPickCurrentObjectInExaminingPanel();
        Assert.Equal((false, "Apple 3"), (bag.inventoryOpened, owner.Slots));
    }

    [Fact]
    public void No_menu_stays_open_without_its_bag()
    {
        var bag = owner.Bag;
        // The bag is taken away in two ways, by switching it off and by deactivating its
        // character. Giving it back at the end of a round lets the next round open the menu again.
        foreach (Action<bool> take in (Action<bool>[])[bag.setInventoryEnabledState, state => owner.Character.Active = state])
        {
            bag.openOrCloseInventory(true);
            Assert.True(panel.Active);
            take(false);
            Assert.Equal((false, false), (panel.Active, bag.pauseManager.playerMenuActive));
            take(true);
        }
    }

    [Fact]
    public void Categories_hide_the_others_also_after_something_has_gone()
    {
        var bag = owner.Bag;
        playerInventoryCategoriesListManager filter = new()
        {
            mainInventoryManager = bag, categoryInfoList = { new() { Name = "Food" }, new() { Name = "Weapons" } }
        };
        Add(new("Filter") { filter });
        RunFrame();
        owner.Pick("Apple", 2);
        owner.Pick("Arrows", 3);
        (bag.inventoryList[0].categoryName, bag.inventoryList[1].categoryName) = ("Food", "Weapons");
        string Shown() => string.Join(", ", bag.inventoryList.Where(s => s.button.SceneObject.Active).Select(Of));

        filter.selectInventoryCategory("Weapons");
        Assert.Equal("Arrows 3 of 6", Shown());
        bag.setCurrentInventoryObject(bag.inventoryList[0]);
        // The list shifts when the apples go, and the slot they leave empty must not turn up among
        // the weapons.
        bag.dropAllUnitsObjectAtOnce();
        Assert.Equal("Arrows 3 of 6", Shown());
        filter.enableSelectingMultipleCategories();
        // Once several categories may be chosen, choosing works as a switch: Weapons is already
        // on, so this turns it off and nothing is left to show.
        filter.selectInventoryCategory("Weapons");
        Assert.Equal("", Shown());
        filter.selectInventoryCategoryList(["Weapons"]);
        // Choosing by list sets the categories and does not switch them, so the second call
        // changes nothing.
        filter.selectInventoryCategoryList(["Weapons"]);
        Assert.Equal("Arrows 3 of 6", Shown());
        filter.disableCategoryListPanel();
        // Without the filter the four slots are back: the arrows, the slot of the dropped apples
        // and the two that were never filled.
        Assert.Equal("Arrows 3 of 6, Empty Slot, Empty Slot, Empty Slot", Shown());
    }
}
