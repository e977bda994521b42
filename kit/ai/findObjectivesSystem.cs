/*
 * Holds three public flags and offers calls about an AI character's partner, targets, walking,
 * spawning and vehicle. The bodies here are empty, so each call returns at once and leaves its
 * arguments and the flags as they are.
 */
namespace Qorvel;

/// <summary>An AI character's senses and mind: whom it sees, hears, hunts and follows.</summary>
public class findObjectivesSystem : Behaviour
{
    public bool followPartnerOnTrigger;
    public bool ignoreWaitToAttackWithOtherAIAroundEnabled;
    public bool partnerFound;

    public void addPlayerAsPartner(SceneObject objectToCheck) { }
    public void removeCurrentPartner() { }
    public void removePartner() { }

    public void resetAITargets() { }
    public void removeTargetInfo() { }
    public void clearFullEnemiesList() { }
    public void removeCharacterAsTargetOnSameFaction() { }
    public void setObjectOutOfRange(SceneObject objectToCheck) { }
    /// <summary>Looks around as if everything near had just come.</summary>
    public void forceFovTriggerToDetectAnythingAround() { }

    public void setWaitToActivateAttackActiveState(bool state) { }
    public void setUseRandomWalkEnabledState(bool state) { }
    public void setOriginalUseRandomWalkEnabledState() { }
    public void enableOrDisable2_5ModeOnAIWithPivotPositionValues(bool state, Vector3 newPivotPosition, bool moveInXAxisOn2_5d) { }

    public void checkAIBehaviorStateOnCharacterSpawn() { }
    public void checkAIBehaviorStateOnCharacterDespawn() { }
    public void resetAIToOriginalPosition() { }
    public void setAICharacterOnVehicle(SceneObject newVehicle) { }
    public void getOffFromVehicle() { }
}
