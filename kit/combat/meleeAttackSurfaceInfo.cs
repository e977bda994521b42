namespace Qorvel;

/// <summary>Names what an object is made of for blades, clubs and arrows, and says what happens to both when they meet.</summary>
public class meleeAttackSurfaceInfo : Behaviour
{
    public bool surfaceEnabled = true;
    public string surfaceName = "";

    /// <summary>Where a weapon that was thrown here takes its owner.</summary>
    public bool useOffsetTransformOnWeaponThrow;
    public Transform offsetTransformOnWeaponThrow;
    public bool useOffsetDistanceOnWeaponThrow;
    public float offsetDistanceOnWeaponThrow;
    public bool disableInstaTeleportOnThisSurface;

    /// <summary>Decides whether thrown weapons stick here, instead of leaving it to them.</summary>
    public bool setAttachMeleeWeaponOnSurfaceValue;
    public bool attachMeleeWeaponOnSurfaceValue;

    /// <summary>How much it wears what hits it.</summary>
    public bool ignoreDurability;
    public float extraDurabilityMultiplier;

    public bool useEventOnSurfaceDetected, useEventOnThrowWeapon, useEventOnReturnWeapon;
    public EventList eventOnSurfaceDeteceted = new(), eventOnThrowWeapon = new(), eventOnReturnWeapon = new();

    /// <summary>Called on itself, and on the weapon that hit.</summary>
    public bool useRemoteEvent, useRemoteEventOnWeapon;
    public List<string> remoteEventNameList = [], remoteEventOnWeaponNameList = [];

    /// <summary>Doesn't count for now.</summary>
    [RunTime] public bool ignoreSurfaceActive;
    string originalSurfaceName = "";

    protected override void OnStart() => originalSurfaceName = surfaceName;

    public bool isSurfaceEnabled() => surfaceEnabled && !ignoreSurfaceActive;
    public string getSurfaceName() => surfaceName;
    public void setNewSurfaceName(string newName) => surfaceName = newName;
    public void setOriginalSurfaceName() => surfaceName = originalSurfaceName;
    public void setIgnoreSurfaceActiveState(bool state) => ignoreSurfaceActive = state;
    public void setUseRemoteEventState(bool state) => useRemoteEvent = state;
    public void setUseRemoteEventOnWeaponState(bool state) => useRemoteEventOnWeapon = state;

    public void checkEventOnSurfaceDetected()
    {
        if (useEventOnSurfaceDetected) eventOnSurfaceDeteceted.Call();
    }

    public void checkEventOnThrowWeapon()
    {
        if (useEventOnThrowWeapon) eventOnThrowWeapon.Call();
    }

    public void checkEventOnReturnWeapon()
    {
        if (useEventOnReturnWeapon) eventOnReturnWeapon.Call();
    }
}
