/*
 * Keeps the list of characters who can be struck and starts the slide towards one of them.
 * Characters enter and leave through addCharacterAround and removeCharacterAround;
 * activateMatchPosition takes the debug target or asks getCurrentTargetToMatchPosition, and hands
 * the result to the overload that takes a Transform. Choosing removes dead entries from the same
 * list, which is why an empty list is reported after it too. `matchPositionPaused` and
 * `matchSystemEnabled` hold back new choices but don't end a slide under way.
 */
namespace Qorvel;

/// <summary>Brings an attacker close enough to whom he strikes, and turns him there.</summary>
public partial class matchPlayerToTargetSystem : Behaviour
{
    public bool matchSystemEnabled = true;
    /// <summary>For those whom the AI leads: the main player is always one to strike.</summary>
    public bool addMainPlayerOnListForAI;

    public bool useEventsOnTargetsChange;
    public EventList eventOnTargetsDetected = new(), eventOnTargetsRemoved = new();
    public bool useEventOnFirstTargetDetected, useEventOnLastTargetRemoved;
    public EventList eventOnFirstTargetDetected = new(), eventOnLastTargetRemoved = new();

    public Transform playerTransform;
    /// <summary>To try things out: always this one.</summary>
    public Transform debugTargetToMatchTransform;
    public Camera mainCamera;
    public playerCamera mainPlayerCamera;
    public playerController mainPlayerController;
    public playerInputManager mainPlayerInputManager;
    public bool showDebugPrint;

    /// <summary>
    /// Holds nobody twice, as addCharacterAround checks for that. Destroyed entries may linger
    /// until the next addition, removal or choice.
    /// </summary>
    [RunTime] public List<Transform> charactersAround = [];
    [RunTime] public bool matchPositionPaused;

    bool playerCheckInitialized;

    protected override void OnCreate()
    {
        var hub = Get<playerComponentsManager>();
        // What was assigned beforehand is kept. Without a hub the other references can stay null,
        // and steering and camera checks then drop out of the choice.
        playerTransform ??= Transform;
        mainPlayerController ??= hub?.mainPlayerController;
        mainPlayerCamera ??= hub?.mainPlayerCamera;
        mainPlayerInputManager ??= hub?.mainPlayerInputManager;
    }

    protected override void OnDisable() => stopMovement();

    /// <param name="customMatchOffset">How far from the target to stop; 0 for the usual distance.</param>
    public void activateMatchPosition(float customMatchOffset)
    {
        if (!matchSystemEnabled || matchPositionPaused) return;

        // Skips the choice with its tests for death and sight, and returns before the list is
        // looked at, so no event is raised.
        if (debugTargetToMatchTransform != null)
        {
            activateMatchPosition(debugTargetToMatchTransform, customMatchOffset);
            return;
        }
        if (getCurrentTargetToMatchPosition() is { } target)
        {
            Log.If(showDebugPrint, $"activating match position for {target.Name}");
            activateMatchPosition(target, customMatchOffset);
        }
        else Log.If(showDebugPrint, "no target to match found");
        // The choice may just have dropped the last dead character without telling anyone. A list
        // that was empty from the start is reported here as well.
        if (charactersAround.Count == 0) TellNobodyLeft();
    }

    public void addCharacterAround(Transform newCharacter)
    {
        if (newCharacter == null || charactersAround.Contains(newCharacter)) return;

        charactersAround.Add(newCharacter);
        // Has to come before the count: with one destroyed entry left, the newcomer makes two, and
        // only the clearing brings it back to one and raises the first-target event.
        ForgetDestroyed();
        if (charactersAround.Count == 1 && useEventOnFirstTargetDetected) eventOnFirstTargetDetected.Call();
        if (useEventsOnTargetsChange) eventOnTargetsDetected.Call();
        Log.If(showDebugPrint, $"Adding target {newCharacter.Name}");
    }

    public void removeCharacterAround(Transform characterToRemove)
    {
        if (charactersAround.Remove(characterToRemove)) Log.If(showDebugPrint, $"Removing target {characterToRemove.Name}");
        ForgetDestroyed();
        // Depends on what is left, not on whether `characterToRemove` was in the list.
        if (charactersAround.Count == 0) TellNobodyLeft();
    }

    public void clearAllCharactersAround()
    {
        charactersAround.Clear();
        TellNobodyLeft();
    }

    /// <summary>
    /// If no player is found, the null is ignored by addCharacterAround and the list stays as it
    /// was.
    /// </summary>
    public void findPlayerOnScene() => addCharacterAround(Qorvel_Utils.findMainPlayerTransformOnScene());

    public void setMatchPositionPausedState(bool state) => matchPositionPaused = state;
    public void setMatchSystemEnabledstate(bool state) => matchSystemEnabled = state;
    public void setAddMainPlayerOnListForAIState(bool state) => addMainPlayerOnListForAI = state;
    public void setUseFrontPositionAsPositionToMatchState(bool state) => useFrontPositionAsPositionToMatch = state;
    public void setGetClosestTargetWithoutConditionsActiveState(bool state) => getClosestTargetWithoutConditionsActive = state;

    void ForgetDestroyed() => charactersAround.RemoveAll(character => character == null);

    void TellNobodyLeft()
    {
        if (useEventsOnTargetsChange) eventOnTargetsRemoved.Call();
        if (useEventOnLastTargetRemoved) eventOnLastTargetRemoved.Call();
    }
}
