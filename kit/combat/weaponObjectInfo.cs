namespace Qorvel;

/// <summary>A weapon as an object: its name, its kind and its ammunition.</summary>
public class weaponObjectInfo : Behaviour;
