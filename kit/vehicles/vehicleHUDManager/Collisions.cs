namespace Qorvel;

/// <summary>What it does to others, and what they do to it, when it runs into them.</summary>
public partial class vehicleHUDManager
{
    public bool damageObjectsOnCollision = true;
    /// <summary>Damage for each metre a second.</summary>
    public float damageMultiplierOnCollision = 1;
    public float minCollisionVelocityToDamage = 20, minVehicleVelocityToDamage = 20;
    public bool ignoreShieldOnCollision = true;
    public int damageTypeID = -1;
    public bool damageCanBeBlocked;
    public bool useRemoteEventOnObjectsFound;
    public List<string> remoteEventNameList = [];

    public bool receiveDamageFromCollision;
    public float minVelocityToDamageCollision, defaultDamageCollision, collisionDamageMultiplier;
    public bool useCurrentVelocityAsDamage;
    /// <summary>What touches it lower than this, as its wheels and its floor do, is harmless.</summary>
    public bool checkMinVerticalDistanceToGetDamageFromCollision;
    public Transform minVerticalDistanceTransformToGetDamageFromCollision;
    public bool useColliderListToIgnoreDamageFromCollision;
    public List<Collider> colliderListToIgnoreDamageFromCollision = [];

    /// <summary>A hard blow throws out all who are on board.</summary>
    public bool launchDriverOnCollision;
    public float minCollisionVelocityToLaunch, extraCollisionForce = 1.2f;
    public Vector3 launchDirectionOffset;
    public bool ignoreRagdollCollider;
    public bool applyDamageToDriver, useCollisionVelocityAsDamage, ignoreShieldOnLaunch = true;
    public float collisionDamageAmount;

    /// <summary>Carries things within it, which may touch it.</summary>
    public bool useMainUpdateRigidbodyStateInsideRigidbodySystem;
    public updateRigidbodyStateInsideRigidbodySystem mainUpdateRigidbodyStateInsideRigidbodySystem;
    public bool showDebugLogCollisions;

    [RunTime] public ContactPoint currentContact;

    protected override void OnContactStay(Contact contact) => StandFast(contact);

    /// <summary>Nobody on foot runs an empty vehicle away before him.</summary>
    void StandFast(Contact contact)
    {
        if (isBeingDriven || mainRigidbody == null || contact.Other?.Get<playerController>() is null) return;

        mainRigidbody.AddForceAt(-contact.Impulse.OnPlane(CurrentNormal), contact.Point, ForceMode.Impulse);
    }

    protected override void OnContactEnter(Contact contact)
    {
        StandFast(contact);
        var other = contact.Other?.SceneObject;
        if (other == null || objectsToIgnoreCollisions.Contains(other)) return;
        if (useMainUpdateRigidbodyStateInsideRigidbodySystem && mainUpdateRigidbodyStateInsideRigidbodySystem is { } cargo
            && cargo.checkIfObjectOnList(other)) return;

        mainVehicleController?.setCollisionDetected(contact);
        vehicleGravitymanager?.setCollisionDetected(contact);
        currentContact = contact.Points.Length > 0 ? contact.Points[0] : default;
        Log.If(showDebugLogCollisions, $"{contact.Points.Length} {contact.Own?.Name} {other.Name}");

        float speed = contact.RelativeVelocity.Length();
        var way = contact.Point - Transform.Position;
        if (passengersOnVehicle && launchDriverOnCollision && speed > minCollisionVelocityToLaunch)
            LaunchPassengers((way + Transform.ToWorldDirection(launchDirectionOffset)).Normalized * MathF.Max(extraCollisionForce, 1),
                (contact.Body?.Velocity ?? default) - contact.RelativeVelocity);
        if (receiveDamageFromCollision && speed >= minVelocityToDamageCollision && Harms(contact)) TakeBlow(contact.Point, way.Normalized, speed);
        if (damageObjectsOnCollision && mainRigidbody != null) Ram(other, contact, speed);
        if (passengersOnVehicle && IKDrivingManager is { addCollisionForceDirectionToPassengers: true } seats)
            seats.setCollisionForceDirectionToPassengers(way.Normalized * speed);
    }

    bool Harms(Contact contact)
    {
        if (checkMinVerticalDistanceToGetDamageFromCollision && minVerticalDistanceTransformToGetDamageFromCollision is { } lowest)
        {
            Log.If(showDebugLogCollisions, $"{contact.Point.Y} {lowest.Position.Y}");
            if (Vector3.Dot(contact.Point - lowest.Position, CurrentNormal) < 0) return false;
        }
        if (!useColliderListToIgnoreDamageFromCollision || !colliderListToIgnoreDamageFromCollision.Contains(contact.Own)) return true;

        Log.If(showDebugLogCollisions, "detected impact on a collider to ignore, cancelling damage on vehicle");
        return false;
    }

    void TakeBlow(Vector3 place, Vector3 direction, float speed)
    {
        float damage = (useCurrentVelocityAsDamage ? speed : defaultDamageCollision) * (collisionDamageMultiplier > 0 ? collisionDamageMultiplier : 1);
        if (showDebugLogCollisions)
        {
            Log.Info($"Getting damage from collision into the vehicle: {damage}");
            Log.Info($"Vehicle Velocity: {currentVehicleVelocity().Length()}");
        }
        Hurt(SceneObject, damage, direction, place, ignoreShield: false);
    }

    void Ram(SceneObject other, Contact contact, float speed)
    {
        float own = mainRigidbody.Velocity.Length();
        if (showDebugLogCollisions)
        {
            Log.Info($"Collision Relative Velocity: {speed}");
            Log.Info($"Vehicle Velocity: {own}");
        }
        if (speed <= minCollisionVelocityToDamage || own <= minVehicleVelocityToDamage) return;

        float damage = speed * damageMultiplierOnCollision;
        Log.If(showDebugLogCollisions, $"Collision Damage To Apply: {damage}");
        Hurt(other, damage, contact.Normal, contact.Point, ignoreShieldOnCollision, damageCanBeBlocked, damageTypeID);
        if (useRemoteEventOnObjectsFound) Qorvel_Utils.activateRemoteEvents(remoteEventNameList, other);
    }

    /// <param name="velocity">What the vehicle had until then, and what they go on with.</param>
    void LaunchPassengers(Vector3 push, Vector3 velocity)
    {
        float speed = velocity.Length();
        var remote = IKDrivingManager is { canBeDrivenRemotely: true } ? getCurrentDriver() : null;
        foreach (var passenger in getPassengerGameObjectList().ToArray())
        {
            if (passenger != null && passenger == remote) continue;

            manualStartOrStopVehicle(false, passenger);
            if (passenger == null) continue;

            // until he gets up again, his limbs are what can be touched
            if (passenger.Get<ragdollActivator>() is not null && passenger.Get<Collider>() is { } body) body.IsTrigger = true;
            if (passenger.Get<usingDevicesSystem>() is { } hands)
            {
                hands.removeVehicleFromList();
                hands.removeCurrentVehicle(SceneObject);
                hands.setIconButtonCanBeShownState(false);
            }
            if (ignoreRagdollCollider) passenger.Send("ignoreCollisionWithBodyColliderList", colliderParts);
            passenger.Send("pushFullCharacter", push);
            if (passenger.Get<ragdollActivator>() is { } limbs && limbs.isRagdollActive()) limbs.setVelocityToRagdollInDirection(velocity + push);
            if (!previousPassengerGameObjectList.Contains(passenger)) previousPassengerGameObjectList.Add(passenger);
            if (applyDamageToDriver)
                Hurt(passenger, useCollisionVelocityAsDamage ? speed : collisionDamageAmount, push, passenger.Transform.Position, ignoreShieldOnLaunch);
        }
        StartRoutine(ref letPassengersPass, LetPassengersPass());
    }

    void Hurt(SceneObject target, float damage, Vector3 direction, Vector3 place, bool ignoreShield, bool canBeBlocked = false, int type = -1) =>
        applyDamage.Hurt(target, new(damage, direction, place, SceneObject, SceneObject)
        {
            IgnoresShield = ignoreShield, CanBeBlocked = canBeBlocked, Type = type,
        });
}
