/*
 * Passes an attachment's changes on to currentWeaponSystemWithAttachment, whose own methods do the
 * work. The calls share one gate, fitting: without a target they do nothing and aren't kept for
 * later, so the target has to be set before the first change. It is a field apart from
 * currentWeaponSystem, the single weapon in hand. Many changes come in pairs, one that sets and
 * one that takes no value and leaves it to the weapon system to know what to go back to.
 */
namespace Qorvel;

/// <remarks>What an attachment changes, on the weapon that it is fitted to.</remarks>
public partial class playerWeaponsManager
{
    /// <summary>
    /// Read anew on each call, so a change reaches whichever weapon is the target at that moment.
    /// Undo a change while the target is still the weapon that got it.
    /// </summary>
    bool fitting => currentWeaponSystemWithAttachment != null;

    /// <summary>
    /// Has no partner that goes back; whoever wants the old key again passes it in.
    /// </summary>
    public void setNumberKey(int newNumberKey) { if (fitting) currentWeaponSystemWithAttachment.setNumberKey(newNumberKey); }
    /// <summary>
    /// The size is handed on unchecked, zero and negatives included. If 30 is sent before there is
    /// a target, it is lost and has to be sent again.
    /// </summary>
    public void setMagazineSize(int magazineSize) { if (fitting) currentWeaponSystemWithAttachment.setMagazineSize(magazineSize); }
    public void setOriginalMagazineSize() { if (fitting) currentWeaponSystemWithAttachment.setOriginalMagazineSize(); }
    /// <summary>
    /// This and the sight are plain switches: passing the other state is the way back.
    /// </summary>
    public void setSilencerState(bool state) { if (fitting) currentWeaponSystemWithAttachment.setSilencerState(state); }
    public void setUsingSightState(bool state) { if (fitting) currentWeaponSystemWithAttachment.setUsingSightState(state); }

    public void setAutomaticFireMode(bool state) { if (fitting) currentWeaponSystemWithAttachment.setAutomaticFireMode(state); }
    public void setOriginalAutomaticFireMode() { if (fitting) currentWeaponSystemWithAttachment.setOriginalAutomaticFireMode(); }
    public void setFireRate(float newFireRate) { if (fitting) currentWeaponSystemWithAttachment.setFireRate(newFireRate); }
    public void setOriginalFireRate() { if (fitting) currentWeaponSystemWithAttachment.setOriginalFireRate(); }
    public void setBurstModeState(bool state) { if (fitting) currentWeaponSystemWithAttachment.setBurstModeState(state); }
    public void setOriginalBurstMode() { if (fitting) currentWeaponSystemWithAttachment.setOriginalBurstMode(); }
    /// <summary>
    /// No partner of its own. setOriginalBurstMode is the way back for burst fire, and whether it
    /// covers the amount is up to the weapon system.
    /// </summary>
    public void setBurstAmount(int newBurstAmount) { if (fitting) currentWeaponSystemWithAttachment.setBurstAmount(newBurstAmount); }
    public void setSpreadState(bool state) { if (fitting) currentWeaponSystemWithAttachment.setSpreadState(state); }
    public void setOriginalSpreadState() { if (fitting) currentWeaponSystemWithAttachment.setOriginalSpreadState(); }

    public void setProjectileDamage(float newDamage) { if (fitting) currentWeaponSystemWithAttachment.setProjectileDamage(newDamage); }
    /// <summary>
    /// Shares setOriginalProjectileDamage with setProjectileDamage; how a damage and a multiplier
    /// combine is decided in the weapon system.
    /// </summary>
    public void setProjectileDamageMultiplier(float multiplier) { if (fitting) currentWeaponSystemWithAttachment.setProjectileDamageMultiplier(multiplier); }
    public void setOriginalProjectileDamage() { if (fitting) currentWeaponSystemWithAttachment.setOriginalProjectileDamage(); }
    public void setExplosiveAmmoState(bool state) { if (fitting) currentWeaponSystemWithAttachment.setExplosiveAmmoState(state); }
    public void setOriginalExplosiveAmmoState() { if (fitting) currentWeaponSystemWithAttachment.setOriginalExplosiveAmmoState(); }
    public void setDamageOverTimeAmmoState(bool state) { if (fitting) currentWeaponSystemWithAttachment.setDamageOverTimeAmmoState(state); }
    public void setOriginalDamageOverTimeAmmoState() { if (fitting) currentWeaponSystemWithAttachment.setOriginalDamageOverTimeAmmoState(); }
    public void setRemoveDamageOverTimeAmmoState(bool state) { if (fitting) currentWeaponSystemWithAttachment.setRemoveDamageOverTimeAmmoState(state); }
    public void setOriginalRemoveDamageOverTimeAmmoState() { if (fitting) currentWeaponSystemWithAttachment.setOriginalRemoveDamageOverTimeAmmoState(); }
    public void setSedateAmmoState(bool state) { if (fitting) currentWeaponSystemWithAttachment.setSedateAmmoState(state); }
    public void setOriginalSedateAmmoState() { if (fitting) currentWeaponSystemWithAttachment.setOriginalSedateAmmoState(); }
    public void setPushCharacterState(bool state) { if (fitting) currentWeaponSystemWithAttachment.setPushCharacterState(state); }
    public void setOriginalPushCharacterState() { if (fitting) currentWeaponSystemWithAttachment.setOriginalPushCharacterState(); }
    /// <summary>
    /// A null projectile is passed on as it is, since the gate looks at the weapon and not at the
    /// argument.
    /// </summary>
    public void setNewWeaponProjectile(SceneObject newProjectile) { if (fitting) currentWeaponSystemWithAttachment.setNewWeaponProjectile(newProjectile); }
    public void setOriginalWeaponProjectile() { if (fitting) currentWeaponSystemWithAttachment.setOriginalWeaponProjectile(); }
    public void setProjectileWithAbilityState(bool state) { if (fitting) currentWeaponSystemWithAttachment.setProjectileWithAbilityState(state); }
    /// <summary>
    /// The partner of setProjectileWithAbilityState, though its name ends differently.
    /// </summary>
    public void setOriginalProjectileWithAbilityValue() { if (fitting) currentWeaponSystemWithAttachment.setOriginalProjectileWithAbilityValue(); }
}
