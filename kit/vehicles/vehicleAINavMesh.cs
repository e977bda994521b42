namespace Qorvel;

/// <summary>Drives a vehicle without anybody in it.</summary>
public class vehicleAINavMesh : AINavMesh;
