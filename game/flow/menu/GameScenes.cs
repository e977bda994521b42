/// <summary>How the game goes from scene to scene.</summary>
public static class GameScenes
{
    public const int Menu = 0;
    public const string LoadingScreen = "Loading Screen Scene", MainMenu = "MainMenu";

    /// <summary>Through the loading scene, which is the last one of the build.</summary>
    public static void Load(int scene) => Qorvel_Utils.loadScene(scene, true, 1, "SceneToLoadAsync", true, true, LoadingScreen);
}
