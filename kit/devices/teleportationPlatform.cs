namespace Qorvel;

/// <summary>Sends whoever comes onto it to another one, at once or at the press of the button.</summary>
public class teleportationPlatform : Behaviour
{
    public bool teleportEnabled = true;
    /// <summary>Carries the platform where they arrive.</summary>
    public Transform platformToMove;
    public bool useButtonToActivate;
    public bool checkObjectLayerToTeleport;
    public int objectLayerToTeleport;
    public bool ignoreVehiclesToTeleport;
    public bool callEventOnTeleport, callEventOnEveryTeleport;
    public EventList eventOnTeleport = new();

    // for those who arrive here
    /// <summary>What they can stand on.</summary>
    public int layermask;
    /// <summary>How many of its radii a vehicle is set down above the ground.</summary>
    public float vehicleRadiusMultiplier = .5f;
    public bool setObjectRotation, setFullObjectRotation;
    public Transform objectRotationTransform;
    public bool adjustPlayerCameraRotationIfPlayerTeleported;
    public bool setGravityDirection;
    public setGravity setGravityManager;
    public bool resetAgentTransformOnTeleport;

    /// <summary>Waits to be sent, or has just arrived.</summary>
    [RunTime] public SceneObject objectInside;

    bool eventCalled;

    protected override void OnTriggerEnter(Collider other)
    {
        var thing = other.SceneObject;
        // who died here holds up nobody
        if (objectInside?.Get<playerController>() is { IsOnHisFeet: false }) objectInside = null;
        if (!teleportEnabled || objectInside != null || checkObjectLayerToTeleport && !Layers.Has(objectLayerToTeleport, thing.Layer) || ignoreVehiclesToTeleport && applyDamage.isVehicle(thing)) return;

        thing = applyDamage.getCharacterOrVehicle(thing) ?? thing;
        if (thing.Get<Body>() == null) return;
        if (thing.Get<grabbedObjectState>() is { } held)
        {
            if (held.isCarryingObjectPhysically()) return;

            Qorvel_Utils.dropObject(held.getCurrentHolder(), thing);
        }

        objectInside = thing;
        if (!useButtonToActivate) activateTeleport();
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (other.SceneObject == objectInside) objectInside = null;
    }

    public void activateDevice()
    {
        if (teleportEnabled && useButtonToActivate && objectInside != null) activateTeleport();
    }

    public void activateTeleport()
    {
        if (objectInside == null || platformToMove?.Get<teleportationPlatform>() is not { } there) return;

        var sent = objectInside;
        objectInside = null;
        there.sendObject(sent);
        if (!callEventOnTeleport || eventCalled && !callEventOnEveryTeleport) return;

        eventCalled = true;
        eventOnTeleport.Call();
    }

    /// <summary>Sets somebody down here who has been sent from elsewhere.</summary>
    public void sendObject(SceneObject objectToMove)
    {
        var place = Transform.Position + Transform.Up * .3f;
        if (Physics.Ray(Transform.Position + Transform.Up * 2, -Transform.Up, out var ground, layers: layermask, triggers: false)) (place, objectInside) = (ground.Point, objectToMove);

        var thing = objectToMove.Transform;
        if (applyDamage.isVehicle(objectToMove) && applyDamage.getVehicleRadius(objectToMove) is var radius and not -1) place += thing.Up * (radius * vehicleRadiusMultiplier);
        thing.Position = place;
        if (setObjectRotation && objectRotationTransform != null) Turn(objectToMove);
        if (setGravityDirection && setGravityManager != null && objectToMove.Get<Collider>() is { } body) setGravityManager.checkTriggerType(body, true);
        if (resetAgentTransformOnTeleport) objectToMove.GetBelow<AINavMesh>()?.resetStuckDetection();
    }

    public void removeObjectInside() => objectInside = null;
    public void setTeleportEnabledState(bool state) => teleportEnabled = state;

    void Turn(SceneObject arrived)
    {
        var thing = arrived.Transform;
        if (setFullObjectRotation) thing.Rotation = objectRotationTransform.Rotation;
        else thing.Rotation = Quaternion.About(thing.Up, Vector3.SignedAngle(thing.Forward, objectRotationTransform.Forward, thing.Up)) * thing.Rotation;
        if (adjustPlayerCameraRotationIfPlayerTeleported && arrived.Get<playerController>()?.playerCameraGameObject is { } view) view.Transform.Rotation = thing.Rotation;
    }
}
