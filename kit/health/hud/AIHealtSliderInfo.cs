/*
 * Copies one bar's record into the widgets of a bar object, from health and shield to name and
 * colours, skipping whichever widget is unset.
 */
namespace Qorvel;

/// <summary>The parts of a character's bar.</summary>
public class AIHealtSliderInfo : Behaviour
{
    public Slider healthSlider;
    public Label nameText;
    public Image sliderBackground;
    public Slider shieldSlider;
    /// <summary>Fills round instead of the slider.</summary>
    public Image circleHealthSlider;

    internal void Show(healthBarManagementSystem.healthSliderInfo bar)
    {
        // The round image takes a share, so 30 of 120 fills it to 0.25, and a maximum of 0 gives 0
        // instead of a division by zero.
        if (bar.useCircleHealthSlider && circleHealthSlider != null)
            circleHealthSlider.FillAmount = bar.maxHealthAmount > 0 ? bar.healthAmount / bar.maxHealthAmount : 0;
        else if (healthSlider != null) (healthSlider.Most, healthSlider.Value) = (bar.maxHealthAmount, bar.healthAmount);

        if (shieldSlider != null)
        {
            shieldSlider.SceneObject.Active = bar.maxShieldAmount > 0;
            (shieldSlider.Most, shieldSlider.Value) = (bar.maxShieldAmount, bar.shieldAmount);
        }
        if (nameText != null) (nameText.Text, nameText.Color) = (bar.Name, bar.textColor);
        if (sliderBackground != null) sliderBackground.Color = bar.sliderColor;
    }
}
