/*
 * Turns contact with a collider into damage, pushes and messages to the owner. An owner sets it
 * up, opens it with setCurrentState(true) and closes it with false; in between, trigger contacts
 * pass through checkTriggerInfo to checkObjectDetected, which filters them, remembers the victim,
 * hurts it, then pushes it. With storeDetectedObjectOnList the damage stays on after a hit and
 * detectedObjectList prevents repeats; without it the first victim that is hurt turns the damage
 * off. Several fields are meant for one use and are reset once spent.
 */
namespace Qorvel;

/// <summary>The part of a limb or a weapon that hurts: while its damage is on, whatever enters it is hit.</summary>
public class hitCombat : Behaviour
{
    public float hitDamage = 5;
    /// <summary>That of the present attack.</summary>
    public float damageMultiplier = 1;
    /// <summary>Whoever was hit can be hit again at once.</summary>
    public bool configureDamageAsConstant;
    public bool ignoreShield;
    /// <summary>How much it counts that a part of its victim is weaker than others, from 0 to 1.</summary>
    public float weakSpotShare = 1;
    public bool damageCanBeBlocked = true;
    public bool canActivateReactionSystemTemporally;
    public int damageReactionID = -1;
    public int damageTypeID = -1;

    public int layerMask;
    public bool checkTriggerSurfaces;
    public bool useIgnoreTags;
    /// <summary>
    /// Counts only while useIgnoreTags is set.
    /// </summary>
    public List<string> tagsToIgnoreList = ["enemy"];
    /// <summary>Goes on hitting, each character once; else the first hit ends it.</summary>
    public bool storeDetectedObjectOnList;

    /// <summary>Tells the owner by calling an operation of that name.</summary>
    public bool sendMessageOnDamageDetected = true;
    public string messageOnDamageDetectedName = "setDamageDetectedOnTriggerById";
    public bool sendMessageOnSurfaceWithNoDamageDetected;
    public string messageOnSurfaceWithNoDamageDetectedName = "setNoDamageDetectedOnTriggerById";
    /// <summary>
    /// Replaces currentPlayer as the hearer altogether: if it is set and customObjectToSendMessage
    /// is null, nobody is told.
    /// </summary>
    public bool useCustomObjectToSendMessage;
    public SceneObject customObjectToSendMessage;

    /// <summary>0 for no push.</summary>
    public float addForceMultiplier;
    public ForceMode forceMode = ForceMode.Impulse;
    public bool applyImpactForceToVehicles = true;
    public float impactForceToVehiclesMultiplier = .2f;
    public bool usePushCharacter;
    public string pushCharacterFunctionName = "pushCharacter";

    public Collider mainCollider;
    public BoxCollider mainBoxCollider;
    public SphereCollider mainSphereCollider;
    public EventList eventOnDetectSurfaceStateActive = new();
    public bool showDebugPrint;

    /// <summary>Which of its owner's triggers it is.</summary>
    public int triggerId;
    /// <summary>Never hit itself; hears of the hits.</summary>
    public SceneObject currentPlayer;

    /// <summary>Whether it hurts now.</summary>
    [RunTime] public bool currentlyEnabled;
    [RunTime] public int currentCombatTypeIndex, currentAttackIndex;
    /// <summary>
    /// Cleared by setCurrentState when damage ends as well as when it begins, so read it before
    /// closing the attack.
    /// </summary>
    [RunTime] public bool damageAppliedInLastAttack;
    [RunTime] public List<SceneObject> detectedObjectList = [];
    [RunTime] public bool ignoreDetectedObjectsOnList;
    [RunTime] public List<SceneObject> objectToIgnoreList = [];
    [RunTime] public SceneObject lastSurfaceDetected;
    /// <summary>Once: the next thing touched calls the event.</summary>
    [RunTime] public bool detectSurfaceStateActive;
    /// <summary>Once: the next character is pushed.</summary>
    [RunTime] public bool pushCharacterOnce;
    [RunTime] public bool ignoreForcesToApplyOnAttackActive;
    /// <summary>Of the next push alone; zero for up and forward.</summary>
    [RunTime] public Vector3 customForceDirection;
    /// <summary>0 for the usual amount.</summary>
    [RunTime] public float customForceAmount, customForceToVehiclesMultiplier;
    [RunTime] public ForceMode customForceMode;
    [RunTime] public bool customForceModeActive;

    /// <summary>
    /// Survives setCurrentState and keeps its value until somebody is hurt again.
    /// </summary>
    float lastDamageApplied;

    protected override void OnTriggerEnter(Collider other) => checkTriggerInfo(other, true);

    /// <summary>Hits what its owner has found.</summary>
    public void checkTriggerInfo(Collider col, bool isEnter)
    {
        // Only here is currentlyEnabled asked. A direct call to checkObjectDetected or
        // activateDamage hits even while the damage is off.
        if (!currentlyEnabled || !isEnter || col == null) return;

        Log.If(showDebugPrint, $"possible object to process {col.Name}");
        checkObjectDetected(col.SceneObject, col.IsTrigger);
    }

    public void checkObjectDetected(SceneObject objectToCheck, bool isTrigger)
    {
        // The filter comes first because Remember writes to the list: something that is filtered
        // out must not be noted as hit.
        if (!checkObjectDetection(objectToCheck, isTrigger) || !Remember(objectToCheck)) return;

        // Set for whatever passed the filter, so it can be a wall that took no damage.
        lastSurfaceDetected = objectToCheck;
        Log.If(showDebugPrint, $"current object to process {objectToCheck.Name}");
        activateDamage(objectToCheck);
        // Push and force don't depend on whether anybody was hurt, so a loose object without
        // health can still be knocked away.
        Push(objectToCheck);
        AddForce(objectToCheck);

        if (!detectSurfaceStateActive) return;

        // Cleared before the call, so that a listener can arm it again for the next touch.
        detectSurfaceStateActive = false;
        eventOnDetectSurfaceStateActive.Call();
    }

    /// <summary>
    /// Things without a character, or whose character has no health component, pass the last test,
    /// since only a health with BlowsPass set refuses the blow. Trigger colliders count only with
    /// checkTriggerSurfaces.
    /// </summary>
    public bool checkObjectDetection(SceneObject objectToCheck, bool isTrigger) =>
        objectToCheck != null && !objectToIgnoreList.Contains(objectToCheck) && !(useIgnoreTags && tagsToIgnoreList.Contains(objectToCheck.Tag))
        && Layers.Has(layerMask, objectToCheck.Layer) && objectToCheck != currentPlayer && (!isTrigger || checkTriggerSurfaces)
            && applyDamage.getCharacter(objectToCheck)?.Get<health>() is not { BlowsPass: true };

    /// <returns>False for whom this attack has hit already.</returns>
    bool Remember(SceneObject touched)
    {
        if (!storeDetectedObjectOnList) return true;

        // Limbs are traced to their character or vehicle: an arm and then a leg of one character
        // give the same target, and the second touch is refused. What belongs to neither is noted
        // as itself and is let through at each touch.
        var target = applyDamage.getCharacterOrVehicle(touched);
        if (target == null) target = touched;
        else if (detectedObjectList.Contains(target))
        {
            Log.If(showDebugPrint, $"already detected {target.Name}");
            // Normally false, which refuses the repeat; setIgnoreDetectedObjectsOnListState(true)
            // lets the same target be hit again in one attack.
            return ignoreDetectedObjectsOnList;
        }
        detectedObjectList.Add(target);
        return true;
    }

    /// <returns>Whether there was somebody to hurt.</returns>
    public bool activateDamage(SceneObject objectToDamage)
    {
        // Health is read before the blow so that the real loss can be worked out afterwards. A
        // hitDamage of 5 with a multiplier of 2 asks for 10.
        float damage = hitDamage * damageMultiplier, before = applyDamage.getCurrentHealthAmount(objectToDamage);
        // it meets the room that somebody walks in, but hurts a limb
        var half = HalfLength();
        // Tests the line along the collider's longest side against the limbs of the victim. If a
        // limb is met, the blow lands at that point and names the part; otherwise it lands at this
        // object's own position with no part.
        bool knowsPart = ragdollActivator.Touches(applyDamage.getCharacter(objectToDamage), Transform.Position - half, Transform.Position + half,
            out var skin, out var part);
        bool hurt = applyDamage.Hurt(objectToDamage, new(damage, -Transform.Forward, knowsPart ? skin : Transform.Position, currentPlayer, SceneObject)
        {
            Part = knowsPart ? part : null, SearchesWeakSpot = weakSpotShare > 0, WeakSpotShare = weakSpotShare,
            IsConstant = configureDamageAsConstant, IgnoresShield = ignoreShield,
            CanBeBlocked = damageCanBeBlocked, ReactsTemporally = canActivateReactionSystemTemporally, Reaction = damageReactionID, Type = damageTypeID,
        });
        // Chosen once for both outcomes: the hearer gets the touched object when nobody was hurt,
        // and triggerId when somebody was.
        var hearer = useCustomObjectToSendMessage ? customObjectToSendMessage : currentPlayer;
        if (!hurt)
        {
            // Leaves currentlyEnabled as it is, so touching a wall doesn't use up an attack that
            // may still meet somebody.
            if (sendMessageOnSurfaceWithNoDamageDetected && hearer != null) hearer.Send(messageOnSurfaceWithNoDamageDetectedName, objectToDamage);
            return false;
        }

        // In single-hit mode this makes checkTriggerInfo turn away further contacts until
        // setCurrentState(true) is called again.
        if (!storeDetectedObjectOnList) currentlyEnabled = ignoreForcesToApplyOnAttackActive = false;
        Log.If(showDebugPrint, $"Object detected {objectToDamage.Name} {objectToDamage == SceneObject} damage: {damage}");
        // Measured, not assumed: from 50 to 42 health gives 8 even if 10 was asked for. A victim
        // who ends up with more health than before counts as 0.
        lastDamageApplied = MathF.Max(before - applyDamage.getCurrentHealthAmount(objectToDamage), 0);
        // Both results are stored before the message goes out, so the owner can read them while
        // handling it.
        damageAppliedInLastAttack = true;
        if (sendMessageOnDamageDetected && hearer != null) hearer.Send(messageOnDamageDetectedName, triggerId);
        return true;
    }

    /// <summary>From its middle to its end.</summary>
    Vector3 HalfLength()
    {
        // Without a box the half length is zero, and the limb test in activateDamage shrinks from
        // a line to a single point.
        if (mainBoxCollider is not { Size: var size }) return Vector3.Zero;

        // Keeps only the longest side, with X before Y before Z when they are equal. A size of
        // (0.1, 0.2, 1.2) gives (0, 0, 1.2), of which half, 0.6 along Z, is turned into world
        // space.
        var end = size.X >= size.Y && size.X >= size.Z ? new Vector3(size.X, 0, 0) : size.Y >= size.Z ? new Vector3(0, size.Y, 0) : new Vector3(0, 0, size.Z);
        return Transform.ToWorldDirection(end / 2);
    }

    void Push(SceneObject touched)
    {
        if (!usePushCharacter && !pushCharacterOnce) return;

        Log.If(showDebugPrint, $"Use push character on {touched.Name}");
        // Returns before the one-time push is spent, so touching something that is neither
        // character nor vehicle keeps it for a later touch.
        if (applyDamage.getCharacterOrVehicle(touched) is not { } target || currentPlayer == null) return;

        pushCharacterOnce = false;
        target.Send(pushCharacterFunctionName, currentPlayer.Transform.Forward);
    }

    void AddForce(SceneObject touched)
    {
        if (ignoreForcesToApplyOnAttackActive) return;

        var direction = customForceDirection;
        // Taken and cleared before the amount and the body are checked, so a touch that moves
        // nothing uses up the direction too.
        customForceDirection = Vector3.Zero;
        // The sum of two unit vectors at right angles is about 1.41 long, so the usual push is
        // stronger than one with a custom direction of length 1.
        if (direction.Same(Vector3.Zero) && currentPlayer != null) direction = currentPlayer.Transform.Up + currentPlayer.Transform.Forward;

        // Since 0 means unset, setCustomForceAmount(0) brings back addForceMultiplier; to have no
        // push, both must be 0.
        float amount = customForceAmount != 0 ? customForceAmount : addForceMultiplier;
        if (amount == 0) return;

        // Two ways to the body: applyDamage.applyForce finds it when vehicles are to be pushed as
        // well, otherwise it must sit on the touched object itself and be allowed by
        // canApplyForce.
        var body = applyImpactForceToVehicles ? applyDamage.applyForce(touched) : applyDamage.canApplyForce(touched) ? touched.Get<Body>() : null;
        if (body == null) return;

        // With an amount of 10 and the usual .2, a vehicle gets 2. Here too a custom value of 0
        // means unset.
        if (applyImpactForceToVehicles && applyDamage.isVehicle(touched))
            amount *= customForceToVehiclesMultiplier != 0 ? customForceToVehiclesMultiplier : impactForceToVehiclesMultiplier;
        // Multiplying by mass cancels the division by mass that an impulse undergoes, so light and
        // heavy bodies gain the same speed.
        body.AddForce(direction * amount * body.Mass, customForceModeActive ? customForceMode : forceMode);
    }

    /// <summary>Begins to hurt, or ends.</summary>
    public void setCurrentState(bool value)
    {
        currentlyEnabled = value;
        damageAppliedInLastAttack = false;
        detectedObjectList.Clear();
        if (!value) pushCharacterOnce = ignoreForcesToApplyOnAttackActive = false;
    }

    /// <summary>Hits what was inside before it began to hurt.</summary>
    public void setUseCastAllDamageDetectionState(bool state)
    {
        if (!state) return;

        List<Collider> found = [];
        if (mainSphereCollider != null) Physics.OverlapSphere(Transform.Position, mainSphereCollider.Radius, found, layerMask, checkTriggerSurfaces);
        else if (mainBoxCollider != null)
            Physics.OverlapBox(Transform.Position, mainBoxCollider.Size, Transform.Rotation, found, layerMask, checkTriggerSurfaces);
        // Goes through the same gate as a real contact, so in single-hit mode the first one hurt
        // ends the damage for the rest of the list.
        foreach (var collider in found) checkTriggerInfo(collider, true);
    }

    /// <summary>
    /// Sets the owner, despite its name. The collider is looked up first because both calls of
    /// Physics.Ignore need it. Null leaves no owner: the default hearer is gone, and so is the
    /// usual push direction.
    /// </summary>
    public void getOwner(SceneObject newOwner)
    {
        assignMainCollider();
        // it may hurt whoever had it before
        if (currentPlayer != null && currentPlayer.Get<Collider>() is { } former) Physics.Ignore(mainCollider, former, false);
        currentPlayer = newOwner;
        if (newOwner != null && newOwner.Get<Collider>() is { } body) Physics.Ignore(mainCollider, body);
    }

    public void assignMainCollider()
    {
        // A collider assigned in the settings is kept; only a missing one is looked up on this
        // object.
        if (mainCollider == null) mainCollider = Get<Collider>();
    }

    public Collider getMainCollider()
    {
        assignMainCollider();
        return mainCollider;
    }

    public void setMainColliderEnabledState(bool state)
    {
        if (mainCollider != null) mainCollider.Enabled = state;
    }

    /// <summary>Meets anew what is inside.</summary>
    public void reloadMainColliderEnabled()
    {
        setMainColliderEnabledState(false);
        setMainColliderEnabledState(true);
    }

    public void setNewSphereColliderTriggerRadius(float newValue)
    {
        if (mainSphereCollider != null) mainSphereCollider.Radius = newValue;
    }

    public void setNewBoxColliderTriggerSize(Vector3 newValue)
    {
        if (mainBoxCollider != null) mainBoxCollider.Size = newValue;
    }

    public void setNewHitDamage(float newValue) => hitDamage = newValue;
    /// <summary>
    /// Zero and negative values mean no extra damage: -2 gives 1, while 1.5 stays 1.5.
    /// </summary>
    public void setCurrentExtraDamageValue(float extraDamageValue) => damageMultiplier = extraDamageValue > 0 ? extraDamageValue : 1;
    /// <summary>What the last victim lost, after blocks and armour.</summary>
    public float getLastDamageApplied() => lastDamageApplied;
    public void setIgnoreShieldState(bool state) => ignoreShield = state;
    public void setConfigureDamageAsConstant(bool state) => configureDamageAsConstant = state;
    public void setNewDamageReactionID(int newValue) => damageReactionID = newValue;
    public void setNewDamageTypeID(int newValue) => damageTypeID = newValue;
    public void setCanActivateReactionSystemTemporallyState(bool state) => canActivateReactionSystemTemporally = state;

    public void setCustomDamageCanBeBlockedState(bool state)
    {
        damageCanBeBlocked = state;
        Log.If(showDebugPrint, $"setting can be blocked state {state}");
    }

    public void setCustomLayerMask(int newLayerMask) => layerMask = newLayerMask;
    public void setSendMessageOnDamageDetectedState(bool state) => sendMessageOnDamageDetected = state;
    public void setCustomObjectToSendMessage(SceneObject newObject) => customObjectToSendMessage = newObject;
    public void setTriggerId(int newId) => triggerId = newId;
    public void setCurrentAttackInfoIndex(int newCombatTypeIndex, int newAttackIndex) =>
        (currentCombatTypeIndex, currentAttackIndex) = (newCombatTypeIndex, newAttackIndex);
    /// <summary>
    /// Matters only with storeDetectedObjectOnList, since Remember lets everything through without
    /// it.
    /// </summary>
    public void setIgnoreDetectedObjectsOnListState(bool state) => ignoreDetectedObjectsOnList = state;

    /// <summary>Null ends the ignoring.</summary>
    public void setCustomTagsToIgnore(List<string> newTags)
    {
        // An empty list isn't null: tags are then still checked, but none match. The list is kept,
        // not copied, so later changes by the caller count here as well.
        useIgnoreTags = newTags is not null;
        tagsToIgnoreList = newTags ?? [];
    }

    public void addOrRemoveObjectToIgnore(SceneObject objectToCheck, bool state)
    {
        if (objectToCheck == null) return;

        // Removing before adding keeps at most one entry per object, so a single call with false
        // is enough to make it hittable again.
        objectToIgnoreList.Remove(objectToCheck);
        if (state) objectToIgnoreList.Add(objectToCheck);
    }

    public void setUsePushCharacterState(bool state) => usePushCharacter = state;
    /// <summary>
    /// Lasts until a character or vehicle has been pushed or the damage is ended, whichever comes
    /// first.
    /// </summary>
    public void activePushCharacterOnce() => pushCharacterOnce = true;
    public void deactivatePushCHaracterOnce() => pushCharacterOnce = false;
    public void setCustomForceDirection(Vector3 newValue) => customForceDirection = newValue;
    /// <summary>
    /// Stays for all later pushes, unlike the custom direction, until it is set back to 0.
    /// </summary>
    public void setCustomForceAmount(float newValue) => customForceAmount = newValue;
    public void setCustomForceToVehiclesMultiplier(float newValue) => customForceToVehiclesMultiplier = newValue;
    public void setAddForceMultiplierValue(float newValue) => addForceMultiplier = newValue;
    /// <summary>
    /// The mode needs its own flag, as no ForceMode value is set aside to mean unset. It holds
    /// until removeCustomForceMode.
    /// </summary>
    public void setCustomForceMode(ForceMode newValue) => (customForceMode, customForceModeActive) = (newValue, true);
    public void removeCustomForceMode() => customForceModeActive = false;
    public void setIgnoreForcesToApplyOnAttackActiveState(bool state) => ignoreForcesToApplyOnAttackActive = state;
    /// <summary>
    /// Not touched by setCurrentState: once armed, it waits across attacks for the next thing that
    /// passes the filters.
    /// </summary>
    public void setDetectSurfaceStateActive(bool state) => detectSurfaceStateActive = state;
    public bool isDetectSurfaceStateActive() => detectSurfaceStateActive;
    public void setLastSurfaceDetected(SceneObject newSurface) => lastSurfaceDetected = newSurface;
    public SceneObject getLastSurfaceDetected() => lastSurfaceDetected;
    public bool getDamageAppliedInLastAttackState() => damageAppliedInLastAttack;
}
