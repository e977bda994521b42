namespace Qorvel;

/// <summary>A place with raw materials: a rock, a tree. Blows and machines get them out, until nothing is left.</summary>
public class materialsZoneSystem : Behaviour
{
    public bool materialsZoneEnabled = true;
    public int materialZoneID;
    /// <summary>Seconds, for machines that go by the place.</summary>
    public float materialExtractionRate;
    public int materialExtractionAmount;
    /// <summary>Metres around the place at which a blow lets things fall.</summary>
    public float maxRadiusToInstantiate = 1;
    /// <summary>The zone itself when empty.</summary>
    public Transform positionToSpawnExtractedObjects;
    public bool addForceToSpawnedObjects;
    public ForceMode forceModeOnSpawnedObjects;
    public float forceAmountOnSpawnedObjects, forceRadiusOnSpawnedObjects;

    [Kept] public List<materialZoneInfo> materialZoneInfoList = [];

    public bool refillMaterialsZoneAfterDelayOnEmpty;
    /// <summary>Real seconds.</summary>
    public float delayToRefillMaterialsOnEmpty;
    /// <summary>Blows get something out of it.</summary>
    public bool canBeExtractedByExternalElementsEnabled = true;

    public bool useEventOnZoneEmpty, useEventOnZoneRefilled;
    public EventList eventOnZoneEmpty = new(), eventOnZoneRefilled = new();

    [RunTime, Kept] public bool materialsZoneEmpty;
    /// <summary>Untouched since it was filled.</summary>
    [RunTime] public bool materialsZoneFull = true;
    [RunTime] public int materialExtractionStationsActive;

    Routine refillCoroutine;

    public bool materialsZoneExtractionInProcess => materialExtractionStationsActive > 0;

    protected override void OnStart()
    {
        if (materialsZoneEmpty) setMaterialsZoneEmptyState(true);
    }

    /// <summary>A blow has met it.</summary>
    public void checkMaterialZoneToExtractExternally()
    {
        if (materialsZoneEmpty) return;

        var place = positionToSpawnExtractedObjects is { IsDestroyed: false } chosen ? chosen : Transform;
        foreach (var stock in materialZoneInfoList)
        {
            int units = stock.Take(materialExtractionAmount);
            if (units < 1) continue;
            if (Spawn(stock.materialName, units, place) is not { } thing)
            {
                Log.Warning($"not found {stock.materialName}");
                stock.GiveBack(units);
                continue;
            }
            thing.Transform.Position += Chance.InSphere * maxRadiusToInstantiate;
            if (addForceToSpawnedObjects)
                thing.Get<Body>()?.AddExplosion(forceAmountOnSpawnedObjects, place.Position, forceRadiusOnSpawnedObjects, 1, forceModeOnSpawnedObjects);
        }
        setMaterialsZoneEmptyState(true);
    }

    public void setMaterialsZoneFullState(bool state)
    {
        materialsZoneFull = state;
        if (state) refillMaterialsZone();
    }

    public void refillMaterialsZone()
    {
        foreach (var stock in materialZoneInfoList) stock.materialAmount = stock.maxMaterialAmount;
        (materialsZoneEmpty, materialsZoneEnabled) = (false, true);
        if (useEventOnZoneRefilled) eventOnZoneRefilled.Call();
    }

    /// <summary>It isn't empty while anything is left.</summary>
    public void setMaterialsZoneEmptyState(bool state)
    {
        materialsZoneEmpty = state && getRemainMaterialsAmount() < 1;
        if (!materialsZoneEmpty) return;

        if (useEventOnZoneEmpty) eventOnZoneEmpty.Call();
        materialsZoneEnabled = false;
        if (refillMaterialsZoneAfterDelayOnEmpty) StartRoutine(ref refillCoroutine, Refill());
    }

    /// <summary>A machine begins to work here, or ends.</summary>
    public void setMaterialsZoneExtractionInProcessState(bool state)
    {
        materialExtractionStationsActive = Math.Max(0, materialExtractionStationsActive + (state ? 1 : -1));
        if (state) materialsZoneFull = false;
    }

    public int getRemainMaterialsAmount() => materialZoneInfoList.Sum(stock => stock.materialAmount);
    public bool isMaterialsZoneEnabled() => materialsZoneEnabled;
    public bool isMaterialsZoneEmpty() => materialsZoneEmpty;
    public bool isCanBeExtractedByExternalElementsEnabled() => canBeExtractedByExternalElementsEnabled;
    public int getMaterialZoneID() => materialZoneID;
    public void stopRefillMaterialsZoneCoroutine() => StopRoutine(ref refillCoroutine);

    /// <returns>Null for what nobody can pick up.</returns>
    internal static SceneObject Spawn(string name, int units, Transform place) =>
        Qorvel_Utils.Manager<inventoryListManager>()?.spawnInventoryObjectByName(name, units, place.Position, place.Rotation);

    IEnumerator<Wait> Refill()
    {
        yield return Wait.RealSeconds(delayToRefillMaterialsOnEmpty);
        setMaterialsZoneFullState(true);
    }

    /// <summary>So much of one material.</summary>
    public class materialZoneInfo
    {
        public string materialName = "";
        public int maxMaterialAmount;
        [Kept] public int materialAmount;
        public bool useInfiniteMaterialAmount;
        public bool useCustomMaterialExtractionAmount;
        public int customMaterialExtractionAmount;
        public int materialID;

        /// <returns>Never more than there is.</returns>
        internal int Take(int usual)
        {
            int units = useCustomMaterialExtractionAmount ? customMaterialExtractionAmount : usual;
            if (!useInfiniteMaterialAmount) units = Math.Min(units, materialAmount);
            else materialAmount = Math.Max(1, materialAmount);
            if (units < 1) return 0;
            if (!useInfiniteMaterialAmount) materialAmount -= units;
            return units;
        }

        internal void GiveBack(int units)
        {
            if (!useInfiniteMaterialAmount) materialAmount += units;
        }
    }
}
