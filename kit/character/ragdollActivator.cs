namespace Qorvel;

/// <summary>Lets a character fall limp, and get up again.</summary>
public class ragdollActivator : Behaviour;
