namespace Qorvel;

/// <summary>Grabs ledges and climbs over them.</summary>
public class climbLedgeSystem : Behaviour;
