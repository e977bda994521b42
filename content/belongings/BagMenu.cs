using System.Globalization;

namespace HollowHunt;

/// <summary>The menu in which a player sees what he has: its slots to the left, the chosen thing to the right.</summary>
public class BagMenu : Behaviour
{
    const int Order = 30, Columns = 5;
    const float Cell = 132, Gap = 10, Wide = 1480, High = 800, KindsHigh = 44;

    /// <summary>Metres between a thing and the eye that looks at it.</summary>
    public const float Away = 2;

    public inventoryManager bag;
    public menuPause pause;
    public inventoryCharacterCustomizationSystem clothes;
    public playerInventoryCategoriesListManager kinds;
    /// <summary>Tells how much a unit of the chosen thing weighs.</summary>
    public Label weight;
    /// <summary>Let one look at oneself in what one wears, and at a thing from close by.</summary>
    public SceneObject mirror, closer;
    /// <summary>What can be done with the chosen thing; or, while it waits to be combined, how that goes on.</summary>
    public SceneObject commands, combining;
    /// <summary>From the commands to the slots, for those without a mouse.</summary>
    public WayBack toSlots;
    /// <summary>What lies before one's own body, and what takes its place while one looks at that.</summary>
    public List<SceneObject> covers = [], uncovered = [];

    public static SceneObject Make(playerComponentsManager character)
    {
        var bag = character.mainInventoryManager;
        var clothes = character.mainInventoryCharacterCustomizationSystem;
        BagMenu menu = new() { bag = bag, clothes = clothes, kinds = new() };
        SceneObject slots = Slots(), slot = Slot(menu);
        var list = Pieces.ListToDragFrom("List", Pane.Fill(Look.Margin, 130 + KindsHigh, Look.Margin, 64 - KindsHigh), slots);
        clothes.mainPlayerInventoryCategoriesListManager = menu.kinds;
        menu.kinds.inventorySlotsScrollbar = list.GetBelow<ScrollBar>(inactiveToo: true);

        float left = Columns * (Cell + Gap) - Gap + 24 + Look.Margin * 2;
        var things = Pieces.Panel("Things", new() { AnchorMin = Vector2.Zero, AnchorMax = new(0, 1), Pivot = new(0, .5f), Size = new(left, 0) },
            Pieces.Heading("Belongings"));
        things.Add(list);
        things.Add(Kinds(menu));
        things.Add(Pieces.BackHint("Back", Pane.At(Align.BottomRight, Look.Margin, 10, 300, 44)));
        things.Add(Load(character.mainInventoryWeightManager));
        var chosen = Pieces.Panel("Chosen", Pane.Fill(left + Look.Gap * 2));
        var view = View(menu);
        SceneObject turned = new("Oneself")
        {
            Pane.Fill(), new Image { Color = Color.Clear }, new WayBack { Taken = { menu.LookAtOneself } },
            new PointerEvents
            {
                Pressed = new() { { clothes.inputSetRotationInputActive, true } }, Released = new() { { clothes.inputSetRotationInputActive, false } }
            }
        };
        turned.Active = false;
        var words = Words(menu);
        var mist = Pieces.Mist(new()
        {
            AnchorMin = new(0, 1), AnchorMax = Vector2.One, Pivot = new(.5f, 1), Size = new(-160, 240), AnchoredPosition = new(0, -70)
        }, 60);
        chosen.Add(mist);
        menu.covers = [.. chosen.Transform.Children.Select(part => part.SceneObject), view, words];
        // the commands lie before the world then, and beside him
        SceneObject ground = new("Ground")
        {
            new Pane
            {
                AnchorMin = Vector2.Zero, AnchorMax = Vector2.Zero, Pivot = Vector2.Zero, Size = new(320, Look.RowHeight * 4),
                AnchoredPosition = new(Look.Margin, 16)
            },
            new Image { Color = Look.Board, Radius = Look.Radius, TakesPointer = false }
        };
        ground.Active = false;
        menu.uncovered = [turned, ground];
        chosen.Add(turned);
        chosen.Add(view);
        chosen.Add(words);
        chosen.Add(ground);
        chosen.Add(Commands(menu));
        chosen.Add(menu.combining = Combining(menu));
        clothes.eventOnOpenMenu.Add(menu.ShowOneself, true);
        clothes.eventOnCloseMenu.Add(menu.ShowOneself, false);

        SceneObject whole = new("Bag")
        {
            Pane.At(Align.Center, Wide, High), new CanvasGroup(), new FadesIn(), menu,
            new TurnsByStick { pause = bag.pauseManager, turns = { clothes.inputSetRotationInputActive } }, things, chosen, slot, CloseUp(menu)
        };
        bag.inventoryPanel = whole;
        bag.inventoryListContent = slots;
        bag.objectIcon = slot;
        bag.inventoryListScrollRect = list.Get<ScrollView>();
        bag.eventOnInventorySlotSelected.Add(menu.ShowCommands);
        bag.eventOnInventorySlotUnSelected.Add(menu.ShowCommands);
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
        bag.combinedObjectMessage = said;
        bag.combineObjectMessageTime = 3;
        (bag.unableToCombineMessage, bag.notEnoughSpaceToCombineMessage) = ("These don't go together.", "There is no room for it.");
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
        return new("Belongings") { new Canvas { Order = Order }, whole.Audible(), AtHand.Make(character), said, full };
    }

    /// <summary>Whoever walks over the slots by keys sees what is in them.</summary>
    protected override void OnFrame()
    {
        combining.Active = bag.combiningObjects;
        toSlots.Enabled = commands.GetAllBelow<Button>().Exists(static command => command.IsReachedByKeys);
        if (bag.combiningObjects || bag.examiningObject || clothes.menuOpened) return;

        // whatever is done, there is more to do with what stays chosen
        if (bag.isCurrentObjectNotNull() && !bag.inventoryOptionsOnSlotPanelActive) ShowCommands();
        if (Interface.Selected is not { ActiveInScene: true }) BackToSlot();
        foreach (var slot in bag.inventoryList)
            if (slot.amount > 0 && slot != bag.currentInventoryObject && slot.button is { IsReachedByKeys: true }) bag.getPressedButton(slot.button);
    }

    /// <summary>By keys it leads on to what can be done with the thing.</summary>
    public void Press(Button slot)
    {
        bool combines = bag.combiningObjects;
        bag.getPressedButton(slot);
        if (!combines && slot.IsReachedByKeys) commands.GetBelow<Button>()?.Select();
    }

    public void BackToSlot() => bag.currentInventoryObject?.button?.Select();

    public void Combine()
    {
        bag.setCombiningObjectsState(true);
        BackToSlot();
    }

    public void DontCombine() => bag.setCombiningObjectsState(false);

    /// <summary>What the thing weighs is said where it is chosen.</summary>
    public void ShowCommands()
    {
        bag.checkInventoryOptionsOnSlot(true);
        closer.Active = bag.isCurrentObjectNotNull();
        mirror.Active = bag.currentInventoryObject is { isArmorClothAccessory: true };
        weight.Text = bag.isCurrentObjectNotNull() ? string.Create(CultureInfo.InvariantCulture, $"{bag.currentInventoryObject.weight:0.##} kg") : "";
    }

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

    public void LookAtOneself()
    {
        var chosen = bag.currentInventoryObject;
        clothes.openOrCloseCustomizationMenu(!clothes.menuOpened);
        // the piece that one looks at oneself in, not the first there is
        if (clothes.menuOpened && chosen != bag.currentInventoryObject) bag.getPressedButton(chosen?.button);
        ShowCommands();
    }

    public void ShowOneself(bool state)
    {
        covers.ForEach(part => part.Active = !state);
        uncovered.ForEach(part => part.Active = state);
        // nothing is used meanwhile
        if (bag.usingDevicesManager.iconButton is { } hint) hint.Transform.Parent.SceneObject.Active = !state;
    }

    /// <summary>A gamepad begins at the first slot.</summary>
    public void Begin() =>
        Qorvel_Utils.setSelectedGameObjectOnUI(false, pause.isUsingGamepad(), bag.inventoryList.FirstOrDefault()?.button?.SceneObject, false);

    internal static SceneObject Slots() => new("Slots") { new Pane(), new Grid { Cell = new(Cell), Gap = new(Gap) }, new FitContent { Width = false } };

    /// <summary>Copied for every slot.</summary>
    static SceneObject Slot(BagMenu menu)
    {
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
                combineIcon = combined, equipedIcon = worn, durabilitySlider = wear, durabilitySliderGameObject = wears
            },
        };
        pressed.Active = combined.Active = worn.Active = wears.Active = false;
        return slot;
    }

    /// <summary>A place under the ground where things are filmed for a menu.</summary>
    internal static (Transform Stand, Camera Eye, Light Lamp) LookedAt(SceneObject character, float deep)
    {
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
        bag.objectImage = new() { Texture = eye.Target, KeepsAspect = true };
        menu.closer = Pieces.Button("Look closer", null);
        menu.closer.Get<Button>().Clicked = new() { { bag.examineCurrentObject, true } };
        menu.closer.GetBelow<Label>(inactiveToo: true).Align = Align.Right;
        return new("View")
        {
            new Pane { AnchorMin = new(0, 1), AnchorMax = Vector2.One, Pivot = new(.5f, 1), Size = new(-8, 380), AnchoredPosition = new(0, -4) },
            bag.objectImage,
            new PointerEvents { Pressed = { bag.enableObjectRotation }, Released = { bag.disableObjectRotation } },
            new SceneObject("Closer") { Pane.At(Align.TopRight, 16, 12, 300, Look.RowHeight), new Column(), menu.closer },
        };
    }

    /// <summary>Everything, or things of one kind.</summary>
    static SceneObject Kinds(BagMenu menu)
    {
        SceneObject row = new("Kinds")
        {
            new Pane
            {
                AnchorMin = new(0, 1), AnchorMax = Vector2.One, Pivot = new(.5f, 1), Size = new(-Look.Margin * 2 - 24, KindsHigh - 12),
                AnchoredPosition = new(-12, -118)
            },
            menu.kinds
        };
        (menu.kinds.categorySelectedIconColor, menu.kinds.categorUnSelectedIconColor) = (Look.Ember, Look.Hairline);
        string[] names = ["All", .. Goods.Kinds];
        for (int i = 0; i < names.Length; i++)
        {
            Label text = Text(20, Align.Center);
            text.Text = names[i];
            text.Wraps = false;
            text.LeastSize = 12;
            Image line = new() { Color = Look.Hairline, TakesPointer = false };
            if (i > 0) menu.kinds.categoryInfoList.Add(new() { Name = names[i], categoryButtonIcon = line });
            row.Add(new SceneObject("Kind " + names[i])
            {
                new Pane { AnchorMin = new((float)i / names.Length, 0), AnchorMax = new((i + 1f) / names.Length, 1), Size = new(-Gap, 0) },
                new Image { Color = Color.Clear },
                new Button
                {
                    Target = text, Normal = new(1, 1, 1, .72f), FadeTime = Look.Quick,
                    Clicked = i == 0 ? new() { menu.ShowAllKinds } : new() { { menu.ShowKind, names[i] } }
                },
                new SceneObject("Name") { Pane.Fill(), text },
                new SceneObject("Line") { new Pane { AnchorMin = Vector2.Zero, AnchorMax = new(1, 0), Size = new(0, 2) }, line },
            });
        }
        return row;
    }

    /// <summary>One thing alone, large, to be turned and brought near.</summary>
    static SceneObject CloseUp(BagMenu menu)
    {
        var bag = menu.bag;
        Label name = new() { Font = Look.Titles, Size = 46, Color = Look.Bone, Wraps = false, TakesPointer = false }, about = Text(Look.SmallSize, Align.Top);
        about.Color = Look.Ash;
        var whole = Pieces.Panel("Close Up", Pane.Fill());
        whole.Add(new WayBack { Taken = { menu.PutBack } });
        whole.Add(new Image { Color = Look.Soot, Radius = Look.Radius });
        whole.Add(new SceneObject("View")
        {
            Pane.Fill(Look.Margin, 20, Look.Margin, 210), new Image { Texture = bag.objectImage.Texture, KeepsAspect = true },
            new PointerEvents { Pressed = { bag.enableObjectRotation }, Released = { bag.disableObjectRotation } }
        });
        whole.Add(new SceneObject("Name") { Pane.At(Align.Bottom, 0, 160, 1200, 56), name });
        whole.Add(new SceneObject("About") { Pane.At(Align.Bottom, 0, 112, 1300, 44), about });
        bag.examineObjectPanel = whole;
        bag.examineObjectName = name;
        bag.examineObjectDescription = about;
        bag.distanceToPlaceObjectInCamera = 3;
        bag.placeObjectInCameraSpeed = 9;
        bag.numberOfRotationsObjectInCamera = 1;
        bag.placeObjectInCameraRotationSpeed = 1.2f;
        bag.extraCameraFovOnExamineObjects = 0;

        PointerEvents Below(float x, SceneObject button)
        {
            var place = button.Get<Pane>();
            place.AnchorMin = place.AnchorMax = new(.5f, 0);
            (place.AnchoredPosition, place.Size) = (new(x, 56), new(240, 54));
            whole.Add(button);
            return button.Add<PointerEvents>();
        }
        Below(0, Pieces.MainButton("Put back", menu.PutBack));
        var (closer, farther) = (Below(-280, Pieces.Button("Closer", null)), Below(280, Pieces.Button("Farther", null)));
        (closer.Pressed, closer.Released) = (new() { bag.zoomInEnabled }, new() { bag.zoomInDisabled });
        (farther.Pressed, farther.Released) = (new() { bag.zoomOutEnabled }, new() { bag.zoomOutDisabled });
        whole.Active = false;
        return whole;
    }

    static SceneObject Words(BagMenu menu)
    {
        Label name = new() { Font = Look.Titles, Size = 38, Color = Look.Bone, Align = Align.Left, Wraps = false, TakesPointer = false },
            about = Text(Look.SmallSize, Align.TopLeft);
        about.Color = Look.Ash;
        menu.weight = Text(Look.SmallSize, Align.Right);
        (menu.bag.currentObjectName, menu.bag.currentObjectInfo) = (name, about);
        return new("Words")
        {
            new Pane
            {
                AnchorMin = new(0, 1), AnchorMax = Vector2.One, Pivot = new(.5f, 1), Size = new(-Look.Margin * 2, 130), AnchoredPosition = new(0, -392)
            },
            new SceneObject("Name") { new Pane { AnchorMin = new(0, 1), AnchorMax = Vector2.One, Pivot = new(.5f, 1), Size = new(0, 48) }, name },
            new SceneObject("Weight") { new Pane { AnchorMin = new(0, 1), AnchorMax = Vector2.One, Pivot = new(.5f, 1), Size = new(0, 48) }, menu.weight },
            new SceneObject("About") { Pane.Fill(top: 54), about },
        };
    }

    /// <summary>Only what can be done with the chosen thing.</summary>
    static SceneObject Commands(BagMenu menu)
    {
        var bag = menu.bag;
        SceneObject Row(string text, Action clicked) => Pieces.Button(text, clicked);
        SceneObject use = Row("Use", bag.useCurrentObject), putOn = Row("Put on", menu.PutOn), takeOff = Row("Take off", menu.TakeOff);
        menu.mirror = Row("Look at yourself", menu.LookAtOneself);
        var combine = Row("Combine with", menu.Combine);
        SceneObject drop = new("Drop")
        {
            Pane.At(Align.Center, 420, Look.RowHeight * 2), new Column(), Row("Drop one", null), Row("Drop all", bag.dropAllUnitsObjectAtOnce)
        };
        drop.GetBelow<Button>(inactiveToo: true).Clicked = new() { { bag.dropCurrentObject, true } };
        var hold = Row("Carry", bag.carryPhysicalObjectFromInventory);
        var keep = Row("Keep at hand", bag.setOnQuickSlotsCurrentObjectDirectly);
        menu.toSlots = new() { Enabled = false, Taken = { menu.BackToSlot } };
        SceneObject whole = menu.commands = new("Commands")
        {
            new Pane
            {
                AnchorMin = Vector2.Zero, AnchorMax = new(1, 0), Pivot = new(.5f, 0), Size = new(-Look.Margin * 2, Look.RowHeight * 4),
                AnchoredPosition = new(0, 16)
            },
            menu.toSlots, new Column { Align = Align.Bottom }, use, putOn, takeOff, menu.mirror, keep, hold, combine, drop,
        };
        inventorySlotOptionsButtons buttons = new()
        {
            useButton = use, equipButton = putOn, unEquipButton = takeOff, setOnQuickSlotsButton = keep, holdButton = hold,
            combineButton = combine, dropButton = drop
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
            new Pane
            {
                AnchorMin = Vector2.Zero, AnchorMax = new(1, 0), Pivot = new(.5f, 0), Size = new(-Look.Margin * 2, Look.RowHeight * 2),
                AnchoredPosition = new(0, 16)
            },
            new Column { Align = Align.Bottom }, new WayBack { Taken = { menu.DontCombine } },
            Pieces.Text("Now choose what it goes with."), Pieces.Button("Leave it as it is", menu.DontCombine),
        };
        whole.Active = false;
        return whole;
    }

    static SceneObject Load(inventoryWeightManager weight)
    {
        Pane part = new() { AnchorMin = Vector2.Zero, AnchorMax = Vector2.One, Size = default };
        weight.totalInventoryWeightText = Text(Look.SmallSize, Align.Right);
        weight.totalInventoryWeightSlider = new() { Bar = part, Interactable = false };
        return new("Weight")
        {
            Pane.At(Align.TopRight, Look.Margin, 50, 150, 40), new SceneObject("Number") { Pane.Fill(), weight.totalInventoryWeightText },
            new SceneObject("Bar")
            {
                new Pane { AnchorMin = Vector2.Zero, AnchorMax = new(1, 0), Size = new(0, 3), AnchoredPosition = new(0, -4) },
                new Image { Color = Look.Hairline, TakesPointer = false }, weight.totalInventoryWeightSlider,
                new SceneObject("Part") { part, new Image { Color = Look.Ember, TakesPointer = false } },
            },
        };
    }

    static SceneObject Edge(string name, Color color, float line) =>
        new(name) { Pane.Fill(), new Image { Color = color, Radius = Look.Radius, Line = line, TakesPointer = false } };
    static Label Text(float size, Align align) => new() { Font = Look.Texts, Size = size, Color = Look.Bone, Align = align, TakesPointer = false };
}
