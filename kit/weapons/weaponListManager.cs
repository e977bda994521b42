namespace Qorvel;

/// <summary>A wheel of the character's weapons, of which the player chooses one by pointing at it.</summary>
public class weaponListManager : selectionWheel
{
    /// <summary>What the pause manager calls it.</summary>
    public const string MenuName = "Weapon List Manager";

    public bool weaponListManagerEnabled;
    /// <summary>Degrees that it leans towards the pointer, about the vertical and the horizontal axis.</summary>
    public Vector2 range = new(5, 3);
    /// <summary>Seconds.</summary>
    public float timeToShowWeaponSlotsWheel = 1;
    /// <summary>More weapons than these aren't shown.</summary>
    public int numberOfWeaponSlots = 8;
    public bool drawSelectedWeapon;
    /// <summary>Otherwise each one that is pointed at is selected at once.</summary>
    public bool selectWeaponOnMenuClose;
    /// <summary>Pixels from where the pointer began.</summary>
    public float distanceFromCenterToSelectWeapon = 10;

    /// <summary>The panel behind it.</summary>
    public SceneObject weaponSlotsMenu;
    public SceneObject completeWeaponsWheel;
    /// <summary>The template of a slot, and where slots go.</summary>
    public SceneObject weaponsListElement;
    public Transform weaponsSlotsWheel;
    public Label currentWeaponNameText;
    public Pane rightHandWheelPosition, leftHandWheelPosition, dualHandIcon;

    public playerWeaponsManager weaponsManager;

    /// <summary>More of them are drawn smaller, so that none covers another.</summary>
    public int slotsInFullSize = 10;

    [RunTime] public List<weaponSlotInfo> weaponSlotInfoList = [];
    [RunTime] public bool selectingWeapon;
    /// <summary>Chooses for a pair.</summary>
    [RunTime] public bool usingDualWepaon, selectingRightWeapon;
    [RunTime] public weaponSlotInfo closestSlot, closestRightSlot, closestLeftSlot;

    bool isFirstWeaponSelected;

    private protected override playerInputManager Hands => weaponsManager.playerInput;

    protected override void OnStart()
    {
        InitializeAudioElements();
        if (usedByAI || !weaponListManagerEnabled) return;

        for (int i = 1; i <= numberOfWeaponSlots; i++)
        {
            var slot = weaponsListElement.Clone(weaponsSlotsWheel);
            slot.Name = $"Weapon Slot {i}";
            weaponSlotInfoList.Add(slot.Get<weaponSlotElement>().slotInfo);
        }
        weaponsListElement.Active = false;
    }

    protected override void OnFrame()
    {
        if (usedByAI || !weaponListManagerEnabled || weaponsManager == null || pauseManager?.isGamePaused() == true) return;

        if (!weaponsManager.weaponsModeActive)
        {
            selectWeaponsSlots(false);
            return;
        }
        if (pauseManager is { useTouchControls: true } && !FollowFingers(timeToShowWeaponSlotsWheel, selectingWeapon, selectWeaponsSlots)) return;
        if (!selectingWeapon) return;

        FollowPointer(weaponSlotInfoList, closestSlot);
        Point();
    }

    void Point()
    {
        if (Point(weaponSlotInfoList, range, distanceFromCenterToSelectWeapon) is not { } nearest) return;

        if (nearest != closestSlot) PointAt(nearest);
        if (nearest.weaponSystem == weaponsManager.currentWeaponSystem && isFirstWeaponSelected && !usingDualWepaon) return;

        isFirstWeaponSelected = true;
        if (!selectWeaponOnMenuClose && !selectingRightWeapon) selectWeapon(nearest);
    }

    void PointAt(weaponSlotInfo slot)
    {
        Enlarge(closestSlot, slot);
        closestSlot = slot;
        // larger than the others, it lies over them
        slot.slot.Transform.SiblingIndex = int.MaxValue;
        if (usingDualWepaon && selectingRightWeapon) closestRightSlot = slot;
        else if (usingDualWepaon) closestLeftSlot = slot;
        if (slot.Name != "") currentWeaponNameText.Text = slot.Name;
    }

    public void inputOpenOrCloseWeaponsWheel(bool state) => selectWeaponsSlots(state);

    public bool canBeOpened() => weaponListManagerEnabled && weaponsManager is { weaponsModeActive: true } && pauseManager?.isGamePaused() != true &&
        playerControllerManager is not ({ usingDevice: true } or { playerMenuActive: true } or { closeCombatAttackInProcess: true });

    /// <summary>Opens it, or closes it and takes what was pointed at.</summary>
    public void selectWeaponsSlots(bool state)
    {
        if (state == selectingWeapon || state && (!canBeOpened() || !weaponsManager.checkIfWeaponsAvailable())) return;

        selectingWeapon = state;
        if (!state && closestSlot != null && changeCurrentSlotSize) changeSlotSize(closestSlot, true, changeCurrentSlotMultiplier, false);
        Show(MenuName, completeWeaponsWheel, weaponSlotsMenu, state);
        if (state) Open();
        else Close();
        closestSlot = closestRightSlot = closestLeftSlot = null;
    }

    void Open()
    {
        updateSlotsInfo();
        if (usingDualWepaon) setRightOrLeftWeapon(true);
        else
        {
            selectingRightWeapon = false;
            if (dualHandIcon != null) dualHandIcon.SceneObject.Active = false;
            completeWeaponsWheel.Get<Pane>()?.AnchoredPosition = default;
        }
        BeginToPoint();
    }

    void Close()
    {
        isFirstWeaponSelected = false;
        // he may have died, fallen or sat down meanwhile
        weaponsManager.updateCanMoveValue();
        if ((selectWeaponOnMenuClose || selectingRightWeapon) && closestSlot != null && weaponsManager.canMove) selectWeapon(closestSlot);
    }

    /// <summary>Fills the slots with the weapons that the character has now.</summary>
    public void updateSlotsInfo()
    {
        foreach (var slot in weaponSlotInfoList) slot.slotActive = slot.slot.Active = false;
        if (weaponsManager?.getNumberOfWeaponsAvailable() is not (> 0 and var number))
        {
            selectWeaponsSlots(false);
            return;
        }

        number = Math.Min(number, weaponSlotInfoList.Count);
        fullSize = MathF.Min(1, (float)slotsInFullSize / number);
        int next = 0;
        foreach (var weapon in weaponsManager.weaponsList)
        {
            if (weapon is not { weaponEnabled: true, weaponSystemManager: { } gun } || next == weaponSlotInfoList.Count) continue;

            var slot = weaponSlotInfoList[next];
            Fill(slot, gun, 360f / number * next);
            next++;
        }
    }

    public void udpateSlotsInfo() => updateSlotsInfo();

    void Fill(weaponSlotInfo slot, playerWeaponSystem gun, float angle)
    {
        slot.slot.Transform.LocalRotation = Quaternion.Euler(0, 0, -angle);
        slot.slotCenter.LocalScale = Vector3.One * fullSize;
        slot.Name = gun.weaponSettings.Name;
        slot.weaponSystem = gun;
        slot.weaponAmmoText.Text = gun.weaponSettings.weaponUsesAmmo ? gun.getCurrentAmmoText() : "";
        foreach (var part in (Transform[])[slot.weaponIcon.Transform, slot.ammoAmountIcon.Transform]) part.Rotation = Quaternion.Identity;
        if (gun.getWeaponIcon() is { } icon) slot.weaponIcon.Texture = icon;

        bool isCurrent = weaponsManager.isPlayerUsingWeapon(slot.Name);
        slot.currentWeaponSelectedIcon.Active = isCurrent;
        if (isCurrent) currentWeaponNameText.Text = slot.Name;
        slot.slotActive = slot.slot.Active = true;
    }

    public void selectWeapon(weaponSlotInfo slot)
    {
        if (slot == null || weaponsManager is null || weaponsManager.currentWeaponIsMoving() || weaponsManager.weaponsAreMoving()
            || usingDualWepaon && weaponsManager.checkIfWeaponsAvailable() && TakesPair()) return;

        // one weapon takes the place of two, which don't belong together any more
        if (weaponsManager.usingDualWeapon) weaponsManager.TakeInsteadOfPair(slot.Name);
        else weaponsManager.selectWeaponByName(slot.Name, drawSelectedWeapon);
        foreach (var other in weaponSlotInfoList) other.currentWeaponSelectedIcon.Active = other.weaponSystem == slot.weaponSystem;
    }

    /// <summary>A hand that nothing was chosen for keeps what it has.</summary>
    /// <returns>False for one weapon in both hands, and for what takes both.</returns>
    bool TakesPair()
    {
        var (inRight, inLeft) = weaponsManager.usingDualWeapon ? (weaponsManager.currentRighWeaponName, weaponsManager.currentLeftWeaponName)
            : (weaponsManager.getCurrentWeaponName(), weaponsManager.getCurrentWeaponName());
        string right = closestRightSlot?.Name ?? inRight, left = closestLeftSlot?.Name ?? inLeft;
        if (right == left && showDebugPrint)
            Log.Info("the player is trying to use the same weapon on both slots or hasn't selected two weapons in the weapons wheel menu");
        if (!weaponsManager.canBePaired(right, left)) return false;

        if ((right, left) != (inRight, inLeft) && weaponsManager.changeDualWeapons(right, left)) weaponsManager.updateWeaponSlotInfo();
        return true;
    }

    /// <summary>Has the player choose for one of his hands.</summary>
    public void setRightOrLeftWeapon(bool right)
    {
        if (!selectingWeapon || !weaponsManager.activateDualWeaponsEnabled) return;
        if (!weaponsManager.storePickedWeaponsOnInventory)
        {
            Log.Warning("WARNING: the weapons need to be managed with the inventory system to use the dual weapon system, make sure to active the option "
                + "Store Picked Weapons On Inventory in both"
                +
                "player weapons manager and inventory manager components in the player controller gameObject");
            return;
        }
        if (!weaponsManager.moreThanOneWeaponAvailable()) return;

        (usingDualWepaon, selectingRightWeapon) = (true, right);
        if ((right ? rightHandWheelPosition : leftHandWheelPosition) is { } place) completeWeaponsWheel.Transform.Position = place.Transform.Position;
        if (dualHandIcon == null) return;

        dualHandIcon.SceneObject.Active = true;
        dualHandIcon.Transform.LocalRotation = Quaternion.Euler(0, right ? 0 : 180, 0);
    }

    public void changeSlotSize(weaponSlotInfo slot, bool setRegularSize, float sizeMultiplier, bool smoothSizeChange) =>
        Resize(slot, setRegularSize ? 1 : sizeMultiplier, changeCurrentSlotMultiplier, smoothSizeChange);

    /// <summary>Whether there are two weapons in the hands. Without an inventory it offers one in place of both.</summary>
    public void setSelectingWeaponState(bool state) => usingDualWepaon = state && weaponsManager is { storePickedWeaponsOnInventory: true };
    public void setWeaponListManagerEnabledState(bool state) => weaponListManagerEnabled = state;

    public class weaponSlotInfo : wheelSlot
    {
        /// <summary>Stays upright.</summary>
        public SceneObject ammoAmountIcon;
        public Label weaponAmmoText;
        public Image weaponIcon;
        /// <summary>Marks the weapon that is chosen already.</summary>
        public SceneObject currentWeaponSelectedIcon;
        /// <summary>Grows while it is pointed at.</summary>
        public Transform slotCenter;

        [RunTime] public playerWeaponSystem weaponSystem;

        internal override Image Picture => weaponIcon;
        internal override SceneObject Marker => currentWeaponSelectedIcon;
        internal override Transform Growing => slotCenter;
    }
}

/// <summary>On the template of a slot in the wheel of weapons.</summary>
public class weaponSlotElement : Behaviour
{
    public weaponListManager.weaponSlotInfo slotInfo = new();
}
