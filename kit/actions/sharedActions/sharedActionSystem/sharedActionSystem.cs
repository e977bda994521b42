namespace Qorvel;

/// <summary>What a character can do together with somebody else: greet him, help him up, take him down.</summary>
/// <remarks>
/// Whoever asks says with whom. Nothing changes about anybody until all conditions hold: who is in one already, lies on the ground or
/// has no room keeps both out of it. From then on both belong to it until both are done, or until one of them is torn out of it.
/// </remarks>
public partial class sharedActionSystem : Behaviour
{
    public bool sharedActionEnabled = true;
    public List<sharedActionSystemInfo> sharedActionSystemInfoList = [];

    public bool useActionsToIgnoreList;
    public List<string> actionsToIgnoreList = [];
    public bool ignoreStatsCheckEnabled, ignoreSharedActionZonesEnabled;

    public bool useRandomSharedActionInfoListEnabled;
    public List<randomSharedActionInfo> randomSharedActionInfoList = [];

    // what it came to
    public List<sharedActionSystemRemoteActivator.remoteSharedActionSystemInfo> remoteSharedActionSystemInfoList = [];
    public bool useEventsOnSharedActionActivated;
    public EventList eventsOnSharedActionActivated = new();
    public bool useEventsOnSharedActionConditionNotAchieved;
    public EventList eventsOnSharedActionConditionNotAchieved = new();

    public Transform characterTransform;
    public playerStatsSystem mainPlayerStatsSystem;
    public bool showDebugPrint;

    /// <summary>With whom the next one is asked for.</summary>
    [RunTime] public SceneObject currentExternalCharacter;
    /// <summary>The last request has begun something.</summary>
    [RunTime] public bool lastSharedActionFound;
    /// <summary>The character is in one, whoever of both has begun it.</summary>
    [RunTime] public bool sharedActionActive;

    // of the one that plays, or has played last
    [RunTime] public sharedActionSystemInfo currentActionInfo;
    [RunTime] public sharedActionContent currentSharedActionContent;
    [RunTime] public SceneObject firstCharacter, secondCharacter;
    [RunTime] public bool usingSharedActionZoneResult;

    protected override void OnCreate()
    {
        if (characterTransform == null) characterTransform = Transform;
        if (mainPlayerStatsSystem == null) mainPlayerStatsSystem = Get<playerStatsSystem>();
    }

    public void setExternalCharacter(SceneObject character) => currentExternalCharacter = character;
    public void setSharedActionEnabledState(bool state) => sharedActionEnabled = state;
    public bool isSharedActionEnabled() => sharedActionEnabled;
    public bool isSharedActionActive() => sharedActionActive;
    public bool isLastSharedActionFound() => lastSharedActionFound;

    public void checkEventOnSharedActionResult(bool state, string actionName)
    {
        if (state && useEventsOnSharedActionActivated) eventsOnSharedActionActivated.Call();
        if (!state && useEventsOnSharedActionConditionNotAchieved) eventsOnSharedActionConditionNotAchieved.Call();
        sharedActionSystemRemoteActivator.remoteSharedActionSystemInfo.Tell(remoteSharedActionSystemInfoList, state, actionName);
    }

    public class sharedActionSystemInfo
    {
        public string Name = "";
        public bool sharedActionEnabled = true;
        /// <summary>Whoever asks takes the first part; else the other does.</summary>
        public bool setThisCharacterAsFirstCharacter;

        public bool useProbabilityToUseAction;
        /// <summary>Of a hundred times.</summary>
        public float probabilityToUseAction;

        /// <summary>The other one has to stand before the character; else behind him.</summary>
        public bool checkCharacterOrientation, actionToPlayInFrontOfCharacter;
        /// <summary>What is done with somebody on the other side.</summary>
        public bool useExtraSharedActionIfIncorrectOrientation;
        public string extraSharedActionIfIncorrectOrientationName = "";

        /// <summary>A place nearby that offers something to two comes first.</summary>
        public bool searchSharedActionZonesOnSceneEnabled;
        public bool sharedActionNamesMustMatch;
        public bool useSharedActionNameListToCheck;
        public List<string> sharedActionNameListToCheck = [];

        /// <summary>In the scene, or the template of one that is made when it is first needed.</summary>
        public SceneObject sharedActionGameObject, sharedActionPrefab;
        public sharedActionContent mainSharedActionContent;

        internal sharedActionContent Content => mainSharedActionContent != null ? mainSharedActionContent
            : (sharedActionGameObject != null ? sharedActionGameObject : sharedActionPrefab)?.Get<sharedActionContent>();
    }

    /// <summary>One of several, drawn by lot.</summary>
    public class randomSharedActionInfo
    {
        public string Name = "";
        public bool enabled = true;
        public List<string> randomSharedActionNameList = [];
    }
}
