namespace Qorvel;

/// <summary>A rail that carries vehicles from mark to mark. Each of its points has a trigger, whose object passes on who enters it.</summary>
public class hoverBoardWayPoints : Behaviour
{
    /// <summary>Seconds for which no rail takes a vehicle again that one has released.</summary>
    const float Pause = .7f;

    public List<wayPointsInfo> wayPoints = [];
    public float movementSpeed;
    /// <summary>The driver can speed it up and slow it down.</summary>
    public bool modifyMovementSpeedEnabled = true;
    /// <summary>In times its own speed.</summary>
    public float maxMovementSpeed = 2, minMovementSpeed = .1f;
    public float modifyMovementSpeed = 5;
    public float forceAtEnd;
    public bool allowMovementOnBothDirections;
    public string vehicleTag = "vehicle";

    protected override void OnTriggerEnter(Collider other)
    {
        var thing = other.SceneObject;
        if (thing.Tag != vehicleTag && !applyDamage.isVehicle(thing)) return;
        if ((thing.Get<vehicleController>() ?? applyDamage.getVehicle(thing)?.Get<vehicleController>()) is not { } vehicle
            || !vehicle.canUseHoverboardWaypoints() ||
            vehicle.Get<vehicleHUDManager>() is not { isBeingDriven: true } || vehicle.isUsingHoverBoardWaypoint()) return;
        if (vehicle.getLastTimeReleasedFromWaypoint() is > 0 and var released && Time.Now < released + Pause) return;

        vehicle.receiveWayPoints(this);
        vehicle.pickOrReleaseHoverboardVehicle(true, false);
    }

    public class wayPointsInfo
    {
        public string Name = "";
        public Transform wayPoint;
        /// <summary>Turned towards the next point.</summary>
        public Transform direction;
        public CapsuleCollider trigger;
        public SceneObject railMesh;
    }
}
