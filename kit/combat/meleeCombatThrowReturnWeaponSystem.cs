/*
 * Keeps the switches, damage factors and run-time state of throwing a melee weapon and calling it
 * back, where `objectThrown` must be true before continueThrowObject starts a flight, which in
 * turn sets `objectThrownTravellingToTarget`.
 */
namespace Qorvel;

/// <summary>Throws the melee weapon in the hand and calls it back.</summary>
public class meleeCombatThrowReturnWeaponSystem : Behaviour
{
    public bool returnObjectEnabled = true;
    public bool applyDamageOnSurfaceDetectedOnReturnEnabled = true, applyDamageOnObjectReturnPathEnabled = true;
    public float generalDamageOnSurfaceDetectedOnThrow = 1, generalDamageMultiplierOnObjectReturn = 1, generalDamageMultiplierOnReturnPath = 1;

    [RunTime] public bool objectThrown, objectThrownTravellingToTarget, continueObjecThrowActivated;
    /// <summary>
    /// Fly sets it when the time in the air runs out, and also when a cut lets the weapon go on.
    /// </summary>
    [RunTime] public bool surfaceNotFound;
    [RunTime] public bool throwWeaponActionPaused, throwObjectInputPausedForStamina;
    /// <summary>
    /// Launch stamps `lastTimeObjectThrown`, and MeetsSurface measures the time limit of a quick
    /// throw from it.
    /// </summary>
    [RunTime] public float lastTimeObjectThrown, lastTimeObjectReturn;
    [RunTime] public grabPhysicalObjectSystem currentGrabPhysicalObjectSystem;
    [RunTime] public grabbedObjectMeleeAttackSystem.grabbedWeaponInfo currentGrabbedWeaponInfo;

    public void setNewGrabPhysicalObjectMeleeAttackSystem(grabPhysicalObjectMeleeAttackSystem weapon) { }
    public void removeGrabPhysicalObjectMeleeAttackSystem() { }
    public void stopThrowStateOnRemoveMeleeWeapon() { }
    public void cancelThrowObject() { }
    public void setThrowObjectEnabledState(bool state) { }

    public void inputThrowOrReturnObject() { }
    public void inputPressDownThrowObject() { }
    public void inputPressUpThrowObject() { }
    public void inputActivateTeleport() { }
}
