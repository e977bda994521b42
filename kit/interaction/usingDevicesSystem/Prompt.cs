/*
 * Fills the prompt with the key, the action, the name, the description, the picture and the amount
 * of a pickup. A newly chosen thing enters through setCurrentDeviceStringManagerInfo, which reads
 * its settings, decides whether the prompt may be shown, picks a layout and then writes the
 * labels. Single labels are taken from currentIconButtonInfo first and from the plain fields when
 * the layout lacks them, so the layout has to be chosen before text is written. Later changes come
 * in through checkDeviceName, which rewrites key and texts without choosing again. The timed
 * message line is separate and runs as a routine of its own.
 */
using Qorvel.Localization;

namespace Qorvel;

/// <summary>What the player reads about the chosen thing: the key, what it does and what the thing is.</summary>
public partial class usingDevicesSystem
{
    public SceneObject iconButton;
    public Pane iconButtonRectTransform;
    public Label keyText, actionText, objectNameText, objectDescriptionText;
    public Image objectImage;

    public SceneObject touchButton;
    /// <summary>Shown instead of the key to those who touch the screen.</summary>
    public SceneObject touchButtonIcon;
    public Image touchButtonRawImage;
    public Texture originalTouchButtonRawImage;
    /// <summary>
    /// The first ties the touch button to the prompt in setIconButtonState. The second wins over
    /// it, because enableOrDisableTouchButton then does nothing.
    /// </summary>
    public bool disableInteractionTouchButtonIfNotDevicesDetected, keepInteractionTouchButtonAlwaysActive;

    // around the key
    public string extraTextStartActionKey = "[", extraTextEndActionKey = "]";
    public int defaultDeviceNameFontSize = 17;
    /// <summary>The action whose key is shown.</summary>
    public string useDevicesActionName = "Activate Device";

    /// <summary>
    /// A pickup shows its amount from 2 upwards, or from 1 when the second flag is set.
    /// </summary>
    public bool showCurrentDeviceAmount = true, usePickUpAmountIfEqualToOne;
    public SceneObject currentDeviceAmountTextPanel;
    public Label currentDeviceAmountText;

    public bool useIconButtonInfoList;
    public List<iconButtonInfo> iconButtonInfoList = [];
    public string defaultIconButtonName = "Default";

    public SceneObject interactionMessageGameObject;
    public Label interactionMessageText;

    /// <summary>
    /// Decided when a thing is chosen, changed again by using it, and cleared when a trigger exit
    /// leaves the list empty.
    /// </summary>
    [RunTime] public bool iconButtonCanBeShown = true;
    [RunTime] public iconButtonInfo currentIconButtonInfo;
    [RunTime] public string currentDeviceActionText = "", currenDeviceActionName = "";

    /// <summary>
    /// The first remembers that a layout has replaced the touch picture, so that the original is
    /// put back only then. The second holds the kind of device the keys were last written for;
    /// PlacePrompt compares it to notice a change.
    /// </summary>
    bool usingNewTouchButtonRawImageIcon, keysOfGamepad;
    Routine showObjectMessageCoroutine;
    /// <summary>
    /// Null once the timed line has run out or was stopped, which is how StillShows tells that a
    /// message is gone.
    /// </summary>
    string shownMessage;

    public string getCurrentDeviceActionText() => currentDeviceActionText;
    public void setIconButtonCanBeShownState(bool state) => iconButtonCanBeShown = state;

    /// <summary>For a thing that has just been chosen.</summary>
    public void setCurrentDeviceStringManagerInfo(deviceInfo deviceToUseInfo)
    {
        // PlacePrompt calls this again for the same thing when the view changes, because Copy
        // picks the place of the icon by view.
        offered = deviceToUseInfo;
        // The settings come from objectToUse and not from the argument, so objectToUse must be set
        // before the call.
        var settings = deviceStringManager = objectToUse?.Get<deviceStringAction>();
        if (settings != null) Copy(settings, deviceToUseInfo);
        // Only null falls through to deviceAction. An empty currentDeviceAction is kept, and then
        // hides the prompt by the next line unless parts are being searched by raycast.
        currentDeviceActionText = settings == null ? "" : settings.currentDeviceAction ?? settings.deviceAction ?? "";
        // The && binds tighter than the ||: a raycast search overrides the icon switches and an
        // empty action, but nothing overrides missing settings.
        iconButtonCanBeShown = settings != null && (settings.showIcon && settings.iconEnabled && currentDeviceActionText != "" || searchingDevicesWithRaycast);
        enableOrDisableTouchButton(settings is { showTouchIconButton: true });
        // Has to come before the labels are written, since they go to the layout picked here. It
        // only hides the other panels; the chosen one is switched on by the last call.
        ChooseLayout(settings);
        setKeyText(true);
        setInteractionButtonName();
        updateCurrentIconButtonInfo(true);
    }

    /// <summary>Shows the keys, or hides what they are.</summary>
    public void setKeyText(bool state)
    {
        // The plain label works as a switch for the whole method: without it the labels of a
        // layout are not written either.
        if (keyText == null) return;

        keysOfGamepad = playerInput is { ShowsGamepad: true };
        var layout = currentIconButtonInfo;
        // Three cases: touch shows icons and no key labels, several ways of use show the list of
        // labels, and otherwise there is one label.
        bool touch = playerInput != null && playerInput.isUsingTouchControls(), several = layout is { useMultipleInteractionInfo: true };
        bool severalIcons = layout is { useMultipleTouchButtonIcon: true };
        (layout?.touchButtonIcon ?? touchButtonIcon)?.Active = touch && !severalIcons;
        foreach (var icon in layout?.multipleTouchButtonIconList ?? []) icon?.Active = touch && severalIcons;

        // A layout brings its own marks, so with "[" and "]" around a key labelled E the text
        // becomes "[E]".
        var (start, end) = layout is null ? (extraTextStartActionKey, extraTextEndActionKey) : (layout.extraTextStartActionKey, layout.extraTextEndActionKey);
        var key = layout?.keyText ?? keyText;
        key.SceneObject?.Active = !touch && !several;
        foreach (var label in layout?.keyTextList ?? []) label.SceneObject?.Active = !touch && several;
        // Labels hidden by touch keep their old text.
        if (touch) return;

        if (!several)
        {
            key.Text = state ? start + KeyOf(useDevicesActionName) + end : "";
            return;
        }
        // Label i belongs to name i. With three labels and two names the third is emptied, and an
        // empty action gets no marks, so no bare "[]" is left standing.
        for (int i = 0; i < layout.keyTextList.Count; i++)
        {
            string action = state && deviceStringManager?.multipleInteractionNameList is { } names && i < names.Count ? getInteractionActionName(names[i]) : "";
            layout.keyTextList[i].Text = action == "" ? "" : start + KeyOf(action) + end;
        }
    }

    public void setActionAndNameText(string newActionText, string newObjectNameText)
    {
        if (actionText == null) return;

        var layout = currentIconButtonInfo;
        // The name is written for single and multiple layouts alike; only the action differs
        // below.
        if ((layout?.objectNameText ?? objectNameText) is { } name) name.Text = interactionObjectsLocalizationManager.Say(newObjectNameText);
        if (layout is not { useMultipleInteractionInfo: true })
        {
            (layout?.actionText ?? actionText).Text = interactionObjectsLocalizationManager.Say(newActionText);
            return;
        }

        var names = deviceStringManager?.multipleInteractionNameList ?? [];
        // Stops at the shorter of the two lists, so neither a spare label nor a spare name runs
        // out of range.
        for (int i = 0; i < layout.actionTextList.Count && i < names.Count; i++)
            layout.actionTextList[i].Text = interactionObjectsLocalizationManager.Say(names[i]);
    }

    public void setExtraActionInfo(Texture newIcon, string newDescription)
    {
        var layout = currentIconButtonInfo;
        if ((layout?.objectImage ?? objectImage) is { } image)
        {
            // Without a picture the image is hidden and its old texture stays on it.
            image.SceneObject.Active = newIcon is not null;
            if (newIcon is not null) image.Texture = newIcon;
        }
        if ((layout?.objectDescriptionText ?? objectDescriptionText) is { } description)
        {
            description.SceneObject.Active = !string.IsNullOrEmpty(newDescription);
            description.Text = interactionObjectsLocalizationManager.Say(newDescription);
            // The size comes from the part that is looked at when there is one, otherwise from the
            // whole thing.
            if (CurrentSettings is { } settings) description.Size = settings.descriptionFontSize;
        }
        // The layout may have changed since the last thing, so the picture of the touch button is
        // settled here too.
        checkNewTouchButtonRawImageIcon();
    }

    public void checkNewTouchButtonRawImageIcon()
    {
        if (touchButtonRawImage == null) return;

        // A layout with its own picture sets it each time; one without restores the original, and
        // only if an earlier layout had replaced it.
        bool own = currentIconButtonInfo is { setNewTouchButtonRawImageIcon: true };
        if (own) touchButtonRawImage.Texture = currentIconButtonInfo.newTouchButtonRawImageIcon;
        else if (usingNewTouchButtonRawImageIcon) touchButtonRawImage.Texture = originalTouchButtonRawImage;
        usingNewTouchButtonRawImageIcon = own;
    }

    /// <summary>Everything about the chosen thing, the amount of a pickup as well.</summary>
    public void setInteractionButtonName()
    {
        if (objectToUse == null) return;

        // Texts are written first and do not depend on whether the thing is a pickup.
        ReadSettings();
        var pickup = objectToUse.GetAbove<pickUpObject>();
        currentDeviceIsPickup = pickup is not null;
        // An amount of 1 passes only with usePickUpAmountIfEqualToOne; 0 never does.
        bool showAmount = pickup is not null && showCurrentDeviceAmount && pickup.amount >= (usePickUpAmountIfEqualToOne ? 1 : 2);
        currentDeviceAmountTextPanel?.Active = showAmount;
        if (showAmount && currentDeviceAmountText != null) currentDeviceAmountText.Text = $"x {pickup.amount}";
    }

    /// <summary>Reads anew what the thing says about itself, the key included.</summary>
    public void checkDeviceName()
    {
        // Needs a chosen thing and its settings. The amount of a pickup is not touched here.
        if (objectToUse == null || CurrentSettings == null) return;

        setKeyText(true);
        ReadSettings();
    }

    public void updateUIInfo() => checkDeviceName();

    public void reloadDeviceStringActionOnPlayer(SceneObject objectToCheck)
    {
        // Other things need no refresh, as their settings are read when they are chosen.
        if (objectToCheck != null && objectToCheck == objectToUse) checkDeviceName();
    }

    /// <summary>A line that disappears after so many seconds, or stays when there are none.</summary>
    public void checkShowObjectMessage(string message, float waitTime)
    {
        if (interactionMessageGameObject == null) return;

        // Set before the routine starts, so StillShows already answers for the new message.
        shownMessage = message;
        StartRoutine(ref showObjectMessageCoroutine, Message());

        IEnumerator<Wait> Message()
        {
            if (interactionMessageText != null) interactionMessageText.Text = interactionObjectsLocalizationManager.Say(message);
            interactionMessageGameObject.Active = true;
            // With zero or less the routine ends here and the line stays up, with shownMessage
            // kept, until it is stopped or replaced.
            if (waitTime <= 0) yield break;

            yield return Wait.Seconds(waitTime);
            interactionMessageGameObject.Active = false;
            shownMessage = null;
        }
    }

    /// <summary>Nothing has taken its place yet, as another use does.</summary>
    public bool StillShows(string message) => interactionMessageGameObject == null || shownMessage == message;

    public void stopShowObjectMessage()
    {
        shownMessage = null;
        // Ends the wait as well, so that it cannot later hide a newer message.
        StopRoutine(ref showObjectMessageCoroutine);
        interactionMessageGameObject?.Active = false;
    }

    void ReadSettings()
    {
        if (CurrentSettings is not { } settings) return;

        currentDeviceActionText = settings.currentDeviceAction ?? settings.deviceAction ?? "";
        currenDeviceActionName = settings.deviceName;
        setActionAndNameText(currentDeviceActionText, currenDeviceActionName);
        setExtraActionInfo(settings.iconTexture, settings.objectDescription);
        // An own size counts from 1 upwards: 24 gives 24, while 0 gives defaultDeviceNameFontSize.
        // If that is below 1 too, the label keeps its size.
        int size = settings.getTextFontSize() is >= 1 and var own ? own : defaultDeviceNameFontSize;
        if (size >= 1 && (currentIconButtonInfo?.objectNameText ?? objectNameText) is { } name) name.Size = size;
    }

    void ChooseLayout(deviceStringAction settings)
    {
        // Without the list currentIconButtonInfo is left as it is.
        if (!useIconButtonInfoList) return;

        string name = settings is { useCustomIconButtonInfo: true } ? settings.customIconButtonInfoName : defaultIconButtonName;
        // Of several layouts with the same name the last is taken. If none matches, the result is
        // null and the plain fields are used.
        currentIconButtonInfo = iconButtonInfoList.FindLast(layout => layout.Name == name);
        foreach (var layout in iconButtonInfoList)
            if (layout.Name != name) layout.iconButtonPanel?.Active = false;
    }

    /// <summary>
    /// Without an input there is no label, and the caller writes only its marks.
    /// </summary>
    string KeyOf(string action) => playerInput == null ? "" : playerInput.LabelOf(action);

    /// <summary>Another look of the prompt, for things that ask for it by name.</summary>
    public class iconButtonInfo
    {
        /// <summary>
        /// Compared with customIconButtonInfoName of the thing, or with defaultIconButtonName.
        /// </summary>
        public string Name;
        public SceneObject iconButtonPanel;
        /// <summary>
        /// Each of these may be null; the field of the same name outside the layout is then used.
        /// </summary>
        public Label keyText, actionText, objectNameText, objectDescriptionText;
        public SceneObject touchButtonIcon;
        public string extraTextStartActionKey = "[", extraTextEndActionKey = "]";
        public Image objectImage;
        /// <summary>
        /// Without a fixedPositionTransform the prompt goes to its authored place; either way it
        /// does not follow the thing.
        /// </summary>
        public bool useFixedPosition;
        public Transform fixedPositionTransform;
        public bool setNewTouchButtonRawImageIcon;
        public Texture newTouchButtonRawImageIcon;
        /// <summary>One line for each way in which the thing can be used.</summary>
        public bool useMultipleInteractionInfo;
        /// <summary>
        /// Both run in step with multipleInteractionNameList of the thing, index by index.
        /// </summary>
        public List<Label> keyTextList = [], actionTextList = [];
        /// <summary>Fills up while the button is held.</summary>
        public Image holdInteractionSlider;
        public bool showHoldInteractionTimer;
        public Label holdInteractionTimerText;
        public bool useMultipleTouchButtonIcon;
        public List<SceneObject> multipleTouchButtonIconList = [];
    }
}
