/*
 * Gives callers one surface for taking, carrying, aiming and letting go, with settings they can
 * read and fixed answers that describe empty hands. Queries report nothing held, nothing in focus
 * and index -1, while placing is allowed for any object. The commands keep no state and call no
 * event, so they can come in any order and be repeated. The nested handInfo pairs a limb goal and
 * hint with the targets for hand and elbow.
 */
namespace Qorvel;

/// <summary>Takes things in the world, carries, throws and places them.</summary>
public class grabObjects : Behaviour
{
    /// <summary>
    /// Takes the object in question as its argument, so a listener can compare it with what it
    /// holds itself.
    /// </summary>
    public EventList<SceneObject> eventOnCheckIfDropObject = new();
    public bool useEventOnCheckIfDropObject;
    public grabbedObjectMeleeAttackSystem mainGrabbedObjectMeleeAttackSystem;
    public bool grabObjectsInputPaused;
    public bool carryingPhysicalObject;
    public bool useObjectToGrabFoundShader;
    public bool IKSystemEnabledOnCurrentGrabbedObject;
    /// <summary>What can be taken has one of these tags.</summary>
    public List<string> ableToGrabTags = [];
    public bool canUseZoomWhileGrabbed;
    /// <summary>The mouse wheel moves the thing, not the camera.</summary>
    public bool pauseCameraMouseWheelWhileObjectGrabbed;

    public void increaseStrengthAmountAndUpdateStat(float extraValue) { }
    /// <summary>
    /// Callers that branch on this take the path for empty hands.
    /// </summary>
    public bool isGrabbedObject() => false;
    public bool isCurrentObjectToGrabFound(SceneObject objectToCheck) => false;
    public void grabPhysicalObjectExternally(SceneObject objectToGrab) { }
    public void keepOrCarryGrabbebObject(bool keepGrabbedObject) { }
    /// <summary>
    /// True for any object, null included, so a caller that asks first goes on with the placing.
    /// </summary>
    public bool checkIfObjectCanBePlaced(SceneObject objectToCheck) => true;

    public void checkIfDropObject() { }
    public void checkIfDropObjectIfPhysical() { }
    public void dropObject() { }
    public void grabObject() { }
    /// <summary>The fire button while something is held: throws it.</summary>
    public void checkGrabbedObjectAction() { }
    public bool isCarryingMeleeWeapon() => false;
    /// <returns>-1 when nothing is in reach.</returns>
    public int getClosestPhysicalObjectToGrab() => -1;
    public void setCurrentGrabObjectGenericModeMountPointSystem(grabObjectGenericModeMountPointSystem newMountPoints) { }
    public void checkIfDropObjectIfNotPhysical(bool disableAimState) { }
    public void checkPhysicalObjectGrabbedPosition(bool firstPerson) { }
    public void setAimingState(bool state) { }
    public void checkIfDropObject(SceneObject objectToCheck) { }
    public void checkToDropObjectIfCarryingRegularPhysicalObject() { }
    public void checkToDropObjectIfNotPhysicalWeaponElseKeepWeapon() { }
    public void enableOrDisableGeneralCursorFromExternalComponent(bool state) { }

    /// <summary>How one hand holds the thing.</summary>
    public class handInfo
    {
        public string Name = "";
        public LimbGoal IKGoal;
        public LimbHint IKHint;
        public float currentHandWeight, weightLerpSpeed;
        /// <summary>
        /// Hand and elbow have separate switches, so a hand can be led while its elbow is left
        /// alone.
        /// </summary>
        public bool useHand;
        public Transform handTransform;
        public Vector3 handPosition;
        /// <summary>
        /// Starts as no turn at all; a default quaternion is all zeros and describes no rotation.
        /// </summary>
        public Quaternion handRotation = Quaternion.Identity;
        public bool useElbow;
        public Transform elbowTransform;
        public Vector3 elbowPosition;
        public bool useAnimationGrabbingHand;
        public int grabbingHandID;
    }
}
