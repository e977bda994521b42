namespace Qorvel;

/// <summary>Has the player go on as his follower.</summary>
public class customOrderBehaviorToSwitchCharacter : customOrderBehavior
{
    /// <summary>The scene's own, unless it is set.</summary>
    public playerCharactersManager mainPlayerCharactersManager;

    public override Transform getCustomTarget(Transform character, Transform orderOwner) => character;

    public override bool checkConditionToShowOrderButton(Transform character)
    {
        if (mainPlayerCharactersManager == null) mainPlayerCharactersManager = Scenes.Find<playerCharactersManager>();
        return character != null && mainPlayerCharactersManager != null && mainPlayerCharactersManager.isCharacterInList(character.SceneObject);
    }
}
