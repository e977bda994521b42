namespace Qorvel;

/// <summary>What a player chooses on the map, marks there, and where he travels.</summary>
public partial class mapSystem
{
    /// <summary>Metres from the middle at which the 3D view finds ground.</summary>
    const float Far = 1000;

    /// <summary>Has a <see cref="mapObjectInformation"/> of the next kind.</summary>
    public SceneObject markPrefab;
    public string beaconIconTypeName = "Beacon", markIconTypeName = "Mark";
    /// <summary>What is nearest to the middle of the page is chosen, for whoever has no pointer.</summary>
    public bool useMapCursor;
    public float maxDistanceToMapIcon = 40;
    public Color disabledRemoveMarkColor = new(.4f, .4f, .4f), disabledQuickTravelColor = new(.4f, .4f, .4f);
    public int layerMaskToPlaceMark = Layers.Everything;

    [RunTime] public List<SceneObject> markList = [];
    [RunTime] public List<glossaryElementInfo> glossaryList = [];

    readonly HashSet<string> hiddenTypes = [];
    mapObjectInfo chosen;

    /// <summary>In the middle of the page.</summary>
    public void placeMark()
    {
        if (!mapOpened || markPrefab == null || floors.ElementAtOrDefault(currentFloorIndex)?.floor is not { } floor) return;

        var eye = mainMapCamera.Transform;
        var place = !mapViewIn2dActive && Physics.Ray(eye.Position, eye.Forward, out var ground, Far, layerMaskToPlaceMark, triggers: false)
            ? ground.Point : new(center.X, floor.Transform.Position.Y, center.Z);
        PutMark(place, currentBuildingIndex, currentFloorIndex);
    }

    /// <summary>Also for marks from a saved game.</summary>
    public void PutMark(Vector3 place, int building, int floor)
    {
        var mark = markPrefab.Clone(place, Quaternion.Identity);
        (mark.Name, mark.Active) = ($"Mark_{markList.Count + 1}", true);
        markList.Add(mark);
        if (mark.Get<mapObjectInformation>() is not { } point) return;

        (point.activateAtStart, point.buildingIndex, point.floorIndex) = (false, building, floor);
        point.createMapIconInfo();
    }

    public void removeMark()
    {
        if (chosen?.mapObject is not { } mark || !markList.Remove(mark)) return;

        mark.Get<mapObjectInformation>()?.removeMapObject();
        mark.Destroy();
        Choose(null);
    }

    public void activateQuickTravel()
    {
        if (chosen?.mapObject?.Get<quickTravelStationSystem>() is not { stationActivated: true } station) return;

        var who = playerControllerManager is { driving: true } driver && driver.getCurrentVehicle() is { } vehicle ? vehicle.Transform : Player;
        openOrCloseMapExternally(false);
        station.travelToThisStation(who);
        if (station.Get<mapObjectInformation>() is { } there) GoTo(there.buildingIndex, there.floorIndex);
        center = Player.Position;
    }

    public void changeMapIndexWindowState() => mainMapUISystem.setMapIndexWindowActiveState(mainMapUISystem.mapIndexWindow is { Active: false });

    public void enableOrDisableMapIconType(Slider slider)
    {
        if (glossaryList.Find(entry => entry.slider == slider) is { } entry) enableOrDisableMapIconTypeByName(slider.Value != 0, entry.typeName);
    }

    public void enableOrDisableAllMapIconType(Slider slider)
    {
        foreach (var entry in glossaryList) enableOrDisableMapIconTypeByName(slider.Value != 0, entry.typeName);
    }

    public void enableOrDisableMapIconTypeByName(bool value, string mapIconTypeName)
    {
        if (value) hiddenTypes.Remove(mapIconTypeName);
        else hiddenTypes.Add(mapIconTypeName);
        foreach (var icon in mapObjects)
            if (icon.typeName == mapIconTypeName) icon.isActivated = value;
        glossaryList.Find(entry => entry.typeName == mapIconTypeName)?.slider?.SetQuietly(value ? 1 : 0);
    }

    public void enableOrDisableTextInIcons(Slider slider) => useTextInIcons = slider.Value != 0;

    /// <summary>One entry for each kind of icon.</summary>
    void BeginLegend()
    {
        if (mainMapUISystem.mapIndexWindowContent is not { } content || content.Transform.ChildCount == 0) return;

        var template = content.Transform.Children[0].SceneObject;
        foreach (var kind in Types)
        {
            var made = Copy(template, content.Transform);
            if (made.Get<glossaryElement>()?.glossaryInfo is not { } entry) continue;

            entry.typeName = made.Name = kind.typeName;
            entry.textName?.Text = kind.typeName;
            if (entry.icon != null && kind.icon?.GetBelow<Image>(inactiveToo: true) is { } picture)
                (entry.icon.Texture, entry.icon.Color) = (picture.Texture, picture.Color);
            entry.slider?.SetQuietly(1);
            glossaryList.Add(entry);
        }
        template.Active = false;
        mainMapUISystem.setMapIndexWindowActiveState(false);
    }

    void Choose(mapObjectInfo icon)
    {
        if (icon == chosen || !mainMapUISystemAssigned) return;

        chosen = icon;
        mainMapUISystem.checkCurrentIconPressed(icon?.mapIcon != null, icon?.mapIcon?.Transform);
        mainMapUISystem.setMapObjectInfoText(icon?.mapObject?.Get<mapObjectInformation>()?.description ?? "", icon?.name ?? "");
        mainMapUISystem.removeMarkButtonImage?.Color = icon?.typeName == markIconTypeName ? Color.White : disabledRemoveMarkColor;
        mainMapUISystem.quickTravelButtonImage?.Color = icon?.typeName == beaconIconTypeName ? Color.White : disabledQuickTravelColor;
    }

    /// <summary>What he chose with a pointer stays chosen until something is nearer to the middle.</summary>
    void PointAtNearest()
    {
        mapObjectInfo nearest = null;
        float least = maxDistanceToMapIcon;
        foreach (var icon in mapObjects)
            if (icon.mapIcon is { SceneObject.Active: true } pane && pane.AnchoredPosition.Length() is var away && away < least)
                (nearest, least) = (icon, away);
        if (nearest is not null) Choose(nearest);
    }

    /// <summary>An entry of the legend.</summary>
    public class glossaryElementInfo
    {
        public Label textName;
        public Image icon;
        public string typeName = "";
        public Slider slider;
    }
}
