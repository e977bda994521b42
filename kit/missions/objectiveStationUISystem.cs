namespace Qorvel;

/// <summary>The menu of a mission board.</summary>
public class objectiveStationUISystem : Behaviour;
