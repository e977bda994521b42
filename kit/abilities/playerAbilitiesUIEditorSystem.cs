using static Qorvel.playerAbilitiesUISystem;

namespace Qorvel;

/// <summary>Where a player puts abilities onto the wheel and takes them off it: by dragging, or by a click on one.</summary>
public class playerAbilitiesUIEditorSystem : Behaviour
{
    /// <summary>What the pause manager calls it.</summary>
    public const string MenuName = "Ability Editor";

    /// <summary>Of the wheel as long as it lies in here.</summary>
    public float abilitiesWheelScale = 1;
    public SceneObject abilitiesUIEditorObject;
    public ScrollView fullAbilitiesUIEditorListScrollRect;
    /// <summary>Holds everything that isn't on the wheel, each made from the template.</summary>
    public Transform fullAbilitiesUIEditorContent;
    public SceneObject abilityListElement;
    /// <summary>What is let go over these is put onto the wheel; anywhere else it is off it.</summary>
    public Transform currentWheelAbilitiesPanelBackgroundTransform, currentGridAbilitiesPanelBackgroundTransform;
    /// <summary>The wheel, where it belongs and where it is put meanwhile.</summary>
    public Transform mainAbilitiesWheelTransform, originalAbilitiesWheelParent, abilitiesWheelPosition;

    public playerAbilitiesUISystem mainPlayerAbilitiesUISystem;
    public playerAbilitiesSystem mainPlayerAbilitiesSystem;
    public menuPause pauseManager;

    [RunTime] public bool abilitiesUIEditorActive;
    /// <summary>One for each ability, in the same order.</summary>
    [RunTime] public List<abilitySlotInfo> abilitySlotInfoList = [];

    readonly DraggedPicture dragged = new();

    public void inputOpenOrCloseAbilitiesUIEditor() => openOrCloseAbilitiesUIEditor(!abilitiesUIEditorActive);

    public void openOrCloseAbilitiesUIEditor(bool state)
    {
        if (state == abilitiesUIEditorActive || mainPlayerAbilitiesUISystem is null) return;
        // whoever is just choosing from it goes on here
        if (state) mainPlayerAbilitiesUISystem.selectAbilitySlots(false);
        if (state && pauseManager?.MakeWayFor(MenuName) == false) return;

        var wheel = mainAbilitiesWheelTransform;
        abilitiesUIEditorActive = state;
        dragged.LetGo();
        if (pauseManager == null) abilitiesUIEditorObject.Active = state;
        else pauseManager.ShowPage(MenuName, abilitiesUIEditorObject, state);

        wheel.SetParent(state ? abilitiesWheelPosition : originalAbilitiesWheelParent);
        wheel.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        wheel.LocalScale = Vector3.One * (state ? abilitiesWheelScale : 1);
        wheel.SceneObject.Active = state;
        mainPlayerAbilitiesUISystem.enableOrDisableExtraElementsOnAbilitiesUI(!state);
        if (state) ShowAll();
    }

    public void updateAbilitiesUIEditorValues()
    {
        if (mainPlayerAbilitiesSystem is null) return;

        if (abilitySlotInfoList.Count == 0 && abilityListElement != null)
        {
            foreach (var ability in mainPlayerAbilitiesSystem.abilityInfoList) MakeEntry(ability);
            abilityListElement.Active = false;
        }
        foreach (var entry in abilitySlotInfoList)
        {
            var ability = Of(entry);
            entry.slotActive = ability is { abilityEnabled: true, abilityVisibleOnWheelSelection: true };
            entry.slotVisible = entry.slotActive && !ability.abilityCanBeShownOnWheelSelection;
            entry.slot.Active = entry.slotVisible;
        }
    }

    abilityInfo Of(abilitySlotInfo slot) => mainPlayerAbilitiesSystem.abilityInfoList[slot.abilityIndex];

    void MakeEntry(abilityInfo ability)
    {
        var made = abilityListElement.Clone(fullAbilitiesUIEditorContent);
        int index = abilitySlotInfoList.Count;
        made.Name = $"Ability Slot {index + 1}";
        var entry = made.Get<abilitySlotElement>().slotInfo;
        entry.Show(ability, index);
        abilitySlotInfoList.Add(entry);
        WhenClicked(entry);
        WhenClicked(mainPlayerAbilitiesUISystem.abilitySlotInfoList[index]);
    }

    /// <summary>With a button in it, a slot needs no dragging: so it goes with keys and gamepads.</summary>
    void WhenClicked(abilitySlotInfo slot) => slot.slot.GetBelow<Button>(inactiveToo: true)?.Clicked.AddListener(() =>
    {
        if (!abilitiesUIEditorActive || dragged.HasMoved) return;

        bool onWheel = !Of(slot).abilityCanBeShownOnWheelSelection;
        Put(slot, onWheel);
        var slots = onWheel ? mainPlayerAbilitiesUISystem.abilitySlotInfoList : abilitySlotInfoList;
        if (slots[slot.abilityIndex].slot is { Active: true } now) StartRoutine(selectionWheel.GoOnFrom(now));
    });

    protected override void OnFrame()
    {
        if (!abilitiesUIEditorActive) return;

        var canvas = abilitiesUIEditorObject.GetAbove<Canvas>();
        dragged.Follow(canvas, static found => found.GetAbove<abilitySlotElement>()?.slotInfo.innerSlot?.SceneObject, LetGo);
    }

    void LetGo(SceneObject what, List<SceneObject> over)
    {
        bool ring = mainPlayerAbilitiesUISystem.useWheelMenu;
        var target = ring ? currentWheelAbilitiesPanelBackgroundTransform : currentGridAbilitiesPanelBackgroundTransform;
        Put(what.GetAbove<abilitySlotElement>().slotInfo, onWheel: over.Contains(target.SceneObject));
    }

    void Put(abilitySlotInfo slot, bool onWheel)
    {
        var ability = Of(slot);
        if (ability.abilityCanBeShownOnWheelSelection == onWheel) return;
        if (onWheel && mainPlayerAbilitiesUISystem.IsFull)
        {
            mainPlayerAbilitiesSystem.eventOnRefused.Call("The wheel is full");
            return;
        }

        ability.abilityCanBeShownOnWheelSelection = onWheel;
        mainPlayerAbilitiesUISystem.checkIfAssignActivatedAbilitiesToFreeDpadSlots(ability.Name, slot.abilityIndex, onWheel);
        ShowAll();
    }

    void ShowAll()
    {
        updateAbilitiesUIEditorValues();
        mainPlayerAbilitiesUISystem.updateSlotsInfo();
        if (fullAbilitiesUIEditorListScrollRect != null) fullAbilitiesUIEditorListScrollRect.VerticalPosition = 1;
    }
}
