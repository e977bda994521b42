using static Qorvel.playerSkillsUISystem;

namespace HollowHunt;

/// <summary>The page on which skills are learnt: a tree for each kind, and beside it what the chosen one gives and costs.</summary>
static class SkillTree
{
    const int Order = 32;
    const float Large = 170, Disc = 124, Apart = 220, Rise = 250;

    static readonly Sound learnt = new("skill learnt", () => Signals.Strings([330, 494, 659], 1.4f, t => MathF.Min(1, t * 12) * MathF.Exp(-t * 2.2f))
        .InRoom(.2f, 1.2f).Loud(-22).Samples), tooDear = new("too dear", () => Wave.Tone(.22f, 140).Struck(.12f).Loud(-25).Samples);

    public static SceneObject Make(playerComponentsManager character, bool reminds)
    {
        var trees = Talents.Trees(character);
        var skills = character.Add(new playerSkillsSystem
        {
            saveCurrentPlayerSkillsToSaveFile = true, skillCategoryInfoList = [.. trees.Select(tree => tree.Skills)]
        });
        playerSkillsUISystem page = character.Add(new playerSkillsUISystem());
        SkillPage looks = new() { page = page };

        Label name = page.currentSkillNameText = Page.Name(), what = page.currentSkillDescriptionText = Words(Look.TextSize, Look.Bone),
            price = page.requiredSkillPointsText = Words(Look.SmallSize, Look.Flame),
            left = page.currentSkillPointsText = Words(Look.HeadingSize, Look.Flame);
        looks.gain = Words(Look.HeadingSize, Look.Ember);
        looks.costs = Words(Look.SmallSize, Look.Ash);
        looks.few = Words(Look.SmallSize, Look.Ash);
        looks.few.Text = "You have too few points.";
        looks.large = new() { KeepsAspect = true, TakesPointer = false };
        foreach (var tree in trees) page.skillUICategoryInfoList.Add(Category(tree, page, looks));

        page.skillsMenuPanel = new Page("Skills")
        {
            Means = [Said("Points to spend"), Part(left)],
            Tabs = [.. page.skillUICategoryInfoList.Select(tree => tree.categorySlot)],
            Choices = [Page.Wide(new("Trees") { new Pane(), page.skillUICategoryInfoList.Select(tree => tree.categorySkillPanel) })],
            Chosen =
            [
                new("Emblem") { Pane.At(Align.Left, Large, Large), new SceneObject("Drawn") { Pane.At(Align.Left, Large, Large), looks.large } },
                Page.Words(name), Page.Words(what), Page.Words(looks.gain),
                new("Price") { new Pane(), new Row { Gap = 12 }, Part(looks.costs), Part(price) }, Page.Words(looks.few),
            ],
            Commands = [page.confirmUseSkillPointsPanel = Question(page)],
        }.For(character);
        page.skillsMenuPanel.Add(looks);

        page.eventOnSkillPointsUsed.Add(looks.Celebrate);
        page.eventOnNotEnoughSkillPoints.Add(looks.Refuse);
        (looks.learnt, looks.tooDear) = (learnt, tooDear);
        character.mainPauseManager.ingameMenuInfoList.Add(new()
        {
            Name = page.menuPanelName, closeMenuIfGamePaused = true, closeMenuEvent = new() { { page.openOrCloseSkillsMenu, false } }
        });
        SceneObject all = new("Skills") { new SceneObject("Page") { new Canvas { Order = Order }, page.skillsMenuPanel.Audible(rustles: true) } };
        if (reminds) all.Add(Reminder(page));
        return all;
    }

    /// <summary>Whoever could learn something is told how.</summary>
    static SceneObject Reminder(playerSkillsUISystem page)
    {
        var words = Pieces.Words("Learn a skill", Look.SmallSize, Look.Texts, Look.Bone);
        words.Ground = Look.Ground;
        SceneObject line = new("Reminder")
        {
            Pane.At(Align.TopRight, 30, 150, 420, 44), new Row { Gap = 14, Align = Align.Right }, KeyStrip.Key(KeyNames.Skills), Part(words)
        };
        return new("Unspent") { new Canvas { Order = 1 }, new Unspent { page = page, line = line }, line };
    }

    static Label Words(float size, Color color, Font font = null)
    {
        var label = Pieces.Words("", size, font ?? Look.Texts, color);
        label.Align = Align.TopLeft;
        return label;
    }

    static SceneObject Said(string text)
    {
        var label = Words(Look.SmallSize, Look.Ash);
        label.Text = text;
        return Part(label);
    }

    static SceneObject Part(Label label) => new("Words") { new Pane(), label };

    static skillUICategoryInfo Category(Tree tree, playerSkillsUISystem page, SkillPage looks)
    {
        SceneObject panel = new(tree.Name) { Pane.Fill() };
        Vector2 PlaceOf(Talent talent) => new((talent.Place.X - 1) * Apart, talent.Place.Y * -Rise + Rise / 2 + 24);
        // what leads from one to the next lies behind the discs
        Dictionary<string, Image> ways = [];
        foreach (var talent in tree.Talents)
            if (tree.Talents.FirstOrDefault(other => other.Name == talent.After) is { } before)
            {
                Vector2 from = PlaceOf(before), to = PlaceOf(talent), way = to - from;
                panel.Add(new SceneObject("Way")
                {
                    Angles = new(0, 0, MathF.Atan2(way.Y, way.X) * Maths.Degrees),
                    Parts = [new Pane { Size = new(way.Length(), 4), AnchoredPosition = (from + to) / 2 },
                        ways[talent.Name] = new() { Radius = 2, TakesPointer = false }]
                });
            }
        List<skillUIInfo> slots = [];
        foreach (var talent in tree.Talents)
        {
            var disc = Slot(talent, page, looks, ways.GetValueOrDefault(talent.Name));
            disc.Get<Pane>().AnchoredPosition = PlaceOf(talent);
            panel.Add(disc);
            string[] opens = [.. tree.Talents.Where(other => other.After == talent.Name).Select(other => other.Name)];
            slots.Add(new()
            {
                Name = talent.Name, mainSkillSlotPanel = disc.Get<skillSlotPanel>(),
                unlockOtherSkillSlots = opens.Length > 0, skillNameListToUnlock = [.. opens]
            });
        }
        // the ways of the tree are those of the arrows, too
        Button ButtonOf(Talent talent) => slots.Find(slot => slot.Name == talent.Name).mainSkillSlotPanel.Get<Button>();
        foreach (var behind in tree.Talents.Where(talent => talent.After is not null).OrderByDescending(talent => talent.Place.X))
        {
            var (root, leaf) = (ButtonOf(tree.Talents.First(other => other.Name == behind.After)), ButtonOf(behind));
            leaf.Below = root;
            root.Above = leaf;
            if (behind.Place.X < 1) root.ToLeft = leaf;
            else root.ToRight = leaf;
        }

        var tab = Page.Tab(tree.Name);
        tab.Get<Button>().Clicked = new() { { page.checkSkillCategoryPressed, tab } };
        looks.tabs.Add((tab, panel));
        return new() { Name = tree.Name, categorySlot = tab, categorySkillPanel = panel, skillUIInfoList = slots };
    }

    /// <summary>A disc with its emblem, and below it its name and a dot for each step.</summary>
    static SceneObject Slot(Talent talent, playerSkillsUISystem page, SkillPage looks, Image way)
    {
        var chosen = Pieces.Chosen();
        Image emblem = new() { Texture = Emblem.Of(talent.Emblem), TakesPointer = false };
        Label name = Pieces.Words(talent.Name, Look.SmallSize, Look.Texts, Look.Bone);
        SceneObject dots = new("Steps") { Pane.At(Align.Bottom, 0, -52, Disc * 1.6f, 10), new Row { Gap = 8, Align = Align.Center } };
        List<Image> steps = [];
        foreach (float _ in talent.Steps)
        {
            steps.Add(new() { Radius = 5, TakesPointer = false });
            dots.Add(new SceneObject("Step") { new Pane { Size = new(10) }, steps[^1] });
        }
        Button button = new() { Highlight = chosen, FadeTime = Look.Quick };
        SceneObject disc = new(talent.Name)
        {
            Pane.At(Align.Center, Disc, Disc), new Image { Color = Look.Soot, Radius = 99 }, Pieces.Frame(chosen, 99),
            button, new PointerEvents { Entered = { button.Select } },
            Face("Locked", Look.Hairline, 2, 0), Face("Open", Look.Bone.WithAlpha(.7f), 3, 0), Face("Learnt", Look.Ember, 4, .3f),
            new SceneObject("Emblem") { Pane.Fill(24, 24, 24, 24), emblem },
            new SceneObject("Name") { Pane.At(Align.Bottom, 0, -36, Apart * 1.1f, 28), name }, dots,
        };
        var faces = disc.Transform.Children;
        button.Clicked = new() { { page.checkSkillPressed, disc } };
        skillSlotPanel slot = new()
        {
            mainSkillSlotPanelInfo = new()
            {
                skillSlot = disc, slotLocked = Child("Locked"), slotUnlocked = Child("Open"), slotActive = Child("Learnt")
            }
        };
        disc.Add(slot);
        looks.slots.Add(new(disc, talent, emblem, name, [.. steps], way));
        return disc;

        SceneObject Child(string called) => faces.First(part => part.SceneObject.Name == called).SceneObject;

        static SceneObject Face(string name, Color color, float line, float filled)
        {
            SceneObject face = new(name)
            {
                Pane.Fill(), new SceneObject("Inside") { Pane.Fill(), new Image { Color = Look.Ember.WithAlpha(filled), Radius = 99, TakesPointer = false } },
                new SceneObject("Edge") { Pane.Fill(), new Image { Color = color, Radius = 99, Line = line, TakesPointer = false } }
            };
            face.Active = false;
            return face;
        }
    }

    static SceneObject Question(playerSkillsUISystem page)
    {
        SceneObject ask = new("Question")
        {
            new Pane(), new Row { Gap = Look.Gap * 2 }, Page.Command("Learn it", page.confirmUseSkillPointsOnCurrentSkillSlot, leadsOn: true),
            Page.Command("Not now", page.cancelUseSkillPointsOnCurrentSkillSlot)
        };
        ask.Add(new WayBack { HoldsSelection = true, Taken = { page.cancelUseSkillPointsOnCurrentSkillSlot } });
        ask.Active = false;
        return ask;
    }
}

/// <summary>Shows its line while there is something that he could learn.</summary>
public class Unspent : Behaviour
{
    public playerSkillsUISystem page;
    public SceneObject line;

    protected override void OnFrame() => line.Active = !page.skillsMenuOpened && page.playerExperienceManager.totalExperiencePoints is > 0 and var points
        && page.playerSkillsManager.skillCategoryInfoList.Exists(tree => tree.skillInfoList.Exists(skill =>
            skill is { skillEnabled: true, skillUnlocked: true, skillComplete: false } && skill.Price <= points));
}

/// <summary>Keeps the page in step with what is chosen, by mouse, keys or gamepad, and with what was learnt.</summary>
public class SkillPage : Behaviour
{
    public sealed record Slot(SceneObject Disc, Talent Talent, Image Emblem, Label Words, Image[] Steps, Image Way);

    static readonly Color unlit = Look.Bone.WithAlpha(.2f);

    public playerSkillsUISystem page;
    public Label gain, costs, few;
    public Image large;
    public Sound learnt, tooDear;
    public readonly List<Slot> slots = [];
    public readonly List<(SceneObject Tab, SceneObject Tree)> tabs = [];

    protected override void OnFrame()
    {
        // whatever is looked at is told about; a press then asks whether he wants it
        if (!page.confirmUseSkillPointsPanel.Active && slots.Find(slot => slot.Disc.Get<Button>().IsSelected) is { } looked && looked != Current)
            page.checkSkillPressed(looked.Disc);
        if (tabs.Find(tab => tab.Tree.Active).Tab is { } open) Page.Open(open);
        foreach (var slot in slots)
        {
            var skill = Of(slot);
            int steps = StepsOf(skill);
            slot.Emblem.Color = skill.skillActive ? Look.Flame : skill.skillUnlocked ? Look.Bone : unlit;
            slot.Words.Color = skill.skillUnlocked ? Look.Bone : Look.Ash;
            for (int i = 0; i < slot.Steps.Length; i++) slot.Steps[i].Color = i < steps ? Look.Ember : unlit;
            if (slot.Way != null) slot.Way.Color = !skill.skillEnabled ? Color.Clear : skill.skillUnlocked ? Look.Ember : Look.Hairline;
            slot.Disc.Active = skill.skillEnabled;
        }
        if (Current is { } chosen) Tell(chosen, Of(chosen));
    }

    Slot Current => page.currentSkillUIInfo is { } current ? slots.Find(slot => slot.Talent.Name == current.Name) : null;

    playerSkillsSystem.skillInfo Of(Slot slot) => page.playerSkillsManager.skillCategoryInfoList.SelectMany(tree => tree.skillInfoList)
        .First(skill => skill.Name == slot.Talent.Name);

    static int StepsOf(playerSkillsSystem.skillInfo skill) =>
        !skill.skillActive ? 0 : 1 + skill.currentSkillLevel + (skill is { useSkillLevel: true, skillComplete: true } ? 1 : 0);

    void Tell(Slot slot, playerSkillsSystem.skillInfo skill)
    {
        float[] all = slot.Talent.Steps;
        (large.Texture, large.Color) = (slot.Emblem.Texture, slot.Emblem.Color);
        int has = StepsOf(skill);
        string now = has > 0 ? Much(all[has - 1]) : "", next = has < all.Length ? Much(all[has]) : "";
        gain.Text = now != "" && next != "" ? $"{now} → {next}" : now + next;
        costs.Text = skill.skillComplete ? "Learnt" : skill.skillUnlocked ? "Costs" : $"Only after <b>{slot.Talent.After}</b>";
        bool isForSale = skill is { skillUnlocked: true, skillComplete: false };
        page.requiredSkillPointsText.SceneObject.Active = isForSale;
        few.SceneObject.Active = isForSale && skill.Price > page.playerExperienceManager.getSkillPointsAmount();
    }

    static string Much(float step) => step < 1 ? $"+{step * 100:0} %" : $"+{step:0}";

    public void Celebrate() => Sounds.Play(learnt, 1, group: SoundGroup.Interface);
    public void Refuse() => Sounds.Play(tooDear, 1, group: SoundGroup.Interface);
}
