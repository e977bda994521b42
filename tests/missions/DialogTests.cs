/*
 * Lets a speaker and a player talk without a scene of the game: Begin builds panels, labels,
 * player and speaker by hand and ties them together. The tests describe talks as lists of lines,
 * start them through content.activateDialog and go on through talks, as a key or a click on an
 * answer would. What was said is read from the labels line and subtitle. Begin has to come before
 * anything that uses content, and changes to the stats come before it as well.
 */
namespace HollowHunt.Tests;

public class DialogTests : SceneTest
{
    readonly dialogSystem talks = new();
    /// <summary>
    /// Fifty are fewer than the hundred that an answer asks for in the first test.
    /// </summary>
    readonly playerStatsSystem stats = new() { statInfoList = [new() { Name = "Money", currentValue = 50 }] };
    readonly Label line = new(), subtitle = new();
    readonly SceneObject panel = new("Panel") { new Pane() }, box = new("Subtitle") { new Pane() }, answers = new("Answers") { new Pane() };
    dialogContentSystem content;

    void Begin(params completeDialogInfo[] all)
    {
        content = new() { completeDialogInfoList = [.. all] };
        talks.mainPlayerStatsSystem = stats;
        talks.dialogPanel = panel;
        talks.simpleDialogContent = box;
        (talks.mainLineText, talks.simpleDialogText) = (line, subtitle);
        (talks.dialogOptionsParent, talks.dialogOptionsPanel) = (answers.Transform, answers);
        talks.dialogOptionPrefab = new("Answer") { new Pane(), new Button(), new SceneObject("Text") { new Pane(), new Label() } };
        // Both labels hang beside the panels rather than in them, so closing a panel doesn't hide
        // the text that the tests read.
        SceneObject texts = new("Texts") { new SceneObject("Line") { new Pane(), line }, new SceneObject("Said") { new Pane(), subtitle } };
        Add(new("Screen") { new Canvas(), panel, box, answers, texts });
        Add(new("Speaker") { content });
        var player = Add(KitCharacter.Make("Ann", false, talks, stats));
        // Speaker and player are tied in both directions: the speaker knows whom he talks to, and
        // the player's components lead to the system that shows the talk.
        content.setCurrentPlayer(player.GetBelow<playerController>().SceneObject);
        player.GetBelow<playerComponentsManager>().mainDialogSystem = talks;
        RunFrame();
    }

    static dialogInfo Says(string text, params dialogLineInfo[] answers) => new() { dialogContent = text, dialogLineInfoList = [.. answers] };

    /// <summary>
    /// Counts the buttons in the order of the answers. One that the player can't afford keeps its
    /// place, so a later answer has the same index whether or not the first can be chosen.
    /// </summary>
    void Answer(int index) => talks.setDialogContentAnswer(answers.Transform.Children[index].SceneObject.Get<Button>());

    [Fact]
    public void One_is_told_answers_and_hears_something_else_next_time()
    {
        // This line ends the talk and also moves the speaker on to his next one, which is why the
        // second activateDialog begins with "You again?".
        var end = Says("Goodbye.");
        (end.isEndOfDialog, end.setNextCompleteDialogID) = (true, true);
        dialogLineInfo pay = new() { dialogInfoIDToActivate = 2, useStatToShowLine = true, statName = "Money", statIsAmount = true, minStateValue = 100 };
        Begin(new() { dialogInfoList = [Says("Hello."), Says("What now?", pay, new() { dialogInfoIDToActivate = 2 }), end] },
            new() { dialogInfoList = [Says("You again?")] });
        content.activateDialog();
        Assert.Equal("Hello.", line.Text);
        // A press right after the start is not taken, so that the key that opened the talk doesn't
        // skip its first line. After .6 seconds the same call goes on.
        talks.inputPlayNextDialogWioutPausingPlayer();
        Assert.Equal("Hello.", line.Text);
        Run(.6f);
        talks.inputPlayNextDialogWioutPausingPlayer();
        Answer(0);
        Assert.Equal("What now?", line.Text);
        Answer(1);
        Assert.Equal("Goodbye.", line.Text);
        talks.inputPlayNextDialogWioutPausingPlayer();
        Assert.Equal((false, false, false), (panel.Active, talks.dialogActive, content.dialogActive));

        content.activateDialog();
        Assert.Equal("You again?", line.Text);
    }

    [Fact]
    public void What_an_answer_takes_is_named_in_the_players_language()
    {
        Add(Languages.Make());
        Languages.Choose(1);
        stats.statInfoList.Add(new() { Name = "Fuel", currentValue = 3 });
        Begin(new completeDialogInfo
        {
            dialogInfoList = [Says("", new dialogLineInfo { dialogLineContent = "Next", useStatToShowLine = true, statIsAmount = true, statName = "Fuel" })]
        });
        content.activateDialog();
        // The answer and the name of the stat are both translated; the 3 agrees with the amount of
        // Fuel given to the player above.
        Assert.Equal("Weiter (Benzin -> 3 )", answers.GetBelow<Label>(inactiveToo: true).Text);
    }

    [Fact]
    public void What_follows_a_line_can_be_drawn_by_lot()
    {
        dialogInfo first = Says("Who was it?"), one = Says("The porter."), other = Says("The choir.");
        first.changeToDialogInfoID = first.useRandomDialogInfoID = one.isEndOfDialog = other.isEndOfDialog = true;
        // These are places in the list below: 1 is the porter and 2 the choir.
        first.randomDialogIDList = [1, 2];
        Begin(new completeDialogInfo { dialogInfoList = [first, one, other] });
        HashSet<string> heard = [];
        // If both lines are equally likely, twelve talks bring the same one throughout about once
        // in 2048 runs.
        for (int time = 0; time < 12; time++)
        {
            content.activateDialog();
            Run(.6f);
            talks.inputPlayNextDialogWioutPausingPlayer();
            heard.Add(line.Text);
            // The drawn line ends the talk at this press, and the pause before it is needed, as a
            // press that comes too soon is ignored. Without the end, the next round would not
            // start anew.
            Run(.6f);
            talks.inputPlayNextDialogWioutPausingPlayer();
            Run(.6f);
        }
        // Sorted, because the order in which they were drawn is a matter of chance.
        Assert.Equal(["The choir.", "The porter."], heard.Order());
    }

    [Fact]
    public void Subtitles_come_letter_by_letter_and_can_be_hurried()
    {
        var first = Says("One, two, three.");
        first.delayToShowNextDialogLine = 2;
        Begin(new completeDialogInfo
        {
            playDialogWithoutPausingPlayerActions = true, showDialogLineLetterByLetter = true, dialogLineLetterSpeed = .1f,
            dialogInfoList = [first, Says("Four.")]
        });
        content.activateDialog();
        // At .1 seconds a letter, about six letters are out after .65, which covers the five of
        // "One, ".
        Run(.65f);
        Assert.StartsWith("One, ", subtitle.Text[..subtitle.Until]);
        talks.inputPlayNextDialogWioutPausingPlayer();
        Run(.1f);
        // The line has 16 letters, and a limit beyond them means that all are shown. It is
        // compared as a number, since cutting the text at it would reach past the end.
        Assert.Equal(("One, two, three.", true), (subtitle.Text, subtitle.Until > 16));
        talks.inputPlayNextDialogWioutPausingPlayer();
        Run(1.4f);
        Assert.Equal("Four.", subtitle.Text);
        // Nobody presses anything here: the last subtitle runs out by itself and closes its box.
        Run(6);
        Assert.Equal((false, false), (talks.dialogActive, box.Active));
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 1)]
    public void Who_walks_away_may_have_to_hear_it_again(bool again, int next)
    {
        Begin(new completeDialogInfo
        {
            dialogInfoList = [Says("Listen."), Says("Once...")], stopDialogIfPlayerDistanceTooFar = true, maxDistanceToStopDialog = 5,
            rewindLastDialogIfStopped = again
        }, new());
        content.activateDialog();
        // Nine away is beyond the limit of 5, so the talk breaks off. With the rewind he is at
        // talk 0 again, otherwise at 1, for which Begin was given a second, empty one.
        content.currentPlayer.Transform.Position = new(9, 0, 0);
        Run(.1f);
        Assert.Equal((false, next), (talks.dialogActive, content.currentDialogIndex));
    }

    [Fact]
    public void What_was_said_is_saved_scene_by_scene()
    {
        Begin(new(), new(), new());
        // he rests, since nobody is near
        content.SceneObject.Active = false;
        saveDialogInfo keeps = new();
        dialogManager all = new() { dialogScene = 2 };
        Add(new("Saves") { keeps, all });
        string file = Qorvel_Utils.getMainDataPath() + "Dialogs";
        // Scene 2 is saved with index 1 and scene 3 with index 2, into the same slot and file, so
        // the second save must leave the entry of the first one alone.
        foreach (int scene in (int[])[2, 3])
        {
            all.dialogScene = scene;
            all.getAllDialogContentOnLevelAndAssignInfo();
            content.setCompleteDialogIndex(scene - 1);
            keeps.saveGame(1, 0, file, false, false);
        }
        content.currentDialogIndex = 0;
        (all.dialogScene, content.dialogContentScene) = (2, 2);
        keeps.loadGame(1, 0, file, false);
        // Had the scenes been mixed up this would be 2, and 0 if nothing had been loaded.
        Assert.Equal(1, content.currentDialogIndex);
    }
}
