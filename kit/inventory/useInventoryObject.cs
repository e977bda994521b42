namespace Qorvel;

/// <summary>A place that wants things from a character's inventory.</summary>
public class useInventoryObject : Behaviour;
