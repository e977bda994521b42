using Qorvel.Audio;

namespace Qorvel;

/// <summary>A wheel of the character's weapons, of which the player chooses one by pointing at it.</summary>
/// <remarks>A key opens it, or a finger that rests on its touch panel.</remarks>
public class weaponListManager : Behaviour
{
    /// <summary>What the pause manager calls it.</summary>
    public const string MenuName = "Weapon List Manager";

    public bool weaponListManagerEnabled;
    /// <summary>Degrees that it leans towards the pointer, about the vertical and the horizontal axis.</summary>
    public Vector2 range = new(5, 3);
    public float rotationHUDSpeed = 20;
    /// <summary>Seconds.</summary>
    public float timeToShowWeaponSlotsWheel = 1;
    /// <summary>More weapons than these aren't shown.</summary>
    public int numberOfWeaponSlots = 8;
    public bool useBlurUIPanel = true;
    public bool drawSelectedWeapon;
    public bool slowDownTimeWhenMenuActive;
    public float timeScaleWhenMenuActive;
    /// <summary>Otherwise each one that is pointed at is selected at once.</summary>
    public bool selectWeaponOnMenuClose;
    public bool useSoundOnSlot;
    public Sound soundEffect;
    public AudioElement soundEffectAudioElement = new();
    public SoundSource mainAudioSource;
    public bool changeCurrentSlotSize;
    /// <summary>How large it becomes, and how fast.</summary>
    public float changeCurrentSlotMultiplier;
    /// <summary>Pixels from where the pointer began.</summary>
    public float distanceFromCenterToSelectWeapon = 10;
    public bool playerCanMoveStatePausedOnMenuOpened = true;
    public bool showDebugPrint;
    public bool usedByAI;

    /// <summary>The panel behind it.</summary>
    public SceneObject weaponSlotsMenu;
    public SceneObject completeWeaponsWheel;
    /// <summary>The template of a slot, and where slots go.</summary>
    public SceneObject weaponsListElement;
    public Transform weaponsSlotsWheel;
    public Label currentWeaponNameText;
    /// <summary>Turns towards the pointer; the slot nearest to its tip is chosen.</summary>
    public Transform slotArrow, slotArrowIcon;
    public Pane rightHandWheelPosition, leftHandWheelPosition, dualHandIcon;

    public menuPause pauseManager;
    public playerWeaponsManager weaponsManager;
    public playerController playerControllerManager;
    public timeBullet timeBulletManager;

    /// <summary>More of them are drawn smaller, so that none covers another.</summary>
    public int slotsInFullSize = 10;

    [RunTime] public List<weaponSlotInfo> weaponSlotInfoList = [];
    [RunTime] public bool selectingWeapon;
    /// <summary>Chooses for a pair.</summary>
    [RunTime] public bool usingDualWepaon, selectingRightWeapon;
    [RunTime] public weaponSlotInfo closestSlot, closestRightSlot, closestLeftSlot;

    bool touching, fingerPressingTouchPanel, slowsTime, isFirstWeaponSelected;
    float lastTimeTouching, fullSize = 1;
    Vector2 initialTouchPosition, currentTouchPosition, lean;
    Quaternion upright;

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
        upright = completeWeaponsWheel.Transform.LocalRotation;
    }

    public void InitializeAudioElements()
    {
        if (mainAudioSource != null) soundEffectAudioElement.audioSource = mainAudioSource;
        if (soundEffect != null) soundEffectAudioElement.clip = soundEffect;
    }

    protected override void OnFrame()
    {
        if (usedByAI || !weaponListManagerEnabled || weaponsManager == null || pauseManager?.isGamePaused() == true) return;

        if (!weaponsManager.weaponsModeActive)
        {
            selectWeaponsSlots(false);
            return;
        }
        if (pauseManager is { useTouchControls: true } && !FollowFingers() || !selectingWeapon) return;

        FollowPointer();
        Point();
    }

    /// <returns>Whether none of them has just been lifted.</returns>
    bool FollowFingers()
    {
        foreach (var finger in Fingers.Down)
        {
            currentTouchPosition = finger.Position;
            if (fingerPressingTouchPanel && !touching) (touching, initialTouchPosition, lastTimeTouching) = (true, finger.Position, Time.Now);
            if (finger.Phase is TouchPhase.Ended or TouchPhase.Canceled)
            {
                if (touching) selectWeaponsSlots(false);
                touching = fingerPressingTouchPanel = false;
                return false;
            }
            if (touching && !selectingWeapon && Time.Now > lastTimeTouching + timeToShowWeaponSlotsWheel) selectWeaponsSlots(true);
        }
        return true;
    }

    /// <summary>A stick points by its direction, and whoever lets it go has still chosen.</summary>
    void FollowPointer()
    {
        const float deflected = .5f;
        if (touching || weaponsManager.playerInput is not { } hands) return;

        if (!hands.LeavesKeyboard && Input.MouseMoved != default) currentTouchPosition = Input.MousePosition;
        else if (!hands.LeavesKeyboard) FollowArrows();
        if (!hands.isUsingGamepad()) return;

        // the other one goes on walking
        var stick = hands.getRealMouseGamepadAxisInput();
        if (stick.Length() > deflected) currentTouchPosition = Middle + Vector2.Normalize(stick) * (Screen.Height / 4f);
    }

    /// <summary>From slot to slot, the right arrow with the clock.</summary>
    void FollowArrows()
    {
        int way = Input.WasPressed(KeyCode.RightArrow) || Input.WasPressed(KeyCode.DownArrow) ? -1
            : Input.WasPressed(KeyCode.LeftArrow) || Input.WasPressed(KeyCode.UpArrow) ? 1 : 0;
        var slots = weaponSlotInfoList.FindAll(static slot => slot.slotActive);
        if (way == 0 || slots.Count == 0) return;

        int from = closestSlot != null ? slots.IndexOf(closestSlot) : slots.FindIndex(static slot => slot.currentWeaponSelectedIcon.Active);
        var place = slots[(Math.Max(from, 0) + way + slots.Count) % slots.Count].weaponIcon.Transform.Position;
        currentTouchPosition = Middle + Vector2.Normalize(new Vector2(place.X, place.Y) - Middle) * (Screen.Height / 4f);
    }

    Vector2 Middle => new(slotArrow.Position.X, slotArrow.Position.Y);

    void Point()
    {
        Vector2 from = currentTouchPosition - Middle;
        slotArrow.LocalRotation = Quaternion.Euler(0, 0, MathF.Atan2(from.Y, from.X) * Maths.Degrees - 90);
        bool points = Vector2.Distance(currentTouchPosition, initialTouchPosition) > distanceFromCenterToSelectWeapon;
        slotArrow.SceneObject.Active = points;
        if (!points) return;

        // the wheel doesn't slow down with the game
        float passed = Time.RealFrameTime;
        Vector2 half = new Vector2(Screen.Width, Screen.Height) / 2;
        lean = Vector2.Lerp(lean, Vector2.Clamp((currentTouchPosition - half) / half, -Vector2.One, Vector2.One), Math.Clamp(passed * rotationHUDSpeed, 0, 1));
        completeWeaponsWheel.Transform.LocalRotation = upright * Quaternion.Euler(range.Y * lean.Y, -range.X * lean.X, 0);

        weaponSlotInfo nearest = null;
        foreach (var slot in weaponSlotInfoList)
            if (slot.slotActive && (nearest == null || FromTip(slot) < FromTip(nearest))) nearest = slot;
        if (nearest == null) return;

        if (nearest != closestSlot) PointAt(nearest);
        if (nearest.weaponSystem == weaponsManager.currentWeaponSystem && isFirstWeaponSelected && !usingDualWepaon) return;

        isFirstWeaponSelected = true;
        if (!selectWeaponOnMenuClose && !selectingRightWeapon) selectWeapon(nearest);
    }

    float FromTip(weaponSlotInfo slot) => Vector3.Distance(slot.weaponIcon.Transform.Position, slotArrowIcon.Position);

    void PointAt(weaponSlotInfo slot)
    {
        if (closestSlot != null && changeCurrentSlotSize) changeSlotSize(closestSlot, true, changeCurrentSlotMultiplier, true);
        closestSlot = slot;
        if (usingDualWepaon && selectingRightWeapon) closestRightSlot = slot;
        else if (usingDualWepaon) closestLeftSlot = slot;
        if (changeCurrentSlotSize) changeSlotSize(slot, false, changeCurrentSlotMultiplier, true);
        if (slot.Name != "") currentWeaponNameText.Text = slot.Name;
        if (useSoundOnSlot) playSound(soundEffectAudioElement);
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
        pauseManager?.openOrClosePlayerMenu(state, weaponSlotsMenu?.Transform, useBlurUIPanel);
        pauseManager?.setIngameMenuOpenedState(MenuName, state, true);
        pauseManager?.enableOrDisablePlayerMenu(state, playerCanMoveStatePausedOnMenuOpened, false);
        completeWeaponsWheel.Active = state;
        completeWeaponsWheel.Transform.LocalRotation = upright;
        slotArrow.LocalRotation = Quaternion.Identity;

        if (state) Open();
        else Close();
        closestSlot = closestRightSlot = closestLeftSlot = null;
    }

    void Open()
    {
        updateSlotsInfo();
        lean = default;
        if (usingDualWepaon) setRightOrLeftWeapon(true);
        else
        {
            selectingRightWeapon = false;
            if (dualHandIcon != null) dualHandIcon.SceneObject.Active = false;
            completeWeaponsWheel.Get<Pane>()?.AnchoredPosition = default;
        }
        if (!touching) initialTouchPosition = currentTouchPosition = Middle;
        SlowDown(slowDownTimeWhenMenuActive && timeBulletManager is { timeBulletActivated: false });
    }

    void Close()
    {
        isFirstWeaponSelected = false;
        SlowDown(false);
        // he may have died, fallen or sat down meanwhile
        weaponsManager.updateCanMoveValue();
        if ((selectWeaponOnMenuClose || selectingRightWeapon) && closestSlot != null && weaponsManager.canMove) selectWeapon(closestSlot);
    }

    // who has slowed it down himself wants it slow afterwards as well
    void SlowDown(bool state)
    {
        if (slowsTime == state) return;

        slowsTime = state;
        timeBulletManager?.setBulletTimeState(state, state ? timeScaleWhenMenuActive : 1);
    }

    /// <summary>Fills the slots with the weapons that the character has now.</summary>
    public void updateSlotsInfo()
    {
        foreach (var slot in weaponSlotInfoList) slot.slotActive = slot.slot.Active = false;
        if (weaponsManager.getNumberOfWeaponsAvailable() is not (> 0 and var number))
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
        slot.slot.Transform.LocalRotation = Quaternion.Euler(0, 0, angle);
        slot.slotCenter.LocalScale = Vector3.One * fullSize;
        (slot.Name, slot.weaponSystem, slot.weaponAmmoText.Text) =
            (gun.weaponSettings.Name, gun, gun.weaponSettings.weaponUsesAmmo ? gun.getCurrentAmmoText() : "");
        foreach (var part in (Transform[])[slot.weaponIcon.Transform, slot.ammoAmountIcon.Transform]) part.Rotation = Quaternion.Identity;
        if (gun.getWeaponIcon() is { } icon) slot.weaponIcon.Texture = icon;

        bool isCurrent = weaponsManager.isPlayerUsingWeapon(slot.Name);
        slot.currentWeaponSelectedIcon.Active = isCurrent;
        if (isCurrent) currentWeaponNameText.Text = slot.Name;
        slot.slotActive = slot.slot.Active = true;
    }

    public void selectWeapon(weaponSlotInfo slot)
    {
        if (slot == null || weaponsManager.currentWeaponIsMoving() || weaponsManager.weaponsAreMoving()
            || usingDualWepaon && weaponsManager.checkIfWeaponsAvailable() && TakesPair()) return;

        // one weapon takes the place of two
        if (weaponsManager.usingDualWeapon) weaponsManager.changeSingleWeapon(slot.Name);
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

    public void changeSlotSize(weaponSlotInfo slot, bool setRegularSize, float sizeMultiplier, bool smoothSizeChange)
    {
        StopRoutine(ref slot.sizeCoroutine);
        var size = Vector3.One * (fullSize * (setRegularSize ? 1 : sizeMultiplier));
        if (smoothSizeChange) StartRoutine(ref slot.sizeCoroutine, Steps());
        else slot.slotCenter.LocalScale = size;

        IEnumerator<Wait> Steps()
        {
            while (slot.slotCenter.LocalScale != size)
            {
                slot.slotCenter.LocalScale = Vector3.MoveTowards(slot.slotCenter.LocalScale, size, Time.RealFrameTime * changeCurrentSlotMultiplier);
                yield return Wait.Frame;
            }
        }
    }

    public void playSound(AudioElement sound) => AudioPlayer.PlayOneShot(sound, SceneObject);

    /// <summary>Called by its touch panel.</summary>
    public void setTouchingMenuPanelState(bool state)
    {
        fingerPressingTouchPanel = state;
        pauseManager?.setIgnoreDisableTouchZoneListState(state);
    }

    /// <summary>Whether there are two weapons in the hands. Without an inventory it offers one in place of both.</summary>
    public void setSelectingWeaponState(bool state) => usingDualWepaon = state && weaponsManager is { storePickedWeaponsOnInventory: true };
    public void setUsedByAIState(bool state) => usedByAI = state;
    public void setWeaponListManagerEnabledState(bool state) => weaponListManagerEnabled = state;

    public class weaponSlotInfo
    {
        public string Name = "";
        public SceneObject slot;
        /// <summary>Stays upright.</summary>
        public SceneObject ammoAmountIcon;
        public Label weaponAmmoText;
        public Image weaponIcon;
        /// <summary>Marks the weapon that is chosen already.</summary>
        public SceneObject currentWeaponSelectedIcon;
        /// <summary>Grows while it is pointed at.</summary>
        public Transform slotCenter;

        [RunTime] public bool slotActive;
        [RunTime] public playerWeaponSystem weaponSystem;
        internal Routine sizeCoroutine;
    }
}

/// <summary>On the template of a slot in the wheel of weapons.</summary>
public class weaponSlotElement : Behaviour
{
    public weaponListManager.weaponSlotInfo slotInfo = new();
}
