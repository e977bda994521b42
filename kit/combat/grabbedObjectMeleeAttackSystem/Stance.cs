namespace Qorvel;

/// <summary>How the character stands and goes with the weapon, and which of its lists of attacks he uses.</summary>
public partial class grabbedObjectMeleeAttackSystem
{
    [RunTime] public int currentAttackInfoTemplateIndex;

    public bool isStrafeModeActive() => mainPlayerController is { strafeModeActive: true };
    public int getCurrentStrafeID() => mainPlayerController?.currentStrafeID ?? 0;
    public int getCurrentCrouchID() => mainPlayerController?.currentCrouchID ?? 0;
    public void setCurrentCrouchIDValue(int newValue) => mainPlayerController?.setCurrentCrouchIDValue(newValue);

    public void setStrafeModeState(bool state, int strafeID)
    {
        mainPlayerController?.activateOrDeactivateStrafeMode(state);
        mainPlayerController?.setCurrentStrafeIDValue(strafeID);
    }

    public void setStrafeModeOnAISystemState(bool state) { }

    public void checkGrabbedWeaponInfoStateAtStart(string weaponInfoName, bool checkIfWeaponThrown) { }
    public void checkGrabbedWeaponInfoStateAtEnd() { }

    public void setAttackInfoTemplateByIndex(int newIndex) { }
    public void setNewMeleeWeaponAttackInfoTemplate(string templateName) { }
    public void setNextMeleeWeaponAttackInfoTemplate() { }
    public void inputSetNextMeleeWeaponAttackInfoTemplate() => setNextMeleeWeaponAttackInfoTemplate();

    public void checkLookAtTargetActiveState() { }
    public void checkLookAtTargetDeactivateState() { }
}
