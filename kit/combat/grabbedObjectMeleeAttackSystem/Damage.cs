/*
 * Runs the moments of an attack at which the weapon begins and ceases to hurt, and passes on what
 * it meets. StartWindows starts one routine for the weapon and a second for the other of a pair;
 * each goes through the steps from StepsOf by their delays and lets Happen switch the trigger,
 * size it, place it and call the step's events. The triggers answer through the methods ending in
 * ById, which lead to TellHit or TellTouch. What a step changes on the box, the trigger and the
 * moved transforms outlasts the routine, so StopWindows has to be called to undo it.
 */
using static Qorvel.grabPhysicalObjectMeleeAttackSystem;

namespace Qorvel;

/// <summary>When during an attack the weapon hurts, and whom it finds.</summary>
public partial class grabbedObjectMeleeAttackSystem
{
    public bool useCustomLayerToDetectSurfaces;
    public int customLayerToDetectSurfaces;
    public bool useCustomIgnoreTags;
    public List<string> customTagsToIgnoreList = [];
    /// <summary>
    /// Switches the look ahead for all steps at once; a step still has to ask for it with
    /// checkSurfacesWithCapsuleRaycast.
    /// </summary>
    public bool checkSurfacesWithCapsuleRaycastEnabled = true;
    /// <summary>
    /// Wins over the limb a step names: with this set, or the same flag on the weapon's kind, Place
    /// puts the trigger in front of the character.
    /// </summary>
    public bool placeTriggerInFrontOfCharacterOnAllAttacks;
    /// <summary>The character itself, when empty.</summary>
    public Transform parentToPlaceTriggerInFrontOfCharacter;

    /// <summary>What hurts: of the weapon, and of the second one of a pair.</summary>
    [RunTime] public hitCombat currentHitCombat, dualWieldHitCombat;
    [RunTime] public Transform objectRotationPoint;
    // the box of what hurts, as it was when the weapon was taken
    [RunTime] public BoxCollider currentHitCombatBoxCollider;
    /// <summary>
    /// RestoreSize writes these back, so they have to be taken before the first Resize; a box
    /// already changed would otherwise count as the original.
    /// </summary>
    [RunTime] public Vector3 originalHitCombatColliderSize, originalHitCombatColliderCenter;
    [RunTime] public Transform raycastCheckTransfrom;
    /// <summary>
    /// These give the line inside the capsule: its length, and how far both ends are set in. The
    /// thickness comes with each call instead.
    /// </summary>
    [RunTime] public float capsuleCastRadius, capsuleCastDistance;

    /// <summary>What hurts and was taken off the weapon, and where it belongs.</summary>
    readonly List<(Transform What, Transform Home, Vector3 Position, Quaternion Rotation, Vector3 Scale)> moved = [];
    /// <summary>
    /// Objects the look ahead has already told of. Both routines of a pair share it and a step of
    /// either clears it, so the same object can be met again after the next step.
    /// </summary>
    readonly List<SceneObject> detectedObjectsOnReturn = [];
    readonly List<Collider> hits = [];
    Routine damageTriggerCoroutine, dualWieldDamageTriggerCoroutine;
    /// <summary>
    /// Lets resetActivateDamageTriggerCoroutine tell a start that has only just been made from one
    /// worth repeating.
    /// </summary>
    float lastTimeDamageTriggerActivated;

    /// <summary>A moment of the attack at which the weapon begins to hurt, or ends, is still to come.</summary>
    public bool damageTriggerInProcess => damageTriggerCoroutine is { IsRunning: true } || dualWieldDamageTriggerCoroutine is { IsRunning: true };

    void StartWindows()
    {
        lastTimeDamageTriggerActivated = Time.Now;
        StartRoutine(ref damageTriggerCoroutine, activateDamageTriggerCoroutine(true));
        if (isDualWieldWeapon) StartRoutine(ref dualWieldDamageTriggerCoroutine, activateDamageTriggerCoroutine(false));
    }

    /// <summary>The weapon hurts nobody and has its own shape and place again.</summary>
    void StopWindows()
    {
        // The routines go first, so that no step of theirs can switch a trigger on or move it
        // after the rest has been undone.
        stopActivateDamageTriggerCoroutine();
        stopActivateDamageDualWieldTriggerCoroutine();
        Rest(currentHitCombat);
        Rest(dualWieldHitCombat);
        RestoreSize(main: true);
        RestoreSize(main: false);
        PutBack();
        checkSetArmorActiveState(false);
    }

    static void Rest(hitCombat trigger)
    {
        if (trigger == null) return;

        trigger.setCurrentState(false);
        // Happen sets this state but doesn't take it back, so without this line it would carry
        // over into the next attack.
        trigger.setIgnoreDetectedObjectsOnListState(false);
    }

    /// <summary>An animation begins its attack anew.</summary>
    public void resetActivateDamageTriggerCoroutine()
    {
        const float JustBegun = .05f;

        Log.If(showDebugPrint, "Resetinng Activate Damage Trigger Coroutine on Melee Weapons");
        // An animation that calls this right at its start finds the routines just started and must
        // not start them twice: begun at 10 s, a call at 10.04 is left out, one at 10.2 starts
        // anew. Once no step is to come, nothing is restarted either.
        if (!damageTriggerInProcess || Time.Now <= lastTimeDamageTriggerActivated + JustBegun) return;

        StopWindows();
        StartWindows();
    }

    public void stopActivateDamageTriggerCoroutine() => StopRoutine(ref damageTriggerCoroutine);
    public void stopActivateDamageDualWieldTriggerCoroutine() => StopRoutine(ref dualWieldDamageTriggerCoroutine);

    /// <param name="enableMainHitCombat">Of a pair, the weapon in the right hand.</param>
    IEnumerator<Wait> activateDamageTriggerCoroutine(bool enableMainHitCombat)
    {
        // Kept for the whole run, so that later steps still belong to the attack that began it
        // when currentAttackInfo has changed.
        var attack = currentAttackInfo;
        var trigger = enableMainHitCombat ? currentHitCombat : dualWieldHitCombat;
        if (trigger != null) trigger.setNewDamageTypeID(currentMeleeWeapon.DamageTypeOf(attack));
        detectedObjectsOnReturn.Clear();

        // others may strike with the same records, so what has happened is noted here
        var coming = StepsOf(attack, enableMainHitCombat);
        // Time stands still while the animator's speed is zero or less, so the steps wait with a
        // halted animation. It starts at 0 and a step needs more than its delay, so even a delay
        // of 0 comes a frame later at the earliest.
        for (float passed = 0; coming.Count > 0; passed += mainAnimator is { Speed: <= 0 } ? 0 : Time.FrameTime)
        {
            for (int i = 0; i < coming.Count;)
            {
                var (step, delay) = coming[i];
                if (passed <= delay)
                {
                    // Done on each frame until the moment of this step has come; the call itself
                    // returns at once while the trigger is off.
                    if (step is { activateDamageTrigger: true, checkSurfacesWithCapsuleRaycast: true } && checkSurfacesWithCapsuleRaycastEnabled)
                        checkSurfacesDetectedRaycast(step.checkSurfaceCapsuleRaycastRadius, enableMainHitCombat);
                    i++;
                    continue;
                }

                // Taken out before it happens, so that it comes once. The index stays, because the
                // next step has moved into this place.
                coming.RemoveAt(i);
                Happen(step, attack, trigger, enableMainHitCombat);
                // An event called by the step may have ended the attack, and then the remaining
                // steps must not come.
                if (!attackInProcess) yield break;

                // however slow the frames come, it hurts for one at least
                if (step.activateDamageTrigger) break;
            }
            yield return Wait.Frame;
        }
    }

    /// <returns>With the seconds from the attack's start.</returns>
    List<(damageTriggerActiveInfo Step, float Delay)> StepsOf(attackInfo attack, bool main)
    {
        // The single slash goes before all lists and serves both weapons of a pair. The list for
        // attacks in the air is for the main weapon; the second one keeps its own list there too.
        List<damageTriggerActiveInfo> steps = attack.useSingleSlashDamageInfo
            ? [
                new() { delayToActiveTrigger = attack.delayToActivateSingleSlashDamageTrigger },
                new() { delayToActiveTrigger = attack.delayToDeactivateSingleSlashDamageTrigger, activateDamageTrigger = false },
            ]
            : !main ? attack.dualWieldDamageTriggerActiveInfoList
            : attackActivatedOnAir ? attack.attackOnAirDamageTriggerActiveInfoList
            : attack.damageTriggerActiveInfoList;

        // Seconds for one unit of delay. For an animation of 1.2 s, a delay of 50 counted up to
        // 100 gives 50 * .012 = .6 s, and a delay of .5 counted up to 1 gives .5 * 1.2 = .6 s as
        // well. Without percentages the delay is in seconds already.
        float unit = !currentMeleeWeapon.useAnimationPercentageDuration ? 1 : LengthOf(attack) / (currentMeleeWeapon.useAnimationPercentageOver100 ? 100 : 1);
        // ConvertAll makes a new list, so the routine can remove steps from it while the attack's
        // own list stays whole.
        return steps.ConvertAll(step => (step, step.delayToActiveTrigger * unit));
    }

    void Happen(damageTriggerActiveInfo step, attackInfo attack, hitCombat trigger, bool main)
    {
        // With ignoreAttackAnimationAndDamageTrigger the step still sends its events, but the
        // trigger stays off.
        bool hurts = step.activateDamageTrigger && !attack.ignoreAttackAnimationAndDamageTrigger;
        // A weapon without a trigger still goes through the armour, events and range attacks
        // below.
        if (trigger != null)
        {
            trigger.setNewDamageReactionID(attack.damageReactionID);
            trigger.setCurrentState(hurts);
            if (hurts && attack.ignoreDetectedObjectsOnList) trigger.setIgnoreDetectedObjectsOnListState(true);
            // The original size counts only together with setNewTriggerScale; without that flag
            // the box stays as the step before left it.
            if (step is { setNewTriggerScale: true, setOriginalScale: true }) RestoreSize(main);
            else if (step.setNewTriggerScale) Resize(main, step);
            // The steps made for a single slash name no place, so the trigger stays where it is.
            // Size and place come before the reload, which has to find whoever is within the final
            // box.
            if (!attack.useSingleSlashDamageInfo) Place(step, trigger, main);
            // whoever is within it already is met as well
            if (hurts) trigger.reloadMainColliderEnabled();
        }
        checkSetArmorActiveState(hurts);
        detectedObjectsOnReturn.Clear();

        if (step.useEventOnAttack) step.eventOnAtatck.Call();
        if (currentGrabbedWeaponInfo is { useRangeAttackID: true } kind)
            foreach (var range in kind.rangeAttackInfoList)
            {
                if (step.useRangeAttackID && range.rangeAttackID == step.rangeAttackID) range.eventOnRangeAttack.Call();
                if (step.disableRangeAttackID && range.rangeAttackID == step.rangeAttackIDToDisable) range.eventOnDisableRangeAttack.Call();
            }
        if (hurts) checkSurfaceFoundOnAttack(false);
    }

    void Place(damageTriggerActiveInfo step, hitCombat trigger, bool main)
    {
        bool always = placeTriggerInFrontOfCharacterOnAllAttacks || currentGrabbedWeaponInfo is { placeTriggerInFrontOfCharacterOnAllAttacks: true };
        if (!always && !step.changeDamageTriggerToLimb)
        {
            // Takes along what was hung on the trigger, which PutBack finds by its parent.
            PutBack(trigger.Transform);
            return;
        }

        // The limb is used only when neither the flags for all attacks nor the step ask for the
        // front. The front is the given parent, or the character itself without one.
        var place = !always && !step.placeTriggerInFrontOfCharacter ? getCharacterHumanBone(step.limbToPlaceTrigger)
            : parentToPlaceTriggerInFrontOfCharacter != null ? parentToPlaceTriggerInFrontOfCharacter : playerControllerGameObject?.Transform;
        // A body without that bone leaves the trigger where the last step put it.
        if (place == null) return;

        Move(trigger.Transform, place);
        // Moved after the trigger and hung on it, so the rays follow it; the order in the list is
        // what lets PutBack undo both.
        if (main && currentMeleeWeapon.raycastCheckTransformParent is { } rays) Move(rays, trigger.Transform);
    }

    void Move(Transform what, Transform place)
    {
        // Noted at the first move only. A second step that moves the same thing from hand to foot
        // must not make the hand its home.
        if (!moved.Exists(m => m.What == what)) moved.Add((what, what.Parent, what.LocalPosition, what.LocalRotation, what.LocalScale));
        what.SetParent(place);
        what.SetLocalPose(Vector3.Zero, Quaternion.Identity);
    }

    /// <param name="only">With what hangs on it; null for all.</param>
    void PutBack(Transform only = null)
    {
        // what was moved last hangs on what was moved first
        for (int i = moved.Count - 1; i >= 0; i--)
        {
            var (what, home, position, rotation, scale) = moved[i];
            // Going backwards, what hangs on the trigger is reached while the trigger is still its
            // parent, and RemoveAt doesn't shift the entries still to be looked at.
            if (only != null && what != only && what.Parent != only) continue;

            moved.RemoveAt(i);
            if (what == null) continue;

            // With its home gone there is nothing to return to, so it goes as well. A home of null
            // is not a destroyed one: what had no parent gets none again.
            if (home is { IsDestroyed: true }) what.SceneObject.Destroy();
            else
            {
                // The parent comes first, since the pose and scale after it are relative to it.
                what.SetParent(home);
                what.SetLocalPose(position, rotation);
                what.LocalScale = scale;
            }
        }
    }

    void Resize(bool main, damageTriggerActiveInfo step)
    {
        // Zero counts as no offset given, so the centre stays where it was rather than going to
        // zero.
        bool shifts = step.newTriggerOffset != Vector3.Zero;
        if (main)
        {
            setHitCombatScale(step.newTriggerScale);
            if (shifts) setHitCombatOffset(step.newTriggerOffset);
        }
        else if (mainDualWieldMeleeWeaponObjectSystem is { } other)
        {
            other.setHitCombatScale(step.newTriggerScale);
            if (shifts) other.setHitCombatOffset(step.newTriggerOffset);
        }
    }

    /// <summary>What hurts is as large as when the weapon was taken.</summary>
    void RestoreSize(bool main)
    {
        if (main)
        {
            setOriginalHitCombatScale();
            setOriginalHitCombatOffset();
        }
        else if (mainDualWieldMeleeWeaponObjectSystem is { } other)
        {
            other.setOriginalHitCombatScale();
            other.setOriginalHitCombatOffset();
        }
    }

    public void setHitCombatScale(Vector3 newScale)
    {
        // A weapon whose trigger has no box keeps its shape, and restoring it does nothing either.
        if (currentHitCombatBoxCollider != null) currentHitCombatBoxCollider.Size = newScale;
    }

    public void setHitCombatOffset(Vector3 newOffset)
    {
        if (currentHitCombatBoxCollider != null) currentHitCombatBoxCollider.Center = newOffset;
    }

    public void setOriginalHitCombatScale() => setHitCombatScale(originalHitCombatColliderSize);
    public void setOriginalHitCombatOffset() => setHitCombatOffset(originalHitCombatColliderCenter);

    /// <summary>Looks further ahead than the weapon reaches while it hurts, so that fast blows miss nobody.</summary>
    public void checkSurfacesDetectedRaycast(float capsuleRadius, bool enableMainHitCombat)
    {
        var trigger = enableMainHitCombat ? currentHitCombat : dualWieldHitCombat;
        var from = enableMainHitCombat ? raycastCheckTransfrom : mainDualWieldMeleeWeaponObjectSystem?.raycastCheckTransfrom;
        if (trigger is not { currentlyEnabled: true } || from == null) return;

        // With a capsuleCastDistance of 2 and a capsuleCastRadius of .25, the ends of the line lie
        // .25 and 1.75 ahead; a capsuleRadius of .25 then covers 0 to 2.
        Physics.OverlapCapsule(from.Position + from.Forward * capsuleCastRadius, from.Position + from.Forward * (capsuleCastDistance - capsuleCastRadius),
            capsuleRadius, hits, trigger.layerMask);
        foreach (var found in hits)
        {
            // One object may have several colliders in reach, and the look is repeated on later
            // frames; it is told of once until the list is cleared.
            if (detectedObjectsOnReturn.Contains(found.SceneObject)) continue;

            detectedObjectsOnReturn.Add(found.SceneObject);
            trigger.checkTriggerInfo(found, true);
        }
        hits.Clear();
    }

    // what hurts tells by these names, and so do fists and feet
    public void setDamageDetectedOnTriggerById(int attackID) => TellHit(currentHitCombat, attackID);
    public void setDamageDetectedOnDualWieldTriggerById(int attackID) => TellHit(dualWieldHitCombat, attackID);
    public void setNoDamageDetectedOnTriggerById(SceneObject objectDetected) => TellTouch(currentHitCombat);
    public void setNoDamageDetectedOnDualWieldTriggerById(SceneObject objectDetected) => TellTouch(dualWieldHitCombat);

    void TellTouch(hitCombat trigger)
    {
        if (trigger is { currentlyEnabled: true }) Meet(trigger, hurt: false);
    }

    void TellHit(hitCombat trigger, int attackID)
    {
        // A hit counts only while a weapon is carried and its trigger has really applied damage; a
        // touch has to do no more than find the trigger enabled.
        if (!carryingObject || trigger is not { damageAppliedInLastAttack: true }) return;

        if (currentGrabbedWeaponInfo is { useEventsOnDamageDetected: true } kind
            && kind.eventOnDamageInfoList.Find(info => info.damageInfoID == attackID) is { } told)
        {
            // May be null; the weapon's own event is called all the same, and only the remote
            // events need somebody to go to.
            var victim = trigger.getLastSurfaceDetected();
            told.eventOnDamageDetected.Call();
            if (told.useRemoteEvent && victim != null
                && (!kind.checkObjectsToUseRemoteEventsOnDamage || Layers.Has(kind.layerToUseRemoteEventsOnDamage, victim.Layer)))
                Qorvel_Utils.activateRemoteEvents(told.remoteEventNameList, victim);
        }
        // Reached whether or not the kind has an event for this attack.
        Meet(trigger, hurt: true);
    }

    public void addEventOnDamageInfoList(string weaponInfoName)
    {
        // The number is read before the entry is added, so it equals its index: a list of three
        // gets number 3. An unknown name adds nothing.
        if (grabbedWeaponInfoList.Find(info => info.Name == weaponInfoName) is { eventOnDamageInfoList: var list })
            list.Add(new() { damageInfoID = list.Count });
    }

    /// <summary>What happens when one of the attacks has hurt somebody.</summary>
    public class eventOnDamageInfo
    {
        /// <summary>The number of the attack.</summary>
        public int damageInfoID;
        public EventList eventOnDamageDetected = new();
        /// <summary>Of the one who was hurt.</summary>
        public bool useRemoteEvent;
        public List<string> remoteEventNameList = [];
    }

    /// <summary>What a weapon does from afar during an attack.</summary>
    public class rangeAttackInfo
    {
        public int rangeAttackID;
        public EventList eventOnRangeAttack = new(), eventOnDisableRangeAttack = new();
    }
}
