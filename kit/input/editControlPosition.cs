namespace Qorvel;

/// <summary>Lets players put the touch buttons where their fingers are, and keeps the places in a file.</summary>
public class editControlPosition : Behaviour
{
    /// <summary>Once, when the scene begins.</summary>
    public bool loadButtonsPositionEnabled = true;
    public inputManager input;
    public gameManager mainGameManager;

    /// <summary>Each list has the same button at the same place.</summary>
    [RunTime] public List<Pane> buttons = [];
    [RunTime] public List<touchButtonListener> touchButtonList = [];
    [RunTime] public List<Vector2> buttonPosDefault = [], buttonsPos = [];

    bool enableButtonEdit;
    Pane buttonToMove;
    int heldBy;
    Vector3 fromFinger;

    protected override void OnFrame()
    {
        if (!enableButtonEdit) return;

        foreach (var touch in Input.Touches) Follow(touch);
        if (!touchJoystick.checkTouchPlatform()) Follow(Input.MouseTouch);
    }

    /// <summary>Puts the buttons where the player has left them; to be called when the scene begins.</summary>
    public void getTouchButtons()
    {
        if (!FindManagers() || !mainGameManager.isLoadGameEnabled()) return;

        getTouchButtonsComponents();
        if (loadButtonsPositionEnabled) Load();
        loadButtonsPositionEnabled = false;
        Remember();
    }

    /// <summary>Begins the change, or ends it and stores the places.</summary>
    public void activateEdit()
    {
        if (!FindManagers()) return;

        enableButtonEdit = !enableButtonEdit;
        buttonToMove = null;
        if (enableButtonEdit)
        {
            if (buttons.Count == 0) getTouchButtonsComponents();
            Remember();
            changeButtonsState(false);
        }
        else
        {
            Remember();
            Save();
        }
    }

    /// <summary>Gives up a change that was not ended.</summary>
    public void disableEdit()
    {
        if (!enableButtonEdit) return;

        enableButtonEdit = false;
        Put(buttonsPos);
    }

    public void changeToDefault()
    {
        Put(buttonPosDefault);
        Remember();
        Save();
    }

    /// <summary>Whether the buttons can be pressed.</summary>
    public void changeButtonsState(bool state)
    {
        foreach (var button in touchButtonList)
            if (button != null) button.Enabled = state;
    }

    public string getDataPath() =>
        (mainGameManager is { useRelativePath: true } ? "" : $"{UserFolders.Data}/") + $"{mainGameManager?.getTouchControlsPositionFolderName()}/";

    /// <summary>Two lists of pixels, one after the other: how far right, and how far up.</summary>
    public void Save()
    {
        if (HasPlace) Files.Write(FilePath, Stored());
    }

    public void Load()
    {
        if (!HasPlace) return;

        var (right, up) = Files.Read(FilePath, bytes =>
        {
            MemoryStream content = new(bytes);
            return (Records.Read<List<float>>(content), Records.Read<List<float>>(content));
        });
        if (right is null || up is null || right.Count != buttons.Count || up.Count != buttons.Count) return;

        // the window may have been larger then
        for (int i = 0; i < buttons.Count; i++) buttons[i].Transform.Position = new(Vector2.Clamp(new(right[i], up[i]), default, Screen.Size), 0);
    }

    /// <summary>Lists the touch buttons as they stand now, which are then their usual places.</summary>
    public void getTouchButtonsComponents()
    {
        buttons.Clear();
        touchButtonList.Clear();
        buttonPosDefault.Clear();
        if (!FindManagers()) return;

        foreach (var button in input.touchButtonList)
        {
            if (button == null || button.Get<Pane>() is not { } pane) continue;

            buttons.Add(pane);
            touchButtonList.Add(button);
            buttonPosDefault.Add(pane.AnchoredPosition);
        }
        Log.Info("Touch Buttons Components stored");
    }

    bool HasPlace => (mainGameManager ??= gameManager.Instance) != null;
    string FilePath => $"{getDataPath()}{mainGameManager.getTouchControlsPositionFileName()}.txt";

    bool FindManagers()
    {
        if (mainGameManager == null) mainGameManager = gameManager.Instance;
        if (input == null) input = inputManager.Instance;
        return mainGameManager != null && input != null;
    }

    void Follow(Touch touch)
    {
        if (touch.Phase == TouchPhase.Began && buttonToMove == null
            && buttons.Find(b => b.SceneObject.ActiveInScene && b.Contains(touch.Position)) is { } button)
        {
            buttonToMove = button;
            heldBy = touch.Finger;
            fromFinger = button.Transform.Position - new Vector3(touch.Position, 0);
        }
        if (buttonToMove == null || touch.Finger != heldBy) return;

        buttonToMove.Transform.Position = new Vector3(touch.Position, 0) + fromFinger;
        if (touch.Phase >= TouchPhase.Ended) buttonToMove = null;
    }

    void Remember() => buttonsPos = buttons.ConvertAll(b => b.AnchoredPosition);

    void Put(List<Vector2> places)
    {
        for (int i = 0; i < Math.Min(places.Count, buttons.Count); i++) buttons[i].AnchoredPosition = places[i];
    }

    ReadOnlyMemory<byte> Stored()
    {
        MemoryStream content = new();
        Records.Write(content, buttons.ConvertAll(b => b.Transform.Position.X));
        Records.Write(content, buttons.ConvertAll(b => b.Transform.Position.Y));
        return content.ToArray();
    }
}
