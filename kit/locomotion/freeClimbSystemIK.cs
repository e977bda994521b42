namespace Qorvel;

/// <summary>Puts hands and feet on the surface that a character climbs.</summary>
public class freeClimbSystemIK : OnAnimatorIKComponent;
