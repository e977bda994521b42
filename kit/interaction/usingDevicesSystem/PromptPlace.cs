/*
 * Shows, hides and moves the prompt, and puts markers over the things in reach that are not
 * chosen. StartPrompt has to run before the prompt is first moved, because it stores the place to
 * which ShowAt returns. PlacePrompt then decides from the current device, the view and the
 * fixed-place switches; IsOnScreen turns a point of the world into a place, and ShowAt switches
 * the prompt on and moves it there. Places are in screen points or, on a canvas of the camera, in
 * shares of the screen, and PlaceOver has to read them the same way as IsOnScreen made them.
 */
namespace Qorvel;

/// <summary>Where the prompt stands, and marks over the other things in reach.</summary>
public partial class usingDevicesSystem
{
    /// <summary>
    /// When off, PlacePrompt returns at once and leaves the prompt in whatever state it has.
    /// </summary>
    public bool showUseDeviceIconEnabled = true;
    /// <summary>The prompt stays where it was put on the screen.</summary>
    public bool useFixedDeviceIconPosition;
    /// <summary>
    /// Makes a fixed prompt depend on the thing being in view; otherwise it shows wherever the
    /// thing is.
    /// </summary>
    public bool deviceOnScreenIfUseFixedIconPosition;
    /// <summary>
    /// These count only while full body awareness is active. With the second one too, the prompt
    /// follows the thing on screen and falls back to the fixed place when it is off screen.
    /// </summary>
    public bool useFixedDeviceIconPositionOnFBA, followDeviceIconPositionOnFBAIfObjectOnScreen;
    public bool showInteractionPanelIfObjectNotOnScreen;

    public bool showDetectedDevicesIconOnScreen;
    public SceneObject detectedDevicesIconPrefab;
    public Transform detectedDevicesIconParent;

    [RunTime] public bool iconButtonActive;

    Vector3 originalDeviceIconPosition;
    /// <summary>That place, tied to the edges of the screen, however large that is by now.</summary>
    Vector2 authoredPlace;
    /// <summary>
    /// The first makes KeepTouchButton act once. The second is the view at the last placing,
    /// compared to notice a switch of view.
    /// </summary>
    bool touchButtonLocated, shownInFirstPerson;

    bool UsesCanvasOfCamera => playerCameraManager != null && playerCameraManager.isUsingScreenSpaceCamera();

    public bool getCurrentIconButtonState() => iconButtonActive;

    public void setIconButtonState(bool state)
    {
        updateCurrentIconButtonInfo(state);
        iconButton?.Active = state;
        if (disableInteractionTouchButtonIfNotDevicesDetected) enableOrDisableTouchButton(state);
        iconButtonActive = state;
        if (state) return;

        // Markers go with the prompt; PlaceMarkers switches on again those that are in view.
        foreach (var info in deviceList) info.deviceIcon?.Active = false;
    }

    public void enableOrDisableIconButton(bool state)
    {
        // Acts on a change only, so repeated calls with the same state do not switch the panels
        // and markers again.
        if (state != iconButtonActive) setIconButtonState(state);
    }

    public void updateCurrentIconButtonInfo(bool state) => currentIconButtonInfo?.iconButtonPanel?.Active = state;

    public void enableOrDisableTouchButton(bool state)
    {
        if (!keepInteractionTouchButtonAlwaysActive) touchButton?.Active = state;
    }

    void StartPrompt()
    {
        if (iconButton == null) return;

        // Both places are stored before anything moves the prompt: the position serves prompts
        // without a pane, the anchored one those with it.
        originalDeviceIconPosition = iconButton.Transform.Position;
        if (iconButtonRectTransform != null) authoredPlace = iconButtonRectTransform.AnchoredPosition;
        setIconButtonState(false);
    }

    void KeepTouchButton()
    {
        if (touchButtonLocated) return;

        touchButtonLocated = true;
        // Set directly, since enableOrDisableTouchButton refuses any change in this mode.
        if (keepInteractionTouchButtonAlwaysActive) touchButton?.Active = true;
    }

    void PlacePrompt()
    {
        if (!showUseDeviceIconEnabled) return;
        // the player has taken up another device
        if (playerInput != null && playerInput.ShowsGamepad != keysOfGamepad) setKeyText(true);
        if (currentDeviceInfo is not { } device)
        {
            enableOrDisableIconButton(false);
            return;
        }

        bool onlyFixedInBody = isFullBodyAwarenessActive && useFixedDeviceIconPositionOnFBA && !followDeviceIconPositionOnFBAIfObjectOnScreen;
        bool isFixed = useFixedDeviceIconPosition || onlyFixedInBody;
        // Neither the camera nor positionToIcon is asked here, so a thing without a place for its
        // icon still gets its prompt.
        if (isFixed && !deviceOnScreenIfUseFixedIconPosition)
        {
            ShowAt(null);
            return;
        }
        // Things with a place for each view are read anew when the view has changed. This must
        // precede the next line, which overwrites the view compared here.
        if (!isFixed && device.useSeparatedTransformForEveryView && shownInFirstPerson != firstPersonActive) setCurrentDeviceStringManagerInfo(device);
        shownInFirstPerson = firstPersonActive;

        if (device.positionToIcon == null) enableOrDisableIconButton(false);
        else if (IsOnScreen(IconPoint(device), out var place)) ShowAt(isFixed || device.useFixedDeviceIconPosition ? null : place);
        else if (showInteractionPanelIfObjectNotOnScreen
            || isFullBodyAwarenessActive && useFixedDeviceIconPositionOnFBA && followDeviceIconPositionOnFBAIfObjectOnScreen) ShowAt(null);
        else enableOrDisableIconButton(false);
    }

    static Vector3 IconPoint(deviceInfo device)
    {
        var anchor = device.positionToIcon;
        // With an actionOffset of 0.5 the point lies half a unit above the anchor, or half a unit
        // along the anchor's own up if the offset is local. With useTransformForStringAction the
        // offset is ignored.
        return device.useTransformForStringAction ? anchor.Position : anchor.Position + (device.useLocalOffset ? anchor.Up : Vector3.Up) * device.actionOffset;
    }

    /// <param name="place">A point of the screen or, on a canvas of the camera, a share of it.</param>
    bool IsOnScreen(Vector3 point, out Vector3 place)
    {
        place = default;
        if (mainCamera == null) return false;

        place = UsesCanvasOfCamera ? mainCamera.WorldToViewport(point) : mainCamera.WorldToScreen(point);
        var seen = UsesCanvasOfCamera ? Rect.Whole : mainCamera.Area;
        // Z must be positive because a point behind the camera can also project inside the area.
        // The edges themselves count as outside.
        return place.Z > 0 && place.X > seen.X && place.Y > seen.Y && place.X < seen.Max.X && place.Y < seen.Max.Y;
    }

    /// <summary>Without a place, where the designer has put it.</summary>
    void ShowAt(Vector3? place)
    {
        // Comes before the check of iconButton, so the state and shownLast are kept up even
        // without an icon to move.
        enableOrDisableIconButton(true);
        shownLast = (objectToUse, Time.Now);
        if (iconButton == null) return;

        // The transform of the layout comes first, then the place over the thing, and last the
        // authored place.
        if (currentIconButtonInfo is { useFixedPosition: true, fixedPositionTransform: { } own }) iconButton.Transform.Position = own.Position;
        else if (place is { } point && currentIconButtonInfo is not { useFixedPosition: true }) PlaceOver(iconButton, iconButtonRectTransform, point);
        else if (iconButtonRectTransform == null) iconButton.Transform.Position = originalDeviceIconPosition;
        else if (iconButtonRectTransform.AnchoredPosition != authoredPlace) iconButtonRectTransform.AnchoredPosition = authoredPlace;
    }

    void PlaceOver(SceneObject icon, Pane pane, Vector3 place)
    {
        // A share is measured from the middle of the canvas: (0.75, 0.5) on a canvas of 1920 by
        // 1080 becomes (480, 0).
        if (!UsesCanvasOfCamera) icon.Transform.Position = new(place.X, place.Y, 0);
        else if (pane != null) pane.AnchoredPosition = (new Vector2(place.X, place.Y) - new Vector2(.5f)) * playerCameraManager.mainCanvasSizeDelta;
    }

    void MakeMarker(deviceInfo info)
    {
        // deviceIcon then stays null, which the other methods allow for.
        if (!showDetectedDevicesIconOnScreen || detectedDevicesIconPrefab == null) return;

        info.deviceIcon = detectedDevicesIconPrefab.Clone(Vector3.Zero, Quaternion.Identity, detectedDevicesIconParent);
        (info.deviceIcon.Transform.LocalScale, info.deviceIcon.Transform.LocalPosition) = (Vector3.One, Vector3.Zero);
        info.deviceIconRectTransform = info.deviceIcon.Get<Pane>();
    }

    void PlaceMarkers(int chosen)
    {
        if (!showDetectedDevicesIconOnScreen) return;

        for (int i = 0; i < deviceList.Count; i++)
        {
            var device = deviceList[i];
            if (device.deviceIcon == null) continue;

            // A thing without a place for its icon is marked at its own position.
            var point = device.positionToIcon == null ? device.deviceTransform.Position : IconPoint(device);
            Vector3 place = default;
            // The chosen thing gets no marker, as the prompt stands there. IsOnScreen is skipped
            // for it, which is why place needs a value beforehand.
            bool shown = i != chosen && IsOnScreen(point, out place);
            device.deviceIcon.Active = shown;
            if (shown) PlaceOver(device.deviceIcon, device.deviceIconRectTransform, place);
        }
    }
}
