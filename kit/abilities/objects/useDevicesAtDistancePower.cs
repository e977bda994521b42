namespace Qorvel;

/// <summary>Its character uses from afar what he looks at, as if he stood before it.</summary>
public class useDevicesAtDistancePower : Behaviour
{
    public bool powerEnabled;
    public int layer;
    /// <summary>Of what can be used.</summary>
    public List<string> tagToCheck = [];
    public bool useInfiniteRaycastDistance = true;
    public float raycastDistance = 100;

    public usingDevicesSystem usingDevicesManager;
    public Transform mainCameraTransform;
    public Collider playerCollider;

    [RunTime] public SceneObject currentDeviceToUse;

    public void activatePower()
    {
        if (!powerEnabled || Target() is not { } found) return;

        currentDeviceToUse = found;
        if (found.Get<electronicDevice>() is { } device)
        {
            device.checkTriggerInfo(playerCollider, true);
            Use();
        }
        else if (found.Get<simpleSwitch>() is not null) Use();
        else if (found.Get<inventoryObject>() is not null && found.GetAbove<pickUpObject>() is { } thing)
        {
            thing.checkTriggerInfo(playerCollider);
            Use();
        }
    }

    /// <summary>What he would use now; null for nothing.</summary>
    public SceneObject Target()
    {
        if (mainCameraTransform is null) return null;

        var (from, way) = (Specials.LookFrom(playerCollider?.SceneObject, mainCameraTransform), mainCameraTransform.Forward);
        return Physics.Ray(from, way, out var hit, useInfiniteRaycastDistance ? float.PositiveInfinity : raycastDistance, layer) && hit.Collider.IsTrigger &&
            tagToCheck.Contains(hit.SceneObject.Tag) ? hit.SceneObject : null;
    }

    void Use()
    {
        usingDevicesManager.useCurrentDevice(currentDeviceToUse);
        usingDevicesManager.setObjectToRemoveAferStopUse(currentDeviceToUse);
        // what doesn't keep him is out of reach again
        usingDevicesManager.checkIfRemoveDeviceFromList();
    }
}
