/*
 * Builds a life bar from scene objects and hands it to a character's health component. Show gets
 * the bar from Make, adds a name label and passes both on through the settings; Make alone gives a
 * bare bar for any place.
 */
namespace HollowHunt;

/// <summary>Tells how much life somebody has left.</summary>
public static class LifeBar
{
    /// <summary>Shows over somebody's head how he is, and what he loses.</summary>
    public static void Show(SceneObject character, string name)
    {
        var life = character.Get<health>();
        Slider slider = Make(Pane.At(Align.Center, 120, 7), out var bar);
        Label label = new() { Font = Look.Texts, Size = 18, Color = Look.Bone, TakesPointer = false };
        bar.Add(new SceneObject("Name") { Pane.At(Align.Top, 0, -26, 300, 24), label });
        bar.Add(new AIHealtSliderInfo { healthSlider = slider, nameText = label });
        // Needs a CapsuleCollider on the character: one 1.8 high puts the bar at 2.15.
        life.settings = new()
        {
            enemyHealthSlider = bar, enemyName = name, allyName = name, nameTextColor = Look.Bone,
            sliderOffset = new(0, character.Get<CapsuleCollider>().Height + .35f, 0)
        };
        // One and the same component is added to the character and known to its health.
        character.Add(life.damageInScreenManager = new() { iconOffset = new(0, 1.5f, 0) });
    }

    public static Slider Make(Pane place, out SceneObject whole)
    {
        // Shared by the slider and the ember image below, so what the slider does to it shows.
        Pane filled = new() { AnchorMin = Vector2.Zero, AnchorMax = Vector2.One, Size = default };
        Slider slider = new() { Bar = filled, Interactable = false };
        whole = new("Bar")
        {
            place, slider, new Image { Color = Look.Soot.WithAlpha(.7f), Radius = 4, TakesPointer = false },
            new SceneObject("Filled") { filled, new Image { Color = Look.Ember, Radius = 4, TakesPointer = false } },
        };
        return slider;
    }
}
