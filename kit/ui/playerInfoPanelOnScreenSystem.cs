/*
 * Fills one of the player's panels with the text of a place in the world and keeps it over that
 * place on the screen. getNewPanelInfo lists the place, picks a panel by name and makes the two
 * current; updateSystem then moves or hides the panel after each frame. disablePanelInfo takes a
 * place off the list and goes back to the first one left, or hides the panel if there is none.
 * currentInfoPanel, shown and showPanelInfoActive belong together and tell what is on display.
 */
namespace Qorvel;

/// <summary>Shows a player what places in the world have to tell, one at a time: the latest, then whichever still holds the player longest.</summary>
public class playerInfoPanelOnScreenSystem : Behaviour
{
    public bool panelOnScreenEnabled = true;
    /// <summary>Opacity per second.</summary>
    public bool useFadePanel;
    /// <summary>
    /// The first is the rate while a panel disappears, the second while it appears; at 2, a full
    /// fade takes half a second. Both must be above zero, or the fade doesn't reach its end.
    /// </summary>
    public float fadeOnPanelSpeed, fadeOffPanelSpeed;
    /// <summary>Stands in a text for the key of an action.</summary>
    public string actionNameField = "-ACTION NAME-";
    public List<infoPanel> panelGameObjectList = [];
    public Camera mainCamera;
    public playerCamera mainPlayerCamera;
    public playerInputManager playerInput;

    /// <summary>In the order in which the player came to them.</summary>
    [RunTime] public List<infoPanelOnScreenSystem> infoPanelOnScreenSystemList = [];
    [RunTime] public infoPanel currentInfoPanel;
    [RunTime] public bool showPanelInfoActive, targetOnScreen;

    /// <summary>
    /// The place whose text the current panel holds. It stays set after the last place was left;
    /// showPanelInfoActive tells whether it still counts.
    /// </summary>
    infoPanelOnScreenSystem shown;

    protected override void OnAfterFrame()
    {
        if (panelOnScreenEnabled && showPanelInfoActive) updateSystem();
    }

    // half faded it would stay
    protected override void OnDisable()
    {
        // The flag is already false while the last panel fades out, so this finishes that fade at
        // once and leaves a panel in use alone.
        if (!showPanelInfoActive) enableOrDisablePanel(false);
    }

    public void getNewPanelInfo(infoPanelOnScreenSystem newInfoPanel)
    {
        if (!panelOnScreenEnabled || newInfoPanel == null) return;

        if (mainCamera == null) mainCamera = mainPlayerCamera?.getMainCamera();
        // A place that follows an object already listed isn't added again and keeps its rank, but
        // it is still shown.
        if (!infoPanelOnScreenSystemList.Exists(i => i != null && i.objectToFollow == newInfoPanel.objectToFollow))
            infoPanelOnScreenSystemList.Add(newInfoPanel);
        // Works on currentInfoPanel, so it must hide the old panel before the new one takes its
        // place.
        enableOrDisablePanel(false);

        foreach (var panel in panelGameObjectList) panel.isActive = panel.Name == newInfoPanel.panelName;
        // If several panels share the name, the last one is used.
        if (panelGameObjectList.FindLast(p => p.isActive) is not { } next)
        {
            Log.Warning($"WARNING: No panel with the name {newInfoPanel.panelName} has been found, make sure to configure a panel with that name");
            return;
        }

        currentInfoPanel = next;
        shown = newInfoPanel;
        // Comes before updateSystem, which may find the place gone and clear the flag again
        // through disablePanelInfo.
        showPanelInfoActive = true;
        Fill(next, newInfoPanel);
        if (newInfoPanel.useFixedPanelPosition)
        {
            // Placed once here, since updateSystem doesn't move fixed panels.
            next.panelGameObject.Transform.Position = next.fixedPanelPosition.Position;
            enableOrDisablePanel(true);
        }
        else updateSystem();
        if (useFadePanel) fadePanel(next, false);
    }

    /// <summary>The player has left a place, or it is gone.</summary>
    public void disablePanelInfo(Transform objectToFollow)
    {
        // With null as the argument just the dead entries go. Removing them first also keeps
        // getNewPanelInfo and updateSystem from calling each other in circles.
        infoPanelOnScreenSystemList.RemoveAll(i => i == null || i.objectToFollow == null || i.objectToFollow == objectToFollow);
        if (infoPanelOnScreenSystemList.Count > 0)
        {
            // After entering A, B and C, leaving C brings back A, not B.
            getNewPanelInfo(infoPanelOnScreenSystemList[0]);
            return;
        }

        // Cleared before the fade, so that updateSystem no longer switches the panel on or off
        // while it fades.
        showPanelInfoActive = false;
        if (useFadePanel) fadePanel(currentInfoPanel, true);
        else enableOrDisablePanel(false);
    }

    /// <summary>Keeps the panel where it belongs.</summary>
    public void updateSystem()
    {
        if (shown == null || shown.objectToFollow == null) disablePanelInfo(null);
        else if (!shown.useFixedPanelPosition)
        {
            calculatePanelPosition();
            enableOrDisablePanel(targetOnScreen);
        }
    }

    public void calculatePanelPosition()
    {
        if (shown is null) return;

        // Without a player camera the third person point is taken.
        var point = !shown.useSeparatedTransformForEveryView ? shown.objectToFollow
            : mainPlayerCamera is { } eyes && eyes.isFirstPersonActive() ? shown.transformForFirstPerson : shown.transformForThirdPerson;
        if (point is null) return;

        var place = point.Position + shown.panelOffset;
        // Inside the view both X and Y lie between 0 and 1 and Z is positive. A point at (.5, .5,
        // -3) is behind the camera and doesn't count, though its X and Y would fit.
        targetOnScreen = mainCamera != null && mainCamera.WorldToViewport(place) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 };
        if (targetOnScreen && currentInfoPanel.panelGameObject.GetAbove<Canvas>()?.PlaceOf(place, mainCamera) is { } at)
            currentInfoPanel.panelRectTransform.AnchoredPosition = at;
    }

    public void enableOrDisablePanel(bool state)
    {
        if (currentInfoPanel?.panelGameObject is { } panel) panel.Active = state;
    }

    public void fadePanel(infoPanel panel, bool hiding)
    {
        if (panel is null) return;

        // With no canvas group, or while this is disabled, nothing can fade: hiding happens at
        // once, and showing needs no step here.
        if (panel.mainCanvasGroup != null && ActiveAndEnabled) StartRoutine(ref panel.fadePanelCoroutine, Fade(panel, hiding));
        else if (hiding) panel.panelGameObject?.Active = false;
    }

    void Fill(infoPanel panel, infoPanelOnScreenSystem info)
    {
        // with a key in it no table would know it any more
        string text = Localization.UIElementsLocalizationManager.Say(info.panelOnScreenText) ?? "";
        // "Press -ACTION NAME-" becomes "Press E" if the action's label is E; without a label the
        // field is replaced by nothing.
        if (text.Contains(actionNameField))
            text = text.Replace(actionNameField, playerInput?.LabelOf(info.includedActionNameOnText) ?? "");
        panel.panelText.Text = text;
        if (panel.panelImage != null)
        {
            // Panels are shared between places, so a picture left by the one before must be
            // switched off.
            panel.panelImage.SceneObject.Active = info.setImageOnPanel;
            if (info.setImageOnPanel) panel.panelImage.Texture = info.imageOnPanel;
        }
        if (panel.panelNameText == null) return;

        panel.panelNameText.SceneObject.Active = info.usePanelNameText;
        if (info.usePanelNameText) panel.panelNameText.Text = info.panelNameText;
    }

    IEnumerator<Wait> Fade(infoPanel panel, bool hiding)
    {
        var group = panel.mainCanvasGroup;
        // A panel caught halfway through fading out goes on from its present opacity instead of
        // starting at 0.
        if (!hiding && group.Opacity == 1) group.Opacity = 0;
        float goal = hiding ? 0 : 1;
        while (group.Opacity != goal)
        {
            // MoveTowards stops exactly at the goal, which is why the loop can compare for
            // equality.
            group.Opacity = Maths.MoveTowards(group.Opacity, goal, Time.FrameTime * (hiding ? fadeOnPanelSpeed : fadeOffPanelSpeed));
            yield return Wait.Frame;
        }
        if (hiding) panel.panelGameObject.Active = false;
    }

    /// <summary>A panel of the player's screen, ready to be filled.</summary>
    public class infoPanel
    {
        public string Name;
        public SceneObject panelGameObject;
        public Pane panelRectTransform;
        public Label panelText, panelNameText;
        public Image panelImage;
        public Transform fixedPanelPosition;
        public CanvasGroup mainCanvasGroup;
        [RunTime] public bool isActive;
        /// <summary>
        /// Kept for each panel, so that one can fade out while another fades in.
        /// </summary>
        internal Routine fadePanelCoroutine;
    }
}
