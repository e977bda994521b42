namespace Qorvel;

/// <summary>A player's part in conversations.</summary>
public class dialogSystem : Behaviour;
