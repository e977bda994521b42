using Engine;
using Qorvel;

namespace HollowHunt;

/// <summary>One of those that hunt, on the same parts as the player; what it wants is told to its controller's Move.</summary>
public static class AiTemplate
{
    /// <summary>A new hunter for a scene; the character's own object is the first child.</summary>
    public static SceneObject Make(Creature creature)
    {
        playerController controller = new() { usedByAI = true };
        var character = CharacterTemplate.Make(creature.Name, creature, controller);
        character.Tag = "enemy";
        return new($"{creature.Name}'s parts") { character };
    }
}
