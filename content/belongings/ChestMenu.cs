/*
 * Builds the two-sided chest window for a character, and puts chests into the world. Make creates
 * one inventoryBankUISystem; Side, View, Machine and HowMany each build a part of the page, and
 * what the system needs goes into its fields or into MachineWords, so the order inside Make
 * counts. Chest stands apart from that: it gives a site a box with its own inventoryBankSystem,
 * opened through an electronicDevice, with the lid and its clip from Coffer. TellsEmpty runs on
 * either side and watches its slots.
 */
namespace HollowHunt;

/// <summary>What a player sees of an open chest: his own things to the left, those in it to the right. They are dragged or tapped across.</summary>
static class ChestMenu
{
    const int Order = 31;

    public static SceneObject Make(playerComponentsManager character)
    {
        var menu = character.Add(new inventoryBankUISystem
        {
            allowToDropPlayerInventoryIntoCustomInventoryBanks = true, timeToDrag = .12f, closeMenuIfInventoryBankObjectDestroyed = true,
            useNumberOfElementsWhenIconNotMoved = true, allowToSelectNewSlotObjectIfSettingAmountOnPreviousEnabled = false,
        });

        SceneObject carried = new("Dragged") { Pane.At(Align.Center, 96, 96), new Image { KeepsAspect = true, TakesPointer = false } };
        carried.Active = false;
        menu.slotToMove = carried;
        var (own, ownSlots, ownSlot) = Side(menu, "Yours", "Put all in", menu.confirmMoveFullPlayerInventoryToBankInventory);
        var (its, itsSlots, itsSlot) = Side(menu, "Inside", "Take all", menu.confirmMoveFullInventoryBankToPlayerInventory);
        (menu.playerInventorySlots, menu.bankInventorySlots) = (own, its);
        (menu.playerInventorySlotsContent, menu.bankInventorySlotsContent) = (ownSlots, itsSlots);
        (menu.playerInventorySlot, menu.bankInventorySlot) = (ownSlot, itsSlot);
        its.Add(View(menu, character));
        MachineWords words = new() { menu = menu };
        // Machine runs while the page is being put together and fills words with its labels and
        // button, so words is added to the page only after that.
        menu.inventoryMenu = new Page("Chest") { Choices = [own], Chosen = [Machine(words), its] }.For(character);
        // Looked up before the amount window joins the page, as that brings labels of its own.
        // Inactive objects are searched too, so the page needn't be showing.
        words.title = menu.inventoryMenu.GetBelow<Label>(inactiveToo: true);
        menu.inventoryMenu.Add(words);
        // The two single slots hang on the page and not in the lists, so TellsEmpty doesn't count
        // them among a list's children.
        foreach (var part in (SceneObject[])[ownSlot, itsSlot, HowMany(menu)]) menu.inventoryMenu.Add(part);
        character.mainPauseManager.ingameMenuInfoList.Add(
            new() { Name = "Inventory Bank Manager", closeMenuIfGamePaused = true, closeMenuEvent = new() { menu.openOrCloseInventoryBankMenuByButton } });
        return new("Chest") { new Canvas { Order = Order }, menu.inventoryMenu.Audible(), carried };
    }

    /// <summary>
    /// Both halves come from here and differ in their words and in the move command. The Transform
    /// returned is that of the slot list, which the menu gets as its content and TellsEmpty reads;
    /// the last object is a lone slot that has yet to be given a parent.
    /// </summary>
    static (SceneObject, Transform, SceneObject) Side(inventoryBankUISystem menu, string whose, string command, Action move)
    {
        var slots = BagMenu.Slots();
        var slot = BagMenu.Slot(out var press);
        press.Clicked = new() { { menu.getPressedButton, press } };
        var empty = Pieces.Words("Nothing is in it", Look.TextSize, Look.Texts, Look.Ash);
        empty.Align = Align.Left;
        var side = Page.Wide(new(whose)
        {
            // whatever is let go over it is meant for it
            new Pane(), new Image { Color = Color.Clear }, new Column { Gap = Look.Gap * 2 },
            Page.Words(Pieces.Words(whose, Look.HeadingSize, Look.Titles, Look.Bone)),
            Page.Words(empty), new TellsEmpty { told = empty, slots = slots.Transform },
            Page.Wide(Pieces.ListToDragFrom("List", Pane.At(Align.Center, Page.List, 100), slots)),
            new SceneObject("Commands") { new Pane(), new Row(), Page.Command(command, move) }
        });
        return (side, slots.Transform, slot);
    }

    /// <summary>The chosen thing from all sides, beside the command; whoever holds it turns it.</summary>
    static SceneObject View(inventoryBankUISystem menu, playerComponentsManager character)
    {
        var (stand, eye, lamp) = BagMenu.LookedAt(character.SceneObject, 740);
        (menu.inventoryCamera, menu.lookObjectsPosition) = (eye, stand);
        menu.rotationSpeed = 3;
        menu.inventoryMenuRenderTexture = new() { Texture = eye.Target, KeepsAspect = true };
        var mist = Pieces.Mist(Pane.Fill(), 60);
        stand.SceneObject.Add(new Turntable { eye = eye, lamp = lamp, mist = mist });
        // Make adds this to a side that has a Column. IgnoredByLayout keeps it out of that column,
        // so it stays in the lower right corner at its own size.
        return new("Chosen thing")
        {
            Pane.At(Align.BottomRight, 0, 0, 255, 170), new LayoutSize { IgnoredByLayout = true }, mist,
            new SceneObject("Thing") { Pane.Fill(), menu.inventoryMenuRenderTexture },
            new PointerEvents { Pressed = { menu.enableObjectRotation }, Released = { menu.disableObjectRotation } }
        };
    }

    static SceneObject Machine(MachineWords words)
    {
        words.work = Pieces.Words("", Look.TextSize, Look.Texts, Look.Ash);
        words.state = Pieces.Words("", Look.TextSize, Look.Texts, Look.Flame);
        words.state.Align = Align.Left;
        var start = Page.Command("Start it", words.StartOrStop, leadsOn: true);
        words.start = start.Get<Button>();
        return words.all = new("Machine")
        {
            new Pane(), new Column { Gap = Look.Gap }, Page.Words(words.work),
            new SceneObject("Work") { new Pane(), new Row { Gap = Look.Gap * 2 }, start, Page.Wide(new("State") { new Pane(), words.state }) }
        };
    }

    /// <summary>Asked about a stack that is tapped.</summary>
    static SceneObject HowMany(inventoryBankUISystem menu)
    {
        menu.numberOfObjectsToUseText = new() { Font = Look.Titles, Size = 72, Color = Look.Bone, TakesPointer = false };
        menu.nameOfObjectsToUseText = Pieces.Words("", Look.TextSize, Look.Texts, Look.Ash);
        SceneObject fewer = Page.Command("−"), more = Page.Command("+");
        // These two have no click command. Counting is begun by Pressed and ended by Released, so
        // the handlers have to be kept in pairs.
        fewer.Add(new PointerEvents { Pressed = { menu.startToRemoveObjectToUse }, Released = { menu.stopToRemoveObjectToUse } });
        more.Add(new PointerEvents { Pressed = { menu.startToAddObjectToUse }, Released = { menu.stopToAddObjectToUse } });
        // keys begin at the button that leads on
        fewer.Get<Button>().ComesLast = more.Get<Button>().ComesLast = true;
        var window = menu.numberOfElementsWindow = Pieces.Panel("How Many", Pane.At(Align.Center, 460, 450),
            new("Name") { new Pane(), menu.nameOfObjectsToUseText },
            new("Amount") { new Pane(), new Row(), fewer, Page.Wide(new("Number") { new Pane(), menu.numberOfObjectsToUseText }), more },
            Page.Command("Move", menu.confirmMoveObjects, leadsOn: true), Page.Command("Move all", menu.confirmMoveAllObjects),
            Page.Command("Leave it", menu.cancelMoveObjects)).Fitting();
        window.Add(new WayBack { HoldsSelection = true, Taken = { menu.cancelMoveObjects } });
        // nothing behind it is pressed
        window.Add(new Image { Color = Color.Clear });
        window.Active = false;
        return window;
    }

    /// <summary>Has a lid, and these things in it; without any it opens what all chests hold together.</summary>
    public static void Chest(this Site at, params (string Name, int Amount)[] things)
    {
        // Chest() gives an empty list and useInventoryFromThisBank = false; one thing with amount
        // 3 gives true and a list of one element. animationName has to be the name of the clip
        // that Coffer makes, and the delay of .3 s ends two thirds into its .45 s.
        inventoryBankSystem bank = new()
        {
            useInventoryFromThisBank = things.Length > 0, openSound = Crate.Thing.Sounds.Use, closeSound = Crate.Thing.Sounds.Hit,
            // one sees it open before one looks into it
            openBankDelay = .3f, animationName = "Open",
            inventoryListManagerList = [.. things.Select(thing => new inventoryListElement { inventoryObjectName = thing.Name, amount = thing.Amount })]
        };
        var (lid, swings) = at.Coffer();
        // The trigger is 4.6 wide and deep and reaches from the ground to 2 up. The device tells
        // the bank who the player is by setCurrentPlayer and opens it by activateInventoryBank.
        // The lid is a part of this object, beside the clip player whose track bears the name Lid.
        at.Put(new("Chest")
        {
            Tag = Usable.Tag, Layer = GameLayers.Usable,
            Parts =
            [
                // whoever can reach it has come in and is known
                new BoxCollider { IsTrigger = true, Center = new(0, 1, 0), Size = new(4.6f, 2, 4.6f) }, bank, Usable.Prompt("Chest", "Open", "Close"),
                new SoundSource { NearDistance = 1.5f, FarDistance = 20 },
                new electronicDevice
                {
                    useOnlyForTrigger = true, sendCurrentPlayerOnEvent = true, setCurrentPlayerEvent = { bank.setCurrentPlayer },
                    functionToUseDevice = { bank.activateInventoryBank }
                },
                swings, lid,
            ],
        });
    }

    /// <returns>A lid, and what opens it.</returns>
    public static (SceneObject Lid, ClipPlayer Swings) Coffer(this Site at)
    {
        const float wide = .86f, deep = .54f, high = .4f, wall = .03f, lid = .07f;
        // The floor is raised by half its thickness so that it stands on 0. The dark slab lies
        // right on it, from .03 to .04, and is .8 by .48, which is what the walls leave free.
        at.Box(Stuffs.Crate, new(0, wall / 2, 0), new(wide, wall, deep)).Box(Stuffs.Dark, new(0, wall + .005f, 0), new(wide - wall * 2, .01f, deep - wall * 2));
        foreach (int side in (int[])[-1, 1])
        {
            at.Box(Stuffs.Crate, new(side * (wide - wall) / 2, high / 2, 0), new(wall, high, deep))
                .Box(Stuffs.Crate, new(0, high / 2, side * (deep - wall) / 2), new(wide, high, wall));
            foreach (int end in (int[])[-1, 1])
                at.Box(Stuffs.Iron, new(side * (wide / 2 - .03f), high / 2, end * deep / 2), new(.07f, high + .004f, .012f));
        }
        at.Solid(new(0, (high + lid) / 2, 0), new(wide, high + lid, deep), Ground.Wood);
        // its hinges are at the back
        Site cover = new();
        // The lid is built around its hinge and not its middle, so its boxes are shifted by -deep
        // / 2. Placing it at deep / 2 brings it back over the chest, and a turn about x then
        // swings it about the back edge.
        cover.Box(Stuffs.Oak, new(0, lid / 2, -deep / 2), new(wide + .03f, lid, deep + .03f))
            .Box(Stuffs.Iron, new(0, -.02f, -deep - .02f), new(.09f, .13f, .012f));
        foreach (int side in (int[])[-1, 1]) cover.Box(Stuffs.Iron, new(side * (wide / 2 - .13f), lid / 2, -deep / 2), new(.05f, lid + .01f, deep + .045f));
        return (new("Lid") { Position = new(0, high, deep / 2), Parts = [.. cover.Finish()] },
            new() { Clips = [new("Open", .45f) { Tracks = [new("Lid") { Angles = [(0, default), (.45f, new(105, 0, 0))] }] }] });
    }
}

/// <summary>Says so where there is not a single thing to take.</summary>
public class TellsEmpty : Behaviour
{
    public Label told;
    public Transform slots;

    /// <summary>
    /// Slots that are switched off don't count, so a list of hidden ones is as empty as one without
    /// children. It sits on the side and not on the label, which it switches off itself.
    /// </summary>
    protected override void OnFrame() => told.SceneObject.Active = !slots.Children.Any(slot => slot.SceneObject.Active);
}
