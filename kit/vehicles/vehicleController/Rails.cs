namespace Qorvel;

/// <summary>Rides on rails that a vehicle touches.</summary>
public partial class vehicleController
{
    public bool useHoverboardWaypointsEnabled;
    public float hoverboardWaypointsExtraRotation;
    public bool useCustomHoverboardCenterPoint;
    public Vector3 customHoverboardCenterPoint;
    public bool useHoverboardJumpClamp;
    public float hoverboardJumpForce = 500, hoverboardJumpClamp = 50;
    public bool resetVehicleTransformRotationAfterHoverboard, resetVehicleTransformRotationToIdentity;
    public float resetVehicleTransformRotationSpeed = 10;

    [RunTime] public bool usingHoverBoardWaypoint;

    public virtual bool canUseHoverboardWaypoints() => useHoverboardWaypointsEnabled;
    public virtual float getLastTimeReleasedFromWaypoint() => 0;
    public virtual bool isUsingHoverBoardWaypoint() => usingHoverBoardWaypoint;
    public virtual void enterOrExitFromWayPoint(bool state) { }
    public virtual void receiveWayPoints(hoverBoardWayPoints wayPoints) { }
    public void pickOrReleaseHoverboardVehicle(bool state, bool auto) { }
}
