/*
 * Takes weapons from the character and leaves them in the world as objects. Key, AI and outside
 * calls go through Drop to dropCurrentWeapon, or to its counterpart for pairs; death goes there
 * directly. First launchWeaponRigidbodyWhenDropWeapon makes the object, and only when that
 * succeeds is the weapon put away, lost and taken out of the inventory, and the next one chosen. A
 * held key gathers force in currentDropForce, which the launch reads, so charging may end only
 * after the drop.
 */
namespace Qorvel;

/// <remarks>Thrown away, or lost with its bearer.</remarks>
public partial class playerWeaponsManager
{
    /// <summary>Seconds after a drop in which an AI keeps what it has, and those after which a key counts as held.</summary>
    const float BetweenDrops = 1, Tap = .2f;

    public bool canDropWeapons;
    public bool changeToNextWeaponWhenDrop;
    /// <summary>For one physics step, in newtons.</summary>
    public float dropWeaponForceThirdPerson, dropWeaponForceFirstPerson;
    /// <summary>Becomes what the inventory would leave, and not the weapon's own model.</summary>
    public bool dropWeaponInventoryObjectsPickups;

    public bool throwWeaponInCameraDirectionEnabled;
    /// <summary>The longer the key is held, the farther it flies.</summary>
    public bool holdDropButtonToIncreaseForce;
    public float dropIncreaseForceSpeed, maxDropForce;
    public bool checkAimOnThrowWeaponStateEnabled;
    public float headTrackBodyWeightOnAimOnThrowWeapon = 1;
    public string customAimReticleName = "Reticle 1";

    public bool dropCurrentWeaponWhenDie, dropAllWeaponsWhenDie, dropWeaponsOnlyIfUsing;

    /// <summary>
    /// Replaced by each launch; a drop that leaves no object keeps the earlier one here.
    /// </summary>
    [RunTime] public SceneObject lastWeaponDroppedObject;
    [RunTime] public bool ignoreDropWeaponOnDeath;
    /// <summary>The key is down, and the throw gains force.</summary>
    [RunTime] public bool holdingDropButtonToIncreaseForce;
    [RunTime] public float currentDropForce;
    [RunTime] public bool checkBodyAimThrowWeaponStateActive;

    /// <summary>What is given up is gone.</summary>
    bool ignoreInstantiateDroppedWeaponActive;
    /// <summary>
    /// Zero means that there has been no drop yet, and then no delay applies.
    /// </summary>
    float lastTimeDropWeapon, lastTimeHoldDropButton;

    public void dropWeapon() => Drop();

    /// <returns>Whether there is a weapon less.</returns>
    bool Drop()
    {
        if (currentIKWeapon == null || !currentIKWeapon.weaponEnabled || !canDropWeapons) return false;

        string name = currentIKWeapon.getWeaponSystemName();
        bool isDropped = usingDualWeapon
            ? dropCurrentDualWeapon(currentIKWeapon, ignoreRagdollCollision: false, checkChangeToNextWeapon: true)
            : dropCurrentWeapon(currentIKWeapon, ignoreRagdollCollision: false, checkChangeToNextWeapon: true, dropOnlyWeaponMesh: false,
                justKeepWeaponWithoutChangeToNext: false);
        // The name tells the player which weapon he can't part with.
        if (!isDropped) TellOf(name, cantDropCurrentWeaponMessage);
        return isDropped;
    }

    /// <returns>Whether a weapon was dropped.</returns>
    public bool dropWeaponCheckingMinDelay()
    {
        // After a drop at 5 the next one is refused until 6. A current weapon must also be free to
        // change.
        if (lastTimeDropWeapon > 0 && Time.Now < lastTimeDropWeapon + BetweenDrops || currentIKWeapon != null && !MayChange) return false;
        // Drop stands last in the condition, so it runs only when all the other checks have
        // passed.
        if (!canMove || !weaponsModeActive || playerIsBusy() || !anyWeaponAvailable || currentIKWeapon is not { currentWeapon: true } || !isUsingWeapons()
            || !Drop()) return false;

        // Only a successful drop starts the delay; a refused one can be tried again at once.
        lastTimeDropWeapon = Time.Now;
        return true;
    }

    public void dropWeaponByBebugButton() => dropWeaponCheckingMinDelay();

    /// <param name="checkChangeToNextWeapon">Another one is chosen for the one in use.</param>
    /// <param name="dropOnlyWeaponMesh">Nobody can pick it up again.</param>
    public bool dropCurrentWeapon(IKWeaponSystem weapon, bool ignoreRagdollCollision, bool checkChangeToNextWeapon, bool dropOnlyWeaponMesh,
        bool justKeepWeaponWithoutChangeToNext)
    {
        if (weapon == null || !weapon.canBeDropped) return false;

        var left = ignoreInstantiateDroppedWeaponActive ? null : launchWeaponRigidbodyWhenDropWeapon(weapon, dropOnlyWeaponMesh, ignoreRagdollCollision);
        // Nothing has been taken from the character yet, so a weapon that nothing can be made of
        // simply stays with him. When it is to vanish, null is expected and the loss goes on.
        if (left == null && !ignoreInstantiateDroppedWeaponActive) return false;
        if (!cursorLocked) lockOrUnlockCursor(true);

        checkTypeView();
        // Remembered now, because after LoseWeapon the question could have another answer. In a
        // pair it is false, so this method neither empties the hands nor chooses the next weapon.
        bool wasInUse = !usingDualWeapon && IsInUse(weapon);
        if (wasInUse) disableCurrentWeapon();
        LoseWeapon(weapon);
        resetCurrentWeaponRotation(weapon);
        if (storePickedWeaponsOnInventory && playerInventoryManager is { } bag)
        {
            string name = weapon.getWeaponSystemName();
            // The object already lies in the world, so the inventory only counts one less and must
            // not make a second.
            bag.dropEquipByName(name, 1, instantiateInventoryObjectPrefab: false, dropOnlyWeaponMesh);
            // others of its kind stay in the bag
            bag.unEquipObjectByName(name);
        }
        // its rounds go with it
        left?.GetBelow<inventoryObject>(inactiveToo: true)?.eventOnDropObjectNewBehaviour(Character);
        if (!usingDualWeapon && weapon.weaponConfiguredAsDualWeapon) Unpair(weapon);
        if (wasInUse && checkChangeToNextWeapon && !justKeepWeaponWithoutChangeToNext) TakeNext();
        return true;
    }

    void TakeNext()
    {
        chooseNextWeapon(isDroppingWeapon: true, checkIfMoreThanOneWeaponAvailable: false);
        // there is nothing to put away first
        keepingWeapon = changingWeapon;
    }

    /// <summary>Makes what lies there from now on, and pushes it away.</summary>
    /// <returns>Null for a weapon that nothing can be made of.</returns>
    public SceneObject launchWeaponRigidbodyWhenDropWeapon(IKWeaponSystem weapon, bool dropOnlyWeaponMesh, bool ignoreRagdollCollision)
    {
        if (weapon == null) return null;

        string name = weapon.getWeaponSystemName();
        var template = storePickedWeaponsOnInventory ? weapon.inventoryWeaponPrefabObject : weapon.weaponPrefabModel;
        // The lookup by name comes in for a bare mesh, for inventory pickups, or when the weapon
        // has no model of its own. If it finds nothing, the weapon's model is used after all, even
        // where only the mesh was asked for.
        if (dropOnlyWeaponMesh || dropWeaponInventoryObjectsPickups || template == null)
            template = (dropOnlyWeaponMesh ? Qorvel_Utils.getInventoryMeshByName(name) : Qorvel_Utils.getInventoryPrefabByName(name)) ?? template;
        if (template == null)
        {
            Log.Warning($"WARNING: the character called {Character.Name} is trying to drop the weapon {name} but the prefab wasn't found");
            return null;
        }

        Transform place = weapon.weaponTransform ?? weapon.Transform, self = Character.Transform;
        // Starts one step up from the character's position towards the weapon, so that a weapon
        // held through a wall does not end up behind it.
        var thing = lastWeaponDroppedObject = template.Clone(inventoryManager.BeforeWalls(self, self.Position + self.Up, place.Position), place.Rotation);
        // A negative amount means no durability to pass on; 0 is passed on, as a weapon worn out.
        if (weapon.getDurabilityAmount() is >= 0 and var wear) thing.Get<pickUpObject>()?.setDurabilityInfo(true, wear, 0);
        if (thing.Get<Body>() is not { } body)
        {
            body = thing.Add<Body>();
            setWeaponPartLayerFromCameraView(thing, firstPersonActive: false);
        }
        // The thing appears within reach of its bearer and would push against him. At a death the
        // ragdoll's colliders are added, as the body falls through the same place.
        List<Collider> bearer = [mainCollider, .. ignoreRagdollCollision && ragdollManager != null ? ragdollManager.getBodyColliderList() : []];
        foreach (var part in thing.GetAllBelow<Collider>())
            // he can still reach for it
            if (!part.IsTrigger) bearer.ForEach(own => Physics.Ignore(part, own));

        // In first person, or with throwWeaponInCameraDirectionEnabled, it flies where the camera
        // looks; otherwise, or without a camera, where the character faces.
        bool asHeLooks = mainCameraTransform != null && (!isThirdPersonView || throwWeaponInCameraDirectionEnabled);
        // A charged throw replaces the fixed force and is not added to it.
        float force = holdingDropButtonToIncreaseForce ? currentDropForce : isThirdPersonView ? dropWeaponForceThirdPerson : dropWeaponForceFirstPerson;
        body.AddForce((asHeLooks ? mainCameraTransform : self).Forward * force);
        if (holdingDropButtonToIncreaseForce)
            (thing.Get<launchedObjects>() ?? thing.Add<launchedObjects>()).setCurrentPlayerAndCollider(Character, mainCollider);
        checkBodyAimOnThrowWeaponState(false);
        return thing;
    }

    public void resetCurrentWeaponRotation(IKWeaponSystem weapon)
    {
        if (weapon != null && weapon.weaponGameObject != null) weapon.weaponGameObject.Transform.LocalRotation = Quaternion.Identity;
    }

    public void dropWeaponWhenPlayerDies()
    {
        if (ignoreDropWeaponOnDeath || !dropCurrentWeaponWhenDie && !dropAllWeaponsWhenDie || !weaponsModeActive
            || dropWeaponsOnlyIfUsing && !isUsingWeapons()) return;

        // The pair goes first by its own way. Then either all weapons still usable follow, or, if
        // no pair was lost, the current one.
        bool lostPair = usingDualWeapon && dropCurrentDualWeapon(currentIKWeapon, ignoreRagdollCollision: true, checkChangeToNextWeapon: true);
        // Gathered into an array before the first drop, because each drop changes what is usable.
        IKWeaponSystem[] lost = dropAllWeaponsWhenDie ? [.. weaponsList.Where(Usable)] : !lostPair && Usable(currentIKWeapon) ? [currentIKWeapon] : [];
        foreach (var weapon in lost)
            dropCurrentWeapon(weapon, ignoreRagdollCollision: true, checkChangeToNextWeapon: true, dropOnlyWeaponMesh: false,
                justKeepWeaponWithoutChangeToNext: false);
    }

    public void dropAllWeaponsExternally()
    {
        if (!weaponsModeActive) return;

        // Both switches stay on afterwards. The limits of a death still apply here:
        // ignoreDropWeaponOnDeath, and dropWeaponsOnlyIfUsing with empty hands.
        dropCurrentWeaponWhenDie = dropAllWeaponsWhenDie = true;
        dropWeaponWhenPlayerDies();
    }

    public void dropCurrentWeaponExternally()
    {
        if (weaponsModeActive) dropWeapon();
    }

    public void dropCurrentWeaponExternallyWithoutResultAndDestroyIt()
    {
        // The drop is finished within the next call, so the flag covers this one only.
        ignoreInstantiateDroppedWeaponActive = true;
        dropCurrentWeaponExternally();
        ignoreInstantiateDroppedWeaponActive = false;
    }

    public void setIgnoreDropWeaponOnDeathState(bool state) => ignoreDropWeaponOnDeath = state;
    public bool isDrawWeaponWhenResurrectActive() => drawWeaponWhenResurrect;
    public SceneObject getLastWeaponDroppedObject() => lastWeaponDroppedObject;

    /// <param name="holdingButton">Whether the key goes down.</param>
    public void inputPressDownOrReleaseDropWeapon(bool holdingButton)
    {
        // Charging is read before a short tap clears it below; otherwise a tap would drop nothing.
        bool isAllowed = generalWeaponsInputActive && canUseCarriedWeaponsInput(), wasCharging = holdingDropButtonToIncreaseForce;
        if (holdingButton)
        {
            if (!isAllowed) return;
            // Without charging the weapon falls as the key goes down, and the release finds
            // nothing left to do.
            if (!holdDropButtonToIncreaseForce)
            {
                dropWeapon();
                return;
            }
            (holdingDropButtonToIncreaseForce, currentDropForce) = (true, 0);
            lastTimeHoldDropButton = Time.Now;
            checkBodyAimOnThrowWeaponState(true);
            return;
        }

        // Held for .1 seconds, the throw takes the fixed force of the view. Held for .5 seconds at
        // a speed of 500, it takes about 250, if maxDropForce allows that.
        if (Time.Now < lastTimeHoldDropButton + Tap) holdingDropButtonToIncreaseForce = false;
        if (wasCharging && isAllowed) dropWeapon();
        // Must follow the drop, which still reads the gathered force. It also runs when the drop
        // is not allowed, so no charge is left over.
        StopCharging();
    }

    public void inputHoldDropWeapon()
    {
        // Grows with the frame time, so the force depends on how long the key is held and not on
        // the frame rate. A negative maxDropForce would make Math.Clamp throw.
        if (holdingDropButtonToIncreaseForce && generalWeaponsInputActive && canUseCarriedWeaponsInput())
            currentDropForce = Math.Clamp(currentDropForce + dropIncreaseForceSpeed * Time.FrameTime, 0, maxDropForce);
    }

    void StopCharging()
    {
        holdingDropButtonToIncreaseForce = false;
        checkBodyAimOnThrowWeaponState(false);
    }

    /// <summary>The body turns to where the weapon will fly.</summary>
    public void checkBodyAimOnThrowWeaponState(bool state)
    {
        // Only turning the aim on has conditions. Turning it off must work even for an AI or while
        // aiming, or the head and camera would stay as the throw set them.
        if (state == checkBodyAimThrowWeaponStateActive || state && (!checkAimOnThrowWeaponStateEnabled || usedByAI || isAimingWeapons())) return;

        checkBodyAimThrowWeaponStateActive = state;
        if (headTrackManager is { } head)
        {
            if (state) head.setCameraBodyWeightValue(headTrackBodyWeightOnAimOnThrowWeapon);
            else head.setOriginalCameraBodyWeightValue();
            head.headTrackActiveWhileAiming = head.canUseHeadTrackOnLockedCameraActive = state;
        }
        playerManager?.enableOrDisableAiminig(state);
        playerCameraManager?.setManualAimStateOnLockedCamera(state);
        if (state) playerCameraManager?.enableCustomReticle(customAimReticleName);
        else playerCameraManager?.disableAllCustomReticle();
    }
}
