/*
 * Turns the press and the release of the throw button into an immediate throw, a call back, or a
 * tour of several targets. setPressDownOrUpOnThrowObject makes that choice: Raise starts a
 * coroutine that queues what the view meets in locatedEnemies, and LetGo takes the first of them
 * as objectToFollow before it throws. The queue shrinks with the visits, while
 * temporalLocatedEnemies keeps what has been marked on screen, so that the icons can be removed.
 * locateObjectstToTrackOnHoldEnabled stays true through the hold and the tour. What the hold
 * changes about the character is guarded by flags, so that it is undone once and only if it was
 * done.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>
/// The button is held: the arm is raised, and whomever the view meets is chosen. Once it is let go, the weapon visits
/// them one after the other.
/// </summary>
public partial class meleeCombatThrowReturnWeaponSystem
{
    /// <summary>Shorter presses throw at once.</summary>
    const float Held = .5f;

    // whatever the weapon itself says
    public bool useHoldToThrowObjectOnAllWeaponsOn2_5dEnabled = true, useHoldToThrowObjectOnAllWeaponsOn3dLockedViewEnabled = true;

    public string actionActiveAnimatorName = "Action Active", holdThrowMeleeWeaponAnimatorName = "Action ID";
    /// <summary>0 for no pose.</summary>
    public int holdThrowMeleeWeaponAnimatorID;
    public bool useStrafeOnHoldThrowWeapon;
    public bool setNewCameraStateOnThirdPerson;
    public string newCameraStateOnThirdPerson = "";
    public bool returnToPreviuosViewOnEnd = true;

    public string locatedEnemyIconName = "Melee Located Enemy Icon";
    public bool useSoundOnTargetLocatedOnHoldThrowWeapon;
    public Sound soundOnTargetLocatedOnHoldThrowWeapon;
    public AudioElement onTargetLocatedOnHoldThrowWeaponAudioElement = new();
    public bool pauseDamageReactionDuringWeaponHoldEnabled;
    public bool useEventsOnHoldThrowWeapon;
    public EventList eventOnStartHoldThrowWeapon = new(), eventOnEndHoldThrowWeapon = new();
    public bool useEventOnTargetLocatedOnHoldThrowWeapon;
    public EventList eventOnTargetLocatedOnHoldThrowWeapon = new();
    public float headTrackBodyWeightOnAim = 1;
    public string customAimReticleName = "Reticle 1";

    [RunTime] public List<Transform> locatedEnemies = [], temporalLocatedEnemies = [];
    [RunTime] public Transform currentObjectToFollowFromHoldThrowWeapon;
    [RunTime] public bool checkBodyAimStateActive, strafeStateOnHoldWeaponActive, previousStrafeState, damageReactionStateChanged;
    /// <summary>The button is held, or what was chosen meanwhile is still to be visited.</summary>
    [RunTime] public bool locateObjectstToTrackOnHoldEnabled;
    [RunTime] public bool targetListToTrackActive, settingNextTargetFromListToTrack;
    /// <summary>
    /// Empty while nothing is saved. Raise saves only into an empty value, so pressing again can't
    /// replace the real previous state with the aiming one.
    /// </summary>
    [RunTime] public string previousCameraState = "";
    /// <summary>
    /// Both LetGo and the search measure Held from here, so a press too short for a tour marks
    /// nobody either.
    /// </summary>
    [RunTime] public float lastTimeThrowObjectInputPressed;
    [RunTime] public Hit locateTargetHit;
    [RunTime] public SceneObject currentObjectOnUpdateTargets, previousObjectOnUpdateTargets;

    Routine locateTargetsCoroutine;
    /// <summary>What the press has changed about the character has to be taken back.</summary>
    bool posing, pressed;

    /// <summary>
    /// Without a controller the game counts as 3d, and without a camera the view counts as free.
    /// </summary>
    bool InSpace => mainPlayerController?.isPlayerMovingOn3dWorld() ?? true;
    bool HasFreeView => InSpace && (mainPlayerCamera?.isCameraTypeFree() ?? true);

    public void inputPressDownThrowObject() => setPressDownOrUpOnThrowObject(true);
    public void inputPressUpThrowObject() => setPressDownOrUpOnThrowObject(false);

    public void setPressDownOrUpOnThrowObject(bool state)
    {
        // A press that isn't allowed is forgotten, so its release can't throw later. The release
        // still cancels a raised arm, but leaves a weapon that is already out alone.
        if (!MayUse)
        {
            pressed = false;
            if (!state && !objectThrown) cancelHoldToThrowMeleeWeapon();
            return;
        }

        bool own = currentMeleeWeapon.holdToThrowObjectEnabled;
        // The weapon has no hold of its own, but the settings here impose one: in 3d only while
        // the view is locked, in 2.5d with any camera. In 3d with a free camera this is false, and
        // the press throws at once.
        bool forced = !own && (InSpace ? useHoldToThrowObjectOnAllWeaponsOn3dLockedViewEnabled && !HasFreeView : useHoldToThrowObjectOnAllWeaponsOn2_5dEnabled);
        if (state && !own && !forced) inputThrowOrReturnObject();
        else if (objectThrown) CallBack();
        else if (state) Raise(forced);
        // the press may have called it back
        else if (pressed) LetGo();
        // Raise is what sets pressed, so a press that threw or called back doesn't set it. A
        // release clears it.
        pressed = state && pressed;
    }

    void CallBack()
    {
        // The return may be refused, for example too early in the flight. The tour ends here all
        // the same: with targetListToTrackActive off, Arrive lets the weapon stick or fall instead
        // of sending it on.
        inputThrowOrReturnObject();
        ForgetTargets();
        LowerArm();
    }

    void Raise(bool forced)
    {
        (lastTimeThrowObjectInputPressed, pressed) = (Time.Now, true);
        locateObjectstToTrackOnHoldEnabled = forced || currentMeleeWeapon.locateObjectstToTrackOnHoldEnabled;
        // A weapon that can be held but doesn't search gets no pose and no pauses. Only the time
        // and pressed are set, and LetGo throws it plainly however long the press was.
        if (!locateObjectstToTrackOnHoldEnabled) return;

        StartRoutine(ref locateTargetsCoroutine, updateLocateTargetsCoroutine());
        Pose(true);
        // The old mode is saved only while none is held. A second save would store the strafing
        // switched on here as the mode to go back to.
        if (useStrafeOnHoldThrowWeapon && !strafeStateOnHoldWeaponActive && mainPlayerController is { } legs)
        {
            (previousStrafeState, strafeStateOnHoldWeaponActive) = (legs.strafeModeActive, true);
            legs.activateOrDeactivateStrafeMode(true);
        }
        if (setNewCameraStateOnThirdPerson && previousCameraState == "" && mainPlayerCamera is { } view && !view.isFirstPersonActive())
        {
            previousCameraState = view.getCurrentStateName();
            view.setCameraStateOnlyOnThirdPerson(newCameraStateOnThirdPerson);
        }
        checkEventsOnHoldThrowWeapon(true);
        // posing is what allows disableStatesFromHoldThrowWeapon to lift these pauses, so it has
        // to be set along with them.
        Attacks.meleeAttackInputPaused = Attacks.blockInputPaused = posing = true;
        if (!HasFreeView) checkBodyAimState(true);
        setDamageReactionPausedState(true);
    }

    void LetGo()
    {
        // VisitNext stands last because it takes a target out of the queue. With two targets, a
        // release after .8 seconds follows the first and leaves one queued; a release after .3
        // seconds doesn't touch the queue, and the else branch empties it.
        if (Time.Now - lastTimeThrowObjectInputPressed >= Held && locateObjectstToTrackOnHoldEnabled && VisitNext())
        {
            targetListToTrackActive = true;
            checkEventsOnHoldThrowWeapon(false);
        }
        else
        {
            locateObjectstToTrackOnHoldEnabled = false;
            removeLocatedEnemiesIcons();
        }
        LowerArm();
        // The target is chosen and the arm lowered before this call. If objectThrown is still
        // false afterwards, no throw has begun, and the tour must be cancelled or its icons and
        // flags would stay.
        inputThrowOrReturnObject();
        // too little stamina, or the feet off the ground
        if (!objectThrown && targetListToTrackActive) cancelHoldToThrowMeleeWeapon();
    }

    /// <returns>Whether one of the chosen is left.</returns>
    bool VisitNext()
    {
        // Targets that have vanished since they were chosen are dropped before counting, so a
        // queue of nothing but those ends the tour.
        locatedEnemies.RemoveAll(static target => target == null);
        if (locatedEnemies.Count == 0) return false;

        // Kept apart from objectToFollow, which may be only a point on the target:
        // VisitNextOrReturn needs the target itself to remove its icon.
        currentObjectToFollowFromHoldThrowWeapon = locatedEnemies[0];
        locatedEnemies.RemoveAt(0);
        objectToFollow = applyDamage.getPlaceToShoot(currentObjectToFollowFromHoldThrowWeapon.SceneObject) ?? currentObjectToFollowFromHoldThrowWeapon;
        return objectToFollowFound = true;
    }

    void ForgetTargets()
    {
        // Used when the tour is broken off and at the start of the return. It empties the queue
        // too, through removeLocatedEnemiesIcons.
        locateObjectstToTrackOnHoldEnabled = targetListToTrackActive = settingNextTargetFromListToTrack = objectToFollowFound = false;
        objectToFollow = null;
        removeLocatedEnemiesIcons();
    }

    /// <summary>
    /// Can be called with nothing raised, since each of these steps checks for itself whether there
    /// is something to undo.
    /// </summary>
    void LowerArm()
    {
        disableStatesFromHoldThrowWeapon();
        stopUpdateLocateTargetsCoroutine();
        setDamageReactionPausedState(false);
    }

    IEnumerator<Wait> updateLocateTargetsCoroutine()
    {
        // Otherwise an object still in view from the last hold would count as already handled and
        // not be chosen again.
        previousObjectOnUpdateTargets = null;
        while (true)
        {
            yield return Wait.PhysicsStep;
            if (currentMeleeWeapon == null) yield break;
            if (Time.Now < lastTimeThrowObjectInputPressed + Held) continue;

            Sees(Eyes.Position, Eyes.Forward, out locateTargetHit, currentMeleeWeapon.maxRaycastDistanceToLocateObjectToTrack,
                currentMeleeWeapon.layerToLocateObjectsToTrack);
            currentObjectOnUpdateTargets = locateTargetHit.SceneObject;
            // Work is done only when the view moves to something else. Looking away and back
            // brings the same object to Choose again, which turns duplicates down.
            if (currentObjectOnUpdateTargets == previousObjectOnUpdateTargets) continue;

            previousObjectOnUpdateTargets = currentObjectOnUpdateTargets;
            if (currentObjectOnUpdateTargets != null) Choose(currentObjectOnUpdateTargets);
        }
    }

    void Choose(SceneObject seen)
    {
        // A character or vehicle is taken as a whole. Anything else qualifies only with a
        // meleeAttackSurfaceInfo, so a plain wall gives null and is ignored.
        var target = applyDamage.getCharacterOrVehicle(seen) ?? (seen.Get<meleeAttackSurfaceInfo>() is null ? null : seen);
        if (target == null || target == Self.SceneObject || locatedEnemies.Contains(target.Transform)) return;

        Log.If(showDebugPrint, $"new object detected {target.Name}");
        locatedEnemies.Add(target.Transform);
        temporalLocatedEnemies.Add(target.Transform);
        Qorvel_Utils.addElementToPlayerScreenObjectivesManager(Self.SceneObject, target, locatedEnemyIconName);
        if (useSoundOnTargetLocatedOnHoldThrowWeapon) playSound(onTargetLocatedOnHoldThrowWeaponAudioElement);
        if (useEventOnTargetLocatedOnHoldThrowWeapon) eventOnTargetLocatedOnHoldThrowWeapon.Call();
    }

    public void stopUpdateLocateTargetsCoroutine()
    {
        StopRoutine(ref locateTargetsCoroutine);
        checkBodyAimState(false);
    }

    public void removeLocatedEnemiesIcons()
    {
        Log.If(showDebugPrint, "remove located enemies icons");
        // The list is handed over as a copy because it is cleared right after. Clearing
        // locatedEnemies as well means that this also ends the visits still to come.
        Qorvel_Utils.removeElementListToPlayerScreenObjectivesManager(Self.SceneObject, [.. temporalLocatedEnemies]);
        temporalLocatedEnemies.Clear();
        locatedEnemies.Clear();
    }

    public void checkBodyAimState(bool state)
    {
        if (mainHeadTrack == null || checkBodyAimStateActive == state) return;

        checkBodyAimStateActive = state;
        mainHeadTrack.AimWithBody(state, headTrackBodyWeightOnAim, customAimReticleName);
    }

    public void disableStatesFromHoldThrowWeapon()
    {
        if (!posing) return;

        posing = false;
        Pose(false);
        // Goes back to the mode from before the hold, which may itself have been strafing.
        if (strafeStateOnHoldWeaponActive) mainPlayerController?.activateOrDeactivateStrafeMode(previousStrafeState);
        strafeStateOnHoldWeaponActive = false;
        // The view is put back only if that is wanted, the state differs from the aiming one and
        // the camera isn't in first person. The saved name is dropped in any case, so the next
        // hold can save afresh.
        if (previousCameraState != "" && returnToPreviuosViewOnEnd && previousCameraState != newCameraStateOnThirdPerson && mainPlayerCamera is { } view
            && !view.isFirstPersonActive())
            view.setCameraStateOnlyOnThirdPerson(previousCameraState);
        previousCameraState = "";
        if (Attacks is { } attacks) attacks.meleeAttackInputPaused = attacks.blockInputPaused = false;
    }

    void Pose(bool state)
    {
        if (holdThrowMeleeWeaponAnimatorID == 0 || Attacks?.mainAnimator is not { } body) return;

        body.SetInteger(holdThrowMeleeWeaponAnimatorName, state ? holdThrowMeleeWeaponAnimatorID : 0);
        body.SetBool(actionActiveAnimatorName, state);
    }

    public void cancelHoldToThrowMeleeWeapon()
    {
        // Does nothing outside a searching hold or a tour. ForgetTargets clears this very flag, so
        // a second call has no effect.
        if (!locateObjectstToTrackOnHoldEnabled) return;

        ForgetTargets();
        LowerArm();
    }

    public void setDamageReactionPausedState(bool state)
    {
        // Pausing depends on the option, resuming only on having paused. If the option is switched
        // off during a hold, the pause is still lifted.
        if (!(state ? pauseDamageReactionDuringWeaponHoldEnabled && !damageReactionStateChanged : damageReactionStateChanged)) return;

        damageReactionStateChanged = state;
        Attacks?.mainHealth?.setDamageReactionPausedState(state);
    }

    public void checkEventsOnHoldThrowWeapon(bool state)
    {
        if (useEventsOnHoldThrowWeapon) (state ? eventOnStartHoldThrowWeapon : eventOnEndHoldThrowWeapon).Call();
    }

    public void playSound(AudioElement soundToUse) => AudioPlayer.PlayOneShot(soundToUse, SceneObject);
}
