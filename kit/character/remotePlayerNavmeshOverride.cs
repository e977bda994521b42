namespace Qorvel;

/// <summary>Moves a player by orders instead of its own input.</summary>
public class remotePlayerNavmeshOverride : Behaviour;
