namespace HollowHunt;

/// <summary>What somebody can learn while he lives: each is a skill, and its keys, its page and its line in the guide are there from that moment.</summary>
public class Learning : Behaviour
{
    public const string Tree = "Abilities";

    readonly List<Learnable> abilities = [];
    Capability[] all;
    Label name, how;
    SceneObject banner, player;
    bool tells;

    /// <param name="all">All that the scene's table of keys knows.</param>
    /// <param name="learnable">Of these, those that he doesn't begin with.</param>
    /// <param name="made">Of these, those whose parts he has already.</param>
    public static void Give(playerComponentsManager character, SceneObject player, Capability[] all, Capability[] learnable, Capability[] made)
    {
        Learning own = new() { all = all, player = player };
        character.SceneObject.Add(own);
        playerSkillsSystem.skillCategoryInfo tree = new() { Name = Tree };
        foreach (var one in learnable)
        {
            Learnable ability = new() { what = one, all = own, IsMade = made.Contains(one) };
            character.SceneObject.Add(ability);
            own.abilities.Add(ability);
            tree.skillInfoList.Add(new()
            {
                Name = one.Name, useBoolValue = true, boolStateToConfigure = true, eventToInitializeBoolSkill = { ability.Know },
                eventToActivateBoolSkill = { ability.Know }
            });
        }
        character.mainPlayerSkillsSystem.skillCategoryInfoList.Add(tree);
        own.Answer(character);
        own.name = Pieces.Words("", Look.HeadingSize, Look.Titles, Look.Bone);
        own.how = Pieces.Words("", Look.SmallSize, Look.Texts, Look.Bone);
        own.banner = Banner.Make("You can do something new", Pane.At(Align.Left, 24, 130, 420, 102), own.name, own.how);
        player.Add(new SceneObject("Learnt") { new Canvas { Order = 3 }, own.banner });
    }

    /// <summary>What the life that is gone on with has learnt already, so that only that is made.</summary>
    public static HashSet<string> KnownIn(int slot)
    {
        gameManager files = new();
        string file = $"{files.getDataPath()}Player Skills {files.versionNumber}{files.fileExtension}";
        var saved = slot < 0 ? null : Records.Load<List<persistancePlayerSkillsListBySaveSlotInfo>>(file);
        return
        [
            .. from entry in saved ?? []
               where entry?.saveNumber == slot
               from one in entry.playerSkillsList
               from tree in one.categorySkillsList
               where tree.Name == Tree
               from skill in tree.skillsList
               where skill.currentBoolState
               select skill.Name
        ];
    }

    public static void Learn(SceneObject character, string what) => character.Get<playerComponentsManager>().mainPlayerSkillsSystem.getSkillByName(what);

    /// <summary>All that he can learn at all, if he doesn't begin with it.</summary>
    public static void LearnAll(SceneObject character)
    {
        if (character.Get<Learning>() is not { } own) return;

        foreach (var ability in own.abilities) Learn(character, ability.what.Name);
    }

    public static bool Knows(SceneObject character, string what) =>
        character?.Get<Learning>()?.abilities.Exists(ability => ability.what.Name == what && ability.IsKnown) == true;

    protected override void OnStart() => ShowPages();

    internal void Take(Learnable ability)
    {
        var hub = Get<playerComponentsManager>();
        if (ability is { IsKnown: true, IsMade: false })
        {
            ability.IsMade = true;
            ability.what.Give(hub, player);
            hub.Introduce(player);
            ability.what.Connect(hub);
            hub.Introduce(player);
            foreach (var page in player.GetAllBelow<IOffers>(inactiveToo: true)) page.OfferAll();
        }
        Answer(hub);
        ShowPages();
        // errands are explained at length as the first one begins
        if (!ability.IsKnown || Time.SinceSceneLoaded <= 1) return;

        KeptByDay.Gains();
        if (ability.what is not Missions) StartRoutine(Tell(ability.what));
    }

    void Answer(playerComponentsManager character) =>
        Controls.Give(character, all, one => !abilities.Exists(other => other.what == one && !other.IsKnown));

    void ShowPages()
    {
        if (inputManager.Instance is not { } table) return;

        for (int i = 0; i < table.multiAxesList.Count; i++)
        {
            var page = table.multiAxesList[i];
            page.multiAxesEditPanelActive = !abilities.Exists(ability => ability.what.Name == page.axesName && !ability.IsKnown);
            if (i < table.multiAxesEditButtonInputList.Count) table.multiAxesEditButtonInputList[i].multiAxesEditPanelActive = page.multiAxesEditPanelActive;
        }
    }

    /// <summary>The first key of it, as far as it has one.</summary>
    internal static string HowTo(Capability what) =>
        what is not WayAbout && what.Keys.FirstOrDefault(key => key.Key != KeyCode.None) is { } key && inputManager.Instance is { } table
            ? $"<color=#E18853>{table.LabelOf(key.Name)}</color>   {key.Name}" : what.Hint;

    /// <summary>One after the other, and once nothing lies over the world.</summary>
    IEnumerator<Wait> Tell(Capability what)
    {
        // an explanation may open first
        yield return Wait.Seconds(1.5f);
        yield return Wait.Until(() =>
            !tells && !banner.Active && !Get<playerInputManager>().isAnyMenuActive() && !Get<playerController>().playerMenuActive);
        tells = true;
        name.Text = what.Name;
        // it may speak of the list that a gamepad opens in its place
        var list = player.GetBelow<SecondRow>();
        for (float left = 5; left > 0; left -= banner.Active ? Time.FrameTime : 0)
        {
            // the keys, or the buttons of a gamepad that he takes up meanwhile
            how.Text = HowTo(what);
            banner.Active = list?.IsShown != true;
            yield return Wait.Frame;
        }
        banner.Vanish();
        tells = false;
    }
}

/// <summary>Something that he can do, or will.</summary>
public class Learnable : Behaviour
{
    public Capability what;
    public Learning all;

    /// <summary>He has its parts.</summary>
    internal bool IsMade { get; set; }
    internal bool IsKnown { get; private set; }

    public void Know(bool state)
    {
        if (IsKnown == state) return;

        IsKnown = state;
        all.Take(this);
    }
}
