/*
 * Combines two chosen slots. setCombiningObjectsState marks the first, and the next choice in
 * setObjectInfo fills the pair and calls combineCurrentObject. That refuses, makes a new object at
 * once, or lets one of the two act on the other, in which case the work ends when
 * setCombineObjectsWithNewBehaviorResult gets the outcome. The icons are reached through
 * firstToCombine and secondToCombine, so they have to be switched off before these are cleared.
 */
namespace Qorvel;

/// <summary>Makes one thing of two, or lets one change the other.</summary>
public partial class inventoryManager
{
    public SceneObject combinedObjectMessage;
    public float combineObjectMessageTime;
    public string unableToCombineMessage = "", notEnoughSpaceToCombineMessage = "";
    public string canBeCombinedButObjectIsFullMessage = "These objects can be combined, but -OBJECTNAME- is full";

    /// <summary>The next slot that is chosen is combined with the present one.</summary>
    [RunTime] public bool combiningObjects;

    /// <summary>
    /// Set by setObjectInfo at each choice, the former one first, whether or not anything waits to
    /// be combined.
    /// </summary>
    inventoryInfo firstToCombine, secondToCombine;
    /// <summary>The one of them that knows what comes of it, and the other one.</summary>
    inventoryInfo actingObject, actedOnObject;

    public void setCombiningObjectsState(bool state)
    {
        if (!isCurrentObjectNotNull() || !currentInventoryObject.canBeCombined) return;

        combiningObjects = state;
        setCombineIcontPressedState(state, currentInventoryObject);
        checkInventoryOptionsOnSlot(false);
    }

    public void combineCurrentObject()
    {
        // Cleared at the start, since MakeAnother chooses the result through setObjectInfo, which
        // would otherwise combine again.
        combiningObjects = false;
        if (firstToCombine is not { } first || secondToCombine is not { } second) return;

        // A slot with itself, an empty slot and two that don't fit are refused. A behavior of its
        // own goes before a common result, even if the two also name each other.
        if (first == second || first.amount < 1 || second.amount < 1 || !Fit(first, second)) Refuse();
        else if (first.useNewBehaviorOnCombine || second.useNewBehaviorOnCombine) LetOneAct(first, second);
        else MakeAnother(first, second);
    }

    /// <summary>An object tells how much of it went into the other.</summary>
    public void setCombineObjectsWithNewBehaviorResult(int amountPicked, bool combinedSuccessfully)
    {
        var (acting, other) = (actingObject, actedOnObject);
        // Cleared before units are taken, so a second report finds nobody concerned and returns
        // below.
        actingObject = actedOnObject = firstToCombine = secondToCombine = null;
        if (acting is null || other is null) return;

        // Success with an amount below 1 means that the two fit but nothing went over, so no units
        // are taken.
        if (!combinedSuccessfully) Tell(unableToCombineMessage);
        else if (amountPicked < 1) Tell(canBeCombinedButObjectIsFullMessage.Replace("-OBJECTNAME-", other.Name));
        else
        {
            // where the slot counts what units contained, so much of that is gone as went over
            bool oneUnit = acting is { useOneUnitOnNewBehaviourCombine: true, storeTotalAmountPerUnit: false };
            Tell(acting.newBehaviorOnCombineMessage.Replace("-OBJECT-", other.Name).Replace("-AMOUNT-", $"{(oneUnit ? acting.amountPerUnit : amountPicked)}"));
            // If one unit of 30 is given whole, the message says 30 and the slot loses 1.
            // Otherwise a result of 12 is told as 12 and takes 12, or what is left if the slot has
            // fewer.
            Take(acting, oneUnit ? 1 : Math.Min(amountPicked, acting.amount));
        }
        if (combinedSuccessfully) Changed();
        else eventOnClickInventoryChange.Call();
    }

    public void setCombineIcontPressedState(bool state, inventoryInfo inventoryObjectToCombine) =>
        inventoryObjectToCombine?.menuIconElement?.combineIcon?.Active = state;

    public void disableObjectsToCombineIcon()
    {
        setCombineIcontPressedState(false, firstToCombine);
        setCombineIcontPressedState(false, secondToCombine);
    }

    public inventoryInfo getCurrentFirstObjectToCombine() => firstToCombine;
    public inventoryInfo getCurrentSecondObjectToCombine() => secondToCombine;

    /// <summary>
    /// Both must allow combining, but then one side is enough: it has a behavior of its own or
    /// names the other's model. The null tests keep two unset models from counting as a match.
    /// </summary>
    static bool Fit(inventoryInfo first, inventoryInfo second) =>
        first.canBeCombined && second.canBeCombined
        && (first.useNewBehaviorOnCombine || second.useNewBehaviorOnCombine
            || first.objectToCombine != null && first.objectToCombine == second.inventoryGameObject
            || second.objectToCombine != null && second.objectToCombine == first.inventoryGameObject);

    /// <summary>
    /// If both have a behavior of their own, the first one acts.
    /// </summary>
    void LetOneAct(inventoryInfo first, inventoryInfo second)
    {
        (actingObject, actedOnObject) = first.useNewBehaviorOnCombine ? (first, second) : (second, first);
        if (getInventoryObjectComponentByInventoryGameObject(actingObject.inventoryGameObject) is not { mainObjectOnInventory: not null } thing)
        {
            Refuse();
            return;
        }
        TellOfCombining(second.combinedObjectMessage);
        disableObjectsToCombineIcon();
        // Comes last, because the thing may report its result during this call, and that clears
        // the pair.
        thing.combineObjectsOnNewBehavior(Character, actingObject);
    }

    void MakeAnother(inventoryInfo first, inventoryInfo second)
    {
        // The result named by the first goes before that of the second.
        if (ResultOf(first.combinedObject ?? second.combinedObject) is not { } result)
        {
            Refuse();
            return;
        }
        // a slot that is used up makes room for what comes of it
        bool frees = first is { amount: 1, infiniteAmount: false } || second is { amount: 1, infiniteAmount: false };
        // With 1 and 4 units the first slot is used up, so RoomFor isn't asked; with 2 and 4 both
        // slots remain and there must be room for one more. A slot with an infinite amount doesn't
        // count as used up.
        if (!frees && RoomFor(result) < 1)
        {
            TellOfCombining(notEnoughSpaceToCombineMessage);
            currentUseInventoryObject?.selectObjectOnInventory();
            return;
        }

        TellOfCombining(second.combinedObjectMessage);
        disableObjectsToCombineIcon();
        Take(first, 1);
        Take(second, 1);
        // The units are taken before this, so that a slot they free can hold the result.
        Put(new(result) { amount = 1 }, result, 1, out var made);
        (firstToCombine, secondToCombine) = (null, null);
        Changed();
        if (made is not null) setObjectInfo(made);
    }

    /// <param name="model">May be the thing itself, as it lies in the world.</param>
    inventoryInfo ResultOf(SceneObject model) => Master?.getInventoryInfoFromInventoryGameObject(model)
        ?? (model?.GetBelow<inventoryObject>(inactiveToo: true)?.inventoryObjectInfo is { } info ? KindOf(info) : null);

    void Refuse()
    {
        // Neither slot loses units when a combination is refused.
        TellOfCombining(unableToCombineMessage);
        currentUseInventoryObject?.selectObjectOnInventory();
        disableObjectsToCombineIcon();
        actingObject = actedOnObject = firstToCombine = secondToCombine = null;
    }

    void TellOfCombining(string message) => showObjectMessage(message, combineObjectMessageTime, combinedObjectMessage);
}
