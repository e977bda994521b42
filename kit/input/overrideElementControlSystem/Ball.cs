/*
 * Hangs a thing on a rolling overrideController while it is controlled, and undoes that. CanCarry
 * tells whether a usable controller exists, Carry swaps the thing's own body for the carrier's and
 * makes the carrier the currentCharacter, and PutDown hands the motion back to the thing's body.
 * The shared controller is cloned at its first use, switched off between uses and destroyed by
 * DestroyBall.
 */
namespace Qorvel;

/// <summary>A plain thing can't move by itself: a rolling controller carries it, the thing's own or the one that all others share.</summary>
public partial class overrideElementControlSystem
{
    public SceneObject defaultOverrideController;

    [RunTime] public bool isDefaultController;
    /// <summary>It is the thing's own.</summary>
    [RunTime] public bool controllerFoundOnMesh;
    [RunTime] public overrideController currentOverrideController;
    /// <summary>The thing that is carried.</summary>
    [RunTime] public SceneObject controllerMesh;

    SceneObject currentOverrideControllerGameObject;

    /// <summary>
    /// The thing must have a Body. Its own controller goes first, and if that one lacks an
    /// overrideInput, the default isn't tried instead.
    /// </summary>
    bool CanCarry(SceneObject thing) =>
        thing.Get<Body>().Enabled && (thing.GetBelow<overrideController>()
            ?? defaultOverrideController?.Get<overrideController>()) is { overrideInput: not null } carrier && CanObey(carrier.SceneObject);

    void Carry(SceneObject thing)
    {
        Qorvel_Utils.checkDropObject(thing);
        controllerMesh = thing;
        currentOverrideController = thing.GetBelow<overrideController>();
        controllerFoundOnMesh = currentOverrideController != null;
        // The controller hangs below the thing, which is about to become its child, so it must be
        // taken off first.
        if (controllerFoundOnMesh) currentOverrideController.Transform.SetParent(null);
        else currentOverrideController = SharedController(thing.Transform);
        currentOverrideController.Transform.Rotation = thing.Transform.Rotation;
        currentOverrideController.setControllerMesh(thing);

        // its own body rests, so that it is the same again afterwards
        Body own = thing.Get<Body>(), carrier = currentOverrideController.mainRigidbody;
        // Taken before the body is switched off and handed to the carrier, so a thing rolling at 3
        // m/s rolls on.
        var (velocity, spin) = (own.Velocity, own.AngularVelocity);
        own.Enabled = false;
        if (carrier != null)
        {
            carrier.IsKinematic = false;
            carrier.Mass = own.Mass;
            (carrier.Velocity, carrier.AngularVelocity) = (velocity, spin);
        }
        (currentCharacter, targetTransformPosition) = (currentOverrideController.SceneObject, currentOverrideController.Transform);
        // Set for the thing's own controller too: it tells PutDown that there is something to
        // undo.
        isDefaultController = true;
    }

    overrideController SharedController(Transform at)
    {
        if (currentOverrideControllerGameObject == null) currentOverrideControllerGameObject = defaultOverrideController.Clone(at.Position, at.Rotation);
        currentOverrideControllerGameObject.Transform.SetPose(at.Position, Quaternion.Identity);
        currentOverrideControllerGameObject.Active = true;
        return currentOverrideControllerGameObject.Get<overrideController>();
    }

    /// <param name="velocity">With which the thing goes on alone.</param>
    void PutDown(Vector3 velocity, Vector3 spin)
    {
        if (!isDefaultController) return;

        isDefaultController = false;
        var (thing, carrier) = (controllerMesh, currentOverrideController);
        (controllerMesh, currentOverrideController) = (null, null);
        // Comes before the carrier is switched off or destroyed below, or the thing hanging on it
        // would go with it.
        if (carrier != null) carrier.removeControllerMesh();
        if (thing != null && thing.Get<Body>() is { } body)
        {
            body.Enabled = true;
            (body.Velocity, body.AngularVelocity) = (velocity, spin);
        }
        if (carrier == null) return;

        // A shared carrier waits for its next use; the thing's own goes back under it, or is
        // destroyed when the thing is gone.
        if (!controllerFoundOnMesh) carrier.SceneObject.Active = false;
        else if (thing == null) carrier.SceneObject.Destroy();
        else
        {
            carrier.Transform.SetParent(thing.Transform);
            if (carrier.mainRigidbody != null) carrier.mainRigidbody.IsKinematic = true;
        }
    }

    void DestroyBall()
    {
        if (currentOverrideControllerGameObject != null) currentOverrideControllerGameObject.Destroy();
    }
}
