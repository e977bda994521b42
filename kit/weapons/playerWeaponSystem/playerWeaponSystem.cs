namespace Qorvel;

/// <summary>Fires one weapon that a character carries, and knows its rounds.</summary>
public partial class playerWeaponSystem : Behaviour
{
    public weaponInfo weaponSettings = new();

    /// <summary>The character that carries it, and its camera.</summary>
    public SceneObject playerControllerGameObject, playerCameraGameObject;
    public IKWeaponSystem IKWeaponManager;
    public playerWeaponsManager weaponsManager;

    /// <summary>It is the one that its character has chosen.</summary>
    [RunTime] public bool currentWeapon;
    [RunTime] public bool fullBodyAwarenessActive;
    /// <summary>What it hung from at first.</summary>
    [RunTime] public Transform originalParent;

    public void setCharacter(SceneObject character, SceneObject characterCamera)
    {
        playerControllerGameObject = character;
        playerCameraGameObject = characterCamera;
    }

    public string getWeaponSystemName() => weaponSettings.Name;
    public int getWeaponNumberKey() => weaponSettings.numberKey;
    public void setNumberKey(int newNumberKey) => weaponSettings.numberKey = newNumberKey;
    public playerWeaponsManager getPlayerWeaponsManger() => weaponsManager;
    public IKWeaponSystem getIKWeaponSystem() => IKWeaponManager;

    public Texture getWeaponIcon() => weaponSettings.weaponIcon;
    public Texture getWeaponInventorySlotIcon() => weaponSettings.weaponInventorySlotIcon;

    public void setWeaponInventorySlotIcon(Texture newIcon)
    {
        if (newIcon != null) weaponSettings.weaponInventorySlotIcon = newIcon;
    }

    public void setCurrentWeaponState(bool state) => currentWeapon = state;
    public void setFullBodyAwarenessActiveState(bool state) => fullBodyAwarenessActive = state;

    public void enableOrDisableWeaponMesh(bool state)
    {
        if (weaponSettings.weaponMesh != null) weaponSettings.weaponMesh.Active = state;
    }

    public void resetWeaponMeshTransform()
    {
        if (weaponSettings.weaponMesh != null) weaponSettings.weaponMesh.Transform.SetLocalPose(Vector3.Zero, Quaternion.Identity);
    }
}
