namespace Qorvel;

/// <summary>A character's experience and its levels.</summary>
public class playerExperienceSystem : Behaviour;
