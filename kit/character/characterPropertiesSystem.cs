namespace Qorvel;

/// <summary>Named states that others put on a character, such as slowed or frozen.</summary>
public class characterPropertiesSystem : Behaviour;
