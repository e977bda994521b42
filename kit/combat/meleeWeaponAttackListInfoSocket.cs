/*
 * Ties one weapon to one attack template and copies attack data between them in either direction.
 * Both methods do nothing without a weapon; otherwise they hand it the template and let it do the
 * copying.
 */
namespace Qorvel;

/// <summary>Joins a weapon to a list of attacks.</summary>
public class meleeWeaponAttackListInfoSocket : Behaviour
{
    public meleeWeaponAttackInfo mainMeleeWeaponAttackInfo;
    public grabPhysicalObjectMeleeAttackSystem mainGrabPhysicalObjectMeleeAttackSystem;

    public void copyWeaponInfoToTemplate(bool settingInfoOnEditorTime)
    {
        if (mainGrabPhysicalObjectMeleeAttackSystem == null) return;

        // Has to come before the copy, which would otherwise work with whatever template the
        // weapon had.
        mainGrabPhysicalObjectMeleeAttackSystem.setNewMeleeWeaponAttackInfoTemplate(mainMeleeWeaponAttackInfo, settingInfoOnEditorTime);
        mainGrabPhysicalObjectMeleeAttackSystem.copyWeaponInfoToTemplate(settingInfoOnEditorTime);
    }

    public void copyTemplateToWeaponAttackInfo(bool settingInfoOnEditorTime)
    {
        if (mainGrabPhysicalObjectMeleeAttackSystem == null) return;

        mainGrabPhysicalObjectMeleeAttackSystem.setNewMeleeWeaponAttackInfoTemplate(mainMeleeWeaponAttackInfo, settingInfoOnEditorTime);
        mainGrabPhysicalObjectMeleeAttackSystem.copyTemplateToWeaponAttackInfo(settingInfoOnEditorTime);
    }
}
