/*
 * Remembers one mount for a character and brings it to him on call. assignCurrentMountGameObject
 * finds the mount after a short wait and tells it by remote event who its rider is.
 * callCurrentMount then measures the distance: a near mount is only sent the call, one farther off
 * is first moved to a spot chosen by FreePlace, and one beyond that is left alone. A mount that is
 * dead or gone is forgotten at the next call.
 */
namespace Qorvel;

/// <summary>A character's own mount, which comes when he calls it.</summary>
public class AIMountManager : Behaviour
{
    /// <summary>Seconds until a new mount listens, and in which it is told of.</summary>
    const float Listens = 1, Told = .01f;

    /// <summary>Metres above the ground at which it appears.</summary>
    const float Above = .1f;

    public bool mountManagerEnabled = true;
    public string remoteEventToCallAIMount = "Set Player As Target For Mount AI", remoteEventToAssignAIMount = "Assign Player To Mount AI";
    /// <summary>Metres below which it walks to him, and below which it appears beside him. From farther away it doesn't hear him.</summary>
    public float minDistanceToCallAIMount = 20, minDistanceToTeleportAIMount = 100;
    public int layerToTeleportRaycast;
    public float raycastDistance;
    public EventList eventOnCallAIMount = new(), eventOnTeleportAIMountBefore = new(), eventOnTeleportAIMountAfter = new();
    /// <summary>Where it appears.</summary>
    public Transform teleportAIMountTargetTransform;
    public Transform playerTransform;
    public bool showDebugPrint;

    [RunTime] public bool currentMountAssigned;
    [RunTime] public SceneObject currentMountGameObject;
    [RunTime] public playerController mountPlayerController;
    [RunTime] public Transform currentMountTransform;
    /// <summary>
    /// Calls are ignored for the first second from here: assigned at 12, it answers from 13.
    /// </summary>
    [RunTime] public float lastTimeAIMountAssigned;
    [RunTime] public remoteEventSystem currentRemoteEventSystem;

    public void assignCurrentMountGameObject(SceneObject newObject)
    {
        if (mountManagerEnabled) StartRoutine(Assign());

        IEnumerator<Wait> Assign()
        {
            // The search and the remote event come only after this wait, so nothing is assigned
            // yet when the method returns.
            yield return Wait.Seconds(Told);
            // what sits on it isn't meant
            var mount = newObject == null ? null : newObject.Get<vehicleController>() as Behaviour ?? newObject.GetBelow<playerController>();
            mountPlayerController = mount?.Get<playerController>();
            if (mount == null) yield break;

            currentMountGameObject = mount.SceneObject;
            (currentMountTransform, currentRemoteEventSystem) = (currentMountGameObject.Transform, currentMountGameObject.Get<remoteEventSystem>());
            currentRemoteEventSystem?.callRemoteEventWithGameObject(remoteEventToAssignAIMount, playerTransform.SceneObject);
            (currentMountAssigned, lastTimeAIMountAssigned) = (true, Time.Now);
            Log.If(showDebugPrint, "Mount Assigned " + currentMountGameObject.Name);
        }
    }

    public void removeCurrentMountGameObject()
    {
        if (!currentMountAssigned) return;

        mountPlayerController = null;
        currentMountGameObject = null;
        (currentMountAssigned, lastTimeAIMountAssigned) = (false, 0);
        Log.If(showDebugPrint, "Mount removed ");
    }

    public void callCurrentMount()
    {
        if (!mountManagerEnabled || !currentMountAssigned || Time.Now < lastTimeAIMountAssigned + Listens) return;

        // Checked before the distance, since the stored transform may belong to a mount that no
        // longer exists.
        if (currentMountGameObject == null || applyDamage.checkIfDeadOnObjectChilds(currentMountGameObject))
        {
            removeCurrentMountGameObject();
            Log.If(showDebugPrint, "Mount is dead, removing ");
            return;
        }

        float away = Vector3.Distance(playerTransform.Position, currentMountTransform.Position);
        // With 20 and 100 metres, a mount 10 metres away walks, one at 50 is moved, and one at 100
        // or more does nothing and raises no event.
        if (away < minDistanceToCallAIMount)
        {
            if (currentRemoteEventSystem == null) return;

            Log.If(showDebugPrint, "Calling mount from distance on navmesh");
            CallIt();
        }
        else if (away < minDistanceToTeleportAIMount)
        {
            eventOnTeleportAIMountBefore.Call();
            // The free place may hang in the air, so a ray looks downwards for ground; without a
            // hit within raycastDistance the mount appears at the place itself.
            var place = FreePlace();
            var to = Physics.Ray(place, Vector3.Down, out var ground, raycastDistance, layerToTeleportRaycast, triggers: false)
                ? ground.Point + ground.Normal * Above : place;
            currentMountTransform.SetPose(to, teleportAIMountTargetTransform.Rotation);
            Log.If(showDebugPrint, "teleporting mount");
            // Called after the move too, so that it covers the rest of the way by itself.
            CallIt();
            eventOnTeleportAIMountAfter.Call();
        }
        else return;

        // Reached both by walking and by appearing, but not when the mount was too far away or a
        // near one had no remote event system.
        eventOnCallAIMount.Call();
    }

    /// <summary>As far from him as a designer says, on the side where nothing stands.</summary>
    Vector3 FreePlace()
    {
        const float room = 1;
        Vector3 wanted = teleportAIMountTargetTransform.Position, up = playerTransform.Up, away = wanted - playerTransform.Position, chest = up * 1.2f;
        // Degrees round his up axis, tried in this order: the designer's place first, then turned
        // 40 to one side, 40 to the other, and so on outwards. Turning keeps the distance to him.
        foreach (float side in (ReadOnlySpan<float>)[0, 40, -40, 80, -80, 120, -120, 160])
        {
            var place = playerTransform.Position + Quaternion.About(up, side) * away;
            taken.Clear();
            Physics.OverlapCapsule(place + up * .1f, place + up * room, room, taken, layerToTeleportRaycast, triggers: false);
            // From his chest, 1.2 metres up, to the place. A free place is still refused if
            // something on the layer stands between, such as a wall with the mount behind it.
            var way = place - playerTransform.Position - chest;
            if (taken.Count == 0 && !Physics.Ray(playerTransform.Position + chest, way.Normalized, way.Length(), layerToTeleportRaycast, triggers: false))
                return place;
        }
        // All eight places were refused, so the designer's own is taken regardless.
        return wanted;
    }

    /// <summary>
    /// Shared by all tries to save a new list each time, hence cleared before each overlap test.
    /// </summary>
    readonly List<Collider> taken = [];

    void CallIt() => currentRemoteEventSystem?.callRemoteEventWithGameObject(remoteEventToCallAIMount, playerTransform.SceneObject);
}
