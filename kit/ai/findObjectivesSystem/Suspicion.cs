/*
 * Turns a glimpse of somebody into a known enemy or into nothing. checkSuspect and
 * cancelCheckSuspect keep the list of suspects as they come and go, and checkPossibleThreatValues
 * picks one of them to watch. IsWatchingSomebody is the step for a frame: with no watch running it
 * lets LookAtSuspects start one, then checkCurrentThreat turns the eyes and adds the frame to one
 * of two clocks. Whichever clock first passes timeToCheckSuspect ends the watch, through
 * KnowForEnemy or by forgetting. The fields of a watch are filled together at its start and
 * emptied together in resetCheckThreatValues.
 */
namespace Qorvel;

/// <summary>A glimpse of somebody: the character looks closer, and then knows an enemy or forgets it.</summary>
public partial class findObjectivesSystem
{
    /// <summary>Degrees by which the eyes may lag behind somebody who runs.</summary>
    const float FocusAngle = 10;

    public bool checkThreatsEnabled = true;
    /// <summary>Seconds of looking until the suspect is known for an enemy, and seconds out of sight until it is forgotten.</summary>
    public float timeToCheckSuspect;
    /// <summary>
    /// Concerns a character without a patrol; one with a patrol is halted through the pause of the
    /// patrol instead.
    /// </summary>
    public bool pauseMovementWhenCheckingThreats;
    public string wonderingCharacterStateName = "Wondering";

    [RunTime] public SceneObject posibleThreat;
    /// <summary>
    /// The first tells that a watch is running. While it runs the other two are opposites, and
    /// without a watch both are false.
    /// </summary>
    [RunTime] public bool possibleThreatDetected, checkingThreatVisible, checkingThreatNotVisible;
    /// <summary>
    /// Two separate clocks, neither set back while the same suspect is watched, so short glimpses
    /// add up. With timeToCheckSuspect at 2 and speedMultiplier at 2, just over one second of sight
    /// is enough.
    /// </summary>
    [RunTime] public float timeToCheckThreat, timeWithoutThreatFound;
    /// <summary>How quickly the character makes up its mind.</summary>
    [RunTime] public float speedMultiplier = 1;

    /// <summary>Enemies in the view trigger, of which one at a time is watched.</summary>
    readonly List<SceneObject> suspects = [];
    Transform threatPlaceToLook;
    playerController threatController;
    /// <summary>The character has shown its suspicion, and has stopped its patrol for it.</summary>
    bool threatInfoStored, patrolHeld;

    public bool canCheckSuspect(int suspectLayer) => Layers.Has(layerToCheckTargets, suspectLayer);

    public void checkSuspect(SceneObject currentSuspect)
    {
        if (!Enabled || !checkThreatsEnabled || turnBasedCombatActionActive || currentSuspect == null) return;

        // Listed before faction and sight are tested, so that somebody refused now can still be
        // picked up by LookAtSuspects in a later frame.
        if (canCheckSuspect(currentSuspect.Layer) && !suspects.Contains(currentSuspect)) suspects.Add(currentSuspect);
        checkPossibleThreatValues(currentSuspect);
    }

    public void cancelCheckSuspect(SceneObject currentSuspect)
    {
        suspects.Remove(currentSuspect);
        if (checkThreatsEnabled) cancelCheckPossibleThreatValues(currentSuspect);
    }

    public void checkPossibleThreatValues(SceneObject suspect)
    {
        // A running watch is not taken over by a newcomer, who has to wait in the list until it
        // ends.
        if (suspect == null || !canCheckSuspect(suspect.Layer) || onSpotted || possibleThreatDetected || !checkCharacterFaction(suspect, false)) return;

        var controller = suspect.Get<playerController>();
        // With checkRaycastToViewTarget off, everybody counts as visible. A suspect without a
        // playerController is watched even behind a wall, but begins as not visible.
        bool visible = !checkRaycastToViewTarget || checkIfTargetIsPhysicallyVisible(suspect, true);
        // a person behind a wall is left alone until he steps out
        if (!visible && controller != null) return;

        (checkingThreatVisible, checkingThreatNotVisible) = (visible, !visible);
        posibleThreat = suspect;
        threatController = controller;
        // Without a special place to aim at, the eyes turn to the suspect's own transform.
        threatPlaceToLook = applyDamage.getPlaceToShoot(suspect) ?? suspect.Transform;
        currentTimeCheckingNoise = 0;
        possibleThreatDetected = true;
        Log.If(showDebugPrint, $"checking possible threat {suspect.Name}");
    }

    public void cancelCheckPossibleThreatValues(SceneObject suspect)
    {
        // Somebody else leaving the trigger must not end the watch, hence the comparison with
        // posibleThreat.
        if (!onSpotted && possibleThreatDetected && posibleThreat == suspect) resetCheckThreatValues();
    }

    /// <summary>One frame of watching.</summary>
    public void checkCurrentThreat()
    {
        if (!possibleThreatDetected || MindsOnlyItsPartner) return;

        // Tested before anything below reads the threat's transform, since it may have vanished,
        // been switched off or died since the last frame.
        if (posibleThreat == null || !posibleThreat.ActiveInScene || applyDamage.checkIfDead(posibleThreat))
        {
            resetCheckThreatValues();
            return;
        }
        // Repeated each frame until StopAndWonder sets threatInfoStored, because it may return
        // early while the suspect hides.
        if (checkingThreatVisible && !threatInfoStored) StopAndWonder();
        lookAtTarget(threatPlaceToLook);

        bool seen = CanSee(threatController) && IsInFocus(threatPlaceToLook.Position);
        if (seen) (checkingThreatVisible, checkingThreatNotVisible) = (true, false);
        else if (HidesInStealth(threatController))
        {
            if (checkingThreatVisible)
            {
                playerControllerManager.disableCharacterStateIcon();
                Log.If(showDebugPrint, "target lost after enter on stealth mode");
            }
            (checkingThreatVisible, checkingThreatNotVisible) = (false, true);
        }
        else if (checkingThreatNotVisible && threatController != null)
        {
            // Reached when a person noted as out of sight no longer hides, yet is not in focus.
            // The watch ends, and a new one may start from the list with both clocks at zero.
            resetCheckThreatValues();
            Log.If(showDebugPrint, "target found again after being on stealth mode");
            return;
        }

        // Each frame feeds exactly one clock, so looking away does not undo the time already spent
        // looking.
        if (seen) timeToCheckThreat += Time.FrameTime * speedMultiplier;
        else timeWithoutThreatFound += Time.FrameTime * speedMultiplier;
        if (timeToCheckThreat > timeToCheckSuspect) KnowForEnemy();
        else if (timeWithoutThreatFound > timeToCheckSuspect) resetCheckThreatValues();
    }

    public void resetCheckThreatValues()
    {
        posibleThreat = null;
        threatPlaceToLook = null;
        threatController = null;
        possibleThreatDetected = checkingThreatVisible = checkingThreatNotVisible = threatInfoStored = false;
        timeToCheckThreat = timeWithoutThreatFound = 0;
        // A patrol that was already paused when the watch began has patrolHeld false and stays
        // paused; whoever paused it must release it.
        if (patrolHeld) AINavMeshManager.setPatrolPauseState(false);
        patrolHeld = false;
        if (pauseMovementWhenCheckingThreats) AINavMeshManager.setPauseMoveNavMeshState(false);
        playerControllerManager?.disableCharacterStateIcon();
    }

    /// <summary>
    /// The result tells whether a watch was running in this frame, and is true even if
    /// checkCurrentThreat has just ended it.
    /// </summary>
    bool IsWatchingSomebody()
    {
        if (!possibleThreatDetected) LookAtSuspects();
        if (!possibleThreatDetected) return false;

        checkCurrentThreat();
        return true;
    }

    /// <summary>Whoever came in behind a wall is noticed when he steps out.</summary>
    void LookAtSuspects()
    {
        // Backwards, so that RemoveAt does not shift entries still to come. It also means the
        // latest arrival is tried first, and once he is taken the others are refused.
        for (int i = suspects.Count - 1; i >= 0; i--)
        {
            var suspect = suspects[i];
            // whoever is switched off leaves without a word
            if (suspect == null || !suspect.ActiveInScene || suspect.Get<Collider>() is { ActiveAndEnabled: false }) suspects.RemoveAt(i);
            else if (checkCharacterFaction(suspect, false) && CanSee(suspect.Get<playerController>()) && checkIfTargetIsPhysicallyVisible(suspect, true))
                checkPossibleThreatValues(suspect);
        }
    }

    /// <summary>The eyes have turned to the threat, and nothing stands between.</summary>
    bool IsInFocus(Vector3 place)
    {
        var eyes = rayCastPosition.Position;
        // With FocusAngle at 10, a place 8 degrees off passes and one 12 degrees off fails. A
        // missing notices handler counts as consent, and the first thing the ray hits must belong
        // to the threat itself.
        return Vector3.Angle(rayCastPosition.Forward, place - eyes) < FocusAngle && notices?.Invoke(posibleThreat) != false
            && Physics.Ray(eyes, place - eyes, out var hit, LongDistance, layerMask, triggers: false) && hit.Transform.IsBelow(posibleThreat.Transform);
    }

    void StopAndWonder()
    {
        AICanSeeCurrentTarget = CanSee(threatController);
        AICanDetectCurrentTarget = !HidesInStealth(threatController);
        // Leaves threatInfoStored false, so the next frame tries again.
        if (!AICanDetectCurrentTarget) return;

        threatInfoStored = true;
        if (AICanSeeCurrentTarget) playerControllerManager.setCharacterStateIcon(wonderingCharacterStateName);
        if (HasPatrol)
        {
            if (!AICanSeeCurrentTarget || AINavMeshManager.isPatrolPaused()) return;

            AINavMeshManager.setPatrolPauseState(true);
            patrolHeld = true;
        }
        else if (pauseMovementWhenCheckingThreats)
        {
            AINavMeshManager.setPauseMoveNavMeshState(true);
            checkIfInterruptWanderState();
        }
    }

    void KnowForEnemy()
    {
        // Must come before resetCheckThreatValues, which empties posibleThreat.
        addEnemy(posibleThreat);
        // though only the head may have turned to it
        enemyAlertActive = true;
        resetCheckingNoiseState();
        resetCheckThreatValues();
    }

    /// <summary>
    /// Not the opposite of HidesInStealth: with canSeeHiddenTargets on, somebody in stealth is seen
    /// and still counts as hiding. Whatever has no playerController counts as seen and as not
    /// hiding.
    /// </summary>
    bool CanSee(playerController character) => character == null || canSeeTargetsOnStealthMode || canSeeHiddenTargets || character.isCharacterVisibleToAI();
    bool HidesInStealth(playerController character) => character != null && !canSeeTargetsOnStealthMode && character.isCharacterInStealthMode();
}
