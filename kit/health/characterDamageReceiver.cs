/*
 * Passes what reaches one body part to the character's health, which setCharacter supplies. Blows
 * go through Receive, which scales them by this part's multiplier and withdraws their leave to
 * pass the shield; collisions go to the ragdoll and the health as bare impact data. Nearly
 * everything else is a relay to healthManager, so that health, shield, sedation and weak spots can
 * be asked of the part that was hit. While no health is set, orders do nothing and questions get a
 * fixed answer such as false, 0, -1 or null.
 */
namespace Qorvel;

/// <summary>A part of a character's body: what hits it hurts the character, more or less than elsewhere.</summary>
public partial class characterDamageReceiver : healthManagement
{
    /// <summary>
    /// At 2 a blow of 15 is passed on as 30, at 0.5 as 7.5; at 0 a killing blow still goes through.
    /// </summary>
    public float damageMultiplier = 1;
    public SceneObject character;
    public health healthManager;
    /// <summary>
    /// Set by setCharacter even when it is handed a null health; hence OnContactEnter tests both.
    /// </summary>
    public bool characterAssigned;

    protected override void OnContactEnter(Contact contact)
    {
        if (!characterAssigned || healthManager == null || healthManager.dead) return;

        // Ragdoll and health are told independently, so one impact may reach both. The ragdoll
        // also learns what was touched; the health gets the velocity alone.
        if (healthManager.canRagdollReceiveDamageOnImpact() && healthManager.ragdollManager != null)
            healthManager.ragdollManager.setImpactReceivedInfo(contact.RelativeVelocity, contact.Other);
        if (healthManager.receiveDamageFromCollisionsEnabled) healthManager.setImpactReceivedInfo(contact.RelativeVelocity);
    }

    /// <summary>
    /// Needed before blows or contacts have any effect, unless the fields were filled in otherwise.
    /// The object answers the questions about the owner, the health serves the relays.
    /// </summary>
    public void setCharacter(SceneObject characterGameObject, health currentHealth)
    {
        character = characterGameObject;
        healthManager = currentHealth;
        characterAssigned = true;
    }

    public void setDamageMultiplierValue(float newValue) => damageMultiplier = newValue;

    public override void Receive(in Damage blow)
    {
        // A killing blow is handed on as it came: neither the multiplier nor the shield rule below
        // touches it, and the amount on this spot is left alone.
        if (blow.Kills)
        {
            healthManager?.Receive(blow);
            return;
        }
        float amount = blow.Amount * damageMultiplier;
        // no hit on a part of the body gets past the shield
        healthManager?.Receive(blow with { Amount = amount, IgnoresShield = false });
        if (useHealthAmountOnSpot) checkHealthAmountOnSpot(amount);
    }

    /// <summary>
    /// The multiplier does not apply here; lasting damage goes on as it came, whichever part
    /// received it.
    /// </summary>
    public override void ReceiveOverTime(LastingDamage harm) => healthManager?.ReceiveOverTime(harm);

    public override void killCharacterWithHealthManagement() => healthManager?.killCharacterWithHealthManagement();
    public override void killCharacterIfCurrentlyDrivingVehicle() => healthManager?.killCharacterIfCurrentlyDrivingVehicle();
    public override void explodeVehicleIfCharacterCurrentlyDriving() => healthManager?.explodeVehicleIfCharacterCurrentlyDriving();

    public health getHealthManager() => healthManager;
    public bool isCharacterDead() => checkIfDeadWithHealthManagement();
    /// <summary>
    /// Without a health the part counts as alive, although the amount below is then 0, so an amount
    /// of 0 alone does not mean death.
    /// </summary>
    public override bool checkIfDeadWithHealthManagement() => healthManager?.dead ?? false;
    public override float getCurrentHealthAmount() => healthManager?.getCurrentHealthAmount() ?? 0;
    public override bool checkIfMaxHealthWithHealthManagement() => healthManager?.checkIfMaxHealthWithHealthManagement() ?? false;
    public override float getCurrentHealthAmountWithHealthManagement() => getCurrentHealthAmount();
    public float getMaxHealthAmount() => getMaxHealthAmountWithHealthManagement();
    public override float getMaxHealthAmountWithHealthManagement() => healthManager?.maxHealthAmount ?? 0;

    public void setHeal(float amount) => setHealWithHealthManagement(amount);
    public override void setHealWithHealthManagement(float healAmount) => healthManager?.getHealth(healAmount);
    public float getAuxHealthAmount() => getAuxHealthAmountWithHealthManagement();
    public override float getAuxHealthAmountWithHealthManagement() => healthManager?.auxHealthAmount ?? 0;
    public void addAuxHealthAmount(float amount) => addAuxHealthAmountWithHealthManagement(amount);
    public override void addAuxHealthAmountWithHealthManagement(float amount) => healthManager?.addAuxHealthAmount(amount);
    public float getHealthAmountToLimit() => healthManager?.getHealthAmountToLimit() ?? 0;
    public override float getHealthAmountToPickWithHealthManagement(float amount) => healthManager?.getHealthAmountToPick(amount) ?? 0;

    public void removeDamagetTargetOverTimeState() => removeDamagetTargetOverTimeStateWithHealthManagement();
    public override void removeDamagetTargetOverTimeStateWithHealthManagement() => healthManager?.stopDamageOverTime();

    public void sedateCharacter(Vector3 position, float sedateDelay, bool useWeakSpotToReduceDelay, bool sedateUntilReceiveDamage, float sedateDuration) =>
        sedateCharacterithHealthManagement(position, sedateDelay, useWeakSpotToReduceDelay, sedateUntilReceiveDamage, sedateDuration);

    public override void sedateCharacterithHealthManagement(Vector3 position, float sedateDelay, bool useWeakSpotToReduceDelay, bool sedateUntilReceiveDamage,
        float sedateDuration) =>
        healthManager?.sedateCharacter(position, sedateDelay, useWeakSpotToReduceDelay, sedateUntilReceiveDamage, sedateDuration);

    public void setShield(float amount) => setShieldWithHealthManagement(amount);
    public override void setShieldWithHealthManagement(float shieldAmount) => healthManager?.setShield(shieldAmount);
    /// <returns>-1 for a character without a shield.</returns>
    public float getShieldAmountToLimit() => healthManager?.getShieldAmountToLimit() ?? -1;
    public void addAuxShieldAmount(float amount) => healthManager?.addAuxShieldAmount(amount);

    /// <summary>
    /// True even before setCharacter, when the two queries below may still return null.
    /// </summary>
    public override bool isCharacterWithHealthManagement() => true;
    public override SceneObject getCharacterWithHealthManagement() => character;
    /// <summary>
    /// A part answers with the whole character, which lets callers treat several parts that were
    /// hit as one target.
    /// </summary>
    public override SceneObject getCharacterOrVehicleWithHealthManagement() => character;
    public bool characterIsOnRagdollState() => isCharacterInRagdollState();
    public override bool isCharacterInRagdollState() => healthManager?.characterIsOnRagdollState() ?? false;
    public override Transform getCharacterRootMotionTransform() => healthManager?.getCharacterRootMotionTransform();

    public override Transform getPlaceToShootWithHealthManagement() => healthManager?.placeToShoot;
    public override SceneObject getPlaceToShootGameObjectWithHealthManagement() => healthManager?.getPlaceToShootGameObjectWithHealthManagement();

    public override bool characterHasWeakSpotListWithHealthManagement() => healthManager?.characterHasWeakSpotList() ?? false;
    /// <summary>
    /// The ?. covers the whole chain: without a health advancedSettings is not touched and the
    /// result is null, not an empty list.
    /// </summary>
    public override List<health.weakSpot> getCharacterWeakSpotListWithHealthManagement() => healthManager?.advancedSettings.weakSpots;
    public override bool checkIfWeakSpotListContainsTransformWithHealthManagement(Transform transformToCheck) =>
        healthManager?.checkIfWeakSpotListContainsTransform(transformToCheck) ?? false;
    public override bool checkIfDamagePositionIsCloseEnoughToWeakSpotByNameWithHealthManagement(Vector3 collisionPosition, List<string> weakSpotNameList,
        float maxDistanceToWeakSpot) =>
        healthManager?.checkIfDamagePositionIsCloseEnoughToWeakSpotByName(collisionPosition, weakSpotNameList, maxDistanceToWeakSpot) ?? false;
    /// <summary>
    /// Without a health the answer is (-1, -1, -1), a value to compare with before using the result
    /// as a place.
    /// </summary>
    public override Vector3 getClosestWeakSpotPositionToPositionWithHealthManagement(Vector3 positionToCheck, List<string> weakListNameToCheck,
        bool checkWeakListName, float maxDistanceToBodyPart) =>
        healthManager?.getClosestWeakSpotPositionToPosition(positionToCheck, weakListNameToCheck, checkWeakListName, maxDistanceToBodyPart) ?? -Vector3.One;
    public Transform getTransformToAttachWeaponsByClosestPosition(Vector3 positionToCheck) =>
        healthManager?.getTransformToAttachWeaponsByClosestPosition(positionToCheck);

    public override bool isUseImpactSurfaceActiveWithHealthManagement() => healthManager?.useImpactSurface ?? false;
    public int getDecalImpactIndex() => getDecalImpactIndexWithHealthManagement();
    /// <summary>
    /// With no health the answer is -1, unlike the 0 that the amounts above fall back to.
    /// </summary>
    public override int getDecalImpactIndexWithHealthManagement() => healthManager?.impactDecalIndex ?? -1;
}
