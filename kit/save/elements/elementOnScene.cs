namespace Qorvel;

/// <summary>An object whose state is saved with its scene: whether it is there, where it is, and values that its other parts tell.</summary>
/// <remarks>It never hides or shows anything itself. What is bound to its events does.</remarks>
public class elementOnScene : Behaviour
{
    public bool saveElementEnabled = true;
    public int elementScene, elementID;
    public bool elementActiveState = true;
    public bool savePositionValues, saveRotationValues;
    public bool useCustomTransform;
    /// <summary>Saved and moved instead of the element itself.</summary>
    public Transform customTransform;
    /// <summary>From which template it is made again when it came while playing; -1 for none.</summary>
    public int elementPrefabID = -1;
    public bool useElementPrefabID;

    public bool useStats;
    /// <summary>Seconds from a load until the values are passed on.</summary>
    public float loadStatsDelay;
    public List<statInfo> statInfoList = [];

    public bool useEventOnObjectActive;
    public EventList eventOnObjectActive = new();
    public bool useEventOnObjectInactive = true;
    public EventList eventOnObjectInactive = new();
    public bool useDelayForEvent;
    public float delayForEvent;
    public bool useEventObjectObjectActiveWithoutDelay;
    public EventList eventObjectObjectActiveWithoutDelay = new();
    public bool useEventObjectObjectInactiveWithoutDelay;
    public EventList eventObjectObjectInactiveWithoutDelay = new();
    public bool showDebugPrint;

    /// <summary>It stood in the scene from the beginning.</summary>
    [RunTime] public bool objectOriginallyOnScene;
    [RunTime] public Vector3 newPosition, newRotation;
    [RunTime] public string currentStatNameToCheck;

    readonly List<(float Seconds, Action Step)> waiting = [];

    Transform Place => useCustomTransform && customTransform != null ? customTransform : Transform;

    protected override void OnStart()
    {
        foreach (var (seconds, step) in waiting) StartRoutine(After(seconds, step));
        waiting.Clear();
    }

    public void setElementActiveState(bool state)
    {
        elementActiveState = state;
        Log.If(showDebugPrint, $"SETTING ELEMENT STATE ON {Name} as {state}");
    }

    public void setElementScene(int newValue) => elementScene = newValue;
    public void setElementID(int newValue) => elementID = newValue;
    public void setElementPrefabIDValue(int newValue) => elementPrefabID = newValue;
    public void setUseElementPrefabIDState(bool state) => useElementPrefabID = state;
    public void setSaveElementEnabledState(bool state) => saveElementEnabled = state;
    public bool isSaveElementEnabled() => saveElementEnabled;
    public void setObjectOriginallyOnSceneState(bool state) => objectOriginallyOnScene = state;
    public void setNewPositionValues(float x, float y, float z) => newPosition = new(x, y, z);
    public void setNewRotationValues(float x, float y, float z) => newRotation = new(x, y, z);
    public void setUseEventOnObjectActiveState(bool state) => useEventOnObjectActive = state;
    public void setUseEventOnObjectInactive(bool state) => useEventOnObjectInactive = state;
    public Vector3 getElementPosition() => Place.Position;
    public Vector3 getElementRotation() => Place.Angles;

    /// <summary>It was taken, broken or put back while playing.</summary>
    public void setElementActiveStateToMainElementOnSceneManager(bool state)
    {
        if (!saveElementEnabled || Qorvel_Utils.Manager<elementOnSceneManager>() is not { } manager) return;

        setElementActiveState(state);
        if (manager.IsOriginal(this)) manager.setTemporalElementActiveState(elementID, elementScene, state);
        else if (!state)
        {
            // what came while playing and is gone again needs no memory
            manager.removeElementFromSceneList(this);
            saveElementEnabled = false;
            this.Destroy();
        }
    }

    /// <summary>It came while playing.</summary>
    public void setNewInstantiatedElementOnSceneManagerIngame()
    {
        if (!saveElementEnabled) return;

        useElementPrefabID = true;
        setNewInstantiatedElementOnSceneManagerIngameWithInfo();
    }

    /// <summary>It came while playing, and its template is found by its name.</summary>
    public void setNewInstantiatedElementOnSceneManagerIngameWithInfo() => Qorvel_Utils.Manager<elementOnSceneManager>()?.AddSpawned(this);

    public void setCurrentStatNameToSave(string statName) => currentStatNameToCheck = statName;

    public void setCurrentFloatValueToSave(float newValue)
    {
        if (AskedStat is { } stat) stat.currentFloatValue = newValue;
    }

    public void setCurrentBoolValueToSave(bool newValue)
    {
        if (AskedStat is { } stat) stat.currentBoolState = newValue;
    }

    /// <summary>Asks whoever holds the values for them.</summary>
    public virtual void checkEventOnStatsSave()
    {
        if (!saveElementEnabled || !useStats) return;

        foreach (var stat in statInfoList)
        {
            currentStatNameToCheck = stat.Name;
            (stat.statIsAmount ? stat.eventToGetFloatStat : stat.eventToGetBoolStat).Call();
        }
    }

    public void checkStatsStateOnLoad()
    {
        if (saveElementEnabled && useStats) Later(loadStatsDelay, setStatsOnLoad);
    }

    /// <summary>Passes the values on to whoever holds them.</summary>
    public virtual void setStatsOnLoad()
    {
        if (!saveElementEnabled || !useStats || !elementActiveState) return;

        Log.If(showDebugPrint, $"SETTING STATS INFO ON {Name}");
        foreach (var stat in statInfoList)
        {
            if (stat.statIsAmount) stat.eventToInitializeFloatStat.Call(stat.currentFloatValue);
            else stat.eventToInitializeBoolStat.Call(stat.currentBoolState);
        }
    }

    /// <summary>Takes the values of another element, which went with its scene.</summary>
    public void setStatsSearchingByInfo(int currentElementScene, int currentElementID) =>
        Qorvel_Utils.Manager<elementOnSceneManager>()?.setStatsSearchingByInfo(currentElementScene, currentElementID, this);

    /// <summary>Its state was loaded.</summary>
    public void checkStateOnLoad()
    {
        if (!saveElementEnabled) return;

        Later(useDelayForEvent ? delayForEvent : 0, activateStateOnLoad);
        checkActivateStateOnLoadWithoutDelay();
    }

    public virtual void activateStateOnLoad()
    {
        if (!saveElementEnabled) return;

        if (!elementActiveState)
        {
            if (useEventOnObjectInactive) eventOnObjectInactive.Call();
            return;
        }

        if (useEventOnObjectActive) eventOnObjectActive.Call();
        if (savePositionValues) Place.Position = newPosition;
        if (saveRotationValues) Place.Angles = newRotation;
    }

    public void checkActivateStateOnLoadWithoutDelay()
    {
        if (!saveElementEnabled) return;

        if (elementActiveState && useEventObjectObjectActiveWithoutDelay) eventObjectObjectActiveWithoutDelay.Call();
        if (!elementActiveState && useEventObjectObjectInactiveWithoutDelay) eventObjectObjectInactiveWithoutDelay.Call();
    }

    statInfo AskedStat => saveElementEnabled && useStats ? statInfoList.Find(stat => stat.Name == currentStatNameToCheck) : null;

    /// <summary>A scene loads its game before all its objects have woken.</summary>
    void Later(float seconds, Action step)
    {
        if (seconds <= 0) step();
        else if (ActiveAndEnabled) StartRoutine(After(seconds, step));
        else waiting.Add((seconds, step));
    }

    static IEnumerator<Wait> After(float seconds, Action step)
    {
        yield return Wait.Seconds(seconds);
        step();
    }

    /// <summary>A value that another part of the object holds: it is asked for it, and given it back.</summary>
    public class statInfo
    {
        public string Name;
        /// <summary>Otherwise it is true or false.</summary>
        public bool statIsAmount = true;
        public float currentFloatValue;
        public EventList<float> eventToInitializeFloatStat = new();
        public EventList eventToGetFloatStat = new();
        public bool currentBoolState;
        public EventList<bool> eventToInitializeBoolStat = new();
        public EventList eventToGetBoolStat = new();
    }
}
