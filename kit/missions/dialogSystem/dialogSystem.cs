/*
 * Leads the player through one conversation at a time. setNewDialogContent ends a running talk,
 * takes the content's Next one and starts it, either in the panel or, for a talk that lets him
 * play on, through the subtitle routine; both say a line through updateDialogContent.
 * currentDialogContentIndex picks the line and its translated words alike, so whoever moves it
 * moves both. OnFrame watches for death, distance and a lost content, and closeDialog gives the
 * player back what the start took from him before it calls the closing events.
 */
using Qorvel.Audio;
using Qorvel.Localization;

namespace Qorvel;

/// <summary>A player's part in conversations: what he is told, and what he answers.</summary>
public partial class dialogSystem : Behaviour
{
    public SceneObject playerGameObject;
    public usingDevicesSystem usingDevicesManager;
    public playerStatsSystem mainPlayerStatsSystem;
    public menuPause pauseManager;
    public playerController mainPlayerController;
    public Animator mainAnimator;
    public SoundSource dialogAudioSource;
    public EventList eventOnPausePlayerActionsInput = new(), eventOnResumePlayerActionsInput = new();

    [RunTime] public dialogContentSystem currentDialogContentSystem;
    [RunTime] public completeDialogInfo currentCompleteDialogInfo;
    /// <summary>Which line.</summary>
    [RunTime] public int currentDialogContentIndex;
    /// <summary>Somebody talks to him; and he can go on playing meanwhile.</summary>
    [RunTime] public bool dialogActive, dialogInProcess;

    /// <summary>Whoever has just begun to listen hasn't heard anything yet.</summary>
    const float Deaf = .5f;

    /// <summary>
    /// Translated lines of the running talk, matched to Lines by position; null without a template,
    /// and then the talk's own texts are used.
    /// </summary>
    List<simpleDialogInfo> words;
    AudioElement voice;
    float begun;
    int asked = -1;

    List<dialogInfo> Lines => currentCompleteDialogInfo?.dialogInfoList ?? [];
    /// <summary>
    /// Null when the index is outside the list. The subtitle routine relies on that: it counts on
    /// past the last line and ends when this is null.
    /// </summary>
    dialogInfo Line => Lines.ElementAtOrDefault(currentDialogContentIndex);
    simpleDialogInfo Words => words?.ElementAtOrDefault(currentDialogContentIndex);
    bool AsSubtitles => currentCompleteDialogInfo is { playDialogWithoutPausingPlayerActions: true };
    /// <summary>Somebody talks to him, and he can't go on playing meanwhile.</summary>
    internal bool HasPanel => dialogActive && !AsSubtitles;

    /// <summary>
    /// Translated words win unless they are null; an empty one counts as a text. The other way
    /// needs a Line, so check that first.
    /// </summary>
    string Speaker => Words?.dialogOwnerName ?? missionLocalizationManager.Say(Line.dialogOwnerName);
    string Said => Words?.dialogContent ?? missionLocalizationManager.Say(Line.dialogContent);

    string Answer(int index) => Words?.dialogLineInfoList.ElementAtOrDefault(index)?.dialogLineContent
        ?? missionLocalizationManager.Say(Line.dialogLineInfoList[index].dialogLineContent);

    protected override void OnStart()
    {
        playerGameObject ??= SceneObject;
        Show(dialogPanel, false);
        Show(simpleDialogContent, false);
    }

    protected override void OnFrame()
    {
        if (!dialogActive) return;

        var talk = currentCompleteDialogInfo;
        // The content is tested first because its owner is read after that.
        if (currentDialogContentSystem == null || mainPlayerController is { isDead: true }
            || currentDialogContentSystem.dialogOwner is { } owner && applyDamage.checkIfDead(owner)) closeDialog();
        else if (talk.stopDialogIfPlayerDistanceTooFar
            && Vector3.Distance(currentDialogContentSystem.Transform.Position, playerGameObject.Transform.Position) > talk.maxDistanceToStopDialog)
        {
            // Kept here because events called while closing may begin another talk, which replaces
            // the field.
            var content = currentDialogContentSystem;
            content.activateEventOnDialogStopped();
            closeDialog();
            if (!talk.rewindLastDialogIfStopped) content.setNextCompleteDialogIndex();
        }
    }

    /// <summary>
    /// A talk cut off here would otherwise leave his movement or the device button locked.
    /// </summary>
    protected override void OnDisable() => closeDialogIfActive();

    public void setNewDialogContent(dialogContentSystem newDialogContent)
    {
        if (newDialogContent is null) return;

        if (dialogActive)
        {
            // A talk that is begun again with the same content doesn't count as stopped.
            if (newDialogContent != currentDialogContentSystem) currentDialogContentSystem?.activateEventOnDialogStopped();
            closeDialog();
            // Set after closing, which calls setDialogInProcessState(false) on the old content,
            // and that may be this very one.
            newDialogContent.dialogActive = true;
        }
        currentDialogContentSystem = newDialogContent;
        currentCompleteDialogInfo = newDialogContent.Next;
        currentDialogContentIndex = 0;
        asked = -1;
        previousLine = "";
        begun = Time.Now;
        // A missing language, talk or list gives null at its step, and Speaker and Said fall back
        // to the talk itself.
        words = !newDialogContent.useDialogContentTemplate ? null
            : newDialogContent.getCompleteDialogInfoTemplateByLanguageName(Qorvel_Utils.getCurrentLanguage())?.completeDialogInfoList
                .ElementAtOrDefault(newDialogContent.currentDialogIndex)?.dialogInfoList;
        // dialogActive is still false here, so without a talk OnFrame and closeDialog have nothing
        // to do.
        if (currentCompleteDialogInfo is null) return;

        // Has to be set before the first line is said, since updateDialogContent stops halfway
        // when no talk is active.
        dialogActive = true;
        newDialogContent.checkEventsOnDialog(true);
        newDialogContent.checkIfPauseOrResumeAI(true);
        // The subtitle routine says the first line itself, after that line's delay; the panel says
        // it at once.
        if (AsSubtitles) BeginSubtitles();
        else
        {
            usingDevicesManager?.setUseDeviceButtonEnabledState(false, this);
            Show(dialogPanel, true);
            updateDialogContent();
        }
    }

    /// <summary>Says the line that it has come to.</summary>
    public void updateDialogContent()
    {
        // An index outside the list says nothing: it is logged and set back to the first line.
        if (Line is not { } line)
        {
            Log.Warning($"WARNING: Dialog index not configured properly for an ID configured as {currentDialogContentIndex} \n"
                + "Make sure to adjust this dialog content with the proper values");
            currentDialogContentIndex = 0;
            return;
        }
        if (AsSubtitles) ShowSubtitle(Said);
        else ShowPanel(line);
        // Events held back for the end are called by closeDialog instead.
        if (!line.activateWhenDialogClosed) checkDialogEvents();
        // the events may have ended it
        if (!dialogActive || Line != line) return;

        previousLine = Said;
        Speak(line);
        Move(line);
    }

    void Speak(dialogInfo line)
    {
        // Comes before the check below, so a line without a sound also cuts off the voice of the
        // one before.
        Hush();
        if (!line.useDialogLineSound) return;

        voice = Words?.dialogLineAudioElement ?? line.dialogLineAudioElement;
        // A single translated sound replaces the clip in the chosen element, and stays in it.
        if (Words?.dialogLineSound is { } spoken) voice.clip = spoken;
        if (dialogAudioSource != null) (voice.audioSource, voice.audioSourceAssigned) = (dialogAudioSource, true);
        AudioPlayer.PlayOneShot(voice, SceneObject);
    }

    void Hush()
    {
        if (voice is not null) AudioPlayer.Stop(voice, SceneObject);
        voice = null;
    }

    public void checkDialogEvents()
    {
        // Works on the line the index points to, so closeDialog sets the index before it calls
        // this.
        if (Line is not { } line) return;

        if (line.useEventToSendPlayer) line.eventToSendPlayer.Call(playerGameObject);
        line.eventOnDialog.Call();
        if (line.activateRemoteTriggerSystem && currentDialogContentSystem?.dialogOwner is { } owner)
            Qorvel_Utils.getRemoteEventSystemFromObject(owner, true)?.callRemoteEventWithGameObject(line.remoteTriggerName, playerGameObject);
    }

    public void closeDialogIfActive()
    {
        if (dialogActive) closeDialog();
    }

    public void closeDialog()
    {
        if (!dialogActive) return;

        // Cleared first, so that a closeDialog called from the events below returns at once.
        dialogActive = false;
        // The events below may begin another talk, so the one being closed is held here.
        var (content, talk) = (currentDialogContentSystem, currentCompleteDialogInfo);
        // Subtitles that ran to their end stand one past it: of 3 lines the index is 3, Line is
        // null, and the line at 2 counts as the last. An empty talk gives null, which the checks
        // below pass over.
        var last = Line ?? Lines.LastOrDefault();
        if (AsSubtitles) EndSubtitles();
        else
        {
            StopRoutine(ref tells);
            appears = false;
            Show(dialogPanel, false);
            usingDevicesManager?.setUseDeviceButtonEnabledState(true, this);
        }
        Hush();
        StopMoving(last);
        // With the content gone the player is already free again, and there is nobody left to
        // tell.
        if (content == null) return;

        // he turns away from whom he used to talk to
        if (!AsSubtitles && mainPlayerController is { usingDevice: true }) usingDevicesManager?.useCurrentDevice(content.SceneObject);
        content.setDialogInProcessState(false);
        if (last is { activateWhenDialogClosed: true })
        {
            // Brings an index that ran past the end back to a real line, or checkDialogEvents
            // would find none.
            currentDialogContentIndex = talk.dialogInfoList.IndexOf(last);
            checkDialogEvents();
        }
        // Going on to the next talk wins when both are set.
        if (last is { setNextCompleteDialogID: true }) content.setNextCompleteDialogIndex();
        else if (last is { setNewCompleteDialogID: true }) content.setCompleteDialogIndex(last.newCompleteDialogID);
        content.setPlayingExternalDialogState(false);
        content.checkEventsOnDialog(false);
        content.checkIfPauseOrResumeAI(false);
    }

    static void Show(SceneObject part, bool state)
    {
        if (part != null) part.Active = state;
    }
}
