namespace HollowHunt;

/// <summary>The player's own list of missions, and the one on a board.</summary>
static class MissionPages
{
    const int Order = 32;
    const float Wide = 1240, High = 680, List = 500;

    public static SceneObject Make(playerComponentsManager character)
    {
        var log = character.Add(new objectiveLogSystem
        {
            menuPanelName = "Missions", playerControllerGameObject = character.SceneObject, saveCurrentPlayerMissionsToSaveFile = true,
            checkMinLevelOnMissions = true, buttonUsable = Look.Blood, buttonNotUsable = Look.Blood.WithAlpha(.05f),
        });
        Label[] told = Told();
        log.objectiveNameText = told[0];
        (log.objectiveDescriptionText, log.objectiveFullDescriptionText) = (told[1], told[2]);
        log.objectiveRewardsText = told[3];
        GivingUp givingUp = new() { log = log, question = Confirmation.Make() };
        SceneObject go = Pieces.MainButton("Begin", log.activeObjective), stop = Pieces.MainButton("Give up", givingUp.Ask);
        (log.activeObjectiveButtonImage, log.cancelObjectiveButtonImage) = (go.Get<Image>(), stop.Get<Image>());
        log.objectiveMenuGameObject = Page("Missions", told, log.showObjectiveInformation, out log.objectiveSlotPrefab, out log.objectiveListContent, go, stop);

        var nothing = Pieces.Words("Nobody has asked you for anything yet.", Look.TextSize, Look.Texts, Look.Ash);
        nothing.Align = Align.Left;
        log.nothingInList = new("Nothing") { Pane.At(Align.TopLeft, Look.Margin + Look.RowIndent, 140, 700, 40), nothing };
        log.objectiveMenuGameObject.Add(log.nothingInList);
        log.objectiveMenuGameObject.Add(givingUp);
        var asks = givingUp.question.SceneObject;

        var board = character.Add(new objectiveStationUISystem
        {
            playerControllerGameObject = character.SceneObject, buttonUsable = Look.Blood, buttonNotUsable = Look.Blood.WithAlpha(.05f)
        });
        told = Told();
        board.objectiveNameText = told[0];
        (board.objectiveDescriptionText, board.objectiveFullDescriptionText) = (told[1], told[2]);
        board.objectiveRewardsText = told[3];
        var accept = Pieces.MainButton("Take it on", board.acceptMissionFromObjectiveStationPanel);
        board.acceptObjectiveButtonImage = accept.Get<Image>();
        board.objectiveStationMenu = Page("Errands", told, board.checkPressedMission, out board.objectiveSlotPrefab, out board.objectiveListContent, accept);

        board.missionAcceptedNameText = Pieces.Words("", Look.HeadingSize, Look.Titles, Look.Bone);
        board.missionCompleteNameText = Pieces.Words("", Look.HeadingSize, Look.Titles, Look.Bone);
        board.missionCompleteRewardsText = Pieces.Words("", Look.SmallSize, Look.Texts, Look.Bone);
        board.missionAcceptedPanel = Banner.Make("New mission", 140, board.missionAcceptedNameText);
        board.missionCompletePanel = Banner.Make("Mission done", 140, board.missionCompleteNameText, board.missionCompleteRewardsText);
        board.missionFailedNameText = Pieces.Words("", Look.HeadingSize, Look.Titles, Look.Ash);
        board.missionFailedReasonText = Pieces.Words("", Look.SmallSize, Look.Texts, Look.Ember);
        board.missionFailedPanel = Banner.Make("Mission failed", 140, board.missionFailedNameText, board.missionFailedReasonText);
        board.timeIsUpText = "The time is up";

        var menus = character.mainPauseManager.ingameMenuInfoList;
        menus.Add(new() { Name = log.menuPanelName, closeMenuIfGamePaused = true, closeMenuEvent = new() { { log.openOrCloseObjectiveMenu, false } } });
        menus.Add(new()
        {
            Name = "Objective Station System", closeMenuIfGamePaused = true, closeMenuEvent = new() { board.openOrCloseObjectiveStationMenuByButton }
        });
        return new("Missions")
        {
            new Canvas { Order = Order }, log.objectiveMenuGameObject.Audible(), asks, board.objectiveStationMenu.Audible(), board.missionAcceptedPanel,
            board.missionCompletePanel, board.missionFailedPanel
        };
    }

    /// <summary>Its name, what is to be done, why, and what it brings.</summary>
    static Label[] Told()
    {
        Label[] all =
        [
            Pieces.Words("", 36, Look.Titles, Look.Bone), Pieces.Words("", Look.TextSize, Look.Texts, Look.Bone),
            Pieces.Words("", Look.SmallSize, Look.Texts, Look.Ash), Pieces.Words("", Look.SmallSize, Look.Texts, Look.Ember),
        ];
        foreach (var label in all) label.Align = Align.TopLeft;
        return all;
    }

    static SceneObject Page(string title, Label[] told, Action<SceneObject> chosen, out SceneObject row, out Transform list, params SceneObject[] buttons)
    {
        SceneObject rows = new("Rows") { Pane.At(Align.Center, List, 60), new Column { Gap = Look.Gap } }, slot = row = Row(chosen);
        list = rows.Transform;
        var page = Pieces.Panel(title, Pane.At(Align.Center, Wide, High), Pieces.Heading(title));
        page.Add(Pieces.ScrollList("List", new()
        {
            AnchorMin = Vector2.Zero, AnchorMax = new(0, 1), Pivot = new(0, .5f), Size = new(List, -220), AnchoredPosition = new(Look.Margin, -20)
        }, rows));
        page.Add(new SceneObject("Told")
        {
            Pane.Fill(List + Look.Margin * 2, 130, Look.Margin, 130), new Column { Gap = 18 },
            told.Select(label => new SceneObject("Words") { new Pane(), label })
        });
        SceneObject foot = new("Foot") { Pane.At(Align.BottomRight, Look.Margin, 36, 620, Look.RowHeight + 8), new Row { Gap = 16, Align = Align.Right } };
        foreach (var button in buttons)
        {
            button.Get<Pane>().Size = new(260, Look.RowHeight + 8);
            button.Add(new FaintWords { button = button.Get<Button>(), words = button.GetBelow<Label>(inactiveToo: true) });
            foot.Add(button);
        }
        page.Add(foot);
        page.Add(Pieces.BackHint("Back", Pane.At(Align.TopRight, Look.Margin, 44, 300, 44)));
        page.Add(slot);
        page.Add(new CanvasGroup());
        page.Add(new FadesIn());
        page.Active = false;
        return page;
    }

    /// <summary>Copied for every mission.</summary>
    static SceneObject Row(Action<SceneObject> chosen)
    {
        var row = Pieces.Button("", null);
        row.Get<Button>().Clicked = new() { { chosen, row } };
        SceneObject mark = new("Mark")
        {
            Pane.Fill(2, 2, 2, 2), new Image { Color = Look.Ember, Radius = Look.Radius, Line = 2, TakesPointer = false }
        };
        row.Add(new objectiveMenuIconElement
        {
            objectiveNameText = row.GetBelow<Label>(inactiveToo: true), selectedObjectiveIcon = mark, objectiveCompleteText = State("Done", Look.Ash),
            objectiveAcceptedText = State("Begun", Look.Ember)
        });
        row.Add(mark);
        Image sign = new() { Color = Look.Ember, TakesPointer = false };
        row.Add(new SceneObject("Sign") { Pane.At(Align.Right, 150, 0, 28, 28), sign });
        row.Add(new RowsSign { row = row.Get<objectiveMenuIconElement>(), sign = sign });
        row.Active = false;
        return row;

        SceneObject State(string text, Color color)
        {
            Label label = Pieces.Words(text, Look.SmallSize, Look.Texts, color);
            label.Align = Align.Right;
            SceneObject state = new(text) { Pane.At(Align.Right, Look.RowIndent, 0, 160, Look.RowHeight), label };
            state.Active = false;
            row.Add(state);
            return state;
        }
    }
}

/// <summary>All that was done for a mission is lost with it, so he is asked.</summary>
public class GivingUp : Behaviour
{
    public objectiveLogSystem log;
    public Confirmation question;

    public void Ask()
    {
        if (log.cancelObjectiveButtonImage.Color == log.buttonUsable)
            question.Ask("Give up?", "Whatever you have done for it is lost then.", "Give it up", "Go on with it", log.cancelObjective);
    }

    protected override void OnDisable() => question.Close();
}

/// <summary>What its marks look like out there.</summary>
public class RowsSign : Behaviour
{
    public objectiveMenuIconElement row;
    public Image sign;

    protected override void OnFrame()
    {
        sign.Texture = ScreenMarks.SignOf(row.missionID);
        sign.Enabled = sign.Texture != null;
    }
}
