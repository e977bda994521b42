namespace Qorvel;

/// <summary>Shows an action's key in the menu that changes keys.</summary>
public class editButtonInput : Behaviour
{
    public Label actionNameText;
    public Label actionKeyText;

    [RunTime] public string keyboardActionKey = "", gamepadActionKey = "";
    /// <summary>Places of the action's group in the table, and of the action in its group.</summary>
    [RunTime] public int multiAxesIndex, axesIndex;
    [RunTime] public bool editButtonInputActive;
}
