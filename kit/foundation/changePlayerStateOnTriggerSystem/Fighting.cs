/*
 * Applies the chosen settings for weapons, abilities and powers to the current character.
 * changePlayerState calls ChangeWeapons early and ChangePowers near its end, each with the
 * character's hub. Most settings come in pairs, a flag that says whether to change something and
 * the value to use. A system that the hub lacks is passed over.
 */
namespace Qorvel;

/// <summary>What the character has in its hands, and what it can do.</summary>
public partial class changePlayerStateOnTriggerSystem
{
    /// <summary>
    /// Does nothing alone: drawCurrentWeapon or drawCertainWeapon has to say which weapon.
    /// </summary>
    public bool drawWeapon;
    public bool drawCurrentWeapon;
    public bool drawCertainWeapon;
    public string weaponNameToDraw = "";
    public bool isFireWeapon;
    public bool keepWeapon;
    public bool setCarryWeaponOnLowerPositionState;
    public bool carryWeaponOnLowerPositionState;
    public bool setCanFireWeaponsState;
    public bool canFireWeaponsState;

    public bool setAbility;
    public string abilityNameToSet = "";
    public bool useAbilitiesListToEnable;
    public List<string> abilitiesListToEnable = [];
    public bool useAbilitiesListToDisable;
    public List<string> abilitiesListToDisable = [];
    public bool setCurrentPower;
    public string currentPowerName = "";

    void ChangeWeapons(playerComponentsManager hub)
    {
        if (drawWeapon && drawCurrentWeapon) Qorvel_Utils.drawOrHolsterWeapon(currentPlayer, true, "", false);
        if (drawWeapon && drawCertainWeapon) Qorvel_Utils.drawOrHolsterWeapon(currentPlayer, true, weaponNameToDraw, isFireWeapon);
        // Comes after drawing, so with both chosen the request to put the weapon away is the last.
        if (keepWeapon) Qorvel_Utils.drawOrHolsterWeapon(currentPlayer, false, "", false);

        // The cursor gets the opposite state: carrying the weapon low switches it off. This stands
        // before the return below, so it also works for a character without a weapons manager.
        if (setCarryWeaponOnLowerPositionState) hub.mainGrabObjects?.enableOrDisableGeneralCursorFromExternalComponent(!carryWeaponOnLowerPositionState);
        if (hub.mainPlayerWeaponsManager is not { } weapons || weapons == null) return;

        if (setCarryWeaponOnLowerPositionState) weapons.carryWeaponInLowerPositionActive = carryWeaponOnLowerPositionState;
        if (setCanFireWeaponsState) weapons.fireWeaponsInputActive = canFireWeaponsState;
    }

    void ChangePowers(playerComponentsManager hub)
    {
        if (hub.mainPlayerAbilitiesSystem is { } abilities && abilities != null)
        {
            if (setAbility) abilities.setCurrentAbilityByName(abilityNameToSet);
            if (useAbilitiesListToEnable) abilities.enableOrDisableAbilityGroupByName(abilitiesListToEnable, true);
            // Disabling follows enabling, so a name in both lists ends up disabled.
            if (useAbilitiesListToDisable) abilities.enableOrDisableAbilityGroupByName(abilitiesListToDisable, false);
        }
        // Stands outside the check above, so skills are unlocked even without an abilities system.
        // The list to disable has no such step, and its skills stay as they are.
        if (useAbilitiesListToEnable) Qorvel_Utils.setUnlockStateOnSkillList(currentPlayer.Transform, abilitiesListToEnable, true);
        if (setCurrentPower) hub.mainOtherPowers?.setCurrentPowerByName(currentPowerName);
    }
}
