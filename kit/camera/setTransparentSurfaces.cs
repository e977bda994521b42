namespace Qorvel;

/// <summary>Makes the surfaces between the camera and its character transparent.</summary>
public class setTransparentSurfaces : Behaviour
{
    public void setCheckSurfaceActiveState(bool state) { }
}
