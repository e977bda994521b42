/*
 * Decides what a click on an element leads to, and runs the panel and the buttons for it.
 * checkPointAndClickElementPressed sends him to friends and enemies at once; for a thing it shows
 * the texts and either offers a button, when the thing is in reach, or lets him walk. OfferDevice
 * is asked again on arrival and after a use that doesn't hold him. The last thing pressed and the
 * time of that press are kept from click to click, to tell a second click from a first.
 */
using Qorvel.Localization;

namespace Qorvel;

/// <summary>Things, friends and enemies that were clicked, and the panel that offers what can be done with them.</summary>
public partial class playerNavMeshSystem
{
    /// <summary>A thing out of reach is only gone to by a second click within so many seconds.</summary>
    public bool useDoubleClickToMoveTowardDevices;
    public float timeBetweenClicks;
    public bool usePointAndClickPanel, disablePointAndClickPanelOnSurfacePressed;
    public SceneObject pointAndClickPanel;
    public bool useElementInfoText, useElementNameText;
    public Label elementInfoText, elementNameText;
    /// <summary>Offers a button to use what is in reach, and one to stop that.</summary>
    public bool useDeviceButtons;
    public SceneObject startUseDeviceButton, stopToUseDeviceButton;
    public Label startUseDeviceButtonText, stopToUseDeviceButtonText;
    public string cancelActionName = "Cancel";

    /// <summary>
    /// The thing the buttons act on. A click on a friend or an enemy leaves it as it was, unlike
    /// currentPointAndClickElement.
    /// </summary>
    [RunTime] public SceneObject currentElementToUse;
    [RunTime] public pointAndClickElement currentPointAndClickElement;

    SceneObject previousElementToUse;
    float lastTimePressed;
    /// <summary>
    /// Whether he used a device when last looked at, so that the panel changes only when a use
    /// begins or ends.
    /// </summary>
    bool usedDevice;

    void ForgetSlowClicks()
    {
        // Without the double click nothing runs out: a thing in reach is used by the next click on
        // it, however late that comes.
        if (useDoubleClickToMoveTowardDevices && Time.Now > lastTimePressed + timeBetweenClicks) previousElementToUse = null;
    }

    void NoticeDeviceUse()
    {
        bool uses = playerControllerManager.usingDevice;
        if (uses == usedDevice) return;

        // Noted before the return below, so a change without a panel or an element is over and
        // isn't acted on later.
        usedDevice = uses;
        if (currentPointAndClickElement == null || !usePointAndClickPanel) return;

        if (uses && currentPointAndClickElement.disablePanelAfterUse) pointAndClickPanel.Active = false;
        if (!uses && currentPointAndClickElement.activePanelAfterStopUse) pointAndClickPanel.Active = true;
    }

    /// <returns>Whether he has to walk, and where to.</returns>
    bool checkPointAndClickElementPressed(pointAndClickElement element, out Vector3 place)
    {
        currentPointAndClickElement = element;
        place = (element.objectToUse?.Transform ?? element.Transform).Position;
        // Null leaves the distance to the kind of target, which Walk looks up.
        elementMinDistance = element.useCustomElementMinDistance ? element.customElementMinDistance : null;
        if (element.isEnemy() || element.isFriend())
        {
            previousElementToUse = null;
            // One that is both friend and enemy counts as a friend.
            setTargetType(element.isFriend(), false, false);
            return true;
        }

        // Has to come before OfferDevice and GoTo, which both read targetIsObject.
        setTargetType(false, true, false);
        if (element.getPositionForNavMesh(playerTransform.Position) is not { } stand)
        {
            Log.If(showDebugPrint, "WARNING: navmesh position not configured in point and click element");
            return false;
        }
        place = stand.Position;
        // Height is left out: a place 1 m away and 2 m up counts as 1 m, which is near when
        // minDistanceToObjects is 1.1.
        float distance = (place - playerTransform.Position).WithY(0).Length();
        bool isFar = distance > minDistanceToObjects, isNew = element.objectToUse != previousElementToUse;
        // Puts the place on the ground below it; where none is met, the height stays as the
        // element gave it.
        if (Physics.Ray(place + Vector3.UnitY * .2f, -Vector3.UnitY, out var ground, float.PositiveInfinity, layerToFindGround, triggers: false))
            place = ground.Point;
        currentElementToUse = element.objectToUse;
        // Must be worked out before the next line overwrites both values. With .5 seconds between
        // clicks and a first press at 10, one at 10.4 is a second click and one at 10.6 isn't; a
        // setting of 0 still leaves .01.
        bool isSecond = !isNew && Time.Now <= lastTimePressed + MathF.Max(timeBetweenClicks, .01f);
        (previousElementToUse, lastTimePressed) = (currentElementToUse, Time.Now);
        // Comes before the returns below, so the texts show even when he doesn't walk.
        Tell(element);

        if (OfferDevice())
        {
            // who clicks it once more wants it used
            if (!isNew) startToUseDevice();
            return false;
        }
        // Out of reach there is nothing to use, so buttons left from an earlier thing go away.
        setStartAndStopUseDeviceButtonsState(false, false);
        if (useDoubleClickToMoveTowardDevices && !isSecond)
        {
            Log.If(showDebugPrint, "first presss");
            return false;
        }
        // A near thing needs no walk. One with its own distance is always passed on, as that may
        // be smaller than the usual one, and Walk then compares it.
        return isFar || element.useCustomElementMinDistance;
    }

    void Tell(pointAndClickElement element)
    {
        // Emptied when the element has no text, so that the text of the one before doesn't stay.
        if (useElementInfoText) elementInfoText.Text = element.useElementTextInfo ? Translated(element.elementTextInfo) : "";
        if (!element.useElementTextInfo) return;

        if (useElementNameText)
        {
            // The name of the device comes first, then the custom name of the element, then none.
            string name = element.objectToUse?.GetBelow<deviceStringAction>()?.deviceName;
            elementNameText.Text = Translated(!string.IsNullOrEmpty(name) ? name : element.useCustomElementName ? element.customElementName : "");
        }
        if (usePointAndClickPanel) pointAndClickPanel.Active = true;
    }

    /// <summary>
    /// An empty text isn't looked up, as it is no key.
    /// </summary>
    static string Translated(string text) => text == "" ? "" : pointAndClickLocalizationManager.GetLocalizedValue(text);

    /// <summary>Whether the thing that was clicked is in reach; then there is a button for it.</summary>
    bool OfferDevice()
    {
        // "And" binds before "or" here: the first test fails him only if the target is no thing
        // and no element is kept either. After that the device list decides what is in reach.
        if (!targetIsObject && currentPointAndClickElement is not { } || currentElementToUse == null || !useDeviceButtons || devicesManager == null
            || !devicesManager.existInDeviceList(currentElementToUse)) return false;

        // The current action goes before the general one; without either the button has an empty
        // text.
        string action = currentElementToUse.Get<deviceStringAction>() is { } prompt ? prompt.currentDeviceAction ?? prompt.deviceAction : "";
        startUseDeviceButtonText?.Text = Translated(action ?? "");
        setStartAndStopUseDeviceButtonsState(true, false);
        if (usePointAndClickPanel) pointAndClickPanel.Active = true;
        return true;
    }

    public void startToUseDevice()
    {
        if (currentElementToUse == null) return;

        // Needs a devicesManager; OfferDevice shows the button only when there is one.
        devicesManager.useCurrentDevice(currentElementToUse);
        var element = currentPointAndClickElement;
        // Read after the use, since it is the use that may bind him to the device. An element that
        // is switched on and off counts as holding him, so that the stop button appears.
        bool holdsHim = playerControllerManager.usingDevice || element is { useOnOffDeviceState: true };
        string stops = element is { useOnOffDeviceState: true } ? cancelActionName : devicesManager.currentDeviceActionText ?? "";
        stopToUseDeviceButtonText?.Text = Translated(stops);
        setStartAndStopUseDeviceButtonsState(!holdsHim, holdsHim);
        // Asked anew because the use may have changed the action or taken the thing off the list.
        if (!holdsHim) OfferDevice();
        if (element == null) return;

        if (element.disablePanelAfterUse && usePointAndClickPanel) pointAndClickPanel.Active = false;
        if (!element.isPickup) return;

        // A pickup is gone after its use: panel and buttons close, and the reference is dropped so
        // that OfferDevice can't offer it again.
        disablePanelInfo();
        element.removeElement();
        currentElementToUse = null;
    }

    public void stopToUseDevice()
    {
        // Without a manager this is simply false; the start button comes back either way.
        if (devicesManager?.hasDeviceToUse() == true) devicesManager.useDevice();
        setStartAndStopUseDeviceButtonsState(true, false);
    }

    public void setStartAndStopUseDeviceButtonsState(bool startState, bool stopState)
    {
        startUseDeviceButton?.Active = startState;
        stopToUseDeviceButton?.Active = stopState;
    }

    /// <summary>
    /// Hides only what is seen: the goal and the current element stay, so a walk goes on.
    /// </summary>
    public void disablePanelInfo()
    {
        if (pointAndClickPanel != null) pointAndClickPanel.Active = false;
        setStartAndStopUseDeviceButtonsState(false, false);
    }
}
