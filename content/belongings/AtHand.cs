/*
 * Builds the row of quick slots and connects it to the inventory's own slot system, which fills
 * and moves it. The same row serves twice: its parent is a place on the screen while the bag is
 * closed, and a place in the bag while it is open. Make wires this up and returns what the caller
 * has to put on the canvas, Room reserves the space in the bag, and two small behaviours adapt the
 * row to gamepads and powers.
 */
namespace HollowHunt;

/// <summary>A row of things at hand, each with its number: small on the screen, and large below the open bag, where things are dragged into it.</summary>
static class AtHand
{
    /// <summary>
    /// Nine cells of 104 with 8 gaps of 8 take 1000, more than the 800 given to the row, so its
    /// width is left to FitContent.
    /// </summary>
    const int Slots = 9;
    /// <summary>
    /// In the bag the row is scaled, so Room reserves 104 * .64, about 67, for its height.
    /// </summary>
    const float Cell = 104, InBag = .64f;

    /// <summary>For the row, below the slots of the bag.</summary>
    public static SceneObject Room() => new("At hand")
    {
        Pane.At(Align.Center, Page.List, Cell * InBag), new SceneObject("Place") { Scale = new(InBag), Parts = [Pane.At(Align.Center, 800, Cell)] }
    };

    /// <summary>Belongs on the bag's canvas.</summary>
    public static SceneObject[] Make(playerComponentsManager character, Transform inBag)
    {
        var bag = character.mainInventoryManager;
        SceneObject row = new("Row") { Pane.At(Align.Center, 800, Cell), new Row { Gap = 8, Align = Align.Center }, new FitContent { Height = false } };
        // This one slot is both the first child of the row and the pattern that the system gets as
        // its prefab.
        var slot = Slot(bag);
        row.Add(slot);
        // The fading sits on the place and not on the row, so it no longer touches the row once
        // that has moved into the bag. GivesWayToPowers needs the CanvasGroup beside it.
        SceneObject place = new("Place") { Pane.At(Align.Center, 800, Cell), new CanvasGroup(), new GivesWayToPowers { character = character }, row },
            small = new("On Screen") { Below(54), new CanvasGroup(), new OverTheWorld(), place };
        // Carries the picture under the pointer during a drag. It lets the pointer through, or it
        // would itself cover the slot where something is dropped.
        SceneObject carried = new("Dragged") { Pane.At(Align.Center, 96, 96), new Image { KeepsAspect = true, TakesPointer = false } };
        carried.Active = false;

        // The bag and the character must share this one instance: the bag refers to it, and the
        // character runs it.
        inventoryQuickAccessSlotsSystem slots = bag.mainInventoryQuickAccessSlotsSystem = new()
        {
            numberQuickAccessSlots = Slots, slotPrefab = slot, inventoryQuickAccessSlots = row, quickAccessSlotsParentOutOfInventory = place.Transform,
            quickAccessSlotsParentOnInventory = inBag, quickAccessSlotsParentScale = .6f, hideEmptySlots = true, useDragDropInventorySlots = true,
            timeToDrag = .12f, quickAccessSlotToMove = carried, assignQuickAccesssSlotsOnNumberKeysOnInventoryOpenedEnabled = true,
        };
        character.Add(slots);
        // Puts the row on the screen as soon as the bag is ready, since it starts closed.
        bag.eventOnInventoryInitialized.Add(slots.moveQuickAccessSlotsOutOfInventory);
        return [small, carried];
    }

    /// <summary>The middle of the row, seen from the lower edge.</summary>
    static Pane Below(float high) => new() { AnchorMin = new(.5f, 0), AnchorMax = new(.5f, 0), Size = new(800, Cell), AnchoredPosition = new(0, high) };

    static SceneObject Slot(inventoryManager bag)
    {
        Label number = new() { Font = Look.Texts, Size = 18, Color = Look.Ash, Align = Align.TopLeft, TakesPointer = false },
            amount = new() { Font = Look.Texts, Size = Look.SmallSize, Bold = true, Color = Look.Bone, Align = Align.BottomRight, TakesPointer = false };
        // Of the images made here, the ground alone isn't told to let the pointer through, so it
        // stands for the whole slot when something is dragged.
        Image picture = new() { KeepsAspect = true, TakesPointer = false }, ground = new() { Color = Look.Board.WithAlpha(.78f), Radius = Look.Radius };
        SceneObject marked = new("Marked") { Pane.Fill(), new Image { Color = Look.Ember, Radius = Look.Radius, Line = 2, TakesPointer = false } };
        SceneObject filled = new("Filled")
        {
            Pane.Fill(12, 12, 12, 12), Pieces.Mist(Pane.Fill(2, 2, 2, 2)), new SceneObject("Picture") { Pane.Fill(), picture }
        };
        // The two pictures share a square of 104 - 2 * 8 = 88. Each takes .8 of its width and .54
        // of its height, about 70 by 48, from opposite corners, so they overlap only a little in
        // height.
        Image right = Small(), left = Small();
        // of two guns that belong together the left one lies above
        SceneObject both = new("Both")
        {
            Pane.Fill(8, 8, 8, 8), Pieces.Mist(Pane.Fill(2, 2, 2, 2)),
            new SceneObject("Left") { new Pane { AnchorMin = new(0, .46f), AnchorMax = new(.8f, 1), Size = default }, left },
            new SceneObject("Right") { new Pane { AnchorMin = new(.2f, 0), AnchorMax = new(1, .54f), Size = default }, right },
        };
        // A slot starts with the single picture; the system gets both contents and can change
        // between them.
        both.Active = false;
        SceneObject counted = new("Amount") { Pane.Fill(8, 6, 8, 4), amount };
        return new("Slot")
        {
            Pane.At(Align.Center, Cell, Cell), ground, filled, both, counted, marked,
            new SceneObject("Number") { Pane.Fill(8, 5, 8, 5), number, new OnlyForKeys() },
            new inventoryQuickAccessSlotElement
            {
                mainQuickAccessSlotInfo =
                {
                    slotIcon = picture, amountText = amount, amountTextContent = counted, iconNumberKeyText = number, slotMainSingleContent = filled,
                    slotMainDualContent = both, rightSecondarySlotIcon = right, leftSecondarySlotIcon = left,
                    currentlySelectedIcon = marked, backgroundImage = ground
                },
            },
        };

        static Image Small() => new() { KeepsAspect = true, TakesPointer = false };
    }
}

/// <summary>A key that no button of a gamepad stands for.</summary>
public class OnlyForKeys : Behaviour
{
    /// <summary>
    /// Has to sit on the same object as the label. It is asked in each frame, so the numbers come
    /// and go as the player changes between gamepad and keys.
    /// </summary>
    protected override void OnFrame() => Get<Label>().Enabled = !Input.GamepadInHand;
}

/// <summary>While powers have the numbers, nothing on the screen promises that they fetch things.</summary>
public class GivesWayToPowers : Behaviour
{
    public playerComponentsManager character;

    protected override void OnFrame()
    {
        var group = Get<CanvasGroup>();
        // A character without other powers has null here, which doesn't match, so the row stays
        // visible.
        bool gives = character.mainOtherPowers is { powersModeActive: true };
        // A whole fade takes Look.Quick seconds of real time, and half of that brings the opacity
        // from 1 to .5. If the powers end midway, it turns back from where it is.
        group.Opacity = Maths.MoveTowards(group.Opacity, gives ? 0 : 1, Time.RealFrameTime / Look.Quick);
    }
}
