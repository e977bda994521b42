/*
 * Runs named sliders over time, up from zero or down from their maximum. activateSliderByName
 * resets a slider and starts its routine Run, which changes the value each frame until
 * deactivateSliderByName stops it. Both find their entry through Find and do nothing if it gives
 * null.
 */
namespace Qorvel;

/// <summary>Sliders that run full or empty with time, by their names.</summary>
public class sliderInfoSystem : Behaviour
{
    public bool sliderInfoSystemEnabled = true;
    public List<sliderInfo> sliderInfoList = [];

    public void activateSliderByName(string sliderName)
    {
        if (Find(sliderName) is not { } info) return;

        info.sliderActive = true;
        info.sliderGameObject?.Active = true;
        info.mainSlider.Most = info.sliderMaxValue;
        // Each activation starts over, so a slider that is half way goes back to its beginning.
        info.mainSlider.Value = info.decreaseSliderValue ? info.sliderMaxValue : 0;
        StartRoutine(ref info.sliderCoroutine, Run(info));
    }

    public void deactivateSliderByName(string sliderName)
    {
        if (Find(sliderName) is not { } info) return;

        info.sliderGameObject?.Active = false;
        StopRoutine(ref info.sliderCoroutine);
        info.sliderActive = false;
    }

    /// <summary>
    /// Null if the system or the entry is disabled, the name is unknown or the slider is missing.
    /// Only the first entry of a name is tried: if that is disabled, a second one isn't considered.
    /// </summary>
    sliderInfo Find(string name) =>
        sliderInfoSystemEnabled && sliderInfoList.Find(info => info.Name == name) is { sliderInfoEnable: true, mainSlider: not null } found ? found : null;

    static IEnumerator<Wait> Run(sliderInfo info)
    {
        while (true)
        {
            yield return Wait.Frame;
            float by = (info.useUnscaledTime ? Time.RealFrameTime : Time.FrameTime) * info.useSliderValueRate;
            // The rate is multiplied by the frame's time, so the pace doesn't depend on the frame
            // rate: a maximum of 10 at a rate of 2 takes about 5 seconds.
            info.mainSlider.Value += info.decreaseSliderValue ? -by : by;
        }
    }

    public class sliderInfo
    {
        public string Name;
        public bool sliderInfoEnable = true;
        public bool decreaseSliderValue;
        public float sliderMaxValue;
        /// <summary>A second.</summary>
        public float useSliderValueRate;
        public bool useUnscaledTime;
        public Slider mainSlider;
        public SceneObject sliderGameObject;

        [RunTime] public bool sliderActive;
        internal Routine sliderCoroutine;
    }
}
