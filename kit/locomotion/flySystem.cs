namespace Qorvel;

/// <summary>Flying.</summary>
public class flySystem : externalControllerBehavior;
