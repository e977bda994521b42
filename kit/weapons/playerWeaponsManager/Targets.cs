/*
 * Casts a ray from the main camera and lets what it hits fire the current weapon, block it or put
 * a marker on the target. CheckTargets runs the three checks in turn while the weapon is aimed in
 * third person or carried in first person, and otherwise undoes automatic fire and blocking. The
 * checks remember the last object or verdict in private fields, so that they act on changes rather
 * than on every call. FireByItself pulls and releases the trigger for one weapon or two.
 */
namespace Qorvel;

/// <remarks>Whom the weapon fires at by itself, spares or marks, as long as the character looks along it.</remarks>
public partial class playerWeaponsManager
{
    public bool canMarkTargets;

    // as the weapon that is chosen allows it
    [RunTime] public bool currentWeaponCanMarkTargets, currentWeaponCanAutoShootOnTag, currentWeaponCanWeaponAvoidShootAtTag;
    /// <summary>Lowered, because somebody stands ahead who must not be shot.</summary>
    [RunTime] public bool carryWeaponInLowerPositionActive;

    bool autoShootOnTagActive, avoidShootCurrentlyActive, lowersForFriends;
    SceneObject firedAt, marked;

    public void setCurrentWeaponCanMarkTargetsState(bool state) => currentWeaponCanMarkTargets = state;
    public void setCurrentWeaponCanAutoShootOnTagState(bool state) => currentWeaponCanAutoShootOnTag = state;
    public void setCurrentWeaponCanWeaponAvoidShootAtTagState(bool state) => currentWeaponCanWeaponAvoidShootAtTag = state;

    void CheckTargets()
    {
        if (currentWeaponSystem != null && (aimingInThirdPerson || carryingWeaponInFirstPerson))
        {
            checkAutoShootOnTag();
            // Comes before the shot because Spare sets shootWeaponEnabled, so a friend who has
            // just come into the ray already turns this call's shot into false.
            checkAvoidShootOnTag();
            checkIfCanMarkTargets();
            // friends are spared, whatever stands beside them
            if (autoShootOnTagActive) FireByItself(fireWeaponsInputActive && shootWeaponEnabled);
        }
        else
        {
            resetAutoShootValues();
            Spare(false);
        }
    }

    void FireByItself(bool state)
    {
        if (usingDualWeapon) shootDualWeapon(state, isRightWeapon: false, bothWeapons: true);
        else shootWeapon(state);
    }

    bool Sees(float distance, int layers, out Hit hit)
    {
        hit = default;
        return mainCameraTransform != null && Physics.Ray(mainCameraTransform.Position, mainCameraTransform.Forward, out hit, distance, layers);
    }

    /// <remarks>Whoever stays in sight is judged once.</remarks>
    public void checkAutoShootOnTag()
    {
        if (currentWeaponSystem == null) return;

        var gun = currentWeaponSystem.weaponSettings;
        if (!currentWeaponCanAutoShootOnTag || !Sees(gun.maxDistanceToRaycast, gun.layerToAutoShoot, out var hit))
        {
            resetAutoShootValues();
            return;
        }
        if (hit.SceneObject == firedAt) return;

        var target = applyDamage.getCharacterOrVehicle(hit.SceneObject) ?? hit.SceneObject;
        // A listed tag is enough; the layer counts only with shootAtLayerToo, and it is the layer
        // of the character or vehicle if the hit part belongs to one.
        bool isMeant = gun.autoShootTagList.Contains(target.Tag) || gun.shootAtLayerToo && Layers.Has(gun.layerToAutoShoot, target.Layer);
        // Must precede the assignment below, since the reset clears firedAt, while a rejected
        // object has to be remembered too.
        if (!isMeant) resetAutoShootValues();
        (autoShootOnTagActive, firedAt) = (isMeant, hit.SceneObject);
    }

    public void resetAutoShootValues()
    {
        // Releases the trigger only if automatic fire was on, so repeated calls without a target
        // don't interrupt the player's own shooting.
        if (autoShootOnTagActive) FireByItself(false);
        (autoShootOnTagActive, firedAt) = (false, null);
    }

    public void checkAvoidShootOnTag()
    {
        if (currentWeaponSystem == null) return;

        var gun = currentWeaponSystem.weaponSettings;
        Spare(currentWeaponCanWeaponAvoidShootAtTag && Sees(gun.avoidShootMaxDistanceToRaycast, gun.layertToAvoidShoot, out var hit)
            && IsSpared(hit.SceneObject));

        // Another character or vehicle is judged by its owner's tag alone; an object without an
        // owner, or one of the player's own, by its tag or, if allowed, its layer.
        bool IsSpared(SceneObject seen) => applyDamage.getCharacterOrVehicle(seen) is { } owner && owner != playerManager?.SceneObject
            ? gun.avoidShootTagList.Contains(owner.Tag)
            : gun.avoidShootTagList.Contains(seen.Tag) || gun.avoidShootAtLayerToo && Layers.Has(gun.layertToAvoidShoot, seen.Layer);
    }

    void Spare(bool state)
    {
        if (state == avoidShootCurrentlyActive) return;

        avoidShootCurrentlyActive = state;
        shootWeaponEnabled = !state;
        // lowersForFriends notes a lowering made here: if something else lowered the weapon and
        // this one doesn't use the lower position, both values are false and the flag is left
        // alone.
        bool lowers = state && currentWeaponSystem is { weaponSettings.useLowerPositionOnAvoidShoot: true };
        // others may want it lowered as well
        if (lowers != lowersForFriends) carryWeaponInLowerPositionActive = lowersForFriends = lowers;
    }

    public void checkIfCanMarkTargets()
    {
        var gun = currentWeaponSystem;
        if (gun == null || !canMarkTargets || !currentWeaponCanMarkTargets || playerScreenObjectivesManager == null) return;
        if (!(isThirdPersonView ? gun.canMarkTargetsOnThirdPerson : gun.canMarkTargetsOnFirstPerson)
            || gun.aimOnFirstPersonToMarkTarget && !isAimingWeapons()) return;
        if (!Sees(gun.maxDistanceToMarkTargets, gun.markTargetsLayer, out var hit) || hit.SceneObject == marked) return;

        // Stored before the tests, so an unsuitable object isn't tested again while it stays the
        // last one hit; unlike firedAt, it survives a ray that hits nothing.
        marked = hit.SceneObject;
        if (!gun.tagListToMarkTargets.Contains(marked.Tag) || applyDamage.getCharacterOrVehicle(marked) is not { } owner
            || playerScreenObjectivesManager.objectAlreadyOnList(owner)) return;

        playerScreenObjectivesManager.addElementToPlayerList(owner, addMapIcon: false, useCloseDistance: false, showOffScreen: true, showMapWindowIcon: false,
            showDistanceInfo: true,
            showDistanceOffScreenInfo: false, radiusDistance: 0, objectiveColor: Color.White, iconOffset: owner.Get<playerController>()?.getCharacterHeight()
                ?? 2, gun.markTargetName, useCustomObjectiveColor: false, removeCustomObjectiveColor: true, buildingIndex: -1, addIconOnRestOfPlayers: false);
        if (gun.useMarkTargetSound) gun.playSound(gun.markTargetAudioElement);
    }
}
