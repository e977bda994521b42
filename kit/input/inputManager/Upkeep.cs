using System.Text;

namespace Qorvel;

/// <summary>Changes to the table itself, and a text that shows all of it.</summary>
public partial class inputManager
{
    public KeyCode actionKeyToFilter;
    public joystickButtons joystickButtonToFilter;
    [RunTime] public List<string> currentInputActionList = [];

    // characters know groups and actions by their places, so they have to be tied again after each of these

    public void addNewAxesList() => multiAxesList.Add(new() { axesName = "New Axes List" });
    public void addNewAxe(int axeListIndex) =>
        multiAxesList.ElementAtOrDefault(axeListIndex)?.axes.Add(new() { Name = "New Action", joystickButton = joystickButtons.None });

    public void removeAxesList(int multiAxesIndex)
    {
        if (multiAxesIndex < 0 || multiAxesIndex >= multiAxesList.Count) return;

        Log.Info($"IMPORTANT: Multi Axes List {multiAxesList[multiAxesIndex].axesName.ToUpperInvariant()} has been removed.\n"
            + " Make sure to update the axes list in the Player Input Manager inspector of the main player");
        multiAxesList.RemoveAt(multiAxesIndex);
    }

    public void removeAxesElement(int multiAxesIndex, int axesIndex)
    {
        if (multiAxesIndex < 0 || multiAxesIndex >= multiAxesList.Count || axesIndex < 0 || axesIndex >= multiAxesList[multiAxesIndex].axes.Count) return;

        Log.Info($"IMPORTANT: Axes elements in the group of actions called {multiAxesList[multiAxesIndex].axesName} has changed.\n"
            + " Make sure to update the axes list in the Player Input Manager inspector of the main player");
        multiAxesList[multiAxesIndex].axes.RemoveAt(axesIndex);
    }

    public void removeTouchPanel(int touchPanelIndex)
    {
        if (touchButtonsInfoList.ElementAtOrDefault(touchPanelIndex) is not { } removed) return;

        touchButtonsInfoList.RemoveAt(touchPanelIndex);
        Log.Info($"Touch panel  {removed.Name} removed. Updating all touch panel list\n\n");
        foreach (var action in TouchActions)
        {
            if (action.touchButtonPanelIndex == touchPanelIndex + 1)
            {
                (action.touchButtonPanelIndex, action.touchButtonIndex) = (0, 0);
                Log.Info(
                    $"The touch panel and button assigned to the action {action.Name} has been removed, make sure to set a new touch button for that action");
            }
            else if (action.touchButtonPanelIndex > touchPanelIndex + 1)
                Log.Info($"{action.Name.ToUpperInvariant()} action updated with touch panel index {--action.touchButtonPanelIndex}");
        }
    }

    public void removeTouchButton(int touchPanelIndex, int touchButtonIndex)
    {
        var panel = touchButtonsInfoList.ElementAtOrDefault(touchPanelIndex);
        if (panel?.touchButtonList.ElementAtOrDefault(touchButtonIndex) is not { } removed) return;

        panel.touchButtonList.RemoveAt(touchButtonIndex);
        Log.Info($"Touch button  {removed.Name} removed. Updating {panel.Name} touch panel list\n\n");
        foreach (var action in TouchActions)
        {
            if (action.touchButtonPanelIndex != touchPanelIndex + 1) continue;

            if (action.touchButtonIndex == touchButtonIndex)
            {
                (action.touchButtonPanelIndex, action.touchButtonIndex) = (0, 0);
                Log.Info($"The touch button assigned to the action {action.Name} has been removed, make sure to set a new touch button for that action");
            }
            else if (action.touchButtonIndex > touchButtonIndex)
                Log.Info($"{action.Name.ToUpperInvariant()} action updated with touch button index {--action.touchButtonIndex}");
        }
    }

    public void showCurrentInputActionListByKeyFilter() => ListActions(action => action.key == actionKeyToFilter, action => action.Name);
    public void showCurrentInputActionListByJoystickFilter() => ListActions(action => action.joystickButton == joystickButtonToFilter, action => action.Name);

    public void showCurrentInputActionList(bool showOnlyKeys, bool showOnlyJoystick) => ListActions(null, action =>
        showOnlyKeys ? action.key.ToString()
        : showOnlyJoystick ? action.joystickButton.ToString()
        : $"{action.Name}  ------>  {action.key.ToString().ToUpperInvariant()}  ------>  {action.joystickButton.ToString().ToUpperInvariant()} ");

    public void clearInputActionListText() => currentInputActionList.Clear();

    IEnumerable<Axes> TouchActions => multiAxesList.SelectMany(group => group.axes).Where(action => action.touchButtonPanelIndex > 0);

    /// <summary>A block for each group and a line for each action; with a filter, only what passes it.</summary>
    void ListActions(Predicate<Axes> filter, Func<Axes, string> line)
    {
        currentInputActionList.Clear();
        currentInputActionList.Add($"TOTAL INPUT LIST AMOUNT: {multiAxesList.Count}\n\n\n");
        int listed = 0, found = 0;
        foreach (var group in multiAxesList)
        {
            listed += group.axes.Count;
            var shown = filter is null ? group.axes : group.axes.FindAll(filter);
            found += shown.Count;
            if (filter is not null && shown.Count == 0) continue;

            StringBuilder block = new($"{group.axesName.ToUpperInvariant()}\n");
            foreach (var action in shown) block.Append($"     -{line(action)}\n");
            currentInputActionList.Add($"{block}\n\n");
        }
        if (filter is not null) currentInputActionList.Add(found > 0 ? $"\n\n TOTAL ACTIONS FOUND: {found}\n\n" : "\n\n NO ACTIONS FOUND\n\n");
        currentInputActionList.Add($"\n\nTOTAL ACTIONS AMOUNT: {listed}\n\n");
    }
}
