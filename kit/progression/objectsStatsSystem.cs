namespace Qorvel;

/// <summary>The stats of the things that a character owns.</summary>
public class objectsStatsSystem : Behaviour;
