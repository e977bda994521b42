namespace Qorvel;

/// <summary>Something that is walked up to and used with one click.</summary>
/// <remarks>Not built yet: whoever has one does without.</remarks>
public class pointAndClickElement : Behaviour
{
    public bool elementEnabled = true;
    public typeOfObject elementType;
    public bool useOnOffDeviceState;
    public bool isPickup;
    public bool activePanelAfterStopUse;
    public bool disablePanelAfterUse;
    public bool followObjectToUsePosition;
    public bool useFrontRearPositionForNavMesh;
    public bool useCustomElementMinDistance;
    public float customElementMinDistance;
    public bool useCustomElementName;
    public string customElementName = "";
    public int layerForElements;
    public bool useElementTextInfo;
    public string elementTextInfo = "";

    public EventList activateElementEvent = new(), deactivateElementEvent = new();
    public bool useEventsOnHover;
    public EventList eventOnHoverOn = new(), eventOnHoverOff = new();
    public SceneObject objectToUse;
    /// <summary>Where one stands to use it.</summary>
    public Transform positionForNavMesh, frontPositionForNavMesh, rearPositionForNavMesh;
    public Collider mainCollider;

    public void setElementEnabledState(bool state) { }
    public Transform getPositionForNavMesh(Vector3 playerPosition) => positionForNavMesh;
    public void usePointAndClickElement() { }
    public void setHoveringPointAndClickElementState(bool state) { }
    public void removeElement() { }

    public enum typeOfObject { device, vehicle, friend, enemy }
}
