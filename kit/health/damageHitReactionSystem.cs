namespace Qorvel;

/// <summary>How a character flinches, staggers and parries.</summary>
public class damageHitReactionSystem : Behaviour;
