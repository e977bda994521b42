namespace Qorvel;

/// <summary>Going to another scene.</summary>
public static partial class Qorvel_Utils
{
    /// <summary>Goes to a scene, if wanted through the loading screen, which finds the scene's index under the given preference.</summary>
    public static void loadScene(int newSceneIndex, bool useLoadScreen, int loadScreenScene, string sceneToLoadAsyncPrefsName,
        bool useLastSceneIndexAsLoadScreen, bool checkLoadingScreenSceneConfigured, string loadingScreenSceneName)
    {
        if (useLastSceneIndexAsLoadScreen) loadScreenScene = Scenes.BuildList.Count - 1;

        // for an unknown scene the loading screen would wait for ever
        useLoadScreen &= Exists(newSceneIndex) && Exists(loadScreenScene);
        if (useLoadScreen && checkLoadingScreenSceneConfigured)
        {
            string name = getSceneNameFromIndex(loadScreenScene);
            useLoadScreen = name == "" || name == loadingScreenSceneName;
        }

        if (useLoadScreen) Preferences.Set(sceneToLoadAsyncPrefsName, newSceneIndex);
        int next = useLoadScreen ? loadScreenScene : newSceneIndex;
        if (next >= 0) Scenes.Load(next);
    }

    /// <returns>-1 for an unknown scene.</returns>
    public static int getBuildIndexFromSceneName(string sceneName) => Scenes.IndexOf(sceneName);
    public static string getSceneNameFromIndex(int sceneIndex) => Scenes.BuildList.ElementAtOrDefault(sceneIndex)?.Name ?? "";
    public static void deletePlayerPrefByName(string newName) => Preferences.Delete(newName);

    static bool Exists(int sceneIndex) => sceneIndex >= 0 && sceneIndex < Scenes.BuildList.Count;
}
