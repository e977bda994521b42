namespace Qorvel;

/// <summary>A mark where a character in the air will land.</summary>
public partial class playerController
{
    public bool useLandMark;
    public float maxLandDistance;
    public float minDistanceShowLandMark;
    public SceneObject landMark;
    public Transform landMark1;
    public Transform landMark2;
    public bool useGravityDirectionLandMark;
    public Transform forwardSurfaceRayPosition;
    public float maxDistanceToAdjust;

    public void updateLandMark() { }
    public void setUseLandMarkState(bool state) => useLandMark = state;

    void StartLandMark() { }
}
