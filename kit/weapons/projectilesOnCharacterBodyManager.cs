namespace Qorvel;

/// <summary>The projectiles that stick in a character's body.</summary>
public class projectilesOnCharacterBodyManager : Behaviour;
