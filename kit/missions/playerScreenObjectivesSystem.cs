/*
 * Keeps one player's copies of the shared marks and places, turns and labels their icons on his
 * HUD at each physics step. New marks go into the shared list first, which gives them an ID;
 * addElementToList then makes this player's copy and icon. Removal takes the same way: RemoveById
 * on the shared list calls back removeElementFromList here. OnStart must have found the shared
 * list before marks can be added.
 */
using System.Globalization;

namespace Qorvel;

/// <summary>Marks what matters to a player on the screen.</summary>
public class playerScreenObjectivesSystem : Behaviour
{
    public bool showObjectivesActive = true;
    /// <summary>How far out the marks of unseen things stand, as a share of half the screen.</summary>
    public float iconOffset = .85f;
    public float minDifferenceToUpdateDistanceToObject = .4f;
    /// <summary>
    /// Marks beyond maxDistanceToHideObjectives are only hidden, and show again once he is nearer.
    /// </summary>
    public bool hideObjectivesIfMaxDistanceReached;
    public float maxDistanceToHideObjectives = 2000;
    /// <summary>The part of the HUD in which the marks are.</summary>
    public string mainPanelName = "Screen Objectives Info";
    public Transform objectiveIconParent;
    public Transform player;
    public Camera mainCamera;
    public playerCamera mainPlayerCamera;

    [RunTime] public bool showObjectivesPaused;
    [RunTime] public List<screenObjectivesSystem.objectiveInfo> objectiveList = [];

    screenObjectivesSystem shared;
    HudPanel panel;

    protected override void OnStart()
    {
        player ??= Transform;
        shared = Qorvel_Utils.Manager<screenObjectivesSystem>();
        showObjectivesActive &= shared != null;
        // Registering also hands over the marks that exist already, so a late player gets them.
        if (showObjectivesActive) shared.addNewPlayer(this);
    }

    protected override void OnDestroy() => shared?.playerScreenObjectivesList.Remove(this);

    protected override void OnPhysicsStep()
    {
        if (!showObjectivesActive || showObjectivesPaused) return;

        // one may go as it is reached, and whoever hears of that may take others away
        for (int i = objectiveList.Count - 1; i >= 0; i = Math.Min(i, objectiveList.Count) - 1) Update(objectiveList[i]);
    }

    void Update(screenObjectivesSystem.objectiveInfo mark)
    {
        if (mark.mapObject == null)
        {
            // This ends in removeElementFromList, which destroys the icon, so the method has to
            // return before it touches the icon.
            shared.RemoveById(mark.ID);
            return;
        }
        var target = mark.mapObject.Transform;
        // A negative offset counts as 0. Distance is measured to the raised point, so with an
        // offset of 3 a player right at the object is still 3 away, and a closeDistance of 3 isn't
        // met.
        var point = target.Position + target.Up * MathF.Max(0, mark.iconOffset);
        float distance = Vector3.Distance(player.Position, point);
        if (mark.useCloseDistance && distance < mark.closeDistance)
        {
            shared.RemoveById(mark.ID);
            return;
        }
        // it may get up again
        bool hidden = mark.showIconPaused || applyDamage.checkIfDead(mark.mapObject)
            || hideObjectivesIfMaxDistanceReached && distance > maxDistanceToHideObjectives;
        // Null means that the point is in view, a number is the angle for the off-screen icon.
        // Hidden marks give null as well, so isSeen has to ask for hidden again.
        float? turn = hidden ? null : panel.PlaceOrPoint(mark.iconTransform.SceneObject, point, iconOffset);
        bool isSeen = !hidden && turn is null, isBeyond = turn is not null && mark.showOffScreenIcon;
        mark.onScreenIcon.Active = isSeen;
        mark.offScreenIcon.Active = isBeyond;
        if (turn is { } angle) mark.offScreenIcon.Transform.LocalAngles = new(0, 0, angle);
        if (mark.iconText == null) return;

        bool tells = isSeen && mark.showDistance || isBeyond && mark.showDistanceOffScreen;
        mark.iconText.SceneObject.Active = tells;
        // A lastDistance of 0 means that nothing is written yet. Later the text changes only when
        // the distance is off by more than the minimum: with 20 written and .4 allowed, 20.3
        // leaves it and 20.6 writes 21.
        if (!tells || mark.lastDistance != 0 && MathF.Abs(distance - mark.lastDistance) <= minDifferenceToUpdateDistanceToObject) return;

        mark.lastDistance = distance;
        mark.iconText.Text = MathF.Round(distance).ToString(CultureInfo.InvariantCulture);
    }

    public void addElementToPlayerList(
        SceneObject obj, bool addMapIcon, bool useCloseDistance, bool showOffScreen, bool showMapWindowIcon, bool showDistanceInfo,
        bool showDistanceOffScreenInfo, float radiusDistance, Color objectiveColor, float iconOffset, string objectiveIconName,
        bool useCustomObjectiveColor, bool removeCustomObjectiveColor, int buildingIndex, bool addIconOnRestOfPlayers)
    {
        if (objectAlreadyOnList(obj)) return;

        screenObjectivesSystem.objectiveInfo mark = new()
        {
            mapObject = obj, useCloseDistance = useCloseDistance, closeDistance = radiusDistance, showOffScreenIcon = showOffScreen,
            showDistance = showDistanceInfo, showDistanceOffScreen = showDistanceOffScreenInfo, iconOffset = iconOffset,
            onlyFor = addIconOnRestOfPlayers ? null : SceneObject
        };
        // Mark fills in the ID, the prefab and the default close distance that the copies take
        // over, so it runs before players get the mark. A null colour stands for the kind's own.
        if (!shared.Mark(mark, objectiveIconName, useCustomObjectiveColor ? objectiveColor : null, !removeCustomObjectiveColor)) return;

        if (addMapIcon && showMapWindowIcon)
            mapCreator.Instance?.addMapObject(new(obj, "Objective") { VisibleInAllBuildings = true, VisibleInAllFloors = true, BuildingIndex = buildingIndex });
        shared.playerScreenObjectivesList.ForEach(one => one.addElementToList(mark));
    }

    /// <summary>His copy of a mark, if it is one that he sees.</summary>
    internal void addElementToList(screenObjectivesSystem.objectiveInfo shared)
    {
        if (shared.onlyFor is not null && shared.onlyFor != SceneObject) return;

        // Looked up with the first mark and then kept; if none is found, this mark is left out and
        // the next one tries again.
        panel ??= HudPanel.Find(objectiveIconParent, SceneObject, mainPanelName, mainPlayerCamera, mainCamera);
        if (!showObjectivesActive || panel is null || objectiveList.Exists(mark => mark.ID == shared.ID)) return;

        var icon = panel.Add(shared.iconPrefab);
        icon.Active = true;
        var parts = icon.Get<objectiveIconInfo>();
        // Icon parts differ by player, so they go into a copy and not into the shared mark.
        var mark = shared.Copy();
        (mark.onScreenIcon, mark.offScreenIcon) = (parts.onScreenIcon, parts.offScreenIcon);
        mark.iconText = parts.iconText;
        mark.iconTransform = icon.Get<Pane>();
        // Both stay off until the next step knows where the point lies.
        mark.onScreenIcon.Active = mark.offScreenIcon.Active = false;
        if (mark.iconText != null) mark.iconText.SceneObject.Active = false;
        if (parts.nameText != null) parts.nameText.Text = mark.mapObject.Get<mapObjectInformation>()?.getMapObjectName() ?? mark.Name;
        objectiveList.Add(mark);
        // A pause before the first mark found no panel to hide, so it is hidden now.
        if (showObjectivesPaused) panel.Show(false);
    }

    internal void removeElementFromList(int id)
    {
        int at = objectiveList.FindIndex(mark => mark.ID == id);
        // Players who never got the mark are asked too.
        if (at < 0) return;

        objectiveList[at].iconTransform?.SceneObject.Destroy();
        objectiveList.RemoveAt(at);
    }

    /// <returns>True, too, for those who show no marks: there is nothing to add.</returns>
    public bool objectAlreadyOnList(SceneObject objectToCheck) =>
        !showObjectivesActive || shared == null || objectToCheck == null || objectiveList.Exists(mark => mark.mapObject == objectToCheck);

    public void removeElementFromListByPlayer(SceneObject objectToRemove)
    {
        // Goes through the shared list, so other players lose the mark too, and its object is told
        // that it was reached.
        if (objectiveList.Find(mark => mark.mapObject == objectToRemove) is { } mark) shared.RemoveById(mark.ID);
    }

    public void removeElementListFromListByPlayer(List<Transform> objectToRemoveList)
    {
        foreach (var one in objectToRemoveList ?? [])
            if (one != null) removeElementFromListByPlayer(one.SceneObject);
    }

    public void pauseOrResumeShowObjectives(bool state)
    {
        showObjectivesPaused = state;
        panel?.Show(!state);
    }

    public void setShowObjectivesActiveState(bool state) => showObjectivesActive = state;
}
