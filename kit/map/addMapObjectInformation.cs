/*
 * Puts an object on the map, or on the screen alone, as its own fields say. activateMapObject
 * either hands the object straight to the screenObjectivesSystem or copies the fields into a
 * mapObjectInformation, which then makes the icon. Of the two small components after it, one
 * remembers an object until its building and floor are passed to the mapCreator, and the other
 * only holds data.
 */
namespace Qorvel;

/// <summary>Marks its object on the maps or the screens while the game runs.</summary>
public class addMapObjectInformation : Behaviour
{
    public bool activateAtStart, activateOnEnable;

    public bool addMapIcon;
    public string mapObjectName = "", mapObjectTypeName = "", description = "";
    public bool visibleInAllBuildings, visibleInAllFloors, calculateFloorAtStart;
    /// <summary>
    /// While this is off, buildingIndex and floorNumber are ignored and the mark keeps the values
    /// it has.
    /// </summary>
    public bool setFloorNumber;
    public int buildingIndex, floorNumber;

    public bool addIconOnScreen;
    public string objectiveIconName = "";
    public float triggerRadius, objectiveOffset;
    public bool showOffScreenIcon, useCloseDistance, showMapWindowIcon, showDistance, showDistanceOffScreen;
    public bool useCustomObjectiveColor, removeCustomObjectiveColor;
    public Color objectiveColor;

    /// <summary>
    /// Found or added by the first activation that reaches a map, then used again by later ones;
    /// removeMapObject also chooses its way by it.
    /// </summary>
    [RunTime] public mapObjectInformation mapObjectInformationManager;

    protected override void OnEnable()
    {
        if (activateOnEnable) activateMapObject();
    }

    protected override void OnStart()
    {
        // OnEnable goes first when both switches are set; otherwise the object would be activated
        // twice and use up two IDs.
        if (activateAtStart && !activateOnEnable) activateMapObject();
    }

    public void activateMapObject()
    {
        // Without a map icon no mark is made: the screen system gets the object itself, or nothing
        // happens if addIconOnScreen is off too.
        if (!addMapIcon)
        {
            if (addIconOnScreen)
                Qorvel_Utils.Manager<screenObjectivesSystem>()?.addElementToScreenObjectiveList(SceneObject, useCloseDistance, showOffScreenIcon,
                    showDistance, showDistanceOffScreen, objectiveIconName, useCustomObjectiveColor, triggerRadius,
                    objectiveColor, objectiveOffset, removeCustomObjectiveColor);
            return;
        }
        // With no map the method ends here, so an icon on the screen isn't made either.
        if (Qorvel_Utils.Manager<mapCreator>() is not { } map)
        {
            Log.Warning($"Warning: there is no map system configured, so the object {Name} won't use a new map object icon");
            return;
        }
        if (mapObjectInformationManager == null) mapObjectInformationManager = Get<mapObjectInformation>();
        var mark = mapObjectInformationManager;
        // A new mark has its own start switched off, because its fields are filled only below and
        // the last call makes the icon.
        if (mark == null) SceneObject.Add(mapObjectInformationManager = mark = new() { activateAtStart = false });

        mark.ID = map.getAndIncreaselastMapObjectInformationIDAssigned();
        mark.mapObjectName = mapObjectName;
        mark.typeName = mapObjectTypeName;
        mark.description = description;
        if (setFloorNumber) (mark.buildingIndex, mark.floorIndex) = (buildingIndex, floorNumber);
        mark.visibleInAllBuildings = visibleInAllBuildings;
        mark.visibleInAllFloors = visibleInAllFloors;
        mark.calculateFloorAtStart = calculateFloorAtStart;
        // On this way the screen icon isn't added here; the mark carries its settings, and this
        // switch follows addIconOnScreen.
        mark.useCustomValues = addIconOnScreen;
        mark.useCloseDistance = useCloseDistance;
        mark.triggerRadius = triggerRadius;
        (mark.objectiveIconName, mark.objectiveOffset) = (objectiveIconName, objectiveOffset);
        (mark.showOffScreenIcon, mark.showMapWindowIcon) = (showOffScreenIcon, showMapWindowIcon);
        (mark.showDistance, mark.showDistanceOffScreen) = (showDistance, showDistanceOffScreen);
        mark.useCustomObjectiveColor = useCustomObjectiveColor;
        mark.removeCustomObjectiveColor = removeCustomObjectiveColor;
        mark.objectiveColor = objectiveColor;
        mark.createMapIconInfo();
    }

    public void removeMapObject()
    {
        // Goes by whether a mark is known, not by addMapIcon, so changing that switch after
        // activation doesn't misdirect the removal.
        if (mapObjectInformationManager != null) mapObjectInformationManager.removeMapObject();
        else screenObjectivesSystem.Instance?.removeGameObjectFromList(SceneObject);
    }
}

/// <summary>Tells things that are carried through a door where they are now.</summary>
public class buildingAndFloorObjectInfoSystem : Behaviour
{
    public Transform buildingParent, floorParent;

    [RunTime] public SceneObject currentObjectToChangeBuildingInfo;

    /// <summary>
    /// Must come before setBuildingAndFloorInfoToObject, which uses the object set last; it stays
    /// set until another replaces it.
    /// </summary>
    public void setCurrentObjectToChangeBuildingInfo(SceneObject newObject) => currentObjectToChangeBuildingInfo = newObject;
    public void setBuildingAndFloorInfoToObject() =>
        mapCreator.Instance?.setBuildingAndFloorInfoToObject(currentObjectToChangeBuildingInfo, buildingParent, floorParent);
}

/// <summary>One kind of icon in the map's legend, with its switch.</summary>
public class glossaryElement : Behaviour
{
    public mapSystem.glossaryElementInfo glossaryInfo = new();
}
