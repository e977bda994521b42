/*
 * Asks a yes-or-no question about a player and calls one of two event lists with the answer.
 * Trigger contacts go through checkTriggerInfo to Enter or Leave, which keep currentPlayer in step
 * with the objects inside. Enter registers this condition with the player's QorvelConditionSystem,
 * which then asks back through checkIfConditionComplete, or it starts the AskAgain routine.
 * Subclasses supply checkConditionResult; those that want the routine to report anything also
 * override checkConditionOnUpdateState, which does nothing here.
 */
namespace Qorvel;

/// <summary>Base of what has to hold before something may happen: asks about the player who is in its trigger, or about the main player.</summary>
public abstract class QorvelConditionInfo : Behaviour
{
    public bool conditionCheckEnabled;
    public bool searchPlayerOnSceneIfNotAssigned;
    public int layermaskToCheck;
    /// <summary>
    /// Off, entering still registers this condition and can call the enter event, but neither the
    /// first question nor the routine starts.
    /// </summary>
    public bool checkConditionCompleteOnTriggerEnterEnabled = true;
    /// <summary>Asks again at every physics step while the player is inside.</summary>
    public bool checkConditionOnCoroutine;
    public bool stopCoroutineOnConditionComplete;
    public bool stopCoroutineOnConditionNotComplete;
    public EventList eventOnConditionComplete = new();
    public EventList eventOnConditionNotComplete = new();
    public bool useEventOnTriggerEnter;
    public EventList eventOnTriggerEnter = new();
    public bool useEventOnTriggerExit;
    public EventList eventOnTriggerExit = new();
    public bool showDebugPrint;
    public bool checkConditionPaused;
    public SceneObject currentPlayer;

    /// <summary>
    /// Oldest entry first, each object at most once; Leave picks the next current player from the
    /// end.
    /// </summary>
    readonly List<SceneObject> inside = [];
    Routine conditionCoroutine;
    /// <summary>
    /// Lets AskAgain end by itself when an answer given inside its own step calls
    /// stopUpdateCoroutine.
    /// </summary>
    bool asksAgain;

    protected override void OnTriggerEnter(Collider other) => checkTriggerInfo(other, true);
    protected override void OnTriggerExit(Collider other) => checkTriggerInfo(other, false);

    /// <summary>Whether it holds for the present player.</summary>
    protected abstract bool checkConditionResult();

    protected virtual bool CanBeAsked => checkIfPlayerAssigned();

    /// <summary>One of the repeated questions.</summary>
    protected virtual void checkConditionOnUpdateState() { }

    /// <summary>
    /// Enter, Leave and findPlayerOnScene come through here instead of setting the field, because
    /// carriedWeaponCondition overrides it to forget the former player's result.
    /// </summary>
    public virtual void setCurrentPlayer(SceneObject newPlayer) => currentPlayer = newPlayer;

    public void checkIfConditionComplete() => checkIfConditionCompleteAndReturnResult();

    /// <summary>
    /// False means either that the condition fails or that it could not be asked; only in the first
    /// case are events called.
    /// </summary>
    public virtual bool checkIfConditionCompleteAndReturnResult()
    {
        if (!CanBeAsked) return false;

        bool result = checkConditionResult();
        setConditionResult(result);
        return result;
    }

    /// <summary>Tells once more how things stand, for whoever stands here already.</summary>
    public virtual void refreshConditionResult() => checkIfConditionComplete();

    public void findPlayerOnScene()
    {
        if (searchPlayerOnSceneIfNotAssigned) setCurrentPlayer(Qorvel_Utils.findMainPlayerOnScene());
    }

    public bool checkIfPlayerAssigned()
    {
        if (currentPlayer == null) findPlayerOnScene();
        if (currentPlayer != null) return true;

        Log.Warning(
            "WARNING: no player controller has been assigned to the mission. Make sure to use a trigger to activate the mission or assign the player manually");
        return false;
    }

    public void setConditionResult(bool result)
    {
        Log.If(showDebugPrint, $"Condition result: {result}");

        (result ? eventOnConditionComplete : eventOnConditionNotComplete).Call();
        // Comes after the events and looks only at the flag that belongs to this result: a failure
        // leaves the routine running unless stopCoroutineOnConditionNotComplete is set.
        if (checkConditionOnCoroutine && (result ? stopCoroutineOnConditionComplete : stopCoroutineOnConditionNotComplete)) stopUpdateCoroutine();
    }

    public void stopUpdateCoroutine()
    {
        asksAgain = false;
        StopRoutine(ref conditionCoroutine);
    }

    public void setCheckConditionPausedState(bool state) => checkConditionPaused = state;

    public void checkTriggerInfo(Collider col, bool isEnter)
    {
        if (col is null || !conditionCheckEnabled || checkConditionPaused || !Layers.Has(layermaskToCheck, col.SceneObject.Layer)) return;

        // Removing first keeps an object that enters again from being listed twice, and moves it
        // to the newest place.
        inside.Remove(col.SceneObject);
        if (isEnter)
        {
            inside.Add(col.SceneObject);
            Enter(col.SceneObject);
        }
        else if (col.SceneObject == currentPlayer) Leave();
    }

    void Enter(SceneObject player)
    {
        setCurrentPlayer(player);
        if (player.Get<playerComponentsManager>()?.mainQorvelConditionSystem is not { } asked || asked == null) return;

        // Must come before the question, since asked passes that on to whichever condition it
        // holds.
        asked.setCurrentQorvelConditionInfo(this);
        if (checkConditionCompleteOnTriggerEnterEnabled)
        {
            if (checkConditionOnCoroutine) StartRoutine(ref conditionCoroutine, AskAgain());
            else asked.checkIfConditionComplete();
        }
        if (useEventOnTriggerEnter) eventOnTriggerEnter.Call();
    }

    void Leave()
    {
        // another player may still be here
        setCurrentPlayer(inside.FindLast(player => player != null));
        // If A is inside and B enters and leaves, A is current again, so nothing is stopped and no
        // exit event is called.
        if (currentPlayer != null) return;

        stopUpdateCoroutine();
        if (useEventOnTriggerExit) eventOnTriggerExit.Call();
    }

    IEnumerator<Wait> AskAgain()
    {
        // whoever was destroyed in here never left
        for (asksAgain = true; asksAgain && currentPlayer != null;)
        {
            checkConditionOnUpdateState();
            yield return Wait.PhysicsStep;
        }
    }
}
