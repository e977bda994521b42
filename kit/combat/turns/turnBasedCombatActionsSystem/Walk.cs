/*
 * Moves a fighter to his place and back, either at once or as a walk over several frames, and
 * drives his running through the player controller. Placing and walking both end in Place, which
 * blends the local pose of the fighter, and on request of the camera, towards the goal. One walk
 * runs at a time: a new placing, a new walk and disabling go through stopMovement first.
 * setCurrentCombatPositionAndRotationValues has to come before
 * resetToCurrrentCombatPositionAndRotation, which goes wherever those values point.
 */
namespace Qorvel;

/// <summary>The way to his place in the fight, and back to it after each turn.</summary>
public partial class turnBasedCombatActionsSystem
{
    /// <summary>Seconds beyond the planned ones, after which the walk counts as done, and for which it waits for somebody who staggers or gets up.</summary>
    const float Patience = .4f, GettingUp = 3;

    public Transform mainTransform, playerCameraTrnsform;
    /// <summary>Metres a second.</summary>
    public float movementSpeed = 10;

    [RunTime] public bool adjustingCharacterPositionInProcess;
    /// <summary>His place, seen from the middle of the fight.</summary>
    [RunTime] public Vector3 currentCombatPosition, currentCombatRotation;

    Routine movementCoroutine;

    protected override void OnCreate() => mainTransform ??= Transform;

    protected override void OnStart()
    {
        if (playerCameraTrnsform == null) playerCameraTrnsform = Get<playerComponentsManager>()?.mainPlayerCamera?.Transform;
    }

    protected override void OnDisable() => stopMovement();

    public bool isAdjustingCharacterPositionInProcess() => adjustingCharacterPositionInProcess;
    public void setCurrentCombatPositionAndRotationValues(Vector3 newPosition, Vector3 newRotation) =>
        (currentCombatPosition, currentCombatRotation) = (newPosition, newRotation);

    public void setCharacterPositionAtonce(Vector3 newPosition, Vector3 newRotation, bool adjustPlayerCameraTransform)
    {
        stopMovement();
        Place(newPosition, Quaternion.Euler(newRotation), 1, adjustPlayerCameraTransform);
    }

    public void activateCharacterMovement(Vector3 newPosition, Vector3 newRotation, bool adjustPlayerCameraTransform)
    {
        stopMovement();
        StartRoutine(ref movementCoroutine, Walk(newPosition, Quaternion.Euler(newRotation), adjustPlayerCameraTransform));
    }

    public void resetToCurrrentCombatPositionAndRotation(bool setPositionAtOnce)
    {
        if (setPositionAtOnce) setCharacterPositionAtonce(currentCombatPosition, currentCombatRotation, true);
        else activateCharacterMovement(currentCombatPosition, currentCombatRotation, true);
    }

    /// <summary>Runs that way on his own legs until he is told otherwise; zero has him stand. For whoever runs up to his opponent.</summary>
    public void Run(Vector3 way)
    {
        if (Get<playerComponentsManager>()?.mainPlayerController is not { } who) return;

        bool runs = way != Vector3.Zero;
        // These switches are thrown only when he starts or stops, while the direction further down
        // goes to the controller on each call, zero included.
        if (runs != isRunning)
        {
            isRunning = runs;
            mainTurnBasedCombatSystem?.mainTurnBasedCombatUISystem?.LetRun(who, runs);
            if (!who.usedByAI) who.setPlayerNavMeshEnabledState(runs);
            if (runs) who.activateRun();
            else who.stopRun();
        }
        legs.moveInput = way;
        who.Move(legs);
    }

    readonly AINavMeshMoveInfo legs = new();
    bool isRunning;

    public void stopMovement()
    {
        StopRoutine(ref movementCoroutine);
        // A stopped routine does not get to its own last line, so the flag has to be cleared here
        // too.
        adjustingCharacterPositionInProcess = false;
    }

    /// <summary>Whoever covers himself stands firmly.</summary>
    bool IsUnsteady => Get<playerController>() is { actionActive: true, isDead: false } && Get<health>()?.isBlockDamageActiveState() != true;

    IEnumerator<Wait> Walk(Vector3 position, Quaternion rotation, bool withCamera)
    {
        adjustingCharacterPositionInProcess = true;
        // Waits at most three seconds, and not at all for the dead or for one without a
        // controller.
        for (float up = Time.Now + GettingUp; Time.Now < up && IsUnsteady;) yield return Wait.Frame;

        // Measured only after the wait, since he may have been moved meanwhile. 5 metres at a
        // speed of 10 give .5 seconds; a speed of 0 or less gives none.
        float duration = movementSpeed > 0 ? Vector3.Distance(mainTransform.LocalPosition, position) / movementSpeed : 0;
        float share = 0, latest = Time.Now + duration + Patience;
        do
        {
            share = MathF.Min(share + Maths.ShareOf(Time.FrameTime, duration), 1);
            // Each step blends from where he is now, not from where he set out, so he runs ahead
            // of an even pace: after shares of .5 and then .75 he has 1/2 and then 1/8 of the way
            // left.
            Place(position, rotation, share, withCamera);
            yield return Wait.Frame;
        }
        // Once the share is 1, each pass sets him on the goal, so whatever pushes him off it is
        // undone until the time is up.
        while (Time.Now <= latest
            && (Vector3.Distance(mainTransform.LocalPosition, position) >= .01f || Quaternion.Angle(mainTransform.LocalRotation, rotation) >= .2f));
        adjustingCharacterPositionInProcess = false;
    }

    void Place(Vector3 position, Quaternion rotation, float share, bool withCamera)
    {
        Bring(mainTransform);
        if (withCamera && playerCameraTrnsform != null) Bring(playerCameraTrnsform);

        void Bring(Transform one) =>
            one.SetLocalPose(Vector3.Lerp(one.LocalPosition, position, share), Quaternion.Slerp(one.LocalRotation, rotation, share));
    }
}
