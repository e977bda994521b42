namespace Qorvel;

/// <summary>Base of whatever holds objects in slots.</summary>
public class inventoryManagerInfo : Behaviour;
