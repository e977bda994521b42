/*
 * Builds the crafting menu and the small behaviours that keep it up to date. Make creates one
 * craftingUISystem, and Frame with its helpers fills that object's fields with templates, lists,
 * labels, buttons and events while composing the page around them. The menu object is thus the
 * state they share, and their order matters: Sides creates the event lists that Commands later
 * adds to. In play, clicks call the menu, its events switch parts of the page on and off, and
 * Notice tells how the work went. OffersMaking, MarksMade and HeadsRows look at the menu or its
 * rows every frame instead of waiting for events.
 */
using static Qorvel.craftingUISystem;

namespace HollowHunt;

/// <summary>What can be made, what it takes, and what is being made.</summary>
static class CraftMenu
{
    /// <summary>
    /// Used both as the menu's own panel name and for its entry with the pause manager, so the two
    /// can't drift apart.
    /// </summary>
    public const string Name = "Crafting System Menu";
    const int Order = 31;
    const float Row = 68;

    /// <summary>
    /// Needs a character that already has its crafting system, because an event of that system is
    /// hooked up here. The menu itself goes onto the character, while the returned canvas is for
    /// the caller to add.
    /// </summary>
    public static SceneObject Make(playerComponentsManager character)
    {
        // The number of object buttons is the sum over all categories, so that the page "All" has
        // one for each blueprint. With categories of 4, 6 and 3 that would be 13.
        craftingUISystem menu = new()
        {
            menuPanelName = Name, craftingBlueprintInfoTemplateDataList = Blueprints.All,
            amountOfObjectButtonsToSpawn = Blueprints.All.Sum(kind => kind.craftingBlueprintInfoTemplateList.Count), amountOfInventoryButtonsToSpawn = 20,
            amountOfIngredientsButtonsToSpawn = 4, amountOnRepareIngredientsButtonsToSpawn = 2, amountOfObjectToCraftInTimeButtonToSpawn = 3,
            repairObjectsOnlyOnWorkbenchEnabled = true, disassembleObjectsOnlyOnWorkbenchEnabled = true, repairObjectsOnlyIfFullyBroken = false,
            upgradeObjectsOnlyOnWorkbencheEnabled = true, colorOfEnough = Look.Bone, colorOfMissing = Look.Ember,
            messageOnObjectCreated = "Made: <b>-OBJECT-</b>-AMOUNT-", messageOnObjectInProcess = "In the works: <b>-OBJECT-</b>-AMOUNT-",
            messageOnUnableToCreateObject = "Something is missing.", messageOnUnableToRepairObject = "Something is missing.",
            messageOnObjectRepaired = "As good as new: <b>-OBJECT-</b>", messageOnObjectDisassembled = "Taken apart: <b>-OBJECT-</b>",
        };
        Notice said = new() { label = Pieces.Words("", Look.TextSize, Look.Texts, Look.Flame) };
        menu.eventOnObjectCreated.Add(said.SayDone);
        // Comes from the crafting system, not from the menu, and only sets a mark: the next
        // SayDone adds to its text that the thing lies outside.
        character.mainCraftingSystem.eventOnNoSpaceOnInventory.Add(said.LiesOutside);
        menu.eventOnObjectRepaired.Add(said.SayDone);
        menu.eventOnObjectDisassembled.Add(said.SayDone);
        menu.eventOnObjectNotCreated.Add(said.SayFailed);

        // Frame has to run before the menu is added to the character below, so that the menu
        // arrives there with its templates, lists and buttons in place.
        var page = menu.menuPanelObject = Frame(menu, said).For(character);
        // The notice must sit on an object of the page, or its OnFrame would not run and the text
        // would never be cleared.
        page.Add(said);
        character.Add(menu);
        character.mainPauseManager.ingameMenuInfoList.Add(new()
        {
            Name = Name, closeMenuIfGamePaused = true, mainIngameMenuPanel = menu, mainIngameMenuPanelAssigned = true
        });
        return new("Making") { new Canvas { Order = Order }, page.Audible(rustles: true) };
    }

    /// <summary>To the left what can be made, or what one has; to the right what the chosen thing takes, and what can be done with it.</summary>
    static Page Frame(craftingUISystem menu, Notice said)
    {
        // Templates, not lines that are seen: Line, Work and Needed hand them over inactive. The
        // two lists on the left get one each, though both are built alike.
        menu.craftingButtonInfoPrefab = Line(menu);
        menu.inventoryPanelListElementPrefab = Line(menu);
        menu.craftObjectsInTimePanelListElementPrefab = Work();
        menu.hoverBlueprintPanelListElementPrefab = Needed();
        menu.repairPanelListElementPrefab = Needed();
        // The transforms of these columns are handed to the menu as the parents of its copied
        // lines. The heading of the repairs is a first child of its column, so it comes and goes
        // with it.
        SceneObject makes = Rows("Makes"), has = Rows("Has"), works = Rows("Works"), needs = Rows("Needs"),
            repairs = Rows("Repairing takes", Page.Words(Pieces.Words("Repairing takes", Look.SmallSize, Look.Texts, Look.Ash)));
        (menu.craftingButtonInfoPanelList, menu.inventoryPanelList) = (makes.Transform, has.Transform);
        menu.craftObjectsInTimePanelList = works.Transform;
        menu.hoverBlueprintPanelList = needs.Transform;
        (menu.repairPanelList, menu.repairIngredientsPanel) = (repairs.Transform, repairs);
        // The page begins with what can be made. Both pairs share a place: makes with has, needs
        // with repairs.
        has.Active = repairs.Active = false;
        menu.currentObjectSelectedImage = new() { KeepsAspect = true, TakesPointer = false };
        (menu.currentObjectNameText, menu.currentObjectDescriptionText) = (Page.Name(), Pieces.Words("", Look.TextSize, Look.Texts, Look.Ash));

        // the numbers take its place while he makes it better
        setGameObjectActiveState shown = new();
        var picture = Page.Picture(menu.currentObjectSelectedImage, 230);
        // The switch acts on the object that it is added to, so the two events below hide and show
        // the whole picture.
        picture.Add(shown);
        menu.eventOnOpenUpgradeObjectPanel.Add(shown.setActiveState, false);
        menu.eventOnCloseUpgradeObjectPanel.Add(shown.setActiveState, true);
        Label heads = Pieces.Words("Yours / needed", Look.SmallSize, Look.Texts, Look.Ash);
        heads.Align = Align.Right;
        // Initializers run in the order they are written, and this code counts on it: Sides
        // assigns new lists to eventOnShowBlueprintList and eventOnShowInventoryList, and Commands
        // adds to them. Were Commands to run first, its entries would be lost. LeadsOn likewise
        // needs the button that Commands gives out.
        return new("Making things")
        {
            Tabs = Kinds(menu), Sides = Sides(menu, makes, has), Choices = [Page.Scrolls(makes, has), works],
            Chosen =
            [
                picture, Page.Words(menu.currentObjectNameText), Page.Words(menu.currentObjectDescriptionText),
                new("Heading")
                {
                    // what it takes to make another one has no room beside what repairing takes
                    new Pane(), heads, new ShownWhile { what = needs, condition = () => !repairs.Active }, new HeadsRows { heading = heads, rows = needs }
                },
                needs, repairs, Improving(menu, said),
                Page.Words(said.label),
            ],
            Commands = Commands(menu, out var make), LeadsOn = [make],
        };
    }

    /// <summary>
    /// Ties each tab to a panelInfo with the same name, by which the menu finds the page for a
    /// pressed tab. The names must match those of the blueprint categories letter for letter, since
    /// MayMakeAny compares them. "All" is the exception: it shows every category and no condition
    /// hides it, which is why the conditions for the others are kept on its tab.
    /// </summary>
    static List<SceneObject> Kinds(craftingUISystem menu)
    {
        panelCategoryInfo kinds = new();
        menu.panelCategoryInfoList.Add(kinds);
        List<SceneObject> tabs = [.. new[] { "All", "Medicine", "Tools", "Weapons", "Materials" }.Select(kind =>
        {
            var tab = Page.Tab(kind);
            // The tab is passed along as the argument, and the panelInfo below holds the same
            // object as its panelButton.
            tab.Get<Button>().Clicked = new() { { menu.openPanelInfo, tab } };
            kinds.panelInfoList.Add(new()
            {
                Name = kind, showAllCategories = kind == "All", panelButton = tab, useEventsOnSelectPanel = true, eventOnSelectPanel = { { Page.Open, tab } }
            });
            return tab;
        })];
        // whoever can make little has no pages without anything on them
        foreach (var one in kinds.panelInfoList[1..]) tabs[0].Add(new ShownWhile { what = one.panelButton, condition = () => MayMakeAny(menu, one.Name) });
        return tabs;
    }

    /// <summary>
    /// True at once when blueprints needn't be unlocked. Otherwise a category of this name must
    /// hold at least one blueprint whose name is in the unlocked list; an unknown or empty category
    /// gives false, and its tab is hidden.
    /// </summary>
    static bool MayMakeAny(craftingUISystem menu, string kind) => !menu.useOnlyBlueprintsUnlocked || menu.craftingBlueprintInfoTemplateDataList.Exists(
        all => all.Name == kind && all.craftingBlueprintInfoTemplateList.Exists(one => menu.blueprintsUnlockedList.Contains(one.Name)));

    /// <summary>
    /// Pressing a tab only asks the menu for the other list; the columns are switched by the events
    /// that the menu raises then. So they also follow when the menu changes lists for another
    /// reason.
    /// </summary>
    static List<SceneObject> Sides(craftingUISystem menu, SceneObject makes, SceneObject has)
    {
        setGameObjectActiveState showsMakes = new(), showsHas = new();
        makes.Add(showsMakes);
        has.Add(showsHas);
        SceneObject make = Page.Tab("To make"), own = Page.Tab("What you have");
        (make.Get<Button>().Clicked, own.Get<Button>().Clicked) = (new() { menu.showBlueprintList }, new() { menu.showInventoryList });
        // These assignments replace whatever the lists held. Anything else that should hear of the
        // change must be added afterwards, as Commands does.
        menu.eventOnShowBlueprintList = new() { { showsMakes.setActiveState, true }, { showsHas.setActiveState, false }, { Page.Open, make } };
        menu.eventOnShowInventoryList = new() { { showsMakes.setActiveState, false }, { showsHas.setActiveState, true }, { Page.Open, own } };
        return [make, own];
    }

    /// <summary>
    /// Makes the buttons and stores those for repairing, taking apart, improving and putting up on
    /// the menu. The one for making goes out to Frame, which names it as the one that leads on.
    /// </summary>
    static SceneObject[] Commands(craftingUISystem menu, out SceneObject make)
    {
        SceneObject fewer = Page.Command("−"), more = Page.Command("+");
        make = Page.Command("Make it", menu.confirmToCreate, leadsOn: true);
        // The flag gives the direction: false takes one off the amount, true adds one.
        fewer.Get<Button>().Clicked = new() { { menu.increaseOrDecreaseAmountToCreate, false } };
        more.Get<Button>().Clicked = new() { { menu.increaseOrDecreaseAmountToCreate, true } };
        menu.currentAmountOfObjectsSelectedText = Pieces.Words("", Look.TextSize, Look.Texts, Look.Bone);
        menu.repairButton = Page.Command("Repair it", menu.repairObject);
        menu.disassembleButton = Page.Command("Take it apart", menu.disassembleObject);
        menu.upgradeButton = Page.Command("Improve it", menu.showUpgradePanel);
        menu.placeObjectButton = Page.Command("Put it up");
        menu.placeObjectButton.Get<Button>().Clicked = new() { { menu.setPlacementActiveState, true } };
        // what one has is there already
        setGameObjectActiveState offers = new(), works = new();
        // The amount shown between the two buttons is the menu's own label, so it is the menu that
        // writes the number, not this row.
        SceneObject makes = new("Making")
        {
            new Pane(), new Row { Gap = Look.Gap * 2 }, offers, new OffersMaking { menu = menu, make = make.Get<Button>() }, make, fewer,
            new SceneObject("Number") { new Pane(), new LayoutSize { Width = 40 }, menu.currentAmountOfObjectsSelectedText }, more
        };
        // The two groups are switched against each other: with the blueprints offers is on and
        // works off, with the belongings the other way round. Every event must set both, or both
        // groups would be seen together.
        menu.eventOnShowBlueprintList.Add(offers.setActiveState, true);
        menu.eventOnShowInventoryList.Add(offers.setActiveState, false);
        menu.eventOnShowBlueprintList.Add(works.setActiveState, false);
        menu.eventOnShowInventoryList.Add(works.setActiveState, true);
        // each has a place of its own, so that a second press never does something else
        return
        [
            makes, new("Work")
            {
                new Pane(), Page.ManyCommands(), works, Place(menu.disassembleButton, menu.placeObjectButton), Place(menu.upgradeButton),
                Place(menu.repairButton)
            }
        ];

        static SceneObject Place(params SceneObject[] commands) => new("Place") { new Pane(), new Column(), commands };
    }

    /// <summary>What a weapon is worth, and that it can become better.</summary>
    static SceneObject Improving(craftingUISystem menu, Notice said)
    {
        // Builds the template for one line of figures, the list for its copies and the panel
        // around them. Name, value and bar are layered in the same pane, told apart by alignment.
        Label name = Pieces.Words("", Look.SmallSize, Look.Texts, Look.Bone), value = Pieces.Words("", Look.SmallSize, Look.Texts, Look.Bone);
        (name.Align, value.Align) = (Align.Left, Align.Right);
        Slider bar = LifeBar.Make(Pane.At(Align.Right, 90, 0, 260, 6), out var amount);
        Image dot = new() { Color = Look.Ember, Radius = 99, TakesPointer = false };
        SceneObject yes = new("Yes") { Pane.At(Align.Right, 8, 0, 14, 14), dot };
        // Only shows a state: the toggle can't be pressed, and its mark is the dot.
        Toggle flag = new() { Mark = dot, Interactable = false };
        menu.objectStatPanelListElementPrefab = new("Stat")
        {
            Pane.At(Align.Center, Page.Told, 38), new SceneObject("Name") { Pane.Fill(), name }, new SceneObject("Value") { Pane.Fill(), value }, amount,
            new SceneObject("Flag") { Pane.Fill(), flag, yes },
            new objectStatButtonInfo { statNameText = name, statValueText = value, statSlider = bar, statToggle = flag }
        };
        var rows = Rows("Stats");
        menu.objectStatsPanelList = rows.Transform;
        // A behaviour and not a plain method, as it needs the menu and the notice when the button
        // is pressed.
        Improves work = new() { menu = menu, said = said };
        menu.upgradePanel = new("Improving")
        {
            new Pane(), new Column { Gap = Look.Gap }, work, rows,
            new SceneObject("Work") { new Pane(), new Row(), Page.Command("Use an iron bar for it", work.Improve) }
        };
        // Hidden until the menu opens it through showUpgradePanel, the command "Improve it".
        menu.upgradePanel.Active = false;
        return menu.upgradePanel;
    }

    static SceneObject Rows(string name, params SceneObject[] first) => new(name) { new Pane(), new Column { Gap = 4 }, first };

    /// <summary>Copied for every thing.</summary>
    static SceneObject Line(craftingUISystem menu)
    {
        Choice line = new(hasPicture: true);
        // A click and the keys lead to the same method: MarksMade also calls checkButtonPressed
        // for a line reached without the pointer.
        line.Press.Clicked = new() { { menu.checkButtonPressed, line.Line } };
        line.Line.Add(new craftingObjectButtonInfo { objectNameText = line.Name, objectImage = line.Picture, amountAvailableToCreateText = line.End });
        line.Line.Add(new MarksMade { menu = menu, mark = line.Mark });
        // The template stays inactive so that it is not seen as a line itself.
        line.Line.Active = false;
        return line.Line;
    }

    /// <summary>Copied for every part that a thing takes, with where it comes from.</summary>
    static SceneObject Needed()
    {
        // Made for reading: unlike Line it gets no click and no mark. The text below the name is
        // where the origin goes.
        Choice line = new(hasPicture: true, hasBelow: true, isRead: true);
        line.Line.Add(new craftingObjectButtonInfo
        {
            objectNameText = line.Name, objectImage = line.Picture, amountAvailableToCreateText = line.End, objectOriginText = line.Below
        });
        line.Line.Active = false;
        return line.Line;
    }

    /// <summary>What is being made, and for how much longer.</summary>
    static SceneObject Work()
    {
        // The same info component as in the other lines, but put to another use: the field for the
        // amount holds the label for the seconds, and the slider is the thin bar at the bottom.
        Slider left = LifeBar.Make(Pane.At(Align.Bottom, 0, 0, Page.List, 4), out var bar);
        Label name = Pieces.Words("", Look.SmallSize, Look.Texts, Look.Bone),
            seconds = new() { Font = Look.Texts, Size = Look.SmallSize, Color = Look.Ash, Align = Align.Right, TakesPointer = false };
        SceneObject work = new("Work")
        {
            Pane.At(Align.Center, Page.List, 40), new SceneObject("Name") { Pane.Fill(), name }, new SceneObject("Seconds") { Pane.Fill(), seconds }, bar,
            new craftingObjectButtonInfo { objectNameText = name, amountAvailableToCreateText = seconds, objectSlider = left }
        };
        work.Active = false;
        return work;
    }
}

/// <summary>Lets nobody press for what can't be made.</summary>
public class OffersMaking : Behaviour
{
    public craftingUISystem menu;
    public Button make;

    /// <summary>
    /// Asked anew every frame, so the button also follows changes that raise no event here, such as
    /// another amount or a part that was used up.
    /// </summary>
    protected override void OnFrame() => make.Interactable = menu.CanMakeChosen;
}

/// <summary>Shows which thing is told about: whoever walks over the lines by keys chooses each as he comes to it.</summary>
public class MarksMade : Behaviour
{
    public craftingUISystem menu;
    public SceneObject mark;

    protected override void OnFrame()
    {
        var line = Get<craftingObjectButtonInfo>();
        // The first test keeps a line that is already chosen from being pressed again in each
        // frame while the keys rest on it.
        if (menu.currentButtonInfo != line && Get<Control>() is { IsReachedByKeys: true }) menu.checkButtonPressed(SceneObject);
        // Compared after the choice above, so the mark can follow in the same frame. The menu
        // keeps a single current line, so the others lose their mark by themselves.
        mark.Active = menu.currentButtonInfo == line;
    }
}

/// <summary>A heading that is seen as long as there is something below it.</summary>
public class HeadsRows : Behaviour
{
    public Label heading;
    public SceneObject rows;

    /// <summary>
    /// Inactive rows don't count: a list with three hidden lines has no heading, and neither has an
    /// empty one. When repairs are shown, needs is switched off and the heading goes with it. Only
    /// the label is switched, not its object.
    /// </summary>
    protected override void OnFrame() => heading.Enabled = rows.Active && rows.Transform.Children.Any(row => row.SceneObject.Active);
}

/// <summary>Has the chosen weapon made better, and says how that went.</summary>
public class Improves : Behaviour
{
    public craftingUISystem menu;
    public Notice said;

    public void Improve()
    {
        string weapon = menu.getCurrentObjectSelectedName();
        // An answer that isn't null is the reason why it failed, and is shown as it is.
        if (menu.mainCraftingSystem.Get<Whetting>()?.Improve(weapon) is { } why) said.SayFailed(why);
        else said.SayDone($"Better than before: <b>{weapon}</b>");
        // Done after either outcome, since the lines and figures on the page were filled before
        // the attempt and don't change by themselves.
        menu.updateCategoryObjectPanelInfo();
        menu.updateCategoryObjectPanelInfoActive();
        menu.updateObjectStatsPanelListInfo();
    }
}

/// <summary>A line that tells for a moment how something went.</summary>
public class Notice : Behaviour
{
    const float Stays = 3.5f;

    static readonly Sound
        done = new("work done", 3, i => Wave.Tone(.5f, 520 + i * 30).Struck(.16f).With(Knocks.Board.Struck(1500, i, 1.1f), .8f).Loud(-22).Samples),
        failed = new("work refused", () => Wave.Tone(.2f, 150).Struck(.12f).Loud(-25).Samples);

    public Label label;

    float until;
    /// <summary>
    /// Kept from LiesOutside until the next SayDone, which uses it up. The crafting system's event
    /// must therefore come before the menu tells that the thing was made, or the addition would go
    /// to a later message.
    /// </summary>
    bool isOutside;

    protected override void OnFrame()
    {
        // Compared with the same clock that Say used. Said at 10, a text goes after 13.5; if
        // another is said at 12, that one stays until 15.5.
        if (label.Text != "" && Time.RealNow > until) label.Text = "";
    }

    /// <summary>What is made next found no room in the bag.</summary>
    public void LiesOutside() => isOutside = true;

    public void SayDone(string text)
    {
        Say(isOutside ? $"{text}. {Translation.Of("It was too much for your bag, and lies before you.")}" : text, done);
        isOutside = false;
    }

    public void SayFailed(string text) => Say(text, failed);

    /// <summary>
    /// The one place where text and deadline are set, always together, so a new message gets its
    /// full time and never inherits the rest of the last one.
    /// </summary>
    void Say(string text, Sound sound)
    {
        (label.Text, until) = (text, Time.RealNow + Stays);
        Sounds.Play(sound);
    }
}
