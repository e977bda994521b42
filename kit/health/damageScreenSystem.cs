namespace Qorvel;

/// <summary>What a hurt player sees: the edges of the screen in blood, and where the harm comes from.</summary>
public class damageScreenSystem : Behaviour
{
    /// <summary>With the tint.</summary>
    public void setDamageDirectionWithDamageScreen(SceneObject enemy) { }
    /// <summary>Only the direction.</summary>
    public void setDamageDirectionWithoutDamageScreen(SceneObject enemy) { }
    public void checkHealthState() { }
    public void updateScreenValues() { }
    public void setUsedByAIState(bool state) { }
    public void setDamageScreenEnabledState(bool state) { }
}
