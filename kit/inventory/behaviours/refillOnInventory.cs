namespace Qorvel;

/// <summary>Base of what fills up something that runs low. Each unit contains so much of it.</summary>
public abstract class refillOnInventory : objectOnInventory
{
    /// <summary>Whoever uses it brings it there: what is eaten to the head.</summary>
    public Bone isUsedOn = Bone.Head;

    public override void activateUseObjectActionOnInventory(SceneObject currentPlayer, int amountToUse) => Refill(currentPlayer, currentPlayer, amountToUse);

    /// <summary>How much of the amount there is room for.</summary>
    protected abstract float Room(SceneObject character, float amount);
    protected abstract void Give(SceneObject character, float amount);

    protected void Refill(SceneObject owner, SceneObject receiver, int units)
    {
        if (applyDamage.checkIfDead(receiver))
        {
            Report(owner, 0);
            return;
        }

        int perUnit = mainInventoryObject?.inventoryObjectInfo?.amountPerUnit ?? 0;
        float taken = Room(receiver, units * perUnit);
        if (useOnlyAmountNeeded) units = perUnit < 1 ? 0 : Math.Min(units, (int)MathF.Ceiling(taken / perUnit));
        if (units > 0)
        {
            Give(receiver, taken);
            checkExternalElementsOnUseInventoryObject(receiver);
            if (mainInventoryObject?.inventoryObjectInfo?.inventoryGameObject is { } shape)
                receiver.Get<playerComponentsManager>()?.mainIKSystem?.UseUp(shape, isUsedOn);
        }
        Report(owner, units);
    }
}
