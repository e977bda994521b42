/*
 * Draws one player's pickup icons on a HUD panel and decides at each physics step which are in
 * view. OnCreate registers with the pickUpManager, which from then on calls setPickUpIcon,
 * removeAtTargetByID and setPauseState with its IDs. The panel is looked up when the first icon
 * arrives, so an entry in icons implies that there is a panel. Visibility changes go through
 * SetVisible, which relies on iconActive matching what is on the screen.
 */
namespace Qorvel;

/// <summary>Shows one player where things lie that can be picked up: an icon floats over each.</summary>
public class playerPickupIconManager : Behaviour
{
    public bool showIconsActive = true;
    public checkIconType checkIcontype;
    /// <summary>Metres.</summary>
    public float maxDistanceIconEnabled;
    /// <summary>What hides a thing from the player's view, as seen from outside, in first person and out of his body.</summary>
    public int layer, layerForFirstPerson, layerForFBA;
    /// <summary>Hides by opacity instead of by switching off.</summary>
    public bool useCanvasGroupOnIcons;

    /// <summary>Copied for things that don't ask for another one.</summary>
    public SceneObject pickUpIconObject;
    public string mainPanelName = "Pickup Objects Icons";
    public Transform pickupObjectIconParent;

    public playerController playerControllerManager;
    public playerCamera mainPlayerCamera;
    public Camera mainCamera;
    public pickUpManager mainPickupManager;

    [RunTime] public bool showIconsPaused;

    readonly List<pickUpIconInfo> icons = [];
    HudPanel panel;
    bool mainPanelParentChecked;

    protected override void OnCreate()
    {
        if (!showIconsActive) return;

        if (mainPickupManager == null) mainPickupManager = Qorvel_Utils.Manager<pickUpManager>();
        // Without a manager nobody would send icons, so the component turns itself off.
        if (mainPickupManager == null) showIconsActive = false;
        else mainPickupManager.addNewPlayer(this);
    }

    /// <summary>
    /// Otherwise the manager would go on calling a destroyed player.
    /// </summary>
    protected override void OnDestroy() => mainPickupManager?.playerPickupIconManagerList.Remove(this);

    protected override void OnPhysicsStep()
    {
        // The count is checked before the panel, which is still null as long as no icon was added.
        if (!showIconsActive || showIconsPaused || icons.Count == 0 || panel.Camera is not { } camera) return;

        var eye = camera.Transform.Position;
        foreach (var icon in icons)
        {
            if (icon.paused || icon.target == null) continue;

            var place = icon.target.Transform.Position;
            // Place comes first, because it puts the icon in position; the distance and line
            // checks run only if it returns true.
            SetVisible(icon, panel.Place(icon.iconObject, place) && Shows(place, eye));
        }
    }

    public void setPickUpIcon(SceneObject target, Texture texture, int ID, SceneObject template)
    {
        if (!showIconsActive || checkIcontype == checkIconType.nothing) return;

        if (!mainPanelParentChecked)
            panel = HudPanel.Find(pickupObjectIconParent, (playerControllerManager as Component ?? this).SceneObject, mainPanelName,
                mainPlayerCamera, mainCamera);
        // The search happens once, even if it finds nothing; without a panel, icons are then
        // ignored.
        mainPanelParentChecked = true;
        template ??= pickUpIconObject;
        if (panel is null || template == null || icons.Exists(i => i.ID == ID)) return;

        var made = panel.Add(template);
        // Switched on, with iconActive set to true below, because SetVisible acts only on a
        // difference and could not hide the icon at the end otherwise.
        made.Active = true;
        // A template without this component gets an empty one, which has no image, so the texture
        // is left out below.
        var icon = (made.Get<pickUpIcon>() ?? made.Add<pickUpIcon>()).pickUpElementInfo;
        icon.ID = ID;
        icon.target = target;
        (icon.iconObject, icon.iconActive) = (made, true);
        if (texture != null && icon.pickupIconImage != null) icon.pickupIconImage.Texture = texture;
        icons.Add(icon);
        panel.Show(!showIconsPaused);
        // until it is known to be in sight
        SetVisible(icon, false);
    }

    public void removeAtTargetByID(int ID)
    {
        if (icons.Find(i => i.ID == ID) is not { } icon) return;

        icon.iconObject.Destroy();
        icons.Remove(icon);
    }

    /// <summary>
    /// Pausing hides the icon right away, because the physics step skips paused ones. Resuming only
    /// lifts the mark, and the next step decides whether it is seen.
    /// </summary>
    public void setPauseState(bool state, int ID)
    {
        if (icons.Find(i => i.ID == ID) is not { } icon) return;

        icon.paused = state;
        if (state) SetVisible(icon, false);
    }

    public void pauseOrResumeShowIcons(bool state)
    {
        showIconsPaused = state;
        // Hides the panel as a whole and leaves each icon's own state alone; before the first icon
        // there may be no panel.
        panel?.Show(!state);
    }

    public void setShowIconsActiveState(bool state) => showIconsActive = state;

    /// <summary>
    /// Cheapest test first. With a maximum of 20 metres, a thing 25 metres away is hidden both for
    /// distance and for raycast, and one at exactly 20 passes. For raycast, anything hit on the
    /// obstacle layers between thing and eye hides it.
    /// </summary>
    bool Shows(Vector3 place, Vector3 eye)
    {
        if (checkIcontype == checkIconType.always_visible) return true;
        if (Vector3.Distance(place, eye) > maxDistanceIconEnabled) return false;

        return checkIcontype == checkIconType.distance || !Physics.Line(place, eye, out _, Obstacles);
    }

    /// <summary>
    /// First person is asked before full body awareness, so it wins if both are active; without a
    /// controller the outside view's layer applies.
    /// </summary>
    int Obstacles =>
        playerControllerManager switch { { firstPersonActive: true } => layerForFirstPerson, { fullBodyAwarenessActive: true } => layerForFBA, _ => layer };

    void SetVisible(pickUpIconInfo icon, bool state)
    {
        // Does nothing unless the state changes, which spares the panel a call at each step;
        // iconActive is updated within the call itself.
        if (icon.iconActive != state) HudPanel.SetVisible(icon.iconObject, icon.iconActive = state, useCanvasGroupOnIcons);
    }

    /// <summary>When an icon is shown: in plain sight within the distance, within the distance, whenever it is on the screen, never.</summary>
    public enum checkIconType { raycast, distance, always_visible, nothing }
}
