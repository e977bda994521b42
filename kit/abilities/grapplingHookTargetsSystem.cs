namespace Qorvel;

/// <summary>The points near a character that its grappling hook can reach.</summary>
public class grapplingHookTargetsSystem : Behaviour;
