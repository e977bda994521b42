namespace Qorvel;

/// <summary>Makes one material of another: a smelter, a mill.</summary>
public class processStationSystem : workingStationSystem
{
    /// <summary>What it can make.</summary>
    public List<string> materialProcessNameList = [];
    /// <summary>Seconds from one batch to the next.</summary>
    public float processRate;
    public inventoryBankSystem inventoryBankMaterialsSource, inventoryBankMaterialsProcessed;

    [RunTime] public List<craftingBlueprintInfoTemplateData> craftingBlueprintInfoTemplateDataList = [];

    /// <summary>Seconds that went into the batch under way. Whoever stops it loses nothing.</summary>
    [Kept] float Begun { get => stationActive ? Time.Now - lastTimeMaterialsProcessed : begun; set => begun = value; }

    float lastTimeMaterialsProcessed, begun;

    protected override void Switch(bool state) => setStationActiveState(state);
    public void toggleProcessStation() => setStationActiveState(!stationActive);

    public void setStationActiveState(bool state)
    {
        if (!stationEnabled || state == stationActive) return;

        if (!state)
        {
            Stop();
            return;
        }
        craftingBlueprintInfoTemplateDataList = Scenes.Find<craftingUISystem>(inactiveToo: true)?.getCraftingBlueprintInfoTemplateDataList()
            ?? Qorvel_Utils.Manager<inventoryListManager>()?.mainFullCraftingBlueprintInfoTemplateData?.craftingBlueprintInfoTemplateDataList ?? [];
        lastTimeMaterialsProcessed = Time.Now - begun;
        Run();
    }

    protected override void OnStopped() => begun = Time.Now - lastTimeMaterialsProcessed;

    /// <returns>Null for a material of which it makes nothing.</returns>
    public processMaterialInfo getProcessMaterialInfoByName(string materialName)
    {
        foreach (var category in craftingBlueprintInfoTemplateDataList)
            foreach (var blueprint in category.craftingBlueprintInfoTemplateList)
            {
                if (blueprint.Name != materialName) continue;
                if (blueprint.processMaterialInfoList.Count == 0) return null;
                if (blueprint.processMaterialInfoList.Find(p => materialProcessNameList.Contains(p.materialProcessedName)) is { } process) return process;
            }
        return null;
    }

    protected override bool WorkOnce()
    {
        if (Time.Now < lastTimeMaterialsProcessed + processRate) return true;
        if (inventoryBankMaterialsProcessed == null || inventoryBankMaterialsSource?.getBankInventoryListFromFullBank() is not { } source) return false;

        lastTimeMaterialsProcessed = Time.Now;
        bool worked = false;
        foreach (string material in source.ConvertAll(slot => slot.Name))
        {
            if (getProcessMaterialInfoByName(material) is not { materialAmountNeeded: > 0 } process
                || inventoryBankMaterialsSource.getInventoryObjectAmountByName(material) < process.materialAmountNeeded) continue;

            inventoryBankMaterialsSource.removeObjectAmountFromInventory(material, process.materialAmountNeeded);
            inventoryBankMaterialsProcessed.addInventoryObjectByName(process.materialProcessedName, process.materialAmountToObtain);
            worked = true;
        }
        return worked;
    }
}
