/// <summary>Asks the player's consent before anything else outside the game is started.</summary>
public class ConsentManager : Behaviour
{
    public static ConsentManager Instance;

    Action _callback, _pauseFunc, _resumeFunc;

    protected override void OnCreate()
    {
        if (Instance != null)
        {
            SceneObject.Destroy();
            return;
        }

        Instance = this;
        Scenes.Keep(SceneObject);
    }

    /// <summary>The callback runs once ads may be requested.</summary>
    public void InitConsent(Action callback, Action pauseFunc, Action resumeFunc)
    {
        (_callback, _pauseFunc, _resumeFunc) = (callback, pauseFunc, resumeFunc);
        PauseGame();
        ConsentDesk.AskIfRequired(OnFormDismissed);
    }

    public void PauseGame() => _pauseFunc?.Invoke();
    public void ResumeGame() => _resumeFunc?.Invoke();

    void OnFormDismissed()
    {
        ResumeGame();
        if (ConsentDesk.MayRequestAds) _callback?.Invoke();
    }
}
