/*
 * Decides what becomes of the chosen slot when it is used, and takes away what was used.
 * useCurrentObject sends it one of two ways: to the object's own behavior through Run, or to the
 * place in reach through UseAt. An object with its own behavior reports back through
 * setUseObjectWithNewBehaviorResult, and both ways end in Spend, which lowers the amount and
 * empties a used-up slot. The choice, the place and numberOfObjectsToUse are shared state, so they
 * must be set before useCurrentObject is called.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>Uses things: by what they do themselves, or at a place that wants them.</summary>
public partial class inventoryManager
{
    public bool showMessageWhenObjectUsed = true;
    /// <summary>Something wants what the character doesn't have.</summary>
    public EventList eventOnObjectNotFound = new();
    public string unableToUseObjectMessage = "", nonNeededAmountAvaliable = "", objectNotFoundMessage = "", cantUseThisObjectHereMessage = "";
    /// <summary>A place that wants things gets exactly what it needs.</summary>
    public bool useOnlyWhenNeededAmountToUseObject;
    /// <summary>May be used by name from outside.</summary>
    public List<usableInventoryObjectInfo> usableInventoryObjectInfoList = [];
    public bool useAudioSounds;
    public SoundSource mainAudioSource;

    /// <summary>The slot that was chosen.</summary>
    [RunTime] public inventoryInfo currentInventoryObject;
    /// <summary>The place in reach that wants things.</summary>
    [RunTime] public useInventoryObject currentUseInventoryObject;
    /// <summary>A quick access slot uses it, and shows its amount itself.</summary>
    [RunTime] public bool usingCurrentObjectFromQuickAccessSlotsInventory;
    /// <summary>
    /// Cleared when a use begins and again when an object reports its result; Spend sets it once
    /// units have been taken.
    /// </summary>
    [RunTime] public bool lastObjectWasUsedSuccessfully;

    SceneObject userInstead;
    /// <summary>What an object does may have something else chosen meanwhile.</summary>
    inventoryInfo inUse;
    // said once, in place of the usual words
    string notFoundMessage, conditionMessage;

    public void useCurrentObject()
    {
        lastObjectWasUsedSuccessfully = false;
        // Makes a real null of a place that merely compares equal to null, since the "is null"
        // test below looks at the reference alone.
        var place = currentUseInventoryObject == null ? null : currentUseInventoryObject;
        if (!isCurrentObjectNotNull())
        {
            SayNotFound(place);
            return;
        }

        var slot = currentInventoryObject;
        // A broken object is refused without a word, and the choice is dropped with it.
        if (slot.objectIsBroken && brokenObjectsCantBeUsed)
        {
            currentInventoryObject = null;
            return;
        }
        if (!slot.canBeUsed)
        {
            Log.If(showDebugPrint, $"current object {slot.Name} is not configued as usable");
            return;
        }
        // The object's own behavior goes first, so a thing that has one is not offered to the
        // place, even if the place wants it.
        if (slot.useNewBehaviorOnUse) UseByItself(slot);
        else if (place is null) Tell(cantUseThisObjectHereMessage);
        else if (!place.inventoryObjectNeededListContainsObject(slot.inventoryGameObject, slot.Name))
            Tell(unableToUseObjectMessage == "" ? "" : $"{slot.Name} {unableToUseObjectMessage}");
        else UseAt(place, slot);
    }

    public void useInventoryObjectByName(string objectName, int amountToUse)
    {
        // Without a filled slot of that name nothing happens: the earlier choice stays, and
        // neither the message nor the event for a missing object comes, unlike in
        // useCurrentObject.
        if (inventoryList.Find(slot => slot.amount > 0 && slot.Name == objectName) is not { } slot) return;

        currentInventoryObject = slot;
        numberOfObjectsToUse = amountToUse;
        useCurrentObject();
    }

    public void useInventoryObjectByNameExternally(string objectName)
    {
        // These checks guard only this way in; useInventoryObjectByName doesn't make them. The
        // amount comes from the list entry, and a name that isn't listed is ignored.
        if (playerIsBusy() || !canUseInput() || playerControllerManager?.isActionActive() == true) return;
        if (usableInventoryObjectInfoList.Find(usable => usable.Name == objectName) is { } usable) useInventoryObjectByName(objectName, usable.amountToUse);
    }

    /// <summary>Has something that is equipped do what it does.</summary>
    public void useEquippedObjectAction(string objectName, inventoryInfo objectInfoToUse)
    {
        // The given slot is preferred while it is still in the list, because several stacks can
        // share a name; the search by name is only the way out.
        var slot = inventoryList.Contains(objectInfoToUse) ? objectInfoToUse : getPlayerInventoryInfoByName(objectName);
        if (slot is null || slot.objectIsBroken && brokenObjectsCantBeUsed) return;

        currentInventoryObject = slot;
        // Uses one unit whatever numberOfObjectsToUse says, and acts on the character himself even
        // when somebody else has been set.
        Run(slot, thing => thing.useObjectOnNewBehavior(Character, 1));
    }

    /// <summary>An object tells how much of it was used; 0 when it couldn't be.</summary>
    public void setUseObjectWithNewBehaviorResult(int amountPicked)
    {
        lastObjectWasUsedSuccessfully = false;
        // While Run is under way inUse names the right slot, even if the action has changed the
        // choice. A report that comes after Run has returned falls back on the current choice.
        if ((inUse ?? currentInventoryObject) is not { } slot) return;

        if (amountPicked > 0)
        {
            // The words are put together before Spend, which may empty the slot they are read
            // from. Using 2 units of 15 shows 30; with storeTotalAmountPerUnit it shows 1, and a
            // content of 0 counts as 1.
            if (showMessageWhenObjectUsed)
                Tell(slot.newBehaviorOnUseMessage.Replace("-AMOUNT-",
                    $"{(slot.storeTotalAmountPerUnit ? 1 : amountPicked * Math.Max(1, slot.amountPerUnit))}"));
            Spend(slot, amountPicked);
        }
        else if (showMessageWhenObjectUsed)
        {
            Tell(conditionMessage ?? slot.newBehaviorOnUnableToUseMessage);
            conditionMessage = null;
        }
        Tidy();
        disableNumberOfObjectsToUseMenu();
        eventOnClickInventoryChange.Call();
    }

    /// <summary>Said in place of the object's own words, once.</summary>
    public void setCustomMessageOnConditionFailedOnUseObjectWithNewBehavior(string newMessage, bool state) => conditionMessage = state ? newMessage : null;
    public void setCustomObjectNotFoundMessage(bool state, string newMessage) => notFoundMessage = state ? newMessage : null;
    public bool wasLastObjectWasUsedSuccessfully() => lastObjectWasUsedSuccessfully;
    /// <summary>What is used next acts on somebody else.</summary>
    public void setExternalCharacterForInventoryUsage(SceneObject externalCharacterForInventoryUsage) => userInstead = externalCharacterForInventoryUsage;
    public void setUsingCurrentObjectFromQuickAccessSlotsInventoryState(bool state) => usingCurrentObjectFromQuickAccessSlotsInventory = state;

    /// <summary>
    /// Null for obj clears the place, and useCurrentObject then acts as if none were in reach.
    /// </summary>
    public void setCurrentUseInventoryGameObject(SceneObject obj) => currentUseInventoryObject = obj?.Get<useInventoryObject>();

    public void searchForObjectNeed(SceneObject obj)
    {
        setCurrentUseInventoryGameObject(obj);
        useCurrentObject();
    }

    public void checkCurrentUseInventoryObject() => currentUseInventoryObject?.selectObjectOnInventory();
    public void removeCurrentUseInventoryObject() => currentUseInventoryObject = null;
    public void removeCurrentInventoryObject() => currentInventoryObject = null;
    public void setCurrentInventoryObject(inventoryInfo newObject) => currentInventoryObject = newObject;
    public void setCurrenInventoryInfoByPickup(inventoryInfo newObject) => currentInventoryObject = newObject;

    /// <summary>Chooses the first slot of that name, or else of that model.</summary>
    public void setCurrenObjectByPrefab(SceneObject objectToSearch, string inventoryObjectName) =>
        currentInventoryObject = (string.IsNullOrEmpty(inventoryObjectName) ? null : getPlayerInventoryInfoByName(inventoryObjectName))
            ?? (objectToSearch == null ? null : inventoryList.Find(slot => slot.inventoryGameObject == objectToSearch));

    /// <summary>An emptied slot has no model.</summary>
    public bool isCurrentObjectNotNull() => currentInventoryObject is { } chosen && chosen.inventoryGameObject != null;
    public inventoryInfo getCurrentInventoryObjectInfo() => currentInventoryObject;

    /// <summary>
    /// Without a player controller nobody counts as busy, and canUseInput below likewise answers
    /// true, so a bare inventory can still be used.
    /// </summary>
    public bool playerIsBusy() => playerControllerManager is { } player && (player.usingDevice || !player.canMove || player.playerIsBusy());
    public bool canUseInput() => playerControllerManager is not { closeCombatAttackInProcess: true };

    /// <summary>
    /// With 5 wanted and 3 in the slot the object is told 3; an infinite slot passes on the full 5.
    /// No amount is lowered here, since that waits for the object to report what it really used.
    /// </summary>
    void UseByItself(inventoryInfo slot)
    {
        // nobody can use more than he has
        int units = slot.infiniteAmount ? numberOfObjectsToUse : Math.Min(numberOfObjectsToUse, slot.amount);
        Run(slot, thing =>
        {
            if (userInstead == null) thing.useObjectOnNewBehavior(Character, units);
            else thing.useObjectOnNewBehaviorWithExternalCharacter(Character, userInstead, units);
        });
    }

    void Run(inventoryInfo slot, Action<inventoryObject> use)
    {
        // A model without the component ends the use here, so no result is reported and nothing is
        // spent.
        if (getInventoryObjectComponentByInventoryGameObject(slot.inventoryGameObject) is not { } thing) return;

        // The earlier value is kept and put back, so that an action which uses a second object
        // leaves the first one's slot in inUse for its own report.
        var before = inUse;
        inUse = slot;
        use(thing);
        inUse = before;
    }

    void UseAt(useInventoryObject place, inventoryInfo slot)
    {
        // At least 1, because it divides below. A place that needs 25 of a thing with 10 per unit
        // gets (25 + 9) / 10 = 3 units, which hand over 30.
        int content = Math.Max(1, slot.amountPerUnit);
        // a unit that is begun is used up
        int needed = (place.getInventoryObjectNeededAmount(slot.inventoryGameObject, slot.Name) + content - 1) / content;
        // By default fewer units than needed may be given: 2 chosen where 3 are needed hands over
        // 2. With the strict setting it is 3, whatever was chosen.
        int units = useOnlyWhenNeededAmountToUseObject ? needed : Math.Min(numberOfObjectsToUse, needed);
        // A place that needs no more of this, or a chosen number of 0, ends it here without
        // message or event.
        if (units < 1) return;

        // Too few units: nothing is handed over or spent, and the choice is dropped. An infinite
        // slot passes whatever its amount.
        if (slot.amount < units && !slot.infiniteAmount)
        {
            Tell(nonNeededAmountAvaliable);
            currentInventoryObject = null;
        }
        else
        {
            // The place is served before Spend, because Spend may empty the slot that name and
            // model are read from. The place counts content, the slot counts units.
            place.useObject(units * content, slot.Name, slot.inventoryGameObject);
            Spend(slot, units);
            if (showMessageWhenObjectUsed) Tell(place.currentObjectUsedMessage);
            if (inventoryOpened) openOrCloseInventory(false);
            Tidy();
            if (place.setToNullCurrentInventoryObject()) currentInventoryObject = null;
        }

        // Asked after both branches. A place that has all it wanted is let go together with the
        // choice; any other is told to update its state, even when too little was there.
        if (place.objectUsed) currentUseInventoryObject = null;
        if (place.objectUsed) currentInventoryObject = null;
        else place.updateUseInventoryObjectState();
        eventOnClickInventoryChange.Call();
    }

    /// <summary>What was used is gone.</summary>
    void Spend(inventoryInfo slot, int units)
    {
        // Kept because the slot may be emptied below, while the quick access slots still have to
        // be found by this name.
        string name = slot.Name;
        // An infinite slot stops at 1 and so is never emptied below; others stop at 0. Spending 5
        // of 3 leaves 1 or 0.
        slot.amount = slot.infiniteAmount ? Math.Max(1, slot.amount - units) : Math.Max(0, slot.amount - units);
        updateAmount(slot, slot.amount);
        if (slot.useSoundOnUseObject) playSound(slot.onUseObjectAudioElement);
        if (slot.amount < 1)
        {
            // The order matters: GoOnWithNext clears isEquipped when another stack takes over, so
            // PutAway runs only if there is none. Emptying comes last, as both still read the
            // slot.
            GoOnWithNext(slot);
            if (slot.isEquipped) PutAway(slot);
            Empty(slot);
        }
        if (!usingCurrentObjectFromQuickAccessSlotsInventory) Quick?.updateQuickAccessSlotAmountByName(name);
        lastObjectWasUsedSuccessfully = true;
        eventOnInventoryListChange.Call();
    }

    /// <summary>Who has another stack of what he has equipped goes on with that.</summary>
    void GoOnWithNext(inventoryInfo slot)
    {
        // The used-up slot can't find itself, since its amount is 0 and it is still equipped.
        // Without another stack it stays equipped, and the caller puts it away.
        if (!slot.isEquipped || inventoryList.Find(other => other is { amount: > 0, isEquipped: false } && other.Name == slot.Name) is not { } next) return;

        next.isEquipped = true;
        // The next stack takes over the same quick access place, so the character finds it where
        // the old one was.
        next.quickAccessSlotIndex = slot.quickAccessSlotIndex;
        slot.isEquipped = false;
        HandOverWear(next);
    }

    void SayNotFound(useInventoryObject place)
    {
        eventOnObjectNotFound.Call();
        // A custom message counts for one failure and is then dropped, shown or not; it is shown
        // only where the general message isn't empty. Otherwise a place that still wants something
        // may use its own words.
        if (notFoundMessage is not null)
        {
            if (objectNotFoundMessage != "") Tell(notFoundMessage);
            notFoundMessage = null;
        }
        else Tell(place is { useCustomObjectNotFoundMessage: true, objectUsed: false } ? place.objectNotFoundMessage : objectNotFoundMessage);
    }

    void Tell(string message) => showObjectMessage(message, usedObjectMessageTime);

    void playSound(AudioElement sound)
    {
        if (!useAudioSounds || sound is null) return;

        // copies of an object share its sound, but each character makes it himself
        if (mainAudioSource != null) (sound.audioSource, sound.audioSourceAssigned) = (mainAudioSource, true);
        AudioPlayer.PlayOneShot(sound, Character);
    }

    public class usableInventoryObjectInfo
    {
        public string Name = "";
        /// <summary>
        /// Becomes numberOfObjectsToUse, an upper bound for most uses: the object's own behavior
        /// cuts it to what is held, and a place to what it needs.
        /// </summary>
        public int amountToUse = 1;
    }
}
