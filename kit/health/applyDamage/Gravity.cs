/*
 * Hands an object let go by a player inside a gravity room over to that room, marked with its
 * holder and no longer using gravity. Outside such a room nothing changes.
 */
namespace Qorvel;

/// <summary>Things that somebody lets go in a room with a gravity of its own.</summary>
public static partial class applyDamage
{
    public static void checkGravityRoomForGrabbedObject(SceneObject grabbedObject, SceneObject playerControllerGameObject)
    {
        if (grabbedObject == null || Own<gravitySystem>(playerControllerGameObject) is not { playerInsideGravityRoom: true } gravity) return;

        // Reuses a mark from an earlier release, so components don't pile up.
        var mark = grabbedObject.Get<grabbedObjectState>() ?? grabbedObject.Add<grabbedObjectState>();
        mark.currentHolder = playerControllerGameObject;
        mark.insideZeroGravityRoom = true;
        mark.currentZeroGravityRoom = gravity.currentZeroGravityRoom;
        mark.checkGravityRoomState();
        mark.setGrabbedState(false);
        if (grabbedObject.Get<Body>() is { } body) body.UseGravity = false;
    }
}
