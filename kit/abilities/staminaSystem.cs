namespace Qorvel;

/// <summary>How long a character can run, climb and fight before it must rest.</summary>
public class staminaSystem : Behaviour;
