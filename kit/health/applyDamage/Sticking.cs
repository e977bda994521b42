/*
 * Parents an object to what it hit, so that it moves along. attachObjectToSurfaceFound answers
 * whether a body part was found, while setObjectParentOnDetectedSurface answers whether there was
 * something to hang it on and can also stop collisions between the two. Both branch first on
 * whether the surface has a Body of its own, and NearestLimb picks the limb for both. The layer
 * methods at the end read and change the ragdoll's colliders.
 */
namespace Qorvel;

/// <summary>Arrows, knives and bombs that stay in what they hit.</summary>
public static partial class applyDamage
{
    /// <param name="customObjectToAttachPosition">Zero for where the object is.</param>
    /// <returns>Whether it sticks in a part of a body.</returns>
    public static bool attachObjectToSurfaceFound(Transform surfaceFound, Transform objectToAttach, Vector3 positionToCheck, bool checkRagdoll,
        Vector3 customObjectToAttachPosition)
    {
        if (surfaceFound == null || objectToAttach == null) return false;

        var surface = surfaceFound.SceneObject;
        var receiver = surface.Get<characterDamageReceiver>();
        if (surface.Get<Body>() is null)
        {
            if (receiver is not null) checkParentToAssign(objectToAttach, surfaceFound);
            else if (getVehicle(surface) is { } vehicle) objectToAttach.SetParent(vehicle.Transform);
            // False means only that no limb was found; the lines above may still have given the
            // object a parent.
            return false;
        }
        if (receiver is null)
        {
            objectToAttach.SetParent(surfaceFound);
            return false;
        }

        // A zero vector counts as not given, so a position at the world origin can't be passed.
        var reference = customObjectToAttachPosition.Same(Vector3.Zero) ? objectToAttach.Position : customObjectToAttachPosition;
        var part = checkRagdoll ? NearestLimb(surface, reference) : receiver.getTransformToAttachWeaponsByClosestPosition(positionToCheck);
        // Without a limb the object hangs on the character as a whole, and the answer is false.
        objectToAttach.SetParent(part ?? receiver.character?.Transform);
        return part is not null;
    }

    /// <summary>Hangs an object on another, or on what that one names for it.</summary>
    public static void checkParentToAssign(Transform objectToCheck, Transform newParent) =>
        objectToCheck?.SetParent(Own<parentAssignedSystem>(newParent?.SceneObject)?.getAssignedParent()?.Transform ?? newParent);

    /// <returns>False when there was nothing to hang it on.</returns>
    public static bool setObjectParentOnDetectedSurface(Transform objectToSet, bool attachToLimbs, SceneObject surfaceDetected, bool ignoreCollisionsOnObjects)
    {
        if (objectToSet == null || surfaceDetected == null) return false;

        // Null when collisions should go on or the object has no collider; each Physics.Ignore
        // below receives it as it is.
        var own = ignoreCollisionsOnObjects ? objectToSet.Get<Collider>() : null;
        if (surfaceDetected.Get<Body>() is not null)
        {
            if (attachToLimbs && surfaceDetected.Get<ragdollActivator>() is { } limbs)
            {
                if (NearestLimb(surfaceDetected, objectToSet.Position) is { } limb) objectToSet.SetParent(limb);
                // Covers the whole ragdoll, because an object hanging on one limb can still touch
                // its neighbours.
                limbs.getBodyColliderList().ForEach(part => Physics.Ignore(own, part));
                return true;
            }
            var holder = surfaceDetected.Get<characterDamageReceiver>()?.character ?? surfaceDetected;
            objectToSet.SetParent(holder.Transform);
            // A loose body that is no character and names none keeps colliding with the object.
            if (holder != surfaceDetected || isCharacter(surfaceDetected)) Physics.Ignore(own, holder.Get<Collider>());
            return true;
        }

        if (getVehicle(surfaceDetected) is { } vehicle)
        {
            objectToSet.SetParent(getPlaceToShoot(surfaceDetected) ?? vehicle.Transform);
            foreach (var part in vehicle.GetAllBelow<Collider>())
                if (!part.IsTrigger) Physics.Ignore(own, part);
            return true;
        }
        // Other surfaces take the object only if they name a parent for it; otherwise its parent
        // stays as it was.
        if (surfaceDetected.Get<parentAssignedSystem>()?.getAssignedParent() is not { } assigned) return false;

        objectToSet.SetParent(assigned.Transform);
        Physics.Ignore(own, assigned.Get<Collider>());
        return true;
    }

    /// <summary>
    /// Squared distances sort like real ones and save the root: limbs 1 and 3 away compare as 1 and
    /// 9.
    /// </summary>
    static Transform NearestLimb(SceneObject character, Vector3 place) =>
        character.Get<ragdollActivator>()?.getBodyRigidbodyList().MinBy(limb => Vector3.DistanceSquared(limb.Transform.Position, place))?.Transform;

    /// <summary>
    /// Keeps the order of the collider list, so the result can go back into
    /// setBodyColliderLayerList to restore the layers.
    /// </summary>
    public static List<int> getBodyColliderLayerList(SceneObject character) =>
        Own<ragdollActivator>(character)?.getBodyColliderList().ConvertAll(part => part.SceneObject.Layer);

    public static void setBodyColliderLayerList(SceneObject character, List<int> newLayerList)
    {
        if (Own<ragdollActivator>(character)?.getBodyColliderList() is not { } parts) return;

        // Matched by index up to the shorter list: with 12 parts and 10 layers the last 2 parts
        // keep theirs.
        for (int i = 0; i < Math.Min(parts.Count, newLayerList.Count); i++) parts[i].SceneObject.Layer = newLayerList[i];
    }

    public static void setBodyColliderLayerList(SceneObject character, int newLayer) =>
        Own<ragdollActivator>(character)?.getBodyColliderList().ForEach(part => part.SceneObject.Layer = newLayer);
}
