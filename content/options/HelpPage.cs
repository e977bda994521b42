namespace HollowHunt;

/// <summary>What makes the game easier, each with a switch. The page is there for whoever has any of it.</summary>
static class HelpPage
{
    const string Page = "Help";

    /// <summary>Belongs to an ability, which offers it to whoever has that.</summary>
    public static void Offer(playerComponentsManager character, string help, bool isOn, Action<bool> changed)
    {
        var pause = character.mainPauseManager;
        var row = Pieces.ToggleRow(help, isOn, changed);
        if (pause.submeneInfoList.Find(static page => page.Name == Page) is not { } page)
        {
            PauseMenu.AddPage(pause, Page, row);
            return;
        }
        row.Audible();
        var first = page.menuGameObject.GetBelow<Toggle>(inactiveToo: true).Transform;
        first.Parent.SceneObject.Add(row);
        row.Transform.SiblingIndex = first.SiblingIndex + 1;
    }
}
