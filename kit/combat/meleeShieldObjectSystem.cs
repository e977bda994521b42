namespace Qorvel;

/// <summary>A shield that a character can carry.</summary>
public class meleeShieldObjectSystem : weaponObjectInfo
{
    public SceneObject currentCharacter;

    /// <returns>Whether the blow broke it.</returns>
    public bool checkDurabilityOnBlockWithShield(float extraMultiplier) => false;
}
