namespace Qorvel;

/// <summary>Bends a character's spine and chest towards its aim.</summary>
public class upperBodyRotationSystem : Behaviour;
