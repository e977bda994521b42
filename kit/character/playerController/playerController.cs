namespace Qorvel;

/// <summary>Moves a character, the player's or an AI's, on the ground and in the air, and drives its animation.</summary>
public partial class playerController : Behaviour;
