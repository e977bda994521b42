namespace Qorvel;

/// <summary>The list of what was just picked up.</summary>
public class pickUpsScreenInfo : Behaviour;
