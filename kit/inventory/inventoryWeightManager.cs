using System.Globalization;

namespace Qorvel;

/// <summary>How much a character carries, and how much it can.</summary>
/// <remarks>The limit is also a stat. The character's events call <see cref="updateInventoryWeight"/> after every change of its things.</remarks>
public class inventoryWeightManager : Behaviour
{
    const float Delay = .01f;
    /// <summary>Three times a third is one, however it is reckoned.</summary>
    const float Rounding = 1e-4f;

    public bool useInventoryWeightEnabled = true;
    /// <summary>Tells when the limit is crossed, and shows it.</summary>
    public bool useInventoryWeightLimit;
    public float inventoryWeightLimit;
    public string weightUnit = "Kg";
    /// <summary>A single unit must not weigh more.</summary>
    public bool useMaxObjectWeightToPick;
    public float maxObjectWeightToPick;
    public string inventoryWeightLimitStatName = "Inventory Weight Limit";
    public bool showDebugPrint;

    public EventList eventOnRegularWeight = new(), evenOnWeightLimitReached = new();

    public inventoryManager mainInventoryManager;
    public playerStatsSystem playerStatsManager;

    public SceneObject inventoryWeightPanel;
    public Label totalInventoryWeightText;
    public Slider totalInventoryWeightSlider;
    public SceneObject currentInventoryObjectWeightPanel;
    public Label currentObjectWeightText;

    [RunTime] public float currentTotalWeight;
    [RunTime] public bool weightLimitReached;

    bool wasReached;
    Routine update;

    protected override void OnStart()
    {
        if (!useInventoryWeightEnabled) inventoryWeightPanel?.Active = false;
    }

    /// <returns>How many of the units the character can still carry; -1 when weight doesn't matter.</returns>
    public int checkIfCanCarryObjectWeight(inventoryInfo objectToStore)
    {
        if (!useInventoryWeightEnabled) return -1;

        float unit = UnitWeight(objectToStore), free = inventoryWeightLimit - TotalWeight();
        if (unit <= 0) return objectToStore.amount;

        return (int)Math.Clamp(free / unit + Rounding, 0, objectToStore.amount);
    }

    public bool checkIfCanCarrySingleObjectWeight(inventoryInfo objectToStore)
    {
        if (!useMaxObjectWeightToPick || !useInventoryWeightEnabled) return true;

        Log.If(showDebugPrint, $"object weight {UnitWeight(objectToStore)}");
        return UnitWeight(objectToStore) <= maxObjectWeightToPick;
    }

    /// <summary>
    /// Shows the total, and tells on which side of the limit it is. For whom this object is switched off, weight
    /// doesn't matter from then on.
    /// </summary>
    public void updateInventoryWeight()
    {
        useInventoryWeightEnabled &= SceneObject.ActiveInScene;
        if (useInventoryWeightEnabled) StartRoutine(ref update, Update());
    }

    public void updateCurrentInventoryObjectWeight()
    {
        if (!useInventoryWeightEnabled) return;

        bool chosen = mainInventoryManager?.isCurrentObjectNotNull() ?? false;
        currentInventoryObjectWeightPanel?.Active = chosen;
        if (!chosen || currentObjectWeightText == null) return;

        var slot = mainInventoryManager.currentInventoryObject;
        string text = Text($"{UnitWeight(slot) * slot.amount:F1} {weightUnit}");
        currentObjectWeightText.Text = slot.amount < 2 ? text : text + Text($" ({UnitWeight(slot):F2} x {slot.amount})");
    }

    public void disableCurrentInventoryObjectWeight() => currentInventoryObjectWeightPanel?.Active = false;

    public void initializeInventoryWeightLimitAmount(float newValue) => inventoryWeightLimit = newValue;

    public void increaseInventoryWeightLimitAmount(float newValue)
    {
        inventoryWeightLimit += newValue;
        updateInventoryWeight();
    }

    /// <summary>The stat has changed and is not told again.</summary>
    public void updateInventoryWeightLimitAmountWithoutUpdatingStatManager(int statId, float amount) => inventoryWeightLimit = amount;

    public void increaseInventoryBagWeight(float extraWeight)
    {
        if (!useInventoryWeightEnabled) return;

        increaseInventoryWeightLimitAmount(extraWeight);
        playerStatsManager?.updateStatValue(inventoryWeightLimitStatName, inventoryWeightLimit);
    }

    public void setUseInventoryWeightEnabledState(bool state) => useInventoryWeightEnabled = state;

    IEnumerator<Wait> Update()
    {
        yield return Wait.Seconds(Delay);
        currentTotalWeight = TotalWeight();
        wasReached |= weightLimitReached;
        if (useInventoryWeightLimit) weightLimitReached = currentTotalWeight > inventoryWeightLimit * (1 + Rounding);
        if (weightLimitReached) evenOnWeightLimitReached.Call();
        else if (wasReached) eventOnRegularWeight.Call();

        string total = Text($"{currentTotalWeight:F1}");
        if (totalInventoryWeightText != null)
            totalInventoryWeightText.Text = useInventoryWeightLimit ? total + Text($" / {inventoryWeightLimit} {weightUnit}") : total;
        if (totalInventoryWeightSlider == null || !useInventoryWeightLimit) yield break;

        totalInventoryWeightSlider.Most = inventoryWeightLimit;
        totalInventoryWeightSlider.Value = currentTotalWeight;
    }

    float TotalWeight()
    {
        if (mainInventoryManager == null) return 0;

        float sum = 0;
        foreach (var slot in mainInventoryManager.inventoryList) sum += UnitWeight(slot) * slot.amount;
        return sum;
    }

    /// <summary>A slot that counts cartridges holds parts of boxes.</summary>
    float UnitWeight(inventoryInfo thing)
    {
        int contained = thing.storeTotalAmountPerUnit && mainInventoryManager != null
            ? mainInventoryManager.getInventoryObjectAmountPerUnitByName(thing.Name) : 0;
        return contained > 0 ? thing.weight / contained : thing.weight;
    }

    static string Text(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}
