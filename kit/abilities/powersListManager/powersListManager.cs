namespace Qorvel;

/// <summary>A wheel of the character's powers. The places on it are numbered, and the numbers are the keys that choose them.</summary>
public partial class powersListManager : selectionWheel
{
    /// <summary>What the pause manager calls the wheel, and the page on which it is put together.</summary>
    public const string MenuName = "Powers List Manager", EditorName = "Powers Editor";

    public bool powerListManagerEnabled;
    /// <summary>Degrees that it leans towards the pointer, about the vertical and the horizontal axis.</summary>
    public Vector2 range = new(5, 3);
    public int numberOfPowerSlots = 8;
    /// <summary>Shows no empty places.</summary>
    public bool adjustSlotNumberToAmountOfPowers;
    /// <summary>Otherwise each one that is pointed at is chosen at once.</summary>
    public bool selectPowerOnMenuClose;
    /// <summary>Pixels from where the pointer began.</summary>
    public float distanceFromCenterToSelectPower = 10;
    /// <summary>Seconds: a finger that rests so long on the panel opens the wheel, and two taps within the other time the page.</summary>
    public float holdTapTime = 0.7f, doubleTapTime = 0.5f;

    /// <summary>What is blurred behind it, and the wheel itself.</summary>
    public SceneObject powersSlotsMenu, completePowersWheel;
    /// <summary>The template of a slot, and where slots go.</summary>
    public SceneObject powerListWheelElement;
    public Transform powersSlotsWheel;
    public Label currentPowerNameText;

    public otherPowers powersManager;

    [RunTime] public List<powerSlotInfo> powerSlotInfoList = [];
    [RunTime] public powerSlotInfo closestSlot;
    [RunTime] public bool selectingPower;
    /// <summary>The powers' numbers say where they begin; otherwise they are dealt in the order of the list.</summary>
    [RunTime] public bool keepsPlaces;

    bool isFirstPowerSelected;

    private protected override playerInputManager Hands => powersManager.playerInput;

    List<otherPowers.Powers> All => powersManager?.shootsettings.powersList ?? [];
    bool IsUsed => !usedByAI && powerListManagerEnabled;

    protected override void OnStart()
    {
        InitializeAudioElements();
        if (!IsUsed) return;

        MakeList();
        for (int i = 1; i <= numberOfPowerSlots; i++)
        {
            var made = powerListWheelElement.Clone(powersSlotsWheel);
            made.Name = $"Power Slot {i}";
            var slot = made.Get<powerSlotElement>().slotInfo;
            slot.numberKey = i;
            powerSlotInfoList.Add(slot);
            WhenClicked(slot);
        }
        powerListWheelElement.Active = false;
        Deal();
    }

    /// <summary>In the order of the list, as many as there are places for.</summary>
    void Deal()
    {
        var free = powerSlotInfoList.ConvertAll(static slot => slot.numberKey);
        foreach (var power in All) power.powerAssigned = keepsPlaces && power.powerEnabled && free.Remove(power.numberKey);
        foreach (var power in All)
        {
            if (power.powerAssigned) continue;

            power.powerAssigned = power.powerEnabled && power.numberKey >= 0 && free.Count > 0;
            power.numberKey = power.powerAssigned ? free[0] : -1;
            if (power.powerAssigned) free.RemoveAt(0);
        }
        updateSlotsInfo(false);
    }

    protected override void OnFrame()
    {
        if (!IsUsed || pauseManager?.isGamePaused() == true) return;

        if (editingPowers) Drag();
        if (pauseManager is { useTouchControls: true } && !FollowFingers(holdTapTime, selectingPower, Open)) return;
        if (!selectingPower) return;

        // he may have died, fallen or sat down meanwhile
        if (!powersManager.powersModeActive || playerControllerManager.isDead) Open(false);
        else PointAtSlot();
    }

    void PointAtSlot()
    {
        FollowPointer(powerSlotInfoList, closestSlot);
        if (Point(powerSlotInfoList, range, distanceFromCenterToSelectPower) is not { } nearest) return;

        if (nearest != closestSlot)
        {
            Enlarge(closestSlot, nearest);
            closestSlot = nearest;
            currentPowerNameText?.Text = nearest.Name;
        }
        if (nearest.powerInfo == null || nearest.powerInfo == powersManager.currentPower && isFirstPowerSelected) return;

        isFirstPowerSelected = true;
        if (!selectPowerOnMenuClose) selectPower(nearest);
    }

    /// <summary>Held, or pressed once for on and once for off.</summary>
    public void inputOpenOrClosePowersWheel(bool state)
    {
        if (powerListManagerEnabled && (selectingPower || pauseManager?.openOrClosePlayerOpenMenuByNamePaused != true)) Open(state);
    }

    /// <summary>Shows what there is to choose from, and leaves him his hands: a stick that points at something opens it.</summary>
    public void showPowersWheel(bool state)
    {
        if (selectingPower || editingPowers || completePowersWheel is null || state == completePowersWheel.Active || state && !canBeOpened()) return;

        if (state) updateSlotsInfo(false);
        slotArrow.SceneObject.Active = false;
        completePowersWheel.Active = state;
    }

    public bool canBeOpened() => IsUsed && powersManager is { powersModeActive: true } && pauseManager?.isGamePaused() != true
        && playerControllerManager is not ({ usingDevice: true } or { playerMenuActive: true } or { closeCombatAttackInProcess: true } or { isDead: true });

    /// <summary>Opens it, or closes it and takes what was pointed at.</summary>
    public void selectPowersSlots() => Open(!selectingPower);

    void Open(bool state)
    {
        if (state == selectingPower || state && (editingPowers || !canBeOpened() || !powerSlotInfoList.Exists(static slot => slot.powerInfo != null))) return;

        selectingPower = state;
        if (!state && closestSlot != null) Resize(closestSlot, 1, changeCurrentSlotMultiplier, false);
        Show(MenuName, completePowersWheel, powersSlotsMenu, state);
        if (state)
        {
            updateSlotsInfo(false);
            BeginToPoint();
        }
        else if (selectPowerOnMenuClose && closestSlot != null && !playerControllerManager.isDead) selectPower(closestSlot);

        isFirstPowerSelected = false;
        closestSlot = null;
    }

    /// <param name="editing">Empty places are shown as well.</param>
    public void updateSlotsInfo(bool editing)
    {
        foreach (var slot in powerSlotInfoList)
        {
            var power = All.Find(power => power.powerEnabled && power.numberKey == slot.numberKey);
            slot.Hold(power);
            slot.slotActive = slot.slot.Active = power != null || editing || !adjustSlotNumberToAmountOfPowers;
        }
        int shown = powerSlotInfoList.Count(static slot => slot.slotActive), next = 0;
        foreach (var slot in powerSlotInfoList)
        {
            if (!slot.slotActive) continue;

            slot.slot.Transform.LocalRotation = Quaternion.Euler(0, 0, -360f / shown * next++);
            slot.powerIcon.Transform.Rotation = Quaternion.Identity;
            slot.powerNumberKeyIcon?.Rotation = Quaternion.Identity;
            slot.powerNumberKeyIcon?.SceneObject.Active = slot.numberKey <= powersManager.highestNumberKey;
        }
        MarkCurrent();
    }

    void MarkCurrent()
    {
        var current = powersManager?.currentPower;
        foreach (var slot in powerSlotInfoList) slot.currentPowerSelectedIcon.Active = current != null && slot.powerInfo == current;
        currentPowerNameText?.Text = current?.Name ?? "";
    }

    public void selectPower(powerSlotInfo slot)
    {
        if (slot.powerInfo == null) return;

        powersManager.setCurrentPowerByName(slot.powerInfo.Name);
        MarkCurrent();
    }

    public void changeSlotSize(powerSlotInfo slot, bool setRegularSize, float sizeMultiplier, bool smoothSizeChange) =>
        Resize(slot, setRegularSize ? 1 : sizeMultiplier, changeCurrentSlotMultiplier, smoothSizeChange);

    public int getPowerByNumberKeyIndex(int numberKey) => powersManager?.getPowerIndexByNumberKey(numberKey) ?? -1;
    public void setPowerListManagerEnabledState(bool state) => powerListManagerEnabled = state;

    public class powerSlotInfo : wheelSlot
    {
        public Image powerIcon;
        /// <summary>Stays upright.</summary>
        public Transform powerNumberKeyIcon;
        public Label powerNumberKeyText;
        public SceneObject currentPowerSelectedIcon;
        /// <summary>Grows while it is pointed at.</summary>
        public Transform slotCenter;

        /// <summary>Counted from 1.</summary>
        [RunTime] public int numberKey;
        /// <summary>Null for an empty place.</summary>
        [RunTime] public otherPowers.Powers powerInfo;

        internal override Image Picture => powerIcon;
        internal override SceneObject Marker => currentPowerSelectedIcon;
        internal override Transform Growing => slotCenter;

        internal void Hold(otherPowers.Powers power)
        {
            (powerInfo, Name) = (power, power?.Name ?? "");
            powerIcon.Texture = power?.texture;
            powerIcon.SceneObject.Active = power?.texture != null;
            powerNumberKeyText?.Text = numberKey > 0 ? $"{numberKey}" : "";
            nameText?.Text = Name;
        }
    }
}

/// <summary>On the template of a slot in the wheel of powers, or in the list beside it.</summary>
public class powerSlotElement : Behaviour
{
    public powersListManager.powerSlotInfo slotInfo = new();
}
