/*
 * Moves players from the free camera to fixed views, at the start of the scene or when a camera
 * position is handed in. OnStart first has Remember note how each view's parts stand, then waits
 * one frame before it deals out the starting views. A view is given in two steps that share state:
 * getPlayerGameObject chooses the player and his rig, and setCameraTransform then looks for the
 * camera position in the list and has Give switch that rig. Calling the second without the first
 * acts on whoever was chosen last.
 */
namespace Qorvel;

/// <summary>The views that a scene has instead of the free camera, and who gets which.</summary>
public partial class lockedCameraSystem : Behaviour
{
    public List<cameraElement> lockedCameraList = [];

    [RunTime] public playerCamera playerCameraManager;
    [RunTime] public SceneObject currentPlayer;

    protected override void OnStart()
    {
        foreach (var zone in lockedCameraList)
            foreach (var view in zone.cameraTransformList) Remember(zone, view);
        StartRoutine(Steps());

        // the players have to be there first
        IEnumerator<Wait> Steps()
        {
            yield return Wait.Frame;
            checkStartGameWithView();
        }
    }

    public void checkStartGameWithView()
    {
        // The two switches are independent: a view may be given to players, be told to the AI, or
        // both.
        foreach (var view in AllViews)
        {
            if (view.startGameWithThisView) StartWith(view);
            if (view.setAIToStartOn2_5DView) TellAI(view);
        }
    }

    /// <summary>A character, or the vehicle that somebody drives; nobody else has a view.</summary>
    public void getPlayerGameObject(SceneObject objectToCheck)
    {
        // Null leaves the last player chosen, while an object for which no hub is found clears
        // both fields, so that setCameraTransform then does nothing.
        if (objectToCheck == null) return;

        var hub = Qorvel_Utils.WhoMoves(objectToCheck);
        (currentPlayer, playerCameraManager) = (hub?.SceneObject, hub?.mainPlayerCamera);
    }

    public void findPlayerOnScene() => getPlayerGameObject(Qorvel_Utils.findMainPlayerOnScene());

    /// <summary>Gives whoever came last the view to which this camera position belongs.</summary>
    public void setCameraTransform(SceneObject cameraTransform)
    {
        // A rig that already hangs on this position is left alone, so entering the same view twice
        // doesn't start it again.
        if (cameraTransform == null || playerCameraManager is not { } rig || rig == null || cameraTransform.Transform == rig.lockedCameraPosition) return;

        foreach (var zone in lockedCameraList)
            foreach (var view in zone.cameraTransformList)
            {
                zone.isCurrentCameraTransform = view.cameraPosition == cameraTransform.Transform;
                if (zone.isCurrentCameraTransform) Give(zone, view, rig);
            }
    }

    static void Give(cameraElement zone, cameraAxis view, playerCamera rig)
    {
        rig.setCameraToFreeOrLocked(zone.setCameraToFree ? playerCamera.typeOfCamera.free : playerCamera.typeOfCamera.locked, view);
        // Limits go only with a locked view, since a zone that frees the camera has no use for
        // them.
        if (!zone.setCameraToFree && view.useCameraLimitSystem)
            view.mainCamera2_5dZoneLimitSystem?.setCameraLimitOnPlayer(rig.playerControllerManager.SceneObject);
    }

    void StartWith(cameraAxis view)
    {
        // The flag is lowered only for the calls below and put back at the end. With
        // smoothCameraTransition true and smoothTransitionAtStart false, players get the view with
        // false, and later changes find true again.
        view.previoslyUseSmoohtTransitionState = view.smoothCameraTransition;
        view.smoothCameraTransition &= view.smoothTransitionAtStart;
        foreach (var player in view.useMultiplePlayers ? view.playerForViewList : [view.playerForView])
        {
            if (player == null) continue;

            // The choice has to come first, because setCameraTransform works on the rig that it
            // leaves behind. After the loop the last player of the list stays chosen.
            getPlayerGameObject(player);
            setCameraTransform(view.cameraPosition?.SceneObject);
        }
        view.smoothCameraTransition = view.previoslyUseSmoohtTransitionState;
    }

    static void TellAI(cameraAxis view)
    {
        // The pivot position used for the whole scene is the one that Remember noted, so this must
        // not run before OnStart has gone through the views.
        if (view.setViewOnAllAIOnScene)
            foreach (var mind in Scenes.FindAll<findObjectivesSystem>())
                mind.enableOrDisable2_5ModeOnAIWithPivotPositionValues(true, view.originalLockedCameraPivotPosition, view.moveInXAxisOn2_5d);
        else
            foreach (var character in view.AIForViewList)
                character?.GetBelow<findObjectivesSystem>()?.enableOrDisable2_5ModeOnAIWithPivotPositionValues(true, view.cameraPosition.Position,
                    view.moveInXAxisOn2_5d);
    }

    static void Remember(cameraElement zone, cameraAxis view)
    {
        string problem = $"{zone.name} {view.name} not found, check the locked camerasystem inspector";
        // A missing part is only reported. The values that depend on it stay as they were, and the
        // other views are still noted.
        if (view.axis == null) Log.Warning("WARNING: camera axis on " + problem);
        else (view.originalPivotRotationY, view.originalCameraAxisLocalPosition) = (view.axis.LocalAngles.Y, view.axis.LocalPosition);

        if (view.cameraPosition == null) Log.Warning("WARNING: camera position on " + problem);
        else
        {
            (view.originalCameraRotationX, view.originalCameraLocalPosition) = (view.cameraPosition.LocalAngles.X, view.cameraPosition.LocalPosition);
            // This direction is kept in the space of the axis, so it takes both parts to work it
            // out.
            if (view.axis != null) view.originalCameraForward = view.axis.ToLocalDirection(view.cameraPosition.Forward);
        }
        if (view.lockedCameraPivot != null) view.originalLockedCameraPivotPosition = view.lockedCameraPivot.Position;
    }

    /// <summary>Some views that belong together.</summary>
    public class cameraElement
    {
        public string name;
        /// <summary>Holds what belongs to its views.</summary>
        public Transform parentList;
        public List<cameraAxis> cameraTransformList = [];
        [RunTime] public bool isCurrentCameraTransform;
        /// <summary>Whoever enters gets his free camera back instead.</summary>
        public bool setCameraToFree;
    }
}
