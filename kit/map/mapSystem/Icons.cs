namespace Qorvel;

/// <summary>The icons over the map's picture.</summary>
public partial class mapSystem
{
    public float iconSize = 30, offScreenIconSize = 18, openMapIconSizeMultiplier = 1.3f;
    /// <summary>What lies beyond the window stays at its edge, so many pixels inside.</summary>
    public bool showOffScreenIcons;
    public float borderOffScreen = 12;
    public bool usingCircleMap;
    public bool showIconsByFloor = true;
    /// <summary>Closer than that, names and icons show.</summary>
    public float zoomToActivateIcons = 1000, zoomToActivateTextIcons = 100;
    public bool showIconsOn3dView = true;
    public bool useTextInIcons;
    /// <summary>Copied for each name.</summary>
    public SceneObject mapObjectTextIcon;

    [RunTime] public List<mapObjectInfo> mapObjects = [];

    List<mapIconType> Types => mapCreatorManager?.mapIconTypes ?? [];

    public int getIconTypeIndexByName(string typeName) => Types.FindIndex(type => type.typeName == typeName);

    /// <summary>An object that it knows already gets another icon.</summary>
    public void addMapObject(mapMark mark)
    {
        if (!mainMapUISystemAssigned) return;

        var icon = mapObjects.Find(known => known.mapObject == mark.Object);
        if (icon is null) mapObjects.Add(icon = new() { mapObject = mark.Object });
        else Forget(icon);

        var point = mark.Object.Get<mapObjectInformation>();
        (icon.typeName, icon.ID, icon.offset, icon.extraIconSizeOnMap) = (mark.Type, mark.ID, mark.Offset, mark.ExtraSize);
        (icon.name, icon.buildingIndex, icon.mapPartIndex) = (point?.getMapObjectName() ?? mark.Type, mark.BuildingIndex, mark.MapPartIndex);
        (icon.visibleAllBuildings, icon.visibleAllFloors) = (mark.VisibleInAllBuildings, mark.VisibleInAllFloors);
        (icon.followCameraRotation, icon.followObjectRotation) = (mark.FollowsCamera, mark.FollowsObject);
        icon.floorIndex = point is not null && !mark.CalculateFloor ? point.floorIndex : NearestFloor(mark.Object.Transform.Position.Y);
        icon.mapPartOwnerFound = icon.mapPartIndex < 0
            || mapCreatorManager?.PartAt(icon.buildingIndex, icon.floorIndex, icon.mapPartIndex)?.mapPartEnabled != false;

        if (Types.Find(type => type.typeName == mark.Type) is not { } kind)
        {
            if (showWarningMessages)
                Log.Warning($"WARNING: the icon type {mark.Type} is not configured in the map icon manager, "
                    + "check the configuration in the map system inspector");
            return;
        }
        icon.isActivated = !hiddenTypes.Contains(mark.Type);
        icon.mapIcon = Copy(kind.icon, mainMapUISystem.mapWindow.Transform)?.Get<Pane>();
        if (icon.mapIcon != null && mapObjectTextIcon != null && Copy(mapObjectTextIcon, icon.mapIcon.Transform) is { } text)
        {
            text.GetBelow<Label>(inactiveToo: true)?.Text = icon.name;
            icon.textName = text;
        }
        var onCompass = mark.CompassIcon ?? (kind.useCompassIcon ? kind.compassIconPrefab : null);
        if (onCompass != null && mainMapUISystem.compassElementsParent is { } strip)
            icon.compassIcon = addCompassIcon(mark.Object, Copy(onCompass, strip.Transform),
                mark.CompassIcon is null ? kind.verticalOffset : mark.CompassHeight, true);
    }

    public void removeMapObject(SceneObject obj)
    {
        if (mapObjects.Find(icon => icon.mapObject == obj) is not { } icon) return;

        Forget(icon);
        mapObjects.Remove(icon);
    }

    public void changeMapObjectIconFloor(SceneObject objectToSearch, int newFloorIndex)
    {
        foreach (var icon in mapObjects)
            if (icon.mapObject == objectToSearch) icon.floorIndex = newFloorIndex;
    }

    public void changeMapObjectIconFloorByPosition(SceneObject objectToSearch)
    {
        if (objectToSearch != null) changeMapObjectIconFloor(objectToSearch, NearestFloor(objectToSearch.Transform.Position.Y));
    }

    public void setnewBuilingAndFloorIndexToMapObject(SceneObject objectToSearch, int newBuildingIndex, int newFloorIndex)
    {
        foreach (var icon in mapObjects)
            if (icon.mapObject == objectToSearch) (icon.buildingIndex, icon.floorIndex) = (newBuildingIndex, newFloorIndex);
    }

    /// <summary>A part of the map is known now, and what stands there.</summary>
    internal void Find(Predicate<mapObjectInfo> which, bool state)
    {
        foreach (var icon in mapObjects)
            if (which(icon)) icon.mapPartOwnerFound = state;
    }

    static SceneObject Copy(SceneObject template, Transform parent)
    {
        if (template == null) return null;

        var made = template.Clone(parent);
        made.Active = true;
        return made;
    }

    void Forget(mapObjectInfo icon)
    {
        if (chosen == icon) Choose(null);
        icon.mapIcon?.SceneObject.Destroy();
        if (icon.compassIcon is { } onCompass)
        {
            compassIconList.Remove(onCompass);
            onCompass.iconRectTransform?.SceneObject.Destroy();
        }
        (icon.mapIcon, icon.textName, icon.compassIcon) = (null, null, null);
    }

    void PlaceIcons()
    {
        var window = mainMapUISystem.mapWindow.Size;
        if (mainMapUISystem.playerMapIcon is { } own && playerMapObjectInformation == null)
        {
            own.AnchoredPosition = OnWindow(Player.Position, window);
            own.Transform.LocalAngles = new(0, 0, mapOpened || !rotateMap ? -Player.Angles.Y : 0);
        }
        for (int i = mapObjects.Count - 1; i >= 0; i--)
        {
            var icon = mapObjects[i];
            if (icon.mapObject == null)
            {
                Forget(icon);
                mapObjects.RemoveAt(i);
            }
            else if (icon.mapIcon is { } pane) Place(icon, pane, window);
        }
    }

    void Place(mapObjectInfo icon, Pane pane, Vector2 window)
    {
        bool shown = IsShown(icon);
        var at = shown ? OnWindow(icon.mapObject.Transform.Position + icon.offset, window) : default;
        bool beyond = shown && Beyond(ref at, window / 2 - new Vector2(borderOffScreen));
        shown &= !beyond || showOffScreenIcons && mapViewIn2dActive;
        if (pane.SceneObject.Active != shown) pane.SceneObject.Active = shown;
        if (!shown) return;

        float size = (beyond ? offScreenIconSize : iconSize) * (mapOpened ? openMapIconSizeMultiplier : 1) + icon.extraIconSizeOnMap;
        pane.AnchoredPosition = at;
        pane.Size = new(size);
        float angle = icon.followObjectRotation ? turn - icon.mapObject.Transform.Angles.Y : icon.followCameraRotation ? turn : 0;
        if (icon.followObjectRotation || icon.followCameraRotation) pane.Transform.LocalAngles = new(0, 0, angle);
        if (icon.textName == null) return;

        bool named = useTextInIcons && mapOpened && !beyond && (!mapViewIn2dActive || currentOrthographicSize <= zoomToActivateTextIcons);
        if (icon.textName.Active != named) icon.textName.Active = named;
    }

    bool IsShown(mapObjectInfo icon) => icon.isActivated && icon.mapPartOwnerFound && (icon.visibleAllBuildings || icon.buildingIndex == currentBuildingIndex)
        && (mapViewIn2dActive
            ? currentOrthographicSize <= zoomToActivateIcons && (!showIconsByFloor || icon.visibleAllFloors || icon.floorIndex == currentFloorIndex)
            : showIconsOn3dView);

    /// <summary>From the middle of the window, in its pixels.</summary>
    Vector2 OnWindow(Vector3 place, Vector2 window)
    {
        var share = mainMapCamera.WorldToViewport(place);
        return (new Vector2(share.X, share.Y) - new Vector2(.5f)) * window;
    }

    /// <summary>Brings it back to the edge.</summary>
    bool Beyond(ref Vector2 at, Vector2 half)
    {
        if (usingCircleMap && !mapOpened)
        {
            float radius = MathF.Min(half.X, half.Y), away = at.Length();
            if (away <= radius) return false;

            at *= radius / away;
            return true;
        }
        var inside = Vector2.Clamp(at, -half, half);
        bool beyond = inside != at;
        at = inside;
        return beyond;
    }

    /// <summary>One icon.</summary>
    public class mapObjectInfo
    {
        public string name = "", typeName = "";
        public SceneObject mapObject;
        public Pane mapIcon;
        public SceneObject textName;
        public int ID, buildingIndex, floorIndex, mapPartIndex;
        public Vector3 offset;
        public float extraIconSizeOnMap;
        /// <summary>Its kind is switched on in the legend.</summary>
        public bool isActivated;
        /// <summary>The room in which it stands is known.</summary>
        public bool mapPartOwnerFound;
        public bool visibleAllFloors, visibleAllBuildings;
        public bool followCameraRotation, followObjectRotation;
        public compassIconInfo compassIcon;
    }
}
