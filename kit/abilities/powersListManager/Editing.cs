/*
 * Lets the player put powers on the wheel and take them off, on a page that editPowersSlots opens
 * and closes. A drag and a click both end in Put, which has powersManager change the power's
 * number and assignment. ShowAll then fills the list and the wheel anew from the powers, so the
 * slots only mirror them and must be refreshed after each change. MakeList has to run before the
 * page is shown, as it makes the entries.
 */
namespace Qorvel;

/// <remarks>Powers are dragged out of a list onto the wheel, from place to place, and off it again.</remarks>
public partial class powersListManager
{
    /// <summary>The page with the list; the wheel lies on it meanwhile, if it names a place for it.</summary>
    public SceneObject completePowersList;
    public Transform wheelPositionWhileEditing;
    public Transform powersListContent;
    public SceneObject powersListElement;
    public ScrollView powerListScroll;

    [RunTime] public bool editingPowers;

    readonly List<powerSlotInfo> entries = [];
    readonly DraggedPicture dragged = new();
    Transform wheelBelongs;
    float lastButtonTime = float.NegativeInfinity;

    void MakeList()
    {
        // Each power gets an entry, even one that is not enabled yet; ShowAll decides which are
        // seen, and relies on none of them being empty.
        foreach (var power in All)
        {
            var made = powersListElement.Clone(powersListContent);
            made.Name = power.Name;
            var entry = made.Get<powerSlotElement>().slotInfo;
            entry.Hold(power);
            entries.Add(entry);
            WhenClicked(entry);
        }
        powersListElement.Active = false;
    }

    public void inputEditPowerSlots()
    {
        if (powerListManagerEnabled && pauseManager?.openOrClosePlayerOpenMenuByNamePaused != true) editPowersSlots();
    }

    /// <summary>Opens the page, or closes it.</summary>
    public void editPowersSlots()
    {
        // whoever is just choosing from the wheel goes on here
        if (!editingPowers) Open(false);
        // Only opening has conditions; an open page can be closed whatever has happened to the
        // character.
        if (!editingPowers && (!canBeOpened() || powersManager.getNumberOfPowersAvailable() == 0)) return;

        editingPowers = !editingPowers;
        dragged.LetGo();
        if (pauseManager == null) completePowersList.Active = editingPowers;
        else pauseManager.ShowPage(EditorName, completePowersList, editingPowers);

        var wheel = completePowersWheel.Transform;
        // Remembered at the first opening, before the wheel is moved; later its parent may be the
        // place on the page.
        wheelBelongs ??= wheel.Parent;
        if (wheelPositionWhileEditing != null)
        {
            wheel.SetParent(editingPowers ? wheelPositionWhileEditing : wheelBelongs);
            wheel.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        }
        wheel.SceneObject.Active = editingPowers;
        slotArrow.SceneObject.Active = false;
        if (!editingPowers) return;

        ShowAll();
        if (powerListScroll != null) powerListScroll.VerticalPosition = 1;
    }

    public void closePowerListManagerMenus()
    {
        // The call below toggles, so without this check it would open the page.
        if (editingPowers) editPowersSlots();
        Open(false);
    }

    public bool isEditingPowers() => editingPowers;

    /// <summary>What is gained lies where it was, or where there is room.</summary>
    public void enableOrDisablePowerSlot(string powerName, bool state)
    {
        if (powerSlotInfoList.Count == 0) return;

        if (state && All.Find(power => power.powerEnabled && power.Name == powerName) is { } gained)
        {
            // Its old number comes first, if that slot is empty, then the first empty slot. A
            // power that had 3 goes to 5 if 3 is taken and 5 is the first one free; on a full
            // wheel it gets -1 and stays in the list.
            var place = powerSlotInfoList.Find(slot => slot.powerInfo == null && slot.numberKey == gained.numberKey) ?? FreeSlot;
            powersManager.changePowerState(gained, place?.numberKey ?? -1, place != null);
        }
        if (editingPowers) ShowAll();
        else updateSlotsInfo(false);
    }

    void ShowAll()
    {
        foreach (var entry in entries) entry.slot.Active = entry.powerInfo.powerEnabled && !entry.powerInfo.powerAssigned;
        updateSlotsInfo(true);
    }

    powerSlotInfo FreeSlot => powerSlotInfoList.Find(static slot => slot.powerInfo == null);
    public bool checkDuplicatedSlot(string powerName) => powerSlotInfoList.Exists(slot => slot.Name == powerName);

    /// <summary>With a button in it, a slot needs no dragging: so it goes with keys and gamepads.</summary>
    void WhenClicked(powerSlotInfo slot) => slot.slot.GetBelow<Button>(inactiveToo: true)?.Clicked.AddListener(() =>
    {
        // A click that ends a drag is passed over, or the power would be moved twice.
        if (!editingPowers || dragged.HasMoved || slot.powerInfo is not { } power) return;

        // On a full wheel FreeSlot is null, and Put then leaves an unassigned power where it is.
        Put(power, power.powerAssigned ? null : FreeSlot);
        // powerAssigned has changed by now, so this looks for the power where it went and goes on
        // from there.
        if ((power.powerAssigned ? powerSlotInfoList : entries).Find(slot => slot.powerInfo == power) is { } now) StartRoutine(GoOnFrom(now.slot));
    });

    /// <summary>
    /// Only what holds a power can be picked up. Dropped over no active slot, it finds no target
    /// and so comes off the wheel.
    /// </summary>
    void Drag() => dragged.Follow(completePowersList.GetAbove<Canvas>(),
        static found => found.GetAbove<powerSlotElement>() is { slotInfo: { powerInfo: not null } slot } ? slot.slotCenter.SceneObject : null,
        (what, over) => Put(what.GetAbove<powerSlotElement>().slotInfo.powerInfo,
            powerSlotInfoList.Find(slot => slot.slotActive && over.Exists(found => found.Transform.IsBelow(slot.slotCenter)))));

    /// <param name="target">Null for off the wheel.</param>
    void Put(otherPowers.Powers power, powerSlotInfo target)
    {
        if (power == null || target?.powerInfo == power || target == null && !power.powerAssigned) return;

        if (target != null) Assign(power, target);
        else powersManager.changePowerState(power, -1, false);
        ShowAll();
        playSound(soundEffectAudioElement);
    }

    void Assign(otherPowers.Powers power, powerSlotInfo target)
    {
        // The one replaced goes back to the list and does not change places. It gives up its
        // number first, so that no two powers share one; the wheel would show only the first of
        // them.
        if (target.powerInfo is { } replaced) powersManager.changePowerState(replaced, -1, false);
        powersManager.changePowerState(power, target.numberKey, true);
    }

    /// <summary>Called by the touch panel: two taps open the page.</summary>
    public override void setTouchingMenuPanelState(bool state)
    {
        base.setTouchingMenuPanelState(state);
        if (!state) return;

        bool twice = Time.Now < lastButtonTime + doubleTapTime;
        // After a double tap the count begins anew: with taps at 0, .3 and .6 seconds the page
        // opens at .3, and the third counts as a first.
        lastButtonTime = twice ? float.NegativeInfinity : Time.Now;
        if (twice) editPowersSlots();
    }
}
