/*
 * Describes how someone sits in a vehicle's seat, as data for the code that poses him. An
 * IKDrivingInformation gathers the goals of the limbs, the hints of the knees, the targets for
 * steering and looking, and the values for shaking the body, and it points to its seat through
 * vehicleSeatInfo. The targets for steering and looking come with a bool beside them, so a seat
 * can do without them.
 */
namespace Qorvel;

/// <summary>The seats of a vehicle, and who sits in them.</summary>
public class IKDrivingSystem : Behaviour
{
    public bool canBeDrivenRemotely;

    public void setPassengerFirstPersonState(bool state, SceneObject passenger) { }
    public void setEjectPlayerWhenDestroyedState(bool state) { }
    public void setDriverExternally(SceneObject currentDriver) { }
    public void setPlayerToStartGameOnThisVehicle(SceneObject newPlayer) { }
    public void checkCameraTranslationByPlayerCamera(bool state, playerCamera currentPlayerCamera) { }
    public void stopCameraTranslationByPlayerCamera(playerCamera currentPlayerCamera) { }

    /// <summary>How someone sits in a seat: limbs, head and the jolts that the body takes.</summary>
    public class IKDrivingInformation
    {
        public bool useIKOnVehicle;
        /// <summary>
        /// This list and the next start empty rather than null, so a seat without any goals can be
        /// looped over like the others.
        /// </summary>
        public List<IKDrivingPositions> IKDrivingPos = [];
        public List<IKDrivingKneePositions> IKDrivingKneePos = [];
        public bool useSteerDirection;
        public Transform steerDirecion;
        public bool useHeadLookDirection;
        public Transform headLookDirection;
        public bool useHeadLookPosition;
        public Transform headLookPosition;
        /// <summary>
        /// Has no default, unlike the lists, so whoever creates the object must assign it: Forget
        /// reads through it unconditionally.
        /// </summary>
        public seatInfo vehicleSeatInfo;
        public bool adjustPassengerPositionActive;
        public bool disableIKOnPassengerSmoothly;
        public float currentDriveIkWeightValue;

        public bool shakePlayerBodyOnCollision;
        public Transform playerBodyParent;
        public float stabilitySpeed;
        public float shakeSpeed;
        public float shakeFadeSpeed;
        public Vector3 shakeForceDirectionMinClamp;
        public Vector3 shakeForceDirectionMaxClamp;
        public Vector3 forceDirection;
        public Vector3 currentSeatShake;
        public Vector3 currentAngularDirection;
        public Vector3 currentSeatUpRotation;

        public bool setSteeringWheelAnimationFromInput;
        public string horizontalAnimatorName;
        public int horizontalAnimatorID = -1;
        public float currentSteeringWheelInputValue;
    }

    public class IKDrivingPositions
    {
        public LimbGoal limb;
        public Transform position;
    }

    /// <summary>
    /// Kept apart from IKDrivingPositions because a knee is given as a LimbHint and not as a
    /// LimbGoal.
    /// </summary>
    public class IKDrivingKneePositions
    {
        public LimbHint knee;
        public Transform position;
    }

    public class seatInfo
    {
        public Transform seatTransform;
        public bool useGrabbingHandID;
        public int rightGrabbingHandID;
        public int leftGrabbingHandID;
    }
}
