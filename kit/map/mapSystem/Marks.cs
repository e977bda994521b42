namespace Qorvel;

/// <summary>What a player chooses on the map, marks there, and where he travels.</summary>
public partial class mapSystem
{
    /// <summary>Metres from the middle at which the 3D view finds ground.</summary>
    const float Far = 1000;

    /// <summary>Has a <see cref="mapObjectInformation"/> of the next kind.</summary>
    public SceneObject markPrefab;
    /// <summary>Whoever goes over the map by keys or a stick sees a cross, and what is nearest to it is chosen.</summary>
    public bool useMapCursor, showInfoIconInsideCursor;
    /// <summary>What is chosen has a ring around it.</summary>
    public bool useCurrentMapIconPressed;
    /// <summary>A new mark belongs to what he looks at; else to what its template says.</summary>
    public bool setMarkOnCurrenBuilding, setMarkOnCurrentFloor;
    /// <summary>It has a legend, where each kind of icon can be switched off.</summary>
    public bool useMapIndexWindow;
    public float maxDistanceToMapIcon = 40;
    public Color disabledRemoveMarkColor = new(.4f, .4f, .4f), disabledQuickTravelColor = new(.4f, .4f, .4f);
    public int layerMaskToPlaceMark = Layers.Everything;

    [RunTime] public List<SceneObject> markList = [];
    [RunTime] public List<glossaryElementInfo> glossaryList = [];

    readonly HashSet<string> hiddenTypes = [];
    mapObjectInfo chosen;

    /// <summary>What he has chosen can be reached from here, or is a mark of his own.</summary>
    public bool MayTravel => chosen?.mapObject?.Get<quickTravelStationSystem>() is { stationActivated: true };
    public bool MayRemoveMark => chosen is not null && markList.Contains(chosen.mapObject);

    /// <summary>Where he points, or else in the middle of the page.</summary>
    public void placeMark()
    {
        if (!mapOpened || markPrefab == null || floors.ElementAtOrDefault(currentFloorIndex)?.floor is not { } floor) return;

        var (eye, at) = (mainMapCamera, Pointed);
        var place = center + eye.Transform.Right * (at.X * currentOrthographicSize) + eye.Transform.Up * (at.Y * currentOrthographicSize);
        if (!mapViewIn2dActive)
        {
            var way = eye.ViewportToWorld(new(.5f + at.X / 2 / eye.Aspect, .5f + at.Y / 2, 1)) - eye.Transform.Position;
            if (Physics.Ray(eye.Transform.Position, way.Normalized, out var ground, Far, layerMaskToPlaceMark, triggers: false)) place = ground.Point;
        }
        var template = markPrefab.Get<mapObjectInformation>();
        PutMark(mapCreatorManager.Within(currentBuildingIndex, place).WithY(floor.Transform.Position.Y),
            setMarkOnCurrenBuilding ? currentBuildingIndex : template?.buildingIndex ?? 0,
            setMarkOnCurrentFloor ? currentFloorIndex : template?.floorIndex ?? 0);
    }

    /// <summary>Takes away the mark at which he points, or sets one.</summary>
    public void placeOrRemoveMark()
    {
        if (!mapOpened) return;

        if (!byKeys && Find(Input.MousePosition) is { } seen && IconOf(seen) is { } icon) Choose(icon);
        else if (!byKeys) Choose(null);
        if (MayRemoveMark) removeMark();
        else placeMark();
    }

    public void PutMark(Vector3 place, int building, int floor)
    {
        if (markPrefab is null) return;

        var mark = markPrefab.Clone(place, Quaternion.Identity);
        (mark.Name, mark.Active) = ($"Mark_{markList.Count + 1}", true);
        markList.Add(mark);
        if (mark.Get<mapObjectInformation>() is not { } point) return;

        point.activateAtStart = false;
        point.buildingIndex = building;
        point.floorIndex = floor;
        point.createMapIconInfo();
    }

    public void removeMark()
    {
        if (!MayRemoveMark) return;

        var mark = chosen.mapObject;
        Choose(null);
        RemoveMark(mark);
    }

    void RemoveMark(SceneObject mark)
    {
        markList.Remove(mark);
        mark.Get<mapObjectInformation>()?.removeMapObject();
        mark.Destroy();
    }

    public void activateQuickTravel()
    {
        if (!MayTravel) return;

        var station = chosen.mapObject.Get<quickTravelStationSystem>();
        var who = playerControllerManager is { driving: true } driver && driver.getCurrentVehicle() is { } vehicle ? vehicle.Transform : Player;
        openOrCloseMapExternally(false);
        station.travelToThisStation(who);
        if (station.Get<mapObjectInformation>() is { } there) GoTo(there.buildingIndex, there.floorIndex);
        center = Player.Position;
    }

    public void changeMapIndexWindowState() =>
        mainMapUISystem?.setMapIndexWindowActiveState(useMapIndexWindow && mainMapUISystem.mapIndexWindow is { Active: false });

    public void enableOrDisableMapIconType(Slider slider)
    {
        if (glossaryList.Find(entry => entry.slider == slider) is { } entry) enableOrDisableMapIconTypeByName(slider.Value != 0, entry.typeName);
    }

    public void enableOrDisableAllMapIconType(Slider slider)
    {
        foreach (var entry in glossaryList) enableOrDisableMapIconTypeByName(slider is { Value: not 0 }, entry.typeName);
    }

    public void enableOrDisableMapIconTypeByName(bool value, string mapIconTypeName)
    {
        if (value) hiddenTypes.Remove(mapIconTypeName);
        else hiddenTypes.Add(mapIconTypeName);
        foreach (var icon in mapObjects)
            if (icon.typeName == mapIconTypeName) icon.isActivated = value;
        glossaryList.Find(entry => entry.typeName == mapIconTypeName)?.slider?.SetQuietly(value ? 1 : 0);
    }

    public void enableOrDisableTextInIcons(Slider slider) => useTextInIcons = slider is { Value: not 0 };

    /// <summary>One entry for each kind of icon.</summary>
    void BeginLegend()
    {
        if (!useMapIndexWindow || mainMapUISystem.mapIndexWindowContent is not { } content || content.Transform.ChildCount == 0) return;

        var template = content.Transform.Children[0].SceneObject;
        foreach (var kind in Types.FindAll(kind => kind.isInLegend))
        {
            var made = Copy(template, content.Transform);
            if (made.Get<glossaryElement>()?.glossaryInfo is not { } entry) continue;

            entry.typeName = made.Name = kind.typeName;
            entry.textName?.Text = kind.typeName;
            if (entry.icon != null) Copy(kind.icon, entry.icon)?.Get<Pane>()?.Size = entry.icon.Get<Pane>().Size;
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
        mainMapUISystem.checkCurrentIconPressed(useCurrentMapIconPressed && icon?.mapIcon != null, icon?.mapIcon?.Transform);
        mainMapUISystem.setMapObjectInfoText(icon?.mapObject?.Get<mapObjectInformation>()?.description ?? "", icon?.name ?? "");
        mainMapUISystem.removeMarkButtonImage?.Color = MayRemoveMark ? Color.White : disabledRemoveMarkColor;
        mainMapUISystem.quickTravelButtonImage?.Color = MayTravel ? Color.White : disabledQuickTravelColor;
    }

    void PointAtNearest()
    {
        mapObjectInfo nearest = null;
        float least = maxDistanceToMapIcon;
        foreach (var icon in mapObjects)
            if (icon.mapIcon is { SceneObject.Active: true } pane && pane.AnchoredPosition.Length() is var away && away < least)
                (nearest, least) = (icon, away);
        Choose(nearest);
    }

    /// <summary>An entry of the legend.</summary>
    public class glossaryElementInfo
    {
        public Label textName;
        /// <summary>Where its icon is shown.</summary>
        public Transform icon;
        public string typeName = "";
        public Slider slider;
    }
}
