namespace Qorvel;

/// <summary>Something that is walked up to with one click: a thing to use, a vehicle, a friend or an enemy.</summary>
public class pointAndClickElement : Behaviour
{
    public bool elementEnabled = true;
    public typeOfObject elementType;
    /// <summary>It is switched on and off.</summary>
    public bool useOnOffDeviceState;
    /// <summary>It is gone once it has been used.</summary>
    public bool isPickup;
    public bool activePanelAfterStopUse, disablePanelAfterUse;
    /// <summary>It is wherever that is which it stands for.</summary>
    public bool followObjectToUsePosition;
    /// <summary>One stands before it or behind it, whichever side one comes from.</summary>
    public bool useFrontRearPositionForNavMesh;
    public bool useCustomElementMinDistance;
    public float customElementMinDistance;
    public bool useCustomElementName;
    public string customElementName = "";
    /// <summary>Characters whose panels it closes when it is switched off within their reach.</summary>
    public int layerForElements;
    public bool useElementTextInfo;
    public string elementTextInfo = "";

    /// <summary>Somebody has come to it, and another time: for friends and enemies.</summary>
    public EventList activateElementEvent = new(), deactivateElementEvent = new();
    public bool useEventsOnHover;
    public EventList eventOnHoverOn = new(), eventOnHoverOff = new();
    public SceneObject objectToUse;
    /// <summary>Where one stands to use it.</summary>
    public Transform positionForNavMesh, frontPositionForNavMesh, rearPositionForNavMesh;
    public Collider mainCollider;

    [RunTime] public bool usingElement, hovervingPointAndClickElement;

    readonly List<playerNavMeshSystem> playerNavMeshSystemList = [];

    public enum typeOfObject { device, vehicle, friend, enemy }

    protected override void OnStart() => mainCollider ??= Get<Collider>();

    protected override void OnAfterFrame()
    {
        if (followObjectToUsePosition && objectToUse != null) Transform.Position = objectToUse.Transform.Position;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (WhoClicks(other) is { } who && !playerNavMeshSystemList.Contains(who)) playerNavMeshSystemList.Add(who);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (WhoClicks(other) is { } who) playerNavMeshSystemList.Remove(who);
    }

    playerNavMeshSystem WhoClicks(Collider other) =>
        Layers.Has(layerForElements, other.SceneObject.Layer) ? other.Get<playerComponentsManager>()?.mainPlayerNavMeshSystem : null;

    public void setElementEnabledState(bool state)
    {
        elementEnabled = state;
        mainCollider?.Enabled = state;
        foreach (var who in playerNavMeshSystemList) who.disablePanelInfo();
    }

    public Transform getPositionForNavMesh(Vector3 playerPosition) =>
        !useFrontRearPositionForNavMesh ? positionForNavMesh
        : Vector3.Dot(playerPosition - Transform.Position, Transform.Forward) > 0 ? frontPositionForNavMesh : rearPositionForNavMesh;

    public void usePointAndClickElement()
    {
        usingElement = !usingElement;
        (usingElement ? activateElementEvent : deactivateElementEvent).Call();
    }

    public void setHoveringPointAndClickElementState(bool state)
    {
        hovervingPointAndClickElement = state;
        if (useEventsOnHover) (state ? eventOnHoverOn : eventOnHoverOff).Call();
    }

    public string getPointAndClickElementTextInfo() => elementTextInfo;
    public SceneObject getElementToUse() => objectToUse;
    public bool isDevice() => elementType == typeOfObject.device;
    public bool isFriend() => elementType == typeOfObject.friend;
    public bool isEnemy() => elementType == typeOfObject.enemy;
    public bool checkIfRemove() => isPickup;
    public void removeElement() => SceneObject.Destroy();
}
