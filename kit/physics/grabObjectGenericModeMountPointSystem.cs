namespace Qorvel;

/// <summary>Where a body that isn't human holds what it carries.</summary>
public class grabObjectGenericModeMountPointSystem : Behaviour;
