/*
 * Switches the character between free movement and movement along one line, and keeps points on
 * that line. enableOrDisable2_5ModeOnAI passes the mode to the controller, the navigation and the
 * camera; the variant with a pivot calls it and then replaces the line with a given one.
 * clampPositionTo2_5dMode uses the same axis setting. checkAIParent and TakeOverSceneView each do
 * their work once, guarded by a flag.
 */
namespace Qorvel;

/// <summary>Scenes seen from the side, in which everybody moves along one line.</summary>
public partial class findObjectivesSystem
{
    public bool activate2_5dModeOnStart;
    /// <summary>Follows the player's view in the first frame.</summary>
    public bool checkIf2_5ModeActiveOnSceneOnStart;
    /// <summary>
    /// Blocks the variant with pivot values; enableOrDisable2_5ModeOnAI itself does not ask for it.
    /// </summary>
    public bool ignoreEnableOrDisable2_5dMode;
    /// <summary>The line runs along X; else along Z.</summary>
    public bool moveInXAxisOn2_5dMode;
    public float lookAtTargetSpeedOn2_5dMode = 20;
    public float cameraVerticalRotationSpeedOn2_5dMode, cameraHorizontalRotationSpeedOn2_5dMode;
    public bool resetCameraRotationOnStart;
    public EventList eventOnEnable2_5dMode = new();
    public EventList eventOnDisable2_5dMode = new();

    [RunTime] public bool locked2_5dModeActive;

    bool sceneViewTakenOver, AIParentChecked;
    /// <summary>What holds the character together with its other parts. It stands where the character began.</summary>
    Transform AIParent;

    public bool isLocked2_5dModeActive() => locked2_5dModeActive;
    public void setMoveInXAxisOn2_5dModeState(bool state) => moveInXAxisOn2_5dMode = state;

    public void enableOrDisable2_5ModeOnAI(bool state)
    {
        // Stored even without a controller, although nothing else is switched then.
        locked2_5dModeActive = state;
        if (playerControllerManager is null) return;

        playerControllerManager.setLockedCameraState(state, false, true, false);
        playerControllerManager.set3dOr2_5dWorldType(!state);
        playerControllerManager.setMoveInXAxisOn2_5dState(moveInXAxisOn2_5dMode);
        // The line runs through the place where the character stands now, unless the caller sets
        // another afterwards.
        playerControllerManager.ownLine = AITransform.Position;
        AINavMeshManager.setLocked2_5dModeActiveState(state);
        AINavMeshManager.setMoveInXAxisOn2_5dModeState(moveInXAxisOn2_5dMode);

        var camera = playerControllerManager.getPlayerCameraManager();
        camera?.setMoveInXAxisOn2_5dState(moveInXAxisOn2_5dMode);
        if (state)
        {
            lookAtTargetSpeed = lookAtTargetSpeedOn2_5dMode;
            camera?.changeRotationSpeedValue(cameraVerticalRotationSpeedOn2_5dMode, cameraHorizontalRotationSpeedOn2_5dMode);
            eventOnEnable2_5dMode.Call();
            AINavMeshManager.setUseDynamicObstacleDetectionState(false);
        }
        else
        {
            // Relies on originalLookAtTargetSpeed holding the speed from before the mode was
            // switched on.
            lookAtTargetSpeed = originalLookAtTargetSpeed;
            camera?.setOriginalRotationSpeed();
            eventOnDisable2_5dMode.Call();
            AINavMeshManager.setOriginalUseDynamicObstacleDetection();
        }
        // Comes after both branches, so that the camera checks the speed just chosen.
        camera?.checkCurrentRotationSpeed();
    }

    public void enableOrDisable2_5ModeOnAIWithPivotPositionValues(bool state, Vector3 newPivotPosition, bool moveInXAxisOn2_5d)
    {
        if (ignoreEnableOrDisable2_5dMode || playerControllerManager is null) return;

        // Set before the switch, which reads this field to tell the others the axis.
        moveInXAxisOn2_5dMode = moveInXAxisOn2_5d;
        enableOrDisable2_5ModeOnAI(state);
        // Must follow the switch, which has just set ownLine to the character's own position and
        // would otherwise overwrite the pivot.
        playerControllerManager.ownLine = newPivotPosition;
        if (playerControllerManager.getPlayerCameraManager() is not { } camera) return;

        camera.useCustomOriginalLockedCameraPivotPositionTransform = false;
        camera.customOriginalLockedCameraPivotPosition = newPivotPosition;
    }

    /// <summary>The nearest point of the line along which everybody moves.</summary>
    public Vector3 clampPositionTo2_5dMode(Vector3 newPosition)
    {
        if (!locked2_5dModeActive || playerControllerManager is null) return newPosition;

        var pivot = playerControllerManager.getOriginalLockedCameraPivotPosition();
        // One coordinate is replaced and the height is kept. With the pivot at X 2 and Z 3, the
        // point (5, 1, 9) becomes (5, 1, 3) along X and (2, 1, 9) along Z.
        return moveInXAxisOn2_5dMode ? newPosition with { Z = pivot.Z } : newPosition with { X = pivot.X };
    }

    /// <summary>Levels what the character hangs on, once, and leaves the character as it stands.</summary>
    public void checkAIParent()
    {
        if (AIParentChecked || AIParent == null) return;

        // Set once a parent is known, so a call that comes before there is one does not use up the
        // single turn.
        AIParentChecked = true;
        var camera = playerControllerManager.playerCameraGameObject?.Transform;
        if (Quaternion.Angle(AIParent.Rotation, Quaternion.Identity) > 0)
        {
            // Character and camera are taken off first, because turning the parent would turn them
            // with it, and are hung back once it is level.
            AITransform.SetParent(null);
            camera?.SetParent(null);
            AIParent.Rotation = Quaternion.Identity;
            AITransform.SetParent(AIParent);
            camera?.SetParent(AIParent);
        }
        if (resetCameraRotationOnStart && camera != null) camera.Rotation = Quaternion.Identity;
        emptyTargetPositionTransform.Rotation = AITransform.Rotation;
    }

    void TakeOverSceneView()
    {
        if (sceneViewTakenOver) return;

        // Set even when the scene's view is not followed below, so the question is settled in the
        // first call. A character already locked to a line keeps its mode.
        sceneViewTakenOver = true;
        if (checkIf2_5ModeActiveOnSceneOnStart && !locked2_5dModeActive) Qorvel_Utils.checkAndSet2_5dModeOnAiIfCurrentViewInSceneActive(this);
    }
}
