/*
 * Holds the settings by which one thing is carried, and packs part of them into a record for the
 * hands that take it. grabObject calls HowToCarry at each grab and passes the record to the
 * carrier's grabObjects. Reference marks, view limits, bone, mount point, melee and throw settings
 * stay out of the record and are read from here, some through getters. The switches for the main
 * collider, the mass and the extra bodies are applied by this class itself at grab and drop.
 */
namespace Qorvel;

/// <summary>What its designer says about how it is carried.</summary>
public partial class grabPhysicalObjectSystem
{
    /// <summary>By which a body that isn't human knows how to hold it.</summary>
    public string objectName = "";
    /// <summary>Of what keeps the carrier from pushing it through walls.</summary>
    public Vector3 colliderScale, colliderOffset;
    /// <summary>
    /// Works only with mainCollider set. While this is off, grab and drop both leave that collider
    /// as they find it.
    /// </summary>
    public bool disableObjectColliderWhileGrabbed;
    /// <summary>
    /// Decides about layers too: with this on, the bodies also go to the Ignore Raycast layer, if
    /// there is one, and get mass and layer back at the drop.
    /// </summary>
    public bool setRigidbodyMassValue;
    /// <summary>
    /// Given whole to each body found, not shared out: three bodies at 1 weigh 3 together.
    /// </summary>
    public float rigidbodyMassValue = 1;
    public bool setExtraListKinematic;
    /// <summary>
    /// Made kinematic at the grab and non-kinematic at the drop, if the switch above is on; null
    /// entries are passed over.
    /// </summary>
    public List<Body> extraListKinematic = [];

    public bool changeAnimationSpeed;
    public float animationSpeed = 1;
    /// <summary>The carrier stands and goes in another way.</summary>
    public bool setNewMovementTreeID;
    public int newMovementTreeID;
    public bool applyAnimatorVelocityWithoutMoving, disableJumpOnGrabbedObject, disableRunOnGrabbedObject, disableCrouchOnGrabbedObjet;

    public bool checkViewToGrabObject, canBeGrabbedOnFirstPerson = true, canBeGrabbedOnThirdPerson = true;

    // where it hangs, as the local pose of a mark
    public Transform referencePosition;
    public bool useReferencePositionForEveryView;
    public Transform referencePositionThirdPerson, referencePositionFirstPerson, referencePositionFBA, referencePositionToKeepObject;
    /// <summary>It hangs beside the carrier, not on his body.</summary>
    public bool carryObjectOutOfPlayerBody;
    public bool enableTransparencyOnFBA;

    public bool useBoneToKeepObject;
    public Bone boneToKeepObject;
    public bool useMountPointToKeepObject;
    public string mountPointTokeepObjectName = "";

    public bool canBeGrabbedOnGenericMode;
    public string mountPointNameToCarryOnGenericMode = "Mouth";
    public bool setCustomObjectScaleOnGenericMode;
    public Vector3 customObjectScaleOnGenericMode;

    /// <summary>The hands reach for it; otherwise it goes into one of them.</summary>
    public bool IKSystemEnabled = true;
    public bool useRightHand = true, useLeftHand = true;
    public Transform rightHandPosition, lefHandPosition;
    public bool useRightElbow, useLeftElbow;
    public Transform rightElbowPosition, lefElbowPosition;
    public bool useAnimationGrabbingHand;
    public int rightGrabbingHandID, leftGrabbingHandID;
    public bool useRightHandForObjectParent = true;

    public bool useMeleeAttackSystem;
    public grabPhysicalObjectMeleeAttackSystem mainGrabPhysicalObjectMeleeAttackSystem;

    public bool useThrowAnimationOnCharacterEnabled;
    public string throwAnimationOneHand = "Throw Physical Object One Hand", throwAnimationTwoHands = "Throw Physical Object Two Hands";
    public bool useDelayToThrowObjectDuringAnimation;
    public float delayToThrowObjectDuringAnimation;

    /// <summary>
    /// Reports the switch and leaves the choice to the caller: the getters below each return their
    /// own mark without falling back on another, so an unset one comes back as null.
    /// </summary>
    public bool isUseReferencePositionForEveryViewActive() => useReferencePositionForEveryView;
    public Transform getReferencePosition() => referencePosition;
    public Transform getReferencePositionThirdPerson() => referencePositionThirdPerson;
    public Transform getReferencePositionFirstPerson() => referencePositionFirstPerson;
    public Transform getReferencePositionFBA() => referencePositionFBA;
    public bool isCanBeGrabbedOnGenericModeEnabled() => canBeGrabbedOnGenericMode;
    public bool isCanBeGrabbedOnFirstPersonEnabled() => canBeGrabbedOnFirstPerson;
    public bool isCanBeGrabbedOnThirdPersonEnabled() => canBeGrabbedOnThirdPerson;
    public bool isUseRightHandActive() => useRightHand;
    public bool isUseLeftHandActive() => useLeftHand;
    /// <summary>
    /// Answers from the switch alone, so true doesn't promise that the getter below returns a
    /// component.
    /// </summary>
    public bool hasObjectMeleeAttackSystem() => useMeleeAttackSystem;
    public grabPhysicalObjectMeleeAttackSystem getMainGrabPhysicalObjectMeleeAttackSystem() => mainGrabPhysicalObjectMeleeAttackSystem;

    /// <summary>
    /// Builds a new record at each call, so a setting changed here later doesn't reach a carry in
    /// progress. Marks go over as references, so moving a hand mark still shows through the record.
    /// Values are copied even when their switch is off, such as a newMovementTreeID of 3 beside a
    /// false setNewMovementTreeID; whoever reads the record has to test the switch.
    /// </summary>
    grabPhysicalObjectInfo HowToCarry() => new()
    {
        objectToGrab = objectToGrabParent, IKSystemEnabled = IKSystemEnabled, changeAnimationSpeed = changeAnimationSpeed, animationSpeed = animationSpeed,
        setNewMovementTreeID = setNewMovementTreeID, newMovementTreeID = newMovementTreeID,
        applyAnimatorVelocityWithoutMoving = applyAnimatorVelocityWithoutMoving, disableJumpOnGrabbedObject = disableJumpOnGrabbedObject,
        disableRunOnGrabbedObject = disableRunOnGrabbedObject, disableCrouchOnGrabbedObjet = disableCrouchOnGrabbedObjet, rightHandPosition = rightHandPosition,
        lefHandPosition = lefHandPosition, useRightHand = useRightHand, useLeftHand = useLeftHand, useRightElbow = useRightElbow, useLeftElbow = useLeftElbow,
        rightElbowPosition = rightElbowPosition, lefElbowPosition = lefElbowPosition, useAnimationGrabbingHand = useAnimationGrabbingHand,
        rightGrabbingHandID = rightGrabbingHandID, leftGrabbingHandID = leftGrabbingHandID,
    };

    /// <summary>As it was when it was taken.</summary>
    public class grabPhysicalObjectInfo
    {
        public SceneObject objectToGrab;
        public bool IKSystemEnabled;
        public bool changeAnimationSpeed;
        public float animationSpeed;
        public bool setNewMovementTreeID;
        public int newMovementTreeID;
        public bool applyAnimatorVelocityWithoutMoving, disableJumpOnGrabbedObject, disableRunOnGrabbedObject, disableCrouchOnGrabbedObjet;
        public bool useRightHand, useLeftHand, useRightElbow, useLeftElbow;
        public Transform rightHandPosition, lefHandPosition, rightElbowPosition, lefElbowPosition;
        public bool useAnimationGrabbingHand;
        public int rightGrabbingHandID, leftGrabbingHandID;
    }
}
