namespace Qorvel;

/// <summary>Turning, shifting and zooming a view of the scene's, by hand or by itself.</summary>
public partial class playerCamera
{
    public void setLockedMainCameraTransformRotation(Vector3 normal) { }
}
