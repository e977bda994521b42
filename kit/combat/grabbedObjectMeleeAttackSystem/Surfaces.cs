namespace Qorvel;

/// <summary>What the weapon meets: how it sounds, what flies off, and what it costs the weapon.</summary>
public partial class grabbedObjectMeleeAttackSystem
{
    public bool checkSurfaceInfoEnabled = true;
    public string surfaceInfoOnMeleeAttackNameForNotFound = "Regular", surfaceInfoOnMeleeAttackNameForSwingOnAir = "Swing On Air";
    public List<surfaceInfoOnMeleeAttack> surfaceInfoOnMeleeAttackList = [];

    public bool ignoreGetHealthFromDamagingObjects = true, ignoreGetHealthFromDamagingObjectsOnWeaponInfo = true;

    public bool cuttingModeEnabled = true;
    public bool ignoreCutModeOnMeleeWeaponAttack = true;
    public EventList eventOnCuttingModeStart = new(), eventOnCuttingModeEnd = new();

    public bool checkDurabilityOnAttackEnabled;
    public float generalAttackDurabilityMultiplier = 1;
    public bool useEventOnDurabilityEmptyOnMeleeWeapon;
    public EventList eventOnDurabilityEmptyOnMeleeWeapon = new();

    [RunTime] public bool cuttingModeActive;
    [RunTime] public bool meleeAttackSoundPaused;
    [RunTime] public bool useCustomSurfaceInfoOnMeleeAttackNameForSwingOnAir;
    [RunTime] public string customSurfaceInfoOnMeleeAttackNameForSwingOnAir = "";

    public void updateSurfacesSoundInfo() { }
    public void checkSurfaceFoundOnAttack(bool surfaceLocated) { }
    public void checkSurfaceFoundOnAttackToProcess(string surfaceName, bool surfaceLocated, Vector3 attackPosition, Vector3 attackNormal, bool ignoreBounceEvent, bool ignoreSoundOnSurface) { }
    public void checkObjectsDetectedOnCuttingMode() { }
    public void enableOrDisableCuttingMode(bool state) { }
    public void inputEnableOrDisableCuttingMode() { }
    public void checkDurabilityOnAttackOnCurrentWeapon(bool ignoreDurability, float extraDurabilityMultiplier) { }
    /// <returns>Whether the weapon in the hand takes this kind of damage on.</returns>
    public bool setDamageTypeAndReactionInfo(string buffObjectName) => false;

    public bool isCuttingModeActive() => cuttingModeActive;
    public void setMeleeAttackSoundPausedState(bool state) => meleeAttackSoundPaused = state;
    public void setCuttingModeEnabledState(bool state) => cuttingModeEnabled = state;
    public void setIgnoreCutModeOnMeleeWeaponAttackState(bool state) => ignoreCutModeOnMeleeWeaponAttack = state;
    public void setCheckDurabilityOnAttackEnabledState(bool state) => checkDurabilityOnAttackEnabled = state;
    public void setGeneralAttackDurabilityMultiplier(float newValue) => generalAttackDurabilityMultiplier = newValue;
}
