namespace Qorvel;

/// <summary>A surface that can be cut.</summary>
public class surfaceToSlice : Behaviour
{
    public bool cutSurfaceEnabled = true;
    /// <summary>While it can't be cut, a blade does nothing at all to it.</summary>
    public bool ignoreRegularDamageIfCutSurfaceNotEnabled;
    public bool useLimitedNumberOfCuts;
    public int limitedNumberOfCuts;
    public bool objectIsCharacter;

    public bool useEventOnCut;
    public EventList eventOnCut = new();
    public bool useTimeBulletOnSliceEnabled;
    public float timeBulletDuration = 3, timeScale = .2f;

    /// <summary>0 for never.</summary>
    [RunTime] public float lastTimeSliced;

    /// <param name="minDelay">Seconds between two cuts.</param>
    public bool sliceCanBeActivated(float minDelay) => !(useLimitedNumberOfCuts && limitedNumberOfCuts < 1) && (lastTimeSliced == 0 || Time.Now > lastTimeSliced + minDelay);

    public void checkEventOnCut()
    {
        if (useEventOnCut) eventOnCut.Call();
    }

    public void checkTimeBulletOnCut()
    {
        if (useTimeBulletOnSliceEnabled) Qorvel_Utils.activateTimeBulletXSeconds(timeBulletDuration, timeScale);
    }

    public void setMainSimpleSliceSystem(SceneObject newObject) { }
}
