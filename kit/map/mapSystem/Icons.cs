/*
 * Turns objects registered on the map into icons over its picture, with names and, where wanted, a
 * second icon on the compass. addMapObject makes or refills an entry in mapObjects. PlaceIcons
 * sets the player's arrow, has Place settle visibility, position and size of the entries, and then
 * calls WriteNames, which needs those results to find room for the names. Place reads the object
 * of a shown entry, so ForgetWhatIsGone has to drop entries whose object is gone before that.
 */
namespace Qorvel;

/// <summary>The icons over the map's picture.</summary>
public partial class mapSystem
{
    public float iconSize = 30, offScreenIconSize = 18, openMapIconSizeMultiplier = 1.3f;
    /// <summary>Icons whose kind wants it stay at the window's edge, so many pixels inside.</summary>
    public bool showOffScreenIcons = true;
    public float borderOffScreen = 12;
    /// <summary>The window in the game is round, and as wide as it is high without a radius of its own.</summary>
    public bool usingCircleMap;
    /// <summary>
    /// Taken as it is when above 0; else Beyond takes the smaller half of the window, from which
    /// the border is already off.
    /// </summary>
    public float circleMapRadius;
    /// <summary>How fast icons grow and shrink, per second; at once when 0.</summary>
    public float changeIconSizeSpeed;
    public bool showIconsByFloor = true;
    /// <summary>Icons and names show as long as no more is seen than that, in metres from the middle to the upper edge.</summary>
    public float zoomToActivateIcons = 1000, zoomToActivateTextIcons = 100;
    /// <summary>Degrees of the lens up to which they show in the view from the side.</summary>
    public float zoomToActivateIcons3d = 100, zoomToActivateTextIcons3d = 100;
    public bool showIconsOn3dView = true, hideOffscreenIconsOn3dView;
    public bool useTextInIcons;
    /// <summary>Copied for each name.</summary>
    public SceneObject mapObjectTextIcon;
    public Color mapObjectTextIconColor = Color.White;
    public int mapObjectTextSize = 20;
    /// <summary>The player is shown by a mark like any other, and not by the map's own arrow.</summary>
    public bool playerUseMapObjectInformation;
    public Vector3 playerIconOffset;

    [RunTime] public List<mapObjectInfo> mapObjects = [];

    /// <summary>Where something is written already, or an icon stands.</summary>
    readonly List<Rect> taken = [];

    List<mapIconType> Types => mapCreatorManager?.mapIconTypes ?? [];

    public int getIconTypeIndexByName(string typeName) => Types.FindIndex(type => type.typeName == typeName);

    /// <summary>An object that it knows already gets another icon.</summary>
    public void addMapObject(mapMark mark)
    {
        if (!mainMapUISystemAssigned || mark?.Object is null) return;

        var icon = mapObjects.Find(known => known.mapObject == mark.Object);
        // The entry stays and its panes are made anew, so an object has one entry in the list.
        // Forget also ends the choice of it.
        if (icon is null) mapObjects.Add(icon = new() { mapObject = mark.Object });
        else Forget(icon);

        var point = mark.Object.Get<mapObjectInformation>();
        icon.typeName = mark.Type;
        icon.ID = mark.ID;
        icon.offset = mark.Offset;
        icon.extraIconSizeOnMap = mark.ExtraSize;
        icon.name = point?.getMapObjectName() ?? mark.Type;
        icon.buildingIndex = mark.BuildingIndex;
        icon.mapPartIndex = mark.MapPartIndex;
        (icon.visibleAllBuildings, icon.visibleAllFloors) = (mark.VisibleInAllBuildings, mark.VisibleInAllFloors);
        (icon.followCameraRotation, icon.followObjectRotation) = (mark.FollowsCamera, mark.FollowsObject);
        // The object's own floor counts unless the mark asks for a calculated one, which goes by
        // height and is -1 where the building has no floor with an object.
        icon.floorIndex = point is not null && !mark.CalculateFloor ? point.floorIndex : NearestFloor(mark.BuildingIndex, mark.Object.Transform.Position.Y);
        if (showWarningMessages && !icon.visibleAllFloors && mapCreatorManager?.FloorAt(icon.buildingIndex, icon.floorIndex) is null)
            Log.Warning($"WARNING: map object for {mark.Object.Name} hasn't been configured properly, please check its settings: "
                + $"there is no building {icon.buildingIndex} with a floor {icon.floorIndex}");
        // An index below 0 means that it belongs to no room, and it is known at once. A room that
        // isn't found gives null, which also differs from false, so what hides the icon is a room
        // that is found and not yet enabled.
        icon.mapPartOwnerFound = icon.mapPartIndex < 0
            || mapCreatorManager?.PartAt(icon.buildingIndex, icon.floorIndex, icon.mapPartIndex)?.mapPartEnabled != false;

        // An unknown type leaves the entry in the list without a pane or label, and PlaceIcons and
        // WriteNames pass over it.
        if (Types.Find(type => type.typeName == mark.Type) is not { } kind)
        {
            if (showWarningMessages)
                Log.Warning($"WARNING: the icon type {mark.Type} is not configured in the map icon manager, "
                    + "check the configuration in the map system inspector");
            return;
        }
        (icon.isActivated, icon.kind) = (!hiddenTypes.Contains(mark.Type), kind);
        icon.mapIcon = Copy(kind.icon, mainMapUISystem.mapRender.Transform)?.Get<Pane>();
        // Hidden until Place has a position for it; as it then appears, Grow gives it its size at
        // once.
        icon.mapIcon?.SceneObject.Active = false;
        // he himself lies over all of them
        mainMapUISystem.playerMapIcon?.Transform.SiblingIndex = mainMapUISystem.mapRender.Transform.ChildCount - 1;
        // The label is a child of the icon and moves with it, so Write sets its position from the
        // icon's middle.
        if (icon.mapIcon != null && mapObjectTextIcon != null && Copy(mapObjectTextIcon, icon.mapIcon.Transform) is { } text)
        {
            icon.textName = text.GetBelow<Label>(inactiveToo: true);
            if (icon.textName is { } written)
            {
                written.Text = icon.name;
                written.Color = mapObjectTextIconColor;
                written.Size = mapObjectTextSize;
            }
            icon.textName?.SceneObject.Active = false;
        }
        // The mark's own compass icon goes before that of its kind, and the height is taken from
        // the same source as the icon.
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
        // Without the check for null, an entry whose object is gone would match a null argument,
        // and reading its height would fail.
        foreach (var icon in mapObjects)
            if (objectToSearch != null && icon.mapObject == objectToSearch)
                icon.floorIndex = NearestFloor(icon.buildingIndex, objectToSearch.Transform.Position.Y);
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

    /// <summary>
    /// Clears what belongs to an entry but leaves the entry in mapObjects: callers remove or refill
    /// it. The choice is dropped first, so that the ring doesn't hang on a pane that is destroyed.
    /// </summary>
    void Forget(mapObjectInfo icon)
    {
        if (chosen == icon) Choose(null);
        icon.mapIcon?.SceneObject.Destroy();
        if (icon.compassIcon is { } onCompass)
        {
            compassIconList.Remove(onCompass);
            onCompass.iconRectTransform?.SceneObject.Destroy();
        }
        icon.mapIcon = null;
        icon.textName = null;
        icon.compassIcon = null;
    }

    void PlaceIcons()
    {
        // an icon that is wholly outside is no icon; one at the edge of the growing window stays inside it
        var window = Vector2.Min(pictureSize, mainMapUISystem.mapWindow.Size);
        if (mainMapUISystem.playerMapIcon is { } own)
        {
            own.SceneObject.Active = !playerUseMapObjectInformation;
            own.AnchoredPosition = OnPicture(Player.Position + playerIconOffset);
            Grow(own, ownSize * Growth);
            own.Transform.LocalAngles = new(0, 0, Heading - Player.Angles.Y);
            own.Get<CanvasGroup>()?.Opacity = ShowsHim || !mapViewIn2dActive ? 1 : .3f;
        }
        foreach (var icon in mapObjects)
            if (icon.mapIcon is { } pane) Place(icon, pane, window);
        WriteNames();
    }

    /// <summary>Also from the strip, where it would lead to nothing.</summary>
    void ForgetWhatIsGone()
    {
        // Backwards, so that RemoveAt moves just those entries that have been looked at.
        for (int i = mapObjects.Count - 1; i >= 0; i--)
        {
            if (mapObjects[i].mapObject != null) continue;

            Forget(mapObjects[i]);
            mapObjects.RemoveAt(i);
        }
    }

    void Place(mapObjectInfo icon, Pane pane, Vector2 window)
    {
        bool shown = IsShown(icon);
        var at = shown ? OnPicture(icon.mapObject.Transform.Position + icon.offset) : default;
        // The border comes off first: a window of 400 by 300 with a border of 12 gives halves of
        // 188 and 138, and an icon at (250, 50) is drawn in to (188, 50).
        icon.isBeyond = shown && Beyond(ref at, window / 2 - new Vector2(borderOffScreen));
        shown &= !icon.isBeyond || showOffScreenIcons && icon.kind.staysAtEdge && (mapViewIn2dActive || !hideOffscreenIconsOn3dView);
        // Asked before Active is changed in the next line, else it would be false each time.
        bool appears = shown && !pane.SceneObject.Active;
        if (pane.SceneObject.Active != shown) pane.SceneObject.Active = shown;
        if (!shown) return;

        // nobody sees a hair's breadth, and what stays needs not be painted anew
        if (Vector2.DistanceSquared(pane.AnchoredPosition, at) > .04f) pane.AnchoredPosition = at;
        // With the sizes set above and the map open, 30 becomes 39 inside the window and 18
        // becomes 23.4 at the edge; the extra size is added after that and doesn't grow.
        Grow(pane, new((icon.isBeyond ? offScreenIconSize : iconSize) * Growth + icon.extraIconSizeOnMap), appears);
        // The object's rotation wins if both are asked for; following the camera alone turns the
        // icon by Heading.
        if (icon.followObjectRotation || icon.followCameraRotation)
            pane.Transform.LocalAngles = new(0, 0, Heading - (icon.followObjectRotation ? icon.mapObject.Transform.Angles.Y : 0));
    }

    float Growth => mapOpened ? openMapIconSizeMultiplier : 1;

    void Grow(Pane pane, Vector2 size, bool atOnce = false)
    {
        if (pane.Size == size) return;

        // The distance is squared, so .04 means .2 units. The blend nears its goal by shares and
        // would else go on in ever smaller steps; the last one is made at once, and from then on
        // the sizes are equal and the method returns early.
        bool isThere = atOnce || changeIconSizeSpeed <= 0 || Vector2.DistanceSquared(pane.Size, size) < .04f;
        pane.Size = isThere ? size : Vector2.Lerp(pane.Size, size, Share(changeIconSizeSpeed));
    }

    /// <summary>Below each icon, or else above or beside it; where there is no room for it, a name is left out.</summary>
    void WriteNames()
    {
        // Here named still holds the last run's answer. So the first run after the map is closed
        // goes on, sets it to false and hides the names; later ones return at once.
        if (!mapOpened && !named) return;

        taken.Clear();
        named = mapOpened && useTextInIcons && currentCameraSize <= (mapViewIn2dActive ? zoomToActivateTextIcons : zoomToActivateTextIcons3d);
        foreach (var icon in mapObjects)
            if (named && icon.mapIcon is { SceneObject.Active: true } pane) taken.Add(Around(pane.AnchoredPosition, pane.Size * .8f));
        foreach (var over in mainMapUISystem.overPicture)
            if (named && over.SceneObject.ActiveInScene) taken.Add(Around(mainMapUISystem.mapRender.PlaceOf(over.Middle), over.Rect.Size));
        if (named && ShowsHim && mainMapUISystem.playerMapIcon is { } own) taken.Add(Around(own.AnchoredPosition, own.Size * .8f));
        // The chosen one comes first and so gets its place before other names can take it.
        if (chosen is not null) Write(chosen);
        foreach (var icon in mapObjects)
            if (icon != chosen) Write(icon);
    }

    bool named;

    static readonly Vector2[] sides = [-Vector2.UnitY, Vector2.UnitY, Vector2.UnitX, -Vector2.UnitX];

    void Write(mapObjectInfo icon)
    {
        if (icon.textName is not { } label) return;

        bool shown = false;
        if (named && (icon.kind.showsName || icon == chosen) && !icon.isBeyond && icon.mapIcon is { SceneObject.Active: true } pane)
        {
            var size = label.Measure();
            foreach (var side in sides)
            {
                // For a pane of 30 by 30 and a name of 60 by 20, the first side gives (0, -25): 15
                // for half the icon and 10 for half the name, so that the name lies against the
                // icon's lower edge.
                var away = side * (pane.Size * (side.Y == 0 ? .8f : 1) + size) / 2;
                // Eight units wider than the text, so that names side by side don't run together.
                var place = Around(pane.AnchoredPosition + away, size + new Vector2(8, 0));
                if (taken.Exists(other => other.Touches(place))) continue;

                taken.Add(place);
                shown = true;
                if (label.Pane.AnchoredPosition != away) label.Pane.AnchoredPosition = away;
                break;
            }
        }
        if (label.SceneObject.Active != shown) label.SceneObject.Active = shown;
    }

    static Rect Around(Vector2 middle, Vector2 size) => new(middle.X - size.X / 2, middle.Y - size.Y / 2, size.X, size.Y);

    /// <summary>
    /// The 2D view asks for zoom and floor: with zoomToActivateIcons at 1000 and mostZoom at 200,
    /// an icon goes at a size above 200. The 3D view asks for its own switch and the lens, and
    /// disregards floors and mostZoom.
    /// </summary>
    bool IsShown(mapObjectInfo icon) => icon.isActivated && icon.mapPartOwnerFound && (icon.visibleAllBuildings || icon.buildingIndex == currentBuildingIndex)
        && (mapViewIn2dActive
            ? currentOrthographicSize <= MathF.Min(zoomToActivateIcons, icon.kind.mostZoom)
                && (!showIconsByFloor || icon.visibleAllFloors || icon.floorIndex == currentFloorIndex)
            : showIconsOn3dView && currentFieldOfView <= zoomToActivateIcons3d);

    /// <summary>From the middle of the picture, in its units.</summary>
    Vector2 OnPicture(Vector3 place)
    {
        var share = mainMapCamera.WorldToViewport(place);
        // The viewport runs from 0 to 1 with .5 in the middle: .75 across a picture 800 wide gives
        // 200.
        return (new Vector2(share.X, share.Y) - new Vector2(.5f)) * pictureSize;
    }

    /// <summary>Brings it back to the edge.</summary>
    bool Beyond(ref Vector2 at, Vector2 half)
    {
        if (usingCircleMap && !mapOpened)
        {
            float radius = circleMapRadius > 0 ? circleMapRadius : MathF.Min(half.X, half.Y), away = at.Length();
            if (away <= radius) return false;

            // Shortened along its own direction: (300, 400) is 500 away and with a radius of 100
            // becomes (60, 80).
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
        public mapIconType kind;
        public SceneObject mapObject;
        /// <summary>
        /// Null without a configured type or a template; PlaceIcons then leaves the entry alone.
        /// </summary>
        public Pane mapIcon;
        public Label textName;
        public int ID, buildingIndex, floorIndex, mapPartIndex;
        public Vector3 offset;
        public float extraIconSizeOnMap;
        /// <summary>It lies outside the window.</summary>
        public bool isBeyond;
        /// <summary>Its kind is switched on in the legend.</summary>
        public bool isActivated;
        /// <summary>The room in which it stands is known.</summary>
        public bool mapPartOwnerFound;
        public bool visibleAllFloors, visibleAllBuildings;
        public bool followCameraRotation, followObjectRotation;
        public compassIconInfo compassIcon;
    }
}
