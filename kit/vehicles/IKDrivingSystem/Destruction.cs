/*
 * Gets everybody off a vehicle that is wrecked or removed, and makes it explode. disableVehicle
 * marks the wreck and may throw out or kill those on board, while destroyVehicle lets them off
 * unharmed and then deletes the objects. Both can reach ejectVehiclePassengers, which sends a copy
 * of each rider through LeaveVehicle. The flags vehicleDestroyed, isBeingEmptied and
 * forcingPassengersToGetOffOnVehicleDestroyedActive steer how they leave, so they must be set
 * before that call.
 */
namespace Qorvel;

/// <summary>What becomes of those on board when the vehicle ends.</summary>
public partial class IKDrivingSystem
{
    /// <summary>Seconds for which those who were thrown out pass through the wreck, and until it is ground like any other.</summary>
    const float Passing = 1, Settling = .5f;

    /// <summary>Otherwise they die with it.</summary>
    public bool ejectPlayerWhenDestroyed;
    public float ejectingPlayerForce;
    /// <summary>Players who are thrown out float from then on.</summary>
    public bool activateFreeFloatingModeOnEject;
    public float activateFreeFloatingModeOnEjectDelay = .5f;
    /// <summary>If somebody takes the vehicle away, AI characters get off as well; otherwise they go with it.</summary>
    public bool forcePassengersToGetOffOnExternalDestroy;

    public bool useExplosionForceWhenDestroyed;
    public float explosionRadius, explosionForce, explosionDamage;
    public float explosionForceToVehiclesMultiplier = .2f;
    public bool applyExplosionForceToVehicles = true, pushCharactersOnExplosion = true;
    public bool killObjectsInRadius;
    public ForceMode forceMode;
    public bool useLayerMask;
    public int layer;
    public bool ignoreShield, damageCanBeBlocked = true, searchClosestWeakSpot;
    public int damageTypeID = -1;
    public bool useRemoteEventOnObjectsFound;
    public string removeEventName = "";

    /// <summary>The next ones who are thrown out float.</summary>
    [RunTime] public bool activateFreeFloatingModeOnEjectEnabled;
    [RunTime] public bool vehicleDestroyed;
    [RunTime] public bool forcingPassengersToGetOffOnVehicleDestroyedActive;

    /// <summary>
    /// Set while ejectVehiclePassengers sends riders off; GoesByAction then refuses to let them
    /// leave by an action, which would take time.
    /// </summary>
    bool isBeingEmptied;
    Routine lettingPass;

    public override void setEjectPlayerWhenDestroyedState(bool state) => ejectPlayerWhenDestroyed = state;
    public void setActivateFreeFloatingModeOnEjectEnabledState(bool state) => activateFreeFloatingModeOnEjectEnabled = state;
    public bool isForcingPassengersToGetOffOnVehicleDestroyedActive() => forcingPassengersToGetOffOnVehicleDestroyedActive;
    public void fixDestroyedVehicle() => vehicleDestroyed = false;
    /// <summary>
    /// Throws the riders out even if ejectPlayerWhenDestroyed is false.
    /// </summary>
    public void ejectVehiclePassengersOnSelfDestruct(float force) => ejectVehiclePassengers(true, force);

    public void checkStateOnDestroyVehicleExternally()
    {
        if (forcePassengersToGetOffOnExternalDestroy) forceAllPassengersToGetOffFromVehicle();
    }

    /// <summary>Without throwing or hurting anybody.</summary>
    public void forceAllPassengersToGetOffFromVehicle()
    {
        // A force of 0 is enough to make LeaveVehicle choose letGo, but only this flag keeps it
        // from calling Throw afterwards, which could also make a player float.
        forcingPassengersToGetOffOnVehicleDestroyedActive = true;
        ejectVehiclePassengers(true, 0);
        forcingPassengersToGetOffOnVehicleDestroyedActive = false;
    }

    /// <param name="ejects">Otherwise they die.</param>
    public void ejectVehiclePassengers(bool ejects, float force)
    {
        // Copies, so that the loop and LetPass keep the components of each rider even if leaving
        // changes the list or its entries.
        var riders = passengerComponentsList.ConvertAll(static rider => rider.Copy());
        isBeingEmptied = true;
        foreach (var rider in riders) LeaveVehicle(rider, ejects, force);
        isBeingEmptied = false;
        if (vehicleDestroyed) LetPass(riders);
    }

    /// <summary>It is a wreck from now on.</summary>
    public void disableVehicle()
    {
        // Has to be set before the riders leave: ejectVehiclePassengers calls LetPass only for a
        // wreck, and GoesByAction refuses an action on one.
        vehicleDestroyed = true;
        // If it doesn't explode, this method sends nobody off and shuts down only the weapons and
        // the controller.
        bool explodes = HUDManager is { explodeVehicleWhenDestroyedEnabled: true };
        if (explodes)
        {
            if (mainCollider != null) mainCollider.Enabled = false;
            // An empty vehicle calls LetPass as well, without any bodies, so that its colliders
            // still change their layer.
            if (passengersOnVehicle || isVehicleBeingDriven()) ejectVehiclePassengers(ejectPlayerWhenDestroyed, ejectingPlayerForce);
            else LetPass([]);
            if (vehicleCameraManager != null) vehicleCameraManager.Enabled = false;
        }
        if (currentVehicleWeaponSystem is { weaponsEnabled: true } guns) guns.changeWeaponState(false);
        HUDManager?.mainVehicleController?.disableVehicle();
        if (!explodes) return;

        if (vehicleGravityManager != null) vehicleGravityManager.Enabled = false;
        if (useExplosionForceWhenDestroyed) Explode();
        // Goes through a copy, so the loop survives if the list changes while the vehicle is being
        // forgotten.
        foreach (var hands in usingDevicesManagerDetectedList.ToArray())
            if (hands != null && hands.existInDeviceList(vehicle)) Forget(hands);
    }

    /// <summary>Nothing is left of it.</summary>
    public void destroyVehicle()
    {
        // Riders leave first, while the vehicle still exists to be taken off their device lists.
        // The object that carries this component goes last.
        forceAllPassengersToGetOffFromVehicle();
        vehicelCameraGameObject?.Destroy();
        vehicle?.Destroy();
        SceneObject.Destroy();
    }

    protected override bool StaysBehind(SceneObject passenger) => forcePassengersToGetOffOnExternalDestroy || base.StaysBehind(passenger);

    void LeaveVehicle(passengerComponents rider, bool ejects, float force)
    {
        var passenger = rider.currentPassenger;
        if (passenger != null && rider.mainPlayerComponentsManager?.mainUsingDevicesSystem is { } hands)
        {
            hands.removeDeviceFromList(vehicle);
            hands.disableIcon();
        }
        // whoever isn't thrown needs room to stand
        var place = passenger == null ? default : passenger.Transform.Position;
        // The dying and the gently released go through letGo. With ejects true and a force of 50
        // the rider gets off at the very place where he is, along the camera's up direction, or
        // Normal without a camera. getsOn is given as false, so the call can't be taken as a wish
        // to get on.
        if (!ejects || force <= 0 || forcingPassengersToGetOffOnVehicleDestroyedActive) letGo(passenger);
        else startOrStopVehicle(passenger, null, vehicleCameraManager == null ? Normal : vehicleCameraManager.Transform.Up, place, getsOn: false);
        // Whoever isn't bodily on board, such as a remote driver, has given up his seat by now but
        // is neither hurt nor thrown.
        if (passenger == null || !rider.passengerPhysicallyOnVehicle) return;

        if (!ejects)
        {
            var away = (passenger.Transform.Position - vehicle.Transform.Position).Normalized;
            applyDamage.Hurt(passenger, Damage.Deadly(away, vehicle.Transform.Position, vehicle, vehicle));
        }
        else if (!forcingPassengersToGetOffOnVehicleDestroyedActive) Throw(rider, force);
    }

    void Throw(passengerComponents rider, float force)
    {
        if (rider.playerControllerManager is not { } who) return;

        // AI characters never float through this path and leave
        // activateFreeFloatingModeOnEjectEnabled as it is. The first player who is made to float
        // clears it, while activateFreeFloatingModeOnEject goes on applying to others.
        if ((activateFreeFloatingModeOnEject || activateFreeFloatingModeOnEjectEnabled) && !who.usedByAI)
        {
            // on the character, because the vehicle may be gone by then
            if (rider.mainPlayerComponentsManager?.mainGravitySystem is { } gravity) gravity.StartRoutine(Float(gravity));
            activateFreeFloatingModeOnEjectEnabled = false;
        }
        who.ejectPlayerFromVehicle(force);
    }

    /// <summary>
    /// The throw follows at once and floating only after the delay, by default half a second later.
    /// </summary>
    IEnumerator<Wait> Float(gravitySystem gravity)
    {
        yield return Wait.Seconds(activateFreeFloatingModeOnEjectDelay);
        gravity.setfreeFloatingModeOnState(true);
    }

    void Explode()
    {
        // A deadly blow is built without the options below, so explosionDamage, shield, blocking,
        // weak spot and type count only if killObjectsInRadius is false.
        var blow = killObjectsInRadius ? Damage.Deadly(default, default, vehicle, SceneObject)
            : new(explosionDamage, default, default, vehicle, SceneObject)
            {
                SearchesWeakSpot = searchClosestWeakSpot, IgnoresShield = ignoreShield, CanBeBlocked = damageCanBeBlocked, Type = damageTypeID,
            };
        // Options that are switched off are passed as null, not as 0 or an empty name. Without
        // useLayerMask the value of layer is ignored and the blast reaches everything.
        applyDamage.Explode(new(vehicle.Transform.Position, explosionRadius, blow)
        {
            Reaches = useLayerMask ? layer : Layers.Everything, HurtsOwner = true,
            PushesCharacters = pushCharactersOnExplosion, Force = explosionForce, ForceMode = forceMode,
            ForceOnVehicles = applyExplosionForceToVehicles ? explosionForceToVehiclesMultiplier : null,
            RemoteEvent = useRemoteEventOnObjectsFound ? removeEventName : null,
        });
    }

    /// <summary>
    /// Needs an active object to run the routine and a HUDManager that can reach the vehicle's
    /// colliders. With riders the layer changes after 1 + .5 = 1.5 seconds, without any after .5.
    /// </summary>
    void LetPass(List<passengerComponents> riders)
    {
        if (!SceneObject.ActiveInScene || HUDManager == null) return;

        StartRoutine(ref lettingPass, Steps());

        IEnumerator<Wait> Steps()
        {
            // Takes the colliders of the ragdoll as well as the main one, so a rider passes
            // through the wreck whether he stands or has gone limp.
            List<Collider> bodies = [];
            foreach (var rider in riders)
            {
                if (rider.mainPlayerComponentsManager?.mainRagdollActivator is { } limbs) bodies.AddRange(limbs.getBodyColliderList());
                if (rider.playerControllerManager?.mainCollider is { } body) bodies.Add(body);
            }
            if (bodies.Count > 0)
            {
                HUDManager.ignoreCollisionWithVehicleColliderList(bodies, true);
                yield return Wait.Seconds(Passing);
                HUDManager.ignoreCollisionWithVehicleColliderList(bodies, false);
            }
            yield return Wait.Seconds(Settling);
            HUDManager.setVehiceColliderWithMeshListLayer("Default");
        }
    }
}
