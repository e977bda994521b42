/*
 * Gives vehicles and loose bodies the gravity of the zone. Both paths have a carried thing dropped
 * early on, if the options ask for it, and then either restore regular gravity or set the
 * direction that getGravityDirection finds for the present place. A vehicle is turned through its
 * own control, while a loose body gets an artificialObjectGravity when it has none. Of the two
 * lists, one keeps a vehicle from being handled twice on entering, and the other lets
 * reverseGravityDirection reach the things.
 */
namespace Qorvel;

/// <summary>What the zone does to vehicles and loose things.</summary>
public partial class setGravity
{
    public bool rotateVehicleToGravityDirection, useCenterPointOnVehicle;

    /// <summary>Only things that are marked, or have a gravity of their own already.</summary>
    public bool checkOnlyForArtificialGravitySystem;
    /// <summary>They go on falling towards the point, wherever they get.</summary>
    public bool useCenterPointForRigidbodies, useCenterPointListForRigidbodies;
    /// <summary>
    /// When off, a loose thing is taken from its parent rather than left on it, unless it is held
    /// or its parent belongs to a body.
    /// </summary>
    public bool setRigidbodiesParent;

    public bool dropObjectIfGabbed = true, dropObjectOnlyIfNotGrabbedPhysically;

    [RunTime] public List<artificialObjectGravity> artificialObjectGravityList = [];
    [RunTime] public List<SceneObject> vehicleGameObjectList = [];

    /// <summary>
    /// A part without a control of its own is traced to its vehicle through applyDamage, so that
    /// the part can stand for the whole.
    /// </summary>
    static vehicleGravityControl VehicleOf(SceneObject thing) =>
        thing.Get<vehicleGravityControl>() ?? applyDamage.getVehicle(thing)?.Get<vehicleGravityControl>();

    void ChangeVehicle(SceneObject thing, vehicleGravityControl vehicle, bool isEnter)
    {
        Log.If(showDebugPrint, $"Vehicle located {vehicle.Name}");
        vehicleGameObjectList.RemoveAll(known => known == null);
        // A vehicle may enter with several colliders; once it is listed, the later ones end here.
        if (isEnter && vehicleGameObjectList.Contains(vehicle.SceneObject)) return;

        LetGo(thing);
        Log.If(showDebugPrint, $"VEHICLE LOCATED, SETTING NEW GRAVITY {vehicle.Name}");
        // what doesn't feel ahead for new ground would never land
        if (!vehicle.gravityControlEnabled || !rotateVehicleToGravityDirection && !setRegularGravity && vehicle.settings.vehicleRadius <= 0) return;

        // Listed only past the checks above, so a vehicle refused there is looked at again when
        // another of its colliders enters.
        if (isEnter) vehicleGameObjectList.Add(vehicle.SceneObject);
        else vehicleGameObjectList.Remove(vehicle.SceneObject);
        if (setRegularGravity)
        {
            vehicle.deactivateGravityPower();
            return;
        }

        var falls = getGravityDirection(vehicle.Transform.Position);
        if (useCenterPoint && useCenterPointOnVehicle) vehicle.setUseCenterPointActiveState(isEnter, centerPoint);
        // The zone's right goes along as the axis to turn about only in this first case; the last
        // one wants a surface normal, hence the minus.
        if (!rotateVehicleToGravityDirection) vehicle.activateGravityPower(falls, Transform.Right);
        else if (useCenterPoint) vehicle.rotateVehicleToRaycastDirection(falls);
        else vehicle.rotateVehicleToLandSurface(-falls);
    }

    void ChangeThing(Body body)
    {
        var thing = body.SceneObject;
        LetGo(thing);
        if (!useWithAnyRigidbody && !checkOnlyForArtificialGravitySystem) return;

        var gravity = thing.Get<artificialObjectGravity>();
        if (checkOnlyForArtificialGravitySystem && gravity == null && thing.Get<objectToUseArtificialGravitySystem>() == null) return;

        // Read after LetGo, so it is true only for what is still held after that.
        bool isHeld = thing.Get<grabbedObjectState>() is { grabbed: true };
        artificialObjectGravityList.RemoveAll(known => known == null);
        if (setRegularGravity)
        {
            artificialObjectGravityList.Remove(gravity);
            if (isHeld) gravity?.removeJustGravityComponent();
            else if (gravity == null) body.UseGravity = true;
            else gravity.removeGravity();
            // Only the zone's own parent is taken away; a thing that hangs elsewhere by now stays
            // there.
            if (setRigidbodiesParent && targetParent != null && thing.Transform.Parent == targetParent.Transform) thing.Transform.SetParent(null);
            return;
        }

        gravity ??= thing.Add<artificialObjectGravity>();
        // Entering and leaving both come through here, so the thing may be listed already.
        if (!artificialObjectGravityList.Contains(gravity)) artificialObjectGravityList.Add(gravity);
        // what another zone has said of points doesn't hold here
        bool toPoint = useCenterPointForRigidbodies && centerPoint != null;
        gravity.setUseCenterPointActiveState(toPoint, toPoint ? centerPoint : null);
        gravity.setUseCenterPointListForRigidbodiesState(useCenterPointListForRigidbodies, centerPointList);
        gravity.setUseInverseDirectionToCenterPointState(useInverseDirectionToCenterPoint);
        gravity.setCurrentGravity(getGravityDirection(thing.Transform.Position));
        // The sign is kept here: 5 stays 5, where a character would get -5.
        if (setCustomGravityForce) gravity.setGravityForceValue(false, customGravityForce);
        // it feels that once it is let go
        if (isHeld) gravity.active = false;
        // a limb stays with its body
        else if (thing.Transform.Parent?.SceneObject.GetAbove<Body>() == null) thing.Transform.SetParent(setRigidbodiesParent ? targetParent?.Transform : null);
    }

    void LetGo(SceneObject thing)
    {
        if (!dropObjectIfGabbed || thing.Get<grabbedObjectState>() is not { currentHolder: { } holder } held) return;
        // With dropObjectOnlyIfNotGrabbedPhysically, what is carried physically stays with its
        // holder.
        if (!dropObjectOnlyIfNotGrabbedPhysically || !held.carryingObjectPhysically) Qorvel_Utils.dropObject(holder, thing);
    }
}

/// <summary>Marks a thing for zones that give only some things another gravity.</summary>
public class objectToUseArtificialGravitySystem : Behaviour;
