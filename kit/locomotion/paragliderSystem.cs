namespace Qorvel;

/// <summary>Gliding down from a height.</summary>
public class paragliderSystem : externalControllerBehavior;
