/*
 * Takes control, HUD, cursor, camera and pace from a player and gives them back in one switch,
 * pauseOrPlayPlayerComponents. getCurrentPlayer first collects his components, and SetPlayer
 * applies either direction to them. A pause ends by a direct call, by ResumeLater after a delay,
 * by Return when the camera is home, or through OnFrame and OnDisable when it can't go on, and all
 * but the direct call pass through End. What he was doing is noted at the pause, so that the
 * resume undoes the same things.
 */
namespace Qorvel;

/// <summary>Has a player stand still for something that is shown to him, until told, for a while, or until his camera is home again.</summary>
public class pauseOrResumePlayerControllerAndCameraSystem : Behaviour
{
    /// <summary>The scene's player, when nobody has named one.</summary>
    public bool searchPlayerOnSceneIfNotAssigned = true;
    /// <summary>
    /// Read only in OnStart; otherwise the player has to come through getCurrentPlayer or the
    /// search.
    /// </summary>
    public bool assignPlayerManually;
    public SceneObject currentPlayer;

    public bool unlockCursor, enableGamepadCursor;
    public bool resumePlayerAfterDelay;
    /// <summary>Seconds.</summary>
    public float delayToResumePlayer;
    /// <summary>Others than himself look at him meanwhile.</summary>
    public bool activatePlayerMeshModel = true;
    public bool pauseEscapeMenu;
    public bool setCustomTimeScale;
    public float customTimeScale;
    public bool ignoreChangeFixedDeltaTime;
    public bool pauseAIWhenOpenMenu;
    public int pauseCharacterPriority = 1;

    /// <summary>His camera hangs elsewhere meanwhile.</summary>
    public bool cameraIsMoved;
    /// <summary>Metres a second on its way home.</summary>
    public float resetCameraPositionSpeed;
    /// <summary>Where he looks afterwards.</summary>
    public bool setCameraDirectionAtEnd;
    /// <summary>
    /// The first is taken over as a world rotation, the second as a local one, and either may be
    /// missing.
    /// </summary>
    public Transform cameraDirection, pivotDirection;
    /// <summary>Else it hangs on nothing.</summary>
    public bool setNewCameraParent;
    public Transform newCameraParent;

    /// <summary>
    /// disableSecondaryPlayerHUD counts only while disableAllPlayerHUD is off, because the whole
    /// HUD includes the choice.
    /// </summary>
    public bool disableSecondaryPlayerHUD, disableAllPlayerHUD = true, disableTouchControls = true, disableDynamiUIElements;
    public bool useEventOnPause;
    public EventList eventOnPause = new();
    /// <summary>Receives his camera.</summary>
    public EventList<SceneObject> eventToSendCamera = new();
    public bool useEventOnResume;
    public EventList eventOnResume = new();

    [RunTime] public bool playerComponentsPaused;
    [RunTime] public SceneObject playerCameraGameObject;

    playerComponentsManager character;
    playerController controller;
    playerCamera rig;
    menuPause pause;
    /// <summary>
    /// Taken at the pause and not refreshed until the next one. Reading the live values at the
    /// resume could undo a branch that was never done, for instance when he has left the vehicle in
    /// between.
    /// </summary>
    bool playerIsDriving, usingDevicePreviously, headScaleChanged;
    /// <summary>
    /// Exists only from a pause with cameraIsMoved until the resume.
    /// </summary>
    CameraLoan loan;
    Routine resetCameraPositionCoroutine, resumePlayerCoroutine;

    Transform Eye => rig?.getMainCamera()?.Transform;

    protected override void OnStart()
    {
        if (assignPlayerManually) getCurrentPlayer(currentPlayer);
    }

    /// <summary>
    /// Ends the pause when he is dead, gone or inactive, has got into or out of a vehicle, or when
    /// the loan of his camera no longer holds. Having no loan at all is no reason to end.
    /// </summary>
    protected override void OnFrame()
    {
        // nobody stays paused for a scene that he isn't in any more
        if (playerComponentsPaused && (controller is not { isDead: false, SceneObject.ActiveInScene: true } || controller.driving != playerIsDriving
            || loan is { Holds: false })) End();
    }

    protected override void OnDisable()
    {
        if (playerComponentsPaused) End();
    }

    public void getCurrentPlayer(SceneObject player)
    {
        // The resume has to reach the same player as the pause, so nobody else can be put in his
        // place meanwhile.
        if (playerComponentsPaused) return;

        currentPlayer = player;
        if (player?.Get<playerComponentsManager>() is not { } hub) return;

        character = hub;
        controller = hub.mainPlayerController;
        rig = hub.mainPlayerCamera;
        pause = hub.mainPauseManager;
        playerCameraGameObject = rig?.SceneObject;
    }

    public void findPlayerOnScene()
    {
        if (searchPlayerOnSceneIfNotAssigned) getCurrentPlayer(Qorvel_Utils.findMainPlayerOnScene());
    }

    /// <summary>
    /// Looks for a player only if none is known and nothing is paused. Asking for the state that is
    /// already there changes nothing, which also keeps a second pause from noting his state anew
    /// and lending the camera twice.
    /// </summary>
    public void pauseOrPlayPlayerComponents(bool state)
    {
        if (character == null && !playerComponentsPaused) findPlayerOnScene();
        if (character is null)
        {
            Log.Warning("WARNING: no player controller has been assigned to the mission. Make sure to use a trigger to activate the mission or assign the "
                + "player manually");
            return;
        }
        if (state == playerComponentsPaused)
        {
            string done = state ? "paused" : "resumed";
            Log.Info($"Trying to {(state ? "pause" : "resume")} the player when it is already {done}, avoiding function call to keep the player in same state");
            return;
        }

        // Set before the events are called, so a listener that asks for the same state again is
        // turned away above.
        playerComponentsPaused = state;
        if (state) (playerIsDriving, usingDevicePreviously) = (controller.driving, controller.usingDevice);
        // Even if there is no player left to set, the steps below still return the camera, the
        // pace and the AI.
        if (character != null) SetPlayer(state);

        // An old timer must not end a newer pause. With a delay of 5 seconds, a resume by hand
        // after 2 and a new pause after 3, the first timer would otherwise end the second pause at
        // 5.
        StopRoutine(ref resumePlayerCoroutine);
        if (state)
        {
            if (useEventOnPause)
            {
                // Sent before the loan begins, so listeners get the camera while it still hangs
                // where it did; without a camera they get null.
                eventToSendCamera.Call(Eye?.SceneObject);
                eventOnPause.Call();
            }
            if (cameraIsMoved && Eye is { } eye)
            {
                loan = new(eye, rig);
                loan.Hang(setNewCameraParent ? newCameraParent : null);
            }
            if (resumePlayerAfterDelay) resumePlayerAfterTimeDelay();
        }
        else
        {
            // The way home is stopped before the camera is given back, or it would go on moving
            // it. The event comes after that, when the camera is already returned, but before the
            // pace and the AI are.
            StopRoutine(ref resetCameraPositionCoroutine);
            loan?.GiveBack();
            loan = null;
            if (useEventOnResume) eventOnResume.Call();
        }
        if (setCustomTimeScale) setTimeScale(state ? customTimeScale : 1);
        if (pauseAIWhenOpenMenu) Qorvel_Utils.pauseOrResumeAIOnScene(state, pauseCharacterPriority);
    }

    public void resumePlayerAfterTimeDelay() => StartRoutine(ref resumePlayerCoroutine, ResumeLater());
    public void stopResumePlayerAfterTimeDelay() => StopRoutine(ref resumePlayerCoroutine);

    public void setTimeScale(float newValue) => Time.SetPace(this, newValue, ignoreChangeFixedDeltaTime);

    /// <summary>The camera goes home, and then he may go on.</summary>
    public void resetCameraPosition()
    {
        // With a camera that was not moved this does nothing at all, and so doesn't resume the
        // player either.
        if (!cameraIsMoved) return;

        setCameraDirection();
        StartRoutine(ref resetCameraPositionCoroutine, Return());
    }

    public void resetCameraPositionIfCharacterPaused()
    {
        if (playerComponentsPaused) resetCameraPosition();
    }

    /// <summary>
    /// Gives the camera back at once: the resume in End returns the loan without a way home.
    /// </summary>
    public void resetCameraPositionIfCharacterPausedWithoutTransition()
    {
        if (!playerComponentsPaused || !cameraIsMoved) return;

        setCameraDirection();
        End();
    }

    public void setCameraDirection()
    {
        if (!setCameraDirectionAtEnd || rig == null) return;

        if (cameraDirection != null) rig.playerCameraTransform.Rotation = cameraDirection.Rotation;
        var pivot = rig.getPivotCameraTransform();
        if (pivotDirection != null) pivot.LocalRotation = pivotDirection.LocalRotation;
        // The rig keeps its look angle apart from the pivot, so it is told the new pitch;
        // otherwise the two would disagree.
        rig.setLookAngleValue(new(0, Maths.AngleBetween(0, pivot.LocalAngles.X)));
    }

    /// <summary>Shows him to whoever looks on; those who look out of his eyes see no more of him than before.</summary>
    public void checkCharacterMesh(bool state)
    {
        // With the third-person camera the first switch below has no effect; the second concerns
        // only someone who was at a device when the pause began and has no full body awareness.
        if (!activatePlayerMeshModel || rig is null || controller is null) return;

        if (rig.isFirstPersonActive()) controller.setCharacterMeshGameObjectState(state);
        if (usingDevicePreviously && !controller.isFullBodyAwarenessActive()) controller.getGravityCenter()?.SceneObject.Active = state;
    }

    /// <summary>
    /// Can be called at any time, as it does nothing when no pause is on.
    /// </summary>
    void End()
    {
        if (playerComponentsPaused) pauseOrPlayPlayerComponents(false);
    }

    IEnumerator<Wait> ResumeLater()
    {
        // time that stands still would never bring him back
        yield return setCustomTimeScale && customTimeScale == 0 ? Wait.RealSeconds(delayToResumePlayer) : Wait.Seconds(delayToResumePlayer);
        End();
    }

    IEnumerator<Wait> Return()
    {
        if (loan is not null)
        {
            // Distance over speed gives the seconds: 6 metres at 3 metres a second take 2. A speed
            // of 0 or less gives 0 seconds instead of a division by zero. While the pace is 0 the
            // way runs on real time.
            var way = loan.BringBack(resetCameraPositionSpeed > 0 ? loan.Distance / resetCameraPositionSpeed : 0, setCustomTimeScale && customTimeScale == 0);
            while (way.MoveNext()) yield return way.Current;
        }
        End();
    }

    /// <summary>
    /// Does and undoes with the same conditions, so the options have to stay the same between pause
    /// and resume.
    /// </summary>
    void SetPlayer(bool paused)
    {
        var keys = character.mainPlayerInputManager;
        if (keys != null) keys.avoidInputActive = keys.inputPausedForExternalComponents = paused;
        if (playerIsDriving) ShowHead(paused);
        else
        {
            // Whoever was at a device already is not held here, and so nothing is given back for
            // him later.
            if (!usingDevicePreviously) HoldCharacter(paused);
            checkCharacterMesh(paused);
        }
        // Cursor, HUD, touch controls and escape menu all go through this manager; without one,
        // only the character himself is paused.
        if (pause == null) return;

        if (unlockCursor)
        {
            pause.showOrHideCursor(paused, this);
            pause.usingSubMenuState(paused);
            if (enableGamepadCursor) pause.showOrHideMouseCursorController(paused);
        }
        if (playerIsDriving)
        {
            if (disableAllPlayerHUD) pause.enableOrDisableVehicleHUD(!paused);
        }
        else if (!usingDevicePreviously)
        {
            if (disableAllPlayerHUD) pause.enableOrDisablePlayerHUD(!paused);
            else if (disableSecondaryPlayerHUD) pause.enableOrDisableSecondaryPlayerHUD(!paused);
        }
        // For a player without a device these elements go in any case. The option decides only for
        // one who was at a device.
        if (disableDynamiUIElements || !usingDevicePreviously) pause.enableOrDisableDynamicElementsOnScreen(!paused);
        if (disableTouchControls && !usingDevicePreviously && pause.isUsingTouchControls()) pause.enableOrDisableTouchControlsExternally(!paused);
        if (pauseEscapeMenu) pause.pauseGameInputPaused = paused;
    }

    /// <summary>A driver who looks out of the windscreen has none.</summary>
    void ShowHead(bool paused)
    {
        // Noted only at the pause, so the head is shrunk again at the resume just if it was shrunk
        // before.
        if (paused) headScaleChanged = controller.isHeadScaleChanged();
        if (headScaleChanged) controller.changeHeadScale(!paused);
    }

    void HoldCharacter(bool paused)
    {
        // The claims are held in the name of this component, and the same name gives them back.
        if (paused) controller.Take(this, Claim.Movement | Claim.Attention | Claim.View);
        else controller.GiveBack(this);
        if (character.mainHeadTrack is { } gaze) gaze.useSmoothHeadTrackDisable = paused;
        controller.headTrackCanBeUsed = !paused;
        if (character.mainHeadBob is { } bob)
        {
            // Running movements are stopped before new ones are forbidden.
            if (paused) bob.stopAllHeadbobMovements();
            bob.headBobCanBeUsed = !paused;
        }
        // Only on the way into the pause; the resume doesn't bring back states that were ended
        // here.
        if (paused) character.mainPlayerStatesManager?.checkPlayerStates(false, true, false, true, false, false, true, true);
    }
}
