namespace Qorvel;

/// <summary>Rising with a jetpack.</summary>
public class jetpackSystem : externalControllerBehavior;
