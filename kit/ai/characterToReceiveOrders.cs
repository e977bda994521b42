namespace Qorvel;

/// <summary>An AI character that takes orders from the one it follows.</summary>
public class characterToReceiveOrders : Behaviour;
