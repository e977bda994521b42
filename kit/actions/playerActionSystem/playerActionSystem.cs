/*
 * Drives an action from the physics step: takes up the initial one, starts a waiting one once its
 * conditions hold, stops one that has fallen or run too long, and otherwise moves it on.
 * actionFound and actionActive together tell the phase: found alone is waiting, both are playing.
 * GoOn is reached by two ways, from the physics step in first person or with the animator off, and
 * from updateOnAnimatorMove otherwise. OnCreate fills in the character's components, and the other
 * methods mostly answer questions about the state.
 */
namespace Qorvel;

/// <summary>Plays what a character does out of the ordinary: actions that it finds in the world, and custom actions, which are started by name.</summary>
/// <remarks>An action is offered, may begin, brings the character into place, plays, and gives the character back as it was.</remarks>
public partial class playerActionSystem : Behaviour
{
    // the character; what isn't set is asked of its hub
    public Transform playerTransform;
    public Animator mainAnimator;
    public playerController mainPlayerController;
    public playerCamera mainPlayerCamera;
    public Collider mainCollider;
    public Body mainRigidbody;
    public headBob mainHeadbob;
    public headTrack mainHeadTrack;
    public IKFootSystem mainIKFootSystem;
    public handsOnSurfaceIKSystem mainHandsOnSurfaceIKSystem;
    public playerInputManager mainPlayerInputManager;
    public remoteEventSystem mainRemoteEventSystem;
    public menuPause pauseManager;
    public playerWeaponsManager mainPlayerWeaponsManager;
    public otherPowers mainOtherPowers;
    public usingDevicesSystem mainUsingDevicesSystem;
    public playerNavMeshSystem mainPlayerNavMeshSystem;
    public AINavMesh mainAINavmesh;
    public findObjectivesSystem mainFindObjectivesSystem;
    public health mainHealth;
    public sharedActionSystem mainSharedActionSystem;
    public sharedActionButtonActivator mainSharedActionButtonActivator;
    public sharedActionSystemRemoteActivator mainSharedActionSystemRemoteActivator;

    /// <summary>Taken up in the first physics step.</summary>
    public bool setInitialActionSystem;
    public actionSystem initialActionSystemToSet;
    /// <summary>
    /// Chooses between the two: when set, initialCustomActionName is started and
    /// initialActionSystemToSet is ignored.
    /// </summary>
    public bool useInitialCustomActionName;
    public string initialCustomActionName = "";

    /// <summary>Ends an action of one record that goes on for so many seconds after its time.</summary>
    public bool checkIfActionTakesLongerDurationToResume;
    /// <summary>
    /// Seconds on top of the duration: an animation of 2 seconds played at 10 is stopped in the
    /// first step after 12.8.
    /// </summary>
    public float maxWaitToResumeIfAnimationTakesLongerDuration = .8f;

    public EventList eventBeforeStartAction = new(), eventOnStartAction = new(), eventOnEndAction = new(), eventAfterEndAction = new();
    public bool useEventOnActionDetected;
    public EventList eventOnActionDetected = new();
    public bool showDebugPrint;

    /// <summary>An action has been taken up, and plays or waits to be played.</summary>
    [RunTime] public bool actionFound;
    /// <summary>The character belongs to an action.</summary>
    [RunTime] public bool actionActive;
    [RunTime] public actionSystem currentActionSystem;
    [RunTime] public actionSystem.actionInfo currentActionInfo;
    [RunTime] public string currentActionName = "";
    /// <summary>Of the record; the action itself may be played by others as well.</summary>
    [RunTime] public int currentActionInfoIndex;

    bool initialStateChecked;
    /// <summary>
    /// Time of the last physics step in which he stood on the ground, kept up without an action
    /// too.
    /// </summary>
    float lastTimePlayerOnGround;

    /// <summary>
    /// Decides which navigation a walk uses: with this component it is mainAINavmesh, without it
    /// the player's own mainPlayerNavMeshSystem.
    /// </summary>
    bool usingAINavmesh => mainAINavmesh != null;

    /// <summary>
    /// References that are already set win. Without a hub only playerTransform is filled in, even
    /// for the components that are looked up with Get.
    /// </summary>
    protected override void OnCreate()
    {
        if (playerTransform == null) playerTransform = Transform;
        if (Get<playerComponentsManager>() is not { } hub) return;

        // Has to be first, because the animator, the collider and the body are read from the
        // controller.
        mainPlayerController ??= hub.mainPlayerController;
        mainAnimator ??= mainPlayerController?.animator;
        mainCollider ??= mainPlayerController?.mainCollider;
        mainRigidbody ??= mainPlayerController?.mainRigidbody;
        mainPlayerCamera ??= hub.mainPlayerCamera;
        mainHeadbob ??= hub.mainHeadBob;
        mainHeadTrack ??= hub.mainHeadTrack;
        mainIKFootSystem ??= Get<IKFootSystem>();
        mainHandsOnSurfaceIKSystem ??= Get<handsOnSurfaceIKSystem>();
        mainPlayerInputManager ??= hub.mainPlayerInputManager;
        mainRemoteEventSystem ??= hub.mainRemoteEventSystem;
        pauseManager ??= hub.mainPauseManager;
        mainPlayerWeaponsManager ??= hub.mainPlayerWeaponsManager;
        mainOtherPowers ??= hub.mainOtherPowers;
        mainUsingDevicesSystem ??= hub.mainUsingDevicesSystem;
        mainPlayerNavMeshSystem ??= hub.mainPlayerNavMeshSystem;
        mainAINavmesh ??= Get<AINavMesh>();
        mainFindObjectivesSystem ??= hub.mainFindObjectivesSystem;
        mainHealth ??= hub.mainHealth;
        mainSharedActionSystem ??= Get<sharedActionSystem>();
        mainSharedActionButtonActivator ??= Get<sharedActionButtonActivator>();
        mainSharedActionSystemRemoteActivator ??= Get<sharedActionSystemRemoteActivator>();
    }

    /// <summary>
    /// The order matters: the initial action and the time on the ground come before the return for
    /// no action, and the checks that stop an action come before GoOn, so that a stopped one isn't
    /// moved on in the same step.
    /// </summary>
    protected override void OnPhysicsStep()
    {
        TakeInitialAction();
        // If this ran only during actions, one that begins after a long pause would find an old
        // time and be stopped at once as fallen.
        if (mainPlayerController is { playerOnGround: true }) lastTimePlayerOnGround = Time.Now;
        // Read when asked for from elsewhere even without an action, else only while a found
        // action lets him move.
        if (readInputValuesForActionSystemActiveState || actionFound && actionMovementInputActive) getInputValuesForActionSystem();
        if (!actionFound) return;

        if (!actionActive)
        {
            if (!checkConditionsActive || !checkConditionsToPlayAnimation()) return;

            // Cleared before the start, so that the conditions aren't asked again and the same
            // action isn't started twice.
            checkConditionsActive = false;
            playAnimation();
        }
        if (HasFallenTooLong()) stopAllActions();
        else if (HasOutlivedItsTime())
        {
            Log.If(showDebugPrint, "current action finished but character not resuming state, forcing stop to resume");
            stopAllActions();
        }
        else if (actionActive && (actionActivatedOnFirstPerson || mainAnimator is { Enabled: false })) GoOn();
    }

    /// <summary>Told by the controller when the animation has moved on; in first person there may be none to tell of, and a body of paper has none.</summary>
    public void updateOnAnimatorMove()
    {
        // In first person OnPhysicsStep calls GoOn, and a second call from here would move the
        // action on twice.
        if (!actionActivatedOnFirstPerson) GoOn();
    }

    public bool isActionActive() => actionActive;
    public string getCurrentActionName() => currentActionName;
    public string getCurrentActionCategoryActive() => currentActionCategoryActive;
    public actionSystem getCurrentActionSystem() => currentActionSystem;
    /// <summary>
    /// Changes only the flag. With false the physics step no longer starts, stops or moves on
    /// anything, while actionActive and the current record stay as they are.
    /// </summary>
    public void setActionFoundState(bool state) => actionFound = state;
    public bool isPlayerMovingOn3dWorld() => mainPlayerController?.isPlayerMovingOn3dWorld() == true;
    /// <summary>
    /// Without a controller the answer is no, as the pattern doesn't match null.
    /// </summary>
    public bool isPlayerAlive() => mainPlayerController is { isDead: false };
    public bool isSharedActionActive() => mainSharedActionSystem is { sharedActionActive: true };
    public sharedActionSystem getSharedActionSystem() => mainSharedActionSystem;
    public sharedActionButtonActivator getSharedActionButtonActivator() => mainSharedActionButtonActivator;
    public sharedActionSystemRemoteActivator getSharedActionSystemRemoteActivator() => mainSharedActionSystemRemoteActivator;

    public void checkChangeOfView(bool isFirstPerson)
    {
        // Only the change to third person resets the animator.
        if (!isFirstPerson) mainPlayerController?.resetAnimator();
    }

    void TakeInitialAction()
    {
        if (initialStateChecked) return;

        // Set whether or not there is anything to start, so turning setInitialActionSystem on
        // after the first step has no effect.
        initialStateChecked = true;
        if (!setInitialActionSystem) return;

        if (useInitialCustomActionName) activateCustomAction(initialCustomActionName);
        else initialActionSystemToSet?.activateCustomAction(SceneObject);
    }

    /// <summary>
    /// Only for records that ask for it. With a delay of .5 and the ground last touched at 10, it
    /// holds in the first step after 10.5.
    /// </summary>
    bool HasFallenTooLong() => actionActive && currentActionInfo is { stopActionIfPlayerIsOnAir: true } info
        && Time.Now > lastTimePlayerOnGround + info.delayToStopActionIfPlayerIsOnAir;

    /// <summary>
    /// Counts only for an action with a single record and a known duration. While he is still being
    /// walked or moved into place it doesn't hold, as that time isn't part of the animation.
    /// </summary>
    bool HasOutlivedItsTime() =>
        checkIfActionTakesLongerDurationToResume && actionActive && currentActionDuration > 0 && currentActionSystem is { actionInfoList.Count: 1 }
        && !movePlayerOnDirectionActive && !walkingToDirectionActive && !movingPlayerToPositionTargetActive
        && Time.Now > lastTimeAnimationPlayed + currentActionDuration + maxWaitToResumeIfAnimationTakesLongerDuration;
}
