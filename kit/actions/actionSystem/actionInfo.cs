namespace Qorvel;

public partial class actionSystem
{
    /// <summary>
    /// One animation of an action: what of the character rests meanwhile, how it comes to the exact place, what happens
    /// when, and how it ends.
    /// </summary>
    public class actionInfo
    {
        public string Name = "";

        // the animator's state, by its name or by the "Action ID" that leads to it
        public bool useActionName;
        public string actionName = "";
        public bool useCrossFadeAnimation = true;
        public bool useActionID;
        public int actionID;
        public bool removeActionIDValueImmediately;
        /// <summary>Begins even while the animator changes from one state to another.</summary>
        public bool ignoreAnimationTransitionCheck;
        public bool disableAnyStateConfiguredWithExitTime;

        // seconds at the animation's usual speed
        public float animationDuration;
        public float actionDurationOnFirstPerson = 1;
        public float animationSpeed = 1;
        public float delayToPlayAnimation;

        // when it may begin
        /// <summary>Waits for the button, or for somebody who calls.</summary>
        public bool useInteractionButtonToActivateAnimation = true;
        public bool animationTriggeredByExternalEvent;
        public bool checkIfPlayerOnGround = true;
        public bool checkPlayerToNotCrouch;
        public bool checkIfPlayerCanGetUpFromCrouch;
        /// <summary>Begins by itself as soon as the conditions hold.</summary>
        public bool checkConditionsToStartActionOnUpdate;
        public bool playerMovingToStartAction;
        public bool checkUseMinAngleToActivateAction, checkUseMinDistanceToActivateAction;
        public bool stopActionIfPlayerIsOnAir;
        public float delayToStopActionIfPlayerIsOnAir;
        public bool jumpCanResumePlayer;
        public bool pauseActivationOfOtherCustomActions;

        // what comes after it
        public bool resumePlayerAfterAction;
        public bool increaseActionIndexAfterComplete;
        public bool waitForNextPlayerInteractionButtonPress;
        public bool stayInState;
        public bool resetActionIndexAfterComplete;
        public bool destroyActionOnEnd;
        /// <summary>The character forgets the action.</summary>
        public bool removeActionOnEnd;

        // the character's control
        public bool pausePlayerActionsInput;
        public bool pausePlayerMovementInput = true;
        public bool resetPlayerMovementInput;
        public bool resetPlayerMovementInputSmoothly;
        public bool removePlayerMovementInputValues;
        public bool enablePlayerCanMoveAfterAction;
        public bool allowDownVelocityDuringAction;
        public bool pauseInteractionButton;
        public bool pauseInputListDuringActionActive;
        public bool ignorePauseInputListDuringAction;
        /// <summary>A list of its own, instead of the character's.</summary>
        public bool pauseCustomInputListDuringActionActive;
        public List<playerActionSystem.inputToPauseOnActionIfo> customInputToPauseOnActionInfoList = [];
        /// <summary>The animation follows the movement keys.</summary>
        public bool useMovementInput;

        // the camera
        public bool pausePlayerCameraRotationInput;
        public bool pausePlayerCameraActionsInput;
        public bool pausePlayerCameraViewChange = true;
        public bool pausePlayerCameraMouseWheel = true;
        public bool disableHeadBob = true;
        public bool pauseHeadBob = true;
        public bool ignoreCameraDirectionOnMovement, ignoreCameraDirectionOnStrafeMovement;
        public bool pauseStrafeState;
        public bool useNewCameraStateOnActionStart;
        public string newCameraStateNameOnActionStart = "";
        public bool setPreviousCameraStateOnActionEnd;
        public bool useNewCameraStateOnActionEnd;
        public string newCameraStateNameOnActionEnd = "";
        public bool ignorePivotCameraCollision;

        // the camera in the head of the whole body
        public bool useExtraFollowTransformPositionOffsetActiveFBA;
        public Vector3 currentExtraFollowTransformPositionOffsetFBA;
        public bool ignorePlayerRotationToCameraOnFBA;
        public bool playerCameraTransformFollowsPlayerTransformRotationOnFBA;
        public bool ignoreHorizontalCameraRotationOnFBA, ignoreVerticalCameraRotationOnFBA;
        public bool resetCameraRotationForwardOnFBA;
        public bool setCustomHeadTrackTargetToLook;
        public Transform customHeadTrackTargetToLook;
        public bool useCustomHeadTrackTolook;
        public string customHeadTrackToLookName = "";

        // the body
        public bool disablePlayerGravity;
        public bool disablePlayerOnGroundState;
        /// <summary>Nothing holds the body up or stops it, but others notice it.</summary>
        public bool disablePlayerCollider;
        public bool disablePlayerColliderComponent, enablePlayerColliderComponentOnActionEnd;
        public bool reloadMainColliderOnCharacterOnActionEnd;
        public bool ignoreSetLastTimeFallingOnActionEnd;
        public bool disableIKOnHands = true, disableIKOnFeet = true;
        public bool pauseHeadTrack = true;
        public bool usCustomPauseHeadTrackOnFBA, customPauseHeadTrackOnFBA;
        public bool setNoFrictionOnCollider = true;
        public bool forceRootMotionDuringAction = true;
        /// <summary>A jump or fall goes on; else the animation leads through the air as well.</summary>
        public bool actionCanHappenOnAir;
        public bool getUpIfPlayerCrouching = true;
        public bool crouchOnActionEnd;
        public bool setPreviousCrouchStateOnActionEnd;

        // first a walk to a place, or last
        public bool usePlayerWalkTarget;
        public Transform playerWalkTarget;
        public bool useWalkAtTheEndOfAction;
        public bool pausePlayerInputDuringWalk;
        public float maxWalkSpeed = 1;
        public bool activateDynamicObstacleDetection;

        // then a turn; amounts as the animator's "Turn" has them, the angle in degrees
        public bool setPlayerFacingDirection;
        public Transform playerFacingDirectionTransform;
        public float maxRotationAmount = 1, minRotationAmount = .3f;
        public float minRotationAngle = 5;
        public bool adjustRotationAtOnce;
        /// <summary>Faces this place, from wherever the character stands.</summary>
        public bool adjustFacingDirectionBasedOnPlayerPosition;
        public Transform facingDirectionPositionTransform;
        public bool ignoreSetPlayerFacingDirectionOnFBA;

        // then the last step onto the exact spot; metres a second
        public bool usePositionToAdjustPlayer;
        public Transform positionToAdjustPlayer;
        public float adjustPlayerPositionSpeed;
        public bool usePositionToAdjustPlayerOnlyOnFBA;

        // a slide while the animation plays
        public bool movePlayerOnDirection;
        /// <summary>As the character sees it.</summary>
        public Vector3 movePlayerDirection;
        public float movePlayerOnDirectionRaycastDistance;
        public float movePlayerOnDirectionSpeed;
        public int movePlayerOnDirectionLayermask;
        public bool usePhysicsForceOnMovePlayer;
        public float physicsForceOnMovePlayer;
        /// <summary>As a share of the time that the slide takes at its speed.</summary>
        public float physicsForceOnMovePlayerDuration;
        public bool checkIfPositionReachedOnPhysicsForceOnMovePlayer;

        // a part of the body that arrives at a place, between two shares of the animation's length
        public bool adjustPlayerPositionRotationDuring;
        public BodyPoint mainAvatarTarget;
        public Transform matchTargetTransform;
        public Vector3 matchTargetPositionWeightMask;
        public float matchTargetRotationWeightMask;
        public float matchStartValue, matchEndValue;
        public bool matchPlayerRotation;
        /// <summary>The share of the turn for each second.</summary>
        public float matchPlayerRotationSpeed;
        public Transform playerTargetTransform;
        public bool useMovingPlayerToPositionTarget;
        public float movingPlayerToPositionTargetSpeed = 5;
        public float movingPlayerToPositionTargetDelay;

        /// <summary>Physics moves the character, not its animation.</summary>
        public bool actionUsesMovement;
        public bool adjustRotationDuringMovement;

        // places that are put on the ground below them first
        public int layerForRaycast;
        public bool useRaycastToAdjustMatchTransform, useRaycastToAdjustTargetTransform, useRaycastToAdjustPositionToAdjustPlayer;

        // something that the character takes into its hand
        public bool setObjectParent;
        public Transform objectToSetParent;
        public Bone boneParent;
        /// <summary>Hangs on the bone, and tells how the thing lies there.</summary>
        public Transform bonePositionReference;
        public float waitTimeToParentObject;
        public float setObjectParentSpeed;
        public bool useMountPoint;
        public string mountPointName = "";
        public bool resetObjectPositionAndParentAfterAction = true;

        public bool useEventInfoList;
        public List<eventInfo> eventInfoList = [], firstPersonEventInfoList = [];
        /// <summary>Each delay begins when the event before it has happened.</summary>
        public bool useAccumulativeDelay;
        /// <summary>A quicker animation has its events sooner.</summary>
        public bool useAnimationSpeedOnDelay;
        public bool useEventIfActionStopped;
        public EventList eventIfActionStopped = new();
        public bool setActionState;
        public string actionStateName = "";
        public bool actionStateToConfigure;

        // what the character holds
        public bool disableHUDOnAction;
        public bool keepWeaponsDuringAction, drawWeaponsAfterAction;
        public bool disableIKWeaponsDuringAction;
        public bool stopAimOnFireWeapons, stopShootOnFireWeapons;
        public bool hideMeleWeaponMeshOnAction;
        public bool keepMeleeWeaponGrabbed, drawMeleeWeaponGrabbedOnActionEnd;
        public bool dropGrabbedObjectsOnAction = true;
        public bool dropOnlyIfNotGrabbedPhysically = true;
        public bool dropIfGrabbedPhysicallyWithIK = true;
        public bool keepGrabbedObjectOnActionIfNotDropped;

        public bool setInvincibilityStateActive;
        public float invincibilityStateDuration;
        public bool checkEventsOnTemporalInvincibilityActive;
        public bool disableDamageReactionDuringAction;
        public bool addHealthAmountOnAction;
        public float healthAmountToAdd;
        public bool removeHealthAmountOnAction;
        public float healthAmountToRemove;
        public bool setHealthOnActionEnd;

        public bool killCharacter;
        public float delayToKillCharacter;
        public bool activateCharacterRagdoll;
        public float delatyToActivateCharacterRagdoll;
        /// <summary>Without it, the body lies until it gets up by itself.</summary>
        public float ragdollStateDuration;
        public bool addForceToRagdoll;
        public float ragdollForce;
        public bool useDirectionForRagdoll;
        public Transform directionForRagdollTransform;
        public bool useLocalCharacterRagdollForceDirection;
        public Vector3 localCharacterRagdollForceDirection = new(0, 0, 1);

        // characters of the AI
        public bool pauseAIOnActionStart, resumeAIOnActionEnd;
        public bool assignPartnerOnActionEnd;
        /// <summary>Keeps its goal, and stands still.</summary>
        public bool setMoveNavMeshPaused;
    }

    /// <summary>Something that happens while an action plays.</summary>
    public class eventInfo
    {
        public float delayToActivate;
        public EventList eventToUse = new();
        public bool useRemoteEvent;
        public string remoteEventName = "";
        public bool useRemoteEventNameList;
        public List<string> remoteEventNameList = [];
        public bool sendCurrentPlayerOnEvent;
        public EventList<SceneObject> eventToSendCurrentPlayer = new();
        public bool callThisEventIfActionStopped;

        [RunTime] public bool eventTriggered;

        internal eventInfo Copy() => (eventInfo)MemberwiseClone();
    }
}
