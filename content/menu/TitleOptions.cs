namespace HollowHunt;

/// <summary>The options between two hunts, behind a small word in the corner.</summary>
public class TitleOptions : Behaviour
{
    const string Main = "Main Menu", Options = "Options", Keys = "Keys";

    public inputManager table;
    public playerInputManager player;
    public homeMenu menu;

    bool wasOpen;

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
            Pane.At(Align.TopRight, 4, 24, 170, Look.RowHeight), new Column(), Pieces.LinkTo("Options", menu.openPauseMenuByName, Options)
        };
        menu.submenuInfoList =
        [
            new() { Name = Main, menuGameObject = open },
            Page(Options, OptionsPanel.Make(Pieces.LinkTo("Keys", menu.openPauseMenuByName, Keys), Pieces.LinkTo("Back", menu.openPauseMenuByName, Main),
                Pieces.Button("Leave the game", menu.confirmExit))),
            Page(Keys, KeyMenu.Make(player, Pane.At(Align.Center, 760, 828), Pieces.LinkTo("Back", menu.openPauseMenuByName, Options))),
        ];
        (menu.submenuInfoList[2].eventOnOpen, menu.submenuInfoList[2].eventOnClose) = (new() { keys.ShowKeys }, new() { keys.KeepKeys });
        return new("Options") { new Canvas { Order = 30 }, player, keys, controls, menu.submenuInfoList.Select(p => p.menuGameObject) };
    }

    /// <summary>Escape closes a page, and opens the options where there is none.</summary>
    protected override void OnAfterFrame()
    {
        if (Input.WasPressed(KeyCode.Escape) && !wasOpen && menu.submenuInfoList[0].menuGameObject.ActiveInScene) menu.openPauseMenuByName(Options);
        wasOpen = menu.subMenuActive;
    }

    public void ShowKeys()
    {
        table.setMainPlayerInfo(player, null);
        player.openInputMenu();
        player.setEditInputMenuOpenedState(true);
    }

    public void KeepKeys()
    {
        player.cancelEditingInput();
        player.checkIfSaveInputAfterRebind();
        player.setEditInputMenuOpenedState(false);
    }

    static menuPause.submenuInfo Page(string name, SceneObject panel)
    {
        SceneObject page = new(name) { Pane.Fill(), new CanvasGroup(), new FadesIn(), Pieces.Veil(), panel };
        page.Active = false;
        return new() { Name = name, menuGameObject = page, isSubMenu = true, useEventOnClose = true };
    }
}
