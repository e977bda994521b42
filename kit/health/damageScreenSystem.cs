namespace Qorvel;

/// <summary>What a hurt player sees at the edges of the screen.</summary>
public class damageScreenSystem : Behaviour;
