namespace Qorvel;

/// <summary>A thing's own stats: how hard it hits, what was added to it.</summary>
public class objectStatsSystem : Behaviour
{
    public string objectName = "";
    public bool useStats;
    /// <summary>Seconds that pass before saved values are told.</summary>
    public float loadStatsDelay;
    public List<statInfo> statInfoList = [];
    /// <summary>What menus show of the thing.</summary>
    public objectStatsInfoTemplate mainObjectStatsInfoTemplate;
    public SceneObject mainCharacterGameObject;
    public bool showDebugPrint;

    string statToSave = "";

    /// <summary>Whoever holds the thing gets to know its stats.</summary>
    public void addObjectStatsToMainManager()
    {
        checkMainCharacterGameObject();
        mainCharacterGameObject?.Get<playerComponentsManager>()?.mainObjectsStatsSystem?.addObjectStatsSystem(this);
    }

    public void checkMainCharacterGameObject()
    {
        if (mainCharacterGameObject == null) getMainCharacterGameObject();
    }

    public virtual void getMainCharacterGameObject() { }
    public void setMainCharacterGameObject(SceneObject newCharacter) => mainCharacterGameObject = newCharacter;

    public void checkStatsStateOnLoad()
    {
        if (loadStatsDelay > 0) setStatsOnLoadWithDelay();
        else setStatsOnLoad();
    }

    public void setStatsOnLoadWithDelay()
    {
        if (useStats) StartRoutine(Later());

        IEnumerator<Wait> Later()
        {
            yield return Wait.Seconds(loadStatsDelay);
            setStatsOnLoad();
        }
    }

    /// <summary>Tells the thing's parts what was saved of them.</summary>
    public void setStatsOnLoad()
    {
        if (!useStats) return;

        Log.If(showDebugPrint, $"\nSETTING STATS INFO ON {Name}\n");
        foreach (var stat in statInfoList)
        {
            if (stat.statIsAmount) stat.eventToInitializeFloatStat.Call(stat.currentFloatValue);
            else stat.eventToInitializeBoolStat.Call(stat.currentBoolState);
        }
    }

    /// <summary>Asks the thing's parts for their values; they answer with the next two operations.</summary>
    public void checkEventOnStatsSave()
    {
        if (!useStats) return;

        foreach (var stat in statInfoList)
        {
            statToSave = stat.Name;
            (stat.statIsAmount ? stat.eventToGetFloatStat : stat.eventToGetBoolStat).Call();
        }
    }

    public void setCurrentStatNameToSave(string newName) => statToSave = newName;

    public void setCurrentFloatValueToSave(float newValue)
    {
        if (Asked is { } stat) stat.currentFloatValue = newValue;
    }

    public void setCurrentBoolValueToSave(bool newValue)
    {
        if (Asked is { } stat) stat.currentBoolState = newValue;
    }

    statInfo Asked => useStats ? statInfoList.Find(stat => stat.Name == statToSave) : null;

    public class statInfo
    {
        public string Name = "";
        /// <summary>Otherwise it is a flag.</summary>
        public bool statIsAmount = true;
        public float currentFloatValue;
        public EventList<float> eventToInitializeFloatStat = new();
        public EventList eventToGetFloatStat = new();
        public bool currentBoolState;
        public EventList<bool> eventToInitializeBoolStat = new();
        public EventList eventToGetBoolStat = new();
    }
}
