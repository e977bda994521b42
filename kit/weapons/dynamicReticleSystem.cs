namespace Qorvel;

/// <summary>A reticle that opens as the shots would scatter.</summary>
public class dynamicReticleSystem : Behaviour;
