namespace Qorvel;

/// <summary>Leads an AI character from one point of its patrol to the next.</summary>
public class AIPatrolSystem : Behaviour;
