/*
 * Carries a thrown weapon from the hand until it arrives. LookWhereToGo settles whether this is a
 * quick throw at a surface found beforehand, and has to run before Launch, which reads the
 * outcome. continueThrowObject starts Fly, which launches once and then, on each physics step,
 * turns the weapon, looks for surfaces and steers after a followed object. `met` and
 * `surfaceDetecetedOnObjectThrown` pass on what was reached, while `detectedObjectsOnThrow` keeps
 * those already struck so that the weapon flies through them. Arrive takes over at the end, unless
 * the weapon was destroyed.
 */
namespace Qorvel;

/// <summary>From the hand to whatever is in the way.</summary>
public partial class meleeCombatThrowReturnWeaponSystem
{
    public ForceMode throwObjectsForceMode;

    /// <summary>
    /// Launch copies radius and distance from the weapon, so they describe the latest throw.
    /// </summary>
    [RunTime] public float capsuleCastRadius, capsuleCastDistance, distanceToTarget;
    [RunTime] public Vector3 currentRayOriginPosition, currentRayTargetPosition, rayDirection, point1, point2;
    /// <summary>Of the last look around the weapon, without its owner.</summary>
    [RunTime] public List<Collider> hits = [];
    [RunTime] public bool throwObjectWithRotation, returnObjectWithRotation, useSplineForReturn;
    /// <summary>Those who were passed on the way.</summary>
    [RunTime] public List<SceneObject> detectedObjectsOnThrow = [];
    [RunTime] public bool throwWeaponQuicklyAndTeleportIfSurfaceFound, surfaceToQuicklyTeleportLocated;
    /// <summary>
    /// Holds a real hit only while `surfaceToQuicklyTeleportLocated` is true.
    /// </summary>
    [RunTime] public Hit hitToQuicklyTeleport;
    [RunTime] public float timeToReachSurfaceOnQuickTeleport;

    /// <summary>It has left the hand.</summary>
    bool isAway;
    /// <summary>
    /// The collider belonging to `surfaceDetecetedOnObjectThrown`; set and cleared together with
    /// it, since Cuts needs both to find the point of touch.
    /// </summary>
    Collider met;

    internal bool IsAway => isAway;

    void LookWhereToGo(grabPhysicalObjectMeleeAttackSystem weapon)
    {
        throwWeaponQuicklyAndTeleportIfSurfaceFound = weapon.throwWeaponQuicklyAndTeleportIfSurfaceFound;
        surfaceToQuicklyTeleportLocated = throwWeaponQuicklyAndTeleportIfSurfaceFound && Look(out hitToQuicklyTeleport);
        if (!surfaceToQuicklyTeleportLocated) return;

        float speed = currentObjectRigidbody.Mass * weapon.throwSpeed * weapon.extraSpeedOnThrowWeaponQuicklyAndTeleport;
        // With a distance of 20 and a speed of 80 this gives 20 / 80 * .93 = .2325 seconds.
        // Without speed it is 0, so MeetsSurface takes the surface as reached as soon as time has
        // moved on after the launch.
        timeToReachSurfaceOnQuickTeleport = speed > 0 ? Vector3.Distance(hitToQuicklyTeleport.Point, Self.Position) / speed * .93f : 0;
        if (hitToQuicklyTeleport.SceneObject.Get<meleeAttackSurfaceInfo>() is { disableInstaTeleportOnThisSurface: true })
            throwWeaponQuicklyAndTeleportIfSurfaceFound = surfaceToQuicklyTeleportLocated = false;
    }

    /// <summary>The arm lets go of it.</summary>
    public void continueThrowObject()
    {
        // A second call during the flight is ignored, unless the weapon is being sent on to the
        // next target of its list.
        if (!objectThrown || objectThrownTravellingToTarget && !settingNextTargetFromListToTrack) return;

        stopThrowObjectCoroutine();
        if (Attacks is { grabbedObjectMeleeAttackActive: true } && currentMeleeWeapon != null) StartRoutine(ref throwCoroutine, Fly());
        else SetOut(false);
    }

    IEnumerator<Wait> Fly()
    {
        var weapon = currentMeleeWeapon;
        // Set before the delay, so that another call to continueThrowObject while the arm still
        // waits doesn't start the throw anew.
        objectThrownTravellingToTarget = continueObjecThrowActivated = true;
        detectedObjectsOnThrow.Clear();
        // On the way to a further target the weapon is in the air already, and there is no arm to
        // wait for.
        if (weapon.delayToThrowObject > 0 && !settingNextTargetFromListToTrack) yield return Wait.Seconds(weapon.delayToThrowObject);

        Attacks.enableOrDisableDualWieldMeleeWeaponObject(false);
        Launch(weapon);
        // Reckoned after the delay, which therefore takes nothing from the time in the air.
        // Launched at 10 with 3 seconds allowed and 2 extra, it ends at 15 if it follows
        // something, else at 13.
        float latest = Time.Now + weapon.maxTimeOnAirIfNoSurfaceFound
            + (checkIfObjectToFollowOnThrowMeleeWeapon && objectToFollowFound ? extraWeaponOnAirTimeIfObjectToFollowDetected : 0);
        bool arrives = false;
        while (!arrives)
        {
            yield return Wait.PhysicsStep;
            // it was destroyed on the way
            if (!Has(weapon)) yield break;

            Turn(weapon);
            if (weapon.useDownForceOnWeaponTravel) currentObjectRigidbody.AddForce(Vector3.Down * weapon.downForceOnWeaponTravel);
            arrives = MeetsSurface(weapon);
            // Comes after MeetsSurface because, with a list of targets, it throws away what that
            // found and decides alone. `|=` lets it steer even when a surface was met in this
            // step.
            if (objectToFollowFound) arrives |= Follow(weapon);
            // A list of targets has no time limit: there Follow ends the flight, when the target
            // is reached or gone.
            if (!arrives && !targetListToTrackActive && Time.Now > latest)
            {
                arrives = surfaceNotFound = true;
                (met, surfaceDetecetedOnObjectThrown) = (null, null);
            }
            // After a successful cut the loop goes on with the same `latest`, so cutting doesn't
            // prolong the flight.
            if (arrives && surfaceDetecetedOnObjectThrown != null && weapon.useCutOnThrowObject && Cuts(weapon))
            {
                arrives = false;
                met = null;
                (surfaceDetecetedOnObjectThrown, surfaceNotFound) = (null, true);
            }
        }
        // Its waits are passed on one by one, so the arrival belongs to this same routine.
        foreach (var wait in Arrive(weapon)) yield return wait;
    }

    void Launch(grabPhysicalObjectMeleeAttackSystem weapon)
    {
        weapon.checkEventOnThrow(true);
        // The stance was already left when the first target of a list was aimed at.
        if (!settingNextTargetFromListToTrack) LeaveStance(weapon);
        checkEventOnThrowOrReturnObject(true);

        isAway = true;
        // Freed from the hand first, or it would go on moving with it.
        currentGrabbedObjectTransform.SetParent(null);
        var body = currentObjectRigidbody;
        body.UseGravity = false;
        body.IsKinematic = false;
        // The body itself bumps into nothing; MeetsSurface finds obstacles with an overlap and a
        // ray instead. `IsKinematic` has to be off, since a kinematic body takes no force, and a
        // quick throw ends by switching it on.
        body.Collides = false;
        // The force below is added to whatever speed there is, so what remains of the flight to
        // the previous target must go.
        body.Velocity = body.AngularVelocity = Vector3.Zero;
        // Skipped when the direction was already worked out before the animation. A tracked
        // target, or else the point hit by the first ray, replaces it below.
        if (!calculateThrowDirectionBeforeThrowAnimationEnabledResult) calculateThrowDirectionInfo();
        if (targetListToTrackActive && objectToFollow != null) currentThrowObjectDirection = (objectToFollow.Position - Middle).Normalized;
        else if (surfaceFoundOnFirstRaycastResult) currentThrowObjectDirection = (currrenThrowObjectHit.Point - Middle).Normalized;
        // With an impulse the mass cancels out: mass 2 and `throwSpeed` 30 give 60, and that moves
        // the body at 30.
        body.AddForce(currentThrowObjectDirection * (body.Mass * weapon.throwSpeed
            * (surfaceToQuicklyTeleportLocated ? weapon.extraSpeedOnThrowWeaponQuicklyAndTeleport : 1)), throwObjectsForceMode);

        // Starts the clock for `timeToReachSurfaceOnQuickTeleport`.
        lastTimeObjectThrown = Time.Now;
        met = null;
        surfaceDetecetedOnObjectThrown = null;
        (capsuleCastRadius, capsuleCastDistance) = (weapon.capsuleCastRadius, weapon.capsuleCastDistance);
        throwObjectWithRotation = weapon.throwObjectWithRotation;
        returnObjectWithRotation = weapon.returnObjectWithRotation;
        useSplineForReturn = weapon.useSplineForReturn;
        // its last blow may have thrown people down
        currentHitCombat?.setNewDamageReactionID(-1);
        // Lays the pivot's right side across the path, so that Turn, spinning it about that side,
        // makes it tumble forwards. For a throw along Z, up cross Z is X. Straight up or down the
        // cross product is zero and there is no such axis, so the pivot stays as it is.
        if (throwObjectWithRotation && objectRotationPoint is { } pivot && Vector3.Cross(Vector3.Up, currentThrowObjectDirection).Normalized is var across
            && across != Vector3.Zero)
            pivot.Rotation = Quaternion.Between(pivot.Right, across) * pivot.Rotation;
    }

    /// <summary>Without a weapon in his hand he stands and goes as before.</summary>
    void LeaveStance(grabPhysicalObjectMeleeAttackSystem weapon)
    {
        if (currentGrabbedWeaponInfo is not { } kind) return;

        if (kind.setPreviousStrafeModeOnDropObject) mainPlayerController?.activateOrDeactivateStrafeMode(weapon.previousStrafeMode);
        if (kind.toggleStrafeModeIfRunningActive) mainPlayerController?.setDisableStrafeModeExternallyIfIncreaseWalkSpeedActiveState(false);
        mainPlayerController?.setCurrentStrafeIDValue(0);
        if (kind.useEventsOnGrabDropObject) kind.eventOnDropObject.Call();
    }

    void Turn(grabPhysicalObjectMeleeAttackSystem weapon)
    {
        const float Near = 5;

        if (objectRotationPoint is not { } pivot) return;

        // Covers a share of the turn that is left: at steps of .02, speed 10 makes .2 of it and
        // speed 25 makes .5.
        void LookAlong(Vector3 way, float speed) => pivot.Rotation = Quaternion.Blend(pivot.Rotation, Quaternion.Look(way, pivot.Up), Time.PhysicsStep * speed);
        if (!throwObjectWithRotation)
        {
            LookAlong(currentThrowObjectDirection, 10);
            return;
        }
        if (weapon.rotateWeaponToSurfaceLocatedWhenCloseEnough)
        {
            // Something followed may be off the present course, so the look goes towards it and
            // not along the flight.
            var ahead = objectToFollowFound && objectToFollow != null ? (objectToFollow.Position - pivot.Position).Normalized : currentThrowObjectDirection;
            if (!Sees(pivot.Position, ahead, out var hit, Near, throwObjectsLayerToCheck))
            {
                if (weapon.rotateObjectToThrowDirection) LookAlong(currentThrowObjectDirection, 10);
            }
            else if (!Passes(weapon, hit.Collider))
            {
                // Points the weapon at the spot it will strike and returns, or the spin below
                // would turn it away again.
                LookAlong(hit.Point - pivot.Position, 25);
                return;
            }
        }
        if (!weapon.rotateObjectToThrowDirection) pivot.Turn(pivot.Right, weapon.throwObjectRotationSpeed * Time.PhysicsStep);
    }

    /// <summary>What it spins about is aimed, not its grip.</summary>
    Vector3 Middle => objectRotationPoint != null ? objectRotationPoint.Position : currentObjectRigidbody.Position;

    /// <summary>
    /// Used both for stopping and for turning, so that the weapon doesn't aim at what it will fly
    /// through. Comparing the whole character makes a second limb of someone already struck
    /// passable too.
    /// </summary>
    bool Passes(grabPhysicalObjectMeleeAttackSystem weapon, Collider what) =>
        weapon.ignoreRigidbodiesOnThrowWeapon && what.Body != null || detectedObjectsOnThrow.Contains(Whole(what.SceneObject));

    /// <summary>What lies around the weapon.</summary>
    public void checkSurfacesDetectedRaycast(float capsuleRadius, bool enableMainHitCombat)
    {
        // Cleared before the early return, so that without a weapon to look from the caller finds
        // nothing instead of the hits of the last step.
        hits.Clear();
        var from = enableMainHitCombat ? raycastCheckTransfrom : Attacks?.mainDualWieldMeleeWeaponObjectSystem?.raycastCheckTransfrom;
        if (from == null || currentHitCombat == null) return;

        currentRayOriginPosition = from.Position;
        // `rayDirection` points back from the far end to the weapon, so both points move inwards
        // by the radius and the rounded ends stay within the distance. With distance 1 and radius
        // .1 they lie .1 and .9 ahead.
        currentRayTargetPosition = from.Position + from.Forward * capsuleCastDistance;
        (distanceToTarget, rayDirection) = (capsuleCastDistance, (currentRayOriginPosition - currentRayTargetPosition).Normalized);
        (point1, point2) = (currentRayOriginPosition - rayDirection * capsuleCastRadius, currentRayTargetPosition + rayDirection * capsuleCastRadius);
        Physics.OverlapCapsule(point1, point2, capsuleRadius, hits, currentHitCombat.layerMask, triggers: false);
        // The owner stands right beside the weapon at the start and would otherwise stop it at
        // once.
        hits.RemoveAll(hit => IsOwn(hit.SceneObject));
    }

    /// <summary>
    /// Asks in turn the overlap around the weapon, the surface of a quick throw and a short ray
    /// ahead; the first to find something wins. Those who may be passed are struck and pushed on
    /// the way, once each.
    /// </summary>
    bool MeetsSurface(grabPhysicalObjectMeleeAttackSystem weapon)
    {
        const float Ahead = 1.5f;

        checkSurfacesDetectedRaycast(capsuleCastRadius, true);
        Collider found = null;
        foreach (var hit in hits)
            if (!Passes(weapon, hit)) found ??= hit;
            else if (Remember(detectedObjectsOnThrow, hit.SceneObject))
            {
                currentHitCombat.checkObjectDetected(hit.SceneObject, false);
                if (weapon.pushCharactersDetectedOnIgnoreRigidbodiesOnThrowWeapon)
                    Push(hit.SceneObject, weapon.pushCharactersDetectedOnIgnoreRigidbodiesOnThrowWeaponMessageNameToSend, currentThrowObjectDirection,
                        weapon.pushCharactersDetectedOnIgnoreRigidbodiesOnThrowWeaponMultiplier);
            }

        // Either being near or the time having run out is enough, as a quick weapon can cross the
        // last 2 units, and the surface, within one step.
        if (found == null && surfaceToQuicklyTeleportLocated && hitToQuicklyTeleport.Collider != null
            && (Vector3.Distance(currentGrabbedObjectTransform.Position, hitToQuicklyTeleport.Point) < 2
                || Time.Now > lastTimeObjectThrown + timeToReachSurfaceOnQuickTeleport))
        {
            currentObjectRigidbody.Velocity = Vector3.Zero;
            currentObjectRigidbody.IsKinematic = true;
            found = hitToQuicklyTeleport.Collider;
        }
        // Catches thin walls between two steps: at speed 60 and steps of .02 the weapon moves 1.2,
        // less than `Ahead`.
        if (found == null && Sees(Middle, currentThrowObjectDirection, out var next, Ahead, throwObjectsLayerToCheck) && !Passes(weapon, next.Collider))
            found = next.Collider;
        if (found == null) return false;

        (met, surfaceDetecetedOnObjectThrown) = (found, found.SceneObject);
        // With a list of targets a surface doesn't end the flight; Follow does.
        return !targetListToTrackActive;
    }

    /// <returns>False for whom the list has already: each is struck once, however many limbs are in the way.</returns>
    static bool Remember(List<SceneObject> struck, SceneObject touched)
    {
        // Stored as the whole character, which is also what Passes looks up.
        var whole = Whole(touched);
        if (struck.Contains(whole)) return false;

        struck.Add(whole);
        return true;
    }

    /// <summary>Of a limb, the character.</summary>
    static SceneObject Whole(SceneObject part) => applyDamage.getCharacterOrVehicle(part) ?? part;

    /// <summary>
    /// A strength of 10 counts as 6 and a negative one as 0, so a push can't turn into a pull.
    /// </summary>
    static void Push(SceneObject target, string message, Vector3 way, float strength) => Whole(target).Send(message, way * Math.Clamp(strength, 0, 6));

    /// <returns>Whether one of the chosen is reached, or gone.</returns>
    bool Follow(grabPhysicalObjectMeleeAttackSystem weapon)
    {
        // `Near` is the least reach: at steps of .02, speed 30 covers .6 and 1 applies, while
        // speed 80 covers 1.6 and that applies. A speed of 0 or less counts as arrived, as it
        // would never get there.
        const float Near = 1, Ahead = 1.5f;

        // Stays null when a single object is followed without a list. Then this method only
        // steers, and arriving is left to MeetsSurface.
        var target = targetListToTrackActive && currentObjectToFollowFromHoldThrowWeapon != null ? currentObjectToFollowFromHoldThrowWeapon.SceneObject : null;
        if (targetListToTrackActive) (met, surfaceDetecetedOnObjectThrown) = (null, null);
        // A list target that is gone counts as reached, with nothing in `met`, so that the flight
        // can end. A lost single object just leaves the weapon on its last course.
        if (objectToFollow == null || targetListToTrackActive && target == null) return targetListToTrackActive;

        var body = currentObjectRigidbody;
        var (way, speed) = ((objectToFollow.Position - body.Position).Normalized, weapon.followObjectOnThrowMeleeWeaponSpeed);
        (body.Velocity, currentThrowObjectDirection) = (way * speed, way);
        if (target == null) return false;

        // a fast one would fly past him between two steps
        bool there = speed <= 0 || Vector3.Distance(body.Position, objectToFollow.Position) < MathF.Max(Near, speed * Time.PhysicsStep)
            || Sees(body.Position, way, out var hit, Ahead, weapon.layerToLocateObjectsToTrack) && Whole(hit.SceneObject) == target;
        if (!there) return false;

        (met, surfaceDetecetedOnObjectThrown) = (target.Get<Collider>(), target);
        if (weapon.pushCharactersDetectedOnIgnoreRigidbodiesOnReturnWeapon)
            Push(target, weapon.pushCharactersDetectedOnIgnoreRigidbodiesOnReturnWeaponMessageNameToSend, way,
                weapon.pushCharactersDetectedOnIgnoreRigidbodiesOnReturnWeaponMultiplier);
        return true;
    }

    /// <returns>Whether something was cut, so that the weapon flies on.</returns>
    bool Cuts(grabPhysicalObjectMeleeAttackSystem weapon)
    {
        // Without a slice system the weapon stops at the surface like one that doesn't cut.
        if (mainSliceSystem == null) return false;

        Log.If(showDebugPrint, "activating cut on throw weapon on surface reached ");
        // it was met a little ahead
        currentGrabbedObjectTransform.Position += TouchOf(met, surfaceDetecetedOnObjectThrown).Point - Blade.Position;
        Cut(weapon);
        if (!mainSliceSystem.objectsDetectedOnLastSlice) return false;

        // The dead are remembered so that the weapon passes what is left of them. Whoever survived
        // the cut isn't, and can be met again on the next step.
        foreach (var cut in mainSliceSystem.getLastCollidersListDetected())
            if (applyDamage.checkIfDead(cut)) Remember(detectedObjectsOnThrow, cut);
        return true;
    }

    void Cut(grabPhysicalObjectMeleeAttackSystem weapon)
    {
        // The shape and plane of this weapon's cut are handed over first, because the activation
        // takes no arguments of its own.
        mainSliceSystem.setCustomCutTransformValues(weapon.cutOverlapBoxSize, weapon.cutPositionTransform, weapon.cutDirectionTransform, weapon.planeDefiner1,
            weapon.planeDefiner2, weapon.planeDefiner3);
        mainSliceSystem.activateCutExternally();
    }
}
