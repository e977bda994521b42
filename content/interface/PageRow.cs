namespace HollowHunt;

/// <summary>The pages that lie beside one another: their names stand above whichever is open, and two keys turn to the next and the one before.</summary>
public class PageRow : Behaviour, IOffers
{
    const int Order = 36;
    const float High = 44, FromTop = 8;

    public playerComponentsManager who;
    public SceneObject row;
    public List<Sheet> sheets = [];

    Sheet shown;

    menuPause Menus => who.mainPauseManager;

    public static SceneObject Make(playerComponentsManager character)
    {
        PageRow pages = new()
        {
            who = character,
            row = new("Names")
            {
                Pane.At(Align.Top, 0, FromTop, Page.All, High), new FitsBeside(), new Row { Gap = Look.Gap },
                KeyStrip.Key(KeyNames.PreviousPage), KeyStrip.Key(KeyNames.NextPage)
            }
        };
        pages.OfferAll();
        pages.row.Active = false;
        return new("Pages") { new Canvas { Order = Order }, pages, pages.row };
    }

    public void OfferAll()
    {
        int place = 0;
        if (who.mainInventoryManager is { } bag) Offer("Belongings", KeyNames.Bag, bag.menuPanelName, bag.inputOpenOrCloseInventory);
        if (who.mainMapSystem is { } map) Offer("Map", KeyNames.Map, map.ingameMenuName, map.inputOpenOrCloseMapMenu);
        if (who.mainObjectiveLogSystem is { } log) Offer("Missions", KeyNames.Missions, log.menuPanelName, log.inputOpenOrCloseObjectiveMenu);
        if (who.SceneObject.Get<playerSkillsUISystem>() is { } tree) Offer("Skills", KeyNames.Skills, tree.menuPanelName, tree.inputOpenOrCloseSkillsMenu);
        if (who.mainCraftingUISystem is { } craft) Offer("Making things", KeyNames.Crafting, craft.menuPanelName, craft.openOrCloseMenuFromTouch);

        void Offer(string name, string action, string menu, Action opensOrCloses)
        {
            int here = place++;
            if (sheets.Exists(sheet => sheet.menu == menu)) return;

            var tab = Page.Tab(name, Look.SmallSize);
            var press = tab.Get<Button>();
            (press.Clicked, press.OnlyForPointer) = (new() { { TurnTo, menu } }, true);
            sheets.Insert(here, new() { action = action, menu = menu, Tab = tab });
            row.Add(tab.Audible());
            // behind the key that leads to the one before
            tab.Transform.SiblingIndex = here + 1;
            Menus.playerMenuInfoList.Insert(here, new() { Name = menu, currentMenuEvent = { opensOrCloses } });
        }
    }

    /// <summary>Clicking on the open one leaves it open.</summary>
    public void TurnTo(string menu)
    {
        if (Open?.menu != menu) Menus.openPlayerOpenMenuByName(menu);
    }

    Sheet Open => sheets.Find(sheet => Menus.ingameMenuInfoList.Exists(menu => menu.menuOpened && menu.Name == sheet.menu));

    protected override void OnFrame()
    {
        var open = Open;
        if (open == shown) return;

        if (shown == null) FindKnown();
        shown = open;
        if (open != null) Page.Open(open.Tab);
        row.Active = open != null && sheets.FindAll(static sheet => sheet.Tab.Active).Count > 1;
        who.mainPlayerController.Claims.Set(this, While.Turning, row.Active);
    }

    /// <summary>What he has yet to learn has no key, and some have a key that does nothing here.</summary>
    void FindKnown()
    {
        var actions = inputManager.Instance.multiAxesList.SelectMany(static group => group.axes);
        foreach (var sheet in sheets)
            Menus.playerMenuInfoList.Find(menu => menu.Name == sheet.menu).menuCanBeOpenedByPreviousNextMenuButton = sheet.Tab.Active =
                who.mainPlayerInputManager.multiAxesList.Exists(group => group.axes.Exists(action => action.Name == sheet.action))
                && actions.Any(action => action.Name == sheet.action && action.HasUse(who));
    }

    public class Sheet
    {
        /// <summary>Which opens it from the game.</summary>
        public string action;
        public string menu;
        public SceneObject Tab;
    }
}
