namespace Qorvel;

/// <summary>Something that was shot and flies.</summary>
public class projectileSystem : Behaviour;
