namespace Qorvel;

/// <summary>What a driver sees of the vehicle's health, fuel and speed.</summary>
public class playerHUDManager : Behaviour;
