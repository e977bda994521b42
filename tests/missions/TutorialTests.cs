/*
 * Checks when a tutorial opens, what turns its pages and what is restored when it closes. Begin
 * builds a window with two pages, the tutorial that shows them, a trigger and a player, and
 * returns the tutorial so that a test can change its settings before activating it. The tests then
 * open it through the trigger or by name, let time pass and compare Page with what should be
 * visible.
 */
namespace HollowHunt.Tests;

public class TutorialTests : SceneTest
{
    readonly playerTutorialSystem reader = new() { tutorialsEnabled = true };
    readonly tutorialActivatorSystem trigger = new() { tutorialName = "Driving" };
    SceneObject window, who;
    SceneObject[] pages;

    tutorialInfo Begin()
    {
        pages = [.. Enumerable.Range(0, 2).Select(i => new SceneObject($"Page {i}") { new Pane() })];
        SceneObject panel = new("Driving") { new Pane(), pages };
        window = new("Window") { new Pane(), panel };
        window.Active = panel.Active = false;
        tutorialInfo driving = new()
        {
            Name = "Driving Controls", panelGameObject = panel, playTutorialOnlyOnce = true, pressAnyButtonToNextTutorial = true,
            tutorialPanelList = [.. pages.Select(page => new panelInfo { panelGameObject = page })]
        };
        Add(new("Screen") { new Canvas(), window });
        Add(new("Scene") { new tutorialUISystem { tutorialInfoList = [driving], tutorialsPanel = window.Transform }, trigger });
        var player = Add(KitCharacter.Make("Ann", false, reader));
        // The trigger is given the object that holds the playerController, which need not be the
        // root of the character.
        who = player.GetBelow<playerController>().SceneObject;
        player.GetBelow<menuPause>().playerControllerManager = who.Get<playerController>();
        RunFrame();
        return driving;
    }

    /// <summary>
    /// The index of the visible page, or -1 when the window is closed. FindIndex also gives -1 when
    /// no page is active.
    /// </summary>
    int Page => !window.Active ? -1 : Array.FindIndex(pages, page => page.Active);

    [Fact]
    public void Keys_turn_the_pages_but_not_those_that_were_meant_for_the_game()
    {
        Begin();
        trigger.activateTutorial(who);
        Assert.Equal(0, Page);
        // Each pair is a wait and the page after the key press. At .5 s the key is ignored, at 1.1
        // s it turns to page 1, .05 s later it is ignored again, and after another .5 s it closes
        // the window.
        foreach (var (seconds, page) in ((float, int)[])[(.5f, 0), (.6f, 1), (.05f, 1), (.5f, -1)])
        {
            Run(seconds);
            Tap(KeyCode.Space);
            Assert.Equal(page, Page);
        }
        // once is enough, unless somebody asks for it
        trigger.activateTutorial(who);
        Assert.Equal(-1, Page);
        Scenes.Find<tutorialUISystem>().activateTutorialByName("Driving Controls");
        Assert.Equal(0, Page);
    }

    [Fact]
    public void Whoever_is_busy_reads_it_afterwards_and_everything_runs_as_before()
    {
        var driving = Begin();
        (driving.setCustomTimeScale, driving.customTimeScale) = (true, .2f);
        // An open menu makes the player busy: the tutorial is held back and must open once the
        // menu is closed, without a second activation.
        who.Get<playerController>().setPlayerMenuActiveState(true);
        trigger.activateTutorial(who);
        Run(.3f);
        Assert.Equal(-1, Page);
        who.Get<playerController>().setPlayerMenuActiveState(false);
        Run(.1f);
        Assert.Equal((0, .2f), (Page, Time.Scale));
        reader.closeTutorial();
        // Closing must also bring the time scale back from .2 to 1, or the game would go on in
        // slow motion.
        Assert.Equal((-1, 1f), (Page, Time.Scale));
    }

    [Fact]
    public void The_end_of_a_film_turns_the_page()
    {
        var driving = Begin();
        SceneObject screen = new("Films") { new FilmPlayer() };
        Add(screen);
        Scenes.Find<tutorialUISystem>().mainVideoPlayerPanel = screen.Transform;
        (driving.containsVideo, driving.setNextPanelWhenVideoEnds) = (true, true);
        driving.videoInfoList.Add(new() { videoFile = new("Driving", 1) });
        trigger.activateTutorial(who);
        // No key is pressed here. After .7 s the first page is still up and after 1.4 s the second
        // is, so only the end of the film can have turned it.
        foreach (int page in (int[])[0, 1])
        {
            Run(.7f);
            Assert.Equal(page, Page);
        }
    }
}
