/*
 * Moves and turns the camera's holder by sine waves taken from the current entry of bobStatesList,
 * and plays shakes through one entry kept for them. setState chooses the entry and OnFrame eases
 * the transform towards its wave, or back to rest when Plays says no. Shake fills the shake entry,
 * and the routines ShakeFor and Fade end or weaken it; until then externalShakingActive makes
 * setState refuse ordinary movements. Afterwards stopExternalShake clears that flag and asks the
 * controller for a movement again. Jump tilts run as a routine of their own, which takes over the
 * rotation while headBobPaused is set.
 */
namespace Qorvel;

/// <summary>The camera's bob while walking, running and resting, and its shakes.</summary>
/// <remarks>It moves only its own object, which holds the camera, on top of whatever the rig does.</remarks>
public class headBob : Behaviour
{
    public enum bobTransformType { onlyPosition, onlyRotation, both, none }
    public enum viewTypes { firstPerson, thirdPerson, both }

    public playerController playerControllerManager;
    public bool headBobEnabled;
    /// <summary>As the rig says; shakes then also move the camera, not only turn it.</summary>
    public bool firstPersonMode;
    public bool externalShakeEnabled;
    /// <summary>At the beginning the state to start in.</summary>
    public string currentState = "";
    /// <summary>The state that shakes take over.</summary>
    public string externalForceStateName = "External Force";
    public bool useDynamicIdle;
    public string staticIdleName = "Static Idle", dynamicIdleName = "Dynamic Idle";
    public string jumpStartStateName = "Jump Start", jumpEndStateName = "Jump End";
    /// <summary>Seconds without camera movement.</summary>
    public float timeToActiveDynamicIdle;
    public bool shakeCameraInLockedMode;
    public List<bobStates> bobStatesList = [];
    public List<externalShakeInfoListElement> externalShakeInfoList = [];

    /// <summary>How fast the camera comes back to rest, in shares a second.</summary>
    public float resetSpeed = 5;
    // degrees, and how many times a second that movement could be made
    public Vector3 jumpStartMaxIncrease;
    public float jumpStartSpeed = 4;
    public Vector3 jumpEndMaxDecrease;
    public float jumpEndSpeed = 8, jumpResetSpeed = 3;

    [RunTime] public bool headBobCanBeUsed = true;
    [RunTime] public bool externalShakingActive;
    /// <summary>The tilt of a jump turns the camera.</summary>
    [RunTime] public bool headBobPaused;
    /// <summary>
    /// Once a state is set this is the list's own entry, so what a shake writes here lands in the
    /// list. Before that it is an empty state with amounts of zero, which keeps the camera at rest.
    /// </summary>
    [RunTime] public bobStates playerBobState = new();
    [RunTime] public bool damageShakeActive;
    [RunTime] public bool firstPersonActive, cameraTypeFree = true, dead;
    [RunTime] public bool useShakeEvent;
    [RunTime] public EventList currentEventAtStart, currentEventAtEnd;

    /// <summary>
    /// What currentState held at the start; OnFrame asks for it until a state is accepted.
    /// </summary>
    string defaultState;
    /// <summary>
    /// canBePlayed stays true once the first second is over. pausedForAWhile belongs to
    /// pauseHeadBodWithDelay and holds back both the bob and the jump tilts.
    /// </summary>
    bool canBePlayed, pausedForAWhile;
    /// <summary>
    /// In game time; Plays says no until then. stopBobTransform sets it 2 / resetSpeed seconds
    /// ahead, 0.4 at a speed of 5, and at most 2 seconds, because the speed counts as at least 1.
    /// </summary>
    float restsUntil;
    /// <summary>
    /// repeats counts how often the present shake has been played again. shakes is the number of
    /// the newest shake, by which an older one notices that it has been overtaken.
    /// </summary>
    int repeats, shakes;
    Routine tilt, shaking, fading, pause;

    protected override void OnStart()
    {
        if (!headBobEnabled) return;

        // a shake must never write into a movement
        if (bobStatesList.Find(s => s.Name == externalForceStateName) is null)
            bobStatesList.Add(new() { Name = externalForceStateName, enableBobIn = viewTypes.both });
        (defaultState, currentState) = (currentState, "");
        // A list set on this object goes before the scene's.
        if (externalShakeInfoList.Count == 0 && Qorvel_Utils.Manager<externalShakeListManager>() is { } known)
            externalShakeInfoList = known.externalShakeInfoList;
    }

    protected override void OnFrame()
    {
        if (!headBobEnabled) return;

        // nobody has asked for a movement yet
        if (currentState == "" && defaultState != "") setState(defaultState);

        // Real time is used only where the state asks for it and the game's clock runs at another
        // speed, so that the bob keeps its pace in slow motion.
        var state = playerBobState;
        bool real = state.useUnscaledTime && Time.Scale != 1, plays = Plays(state);
        float now = real ? Time.RealNow : Time.Now, seconds = real ? Time.RealFrameTime : Time.FrameTime;
        bool moves = plays && state.bobTransformStyle is bobTransformType.onlyPosition or bobTransformType.both;
        bool turns = plays && state.bobTransformStyle is bobTransformType.onlyRotation or bobTransformType.both;
        // whatever doesn't play brings the camera back to rest
        Transform.LocalPosition = Vector3.Lerp(Transform.LocalPosition, moves ? Swing(state.posAmount, state.posSpeed) : Vector3.Zero,
            Maths.Approach(moves ? state.posSmooth : resetSpeed, seconds));
        // While a jump tilts the camera its routine writes the rotation, and easing it here as
        // well would pull against that.
        if (!headBobPaused)
            Transform.LocalRotation = Quaternion.Lerp(Transform.LocalRotation, turns ? Quaternion.Euler(Swing(state.eulAmount, state.eulSpeed))
                : Quaternion.Identity, Maths.Approach(turns ? state.eulSmooth : resetSpeed, seconds));

        // Each axis has its own wave on the running clock: with an amount of 0.1 and a speed of 2,
        // X reaches 0.1 when 2 * now is a quarter turn, about 1.57. Z uses the cosine, so at equal
        // speeds it is a quarter turn ahead of the others.
        Vector3 Swing(Vector3 amount, Vector3 speed) => amount * new Vector3(MathF.Sin(now * speed.X), MathF.Sin(now * speed.Y), MathF.Cos(now * speed.Z));
    }

    /// <summary>Walking, running and the like; not while a shake plays, nor in the first second of the game.</summary>
    public void setState(string stateName)
    {
        if (!headBobEnabled || !(canBePlayed |= Time.Now > 1)) return;

        bool isShake = stateName == externalForceStateName, isIdle = useDynamicIdle && stateName == dynamicIdleName && !damageShakeActive;
        // A shake may always take over, even from another shake. A movement is refused while one
        // plays, or when it is already current, except for the dynamic idle.
        if (!isShake && (externalShakingActive || stateName == currentState && !isIdle)) return;

        // Of equal names the last entry wins. An unknown name leaves the old state in place, but a
        // jump's name still starts its tilt below.
        if (bobStatesList.FindLast(s => s.Name == stateName) is { } found)
        {
            foreach (var state in bobStatesList) state.isCurrentState = state == found;
            (playerBobState, currentState) = (found, stateName);
        }
        if (!firstPersonMode || pausedForAWhile) return;

        if (stateName == jumpStartStateName) StartRoutine(ref tilt, JumpStarts());
        else if (stateName == jumpEndStateName && firstPersonActive && !dead) StartRoutine(ref tilt, JumpEnds());
    }

    public void setDefaultState()
    {
        setState(defaultState);
        playerControllerManager?.resetHeadBodState();
    }

    public void playOrPauseHeadBob(bool state) => headBobCanBeUsed = state;
    public void setFirstOrThirdMode(bool state) => firstPersonMode = state;
    public void setFirstPersonViewActiveState(bool state) => firstPersonActive = state;
    public void setCameraTypeFreeState(bool state) => cameraTypeFree = state;
    public bool isExternalShakingActive() => externalShakingActive;
    public bool cameraLockedAllowsShake() => cameraTypeFree || shakeCameraInLockedMode;

    public void setFirstOrThirdHeadBobView(bool state)
    {
        if (!headBobEnabled) return;

        firstPersonMode = state;
        if (!state) stopBobTransform();
    }

    /// <param name="state">True at death.</param>
    public void playerAliveOrDead(bool state)
    {
        if (!headBobEnabled) return;

        (dead, headBobCanBeUsed) = (state, !state);
        // The bob is already off through headBobCanBeUsed; this only chooses the state, and is
        // refused if a shake is still playing.
        if (state) setState(staticIdleName);
    }

    public void stopAllHeadbobMovements()
    {
        if (!headBobEnabled) return;

        StopRoutine(ref tilt);
        StopRoutine(ref shaking);
        StopRoutine(ref fading);
        // The stopped routines can no longer clear these flags themselves. externalShakingActive
        // also has to be false before setState below, which would otherwise refuse the idle.
        externalShakingActive = damageShakeActive = pausedForAWhile = headBobPaused = false;
        stopBobTransform();
        setState(staticIdleName);
    }

    /// <summary>Keeps the camera still for so many seconds.</summary>
    public void pauseHeadBodWithDelay(float delayAmount)
    {
        if (!headBobEnabled) return;

        // Goes first because it clears pausedForAWhile, which Steps then sets. An object that
        // isn't active in the scene is stopped too, but gets no pause.
        stopAllHeadbobMovements();
        StopRoutine(ref pause);
        if (SceneObject.ActiveInScene) pause = StartRoutine(Steps());

        IEnumerator<Wait> Steps()
        {
            pausedForAWhile = true;
            yield return Wait.Seconds(delayAmount);
            pausedForAWhile = false;
        }
    }

    /// <summary>Brings the camera to rest; then the movement goes on.</summary>
    public void stopBobTransform() => restsUntil = Time.Now + 2 / MathF.Max(resetSpeed, 1);

    /// <summary>Plays a shake of this character's list, weaker or stronger.</summary>
    public void setExternalShakeStateByName(string shakeName, float multiplier)
    {
        if (!headBobEnabled || playerControllerManager is { driving: true }) return;

        if (externalShakeInfoList.FindLast(s => s.name == shakeName) is not { } found)
        {
            Log.Warning($"WARNING: the shake type called {shakeName} wasn't found, make sure the name exist in the external shake list manager and it is "
                + "assigned in the head bod manager");
            return;
        }
        // With sameValueBothViews, first person takes the third person values, and the third
        // person switch decides whether anything plays.
        bool asFirstPerson = firstPersonMode && !found.sameValueBothViews;
        if (!(asFirstPerson ? found.useDamageShakeInFirstPerson : found.useDamageShakeInThirdPerson)) return;

        // Times returns a scaled copy, so the shake in the list keeps its own strength for the
        // next request.
        setExternalShakeState((asFirstPerson ? found.firstPersonDamageShake : found.thirdPersonDamageShake).Times(multiplier));
        // Stays false if shakes are switched off and Shake did nothing.
        damageShakeActive = externalShakingActive;
    }

    public void setExternalShakeStateByIndex(int index, bool isFirstPerson)
    {
        if (index >= 0 && index < externalShakeInfoList.Count)
            setExternalShakeState(isFirstPerson ? externalShakeInfoList[index].firstPersonDamageShake : externalShakeInfoList[index].thirdPersonDamageShake);
    }

    public void setExternalShakeState(externalShakeInfo shakeInfo)
    {
        // A new request counts its repeats from zero. ShakeFor calls Shake directly for a repeat,
        // so that the count goes on.
        repeats = 0;
        Shake(shakeInfo);
    }

    /// <summary>The kick of a weapon in the hands.</summary>
    public void setShotShakeState(IKWeaponSystem.weaponShotShakeInfo shotShakeInfo) => setExternalShakeState(new()
    {
        shakePosition = shotShakeInfo.shakePosition, shakePositionSpeed = new(shotShakeInfo.shotForce), shakePositionSmooth = shotShakeInfo.shakeSmooth,
        shakeRotation = shotShakeInfo.shakeRotation, shakeRotationSpeed = new(shotShakeInfo.shotForce), shakeRotationSmooth = shotShakeInfo.shakeSmooth,
        shakeDuration = shotShakeInfo.shakeDuration,
    });

    /// <summary>The controller then says anew how the character moves.</summary>
    public void stopExternalShake()
    {
        if (!headBobEnabled) return;

        if (externalShakingActive) playerControllerManager?.setLastTimeMoved();
        // Cleared before the controller is asked below, since setState refuses movements while a
        // shake is active.
        externalShakingActive = damageShakeActive = false;
        if (currentState == externalForceStateName)
        {
            // without a new movement it would otherwise go on for ever
            playerBobState.posAmount = playerBobState.eulAmount = Vector3.Zero;
            playerBobState.bobTransformStyle = bobTransformType.none;
        }
        playerControllerManager?.resetHeadBodState();
    }

    public void setCurrentExternalCameraShakeSystemEvents(EventList eventAtStart, EventList eventAtEnd)
    {
        (currentEventAtStart, currentEventAtEnd) = (eventAtStart, eventAtEnd);
        useShakeEvent = true;
    }

    /// <summary>
    /// Leaves the two event lists as they are; Shake ignores them while this is false.
    /// </summary>
    public void disableUseShakeEventState() => useShakeEvent = false;
    public void updateExternalShakeInfoList(List<externalShakeInfoListElement> newExternalShakeInfoList) => externalShakeInfoList = newExternalShakeInfoList;

    /// <summary>
    /// A state for both views plays on during a jump's tilt, while one for a single view waits
    /// until it is over. First person needs both firstPersonActive and firstPersonMode.
    /// </summary>
    bool Plays(bobStates state) => headBobCanBeUsed && !pausedForAWhile && Time.Now >= restsUntil && cameraLockedAllowsShake() && state.enableBobIn switch
    {
        viewTypes.both => true,
        viewTypes.thirdPerson => !firstPersonActive && !headBobPaused,
        _ => firstPersonActive && firstPersonMode && !headBobPaused,
    };

    void Shake(externalShakeInfo info)
    {
        if (!headBobEnabled || !externalShakeEnabled) return;

        bool tells = useShakeEvent;
        // Kept now, because the start event may put other events in its place.
        var atEnd = currentEventAtEnd;
        int number = ++shakes;
        // what happens at the start may begin a shake of its own, which then counts
        useShakeEvent = false;
        if (tells) currentEventAtStart?.Call();
        // If this was shake 4 and its start event began shake 5, the newer one is already playing,
        // and going on would overwrite it.
        if (number != shakes) return;

        setState(externalForceStateName);
        // setState refuses in the first second of the game. Without this test the shake's values
        // would then be written into whatever state is current.
        if (currentState == externalForceStateName)
        {
            var state = playerBobState;
            state.eulAmount = info.shakeRotation;
            state.eulSpeed = info.shakeRotationSpeed;
            state.eulSmooth = info.shakeRotationSmooth;
            (state.posAmount, state.posSpeed, state.posSmooth) = firstPersonMode
                ? (info.shakePosition, info.shakePositionSpeed, info.shakePositionSmooth) : default;
            state.bobTransformStyle = firstPersonMode ? bobTransformType.both : bobTransformType.onlyRotation;
        }
        externalShakingActive = true;
        // Ends a rest begun by stopBobTransform, which would otherwise hide the shake.
        restsUntil = 0;
        // A fade left from the last shake would go on writing that shake's amounts into this one.
        StopRoutine(ref fading);
        StartRoutine(ref shaking, ShakeFor(info, tells ? atEnd : null));
        if (info.decreaseShakeInTime) StartRoutine(ref fading, Fade(info));
    }

    IEnumerator<Wait> ShakeFor(externalShakeInfo info, EventList atEnd)
    {
        int number = shakes;
        var atStart = currentEventAtStart;
        // The delay only lengthens the shake, which is already moving the camera: a delay of 0.5
        // and a duration of 2 give 2.5 seconds of it.
        yield return Wait.Seconds(info.externalShakeDelay + info.shakeDuration);
        atEnd?.Call();
        // The end event may have begun a new shake, and stopping here would cut that one short.
        if (number != shakes) yield break;

        StopRoutine(ref fading);
        stopExternalShake();
        // With numberOfRepeats at 2 the shake is seen three times: repeats goes from 0 to 1 to 2,
        // and the third run ends here.
        if (!info.repeatShake || repeats >= info.numberOfRepeats) yield break;

        repeats++;
        yield return Wait.Seconds(info.delayBetweenRepeats);
        // Shake used up the events when it began, so a repeat has to be given them again. Both
        // were kept in this routine, since other requests may have replaced the fields meanwhile.
        if (atEnd is not null) setCurrentExternalCameraShakeSystemEvents(atStart, atEnd);
        // this very routine makes room for the next one
        shaking = null;
        Shake(info);
    }

    /// <summary>Less and less movement, until nothing is left.</summary>
    IEnumerator<Wait> Fade(externalShakeInfo info)
    {
        if (info.useDelayBeforeStartDecrease) yield return Wait.Seconds(info.delayBeforeStartDecrease);
        // Falls from 1 to 0 in 1 / decreaseShakeSpeed seconds, so a speed of 0.5 takes 2. It also
        // ends as soon as another state takes over, so as not to write into a movement.
        for (float left = 1; left > 0 && currentState == externalForceStateName; left -= Time.FrameTime * info.decreaseShakeSpeed)
        {
            playerBobState.eulAmount = info.shakeRotation * left;
            if (firstPersonMode) playerBobState.posAmount = info.shakePosition * left;
            yield return Wait.Frame;
        }
        // While repeats remain, the end is left to ShakeFor, which counts them. When this stops
        // the shake early, the end event still comes only after ShakeFor's full wait.
        if (!info.repeatShake || repeats >= info.numberOfRepeats) stopExternalShake();
    }

    IEnumerator<Wait> JumpStarts()
    {
        // Takes the rotation away from OnFrame until the tilt is done. At a speed of 4 that is a
        // quarter of a second; the speed has to be above 0 for share to reach 1. The way back is
        // left to OnFrame.
        headBobPaused = true;
        var from = Transform.LocalRotation;
        var to = Quaternion.Euler(Transform.LocalAngles - jumpStartMaxIncrease);
        for (float share = 0; share < 1;)
        {
            share += Time.FrameTime * jumpStartSpeed;
            Transform.LocalRotation = Quaternion.Blend(from, to, share);
            yield return Wait.Frame;
        }
        headBobPaused = false;
    }

    IEnumerator<Wait> JumpEnds()
    {
        headBobPaused = true;
        // Both are read once, before the first step, so that the tilt is measured from where the
        // camera was at landing and doesn't grow with its own movement.
        Quaternion from = Transform.LocalRotation, low = Quaternion.Euler(Transform.LocalAngles + jumpEndMaxDecrease);
        for (float share = 0; share < 1;)
        {
            share += Time.FrameTime * jumpEndSpeed;
            Transform.LocalRotation = Quaternion.Blend(from, low, share);
            yield return Wait.Frame;
        }
        // Unlike the jump's start, this leads back to rest itself, at its own speed: with 8 down
        // and 3 back the whole takes about 0.125 + 0.333 seconds.
        for (float share = 0; share < 1;)
        {
            share += Time.FrameTime * jumpResetSpeed;
            Transform.LocalRotation = Quaternion.Blend(low, Quaternion.Identity, share);
            yield return Wait.Frame;
        }
        headBobPaused = false;
    }

    /// <summary>How the camera moves in one situation. Amounts in metres and degrees, speeds in radians a second.</summary>
    public class bobStates
    {
        public string Name = "";
        public bobTransformType bobTransformStyle;
        /// <summary>
        /// An entry that leaves this and bobTransformStyle unset has the first value of each: first
        /// person, and position only.
        /// </summary>
        public viewTypes enableBobIn;
        public Vector3 posAmount, posSpeed;
        /// <summary>How fast the camera follows the movement, in shares a second.</summary>
        public float posSmooth;
        /// <summary>
        /// Turned into a rotation from angles in degrees. For the shake entry, Shake overwrites
        /// these and Fade lowers the amount frame by frame.
        /// </summary>
        public Vector3 eulAmount, eulSpeed;
        public float eulSmooth;
        [RunTime] public bool isCurrentState;
        public bool useUnscaledTime;
    }
}
