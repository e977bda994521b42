namespace Qorvel;

/// <summary>The menu of the places to which a player can travel.</summary>
public class travelStationUISystem : Behaviour;
