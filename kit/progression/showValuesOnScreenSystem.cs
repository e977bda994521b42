/*
 * Writes a number on a label, either looked up by the name of a stat or an inventory object, or
 * passed in by a caller. Lookups go through ShowKnown, which drops unknown ones; accepted values
 * end in updateValueAmount, which reveals the panel and adds the extra text. Nothing is polled:
 * after the start the label changes only when a public method is called.
 */
using System.Globalization;

namespace Qorvel;

/// <summary>Shows how much a character has of a stat or of an object.</summary>
public class showValuesOnScreenSystem : Behaviour
{
    const float DelayAtStart = .3f;

    public bool showValueEnabled = true;
    public string statNameToShow = "";
    public bool showStatValueOnStart;
    public string inventoryObjectNameToShow = "";
    public bool showInventoryObjectAmountOnStart;
    public bool addExtraString, addExtraStringAtStart;
    public string extraString = "";

    public SceneObject playerGameObject;
    public SceneObject valueTextPanel;
    public Label valueText;

    bool panelActive;

    protected override void OnStart()
    {
        if (!showValueEnabled && valueTextPanel != null) valueTextPanel.Active = false;
        if (showStatValueOnStart || showInventoryObjectAmountOnStart) StartRoutine(ShowAtStart());
    }

    IEnumerator<Wait> ShowAtStart()
    {
        yield return Wait.Seconds(DelayAtStart);
        if (showInventoryObjectAmountOnStart) showInventoryObjectAmountByName();
        // With both flags on, the stat is written last and stays on the label.
        if (showStatValueOnStart) showStatByName();
    }

    public void showStatByName()
    {
        if (statNameToShow != "") ShowKnown(Qorvel_Utils.getStateValueByName(statNameToShow, playerGameObject));
    }

    public void showInventoryObjectAmountByName()
    {
        if (inventoryObjectNameToShow != "") ShowKnown(Qorvel_Utils.getInventoryObjectAmountByName(inventoryObjectNameToShow, playerGameObject));
    }

    public void updateValueAmount(float newValue)
    {
        if (!showValueEnabled) return;

        // Only the first value switches the panel on; later ones just change the text.
        if (!panelActive && valueTextPanel != null) valueTextPanel.Active = true;
        panelActive = true;
        if (valueText == null) return;

        string text = newValue.ToString(CultureInfo.InvariantCulture);
        // With "%" as extraString, 50 reads "50%", or "%50" with addExtraStringAtStart.
        valueText.Text = !addExtraString ? text : addExtraStringAtStart ? extraString + text : text + extraString;
    }

    /// <summary>Fits a stat's event, which passes the stat's place too.</summary>
    public void updateValueAmount(int IDValue, float newValue) => updateValueAmount(newValue);

    void ShowKnown(float value)
    {
        // playerStatsSystem answers -1 for an unknown stat, so -1 and lower are dropped while 0 is
        // shown.
        if (value > -1) updateValueAmount(value);
    }
}
