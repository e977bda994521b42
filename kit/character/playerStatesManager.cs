namespace Qorvel;

/// <summary>How a player fights and what it controls: its current modes.</summary>
public class playerStatesManager : Behaviour;
