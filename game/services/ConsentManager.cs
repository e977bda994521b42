/// <summary>Asks the player's consent before anything else outside the game is started.</summary>
public class ConsentManager : LastingService<ConsentManager>
{
    Action _callback, _pauseFunc, _resumeFunc;

    /// <summary>The callback runs once ads may be requested.</summary>
    public void InitConsent(Action callback, Action pauseFunc, Action resumeFunc)
    {
        _callback = callback;
        (_pauseFunc, _resumeFunc) = (pauseFunc, resumeFunc);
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
