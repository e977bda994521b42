/*
 * Shows the commands that apply to a slot and fits the height of two panes to their number.
 * setButtonsState pairs each button with its flag, counts the flags that are set, and passes a
 * height made from that count to SetHeight for both panes.
 */
namespace Qorvel;

/// <summary>What can be done with a thing, beside its slot: as long as the list of commands that it has.</summary>
public class inventorySlotOptionsButtons : Behaviour
{
    public int buttonHeight, extraHeight, panelBackgroundOffset;
    public Pane optionsPanel, panelBackground;
    public SceneObject useButton, equipButton, unEquipButton, dropButton, combineButton, examineButton, holdButton, discardButton,
        setOnQuickSlotsButton, repairButton;

    public void setButtonsState(
        bool useButtonState, bool equipButtonState, bool unEquipButtonState, bool dropButtonState, bool combineButtonState, bool examineButtonState,
        bool holdButtonState, bool discardButtonState, bool setOnQuickSlotsButtonState, bool repairButtonState)
    {
        int shown = 0;
        foreach (var (button, state) in ((SceneObject, bool)[])[
            (useButton, useButtonState), (equipButton, equipButtonState), (unEquipButton, unEquipButtonState), (dropButton, dropButtonState),
            (combineButton, combineButtonState),
            (examineButton, examineButtonState), (holdButton, holdButtonState), (discardButton, discardButtonState),
            (setOnQuickSlotsButton, setOnQuickSlotsButtonState), (repairButton, repairButtonState)])
        {
            // The count goes by the flag, whether or not a button is assigned.
            button?.Active = state;
            if (state) shown++;
        }
        // With a buttonHeight of 30, an extraHeight of 10 and three commands shown, the pane
        // becomes 10 + 30 * 3 = 100 high.
        SetHeight(optionsPanel, extraHeight + buttonHeight * shown);
        SetHeight(panelBackground, panelBackgroundOffset + buttonHeight * shown);
    }

    static void SetHeight(Pane pane, float height)
    {
        // Only the height changes, the width is kept; a pane that isn't assigned is skipped.
        if (pane != null) pane.Size = pane.Size with { Y = height };
    }
}
