namespace Qorvel;

/// <summary>Plays the clips of a weapon and the arms that hold it before the eyes.</summary>
public class weaponAnimatorSystem : Behaviour;
