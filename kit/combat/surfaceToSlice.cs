namespace Qorvel;

/// <summary>A surface that can be cut.</summary>
public class surfaceToSlice : Behaviour
{
    public bool cutSurfaceEnabled = true;
    /// <summary>While it can't be cut, a blade does nothing at all to it.</summary>
    public bool ignoreRegularDamageIfCutSurfaceNotEnabled;
    public bool useLimitedNumberOfCuts;
    /// <summary>That are left.</summary>
    public int limitedNumberOfCuts;
    /// <summary>It belongs to somebody's body; only bodies can be cut.</summary>
    public bool objectIsCharacter;
    public simpleSliceSystem mainSimpleSliceSystem;

    /// <summary>What flies off where it is cut.</summary>
    public bool useParticlesOnSlice;
    public SceneObject particlesOnSlicePrefab;

    public bool useEventOnCut;
    public EventList eventOnCut = new();
    public bool useTimeBulletOnSliceEnabled;
    public float timeBulletDuration = 3, timeScale = .2f;

    /// <summary>0 for never.</summary>
    [RunTime] public float lastTimeSliced;

    /// <param name="minDelay">Seconds between two cuts.</param>
    public bool sliceCanBeActivated(float minDelay) =>
        !(useLimitedNumberOfCuts && limitedNumberOfCuts < 1) && (lastTimeSliced == 0 || Time.Now > lastTimeSliced + minDelay);

    internal void CountCut()
    {
        lastTimeSliced = Time.Now;
        if (useLimitedNumberOfCuts) limitedNumberOfCuts--;
    }

    public void checkEventOnCut()
    {
        if (useEventOnCut) eventOnCut.Call();
    }

    public void checkTimeBulletOnCut()
    {
        if (useTimeBulletOnSliceEnabled) Qorvel_Utils.activateTimeBulletXSeconds(timeBulletDuration, timeScale);
    }

    public void setMainSimpleSliceSystem(SceneObject newObject)
    {
        if (newObject != null) mainSimpleSliceSystem = newObject.Get<simpleSliceSystem>();
    }

    public void setCutSurfaceEnabledState(bool state) => cutSurfaceEnabled = state;
    public void setIgnoreRegularDamageIfCutSurfaceNotEnabledState(bool state) => ignoreRegularDamageIfCutSurfaceNotEnabled = state;
    public void setUseTimeBulletValue(bool state) => useTimeBulletOnSliceEnabled = state;
}
