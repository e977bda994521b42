namespace Qorvel;

/// <summary>Brings an attacker close enough to its target.</summary>
public class matchPlayerToTargetSystem : Behaviour
{
    public bool matchSystemEnabled = true;
    public bool addMainPlayerOnListForAI;
    public bool getClosestTargetWithoutConditionsActive;
    public bool useFrontPositionAsPositionToMatch;

    /// <returns>null while there is nobody to go to.</returns>
    public Transform getCurrentTargetToMatchPosition() => null;
    public void activateMatchPosition(float customMatchOffset) { }
    public void addCharacterAround(Transform newCharacter) { }
    public void clearAllCharactersAround() { }
}
