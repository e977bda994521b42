/*
 * Takes the calls for the bars above the characters and keeps no state about them.
 * addNewTargetSlider gives -1 whatever it is passed, and the other instance methods return without
 * doing anything, so neither the order of calls nor the number passed makes a difference.
 */
namespace Qorvel;

/// <summary>The bars above the characters, as every player sees them.</summary>
public class healthBarManagementSystem : basicSingleManager<healthBarManagementSystem>, INamedManager
{
    public static string getMainManagerName() => "Health Bar Manager";

    /// <returns>The number by which the bar is known.</returns>
    public int addNewTargetSlider(
        SceneObject sliderOwner, SceneObject sliderPrefab, string name, bool healthBarSliderActiveOnStart, bool useHealthSlideInfoOnScreen, bool useCircleHealthSlider,
        Vector3 sliderOffset, float healthAmount, float shieldAmount, Color textColor, Color sliderColor) => -1;
    /// <summary>
    /// Accepts the -1 from addNewTargetSlider like any other number, since nothing is looked up.
    /// </summary>
    public void removeTargetSlider(int ID) { }
    public void setSliderAmount(int ID, float value) { }
    public void updateShieldSliderAmount(int ID, float value) { }
    public void updateShieldSliderMaxValue(int ID, float value) { }
    public void updateSliderMaxValue(int ID, float value) { }
    public void updateSliderOffset(int ID, float value) { }
    public void setSliderInfo(int ID, string name, Color textColor, Color backgroundColor) { }
    /// <summary>
    /// Takes no player, unlike the method after it, which names the one that it is meant for.
    /// </summary>
    public void setSliderVisibleState(int ID, bool state) { }
    public void setSliderVisibleStateForPlayer(int ID, SceneObject player, bool state) { }
    public void setSliderLocatedState(int ID, bool state) { }
    public void setSliderLocatedStateForPlayer(int ID, SceneObject player, bool state) { }
}
