/*
 * Adjusts a blow for the body part that it lands on, and keeps the separate amounts that such
 * parts can lose. ApplyWeakSpot takes the nearest usable spot, changes its caller's damage,
 * critical and kills values by reference, drains the spot's current pool and wears its armour.
 * CallWeakSpot reads whether the character is dead, so it has to follow the damage for a deadly
 * blow to count. The searches by distance share IsUsable, which drops ignored and used-up spots.
 * The setters that take a name reach their spot through Change.
 */
namespace Qorvel;

/// <summary>Parts of the body that hurt more, or that can be lost on their own.</summary>
public partial class health
{
    /// <summary>
    /// Turns HasWeakSpots off without changing useWeakSpots, so characterHasWeakSpotList still
    /// answers by the setting alone.
    /// </summary>
    [RunTime] public bool ignoreWeakSpotsActive;

    /// <summary>
    /// Saved in OnCreate, for setOriginalUseWeakSpotsActiveState to put back.
    /// </summary>
    bool originalUseWeakSpots;
    string currentWeakSpotNameToAdjust = "";

    bool HasWeakSpots => advancedSettings.useWeakSpots && !ignoreWeakSpotsActive;

    /// <summary>Applies the spot that was hit.</summary>
    /// <returns>The spot; null where none is near.</returns>
    weakSpot ApplyWeakSpot(in Damage blow, ref float damage, ref bool critical, ref bool kills)
    {
        int index = getClosesWeakSpotIndex(blow.Part ?? blow.Position);
        // Negative when the list is empty or no spot is usable; the blow then keeps its values.
        if (index < 0) return null;

        var spot = advancedSettings.weakSpots[index];
        // who dies of the blow anyway needs no weak spot
        if (kills || damage >= healthAmount && !dead) return spot;

        // Reached by a blow that leaves a living character some health, or by one on a dead body
        // that isn't marked as killing. Pools and armour can therefore still suffer after death.
        Log.If(showDamageReceivedDebugInfo, $"{spot.name} weak spot detected with a damage multiplier of {spot.damageMultiplier}");
        // A one-shot spot sets kills and leaves the damage as it is: with a minimum of 10, a
        // damage of 10 doesn't kill but 11 does. Other spots scale by the blow's share: damage 20,
        // multiplier 3 and share 0.5 give 20 * (1 + 2 * 0.5) = 40, while a share of 0 leaves 20.
        if (spot.killedWithOneShoot) kills = !spot.needMinValueToBeKilled || damage > spot.minValueToBeKilled;
        else if (!advancedSettings.notHuman) damage *= 1 + (spot.damageMultiplier - 1) * blow.WeakSpotShare;

        if (spot.useCriticalDamageSpot)
        {
            int drawn = Chance.Range(0, 101);
            // Both bounds are excluded: with 20 and 40, a draw of 21 or 39 is critical, 20 or 40
            // is not. The result replaces whatever the caller had in critical.
            critical = drawn > spot.criticalDamageProbability.X && drawn < spot.criticalDamageProbability.Y;
            Log.If(showDamageReceivedDebugInfo, $"{drawn}");
        }
        // Both the switch for the whole body and the spot's own must be on. The pool is drained
        // before the critical multiplier below, so it loses the damage without it.
        if (advancedSettings.useHealthAmountOnSpotEnabled && spot.useHealthAmountOnSpot)
        {
            // No pool is found when custom states are on and none has the current ID; the blow
            // then goes on without draining anything. A blow that already kills takes the whole
            // remaining health from the pool instead of its damage.
            if (spot.CurrentPool is not { } pool) Log.Warning($"WARNING: Index for useCustomStateHealthAmountOnSpotEnabled not found for {spot.name}");
            else if (!pool.healthAmountOnSpotEmpty)
                kills |= TakeFromPool(pool, kills ? healthAmount : damage, critical && spot.removeAllHealthAmountOnSpotOnCritical);
        }

        // Can also be true for a spot without a critical range, since the caller's value is then
        // kept. A critical multiplier of 0 or less leaves the damage alone.
        if (critical)
        {
            kills |= spot.killTargetOnCritical;
            if (spot.damageMultiplierOnCritical > 0) damage *= spot.damageMultiplierOnCritical;
        }
        // Comes last, so that the armour wears by the damage after all multipliers, or by the
        // whole remaining health when the blow kills.
        WearArmour(spot, kills ? healthAmount : damage);
        return spot;
    }

    /// <returns>Whether that was deadly.</returns>
    static bool TakeFromPool(spotPool pool, float damage, bool whole)
    {
        // The first hit saves the full amount for Refill. A change made to the amount before that
        // hit is therefore kept by a refill, and a later one is lost.
        if (pool.originalHealhtAmountOnSpot == -1) pool.originalHealhtAmountOnSpot = pool.healhtAmountOnSpot;
        // An amount of 30 hit for 12 leaves 18, and a further 18 leaves 0, which counts as empty.
        // The amount isn't held at 0 and can go below it.
        pool.healhtAmountOnSpot = whole ? 0 : pool.healhtAmountOnSpot - damage;
        if (pool.healhtAmountOnSpot > 0) return false;

        // Set before the event, so that a hit caused by the event finds the pool empty and
        // ApplyWeakSpot doesn't drain it again.
        pool.healthAmountOnSpotEmpty = true;
        pool.eventOnEmtpyHealthAmountOnSpot.Call();
        return pool.killCharacterOnEmtpyHealthAmountOnSpot;
    }

    void WearArmour(weakSpot spot, float damage)
    {
        if (!sendInfoToCharacterCustomizationOnDamageEnabled || !spot.sendValueToArmorClothSystemOnDamage) return;

        // Negative, because durability is to be taken: damage 20 with a multiplier of 0.5 gives
        // -10. A result of 0 makes no call.
        float wear = -damage * spot.damageMultiplierOnArmorClothPiece;
        if (wear != 0) mainInventoryCharacterCustomizationSystem?.addOrRemoveDurabilityAmountToObjectByCategoryName(spot.armorClothCategoryName, wear, false);
    }

    void CallWeakSpot(weakSpot spot)
    {
        // sendFunctionWhenDamage is enough on its own, dead or alive; sendFunctionWhenDie counts
        // only once dead has been set. Null is allowed, since ApplyWeakSpot may find no spot.
        if (spot is null || !spot.sendFunctionWhenDamage && !(spot.sendFunctionWhenDie && dead)) return;

        Log.If(showDamageReceivedDebugInfo, $"call event on weak spot {spot.name}");
        spot.damageFunction.Call();
    }

    /// <returns>-1 when there is none.</returns>
    public int getClosesWeakSpotIndex(Vector3 collisionPosition) =>
        advancedSettings.weakSpots.IndexOf(Nearest(spot => Vector3.Distance(PlaceOf(spot), collisionPosition)));

    /// <summary>
    /// A spot drops out only if it asks for that, uses a pool and its current pool is empty. A
    /// custom state that can't be found leaves the spot in use. ignoreWeakSpot isn't looked at
    /// here; IsUsable adds it.
    /// </summary>
    public bool checkIfWeakSpotIsUsed(weakSpot currentSpot) =>
        !(currentSpot.ignoreWeakSpotIfHealthEmpty && currentSpot.useHealthAmountOnSpot && currentSpot.CurrentPool is { healthAmountOnSpotEmpty: true });

    public bool characterHasWeakSpotList() => advancedSettings.useWeakSpots;
    public override bool characterHasWeakSpotListWithHealthManagement() => characterHasWeakSpotList();
    /// <summary>
    /// Hands out the list itself, so a caller that changes it changes this character's spots.
    /// </summary>
    public override List<weakSpot> getCharacterWeakSpotListWithHealthManagement() => advancedSettings.weakSpots;

    /// <summary>
    /// Spots with an empty pool still count here, as only ignoreWeakSpot is tested.
    /// </summary>
    public bool checkIfWeakSpotListContainsTransform(Transform transformToCheck) =>
        transformToCheck != null && advancedSettings.weakSpots.Exists(spot => !spot.ignoreWeakSpot && spot.spotTransform == transformToCheck);

    public override bool checkIfWeakSpotListContainsTransformWithHealthManagement(Transform transformToCheck) =>
        checkIfWeakSpotListContainsTransform(transformToCheck);

    public bool checkIfDamagePositionIsCloseEnoughToWeakSpotByName(Vector3 collisionPosition, List<string> weakSpotNameList, float maxDistanceToWeakSpot)
    {
        // Takes the first match in list order, which need not be the nearest. The distance must be
        // below the maximum, so a maximum of 0 finds nothing.
        var found = advancedSettings.weakSpots.Find(spot =>
            IsUsable(spot) && Vector3.Distance(PlaceOf(spot), collisionPosition) < maxDistanceToWeakSpot && weakSpotNameList.Contains(spot.name));
        Log.If(showDamageReceivedDebugInfo, found is null
            ? "Weak spot close enough to position not found"
            : $"Weak spot close enough to position found {found.name}");
        return found is not null;
    }

    public override bool checkIfDamagePositionIsCloseEnoughToWeakSpotByNameWithHealthManagement(Vector3 collisionPosition, List<string> weakSpotNameList,
        float maxDistanceToWeakSpot) =>
        checkIfDamagePositionIsCloseEnoughToWeakSpotByName(collisionPosition, weakSpotNameList, maxDistanceToWeakSpot);

    /// <param name="maxDistanceToBodyPart">0 for any distance.</param>
    /// <returns>(-1, -1, -1) when there is none.</returns>
    public Vector3 getClosestWeakSpotPositionToPosition(Vector3 positionToCheck, List<string> weakListNameToCheck, bool checkWeakListName,
        float maxDistanceToBodyPart)
    {
        float limit = maxDistanceToBodyPart == 0 ? float.PositiveInfinity : maxDistanceToBodyPart;
        // Infinity rules a spot out, because Nearest only accepts something smaller: this drops
        // spots without a transform, with a name not asked for, or too far away. The name list
        // isn't read when checkWeakListName is false.
        var found = Nearest(spot =>
            spot.spotTransform != null && (!checkWeakListName || weakListNameToCheck.Contains(spot.name))
            && Vector3.Distance(spot.spotTransform.Position, positionToCheck) is var far && far < limit ? far : float.PositiveInfinity);
        // The transform can't be missing here, since such a spot was given infinity above.
        return found is null ? -Vector3.One : found.spotTransform.Position;
    }

    public override Vector3 getClosestWeakSpotPositionToPositionWithHealthManagement(Vector3 positionToCheck, List<string> weakListNameToCheck,
        bool checkWeakListName, float maxDistanceToBodyPart) =>
        getClosestWeakSpotPositionToPosition(positionToCheck, weakListNameToCheck, checkWeakListName, maxDistanceToBodyPart);

    /// <summary>Where an arrow or a thrown knife sticks to the body.</summary>
    public Transform getTransformToAttachWeaponsByClosestPosition(Vector3 positionToCheck) =>
        Nearest(spot => spot.AttachPoint is { } point && point != null ? Vector3.Distance(point.Position, positionToCheck)
            : float.PositiveInfinity)?.AttachPoint;

    bool IsUsable(weakSpot spot) => !spot.ignoreWeakSpot && checkIfWeakSpotIsUsed(spot);

    // the first of those equally near
    weakSpot Nearest(Func<weakSpot, float> distance)
    {
        // Stays null when no usable spot has a finite distance; callers turn that into -1, null or
        // (-1, -1, -1).
        weakSpot nearest = null;
        float least = float.PositiveInfinity;
        foreach (var spot in advancedSettings.weakSpots)
            if (IsUsable(spot) && distance(spot) is var far && far < least) (nearest, least) = (spot, far);
        return nearest;
    }

    /// <summary>
    /// A spot without a transform counts as lying at the character's own position.
    /// </summary>
    Vector3 PlaceOf(weakSpot spot) => spot.spotTransform == null ? Transform.Position : spot.spotTransform.Position;

    public void restoreOriginalWeakSpotHealthAmountValues()
    {
        foreach (var spot in advancedSettings.weakSpots)
        {
            if (spot.ignoreWeakSpot) continue;

            // Fills the spot's own pool and then each custom state's, whichever is current. An
            // emptied spot that had dropped out becomes usable again.
            spot.Refill();
            foreach (var state in spot.customStateHealthAmountOnSpotInfoList) state.Refill();
        }
    }

    public override void setIgnoreWeakSpotsActiveState(bool state) => ignoreWeakSpotsActive = state;
    public void setUseWeakSpotsActiveState(bool state) => advancedSettings.useWeakSpots = state;
    public void setOriginalUseWeakSpotsActiveState() => setUseWeakSpotsActiveState(originalUseWeakSpots);

    /// <summary>
    /// Changes a single named spot, unlike the inherited method with only a bool, which switches
    /// the amount kept by the component itself.
    /// </summary>
    public void setUseHealthAmountOnSpotState(bool state, string weakSpotName) => Change(weakSpotName, spot => spot.useHealthAmountOnSpot = state);
    public void enableUseHealthAmountOnSpotState(string weakSpotName) => setUseHealthAmountOnSpotState(true, weakSpotName);
    public void disableUseHealthAmountOnSpotState(string weakSpotName) => setUseHealthAmountOnSpotState(false, weakSpotName);

    public void setUseCustomStateHealthAmountOnSpotEnabledState(bool state, string weakSpotName) =>
        Change(weakSpotName, spot => spot.useCustomStateHealthAmountOnSpotEnabled = state);
    public void enableUseCustomStateHealthAmountOnSpotEnabledState(string weakSpotName) => setUseCustomStateHealthAmountOnSpotEnabledState(true, weakSpotName);
    public void disableUseCustomStateHealthAmountOnSpotEnabledState(string weakSpotName) =>
        setUseCustomStateHealthAmountOnSpotEnabledState(false, weakSpotName);

    public void setCurrentCustomStateHealthAmountOnSpotID(int newID, string weakSpotName) =>
        Change(weakSpotName, spot => spot.currentCustomStateHealthAmountOnSpotID = newID);
    public void setSendFunctionWhenDamageStateOnWeakSpot(string weakSpotName, bool state) => Change(weakSpotName, spot => spot.sendFunctionWhenDamage = state);

    /// <summary>Names the spot for the next call that can only pass an id.</summary>
    public void setCurrentWeakSpotNameToAdjust(string weakSpotName) => currentWeakSpotNameToAdjust = weakSpotName;

    public void setCurrentCustomStateHealthAmountOnSpotID(int newID)
    {
        // Works only after setCurrentWeakSpotNameToAdjust. The name is used up by one call, so a
        // second without a new name does nothing.
        if (string.IsNullOrEmpty(currentWeakSpotNameToAdjust)) return;

        setCurrentCustomStateHealthAmountOnSpotID(newID, currentWeakSpotNameToAdjust);
        currentWeakSpotNameToAdjust = "";
    }

    public void activateAllEventsOnEmptyHealthAmountOnWeakSpotsList()
    {
        // Calls the events without emptying the pools or killing anyone. The events of custom
        // states are left out.
        foreach (var spot in advancedSettings.weakSpots)
            if (!spot.ignoreWeakSpot) spot.eventOnEmtpyHealthAmountOnSpot.Call();
    }

    public void activateAllEventsOnDamageWeakSpotsList()
    {
        foreach (var spot in advancedSettings.weakSpots)
            if (!spot.ignoreWeakSpot) spot.damageFunction.Call();
    }

    void Change(string weakSpotName, Action<weakSpot> change)
    {
        // Changes only the first spot of that name; an unknown name is passed over silently.
        // Ignored spots can be changed too.
        if (advancedSettings.weakSpots.Find(spot => spot.name == weakSpotName) is { } found) change(found);
    }

    /// <summary>What a part can take of its own.</summary>
    public class spotPool
    {
        public string name = "";
        public float healhtAmountOnSpot;
        public bool killCharacterOnEmtpyHealthAmountOnSpot;
        public EventList eventOnEmtpyHealthAmountOnSpot = new();

        /// <summary>-1 until the first hit.</summary>
        [RunTime] public float originalHealhtAmountOnSpot = -1;
        /// <summary>
        /// While this is set, ApplyWeakSpot takes nothing more from the pool; Refill clears it.
        /// </summary>
        [RunTime] public bool healthAmountOnSpotEmpty;

        internal void Refill()
        {
            // Without a hit there is no saved amount, and the current one is still whole.
            if (originalHealhtAmountOnSpot == -1) return;

            healhtAmountOnSpot = originalHealhtAmountOnSpot;
            healthAmountOnSpotEmpty = false;
        }
    }

    /// <summary>
    /// A spot is a pool itself, so CurrentPool can give either the spot or one of its custom
    /// states, and TakeFromPool treats both alike.
    /// </summary>
    public class weakSpot : spotPool
    {
        public bool ignoreWeakSpot;
        public Transform spotTransform;
        public float damageMultiplier = 1;
        /// <summary>By its number in the humanoid skeleton.</summary>
        public int weakSpotHumanBodybone;
        public bool killedWithOneShoot;
        public bool needMinValueToBeKilled;
        public float minValueToBeKilled;
        public Color weakSpotColor;
        public bool sendFunctionWhenDamage;
        /// <summary>At hits on the dead, the deadly one included.</summary>
        public bool sendFunctionWhenDie;
        public EventList damageFunction = new();

        public bool useHealthAmountOnSpot;
        public bool ignoreWeakSpotIfHealthEmpty;
        /// <summary>The part can be armoured, say, and then takes more.</summary>
        public bool useCustomStateHealthAmountOnSpotEnabled;
        /// <summary>
        /// Must match the ID of an entry in the list below; it is not an index into it.
        /// </summary>
        public int currentCustomStateHealthAmountOnSpotID;
        public List<customStateHealthAmountOnSpotInfo> customStateHealthAmountOnSpotInfoList = [];

        public bool useCriticalDamageSpot;
        /// <summary>A number from 0 to 100 between the two makes a critical hit.</summary>
        public Vector2 criticalDamageProbability;
        /// <summary>
        /// Multiplies on top of damageMultiplier: damage 10 with 2 and then 3 ends at 60 for a full
        /// weak spot share. At 0, the default, a critical hit adds nothing.
        /// </summary>
        public float damageMultiplierOnCritical;
        public bool killTargetOnCritical;
        public bool removeAllHealthAmountOnSpotOnCritical;

        public Transform transformToAttachWeapons;
        public bool useBoneTransformToAttachWeapons;
        public bool sendValueToArmorClothSystemOnDamage;
        public string armorClothCategoryName = "";
        public float damageMultiplierOnArmorClothPiece = 1;

        /// <summary>
        /// Null where the chosen transform isn't set; the search for an attach point then passes
        /// over the spot.
        /// </summary>
        internal Transform AttachPoint => useBoneTransformToAttachWeapons ? spotTransform : transformToAttachWeapons;

        internal spotPool CurrentPool
        {
            get
            {
                if (!useCustomStateHealthAmountOnSpotEnabled) return this;

                // Null when no state has the ID. Where two share it, the first is taken.
                return customStateHealthAmountOnSpotInfoList.Find(state => state.ID == currentCustomStateHealthAmountOnSpotID);
            }
        }
    }

    public class customStateHealthAmountOnSpotInfo : spotPool
    {
        public int ID;
    }
}
