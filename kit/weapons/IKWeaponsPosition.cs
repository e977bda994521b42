namespace Qorvel;

/// <summary>One hand on a weapon, and its way there.</summary>
public class IKWeaponsPosition
{
    public Transform handTransform;
    public LimbGoal limb;
    public Transform position;
    public float IKSpeed;
    /// <summary>Metres a second along the waypoints.</summary>
    public float handMovementSpeed;
    public Transform waypointFollower;
    public List<Transform> wayPoints = [];
    public bool usedToDrawWeapon;
    public bool ignoreIKWeight;
    public bool useGrabbingHandID;
    public int grabbingHandID;
    public IKWeaponsPositionElbow elbowInfo = new();

    public float HandIKWeight;
    public float targetValue;
    public bool handInPositionToAim;
    public bool handUsedInWeapon;
    public Transform transformFollowByHand;
    [RunTime] public Routine handMovementCoroutine;
}
