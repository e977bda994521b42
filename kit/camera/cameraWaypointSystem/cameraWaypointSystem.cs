namespace Qorvel;

/// <summary>Leads a character's camera past places of the scene, and home again.</summary>
/// <remarks>Whoever dies, gets into a car or leaves the scene meanwhile has his camera back at once.</remarks>
public partial class cameraWaypointSystem : Behaviour
{
    public bool cameraWaypointEnabled = true;
    /// <summary>What is moved.</summary>
    public Transform currentCameraTransform;
    /// <summary>In the order in which it goes there.</summary>
    public List<cameraWaypointInfo> waypointList = [];
    /// <summary>Seconds before it sets out for each.</summary>
    public float waitTimeBetweenPoints;
    /// <summary>Metres a second; on a curve, the time it takes is multiplied by it. Without any it is there at once.</summary>
    public float movementSpeed;
    /// <summary>Shares of a turn a second.</summary>
    public float rotationSpeed;
    public bool useEventOnEnd;
    public EventList eventOnEnd = new();

    /// <summary>The character of the scene's player, when nobody has named one.</summary>
    public bool searchPlayerOnSceneIfNotAssigned = true;
    public bool resetCameraPositionOnEnd;
    /// <summary>Metres a second.</summary>
    public float resetCameraPositionSpeed = 5;
    /// <summary>The character's own view rests meanwhile.</summary>
    public bool pausePlayerCameraEnabled;
    /// <summary>Moves what the camera hangs on, and so leaves it what steps and shakes do to it.</summary>
    public bool useMainCameraTransform;
    public bool setThisTransformAsCameraParent;
    /// <summary>Nothing happens to those who look in one of these ways.</summary>
    public bool ignoreWaypointOnFreeCamera, ignoreWaypointOnLockedCamera, ignoreWaypointOnFBA;
    /// <summary>What somebody does who doesn't want to see it to its end.</summary>
    public bool useEventToStopCutScene;
    public EventList eventToStopCutscene = new();

    [RunTime] public bool waypointInProcess;
    [RunTime] public bool customTransformToLookActive;
    [RunTime] public Transform customTransformToLook;
    [RunTime] public playerCamera currentPlayerCamera;
    [RunTime] public SceneObject playerCameraGameObject;
    [RunTime] public int currentWaypointIndex;

    CameraLoan loan;
    /// <summary>Whose it is; somebody else may have been named meanwhile.</summary>
    playerCamera lender;
    Routine movement, resetCameraPositionCoroutine;

    protected override void OnFrame()
    {
        if (loan is { Holds: false }) LetGo();
    }

    protected override void OnDisable() => LetGo();

    public void setCurrentPlayer(SceneObject newPlayer)
    {
        if (newPlayer?.Get<playerComponentsManager>()?.mainPlayerCamera is not { } rig) return;

        (currentPlayerCamera, playerCameraGameObject) = (rig, rig.SceneObject);
        var moved = !useMainCameraTransform ? rig.getMainCamera()?.Transform : rig.isCameraTypeFree() ? rig.mainCameraTransform : rig.lockedCameraPosition;
        setCurrentCameraTransform(moved?.SceneObject);
    }

    public void findPlayerOnScene()
    {
        if (searchPlayerOnSceneIfNotAssigned) setCurrentPlayer(Qorvel_Utils.findMainPlayerOnScene());
    }

    public void setCurrentCameraTransform(SceneObject cameraGameObject)
    {
        if (cameraGameObject != null) currentCameraTransform = cameraGameObject.Transform;
    }

    public void setCameraWaypointEnabledState(bool state) => cameraWaypointEnabled = state;
    public void setCustomGameObjectToLook(SceneObject newGameObject) => setCustomTransformToLook(newGameObject?.Transform);

    public void setCustomTransformToLook(Transform newTransform)
    {
        customTransformToLook = newTransform;
        customTransformToLookActive = newTransform != null;
    }

    /// <summary>Begins, or stops where it is; the camera then waits for <see cref="resetCameraPosition"/>.</summary>
    public void checkMovementCoroutine(bool state)
    {
        if (!cameraWaypointEnabled || state && ignoreWaypointOnCurrentViewResult()) return;

        stopMoveThroughWayPointsCoroutine();
        if (!state) return;

        if (currentCameraTransform == null)
        {
            findPlayerOnScene();
            if (ignoreWaypointOnCurrentViewResult()) return;
        }
        if (currentCameraTransform == null)
        {
            Log.Warning("WARNING: no current camera transform has been assigned on the camera waypoint system. Make sure to use a trigger to activate "
                + "the element or assign the player manually");
            return;
        }
        if (!waypointList.Exists(static point => point.waypointTransform != null)) return;

        StopRoutine(ref resetCameraPositionCoroutine);
        if (loan?.Eye != currentCameraTransform) LetGo();
        if (loan is null) (loan, lender) = (new(currentCameraTransform, currentPlayerCamera), currentPlayerCamera);
        if (pausePlayerCameraEnabled) lender?.pauseOrPlayCamera(false, this);
        if (setThisTransformAsCameraParent) loan.Hang(Transform);
        waypointInProcess = true;
        StartRoutine(ref movement, useBezierCurve ? AlongCurve() : Straight());
    }

    public void stopMoveThroughWayPointsCoroutine()
    {
        StopRoutine(ref movement);
        waypointInProcess = false;
    }

    public void stopWaypointsIfInProcess()
    {
        if (waypointInProcess) stopMoveThroughWayPointsCoroutine();
    }

    public void stopWaypointsAndResetCameraPosition()
    {
        if (!waypointInProcess) return;

        stopMoveThroughWayPointsCoroutine();
        if (resetCameraPositionOnEnd) resetCameraPosition();
    }

    /// <summary>Somebody doesn't want to see the rest.</summary>
    public void checkEventToStopCutscene()
    {
        if (waypointInProcess && useEventToStopCutScene) eventToStopCutscene.Call();
    }

    public bool ignoreWaypointOnCurrentViewResult() => currentPlayerCamera is { } rig && (ignoreWaypointOnFreeCamera && rig.isCameraTypeFree()
        || ignoreWaypointOnLockedCamera && !rig.isCameraTypeFree() || ignoreWaypointOnFBA && rig.fullBodyAwarenessActive);

    /// <summary>Brings the camera home.</summary>
    public void resetCameraPosition()
    {
        if (loan is null) return;

        setCameraDirection();
        StartRoutine(ref resetCameraPositionCoroutine, Return());
    }

    /// <summary>The character looks the way that this object does.</summary>
    public void setCameraDirection()
    {
        if ((loan is null ? currentPlayerCamera : lender) is not { driving: false } rig || !rig.isCameraTypeFree()) return;

        var ahead = Transform.Forward.OnPlane(rig.playerCameraTransform.Up);
        if (ahead.LengthSquared() > 1e-6f) rig.playerCameraTransform.Rotation = Quaternion.Look(ahead, rig.playerCameraTransform.Up);
        rig.setLookAngleValue(new(0, Maths.AngleBetween(0, rig.getPivotCameraTransform().LocalAngles.X)));
    }

    IEnumerator<Wait> Return()
    {
        var way = loan.BringBack(resetCameraPositionSpeed > 0 ? loan.Distance / resetCameraPositionSpeed : 0);
        while (way.MoveNext()) yield return way.Current;
        LetGo();
    }

    /// <summary>Gives everything back at once.</summary>
    void LetGo()
    {
        stopMoveThroughWayPointsCoroutine();
        StopRoutine(ref resetCameraPositionCoroutine);
        loan?.GiveBack();
        if (lender != null) lender.pauseOrPlayCamera(true, this);
        (loan, lender) = (null, null);
    }

    public class cameraWaypointInfo
    {
        public string Name;
        public Transform waypointTransform;
        /// <summary>Looks there while it goes there.</summary>
        public bool rotateCameraToNextWaypoint;
        public bool usePointToLook;
        public Transform pointToLook;
        /// <summary>Else it cuts there.</summary>
        public bool smoothTransitionToNextPoint = true;
        public bool useCustomMovementSpeed;
        public float movementSpeed;
        public bool useCustomRotationSpeed;
        public float rotationSpeed;
        /// <summary>It isn't there before it looks there.</summary>
        public bool checkRotationIsReached;
        /// <summary>Seconds after a cut.</summary>
        public float timeOnFixedPosition;
        public bool useCustomWaitTimeBetweenPoint;
        public float waitTimeBetweenPoints;
        public bool useEventOnPointReached;
        public EventList eventOnPointReached = new();
    }
}
