namespace Qorvel;

/// <summary>A scene's tutorials, and the window on which players see them.</summary>
public class tutorialUISystem : Behaviour
{
    public List<tutorialInfo> tutorialInfoList = [];
    /// <summary>Holds the windows of all of them.</summary>
    public Transform tutorialsPanel;
    public SoundSource videoAudioSource;
    /// <summary>Has a <see cref="FilmPlayer"/>.</summary>
    public Transform mainVideoPlayerPanel;
    public playerTutorialSystem mainPlayerTutorialSystem;

    internal FilmPlayer Films => mainVideoPlayerPanel?.SceneObject.Get<FilmPlayer>();

    protected override void OnStart()
    {
        foreach (var tutorial in tutorialInfoList) tutorial.PrepareSound(null);
    }

    /// <summary>For the buttons of a menu: as often as he likes.</summary>
    public void activateTutorialByName(string tutorialName)
    {
        if (mainPlayerTutorialSystem == null) searchPlayerTutorialSystem();
        if (mainPlayerTutorialSystem is not { } reader) return;

        reader.activatingTutorialByNameFromEditor();
        reader.activateTutorialByName(tutorialName);
    }

    public void searchPlayerTutorialSystem()
    {
        if (mainPlayerTutorialSystem == null) mainPlayerTutorialSystem = Scenes.Find<playerTutorialSystem>();
        mainPlayerTutorialSystem?.setTutorialUISystem(this);
    }
}
