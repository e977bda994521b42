namespace Qorvel;

/// <summary>Looks through the telescopic sight of a weapon.</summary>
public class simpleSniperSightSystem : Behaviour;
