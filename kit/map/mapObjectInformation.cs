namespace Qorvel;

/// <summary>Marks its object on the players' maps, and if wanted on their screens.</summary>
public class mapObjectInformation : Behaviour
{
    /// <summary>The object's own name when empty.</summary>
    public string mapObjectName = "";
    public string description = "";
    /// <summary>What the mark follows; its own object when empty.</summary>
    public SceneObject mapObject;
    public bool activateAtStart = true;

    /// <summary>One of the kinds of marks that the map knows.</summary>
    public string typeName = "";
    public int ID;
    public Vector3 offset;
    public float extraIconSizeOnMap;
    public bool followCameraRotation, followObjectRotation;

    public int buildingIndex, floorIndex;
    public bool visibleInAllBuildings, visibleInAllFloors;
    public bool calculateFloorAtStart;
    public bool canChangeBuildingAndFloor;
    /// <summary>Hidden as long as that part of the map is.</summary>
    public bool belongToMapPart;
    public int mapPartIndex;

    public bool setCustomCompassSettings, useCompassIcon;
    public SceneObject compassIconPrefab;
    public float verticalOffset;

    /// <summary>Gone once a player has come close.</summary>
    public bool disableWhenPlayerHasReached;
    public bool removeComponentWhenObjectiveReached = true;
    public bool callEventWhenPointReached;
    public EventList pointReachedEvent = new();

    // the mark on the screen
    public bool useCustomValues;
    public string objectiveIconName = "";
    public bool showOffScreenIcon = true, showMapWindowIcon = true, showDistance = true, showDistanceOffScreen;
    public bool useCloseDistance = true;
    /// <summary>Metres from which on it counts as reached.</summary>
    public float triggerRadius = 5;
    public float objectiveOffset;
    public bool useCustomObjectiveColor, removeCustomObjectiveColor;
    public Color objectiveColor;

    public bool useEventsOnChangeFloor;
    public bool useEventOnEnabledFloor;
    public EventList evenOnEnabledFloor = new();
    public bool useEventOnDisabledFloor;
    public EventList evenOnDisabledFloor = new();
    public bool checkIfIncludedOnScreenObjectiveOnRemoveMapObject;

    /// <summary>The player to whom it matters; null for all of them.</summary>
    [RunTime] public SceneObject onlyFor;

    bool removed;

    SceneObject Marked => mapObject != null ? mapObject : SceneObject;
    bool OnScreen => disableWhenPlayerHasReached || useCustomValues;

    protected override void OnStart()
    {
        if (activateAtStart) createMapIconInfo();
    }

    protected override void OnDestroy()
    {
        if (!removed) Forget();
    }

    /// <summary>On the maps and, if it is something to be reached or has a mark of its own, on the screens.</summary>
    public void createMapIconInfo()
    {
        if (typeName == "")
        {
            Log.Warning($"WARNING: map object information not properly configured in object {Marked.Name}");
            return;
        }
        if (!disableWhenPlayerHasReached || showMapWindowIcon) addMapObject(typeName);
        if (!OnScreen) return;

        Qorvel_Utils.Manager<screenObjectivesSystem>()?.addElementToScreenObjectiveList(Marked, useCloseDistance, showOffScreenIcon, showDistance,
            showDistanceOffScreen, disableWhenPlayerHasReached ? typeName : objectiveIconName, useCustomObjectiveColor, triggerRadius, objectiveColor,
            objectiveOffset, removeCustomObjectiveColor, onlyFor);
    }

    /// <summary>Shows the object as something else from now on.</summary>
    public void addMapObject(string mapIconType)
    {
        removed = false;
        Qorvel_Utils.Manager<mapCreator>()?.addMapObject(new(Marked, mapIconType)
        {
            ID = ID, OnlyFor = onlyFor, BuildingIndex = buildingIndex, VisibleInAllBuildings = visibleInAllBuildings, VisibleInAllFloors = visibleInAllFloors,
            CalculateFloor = calculateFloorAtStart, MapPartIndex = belongToMapPart ? mapPartIndex : -1, Offset = offset, ExtraSize = extraIconSizeOnMap,
            FollowsCamera = followCameraRotation, FollowsObject = followObjectRotation,
            CompassIcon = setCustomCompassSettings && useCompassIcon ? compassIconPrefab : null, CompassHeight = verticalOffset,
        });
    }

    public void removeMapObject()
    {
        removed = true;
        if (OnScreen || checkIfIncludedOnScreenObjectiveOnRemoveMapObject) screenObjectivesSystem.Instance?.removeGameObjectFromList(Marked);
        mapCreator.Instance?.removeMapObject(Marked, false);
    }

    /// <summary>Takes the mark away from what wasn't reached: nobody goes there any more.</summary>
    internal void Forget()
    {
        screenObjectivesSystem.Instance?.removeGameObjectListFromList([Marked]);
        removeMapObject();
    }

    public void changeMapObjectIconFloor(int newFloorIndex) => mapCreator.Instance?.changeMapObjectIconFloor(Marked, newFloorIndex);
    /// <summary>For what a lift carries.</summary>
    public void changeMapObjectIconFloorByPosition() => mapCreator.Instance?.changeMapObjectIconFloorByPosition(Marked);
    public void enableSingleMapIconByID() => mapCreator.Instance?.enableOrDisableSingleMapIconByID(ID, true);

    /// <summary>A player's map shows another floor.</summary>
    public void checkEventOnChangeFloor(int currentBuildingIndex, int currentFloorIndex)
    {
        if (!useEventsOnChangeFloor) return;

        bool isHere = (currentBuildingIndex, currentFloorIndex) == (buildingIndex, floorIndex);
        if (isHere ? useEventOnEnabledFloor : useEventOnDisabledFloor) (isHere ? evenOnEnabledFloor : evenOnDisabledFloor).Call();
    }

    public void setNewBuildingAndFloorIndex(int newBuildingIndex, int newFloorIndex)
    {
        if (!canChangeBuildingAndFloor) return;

        (buildingIndex, floorIndex) = (newBuildingIndex, newFloorIndex);
        mapCreator.Instance?.setnewBuilingAndFloorIndexToMapObject(Marked, newBuildingIndex, newFloorIndex);
    }

    public void checkPointReachedEvent()
    {
        if (callEventWhenPointReached && pointReachedEvent.HasBoundCalls) pointReachedEvent.Call();
    }

    /// <summary>A point on a way that is shown.</summary>
    public void setPathElementInfo(bool showOffScreenIconInfo, bool showMapWindowIconInfo, bool showDistanceInfo)
    {
        typeName = "Path Element";
        (showOffScreenIcon, showMapWindowIcon) = (showOffScreenIconInfo, showMapWindowIconInfo);
        showDistance = showDistanceInfo;
    }

    public string getMapObjectName() => mapObjectName != "" ? mapObjectName : Name;
    public void setMapObjectName(string newName) => mapObjectName = newName;
    public int getBuildingIndex() => buildingIndex;
    public int getFloorIndex() => floorIndex;
    public void setNewBuildingIndex(int newIndex) => buildingIndex = newIndex;
    public void setNewFloorIndex(int newIndex) => floorIndex = newIndex;
    public void assignID(int newID) => ID = newID;
    public bool removeComponentWhenObjectiveReachedEnabled() => removeComponentWhenObjectiveReached;
}
