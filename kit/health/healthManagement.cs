/*
 * Gives attackers and other callers one type to talk to, whatever they have hit. Its virtual
 * methods do nothing or return neutral answers, and a type with real health, such as health,
 * overrides the ones that it can serve. The one piece of working logic is checkHealthAmountOnSpot,
 * which lets this single component have an amount of its own that can run out. That amount is
 * separate from the pools of the weak spots.
 */
namespace Qorvel;

/// <summary>Whatever can be hurt. The base answers for something without health.</summary>
/// <remarks>Attackers reach it through <see cref="applyDamage"/>, on the very object that they hit.</remarks>
public partial class healthManagement : Behaviour
{
    /// <summary>The part can take only so much of its own, whatever health its owner has left.</summary>
    public bool useHealthAmountOnSpot;
    /// <summary>
    /// Counts down in checkHealthAmountOnSpot and can end below 0.
    /// </summary>
    public float healhtAmountOnSpot;
    public bool killCharacterOnEmtpyHealthAmountOnSpot;
    /// <summary>
    /// Takes away only this component, not its object, and only after the event and the kill.
    /// </summary>
    public bool removeComponentOnEmptyHealth;
    /// <summary>
    /// Holds the count without touching useHealthAmountOnSpot; harm that arrives meanwhile isn't
    /// made up for later.
    /// </summary>
    public bool ignoreUseHealthAmountOnSpot;
    public EventList eventOnEmtpyHealthAmountOnSpot = new();

    /// <summary>
    /// Must be cleared along with setting a new amount, because checkHealthAmountOnSpot returns at
    /// once while it is set.
    /// </summary>
    [RunTime] public bool healthAmountOnSpotEmpty;

    /// <summary>
    /// Without an override a blow is simply lost, so callers need not ask first whether the thing
    /// has health.
    /// </summary>
    public virtual void Receive(in Damage blow) { }
    public virtual void ReceiveOverTime(LastingDamage harm) { }

    /// <summary>
    /// Called by checkHealthAmountOnSpot when an empty amount is deadly. It needs an override to
    /// have any effect.
    /// </summary>
    public virtual void killCharacterWithHealthManagement() { }
    public virtual void killCharacterIfCurrentlyDrivingVehicle() { }
    public virtual void explodeVehicleIfCharacterCurrentlyDriving() { }

    public virtual bool isDead() => false;
    public virtual bool checkIfDeadWithHealthManagement() => false;
    /// <summary>
    /// Gives -1 here while getCurrentHealthAmountWithHealthManagement gives 0, so only this one
    /// tells a thing without health from one whose health is used up. In health both return the
    /// same amount.
    /// </summary>
    public virtual float getCurrentHealthAmount() => -1;
    /// <summary>
    /// False although the current and the greatest amount are both 0 here, so comparing those two
    /// yourself gives another answer.
    /// </summary>
    public virtual bool checkIfMaxHealthWithHealthManagement() => false;
    public virtual float getCurrentHealthAmountWithHealthManagement() => 0;
    public virtual float getMaxHealthAmountWithHealthManagement() => 0;

    public virtual void setHealWithHealthManagement(float healAmount) { }
    /// <summary>Health together with all that pickups on their way have promised.</summary>
    public virtual float getAuxHealthAmountWithHealthManagement() => 0;
    public virtual void addAuxHealthAmountWithHealthManagement(float amount) { }
    /// <summary>Promises as much of the amount as there is room for.</summary>
    public virtual float getHealthAmountToPickWithHealthManagement(float amount) => 0;

    public virtual void removeDamagetTargetOverTimeStateWithHealthManagement() { }
    public virtual void sedateCharacterithHealthManagement(
        Vector3 position, float sedateDelay, bool useWeakSpotToReduceDelay, bool sedateUntilReceiveDamage, float sedateDuration) { }

    public virtual bool isUseShieldActive() => false;
    public virtual float getCurrentShieldAmount() => 0;
    public virtual void setShieldWithHealthManagement(float shieldAmount) { }

    public virtual void setFuelWithHealthManagement(float fuelAmount) { }
    public virtual void removeFuelWithHealthManagement(float fuelAmount) { }
    public virtual float getCurrentFuelAmountWithHealthManagement() => 0;
    public virtual bool checkIfMaxFuelWithHealthManagement() => false;
    public virtual void setEnergyWithHealthManagement(float energyAmount) { }
    public virtual void removeEnergyWithHealthManagement(float energyAmount) { }
    public virtual float getCurrentEnergyAmountWithHealthManagement() => 0;
    public virtual bool checkIfMaxEnergyWithHealthManagement() => false;

    public virtual bool isCharacterWithHealthManagement() => false;
    /// <summary>
    /// Null here and in the other lookups for a character, vehicle or driver, so a caller has to
    /// check before using the result.
    /// </summary>
    public virtual SceneObject getCharacterWithHealthManagement() => null;
    public virtual SceneObject getCharacterOrVehicleWithHealthManagement() => null;
    public virtual bool isCharacterInRagdollState() => false;
    /// <summary>The hips, which a limp body leaves the character's own object for.</summary>
    public virtual Transform getCharacterRootMotionTransform() => null;

    public virtual bool isVehicleWithHealthManagement() => false;
    public virtual SceneObject getVehicleWithHealthManagement() => null;
    public virtual vehicleHUDManager getVehicleHUDManagerWithHealthManagement() => null;
    public virtual SceneObject getVehicleDriverWithHealthManagement() => null;
    public virtual bool isVehicleBeingDrivenWithHealthManagement() => false;
    public virtual bool checkIfDetectSurfaceBelongToVehicleWithHealthManagement(Collider surfaceFound) => false;

    /// <summary>Where enemies aim.</summary>
    public virtual Transform getPlaceToShootWithHealthManagement() => null;
    public virtual SceneObject getPlaceToShootGameObjectWithHealthManagement() => null;
    /// <summary>Lowers the point at which enemies aim, or puts it back.</summary>
    public virtual void changePlaceToShootPosition(bool state) { }
    public virtual void setPlaceToShootPositionOffset(float newValue) { }
    public virtual void setPlaceToShootLocalPosition(Vector3 newValue) { }

    public virtual bool characterHasWeakSpotListWithHealthManagement() => false;
    /// <summary>
    /// Null rather than an empty list, so a caller can't loop over the result unchecked.
    /// </summary>
    public virtual List<health.weakSpot> getCharacterWeakSpotListWithHealthManagement() => null;
    public virtual bool checkIfWeakSpotListContainsTransformWithHealthManagement(Transform transformToCheck) => false;
    public virtual bool checkIfDamagePositionIsCloseEnoughToWeakSpotByNameWithHealthManagement(
        Vector3 collisionPosition, List<string> weakSpotNameList, float maxDistanceToWeakSpot) => false;
    /// <returns>(-1, -1, -1) when there is none.</returns>
    public virtual Vector3 getClosestWeakSpotPositionToPositionWithHealthManagement(
        Vector3 positionToCheck, List<string> weakListNameToCheck, bool checkWeakListName, float maxDistanceToBodyPart) => -Vector3.One;
    public virtual void setIgnoreWeakSpotsActiveState(bool state) { }

    public virtual bool isUseImpactSurfaceActiveWithHealthManagement() => false;
    /// <summary>
    /// -1 marks the lack of a decal, as 0 is an index that health can return.
    /// </summary>
    public virtual int getDecalImpactIndexWithHealthManagement() => -1;

    public virtual bool isBlockDamageActiveState() => false;
    public virtual void setBlockDamageActiveState(bool state) { }
    /// <summary>The share of the damage that a block takes.</summary>
    public virtual void setBlockDamageProtectionAmount(float newValue) { }
    public virtual void setBlockDamageRangleAngleState(bool useMaxBlockRangeAngleValue, float maxBlockRangeAngleValue) { }
    public virtual void setHitReactionBlockIDValue(int newBlockID) { }
    public virtual void setIgnoreParryActiveState(bool state) { }
    public virtual void setDamageReactionPausedState(bool state) { }

    public virtual void setPlayerMenuActiveState(bool state) { }
    public virtual void updateSliderOffset(float value) { }
    public virtual void updateOriginalSliderOffset() { }
    /// <summary>The colliders through which it can be hit; null without any.</summary>
    public virtual List<Collider> getDamageReceiverColliderList() => null;

    /// <summary>
    /// Only the flag changes: an amount that is partly used stays so when the count is switched on
    /// again.
    /// </summary>
    public void setUseHealthAmountOnSpotState(bool state) => useHealthAmountOnSpot = state;
    public void setIgnoreUseHealthAmountOnSpot(bool state) => ignoreUseHealthAmountOnSpot = state;

    public virtual void checkHealthAmountOnSpot(float damageAmount)
    {
        // An amount that has run out stops here too, so its event and its kill come only once.
        if (ignoreUseHealthAmountOnSpot || !useHealthAmountOnSpot || healthAmountOnSpotEmpty) return;

        // An amount of 30 hit for 12 leaves 18 and returns below; a further 20 makes it -2 and
        // goes on to the event.
        healhtAmountOnSpot -= damageAmount;
        if (healhtAmountOnSpot > 0) return;

        // first, since what follows may hurt it again
        healthAmountOnSpotEmpty = true;
        // The event comes before the kill, so its listeners run before this method kills anyone.
        eventOnEmtpyHealthAmountOnSpot.Call();
        if (killCharacterOnEmtpyHealthAmountOnSpot) killCharacterWithHealthManagement();
        // Last, so that the event and the kill still have the component to work with.
        if (removeComponentOnEmptyHealth) this.Destroy();
    }
}
