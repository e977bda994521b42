/*
 * Keeps a count against numberOfTasks and calls an event when the count gets there. Plain counting
 * goes through increaseMultipleTaskCounter, whatever the sign; named tasks mark their entry in
 * taskInfoList first and then count one through the same method. Once taskComplete is set, further
 * counting is ignored, unless undoing is allowed or the count resets itself. The methods for named
 * tasks set numberOfTasks to the length of the list, over any value given by hand.
 */
namespace Qorvel;

/// <summary>Counts what has been done, and tells when it is enough.</summary>
public class taskCounterSystem : Behaviour
{
    public bool taskCounterEnabled = true;
    public int numberOfTasks;
    public bool resetCounterOnTaskComplete;
    /// <summary>Tasks that count once each, by their names.</summary>
    [Kept] public List<taskInfo> taskInfoList = [];
    public bool makeTasksInOrderEnabled, resetTaskCounterOnIncorrectOrder;
    public EventList eventOnTaskCounterComplete = new();
    /// <summary>What is taken back from a finished count opens it again.</summary>
    public bool checkIfUndoTaskComplete;
    public EventList eventOnUndoTaskComplete = new();
    public bool showDebugPrint;

    [RunTime, Kept] public int currentTaskCounter;
    [RunTime, Kept] public bool taskComplete;

    public class taskInfo
    {
        public string taskName = "";

        [RunTime, Kept] public bool taskComplete;
    }

    public void increaseTaskCounter() => increaseMultipleTaskCounter(1);
    public void decreaseTaskCounter() => increaseMultipleTaskCounter(-1);
    public void decreaseMultipleTaskCounter(int amount) => increaseMultipleTaskCounter(-amount);
    /// <summary>
    /// Adds the whole number, not what is left: from 2 of 5 the count goes to 7, and an undo then
    /// needs three steps back.
    /// </summary>
    public void completeTaskCounter() => increaseMultipleTaskCounter(numberOfTasks);

    public void increaseMultipleTaskCounter(int amount)
    {
        if (!taskCounterEnabled || taskComplete && !(checkIfUndoTaskComplete && amount < 0)) return;

        Log.If(showDebugPrint, amount < 1 ? $"Decreasing Task Counter In {-amount}" : $"Increasing Task Counter In {amount}");
        currentTaskCounter = Math.Max(0, currentTaskCounter + amount);
        if (taskComplete)
        {
            if (currentTaskCounter >= numberOfTasks) return;

            taskComplete = false;
            eventOnUndoTaskComplete.Call();
        }
        else if (currentTaskCounter >= numberOfTasks)
        {
            taskComplete = true;
            eventOnTaskCounterComplete.Call();
            Log.If(showDebugPrint, "Task Complete");
            if (!resetCounterOnTaskComplete) return;

            // Comes after the event, so its listeners still find the full count and taskComplete
            // set.
            resetTaskCounterAndDisableTaskComplete();
            foreach (var task in taskInfoList) task.taskComplete = false;
        }
    }

    public void addTaskCompleteState(string taskName)
    {
        numberOfTasks = taskInfoList.Count;
        // Takes the first open entry of that name, so a name listed twice can count twice.
        int index = taskInfoList.FindIndex(task => !task.taskComplete && task.taskName == taskName);
        if (index < 0) return;
        // In order, the count equals the index of the next open task: with A of A, B, C done, B at
        // index 1 passes and C at 2 is refused.
        if (makeTasksInOrderEnabled && index != currentTaskCounter)
        {
            if (resetTaskCounterOnIncorrectOrder) resetTasksListCompleteState();
            return;
        }

        // Marked before counting, because the last task may reset the marks, and one set
        // afterwards would outlive the reset.
        taskInfoList[index].taskComplete = true;
        increaseTaskCounter();
    }

    public void removeTaskCompleteState(string taskName)
    {
        numberOfTasks = taskInfoList.Count;
        if (taskInfoList.Find(task => task.taskComplete && task.taskName == taskName) is not { } undone) return;

        undone.taskComplete = false;
        decreaseTaskCounter();
    }

    public void resetTasksListCompleteState()
    {
        numberOfTasks = taskInfoList.Count;
        foreach (var task in taskInfoList) task.taskComplete = false;
        resetTaskCounter();
    }

    /// <summary>
    /// Leaves taskComplete as it is, so a finished counter stays closed to increases.
    /// </summary>
    public void resetTaskCounter() => currentTaskCounter = 0;
    public void setTaskCompleteState(bool state) => taskComplete = state;
    public void resetTaskCounterAndDisableTaskComplete() => (currentTaskCounter, taskComplete) = (0, false);
    public void setTaskCounterEnabledState(bool state) => taskCounterEnabled = state;
}
