/*
 * Builds the options of the title screen: a link in the corner, a page of options and a page of
 * keys, which one homeMenu opens by their names. Going back leads from the keys to the options and
 * from there to the corner. Opening the page of keys runs ShowKeys, which begins the editing, and
 * closing it runs KeepKeys, which ends it and checks whether there is something to save.
 */
namespace HollowHunt;

/// <summary>The options between two hunts, behind a small word in the corner.</summary>
public class TitleOptions : Behaviour
{
    const string Main = "Main Menu", Options = "Options", Keys = "Keys";

    public inputManager table;
    public playerInputManager player;
    public homeMenu menu;

    /// <summary>
    /// The menu isn't among the parts of the object returned: the caller gets it through the out
    /// parameter.
    /// </summary>
    public static SceneObject Make(out homeMenu home)
    {
        homeMenu menu = home = new();
        playerInputManager player = new();
        var controls = Controls.Manager();
        // nobody plays here, but the keys belong into the same file as in a hunt
        TitleOptions keys = new() { menu = menu, player = player, table = controls.Get<inputManager>() };
        keys.table.mainGameManager = new();

        SceneObject open = new("Corner")
        {
            Pane.At(Align.TopRight, 4, 24, 330, Look.RowHeight), new WayBack { Taken = new() { { menu.openPauseMenuByName, Options } } },
            Pieces.BackHint("", Pane.At(Align.Right, 170, 0, 140, 44)),
            new SceneObject("Link") { Pane.At(Align.Right, 170, Look.RowHeight), new Column(), Pieces.LinkTo("Options", menu.openPauseMenuByName, Options) },
        };
        // any key begins, so none can choose here
        open.GetBelow<Button>(inactiveToo: true).OnlyForPointer = true;
        // The order counts, for the page of keys gets its events below by its index 2; a page put
        // in before it would get them instead.
        menu.submenuInfoList =
        [
            new() { Name = Main, menuGameObject = open },
            keys.Page(Options, Main, OptionsPanel.Make(
                Pieces.LinkTo("Keys", menu.openPauseMenuByName, Keys), Pieces.LinkTo("Back", menu.openPauseMenuByName, Main),
                Pieces.Button("Leave the game", menu.confirmExit))),
            keys.Page(Keys, Options, KeyMenu.Make(player, Pane.At(Align.Center, 760, 828), Pieces.LinkTo("Back", menu.openPauseMenuByName, Options))),
        ];
        (menu.submenuInfoList[2].eventOnOpen, menu.submenuInfoList[2].eventOnClose) = (new() { keys.ShowKeys }, new() { keys.KeepKeys });
        return new("Options") { new Canvas { Order = 30 }, player, keys, controls, menu.submenuInfoList.Select(p => p.menuGameObject) };
    }

    public void ShowKeys()
    {
        // The table is told whose keys it handles before the menu with them opens.
        table.setMainPlayerInfo(player, null);
        player.openInputMenu();
        player.setEditInputMenuOpenedState(true);
    }

    public void KeepKeys()
    {
        // A key still being waited for is given up first, so that the check for saving comes after
        // the editing has ended.
        player.cancelEditingInput();
        player.checkIfSaveInputAfterRebind();
        player.setEditInputMenuOpenedState(false);
    }

    menuPause.submenuInfo Page(string name, string back, SceneObject panel)
    {
        SceneObject page = new(name)
        {
            Pane.Fill(), new CanvasGroup(), new FadesIn(), new WayBack { HoldsSelection = true, Taken = new() { { menu.openPauseMenuByName, back } } },
            Pieces.Veil(), panel
        };
        // Closed until the menu opens it, so at first there is just the corner, which isn't made
        // here.
        page.Active = false;
        return new() { Name = name, menuGameObject = page, isSubMenu = true, useEventOnClose = true };
    }
}
