namespace Qorvel;

/// <summary>What a grappling hook does to the thing or character that it hits.</summary>
public class objectToAttractWithGrapplingHook : Behaviour;
