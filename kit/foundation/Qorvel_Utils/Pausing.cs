/*
 * Converts between game pace and real pace, and halts or frees characters one by one or across the
 * scene. The scene-wide methods walk over AllAI or all controllers and hand each character to
 * pauseOrResumeCharacter or straight to Freeze, which does the actual halting.
 * pauseCharacterPriority on the controller is the shared state: it records who was paused with
 * which priority, and decides who may release them. Pass the same priority, or a higher one, to
 * resume as was used to pause.
 */
namespace Qorvel;

/// <summary>The pace of the game, and characters that stand still while it goes on.</summary>
public static partial class Qorvel_Utils
{
    /// <summary>A factor that undoes the time scale.</summary>
    public static float getCurrentDeltaTime() => Time.Scale > 0 ? 1 / Time.Scale : 1;

    /// <summary>
    /// At normal speed the physics step is ignored and the result is 1. Otherwise it grows as the
    /// step shrinks: a step of .01 gives 2, one of .005 gives 4.
    /// </summary>
    public static float getCurrentScaleTime() => Time.Scale == 1 ? 1 : .02f / Time.PhysicsStep;

    /// <summary>
    /// Makes sounds follow the pace of the game: at a time scale of .5 the pitch is .5 too.
    /// </summary>
    public static void checkAudioSourcePitch(SoundSource audioSource)
    {
        if (audioSource != null) audioSource.Pitch = Time.Scale;
    }

    /// <summary>Neither pauses nor resumes a character that was paused for something more important.</summary>
    public static void pauseOrResumeCharacter(bool state, playerController currentPlayerController, int pauseCharacterPriority)
    {
        // Equal priority is let through. For a character paused with 2, a resume with 1 is
        // ignored, while one with 2 frees it.
        if (currentPlayerController == null || pauseCharacterPriority < currentPlayerController.pauseCharacterPriority) return;

        // Resuming resets to 0, which opens the character to later calls of any priority from 0
        // up. A pause with priority 0 leaves no trace here, so pauseOrResumeAllCharactersScene can
        // end it.
        currentPlayerController.pauseCharacterPriority = state ? pauseCharacterPriority : 0;
        Freeze(currentPlayerController, state);
        currentPlayerController.addExtraRotationPaused = state;

        // Players stop here, as do others without navigation: for them the freeze is all there is.
        if (currentPlayerController.Get<playerComponentsManager>() is null || currentPlayerController.Get<AINavMesh>() is not { } navigation) return;

        navigation.pauseAI(state);
        // After a pause the AI looks round again, so that it takes in what came near in the
        // meantime.
        if (!state) currentPlayerController.Get<findObjectivesSystem>()?.forceFovTriggerToDetectAnythingAround();
    }

    public static void pauseOrResumeAIOnScene(bool state, int pauseCharacterPriority) =>
        pauseOrResumeAIOnSceneWithExceptionList(state, pauseCharacterPriority, []);

    /// <summary>
    /// Exceptions are matched by the object that carries the playerController, so listing a child
    /// or parent of it has no effect.
    /// </summary>
    public static void pauseOrResumeAIOnSceneWithExceptionList(bool state, int pauseCharacterPriority, List<SceneObject> AIExceptionList)
    {
        foreach (var character in AllAI())
            if (!AIExceptionList.Contains(character.SceneObject)) pauseOrResumeCharacter(state, character, pauseCharacterPriority);
    }

    public static void pauseOrResumeEnemyAIOnScene(bool state, string playerFactionName, int pauseCharacterPriority)
    {
        // Sides are judged at each call and not remembered from the pause. Characters without a
        // faction manager don't count as enemies and are passed over.
        foreach (var character in AllAI())
            if (Part(character, hub => hub.mainCharacterFactionManager)?.isCharacterEnemy(playerFactionName) ?? false)
                pauseOrResumeCharacter(state, character, pauseCharacterPriority);
    }

    /// <summary>Players and AI alike. Who was paused for something else by a priority stays so.</summary>
    public static void pauseOrResumeAllCharactersScene(bool state)
    {
        // Freezes directly, without recording a priority or pausing the navigation. On resume,
        // those with a priority other than 0 are left to whoever paused them.
        foreach (var character in Scenes.FindAll<playerController>())
            if (state || character.pauseCharacterPriority == 0) Freeze(character, state);
    }

    public static void removeTargetFromAIEnemyList(SceneObject objectToRemove)
    {
        if (objectToRemove == null) return;

        foreach (var character in AllAI()) Part(character, hub => hub.mainFindObjectivesSystem)?.setObjectOutOfRange(objectToRemove);
    }

    /// <summary>Has all AI but the listed wait with their attacks, or go on.</summary>
    public static void pauseOrResumeAttackActiveStateOnAllAIOnScene(List<SceneObject> listOfCharactersToIgnore, bool state, bool useRandomWalkEnabled)
    {
        // An empty list changes nothing, rather than reaching all AI.
        if (listOfCharactersToIgnore.Count == 0) return;

        foreach (var character in AllAI())
        {
            if (listOfCharactersToIgnore.Contains(character.SceneObject) || Part(character, hub => hub.mainFindObjectivesSystem) is not { } mind) continue;
            // The exemption holds for the order to wait. The release reaches these characters too.
            if (state && mind.ignoreWaitToAttackWithOtherAIAroundEnabled) continue;

            mind.setWaitToActivateAttackActiveState(state);
            if (!useRandomWalkEnabled) continue;

            // Turning the wait off brings back each character's own setting for random walking
            // instead of simply switching it off.
            if (state) mind.setUseRandomWalkEnabledState(true);
            else mind.setOriginalUseRandomWalkEnabledState();
        }
    }

    /// <summary>An AI character that comes while the player's camera looks from the side moves along the same line.</summary>
    public static void checkAndSet2_5dModeOnAiIfCurrentViewInSceneActive(findObjectivesSystem currentFindObjectivesSystem)
    {
        // Takes the pivot and the axis from the main player's camera as they are now. In other
        // views nothing is called, so this method never switches the mode off.
        if (currentFindObjectivesSystem != null && Part(findMainPlayerOnScene(), hub => hub.mainPlayerCamera) is { } camera && camera.is2_5ViewActive())
            currentFindObjectivesSystem.enableOrDisable2_5ModeOnAIWithPivotPositionValues(true, camera.getOriginalLockedCameraPivotPosition(),
                camera.isMoveInXAxisOn2_5d());
    }

    /// <summary>
    /// Searches the scene at each call, so characters that have come or gone since the last one are
    /// accounted for.
    /// </summary>
    static IEnumerable<playerController> AllAI() => Scenes.FindAll<playerController>().Where(c => c.usedByAI);

    static void Freeze(playerController character, bool state)
    {
        // a slowness that ends meanwhile would set it free
        character.stopSetNewAnimSpeedMultiplierDuringXTimeCoroutine();
        character.overrideAnimationSpeedActive = state;
        // The speed from before the freeze isn't stored, so releasing returns to the normal
        // velocity and not to a changed one that applied earlier.
        if (state) character.setReducedVelocity(0);
        else character.setNormalVelocity();
        character.setCanMoveAIState(!state);
        character.ignoreCameraDirectionOnStrafeMovement = state;
    }
}
