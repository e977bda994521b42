namespace Qorvel;

/// <summary>Particles that wait until they are asked for.</summary>
public class stopParticlesAtStart : Behaviour
{
    public bool disableParticlesAtStartEnabled = true;
    public bool checkIfParticlesComponentAssigned = true;
    /// <summary>Those that fly already vanish.</summary>
    public bool clearParticlesEnabled = true;
    /// <summary>The first on its object, when empty.</summary>
    public Particles mainParticleSystem;

    protected override void OnStart()
    {
        if (!disableParticlesAtStartEnabled) return;

        if (mainParticleSystem == null && checkIfParticlesComponentAssigned) mainParticleSystem = SceneObject.GetBelow<Particles>();
        mainParticleSystem?.Stop();
        if (clearParticlesEnabled) mainParticleSystem?.Clear();
    }
}
