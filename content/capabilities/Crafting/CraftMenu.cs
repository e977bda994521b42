using static Qorvel.craftingUISystem;

namespace HollowHunt;

/// <summary>What can be made, what it takes, and what is being made.</summary>
static class CraftMenu
{
    public const string Name = "Crafting System Menu";
    const int Order = 31;
    const float Wide = 1500, High = 840, List = 560, Row = 64;

    public static SceneObject Make(playerComponentsManager character)
    {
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
        menu.eventOnObjectRepaired.Add(said.SayDone);
        menu.eventOnObjectDisassembled.Add(said.SayDone);
        menu.eventOnObjectNotCreated.Add(said.SayFailed);

        var page = menu.menuPanelObject = new("Making")
        {
            Pane.At(Align.Center, Wide, High), new CanvasGroup(), new FadesIn(), said, Choices(menu), Chosen(menu, said)
        };
        page.Active = false;
        character.Add(menu);
        character.mainPauseManager.ingameMenuInfoList.Add(new()
        {
            Name = Name, closeMenuIfGamePaused = true, mainIngameMenuPanel = menu, mainIngameMenuPanelAssigned = true
        });
        return new("Making") { new Canvas { Order = Order }, page.Audible() };
    }

    /// <summary>To the left: what can be made, or what one has, by kind.</summary>
    static SceneObject Choices(craftingUISystem menu)
    {
        menu.craftingButtonInfoPrefab = Line(menu);
        menu.inventoryPanelListElementPrefab = Line(menu);
        SceneObject makes = Column("Makes"), has = Column("Has");
        (menu.craftingButtonInfoPanelList, menu.inventoryPanelList) = (makes.Transform, has.Transform);
        setGameObjectActiveState showsMakes = new(), showsHas = new();
        makes.Add(showsMakes);
        has.Add(showsHas);
        has.Active = false;
        menu.eventOnShowBlueprintList = new() { { showsMakes.setActiveState, true }, { showsHas.setActiveState, false } };
        menu.eventOnShowInventoryList = new() { { showsMakes.setActiveState, false }, { showsHas.setActiveState, true } };

        SceneObject tabs = new("Kinds") { Pane.At(Align.TopLeft, Look.Margin, 176, List, 44), new Row { Gap = 8, FillsWidth = true } };
        panelCategoryInfo kinds = new();
        menu.panelCategoryInfoList.Add(kinds);
        foreach (string kind in (string[])["All", "Medicine", "Tools", "Weapons", "Materials"])
        {
            var tab = Tab(kind);
            tab.Get<Button>().Clicked = new() { { menu.openPanelInfo, tab } };
            kinds.panelInfoList.Add(new()
            {
                Name = kind, showAllCategories = kind == "All", panelButton = tab, useEventsOnSelectPanel = true, eventOnSelectPanel = { { Underline, tab } }
            });
            tabs.Add(tab);
        }
        SceneObject sides = new("Sides") { Pane.At(Align.TopLeft, Look.Margin, 116, List, 52), new Row { Gap = 8, FillsWidth = true } };
        foreach (var (text, act) in new (string, Action)[] { ("To make", menu.showBlueprintList), ("What you have", menu.showInventoryList) })
        {
            var side = Tab(text, Look.TextSize);
            side.Get<Button>().Clicked = new() { act };
            (text == "To make" ? menu.eventOnShowBlueprintList : menu.eventOnShowInventoryList).Add(Underline, side);
            sides.Add(side);
        }
        Pane place = new() { AnchorMin = Vector2.Zero, AnchorMax = new(0, 1), Pivot = new(0, .5f), Size = new(List + Look.Margin * 2, 0) };
        var panel = Pieces.Panel("Choices", place, Pieces.Heading("Making things"));
        panel.Add(sides);
        panel.Add(tabs);
        panel.Add(Pieces.ScrollList("List", Pane.Fill(Look.Margin, 236, Look.Margin - 12, 170), makes, has));
        menu.craftObjectsInTimePanelListElementPrefab = Work();
        SceneObject works = new("Works") { Pane.At(Align.BottomLeft, Look.Margin, 16, List, 140), new Column { Gap = 4, Align = Align.Bottom } };
        menu.craftObjectsInTimePanelList = works.Transform;
        panel.Add(works);
        return panel;
    }

    /// <summary>To the right: the chosen thing, what it takes, and what can be done with it.</summary>
    static SceneObject Chosen(craftingUISystem menu, Notice said)
    {
        menu.currentObjectSelectedImage = new() { KeepsAspect = true, TakesPointer = false };
        menu.currentObjectNameText = Pieces.Words("", 40, Look.Titles, Look.Bone);
        menu.currentObjectDescriptionText = Pieces.Words("", Look.SmallSize, Look.Texts, Look.Ash);
        (menu.currentObjectNameText.Align, menu.currentObjectDescriptionText.Align) = (Align.Left, Align.TopLeft);
        menu.currentAmountOfObjectsSelectedText = new() { Font = Look.Texts, Size = 36, Bold = true, Color = Look.Bone, TakesPointer = false };
        menu.hoverBlueprintPanelListElementPrefab = Line(menu, tells: true);
        menu.repairPanelListElementPrefab = Line(menu, tells: true);
        SceneObject needs = new("Needs") { Pane.At(Align.TopLeft, Look.Margin, 330, 680, 280), new Column { Gap = 4 } },
            repairs = new("Repairing takes")
            {
                Pane.At(Align.TopLeft, Look.Margin, 330, 680, 280), new Column { Gap = 4 }, Pieces.Text("Repairing takes", Look.SmallSize)
            };
        menu.hoverBlueprintPanelList = needs.Transform;
        (menu.repairPanelList, menu.repairIngredientsPanel) = (repairs.Transform, repairs);
        repairs.Active = false;

        SceneObject fewer = Pieces.MainButton("−"), more = Pieces.MainButton("+"), make = Pieces.MainButton("Make it", menu.confirmToCreate);
        fewer.Get<Button>().Clicked = new() { { menu.increaseOrDecreaseAmountToCreate, false } };
        more.Get<Button>().Clicked = new() { { menu.increaseOrDecreaseAmountToCreate, true } };
        menu.repairButton = Pieces.MainButton("Repair it", menu.repairObject);
        menu.disassembleButton = Pieces.MainButton("Take it apart", menu.disassembleObject);
        menu.placeObjectButton = Pieces.MainButton("Put it up");
        menu.placeObjectButton.Get<Button>().Clicked = new() { { menu.setPlacementActiveState, true } };
        foreach (var small in (SceneObject[])[fewer, more]) small.Get<Pane>().Size = new(64, Look.RowHeight + 8);
        foreach (var wide in (SceneObject[])[make, menu.repairButton, menu.disassembleButton, menu.placeObjectButton])
            wide.Get<Pane>().Size = new(230, Look.RowHeight + 8);

        menu.upgradeButton = Pieces.MainButton("Improve it", menu.showUpgradePanel);
        menu.upgradeButton.Get<Pane>().Size = new(230, Look.RowHeight + 8);

        var panel = Pieces.Panel("Chosen", Pane.Fill(List + Look.Margin * 2 + Look.Gap * 2));
        panel.Add(Pieces.Mist(Pane.At(Align.TopLeft, Look.Margin, 60, 230, 230)));
        panel.Add(new SceneObject("Picture") { Pane.At(Align.TopLeft, Look.Margin, 60, 230, 230), menu.currentObjectSelectedImage });
        panel.Add(new SceneObject("Name") { Pane.At(Align.TopLeft, Look.Margin + 260, 64, 470, 56), menu.currentObjectNameText });
        panel.Add(new SceneObject("Description") { Pane.At(Align.TopLeft, Look.Margin + 260, 130, 470, 170), menu.currentObjectDescriptionText });
        Label heads = new()
        {
            Text = "Needed / yours", Font = Look.Texts, Size = 19, Color = Look.Ash, Align = Align.Right, TakesPointer = false
        };
        panel.Add(new SceneObject("Heading")
        {
            Pane.At(Align.TopLeft, Look.Margin + 340, 298, 330, 30), heads, new HeadsRows { heading = heads, rows = needs }
        });
        panel.Add(needs);
        panel.Add(repairs);
        panel.Add(new SceneObject("Said") { Pane.At(Align.BottomLeft, Look.Margin, 190, 700, 40), said.label });
        panel.Add(new SceneObject("Amount")
        {
            Pane.At(Align.BottomLeft, Look.Margin, 108, 460, Look.RowHeight + 8), new Row { Gap = 10 }, fewer,
            new SceneObject("Number") { Pane.At(Align.Center, 70, Look.RowHeight), menu.currentAmountOfObjectsSelectedText }, more, make
        });
        panel.Add(new SceneObject("Work")
        {
            Pane.At(Align.BottomLeft, Look.Margin, 28, 720, Look.RowHeight + 8), new Row { Gap = 10 }, menu.repairButton, menu.disassembleButton,
            menu.upgradeButton, menu.placeObjectButton
        });
        panel.Add(Improving(menu, said));
        panel.Add(Pieces.BackHint("Back", Pane.At(Align.TopRight, Look.Margin, 12, 300, 44)));
        return panel;
    }

    /// <summary>What a weapon is worth, and that it can become better.</summary>
    static SceneObject Improving(craftingUISystem menu, Notice said)
    {
        const float wide = 680;
        Label name = Pieces.Words("", Look.SmallSize, Look.Texts, Look.Bone), value = Pieces.Words("", Look.SmallSize, Look.Texts, Look.Bone);
        (name.Align, value.Align) = (Align.Left, Align.Right);
        Slider bar = LifeBar.Make(Pane.At(Align.Right, 90, 0, 260, 6), out var amount);
        Image dot = new() { Color = Look.Ember, Radius = 99, TakesPointer = false };
        SceneObject yes = new("Yes") { Pane.At(Align.Right, 8, 0, 14, 14), dot };
        Toggle flag = new() { Mark = dot, Interactable = false };
        menu.objectStatPanelListElementPrefab = new("Stat")
        {
            Pane.At(Align.Center, wide, 38), new SceneObject("Name") { Pane.Fill(), name }, new SceneObject("Value") { Pane.Fill(), value }, amount,
            new SceneObject("Flag") { Pane.Fill(), flag, yes },
            new objectStatButtonInfo { statNameText = name, statValueText = value, statSlider = bar, statToggle = flag }
        };
        SceneObject rows = new("Stats") { Pane.At(Align.TopLeft, 0, 0, wide, 200), new Column { Gap = 2 } };
        menu.objectStatsPanelList = rows.Transform;
        Improves work = new() { menu = menu, said = said };
        var better = Pieces.MainButton("Use an iron bar for it", work.Improve);
        better.Get<Pane>().Size = new(400, Look.RowHeight + 8);
        menu.upgradePanel = new("Improving")
        {
            Pane.At(Align.TopLeft, Look.Margin, 322, wide, 290), new Image { Color = Look.Board.WithAlpha(1), TakesPointer = false }, work, rows,
            new SceneObject("Work") { Pane.At(Align.BottomLeft, 0, 0, wide, Look.RowHeight + 8), new Row { Gap = 10 }, better }
        };
        menu.upgradePanel.Active = false;
        return menu.upgradePanel;
    }

    static SceneObject Column(string name) => new(name) { Pane.At(Align.Center, List, 60), new Column { Gap = 4 }, new FitContent { Width = false } };

    /// <summary>One sees in which of several lists one is.</summary>
    internal static void Underline(SceneObject tab)
    {
        foreach (var other in tab.Transform.Parent.Children)
            if (other.Find("Mark") is { } mark) mark.SceneObject.Active = other == tab.Transform;
    }

    internal static SceneObject Tab(string text, float size = 20)
    {
        var tab = Pieces.Button(text, null);
        var label = tab.GetBelow<Label>(inactiveToo: true);
        (label.Size, label.LeastSize) = (size, 12);
        label.Wraps = false;
        label.Align = Align.Center;
        label.Get<Pane>().Size = default;
        SceneObject mark = new("Mark") { Pane.At(Align.Bottom, 0, 4, 54, 2), new Image { Color = Look.Ember, TakesPointer = false } };
        mark.Active = false;
        tab.Add(mark);
        return tab;
    }

    /// <summary>A picture, a name and a number, copied for every thing and every part.</summary>
    /// <param name="tells">Where it comes from.</param>
    static SceneObject Line(craftingUISystem menu, bool tells = false)
    {
        var line = Pieces.Button("", null);
        line.Get<Pane>().Size = new(tells ? 690 : List, Row);
        // what a thing takes is only read
        if (tells) (line.Get<Button>().Interactable, line.Get<Button>().Disabled) = (false, Color.White);
        else line.Get<Button>().Clicked = new() { { menu.checkButtonPressed, line } };
        var name = line.GetBelow<Label>(inactiveToo: true);
        (name.LeastSize, name.Wraps) = (16, false);
        var place = name.SceneObject.Get<Pane>();
        place.AnchoredPosition += new Vector2(28, 0);
        place.Size -= new Vector2(150, 0);
        Image picture = new() { KeepsAspect = true, TakesPointer = false };
        Label amount = new() { Font = Look.Texts, Size = Look.TextSize, Color = Look.Bone, Align = Align.Right, TakesPointer = false };
        Label origin = new()
        {
            Font = Look.Texts, Size = 19, LeastSize = 12, Wraps = false, Color = Look.Ash, Align = Align.Left, TakesPointer = false
        };
        line.Add(new SceneObject("Picture") { Pane.At(Align.Left, 12, 0, Row - 8, Row - 8), picture });
        if (tells)
        {
            place.AnchoredPosition += new Vector2(0, 13);
            line.Add(new SceneObject("Origin") { Pane.Fill(left: 125, top: 34, right: 130), origin });
        }
        line.Add(new SceneObject("Amount") { Pane.At(Align.Right, Look.RowIndent, 0, 110, Row), amount });
        line.Add(new craftingObjectButtonInfo
        {
            objectNameText = name, objectImage = picture, amountAvailableToCreateText = amount, objectOriginText = origin
        });
        line.Active = false;
        return line;
    }

    /// <summary>What is being made, and for how much longer.</summary>
    static SceneObject Work()
    {
        Slider left = LifeBar.Make(Pane.At(Align.Bottom, 0, 0, List, 4), out var bar);
        Label name = Pieces.Words("", Look.SmallSize, Look.Texts, Look.Bone),
            seconds = new() { Font = Look.Texts, Size = Look.SmallSize, Color = Look.Ash, Align = Align.Right, TakesPointer = false };
        SceneObject work = new("Work")
        {
            Pane.At(Align.Center, List, 40), new SceneObject("Name") { Pane.Fill(), name }, new SceneObject("Seconds") { Pane.Fill(), seconds }, bar,
            new craftingObjectButtonInfo { objectNameText = name, amountAvailableToCreateText = seconds, objectSlider = left }
        };
        work.Active = false;
        return work;
    }
}

/// <summary>A heading that is seen as long as there is something below it.</summary>
public class HeadsRows : Behaviour
{
    public Label heading;
    public SceneObject rows;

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
        if (menu.mainCraftingSystem.Get<Whetting>()?.Improve(weapon) is { } why) said.SayFailed(why);
        else said.SayDone($"Better than before: <b>{weapon}</b>");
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

    protected override void OnFrame()
    {
        if (label.Text != "" && Time.RealNow > until) label.Text = "";
    }

    public void SayDone(string text) => Say(text, done);
    public void SayFailed(string text) => Say(text, failed);

    void Say(string text, Sound sound)
    {
        (label.Text, until) = (text, Time.RealNow + Stays);
        Sounds.Play(sound);
    }
}
