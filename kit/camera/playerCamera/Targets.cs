namespace Qorvel;

/// <summary>Keeping a target in view: who starts and ends it, and what the camera does meanwhile.</summary>
public partial class playerCamera
{
    public bool lookAtTargetEnabled;
    public bool canActivateLookAtTargetEnabled = true;
    /// <summary>Stands where the camera does and looks at the target; made when it is missing.</summary>
    public Transform lookAtTargetTransform;
    /// <summary>How fast the view comes to the target, and how it stays there.</summary>
    public float lookAtTargetSpeed, lookCloserAtTargetSpeed = 3;
    public float lookAtTargetSpeed2_5dView = 5, lookAtTargetSpeedOthersLockedViews = 5;

    /// <summary>Whoever aims is helped for so many seconds.</summary>
    public bool useTimeToStopAimAssist;
    public float timeToStopAimAssist;
    public bool useTimeToStopAimAssistLockedCamera;
    public float timeToStopAimAssistLockedCamera;

    [RunTime] public bool lookingAtTarget;
    /// <summary>What is looked at: a character, where one aims at it, or one of its weak spots.</summary>
    [RunTime] public Transform targetToLook;
    /// <summary>Whom that belongs to.</summary>
    [RunTime] public Transform lastCharacterToLook;
    [RunTime] public Transform temporalObjectToLookAtTarget;
    /// <summary>Under a locked camera: a place, in place of a target.</summary>
    [RunTime] public bool lookingAtPoint;
    [RunTime] public Vector3 pointTargetPosition;
    [RunTime] public Vector3 lookTargetPosition;
    /// <summary>The player asked for it, not his weapon.</summary>
    [RunTime] public bool lookintAtTargetByInput;
    [RunTime] public float lastTimeAimAsisst;
    // under a locked camera: steps from one target to the next; asked for by hand; holds the cursor on one
    [RunTime] public bool searchingToTargetOnLockedCamera, activeLookAtTargetOnLockedCamera, lookingAtFixedTarget;
    // while the cursor of a locked camera gets the view back
    [RunTime] public bool activateIconWhenNotAiming, settingShowCameraCursorWhenNotAimingBackToActive;

    float originalLookAtTargetSpeed;
    Routine allowing;

    public override bool isPlayerLookingAtTarget() => lookingAtTarget;
    public override bool istargetToLookLocated() => targetToLook != null;
    public override Transform getCurrentTargetToLook() => targetToLook;
    public Transform getLastCharacterToLook() => lastCharacterToLook;
    public void setLastCharacterToLook(Transform newTarget) => lastCharacterToLook = newTarget;
    public void setTargetToLook(Transform newTarget) => targetToLook = newTarget;
    public void setLookAtTargetEnabledState(bool state) => lookAtTargetEnabled = state;
    public void setCanActivateLookAtTargetEnabledState(bool state) => canActivateLookAtTargetEnabled = state;
    public void setLookAtTargetSpeedValue(float newValue) => lookAtTargetSpeed = newValue;
    public void setOriginallookAtTargetSpeedValue() => lookAtTargetSpeed = originalLookAtTargetSpeed;
    public void setTemporalObjectToLookAtTarget(Transform newTarget) => temporalObjectToLookAtTarget = newTarget;

    /// <param name="objectToLook">Null to look for the best one.</param>
    public void setLookAtTargetState(bool state, Transform objectToLook)
    {
        if (!lookAtTargetEnabled) return;

        lastTimeAimAsisst = Time.Now;
        lookingAtTarget = state;
        if (state && isCameraTypeFree())
        {
            lookingAtPoint = false;
            if (objectToLook != null) Target(objectToLook);
            else if (!getClosestTargetToLook()) lookingAtTarget = false;
            if (!lookingAtTarget) Target(null);
        }
        else if (isCameraTypeFree()) StopSearching();
        else LockInView(state, objectToLook);
        if (!lookingAtTarget) lookintAtTargetByInput = false;
        ShowLock();
    }

    public void setLookAtTargetStateManual(bool state, Transform objectToLook)
    {
        setLookAtTargetState(state, objectToLook);
        lookintAtTargetByInput = state && lookingAtTarget;
    }

    public void setLookAtTargetStateInput(bool state)
    {
        if (state && searchingToTargetOnLockedCamera) LockOnNext();
        else setLookAtTargetStateManual(state, null);
    }

    /// <summary>Allows or forbids it for so many seconds, and lets go of the target then.</summary>
    public void setLookAtTargetEnabledStateDuration(bool currentState, float duration, bool nextState)
    {
        StartRoutine(ref allowing, Steps());

        IEnumerator<Wait> Steps()
        {
            lookAtTargetEnabled = currentState;
            yield return Wait.Seconds(duration);
            lookAtTargetEnabled = true;
            setLookAtTargetStateInput(false);
            lookAtTargetEnabled = nextState;
            if (nextState) setOriginallookAtTargetSpeedValue();
        }
    }

    public void lookAtTemporalObjectToLookAtTarget()
    {
        if (temporalObjectToLookAtTarget != null) setLookAtTargetStateManual(true, temporalObjectToLookAtTarget);
    }

    public void checkIfPlayerIsLookingAtDeadTarget(bool state)
    {
        if (GivesBackToCursor) GiveBackToCursor();
        else setLookAtTargetStateManual(state, null);
    }

    /// <summary>Looks where the target is now; without one the view is the player's own again.</summary>
    public void lookAtTarget()
    {
        if (targetToLook == null && !lookingAtPoint || dead || driving)
        {
            LetGo();
            return;
        }
        lookAtTargetTransform ??= Below(playerCameraTransform, "Target Look");
        var from = pivotCameraTransform.Position;
        if (lookingAtPoint) lookTargetPosition = pointTargetPosition;
        else
        {
            lookTargetPosition = targetToLook.Position;
            from += pivotCameraTransform.Right * currentState.camPositionOffset.X + pivotCameraTransform.Up * currentState.camPositionOffset.Y;
        }
        var way = (lookTargetPosition - from).Normalized;
        lookAtTargetTransform.SetPose(from, Quaternion.Look(way, playerCameraTransform.Up));
        navMeshCurrentLookPos = way;
        MoveIcon();
    }

    /// <summary>Also where starting and stopping is forbidden: nobody stays tied to what is gone.</summary>
    void LetGo()
    {
        lookingAtTarget = lookintAtTargetByInput = false;
        StopSearching();
        ShowLock();
    }

    void StopSearching() => searchingToTargetOnLockedCamera = lookingAtPoint = lookingAtFixedTarget = false;

    void Target(Transform target)
    {
        targetToLook = lastCharacterToLook = target;
        checkTargetToLookShader(target);
    }

    /// <summary>Before the view is turned in a frame.</summary>
    void KeepTarget()
    {
        if (!lookingAtTarget) return;

        if (!usedByAI && isCameraTypeFree() && targetToLook != null) checkChangeCurrentTargetToLook();
        lookAtTarget();
        if (!lookingAtTarget) return;

        if (!lookintAtTargetByInput)
        {
            if (useTimeToStopAimAssist && Time.Now > lastTimeAimAsisst + timeToStopAimAssist) LetGo();
        }
        // the player goes on aiming by himself
        else if (!isCameraTypeFree() && useTimeToStopAimAssistLockedCamera && targetToLook != null && playerAiming
            && Time.Now > lastTimeAimAsisst + timeToStopAimAssistLockedCamera) Target(null);
    }

    void SaveTargetSettings()
    {
        originalLookAtTargetSpeed = lookAtTargetSpeed;
        originalMaxDistanceToFindTarget = maxDistanceToFindTarget;
        originalLookAtBodyPartsOnCharacters = lookAtBodyPartsOnCharacters;
        originalUseLookTargetIconValue = useLookTargetIcon;
        (originalUsemaxDistanceToCameraCenterValue, originalMaxDistanceToCameraCenterValue) = (useMaxDistanceToCameraCenter, maxDistanceToCameraCenter);
    }
}
