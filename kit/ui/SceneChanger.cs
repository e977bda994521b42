namespace Qorvel;

/// <summary>What goes to other scenes, if wanted through the loading scene.</summary>
public abstract class SceneChanger : Behaviour
{
    public bool useLoadScreen;
    /// <summary>By its place in the build.</summary>
    public int loadScreenScene = 1;
    public bool useLastSceneIndexAsLoadScreen = true;
    public string sceneToLoadAsyncPrefsName = "SceneToLoadAsync";
    /// <summary>Goes straight there when the loading scene has another name than this.</summary>
    public bool checkLoadingScreenSceneConfigured = true;
    public string loadingScreenSceneName = "Loading Screen Scene";

    protected void GoTo(int sceneIndex) =>
        Qorvel_Utils.loadScene(sceneIndex, useLoadScreen, loadScreenScene, sceneToLoadAsyncPrefsName, useLastSceneIndexAsLoadScreen,
            checkLoadingScreenSceneConfigured, loadingScreenSceneName);
}
