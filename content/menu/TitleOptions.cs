using Engine;
using Qorvel;

namespace HollowHunt;

/// <summary>The options between two hunts, behind a few small letters in the corner.</summary>
static class TitleOptions
{
    const string Main = "Main Menu", Options = "Options";

    public static SceneObject Make(out homeMenu home)
    {
        homeMenu menu = home = new();
        SceneObject open = new("Corner") { Pane.At(Align.TopRight, 30, 24, 190, Look.RowHeight), new Column(), Pieces.LinkTo("Options", menu.openPauseMenuByName, Options) };
        SceneObject page = new("Options page")
        {
            Pane.Fill(), new CanvasGroup(), new FadesIn(), Pieces.Veil(),
            OptionsPanel.Make(Pieces.LinkTo("Back", menu.openPauseMenuByName, Main), Pieces.Button("Leave the game", menu.confirmExit)),
        };
        page.Active = false;
        menu.submenuInfoList = [new() { Name = Main, menuGameObject = open }, new() { Name = Options, menuGameObject = page, isSubMenu = true }];
        return new("Options") { new Canvas { Order = 30 }, open, page };
    }
}
