/*
 * Shows experience on the HUD: the bar with the level number, a number that flies to it for each
 * gain, and a panel with a sound for a new level. ShowGain and ShowLevel are called after the
 * amounts have changed; both refresh the bar at once, but start the rest only when Shows is true.
 * The waiting and moving is done in routines, and the bar's visibility is shared with the menu
 * page.
 */
using Qorvel.Audio;

namespace Qorvel;

/// <remarks>The bar, the numbers that fly to it, and the new level.</remarks>
public partial class playerExperienceSystem
{
    public Slider experienceSlider;
    public SceneObject experienceSliderPanel;
    public Label currentLevelText;
    public string extraTextOnLevelNumber = "LV ", extraTextOnNewLevelNumber = "LV ";
    /// <summary>The bar is there only for a while after each gain.</summary>
    public bool hideExperienceSliderAfterTime;
    public float timeToHideExperienceSlider;

    /// <summary>Has an <see cref="experienceObtainedInfoPanel"/>.</summary>
    public SceneObject experienceObtaniedTextPrefab;
    public Pane experienceObtainedTextParent, experienceTextTargetPosition;
    public string XPExtraString = " XP";
    /// <summary>Pixels a second, after this many seconds.</summary>
    public float experienceTextMovementSpeed, experienceTextMovementDelay;
    /// <summary>Where a number stands whose object isn't in the picture: a share of the way from the middle to the edge.</summary>
    public float experienceAmountTextOffset = .8f;
    public EventList<string> eventOnExperienceWithoutTextPosition = new();

    public SceneObject levelUpPanel;
    public Label levelUpText;
    public float timeToShowLevelUpPanel;
    public SoundSource levelUpAudioSource;
    public Sound levelUpAudioClip;
    public AudioElement levelUpAudioElement = new();

    Routine hidesBar, showsLevel;
    HudPanel numbers;

    /// <summary>
    /// Called last in OnStart, when a loaded or earned level is already settled, so the first text
    /// and bar are right.
    /// </summary>
    void BeginShown()
    {
        if (levelUpAudioClip != null) levelUpAudioElement.clip = levelUpAudioClip;
        // The flag is set along with the source, and both stay as configured in the element if no
        // source is given here.
        if (levelUpAudioSource != null) (levelUpAudioElement.audioSource, levelUpAudioElement.audioSourceAssigned) = (levelUpAudioSource, true);
        updateExperienceInfo();
        ShowBar(!hideExperienceSliderAfterTime);
    }

    public void updateExperienceInfo()
    {
        // With 40 of 100 earned, Most is 100 and Value 40. A level beyond the list, or one that
        // needs 0, gets 1 as Most, so the bar never has an empty range.
        if (experienceSlider != null)
            (experienceSlider.Most, experienceSlider.Value) = (Math.Max(1, Level?.experienceRequiredToNextLevel ?? 1), currentLevelExperienceAmount);
        if (currentLevelText != null) currentLevelText.Text = extraTextOnLevelNumber + currentLevel;
    }

    void ShowGain(int amount, Transform from, string before)
    {
        updateExperienceInfo();
        // Until shortly after the start, gains change only the bar and the level text.
        if (!Shows) return;

        if (hideExperienceSliderAfterTime) StartRoutine(ref hidesBar, ShowBarFor(timeToHideExperienceSlider));
        string text = amount + XPExtraString;
        // A null place means that the caller didn't ask for a flying number; the event then gets
        // the whole text, such as "50 XP" after the caller's words.
        if (from != null && experienceObtaniedTextPrefab != null) StartRoutine(Fly(from.Position, text));
        else eventOnExperienceWithoutTextPosition.Call(before + text);
    }

    IEnumerator<Wait> ShowBarFor(float seconds)
    {
        ShowBar(true);
        yield return Wait.Seconds(seconds);
        // If the page was opened meanwhile, the bar hangs there and must stay visible.
        ShowBar(experienceMenuOpened);
    }

    void ShowBar(bool state)
    {
        if (experienceSliderPanel != null) experienceSliderPanel.Active = state;
    }

    // slower the nearer it comes
    IEnumerator<Wait> Fly(Vector3 place, string text)
    {
        const float near = 1, atMost = 1;
        // Looked up with the first number and kept for the later ones.
        numbers ??= HudPanel.Find(experienceObtainedTextParent.Transform, SceneObject, "", mainPlayerCamera, null);
        var number = numbers.Add(experienceObtaniedTextPrefab);
        number.Active = true;
        number.Get<experienceObtainedInfoPanel>().experienceObtainedInfo.experienceAmountText.Text = text;
        numbers.PlaceOrPoint(number, place, experienceAmountTextOffset);
        yield return Wait.Seconds(experienceTextMovementDelay);

        var pane = number.Transform;
        // Read once after the delay, so a number already on its way doesn't follow a target that
        // moves.
        var target = experienceTextTargetPosition.Transform.Position;
        // 400 pixels at a speed of 200 take 2 seconds; a speed below 1 counts as 1, which also
        // avoids dividing by zero.
        float seconds = Vector3.Distance(pane.Position, target) / MathF.Max(1, experienceTextMovementSpeed);
        // Ends within one pixel of the target, or at the latest one second after the planned time,
        // so that the number is always destroyed.
        for (float passed = 0; passed < seconds + atMost && Vector3.Distance(pane.Position, target) > near; passed += Time.FrameTime)
        {
            // Each step covers a share of the way that is left, not of the whole way. With 2
            // seconds planned, the share is 0 in the first frame, half after 1 second, and
            // everything after 2, which lands it on the target.
            pane.Position = Vector3.Lerp(pane.Position, target, Math.Clamp(passed / MathF.Max(seconds, .01f), 0, 1));
            yield return Wait.Frame;
        }
        number.Destroy();
    }

    /// <summary>
    /// Called once for each level gained, so one large gain can come here several times.
    /// </summary>
    void ShowLevel()
    {
        updateExperienceInfo();
        if (Shows) StartRoutine(ref showsLevel, ShowNewLevel());
    }

    IEnumerator<Wait> ShowNewLevel()
    {
        // Played before the panel is checked, so a level can be heard even where there is no
        // panel.
        AudioPlayer.PlayOneShot(levelUpAudioElement, SceneObject);
        if (levelUpPanel == null) yield break;

        levelUpPanel.Active = true;
        if (levelUpText != null) levelUpText.Text = extraTextOnNewLevelNumber + currentLevel;
        yield return Wait.Seconds(timeToShowLevelUpPanel);
        levelUpPanel.Active = false;
    }

    public void enableOrDisableHUD(bool state)
    {
        // A bar that hides by itself is left to its timer and the page.
        if (!hideExperienceSliderAfterTime) ShowBar(state);
    }

    public void setHideExperienceSliderAfterTimeState(bool state) => hideExperienceSliderAfterTime = state;

    /// <summary>One number that flies.</summary>
    public class experienceObtainedInfo
    {
        public Label experienceAmountText;
    }
}

/// <summary>
/// Sits on the prefab of a flying number, where Fly finds the label to write to; the label must be
/// assigned.
/// </summary>
public class experienceObtainedInfoPanel : Behaviour
{
    public playerExperienceSystem.experienceObtainedInfo experienceObtainedInfo = new();
}
