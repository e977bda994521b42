/*
 * Holds the conversations of one speaker and the index of the one that comes next. A player is set
 * with setCurrentPlayer, then activateDialog hands this object to that player's dialogSystem, or
 * closes the conversation if it was open. The dialogSystem uses it in turn to move the speaker's
 * body, and the results of conditions go back through here to the player. dialogActive and
 * dialogInProcess decide together whether a call begins, ends or is ignored.
 */
namespace Qorvel;

/// <summary>What somebody has to say: one conversation each time, and then perhaps another one.</summary>
public class dialogContentSystem : Behaviour
{
    /// <summary>By these a saved game knows it.</summary>
    public int dialogContentID, dialogContentScene;
    public List<completeDialogInfo> completeDialogInfoList = [];
    public SceneObject dialogOwner;
    public bool showDialogOnwerName = true;
    public bool useDialogContentTemplate;
    public dialogContentTemplate mainDialogContentTemplate;

    public bool useEventsOnStartEndDialog;
    public EventList eventOnStartDialog = new(), eventOnEndDialog = new();
    /// <summary>He stands still for it, and goes on afterwards.</summary>
    public bool pauseAIOnDialogStart, resumeAIOnDialogEnd;
    public bool interruptWanderAroundStateIfActiveOnDialogStart, disableWanderAroundStateOnDialogEnd;

    public bool useAnimations, playerAnimationsOnDialogEnabled = true;
    public Animator mainAnimator;
    public playerController mainPlayerController;
    /// <summary>
    /// The name of the animator's bool that is true while the speaker moves for a line.
    /// </summary>
    public string dialogueActiveAnimatorName = "Dialogue Active";

    /// <summary>Which conversation is next.</summary>
    [RunTime] public int currentDialogIndex;
    /// <summary>
    /// playingExternalDialog is what lets activateDialog through while another conversation is
    /// still in process.
    /// </summary>
    [RunTime] public bool dialogActive, dialogInProcess, playingExternalDialog;
    [RunTime] public SceneObject currentPlayer;

    /// <summary>
    /// The delayed end of the speaker's animation, and the check that waits after somebody has come
    /// near.
    /// </summary>
    Routine rests, enters;

    /// <summary>
    /// Null when the index has no entry, as with an empty list, so those who use it test for that.
    /// </summary>
    internal completeDialogInfo Next => completeDialogInfoList.ElementAtOrDefault(currentDialogIndex);

    protected override void OnStart()
    {
        // Lines without a sound of their own keep the clip that their audio element already has.
        foreach (var line in completeDialogInfoList.SelectMany(dialog => dialog.dialogInfoList))
            if (line.dialogLineSound != null) line.dialogLineAudioElement.clip = line.dialogLineSound;
    }

    public void setCurrentPlayer(SceneObject newPlayer) => currentPlayer = newPlayer;

    /// <summary>Begins to talk, or turns away from who was talking.</summary>
    public void activateDialog()
    {
        // While a conversation is in process a call is ignored, unless it came from outside and
        // the next conversation runs as subtitles.
        if (dialogInProcess && !(playingExternalDialog && Next is { playDialogWithoutPausingPlayerActions: true })) return;
        if (currentPlayer == null)
        {
            Log.Warning("WARNING: current player hasn't been assigned, make sure to assign the function to set current player into the electronic "
                + "device component");
            return;
        }
        if (currentPlayer.Get<playerComponentsManager>()?.mainDialogSystem is not { } talks || Next is null) return;

        // Not active: begins. Active but not in process: ends. Active and in process, which only a
        // call from outside gets this far with: begins anew with the conversation that is next
        // now.
        bool begins = !dialogActive || dialogInProcess;
        // nobody is called away from whom he talks to
        if (begins && talks.HasPanel && Next.playDialogWithoutPausingPlayerActions) return;

        dialogActive = begins;
        // Closes only if the player is still talking to this speaker; otherwise he would be cut
        // off from somebody else.
        if (begins) talks.setNewDialogContent(this);
        else if (talks.currentDialogContentSystem == this) talks.closeDialogIfActive();
    }

    /// <summary>
    /// With 3 conversations, 5 becomes 2 and -1 becomes 0. The inner Max keeps the upper bound at 0
    /// for an empty list, since Clamp throws when its maximum is below its minimum.
    /// </summary>
    public void setCompleteDialogIndex(int newIndex) => currentDialogIndex = Math.Clamp(newIndex, 0, Math.Max(0, completeDialogInfoList.Count - 1));
    /// <summary>
    /// Stays at the last conversation when there is none after it.
    /// </summary>
    public void setNextCompleteDialogIndex() => setCompleteDialogIndex(currentDialogIndex + 1);
    public void setPrevioustCompleteDialogIndex() => setCompleteDialogIndex(currentDialogIndex - 1);

    public void setDialogInProcessState(bool state)
    {
        dialogInProcess = state;
        // False ends both states, but true does not make the dialog active; only activateDialog
        // does that.
        dialogActive &= state;
    }

    public void setPlayingExternalDialogState(bool state) => playingExternalDialog = state;

    public void activateEventOnDialogStopped()
    {
        // Goes by the conversation at the index now, so it has to be called before the index moves
        // on.
        if (Next is { playDialogWithoutPausingPlayerActions: true } dialog) dialog.eventOnDialogStopped.Call();
    }

    public void checkEventsOnDialog(bool state)
    {
        if (useEventsOnStartEndDialog) (state ? eventOnStartDialog : eventOnEndDialog).Call();
    }

    public void checkIfPauseOrResumeAI(bool state)
    {
        // The owner needs both components; if one is missing, neither walking nor wandering is
        // touched.
        if (dialogOwner == null || dialogOwner.Get<AINavMesh>() is not { } way || dialogOwner.Get<findObjectivesSystem>() is not { } mind) return;

        if (state && interruptWanderAroundStateIfActiveOnDialogStart) mind.checkIfInterruptWanderState();
        // Each direction has its own flag, so an owner can be paused at the start and left
        // standing at the end.
        if (state ? pauseAIOnDialogStart : resumeAIOnDialogEnd) way.pauseAI(state);
        if (!state && disableWanderAroundStateOnDialogEnd) mind.disableWanderState();
    }

    public void setDialogAnimatorState(bool state)
    {
        // A rest still waiting from an earlier line would otherwise switch off the animation that
        // begins now.
        StopRoutine(ref rests);
        mainAnimator?.SetBool(dialogueActiveAnimatorName, state);
        if (mainPlayerController != null) mainPlayerController.applyRootMotionAlwaysActive = state;
    }

    public void disableDialogCharacterAnimatorState(float delayAmount)
    {
        if (useAnimations) StartRoutine(ref rests, Rest());

        IEnumerator<Wait> Rest()
        {
            yield return Wait.Seconds(delayAmount);
            // Cleared first, because setDialogAnimatorState stops whatever rests holds, and that
            // would be this very routine.
            rests = null;
            setDialogAnimatorState(false);
        }
    }

    public void enableAnimatorLayerWeight(string animatorLayerName) => mainPlayerController?.enableAnimatorLayerWeight(animatorLayerName);

    /// <summary>What was asked for a line or an answer.</summary>
    public void setDialogAnswerConditionCheckResult(bool state)
    {
        // A result that comes after the conversation was closed is dropped.
        if (dialogActive) currentPlayer?.Get<playerComponentsManager>()?.mainDialogSystem?.setDialogAnswerConditionCheckResult(state);
    }

    public void setNextDialogWithConditionCheckResult(bool state)
    {
        if (dialogActive) currentPlayer?.Get<playerComponentsManager>()?.mainDialogSystem?.setNextDialogWithConditionCheckResult(state);
    }

    /// <summary>Somebody has come near.</summary>
    public void checkIfPlayDialogOnTriggerEnter()
    {
        StartRoutine(ref enters, Enter());

        IEnumerator<Wait> Enter()
        {
            // Next is read only at the end of the frame, so an index changed earlier in the same
            // frame already counts.
            yield return Wait.EndOfFrame;
            if (Next is { playDialogOnTriggerEnter: true } dialog) dialog.eventToPlayDialogOnTriggerEnter.Call();
        }
    }

    /// <summary>
    /// The name must match exactly, upper and lower case too; null if there is no template or no
    /// such language.
    /// </summary>
    public completeDialogInfoTemplate getCompleteDialogInfoTemplateByLanguageName(string languageName) =>
        mainDialogContentTemplate?.completeDialogInfoTemplateList.Find(words => words.language == languageName);
}

/// <summary>Finds what a character has to say.</summary>
public class characterDialogContentSystem : Behaviour
{
    /// <summary>
    /// Both are read by externalDialogTriggerSystem when it is given a character instead of a
    /// speaker.
    /// </summary>
    public dialogContentSystem mainDialogContentSystem;
    public electronicDevice mainElectronicDevice;
}
