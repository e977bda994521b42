namespace Qorvel;

/// <remarks>The throw, and what it meets.</remarks>
public partial class grapplingHookSystem
{
    public float maxRaycastDistance = 100;
    public int layerToCheckSurfaces;

    /// <summary>Never out of his own eyes, where nothing of it would be seen.</summary>
    public bool useAnimationToThrowHook, useAnimationToThrowHookOnlyOnGround;
    public string throwHookAnimationName = "";
    /// <summary>Seconds until the hook has left his hand.</summary>
    public float throwHookAnimationDuration;
    /// <summary>He doesn't even begin if there is nothing to hold it.</summary>
    public bool checkIfSurfaceDetectedBeforeAnimation;

    /// <summary>Metres a second at which the hook flies, and nothing pulls until it is there; 0 for at once.</summary>
    public float hookSpeed;

    /// <summary>Goes along with what the hook holds on.</summary>
    public Transform grapplingHookTipTransform;
    public EventList<Transform> eventToSendNewGrapplingHookTipTransform = new();

    [RunTime] public Vector3 currentRaycastPosition, currentRaycastDirection;
    [RunTime] public bool throwAnimationInProcess;

    /// <summary>From his feet to where he throws from, when he doesn't aim himself.</summary>
    const float Shoulder = 1.3f;

    Routine throws;
    float arrivesAt;

    /// <summary>It hasn't reached what it will hold on.</summary>
    public bool HookFlies => grapplingHookActive && Time.Now < arrivesAt;

    bool MayThrow => grapplingHookEnabled && !throwAnimationInProcess && !grapplingHookActive && mainPlayerController is { canMove: true, CanBeHeld: true };

    public void inputThrowGrapplingHook()
    {
        if (!MayThrow) return;

        var who = mainPlayerController;
        bool shows = useAnimationToThrowHook && mainPlayerCamera?.isFirstPersonActive() != true && (!useAnimationToThrowHookOnlyOnGround || who.playerOnGround);
        if (!shows) checkThrowGrapplingHook();
        else if (!checkIfSurfaceDetectedBeforeAnimation || FindHold(out _)) StartRoutine(ref throws, Throw());
        else eventOnNothingInReach.Call();
    }

    public void inputThrowGrapplingHookIfTargetLocated()
    {
        if (!grapplingHookEnabled || currentGrapplingHookTarget == null) return;

        if (grapplingHookActive) checkRemoveGrapplingHook();
        else inputThrowGrapplingHook();
    }

    IEnumerator<Wait> Throw()
    {
        throwAnimationInProcess = true;
        mainPlayerController.playerCrossFadeInFixedTime(throwHookAnimationName);
        yield return Wait.Seconds(throwHookAnimationDuration);

        throwAnimationInProcess = false;
        if (!MayThrow) yield break;

        checkThrowGrapplingHook();
        // its key has been let go meanwhile
        checkingToRemoveHookActive = grapplingHookActive;
    }

    public void checkThrowGrapplingHook()
    {
        if (!MayThrow) return;

        if (FindHold(out var surface)) Hook(surface);
        else eventOnNothingInReach.Call();
    }

    /// <summary>What a throw would hold on now, if there is anything.</summary>
    public bool FindHold(out Hit surface)
    {
        calculateRaycastValues();
        return useSwingForcesActive ? FindAbove(out surface) : Meets(currentRaycastDirection, out surface);
    }

    bool Meets(Vector3 direction, out Hit surface) =>
        projectileSystem.Meets(currentRaycastPosition, direction, maxRaycastDistance, layerToCheckSurfaces, playerTransform?.SceneObject, out surface)
            && !surface.Collider.IsTrigger;

    /// <summary>From where he throws, and which way.</summary>
    public void calculateRaycastValues()
    {
        if (playerTransform is null) return;

        bool aims = mainPlayerCamera == null || mainPlayerCamera.isCameraTypeFree() || mainPlayerCamera.isPlayerAiming();
        var eyes = mainPlayerController.mainCameraTransform;
        (currentRaycastPosition, currentRaycastDirection) = aims && eyes != null ? (Specials.LookFrom(playerTransform.SceneObject, eyes), eyes.Forward)
            : (playerTransform.Position + playerTransform.Up * Shoulder, useSwingForcesActive ? playerTransform.Up : playerTransform.Forward);
        if (currentGrapplingHookTarget != null) currentRaycastDirection = (currentGrapplingHookTarget.Position - currentRaycastPosition).Normalized;
    }

    void Hook(in Hit surface)
    {
        Log.If(showDebugPrint, $"surface detected {surface.SceneObject.Name}");
        holdsOn = surface.Transform;
        place = surface.Transform.ToLocalPoint(surface.Point);
        offset = default;
        lastTimeHookActive = Time.Now;
        lastTimeObjectMoving = 0;
        arrives = false;
        checkingToRemoveHookActive = manualExtendActive = manualPullActive = automaticPullActive = false;
        arrivesAt = hookSpeed > 0 ? Time.Now + Distance / hookSpeed : 0;
        MoveTip();
        hooked = attractObjectsEnabled ? PartOf(surface.SceneObject) : null;
        if (hooked != null && hooked.useHookTargetPostionOffset) offset = hooked.hookTargetPositionOffset;

        grapplingHookActive = true;
        if (hooked is { attractPlayerEnabled: false } && hooked.setAttractObjectState(true)) TakeThing();
        else if (!TakeHim())
        {
            grapplingHookActive = false;
            return;
        }
        if (!grapplingHookActive) return;

        CallNames(hooked?.remoteEventNameListOnStart);
        initialDistanceToTarget = Distance;
        Tell(eventOnGrapplingHookActivate);
        eventWithDirectionOnHookActive.Call(currentRaycastDirection);
    }

    void MoveTip()
    {
        if (grapplingHookTipTransform == null)
        {
            SceneObject tip = new("Grappling Hook Tip Transform");
            Scenes.Current.Add(tip);
            grapplingHookTipTransform = tip.Transform;
            eventToSendNewGrapplingHookTipTransform.Call(grapplingHookTipTransform);
        }
        grapplingHookTipTransform.Position = HookPoint;
    }
}
