/*
 * Spreads the attacks on one target over the AI characters around it. addCharacterAround stores
 * each with its mind, and the second arrival starts the turns; from then on OnPhysicsStep calls
 * HandOutTurn whenever a turn has run out. That picks an attacker and goes through the minds,
 * freeing them with Release or making them wait with Hold. With fewer than two left, EndTurns
 * stops this and releases whoever remains. The lists of characters and minds share their indexes,
 * so they must change together.
 */
namespace Qorvel;

/// <summary>On somebody who is hunted: those of the AI who have found him take turns in attacking.</summary>
/// <remarks>They come and go by the remote events "Add Character Around" and "Remove Character Around" of the hunted.</remarks>
public class AIAroundManager : Behaviour
{
    public bool AIManagerEnabled = true;
    /// <summary>Only knows them, and lets all attack.</summary>
    public bool onlyStoreAIAndIgnoreToSetStates;
    /// <summary>Seconds for each turn.</summary>
    public float timeToAssignAttackToNextAI;
    /// <summary>Nobody's turn comes.</summary>
    public bool pauseAttacksOnAllAIAround;

    /// <summary>Whoever waits walks about.</summary>
    public bool useRandomWalkEnabled;
    public bool useDynamicObstacleDetection;
    // degrees by which they go round each other
    public float minObstacleRotation = 45, mediumObstacleRotation = 65, maximumObstacleRotation = 85;

    /// <summary>Whoever finds him draws him into a fight by turns.</summary>
    public bool sendInfoToTurnBasedCombatSystemEnabled;

    public bool useEventsOnTargetsChange;
    public EventList eventOnTargetsDetected = new(), eventOnTargetsRemoved = new();
    public bool useEventOnFirstTargetDetected, useEventOnLastTargetRemoved;
    public EventList eventOnFirstTargetDetected = new(), eventOnLastTargetRemoved = new();
    public bool showDebugPrint;

    /// <summary>They take turns.</summary>
    [RunTime] public bool AIManagerActive;

    readonly List<Transform> charactersAround = [];
    // null for whoever has none
    readonly List<findObjectivesSystem> minds = [];
    /// <summary>
    /// Left out of the next draw, so that the same one doesn't attack twice running while another
    /// can.
    /// </summary>
    findObjectivesSystem lastAttacker;
    float lastTimeAttackStateAssigned;

    public List<Transform> getCharactersAround() => charactersAround;

    protected override void OnPhysicsStep()
    {
        // A stored time of 0 counts as a turn long past, so after a reset the next turn is handed
        // out without waiting, once the game has run longer than one turn.
        if (!AIManagerActive || Time.Now <= lastTimeAttackStateAssigned + timeToAssignAttackToNextAI) return;

        lastTimeAttackStateAssigned = Time.Now;
        HandOutTurn();
    }

    public void addCharacterAround(Transform newCharacter)
    {
        if (!AIManagerEnabled || newCharacter == null || charactersAround.Contains(newCharacter)) return;

        // Vanished characters go first; otherwise they would count below, and the newcomer might
        // not be recognised as the first or would start turns with nobody there.
        ForgetAll(static character => character == null);
        charactersAround.Add(newCharacter);
        var mind = newCharacter.SceneObject.Get<playerComponentsManager>()?.mainFindObjectivesSystem;
        // Added even when null, to keep the indexes of both lists equal.
        minds.Add(mind);
        if (charactersAround.Count == 1 && useEventOnFirstTargetDetected) eventOnFirstTargetDetected.Call();
        if (useEventsOnTargetsChange) eventOnTargetsDetected.Call();
        if (sendInfoToTurnBasedCombatSystemEnabled) Qorvel_Utils.Manager<turnBasedCombatSystem>()?.enableWaitTimeToActivateTurnBasedCombat();
        Log.If(showDebugPrint, $"Adding target {newCharacter.Name}");
        if (onlyStoreAIAndIgnoreToSetStates) return;

        // A newcomer waits if turns are running. The first to arrive fights freely; the second
        // only sets the flag, and the next physics step that finds the turn over does the rest.
        if (AIManagerActive) Hold(mind);
        else if (charactersAround.Count > 1) AIManagerActive = true;
    }

    public void removeCharacterAround(Transform newCharacter)
    {
        if (!AIManagerEnabled) return;

        int index = charactersAround.IndexOf(newCharacter);
        if (index >= 0)
        {
            // Released while his index still leads to his mind; after the removal nothing here
            // could lift his waiting.
            Release(minds[index]);
            charactersAround.RemoveAt(index);
            minds.RemoveAt(index);
            Log.If(showDebugPrint, $"Removing target {newCharacter?.Name}");
        }
        ForgetAll(static character => character == null);
        (lastTimeAttackStateAssigned, lastAttacker) = (0, null);
        // Two are needed for taking turns, so going from two to one frees the last one at once.
        if (charactersAround.Count < 2) EndTurns();
        // Told only if somebody listed was really removed, so a call for a stranger doesn't raise
        // the events again.
        if (index >= 0 && charactersAround.Count == 0) TellNobodyLeft();
    }

    /// <summary>Has one of them fight as he likes.</summary>
    /// <param name="leavesTurns">He takes none from then on.</param>
    public void resumeRegularStateOnCharacter(Transform character, bool leavesTurns)
    {
        int index = charactersAround.IndexOf(character);
        if (index < 0) return;

        Release(minds[index]);
        // The character stays listed and still counts towards the two, but with a null mind the
        // turns and the questions about who has spotted someone pass him over.
        if (leavesTurns) minds[index] = null;
    }

    public void clearCharactersAround()
    {
        if (!AIManagerEnabled) return;

        foreach (var mind in minds) Release(mind);
        charactersAround.Clear();
        minds.Clear();
        AIManagerActive = false;
        lastTimeAttackStateAssigned = 0;
        lastAttacker = null;
        TellNobodyLeft();
    }

    void HandOutTurn()
    {
        // The dead are dropped here as well, so a turn can't go to one of them.
        ForgetAll(static character => character == null || applyDamage.checkIfDead(character.SceneObject));
        if (charactersAround.Count < 2)
        {
            EndTurns();
            if (charactersAround.Count == 0) TellNobodyLeft();
            return;
        }

        // whoever fights somebody else needn't wait for it
        var others = minds.FindAll(mind => TakesTurns(mind) && mind != lastAttacker && IsAfterHim(mind));
        // With A, B and C after him and A the last attacker, the draw is between B and C. If it
        // yields nobody, A keeps the turn.
        lastAttacker = Chance.Pick(others) ?? lastAttacker;
        foreach (var mind in minds)
            if (mind == lastAttacker || mind != null && !IsAfterHim(mind)) Release(mind);
            else Hold(mind);
        Log.If(showDebugPrint, $"AI to attack selected {minds.IndexOf(lastAttacker)}");
    }

    /// <summary>
    /// No target counts as being after him. The mind must not be null, so callers check that first.
    /// </summary>
    bool IsAfterHim(findObjectivesSystem mind) => mind.targetToAttack == null || mind.targetToAttack == SceneObject;

    /// <summary>
    /// A null mind doesn't match the pattern either, which lets Hold take one without a check.
    /// </summary>
    static bool TakesTurns(findObjectivesSystem mind) => mind is { ignoreWaitToAttackWithOtherAIAroundEnabled: false };

    void Hold(findObjectivesSystem mind)
    {
        if (!TakesTurns(mind)) return;

        mind.setWaitToActivateAttackActiveState(true);
        if (useRandomWalkEnabled) mind.setUseRandomWalkEnabledState(true);
        if (!useDynamicObstacleDetection) return;

        var legs = mind.AINavMeshManager;
        legs.useDynamicObstacleDetection = true;
        legs.minObstacleRotation = minObstacleRotation;
        legs.mediumObstacleRotation = mediumObstacleRotation;
        legs.maximumObstacleRotation = maximumObstacleRotation;
    }

    void Release(findObjectivesSystem mind)
    {
        if (mind == null || onlyStoreAIAndIgnoreToSetStates) return;

        // During a pause the waiting isn't lifted, even for the one whose turn it is.
        if (!pauseAttacksOnAllAIAround) mind.setWaitToActivateAttackActiveState(false);
        if (useRandomWalkEnabled) mind.setOriginalUseRandomWalkEnabledState();
        if (useDynamicObstacleDetection && !AIManagerActive)
            mind.AINavMeshManager.useDynamicObstacleDetection = mind.AINavMeshManager.originalUseDynamicObstacleDetection;
    }

    /// <summary>Whoever is left alone fights as he likes.</summary>
    void EndTurns()
    {
        // Cleared before the loop, because Release gives back the original obstacle detection only
        // when no turns are running.
        AIManagerActive = false;
        foreach (var mind in minds) Release(mind);
    }

    void ForgetAll(Predicate<Transform> which)
    {
        // Runs backwards, so that a removal shifts only entries already checked.
        for (int i = charactersAround.Count - 1; i >= 0; i--)
        {
            if (!which(charactersAround[i])) continue;

            charactersAround.RemoveAt(i);
            minds.RemoveAt(i);
        }
    }

    void TellNobodyLeft()
    {
        if (useEventsOnTargetsChange) eventOnTargetsRemoved.Call();
        if (sendInfoToTurnBasedCombatSystemEnabled) Qorvel_Utils.Manager<turnBasedCombatSystem>()?.disableWaitTimeToActivateTurnBasedCombat();
        if (useEventOnLastTargetRemoved) eventOnLastTargetRemoved.Call();
    }

    /// <summary>
    /// Whom they have spotted doesn't matter here; the next method asks for a particular target.
    /// </summary>
    public bool characterDetectedByAIAround() => minds.Exists(static mind => mind is { onSpotted: true });

    public bool checkIfPlayerDetectedByAIAround(SceneObject player) =>
        player != null && minds.Exists(mind => mind is { onSpotted: true } && mind.targetToAttack == player);

    /// <returns>-1 when nobody has spotted him.</returns>
    public float getMinDistanceToPlayer(Transform playerTransform, bool ignoreIfPlayerIsCurrentTarget)
    {
        // Infinity marks that nobody has counted yet and becomes -1 at the end. With
        // ignoreIfPlayerIsCurrentTarget, those who have spotted somebody count even if they are
        // after someone else.
        float least = float.PositiveInfinity;
        if (playerTransform != null)
            foreach (var mind in minds)
                if (mind is { onSpotted: true } && (ignoreIfPlayerIsCurrentTarget || mind.targetToAttack == playerTransform.SceneObject))
                    least = MathF.Min(least, Vector3.Distance(mind.Transform.Position, playerTransform.Position));
        return float.IsInfinity(least) ? -1 : least;
    }
}
