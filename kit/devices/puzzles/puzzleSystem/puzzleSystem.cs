/*
 * Leads a puzzle from its first use to its solution. startOrStopPuzzle switches between use and
 * rest: it fetches the player's camera and input on the way in, and drops, resets and restores on
 * the way out. In between, OnFrame drives the dragging, the view and the search for strays. Each
 * placed piece has to be reported through increaseNumberObjectsPlaced, and the one that completes
 * the number calls solvePuzzle. From then on puzzleSolved keeps the pieces from being reset and
 * can keep the main collider off.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <summary>A puzzle that one looks at closely, and whose loose pieces one drags to their places.</summary>
public partial class puzzleSystem : Behaviour
{
    /// <summary>So many make it solved.</summary>
    public int numberObjectsToPlace;
    public EventList puzzleSolvedEvent = new();
    /// <summary>Once solved, nobody can use it any more.</summary>
    public bool disableObjectActionAfterResolve, disableObjectTriggerAfterResolve;
    /// <summary>Seconds in which one still sees what one has done.</summary>
    public float waitDelayToStopUsePuzzleAfterResolve;
    public bool useEventAfterResolveDelay;
    public EventList eventAfterResolveDelay = new();
    public bool usePuzzleSolvedSound;
    public Sound puzzleSolvedSound;
    public AudioElement puzzleSolvedAudioElement = new();

    /// <summary>The hints about its keys.</summary>
    public bool activateActionScreen = true;
    public string actionScreenName = "Use Puzzle System";
    /// <summary>Seen only by whoever uses it.</summary>
    public bool useMeshTextForClues;
    public SceneObject meshTextGameObject;

    public Collider mainCollider;
    public electronicDevice electronicDeviceManager;
    public deviceStringAction deviceStringActionManager;
    public SoundSource mainAudioSource;

    [RunTime] public bool usingPuzzle;
    [RunTime, Kept] public bool puzzleSolved;
    [RunTime, Kept] public int currentNumberObjectsPlaced;
    [RunTime] public SceneObject currentPlayer;
    [RunTime] public puzzleSystemPlayerManagement puzzleSystemPlayerManager;

    usingDevicesSystem finder;
    playerInputManager playerInput;
    Camera mainCamera;

    protected override void OnStart()
    {
        if (mainCollider == null) mainCollider = Get<Collider>();
        if (electronicDeviceManager == null) electronicDeviceManager = Get<electronicDevice>();
        if (deviceStringActionManager == null) deviceStringActionManager = Get<deviceStringAction>();
        if (mainAudioSource == null) mainAudioSource = Get<SoundSource>();
        if (mainAudioSource != null) puzzleSolvedAudioElement.audioSource = mainAudioSource;
        if (puzzleSolvedSound != null) puzzleSolvedAudioElement.clip = puzzleSolvedSound;
        // Poses are stored here, before anyone can drag a piece, and also for a puzzle that is
        // already solved.
        RememberPieces();
        RememberView();
        if (!puzzleSolved) return;

        if (disableObjectActionAfterResolve && deviceStringActionManager != null) deviceStringActionManager.showIcon = false;
        // This asks for the collider to be on, but the method keeps it off if a solved puzzle is
        // to lose its trigger.
        setMainColliderTriggerEnabledState(true);
    }

    protected override void OnFrame()
    {
        // Without a camera no finger can be aimed, so nothing runs. A player without an input
        // manager counts as not paused.
        if (!usingPuzzle || mainCamera == null || playerInput is { } input && input.isGameManagerPaused()) return;

        // The fingers come first: dropping a piece clears rotatingObject, and LookAround can then
        // turn the view on the same frame.
        FollowFingers();
        LookAround();
        BringBackStrays();
    }

    public void startOrStopPuzzle()
    {
        usingPuzzle = !usingPuzzle;
        // The player must be known before the calls below, which go to his components. Leaving
        // does not clear him, so the same calls still reach the one who leaves.
        if (usingPuzzle) setCurrentPlayer(electronicDeviceManager?.getCurrentPlayer());
        else
        {
            if (currentGrabbedObject != null) dropObject();
            // A solved puzzle keeps its pieces where they are.
            if (resetObjectsWhenStopUse && !puzzleSolved) resetObjects();
            ResetView();
        }

        puzzleSystemPlayerManager?.setUsingPuzzleState(usingPuzzle);
        if (activateActionScreen) playerInput?.enableOrDisableActionScreen(actionScreenName, usingPuzzle);
        if (useMeshTextForClues && meshTextGameObject != null) meshTextGameObject.Active = usingPuzzle;
        setMainColliderTriggerEnabledState(!usingPuzzle);
    }

    public void setCurrentPlayer(SceneObject player)
    {
        currentPlayer = player;
        // If the player or his components are missing, all that is read from them becomes null,
        // and values of the last player do not linger.
        var hub = player?.Get<playerComponentsManager>();
        finder = hub?.mainUsingDevicesSystem;
        playerInput = hub?.mainPlayerInputManager;
        puzzleSystemPlayerManager = hub?.mainPuzzleSystemPlayerManagement;
        mainCamera = hub?.mainPlayerCamera?.getMainCamera();
        puzzleSystemPlayerManager?.setcurrentPuzzleSystem(this);
    }

    public void setMainColliderTriggerEnabledState(bool state)
    {
        // The rule for solved puzzles stands above the request: with
        // disableObjectTriggerAfterResolve set, even true leaves the collider off.
        if (mainCollider != null) mainCollider.Enabled = state && !(puzzleSolved && disableObjectTriggerAfterResolve);
    }

    /// <summary>One more piece is in its place.</summary>
    public void increaseNumberObjectsPlaced()
    {
        currentNumberObjectsPlaced++;
        // Tested for equality, so with 3 wanted the third report solves the puzzle and a fourth
        // does not solve it again.
        if (currentNumberObjectsPlaced == numberObjectsToPlace) solvePuzzle();
    }

    public void resetNumberObjectsPlaced() => currentNumberObjectsPlaced = 0;

    public void solvePuzzle()
    {
        // Listeners are called while puzzleSolved is still false.
        if (puzzleSolvedEvent.HasBoundCalls) puzzleSolvedEvent.Call();
        puzzleSolved = true;
        if (disableObjectActionAfterResolve)
        {
            if (deviceStringActionManager != null) deviceStringActionManager.showIcon = false;
            // The player's list of devices must lose this one as well, not just the icon.
            finder?.removeDeviceFromList(SceneObject);
            StartRoutine(StopUse());
        }
        if (disableObjectTriggerAfterResolve) setMainColliderTriggerEnabledState(false);
        if (!usePuzzleSolvedSound) return;

        Qorvel_Utils.checkAudioSourcePitch(mainAudioSource);
        AudioPlayer.PlayOneShot(puzzleSolvedAudioElement, SceneObject);
    }

    IEnumerator<Wait> StopUse()
    {
        yield return Wait.Seconds(waitDelayToStopUsePuzzleAfterResolve);
        if (useEventAfterResolveDelay) eventAfterResolveDelay.Call();
        // The player may have left during the wait, so the device is switched off only if the
        // puzzle is still in use. The event above is called either way.
        if (usingPuzzle) electronicDeviceManager?.setDeviceState(false);
    }
}
