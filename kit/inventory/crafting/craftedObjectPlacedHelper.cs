namespace Qorvel;

/// <summary>Something that a character has put into the world, and may take back.</summary>
public class craftedObjectPlacedHelper : Behaviour
{
    public string objectName = "";
    /// <summary>What is taken away with it; itself when empty.</summary>
    public SceneObject mainGameObject;
    public bool objectCanBeTakenBackToInventoryEnabled = true;
    /// <summary>Where another thing joins on without a gap.</summary>
    public List<Transform> placesToJoin = [];

    public bool useEventsOnPlaceOrTakeBackObject;
    public EventList eventOnPlaceObject = new(), eventOnTakeBackObject = new();
    public bool useEventsToSendPlayerOnPlaceOrTakeBackObject;
    public EventList<SceneObject> eventsToSendPlayerOnPlaceObject = new(), eventsToSendPlayerOnTakeBackObject = new();

    public bool objectPlaced;

    /// <summary>Metres by which things that stand on each other may be apart.</summary>
    const float Gap = .06f;

    Box ground;

    /// <returns>A thing as it stands in the world, under the name that it has in a bag.</returns>
    internal static craftedObjectPlacedHelper Make(SceneObject template, string name, Vector3 position, Quaternion rotation)
    {
        var made = template.Clone(position, rotation);
        made.Active = true;
        var placed = made.GetBelow<craftedObjectPlacedHelper>() ?? made.Add<craftedObjectPlacedHelper>();
        placed.objectName = name;
        placed.mainGameObject ??= made;
        return placed;
    }

    /// <remarks>Whoever walks by has to know that it is gone.</remarks>
    protected override void OnDestroy()
    {
        if (ground != default) NavMesh.Changed(ground);
    }

    public string getObjectName() => objectName;
    public SceneObject getObject() => mainGameObject is { IsDestroyed: false } whole ? whole : SceneObject;
    public bool isObjectPlaced() => objectPlaced;
    public bool isObjectCanBeTakenBackToInventoryEnabled() => objectCanBeTakenBackToInventoryEnabled;
    public void setObjectCanBeTakenBackToInventoryEnabledState(bool state) => objectCanBeTakenBackToInventoryEnabled = state;

    public void setObjectPlacedState(bool state)
    {
        objectPlaced = state;
        foreach (var part in getObject().GetAllBelow<Collider>())
            if (!part.IsTrigger) ground = ground == default ? part.Bounds : ground.With(part.Bounds);
        if (ground != default) NavMesh.Changed(ground);
    }

    /// <summary>Another one would hang in the air without it.</summary>
    internal bool Carries(craftedObjectPlacedHelper other) => other != this && other.objectPlaced && MathF.Abs(other.ground.Min.Y - ground.Max.Y) < Gap
        && new Box(ground.Min, ground.Max + new Vector3(0, Gap, 0)).Touches(other.ground);

    public void checkEventsOnStateChange(bool state)
    {
        if (useEventsOnPlaceOrTakeBackObject) (state ? eventOnPlaceObject : eventOnTakeBackObject).Call();
    }

    public void checkEventsOnStateChangeWithPlayer(bool state, SceneObject player)
    {
        if (useEventsToSendPlayerOnPlaceOrTakeBackObject) (state ? eventsToSendPlayerOnPlaceObject : eventsToSendPlayerOnTakeBackObject).Call(player);
    }

    public void checkStateOnTakeObjectBack() => getObject().Get<craftingStationSystem>()?.checkStateOnTakeObjectBack();
}
