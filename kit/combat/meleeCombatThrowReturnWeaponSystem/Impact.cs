/*
 * Deals with the end of a flight. Arrive finds the point of contact, lets the blow do its damage,
 * and then makes the weapon stick or bounce, or on a tour leaves its body alone and sends it to
 * the next target. The blow comes before that choice because a target that is dead by then doesn't
 * hold the weapon. touched is worked out once for each surface hit and shared by sticking,
 * bouncing and the effects. StuckWeapons is put on whatever a weapon becomes a child of, and frees
 * the weapon when that object is switched off.
 */
namespace Qorvel;

/// <summary>The weapon hits something: it hurts, and sticks or falls.</summary>
public partial class meleeCombatThrowReturnWeaponSystem
{
    public string movingObjectsTag = "moving";
    public float generalDamageOnSurfaceDetectedOnThrow = 1;

    [RunTime] public SceneObject surfaceDetecetedOnObjectThrown;
    /// <summary>How the flight ended. Until then the weapon doesn't come back.</summary>
    [RunTime] public bool surfaceDetected, surfaceNotFound;

    IEnumerable<Wait> Arrive(grabPhysicalObjectMeleeAttackSystem weapon)
    {
        // Local copies, so that the waits in Settle and the drop in Leave still work on this
        // weapon whatever happens to the fields.
        var root = currentGrabbedObjectTransform;
        var body = currentObjectRigidbody;
        var hold = currentGrabPhysicalObjectSystem;
        var surface = surfaceDetecetedOnObjectThrown;
        // Both start as false and only Sticks sets them, so a flight that met nothing ends with a
        // loose, falling weapon.
        Attacks.isAttachedToSurface = Attacks.surfaceDetectedIsDead = false;
        hold?.setLastParentAssigned(null);
        bool inBody = false;
        if (surface != null)
        {
            surfaceDetected = true;
            // Measured before the blow, which may push the surface away or remove it.
            touched = TouchOf(met, surface);
            applyForceOnObjectDetectedOnThrowWeapon(surface);
            // whatever that has set off may have taken the weapon away
            if (!Has(weapon)) yield break;

            if (!targetListToTrackActive)
            {
                // Sticks also stores its answer in isAttachedToSurface, which is read again below.
                // StickIn may give the weapon a new parent, so the parent is recorded only after
                // it.
                if (Sticks(weapon, surface)) inBody = StickIn(weapon, surface);
                else BounceOff(body);
            }
            checkSurfaceOnThrowWeapon(surface);
            hold?.setLastParentAssigned(root.Parent);
            checkRemoteEvents(true, surface);
        }
        bool stuck = Attacks.isAttachedToSurface;
        if (!targetListToTrackActive)
        {
            // A stuck weapon is taken out of the physics so that it stays where it was put; a
            // loose one gets gravity, collisions and its main collider back. On a tour none of
            // this happens.
            body.IsKinematic = stuck;
            body.UseGravity = !stuck;
            body.Collides = !stuck;
            body.Locks = stuck ? Locks.Rotation : Locks.None;
            if (!stuck) weapon.setMainObjectColliderEnabledState(true);
        }
        // Comes after StickIn, which turns the pivot, and before Settle, which compares the pose
        // of the root: a turn left in the pivot would show on top of the resting place.
        Straighten();
        weapon.checkEventOnThrow(false);
        if (inBody)
            foreach (var wait in Settle(weapon, root)) yield return wait;

        objectThrownTravellingToTarget = settingNextTargetFromListToTrack = false;
        // The order decides. A tour goes on before anything else, a weapon that can't return is
        // left behind, and only then come the automatic return and the teleport. surfaceDetected
        // is already set, so returnObject accepts the flight as ended.
        if (targetListToTrackActive) VisitNextOrReturn();
        else if (!weapon.canReturnObject) Leave(weapon, hold, root, body, stuck);
        else if (surfaceDetected && weapon.returnWeaponIfObjectDetected) inputThrowOrReturnObject();
        else if (throwWeaponQuicklyAndTeleportIfSurfaceFound && surfaceToQuicklyTeleportLocated) inputActivateTeleport();
    }

    /// <summary>Where it went in.</summary>
    Hit touched;

    /// <summary>
    /// Finds where the blade entered. The ray starts 1 behind the blade, so the surface is still
    /// ahead even if the blade is already inside, and with a length of 4 it reaches 3 beyond the
    /// blade. The hit is picked by its collider, since other things may lie on the same line. If
    /// the ray misses it, the nearest point of its bounds serves, or the position of the surface
    /// when there is no collider, with a normal facing back along the flight.
    /// </summary>
    Hit TouchOf(Collider what, SceneObject surface)
    {
        const float Back = 1, Far = 4;

        var (way, blade) = (currentThrowObjectDirection, Blade.Position);
        Physics.RayAll(blade - way * Back, way, inTheWay, Far, triggers: false);
        int found = inTheWay.FindIndex(hit => hit.Collider == what);
        if (found >= 0) return inTheWay[found];

        // it only brushed past
        return new() { Collider = what, Point = what == null ? surface.Transform.Position : what.ClosestPointOfBounds(blade), Normal = -way };
    }

    /// <summary>
    /// The point that is brought to the contact: the weapon's damage position if it has one, else
    /// the pivot, else the root.
    /// </summary>
    Transform Blade => currentMeleeWeapon.mainDamagePositionTransform ?? objectRotationPoint ?? currentGrabbedObjectTransform;

    bool Sticks(grabPhysicalObjectMeleeAttackSystem weapon, SceneObject surface)
    {
        // Checked after the blow has landed, so this includes a target that the blow itself has
        // killed.
        if (applyDamage.objectCanBeDamaged(surface) && applyDamage.checkIfDead(surface))
        {
            Log.If(showDebugPrint, "target killed");
            Attacks.surfaceDetectedIsDead = true;
            return false;
        }
        // A surface that sets its own value overrules the weapon. If it says false, the weapon
        // bounces off even though it would stick elsewhere; without such a value
        // ignoreAttachToLocatedObjectOnThrow decides.
        return Attacks.isAttachedToSurface = surface.Get<meleeAttackSurfaceInfo>() is { setAttachMeleeWeaponOnSurfaceValue: true } info
            ? info.attachMeleeWeaponOnSurfaceValue : !weapon.ignoreAttachToLocatedObjectOnThrow;
    }

    /// <returns>Whether it is in a body.</returns>
    bool StickIn(grabPhysicalObjectMeleeAttackSystem weapon, SceneObject surface)
    {
        // The turn comes first because it moves the blade. In a nearly vertical flight, with Y at
        // .95 or more either way, the world's up is almost parallel to the direction and would
        // give no steady roll, so the pivot's own up is used.
        var (root, way) = (currentGrabbedObjectTransform, currentThrowObjectDirection);
        // edge first, however it came around, and the handle a little out
        if (throwObjectWithRotation && objectRotationPoint is { } pivot)
            pivot.Rotation = Quaternion.Look(way, MathF.Abs(way.Y) < .95f ? Vector3.Up : pivot.Up) * Quaternion.Euler(Leans, 0, 0);
        // Moves the whole weapon by the gap between blade and contact, so that the blade ends
        // exactly on the surface.
        root.Position += touched.Point - Blade.Position;

        bool inBody = applyDamage.objectCanBeDamaged(surface)
            && applyDamage.attachObjectToSurfaceFound(surface.Transform, root, Blade.Position, checkRagdoll: false, Vector3.Zero);
        // Pushes the blade on towards the bone but stops .07 short of it. With the bone .25 ahead
        // along the flight it goes .18 deeper; with the bone .05 ahead the result would be
        // negative, and Max keeps it in place.
        if (inBody) root.Position += way * MathF.Max(Vector3.Dot(root.Parent.Position - Blade.Position, way) - BelowSkin, 0);
        else if (root.Parent == null && (surface.Tag == movingObjectsTag || touched.Body != null)) applyDamage.checkParentToAssign(root, surface.Transform);
        // One per holder is enough, as it looks through all the children of its object.
        if (root.Parent is { } holder && holder.Get<StuckWeapons>() is null) holder.SceneObject.Add(new StuckWeapons());
        return inBody;
    }

    /// <summary>Degrees.</summary>
    const float Leans = 17;
    /// <summary>Metres between a bone and what can be seen of the body around it.</summary>
    const float BelowSkin = .07f;

    void BounceOff(Body body)
    {
        const float Off = .2f, Keeps = .15f;

        // Sets the blade .2 off the surface, so that the weapon isn't inside it when its
        // collisions come back on.
        currentGrabbedObjectTransform.Position += touched.Point + touched.Normal * Off - Blade.Position;
        var speed = body.Velocity;
        // Mirrors the speed at the surface and keeps 15 percent. On level ground (10, -4, 0)
        // becomes (10, 4, 0) and then (1.5, .6, 0).
        body.Velocity = (speed - 2 * speed.Along(touched.Normal)) * Keeps;
    }

    /// <summary>What has spun is at its rest place again, and the weapon is where that was.</summary>
    void Straighten()
    {
        // Without a separate pivot there is nothing to hand over: the spin is already in the root.
        if (objectRotationPoint is not { } pivot || currentGrabbedObjectTransform is not { } root || pivot == root) return;

        var (position, rotation) = (pivot.Position, pivot.Rotation);
        pivot.LocalRotation = Quaternion.Identity;
        // After the reset the pivot shows its rest rotation. The difference to the remembered one
        // is given to the root, so a pivot spun by 90 degrees ends at 0 and the root is turned by
        // 90 instead. The position is corrected last, because turning the root moves the pivot,
        // and nothing visibly jumps.
        root.Rotation = Quaternion.Normalize(rotation * pivot.Rotation.Inverted * root.Rotation);
        root.Position += position - pivot.Position;
    }

    /// <summary>To the place that it has in characters; without one it stays as it went in.</summary>
    static IEnumerable<Wait> Settle(grabPhysicalObjectMeleeAttackSystem weapon, Transform root)
    {
        const float AtMost = 3;

        if (weapon.attachToCharactersReferenceTransform is not { } place) yield break;

        float share = 0, latest = Time.Now + AtMost;
        // Ends when the weapon is gone, when it is within .02 degrees and .01 of its place, or
        // after 3 seconds, so Arrive can't be held up for longer.
        while (root != null && Time.Now < latest
            && (Quaternion.Angle(root.LocalRotation, place.LocalRotation) > .02f || Vector3.Distance(root.LocalPosition, place.LocalPosition) > .01f))
        {
            // share grows each frame while the blend starts from the current pose, so the movement
            // speeds up towards the end.
            share += Maths.ShareOf(Time.FrameTime, weapon.attachToSurfaceAdjustSpeed);
            root.SetLocalPose(Vector3.Blend(root.LocalPosition, place.LocalPosition, share), Quaternion.Blend(root.LocalRotation, place.LocalRotation, share));
            yield return Wait.Frame;
        }
    }

    void VisitNextOrReturn()
    {
        if (currentObjectToFollowFromHoldThrowWeapon != null)
            Qorvel_Utils.removeElementToPlayerScreenObjectivesManager(Self.SceneObject, currentObjectToFollowFromHoldThrowWeapon.SceneObject);
        // VisitNext has set the new objectToFollow before the next throw starts. With nobody left
        // the weapon comes back directly, without the conditions that returnObject checks.
        if (VisitNext())
        {
            settingNextTargetFromListToTrack = true;
            StartRoutine(ref throwCoroutine, Throw());
            return;
        }
        StartRoutine(ref returnCoroutine, Return());
    }

    /// <summary>What can't come back belongs to nobody from now on.</summary>
    void Leave(grabPhysicalObjectMeleeAttackSystem weapon, grabPhysicalObjectSystem hold, Transform root, Body body, bool stuck)
    {
        Log.If(showDebugPrint, "object can't return, setting next state");
        // Remembered because dropping may detach the weapon; a stuck one is then put back under
        // its holder and frozen again.
        var holder = root.Parent;
        mainGrabObjects?.dropObject();
        if (stuck)
        {
            root.SetParent(holder);
            (body.UseGravity, body.IsKinematic) = (false, true);
        }
        // A weapon that may be used again stays open to grabbing. Otherwise its trigger is
        // switched off and it is taken off the list of things within reach.
        if (weapon.canReUseObjectIfNotReturnActive) return;

        Log.If(showDebugPrint, "disabling grabbing properties");
        hold?.setGrabObjectTriggerState(false);
        mainGrabObjects?.removeCurrentPhysicalObjectToGrabFound(weapon.SceneObject);
    }

    /// <summary>Hurts and pushes it, and whoever else is as near.</summary>
    public void applyForceOnObjectDetectedOnThrowWeapon(SceneObject objectDetected)
    {
        if (currentHitCombat is not { } hurts || currentMeleeWeapon is not { } weapon || objectDetected == null) return;

        // Zero or less leaves the damage that is already set on the hit component.
        if (weapon.damageOnSurfaceDetectedOnThrow > 0) hurts.setNewHitDamage(weapon.damageOnSurfaceDetectedOnThrow * generalDamageOnSurfaceDetectedOnThrow);
        hurts.setCustomForceDirection((objectDetected.Transform.Position - currentGrabbedObjectTransform.Position).Normalized);
        hurts.setCustomForceAmount(weapon.forceToApplyToSurfaceFound);
        hurts.setCustomForceToVehiclesMultiplier(weapon.forceExtraToApplyOnVehiclesFound);

        // The target comes first in the list, so the sweep around the weapon doesn't hurt it too:
        // its own blow follows below.
        List<SceneObject> struck = [Whole(objectDetected)];
        checkSurfacesDetectedRaycast(capsuleCastRadius + .05f, true);
        // Goes through a copy, since damage can set off other code and hits is a shared list that
        // each sweep uses.
        foreach (var near in hits.ToArray())
            if (Remember(struck, near.SceneObject)) hurts.activateDamage(near.SceneObject);

        hurts.setCurrentState(false);
        hurts.checkObjectDetected(objectDetected, false);
        // Otherwise the next blow would still push with the force of this throw.
        ForgetForces();
    }

    void ForgetForces()
    {
        if (currentHitCombat is not { } hurts) return;

        hurts.setCustomForceDirection(Vector3.Zero);
        hurts.setCustomForceAmount(0);
        hurts.setCustomForceToVehiclesMultiplier(0);
    }

    /// <summary>How the hit is heard and seen.</summary>
    public void checkSurfaceOnThrowWeapon(SceneObject objectDetected)
    {
        if (Attacks is not { } attacks || objectDetected == null) return;

        string name = attacks.surfaceInfoOnMeleeAttackNameForSwingOnAir;
        var info = objectDetected.Get<meleeAttackSurfaceInfo>();
        bool own = info != null;
        // A part of a body without surface info borrows that of its owner. Borrowed info can end
        // the method below when its surface is disabled, after its events have been called; the
        // object's own info isn't tested.
        if (!own && applyDamage.getCharacterOrVehicle(objectDetected) is { } owner) info = owner.Get<meleeAttackSurfaceInfo>();
        if (info != null)
        {
            name = info.getSurfaceName();
            info.checkEventOnSurfaceDetected();
            info.checkEventOnThrowWeapon();
            if (!own && !info.isSurfaceEnabled()) return;
        }
        attacks.checkSurfaceFoundOnAttackToProcess(name, true, touched.Point, touched.Normal, true, false);
    }

    /// <param name="state">Whether it has hit that, or leaves it.</param>
    public void checkRemoteEvents(bool state, SceneObject objectDetected)
    {
        if (currentMeleeWeapon is not { } weapon || objectDetected == null) return;

        if (state ? weapon.useRemoteEventOnThrow : weapon.useRemoteEventOnReturn)
            Qorvel_Utils.activateRemoteEvents(state ? weapon.remoteEventOnThrowNameList : weapon.remoteEventOnReturnNameList, objectDetected);
    }

    /// <summary>Whatever happens to its object, the weapons that stick in it don't go with it.</summary>
    sealed class StuckWeapons : Behaviour
    {
        protected override void OnDisable()
        {
            // Removing or disabling only this component also leads here, and then the weapons stay
            // where they are.
            if (SceneObject.ActiveInScene) return;

            // A copy is needed because detaching a child changes the list being walked through.
            foreach (var child in Transform.Children.ToArray())
            {
                if (child.Get<grabPhysicalObjectMeleeAttackSystem>() is null) continue;

                child.SetParent(null);
                if (child.Get<Body>() is { } body)
                {
                    // Undoes the freezing done on arrival, so that the weapon drops instead of
                    // hanging in the air.
                    body.IsKinematic = false;
                    body.UseGravity = body.Collides = true;
                    body.Locks = Locks.None;
                }
            }
        }
    }
}
