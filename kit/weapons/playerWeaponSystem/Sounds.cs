namespace Qorvel;

/// <remarks>What is heard of it.</remarks>
public partial class playerWeaponSystem
{
    [RunTime] public bool playSoundPaused;

    public void setWeaponShootSoundEffect(Sound newSound) { }
    public void setWeaponImpactSoundEffect(Sound newSound) { }
    /// <summary>Sounds where a shot hits, until it is called with nothing.</summary>
    public void setCustomWeaponImpactSoundEffect(Sound newSound) { }
    /// <summary>Sounds where a shot is fired, until it is called with nothing.</summary>
    public void setCustomImpactSoundEffect(Sound newSound) { }
}
