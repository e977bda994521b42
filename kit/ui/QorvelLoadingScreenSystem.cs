/*
 * Loads a scene in the background and holds it back until the shown progress is full and the
 * player has pressed something. OnStart takes the scene's index from the field or from the
 * preference and starts Load as a routine. Load sets sceneLoaded, OnFrame then waits for a press
 * and sets keyPressed, and that lets Load open the scene.
 */
namespace Qorvel;

/// <summary>Loads the next scene behind a picture of its progress, and opens it when it is ready.</summary>
public class QorvelLoadingScreenSystem : Behaviour
{
    public int currentSceneIndexToLoad;
    /// <summary>Loads that scene instead of the one that was stored as a preference.</summary>
    public bool activateLoadOnStart;
    public string sceneToLoadAsyncPrefsName = "SceneToLoadAsync";
    /// <summary>Percents that the shown progress gains in a physics step's time, each frame.</summary>
    public float loadScreenProgressLerpSpeed = 10;
    public bool useFakeLoadProgress;
    /// <summary>The share that is added in a physics step's time, each frame, to what can't be measured.</summary>
    public float fakeLoadSpeed;
    public bool activateChangeOfSceneOnAnyKeyPressDownEnabled = true;
    public bool ignoreKeyPressedActive, ignoreMousePressed;
    public bool useCircleImageLoad = true, useSliderLoad = true, useTextLoad = true, useTextPercentageLoad = true;
    public bool showDebugPrint = true;
    public bool useEventOnLoadComplete;
    public EventList eventOnLoadComplete = new();
    public Image fill;
    public Slider mainSlider;
    public Label mainLoadingText, percentegeText;

    [RunTime] public bool sceneLoaded, keyPressed;
    [RunTime] public float currentProgressPercentage;

    Routine loading;

    protected override void OnStart()
    {
        if (!activateLoadOnStart)
        {
            if (!Preferences.Has(sceneToLoadAsyncPrefsName)) return;

            currentSceneIndexToLoad = Preferences.GetInt(sceneToLoadAsyncPrefsName);
            // Used once: a later start without a new order finds no preference and loads nothing.
            Preferences.Delete(sceneToLoadAsyncPrefsName);
        }
        if (currentSceneIndexToLoad >= 0) activateSceneLoad();
    }

    protected override void OnFrame()
    {
        // Presses before sceneLoaded don't count. If no press is wanted, keyPressed sets itself as
        // soon as loading is done.
        if (sceneLoaded && (!activateChangeOfSceneOnAnyKeyPressDownEnabled || IsPressed())) keyPressed = true;
    }

    public void activateSceneLoad() => StartRoutine(ref loading, Load(currentSceneIndexToLoad));
    public void setKeyPressedState(bool state) => keyPressed = state;

    IEnumerator<Wait> Load(int index)
    {
        sceneLoaded = false;
        Screen.Cursor = Cursor.Shown;
        Log.If(showDebugPrint, "Scene Index To Load Async " + index);
        if (Scenes.LoadInBackground(index) is not { } scene) yield break;

        // Has to be held back before the first wait; from here on a progress of .9 counts as
        // loaded.
        scene.MayActivate = false;
        if (useTextLoad) mainLoadingText?.Text = "Loading... ";
        float fake = 0, shown = 0;
        while (!sceneLoaded)
        {
            float real = scene.Progress;
            // fake grows over the frames while real is read afresh. With a step of .02 and a speed
            // of .5 each frame adds .01, so .9 becomes .91, then .92, and is full after about ten
            // frames.
            if (useFakeLoadProgress || real >= .9f) real += fake += Time.PhysicsStep * fakeLoadSpeed;
            // nobody would ever get on
            if (scene.Progress >= .9f && fakeLoadSpeed <= 0) real = 1;
            currentProgressPercentage = Math.Clamp(real, 0, 1) * 100;
            // With a step of .02 and a speed of 10 this gains .2 a frame, so even a scene that is
            // ready at once takes about 500 frames.
            shown = Maths.MoveTowards(shown, currentProgressPercentage, Time.PhysicsStep * loadScreenProgressLerpSpeed);
            Show(shown);
            // Faked progress alone can't end the loop, and neither can a loaded scene whose bar
            // isn't full yet.
            sceneLoaded = scene.Progress >= .9f && shown >= 100;
            yield return Wait.Frame;
        }
        if (useTextLoad) mainLoadingText?.Text = "Click anywhere to start.";
        if (useEventOnLoadComplete) eventOnLoadComplete.Call();

        while (!keyPressed) yield return Wait.Frame;
        scene.MayActivate = true;
    }

    void Show(float percent)
    {
        // The image takes a share and the others percents: 42.7 fills .427 of it, reads "42 %" and
        // puts the slider at 42.7, so its range has to reach 100.
        if (useCircleImageLoad && fill != null) fill.FillAmount = percent / 100;
        if (useTextPercentageLoad) percentegeText?.Text = (int)percent + " %";
        if (useSliderLoad && mainSlider != null) mainSlider.Value = percent;
    }

    /// <summary>
    /// With ignoreMousePressed a held mouse button makes this false, even if a key is pressed too.
    /// </summary>
    bool IsPressed() => !ignoreKeyPressedActive && Input.AnythingPressed
        && !(ignoreMousePressed && (Input.IsHeld(KeyCode.Mouse0) || Input.IsHeld(KeyCode.Mouse1) || Input.IsHeld(KeyCode.Mouse2)));
}
