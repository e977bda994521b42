/*
 * Links the controls on a vehicle's panel to events and lets the driver shift parts of that panel.
 * A pressed control reaches checkPressedUIElememt, which finds its interfaceElement and lets it
 * send a plain call, an amount or a bool. For shifting, Select hangs a part under
 * interfacePanelParent, OnFrame moves that carrier with the driver's look, and a second press
 * hands the part back to its own parent. Switching the interface off releases the part held and
 * puts the elements marked for it back to their starting values.
 */
namespace Qorvel;

/// <summary>A vehicle's panel of switches and levers, each of which calls something.</summary>
public class vehicleInterface : Behaviour
{
    public bool interfaceCanBeEnabled = true;
    public SceneObject vehicle, interfaceCanvas;
    public vehicleHUDManager HUDManager;
    public List<interfaceElement> interfaceElementList = [];

    /// <summary>The driver can put parts of it elsewhere.</summary>
    public bool useInterfacePanelInfoList;
    /// <summary>Carries a part while it is moved or turned.</summary>
    public Pane interfacePanelParent;
    /// <summary>For a look input of 1, in every frame.</summary>
    public float movePanelSpeed = 2, rotatePanelSpeed = 2;
    public List<interfacePanelInfo> interfacePanelInfoList = [];

    [RunTime] public bool interfaceEnabled;
    [RunTime] public bool movingPanel, rotatingPanel;

    bool startInitialized;
    interfacePanelInfo selected;
    playerInputManager playerInput;

    protected override void OnStart()
    {
        // Has to come before enableOrDisableInterface(false), which resets elements to the
        // originalBoolValue noted here. That reset also calls their bool events once at the start.
        foreach (var element in interfaceElementList) element.Prepare();
        // enableOrDisableInterface returns at once when the interface can't be enabled, so the
        // canvas is hidden directly in that case.
        if (interfaceCanBeEnabled) enableOrDisableInterface(false);
        else interfaceCanvas?.Active = false;
        // The pose is local to the parent that the part has at the start;
        // resetInterfacePanelInfoPressed puts it back.
        foreach (var panel in interfacePanelInfoList)
            if (panel.uiRectTransform?.SceneObject.Transform is { } place)
                (panel.originalPosition, panel.originalRotation) = (place.LocalPosition, place.LocalRotation);
        startInitialized = true;
    }

    protected override void OnFrame()
    {
        // Without a driver who has a playerInputManager, a part can be held but does not move.
        if (!interfaceEnabled || selected is null || playerInput == null || interfacePanelParent?.SceneObject.Transform is not { } carrier) return;

        var look = playerInput.getPlayerMouseAxis();
        // With a speed of 2, a look of (0.5, 0) shifts the carrier by 1 along its parent's x axis
        // in this frame.
        if (movingPanel) carrier.LocalPosition += new Vector3(look * movePanelSpeed, 0);
        // The axes cross over: looking up or down turns about x, looking sideways about y with the
        // sign reversed. A look of (1, 0) at speed 2 changes the y angle by -2.
        if (rotatingPanel) carrier.LocalAngles += new Vector3(look.Y, -look.X, 0) * rotatePanelSpeed;
    }

    public void setInterfaceCanBeEnabledState(bool state) => interfaceCanBeEnabled = state;

    public void enableOrDisableInterface(bool state)
    {
        if (!interfaceCanBeEnabled) return;

        interfaceEnabled = state;
        interfaceCanvas?.Active = state;
        if (state) return;

        // nobody holds it any more
        Release();
        foreach (var element in interfaceElementList)
            if (element is { disableWhenVehicleOff: true, containsBool: true }) element.Reset();
    }

    /// <summary>Bound to the controls, which pass their own object.</summary>
    public void checkPressedUIElememt(SceneObject uiElement)
    {
        // Presses before the end of OnStart are dropped, so that no control sends a value before
        // its starting state is noted.
        if (!startInitialized || !interfaceCanBeEnabled) return;

        foreach (var element in interfaceElementList)
            if (element.uiElement == uiElement) element.Use();
    }

    public void setMoveInterfacePanelPressed(Pane panel)
    {
        // Pressed twice for one part, this first takes hold and sets movingPanel, then lets go and
        // clears it. A part missing from the list changes nothing.
        if (Select(panel)) movingPanel = !movingPanel;
    }

    public void setRotateInterfacePanelPressed(Pane panel)
    {
        if (Select(panel)) rotatingPanel = !rotatingPanel;
    }

    public void resetInterfacePanelInfoPressed(Pane panel)
    {
        if (interfacePanelInfoList.Find(p => p.uiRectTransform == panel) is { } found)
            panel.SceneObject.Transform.SetLocalPose(found.originalPosition, found.originalRotation);
    }

    /// <summary>Takes hold of a part, or lets go of it.</summary>
    bool Select(Pane panel)
    {
        // False tells the caller to leave its flag alone; taking hold and letting go both answer
        // true.
        if (!useInterfacePanelInfoList || interfacePanelInfoList.Find(p => p.uiRectTransform == panel) is not { } found) return false;

        if (selected is not null)
        {
            // Release clears both flags, yet the caller still flips its own afterwards. Without
            // putting them back, letting go would turn movingPanel from false to true with nothing
            // held.
            var (moves, turns) = (movingPanel, rotatingPanel);
            Release();
            (movingPanel, rotatingPanel) = (moves, turns);
            return true;
        }
        selected = found;
        var driver = HUDManager?.getCurrentDriver();
        playerInput = driver == null ? null : driver.Get<playerInputManager>();
        if (interfacePanelParent?.SceneObject.Transform is not { } carrier) return true;

        var place = panel.SceneObject.Transform;
        // The carrier goes to the part's place before becoming its parent, so that turning happens
        // about the part itself and not about wherever the carrier was left.
        carrier.SetPose(place.Position, place.Rotation);
        place.SetParent(carrier);
        return true;
    }

    /// <summary>
    /// Also called with nothing held, when it just clears the flags.
    /// </summary>
    void Release()
    {
        if (selected is not null) selected.uiRectTransform.SceneObject.Transform.SetParent(selected.panelParent);
        selected = null;
        movingPanel = rotatingPanel = false;
    }

    /// <summary>A toggle, a button, a scroll bar, a slider or an image.</summary>
    public class interfaceElement
    {
        public string Name = "";
        public SceneObject uiElement;
        public EventList eventToCall = new();
        /// <summary>Passes its value on instead.</summary>
        public bool eventSendValues;
        public bool containsAmount;
        /// <summary>The second value is the most.</summary>
        public bool containsRange;
        public Vector2 range;
        public float currentAmountValue;
        public EventList<float> eventToCallAmount = new();
        public bool containsBool, currentBoolValue;
        /// <summary>Goes back to where it was at the beginning.</summary>
        public bool disableWhenVehicleOff;
        public EventList<bool> eventToCallBool = new();
        public bool setValueOnText;
        public Label valuetText;
        public bool useCustomValueOnText;
        public string boolActiveCustomText = "", boolNoActiveCustomText = "";

        [RunTime] public bool originalBoolValue;

        /// <summary>
        /// The factor between a control's position and its amount; range.X has no part in it. With
        /// range.Y at 50, a slider at 0.5 gives 25, and Prepare shows 25 at 0.5 again. A range.Y of
        /// 0 counts as 1, which keeps Prepare from dividing by zero.
        /// </summary>
        float Most => containsRange && range.Y != 0 ? range.Y : 1;

        internal void Prepare()
        {
            originalBoolValue = currentBoolValue;
            if (uiElement?.Get<Toggle>() is { } toggle) toggle.SetQuietly(currentBoolValue);
            else Show(currentAmountValue / Most);
        }

        internal void Reset()
        {
            if (uiElement?.Get<Toggle>() is { } toggle) toggle.SetQuietly(originalBoolValue);
            else Show(originalBoolValue ? 0 : 1);
            // Listeners hear the starting value too, so what the switch controls goes back along
            // with the switch.
            Tell(originalBoolValue);
        }

        internal void Use()
        {
            // Without eventSendValues neither the stored values nor the label change.
            if (!eventSendValues)
            {
                eventToCall.Call();
                return;
            }
            if (containsAmount)
            {
                // A control without a scroll bar or slider counts as 0. The label shows a whole
                // number, while listeners get the exact one: 12.7 reads as 13.
                currentAmountValue = (Amount ?? 0) * Most;
                if (setValueOnText && valuetText != null)
                    valuetText.Text = currentAmountValue.ToString("F0", System.Globalization.CultureInfo.InvariantCulture);
                eventToCallAmount.Call(currentAmountValue);
            }
            // An element can contain both kinds, and then both events are called, the amount
            // first.
            if (!containsBool) return;

            // A toggle gives its own state, and a bar or slider without a button is true when not
            // at 0. A button or an image has no state to read, so it flips currentBoolValue; any
            // other control gives false.
            Tell(uiElement.Get<Toggle>() is { } toggle ? toggle.IsOn : uiElement.Get<Button>() is null && Amount is { } amount ? amount != 0
                : (uiElement.Get<Button>() is not null || uiElement.Get<Image>() is not null) && !currentBoolValue);
        }

        /// <summary>
        /// Null, and not 0, when there is neither bar nor slider, so that Use can tell an image
        /// from a slider at 0.
        /// </summary>
        float? Amount => uiElement?.Get<ScrollBar>()?.Value ?? uiElement?.Get<Slider>()?.Value;

        void Show(float amount)
        {
            if (uiElement?.Get<ScrollBar>() is { } bar) bar.SetQuietly(amount);
            else if (uiElement?.Get<Slider>() is { } slider) slider.SetQuietly(amount);
        }

        void Tell(bool value)
        {
            // Stored before the event, so listeners that read the element see the new value and
            // the next button press flips the right one.
            currentBoolValue = value;
            if (setValueOnText && valuetText != null)
                valuetText.Text = useCustomValueOnText ? value ? boolActiveCustomText : boolNoActiveCustomText : value.ToString();
            eventToCallBool.Call(value);
        }
    }

    /// <summary>
    /// A part that the driver may shift. Release hands it to panelParent, so that has to be the
    /// parent under which the original pose was taken, or a reset puts it elsewhere.
    /// </summary>
    public class interfacePanelInfo
    {
        public string Name = "";
        public Pane uiRectTransform;
        public Transform panelParent;

        [RunTime] public Vector3 originalPosition;
        [RunTime] public Quaternion originalRotation;
    }
}
