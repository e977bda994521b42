namespace Qorvel;

/// <summary>Follows curved ground, and ground that moves.</summary>
public partial class vehicleGravityControl
{
    public float circumnavigateRotationSpeed = 10;
    public bool circumnavigateCurrentSurfaceActive;
    public bool useLerpRotation;
    /// <summary>Degrees below which it doesn't turn.</summary>
    public float minAngleDifferenceToAdhereToSurface = 4;
    public bool checkSurfaceBelowLedge;
    public float surfaceBelowLedgeRaycastDistance = 3, belowLedgeRotationSpeed = 10;
    public Transform gravityAdherenceRaycastParent, surfaceBelowRaycastTransform;
    public bool checkSurfaceBelowOnRegularState;
    public float timeToSetNullParentOnAir = .5f;

    [RunTime] public bool useCenterPointActive;
    [RunTime] public Transform currentCenterPoint;

    public void setUseCenterPointActiveState(bool state, Transform newCenterPoint) => (useCenterPointActive, currentCenterPoint) = (state, newCenterPoint);
    public void addParent(SceneObject obj) { }
    public void removeParent() { }
}
