namespace Qorvel;

/// <summary>Shows a player how something is done as soon as he gets there.</summary>
public class tutorialActivatorSystem : Behaviour
{
    public bool tutorialEnabled = true;
    /// <summary>The tutorial's name is both, with a blank between them.</summary>
    public string tutorialName = "", extraString = "Controls";

    /// <param name="newPlayer">Null for whoever plays alone.</param>
    public void activateTutorial(SceneObject newPlayer)
    {
        if (!tutorialEnabled) return;

        var reader = newPlayer?.Get<playerComponentsManager>()?.mainPlayerTutorialSystem ?? Scenes.Find<playerTutorialSystem>();
        if (reader == null) Log.Warning("WARNING: no tutorial system has been found in the scene");
        else reader.activateTutorialByName(extraString == "" ? tutorialName : $"{tutorialName} {extraString}");
    }

    public void setTutorialEnabledState(bool state) => tutorialEnabled = state;
}
