namespace Qorvel;

/// <summary>Gets materials out of the ground around it, into a bank or onto the ground.</summary>
public class materialExtractionStationSystem : workingStationSystem
{
    public bool activateStationAtStart;
    /// <summary>Metres from the next place; itself when empty.</summary>
    public float maxDetectionDistance = 10;
    public Transform extractionZoneTransform;
    public bool useMaxMaterialZonesToExtractAtSameTime;
    public int maxMaterialZonesToExtractAtSameTime;

    // one pace and one amount for all zones, or each zone's own
    public bool useGeneralMaterialExtractionRate, useGeneralMaterialExtractionAmount;
    public float generalMaterialExtractionRate;
    public int generalMaterialExtractionAmount;

    public bool stationCanOnlyExtractCustomMaterialList;
    public List<string> customMaterialListToExtract = [];
    public bool ignoreToExtractMaterialsFromIDList;
    public List<int> materialsIDListToIgnore = [];
    /// <summary>It works in one zone only, wherever that is.</summary>
    public bool ignoreMaterialZonesFound, extractMaterialsEvenIfNotZoneFound;
    public materialsZoneSystem customMaterialZoneSystem;

    public inventoryBankSystem mainInventoryBankSystem;
    /// <summary>Onto the ground instead of into the bank.</summary>
    public bool spawnExtractedObjects;
    public Transform positionToSpawnExtractedObjects;
    public bool addForceToSpawnedObjects;
    public ForceMode forceModeOnSpawnedObjects;
    public float forceAmountOnSpawnedObjects;
    /// <summary>So many of a material come out together.</summary>
    public bool packExtractedObjectsBeforeSpawn;
    public int minAmountToPackToSpawn;

    public EventList eventOnActivateStation = new(), eventonDeactivateStation = new();

    [RunTime] public List<materialsZoneSystem> materialsZoneSystemLocatedList = [];

    readonly List<float> lastTimeMaterialExtractedList = [];
    readonly Dictionary<string, int> held = [];

    public int numberOfZonesLocated => materialsZoneSystemLocatedList.Count;

    protected override void OnStart()
    {
        base.OnStart();
        if (activateStationAtStart) setExtractionActiveState(true);
    }

    protected override void Switch(bool state) => setExtractionActiveState(state);
    public void toggleExtraction() => setExtractionActiveState(!stationActive);

    public void setExtractionActiveState(bool state)
    {
        if (!stationEnabled || state == stationActive || state && !HasEnergy) return;

        if (!state)
        {
            Stop();
            return;
        }
        eventOnActivateStation.Call();
        Locate();
        Run();
    }

    public bool canExtractMaterial(string materialName) => !stationCanOnlyExtractCustomMaterialList || customMaterialListToExtract.Contains(materialName);

    protected override void OnStopped()
    {
        foreach (var zone in materialsZoneSystemLocatedList)
            if (zone != null) zone.setMaterialsZoneExtractionInProcessState(false);
        materialsZoneSystemLocatedList.Clear();
        eventonDeactivateStation.Call();
    }

    /// <remarks>Without a zone it stays on, and finds nothing.</remarks>
    protected override bool WorkOnce()
    {
        bool left = numberOfZonesLocated == 0;
        for (int i = 0; i < numberOfZonesLocated; i++)
        {
            var zone = materialsZoneSystemLocatedList[i];
            if (zone == null || zone.materialsZoneEmpty) continue;

            left |= zone.materialZoneInfoList.Exists(MayTake);
            if (Time.Now < lastTimeMaterialExtractedList[i] + (useGeneralMaterialExtractionRate ? generalMaterialExtractionRate : zone.materialExtractionRate))
                continue;

            lastTimeMaterialExtractedList[i] = Time.Now;
            Extract(zone);
        }
        return left;
    }

    void Locate()
    {
        materialsZoneSystemLocatedList.Clear();
        lastTimeMaterialExtractedList.Clear();
        if (!ignoreMaterialZonesFound)
        {
            var from = (extractionZoneTransform is { IsDestroyed: false } point ? point : Transform).Position;
            var near = Scenes.FindAll<materialsZoneSystem>()
                .Where(zone => zone.materialsZoneEnabled && Vector3.Distance(zone.Transform.Position, from) < maxDetectionDistance);
            materialsZoneSystemLocatedList.AddRange(useMaxMaterialZonesToExtractAtSameTime ? near.Take(maxMaterialZonesToExtractAtSameTime) : near);
        }
        else if (extractMaterialsEvenIfNotZoneFound && customMaterialZoneSystem != null) materialsZoneSystemLocatedList.Add(customMaterialZoneSystem);

        foreach (var zone in materialsZoneSystemLocatedList)
        {
            zone.setMaterialsZoneExtractionInProcessState(true);
            lastTimeMaterialExtractedList.Add(Time.Now);
        }
    }

    bool MayTake(materialsZoneSystem.materialZoneInfo stock) => (stock.materialAmount > 0 || stock.useInfiniteMaterialAmount)
        && canExtractMaterial(stock.materialName) && !(ignoreToExtractMaterialsFromIDList && materialsIDListToIgnore.Contains(stock.materialID));

    void Extract(materialsZoneSystem zone)
    {
        foreach (var stock in zone.materialZoneInfoList)
        {
            if (!MayTake(stock)) continue;

            int units = stock.Take(useGeneralMaterialExtractionAmount ? generalMaterialExtractionAmount : zone.materialExtractionAmount);
            if (units > 0 && !Deliver(stock.materialName, units)) stock.GiveBack(units);
        }
        if (zone.getRemainMaterialsAmount() < 1) zone.setMaterialsZoneEmptyState(true);
    }

    bool Deliver(string material, int units)
    {
        if (!spawnExtractedObjects)
        {
            if (mainInventoryBankSystem == null) return false;

            mainInventoryBankSystem.addInventoryObjectByName(material, units);
            return true;
        }
        if (!packExtractedObjectsBeforeSpawn || minAmountToPackToSpawn < 1) return Spawn(material, units);

        int all = held.GetValueOrDefault(material) + units;
        while (all >= minAmountToPackToSpawn && Spawn(material, minAmountToPackToSpawn)) all -= minAmountToPackToSpawn;
        held[material] = all;
        return true;
    }

    bool Spawn(string material, int units)
    {
        var place = positionToSpawnExtractedObjects is { IsDestroyed: false } chosen ? chosen : Transform;
        if (materialsZoneSystem.Spawn(material, units, place) is not { } thing) return false;

        if (addForceToSpawnedObjects) thing.Get<Body>()?.AddForce(place.Forward * forceAmountOnSpawnedObjects, forceModeOnSpawnedObjects);
        return true;
    }
}
