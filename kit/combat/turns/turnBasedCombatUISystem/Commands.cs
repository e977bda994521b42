namespace Qorvel;

/// <summary>What a fighter of the player's team can be told to do.</summary>
public partial class turnBasedCombatUISystem
{
    public List<commandCategoryInfo> commandCategoryInfoList = [];
    public bool useEventOnCommandUsed;
    public EventList<string> eventOnCommandUsed = new();
    public bool useEventOnNotEnoughStatOnCommnad;
    public EventList<string> eventOnNotEnoughStatOnCommnad = new();
    public SceneObject commandDescriptionGameObject;
    public Label commandDescriptionText;

    [RunTime] public commandInfo currentCommandInfo;
    [RunTime] public bool delayToActivateCommandActive, playingCommandActive;

    public void checkButtonPressed(SceneObject buttonObject) { }
    public void showCurrentCommandDescription(SceneObject buttonObject) { }
    public void disableCurrentCommandDescription() { }
    public void confirmCurrentCommand() { }
    public void cancelCurrentCommand() { }
    public void setCurrentCommandNameUsed(string commandName) { }
    public void stopCommandCoroutine() { }
    public void stopDelaytToActivateCommandCoroutine() { }

    public class commandCategoryInfo
    {
        public string Name = "";
        public List<commandInfo> commandInfoList = [];
    }

    public class commandInfo
    {
        public string Name = "";
        public bool isCommandEnabled = true;
        public bool selectTargetForCommand;
        /// <summary>Announced, and sent to the one who acts.</summary>
        public string commandName = "";
        public bool checkCharacterToReceiveOrdersComponent;
        public bool useRemoteEvent;
        public List<string> remoteEventNameList = [];
        public bool checkResetCharacterPositionAfterCommand;
        /// <summary>Seconds until the turn ends.</summary>
        public float commandDuration;
        public bool useDelayToActivateCommand;
        public float delayToActivateCommand;
        /// <summary>The main player goes to his target first.</summary>
        public bool useMatchPositionSystem;
        public float matchPositionOffset = 1;
        public SceneObject commandButton;
        public bool showConfirmationPanel;
        public SceneObject confirmationPanel;
        public bool checkRightOrLeftSideForConfirmationPanel;
        public Transform rightSideConfirmationPanel, leftSideConfirmationPanel;
        public bool useStatToUseAction;
        public string statNameToUseAction = "";
        public float statAmountToUseAction;
        public string messageOnNotEnoughStat = "";
        public bool showCommandInfoOnHover;
        public string commandInfoOnHover = "";
        public bool useEventsOnSelectCommand;
        public EventList eventOnSelectCommand = new();

        [RunTime] public Vector3 originalConfirmationPanelPosition;
    }
}
