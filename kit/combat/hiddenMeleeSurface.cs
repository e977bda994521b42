namespace Qorvel;

/// <summary>Something that a blow into the ground finds from afar.</summary>
public class hiddenMeleeSurface : Behaviour
{
    public bool hiddenSurfaceEnabled = true;

    public bool isSurfaceEnabled() => hiddenSurfaceEnabled;
    public void setHiddenSurfaceEnabledState(bool state) => hiddenSurfaceEnabled = state;
}
