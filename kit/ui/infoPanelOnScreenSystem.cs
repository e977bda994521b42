namespace Qorvel;

/// <summary>Tells players something about a place in the world while they stand in its trigger.</summary>
public class infoPanelOnScreenSystem : Behaviour
{
    public bool infoPanelEnabled = true;
    /// <summary>Never again, once the first visitors have left.</summary>
    public bool showPanelInfoOnlyFirstTime;
    public List<string> tagsToCheck = [];
    public int layermaskToCheck;

    /// <summary>The point that the panel floats over; the object's own place when empty.</summary>
    public Transform objectToFollow;
    public bool useSeparatedTransformForEveryView;
    public Transform transformForThirdPerson, transformForFirstPerson;
    public Vector3 panelOffset;
    /// <summary>At a place of the screen instead.</summary>
    public bool useFixedPanelPosition;

    /// <summary>Which of the player's panels shows it.</summary>
    public string panelName = "Default";
    public string panelOnScreenText;
    /// <summary>The action whose key takes the place of "-ACTION NAME-" in the text.</summary>
    public string includedActionNameOnText;
    public bool usePanelNameText;
    public string panelNameText;
    public bool setImageOnPanel;
    public Texture imageOnPanel;

    [RunTime] public List<SceneObject> playerFoundList = [];
    [RunTime] public SceneObject currentPlayer;

    protected override void OnTriggerEnter(Collider other)
    {
        if (!Concerns(other)) return;

        var player = other.SceneObject;
        if (!playerFoundList.Contains(player)) playerFoundList.Add(player);
        currentPlayer = player;
        enableOrdisablePanelInfoFromPlayer(player, true);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (!Concerns(other)) return;

        playerFoundList.Remove(other.SceneObject);
        enableOrdisablePanelInfoFromPlayer(other.SceneObject, false);
        if (playerFoundList.Count > 0) return;

        currentPlayer = null;
        if (showPanelInfoOnlyFirstTime) SwitchOff();
    }

    // nobody is told to have left a trigger that is switched off
    protected override void OnDisable()
    {
        disablePanelInfoFromAllPlayersRemotely();
        playerFoundList.Clear();
    }

    public void enableOrdisablePanelInfoFromPlayer(SceneObject player, bool state)
    {
        if (objectToFollow == null) objectToFollow = Transform;
        if (player?.Get<playerComponentsManager>()?.mainPlayerInfoPanelOnScreenSystem is not { } panels) return;

        if (state) panels.getNewPanelInfo(this);
        else panels.disablePanelInfo(objectToFollow);
    }

    /// <summary>For good.</summary>
    public void disablePanelText()
    {
        disablePanelInfoFromAllPlayersRemotely();
        SwitchOff();
    }

    public void disablePanelInfoFromAllPlayersRemotely()
    {
        foreach (var player in playerFoundList) enableOrdisablePanelInfoFromPlayer(player, false);
    }

    bool Concerns(Collider other) => infoPanelEnabled && Layers.Has(layermaskToCheck, other.SceneObject.Layer) && tagsToCheck.Contains(other.Tag);

    void SwitchOff() => infoPanelEnabled = SceneObject.Active = false;
}
