/*
 * Decides when an arrow may leave the bow, and turns the time the string was pulled into damage
 * and drop. The fire key goes through inputFireArrow and TryToFire to fireLoadedArrow, which
 * starts the movement of the arms but creates no projectile. That is left to fireCurrentBowWeapon,
 * and setPullBowState(false) has to follow it, because it changes the projectiles last fired.
 * activateLoadBowAction clears arrowIsFired for the next arrow. For a bow that the fire key raised
 * by itself, the loop in UpdateBow carries the shot on through FireWithoutAim.
 */
namespace Qorvel;

/// <remarks>The longer the string is pulled, the harder and straighter the arrow flies.</remarks>
public partial class bowSystem
{
    /// <summary>Seconds from one arrow to the next, and from raising the bow to the first.</summary>
    public float minTimeToShootArrows = 2, minTimeToAimBow = 1.5f;

    /// <summary>The fire key aims by itself, and shoots as soon as it can.</summary>
    public bool canFireBowWithoutAimEnabled;
    public float delayToFireBowWithoutAim;
    /// <summary>As long as the key is held.</summary>
    public bool autoFireArrowsWithoutAim;
    /// <summary>Seconds from the arrow until the bow goes down again.</summary>
    public float waitTimeToStopAutoFire = .5f;
    public bool setCameraStateIfNoAimInputUsedEnabled;

    public bool ignoreDurability;
    public float generalAttackDurabilityMultiplier = 1;
    public EventList eventOnFireArrow = new();

    [RunTime] public bool arrowIsFired, fireArrowWithoutAimActive;

    /// <summary>0 while the string is slack.</summary>
    float pulledAt;
    /// <summary>
    /// Negative infinity lets the first arrow go without the wait between arrows. shotAt is
    /// measured on now, the other on Time.Now, so the two can't be compared.
    /// </summary>
    float shotAt = float.NegativeInfinity, lastTimeCheckFireArrowWithoutAim;
    bool stopsAfterArrow;
    float armsRest;
    int lastAmountOfFiredProjectiles;

    public void resetLastAmountOfFiredProjectiles() => lastAmountOfFiredProjectiles = 0;
    public int getLastAmountOfFiredProjectiles() => lastAmountOfFiredProjectiles;

    public void inputFireArrow()
    {
        // TryToFire stands amid the conditions because it acts: if it shoots, the key has done its
        // work. What follows is for a bow that isn't loaded yet and may be raised by the fire key.
        if (!bowActive || !canUseWeaponsInput() || TryToFire() || !canFireBowWithoutAimEnabled || bowLoadedActive) return;

        fireArrowWithoutAimActive = true;
        stopsAfterArrow = false;
        lastTimeCheckFireArrowWithoutAim = Time.Now;
        setAimState(true);
        // bowLoadedActive shows whether the aim was taken up. If it wasn't, the flag is withdrawn,
        // or FireWithoutAim would go on trying for a bow that is still down.
        if (!bowLoadedActive) fireArrowWithoutAimActive = false;
        else if (setCameraStateIfNoAimInputUsedEnabled) CheckCamera(true);
    }

    bool TryToFire()
    {
        // Both waits must be over, counted from different moments. With the defaults, a bow raised
        // at 9 that shot at 10 is ready after 12, the later of 9 + 1.5 and 10 + 2. A pulledAt of 0
        // means that the string is still slack.
        if (!bowLoadedActive || arrowIsFired || pulledAt == 0 || now <= shotAt + minTimeToShootArrows || now <= aimedAt + minTimeToAimBow) return false;

        Log.If(showDebugPrint, "fire");
        fireLoadedArrow();
        return true;
    }

    public void inputStopFireArrowWithoutAim()
    {
        if (!bowActive || !fireArrowWithoutAimActive) return;

        setAimState(false);
        fireArrowWithoutAimActive = stopsAfterArrow = false;
    }

    void FireWithoutAim()
    {
        if (!fireArrowWithoutAimActive) return;

        // Two phases share one timer: first the delay before the shot, then, once stopsAfterArrow
        // is set, the wait until the bow goes down. With autoFireArrowsWithoutAim the second phase
        // isn't entered, and each shot restarts the delay until the key is let go.
        if (stopsAfterArrow)
        {
            if (Time.Now > lastTimeCheckFireArrowWithoutAim + waitTimeToStopAutoFire) inputStopFireArrowWithoutAim();
        }
        else if (Time.Now > lastTimeCheckFireArrowWithoutAim + delayToFireBowWithoutAim && canUseWeaponsInput() && TryToFire())
            (stopsAfterArrow, lastTimeCheckFireArrowWithoutAim) = (!autoFireArrowsWithoutAim, Time.Now);
    }

    /// <summary>A blow can stop the arms amid their movement, and nothing would ever pull the string.</summary>
    void CheckArms()
    {
        const float patience = .4f;
        bool waits = aimingBowActive && pulledAt == 0 && !stopsAfterArrow && mainPlayerActionSystem is { actionActive: false };
        // Counts unbroken rest: a step in which an action plays, the string is pulled or the aim
        // is gone sets it back to 0. Past .4 seconds the arrow is loaded again.
        armsRest = waits ? armsRest + Time.PhysicsStep : 0;
        if (armsRest < patience) return;

        armsRest = 0;
        activateLoadBowAction();
    }

    public void fireLoadedArrow()
    {
        if (!bowActive || !bowLoadedActive) return;

        (arrowIsFired, shotAt) = (true, now);
        lastAmountOfFiredProjectiles++;
        mainPlayerActionSystem?.activateCustomAction(fireArrowActionName);
        eventOnFireArrow.Call();
        if (UsesArrowsOfInventory)
        {
            // The arrow is taken before the check, so that shooting the last one is noticed at
            // once and starts the wait that lowers the bow.
            mainArrowManager?.useArrowFromInventory(1);
            checkIfArrowsFoundOnInventoryToCancelBowState();
        }
        mainGrabbedObjectMeleeAttackSystem?.checkDurabilityOnAttackOnCurrentWeapon(ignoreDurability, generalAttackDurabilityMultiplier);
    }

    // what the movements of the arms call

    /// <summary>Takes the next arrow, as long as the bow is aimed.</summary>
    public void activateLoadBowAction()
    {
        if (!aimingBowActive)
        {
            Log.If(showDebugPrint, "no aiming active, cancelling load bow action");
            return;
        }
        if (UsesArrowsOfInventory)
        {
            checkIfArrowsFoundOnInventory();
            // Without arrows arrowIsFired keeps its value, so after a shot TryToFire goes on
            // refusing.
            if (!arrowsAvailableToFire) return;
        }
        arrowIsFired = false;
        mainPlayerActionSystem?.activateCustomAction(loadArrowActionName);
    }

    public void checkBowHolderLoadArrow()
    {
        if (aimingBowActive) Holder?.checkEventOnLoadArrow();
        else
        {
            Log.If(showDebugPrint, "trying to load arrow when the bow is not being aimed, cancelling");
            setPositionToPlaceArrowActiveState(false);
        }
    }

    public void checkBowHolderFireArrow() => Holder?.checkEventOnFireArrow();

    public void fireCurrentBowWeapon()
    {
        if (!bowActive || currentSimpleWeaponSystem == null) return;

        // Down and up in one call make a single press, so the weapon isn't left with its trigger
        // held.
        currentSimpleWeaponSystem.inputShootWeaponOnPressDown();
        currentSimpleWeaponSystem.inputShootWeaponOnPressUp();
    }

    /// <summary>The string is pulled, or has just been let go.</summary>
    public void setPullBowState(bool state)
    {
        float pulled = pulledAt == 0 ? 0 : now - pulledAt;
        bool wasPulled = pulledAt != 0;
        // now starts at 1 and doesn't run backwards, so the time of a pull can't be mistaken for
        // the 0 of a slack string.
        pulledAt = state ? now : 0;
        if (state || !wasPulled || currentBowWeaponSystemInfo is not { } kind || currentSimpleWeaponSystem == null) return;

        // The inner Max keeps the upper bound from falling below 1, where Clamp would throw. With
        // the defaults, 2 seconds give 1 + 2 * .1 = 1.2.
        float damage = Math.Clamp(1 + pulled * kind.pullBowDamageRateMultiplier, 1, MathF.Max(1, kind.maxPullBowDamageRateMultiplier));
        // Longer pulls make the arrow fall less. With the defaults, 2 seconds give 30 - 2 / .1 =
        // 10, while 4 seconds would give -10 and become 1 on the next line. A rate of 0 or less
        // skips the division and gives 1.
        float drop = kind.pullBowForceRateMultiplier <= 0 ? 1 : kind.initialPullBowForceRateMultiplier - pulled / kind.pullBowForceRateMultiplier;
        if (drop <= 0) drop = 1;
        Log.If(showDebugPrint, $"time {pulled} {drop} {damage}");
        foreach (var projectile in currentSimpleWeaponSystem.getLastProjectilesSystemListFired())
        {
            if (projectile == null) continue;

            var arrow = projectile.Get<arrowProjectile>();
            // Surfaces are handed over before the check for multipliers, so they also reach arrows
            // whose kind ignores the pull.
            if (kind.checkSurfaceTypeDetected) arrow?.setArrowSurfaceTypeInfoList(kind.arrowSurfaceTypeInfoList);
            if (!kind.usePullBowMultipliers) continue;

            projectile.setProjectileDamageMultiplier(damage);
            arrow?.setNewArrowDownForce(drop);
        }
    }

    void StopLoading() => mainPlayerActionSystem?.stopCustomActionIfCurrentlyActive(loadArrowActionName);

    bowHolderSystem Holder
    {
        get
        {
            // Looks below the player for a bow when none is set, and keeps what it finds together
            // with its durability. It can still be null, so callers use ?.
            if (currentBowHolderSystem == null && mainPlayerController != null && mainPlayerController.SceneObject.GetBelow<bowHolderSystem>() is { } found)
                (currentBowHolderSystem, currentBowDurabilityInfo) = (found, found.Get<durabilityInfo>());
            return currentBowHolderSystem;
        }
    }
}
