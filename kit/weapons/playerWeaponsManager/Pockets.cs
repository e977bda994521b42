/*
 * Groups weapons by where they are worn and finds the weapon that shares a place with another.
 * weaponPocketList holds pockets, a pocket holds places, and a place lists the scene objects that
 * compete for it. PlaceOf finds the place for InPlaceOf and addWeaponToSamePocket; the other
 * methods walk the lists themselves. The lists are changed in place and may hold null entries, so
 * code that reads an entry tests it first.
 */
namespace Qorvel;

/// <remarks>The places on the body. Of the weapons that share one, the character can have one at a time.</remarks>
public partial class playerWeaponsManager
{
    public bool useWeaponPocketEnabled = true;
    public List<weaponPocket> weaponPocketList = [];

    /// <summary>
    /// Sharing means being in the same place: two weapons in different places of one weaponPocket
    /// give false. So does a name that getIKWeaponSystem can't find.
    /// </summary>
    public bool checkIfWeaponIsOnSamePocket(string firstWeaponName, string secondWeaponName)
    {
        if (!useWeaponPocketEnabled || getIKWeaponSystem(firstWeaponName) is not { } first || getIKWeaponSystem(secondWeaponName) is not { } second)
            return false;

        return weaponPocketList.Exists(
            pocket => pocket.weaponOnPocketList.Exists(place => place.weaponList.Contains(first.SceneObject) && place.weaponList.Contains(second.SceneObject)));
    }

    /// <summary>The weapon that the character has where this one belongs.</summary>
    IKWeaponSystem InPlaceOf(IKWeaponSystem weapon)
    {
        if (!useWeaponPocketEnabled || PlaceOf(held => held == weapon.SceneObject) is not { } place) return null;

        // Passes over null entries, the weapon itself, and objects without an enabled
        // IKWeaponSystem, so the first enabled rival in list order is returned.
        foreach (var held in place.weaponList)
            if (held != null && held != weapon.SceneObject && held.Get<IKWeaponSystem>() is { weaponEnabled: true } other) return other;
        return null;
    }

    /// <summary>
    /// Goes through the pockets from the first but through the places of a pocket from the last: a
    /// weapon in places 0 and 2 of one pocket is found in 2.
    /// </summary>
    weaponListOnPocket PlaceOf(Predicate<SceneObject> isMeant)
    {
        foreach (var pocket in weaponPocketList)
            if (pocket.weaponOnPocketList.FindLast(place => place.weaponList.Exists(weapon => weapon != null && isMeant(weapon))) is { } place) return place;
        return null;
    }

    /// <summary>A weapon that was just made takes the place of its template.</summary>
    public void addWeaponToPocketByPrefab(string weaponName, SceneObject weaponObject)
    {
        foreach (var pocket in weaponPocketList)
            foreach (var place in pocket.weaponOnPocketList)
                if (place.weaponList.FindIndex(weapon => weapon != null && weapon.Name == weaponName) is >= 0 and var index)
                {
                    // Writing at the index keeps the order of the list, and the return leaves
                    // later entries of the same name alone.
                    place.weaponList[index] = weaponObject;
                    return;
                }
    }

    public void addWeaponToSamePocket(string newWeaponName, string weaponNameToGetPocket)
    {
        Log.Info($"Adding weapon  {newWeaponName} to same pocket as {weaponNameToGetPocket}");
        if (PlaceOf(weapon => weapon.Name == weaponNameToGetPocket) is not { } place)
            Log.Warning($"WARNING: Pocket of weapon {weaponNameToGetPocket} hasn't been found");
        else if (getIKWeaponSystem(newWeaponName) is not { } added) Log.Warning($"WARNING: Weapon {newWeaponName} not found on weapon list");
        else
        {
            place.weaponList.Add(added.SceneObject);
            Log.Info($"Weapon {newWeaponName} added to pocket {place.Name}");
        }
    }

    public void removeAllWeaponsFromPocketList() => RemoveFromPockets(_ => true);
    public void removeAllNullWeaponsFromPocketList() => RemoveFromPockets(weapon => weapon == null);

    /// <summary>
    /// Empties the lists only; the pockets and their places stay, so weapons can be added to them
    /// again.
    /// </summary>
    void RemoveFromPockets(Predicate<SceneObject> isMeant)
    {
        foreach (var pocket in weaponPocketList)
            foreach (var place in pocket.weaponOnPocketList) place.weaponList.RemoveAll(isMeant);
    }

    public class weaponPocket
    {
        public string Name = "New Pocket";
        public Transform pocketTransform;
        public List<weaponListOnPocket> weaponOnPocketList = [];
    }

    public class weaponListOnPocket
    {
        public string Name = "New Subpocket";
        public List<SceneObject> weaponList = [];
    }
}
