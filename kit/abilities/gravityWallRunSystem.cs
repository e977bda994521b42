namespace Qorvel;

/// <summary>Runs up walls by turning gravity.</summary>
public class gravityWallRunSystem : Behaviour;
