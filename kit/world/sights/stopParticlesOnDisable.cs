namespace Qorvel;

/// <summary>Particles that don't go on where they were when their object comes back.</summary>
public class stopParticlesOnDisable : Behaviour
{
    public bool disableParticlesOnDisableEnabled = true;
    /// <summary>Those that fly already vanish.</summary>
    public bool clearParticlesEnabled = true;
    /// <summary>The first on its object, when empty.</summary>
    public Particles mainParticleSystem;

    protected override void OnDisable()
    {
        if (!disableParticlesOnDisableEnabled) return;

        if (mainParticleSystem == null) mainParticleSystem = SceneObject.GetBelow<Particles>(inactiveToo: true);
        mainParticleSystem?.Stop();
        if (clearParticlesEnabled) mainParticleSystem?.Clear();
    }
}
