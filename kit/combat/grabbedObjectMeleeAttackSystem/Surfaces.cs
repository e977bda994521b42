/*
 * Works out what a strike has met and answers it with sound, particles, bounce, push, healing,
 * cutting and wear of the weapon. A strike enters through checkSurfaceFoundOnAttack: a hit goes to
 * Meet, which takes the object from the trigger, finds the point of contact and the surface's
 * name, and a miss makes the sound of a swing. Both end in checkSurfaceFoundOnAttackToProcess,
 * which looks the name up in surfaceInfoOnMeleeAttackList. The cutting mode is a state of its own,
 * whose finds reach the same sound and durability methods through
 * checkObjectsDetectedOnCuttingMode.
 */
using Qorvel.Audio;
using static Qorvel.grabPhysicalObjectMeleeAttackSystem;

namespace Qorvel;

/// <summary>What the weapon meets: how it sounds, what flies off, and what it does to both.</summary>
public partial class grabbedObjectMeleeAttackSystem
{
    public bool checkSurfaceInfoEnabled = true;
    /// <summary>
    /// These have to equal a surfaceName in surfaceInfoOnMeleeAttackList exactly; a name that is
    /// not there gives no sound, bounce or particles.
    /// </summary>
    public string surfaceInfoOnMeleeAttackNameForNotFound = "Regular", surfaceInfoOnMeleeAttackNameForSwingOnAir = "Swing On Air";
    public List<surfaceInfoOnMeleeAttack> surfaceInfoOnMeleeAttackList = [];

    /// <summary>Nobody is healed by hurting others, as the kind of weapon has it, or as the attack has it.</summary>
    public bool ignoreGetHealthFromDamagingObjects = true, ignoreGetHealthFromDamagingObjectsOnWeaponInfo = true;

    public bool cuttingModeEnabled = true;
    /// <summary>
    /// Concerns cuts made by ordinary attacks, not the cutting mode. While it is on,
    /// useCutModeOnAttack has no effect.
    /// </summary>
    public bool ignoreCutModeOnMeleeWeaponAttack = true;
    public EventList eventOnCuttingModeStart = new(), eventOnCuttingModeEnd = new();

    public bool checkDurabilityOnAttackEnabled;
    public float generalAttackDurabilityMultiplier = 1;
    public bool useEventOnDurabilityEmptyOnMeleeWeapon;
    public EventList eventOnDurabilityEmptyOnMeleeWeapon = new();

    [RunTime] public bool cuttingModeActive;
    [RunTime] public bool meleeAttackSoundPaused;
    /// <summary>
    /// Taken over with its name from the weapon when that comes into the hand, and then used in
    /// place of the general swing sound.
    /// </summary>
    [RunTime] public bool useCustomSurfaceInfoOnMeleeAttackNameForSwingOnAir;
    [RunTime] public string customSurfaceInfoOnMeleeAttackNameForSwingOnAir = "";

    /// <summary>The surface that was heard last in this attack; -1 for none.</summary>
    int lastSurfaceDetecetedIndex = -1;
    /// <summary>
    /// Together with the index above it keeps one surface from sounding again and again in quick
    /// succession.
    /// </summary>
    float lastTimeSurfaceAudioPlayed;

    string SwingName =>
        useCustomSurfaceInfoOnMeleeAttackNameForSwingOnAir ? customSurfaceInfoOnMeleeAttackNameForSwingOnAir : surfaceInfoOnMeleeAttackNameForSwingOnAir;

    public void InitializeAudioElements() => updateSurfacesSoundInfo();

    public void updateSurfacesSoundInfo()
    {
        foreach (var surface in surfaceInfoOnMeleeAttackList) surface.PrepareSounds(mainAudioSource);
    }

    /// <param name="surfaceLocated">Otherwise it goes through the air.</param>
    public void checkSurfaceFoundOnAttack(bool surfaceLocated)
    {
        // A miss is passed on as not located, which ends the processing after the sound: no bounce
        // and no particles.
        if (surfaceLocated) Meet(currentHitCombat, hurt: true);
        else if (checkSurfaceInfoEnabled && !objectThrown) Sound(SwingName, false, Vector3.Zero, Vector3.Zero);
    }

    void Meet(hitCombat trigger, bool hurt)
    {
        if (!checkSurfaceInfoEnabled || objectThrown || trigger == null || currentMeleeWeapon == null) return;

        var found = trigger.getLastSurfaceDetected();
        // Taken out of the trigger once read, so that the same contact is not answered twice.
        trigger.setLastSurfaceDetected(null);
        if (found == null)
        {
            Log.If(showDebugPrint, "SURFACE NOT FOUND BY TRIGGER!!!!!!!!!!");
            // Something was struck but is not known. It counts as located, so the swing entry may
            // still bounce the character, while the zero point keeps particles away.
            Sound(SwingName, true, Vector3.Zero, Vector3.Zero);
            return;
        }

        Log.If(showDebugPrint, $"lastSurfaceDetected {found.Name}");
        var (point, normal) = ContactWith(found, trigger);
        if (currentAttackInfo is { } attack)
        {
            // Cut, push and healing come before the surface is looked at, so they also happen
            // where the code below returns without a sound.
            if (attack.useCutModeOnAttack && !ignoreCutModeOnMeleeWeaponAttack) Cut(trigger);
            if (attack.pushCharactersOnDamage && !string.IsNullOrEmpty(attack.messageNameToSend)) Push(found, trigger, attack);
            if (hurt) HealFromHit(trigger, attack);
        }

        var surface = found.Get<meleeAttackSurfaceInfo>();
        bool marked = surface != null;
        if (!marked)
        {
            // The object has no surface of its own, so the character or vehicle it belongs to is
            // asked. Without an owner, or with the owner's surface turned off, it ends here: no
            // sound and no wear.
            if (applyDamage.getCharacterOrVehicle(found) is not { } owner) return;

            surface = owner.Get<meleeAttackSurfaceInfo>();
            if (surface != null && !surface.isSurfaceEnabled()) return;
        }
        if (surface == null)
        {
            // An owner without a surface sounds like the general entry and wears the weapon as
            // usual. If that name is empty, it sounds like a swing and the weapon is spared.
            bool known = surfaceInfoOnMeleeAttackNameForNotFound != "";
            Sound(known ? surfaceInfoOnMeleeAttackNameForNotFound : SwingName, true, point, normal);
            checkDurabilityOnAttackOnCurrentWeapon(!known, 1);
            return;
        }

        // Can be false only for a surface on the struck object itself, as an owner's disabled one
        // has returned above. It then sounds like a swing, without events, bounce or particles,
        // but durability is still checked.
        bool counts = surface.isSurfaceEnabled();
        string name = counts ? surface.getSurfaceName() : SwingName;
        // Remote events are for a surface on the struck object itself, not for one found on its
        // owner.
        if (counts && marked) CallRemoteEvents(surface);
        if (counts) surface.checkEventOnSurfaceDetected();
        Sound(name, counts, point, normal);
        checkDurabilityOnAttackOnCurrentWeapon(surface.ignoreDurability, surface.extraDurabilityMultiplier);
    }

    /// <summary>Where the weapon and what it met touch.</summary>
    (Vector3 Point, Vector3 Normal) ContactWith(SceneObject found, hitCombat trigger)
    {
        var other = OtherOf(trigger);
        var blade = other?.mainDamagePositionTransform ?? currentMeleeWeapon.mainDamagePositionTransform ?? trigger.Transform;
        // With no collider there is nothing to measure against, so the object's own position and a
        // normal straight up have to do.
        if (found.Get<Collider>() is not { } collider) return (found.Transform.Position, Vector3.Up);

        var closest = collider.ClosestPointOfBounds(blade.Position);
        foreach (var from in other?.raycastCheckTransfromList ?? currentMeleeWeapon.raycastCheckTransfromList)
        {
            // The rays run on past the nearest point, because one that ended right on the surface
            // could miss it. From 1.2 away the ray is 1.7 long.
            const float Beyond = .5f;

            if (from == null) continue;

            var way = closest - from.Position;
            // The first ray to strike something other than the character's own object decides; the
            // points are tried in the order of the list.
            if (Physics.Ray(from.Position, way, out var hit, way.Length() + Beyond, trigger.layerMask) && hit.SceneObject != playerControllerGameObject)
                return (hit.Point, hit.Normal);
        }
        // the weapon is inside already: seen from who strikes
        var self = playerControllerGameObject?.Transform ?? Transform;
        // One unit above the character's position, along his own up direction.
        var middle = self.Position + self.Up;
        List<Hit> between = [];
        Physics.RayAll(middle, closest - middle, between, Vector3.Distance(middle, closest), trigger.layerMask);
        // Whatever else lies between is passed over, as only a hit on the struck collider itself
        // tells its point and normal.
        int at = between.FindIndex(hit => hit.Collider == collider);
        if (at >= 0) return (between[at].Point, between[at].Normal);

        Log.If(showDebugPrint, "SURFACE NOT FOUND BY RAYCAST!!!!!!!!!!");
        // Last resort: the nearest point of the bounds, with a normal facing the striker, so that
        // callers still get a usable direction.
        return (closest, (middle - closest).Normalized);
    }

    /// <returns>null for the weapon in the right hand.</returns>
    dualWieldMeleeWeaponObjectSystem OtherOf(hitCombat trigger) => trigger == dualWieldHitCombat ? mainDualWieldMeleeWeaponObjectSystem : null;

    void Cut(hitCombat trigger)
    {
        if (mainSliceSystem == null) return;

        var weapon = currentMeleeWeapon;
        // The places and planes come from the hand that struck, but the size of the box is the
        // main weapon's for both hands. They must be set before the cut is activated.
        if (OtherOf(trigger) is { } other)
            mainSliceSystem.setCustomCutTransformValues(weapon.cutOverlapBoxSize, other.cutPositionTransform, other.cutDirectionTransform, other.planeDefiner1,
                other.planeDefiner2, other.planeDefiner3);
        else
            mainSliceSystem.setCustomCutTransformValues(weapon.cutOverlapBoxSize, weapon.cutPositionTransform, weapon.cutDirectionTransform,
                weapon.planeDefiner1, weapon.planeDefiner2, weapon.planeDefiner3);
        mainSliceSystem.activateCutExternally();
    }

    void Push(SceneObject found, hitCombat trigger, attackInfo attack)
    {
        var target = applyDamage.getCharacterOrVehicle(found) ?? found;
        // The roll is a percentage: with a probability of .5, a roll of 50 still pushes and 51
        // does not. A probability of 0 never pushes.
        if (attack.useProbabilityToPushCharacters && attack.probability < Chance.Range(1, 100) / 100f
            || attack.useIgnoreTagsToPush && attack.tagsToIgnorePush.Contains(target.Tag)) return;

        var self = playerControllerGameObject?.Transform ?? Transform;
        var blade = OtherOf(trigger)?.mainDamagePositionTransform ?? currentMeleeWeapon.mainDamagePositionTransform;
        // Pushes the way the blade points, or the way the character faces if the attack asks for
        // it or the weapon has no such point.
        var push = (attack.ignoreMeleeWeaponAttackDirection || blade == null ? self : blade).Forward * attack.pushForceAmount;
        // The extra force multiplies the sum, not just the added direction. Forward 5 with an
        // extra 1 upwards and a force of 2 gives 10 forward and 2 up.
        if (attack.useExtraPushDirection) push = (push + self.ToWorldDirection(attack.extraPushDirection)) * attack.extraPushForce;
        target.Send(attack.messageNameToSend, push);
    }

    void HealFromHit(hitCombat trigger, attackInfo attack)
    {
        float damage = trigger.getLastDamageApplied();
        // The two sources are independent and add up: for 20 damage with multipliers of .5 on the
        // attack and .1 on the weapon's settings, he gets 10 and then 2.
        if (!ignoreGetHealthFromDamagingObjectsOnWeaponInfo && attack.getHealthFromDamagingObjects) Heal(damage * attack.healthFromDamagingObjectsMultiplier);
        if (!ignoreGetHealthFromDamagingObjects && currentGrabbedWeaponInfo is { getHealthFromDamagingObjects: true } kind)
            Heal(damage * kind.healthFromDamagingObjectsMultiplier);
    }

    void CallRemoteEvents(meleeAttackSurfaceInfo surface)
    {
        if (surface.useRemoteEventOnWeapon) Qorvel_Utils.activateRemoteEvents(surface.remoteEventOnWeaponNameList, currentMeleeWeapon.SceneObject);
        // The surface lists the names, the weapon says which of them it goes with, and those that
        // remain are called on the surface's object.
        if (currentMeleeWeapon is { useRemoteEventOnSurfacesDetected: true } weapon && surface.useRemoteEvent)
            Qorvel_Utils.activateRemoteEvents(surface.remoteEventNameList.FindAll(weapon.isRemoteEventIncluded), surface.SceneObject);
    }

    /// <summary>
    /// Fills in what the current attack decides: one that cannot be blocked does not bounce the
    /// character, and one begun in the air may be silent.
    /// </summary>
    void Sound(string surfaceName, bool surfaceLocated, Vector3 point, Vector3 normal) =>
        checkSurfaceFoundOnAttackToProcess(surfaceName, surfaceLocated, point, normal, !currentAttackCanBeBlocked,
            attackActivatedOnAir && currentAttackInfo is { pauseSoundIfAttackOnAir: true });

    public void checkSurfaceFoundOnAttackToProcess(string surfaceName, bool surfaceLocated, Vector3 attackPosition, Vector3 attackNormal,
        bool ignoreBounceEvent, bool ignoreSoundOnSurface)
    {
        const float BeforeTheSame = .5f;

        Log.If(showDebugPrint, $"surface name {surfaceName}");
        int index = surfaceInfoOnMeleeAttackList.FindIndex(s => s.surfaceName == surfaceName);
        // An unlisted name ends it here, so bounce and particles are lost as well as the sound.
        if (index < 0) return;

        var surface = surfaceInfoOnMeleeAttackList[index];
        // The same surface sounds again only after half a second, another one at once. Struck at
        // 10.0, it is silent at 10.3 and heard at 10.6. Bounce and particles further down are not
        // held back by this.
        if (!meleeAttackSoundPaused && (index != lastSurfaceDetecetedIndex || Time.Now > lastTimeSurfaceAudioPlayed + BeforeTheSame))
        {
            if (!ignoreSoundOnSurface && surface.NextSound() is { } sound) AudioPlayer.PlayOneShot(sound, SceneObject);
            (lastSurfaceDetecetedIndex, lastTimeSurfaceAudioPlayed) = (index, Time.Now);
        }
        if (!surfaceLocated) return;

        if (surface.surfaceActivatesBounceOnCharacter && !ignoreBounceEvent) surface.eventOnBounceCharacter.Call();
        // A zero position stands for an unknown point of contact, so nothing is shown there.
        if (attackPosition != Vector3.Zero) surface.ShowParticles(attackPosition, attackNormal);
    }

    /// <param name="extraDurabilityMultiplier">0 for the usual wear.</param>
    public void checkDurabilityOnAttackOnCurrentWeapon(bool ignoreDurability, float extraDurabilityMultiplier)
    {
        if (!checkDurabilityOnAttackEnabled || ignoreDurability || currentMeleeWeapon == null) return;

        // Held before the wear is applied: if the weapon leaves the hand on breaking,
        // currentGrabbedWeaponInfo is cleared, and its event could not be called any more.
        var kind = currentGrabbedWeaponInfo;
        // Only a true result goes on to the events for empty durability. With a general multiplier
        // of 2, an extra of 1.5 gives 3, and an extra of 0 counts as 1 and gives 2.
        if (!currentMeleeWeapon.checkDurabilityOnAttack(generalAttackDurabilityMultiplier * (extraDurabilityMultiplier == 0 ? 1 : extraDurabilityMultiplier)))
            return;

        if (useEventOnDurabilityEmptyOnMeleeWeapon) eventOnDurabilityEmptyOnMeleeWeapon.Call();
        if (kind is { useEventOnEmptyDurability: true }) kind.eventOnEmptyDurability.Call();
    }

    /// <returns>Whether the weapon in the hand takes this kind of damage on.</returns>
    public bool setDamageTypeAndReactionInfo(string buffObjectName) =>
        carryingObject && currentMeleeWeapon != null && currentMeleeWeapon.setDamageTypeAndReactionInfo(buffObjectName);

    public void enableOrDisableCuttingMode(bool state)
    {
        // Asking for the present state does nothing, so start and end events alternate. Turning
        // off works even when the mode is not enabled, which setCuttingModeEnabledState needs, as
        // it clears that flag first.
        if (state == cuttingModeActive || state && !cuttingModeEnabled) return;

        cuttingModeActive = state;
        (state ? eventOnCuttingModeStart : eventOnCuttingModeEnd).Call();
        // The shield changes its parent for as long as the cutting lasts and changes back at the
        // end, provided it is active at that moment.
        if (shieldActive) setShieldParentState(!state);
    }

    public void inputEnableOrDisableCuttingMode()
    {
        if (grabbedObjectMeleeAttackActive && canUseWeaponsInput() && !objectThrown && !blockActive && !attackInProcess
            && currentMeleeWeapon is { canActivateCuttingMode: true })
            enableOrDisableCuttingMode(!cuttingModeActive);
    }

    /// <summary>Nobody goes on cutting who lies there or is busy with something else.</summary>
    void WatchCuttingMode()
    {
        if (cuttingModeActive && (IsDown || !canUseWeaponsInput() || objectThrown || mainPlayerController is { gamePaused: true }))
            enableOrDisableCuttingMode(false);
    }

    /// <summary>The cut has found whatever was in its reach.</summary>
    public void checkObjectsDetectedOnCuttingMode()
    {
        if (!cuttingModeActive) return;

        var found = mainSliceSystem?.getLastCollidersListDetected() ?? [];
        // Nothing in reach, or no slice system at all, counts as a swing through the air.
        if (found.Count == 0) checkSurfaceFoundOnAttack(false);
        // Goes through a copy, because events called in the loop could change the list, and that
        // would break the enumeration.
        foreach (var thing in found.ToArray())
        {
            // Things without a surface of their own are skipped; unlike in Meet, the character or
            // vehicle they belong to is not asked.
            if (thing == null || thing.Get<meleeAttackSurfaceInfo>() is not { } surface) continue;

            if (surface.isSurfaceEnabled())
            {
                var self = playerControllerGameObject?.Transform ?? Transform;
                var eye = self.Position + self.Up;
                var way = thing.Transform.Position - eye;
                // The cut tells what it found but not where, so a ray from the character towards
                // the thing supplies point and normal for the particles.
                Physics.Ray(eye, way, out var hit, way.Length() + 1, currentHitCombat?.layerMask ?? Layers.Everything);
                surface.checkEventOnSurfaceDetected();
                checkSurfaceFoundOnAttackToProcess(surface.getSurfaceName(), true, hit.Point, hit.Normal, false, false);
            }
            // Stands outside the check above, so a disabled surface makes no sound here but still
            // goes through the durability check.
            checkDurabilityOnAttackOnCurrentWeapon(surface.ignoreDurability, surface.extraDurabilityMultiplier);
        }
    }

    public bool isCuttingModeActive() => cuttingModeActive;
    public void setMeleeAttackSoundPausedState(bool state) => meleeAttackSoundPaused = state;

    public void setCuttingModeEnabledState(bool state)
    {
        cuttingModeEnabled = state;
        if (!state) enableOrDisableCuttingMode(false);
    }

    public void setIgnoreCutModeOnMeleeWeaponAttackState(bool state) => ignoreCutModeOnMeleeWeaponAttack = state;
    public void setCheckDurabilityOnAttackEnabledState(bool state) => checkDurabilityOnAttackEnabled = state;
    public void setGeneralAttackDurabilityMultiplier(float newValue) => generalAttackDurabilityMultiplier = newValue;
}
