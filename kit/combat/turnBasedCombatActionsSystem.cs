namespace Qorvel;

/// <summary>A character's part in combat by turns.</summary>
public class turnBasedCombatActionsSystem : Behaviour;
