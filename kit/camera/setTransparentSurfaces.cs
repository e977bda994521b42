/*
 * Gathers, after each frame's camera movement, the colliders in a capsule between camera and
 * character, and enters them under this player's number with the shared manager, which does the
 * fading. A surface that has left the capsule loses the number, and the manager brings it back
 * once no number is left on it. currentSurfaceGameObjectFoundList keeps what this player has
 * entered, while between holds only what the present frame touches. Turning the check off or
 * disabling the component gives the surfaces up through LetGo.
 */
namespace Qorvel;

/// <summary>Looks what stands between a player and his camera, and has it made see-through.</summary>
public class setTransparentSurfaces : Behaviour
{
    public bool checkSurfaceEnabled = true;
    /// <summary>Whenever the camera is free; a view of the scene's says it for itself.</summary>
    public bool checkSurfaceActiveAtStart;
    /// <summary>What may become see-through. It has to hang below the object with the collider.</summary>
    public int layer;
    public float capsuleCastRadius = .3f;
    public bool useCustomShader;
    public Shader customShader;

    public bool useEventsOnStartCheckSurface, useEventsOnStopCheckSurface;
    public EventList eventOnStartCheckSurface = new(), eventOnStopCheckSurface = new();
    public bool useEventOnSurfaceFound, useEventOnNoSurfaceFound;
    public EventList eventOnSurfaceFound = new(), eventOnNoSurfaceFound = new();

    public playerController playerControllerManager;
    // where the camera stands and where the character is, for the free camera and for views of the scene's
    public Transform rayOriginPositionFreeCamera, rayTargetPositionFreeCamera;
    public Transform rayOriginPositionLockedCamera, rayTargetPositionLockedCamera;
    public setTransparentSurfacesSystem setTransparentSurfacesManager;

    [RunTime] public bool checkSurfaceActive, lockedCameraActive;
    [RunTime] public bool surfaceFound;
    /// <summary>What this player looks through.</summary>
    [RunTime] public List<SceneObject> currentSurfaceGameObjectFoundList = [];

    readonly List<Collider> between = [];
    /// <summary>
    /// The last known usingDevice of the player, so that only a change of it is acted on.
    /// </summary>
    bool usesDevice;

    /// <summary>
    /// Shared by the instances: the first one to start gets 1, the next 2.
    /// </summary>
    static int lastPlayerID;
    /// <summary>Its own, since a gamepad and a keyboard can have the same number.</summary>
    [RunTime] int playerID;

    protected override void OnStart()
    {
        playerID = ++lastPlayerID;
        if (checkSurfaceActiveAtStart) setCheckSurfaceActiveState(true);
    }

    protected override void OnDisable() => LetGo();

    public void setLockedCameraActiveState(bool state) => lockedCameraActive = state;

    public void setCheckSurfaceActiveState(bool state)
    {
        if (!checkSurfaceEnabled) return;

        // Surfaces are let go only when the check really goes from on to off, whereas the events
        // below are called even if the state stays as it was.
        bool before = checkSurfaceActive;
        checkSurfaceActive = state;
        if (!state && before) LetGo();
        if (state && useEventsOnStartCheckSurface) eventOnStartCheckSurface.Call();
        else if (!state && useEventsOnStopCheckSurface) eventOnStopCheckSurface.Call();
    }

    /// <param name="state">False shows them as they are.</param>
    public void changeSurfacesToTransparentOrRegularTemporaly(bool state)
    {
        if (setTransparentSurfacesManager == null) return;

        // Runs over other players' surfaces too; the manager passes over those that don't carry
        // this player's number.
        for (int i = 0; i < setTransparentSurfacesManager.surfaceInfoList.Count; i++)
            setTransparentSurfacesManager.changeSurfacesToTransparentOrRegularTemporaly(playerID, i, state);
    }

    public void checkSurfacesToRemove()
    {
        if (setTransparentSurfacesManager == null) return;

        // Takes off the number but leaves the entries in the manager's list, so the indexes don't
        // shift during the loop.
        for (int i = 0; i < setTransparentSurfacesManager.surfaceInfoList.Count; i++) setTransparentSurfacesManager.removePlayerIDToSurface(playerID, i);
        currentSurfaceGameObjectFoundList.Clear();
    }

    /// <summary>After the camera has found its place.</summary>
    protected override void OnAfterFrame()
    {
        // Comes before the test of checkSurfaceActive because it can switch the check on itself.
        FollowCamera();
        if (!checkSurfaceActive || !checkSurfaceEnabled) return;

        var (origin, target) = lockedCameraActive ? (rayOriginPositionLockedCamera, rayTargetPositionLockedCamera)
            : (rayOriginPositionFreeCamera, rayTargetPositionFreeCamera);
        if (origin == null || target == null) return;

        // Draws both ends in by the radius, so the capsule doesn't reach behind the camera or past
        // the character: 4 m apart with a radius of 0.3, they lie at 0.3 and 3.7 m.
        var inwards = (target.Position - origin.Position).Normalized * capsuleCastRadius;
        Physics.OverlapCapsule(origin.Position + inwards, target.Position - inwards, capsuleCastRadius, between, layer, triggers: false);
        // Reads as (Count > 0) != surfaceFound, which holds only in the frame where the answer
        // changes; each event is therefore called once for a change and not in every frame.
        if (between.Count > 0 != surfaceFound)
        {
            surfaceFound = !surfaceFound;
            if (surfaceFound ? useEventOnSurfaceFound : useEventOnNoSurfaceFound) (surfaceFound ? eventOnSurfaceFound : eventOnNoSurfaceFound).Call();
        }
        if (playerControllerManager != null && playerControllerManager.usingDevice != usesDevice)
        {
            // When a device comes into use the surfaces are shown whole for a while. LookThrough
            // doesn't undo that, since the manager's checkSurfaceToSetTransparentAgain leaves
            // temporary returns alone; the call with true afterwards does.
            usesDevice = !usesDevice;
            changeSurfacesToTransparentOrRegularTemporaly(!usesDevice);
        }
        if (between.Count > 0 && FindManager())
            foreach (var collider in between) LookThrough(collider.SceneObject);
        if (currentSurfaceGameObjectFoundList.Count > 0) LeaveOthers();
        between.Clear();
    }

    bool FindManager()
    {
        if (setTransparentSurfacesManager == null) setTransparentSurfacesManager = Qorvel_Utils.Manager<setTransparentSurfacesSystem>();
        // With no manager to be had the check switches itself off, which also ends the search that
        // would otherwise come back with each frame that finds something.
        if (setTransparentSurfacesManager == null) checkSurfaceEnabled = checkSurfaceActive = false;
        return checkSurfaceEnabled;
    }

    /// <summary>A view of the scene's has taken the check for itself, and doesn't know whether there was one before.</summary>
    void FollowCamera()
    {
        // Unequal means that both agree: free is true and locked false, or the other way round.
        // Only when they differ is there a change to follow.
        if (playerControllerManager?.getPlayerCameraManager() is not { } rig || rig.isCameraTypeFree() != lockedCameraActive) return;

        lockedCameraActive = !lockedCameraActive;
        if (!lockedCameraActive && checkSurfaceActiveAtStart) setCheckSurfaceActiveState(true);
    }

    void LookThrough(SceneObject surface)
    {
        var manager = setTransparentSurfacesManager;
        // A known surface may be on its way back to normal, and is turned round instead of being
        // entered twice.
        if (manager.listContainsSurface(surface)) manager.checkSurfaceToSetTransparentAgain(surface);
        else manager.addNewSurface(surface, useCustomShader ? customShader : null);
        if (!currentSurfaceGameObjectFoundList.Contains(surface)) currentSurfaceGameObjectFoundList.Add(surface);
        // Has to follow addNewSurface, as the manager gives numbers only to surfaces in its list.
        manager.addPlayerIDToSurface(playerID, surface);
    }

    void LeaveOthers()
    {
        var manager = setTransparentSurfacesManager;
        for (int i = 0; i < manager.surfaceInfoList.Count; i++)
        {
            var surface = manager.surfaceInfoList[i].surfaceGameObject;
            if (!currentSurfaceGameObjectFoundList.Contains(surface) || between.Exists(collider => collider.SceneObject == surface)) continue;

            currentSurfaceGameObjectFoundList.Remove(surface);
            manager.removePlayerIDToSurface(playerID, i);
            // Only marks the entry; the manager's OnFrame removes it when it has faded back, so i
            // stays valid here.
            if (manager.surfaceInfoList[i].playerIDs.Count == 0) manager.setSurfaceToRegular(i, true);
        }
    }

    void LetGo()
    {
        // The numbers go first, because the manager's own check brings back just the surfaces that
        // have none left.
        checkSurfacesToRemove();
        if (setTransparentSurfacesManager != null) setTransparentSurfacesManager.checkSurfacesToRemove();
        surfaceFound = false;
    }
}
