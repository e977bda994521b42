namespace Qorvel;

/// <summary>The menu of a home scene: pages of which one is open, and the ways into the maps and out of the program.</summary>
public class homeMenu : SceneChanger
{
    public bool useInitialUIElementSelected;
    public SceneObject initialUIElementSelected;
    /// <summary>Escape leads back to this page.</summary>
    public string mainMenuName = "Main Menu";
    public List<menuPause.submenuInfo> submenuInfoList = [];

    [RunTime] public bool subMenuActive;

    protected override void OnStart()
    {
        if (useInitialUIElementSelected) Qorvel_Utils.setSelectedGameObjectOnUI(false, true, initialUIElementSelected, false);
        // players may come from a paused game
        Sounds.Paused = false;
    }

    protected override void OnFrame()
    {
        // while a key is awaited, it only ends that
        if (Input.WasPressed(KeyCode.Escape) && inputManager.Instance is not { IsListening: true }) openPauseMenuByName(mainMenuName);
    }

    public void openOrClosePauseMenuByName(string menuName, bool state) => menuPause.submenuInfo.Turn(submenuInfoList, menuName, state, ref subMenuActive);
    public void openPauseMenuByName(string menuName) => openOrClosePauseMenuByName(menuName, true);
    public void closePauseMenuByName(string menuName) => openOrClosePauseMenuByName(menuName, false);
    public void disableMenuList() => menuPause.submenuInfo.CloseAll(submenuInfoList);
    public void enterSubMenu() => subMenuActive = true;
    public void exitSubMenu() => subMenuActive = false;
    public void loadScene(int sceneNumber) => GoTo(sceneNumber);
    public void confirmExit() => GameLoop.Quit();
}
