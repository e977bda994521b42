/*
 * Builds the menu that lies over the title between two hunts and moves between its pages. Make
 * creates every page up front and hidden, and the menu opens them by name; each page knows the
 * name of the one its way back leads to. While a page or a modal is open, the title fades out.
 * ChoosesFirst sits on each page and sees to it that keys find something selected there.
 */
namespace HollowHunt;

/// <summary>What else there is between two hunts, behind a small word in the corner: lives to go on with, single games, the options.</summary>
public class HomePages : Behaviour
{
    /// <summary>
    /// These names are the keys by which pages are opened, and some are shown on links as well. A
    /// page needs the same constant in its link, its entry and the way back of the pages behind it.
    /// </summary>
    const string Closed = "Main Menu", Home = "Home", New = "Begin anew", Saved = "Saved games", Single = "Single games", Options = "Options", Keys = "Keys";

    public inputManager table;
    public playerInputManager player;
    public homeMenu menu;
    /// <summary>Makes room for them.</summary>
    public Canvas title;
    /// <summary>The line that leads to single games.</summary>
    public SceneObject toGames;

    public static SceneObject Make(Lives lives, Canvas title, out homeMenu home)
    {
        homeMenu menu = home = new();
        playerInputManager player = new();
        var controls = Controls.Manager();
        // nobody plays here, but the keys belong into the same file as in a hunt
        HomePages pages = new() { menu = menu, title = title, player = player, table = controls.Get<inputManager>() };
        pages.table.mainGameManager = new();
        // lives opens pages by itself, so it is told the menu and these names before any of its
        // buttons are made.
        lives.menu = menu;
        (lives.homeName, lives.questionName) = (Home, New);

        SceneObject open = new("Corner")
        {
            Pane.At(Align.TopRight, 4, 24, 330, Look.RowHeight), new WayBack { Taken = new() { { menu.openPauseMenuByName, Home } } },
            Pieces.BackHint("", Pane.At(Align.Right, 170, 0, 140, 44)),
            new SceneObject("Link") { Pane.At(Align.Right, 170, Look.RowHeight), new Column(), Pieces.LinkTo("Menu", menu.openPauseMenuByName, Home) },
        };
        // any key begins, so none can choose here
        foreach (var button in open.GetAllBelow<Button>(inactiveToo: true)) button.OnlyForPointer = true;
        // Still empty here: the page needs the object now, and SingleGames.Make fills it at the
        // end, once the pages exist.
        SceneObject single = new("Single games list") { Pane.Fill() };
        pages.toGames = Pieces.LinkTo(Single, menu.openPauseMenuByName, Single);
        // The first entry is the corner link, shown while no page is open. It doesn't come from
        // Page, so it starts active and isn't marked as a submenu.
        menu.submenuInfoList =
        [
            new() { Name = Closed, menuGameObject = open },
            pages.Page(Home, Closed, Pieces.Panel("Home", Pane.At(Align.Center, 700, 700),
            [
                lives.Newest(), lives.OnlyWithout(Pieces.Button("Begin", lives.Ask)),
                lives.OnlyWithout(new("What that means")
                {
                    new Pane(), new Column { Left = Look.RowIndent, Bottom = Look.Gap * 2 },
                    Pieces.Text("Live in Candle Night by day, and be hunted when you dare.", Look.SmallSize)
                }),
                lives.OnlyWithOne(Pieces.Button(New, lives.Ask)), lives.OnlyWithSaved(Pieces.LinkTo(Saved, menu.openPauseMenuByName, Saved)),
                pages.toGames, Pieces.LinkTo(Options, menu.openPauseMenuByName, Options),
                Pieces.Line(), Pieces.LinkTo("Back to the hunt", menu.openPauseMenuByName, Closed), Pieces.Button("Leave the game", menu.confirmExit)
            ]).Fitting()),
            pages.Page(New, Home, lives.Question(Pieces.LinkTo("Back", menu.openPauseMenuByName, Home))),
            pages.Page(Saved, Home, lives.Slots(Pieces.LinkTo("Back", menu.openPauseMenuByName, Home)), lives.question.SceneObject),
            pages.Page(Single, Home, single),
            pages.Page(Options, Home, OptionsPanel.Make(Pieces.LinkTo("Keys", menu.openPauseMenuByName, Keys))),
            pages.Page(Keys, Options, KeyMenu.Make(player)),
        ];
        foreach (var page in menu.submenuInfoList)
            if (page.Name == Keys) (page.eventOnOpen, page.eventOnClose) = (new() { pages.ShowKeys }, new() { pages.KeepKeys });
            else if (page.Name == Home) page.eventOnOpen = new() { lives.Show };
        // The pages are taken from the list, so one added there comes into the scene without
        // another line here.
        return new("Home")
        {
            new Canvas { Order = 30 }, player, pages, controls, menu.submenuInfoList.Select(p => p.menuGameObject),
            SingleGames.Make(single, Pieces.LinkTo("Back", menu.openPauseMenuByName, Home))
        };
    }

    /// <summary>Who comes back from elsewhere finds it open over the next draw.</summary>
    protected override void OnStart()
    {
        // Works only because Make has put toGames on the Home page, whose ChoosesFirst is found
        // above it. The link is then selected when Home opens.
        if (SingleGames.IsPlayed) toGames.GetAbove<ChoosesFirst>().preferred = toGames;
        SingleGames.IsPlayed = false;
        if (!MainMenu.comesFromElsewhere) return;

        // Cleared before the next check, so that it counts for one return only, even if the title
        // is shown instead.
        MainMenu.comesFromElsewhere = false;
        // the title has its own way back
        if (MainMenu.mainMenuAction == MainMenuAction.ShowMainLogo) return;

        menu.openPauseMenuByName(Home);
    }

    /// <summary>
    /// Runs on real time and takes Look.Quick seconds for the whole way; turning round halfway, it
    /// goes on from the opacity it has.
    /// </summary>
    protected override void OnFrame() =>
        title.Opacity = Maths.MoveTowards(title.Opacity, menu.subMenuActive || Modal.IsAnyOpen ? 0 : 1, Time.RealFrameTime / Look.Quick);

    public void ShowKeys()
    {
        // The table must know whose keys it shows before the menu is opened and set to editing.
        table.setMainPlayerInfo(player, null);
        player.openInputMenu();
        player.setEditInputMenuOpenedState(true);
    }

    public void KeepKeys()
    {
        // A key still being waited for is given up first, then the changes are looked at for
        // saving, and only then does editing end.
        player.cancelEditingInput();
        player.checkIfSaveInputAfterRebind();
        player.setEditInputMenuOpenedState(false);
    }

    menuPause.submenuInfo Page(string name, string back, params SceneObject[] panels)
    {
        SceneObject page = new(name)
        {
            Pane.Fill(), new CanvasGroup(), new FadesIn(), new WayBack { HoldsSelection = true, Taken = new() { { menu.openPauseMenuByName, back } } },
            Pieces.Veil(), panels
        };
        menuPause.submenuInfo info = new() { Name = name, menuGameObject = page, isSubMenu = true, useEventOnClose = true };
        // Added afterwards, as info needs the page and ChoosesFirst needs info.
        page.Add(new ChoosesFirst { page = info });
        page.Add(new AnswersLate { covered = () => ConsentDesk.IsAsking });
        page.Active = false;
        return info;
    }
}

/// <summary>The first line is chosen until another one is, so that one key more goes there; for whoever comes back, the one that led him on.</summary>
public class ChoosesFirst : Behaviour
{
    public menuPause.submenuInfo page;
    /// <summary>For whoever has come to the page from elsewhere.</summary>
    public SceneObject preferred;

    /// <summary>
    /// Drops what was selected on the page before; otherwise OnFrame would find a selection and
    /// leave it alone.
    /// </summary>
    protected override void OnEnable() => Interface.Select(null);

    protected override void OnFrame()
    {
        if (Interface.Selected != null) return;

        // Looked up anew while nothing is selected, so a page without a usable line is simply
        // tried again in the next frame. The line that led on comes first, then preferred; if that
        // one is missing or not usable, the first usable line is taken.
        var usable = SceneObject.GetAllBelow<Control>().FindAll(static control => control is { IsUsable: true, OnlyForPointer: false });
        if ((usable.Find(control => control.SceneObject == (page?.LedOn ?? preferred)) ?? usable.FirstOrDefault()) is { } first)
            Interface.Select(first.SceneObject, forKeys: !Input.WasReleased(KeyCode.Mouse0));
    }
}
