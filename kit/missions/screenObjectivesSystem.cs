namespace Qorvel;

/// <summary>What is marked on the screens of all players.</summary>
public class screenObjectivesSystem : basicSingleManager<screenObjectivesSystem>, INamedManager
{
    public bool showObjectivesActive = true;
    public List<objectiveIconElement> objectiveIconList = [];

    [RunTime] public List<objectiveInfo> objectiveList = [];
    [RunTime] public List<playerScreenObjectivesSystem> playerScreenObjectivesList = [];

    int nextID;

    public static string getMainManagerName() => "Screen Objectives Manager";

    /// <param name="radiusDistance">Below 0 for the usual one of this kind of mark.</param>
    /// <param name="onlyFor">The player who sees it; null for all of them.</param>
    public void addElementToScreenObjectiveList(
        SceneObject obj, bool useCloseDistance, bool showOffScreen, bool showDistanceInfo, bool showDistanceOffScreen, string objectiveIconName,
        bool useCustomObjectiveColor, float radiusDistance, Color objectiveColor, float iconOffset, bool removeCustomObjectiveColor,
        SceneObject onlyFor = null)
    {
        objectiveInfo wanted = new()
        {
            mapObject = obj, useCloseDistance = useCloseDistance, closeDistance = radiusDistance, showOffScreenIcon = showOffScreen,
            showDistance = showDistanceInfo, showDistanceOffScreen = showDistanceOffScreen, iconOffset = iconOffset, onlyFor = onlyFor
        };
        if (Mark(wanted, objectiveIconName, useCustomObjectiveColor ? objectiveColor : null, !removeCustomObjectiveColor))
            playerScreenObjectivesList.ForEach(player => player.addElementToList(wanted));
    }

    /// <summary>Takes a mark into the list and tints what it marks; players don't have it yet.</summary>
    internal bool Mark(objectiveInfo mark, string kindName, Color? color, bool tints)
    {
        if (!showObjectivesActive || mark.mapObject == null) return false;
        if (objectiveIconList.Find(kind => kind.name == kindName) is not { } kind)
        {
            Log.Info("Element not found in objective icon list");
            return false;
        }
        mark.Name = mark.mapObject.Name;
        mark.ID = nextID++;
        mark.iconPrefab = kind.iconInfoElement.SceneObject;
        if (mark.closeDistance < 0) mark.closeDistance = kind.minDefaultDistance;
        if (tints && kind.changeObjectiveColors) mark.Tint(color ?? kind.objectiveColor, objectiveList);
        objectiveList.Add(mark);
        return true;
    }

    public void addNewPlayer(playerScreenObjectivesSystem newPlayer)
    {
        if (newPlayer is null || !showObjectivesActive || playerScreenObjectivesList.Contains(newPlayer)) return;

        playerScreenObjectivesList.Add(newPlayer);
        foreach (var mark in objectiveList) newPlayer.addElementToList(mark);
    }

    public void removeGameObjectFromList(SceneObject objectToSearch)
    {
        foreach (var mark in objectiveList.FindAll(mark => mark.mapObject == objectToSearch)) Remove(mark, isDone: true);
    }

    /// <summary>For the points of a way that nobody follows any more, and whatever else was given up.</summary>
    public void removeGameObjectListFromList(List<SceneObject> list)
    {
        foreach (var mark in objectiveList.FindAll(mark => list.Contains(mark.mapObject))) Remove(mark, isDone: false);
    }

    /// <summary>A player has come close enough, or doesn't want to see it any more.</summary>
    internal void RemoveById(int id)
    {
        if (objectiveList.Find(mark => mark.ID == id) is { } mark) Remove(mark, isDone: true);
    }

    /// <param name="isDone">What it marked is told that it was reached.</param>
    void Remove(objectiveInfo mark, bool isDone)
    {
        if (!objectiveList.Remove(mark)) return;

        foreach (var player in playerScreenObjectivesList) player.removeElementFromList(mark.ID);
        mark.LeaveTintTo(objectiveList);
        if (mark.IsTinted && ActiveAndEnabled) StartRoutine(mark.FadeBack());
        if (mark.mapObject == null) return;

        var point = mark.mapObject.Get<mapObjectInformation>();
        mapCreator.Instance?.removeMapObject(mark.mapObject, point is { typeName: "Path Element" });
        if (isDone) point?.checkPointReachedEvent();
    }

    /// <summary>Players that come later see it so, too.</summary>
    public void setScreenObjectiveVisibleState(bool state, SceneObject mapObject)
    {
        foreach (var mark in objectiveList)
            if (mark.mapObject == mapObject) mark.showIconPaused = state;
    }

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
        /// <summary>The player who sees it; null for all of them.</summary>
        public SceneObject onlyFor;

        public SceneObject iconPrefab;
        public Pane iconTransform;
        public SceneObject onScreenIcon, offScreenIcon;
        public Label iconText;
        /// <summary>The distance that is written.</summary>
        [RunTime] public float lastDistance;

        readonly List<(Material Surface, Color Before)> tinted = [];

        internal bool IsTinted => tinted.Count > 0;
        internal objectiveInfo Copy() => (objectiveInfo)MemberwiseClone();

        /// <param name="others">Some of them may have tinted it already.</param>
        internal void Tint(Color color, List<objectiveInfo> others)
        {
            foreach (var seen in mapObject.GetAllBelow<Renderer>())
                foreach (var surface in seen.OwnMaterials)
                {
                    if (surface is null) continue;

                    var before = others.SelectMany(mark => mark.tinted).Where(one => one.Surface == surface).Select(one => one.Before);
                    tinted.Add((surface, before.FirstOrDefault(surface.Color)));
                    surface.Color = color;
                }
        }

        /// <summary>What still has another mark keeps its tint.</summary>
        internal void LeaveTintTo(List<objectiveInfo> others) =>
            tinted.RemoveAll(one => others.Exists(mark => mark.tinted.Exists(other => other.Surface == one.Surface)));

        internal IEnumerator<Wait> FadeBack()
        {
            const float seconds = 1;
            var from = tinted.ConvertAll(one => one.Surface.Color);
            for (float passed = 0; passed < seconds;)
            {
                passed += Time.FrameTime;
                for (int i = 0; i < tinted.Count; i++)
                    tinted[i].Surface.Color = Color.Lerp(from[i], tinted[i].Before, MathF.Min(1, passed / seconds));
                yield return Wait.Frame;
            }
        }
    }
}
