/*
 * Opens a tutorial by name, turns its pages and closes it after the last one.
 * activateTutorialByName picks the entry and Begin shows it: at once while the game is paused,
 * otherwise through a routine that waits until the menus allow a page. Keys, the action button and
 * the end of a film all turn pages through setNextPanelOnTutorial, which finally calls
 * closeTutorial. What has to be undone there depends on overGame, which Begin sets.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>Shows a player how things are done, on a window whose pages he turns.</summary>
public partial class playerTutorialSystem : Behaviour
{
    /// <summary>Otherwise they open only while the game is paused, from its menu.</summary>
    public bool tutorialsEnabled;
    /// <summary>Seconds between two keys that turn a page.</summary>
    public float minTimeToPressKey = .4f;
    public string menuPanelName = "Tutorials";
    /// <summary>Makes the window in a scene that has none.</summary>
    public bool instantiateTutorialPanelIfNotFound;
    public SceneObject tutorialPanelPrefab;

    public menuPause pauseManager;
    public playerInputManager playerInput;
    public SoundSource mainAudioSource;
    public tutorialUISystem mainTutorialUISystem;

    [RunTime] public bool tutorialOpened;
    /// <summary>Which one is open, and at which page.</summary>
    [RunTime] public int currentTutorialIndex, currentTutorialPanelIndex;

    /// <summary>Seconds after the last page in which keys do nothing: one of them has just turned it.</summary>
    const float Deaf = .5f;

    /// <summary>
    /// The first is a tutorial still waiting to open, the second gives input back after one has
    /// closed.
    /// </summary>
    Routine opens, listens;
    bool fromMenu, overGame;
    /// <summary>
    /// Real time, since the game's own may be slowed or stopped. Begin sets turnedAt to negative
    /// infinity, so on the first page openedAt alone counts: opened at 10 with .4 between keys, it
    /// turns only after 10.4.
    /// </summary>
    float openedAt, turnedAt;

    /// <summary>
    /// Null without a window or with an index outside the list. The index starts at 0, so this
    /// gives the first entry even if nothing was opened; ask tutorialOpened as well.
    /// </summary>
    tutorialInfo Open => mainTutorialUISystem?.tutorialInfoList.ElementAtOrDefault(currentTutorialIndex);
    bool IsPaused => pauseManager is { gamePaused: true };

    protected override void OnStart() => FindWindow();

    protected override void OnDisable()
    {
        if (tutorialOpened) closeTutorial();
        // Gives input back right away, whether or not ListenAgain was still waiting to do so.
        Hear(true);
    }

    void FindWindow()
    {
        if (mainTutorialUISystem == null) setTutorialUISystem(Scenes.Find<tutorialUISystem>());
    }

    public void setTutorialUISystem(tutorialUISystem newTutorialUISystem) => mainTutorialUISystem = newTutorialUISystem;
    public void setTutorialsEnabledState(bool state) => tutorialsEnabled = state;

    /// <summary>The next one was asked for in a menu.</summary>
    public void activatingTutorialByNameFromEditor() => fromMenu = true;

    public void activateTutorialByName(string tutorialName)
    {
        // Read and cleared before any return, so that a refused request doesn't make a later one
        // count as asked for.
        bool asked = fromMenu;
        fromMenu = false;
        if (!tutorialsEnabled && !IsPaused) return;

        // Tried again here, as there may have been no window yet at OnStart.
        FindWindow();
        if (mainTutorialUISystem == null && instantiateTutorialPanelIfNotFound && tutorialPanelPrefab != null)
        {
            var made = tutorialPanelPrefab.Clone();
            made.Active = true;
            setTutorialUISystem(made.GetBelow<tutorialUISystem>(inactiveToo: true));
        }
        if (mainTutorialUISystem is not { } window)
        {
            Log.Warning("WARNING: No tutorial UI system found, make sure to drop it on the scene");
            return;
        }
        int index = window.tutorialInfoList.FindIndex(tutorial => tutorial.Name == tutorialName);
        if (index < 0)
        {
            Log.Warning($"WARNING: no tutorial was found with the name {tutorialName}, check if the name is properly configured in the event and in the "
                + "player tutorial system inspector");
            return;
        }
        var wanted = window.tutorialInfoList[index];
        // Being played once keeps a tutorial away only if it comes by itself in the running game.
        if (!asked && !IsPaused && wanted is { playTutorialOnlyOnce: true, tutorialPlayed: true }) return;

        // Closed before Begin changes the index, because closeTutorial hides what Open points to.
        // One that is still waiting is dropped below, so the latest request wins.
        if (tutorialOpened) closeTutorial();
        StopRoutine(ref opens);
        if (IsPaused) Begin(index, asked);
        else StartRoutine(ref opens, BeginWhenFree(index, asked, wanted.openTutorialDelay));
    }

    /// <summary>Whoever talks, drives or reads something else is shown it afterwards.</summary>
    IEnumerator<Wait> BeginWhenFree(int index, bool asked, float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        while (pauseManager is { } menus && !menus.MayOpenPage(menuPanelName)) yield return Wait.Frame;
        opens = null;
        Begin(index, asked);
    }

    void Begin(int index, bool asked)
    {
        currentTutorialIndex = index;
        currentTutorialPanelIndex = 0;
        tutorialOpened = true;
        // Kept while it is open, so that closing undoes what was done here even if the pause has
        // changed since.
        overGame = !IsPaused;
        (openedAt, turnedAt) = (Time.RealNow, float.NegativeInfinity);
        var tutorial = Open;
        Show(tutorial.panelGameObject, true);
        for (int i = 0; i < tutorial.tutorialPanelList.Count; i++) Show(tutorial.tutorialPanelList[i].panelGameObject, i == 0);
        tutorial.currentVideoIndex = 0;

        var window = mainTutorialUISystem.tutorialsPanel?.SceneObject;
        if (!overGame) Show(window, true);
        else
        {
            // One that was asked for leaves the flag as it was, so it can still come by itself
            // later.
            tutorial.tutorialPlayed |= !asked;
            pauseManager?.ShowPage(menuPanelName, window, true);
            if (!tutorial.unlockCursorOnTutorialActive) pauseManager?.showOrHideCursor(false, menuPause.Menu);
            if (tutorial.useSoundOnTutorialOpen)
            {
                tutorial.PrepareSound(mainAudioSource);
                AudioPlayer.PlayOneShot(tutorial.onTutorialOpenAudioElement, SceneObject);
            }
            if (tutorial.setCustomTimeScale) pauseManager?.HoldTime(this, true, tutorial.customTimeScale);
        }
        PlayFilm();
    }

    public void closeTutorial()
    {
        if (!tutorialOpened) return;

        tutorialOpened = false;
        var tutorial = Open;
        StopFilm();
        Show(tutorial?.panelGameObject, false);
        var window = mainTutorialUISystem?.tutorialsPanel?.SceneObject;
        if (!overGame)
        {
            Show(window, false);
            return;
        }
        pauseManager?.HoldTime(this, false);
        pauseManager?.ShowPage(menuPanelName, window, false);
        // The key that closed it would otherwise act in the game, too. When disabled no routine is
        // started, and OnDisable gives input back itself.
        if (ActiveAndEnabled) StartRoutine(ref listens, ListenAgain());
    }

    IEnumerator<Wait> ListenAgain()
    {
        Hear(false);
        // the game may stand still
        yield return Wait.RealSeconds(Deaf);
        Hear(true);
    }

    void Hear(bool state) => playerInput?.pauseOrResumeInput(!state);

    protected override void OnFrame()
    {
        // From a paused menu any key may turn the page; over the game the tutorial has to allow
        // it.
        if (!tutorialOpened || Open is not { } tutorial || overGame && !tutorial.pressAnyButtonToNextTutorial) return;
        if (overGame && !tutorial.setCustomTimeScale && Time.RealNow <= openedAt + tutorial.timeToEnableKeys) return;
        // those lead back
        if (!Input.AnythingPressed || Input.WasPressed(KeyCode.Escape) || Time.RealNow <= turnedAt + minTimeToPressKey) return;

        setNextPanelOnTutorial();
    }

    /// <summary>The key of an action, for tutorials that it leads through.</summary>
    public void callNextTutorialPanel()
    {
        if (tutorialOpened && Open is { useActionButtonToMoveThroughTutorial: true }) setNextPanelOnTutorial();
    }

    /// <summary>After the last page it closes.</summary>
    public void setNextPanelOnTutorial()
    {
        // a click on the window's button is a key, too, and whoever hurried somebody who spoke hasn't seen it yet
        if (!tutorialOpened || Time.RealNow <= MathF.Max(openedAt, turnedAt) + minTimeToPressKey) return;

        turnedAt = Time.RealNow;
        // With 3 pages this closes at index 2; a tutorial without pages closes at the first turn,
        // as 0 is above -1.
        if (currentTutorialPanelIndex >= Open.tutorialPanelList.Count - 1)
        {
            closeTutorial();
            return;
        }
        Turn(1);
        // Counts on even past the last film, so that going back finds the film that belongs to the
        // page.
        Open.currentVideoIndex++;
        PlayFilm();
    }

    public void setPreviousPanelOnTutorial()
    {
        if (!tutorialOpened || currentTutorialPanelIndex == 0) return;

        Turn(-1);
        Open.currentVideoIndex = Math.Max(0, Open.currentVideoIndex - 1);
        PlayFilm();
    }

    /// <summary>
    /// Callers make sure that the new index is within the list.
    /// </summary>
    void Turn(int way)
    {
        var pages = Open.tutorialPanelList;
        Show(pages[currentTutorialPanelIndex].panelGameObject, false);
        currentTutorialPanelIndex += way;
        Show(pages[currentTutorialPanelIndex].panelGameObject, true);
    }

    /// <summary>
    /// Hides them and leaves only the first page of each switched on; which ones were played isn't
    /// forgotten.
    /// </summary>
    public void resetAllTutorials()
    {
        foreach (var tutorial in mainTutorialUISystem?.tutorialInfoList ?? [])
        {
            Show(tutorial.panelGameObject, false);
            for (int i = 0; i < tutorial.tutorialPanelList.Count; i++) Show(tutorial.tutorialPanelList[i].panelGameObject, i == 0);
        }
    }

    static void Show(SceneObject part, bool state)
    {
        if (part != null) part.Active = state;
    }
}
