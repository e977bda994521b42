namespace Qorvel;

/// <summary>What falls out of somebody who dies, or of a crate that breaks.</summary>
public class dropPickUpSystem : Behaviour
{
    const float Upward = 1;

    public bool dropPickupsEnabled = true;
    public bool useCustomTransformPositionToSpawn;
    public Transform customTransformPositionToSpawn;
    public List<dropPickUpElementInfo> dropPickUpList = [];
    /// <summary>Seconds.</summary>
    public float dropDelay;
    public bool destroyAfterDropping;
    public bool setPickupScale;
    public float pickUpScale;
    /// <summary>Numbers are drawn between their limits.</summary>
    public bool randomContent;
    /// <summary>Metres around the place in which things fall.</summary>
    public float maxRadiusToInstantiate = 1;
    public Vector3 pickUpOffset;
    /// <summary>Any one pickup of the scene's, instead of the list.</summary>
    public bool dropRandomObject;
    public float extraForceToPickup = 5, extraForceToPickupRadius = 5;
    public ForceMode forceMode = ForceMode.Impulse;

    /// <summary>Percent of the time that a thing doesn't fall out.</summary>
    public bool useGeneralProbabilityDropObjects;
    public float generalProbabilityDropObjects;

    public bool useEventToSendSpawnedObjects;
    public EventList<SceneObject> eventToSendSpawnedObjects = new();

    [RunTime] public bool ignoreCreateDropPickupObjectsActive;

    Routine mainCoroutine;

    Transform Place => useCustomTransformPositionToSpawn && customTransformPositionToSpawn != null ? customTransformPositionToSpawn : Transform;

    public void createDropPickUpObjects()
    {
        if (!dropPickupsEnabled || ignoreCreateDropPickupObjectsActive || !SceneObject.ActiveInScene) return;

        mainCoroutine = StartRoutine(Drop());
    }

    public void setIgnoreCreateDropPickupObjectsActiveState(bool state) => ignoreCreateDropPickupObjectsActive = state;
    public void stopMainCoroutine() => StopRoutine(ref mainCoroutine);

    public Vector3 getOffset() => Place.ToWorldDirection(pickUpOffset);

    IEnumerator<Wait> Drop()
    {
        if (dropDelay > 0) yield return Wait.Seconds(dropDelay);

        if (dropRandomObject)
        {
            Drop(Loot.AnyOf(Chance.Pick(Loot.Catalogue)?.pickUpTypeList), 1, 1);
            yield break;
        }
        foreach (var entry in dropPickUpList)
            foreach (var element in entry.dropPickUpTypeList) Drop(entry, element);
        if (destroyAfterDropping) SceneObject.Destroy();
    }

    void Drop(dropPickUpElementInfo entry, dropPickUpTypeElementInfo element)
    {
        if (element.dropCraftingBlueprintIngredients)
        {
            List<int> amounts = [];
            var pieces = Qorvel_Utils.Manager<inventoryListManager>()?.getDisassemblePiecesOfCraftingObjectByName(element.blueprintName, amounts) ?? [];
            for (int i = 0; i < pieces.Count; i++)
                if (IsDropped(element)) Drop(pieces[i], element.amountMultiplier, randomContent ? null : amounts[i], element.quantityLimits);
            return;
        }
        if (!IsDropped(element)) return;

        if (element.dropRandomObject) Drop(Loot.AnyOf(Loot.KindsOf(entry.pickUpType, entry.typeIndex)), 1, 1);
        else if (entry.dropRandomObjectFromList) Drop(TemplateOf(entry, Chance.Pick(entry.dropPickUpTypeList)), 1, 1);
        else
            Drop(TemplateOf(entry, element), randomContent ? (int)Chance.Range(element.amountLimits) : element.amount,
                randomContent ? null : element.quantity, element.quantityLimits);
    }

    static SceneObject TemplateOf(dropPickUpElementInfo entry, dropPickUpTypeElementInfo element) =>
        Loot.Find(entry.pickUpType, entry.typeIndex, element.name, element.nameIndex);

    bool IsDropped(dropPickUpTypeElementInfo element) => !useGeneralProbabilityDropObjects || element.ignoreProbabilityDropObjects
        || Chance.Range(0, 100) >= (element.useCustomProbabilityDropObjects ? element.customProbabilityDropObjects : generalProbabilityDropObjects);

    /// <param name="quantity">In each of them; null for a lot between the limits.</param>
    void Drop(SceneObject template, int count, int? quantity, Vector2 limits = default)
    {
        if (template == null)
        {
            Log.Warning("Warning, the pickups haven't been configured correctly in the pickup manager inspector");
            return;
        }
        for (int i = 0; i < count; i++)
        {
            var made = template.Clone(Place.Position + getOffset() + Chance.InSphere * maxRadiusToInstantiate, Place.Rotation);
            (made.Name, made.Active) = (template.Name, true);
            made.Get<pickUpObject>()?.setPickUpAmount(quantity ?? Chance.Range((int)limits.X, (int)limits.Y));
            if (setPickupScale) made.Transform.LocalScale = new(pickUpScale);
            made.Get<Body>()?.AddExplosion(extraForceToPickup, Place.Position, extraForceToPickupRadius, Upward, forceMode);
            if (useEventToSendSpawnedObjects) eventToSendSpawnedObjects.Call(made);
        }
    }

    /// <summary>Pickups of one category.</summary>
    public class dropPickUpElementInfo
    {
        /// <summary>The category's name, or its place where that is empty.</summary>
        public string pickUpType = "";
        public int typeIndex;
        public List<dropPickUpTypeElementInfo> dropPickUpTypeList = [];
        /// <summary>Each of them stands for any one of them.</summary>
        public bool dropRandomObjectFromList;
    }

    public class dropPickUpTypeElementInfo
    {
        /// <summary>Its name, or its place where that is empty.</summary>
        public string name = "";
        public int nameIndex;
        /// <summary>So many things, with so much in each.</summary>
        public int amount, quantity;
        public Vector2 amountLimits;
        /// <summary>The upper one never comes itself, unless both are the same.</summary>
        public Vector2 quantityLimits;
        /// <summary>Any one of the category instead.</summary>
        public bool dropRandomObject;
        /// <summary>What the object of that name can be taken apart into.</summary>
        public bool dropCraftingBlueprintIngredients;
        public string blueprintName = "";
        public int amountMultiplier = 1;
        public bool useCustomProbabilityDropObjects;
        public float customProbabilityDropObjects;
        public bool ignoreProbabilityDropObjects;
    }
}
