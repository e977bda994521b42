namespace Qorvel;

/// <summary>A place whose trigger saves the game of the player who reaches it.</summary>
public class checkpointElement : Behaviour
{
    public int checkpointID;
    /// <summary>Saves although the slot holds this very checkpoint.</summary>
    public bool overwriteThisCheckpoint;
    public bool saveFirstTimeCheckpointElementFound = true;
    public bool saveInEveryTriggerEnter;
    /// <summary>The player comes back there, not at the checkpoint itself.</summary>
    public bool useCustomSaveTransform;
    public Transform customSaveTransform;
    /// <summary>Tags of those who can reach it.</summary>
    public List<string> tagToSave = [];
    public bool useEventOnCheckpointActivated;
    public EventList eventOnCheckpointActivated = new();
    public checkpointSystem checkpointManager;
    public Collider mainCollider;

    [RunTime] public bool checkpointAlreadyFound;

    Transform CustomPlace => useCustomSaveTransform && customSaveTransform != null ? customSaveTransform : null;

    /// <summary>Where the player comes back.</summary>
    public Transform SavePlace => CustomPlace ?? Transform;

    public void setCheckPointManager(checkpointSystem newManager) => checkpointManager = newManager;

    protected override void OnEnable()
    {
        if (mainCollider == null) mainCollider = Get<Collider>();
        if (mainCollider != null) StartRoutine(WakeLater());
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (checkpointManager == null) checkpointManager = Scenes.Find<checkpointSystem>();
        if (checkpointManager is not { checkpointSystemEnabled: true }) return;
        if (checkpointAlreadyFound && !saveInEveryTriggerEnter && !saveFirstTimeCheckpointElementFound || !tagToSave.Contains(other.Tag)) return;

        bool save = checkpointAlreadyFound ? saveInEveryTriggerEnter : saveFirstTimeCheckpointElementFound;
        checkpointAlreadyFound = true;
        if (save && other.Get<playerComponentsManager>()?.mainSaveGameSystem is { } saves && saves != null)
        {
            saves.setSavingGameManuallyActiveState(true);
            saves.saveGameCheckpoint(CustomPlace, checkpointID, checkpointManager.checkpointSceneID, overwriteThisCheckpoint,
                savingGameToChangeScene: false, autoSaveGameOnSceneChangeEnabled: true);
            saves.setSavingGameManuallyActiveState(false);
        }
        checkpointManager.setCurrentCheckpointElement(Transform);
        if (useEventOnCheckpointActivated) eventOnCheckpointActivated.Call();
    }

    /// <summary>Whoever starts here reaches it a little later.</summary>
    IEnumerator<Wait> WakeLater()
    {
        mainCollider.Enabled = false;
        yield return Wait.Seconds(1);
        mainCollider.Enabled = true;
    }
}
