/// <summary>A black layer over everything, for the whole run.</summary>
public class UIManager : Behaviour
{
    public CanvasGroup canvasGroup;

    public static UIManager Instance;

    protected override void OnCreate()
    {
        if (Instance == null)
        {
            Instance = this;
            Scenes.Keep(SceneObject);
        }
        else SceneObject.Destroy();
        // The layer starts by letting clicks through; it only takes the pointer from
        // ShowBlackEffect until HideBlackEffect.
        Block(false);
    }

    public void ShowBlackEffect(Action completed)
    {
        // Blocked before the fade begins, so nothing under the layer can be clicked while it is
        // still half transparent.
        Block(true);
        Fade(1, completed);
    }

    public void HideBlackEffect(Action completed)
    {
        Block(false);
        Fade(0, completed);
    }

    public void ChangeScene(string sceneName)
    {
        Log.Info("Changing scene to: " + sceneName);
        ShowBlackEffect(() =>
        {
            Log.Info("Loading scene: " + sceneName);
            Scenes.Load(sceneName);
            // Counted in real time, so the layer also lifts when the game's pace is zero.
            Tween.After(this, .1f, () => HideBlackEffect(() => Log.Info("Scene loaded: " + sceneName)), realTime: true);
        });
    }

    void Block(bool state) => canvasGroup.Interactable = canvasGroup.TakesPointer = state;

    void Fade(float opacity, Action completed)
    {
        // Ends a fade still under way, or two would write the opacity by turns. The new one starts
        // from the opacity reached.
        Tween.StopAll(canvasGroup);
        Tween.Run(canvasGroup, canvasGroup.Opacity, opacity, 1, value => canvasGroup.Opacity = value).Then(completed);
    }
}
