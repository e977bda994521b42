namespace Qorvel;

/// <remarks>Things are dragged to the other side, or go there when they are tapped.</remarks>
public partial class inventoryBankUISystem
{
    /// <summary>Otherwise a tap moves them.</summary>
    public bool dragAndDropIcons = true;
    /// <summary>Seconds that something is held before it comes along.</summary>
    public float timeToDrag = .5f;
    /// <summary>Asks for the amount when something is let go elsewhere than on the other side, or was only pressed.</summary>
    public bool useNumberOfElementsOnPressUp, useNumberOfElementsWhenIconNotMoved;
    public bool allowToSelectNewSlotObjectIfSettingAmountOnPreviousEnabled = true;
    /// <summary>Follows the pointer with the picture of what is dragged.</summary>
    public SceneObject slotToMove;

    readonly List<SceneObject> underPointer = [];
    inventoryInfo moved;
    bool touching, isReadyToDrag;
    float lastTimeTouched;

    public void resetDragDropElements()
    {
        moved = null;
        touching = isReadyToDrag = false;
        slotToMove?.Active = false;
        resetAndDisableNumberOfObjectsToUseMenu();
    }

    void FollowPointer()
    {
        if (settingAmountObjectsToMove && !allowToSelectNewSlotObjectIfSettingAmountOnPreviousEnabled) return;

        if (Input.Touches.Length == 0) Follow(Input.MouseTouch);
        foreach (var touch in Input.Touches) Follow(touch);
    }

    void Follow(Touch touch)
    {
        if (touch.Phase == TouchPhase.Began && !touching) TakeUp(touch.Position);
        if (!touching || moved is null) return;

        if (touch.Phase is TouchPhase.Moved or TouchPhase.Stationary && dragAndDropIcons && Time.RealNow > lastTimeTouched + timeToDrag)
        {
            isReadyToDrag = true;
            slotToMove?.Active = true;
            if (slotToMove != null) slotToMove.Transform.Position = new(touch.Position, 0);
        }
        if (touch.Phase is not (TouchPhase.Ended or TouchPhase.Canceled)) return;

        touching = false;
        slotToMove?.Active = false;
        if (touch.Phase == TouchPhase.Canceled) resetDragDropElements();
        else if (isReadyToDrag) Release(touch.Position);
        else if (useNumberOfElementsWhenIconNotMoved) MoveAcross(moved, asksHowMany: true);
        else resetDragDropElements();
    }

    void TakeUp(Vector2 point)
    {
        Interface.FindAt(point, underPointer);
        // whoever sets an amount presses buttons elsewhere
        if (underPointer.Select(found => found.Get<inventoryMenuIconElement>()).FirstOrDefault(icon => icon != null) is not { } icon
            || ThingOf(icon) is not { amount: > 0 } thing) return;

        bool isOwn = !currentBankInventoryList.Contains(thing);
        if (isOwn && !canDropObjectsToInventoryBank) return;

        resetDragDropElements();
        moved = thing;
        touching = true;
        lastTimeTouched = Time.RealNow;
        Choose(thing);
        if (slotToMove?.GetBelow<Image>(inactiveToo: true) is { } picture) picture.Texture = thing.icon;
        if (dragAndDropIcons) return;

        touching = false;
        Finish(thing, !dropFullObjectsAmount);
    }

    void Release(Vector2 point)
    {
        Interface.FindAt(point, underPointer);
        var thing = moved;
        bool isOwn = !currentBankInventoryList.Contains(thing);
        var target = underPointer.Select(found => found.Get<inventoryMenuIconElement>()).Where(icon => icon != null).Select(ThingOf)
            .FirstOrDefault(other => other is { amount: > 0 });
        if (target is not null && target != thing && currentBankInventoryList.Contains(target) == isOwn)
        {
            Exchange(isOwn ? thing : target, isOwn ? target : thing);
            resetDragDropElements();
        }
        else if (underPointer.Contains(isOwn ? bankInventorySlots : playerInventorySlots)) Finish(thing, !dropFullObjectsAmount);
        else if (target is not null ? useNumberOfElementsWhenIconNotMoved : useNumberOfElementsOnPressUp) MoveAcross(thing, asksHowMany: true);
        else resetDragDropElements();
    }

    void Finish(inventoryInfo thing, bool asksHowMany)
    {
        MoveAcross(thing, asksHowMany);
        if (!settingAmountObjectsToMove) resetDragDropElements();
    }
}
