/*
 * Runs a melee blow with the held weapon. walkOrMeleeAttackWeaponPosition starts it: from outside
 * it only triggers a named character action, in first person it starts Strike as the weapon's
 * single movement routine. Strike times the blow by clips or by poses and calls
 * checkMeleeAttackExternally in the middle. That shakes the view, looks for a target through Meets
 * and passes each object near the hit point to Hurt. The flag meleeAtacking spans the first-person
 * blow and keeps a second one from starting.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <remarks>Blows with the weapon itself.</remarks>
public partial class IKWeaponSystem
{
    public weaponShotShakeInfo thirdPersonMeleeAttackShakeInfo = new(), firstPersonMeleeAttackShakeInfo = new();

    /// <summary>A blow is under way.</summary>
    [RunTime] public bool meleeAtacking;

    /// <summary>
    /// Scratch list shared by all weapons: Meets and checkMeleeAttackDamage both refill it, so its
    /// contents hold only until the next query.
    /// </summary>
    static readonly List<Collider> struck = [];

    /// <summary>Strikes: before the eyes the weapon is thrust ahead, from outside the character does it.</summary>
    public void walkOrMeleeAttackWeaponPosition()
    {
        if (meleeAtacking || moving || !currentWeapon || weaponsManager == null || weaponsManager.weaponsAreMoving() || !IsReady()) return;

        if (!inFirstPerson)
        {
            if (!surfaceDetected && thirdPersonWeaponInfo is { useMeleeAttack: true, useActionSystemForMeleeAttack: true } blow)
                weaponsManager.activateCustomAction(blow.meleeAttackActionName);
            return;
        }
        if (!firstPersonWeaponInfo.useMeleeAttack || weaponsManager.isAimingWeapons() || !ActiveAndEnabled) return;

        // With surfaceDetected cleared, the first wall check after the blow counts as a change and
        // poses the weapon anew.
        ForgetSurface();
        weaponInRunPosition = false;
        checkCursorState(true);
        HeadFor(PosesOf(firstPersonWeaponInfo).meleeAttackPosition, FBAPose.Walk);
        // Has to precede the next line, because stopping the old move also clears meleeAtacking.
        stopWeaponMovement();
        meleeAtacking = true;
        weaponMovement = StartRoutine(Strike(firstPersonWeaponInfo));
    }

    IEnumerator<Wait> Strike(IKWeaponInfo info)
    {
        var clips = clipsBeforeEyes;
        if (clips != null)
        {
            clips.setMeleeAttackInfo();
            // If the clips refuse, the flag must be cleared before leaving, or the guard at the
            // start would turn down the next blow. No damage is done in that case.
            if (!clips.setMeleeAttackState(true))
            {
                meleeAtacking = false;
                yield break;
            }
            yield return Wait.Seconds(clips.getMeleeAttackStartDuration());
        }
        else
            for (var way = moveWeaponToPositionCoroutine(info.meleeAttackStartMovementSpeed); way.MoveNext();) yield return way.Current;

        // Damage falls between the two halves: after the thrust has arrived or the clip's start
        // duration is over, and before the weapon goes back.
        checkMeleeAttackExternally();
        yield return Wait.Seconds(clips == null ? info.meleeAttackEndDelay : clips.getMeleeAttackMiddleDuration());

        if (clips != null) yield return Wait.Seconds(clips.getMeleeAttackEndDuration());
        else
        {
            // The way back is stepped inside this same routine, so stopping weaponMovement ends
            // the whole blow, whichever half it is in.
            HeadFor(CarriedPose(PosesOf(info)), FBAPose.Walk);
            for (var way = moveWeaponToPositionCoroutine(info.meleeAttackEndMovementSpeed); way.MoveNext();) yield return way.Current;
        }
        meleeAtacking = false;
    }

    /// <summary>The blow lands, whoever moves the weapon.</summary>
    public void checkMeleeAttackExternally()
    {
        if (weaponSystemManager != null) weaponSystemManager.checkMeleeAttackShakeInfo();
        checkMeleeAttackDamage();
    }

    void checkMeleeAttackDamage()
    {
        var info = viewInfo;
        // The view's own mask comes first, then the custom mask of third person, then the general
        // layer. A first-person blow without its own mask thus uses the third-person one if that
        // is switched on.
        int layers = info.useCustomMeleeAttackLayer ? info.customMeleeAttackLayer : thirdPersonWeaponInfo.useCustomMeleeAttackLayer
            ? thirdPersonWeaponInfo.customMeleeAttackLayer : layer;
        // Before the eyes, the camera gives both origin and direction. From outside, the ray
        // starts at the weapon's point but follows the player's forward. If either is null, the
        // blow counts as a miss and only the air sound is played.
        var from = inFirstPerson ? weaponsManager.mainCameraTransform : info.meleeAttackRaycastPosition;
        var ahead = inFirstPerson ? from : player?.Transform;
        if (from == null || ahead == null || !Meets(info, layers, from.Position, ahead.Forward, out var hit))
        {
            PlayBlow(info, info.meleeAttackAirAudioElement);
            return;
        }

        const float leastRadius = .02f;
        struck.Clear();
        // The radius is at least .02, so a configured 0 still searches a small sphere round the
        // hit point. Distinct then makes an object with several colliders suffer once.
        Physics.OverlapSphere(hit.Point, MathF.Max(info.meleeAttackRaycastRadius, leastRadius), struck, layers);
        // a copy, because whoever is hurt may strike back
        foreach (var thing in struck.Select(collider => collider.SceneObject).Where(thing => thing != player).Distinct().ToArray())
            Hurt(info, thing, ahead.Forward, hit.Point);

        PlayBlow(info, info.meleeAttackSurfaceAudioElement);
        if (info.useMeleeAttackParticles && info.meleeAttackParticles != null)
            info.meleeAttackParticles.Clone(hit.Point + hit.Normal * .1f, Quaternion.Look(hit.Normal));
    }

    void PlayBlow(IKWeaponInfo info, AudioElement sound)
    {
        if (info.useMeleeAttackSound && weaponSystemManager != null) weaponSystemManager.playSound(sound);
    }

    bool Meets(IKWeaponInfo info, int layers, Vector3 from, Vector3 ahead, out Hit hit)
    {
        // For the plain ray this is its length. For the capsule it is both the radius and the
        // inset of the ends: with .5 and a capsule distance of 2, the ends lie .5 and 1.5 ahead,
        // and the volume covers 0 to 2.
        float reach = info.meleeAttackRaycastDistance;
        if (!info.useCapsuleRaycast) return Physics.Ray(from, ahead, out hit, reach, layers);

        const float beyond = .1f;
        hit = default;
        struck.Clear();
        Physics.OverlapCapsule(from + ahead * reach, from + ahead * (info.meleeAttackCapsuleDistance - reach), reach, struck, layer);
        if (struck.Count == 0) return false;

        // The overlap yields no point or normal, so a ray toward the collider's position gets
        // them, reaching .1 past it: 1.6 for a way of 1.5. If that ray meets nothing, the blow is
        // a miss. The player is chosen only when nothing else was found.
        var way = (struck.Find(collider => collider.SceneObject != player) ?? struck[0]).Transform.Position - from;
        return Physics.Ray(from, way, out hit, way.Length() + beyond, layers);
    }

    void Hurt(IKWeaponInfo info, SceneObject thing, Vector3 direction, Vector3 place)
    {
        // The list was copied before the loop, so an earlier victim's end may have destroyed this
        // one meanwhile.
        if (thing.IsDestroyed) return;

        // Skipping damage for an amount of 0 or an ignored layer doesn't end the method; force and
        // remote events still follow.
        if (info.meleeAttackDamageAmount != 0 && !(info.ignoreDamageValueOnLayer && Layers.Has(info.layerToIgnoreDamage, thing.Layer)))
            applyDamage.Hurt(thing, new(info.meleeAttackDamageAmount, direction, place, player, SceneObject)
            {
                IgnoresShield = info.meleeAttackIgnoreShield, CanBeBlocked = info.damageCanBeBlocked,
                ReactsTemporally = info.canActivateReactionSystemTemporally, Reaction = info.damageReactionID, Type = info.damageTypeID,
            });

        if (info.applyMeleeAtackForce && applyDamage.applyForce(thing) is { } body)
        {
            bool isVehicle = applyDamage.isVehicle(thing);
            // Both pushes scale with mass, but a vehicle needs its own flag and gets a quarter: 8
            // on a mass of 1000 gives 8 * 1000 * .25 = 2000.
            if (!isVehicle) body.AddForce(direction * info.meleeAttackForceAmount * body.Mass, info.meleeAttackForceMode);
            else if (info.meleeAttackApplyForceToVehicles)
                body.AddForce(direction * info.meleAttackForceToVehicles * body.Mass * .25f, info.meleeAttackForceMode);
        }

        // The layer mask matters only when checkObjectsToUseRemoteEventsOnDamage is set; otherwise
        // any struck object with a remoteEventSystem is called. The parry events come after the
        // ordinary ones and only with them.
        if (!info.useRemoteEvent || info.checkObjectsToUseRemoteEventsOnDamage && !Layers.Has(info.layerToUseRemoteEventsOnDamage, thing.Layer)
            || thing.Get<remoteEventSystem>() is not { } remote) return;

        foreach (string name in info.remoteEventNameList) remote.callRemoteEvent(name);
        if (!info.useRemoteEventToEnableParryInteraction) return;

        foreach (string name in info.remoteEventToEnableParryInteractionNameList) remote.callRemoteEvent(name);
    }
}
