namespace Qorvel;

/// <summary>Slows the game down.</summary>
/// <remarks>Whoever stops the game altogether has the last word: until it goes on, nothing here changes its speed.</remarks>
public class timeBullet : Behaviour
{
    const float AfterPause = 0.001f;

    public bool timeBulletEnabled;
    public bool timeBulletByInputEnabled = true;
    /// <summary>How fast the game goes meanwhile.</summary>
    public float timeBulletTimeSpeed = 0.1f;
    public bool restoreAudioPitch;
    /// <summary>Real seconds, for those who name none.</summary>
    public float customTimeBulletDuration;

    [RunTime] public bool timeBulletActivated;
    [RunTime] public float timeBulletTime = 1;

    float originalTimeBulletTimeSpeed;
    bool endedByPause;
    Routine goesOn, ends;
    /// <summary>How often somebody has set the pace, pauses aside: a time that runs out ends only its own.</summary>
    int changes;

    static bool gameRuns => Time.Scale > 0;

    protected override void OnStart() => originalTimeBulletTimeSpeed = timeBulletTimeSpeed;

    protected override void OnDisable()
    {
        (timeBulletActivated, timeBulletTime) = (false, 1);
        updateTimeScaleValue();
    }

    public void inputActivateBulletTime()
    {
        if (timeBulletByInputEnabled) activateTime();
    }

    /// <summary>On, or off again.</summary>
    public void activateTime()
    {
        changes++;
        Toggle();
    }

    void Toggle()
    {
        if (!gameRuns || !timeBulletEnabled) return;

        timeBulletActivated = !timeBulletActivated;
        timeBulletTime = timeBulletActivated ? timeBulletTimeSpeed : 1;
        updateTimeScaleValue();
        if (!timeBulletActivated) RestorePitch();
    }

    public void setBulletTimeState(bool state, float timeScale)
    {
        if (gameRuns) setTimeValues(state, timeScale);
        else if (!state) StartRoutine(EndLater());
    }

    /// <summary>Whoever has let go of it while the game stood still doesn't tell it again.</summary>
    IEnumerator<Wait> EndLater()
    {
        int asked = changes;
        yield return Wait.Seconds(AfterPause);
        if (changes == asked) setTimeValues(false, 1);
    }

    /// <summary>Counts even while the game stands still.</summary>
    public void setTimeValues(bool state, float timeScale)
    {
        if (!timeBulletEnabled) return;

        changes++;
        stopReactivateTime();
        timeBulletActivated = state;
        timeBulletTime = timeScale;
        updateTimeScaleValue();
        RestorePitch();
    }

    public void updateTimeBulletTime(float newValue) => timeBulletTime = newValue;

    public void updateTimeScaleValue() => Time.SetPace(this, timeBulletTime);

    /// <summary>Ends it for a pause.</summary>
    public void disableTimeBullet()
    {
        if (!timeBulletActivated) return;

        Toggle();
        endedByPause = !timeBulletActivated;
    }

    public void disableTimeBulletTotally()
    {
        if (timeBulletActivated) setBulletTimeState(false, 1);
        endedByPause = false;
    }

    /// <summary>Goes on with it, if the pause has ended it.</summary>
    public void reActivateTime()
    {
        if (!endedByPause) return;

        endedByPause = false;
        StartRoutine(ref goesOn, GoOn());
    }

    IEnumerator<Wait> GoOn()
    {
        yield return Wait.Seconds(AfterPause);
        if (!timeBulletActivated) Toggle();
    }

    public void stopReactivateTime() => StopRoutine(ref goesOn);

    public void activateTimeBulletXSeconds(float timeBulletDuration, float timeScale) => StartRoutine(ref ends, SlowFor(timeBulletDuration, timeScale));
    public void activateTimeBulletXSeconds(float timeScale) => activateTimeBulletXSeconds(customTimeBulletDuration, timeScale);

    IEnumerator<Wait> SlowFor(float realSeconds, float timeScale)
    {
        setBulletTimeState(true, timeScale);
        int own = gameRuns ? changes : -1;
        yield return Wait.Seconds(realSeconds * timeScale);
        if (changes == own) setBulletTimeState(false, 1);
    }

    void RestorePitch()
    {
        if (!restoreAudioPitch) return;

        foreach (var source in Scenes.FindAll<SoundSource>()) source.Pitch = 1;
    }

    public void setCustomTimeBulletDuration(float newValue) => customTimeBulletDuration = newValue;
    public void setNewTimeBulletTimeSpeedValue(float newValue) => timeBulletTimeSpeed = newValue;
    public void setOriginalTimeBulletTimeSpeed() => timeBulletTimeSpeed = originalTimeBulletTimeSpeed;
    public void setTimeBulletByInputEnabledState(bool state) => timeBulletByInputEnabled = state;
    public bool isTimeBulletActivated() => timeBulletActivated;
}
