namespace Qorvel;

/// <summary>Does something for each action of the scene's table that is used: for a character, or for what it drives.</summary>
public abstract class ActionCaller : Behaviour
{
    /// <summary>Asked in this order, and each action in the order of its group.</summary>
    public List<multiAxes> multiAxesList = [];
    public inputManager input;
    public bool showDebugActions;

    private protected virtual bool IsOn(multiAxes group) => group.currentlyActive;
    private protected abstract bool IsUsed(multiAxes group, Axes action);

    private protected bool LocateInput()
    {
        if (input != null) return true;

        input = inputManager.Instance ?? Scenes.Find<inputManager>();
        input?.getComponentInstanceOnApplicationPlaying();
        return input != null;
    }

    private protected void CallActions(bool onlyThoseForPauses)
    {
        // by place, since an action may change the lists
        for (int i = 0; i < multiAxesList.Count; i++)
        {
            var group = multiAxesList[i];
            if (!IsOn(group)) continue;

            for (int k = 0; k < group.axes.Count; k++)
            {
                var action = group.axes[k];
                if (!action.actionEnabled || onlyThoseForPauses && !action.canBeUsedOnPausedGame || !IsUsed(group, action)) continue;

                if (showDebugActions) Log.Info(action.Name);
                action.buttonEvent.Call();
            }
        }
    }

    /// <summary>Notes the keys that the actions have now, for hints.</summary>
    private protected void NoteKeys()
    {
        foreach (var group in multiAxesList)
            if (TableActions(group) is var known)
                foreach (var action in group.axes)
                    if (action.axesStringIndex >= 0 && action.axesStringIndex < known.Count) action.keyButton = known[action.axesStringIndex].keyButton;
    }

    // for whoever puts the groups together

    public void addNewAxes() => multiAxesList.Add(new());

    public void addNewAction(int multiAxesIndex) => multiAxesList.ElementAtOrDefault(multiAxesIndex)?.axes.Add(new());

    /// <summary>Names an action as the scene's table does.</summary>
    public void setAxesActionName(int multiAxesIndex, int axesIndex)
    {
        if (!LocateInput() || multiAxesList.ElementAtOrDefault(multiAxesIndex) is not { } group || group.axes.ElementAtOrDefault(axesIndex) is not { } action)
            return;

        var known = TableActions(group);
        if (action.axesStringIndex >= 0 && action.axesStringIndex < known.Count) action.actionName = known[action.axesStringIndex].Name;
        else
            Log.Warning("WARNING: Action no properly configured, make sure the Multi Axes exist on the Input Manager and inside of it,"
                + "there is an action configured for this current element");
    }

    /// <summary>Finds the groups in the scene's table again, by their names.</summary>
    public void updateMultiAxesList()
    {
        if (!LocateInput()) return;

        foreach (var group in multiAxesList)
        {
            Tie(ref group.multiAxesStringIndex, input.multiAxesList.FindLastIndex(g => g.axesName == group.axesName), "Multi axes", group.axesName);
        }
    }

    /// <summary>Finds the actions of a group again, by their names.</summary>
    public void updateAxesList(int multiAxesIndex)
    {
        if (!LocateInput() || multiAxesList.ElementAtOrDefault(multiAxesIndex) is not { } group) return;

        var known = TableActions(group);
        foreach (var action in group.axes)
        {
            Tie(ref action.axesStringIndex, known.FindLastIndex(a => a.Name == action.Name), "Action", action.Name);
        }
    }

    /// <summary>Gives a group all actions that the scene's table has for it.</summary>
    public void setAllAxesList(int multiAxesIndex)
    {
        if (input == null || multiAxesList.ElementAtOrDefault(multiAxesIndex) is not { } group) return;

        group.axes = [.. TableActions(group).Select((action, index) => new Axes { actionName = action.Name, Name = action.Name, axesStringIndex = index })];
    }

    public void setMultiAxesEnabledState(bool state)
    {
        foreach (var group in multiAxesList) group.currentlyActive = state;
    }

    public void setAllActionsEnabledState(int multiAxesIndex, bool state)
    {
        foreach (var action in multiAxesList.ElementAtOrDefault(multiAxesIndex)?.axes ?? []) action.actionEnabled = state;
    }

    List<inputManager.Axes> TableActions(multiAxes group) =>
        input != null && group.multiAxesStringIndex >= 0 && group.multiAxesStringIndex < input.multiAxesList.Count
            ? input.multiAxesList[group.multiAxesStringIndex].axes : [];

    static void Tie(ref int index, int found, string what, string name)
    {
        if (found < 0)
            Log.Warning($"WARNING: {what} called {name?.ToUpperInvariant()} hasn't been found, make sure to configure {(what == "Action" ? "an" : "a")} "
                + $"{what.ToLowerInvariant()} with that name in the main input manager");
        else Log.Info($"{name.ToUpperInvariant()} {(index == found ? "keeps the same" : "updated with")} index {found}");
        index = found;
    }

    /// <summary>Actions that are switched on and off together.</summary>
    public class multiAxes
    {
        public string axesName;
        public List<Axes> axes = [];
        public bool currentlyActive = true;
        public bool canUseInputOnPlayerPaused;
        public bool ignoreCheckInputActive;
        public SceneObject screenActionsGameObject;
        /// <summary>Place of the group with this name in the scene's table.</summary>
        public int multiAxesStringIndex;
    }

    /// <summary>What happens when a key or button of the scene's table is used.</summary>
    public class Axes
    {
        public string actionName = "New Action";
        public string Name;
        public bool actionEnabled = true;
        public bool canBeUsedOnPausedGame;
        public inputManager.buttonType buttonPressType;
        public EventList buttonEvent = new();
        public bool showInControlsMenu;
        /// <summary>The name of its key, for that menu.</summary>
        public string keyButton;
        /// <summary>Place of the action with this name in its group of the scene's table.</summary>
        public int axesStringIndex;
    }
}
