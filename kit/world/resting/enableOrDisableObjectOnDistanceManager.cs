namespace Qorvel;

/// <summary>Has a thing rest while nobody is near. It sits on something that doesn't.</summary>
public class enableOrDisableObjectOnDistanceManager : Behaviour
{
    public bool addObjectToMainSystem = true;
    public bool addObjectOnStartWithDelay;
    public float delayToAddObjectOnStart = .01f;
    /// <summary>What rests.</summary>
    public Transform mainTransform;
    /// <summary>Metres, in place of those that hold for all.</summary>
    public bool useCustomDistance;
    public float maxDistanceObjectEnabledOnScreen, maxDistanceObjectEnableOutOfScreen;
    public EventList eventOnEnableObject = new(), eventOnDisableObject = new();

    [RunTime] public bool objectActive = true;

    protected override void OnStart()
    {
        if (!addObjectToMainSystem) return;

        if (addObjectOnStartWithDelay) StartRoutine(Later());
        else addObjectToSystem();
    }

    protected override void OnDestroy() => removeObjectFromSystem();

    public void addObjectToSystem() => Qorvel_Utils.Manager<enableOrDisableObjectsOnDistanceSystem>()?.addObject(this);

    /// <summary>From then on it is always awake.</summary>
    public void removeObjectFromSystem()
    {
        enableOrDisableObjectsOnDistanceSystem.Instance?.objectInfoList.Remove(this);
        setActiveState(true);
    }

    public void setActiveState(bool state)
    {
        if (state == objectActive) return;

        objectActive = state;
        mainTransform?.SceneObject.Active = state;
        (state ? eventOnEnableObject : eventOnDisableObject).Call();
    }

    IEnumerator<Wait> Later()
    {
        yield return Wait.Seconds(delayToAddObjectOnStart);
        addObjectToSystem();
    }
}
