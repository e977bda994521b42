namespace Qorvel;

/// <remarks>The places on the body. Of the weapons that share one, the character can have one at a time.</remarks>
public partial class playerWeaponsManager
{
    public bool useWeaponPocketEnabled = true;
    public List<weaponPocket> weaponPocketList = [];

    public bool checkIfWeaponIsOnSamePocket(string firstWeaponName, string secondWeaponName)
    {
        if (!useWeaponPocketEnabled || getIKWeaponSystem(firstWeaponName) is not { } first || getIKWeaponSystem(secondWeaponName) is not { } second) return false;

        return weaponPocketList.Exists(pocket => pocket.weaponOnPocketList.Exists(place => place.weaponList.Contains(first.SceneObject) && place.weaponList.Contains(second.SceneObject)));
    }

    public void removeAllNullWeaponsFromPocketList()
    {
        foreach (var pocket in weaponPocketList)
            foreach (var place in pocket.weaponOnPocketList) place.weaponList.RemoveAll(weapon => weapon == null);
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
