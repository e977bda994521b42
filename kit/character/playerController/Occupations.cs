/*
 * Keeps flags and numbers about what the character is busy with, stored and read through one-line
 * methods. The setters only store: none compares, refuses or clears another state, so whoever
 * turns a state on must also turn it off. Questions about weapons and gravity also depend on
 * weaponsManager and gravityManager, either of which may be null. The movement code of the class
 * reads some of these fields directly, as MoveByAnimation does with gravityPowerActive.
 */
namespace Qorvel;

/// <summary>What other parts of the character tell about its business, for whoever asks.</summary>
public partial class playerController
{
    [RunTime] public bool playerUsingWeapons;
    [RunTime] public bool playerUsingMeleeWeapons, playerMeleeWeaponThrown;
    [RunTime] public bool usingCloseCombatActive, closeCombatAttackInProcess, meleeAttackInProcess;
    [RunTime] public bool usingAbilityActive;
    /// <summary>
    /// While gravityPowerActive is set, MoveByAnimation returns at once: it neither gathers turns,
    /// nor feels pushes, nor writes the body's velocity.
    /// </summary>
    [RunTime] public bool gravityPowerActive, choosingGravityDirection, pauseCameraShakeFromGravityActive;
    [RunTime] public bool grabbingToSurfaceActive, adjustingToSurfaceToGrabInProcess;
    [RunTime] public bool carryingPhysicalObject;
    [RunTime] public bool playerIsNonLocalAvatar;
    [RunTime] public int playerNonLocalAvatarID;
    /// <summary>How important the pause was that holds the character; 0 while it is free.</summary>
    [RunTime] public int pauseCharacterPriority;

    public void setPlayerUsingWeaponsState(bool state) => playerUsingWeapons = state;
    /// <summary>
    /// The flag counts only while there is a weaponsManager, so it can be set and this still answer
    /// false. The melee question below relies on its flag alone.
    /// </summary>
    public bool isPlayerUsingWeapons() => weaponsManager != null && playerUsingWeapons;
    /// <summary>
    /// False has two meanings here: the manager says so, or there is no manager to ask.
    /// </summary>
    public bool checkPlayerIsNotCarringWeapons() => weaponsManager != null && weaponsManager.checkPlayerIsNotCarringWeapons();
    public void setPlayerUsingMeleeWeaponsState(bool state) => playerUsingMeleeWeapons = state;
    public bool isPlayerUsingMeleeWeapons() => playerUsingMeleeWeapons;
    public void setPlayerMeleeWeaponThrownState(bool state) => playerMeleeWeaponThrown = state;
    public bool isPlayerMeleeWeaponThrown() => playerMeleeWeaponThrown;
    public void setUsingCloseCombatActiveState(bool state) => usingCloseCombatActive = state;
    public bool isUsingCloseCombatActive() => usingCloseCombatActive;
    public void setCloseCombatAttackInProcessState(bool state) => closeCombatAttackInProcess = state;
    public bool iscloseCombatAttackInProcess() => closeCombatAttackInProcess;
    public void setMeleeAttackInProcessState(bool state) => meleeAttackInProcess = state;
    public bool isMeleeAttackInProcess() => meleeAttackInProcess;
    public void setUsingAbilityActiveState(bool state) => usingAbilityActive = state;
    public bool isUsingAbilityActive() => usingAbilityActive;

    public void setGravityPowerActiveState(bool state) => gravityPowerActive = state;
    public bool isGravityPowerActive() => gravityPowerActive;
    public void setChoosingGravityDirectionState(bool state) => choosingGravityDirection = state;
    public bool isChoosingGravityDirection() => choosingGravityDirection;
    public void setPauseCameraShakeFromGravityActiveState(bool state) => pauseCameraShakeFromGravityActive = state;
    public bool isPauseCameraShakeFromGravityActive() => pauseCameraShakeFromGravityActive;
    public void setGrabbingToSurfaceActiveState(bool state) => grabbingToSurfaceActive = state;
    public bool isGrabbingToSurfaceActive() => grabbingToSurfaceActive;
    public void setAdjustingToSurfaceToGrabInProcessState(bool state) => adjustingToSurfaceToGrabInProcess = state;
    public bool isAjustingToSurfaceToGrabInProcess() => adjustingToSurfaceToGrabInProcess;
    public void setCarryingPhysicalObjectState(bool state) => carryingPhysicalObject = state;
    public bool isCarryingPhysicalObject() => carryingPhysicalObject;

    /// <summary>
    /// Takes the new priority even if it is lower than the one held; a caller for whom the order
    /// matters has to compare with the getter first.
    /// </summary>
    public void setPauseCharacterPriorityValue(int newValue) => pauseCharacterPriority = newValue;
    public int getPauseCharacterPriorityValue() => pauseCharacterPriority;
    public void setPlayerID(int newID) => playerID = newID;
    public int getPlayerID() => playerID;
    public void setPlayerIsNonLocalAvatarState(bool state) => playerIsNonLocalAvatar = state;
    public bool isPlayerNonLocalAvatar() => playerIsNonLocalAvatar;
    /// <summary>
    /// Doesn't touch playerIsNonLocalAvatar, nor playerID, which is a number of its own.
    /// </summary>
    public void setPlayerNonLocalAvatarID(int newID) => playerNonLocalAvatarID = newID;
    public int getPlayerNonLocalAvatarID() => playerNonLocalAvatarID;

    /// <summary>
    /// Without a gravityManager the character's own currentNormal is the answer.
    /// </summary>
    public Vector3 getCurrentNormal() => gravityManager == null ? currentNormal : gravityManager.getCurrentNormal();
    /// <summary>
    /// Null without a gravityManager, so callers must be ready for that.
    /// </summary>
    public Transform getGravityCenter() => gravityManager?.getGravityCenter();
    /// <summary>
    /// A character without a gravityManager counts as being under regular gravity.
    /// </summary>
    public bool isUsingRegularGravity() => gravityManager == null || gravityManager.isUsingRegularGravity();
    public playerInputManager getPlayerInput() => playerInput;
    /// <summary>
    /// Hands out the body itself. On the ground MoveByAnimation overwrites its velocity, and
    /// FeelPushes keeps a change made from outside only if it is strong enough.
    /// </summary>
    public Body getRigidbody() => mainRigidbody;
}
