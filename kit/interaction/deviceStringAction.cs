namespace Qorvel;

/// <summary>What a usable thing says about itself: its prompt, and from where it can be used.</summary>
public class deviceStringAction : Behaviour
{
    public string deviceName = "", deviceAction = "", secondaryDeviceAction = "";
    public bool useMultipleInteraction;
    /// <summary>In the order of the prompt's lines.</summary>
    public List<string> multipleInteractionNameList = [];

    // what happens to the prompt after each use
    public bool reloadDeviceActionOnPress, hideIconOnPress, disableIconOnPress;
    public bool showIcon, showTouchIconButton;
    public bool hideIconOnUseDevice, showIconOnStopUseDevice;

    /// <summary>The prompt stands at a place of its own, perhaps another one for each view.</summary>
    public bool useTransformForStringAction, useSeparatedTransformForEveryView;
    public Transform transformForStringAction, transformForThirdPerson, transformForFirstPerson;
    /// <summary>Otherwise it stands so many metres above the thing.</summary>
    public float actionOffset = 1;
    public bool useLocalOffset = true;

    public bool setUsingDeviceState;
    public bool setTextFontSizeActive;
    public int textFontSize = 17;
    public bool iconEnabled = true;
    public bool useRaycastToDetectDeviceParts;

    public bool useCustomMinDistanceToUseDevice, ignoreDistanceToDevice;
    public float customMinDistanceToUseDevice;
    public bool useCustomMinAngleToUse, useRelativeDirectionBetweenPlayerAndObject;
    /// <summary>Degrees.</summary>
    public float customMinAngleToUseDevice;
    public bool useCustomIconButtonInfo;
    public string customIconButtonInfoName;
    public bool ignoreUseOnlyDeviceIfVisibleOnCamera = true;
    public bool useCustomDeviceTransformPosition;
    public Transform customDeviceTransformPosition;
    public bool useFixedDeviceIconPosition;
    public bool checkIfObstacleBetweenDeviceAndPlayer;
    /// <summary>Nobody uses it in another body than his own: to hang on it, or to sit at a wheel.</summary>
    public bool needsHands;

    public Texture iconTexture;
    public string objectDescription = "";
    public int descriptionFontSize = 14;
    public bool useHoldInteractionButton;
    /// <summary>Seconds.</summary>
    public float holdInteractionButtonDuration;

    [RunTime] public bool showingSecondaryAction, usingDevice;
    [RunTime] public string currentDeviceAction;

    protected override void OnStart()
    {
        // whoever was quicker has chosen it already
        currentDeviceAction ??= deviceAction;
    }

    public Transform getRegularTransformForIcon() => useTransformForStringAction && transformForStringAction != null ? transformForStringAction : Transform;
    public bool useSeparatedTransformForEveryViewEnabled() => useTransformForStringAction && useSeparatedTransformForEveryView;
    public Transform getTransformForIconThirdPerson() => transformForThirdPerson;
    public Transform getTransformForIconFirstPerson() => transformForFirstPerson;

    public void setIconEnabledState(bool state) => iconEnabled = state;
    public void enableIcon() => iconEnabled = true;
    public void disableIcon() => iconEnabled = false;

    public string getDeviceAction() => currentDeviceAction;
    public void setDeviceAction(string newDeviceAction) => deviceAction = currentDeviceAction = newDeviceAction;

    public void changeActionName(bool state)
    {
        showingSecondaryAction = state;
        currentDeviceAction = state && !string.IsNullOrEmpty(secondaryDeviceAction) ? secondaryDeviceAction : deviceAction;
    }

    public void checkSetUsingDeviceState() => checkSetUsingDeviceState(!usingDevice);
    public void checkSetUsingDeviceState(bool state)
    {
        if (setUsingDeviceState) usingDevice = state;
    }

    public string getDeviceName() => deviceName;
    public void setNewDeviceName(string newName) => deviceName = newName;
    /// <returns>0 for the prompt's own size.</returns>
    public int getTextFontSize() => setTextFontSizeActive ? textFontSize : 0;
}
