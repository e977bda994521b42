/*
 * A throw goes through three steps: a thing is put in the hand, calculateThrowDirection finds the
 * target, and throwObject sends it there. They share currentObjectToThrow and
 * currentTargetPosition. throwObject doesn't look again, so the aim has to be worked out before
 * it, or the thing flies to the last target. What is held hangs on throwPosition and is kinematic
 * until it is thrown. Its collisions with the thrower are given to passed, which MeetAgain
 * releases after a throw and OnDisable at once.
 */
namespace Qorvel;

/// <summary>Holds a thing ready and throws it on an arc that ends where its character looks.</summary>
public class throwObjectTrayectorySystem : Behaviour
{
    /// <summary>Metres behind its own character at which the look goes on.</summary>
    const float Beyond = .2f;
    /// <summary>Seconds until what was thrown is solid for its thrower.</summary>
    const float AfterThrow = .5f;

    public bool throwObjectEnabled = true;
    /// <summary>What the look ends at.</summary>
    public int layerToCheckThrowObject;
    public float maxRaycastDistance = 30;
    public bool useInfiniteRaycastDistance;
    /// <summary>Where nothing is in sight, it flies so far.</summary>
    public bool useMaxDistanceWhenNoSurfaceFound;
    public float maxDistanceWhenNoSurfaceFound;

    /// <summary>Made when the hand is empty.</summary>
    public SceneObject objectToThrow;
    /// <summary>It hurts whatever it hits first.</summary>
    public bool addLaunchObjectComponent;
    /// <summary>Thrown in a room without gravity, it belongs to that room.</summary>
    public bool addGrabbedObjectStateComponent;
    public bool rotateObjectTowardThrowDirection;
    /// <summary>A locked camera aims with its cursor.</summary>
    public bool checkIfLockedCameraActive;
    public bool ignoreCollisionsWithPlayerEnabled = true;
    /// <summary>Straight along this one, without an arc.</summary>
    public bool throwInCustomTransformDirection;
    public Transform customTransformDirection;
    /// <summary>Metres a second.</summary>
    public float customThrowDirectionAmount = 400;

    public playerCamera mainPlayerCamera;
    public SceneObject playerControllerGameObject;
    public Collider playerCollider;
    public Transform throwPosition, mainCameraTransform;
    /// <summary>Whose up is up for the arc.</summary>
    public Transform playerCameraGameObject;
    /// <summary>Where it flies when nothing is in sight.</summary>
    public Transform targetPositionTransform;

    [RunTime] public SceneObject currentObjectToThrow;
    [RunTime] public Vector3 currentThrowSpeed, currentTargetPosition;

    passedThings passed;
    Routine meeting;

    protected override void OnDisable() => passed?.Release(IsHeld, atOnce: true);

    public void inputInstantiateObject()
    {
        if (throwObjectEnabled) instantiateObject();
    }

    public void inputCalculateThrowDirection()
    {
        if (throwObjectEnabled) calculateThrowDirection();
    }

    public void inputThrowObject()
    {
        if (throwObjectEnabled) throwObject();
    }

    public void instantiateObject()
    {
        // A thing already in the hand stays there, so repeated calls make no second one.
        if (currentObjectToThrow != null || objectToThrow == null) return;

        throwPosition ??= Transform;
        setCurrentObjectToThrow(objectToThrow.Clone(throwPosition.Position, throwPosition.Rotation));
    }

    public void setCurrentObjectToThrow(SceneObject newObject)
    {
        throwPosition ??= Transform;
        currentObjectToThrow = newObject;
        // Null only empties the hand.
        if (newObject is null) return;

        newObject.Transform.SetParent(throwPosition);
        newObject.Transform.Position = throwPosition.Position;
        newObject.Active = true;
        // Otherwise gravity and collisions would move it away from the hand; throwObject makes it
        // dynamic again.
        if (newObject.Get<Body>() is { } body) body.IsKinematic = true;
        // Made with the first thing and kept for the later ones, so it stays bound to the thrower
        // of that time.
        if (ignoreCollisionsWithPlayerEnabled && playerControllerGameObject?.Get<playerController>() is { } thrower) (passed ??= new(thrower)).Add(newObject);
    }

    /// <summary>Finds what the character looks at.</summary>
    public void calculateThrowDirection()
    {
        // Without a camera, or in the 2.5D view, this is false, and the look comes from
        // mainCameraTransform.
        bool isLocked = checkIfLockedCameraActive && mainPlayerCamera is { using2_5ViewActive: false } && !mainPlayerCamera.isCameraTypeFree();
        if (!isLocked && mainCameraTransform is null) return;

        var look = isLocked ? mainPlayerCamera.getCameraRaycastDirection() : new(mainCameraTransform.Position, mainCameraTransform.Forward);
        float reach = useInfiniteRaycastDistance ? float.PositiveInfinity : maxRaycastDistance;
        // The answer for when no ray hits: the given place, or the point at maxRaycastDistance
        // along the look, even if the reach is infinite.
        currentTargetPosition = targetPositionTransform == null ? look.Origin + look.Direction * maxRaycastDistance : targetPositionTransform.Position;
        if (!Look(look.Origin, reach, out var hit))
        {
            if (useMaxDistanceWhenNoSurfaceFound)
            {
                currentTargetPosition = look.Origin + look.Direction * maxDistanceWhenNoSurfaceFound;
                return;
            }
            reach = float.PositiveInfinity;
            // The second look starts at that fallback point and has no limit. By default, with
            // nothing within 30 metres, it begins 30 metres out and can still find a wall at 50.
            // If it finds nothing, the fallback stays.
            if (!Look(currentTargetPosition, reach, out hit)) return;
        }
        currentTargetPosition = hit.Point;
        // From a camera behind the character, the ray can end at his own collider. It then goes on
        // .2 metres further along the same line, and the new hit replaces the target only if there
        // is one.
        if (hit.Collider == playerCollider && Look(hit.Point + look.Direction * Beyond, reach, out hit)) currentTargetPosition = hit.Point;

        bool Look(Vector3 from, float distance, out Hit found) =>
            Physics.Ray(from, look.Direction, out found, distance, layerToCheckThrowObject, triggers: false);
    }

    public void throwObject()
    {
        // Fills an empty hand first, so a throw works without a separate call to prepare it.
        instantiateObject();
        if (currentObjectToThrow == null) return;

        var thing = currentObjectToThrow.Transform;
        // Cleared before the release begins, so that IsHeld no longer counts this thing and the
        // next one can be made meanwhile.
        currentObjectToThrow = null;
        // The custom direction ignores the target for its speed; with the default amount it gives
        // 400 metres a second along its forward.
        currentThrowSpeed = throwInCustomTransformDirection ? customTransformDirection.Forward * customThrowDirectionAmount
            : Qorvel_Utils.getParableSpeed(playerCameraGameObject ?? Transform, true, false, thing.Position, currentTargetPosition, default, 0);
        if (rotateObjectTowardThrowDirection) thing.Rotation = Quaternion.Look(currentTargetPosition - thing.Position);
        thing.SetParent(null);
        if (thing.Get<Body>() is { } body)
        {
            // Has to come before the push, as a kinematic body ignores forces. VelocityChange
            // leaves out the mass, so heavy and light things start at the same speed.
            body.IsKinematic = false;
            body.AddForce(currentThrowSpeed, ForceMode.VelocityChange);
        }
        // A component that the thing already has is used again, instead of adding a second.
        if (addLaunchObjectComponent) (thing.Get<launchedObjects>() ?? thing.SceneObject.Add<launchedObjects>()).setCurrentPlayer(playerControllerGameObject);
        if (addGrabbedObjectStateComponent) applyDamage.checkGravityRoomForGrabbedObject(thing.SceneObject, playerControllerGameObject);
        // A routine needs an active component; when this one is disabled, OnDisable has already
        // done the release.
        if (passed != null && ActiveAndEnabled) StartRoutine(ref meeting, MeetAgain());
    }

    IEnumerator<Wait> MeetAgain()
    {
        // After half a second the release is tried once a frame until it reports that it is done.
        yield return Wait.Seconds(AfterThrow);
        while (!passed.Release(IsHeld, atOnce: false)) yield return Wait.Frame;
    }

    /// <summary>
    /// Matches the held thing and its children, so that a new one taken up during the wait can be
    /// told apart from the one in flight.
    /// </summary>
    bool IsHeld(Collider part) =>
        currentObjectToThrow != null && (part.SceneObject == currentObjectToThrow || part.Transform.IsBelow(currentObjectToThrow.Transform));
}
