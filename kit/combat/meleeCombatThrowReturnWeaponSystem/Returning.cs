/*
 * Brings the thrown weapon back to the hand, and tidies up when the hands lose it or the wielder
 * is switched off on the way. returnObject decides whether a return may begin. Return then pulls
 * the weapon out, places a goal below the hand, moves the weapon there frame by frame while it
 * strikes what is in its path, and ends with Catch and Take. After each wait it checks that the
 * weapon is still the one in use. returningThrownObject, objectThrownTravellingToTarget and isAway
 * tell how far the weapon has got, and the ways out of a throw have to reset them together.
 */
namespace Qorvel;

/// <summary>Back into the hand, or out of it for good.</summary>
public partial class meleeCombatThrowReturnWeaponSystem
{
    public bool useSplineToReturnObject;
    public BezierSpline splineToReturnObject;
    /// <summary>What it was stuck in is hurt once more, and so is whoever stands in its way.</summary>
    public bool applyDamageOnSurfaceDetectedOnReturnEnabled = true, applyDamageOnObjectReturnPathEnabled = true;
    public float generalDamageMultiplierOnObjectReturn = 1, generalDamageMultiplierOnReturnPath = 1;
    /// <summary>Below the hand; made when it is missing.</summary>
    public Transform handPositionReference;

    /// <summary>
    /// Who has already been dealt with on this way back, so that staying in the weapon's path for
    /// several frames means one blow.
    /// </summary>
    [RunTime] public List<SceneObject> detectedObjectsOnReturn = [];

    Routine returnCoroutine;

    public void returnObject()
    {
        const float LeastFlight = .6f;

        if (!returnObjectEnabled || !objectThrown || returningThrownObject || returnCoroutine is { IsRunning: true }) return;
        if (Attacks is null or { cuttingModeActive: true } || currentMeleeWeapon is not { canReturnObject: true } weapon) return;

        // Lets a weapon be called back in mid flight, if it allows that and has no surface ahead
        // or ignores it. Thrown at 10 seconds, it refuses at 10.5 and obeys at 10.7.
        bool early = isAway && weapon.canReturnWeaponIfNoSurfaceFound && (weapon.ignoreIfSurfaceFoundToReturnWeapon || surfaceDetecetedOnObjectThrown == null)
            && Time.Now > lastTimeObjectThrown + LeastFlight;
        // A flight that has ended can be called back at once; the least flight time doesn't apply
        // to it.
        if (early || surfaceDetected || surfaceNotFound) StartRoutine(ref returnCoroutine, Return());
        else Log.If(showDebugPrint, $"can't activate return {surfaceDetected} {surfaceNotFound} {surfaceDetecetedOnObjectThrown != null}");
    }

    public void stopReturnObjectCoroutine() => StopRoutine(ref returnCoroutine);

    IEnumerator<Wait> Return()
    {
        var weapon = currentMeleeWeapon;
        var root = currentGrabbedObjectTransform;
        var pivot = objectRotationPoint;
        // The throw has to stop first, or two routines would move the same weapon.
        stopThrowObjectCoroutine();
        ForgetTargets();
        surfaceDetected = surfaceNotFound = false;
        if (useStaminaOnReturnObjectEnabled)
            mainStaminaSystem?.activeStaminaStateWithCustomAmount(returnObjectStaminaState, staminaToUseOnReturnObject * Attacks.generalStaminaUseMultiplier,
                customRefillStaminaDelayAfterReturn);
        if (weapon.useStartReturnActionName) mainPlayerController?.activateCustomAction(weapon.startReturnActionName);
        if (weapon.delayToReturnObject > 0) yield return Wait.Seconds(weapon.delayToReturnObject);
        if (!Has(weapon)) yield break;

        // Comes before the flags change, and reads objectThrownTravellingToTarget to know whether
        // the throw still has to be reported as over.
        PullOut(weapon);
        (returningThrownObject, isAway) = (true, true);
        weapon.checkEventOnReturn(true);
        // Has to exist before the duration is worked out, because DurationAt measures the distance
        // to it.
        var goal = PlaceGoal();
        // The time follows from the distance at the start: 20 away at a speed of 10 gives 2
        // seconds. A speed of zero gives a duration of 0 instead of a division by zero.
        float duration = DurationAt(useSplineForReturn ? weapon.returnSplineSpeed : weapon.returnSpeed), passed = 0, share = 0, along = 0;
        bool onSpline = useSplineToReturnObject && useSplineForReturn && splineToReturnObject != null, near = false, straightens = false, caught = false;
        if (onSpline)
        {
            var spline = splineToReturnObject.Transform;
            // Turns the spline towards the weapon but keeps only the turn around Y, so the curve
            // isn't tilted by a difference in height. The starting point is set after that, since
            // turning the spline would move it.
            spline.LookAt(root.Position);
            spline.LocalAngles = new(0, spline.LocalAngles.Y, 0);
            splineToReturnObject.setInitialSplinePoint(root.Position);
        }

        for (bool there = false; !there;)
        {
            share += Maths.ShareOf(Time.FrameTime, duration);
            // The pivot turns separately from the path. It goes back to rest once straightening
            // has begun, spins before that if the weapon returns spinning, and otherwise turns to
            // point away from the wielder.
            if (pivot != null)
            {
                if (straightens) pivot.LocalRotation = Quaternion.Blend(pivot.LocalRotation, Quaternion.Identity, share);
                else if (returnObjectWithRotation) pivot.Turn(pivot.Right, weapon.returnObjectRotationSpeed * Time.FrameTime);
                else pivot.Rotation = Quaternion.Blend(pivot.Rotation, Quaternion.Look(pivot.Position - Self.Position, pivot.Up), share);
            }
            // Near the end the weapon leaves the curve for a direct blend, because the goal moves
            // with the hand and the curve doesn't.
            if (onSpline && !near)
            {
                along += Maths.ShareOf(Time.FrameTime, weapon.returnSplineSpeed);
                root.Position = splineToReturnObject.GetPoint(along);
            }
            else root.SetPose(Vector3.Blend(root.Position, goal.Position, share), Quaternion.Blend(root.Rotation, goal.Rotation, share));

            float angle = Quaternion.Angle(root.Rotation, goal.Rotation), distance = Vector3.Distance(root.Position, goal.Position);
            // Once set, this stays set even if the hand moves away again. Off the spline along
            // remains 0, so the distance alone decides here and below.
            straightens |= distance < 4 || along > .6f;
            if (!near && (distance < 2.5f || along > .7f))
            {
                near = true;
                // The rest of the way gets its own time from the distance that is left: 2.4 at a
                // speed of 12 takes .2 seconds.
                duration = DurationAt(weapon.resetObjectRotationSpeed);
            }
            // The catching action starts slightly before the weapon arrives, and caught keeps it
            // from starting again in the next frame.
            if (!caught && (distance < .1f || along > .95f))
            {
                caught = true;
                Catch(weapon);
            }
            passed += Time.FrameTime;
            // Both tolerances must be met in the same frame. A moving hand may prevent that, so
            // the time limit ends the loop as well, and Take then puts the weapon exactly in
            // place.
            there = angle < .2f && distance < .01f || passed > duration + 2;
            StrikeOnTheWay(weapon, goal.Position);
            if (weapon.useCutOnReturnObject && mainSliceSystem != null) Cut(weapon);
            yield return Wait.Frame;
            if (!Has(weapon)) yield break;
        }
        // The time limit can end the loop before the weapon was close enough to be caught.
        if (!caught) Catch(weapon);
        Take(weapon, root, goal);

        float DurationAt(float speed) => speed > 0 ? Vector3.Distance(goal.Position, root.Position) / speed : 0;
    }

    void PullOut(grabPhysicalObjectMeleeAttackSystem weapon)
    {
        // early, it is still flying
        if (objectThrownTravellingToTarget) weapon.checkEventOnThrow(false);
        weapon.setMainObjectColliderEnabledState(false);
        // Detached from what it stuck in, so that this can't carry it along, and then stopped and
        // taken out of the physics: from here on Return alone moves it.
        currentGrabbedObjectTransform.SetParent(null);
        var body = currentObjectRigidbody;
        body.Velocity = body.AngularVelocity = Vector3.Zero;
        body.UseGravity = false;
        body.IsKinematic = true;
        body.Collides = false;
        (capsuleCastRadius, capsuleCastDistance) = (weapon.capsuleCastRadius, weapon.capsuleCastDistance);

        var surface = surfaceDetecetedOnObjectThrown;
        detectedObjectsOnReturn.Clear();
        currentHitCombat?.setCurrentExtraDamageValue(0);
        currentHitCombat?.setCurrentState(false);
        if (surface != null)
        {
            (surface.Get<meleeAttackSurfaceInfo>() ?? Whole(surface).Get<meleeAttackSurfaceInfo>())?.checkEventOnReturnWeapon();
            checkRemoteEvents(false, surface);
            // The second blow is only for what the weapon really stuck in. It reads
            // isAttachedToSurface, so that flag may be cleared only afterwards.
            if (applyDamageOnSurfaceDetectedOnReturnEnabled && Attacks.isAttachedToSurface && weapon.applyDamageOnSurfaceDetectedOnReturn
                && currentHitCombat is { } hurts && hurts.checkObjectDetection(surface, false))
            {
                hurts.setNewHitDamage(generalDamageMultiplierOnObjectReturn * weapon.damageOnSurfaceDetectedOnReturn);
                hurts.activateDamage(surface);
            }
            // it isn't in the way as well
            detectedObjectsOnReturn.Add(Whole(surface));
        }
        Attacks.isAttachedToSurface = false;
        // Set last, because the blow on leaving the surface uses the same component with a
        // different damage.
        if (weapon.applyDamageOnObjectReturnPath) currentHitCombat?.setNewHitDamage(generalDamageMultiplierOnReturnPath * weapon.damageOnObjectReturnPath);
    }

    /// <summary>A mark below the hand, where the weapon will be in it.</summary>
    Transform PlaceGoal()
    {
        var hold = currentGrabPhysicalObjectSystem;
        // Stays at the origin of the hand if no reference is found. The explicit values are
        // preferred, then the custom mark, then the reference of the grabbed object.
        var (position, rotation) = (Vector3.Zero, Quaternion.Identity);
        if (Attacks.isUseCustomGrabbedWeaponReferencePositionActive() && Attacks.isUseGrabbedWeaponReferenceValuesActive())
            (position, rotation) = (Attacks.getGrabbedWeaponReferenceValuesPosition(), Quaternion.Euler(Attacks.getGrabbedWeaponReferenceValuesEuler()));
        else if ((Attacks.getCustomGrabbedWeaponReferencePosition()
            ?? (hold is { useReferencePositionForEveryView: true } ? hold.referencePositionThirdPerson : hold?.referencePosition)) is { } mark)
            (position, rotation) = (mark.LocalPosition, mark.LocalRotation);

        if (handPositionReference == null) handPositionReference = new SceneObject("Where it comes back").Transform;
        Attacks.handPositionReference = handPositionReference;
        // As a child of the hand it follows the animation, so the weapon heads for where the hand
        // is now. The local pose is set after the parent, since it is relative to it.
        handPositionReference.SetParent(hold?.currentObjectParent ?? Attacks.rightHandMountPoint ?? Self);
        handPositionReference.SetLocalPose(position, rotation);
        return handPositionReference;
    }

    void StrikeOnTheWay(grabPhysicalObjectMeleeAttackSystem weapon, Vector3 goal)
    {
        if (!applyDamageOnObjectReturnPathEnabled || !weapon.applyDamageOnObjectReturnPath) return;

        checkSurfacesDetectedRaycast(capsuleCastRadius, true);
        var way = (goal - currentObjectRigidbody.Position).Normalized;
        foreach (var hit in hits.ToArray())
        {
            // Skips what was struck earlier on this return, and the surface that PullOut has put
            // on the list.
            if (!Remember(detectedObjectsOnReturn, hit.SceneObject)) continue;

            if (weapon.pushCharactersDetectedOnIgnoreRigidbodiesOnReturnWeapon)
            {
                // The push goes along the weapon's way to the hand and is set before the hit is
                // processed, so that the blow can use it.
                currentHitCombat.setCustomForceDirection(way);
                currentHitCombat.setCustomForceAmount(weapon.pushCharactersDetectedOnIgnoreRigidbodiesOnReturnWeaponMultiplier);
                Push(hit.SceneObject, weapon.pushCharactersDetectedOnIgnoreRigidbodiesOnReturnWeaponMessageNameToSend, way,
                    weapon.pushCharactersDetectedOnIgnoreRigidbodiesOnReturnWeaponMultiplier);
            }
            currentHitCombat.checkObjectDetected(hit.SceneObject, false);
        }
    }

    void Catch(grabPhysicalObjectMeleeAttackSystem weapon)
    {
        Attacks.checkGrabbedWeaponInfoStateAtStart(weapon.weaponInfoName, false);
        // The calling action is stopped before the catching one starts, so that the two don't
        // overlap.
        StopCalling(weapon);
        if (weapon.useEndReturnActionName) mainPlayerController?.activateCustomAction(weapon.endReturnActionName);
    }

    void StopCalling(grabPhysicalObjectMeleeAttackSystem weapon)
    {
        if (weapon.useStartReturnActionName) mainPlayerController?.mainPlayerActionSystem?.stopCustomActionIfCurrentlyActive(weapon.startReturnActionName);
    }

    void Take(grabPhysicalObjectMeleeAttackSystem weapon, Transform root, Transform goal)
    {
        root.SetParent(goal.Parent);
        // With the same parent and the same local pose as the goal, whatever gap the loop has left
        // disappears.
        root.SetLocalPose(goal.LocalPosition, goal.LocalRotation);
        if (objectRotationPoint is { } pivot && pivot != root) pivot.LocalRotation = Quaternion.Identity;
        (currentObjectRigidbody.Collides, currentObjectRigidbody.Locks) = (true, Locks.None);

        returningThrownObject = objectThrownTravellingToTarget = isAway = false;
        weapon.checkEventOnReturn(false);
        SetOut(false);
        if (!weapon.disableMeleeObjectCollider) Attacks.setGrabbedObjectClonnedColliderEnabledState(true);
        checkEventOnThrowOrReturnObject(false);
        lastTimeObjectReturn = Time.Now;
        if (Attacks.shieldActive) Attacks.setShieldParentState(true);
        Attacks.enableOrDisableDualWieldMeleeWeaponObject(true);
        // Pushes set on the way back would otherwise stay on the component for ordinary blows.
        ForgetForces();
        Attacks.RememberHold();
    }

    /// <summary>The hands let go of it, wherever it is.</summary>
    public void stopThrowStateOnRemoveMeleeWeapon()
    {
        var weapon = currentMeleeWeapon == null ? null : currentMeleeWeapon;
        if (objectThrown)
        {
            // Both routines stop before anything is reset, or one of them could move the weapon
            // again after it has been let go.
            stopThrowObjectCoroutine();
            stopReturnObjectCoroutine();
            eventOnDropObjectWhenIsThrown.Call();
            if (weapon != null)
            {
                // A return under way is ended with its action, event and forces; a weapon still
                // flying out only has its throw reported as over.
                if (returningThrownObject) resetStateIfWeaponDroppedDuringThrowOrReturn();
                else if (isAway && objectThrownTravellingToTarget) weapon.checkEventOnThrow(false);
                // While it is still in the hand only the thrown state has to go. Once away, the
                // spin is moved from the pivot into the root, so it stays as it looks.
                if (!isAway) weapon.setObjectThrownState(false);
                else Straighten();
                if (currentObjectRigidbody is { } body) body.Collides = true;
                weapon.setMainObjectColliderEnabledState(true);
                if (weapon.isDualWieldWeapon) weapon.mainDualWieldMeleeWeaponObjectSystem?.enableOrDisableDualWieldMeleeWeaponObject(true);
            }
        }
        setObjectThrownState(false);
        mainPlayerController?.setPlayerMeleeWeaponThrownState(false);
        // Cleared last, since the branches above read these flags, and also when the weapon no
        // longer exists.
        returningThrownObject = objectThrownTravellingToTarget = isAway = false;
    }

    public void resetStateIfWeaponDroppedDuringThrowOrReturn()
    {
        if (currentMeleeWeapon is not { } weapon) return;

        StopCalling(weapon);
        weapon.checkEventOnReturn(false);
        weapon.setObjectThrownState(false);
        ForgetForces();
    }

    /// <summary>Whoever is switched off meanwhile can call it back later.</summary>
    protected override void OnDisable()
    {
        // Disabling just this component, or having nothing thrown, needs no cleaning up.
        if (SceneObject.ActiveInScene || !objectThrown) return;
        // The throw has begun but the weapon hasn't left the hand, so it is simply cancelled.
        if (!isAway)
        {
            cancelThrowObject();
            return;
        }

        returningThrownObject = objectThrownTravellingToTarget = false;
        // Marks the flight as ended, which is what returnObject asks for before it brings the
        // weapon back later.
        surfaceNotFound = true;
        // A weapon caught in the air gets its physics back and falls; one that is stuck stays
        // where it is.
        if (!Attacks.isAttachedToSurface && currentObjectRigidbody is { } body)
        {
            body.IsKinematic = false;
            body.UseGravity = body.Collides = true;
        }
    }
}
