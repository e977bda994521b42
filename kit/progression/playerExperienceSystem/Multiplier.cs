/*
 * Multiplies gained experience for a limited time. setExperienceMultiplier runs a routine that
 * sets the amount, waits and sets 1 again, while stopSetExperienceMultiplier ends it early.
 * getExperienceAmount reads currentExperienceMultiplier and rounds the product, halves to the even
 * number: 15 at 1.5 is 22.5 and counts as 22.
 */
using System.Globalization;

namespace Qorvel;

/// <remarks>For some time everything counts more.</remarks>
public partial class playerExperienceSystem
{
    public SceneObject experienceMultiplierTextPanel;
    public Label experienceMultiplerText;
    public EventList eventOnExperienceMultiplerEnabled = new(), eventOnExperienceMultiplerDisabled = new();

    [RunTime] public float currentExperienceMultiplier = 1;
    [RunTime] public bool experienceMultiplerEnabled;

    Routine multiplies;

    public void setExperienceMultiplier(float experienceMultiplierAmount, float experienceMultiplierDuration) =>
        StartRoutine(ref multiplies, Multiply(experienceMultiplierAmount, experienceMultiplierDuration));

    public void stopSetExperienceMultiplier()
    {
        StopRoutine(ref multiplies);
        // The stopped routine no longer reaches its own reset, so it is done here, but only if a
        // multiplier is on, or the disabled event would be called for nothing.
        if (experienceMultiplerEnabled) SetMultiplier(1);
    }

    IEnumerator<Wait> Multiply(float amount, float seconds)
    {
        SetMultiplier(amount);
        yield return Wait.Seconds(seconds);
        SetMultiplier(1);
    }

    void SetMultiplier(float amount)
    {
        currentExperienceMultiplier = amount;
        // An amount of exactly 1 means off, so this one method serves both the start and the end.
        experienceMultiplerEnabled = amount != 1;
        (experienceMultiplerEnabled ? eventOnExperienceMultiplerEnabled : eventOnExperienceMultiplerDisabled).Call();
        if (experienceMultiplierTextPanel != null) experienceMultiplierTextPanel.Active = experienceMultiplerEnabled;
        if (experienceMultiplerText != null) experienceMultiplerText.Text = amount.ToString(CultureInfo.InvariantCulture);
    }
}
