/*
 * Holds the settings of a body that a character can take on, and the values that reach it while he
 * has it. customCharacterControllerManager reads the settings when he changes, and hands them to
 * his controller, camera, fighting and health. Movement values come in through the virtual update
 * methods, which just store them; updateCharacterControllerState is where a derived body sends
 * them on to mainAnimator. A derived body that overrides setCharacterControllerActiveState or
 * updateOnGroundValue should call the base, because the stored state is set there.
 */
namespace Qorvel;

/// <summary>Base of the bodies that move unlike humans: what changes about whoever takes one on, and what his controller tells it.</summary>
public class customCharacterControllerBase : Behaviour
{
    public bool characterControllerEnabled = true;

    public float animatorForwardInputLerpSpeed = .1f, animatorTurnInputLerpSpeed = .1f;
    public float forwardAmountMultiplier = 1;
    // what the character's controller tells in each physics step; somebody else may tell the rest
    public bool updateForwardAmountInputValueFromPlayerController;
    public bool updateTurnAmountInputValueFromPlayerController;
    public bool updateUsingInputValueFromPlayerController;

    /// <summary>Where others aim at it: metres below where they aim at him, or a place.</summary>
    public float placeToShootOffset;
    /// <summary>
    /// Chooses between the two: when true the manager passes on only placeToShootLocalPosition,
    /// otherwise only placeToShootOffset.
    /// </summary>
    public bool usePlaceToShootLocalPosition;
    public Vector3 placeToShootLocalPosition;

    /// <summary>
    /// When false the manager leaves his capsule alone as he takes on the body, and the four values
    /// below go unread.
    /// </summary>
    public bool setCapsuleColliderValues;
    public Vector3 capsuleColliderCenter;
    public float capsuleColliderRadius, capsuleColliderHeight;
    /// <summary>An <see cref="Axis"/>.</summary>
    public int capsuleColliderDirection;
    /// <summary>
    /// The limbs below get his layer and lead damage to his health, once for each body;
    /// extraCollidersInfoInitialized remembers that it is done.
    /// </summary>
    public bool useExtraColliders;
    public List<Collider> extraCollidersList = [];
    public bool setLayerOnExtraCollider = true;

    /// <summary>
    /// When empty, the manager fills in the character's own animator before the body becomes
    /// active.
    /// </summary>
    public Animator mainAnimator;
    public StateMachine originalAnimatorController;
    public Skeleton originalAvatar;

    /// <summary>
    /// The position is added along the axes of the world, so it doesn't turn with him; the rotation
    /// is in degrees, relative to the parent that the model hangs on.
    /// </summary>
    public Vector3 charactetPositionOffset, characterRotationOffset;

    public bool useRootMotion = true;
    // without it, metres a second
    public float noRootWalkMovementSpeed, noRootRunMovementSpeed, noRootSprintMovementSpeed, noRootCrouchMovementSpeed;
    public float noRootCrouchRunMovementSpeed = 4;
    public float noRootWalkStrafeMovementSpeed, noRootRunStrafeMovementSpeed;

    /// <summary>
    /// Heeded only while setAIValues is false, since a body set up for the AI leaves the camera's
    /// states as they are.
    /// </summary>
    public bool setNewCameraStates;
    public string newCameraStateThirdPerson = "", newCameraStateFirstPerson = "";

    public int combatTypeID;
    public Transform parentForCombatDamageTriggers;
    public string playerModeName = "Combat";
    public bool hiddenFromAIAttacks;

    /// <summary>For characters of the AI.</summary>
    public bool setAIValues;
    /// <summary>
    /// The first two are passed on whatever they hold, but minTimeBetweenAttacks only when above 0;
    /// at 0 the brain keeps its own.
    /// </summary>
    public float minRandomTimeBetweenAttacks, maxRandomTimeBetweenAttacks, minTimeBetweenAttacks;
    public float newMinDistanceToEnemyUsingCloseCombat, newMinDistanceToCloseCombat;
    public float raycastPositionOffset = 1;

    public int customActionCategoryID;
    public float characterRadius;
    public string customRagdollInfoName = "";
    /// <summary>
    /// At 0 the health bar stays where it is, both when he takes on the body and when he leaves it.
    /// </summary>
    public float healthBarOffset;

    /// <summary>
    /// Shown and hidden with the body, and also handed to his controller as its external meshes.
    /// Empty entries are skipped.
    /// </summary>
    public List<SceneObject> characterMeshesList = [];
    /// <summary>The model.</summary>
    public SceneObject characterGameObject;

    public bool useEventsOnStateChange;
    public EventList eventOnCharacterControllerActivated = new(), eventOnCharacterControllerDeactivated = new();
    public bool useEventToSendCharacterObjectOnStart;
    public EventList<SceneObject> eventToSendCharacterObjectOnStart = new(), eventToSendCharacterObjectOnEnd = new();
    public EventList eventOnInstantiateCustomCharacterObject = new();

    /// <summary>
    /// Changes only through setCharacterControllerActiveState, and not at all while
    /// characterControllerEnabled is false.
    /// </summary>
    [RunTime] public bool characterControllerActive;
    [RunTime] public float horizontalInput, verticalInput;
    [RunTime] public bool playerUsingInput;
    [RunTime] public Vector3 movementInput;
    [RunTime] public float forwardAmount, turnAmount;
    [RunTime] public bool onGround;
    /// <summary>Of the character that has this body, as long as he has it.</summary>
    [RunTime] public Transform characterTransform;
    [RunTime] public bool extraCollidersInfoInitialized;
    /// <summary>Where the model was put.</summary>
    [RunTime] public Vector3 originalCharacterPivotTransformPosition;
    [RunTime] public Transform playerControllerTransform;
    [RunTime] public bool canMove, ragdollCurrentlyActive;

    public virtual void updateCharacterControllerState() { }
    public virtual void updateCanMoveState(bool state) => canMove = state;
    public virtual void setRagdollCurrentlyActiveState(bool state) => ragdollCurrentlyActive = state;
    public virtual void updateCharacterControllerAnimator() { }
    public virtual void updateMovementInputValues(Vector3 newValues) => movementInput = newValues;
    public virtual void updateHorizontalVerticalInputValues(Vector2 newValues) => (horizontalInput, verticalInput) = (newValues.X, newValues.Y);
    public virtual void activateJumpAnimatorState() { }
    /// <summary>
    /// The multiplier is applied as the value comes in: .5 with a multiplier of 2 is stored as 1. A
    /// new multiplier therefore shows only from the next value on.
    /// </summary>
    public virtual void updateForwardAmountInputValue(float newValue) => forwardAmount = newValue * forwardAmountMultiplier;
    public virtual void updateTurnAmountInputValue(float newValue) => turnAmount = newValue;
    public virtual void updateOnGroundValue(bool state) => onGround = state;
    public virtual void updatePlayerUsingInputValue(bool state) => playerUsingInput = state;
    public virtual void setForwardAmountMultiplierValue(float newValue) => forwardAmountMultiplier = newValue;

    public virtual void setCharacterControllerActiveState(bool state)
    {
        // A body that isn't enabled calls no events and leaves its meshes as they are, whether it
        // is asked to begin or to end.
        if (!characterControllerEnabled) return;

        characterControllerActive = state;
        // These calls come before the meshes are shown or hidden, so listeners still find them as
        // they were.
        if (useEventsOnStateChange) (state ? eventOnCharacterControllerActivated : eventOnCharacterControllerDeactivated).Call();
        if (useEventToSendCharacterObjectOnStart) (state ? eventToSendCharacterObjectOnStart : eventToSendCharacterObjectOnEnd).Call(characterGameObject);
        enableOrDisableCharacterMeshesList(state);
    }

    public virtual void enableOrDisableCharacterMeshesList(bool state)
    {
        foreach (var mesh in characterMeshesList) mesh?.Active = state;
    }

    public virtual void setOriginalCharacterGameObjectTransformPosition(Vector3 newValue) => originalCharacterPivotTransformPosition = newValue;
    public virtual void setPlayerControllerTransform(Transform newTransform) => playerControllerTransform = newTransform;
    public virtual void setCharacterTransform(Transform newTransform) => characterTransform = newTransform;

    /// <summary>
    /// Without an animator this does nothing, as do the three below, so a body can be updated
    /// before it has one.
    /// </summary>
    public void updateAnimatorFloatValue(int animatorIDValue, float floatValue) => mainAnimator?.SetFloat(animatorIDValue, floatValue);
    public void updateAnimatorFloatValueLerping(int animatorIDValue, float floatValue, float animatorLerpSpeed, float currentFixedUpdateDeltaTime) =>
        mainAnimator?.SetFloat(animatorIDValue, floatValue, animatorLerpSpeed, currentFixedUpdateDeltaTime);
    public void updateAnimatorBoolValue(int animatorIDValue, bool boolValue) => mainAnimator?.SetBool(animatorIDValue, boolValue);
    public void updateAnimatorIntegerValue(int animatorIDValue, int intValue) => mainAnimator?.SetInteger(animatorIDValue, intValue);
}
