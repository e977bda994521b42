namespace Qorvel;

/// <summary>What a grappling hook does to the thing or character that it hits: it draws it to whoever threw it, or him to it.</summary>
public class objectToAttractWithGrapplingHook : Behaviour
{
    /// <summary>It can be drawn; else the hook pulls its thrower as anywhere.</summary>
    public bool attractObjectEnabled = true;
    /// <summary>The thrower comes to it, and not it to him.</summary>
    public bool attractPlayerEnabled;
    public Body mainRigidbody;
    /// <summary>Something of several bodies, all of which lose their weight and their speed together.</summary>
    public bool useRigidbodyList;
    public List<Body> rigidbodyList = [];
    /// <summary>It has no weight on its way.</summary>
    public bool enableGravityOnDeactivateAttract = true;

    /// <summary>Where it has come near, it is slow for so many seconds, and then goes on with a share of its speed.</summary>
    public bool useReducedVelocityOnDisableAttract;
    public float maxReducedSpeed, reducedSpeedDuration, newSpeedAfterReducedDurationMultiplier = 1;
    public bool useEventAfterReduceSpeed;
    public EventList eventAfterReduceSpeed = new();

    public bool ignoreApplySpeedOnHookStopOnPlayer, resetPlayerSpeedOnHookStop;
    /// <summary>It ends in his hands if it has come so near.</summary>
    public bool autoGrabObjectOnCloseDistance;
    public float minDistanceToAutoGrab;
    public bool activateInteractionActionWithObject;
    public float minDistanceToActivateInteractionActionWithObject;
    public SceneObject objectToActivate;
    /// <summary>From where the hook holds to where it leads.</summary>
    public bool useHookTargetPostionOffset;
    public Vector3 hookTargetPositionOffset;

    /// <summary>Instead of what the hook says.</summary>
    public bool useCustomForceAttractionValues;
    public float customMinDistanceToStopAttractObject = 5;
    public bool customAddUpForceForAttraction;
    public float customUpForceForAttraction, customAddUpForceForAttractionDuration;

    public bool useEventsOnAttractState;
    public EventList eventOnActivateAttract = new(), eventOnDeactivateAttract = new();
    /// <summary>Called on whoever threw the hook.</summary>
    public bool useRemoteEventsOnStateChange;
    public List<string> remoteEventNameListOnStart = [], remoteEventNameListOnEnd = [];

    [RunTime] public bool attractingObjectActive, reducedSpeedInProcess;

    /// <summary>It has come as near as it should, and wasn't just let go.</summary>
    bool attractionHookRemovedByDistance;
    Routine reduceSpeedCoroutine;
    Vector3 speed, spin;

    IEnumerable<Body> Bodies => useRigidbodyList ? rigidbodyList.Where(body => body != null) : mainRigidbody != null ? [mainRigidbody] : [];

    public Body getRigidbodyToAttract() => mainRigidbody;
    public void setAttractionHookRemovedByDistanceState(bool state) => attractionHookRemovedByDistance = state;

    // whatever drew it or slowed it down has lost it
    protected override void OnDisable()
    {
        if (attractingObjectActive) SetWeight(true);
        attractingObjectActive = false;
        Forget();
    }

    /// <returns>Whether it comes now.</returns>
    public bool setAttractObjectState(bool state)
    {
        if (!attractObjectEnabled || !state && !attractingObjectActive) return false;

        attractingObjectActive = state;
        if (state) Forget();
        SetWeight(!state);
        if (useEventsOnAttractState) (state ? eventOnActivateAttract : eventOnDeactivateAttract).Call();
        if (!state) checkToReduceSpeed();
        return state;
    }

    void SetWeight(bool state)
    {
        if (!enableGravityOnDeactivateAttract) return;

        foreach (var body in Bodies) body.UseGravity = state;
    }

    public void checkToReduceSpeed()
    {
        if (useReducedVelocityOnDisableAttract && SceneObject.ActiveInScene) StartRoutine(ref reduceSpeedCoroutine, Slow());
    }

    IEnumerator<Wait> Slow()
    {
        if (!attractionHookRemovedByDistance || mainRigidbody == null)
        {
            yield return Wait.Frame;
            TellSlowed();
            yield break;
        }

        reducedSpeedInProcess = true;
        (speed, spin) = (mainRigidbody.Velocity, mainRigidbody.AngularVelocity);
        for (float passed = 0; passed < reducedSpeedDuration; passed += Time.FrameTime)
        {
            foreach (var body in Bodies) (body.Velocity, body.AngularVelocity) = (speed.Normalized * maxReducedSpeed, spin * maxReducedSpeed);
            yield return Wait.Frame;
        }
        resumeSpeed();
        TellSlowed();
    }

    void TellSlowed()
    {
        attractionHookRemovedByDistance = reducedSpeedInProcess = false;
        if (useEventAfterReduceSpeed) eventAfterReduceSpeed.Call();
    }

    public void resumeSpeed()
    {
        foreach (var body in Bodies) body.Velocity = speed * newSpeedAfterReducedDurationMultiplier;
        if (!useRigidbodyList && mainRigidbody != null) mainRigidbody.AngularVelocity = spin * newSpeedAfterReducedDurationMultiplier;
        speed = spin = default;
    }

    public void stopCheckToReduceSpeed() => StopRoutine(ref reduceSpeedCoroutine);

    public void stopGrapplingHookAndResumeValues()
    {
        if (!reducedSpeedInProcess) return;

        stopCheckToReduceSpeed();
        resumeSpeed();
        TellSlowed();
    }

    public void stopGrapplingHookAndResumeValuesWithoutForce()
    {
        if (reducedSpeedInProcess) speed = spin = default;
        stopGrapplingHookAndResumeValues();
    }

    /// <summary>Somebody has it in his hands now, who moves it himself.</summary>
    public void stopGrapplingHookIfActiveOnGrabObject() => Forget();

    void Forget()
    {
        stopCheckToReduceSpeed();
        attractionHookRemovedByDistance = reducedSpeedInProcess = false;
        speed = spin = default;
    }
}
