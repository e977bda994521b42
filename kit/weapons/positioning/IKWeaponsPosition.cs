namespace Qorvel;

/// <summary>One hand on a weapon, and its way there.</summary>
public class IKWeaponsPosition
{
    public string Name = "";
    public Transform handTransform;
    public LimbGoal limb;
    /// <summary>The grip that the hand holds.</summary>
    public Transform position;
    public float IKSpeed = 5;
    /// <summary>Metres a second along the waypoints.</summary>
    public float handMovementSpeed = 2;
    /// <summary>Leads the hand along the waypoints.</summary>
    public Transform waypointFollower;
    public List<Transform> wayPoints = [];
    public bool useBezierCurve;
    public BezierSpline spline;
    public float bezierDuration = 0.5f;
    public float lookDirectionSpeed = 11;
    /// <summary>This hand takes the weapon from its holster.</summary>
    public bool usedToDrawWeapon;
    public bool handUsedInWeapon = true;
    /// <summary>The hand may let go, but not take hold.</summary>
    public bool ignoreIKWeight;
    public bool useGrabbingHandID;
    public int grabbingHandID = 1;
    public IKWeaponsPositionElbow elbowInfo = new();

    [RunTime] public float HandIKWeight;
    [RunTime] public float targetValue;
    [RunTime] public bool handInPositionToAim;
    [RunTime] public Transform transformFollowByHand;
    [RunTime] public Routine handMovementCoroutine;
}
