/*
 * Builds a player's inventory screen and keeps it in step with the inventoryManager, which holds
 * the slots, the chosen thing and the states of combining and examining. Make builds the scene
 * objects, hands them to the character's managers through their fields, and hangs the menu's
 * methods on events and buttons. From then on a press calls a method here, which passes the act on
 * to a manager and often ends in ShowCommands, so that the commands fit the chosen thing. OnFrame
 * copies the managers' states into what is visible and turns key focus on a slot into a choice.
 */
using System.Globalization;

namespace HollowHunt;

/// <summary>The menu in which a player sees what he has: its slots to the left, the chosen thing to the right.</summary>
public class BagMenu : Behaviour
{
    const int Order = 30;
    /// <summary>
    /// Cell and Gap set the grid, and the parts of a slot are measured from Cell: the wear bar is
    /// 118 - 24 = 94 wide, the word Broken 118 - 8 = 110. A new Cell therefore resizes them along
    /// with it.
    /// </summary>
    const float Cell = 118, Gap = 10, Shown = 300;

    /// <summary>What the page shows beside the slots.</summary>
    const string Things = "Things", Oneself = "Oneself";

    /// <summary>Metres between a thing and the eye that looks at it.</summary>
    public const float Away = 2;

    /// <summary>
    /// The menu keeps no copy of the chosen thing or of the combining state; both are read from
    /// here whenever they are needed.
    /// </summary>
    public inventoryManager bag;
    public menuPause pause;
    public inventoryCharacterCustomizationSystem clothes;
    /// <summary>
    /// Made in Make and filled by Kinds with one entry for each tab but "All", which has none and
    /// is marked when no entry is selected.
    /// </summary>
    public playerInventoryCategoriesListManager kinds;
    /// <summary>Tells how much a unit of the chosen thing weighs.</summary>
    public Label weight;
    /// <summary>Let one look at oneself in what one wears, and at a thing from close by.</summary>
    public SceneObject mirror, closer;
    /// <summary>
    /// Of these, dropsOne and combine are also handed to the bag's option buttons, while dropsAll
    /// is not and copies dropsOne in OnFrame.
    /// </summary>
    public SceneObject dropsOne, dropsAll, combine;
    public Button putsOn;
    /// <summary>The tab that shows everything.</summary>
    public SceneObject everything;
    /// <summary>What can be done with the chosen thing; or, while it waits to be combined, how that goes on.</summary>
    public SceneObject commands, combining;
    /// <summary>Stands behind the chosen thing; and what is said while there is none at all.</summary>
    public SceneObject mist, nothing;
    /// <summary>From the commands to the slots, for those without a mouse.</summary>
    public WayBack toSlots;

    /// <summary>
    /// Returns the root with the canvas, the bag's panel, the things at hand and two message lines.
    /// The menu object comes first, since the helpers below store their parts in its fields and
    /// bind its methods to their buttons.
    /// </summary>
    public static SceneObject Make(playerComponentsManager character)
    {
        var bag = character.mainInventoryManager;
        var clothes = character.mainInventoryCharacterCustomizationSystem;
        BagMenu menu = new() { bag = bag, clothes = clothes, kinds = new() };
        SceneObject slots = Slots(), slot = Slot(menu);
        var list = Page.Wide(Pieces.ListToDragFrom("List", Pane.At(Align.Center, Page.List, 100), slots));
        clothes.mainPlayerInventoryCategoriesListManager = menu.kinds;
        menu.kinds.inventorySlotsScrollbar = list.GetBelow<ScrollBar>(inactiveToo: true);

        // View has to run before CloseUp, which takes its texture from the bag.objectImage that
        // View creates. The clear image in the turned page catches the pointer while the body
        // stays visible, and holding it down lets the body turn.
        SceneObject view = View(menu), atHand = AtHand.Room(), turned = Page.Wide(new("Oneself")
        {
            new Pane(), new Image { Color = Color.Clear }, new WayBack { Taken = { menu.LookAtOneself } },
            new PointerEvents
            {
                Pressed = new() { { clothes.inputSetRotationInputActive, true } }, Released = new() { { clothes.inputSetRotationInputActive, false } }
            }
        });
        turned.Active = false;
        var words = Words(menu);
        menu.nothing = Page.Words(Pieces.Words("There is nothing in it yet. What lies about can be taken along.", Look.TextSize, Look.Texts, Look.Ash));
        // Kinds, Commands and Combining run inside this initializer and set menu fields as they
        // go. The view and the words are made beforehand because the panel list below needs the
        // same objects again.
        Page page = new("Belongings")
        {
            Means = Load(character.mainInventoryWeightManager), Tabs = Kinds(menu), Choices = [list, atHand], Chosen = [menu.nothing, view, .. words, turned],
            Commands = [Commands(menu), menu.combining = Combining(menu)],
        };
        var whole = page.For(character);
        // ShowOneself chooses between these two panels by name, so the names here and there must
        // be the same constants. The dusk of the page belongs to the things alone.
        bag.mainInventoryMenuPanelsSystem = new()
        {
            inventoryPanelsInfoList =
            [
                new() { Name = Things, extraElementList = [view, .. words, page.Dusk] },
                // nothing may lie before one's own body
                new() { Name = Oneself, extraElementList = [turned] },
            ]
        };
        whole.Add(bag.mainInventoryMenuPanelsSystem);
        // The page changes by these events and not in LookAtOneself, so it also follows when
        // something else opens or closes the clothes menu.
        clothes.eventOnOpenMenu.Add(menu.ShowOneself, true);
        clothes.eventOnCloseMenu.Add(menu.ShowOneself, false);

        foreach (var part in (Component[])[menu, menu.kinds, new TurnsByStick { pause = bag.pauseManager, turns = { clothes.inputSetRotationInputActive } }])
            whole.Add(part);
        whole.Add(slot);
        whole.Add(CloseUp(menu));
        bag.inventoryPanel = whole;
        bag.inventoryListContent = slots;
        bag.objectIcon = slot;
        bag.inventoryListScrollRect = list.Get<ScrollView>();
        bag.eventOnInventorySlotSelected.Add(menu.ShowCommands);
        // Losing the choice needs the same refresh: with nothing chosen, ShowCommands empties the
        // weight and hides the closer look and the mirror.
        bag.eventOnInventorySlotUnSelected.Add(menu.ShowCommands);
        // This is also what the "All" tab calls, so a kind chosen before does not outlast the
        // closing of the bag.
        bag.eventOnInventoryClosed.Add(menu.kinds.disableCategoryListPanel);
        bag.eventOnInventoryOpened.Add(menu.Begin);
        bag.pauseManager.ingameMenuInfoList.Add(
            new() { Name = bag.menuPanelName, closeMenuIfGamePaused = true, closeMenuEvent = new() { { bag.openOrCloseInventory, false } } });
        bag.pauseManager.closeOnlySubMenuIfOpenOnEscape = true;

        // above the open bag; below it lie the things at hand
        SceneObject said = new("Said")
        {
            Pane.At(Align.Top, 0, 44, 1200, 44),
            new Label { Font = Look.Texts, Size = Look.TextSize, Color = Look.Bone, Ground = Look.Ground, TakesPointer = false }
        };
        said.Active = false;
        (bag.usedObjectMessage, bag.usedObjectMessageTime) = (said, 3);
        // One line serves both for things used and for things combined, three seconds each, so a
        // newer message takes the place of the older.
        bag.combinedObjectMessage = said;
        bag.combineObjectMessageTime = 3;
        (bag.unableToCombineMessage, bag.notEnoughSpaceToCombineMessage) = ("These don't go together.", "There is no room for it.");
        // It lies 44 from the other message and both are 44 high, so the two touch without
        // covering each other.
        SceneObject full = new("Full")
        {
            Pane.At(Align.Top, 0, 88, 1200, 44),
            new Label
            {
                Text = "There is no room for it.", Font = Look.Texts, Size = Look.TextSize, Color = Look.Bone, Ground = Look.Ground, TakesPointer = false
            },
        };
        full.Active = false;
        bag.fullInventoryMessage = full;
        // The messages stand beside the bag's panel and not inside it, so that hiding the panel
        // does not hide them too.
        return new("Belongings") { new Canvas { Order = Order }, whole.Audible(), AtHand.Make(character, atHand.Transform.Find("Place")), said, full };
    }

    /// <summary>Whoever walks over the slots by keys sees what is in them.</summary>
    protected override void OnFrame()
    {
        combining.Active = bag.combiningObjects;
        mist.Active = bag.isCurrentObjectNotNull();
        // An empty slot may stay in the list with an amount of 0, so amounts are asked for and not
        // the length of the list.
        nothing.Active = !clothes.menuOpened && !bag.inventoryList.Exists(static slot => slot.amount > 0);
        dropsAll.Active = dropsOne.Active;
        everything.Get<TabMark>().Mark.Active = !kinds.categoryInfoList.Exists(static kind => kind.categorySelected);
        // The way back to the slots is open only while keys can reach a command; otherwise it
        // would take the step back without leading anywhere new.
        toSlots.Enabled = commands.GetAllBelow<Button>().Exists(static command => command.IsReachedByKeys);
        if (bag.combiningObjects || bag.examiningObject || clothes.menuOpened) return;

        // whatever is done, there is more to do with what stays chosen
        if (bag.isCurrentObjectNotNull() && !bag.inventoryOptionsOnSlotPanelActive) ShowCommands();
        // A command that has just been hidden may still hold the focus, which would strand
        // somebody on keys, so the focus returns to the chosen slot.
        if (Interface.Selected is not { ActiveInScene: true }) BackToSlot();
        // Only a filled slot that is not yet chosen counts. Without that test the same slot would
        // be pressed again in every frame.
        foreach (var slot in bag.inventoryList)
            if (slot.amount > 0 && slot != bag.currentInventoryObject && slot.button is { IsReachedByKeys: true }) bag.getPressedButton(slot.button);
    }

    /// <summary>By keys it leads on to what can be done with the thing.</summary>
    public void Press(Button slot)
    {
        // Read before the press, which may itself end the combining. A press that chose the second
        // thing must not lead on to the commands.
        bool combines = bag.combiningObjects;
        bag.getPressedButton(slot);
        if (!combines && slot.IsReachedByKeys) commands.GetBelow<Button>()?.Select();
    }

    /// <summary>
    /// Does nothing while no thing is chosen or its slot has no button.
    /// </summary>
    public void BackToSlot() => bag.currentInventoryObject?.button?.Select();

    public void Combine()
    {
        // The chosen thing stays the first of the two, and the focus goes to its slot so that keys
        // can walk on from there to the second.
        bag.setCombiningObjectsState(true);
        BackToSlot();
    }

    public void DontCombine() => bag.setCombiningObjectsState(false);

    /// <summary>What the thing weighs is said where it is chosen.</summary>
    public void ShowCommands()
    {
        // Has to come first: the next step can only take the combine command away, never bring it
        // back, and so relies on this call to show it again.
        bag.checkInventoryOptionsOnSlot(true);
        combine.Active = combine.Active && bag.isCurrentObjectNotNull()
            && bag.inventoryList.Exists(other => other.amount > 0 && Goods.GoTogether(bag.currentInventoryObject, other));
        closer.Active = bag.isCurrentObjectNotNull();
        // on the body of a beast nothing fits
        putsOn.Interactable = !bag.isUsingGenericModelActive();
        mirror.Active = bag.currentInventoryObject is { isArmorClothAccessory: true };
        // The invariant culture keeps the point as decimal mark in every language. At most two
        // decimals are shown: 0.5 gives "0.5 kg", 1.256 gives "1.26 kg" and 2 gives "2 kg". The
        // amount in the slot is not counted in.
        weight.Text = bag.isCurrentObjectNotNull() ? string.Create(CultureInfo.InvariantCulture, $"{bag.currentInventoryObject.weight:0.##} kg") : "";
    }

    /// <summary>
    /// Goes through the menu and not straight to the bag, because wearing a thing changes which
    /// commands apply to it.
    /// </summary>
    public void PutOn()
    {
        bag.equipCurrentObject();
        ShowCommands();
    }

    public void TakeOff()
    {
        bag.unEquipCurrentObject();
        ShowCommands();
    }

    /// <summary>Goes on with the first of them, unless it is about something to combine.</summary>
    public void ShowKind(string kind)
    {
        kinds.selectInventoryCategory(kind);
        // While combining, the chosen thing is the first half of the pair. Selecting another here
        // would disturb that, so then only the list is narrowed.
        if (!bag.combiningObjects) bag.selectFirstObjectAvailableOfCategoryType([kind]);
    }

    public void ShowAllKinds()
    {
        kinds.disableCategoryListPanel();
        ShowCommands();
    }

    public void PutBack()
    {
        bag.examineCurrentObject(false);
        ShowCommands();
    }

    /// <summary>
    /// Works as a switch: the command opens the clothes menu, and the way back on the turned page
    /// calls the same method to close it.
    /// </summary>
    public void LookAtOneself()
    {
        // Remembered before the clothes menu opens, since opening may choose another piece; the
        // comparison below then restores this one.
        var chosen = bag.currentInventoryObject;
        clothes.openOrCloseCustomizationMenu(!clothes.menuOpened);
        // the piece that one looks at oneself in, not the first there is
        if (clothes.menuOpened && chosen != bag.currentInventoryObject) bag.getPressedButton(chosen?.button);
        ShowCommands();
    }

    /// <summary>
    /// Called with true when the clothes menu opens and with false when it closes. The hint for
    /// using devices is hidden by its parent, and left alone if there is no icon.
    /// </summary>
    public void ShowOneself(bool state)
    {
        bag.setInventoryPanelByName(state ? Oneself : Things);
        // nothing is used meanwhile
        if (bag.usingDevicesManager.iconButton is { } hint) hint.Transform.Parent.SceneObject.Active = !state;
    }

    /// <summary>A gamepad begins at the first slot.</summary>
    public void Begin() =>
        Qorvel_Utils.setSelectedGameObjectOnUI(false, pause.isUsingGamepad(), bag.inventoryList.FirstOrDefault()?.button?.SceneObject, false);

    /// <summary>
    /// Five slots in a row take 5 * 118 + 4 * 10 = 630. The width is not fitted to the content, so
    /// it has to come from the list around it.
    /// </summary>
    internal static SceneObject Slots() => new("Slots") { new Pane(), new Grid { Cell = new(Cell), Gap = new(Gap) }, new FitContent { Width = false } };

    /// <summary>Copied for every slot.</summary>
    static SceneObject Slot(BagMenu menu)
    {
        // The other overload builds the slot without any click, so that it can serve elsewhere;
        // here the press is bound to this menu.
        var slot = Slot(out var press);
        press.Clicked = new() { { menu.Press, press } };
        return slot;
    }

    internal static SceneObject Slot(out Button press)
    {
        Label name = Text(17, Align.Bottom), amount = Text(Look.SmallSize, Align.TopRight);
        amount.Bold = true;
        (name.Wraps, name.LeastSize) = (false, 11);
        Image picture = new() { KeepsAspect = true, TakesPointer = false }, face = new() { Color = Look.Bone.WithAlpha(.05f), Radius = Look.Radius };
        CanvasGroup near = Pieces.Chosen();
        press = new() { Highlight = near, FadeTime = Look.Quick };
        Slider wear = LifeBar.Make(Pane.At(Align.Bottom, 0, 3, Cell - 24, 4), out var wears);
        SceneObject filled = new("Filled")
        {
            Pane.Fill(), Pieces.Mist(Pane.Fill(14, 12, 14, 32)), new SceneObject("Picture") { Pane.Fill(14, 10, 14, 30), picture },
            new SceneObject("Name") { Pane.Fill(6, 0, 6, 6), name },
            new SceneObject("Amount") { Pane.Fill(0, 6, 10, 0), amount }, wears,
        };
        SceneObject broken = new("Broken")
        {
            Pane.At(Align.Center, 0, -8, Cell - 8, 26),
            new Label { Text = "Broken", Font = Look.Texts, Size = Look.SmallSize, Color = Look.Ember, Ground = Look.Ground, TakesPointer = false }
        };
        // Lies within the filled part, so an emptied slot hides it together with picture, name and
        // amount.
        filled.Add(broken);
        SceneObject worn = new("Worn") { Pane.At(Align.TopLeft, 10, 10, 11, 11), new Image { Color = Look.Ember, Radius = 6, TakesPointer = false } };
        SceneObject pressed = Edge("Chosen", Look.Ember, 2), combined = Edge("Combined", new(.55f, .75f, .5f), 2);
        SceneObject slot = new("Slot")
        {
            Pane.At(Align.Center, Cell, Cell), face, press, filled, pressed, combined,
            new SceneObject("Near")
            {
                Pane.Fill(), near, new SceneObject("Frame") { Pane.Fill(), new Image { Color = Look.Bone, Radius = Look.Radius, Line = 3 } }
            },
            worn,
            new inventoryMenuIconElement
            {
                button = press, icon = picture, iconName = name, amount = amount, activeSlotContent = filled, pressedIcon = pressed,
                combineIcon = combined, equipedIcon = worn, durabilitySlider = wear, durabilitySliderGameObject = wears,
                objectBrokenIconGameObject = broken
            },
        };
        // These marks start hidden, and the icon element above holds a reference to each so that
        // they can be shown slot by slot.
        pressed.Active = combined.Active = worn.Active = wears.Active = broken.Active = false;
        return slot;
    }

    /// <summary>A place under the ground where things are filmed for a menu.</summary>
    internal static (Transform Stand, Camera Eye, Light Lamp) LookedAt(SceneObject character, float deep)
    {
        // The eye sits at the origin and the stand 2 metres before it, where an angle of 22
        // degrees spans 4 * tan(11°), about 0.78 metres. The eye films the examined layer alone,
        // so whatever is put on the stand must be on that layer to appear. The lamp is 1.2 metres
        // nearer to the eye than the stand, to one side and above.
        SceneObject stand = new("Stand") { Layer = GameLayers.Examined, Position = new(0, 0, Away) };
        Camera eye = new()
        {
            FieldOfView = 22, Near = .1f, Far = 12, Target = new RenderTexture(900, 620), LayerMask = 1 << GameLayers.Examined, Backdrop = Backdrop.Color,
            BackdropColor = Color.Clear
        };
        Light lamp = new() { Color = new(1, .94f, .85f), Intensity = 9, Range = 6 };
        character.Add(new SceneObject("Looked At")
        {
            Position = new(0, -deep, 0),
            Parts = [new SceneObject("Eye") { eye, new ScreenEffects { Vignette = 0 } },
                new SceneObject("Lamp") { Layer = GameLayers.Examined, Position = new(-.9f, 1.1f, Away - 1.2f), Parts = [lamp] }, stand]
        });
        return (stand.Transform, eye, lamp);
    }

    /// <summary>Turns with the mouse that holds it.</summary>
    static SceneObject View(BagMenu menu)
    {
        var bag = menu.bag;
        var (stand, eye, lamp) = LookedAt(bag.SceneObject, 700);
        (bag.inventoryCamera, bag.inventoryLight) = (eye, lamp);
        bag.lookObjectsPosition = stand;
        (bag.rotationSpeed, bag.zoomSpeed) = (3, 40);
        (bag.maxZoomValue, bag.minZoomValue) = (8, 40);
        // Shows what the eye films. The close-up draws the same texture, so one camera serves both
        // pictures.
        bag.objectImage = new() { Texture = eye.Target, KeepsAspect = true };
        var view = Page.Picture(bag.objectImage, out menu.mist, Shown);
        view.Add(new PointerEvents { Pressed = { bag.enableObjectRotation }, Released = { bag.disableObjectRotation } });
        return view;
    }

    /// <summary>Everything, or things of one kind.</summary>
    static List<SceneObject> Kinds(BagMenu menu)
    {
        menu.everything = Page.Tab("All");
        menu.everything.Get<Button>().Clicked = new() { menu.ShowAllKinds };
        // The selection also fills categoryInfoList as it runs, and the spread runs it just once;
        // going through it a second time would enter each kind twice. The name stored must be the
        // one ShowKind passes.
        return [menu.everything, .. Goods.Kinds.Select(kind =>
        {
            var tab = Page.Tab(kind);
            tab.Get<Button>().Clicked = new() { { menu.ShowKind, kind } };
            menu.kinds.categoryInfoList.Add(new() { Name = kind, categoryLowerIcon = tab.Get<TabMark>().Mark });
            return tab;
        })];
    }

    /// <summary>One thing alone, large, to be turned and brought near.</summary>
    static SceneObject CloseUp(BagMenu menu)
    {
        var bag = menu.bag;
        Label name = Page.Name(), about = Pieces.Words("", Look.TextSize, Look.Texts, Look.Ash);
        SceneObject back = Page.Command("Put back", menu.PutBack, leadsOn: true), closer = Page.Command("Closer"), farther = Page.Command("Farther");
        closer.Add(new PointerEvents { Pressed = { bag.zoomInEnabled }, Released = { bag.zoomInDisabled } });
        farther.Add(new PointerEvents { Pressed = { bag.zoomOutEnabled }, Released = { bag.zoomOutDisabled } });
        SceneObject whole = new("Close Up")
        {
            Pane.Fill(), new Image { Color = Look.Soot }, new WayBack { Taken = { menu.PutBack } },
            new Column { Top = Look.Margin, Bottom = KeyStrip.Above + Look.Margin, Left = Look.Margin, Right = Look.Margin, Gap = Look.Gap * 2 },
            Page.Wide(new("View")
            {
                new Pane(), new Image { Texture = bag.objectImage.Texture, KeepsAspect = true },
                new PointerEvents { Pressed = { bag.enableObjectRotation }, Released = { bag.disableObjectRotation } }
            }),
            new SceneObject("Name") { new Pane(), name }, new SceneObject("About") { new Pane(), about },
            new SceneObject("Commands") { new Pane(), new Row { Gap = Look.Gap * 2, Align = Align.Center }, closer, back, farther },
        };
        var keys = KeyStrip.Make();
        // Keeps the strip of keys out of the column, whose bottom margin already leaves
        // KeyStrip.Above free for it.
        keys.Add(new LayoutSize { IgnoredByLayout = true });
        whole.Add(keys);
        bag.examineObjectPanel = whole;
        bag.examineObjectName = name;
        bag.examineObjectDescription = about;
        bag.distanceToPlaceObjectInCamera = 3;
        bag.placeObjectInCameraSpeed = 9;
        bag.numberOfRotationsObjectInCamera = 1;
        bag.placeObjectInCameraRotationSpeed = 1.2f;
        bag.extraCameraFovOnExamineObjects = 0;
        whole.Active = false;
        return whole;
    }

    static SceneObject[] Words(BagMenu menu)
    {
        // The bag writes name and description into these labels itself, while the weight is
        // written by ShowCommands.
        Label name = Page.Name(), about = Pieces.Words("", Look.TextSize, Look.Texts, Look.Ash);
        name.Align = Align.Left;
        menu.weight = Text(Look.TextSize, Align.Right);
        (menu.bag.currentObjectName, menu.bag.currentObjectInfo) = (name, about);
        return
        [
            new("Name") { new Pane(), new Row(), Page.Wide(new("Words") { new Pane(), name }), new SceneObject("Weight") { new Pane(), menu.weight } },
            Page.Words(about)
        ];
    }

    /// <summary>Only what can be done with the chosen thing.</summary>
    static SceneObject Commands(BagMenu menu)
    {
        var bag = menu.bag;
        SceneObject use = Page.Command("Use", bag.useCurrentObject, leadsOn: true), putOn = Page.Command("Put on", menu.PutOn, leadsOn: true),
            takeOff = Page.Command("Take off", menu.TakeOff), keep = Page.Command("Keep at hand", bag.setOnQuickSlotsCurrentObjectDirectly),
            hold = Page.Command("Carry", bag.carryPhysicalObjectFromInventory), combine = menu.combine = Page.Command("Combine with", menu.Combine);
        menu.putsOn = putOn.Get<Button>();
        menu.mirror = Page.Command("Look at yourself", menu.LookAtOneself);
        menu.closer = Page.Command("Look closer");
        menu.closer.Get<Button>().Clicked = new() { { bag.examineCurrentObject, true } };
        menu.dropsOne = Page.Command("Drop one");
        menu.dropsOne.Get<Button>().Clicked = new() { { bag.dropCurrentObject, true } };
        menu.dropsAll = Page.Command("Drop all", bag.dropAllUnitsObjectAtOnce);
        // Starts disabled; OnFrame switches it on and off.
        menu.toSlots = new() { Enabled = false, Taken = { menu.BackToSlot } };
        SceneObject whole = menu.commands = new("Commands")
        {
            new Pane(), menu.toSlots, Page.ManyCommands(),
            use, putOn, takeOff, keep, hold, combine, menu.mirror, menu.closer, menu.dropsOne, menu.dropsAll,
        };
        // The bag governs the buttons named here. The mirror, the closer look and "Drop all" are
        // missing from them, so ShowCommands and OnFrame decide when those appear.
        inventorySlotOptionsButtons buttons = new()
        {
            useButton = use, equipButton = putOn, unEquipButton = takeOff, setOnQuickSlotsButton = keep, holdButton = hold,
            combineButton = combine, dropButton = menu.dropsOne
        };
        whole.Add(buttons);
        bag.useInventoryOptionsOnSlot = true;
        bag.mainInventorySlotOptionsButtons = buttons;
        bag.inventoryOptionsOnSlotPanel = whole.Get<Pane>();
        return whole;
    }

    static SceneObject Combining(BagMenu menu)
    {
        SceneObject whole = new("Combining")
        {
            new Pane(), new Column { Gap = Look.Gap * 2 }, new WayBack { Taken = { menu.DontCombine } }, Pieces.Text("Now choose what it goes with."),
            new SceneObject("Ways out") { new Pane(), new Row(), Page.Command("Leave it as it is", menu.DontCombine) }
        };
        // OnFrame shows it for as long as the bag is combining, so neither Combine nor DontCombine
        // has to touch it.
        whole.Active = false;
        return whole;
    }

    static SceneObject[] Load(inventoryWeightManager weight)
    {
        // The weight manager gets the label and the bar to fill; the same two go into the page as
        // its means.
        weight.totalInventoryWeightText = Text(Look.TextSize, Align.Right);
        weight.totalInventoryWeightSlider = LifeBar.Make(Pane.At(Align.Center, 160, 4), out var bar);
        return [new("Number") { new Pane(), weight.totalInventoryWeightText }, bar];
    }

    /// <summary>
    /// Lets the pointer through, so that a mark lying over a slot does not keep clicks from its
    /// button.
    /// </summary>
    static SceneObject Edge(string name, Color color, float line) =>
        new(name) { Pane.Fill(), new Image { Color = color, Radius = Look.Radius, Line = line, TakesPointer = false } };
    static Label Text(float size, Align align) => new() { Font = Look.Texts, Size = size, Color = Look.Bone, Align = align, TakesPointer = false };
}
