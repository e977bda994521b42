namespace Qorvel;

/// <summary>Holds for whoever has a fire weapon in its hands, or a certain one.</summary>
public class QorvelFireWeaponsConditionSystem : carriedWeaponCondition
{
    public bool checkIfCarryingWeaponByName;

    protected override bool checkConditionResult()
    {
        var weapons = currentPlayer.Get<playerComponentsManager>()?.mainPlayerWeaponsManager;
        if (weapons == null) return false;
        if (!checkIfCarryinWeapon) return true;
        if (!weapons.isPlayerCarringWeapon()) return false;
        return !checkIfCarryingWeaponByName || !string.IsNullOrEmpty(weapons.currentWeaponName) && weapons.currentWeaponName == weaponCarriedName;
    }
}
