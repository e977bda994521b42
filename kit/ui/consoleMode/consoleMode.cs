namespace Qorvel;

/// <summary>A player types what he wants to happen. Only what is on its list does.</summary>
public partial class consoleMode : Behaviour
{
    const string MenuName = "Console Mode";
    const int MostLines = 120;

    public bool consoleModeEnabled = true;
    /// <summary>Else whatever <see cref="commandInfo.isCheat"/> isn't on the list.</summary>
    public bool cheatsEnabled;
    /// <summary>Time stands still while it is open.</summary>
    public bool stopsTime = true;
    public List<commandInfo> commandInfoList = [];
    public SceneObject consoleWindow;
    /// <summary>The line that is being typed; those above it are copies.</summary>
    public Label currentConsoleCommandText;
    public Transform commandTextParent;
    public ScrollView commandListScrollRect;
    /// <summary>Stands there when nothing else does.</summary>
    public string firstLine = "";
    public string incorrectCommandMessage = "";
    /// <summary>The action that opens it, and closes it again before anything is typed.</summary>
    public string openingGroup, openingAction;
    public playerInputManager playerInput;
    public menuPause pauseManager;
    public playerController playerControllerManager;
    public bool showDebugPrint;

    [RunTime] public bool consoleOpened;
    [RunTime] public List<SceneObject> commandTextGameObjectList = [];
    /// <summary>Also told to whoever shows what could follow.</summary>
    [RunTime] public string currentTextWritten = "";

    int changedIn;
    bool isKeyDown;
    Routine scrollRectCoroutine;

    /// <summary>What can be typed here, in its order.</summary>
    public IEnumerable<commandInfo> Available => commandInfoList.Where(command => cheatsEnabled || !command.isCheat);

    protected override void OnStart() => consoleWindow?.Active = consoleOpened;

    protected override void OnFrame()
    {
        if (!consoleOpened) return;

        // the press that opened it has written something, too
        if (Time.FrameCount <= changedIn + 1) return;

        if (PressedAgain() && currentTextWritten == "") closeConsoleMode();
        else ReadKeys();
    }

    protected override void OnDisable() => openOrCloseConsoleMode(false);

    public void setConsoleModeEnabledState(bool state) => consoleModeEnabled = state;

    public void inputActivateConsoleMode()
    {
        // the press that closed it doesn't open it
        if (!consoleModeEnabled || changedIn == Time.FrameCount || pauseManager is { openOrClosePlayerOpenMenuByNamePaused: true }) return;
        if (consoleOpened || pauseManager?.MakeWayFor(MenuName) != false) openOrCloseConsoleMode(!consoleOpened);
    }

    public void closeConsoleMode() => openOrCloseConsoleMode(false);

    public void openOrCloseConsoleMode(bool state)
    {
        if (state == consoleOpened) return;

        consoleOpened = state;
        changedIn = Time.FrameCount;
        isKeyDown = true;
        currentTextWritten = "";
        resetAutocompleteParameters();
        consoleWindow?.Active = state;
        pauseManager?.ShowPage(MenuName, consoleWindow, state, blurs: false);
        playerInput?.setPlayerInputEnabledState(!state);
        if (stopsTime) pauseManager?.HoldTime(this, state);
        if (!state) return;

        ShowLine();
        if (commandTextGameObjectList.Count == 0) Tell(firstLine);
    }

    /// <summary>Writes a line above the one that is being typed.</summary>
    public void createNewCommandText(string commandContent)
    {
        if (string.IsNullOrEmpty(commandContent) || currentConsoleCommandText == null) return;

        if (commandTextGameObjectList.Count >= MostLines)
        {
            commandTextGameObjectList[0].Destroy();
            commandTextGameObjectList.RemoveAt(0);
        }
        var line = currentConsoleCommandText.SceneObject.Clone(commandTextParent);
        line.Get<Label>().Text = commandContent;
        commandTextGameObjectList.Add(line);
        currentConsoleCommandText.Transform.SiblingIndex = commandTextParent.ChildCount - 1;
        if (SceneObject.ActiveInScene) StartRoutine(ref scrollRectCoroutine, ShowLast());
    }

    /// <summary>Tells it in the player's language.</summary>
    public void Tell(string text) => createNewCommandText(Localization.UIElementsLocalizationManager.Say(text));

    /// <summary>Nothing is written, and nothing remembered.</summary>
    public void clearCommandList()
    {
        foreach (var line in commandTextGameObjectList) line.Destroy();
        commandTextGameObjectList.Clear();
        previousCommandList.Clear();
        previousCommandListIndex = 0;
    }

    public void showCommandList()
    {
        foreach (var command in Available) createNewCommandText($"{command.Shape}  -  {Localization.UIElementsLocalizationManager.Say(command.description)}");
    }

    bool PressedAgain()
    {
        bool was = isKeyDown;
        isKeyDown = playerInput != null && openingAction != null && playerInput.isKeyboardButtonPressed(openingGroup, openingAction);
        return isKeyDown && !was;
    }

    void ShowLine()
    {
        if (currentConsoleCommandText != null) currentConsoleCommandText.Text = "> " + currentTextWritten;
    }

    IEnumerator<Wait> ShowLast()
    {
        // laid out by the first or the second
        for (int i = 0; i < 3; i++)
        {
            yield return Wait.EndOfFrame;
            if (commandListScrollRect != null) commandListScrollRect.VerticalPosition = 0;
        }
    }

    public class commandInfo
    {
        public string Name;
        public string description = "";
        /// <summary>Changes what happens in the game.</summary>
        public bool isCheat;
        public string commandExecutedText = "", incorrectParametersText = "";
        public EventList eventToCall = new();
        /// <summary>Calls those below instead.</summary>
        public bool eventSendValues;
        public bool containsAmount, containsBool, containsName;
        /// <summary>More is taken for a slip of the finger.</summary>
        public int mostAmount = int.MaxValue;
        public EventList<float> eventToCallAmount = new();
        public EventList<bool> eventToCallBool = new();
        public EventList<string> eventToCallName = new();
        /// <summary>What can be named, so that it needn't be typed to its end.</summary>
        public Func<IEnumerable<string>> namesToComplete;

        internal bool TakesParameters => containsAmount || containsBool || containsName;
        /// <summary>"spawn ... 1"</summary>
        internal string Shape => Name + (containsName ? " ..." : "") + (containsBool ? " true/false" : "") + (containsAmount ? " 1" : "");
    }
}
