namespace Qorvel;

/// <summary>How it finds what it hits, cuts it, and throws back what is shot at it.</summary>
public partial class grabPhysicalObjectMeleeAttackSystem
{
    /// <summary>From here the closest point of what was hit is found; pushes go the way it points.</summary>
    public Transform mainDamagePositionTransform;
    public List<Transform> raycastCheckTransfromList = [];
    public Transform raycastCheckTransfrom, raycastCheckTransformParent;
    /// <summary>What a blow through the air sounds like.</summary>
    public bool useCustomSurfaceInfoOnMeleeAttackNameForSwingOnAir;
    public string customSurfaceInfoOnMeleeAttackNameForSwingOnAir = "";

    /// <summary>Those of a surface's events that it may call.</summary>
    public bool useRemoteEventOnSurfacesDetected;
    public List<remoteEventOnSurfaceDetectedInfo> remoteEventNameListOnSurfaceDetected = [];

    public bool canActivateCuttingMode;
    public Vector3 cutOverlapBoxSize;
    /// <summary>Where it cuts, which way, and three points of the cut.</summary>
    public Transform cutPositionTransform, cutDirectionTransform, planeDefiner1, planeDefiner2, planeDefiner3;

    public bool deflectProjectilesEnabled;
    public armorSurfaceSystem mainArmoreSurfaceSystem;
    /// <summary>Only while its holder blocks, and perhaps only at first.</summary>
    public bool deflectProjectilesOnBlockEnabled, useDurationToDeflectProjectilesOnBlock;
    public float durationToDeflecltProjectilesOnBlock;
    public bool adjustTriggerScaleValuesEnabled;
    public Vector3 deflectProjectilesTriggerCenter, deflectProjectilesTriggerSize, deflectProjectilesOnBlockTriggerCenter, deflectProjectilesOnBlockTriggerSize;

    public void enableOrDisableRemoteEventsOnSurfacesDetected(bool state) => useRemoteEventOnSurfacesDetected = state;
    public void enableRemoteEventsOnSurfacesDetectedElement(string remoteEventName) =>
        enableOrDisableRemoteEventsOnSurfacesDetectedElement(true, remoteEventName);
    public void disableRemoteEventsOnSurfacesDetectedElement(string remoteEventName) =>
        enableOrDisableRemoteEventsOnSurfacesDetectedElement(false, remoteEventName);

    public void enableOrDisableRemoteEventsOnSurfacesDetectedElement(bool state, string remoteEventName)
    {
        if (remoteEventNameListOnSurfaceDetected.Find(e => e.remoteEventName == remoteEventName) is { } found) found.remoteEventActive = state;
    }

    public bool isRemoteEventIncluded(string remoteEventName) =>
        remoteEventNameListOnSurfaceDetected.Exists(e => e.remoteEventActive && e.remoteEventName == remoteEventName);

    public void setRegularDeflectProjectilesTriggerScaleValues() => SetDeflectingBox(deflectProjectilesTriggerCenter, deflectProjectilesTriggerSize);
    public void setBlockDeflectProjectilesTriggerScaleValues() =>
        SetDeflectingBox(deflectProjectilesOnBlockTriggerCenter, deflectProjectilesOnBlockTriggerSize);

    void SetDeflectingBox(Vector3 center, Vector3 size)
    {
        if (adjustTriggerScaleValuesEnabled && mainArmoreSurfaceSystem != null) mainArmoreSurfaceSystem.setTriggerScaleValues(center, size);
    }

    public void activateReturnProjectilesOnContact()
    {
        if (deflectProjectilesEnabled && mainGrabPhysicalObjectSystem != null) mainGrabPhysicalObjectSystem.activateReturnProjectilesOnContact();
    }

    /// <summary>What it has caught flies back.</summary>
    public void sendReturnProjectilesOnContactInfo(Transform characterTransform, Transform cameraTransform)
    {
        if (!deflectProjectilesEnabled || mainArmoreSurfaceSystem == null) return;

        mainArmoreSurfaceSystem.setNewArmorOwner(characterTransform.SceneObject);
        mainArmoreSurfaceSystem.throwProjectilesStoredCheckingDirection(characterTransform);
    }

    public class remoteEventOnSurfaceDetectedInfo
    {
        public string remoteEventName = "";
        public bool remoteEventActive;
    }
}
