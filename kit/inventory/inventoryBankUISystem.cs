namespace Qorvel;

/// <summary>The menu of what a player has stored away.</summary>
public class inventoryBankUISystem : Behaviour;
