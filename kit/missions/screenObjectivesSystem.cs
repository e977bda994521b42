namespace Qorvel;

/// <summary>What is marked on the screens of all players.</summary>
public class screenObjectivesSystem : basicSingleManager<screenObjectivesSystem>, INamedManager
{
    public bool showObjectivesActive = true;
    public List<objectiveIconElement> objectiveIconList = [];

    [RunTime] public List<objectiveInfo> objectiveList = [];
    [RunTime] public List<playerScreenObjectivesSystem> playerScreenObjectivesList = [];

    public static string getMainManagerName() => "Screen Objectives Manager";

    /// <param name="radiusDistance">Below 0 for the usual one of this kind of mark.</param>
    public void addElementToScreenObjectiveList(
        SceneObject obj, bool useCloseDistance, bool showOffScreen, bool showDistanceInfo, bool showDistanceOffScreen, string objectiveIconName,
        bool useCustomObjectiveColor, float radiusDistance, Color objectiveColor, float iconOffset, bool removeCustomObjectiveColor) { }

    public void removeGameObjectFromList(SceneObject objectToSearch) { }
    public void removeGameObjectListFromList(List<SceneObject> list) { }
    public void addNewPlayer(playerScreenObjectivesSystem newPlayer) { }
    public void setScreenObjectiveVisibleState(bool state, SceneObject mapObject) { }

    /// <summary>A kind of mark.</summary>
    public class objectiveIconElement
    {
        public string name = "";
        /// <summary>Copied for every mark and player.</summary>
        public objectiveIconInfo iconInfoElement;
        /// <summary>The object itself is tinted.</summary>
        public bool changeObjectiveColors = true;
        public Color objectiveColor;
        public float minDefaultDistance = 10;
    }

    /// <summary>One mark; each player has a copy of it.</summary>
    public class objectiveInfo
    {
        public string Name = "";
        public SceneObject mapObject;
        public int ID;
        /// <summary>Gone once the player is this close.</summary>
        public bool useCloseDistance;
        public float closeDistance;
        public bool showOffScreenIcon, showDistance, showDistanceOffScreen;
        /// <summary>Metres above the object.</summary>
        public float iconOffset;
        public bool showIconPaused;

        public SceneObject iconPrefab;
        public Pane iconTransform;
        public SceneObject onScreenIcon, offScreenIcon;
        public Label iconText;
    }
}
