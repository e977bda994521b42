namespace Qorvel;

/// <summary>Hands the player's control to the next character.</summary>
public class switchCompanionSystem : Behaviour;
