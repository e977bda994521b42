/*
 * Lets a player choose how many units the next use or drop concerns. A press on the use button
 * goes through AsksHowMany, which opens the menu there or, when it is already open at that button,
 * lets the press count as the answer. The count is changed through Choose, which keeps it within
 * the chosen slot's amount, and closing sets it back to 1. A held button takes effect through
 * RepeatHeldButtons, which has to be called repeatedly meanwhile.
 */
namespace Qorvel;

/// <summary>Asks how many units are meant.</summary>
public partial class inventoryManager
{
    public bool activeNumberOfObjectsToUseMenu;
    public SceneObject numberOfObjectsToUseMenu;
    public Pane numberOfObjectsToUseMenuRectTransform;
    /// <summary>The two buttons beside which it opens.</summary>
    public Pane numberOfObjectsToUseMenuPosition, numberOfObjectsToDropMenuPosition;
    public Label numberOfObjectsToUseText;
    /// <summary>Seconds between steps while a button is held: at first, and after a while.</summary>
    public float configureNumberObjectsToUseRate = .4f, fasterNumberObjectsToUseRate = .1f, waitTimeToUseFasterNumberObjectsToUseRate = 1;

    /// <summary>For the next use or drop.</summary>
    [RunTime] public int numberOfObjectsToUse = 1;

    /// <summary>
    /// The step that RepeatHeldButtons adds to the count: 1, -1, or 0 while neither button is held.
    /// </summary>
    int heldButton;
    float heldSince, lastStep;

    /// <summary>The menu's use button: the first press asks how many, the second one uses them.</summary>
    public void useCurrentObjectByButton(Pane menuPosition)
    {
        if (AsksHowMany(menuPosition)) return;

        // Closing the menu sets the count back to 1, so the use has to come first.
        useCurrentObject();
        disableNumberOfObjectsToUseMenu();
    }

    public void enableNumberOfObjectsToUseMenu(Pane menuPosition)
    {
        if (!activeNumberOfObjectsToUseMenu || numberOfObjectsToUseMenu == null || !isCurrentObjectNotNull()) return;

        bool atUse = menuPosition == numberOfObjectsToUseMenuPosition && currentInventoryObject.canBeUsed;
        bool atDrop = menuPosition == numberOfObjectsToDropMenuPosition && currentInventoryObject.canBeDropped;
        if (!atUse && !atDrop) return;

        numberOfObjectsToUseMenu.Active = true;
        if (numberOfObjectsToUseMenuRectTransform != null) numberOfObjectsToUseMenuRectTransform.AnchoredPosition = menuPosition.AnchoredPosition;
        resetNumberOfObjectsToUse();
    }

    public void disableNumberOfObjectsToUseMenu()
    {
        numberOfObjectsToUse = 1;
        // Otherwise a button still held would go on changing the count behind the closed menu.
        heldButton = 0;
        numberOfObjectsToUseMenu?.Active = false;
    }

    public void resetAndDisableNumberOfObjectsToUseMenu()
    {
        disableNumberOfObjectsToUseMenu();
        setNumberOfObjectsToUseText(1);
    }

    public void resetNumberOfObjectsToUse() => Choose(1);
    public void addObjectToUse() => Choose(numberOfObjectsToUse + 1);
    public void removeObjectToUse() => Choose(numberOfObjectsToUse - 1);
    public void setAllAmountObjectToUse() => Choose(int.MaxValue);

    public void setNumberOfObjectsToUseText(int amount)
    {
        if (numberOfObjectsToUseText != null) numberOfObjectsToUseText.Text = $"{amount}";
    }

    public void startToAddObjectToUse() => Hold(1);
    public void stopToAddObjectToUse() => heldButton = 0;
    public void startToRemoveObjectToUse() => Hold(-1);
    public void stopToRemoveObjectToUse() => heldButton = 0;

    /// <returns>Whether the press was a question, not yet an answer.</returns>
    bool AsksHowMany(Pane button)
    {
        if (!activeNumberOfObjectsToUseMenu || numberOfObjectsToUseMenu == null || button == null || !isCurrentObjectNotNull()
            || currentInventoryObject.amount < 2) return false;
        // The menu took over the button's position when it opened, so equal positions mean that
        // this press is the answer.
        if (numberOfObjectsToUseMenu.Active && numberOfObjectsToUseMenuRectTransform != null
            && numberOfObjectsToUseMenuRectTransform.AnchoredPosition == button.AnchoredPosition) return false;

        enableNumberOfObjectsToUseMenu(button);
        return true;
    }

    void Choose(int amount)
    {
        // The inner Max keeps the upper bound at 1 or more, since Clamp throws when it lies below
        // the lower one. With 5 units in the slot, 0 becomes 1, and both 6 and int.MaxValue become
        // 5.
        numberOfObjectsToUse = Math.Clamp(amount, 1, Math.Max(1, currentInventoryObject?.amount ?? 1));
        setNumberOfObjectsToUseText(numberOfObjectsToUse);
    }

    void Hold(int button)
    {
        heldButton = button;
        heldSince = Time.RealNow;
        // Lets the first step come without a pause.
        lastStep = float.NegativeInfinity;
    }

    void RepeatHeldButtons()
    {
        if (heldButton == 0) return;

        // With the default times, a button held from second 10 steps at once, shortly after 10.4
        // and 10.8, then just past 11 and about every .1 from there.
        float now = Time.RealNow,
            pause = now > heldSince + waitTimeToUseFasterNumberObjectsToUseRate ? fasterNumberObjectsToUseRate : configureNumberObjectsToUseRate;
        if (now <= lastStep + pause) return;

        lastStep = now;
        Choose(numberOfObjectsToUse + heldButton);
    }
}
