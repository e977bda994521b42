namespace Qorvel;

/// <summary>Brings an attacker close enough to its target.</summary>
public class matchPlayerToTargetSystem : Behaviour;
