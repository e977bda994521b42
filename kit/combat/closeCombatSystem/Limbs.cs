/*
 * Keeps the limbs that can do damage and opens their triggers for one attack at a time. Arm ends
 * the previous attack through Disarm, fills strikingLimbs, and either opens the triggers at once
 * or leaves that to OpenWindows, which works through timed windows. Other methods build the limbs
 * from a prefab, hand them their settings, and move them under another parent and back. A limb's
 * index in combatLimbList is also its trigger id, so udpateHitCombatInfo has to follow any change
 * to that list.
 */
namespace Qorvel;

/// <summary>The parts of the body that hurt, and when they do.</summary>
public partial class closeCombatSystem
{
    public List<combatLimbInfo> combatLimbList = [];
    /// <summary>
    /// The triggers get this only through udpateHitCombatInfo, while the ray in PlaceOfHit reads it
    /// directly.
    /// </summary>
    public int layerMaskToDamage;
    public bool useCustomIgnoreTags;
    public List<string> customTagsToIgnoreList = [];
    /// <summary>
    /// Scales every limb's own hitDamage. Change it through setGeneralAttackDamageMultiplierValue,
    /// because writing the field alone doesn't reach the triggers.
    /// </summary>
    public float generalAttackDamageMultiplier = 1;
    /// <summary>How hard loose things are pushed; 0 for not at all.</summary>
    public float addForceMultiplier;
    /// <summary>Each attack decides anew whether those who are hit react.</summary>
    public bool setCanActivateReactionSystemTemporallyState;
    public bool canActivateReactionSystemTemporally;
    /// <summary>What hurts stands in front of the character, whatever strikes.</summary>
    public bool placeTriggerInFrontOfCharacterOnAllAttacks;

    /// <summary>Moments of attacks are shares of their length, not seconds.</summary>
    public bool useAnimationPercentageDuration = true;
    /// <summary>Percent instead of shares.</summary>
    public bool useAnimationPercentageOver100;

    // what the set-up of a body needs
    public SceneObject hitCombatPrefab;
    public float defaultArmHitDamage = 10, defaultLegHitDamage = 15;

    /// <summary>
    /// Filled by Arm and emptied by Disarm. Only limbs with a hitCombatManager get in, which is why
    /// OpenOrClose uses it without a null check.
    /// </summary>
    readonly List<combatLimbInfo> strikingLimbs = [];
    /// <summary>
    /// Set by Arm for each attack, then read by Prepare for the block and by MeetSurface for the
    /// bounce.
    /// </summary>
    bool currentAttackCanBeBlocked = true;
    /// <summary>
    /// Not null while the triggers hang under another body; setOriginalParentForDamageTriggers does
    /// nothing without it.
    /// </summary>
    Transform newDamageTriggerParent;
    Routine damageTriggerCoroutine;

    /// <summary>Nothing hurts any more.</summary>
    void Disarm()
    {
        // The routines stop before the limbs are let go, so that no window still to come sounds a
        // swing or ends a blow for an attack that is over.
        StopRoutine(ref eventInfoListCoroutine);
        StopRoutine(ref damageTriggerCoroutine);
        strikingLimbs.Clear();
        foreach (var limb in combatLimbList)
        {
            if (limb.hitCombatManager is not { } hurts) continue;

            hurts.setCurrentState(false);
            hurts.setIgnoreDetectedObjectsOnListState(false);
            // Takes back a radius that a window of the attack may have set.
            hurts.setNewSphereColliderTriggerRadius(limb.originalTriggerRadius);
            // Puts the general setting back after Prepare may have turned reactions off for a
            // single attack.
            if (setCanActivateReactionSystemTemporallyState) hurts.setCanActivateReactionSystemTemporallyState(canActivateReactionSystemTemporally);
        }
    }

    /// <summary>
    /// Needs currentCombo to be set and its comboCounter to be the index of this attack. Both go to
    /// the triggers, and setDamageDetectedOnTriggerById later uses them to find the attack again.
    /// </summary>
    void Arm(combatAttackInfo attack)
    {
        Disarm();
        currentAttackCanBeBlocked = !attack.attackCantBeBlocked;
        if (attack.attackCantBeBlocked && useEventsOnAttackCantBeBlocked) eventOnAttackCantBeBlocked.Call();

        bool inFront = placeTriggerInFrontOfCharacterOnAllAttacks || currentCombo.placeTriggerInFrontOfCharacter;
        foreach (var limb in combatLimbList)
        {
            // With the trigger in front, limbForAttack is not looked at: only limbs of type
            // in_front take part.
            if (limb.hitCombatManager is not { } hurts || !(inFront ? limb.limbType == colliderPlace.in_front : Strikes(limb, attack.limbForAttack))) continue;

            strikingLimbs.Add(limb);
            hurts.setCurrentAttackInfoIndex(combatTypeInfoList.IndexOf(currentCombo), currentCombo.comboCounter);
            // The plain 1 is written too, or the multiplier of an earlier attack would stay on the
            // limb.
            hurts.setCurrentExtraDamageValue(attack.useExtraDamageMultiplier ? attack.extraDamageMultiplier : 1);
            // With timed windows the limb is only listed here. Its trigger stays closed until
            // OpenOrClose prepares and opens it.
            if (attack.useDamageTriggerActiveInfo) continue;

            Prepare(hurts, attack);
            if (attack.ignoreAttackAnimationAndDamageTrigger) continue;

            hurts.setCurrentState(true);
            hurts.reloadMainColliderEnabled();
        }
        // Started once the loop is through, so the windows work on the complete list of striking
        // limbs.
        if (attack.useDamageTriggerActiveInfo) StartRoutine(ref damageTriggerCoroutine, OpenWindows(attack));
    }

    /// <summary>
    /// A limb whose own type is asked for always strikes. Beyond that, both takes every limb, the
    /// two pairs take left and right, and in_front takes the last limb in the list as a fallback.
    /// </summary>
    bool Strikes(combatLimbInfo limb, colliderPlace place) => limb.limbType == place || place switch
    {
        colliderPlace.both => true,
        colliderPlace.both_legs => limb.limbType is colliderPlace.right_leg or colliderPlace.left_leg,
        colliderPlace.both_arms => limb.limbType is colliderPlace.right_arm or colliderPlace.left_arm,
        colliderPlace.in_front => limb == combatLimbList[^1],
        _ => false,
    };

    void Prepare(hitCombat hurts, combatAttackInfo attack)
    {
        // Only ever turns reactions off, and only if the general setting has them on. Disarm turns
        // them back on, so the next attack starts from the general setting.
        if (setCanActivateReactionSystemTemporallyState && canActivateReactionSystemTemporally && attack.ignoreActivateReactionSystem)
            hurts.setCanActivateReactionSystemTemporallyState(false);
        hurts.setNewDamageReactionID(attack.damageReactionID);
        hurts.setCustomDamageCanBeBlockedState(currentAttackCanBeBlocked);
    }

    IEnumerator<Wait> OpenWindows(combatAttackInfo attack)
    {
        // A block being cancelled holds the attack's windows back for 0.3 seconds, during which
        // the animator flag is up.
        if (canCancelBlockToStartAttackActive)
        {
            Log.If(showDebugPrint, "cancel block");
            animator?.SetBool(cancelBlockReactionStateName, true);
            yield return Wait.Seconds(.3f);
            animator?.SetBool(cancelBlockReactionStateName, false);
            canCancelBlockToStartAttackActive = false;
        }

        // Read after that wait, so every window moves back with it instead of losing time to it.
        float begun = Time.Now;
        var windows = attack.damageTriggerActiveInfoList;
        foreach (var window in windows)
        {
            // The windows belong to the attack and are used again each time it is struck. Without
            // this reset the loop below would end at once the second time.
            window.delayTriggered = false;
            window.calculatedPercentageAttackDuration = SecondsUntil(window, attack);
        }
        while (windows.Exists(window => !window.delayTriggered))
        {
            yield return Wait.Frame;
            // Windows that fall due in the same frame run in list order, so the last of them
            // decides whether the triggers end up open. A delay of 0 fires on the first frame
            // after the start.
            foreach (var window in windows)
            {
                if (window.delayTriggered || Time.Now <= begun + window.calculatedPercentageAttackDuration) continue;

                window.delayTriggered = true;
                OpenOrClose(window, attack);
            }
        }

        // Reached only when every window has had its turn, so a block held before the attack
        // doesn't come back in the middle of it.
        if (blockActivePreviously && !blockInputPaused) RaiseBlockSoon();
        // For such an attack the end of the last window is the end of the blow; with no windows at
        // all it ends straight away.
        if (attack.ignoreAttackAnimationAndDamageTrigger) EndBlow(attack);
    }

    /// <summary>
    /// Gives seconds from the start of the attack. For a Length of 2, a share of 0.25 gives 0.5
    /// seconds, and so does 25 when percent are used. Without shares the delay is taken as seconds
    /// already.
    /// </summary>
    float SecondsUntil(damageTriggerActiveInfo window, combatAttackInfo attack)
    {
        float delay = window.delayToActiveTrigger;
        if (!useAnimationPercentageDuration) return delay;

        if (useAnimationPercentageOver100) delay /= 100;
        // Only logged, not limited: a share of 1.5 on a Length of 2 still gives 3 seconds.
        if (delay > 1)
            Log.If(showDebugPrint,
                "ERRRORORORROOROROR: DELAY IS HIGHER THAN 1 FIXXXXXXXXXXX----------------------------------------"
                + ".............................................");
        return attack.Length * delay;
    }

    void OpenOrClose(damageTriggerActiveInfo window, combatAttackInfo attack)
    {
        // A window either opens or closes the triggers. For an attack that ignores the damage
        // trigger even an opening window closes them.
        bool hurting = window.activateDamageTrigger && !attack.ignoreAttackAnimationAndDamageTrigger;
        // a hit may end the attack, and with it this list
        for (int i = 0; i < strikingLimbs.Count; i++)
        {
            var hurts = strikingLimbs[i].hitCombatManager;
            // Applies to closing windows as well, and lasts until another window changes it or
            // Disarm restores the original radius.
            if (window.setNewTriggerRadius) hurts.setNewSphereColliderTriggerRadius(window.newTriggerRadius);
            hurts.setCurrentState(hurting);
            if (!hurting) continue;

            Prepare(hurts, attack);
            hurts.setIgnoreForcesToApplyOnAttackActiveState(attack.ignoreForcesToApplyOnAttack);
            hurts.setIgnoreDetectedObjectsOnListState(attack.ignoreStoreDetectedObjectOnList);
            hurts.reloadMainColliderEnabled();
            hurts.setUseCastAllDamageDetectionState(window.useCastAllDamageDetection);
        }
        // Outside the loop, so the swing is heard once for each opening window and not once for
        // each limb. No object and located false leave only the air sound.
        if (hurting) MeetSurface(null, null, located: false);
    }

    /// <summary>Makes a body's hands and feet hurt.</summary>
    public void assignBasicCombatTriggers()
    {
        // Both checks come before removeLimbParts, so a call that fails leaves the existing limbs
        // alone.
        if (hitCombatPrefab == null)
        {
            Log.Warning("Assign the hit combat prefab to create the combat limbs");
            return;
        }
        if (Transform.GetBelow<Animator>() is not { } body)
        {
            Log.Warning("Animator not found in character, make sure it has one assigned");
            return;
        }

        removeLimbParts();
        animator = body;
        AddLimb(Bone.LeftFoot, "Hit Combat Left Foot", defaultLegHitDamage, colliderPlace.left_leg);
        AddLimb(Bone.RightFoot, "Hit Combat Right Foot", defaultLegHitDamage, colliderPlace.right_leg);
        AddLimb(Bone.LeftHand, "Hit Combat Left Hand", defaultArmHitDamage, colliderPlace.left_arm);
        AddLimb(Bone.RightHand, "Hit Combat Right Hand", defaultArmHitDamage, colliderPlace.right_arm);
        // Comes last because ids follow from the finished list, and the limbs' original places
        // from where they now hang.
        udpateHitCombatInfo();
    }

    void AddLimb(Bone bone, string limbName, float hitDamage, colliderPlace limbType)
    {
        // A missing bone leaves its limb out and moves later ids up: without a left foot, the
        // right foot gets id 0.
        if (animator.GetBone(bone) is not { } parent) return;

        var limb = hitCombatPrefab.Clone(parent.Position, parent.Rotation, parent);
        limb.Name = limbName;
        addCombatPlace(limbName, hitDamage, limb, limbType);
        combatLimbList[^1].hitCombatManager?.assignMainCollider();
        // The collider stays off until enableOrDisableCloseCombatTriggers turns it on with the
        // mode.
        combatLimbList[^1].hitCombatManager?.setMainColliderEnabledState(false);
    }

    /// <summary>
    /// Only adds the entry: owner, id, layers and damage are missing until udpateHitCombatInfo
    /// runs. A null limb leaves manager and trigger null, and such an entry is skipped elsewhere.
    /// </summary>
    public void addCombatPlace(string limbName, float hitDamage, SceneObject limb, colliderPlace limbType) =>
        combatLimbList.Add(new()
        {
            name = limbName, hitDamage = hitDamage, limb = limb, limbType = limbType, hitCombatManager = limb?.Get<hitCombat>(), trigger = limb?.Get<Collider>()
        });

    /// <summary>After any change to the limbs: tells each whose it is and what it hurts.</summary>
    public void udpateHitCombatInfo()
    {
        // Call this while the triggers hang in their own places, because their present parent and
        // position are recorded as the original ones.
        for (int i = 0; i < combatLimbList.Count; i++)
        {
            var limb = combatLimbList[i];
            if (limb.hitCombatManager is not { } hurts) continue;

            hurts.getOwner(SceneObject);
            hurts.setCustomLayerMask(layerMaskToDamage);
            hurts.setAddForceMultiplierValue(addForceMultiplier);
            hurts.setNewHitDamage(limb.hitDamage * generalAttackDamageMultiplier);
            // setDamageDetectedOnTriggerById uses this number as an index, so removing or
            // reordering limbs without a new run would credit hits to the wrong limb.
            hurts.setTriggerId(i);
            hurts.setNewSphereColliderTriggerRadius(limb.originalTriggerRadius);
            hurts.setCustomTagsToIgnore(useCustomIgnoreTags ? customTagsToIgnoreList : null);
            (limb.originalParent, limb.originalLocalPosition) = (hurts.Transform.Parent, hurts.Transform.LocalPosition);
        }
    }

    public void removeLimbParts()
    {
        foreach (var limb in combatLimbList) limb.limb?.Destroy();
        combatLimbList.Clear();
    }

    public void enableOrDisableCloseCombatTriggers(bool state)
    {
        // Switches the main collider by way of hitCombatManager, whereas enableOrDisableTriggers
        // sets limb.trigger directly.
        foreach (var limb in combatLimbList) limb.hitCombatManager?.setMainColliderEnabledState(state);
    }

    /// <summary>Off for somebody who goes down: he also lets go of whatever he was about to do.</summary>
    public void enableOrDisableTriggers(bool state)
    {
        // Comes before the colliders go off, so that attack and block are ended and not just left
        // without effect.
        if (!state) LetGo();
        foreach (var limb in combatLimbList)
            if (limb.trigger != null) limb.trigger.Enabled = state;
    }

    public void enableTriggersIfCombatModeActive()
    {
        if (currentPlayerMode) enableOrDisableTriggers(true);
    }

    /// <summary>Puts what hurts under another body's limbs.</summary>
    public void setNewParentForDamageTriggers(Transform newParent)
    {
        newDamageTriggerParent = newParent;
        if (newParent == null) return;

        foreach (var limb in combatLimbList)
        {
            if (limb.hitCombatManager is not { } hurts) continue;

            hurts.Transform.SetParent(newParent);
            hurts.Transform.LocalPosition = Vector3.Zero;
            // A body that is already there is made kinematic. One that has to be added is noted in
            // addedBody, so that the way back destroys only what was added here.
            if (hurts.Get<Body>() is { } body) body.IsKinematic = true;
            else hurts.SceneObject.Add(limb.addedBody = new() { IsKinematic = true });
        }
    }

    public void setOriginalParentForDamageTriggers()
    {
        if (newDamageTriggerParent == null) return;

        newDamageTriggerParent = null;
        foreach (var limb in combatLimbList)
        {
            if (limb.hitCombatManager is not { } hurts || limb.originalParent == null) continue;

            hurts.Transform.SetParent(limb.originalParent);
            hurts.Transform.LocalPosition = limb.originalLocalPosition;
            hurts.setNewSphereColliderTriggerRadius(limb.originalTriggerRadius);
            limb.addedBody?.Destroy();
            limb.addedBody = null;
        }
    }

    public void addOrRemoveObjectToIgnoreByHitTriggers(SceneObject objectToIgnore, bool state)
    {
        foreach (var limb in combatLimbList) limb.hitCombatManager?.addOrRemoveObjectToIgnore(objectToIgnore, state);
    }

    public void setGeneralAttackDamageMultiplierValue(float newValue)
    {
        generalAttackDamageMultiplier = newValue;
        // Always reckons from the limb's own hitDamage, so changes don't pile up: a limb of 10
        // goes to 15 at 1.5 and then to 20 at 2, not 30.
        foreach (var limb in combatLimbList) limb.hitCombatManager?.setNewHitDamage(limb.hitDamage * newValue);
    }

    /// <summary>
    /// Adds to the multiplier rather than scaling it: 1 and an extra 0.25 make 1.25.
    /// </summary>
    public void generalAttackDamageMultiplierIncreaseStat(float extraValue) =>
        setGeneralAttackDamageMultiplierValue(generalAttackDamageMultiplier + extraValue);
    public void initializeGeneralAttackDamageMultiplierStatAmount(float newValue) => setGeneralAttackDamageMultiplierValue(newValue);
    public float getGeneralAttackDamageMultiplierValue() => generalAttackDamageMultiplier;
}
