using static Qorvel.turnBasedCombatUISystem;

namespace HollowHunt;

/// <summary>What the player chooses from in a fight by turns: deeds, powers, things to use, and the way out.</summary>
/// <remarks>All of it stands in the lower left corner, where it hides nobody. What can't be afforded says so.</remarks>
public class CommandMenu : Behaviour
{
    const float Wide = 400, Wider = 560, Edge = 48;

    public turnBasedCombatUISystem fight;
    public SceneObject board, more;
    public Label whose;

    readonly List<(SceneObject Row, Deed Deed)> deeds = [];
    SceneObject begins, powers, things, nothingThere, described;
    /// <summary>Whoever thinks better of it stands where he was in the menu.</summary>
    SceneObject last;
    characterInfo chooser;

    /// <summary>Fills the panel of the fight with commands, and makes what shows them.</summary>
    public static SceneObject Make(turnBasedCombatUISystem fight)
    {
        CommandMenu menu = new() { fight = fight };
        menu.whose = Pieces.Words("", Look.SmallSize, Look.Texts, Look.Ash);
        var own = menu.RowsFor(Deed.All.Where(static deed => deed.Kind is Deed.Sort.Attack or Deed.Sort.Cover));
        var cast = menu.RowsFor(Deed.All.Where(static deed => deed.Kind is Deed.Sort.Power or Deed.Sort.Care));
        SceneObject powers = Link("Powers"), things = Link("Things"), leave = Link("Leave");
        menu.begins = own[0];
        menu.powers = powers;
        menu.things = things;

        menu.board = Pieces.Panel("Commands", Corner(0, Wide),
        [
            new SceneObject("Whose turn") { Pane.At(Align.Left, 300, 34), menu.whose },
            .. own[..^1], powers, things, own[^1], leave
        ]).Fitting();

        SceneObject bag = new("Bag") { Pane.At(Align.Center, Wider, 60), new Column { Gap = 2 }, new FitContent { Width = false } };
        menu.nothingThere = Pieces.Text("Nothing of use");
        fight.inventoryItemsPanelParent = bag.Transform;
        fight.inventoryItemButtonPrefab = ThingRow.Template(fight);
        fight.setNextTurnOnInventoryItemUsed = true;
        fight.useInventoryItemCommandDuration = 1.6f;

        SceneObject run = Pieces.Button("Run away", fight.runFromCurrentCombat), free = Pieces.Button("Fight on freely", fight.inputToggleCombatMode),
            wait = Pieces.Button("Let this turn pass", fight.confirmPassTurn);
        menu.more = new("More")
        {
            Pane.Fill(),
            menu.Submenu(powers, "Powers", cast), menu.Submenu(things, "Things", [menu.nothingThere, bag]), menu.Submenu(leave, "Leave", [run, wait, free])
        };
        fight.panelCategoryInfoList[^1].panelInfoList.Find(info => info.Name == "Things").eventOnSelectPanel.Add(fight.updateInventoryItemListPanel);

        fight.currentCharacterIcon = new("Acts now")
        {
            Scale = TargetMarks.Flat,
            Parts = [Pane.At(Align.Center, 130, 130), new Image { Color = Look.Bone.WithAlpha(.8f), Radius = 99, Line = 5, TakesPointer = false }]
        };
        // shown where the fight says whose turn it is; the board keeps its corner
        fight.mainActionButtonsPanel = new("May choose") { Pane.At(Align.Center, 0, 0) };
        fight.commandDescriptionText = Pieces.Words("", Look.TextSize, Look.Texts, Look.Bone);
        fight.commandDescriptionText.Ground = Look.Ground;
        fight.commandDescriptionGameObject = new("What it does") { Pane.At(Align.Top, 0, 150, 1500, 44), fight.commandDescriptionText };
        foreach (var part in (SceneObject[])[fight.currentCharacterIcon, fight.mainActionButtonsPanel, fight.commandDescriptionGameObject, menu.board])
            part.Active = false;
        return new("Command menu")
        {
            Pane.Fill(), menu, fight.currentCharacterIcon, fight.mainActionButtonsPanel, menu.board, menu.more, fight.commandDescriptionGameObject,
            TargetMarks.Make(fight),
        };
    }

    static Pane Corner(float aside, float wide) => Pane.At(Align.BottomLeft, Edge + aside, Edge + 20, wide, 300);

    List<SceneObject> RowsFor(IEnumerable<Deed> offered)
    {
        List<commandInfo> commands = [];
        List<SceneObject> rows = [];
        foreach (var deed in offered)
        {
            var row = Line(deed.Name, deed.Costs > 0 ? $"{deed.Costs:0} energy" : "");
            row.Get<Button>().Clicked = new() { { fight.checkButtonPressed, row } };
            commands.Add(new()
            {
                Name = deed.Name, commandName = deed.Name, commandButton = row, selectTargetForCommand = deed.NeedsTarget,
                checkCharacterToReceiveOrdersComponent = true, checkResetCharacterPositionAfterCommand = true, commandDuration = Deeds.Most,
                useStatToUseAction = deed.Costs > 0, statNameToUseAction = Deeds.EnergyStat, statAmountToUseAction = deed.Costs,
                showCommandInfoOnHover = true, commandInfoOnHover = deed.Says,
            });
            deeds.Add((row, deed));
            rows.Add(row);
        }
        fight.commandCategoryInfoList.Add(new() { Name = "Deeds", commandInfoList = commands });
        return rows;
    }

    static SceneObject Link(string name) => Line(name, "›");

    /// <summary>A line of a menu with a few words at its end.</summary>
    static SceneObject Line(string name, string note)
    {
        var row = Pieces.Button(name, null);
        var words = Pieces.Words(note, Look.SmallSize, Look.Texts, Look.Ash);
        words.Align = Align.Right;
        row.Add(new RowNote { Words = words });
        row.Add(new SceneObject("Note") { Pane.Fill(right: 14), words });
        return row;
    }

    SceneObject Submenu(SceneObject link, string name, List<SceneObject> rows)
    {
        link.Get<Button>().Clicked = new() { { fight.openPanelInfo, link } };
        SceneObject whole = new(name)
        {
            // where it is at home, whatever size the window has
            Pane.Fill(), new WayBack { HoldsSelection = true, Taken = new() { fight.closeAllPanelInfo } },
            Pieces.Panel(name, Corner(Wide + 14, Wider), [.. rows]).Fitting()
        };
        whole.Active = false;
        if (fight.panelCategoryInfoList.Count == 0) fight.panelCategoryInfoList.Add(new() { Name = "Menus" });
        fight.panelCategoryInfoList[^1].panelInfoList.Add(new() { Name = name, panelButton = link, panelObject = whole, useEventsOnSelectPanel = true });
        return whole;
    }

    protected override void OnFrame()
    {
        MarkWhoActs();
        bool chooses = fight.mainActionButtonsPanel.Active && !fight.selectingTargetForCommandActive;
        bool isNext = chooser != fight.currentCharacterInfo;
        chooser = fight.currentCharacterInfo;
        // he begins at the top, also after somebody who let his turn pass or ran away
        if (isNext) last = null;
        if (board.Active != chooses || isNext)
        {
            board.Active = chooses;
            described = null;
            if (chooses) Interface.Select(last is { ActiveInScene: true } ? last : begins);
        }
        else if (chooses && Interface.Selected is { } row && row.Transform.IsBelow(board.Transform)) last = row;
        if (fight.playingCommandActive) last = null;
        if (more.Active != chooses) more.Active = chooses;
        if (!chooses) fight.disableCurrentCommandDescription();
        if (!chooses || fight.currentCharacterInfo is not { } fighter || fighter.mainGameObject == null) return;

        whose.Text = fighter.isPlayer ? "Your turn" : fighter.mainHealth.getCharacterName();
        if (fighter.mainGameObject.Get<Deeds>() is not { } able) return;

        float energy = fighter.mainPlayerStatsSystem?.getStatValue(Deeds.EnergyStat) ?? 0;
        foreach (var (row, deed) in deeds)
            Offer(row, able.Knows(deed), energy >= deed.Costs, deed.Costs == 0 ? "" : $"{(energy >= deed.Costs ? "" : "needs ")}{deed.Costs:0} energy");
        Offer(powers, able.known.Any(static deed => deed.Kind is Deed.Sort.Power or Deed.Sort.Care), true, "›");
        bool hasThings = fight.mainInventoryManager?.getInventoryList().Exists(static item => item is { amount: > 0, canBeUsed: true }) == true;
        Offer(things, fight.mainInventoryManager != null, hasThings, hasThings ? "›" : "none");
        if (nothingThere.Active == hasThings) nothingThere.Active = !hasThings;
        Describe();
    }

    /// <remarks>He and the view may move.</remarks>
    void MarkWhoActs()
    {
        if (fight.currentCharacterIcon.Active && fight.currentCharacterInfo is { mainGameObject: { IsDestroyed: false } one }
            && SceneObject.GetAbove<Canvas>().PlaceOf(one.Transform.Position, fight.mainCamera) is { } there)
            fight.currentCharacterIcon.Get<Pane>().AnchoredPosition = there;
    }

    /// <param name="note">What it costs, or why it can't be had.</param>
    static void Offer(SceneObject row, bool knows, bool can, string note)
    {
        if (row.Active != knows) row.Active = knows;
        var words = row.Get<RowNote>().Words;
        if (words.Text != note) words.Text = note;
        var button = row.Get<Button>();
        if (button.Interactable == can) return;

        button.Interactable = can;
        words.Color = can ? Look.Ash : Look.Flame;
    }

    void Describe()
    {
        var control = Interface.Selected?.Get<Control>() is { IsReachedByKeys: true } selected ? selected : Interface.ControlAt(Input.MousePosition);
        var row = control?.SceneObject;
        if (row == described) return;

        described = row;
        if (row != null && deeds.Exists(one => one.Row == row)) fight.showCurrentCommandDescription(row);
        else fight.disableCurrentCommandDescription();
    }
}

/// <summary>A thing in the bag that can be used in a fight.</summary>
public class ThingRow : Behaviour
{
    public turnBasedCombatUISystem fight;

    internal static SceneObject Template(turnBasedCombatUISystem fight)
    {
        ThingRow row = new() { fight = fight };
        var line = Pieces.Button("", row.Use);
        Image icon = new() { KeepsAspect = true, TakesPointer = false };
        line.Add(row);
        line.Add(new SceneObject("Icon") { Pane.At(Align.Right, 10, 0, 46, 46), icon });
        line.Add(new simpleUIButtonInfo { buttonObject = line, mainText = line.GetBelow<Label>(inactiveToo: true), mainIcon = icon });
        return line;
    }

    /// <remarks>Nothing is lost by it that one wouldn't get: whoever is whole is told so, and keeps his turn.</remarks>
    public void Use()
    {
        fight.selectInventoryItem(SceneObject);
        fight.confirmToUseInventoryItem();
    }
}

/// <summary>The words at the end of a line.</summary>
public sealed class RowNote : Behaviour
{
    public Label Words;
}
