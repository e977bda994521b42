namespace Qorvel;

/// <summary>Throws a hook that pulls its character to where it holds, brings him things, or has him swing on its rope.</summary>
/// <remarks>Pulled or swinging he is carried, and it is his current way to move; while he draws a thing he goes about as ever.</remarks>
public partial class grapplingHookSystem : externalControllerBehavior
{
    public bool grapplingHookEnabled = true;
    /// <summary>The ways to move that only wait meanwhile, instead of being ended.</summary>
    public bool checkExternalControllerStatesToIgnore;
    public List<otherExternalControllerInfo> otherExternalControllerInfoList = [];
    /// <summary>The ways to move that can't begin meanwhile.</summary>
    public bool avoidListOfExternalControllerStates;
    public List<string> externalControllerToAvoidList = [];
    public Grasp hold = new() { KeepsSpeed = true, Meanwhile = While.Soaring };

    public bool useEventsOnGrapplingHook;
    public EventList eventOnGrapplingHookActivate = new(), eventOnGrapplingHookDeactivate = new();
    /// <summary>Gets the direction of the throw.</summary>
    public EventList<Vector3> eventWithDirectionOnHookActive = new();
    /// <summary>A throw that nothing would hold.</summary>
    public EventList eventOnNothingInReach = new();

    public gravitySystem mainGravitySystem;
    public remoteEventSystem mainRemoteEventSystem;

    /// <summary>It holds somewhere.</summary>
    [RunTime] public bool grapplingHookActive;
    /// <summary>The point that was chosen for him: see <see cref="grapplingHookTargetsSystem"/>.</summary>
    [RunTime] public Transform currentGrapplingHookTarget;
    /// <summary>The next request to let go does so. A throw and the release of its key are one press.</summary>
    [RunTime] public bool checkingToRemoveHookActive;
    [RunTime] public bool increaseSpeedActive;

    /// <summary>Where it holds, as seen from the thing.</summary>
    Transform holdsOn;
    Vector3 place;
    /// <summary>Goes on once the hook has let go.</summary>
    externalControllerBehavior waits;
    float lastTimeHookActive, initialDistanceToTarget;
    bool beganOnGround;

    Vector3 Up => mainPlayerController.currentNormal;
    /// <summary>The middle of his body.</summary>
    Vector3 Middle => playerTransform is { } who ? who.Position + who.Up : Transform.Position;
    public Vector3 HookPoint => holdsOn != null ? holdsOn.ToWorldPoint(place) : grapplingHookTipTransform?.Position ?? Middle;
    float Distance => Vector3.Distance(Middle, HookPoint + offset);

    public override bool isBehaviorActive() => grapplingHookActive && attracted == null;

    protected override void OnPhysicsStep()
    {
        if (!grapplingHookActive) return;

        if (holdsOn == null || !holdsOn.SceneObject.ActiveInScene || !mainPlayerController.IsOnHisFeet || !mainPlayerController.canRagdollMove)
        {
            removeHook();
            return;
        }
        MoveTip();
        if (attracted != null)
        {
            if (!HookFlies) DrawThing();
        }
        else if (waits is not null)
        {
            // whoever carried him before may have been ended by something else
            if (mainPlayerController.currentExternalControllerBehavior != waits) removeHook();
            else Carry();
        }
    }

    public override void updateControllerBehavior()
    {
        if (grapplingHookActive && behaviorCurrentlyActive) Carry();
    }

    protected override void OnDisable()
    {
        removeHook();
        StopRoutine(ref throws);
        throwAnimationInProcess = false;
        base.OnDisable();
    }

    void Carry()
    {
        if (HookFlies) SetSpeed(mainRigidbody.Velocity - Up * (beganOnGround ? 0 : gravityForceDown * Time.FrameTime));
        else if (useSwingForcesActive) Swing();
        else Pull();
        if (grapplingHookActive) TellView();
    }

    /// <summary>Has him from now on, or lets the way that he is at wait.</summary>
    bool TakeHim()
    {
        var who = mainPlayerController;
        beganOnGround = who.playerOnGround;
        if (checkExternalControllerStatesToIgnore && who.currentExternalControllerBehavior is { } current && Listed(current) is { } known)
        {
            waits = current;
            Pause(current, known);
        }
        else
        {
            Qorvel_Utils.enableOrDisableFreeFloatingModeOnState(playerTransform.SceneObject, false);
            if (!Begin(hold with
            {
                Faces = rotatePlayerTowardTargetDirection && !who.fullBodyAwarenessActive, Movement = setAnimatorState ? hookStartActionID : hold.Movement,
                Leap = inputUseJumpOnSwing, Rise = Leap, Sink = LetGo, Hurry = Hurry, Brake = inputSetManualExtendActiveState,
            })) return false;
        }
        mainGravitySystem?.setCameraShakeCanBeUsedState(false);
        who.setIKBodyPausedState(true);
        if (avoidListOfExternalControllerStates) who.setAvoidListOfExternalControllerStatesActiveState(true, externalControllerToAvoidList);
        ShowTaken();
        return true;

        void Leap(bool pressed)
        {
            if (pressed) inputUseJumpOnSwing();
        }

        // on a rope he winds it up
        void Hurry(bool pressed)
        {
            inputIncreaseOrDecreaseMovementSpeed(pressed);
            inputSetManualPullActiveState(pressed);
        }

        void LetGo(bool pressed)
        {
            if (pressed) removeHook();
        }
    }

    otherExternalControllerInfo Listed(externalControllerBehavior way) => otherExternalControllerInfoList.Find(info => info.Name == way.behaviorName);

    /// <summary>Lets go now, whatever it does.</summary>
    public void removeHook()
    {
        if (!grapplingHookActive) return;

        if (attracted != null) LetThingGo();
        else if (waits is null) disableExternalControllerState();
        else GiveBack();
    }

    /// <summary>Something else needs him, or he himself.</summary>
    public override void disableExternalControllerState()
    {
        if (grapplingHookActive && attracted == null) GiveBack();
        else base.disableExternalControllerState();
    }

    void GiveBack()
    {
        var who = mainPlayerController;
        var speed = who.mainRigidbody.Velocity;
        grapplingHookActive = increaseSpeedActive = false;
        removeJoint();
        base.disableExternalControllerState();
        // he lets go with all the speed of his swing
        if (useSwingForcesActive && who.IsOnHisFeet && !who.IsHeld) who.momentum = speed.OnPlane(Up);

        mainGravitySystem?.setCameraShakeCanBeUsedState(true);
        who.setIKBodyPausedState(false);
        who.resetLastMoveInputOnJumpValue();
        if (avoidListOfExternalControllerStates) who.setAvoidListOfExternalControllerStatesActiveState(false, externalControllerToAvoidList);
        ShowGivenBack();
        ThrowOn();
        CallNames(hooked?.remoteEventNameListOnEnd);
        hooked = null;
        if (waits is { } way)
        {
            waits = null;
            if (way != null && who.currentExternalControllerBehavior == way)
            {
                way.checkResumeStateAfterExternalForceOrBehavior();
                if (Listed(way) is { useEventsOnExternalController: true } known) known.eventToResumeExternalController.Call();
            }
        }
        Tell(eventOnGrapplingHookDeactivate);
    }

    /// <summary>The first request after a throw only makes the next one count.</summary>
    public void removeGrapplingHook()
    {
        if (!grapplingHookActive) return;

        if (checkingToRemoveHookActive) removeHook();
        checkingToRemoveHookActive = true;
    }

    public void checkRemoveGrapplingHook()
    {
        if (!grapplingHookEnabled) return;

        removeGrapplingHook();
        StopChain();
    }

    public void inputRemoveGrapplingHook() => checkRemoveGrapplingHook();

    public void inputIncreaseOrDecreaseMovementSpeed(bool state)
    {
        if (!grapplingHookEnabled || !grapplingHookActive) return;

        increaseSpeedActive = state;
        ShowSpeed();
    }

    public void setGrapplingHookEnabledState(bool state)
    {
        grapplingHookEnabled = state;
        if (!state) removeHook();
    }

    public void setGrapplingHookTarget(Transform newTarget) => currentGrapplingHookTarget = newTarget;

    /// <summary>One that hangs in the air already goes on as it began.</summary>
    public void setUseSwingForcesActiveState(bool state)
    {
        if (!grapplingHookActive) useSwingForcesActive = state;
    }

    /// <summary>He is at this way to move now, which has to wait.</summary>
    public void checkExternalControllerBehaviorToPause(string behaviorName)
    {
        if (!grapplingHookActive || !checkExternalControllerStatesToIgnore
            || mainPlayerController.currentExternalControllerBehavior is not { } current || current.behaviorName != behaviorName
            || Listed(current) is not { } known) return;

        Pause(current, known);
    }

    static void Pause(externalControllerBehavior way, otherExternalControllerInfo known)
    {
        way.checkPauseStateDuringExternalForceOrBehavior();
        if (known.useEventsOnExternalController) known.eventToPauseExternalController.Call();
    }

    void Tell(EventList what)
    {
        if (useEventsOnGrapplingHook) what.Call();
    }

    /// <summary>Calls what the thing on the hook has to say to him.</summary>
    void CallNames(List<string> names)
    {
        if (hooked is not { useRemoteEventsOnStateChange: true } || mainRemoteEventSystem == null) return;

        foreach (string name in names) mainRemoteEventSystem.callRemoteEvent(name);
    }

    /// <summary>A way to move that waits while the hook carries somebody.</summary>
    public class otherExternalControllerInfo
    {
        public string Name = "";
        public bool useEventsOnExternalController;
        public EventList eventToPauseExternalController = new(), eventToResumeExternalController = new();
    }
}
