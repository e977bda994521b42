namespace Qorvel;

/// <summary>Whether a vehicle's passenger is under water.</summary>
public class vehiclePassengerUnderwater : Behaviour;
