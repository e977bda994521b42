/*
 * Shows a running mission on the HUD and the map, and lets it be heard. BeginShown sets up clock,
 * words and marks once the mission has begun; after that ShowStep picks the texts and the mark of
 * the next step, and updateUIElements writes the texts translated. OnFrame runs the clock, which
 * ends the mission through stopObjective when it reaches zero. HideShown and ForgetMarks clear up
 * at the end. The words on the HUD are shared between missions, so they are touched only while
 * IsFollowed holds; the clock isn't bound to that.
 */
using Qorvel.Audio;
using Qorvel.Localization;

namespace Qorvel;

/// <remarks>What the player sees and hears of it while he is at it.</remarks>
public partial class objectiveEventSystem
{
    public bool showObjectiveName = true, showObjectiveDescription = true;
    /// <summary>Says "(1/3)" after the description.</summary>
    public bool showAmountOfSubObjectivesComplete;
    /// <summary>
    /// Only name, description and their panel go; the clock stays.
    /// </summary>
    public bool hideObjectivePanelsAfterXTime;
    public float timeToHideObjectivePanel;
    public bool showMissionAcceptedPanel, showMissionCompletePanel;
    /// <summary>Seconds; 0 for as long as usual.</summary>
    public float delayToDisableMissionAcceptedPanel, delayToDisableMissionPanel = 3;

    /// <summary>Parts of the player's HUD.</summary>
    public string timerPanelName = "Timer", timerTextPanelName = "Timer Text", objectiveInfoMainPanelName = "Objective Info";
    public string objectiveTextInfoPanelName = "Objective Name Text", objectiveDescriptionTextName = "Objective Description Text";
    public string objectiveInfoPanelName = "Objective Info Panel";

    public bool useTimeLimit;
    public float minutesToComplete, secondsToComplete;
    /// <summary>Seconds that pass in a second.</summary>
    public float timerSpeed;
    /// <summary>The last ones tick.</summary>
    public float secondSoundTimerLowerThan;
    public Sound secondTimerSound;
    public AudioElement secondTimerAudioElement = new();

    public bool useSoundOnSubObjectiveComplete, useSoundOnObjectiveNotComplete;
    public Sound soundOnSubObjectiveComplete, soundOnObjectiveNotComplete;
    public AudioElement subObjectiveCompleteAudioElement = new(), objectiveNotCompleteAudioElement = new();

    /// <summary>Where all steps are is shown at once, or after some time, and not one by one.</summary>
    public bool enableAllMapObjectInformationAtOnce, enableAllMapObjectInformationOnTime;
    /// <summary>
    /// Seconds, counted from the mission's beginning.
    /// </summary>
    public float timeToEnableAllMapObjectInformation;
    public bool useExtraListMapObjectInformation;
    public List<mapObjectInformation> extraListMapObjectInformation = [];

    /// <summary>
    /// Kept untranslated, so that updateUIElements can say them anew in another language.
    /// </summary>
    string shownName = "", shownDescription = "";
    float begun, secondsLeft;
    /// <summary>
    /// While it is set, ShowStep leaves the marks alone, and OnFrame doesn't mark them a second
    /// time.
    /// </summary>
    bool marksAll;
    Routine hides;

    /// <summary>All missions share one place on the HUD, which has the one that he began last. Only a clock is seen beside another one.</summary>
    bool IsFollowed => PlayersMissions?.currentObjectiveEventManager is not { } followed || followed == this;

    /// <summary>
    /// Null without a player or his HUD; Show and Write pass over that.
    /// </summary>
    SceneObject Hud(string panel, string element) => hub?.gameInfoHudManager?.getHudElement(panel, element);
    SceneObject NameOnHud => Hud(objectiveInfoMainPanelName, objectiveTextInfoPanelName);
    SceneObject DescriptionOnHud => Hud(objectiveInfoMainPanelName, objectiveDescriptionTextName);
    SceneObject PanelOnHud => Hud(objectiveInfoMainPanelName, objectiveInfoPanelName);
    SceneObject TimerOnHud => Hud(timerPanelName, timerTextPanelName);

    void PrepareSounds()
    {
        // A sound set on its own replaces the element's clip; without one the element keeps what
        // it has.
        if (secondTimerSound != null) secondTimerAudioElement.clip = secondTimerSound;
        if (soundOnSubObjectiveComplete != null) subObjectiveCompleteAudioElement.clip = soundOnSubObjectiveComplete;
        if (soundOnObjectiveNotComplete != null) objectiveNotCompleteAudioElement.clip = soundOnObjectiveNotComplete;
        foreach (var step in objectiveInfoList)
            if (step.soundOnSubObjectiveComplete != null) step.subObjectiveCompleteAudioElement.clip = step.soundOnSubObjectiveComplete;
    }

    void Play(bool used, AudioElement sound)
    {
        if (!used) return;

        // Without this source on the player, the element plays with its own settings.
        if (hub?.mainPlayerStatesManager?.getAudioSourceElement("Timer Audio Source") is { } source)
            (sound.audioSource, sound.audioSourceAssigned) = (source, true);
        AudioPlayer.PlayOneShot(sound, SceneObject);
    }

    void BeginShown()
    {
        // 2 minutes and 30 seconds give 150.
        secondsLeft = minutesToComplete * 60 + secondsToComplete;
        (shownName, shownDescription) = (generalObjectiveName, generalObjectiveDescription);
        // Set before ShowStep, which reads it, and also clears what an earlier attempt left.
        marksAll = enableAllMapObjectInformationAtOnce;
        if (marksAll) MarkAll();
        // A loaded mission goes on after the last step done: with steps 0 and 2 of 4 done it shows
        // 3. With none done the index is -1, and the search begins at 0.
        ShowStep(NextAfter(objectiveInfoList.FindLastIndex(step => step.subObjectiveComplete)));
        if (useExtraListMapObjectInformation) extraListMapObjectInformation.ForEach(Mark);

        ShowHud(true);
        // Written at once, or the HUD would keep an old time until the next whole second.
        ShowTime();
        updateUIElements();
        if (hideObjectivePanelsAfterXTime) StartRoutine(ref hides, HideLater());
    }

    IEnumerator<Wait> HideLater()
    {
        yield return Wait.Seconds(timeToHideObjectivePanel);
        ShowWords(false);
    }

    void ShowHud(bool state)
    {
        ShowWords(state);
        if (useTimeLimit) Show(TimerOnHud, state);
    }

    void ShowWords(bool state)
    {
        if (!IsFollowed) return;

        // The panel goes as well when neither text is wanted.
        Show(PanelOnHud, state && (showObjectiveName || showObjectiveDescription));
        Show(NameOnHud, state && showObjectiveName);
        Show(DescriptionOnHud, state && showObjectiveDescription);
    }

    void HideShown()
    {
        // A wait still running would otherwise hide words that are shown later.
        StopRoutine(ref hides);
        // setObjectiveComplete and stopObjective come here before they tell PlayersMissions of the
        // end, because ShowWords does nothing once another mission is followed.
        ShowHud(false);
    }

    /// <summary>Another one that was shown is over.</summary>
    internal void ShowAgain()
    {
        ShowHud(true);
        // The HUD still has the other mission's texts, so showing it isn't enough.
        updateUIElements();
    }

    static void Show(SceneObject element, bool state)
    {
        if (element != null) element.Active = state;
    }

    static void Write(SceneObject element, string text)
    {
        // Looks among hidden labels too, so a text can be written before its element is shown.
        if (element?.GetBelow<Label>(inactiveToo: true) is { } label) label.Text = text;
    }

    void ShowStep(objectiveInfo step)
    {
        // Null when no enabled step is left; the texts then stay as they are.
        if (step is null) return;

        // A step that doesn't set a text leaves the one that stands there, which may be an earlier
        // step's.
        if (step.setObjectiveNameOnScreen) shownName = step.objectiveName;
        if (step.setObjectiveDescriptionOnScreen) shownDescription = step.objectiveDescription;
        if (!marksAll) Mark(step);
    }

    void Mark(objectiveInfo step)
    {
        // Callers may pass any step: those done, switched off or without a mark drop out here.
        if (step is { objectiveEnabled: true, subObjectiveComplete: false, useMapObjectInformation: true } && step.currentMapObjectInformation != null)
            Mark(step.currentMapObjectInformation);
    }

    /// <summary>For whoever is at it, and nobody else.</summary>
    void Mark(mapObjectInformation mark)
    {
        // Needs the player's hub, which GoOn makes sure of before anything is shown.
        mark.onlyFor = hub.SceneObject;
        mark.createMapIconInfo();
    }

    void MarkAll()
    {
        marksAll = true;
        objectiveInfoList.ForEach(Mark);
    }

    void ForgetMarks()
    {
        foreach (var step in objectiveInfoList)
            if (step.useMapObjectInformation && step.currentMapObjectInformation != null) step.currentMapObjectInformation.Forget();
        if (useExtraListMapObjectInformation) extraListMapObjectInformation.ForEach(mark => mark.Forget());
    }

    /// <summary>Also when another language was chosen.</summary>
    public void updateUIElements()
    {
        // Callers may come here just after the mission has ended; nothing is written then.
        if (!objectiveInProcess || !IsFollowed) return;

        Write(NameOnHud, missionLocalizationManager.Say(shownName));
        Write(DescriptionOnHud, missionLocalizationManager.Say(shownDescription)
            + (showAmountOfSubObjectivesComplete ? $" ({currentSubObjectiveIndex}/{StepsNeeded})" : ""));
    }

    protected override void OnFrame()
    {
        if (!objectiveInProcess) return;

        if (enableAllMapObjectInformationOnTime && !marksAll && Time.Now > begun + timeToEnableAllMapObjectInformation) MarkAll();
        if (useTimeLimit) CountDown();
    }

    void CountDown()
    {
        int before = (int)secondsLeft;
        secondsLeft -= Time.FrameTime * timerSpeed;
        // Writes once per whole second, as when 10.02 becomes 9.99. The second check is needed
        // because 0.01 and -0.01 both cut to 0 and would look unchanged.
        if ((int)secondsLeft != before || secondsLeft <= 0)
        {
            ShowTime();
            // With a limit of 10 the first tick comes when 10 changes to 9.
            Play(secondsLeft < secondSoundTimerLowerThan, secondTimerAudioElement);
        }
        // secondsLeft stays at or below zero, by which stopObjective tells that he was too late.
        if (secondsLeft <= 0) stopObjective();
    }

    void ShowTime()
    {
        // Cut to whole seconds and never below zero: 90.7 shows as 01:30. Minutes aren't turned
        // into hours, so 3700 shows as 61:40.
        int left = (int)MathF.Max(0, secondsLeft);
        if (useTimeLimit) Write(TimerOnHud, $"{left / 60:00}:{left % 60:00}");
    }
}
