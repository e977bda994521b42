namespace Qorvel;

/// <summary>Feels its way over a surface as a body of its own, for a climber who follows it.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class climbDetectionCollisionSystem : Behaviour
{
    public float maxSpeed = 10;
    public float maxClimbSpeed = 4;
    public float maxBoostClimbSpeed = 4;
    public float maxAcceleration = 10;
    public float maxAirAcceleration = 1;
    public float maxClimbAcceleration = 40;
    public float maxGroundAngle = 25;
    public float maxStairsAngle = 50;
    public float maxClimbAngle = 140;
    public float maxSnapSpeed = 100;
    public float probeDistance = 1;
    public int probeMask;
    public int stairsMask;
    public int climbMask;
    public float sphereRadius = .5f;
    public float sphereAlignSpeed = 45;
    public float sphereAirRotation = .5f;

    public freeClimbSystem mainFreeClimbSystem;
    public Body mainRigidbody;
    public Collider mainCollider, mainPlayerCollider;
    public Transform mainCameraTransform, sphereTransform;

    public void enableOrDisableClimbDetection(bool state) { }
    public void updateObjectPosition(Vector3 newPosition) { }
    public void setNewParent(Transform newParent) { }
}
