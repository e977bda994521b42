/*
 * Holds the settings and the running state of seats and riders for the vehicle's seat system, with
 * hardly any behaviour of its own. An IKDrivingInformation is one place on the vehicle: its limb
 * and knee goals, its swaying values and, through vehicleSeatInfo, who sits there and how he
 * leaves. The update and collision code write the current values of a place, and the switch
 * between walking and riding reads its options. A passengerComponents belongs to a rider rather
 * than to a seat, and keeps what must be given back to him when he gets off.
 */
namespace Qorvel;

public partial class IKDrivingSystem
{
    /// <summary>A seat, and how one sits in it: limbs, head and the jolts that the body takes.</summary>
    public class IKDrivingInformation
    {
        public string Name = "";
        /// <summary>
        /// May be null: the searches for drivers and free seats match it with a pattern, so a place
        /// without seat data is passed over instead of failing.
        /// </summary>
        public seatInfo vehicleSeatInfo;
        public bool setNewScaleOnPassenger;
        public Vector3 newScaleOnPassenger;

        /// <summary>
        /// Where this is false, collision jolts skip the seat, while leaning and the steering value
        /// still reach it.
        /// </summary>
        public bool useIKOnVehicle = true;
        public List<IKDrivingPositions> IKDrivingPos = [];
        public List<IKDrivingKneePositions> IKDrivingKneePos = [];
        public bool useSteerDirection;
        public Transform steerDirecion;
        public bool useHeadLookDirection;
        public Transform headLookDirection;
        public bool useHeadLookPosition;
        public Transform headLookPosition;
        public bool adjustPassengerPositionActive = true;
        public bool disableIKOnPassengerSmoothly;
        public float currentDriveIkWeightValue = 1;

        public bool useAnimationActionIDOnDriveIdle;
        public int animationActionID = 666778;
        public bool setSteeringWheelAnimationFromInput;
        public string horizontalAnimatorName = "Horizontal Action";
        public int horizontalAnimatorID = -1;
        /// <summary>
        /// Copied from the vehicle's horizontal axis while somebody drives and this seat is taken.
        /// The copying stops with the driving, so the last value stays.
        /// </summary>
        public float currentSteeringWheelInputValue;

        /// <summary>The body leans into bends and is thrown about by blows.</summary>
        public bool shakePlayerBodyOnCollision;
        public Transform playerBodyParent;
        public float stabilitySpeed;
        public float shakeSpeed;
        public float shakeFadeSpeed;
        /// <summary>
        /// One number fills the three axes, so the clamps run from (-6, -6, -6) to (6, 6, 6).
        /// </summary>
        public Vector3 shakeForceDirectionMinClamp = new(-6);
        public Vector3 shakeForceDirectionMaxClamp = new(6);
        public Vector3 forceDirection = Vector3.One;
        /// <summary>
        /// Set by a collision with X and Z exchanged: a scaled force of (1, 2, 3) is stored as (3,
        /// 2, 1).
        /// </summary>
        public Vector3 currentSeatShake;
        /// <summary>
        /// Rewritten in each update while the vehicle is driven and leaning is switched on; zero
        /// for a passenger in first person.
        /// </summary>
        public Vector3 currentAngularDirection;
        public Vector3 currentSeatUpRotation;

        public bool useEventOnGetOnOff;
        public EventList eventOnGetOn = new(), eventOnGetOff = new();
        public bool useEventOnGetOnOffAI;
        public EventList eventOnGetOnAI = new(), eventOnGetOffAI = new();
        public bool useEventOnGetOnOffPlayer;
        public EventList eventOnGetOnPlayer = new(), eventOnGetOffPlayer = new();
    }

    public class IKDrivingPositions
    {
        public LimbGoal limb;
        public Transform position;
    }

    public class IKDrivingKneePositions
    {
        public LimbHint knee;
        public Transform position;
    }

    public enum getOffSide { left, right }

    public class seatInfo
    {
        public Transform seatTransform;
        public bool isDriverSeat;
        public bool useGrabbingHandID;
        public int rightGrabbingHandID = 1;
        public int leftGrabbingHandID = 1;

        public Transform rightGetOffPosition, leftGetOffPosition;
        /// <summary>
        /// Starts as left, the first value of the enum, unless it is set.
        /// </summary>
        public getOffSide getOffPlace;
        /// <summary>Metres below these places in which the ground is looked for.</summary>
        public float getOffDistance;
        public bool checkGetOffPositionOnFrontAndRear;
        public Transform frontGetOffPosition, rearGetOffPosition;

        /// <summary>Characters climb in and out.</summary>
        public bool useActionSystemToEnterExitSeat;
        public actionSystem actionSystemToEnterVehicle, actionSystemToExitVehicle, actionSystemToJumpOffFromVehicle;
        public EventList eventOnActionToEnter = new(), eventOnActionToExit = new(), eventToCancelActionEnterAndExit = new();
        public string remoteEventToCancelActionEnterExitInsideVehicle = "Cancel Action Enter Exit Inside Vehicle";
        public string remoteEventToCancelActionEnterExitOutsideVehicle = "Cancel Action Enter Exit Outside Vehicle";
        public bool cancelActionEnterExitVehicleIfSpeedTooHigh = true;
        public float minSpeedToCancelActionEnterExitVehicle = 40, minSpeedToJumpOffFromVehicle = 30;
        /// <summary>Seconds for which who jumps off keeps the vehicle's speed.</summary>
        public float delayToStartJumpOff = .5f;

        [RunTime] public SceneObject currentPassenger;
        /// <summary>
        /// arePassengerSeatsFull goes by this flag and getcurrentDriver by currentPassenger, so the
        /// two have to change together.
        /// </summary>
        [RunTime] public bool seatIsFree = true;
        /// <summary>
        /// currentlyOnFirstPerson holds back both leaning and jolts; isPassengerAI makes
        /// currentDriverIsAI count the one in a driver's seat.
        /// </summary>
        [RunTime] public bool isPassengerAI, currentlyOnFirstPerson, enterExitActionInProcess;
    }

    /// <summary>What is remembered of someone on board.</summary>
    public class passengerComponents
    {
        public SceneObject currentPassenger;
        public playerController playerControllerManager;
        /// <summary>Null for simple characters.</summary>
        public playerComponentsManager mainPlayerComponentsManager;
        public bool passengerOnDriverSeat;
        /// <summary>He has arrived in his seat.</summary>
        public bool passengerPhysicallyOnVehicle;
        public bool carryingFireWeaponsPrevioulsy, carryingMeleeWeaponsPreviously;
        /// <summary>
        /// Filled when the driver is given the vehicle's view, before his camera is hung elsewhere,
        /// and used to hang it back when he gets off.
        /// </summary>
        public Transform originalCameraParentTransform;
        public int previousPlayerStatusID, previousStrafeID;
        public float previousIdleID;
        public Routine actionSystemCoroutine;

        /// <summary>He is in the state of a rider, which he also is when he drives from afar.</summary>
        internal bool isRiding;
        internal bool walksToDoor;
        /// <summary>What he hung on before.</summary>
        internal Transform home;
        internal Vector3 scaleBefore;

        /// <summary>
        /// A shallow copy: flags, numbers and vectors become independent of the rider's record,
        /// while the player, his components and the transforms are still the same objects.
        /// </summary>
        internal passengerComponents Copy() => (passengerComponents)MemberwiseClone();
    }
}
