namespace Qorvel;

/// <remarks>What the weapons hang from in each view.</remarks>
public partial class playerWeaponsManager
{
    /// <summary>Holds all weapons, and hangs from one of the two below it.</summary>
    public Transform weaponsParent;
    public Transform thirdPersonParent, firstPersonParent;
    /// <summary>Where it lies there.</summary>
    public Transform weaponsTransformInThirdPerson, weaponsTransformInFirstPerson;
    public Vector3 fullBodyAwarenessWeaponsParentOffsetPosition = new(-0.0941f, -1.68f, 0);

    /// <summary>Draws the weapons of first person.</summary>
    public Camera weaponsCamera;
    public string weaponsLayer = "";

    /// <summary>Weapons don't give way to walls.</summary>
    public bool ignoreCheckSurfaceCollisionThirdPerson, ignoreCheckSurfaceCollisionFirstPerson;
    public bool ignoreParentWeaponOutsidePlayerBodyWhenNotActive;

    /// <summary>A box that follows the weapon and keeps it out of walls.</summary>
    public bool useExtraColliderOnFireWeaponOnFBA, useExtraColliderOnFireWeaponsOnThirdPerson;
    public Transform extraColliderOnFireWeaponOnFBATransform;
    public BoxCollider extraColliderOnFireWeaponOnFBA;

    [RunTime] public bool firstPersonActive, fullBodyAwarenessActive, lockedCameraActive;

    public void setFirstPersonViewActiveState(bool state) => firstPersonActive = state;
    public void setLockedCameraActiveState(bool state) => lockedCameraActive = state;
    public void setCurrentWeaponsParent(bool isFirstPersonActive) { }
    public void setWeaponsParent(bool isFirstPerson) { }
    public void setFullBodyAwarenessActiveState(bool state, bool settingInEditor, Transform pivotCameraTransform) { }
    /// <summary>Lets the right camera draw all of an object.</summary>
    public void setWeaponPartLayer(SceneObject weaponPart) { }
    public void setWeaponPartLayerFromCameraView(SceneObject weaponPart, bool firstPersonActive) { }
}
