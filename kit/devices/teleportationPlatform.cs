namespace Qorvel;

/// <summary>Sends whoever comes onto it to another one, at once or at the press of the button.</summary>
public class teleportationPlatform : Threshold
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

    protected override SceneObject WhoseIs(Collider part)
    {
        var thing = applyDamage.getCharacterOrVehicle(part.SceneObject) ?? part.SceneObject;
        return thing.Get<Body>() == null || thing.Get<grabbedObjectState>()?.isCarryingObjectPhysically() == true ? null : thing;
    }

    protected override void OnCome(SceneObject who)
    {
        // somebody may have arrived beside the volume
        if (!teleportEnabled || objectInside != null && (objectInside == who || IsInside(objectInside)) || !IsSent(who)) return;

        if (who.Get<grabbedObjectState>() is { } held) Qorvel_Utils.dropObject(held.getCurrentHolder(), who);
        objectInside = who;
        if (!useButtonToActivate) activateTeleport();
    }

    protected override void OnLeave(SceneObject who)
    {
        if (ReferenceEquals(who, objectInside)) objectInside = null;
    }

    public void activateDevice()
    {
        if (!teleportEnabled || !useButtonToActivate) return;

        // who came second waits for his turn
        objectInside ??= Inside.FirstOrDefault(IsSent);
        activateTeleport();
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
        if (objectToMove is null) return;

        var place = Transform.Position + Transform.Up * .3f;
        if (Physics.Ray(Transform.Position + Transform.Up * 2, -Transform.Up, out var ground, layers: layermask, triggers: false))
            (place, objectInside) = (ground.Point, objectToMove);

        var thing = objectToMove.Transform;
        if (applyDamage.isVehicle(objectToMove) && applyDamage.getVehicleRadius(objectToMove) is var radius and not -1)
            place += thing.Up * (radius * vehicleRadiusMultiplier);
        thing.Position = place;
        // where he was on his way to lies elsewhere now
        objectToMove.Get<playerNavMeshSystem>()?.removeTarget();
        if (setObjectRotation && objectRotationTransform != null) Turn(objectToMove);
        if (setGravityDirection && setGravityManager != null && objectToMove.Get<Collider>() is { } body) setGravityManager.checkTriggerType(body, true);
        if (resetAgentTransformOnTeleport) objectToMove.GetBelow<AINavMesh>()?.resetStuckDetection();
    }

    public void removeObjectInside() => objectInside = null;
    public void setTeleportEnabledState(bool state) => teleportEnabled = state;

    bool IsSent(SceneObject who) =>
        (!checkObjectLayerToTeleport || Layers.Has(objectLayerToTeleport, who.Layer)) && !(ignoreVehiclesToTeleport && applyDamage.isVehicle(who));

    void Turn(SceneObject arrived)
    {
        var thing = arrived.Transform;
        if (setFullObjectRotation) thing.Rotation = objectRotationTransform.Rotation;
        else thing.Rotation = Quaternion.About(thing.Up, Vector3.SignedAngle(thing.Forward, objectRotationTransform.Forward, thing.Up)) * thing.Rotation;
        if (adjustPlayerCameraRotationIfPlayerTeleported && arrived.Get<playerController>()?.playerCameraGameObject is { } view)
            view.Transform.Rotation = thing.Rotation;
    }
}
