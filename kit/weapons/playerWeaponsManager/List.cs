/*
 * Keeps weaponsList, the weapons found on the character, and answers look-ups in it by name, ammo
 * or index. setWeaponList rebuilds it from the scene, while removal and clearing take weapons out
 * of the pockets too. These all end in KeepChoice, since choosedWeapon is an index and goes stale
 * when the list shifts. Entries may be null, so look-ups by name pass over them.
 * avaliableWeaponList is a separate list of names that has to be refreshed by its own calls.
 */
namespace Qorvel;

/// <remarks>Which weapons there are, whether the character has them or not.</remarks>
public partial class playerWeaponsManager
{
    public bool checkIfWeaponsAvailable() => weaponsList.Exists(Usable);
    public bool moreThanOneWeaponAvailable() => getNumberOfWeaponsAvailable() > 1;

    public int getNumberOfWeaponsAvailable()
    {
        int number = 0;
        foreach (var weapon in weaponsList)
            if (Usable(weapon)) number++;
        return number;
    }

    /// <returns>The first of that name, or -1.</returns>
    public int getWeaponIndexByName(string weaponName)
    {
        // Upper and lower case differ here, and of two weapons with one name the lower index wins.
        for (int i = 0; i < weaponsList.Count; i++)
            if (weaponsList[i] != null && weaponsList[i].getWeaponSystemName() == weaponName) return i;
        return -1;
    }

    public IKWeaponSystem getIKWeaponSystem(string weaponName) => getWeaponIndexByName(weaponName) is >= 0 and var index ? weaponsList[index] : null;

    public playerWeaponSystem getWeaponSystemByName(string weaponName)
    {
        var weapon = getIKWeaponSystem(weaponName);
        return weapon == null ? null : weapon.weaponSystemManager;
    }

    public bool checkIfWeaponExists(string weaponName) => getWeaponIndexByName(weaponName) >= 0;

    public bool checkIfWeaponIsAvailable(string weaponName)
    {
        // Searches the whole list instead of asking getWeaponIndexByName, so a usable weapon
        // counts even behind an unusable one of the same name.
        foreach (var weapon in weaponsList)
            if (Usable(weapon) && weapon.getWeaponSystemName() == weaponName) return true;
        return false;
    }

    public bool checkIfWeaponEnabledByName(string weaponName) => checkIfWeaponIsAvailable(weaponName);

    public string getWeaponNameByAmmoName(string ammoName)
    {
        // Case doesn't matter for ammo. The first weapon that takes it wins, usable or not.
        foreach (var weapon in weaponsList)
            if (weapon != null && string.Equals(weapon.getWeaponSystemAmmoName(), ammoName, StringComparison.OrdinalIgnoreCase))
                return weapon.getWeaponSystemName();
        return "";
    }

    public string getCurrentWeaponName() => currentWeaponName;
    public playerWeaponSystem getCurrentWeaponSystem() => currentWeaponSystem;
    public Transform getCurrentWeaponTransform() => currentWeaponSystem == null ? null : currentWeaponSystem.Transform;
    /// <summary>
    /// Hands out the list itself, so a caller that changes it changes it here, without KeepChoice.
    /// </summary>
    public List<IKWeaponSystem> getPlayerWeaponList() => weaponsList;

    /// <summary>Takes all weapons that hang on the character.</summary>
    public void setWeaponList()
    {
        weaponsList.Clear();
        // from within they hang from the camera
        foreach (var weapon in Character.GetAllBelow<IKWeaponSystem>().Union(weaponsParent?.SceneObject.GetAllBelow<IKWeaponSystem>() ?? []))
            addWeaponToListInRunTime(weapon.SceneObject, showDebugInfo: true, addingOnRunTime: false, weaponEnabledState: false);
        getAvailableWeaponListString();
        removeAllNullWeaponsFromPocketList();
        // Comes last, since it looks for the current weapon in the list just filled.
        KeepChoice();
    }

    /// <summary>The chosen weapon may have another place in the list, or none any more.</summary>
    void KeepChoice()
    {
        anyWeaponAvailable = checkIfWeaponsAvailable();
        // With A, B, C in the list and C in hand, removing B moves C from 2 to 1, and
        // choosedWeapon follows it.
        int index = weaponsList.IndexOf(currentIKWeapon);
        if (index >= 0) choosedWeapon = index;
        else setFirstWeaponAvailable();
    }

    /// <summary>What one can begin with.</summary>
    public void getAvailableWeaponListString()
    {
        // Usable weapons go first; failing those, the names of the templates, if these are in use.
        // When they are in use but none is listed, avaliableWeaponList keeps what it had.
        if (checkIfWeaponsAvailable()) avaliableWeaponList = [.. weaponsList.FindAll(Usable).Select(weapon => weapon.getWeaponSystemName())];
        else if (!useUsableWeaponPrefabInfoList) avaliableWeaponList = [];
        else if (usableWeaponPrefabInfoList.Count > 0) avaliableWeaponList = [.. usableWeaponPrefabInfoList.Select(template => template.Name)];
    }

    public void getWeaponListString() => avaliableWeaponList = [.. weaponsList.Where(weapon => weapon != null).Select(weapon => weapon.getWeaponSystemName())];

    public void removeWeaponFromList(int index)
    {
        if (index < 0 || index >= weaponsList.Count) return;

        // Has to run before RemoveAt, while the index still leads to this weapon. The first pocket
        // that holds it loses it from all its places; the weapon's object stays in the scene.
        if (weaponsList[index] is { } weapon && weapon != null
            && weaponPocketList.Find(pocket => pocket.weaponOnPocketList.Exists(place => place.weaponList.Contains(weapon.SceneObject))) is { } kept)
            foreach (var place in kept.weaponOnPocketList) place.weaponList.Remove(weapon.SceneObject);
        weaponsList.RemoveAt(index);
        KeepChoice();
    }

    public void clearWeaponList()
    {
        removeAllWeaponsFromPocketList();
        weaponsList.Clear();
        getAvailableWeaponListString();
        KeepChoice();
    }

    public void removeWeaponsFromPlayerBody()
    {
        // ForEach throws if the list changes while it runs, so nothing that Destroy sets off may
        // add to weaponsList or remove from it.
        weaponsList.ForEach(Destroy);
        clearWeaponList();
    }

    public void removeWeaponFromPlayerBodyByName(string weaponName)
    {
        // FindAll gives a list of its own to walk through. The objects must be gone before
        // setWeaponList, which would otherwise gather them again.
        weaponsList.FindAll(weapon => weapon != null && weapon.getWeaponSystemName() == weaponName).ForEach(Destroy);
        setWeaponList();
    }

    void Destroy(IKWeaponSystem weapon)
    {
        if (weapon == null) return;

        // it may be in the hands
        if (weapon.weaponEnabled) PutDown(weapon);
        // drawn or not, it doesn't hang from its own object
        if (weapon.weaponGameObject != null) weapon.weaponGameObject.DestroyNow();
        // Goes last, because weaponGameObject and the name that PutDown needs are read from this
        // weapon.
        weapon.SceneObject.DestroyNow();
    }

    public void enableOrDisableWeaponGameObjectList(bool state)
    {
        foreach (var weapon in weaponsParent?.Children ?? []) weapon.SceneObject.Active = state;
        setWeaponList();
    }

    public void enableOrDisableWeaponsListInRuntime(bool state)
    {
        // Leaves avaliableWeaponList as it was; enableOrDisableWeaponsList is the one that
        // refreshes it as well.
        foreach (var weapon in weaponsList)
            if (weapon != null) weapon.setWeaponEnabledState(state);
    }

    public void enableOrDisableWeaponsList(bool state)
    {
        enableOrDisableWeaponsListInRuntime(state);
        getAvailableWeaponListString();
    }

    public void setThirdPersonParent(Transform newParent) => thirdPersonParent = newParent;
    public void setRightHandTransform(Transform newTransform) => rightHandTransform = newTransform;
    public void setLeftHandTransform(Transform newTransform) => leftHandTransform = newTransform;

    /// <summary>Shots don't hurt their own side.</summary>
    public void setCustomIgnoreTagsForCharacterFromEditor()
    {
        // The tags listed before are replaced by the one that the character has now; a later
        // change of his tag isn't followed.
        if (playerManager == null) return;

        (useCustomIgnoreTags, customTagsToIgnoreList) = (true, [playerManager.SceneObject.Tag]);
    }
}
