/*
 * Tracks wear as a number between 0 and a maximum, and passes it to the carrier's inventory.
 * Changes come in through addOrRemoveDurabilityAmountToObjectByName, which clamps them and hands
 * over to updateDurabilityAmountState at empty or setFullDurabilityState at full. Both look up the
 * carrier first and do nothing without one. Regeneration runs as a routine, started directly or
 * after a delay, and writes the amount itself. Subclasses override getMainCharacterGameObject to
 * say who the carrier is.
 */
namespace Qorvel;

/// <summary>How worn an object is that a character uses. The inventory of whoever carries it is told.</summary>
public class durabilityInfo : Behaviour
{
    /// <summary>What the inventory calls the object.</summary>
    public string objectName = "";
    public float maxDurabilityAmount;
    public float durabilityAmount;
    /// <summary>Neither wear nor care changes it.</summary>
    public bool invulnerabilityActive;
    /// <summary>Per second.</summary>
    public float regenerationSpeed = 4;
    /// <summary>
    /// Without it, regeneration starts only when activateDurabilityRegeneration is called.
    /// </summary>
    public bool activateRegenerationAfterDelay;
    /// <summary>Seconds from the last wear.</summary>
    public float delayToActivateRegeneration;
    public bool showDebugPrint;

    public bool useEventOnEmptyDurability;
    public EventList eventOnEmptyDurability = new();
    public bool useEventOnRefilledDurability;
    public EventList eventOnRefilledDurability = new();
    public bool useEventOnInvulnerabilityActive;
    public EventList eventOnInvulnerabilityActive = new();
    /// <summary>Called on whoever carries it.</summary>
    public bool useRemoteEventOnEmptyDurability;
    public List<string> remoteEventListOnEmptyDurability = [];

    /// <summary>Whoever carries it; found by itself where the object knows.</summary>
    public SceneObject mainCharacterGameObject;

    /// <summary>
    /// Besides marking the state, it keeps the break events from being called again while the
    /// amount stays at 0.
    /// </summary>
    [RunTime] public bool objectIsBroken;
    /// <summary>The object's slot; -1 has it looked up by name.</summary>
    [RunTime] public int inventoryObjectIndex = -1;
    /// <summary>
    /// Both outlast the object being disabled, and OnEnable reads them to restart a routine. If
    /// both are set, regeneration goes on and the delay is not restarted; a restarted delay counts
    /// its full time again.
    /// </summary>
    [RunTime] public bool regenerationActive, regenerationAfterDelayActive;

    Routine regeneration, delay;

    protected override void OnEnable()
    {
        // what was put away goes on where it stopped
        if (regenerationActive) StartRoutine(ref regeneration, Regenerate());
        else if (regenerationAfterDelayActive) StartRoutine(ref delay, WaitForRegeneration());
    }

    /// <summary>
    /// Neither clamps nor reports. An object that starts at 0 is marked broken at once, so its next
    /// wear doesn't call the break events.
    /// </summary>
    public virtual void initializeDurabilityValue(float newAmount)
    {
        durabilityAmount = newAmount;
        objectIsBroken = isDurabilityEmpty();
    }

    public virtual float getDurabilityAmount() => durabilityAmount;
    public bool isDurabilityEmpty() => durabilityAmount <= 0;

    public virtual void repairObjectFully() => addOrRemoveDurabilityAmountToObjectByName(maxDurabilityAmount, true);
    /// <summary>
    /// Sets 0 instead of subtracting, so the amount passed isn't negative and no delayed
    /// regeneration is started.
    /// </summary>
    public virtual void breakFullDurability() => addOrRemoveDurabilityAmountToObjectByName(0, true);

    /// <param name="newAmount">Below 0 for wear.</param>
    public virtual void addOrRemoveDurabilityAmountToObjectByName(float newAmount, bool setAmountAsCurrentValue)
    {
        // This stops repairs and full breaks too, since both come through here.
        if (invulnerabilityActive) return;

        // With a maximum of 100 and 30 left, -40 gives -10 and ends as 0, while +90 gives 120 and
        // ends as 100. A result in between, such as 20, is stored but not reported to the
        // inventory here.
        durabilityAmount = setAmountAsCurrentValue ? newAmount : durabilityAmount + newAmount;
        if (isDurabilityEmpty())
        {
            durabilityAmount = 0;
            updateDurabilityAmountState();
        }
        else
        {
            if (durabilityAmount >= maxDurabilityAmount)
            {
                // Clamped here as well, because setFullDurabilityState returns before its own
                // assignment when nobody carries the object.
                durabilityAmount = maxDurabilityAmount;
                setFullDurabilityState();
            }
            objectIsBroken = false;
        }
        Log.If(showDebugPrint, $"current durability amount {durabilityAmount}");

        // every wear has it wait anew
        if (newAmount < 0 && activateRegenerationAfterDelay && ActiveAndEnabled) StartRoutine(ref delay, WaitForRegeneration());
    }

    /// <summary>Tells whoever carries it how worn it is, and once that it broke.</summary>
    public virtual void updateDurabilityAmountState()
    {
        // Without a carrier the object isn't marked broken either, so a later call can still
        // announce the break once somebody has it.
        if (Carrier() is not { } carrier) return;

        if (isDurabilityEmpty() && !objectIsBroken)
        {
            if (useEventOnEmptyDurability) eventOnEmptyDurability.Call();
            if (useRemoteEventOnEmptyDurability) Qorvel_Utils.activateRemoteEvents(remoteEventListOnEmptyDurability, carrier);
            objectIsBroken = true;
        }
        Report(carrier);
    }

    /// <summary>
    /// Calls the refill event on every call that finds a carrier, even if the object was full
    /// already.
    /// </summary>
    public virtual void setFullDurabilityState()
    {
        if (Carrier() is not { } carrier) return;

        objectIsBroken = false;
        durabilityAmount = maxDurabilityAmount;
        Report(carrier);
        if (useEventOnRefilledDurability) eventOnRefilledDurability.Call();
    }

    public virtual void setInvulnerabilityActiveState(bool state)
    {
        invulnerabilityActive = state;
        if (state && useEventOnInvulnerabilityActive) eventOnInvulnerabilityActive.Call();
    }

    /// <summary>
    /// Stops both routines first, so the flags start clean. WaitForRegeneration calls this as its
    /// last step, because its own routine is among those stopped.
    /// </summary>
    public void activateDurabilityRegeneration()
    {
        stopUpdateRegenerationCoroutine();
        StartRoutine(ref regeneration, Regenerate());
    }

    public void stopUpdateRegenerationCoroutine()
    {
        StopRoutine(ref regeneration);
        // Regenerate reports only when full, so a partly regained amount has to be told here,
        // before the flag is cleared.
        if (regenerationActive) updateDurabilityAmountState();
        stopUpdateRegenerationAfterDelayCoroutine();
        regenerationActive = false;
    }

    public void stopUpdateRegenerationAfterDelayCoroutine()
    {
        StopRoutine(ref delay);
        regenerationAfterDelayActive = false;
    }

    public void setMainCharacterGameObject(SceneObject newCharacter) => mainCharacterGameObject = newCharacter;
    /// <summary>Looks up who carries the object; the base has nobody to ask.</summary>
    public virtual void getMainCharacterGameObject() { }
    public void setObjectName(string newName) => objectName = newName;
    /// <summary>
    /// Leaves the current amount alone; the new limit counts from the next change on.
    /// </summary>
    public void setMaxDurabilityAmount(float newAmount) => maxDurabilityAmount = newAmount;
    public void setInventoryObjectIndex(int newIndex) => inventoryObjectIndex = newIndex;

    SceneObject Carrier()
    {
        // it may have changed hands
        getMainCharacterGameObject();
        // The callers' patterns test the bare reference and ignore any == that SceneObject
        // defines, so whatever equals null is turned into a real null here.
        return mainCharacterGameObject == null ? null : mainCharacterGameObject;
    }

    void Report(SceneObject carrier)
    {
        var inventory = Qorvel_Utils.getInventoryManagerFromCharacter(carrier) ?? carrier.Get<inventoryManager>();
        // Sends the resulting amount, not the difference, so reporting the same state twice
        // doesn't add up.
        inventory?.addOrRemoveDurabilityAmountToObjectByName(objectName, inventoryObjectIndex, durabilityAmount, true);
    }

    IEnumerator<Wait> WaitForRegeneration()
    {
        regenerationAfterDelayActive = true;
        yield return Wait.Seconds(delayToActivateRegeneration);
        activateDurabilityRegeneration();
    }

    IEnumerator<Wait> Regenerate()
    {
        objectIsBroken = false;
        regenerationActive = true;
        // At speed 4 and a frame of 0.02 seconds a step adds 0.08, so going from 50 to 100 takes
        // 12.5 seconds. An object that is full already skips the loop and still gets the full
        // state.
        while (durabilityAmount < maxDurabilityAmount)
        {
            durabilityAmount = MathF.Min(durabilityAmount + Time.FrameTime * regenerationSpeed, maxDurabilityAmount);
            yield return Wait.Frame;
        }
        regenerationActive = false;
        setFullDurabilityState();
    }
}
