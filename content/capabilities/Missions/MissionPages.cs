namespace HollowHunt;

/// <summary>The player's own list of missions, and the one on a board.</summary>
static class MissionPages
{
    const int Order = 32;

    public static SceneObject Make(playerComponentsManager character)
    {
        var log = character.Add(new objectiveLogSystem
        {
            menuPanelName = "Missions", playerControllerGameObject = character.SceneObject, saveCurrentPlayerMissionsToSaveFile = true,
            checkMinLevelOnMissions = true, buttonUsable = Look.Bone.WithAlpha(.1f), buttonNotUsable = default,
        });
        Label[] told = Told();
        log.objectiveNameText = told[0];
        (log.objectiveDescriptionText, log.objectiveFullDescriptionText) = (told[1], told[2]);
        log.objectiveRewardsText = told[3];
        GivingUp givingUp = new() { log = log, question = Confirmation.Make() };
        SceneObject go = Page.Command("Begin", log.activeObjective), stop = Page.Command("Give up", givingUp.Ask);
        (log.activeObjectiveButtonImage, log.cancelObjectiveButtonImage) = (go.Get<Image>(), stop.Get<Image>());
        givingUp.commands = [go, stop];
        log.nothingInList = Page.Words(Pieces.Words(
            "Nobody has asked you for anything yet. Talk to people, and read what hangs on the boards.", Look.TextSize, Look.Texts, Look.Ash));
        log.objectiveSlotPrefab = Row(log.showObjectiveInformation);
        var own = Fill("Missions", told, out log.objectiveListContent, log.nothingInList, go, stop);
        own.LeadsOn = [go, stop];
        log.objectiveMenuGameObject = own.For(character);
        log.objectiveMenuGameObject.Add(log.objectiveSlotPrefab);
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
        var accept = Page.Command("Take it on", board.acceptMissionFromObjectiveStationPanel, leadsOn: true);
        board.acceptObjectiveButtonImage = accept.Get<Image>();
        board.objectiveSlotPrefab = Row(board.checkPressedMission);
        var errands = Fill("Missions", told, out board.objectiveListContent, null, accept);
        errands.LeadsOn = [accept];
        board.objectiveStationMenu = errands.For(character);
        board.objectiveStationMenu.Add(board.objectiveSlotPrefab);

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
        return new SceneObject("Missions")
        {
            new Canvas { Order = Order }, log.objectiveMenuGameObject.Audible(rustles: true), asks, board.objectiveStationMenu.Audible(rustles: true),
                board.missionAcceptedPanel,
            board.missionCompletePanel, board.missionFailedPanel
        }.SpokenBy("Missions");
    }

    /// <summary>Its name, what is to be done, why, and what it brings.</summary>
    static Label[] Told() =>
    [
        Page.Name(), Pieces.Words("", Look.TextSize, Look.Texts, Look.Bone), Pieces.Words("", Look.TextSize, Look.Texts, Look.Ash),
        Pieces.Words("", Look.TextSize, Look.Texts, Look.Flame),
    ];

    static Page Fill(string title, Label[] told, out Transform list, SceneObject nothing, params SceneObject[] commands)
    {
        SceneObject rows = new("Rows") { new Pane(), new Column { Gap = 4 } }, scrolls = Page.Scrolls(rows);
        list = rows.Transform;
        return new(title) { Choices = nothing == null ? [scrolls] : [nothing, scrolls], Chosen = [.. told.Select(Page.Words)], Commands = commands };
    }

    /// <summary>Copied for every mission.</summary>
    static SceneObject Row(Action<SceneObject> chosen)
    {
        Choice line = new(hasBelow: true);
        line.Press.Clicked = new() { { chosen, line.Line } };
        Image sign = new() { Color = Look.Ember, KeepsAspect = true, TakesPointer = false };
        objectiveMenuIconElement row = new()
        {
            objectiveNameText = line.Name, objectiveLocationText = line.Below, selectedObjectiveIcon = line.Mark,
            objectiveCompleteText = State("Done", Look.Ash),
            objectiveAcceptedText = State("Begun", Look.Ember)
        };
        line.Line.Add(new SceneObject("Sign") { new Pane { Size = new(28) }, sign });
        line.Line.Add(row.objectiveCompleteText);
        line.Line.Add(row.objectiveAcceptedText);
        line.Line.Add(row);
        line.Line.Add(new RowsSign { row = row, sign = sign });
        line.Line.Active = false;
        return line.Line;

        static SceneObject State(string text, Color color)
        {
            SceneObject state = new(text) { new Pane(), Pieces.Words(text, Look.SmallSize, Look.Texts, color) };
            state.Active = false;
            return state;
        }
    }
}

/// <summary>All that was done for a mission is lost with it, so he is asked.</summary>
public class GivingUp : Behaviour
{
    public objectiveLogSystem log;
    public Confirmation question;
    /// <summary>What can be done with a mission; only what does something with this one is shown.</summary>
    public List<SceneObject> commands = [];

    protected override void OnFrame() =>
        commands.ForEach(command => command.Active = !log.nothingInList.Active && command.Get<Image>().Color == log.buttonUsable);

    public void Ask() =>
        question.Ask("Give up?", "Whatever you have done for it will be lost.", "Give it up", "Go on with it", log.cancelObjective);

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
